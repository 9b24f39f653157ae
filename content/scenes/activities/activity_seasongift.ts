/*
 * Lets the player pick from a list of candidates, with the offer and its time above and one buy
 * button below.
 */
import {
  avatar,
  button,
  color,
  column,
  dialog,
  glyph,
  image,
  label,
  largeWindow,
  list,
  radius,
  row,
  section,
  sprite,
  stack,
  stars,
} from "../../kit";
import { discountSticker } from "./parts/offer";

const CHOSEN = "#BBD9F7";

/**
 * The coloured ground stops 88 short of the right edge: 72 for the tick box and 16 for the gap
 * before it. The two tick pictures lie on one spot, so code must show one and hide the other.
 */
const candidate = row({ name: "box_gift", height: 136, gap: 16, padding: [0, 0, 0, 12] }, [
  sprite("img_player_bg", {
    fill: CHOSEN,
    radius: radius.card,
    at: { left: 0, right: 88, top: 0, bottom: 0 },
  }),
  avatar("box_head", 128, { self: "end", mouseEnabled: false }),
  column({ grow: 1, gap: 8 }, [
    row({ gap: 12 }, [
      image("img_pos", { width: 48, height: 32 }),
      label("lb_name", { role: "heading" }),
    ]),
    stars("lst_star", { size: 26 }),
  ]),
  glyph("magnifying-glass", { tint: color.muted, margin: [0, 16, 0, 0] }),
  stack({ width: 72, height: 72 }, [
    image("img_check_unsel", { skin: "ui/kit/check_off.png", size: 56 }),
    image("spt_check_sel", { skin: "ui/kit/check_on.png", size: 56 }),
  ]),
]);

/**
 * The right padding of 132 keeps the text off the sticker, which takes 84 and stands 24 from the
 * edge, leaving 24 between them.
 */
export default dialog(
  largeWindow({ title: "lb_title", titleKey: "semester_package_title" }, [
    column(
      { height: 152, fill: color.plate, padding: [16, 132, 12, 24], justify: "center", gap: 8 },
      [
        label("rlb_desc", { tone: "light", lines: 2 }),
        label("lb_time", { role: "strong", tone: "gold" }),
        discountSticker({ right: 24, centerY: 0 }),
      ],
    ),
    section({ grow: 1 }, [
      list("lst_player", { gap: 16 }, stack({ height: 136 }, [candidate])),
      button("btn_ok", { kind: "cost", width: 320, self: "center" }),
    ]),
  ]),
);
