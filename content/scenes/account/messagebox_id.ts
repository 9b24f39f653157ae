/*
 * Asks for two entries in a small window, each field under its own title, with one button to send
 * them.
 */
import {
  button,
  column,
  dialog,
  hero,
  type InputOptions,
  image,
  input,
  label,
  message,
  section,
  smallWindow,
  space,
} from "../../kit";

function entry(title: string, name: string, options: InputOptions = {}) {
  return column({ gap: space.tight }, [label(title, { role: "strong" }), input(name, options)]);
}

/**
 * The window turns its close option off. It also has no padding, so that the picture fills the top
 * from edge to edge, and the form gets its spacing from `section`.
 */
export default dialog(
  smallWindow({ title: "rlb_title", close: false, padding: 0, gap: 0 }, [
    hero({ height: 200, items: "center", justify: "center" }, [
      image(undefined, { skin: "ui/account/identity_card.png" }),
    ]),
    section({}, [
      message("rlb_content", { lines: 3, tone: "muted" }),
      entry("rlb_desc1", "elb_name1"),
      // Not a number field: the last character may be an X, which a number pad lacks.
      entry("rlb_desc2", "elb_name2", { restrict: "0-9Xx", maxChars: 18 }),
      button("btn_ok", { width: 288, self: "center", margin: [space.tight, 0, 0, 0] }),
    ]),
  ]),
);
