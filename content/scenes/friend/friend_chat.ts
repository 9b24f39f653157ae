/*
 * Lays out a large chat window from top to bottom: the contact's row with its add and block
 * buttons, the conversation, and the composer. The pill box_new is handed to the conversation, and
 * its radius of 28 is half its height of 56, so its ends are fully round.
 */
import { button, color, dialog, label, largeWindow, row, space, stack } from "../../kit";
import { clubRow } from "./parts/club";
import { composer, conversation } from "./parts/messages";

/**
 * Without "as const" the size would widen to a plain string and lose its literal type.
 */
const small = { size: "medium", width: 116 } as const;

export default dialog(
  largeWindow({ titleKey: "friend_chat_title" }, [
    row({ gap: 12, padding: [0, space.margin, 0, 0] }, [
      clubRow({ name: "box_contact", height: 104, padding: [0, 0, 0, space.margin] }),
      button("btn_add_friend", { ...small, key: "friend_add_short", kind: "claim" }),
      button("btn_add_blacklist", { ...small, key: "friend_block", kind: "neutral" }),
    ]),
    conversation("friend_chat_empty", [
      stack(
        {
          name: "box_new",
          width: 260,
          height: 56,
          radius: 28,
          fill: color.accent,
          at: { centerX: 0, top: space.gap },
        },
        [
          label("lb_new", {
            key: "friend_email_newmessage",
            role: "strong",
            tone: "light",
            align: "center",
          }),
        ],
      ),
    ]),
    composer(),
  ]),
);
