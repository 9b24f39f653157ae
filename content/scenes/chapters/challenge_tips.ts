/*
 * Lays out the stages of one chapter: a banner with the chapter's picture, name and stars, the
 * energy bar, and the list of stages. A stage's row holds the pieces for all of its states at
 * once, and their visibility decides what the player sees. "lb_name" occurs both in the banner and
 * in each stage, so the name alone does not tell which one is meant.
 */
import {
  button,
  COVER,
  caption,
  clubLogo,
  color,
  column,
  dialog,
  glyph,
  helpButton,
  image,
  label,
  largeWindow,
  list,
  radius,
  row,
  sprite,
  stack,
} from "../../kit";
import { energyBar, LIST_ENERGY, star } from "./parts/pieces";

/**
 * Makes a sprite fill the whole stage row as its background instead of taking a place in it.
 */
const CARD = { radius: radius.card, at: COVER };

/**
 * "spt_next" comes after "img_bg" and covers the same area, so it lies over the plain background
 * while it is visible. The two buttons and the lock at the right share one place of 160 by 64, so
 * no more than one of them should be visible.
 */
const stage = row({ height: 120, padding: [0, 16] }, [
  sprite("img_bg", { fill: color.stripe, ...CARD }),
  sprite("spt_next", { fill: color.highlight, borderColor: color.action, borderWidth: 3, ...CARD }),
  clubLogo("spt_icon", 88),
  column({ gap: 4 }, [
    label("lb_name", { role: "heading" }),
    row(
      { name: "box_star", gap: 4 },
      [1, 2, 3].map((n) => star(`spt_star${n}`, 40)),
    ),
  ]),
  column({ width: 88 }, [
    label("lb_score", { role: "heading", tone: "action", align: "center" }),
    caption("common_player_overall", { role: "small", tone: "muted", align: "center" }),
  ]),
  stack({ width: 160, height: 64 }, [
    button("btn_fast_challenge", { size: "medium" }),
    button("btn_view", { size: "medium", key: "news_jump_level_button" }),
    glyph("lock", { name: "spt_lock", size: 44, tint: color.muted }),
  ]),
]);

/**
 * The padding of 260 at the right keeps the texts clear of the star count, which takes up 136 plus
 * its offset of 12. The height of 104 given to the energy bar replaces its usual 80.
 */
export default dialog(
  largeWindow({ title: "lb_title", titleKey: "pve_title", tools: [helpButton()] }, [
    column({ height: 164, margin: [16, 16, 0, 16], padding: [0, 260, 0, 24], justify: "center" }, [
      image("img_chapter", { at: COVER }),
      label("lb_name", { role: "title", tone: "light" }),
      label("lb_desc", { role: "small", tone: "light", lines: 2 }),
      row(
        {
          width: 136,
          height: 44,
          padding: [0, 12],
          gap: 8,
          fill: "#0A1426B0",
          radius: 22,
          at: { right: 12, top: 12 },
        },
        [star(undefined, 32), label("lb_star_num", { role: "strong", tone: "light" })],
      ),
    ]),
    energyBar(LIST_ENERGY, { height: 104, padding: [0, 32] }),
    list("lst_challenge", { gap: 8, margin: [0, 16, 16, 16] }, stage),
  ]),
);
