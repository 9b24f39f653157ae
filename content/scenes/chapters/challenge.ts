/*
 * Lays out the list of chapters, with the player's energy and skill points above it and a short
 * explanation with the overall progress in between. Each chapter is one `chapter` card, which
 * holds both its open and its locked state. The energy controls come from the shared pieces, under
 * the names in `LIST_ENERGY`.
 */
import {
  amount,
  COVER,
  color,
  column,
  dialog,
  glyph,
  helpButton,
  image,
  label,
  largeWindow,
  list,
  row,
  stack,
  tapArea,
} from "../../kit";
import { energyBar, LIST_ENERGY, more, star } from "./parts/pieces";

/**
 * The radius is half the height of 44, which rounds the ends of the tag fully.
 */
const TAG = { height: 44, padding: [0, 12], gap: 8, fill: "#0A1426B0", radius: 22 } as const;
/**
 * Left of 152 is the chapter's icon: it starts at 24 and is 112 wide, so it ends at 136 and leaves
 * a gap of 16. The chapter's name starts at the same 152.
 */
const UNDER_NAME = { left: 152, top: 88 };

/**
 * "box_unlock" and "box_lock" lie on the same spot and neither is hidden here, so only one of them
 * may be visible on a card at a time.
 */
const chapter = stack({ height: 164 }, [
  image("img_bg", { at: COVER }),
  image("img_chapter_icon", { size: 112, at: { left: 24, centerY: 0 } }, [
    image("img_chapter_num", { size: 44, at: { right: -10, bottom: -10 } }),
  ]),
  label("lb_chapter_name", {
    role: "title",
    tone: "light",
    width: 280,
    at: { left: 152, top: 28 },
  }),
  row({ name: "box_unlock", width: 136, ...TAG, at: UNDER_NAME }, [
    star(undefined, 32),
    label("lb_star_num", { role: "strong", tone: "light" }),
  ]),
  row({ name: "box_lock", width: 148, ...TAG, at: UNDER_NAME }, [
    glyph("lock", { size: 28 }),
    label(undefined, { key: "pve_locked", role: "strong", tone: "light" }),
  ]),
]);

/**
 * The radius of 28 is half the side of 56, which makes the area round.
 */
const bag = tapArea(
  "btn_item",
  { width: 56, height: 56, radius: 28, fill: color.white, items: "center", justify: "center" },
  [image(undefined, { skin: "ui/challenge/bag.png" })],
);

/**
 * The empty column after the bag only adds 8 of space at the end of the title's tools.
 */
export default dialog(
  largeWindow(
    { title: "lb_title", titleKey: "pve_title", tools: [helpButton(), bag, column({ width: 8 })] },
    [
      row({ padding: [8, 24], gap: 24, fill: color.stripe }, [
        energyBar(LIST_ENERGY),
        row({ width: 216, gap: 8 }, [
          amount("lb_skill_point", "skillMoney"),
          more("btn_skill_point"),
        ]),
      ]),
      row({ height: 88, padding: [0, 24] }, [
        label("lb_desc", {
          key: "challeng_explain1",
          role: "small",
          tone: "muted",
          lines: 2,
          valign: "middle",
        }),
        column({ width: 112 }, [
          label("lb_progress_num", { role: "title", tone: "accent", align: "right", height: 44 }),
          label("lb_progress_name", {
            key: "pve_level_finish",
            role: "small",
            tone: "muted",
            align: "right",
          }),
        ]),
      ]),
      list("lst_chapter", { gap: 12, margin: [0, 16, 16, 16] }, chapter),
    ],
  ),
);
