/*
 * Lets the user change a player's training project. The player stands in the head of the window,
 * and the panel below has two kinds of row: a project with a radio mark, and the details of a
 * project. Cancel and confirm close the layout, as the window has no close button.
 */
import {
  actions,
  button,
  caption,
  color,
  dialog,
  hero,
  image,
  label,
  largeWindow,
  listPanel,
  listRow,
  row,
  stack,
} from "../../kit";
import { face } from "./parts/pieces";

/**
 * One size for both radio pictures and their stack, so that the "on" picture covers the "off"
 * picture exactly.
 */
const MARK = 40;

/**
 * The margin is above this row, while the details have theirs below. Details that follow a project
 * therefore touch it, and the two read as one block.
 */
const project = listRow({ name: "box_bar", height: 72, fill: color.stripe, margin: [2, 0, 0, 0] }, [
  stack({ width: MARK, height: MARK }, [
    image(undefined, { skin: "ui/kit/radio_off.png", size: MARK }),
    image("spt_check", { skin: "ui/kit/radio_on.png", size: MARK }),
  ]),
  image("img_icon", { size: 52 }),
  label("lb_name", { role: "heading" }),
  image("img_color", { width: 56, height: 32 }),
]);

/**
 * Its label is lb_name too, as in the project row, but this one is rich text of up to five lines.
 */
const details = listRow(
  { name: "box_details", height: 152, fill: color.highlight, margin: [0, 0, 2, 0], gap: 20 },
  [
    image("img_icon_big", { size: 108 }),
    label("lb_name", { rich: true, role: "small", lines: 5, valign: "middle" }),
  ],
);

export default dialog(
  largeWindow(
    { title: "lb_title", titleKey: "player_training_UsuallyTraining_change_subject", close: false },
    [
      hero({ height: 96, padding: [0, 24] }, [
        row({ grow: 1 }, [
          face(72),
          label("lb_player", { overflow: "hidden", role: "title" }),
          caption("player_training_UsuallyEff", {
            role: "small",
            tone: "muted",
            align: "right",
            width: 80,
            self: "end",
            height: 40,
          }),
        ]),
      ]),
      listPanel("pan_player", {}, [project, details]),
      actions([
        button("btn_cancel", { kind: "neutral", key: "Button_cancel" }),
        button("btn_ok", { key: "common_button_confirm" }),
      ]),
    ],
  ),
);
