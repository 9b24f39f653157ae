import {
  button,
  color,
  dialog,
  image,
  panel,
  radius,
  richLabel,
  smallWindow,
  stack,
} from "../../kit";

/** The window fills the rest of the stage, so it shrinks when the code increases this room. */
const CLEARANCE = 240;

/** Not in capitals, as it may hold a countdown with its units. */
const title = richLabel("rlb_title", { role: "title", tone: "light" });

const placement = { at: undefined, height: 0, grow: 1, self: "center" } as const;

export default dialog(
  smallWindow({ name: "box_window", heading: [title], close: false, ...placement }, [
    stack({ height: 144, fill: color.highlight, radius: radius.card }, [
      image(undefined, { skin: "ui/basic/box_megaphone.png" }),
    ]),
    panel("pnl_content", { padding: [4, 0, 0, 0] }, [
      richLabel("rlb_content", { lines: 1, leading: 12 }),
    ]),
    button("btn_ok", { key: "common_ok", width: 280, self: "center" }),
  ]),
  { padding: [CLEARANCE, 0] },
);
