/*
 * Builds the attribute lines of a player: a row of ring gauges for the athleticism and lines with
 * two main attributes each. `mainLine` lays a bar from `levelBar` over a paler one in the same
 * stack, and the caller supplies what stands below. Names are numbered by line and side, so code
 * that fills these pieces depends on that numbering.
 */
import {
  box,
  type Children,
  color,
  column,
  image,
  label,
  list,
  type Piece,
  progressBar,
  row,
  stack,
} from "../../../kit";

/**
 * The numbers become part of names such as "lb_pow1_num" and "pgb_pow2", so they start at 1.
 */
export const SIDES = [1, 2];

const RING = 92;

/** A bar whose picture the code chooses by the value. */
export function levelBar(name: string, options: Parameters<typeof progressBar>[1]): Piece {
  const bar = progressBar(name, options);
  // Takes `fill` out of the props of the bar's direct children and keeps all else. It builds new
  // objects, so the piece that `progressBar` returned is left as it was.
  const children = bar.children.map(({ props: { fill: _, ...props }, ...part }) => ({
    ...part,
    props,
  }));
  return { ...bar, children };
}

/** The athleticism and a ring for each of its four parts. */
export function baseLine(): Piece {
  const gauge = column({ width: 116, height: 128, items: "center", gap: 2 }, [
    stack({ width: RING, height: RING }, [
      image(undefined, { skin: "ui/player/ring.png", size: RING, tint: color.track }),
      image("spt_loop", { skin: "ui/player/ring.png", size: RING, tint: color.action }),
      label("lb_pow_num", { role: "heading", fontSize: 34, align: "center" }),
    ]),
    label("lb_pow_name", { fontSize: 22, tone: "muted", align: "center", width: 116 }),
  ]);
  // The list is 464 wide, which is 4 * 116, the width of four gauges.
  return row({ height: 152, padding: [12, 12, 4, 24], gap: 8 }, [
    label("lb_base_pow", { role: "heading", color: color.head, height: 96, margin: [0, 0, 30, 0] }),
    list("list_pow", { width: 464, height: 128, scroll: "horizontal", empty: false }, gauge),
  ]);
}

/** Two main attributes side by side, each a bar before the paler one of its potential. */
export function mainLine(line: number, below: Children): Piece {
  const side = (place: number) =>
    column({ gap: 2 }, [
      row({ gap: 8 }, [
        label(`lb_pow${place}_name`, { role: "strong" }),
        label(`lb_pow${place}_num`, { role: "strong", align: "right", width: 96 }),
      ]),
      stack({ height: 14 }, [
        progressBar(`pgb_pow_bg${place}`, { tone: "mutedLight" }),
        levelBar(`pgb_pow${place}`, { fill: undefined }),
      ]),
    ]);
  const look = line % 2 === 0 ? { fill: color.stripe } : {};
  // The inner names repeat from line to line, so "box_pow_1", "box_pow_2" and so on are what tells
  // the lines apart.
  return box(`box_pow_${line}`, { grow: 1, padding: [6, 24], justify: "center", ...look }, [
    row({ gap: 32, margin: [0, 0, 6, 0] }, SIDES.map(side)),
    below,
  ]);
}
