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

/** Not in capitals, as it may hold a countdown with its units. */
const title = richLabel("rlb_title", { role: "title", tone: "light" });

export default dialog(
  smallWindow({ heading: [title], close: false, height: 800 }, [
    stack({ height: 144, fill: color.highlight, radius: radius.card }, [
      image(undefined, { skin: "ui/basic/box_megaphone.png" }),
    ]),
    panel("pnl_content", { padding: [4, 0, 0, 0] }, [
      richLabel("rlb_content", { lines: 1, leading: 12 }),
    ]),
    button("btn_ok", { key: "common_ok", width: 280, self: "center" }),
  ]),
);
