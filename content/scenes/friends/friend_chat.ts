/*
 * Lays out the chat window: a contact row with add and block buttons, then the conversation, then
 * the composer. The notice of new messages is a tool of the window and no part of the
 * conversation.
 */
import { button, color, dialog, label, largeWindow, row, space, stack } from "../../kit";
import { clubRow } from "./parts/club";
import { composer, conversation } from "./parts/messages";

const small = { size: "medium", width: 116 } as const;

/** It stands in the window's head, where it covers no message. */
const news = stack({ name: "box_new", width: 240, height: 52, radius: 26, fill: color.action }, [
  label("lb_new", { key: "friend_email_newmessage", bold: true, tone: "light", align: "center" }),
]);

/**
 * The height of 104 given to the contact row replaces the 96 that clubRow sets, because the
 * options are spread after it.
 */
export default dialog(
  largeWindow({ titleKey: "friend_chat_title", tools: [news] }, [
    row({ gap: 12, padding: [0, space.margin, 0, 0] }, [
      clubRow({ name: "box_contact", height: 104, padding: [0, 0, 0, space.margin] }),
      button("btn_add_friend", { ...small, key: "friend_add_short", kind: "claim" }),
      button("btn_add_blacklist", { ...small, key: "friend_block", kind: "neutral" }),
    ]),
    conversation("friend_chat_empty"),
    composer(),
  ]),
);
