/*
 * Lays out a window with a list of languages, each a button with a check mark over it.
 */
import { button, dialog, glyph, list, smallWindow, stack } from "../../kit";

/**
 * The cell and its button share this size, and the list's height follows from it: 2 * 80 + 16 =
 * 176, room for two rows.
 */
const LANGUAGE = { width: 576, height: 80 };
const GAP = 16;

export default dialog(
  smallWindow({ title: "rlb_title" }, [
    list(
      "lst_lang",
      { height: 2 * LANGUAGE.height + GAP, gap: GAP, empty: false },
      stack(LANGUAGE, [
        button("btn_lang", LANGUAGE),
        glyph("check", { name: "img_select", size: 40, at: { right: 24, top: 18 } }),
      ]),
    ),
  ]),
);
