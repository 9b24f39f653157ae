import { button, dialog, image, panel, richLabel, smallWindow } from "../../kit";

/** Not in capitals, as it may hold a countdown with its units. */
const title = richLabel("rlb_title", { role: "title", tone: "light" });

export default dialog(
  smallWindow({ heading: [title], close: false, height: 760 }, [
    image(undefined, { skin: "ui/bulletin/banner.png" }),
    panel("pnl_content", { padding: [4, 0, 0, 0] }, [
      richLabel("rlb_content", { lines: 1, leading: 12 }),
    ]),
    button("btn_ok", { key: "common_ok", width: 280, self: "center" }),
  ]),
);
