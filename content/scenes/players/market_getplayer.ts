/*
 * Lays out the announcement of a newly gained player, centred and without a window frame. Rays lie
 * behind a large title and a card with the portrait, shirt number, name line, stars and two
 * position plates. A line for going on stands under the card. The outer box is as wide as the
 * rays, 688, and centres the narrower card of 480.
 */
import {
  avatar,
  box,
  CENTER,
  color,
  column,
  dialog,
  image,
  label,
  radius,
  row,
  stack,
  stars,
} from "../../kit";

const WIDTH = 688;
const CARD = 480;
/**
 * The stack around the portrait is 24 higher, 344 in all, and the portrait stands on its foot, so
 * the 24 stay free above the head.
 */
const PORTRAIT = 320;
/**
 * Shared by the "#" and the figure after it, so that the two read as one number.
 */
const NUMBER = { role: "score", fontSize: 48, tone: "accent" } as const;

const position = (name: string) =>
  label(name, {
    role: "heading",
    align: "center",
    width: 96,
    height: 48,
    fill: color.idleTab,
    radius: radius.badge,
  });

export default dialog(
  box("spt_bg", { width: WIDTH, at: CENTER, items: "center", gap: 24 }, [
    image(undefined, { skin: "ui/player/rays.png", size: WIDTH, at: { centerX: 0, top: 0 } }),
    label("rlb_title", {
      role: "score",
      fontSize: 64,
      tone: "gold",
      caps: true,
      align: "center",
      width: 640,
    }),
    column({ width: CARD, fill: color.card, radius: radius.card, padding: [12, 12, 24, 12] }, [
      stack({ height: PORTRAIT + 24, skin: "ui/player/spotlight.png" }, [
        avatar("box_head", PORTRAIT, { at: { centerX: 0, bottom: 0 } }),
        // Without its sign the shirt number would be read as his rating.
        row({ name: "box_num", gap: 2, width: 140, at: { left: 20, top: 8 } }, [
          label(undefined, { ...NUMBER, text: "#", width: 32 }),
          label("lb_num", NUMBER),
        ]),
      ]),
      label("rlb_content", { role: "title", align: "center", margin: [12, 0, 4, 0] }),
      stars("lst_star", { size: 32, self: "center" }),
      row({ justify: "center", margin: [16, 0, 0, 0] }, [position("lb_pos1"), position("lb_pos2")]),
    ]),
    label("lb_continue", { tone: "mutedLight", align: "center", width: CARD, lines: 2 }),
  ]),
);
