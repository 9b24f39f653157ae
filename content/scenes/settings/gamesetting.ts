/*
 * Lays out the settings window: strips that each have a picture, a title and a button, then a
 * column of wide buttons. Everything stands in "box_lines", and each strip has a name of its own,
 * so that a whole line can be found and hidden.
 */
import {
  box,
  button,
  color,
  dialog,
  image,
  label,
  radius,
  row,
  smallWindow,
  space,
} from "../../kit";

/**
 * `title` is the name of the label and not its text, while `symbol` picks the picture: "music"
 * gives "ui/setting/music.png".
 */
function option(name: string, symbol: string, title: string, control: string) {
  const strip = { height: 88, fill: color.stripe, radius: radius.card };
  return row({ name, ...strip, padding: [0, 12, 0, 20] }, [
    image(undefined, { skin: `ui/setting/${symbol}.png` }),
    label(title, { role: "strong", fontSize: 28 }),
    button(control, { size: "medium" }),
  ]);
}

/**
 * Only the two lower corners are round. The window has no padding, so the sheet reaches its edges
 * and brings its own.
 */
const SHEET = { fill: color.card, radius: [0, 0, radius.card, radius.card] } as const;
const WIDE = { width: 576 };

/**
 * Here `symbol` is the name of the image, not a file. No skin is set, so the picture has to come
 * from code.
 */
function account(name: string, symbol: string) {
  return button(name, WIDE, [image(symbol, { size: 44, at: { left: 24, top: 16 } })]);
}

// The code hides the lines that the channel lacks and closes the window up around the rest.
export default dialog(
  smallWindow({ name: "box_window", title: "rlb_title", padding: 0, fill: "" }, [
    box("box_lines", { ...SHEET, padding: space.margin, gap: 12 }, [
      option("box_music", "music", "rlb_music", "btn_muisc"),
      option("box_sound", "sound", "rlb_sound", "btn_sound"),
      option("box_notice", "full_screen", "rlb_notice", "btn_notice"),
      option("box_lang", "language", "rlb_lang", "btn_lang"),
      account("btn_facebook", "img_facebook"),
      account("btn_weixin", "img_weixin"),
      button("btn_link", WIDE),
      button("btn_code", WIDE),
      button("btn_feedback", { ...WIDE, kind: "neutral" }),
    ]),
  ]),
);
