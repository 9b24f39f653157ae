/*
 * Lays out the tab page with six trainer posts, two to a row. Each post has a titled head, a
 * middle part for the coach or the vacancy, and a limit with its number and bar. The coach and the
 * vacancy are both built and share the same space.
 */
import {
  CENTER,
  COVER,
  caption,
  coachAvatar,
  color,
  column,
  flag,
  glyph,
  label,
  type Piece,
  progressBar,
  radius,
  row,
  stack,
  tabPage,
} from "../../kit";

/**
 * Stretches a piece over the width of its stack and centres it in height. The two bars and the two
 * limit numbers use it, so each pair lies on one spot.
 */
const BAR = { left: 0, right: 0, centerY: 0 };
const NAME = { role: "heading", fontSize: 26, lines: 2, valign: "middle" } as const;
const LIMIT = { role: "heading", align: "right", at: { ...BAR } } as const;

/**
 * The kind goes into the box's name and the head's picture: 3 gives box_3 and post_3.png.
 */
function post(kind: number): Piece {
  const coach = row({ name: "box_player", at: COVER, padding: [0, 12, 0, 4], gap: 4 }, [
    coachAvatar("box_head", 136, { self: "end" }),
    column({ gap: 4 }, [
      label("lb_name", { ...NAME, overflow: "hidden" }),
      row({ gap: 8 }, [
        flag("spt_country", 32),
        label("lb_lv_name", { role: "small", bold: true, tone: "accent" }),
      ]),
    ]),
  ]);
  // The radius of 32 is half of the side of 64, which makes the plate a circle.
  const vacancy = column({ name: "spt_add", width: 280, at: CENTER, items: "center", gap: 8 }, [
    stack({ width: 64, height: 64, radius: 32, fill: color.action }, [glyph("plus", { size: 36 })]),
    caption("trainer_hire", { role: "small", tone: "muted", align: "center", width: 280 }),
  ]);
  // The order of the bars matters: pgb_old comes after pgb_new and covers it. With 40% old and 60%
  // new, the gain colour shows only from 40% to 60%. Neither bar has a fill of its own, as the
  // stack already draws the track.
  return column({ name: `box_${kind}`, width: 320, fill: color.stripe, radius: radius.card }, [
    row({ height: 68, skin: `ui/training/post_${kind}.png`, padding: [0, 76, 0, 16] }, [
      label("lb_name", { role: "heading", tone: "light" }),
    ]),
    stack({ height: 152, skin: "ui/kit/hero.png" }, [coach, vacancy]),
    column({ height: 92, padding: [8, 16], gap: 4 }, [
      row({ gap: 0 }, [
        label("lb_desc", { key: "trainer_limit", role: "small", tone: "muted" }),
        stack({ width: 56, height: 40 }, [
          label("lb_old_num", LIMIT),
          label("lb_new_num", { ...LIMIT, tone: "gain" }),
        ]),
      ]),
      stack({ height: 14, fill: color.track, radius: 7 }, [
        progressBar("pgb_new", { tone: "gain", fill: undefined, at: BAR }),
        progressBar("pgb_old", { fill: undefined, at: BAR }),
      ]),
    ]),
  ]);
}

/**
 * Each number starts a row and its successor ends it, which gives the pairs 1 and 2, 3 and 4, 5
 * and 6.
 */
export default tabPage(
  { padding: 16, justify: "between" },
  [1, 3, 5].map((kind) => row({}, [post(kind), post(kind + 1)])),
);
