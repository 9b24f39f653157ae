/*
 * Lays out a message board: an announcement on top, and below it the conversation and composer
 * pieces that come from the friends scenes. The announcement has a rich label for reading and an
 * input for editing, as well as a modify and a save button, and nothing here chooses which of each
 * pair shows.
 */
import {
  button,
  caption,
  dialog,
  iconButton,
  image,
  input,
  largeWindow,
  radius,
  richLabel,
  row,
  section,
  space,
  stack,
} from "../../kit";
import { composer, conversation } from "../friends/parts/messages";

/**
 * Both buttons share this position, so they overlap unless one is hidden.
 */
const right = { right: 0, centerY: 0 };

export default dialog(
  largeWindow({ title: "rlb_title", titleKey: "union_operation_message_board" }, [
    section({ gap: space.tight, padding: [space.tight, space.margin, space.gap, space.margin] }, [
      row({ height: 64, gap: 12 }, [
        image(undefined, { skin: "ui/union_hall/announcement.png" }),
        caption("union_announcement", { role: "heading", caps: true, width: 320 }),
        iconButton("btn_modify", "pencil-simple", { at: right }),
        button("btn_save", {
          key: "Button_confirm",
          size: "small",
          width: 136,
          at: right,
        }),
      ]),
      stack({ height: 160, fill: "#FFF6E0", radius: radius.button }, [
        richLabel("rlb_announcement", {
          lines: 4,
          overflow: "hidden",
          at: { left: space.gap, right: space.gap, top: space.gap },
        }),
        input("ip_announcement", { lines: 4, confirmButton: "btn_save", keepsBlanks: true }),
      ]),
    ]),
    conversation("union_message_board_empty"),
    composer(),
  ]),
);
