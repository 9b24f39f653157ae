/*
 * Builds a small dialog with a picture in a hero band, a message of three lines and one cost
 * button.
 */
import { button, dialog, hero, image, message, section, smallWindow } from "../../kit";

export default dialog(
  smallWindow({ title: "rlb_title", padding: 0, gap: 0 }, [
    hero({ height: 224, items: "center", justify: "center" }, [image("img_logo", { size: 192 })]),
    section({}, [
      message("rlb_content", { lines: 3 }),
      button("btn_ok", { kind: "cost", width: 288, self: "center" }),
    ]),
  ]),
);
