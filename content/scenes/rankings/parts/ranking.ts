/*
 * Builds the shared parts of the ranking tabs: the column titles, the line of a club, the user's
 * own line and the note for an empty ranking. `rankEntry` and `ownEntry` both take their content
 * from `entryParts`, so a change there reaches the list and the line beneath it alike. Callers
 * pass one width for the rate column to the head and to both kinds of line.
 */
import {
  type Children,
  COVER,
  clubLogo,
  color,
  column,
  emptyNote,
  label,
  listRow,
  type Piece,
  stack,
} from "../../../kit";

/**
 * "rank_tip.ts" adds this to TOOLS_HEIGHT to find where its list opens, so both must agree with
 * what the tabs really show.
 */
export const PODIUM_HEIGHT = 240;
export const TOOLS_HEIGHT = 80;
const ENTRY_HEIGHT = 80;

/** The column before the last, which shows a number or a name. */
type RateLook = { width: number; role?: "small" };

/**
 * `keys` gives the text keys from left to right. `rateWidth` must equal the width in the
 * `RateLook` of the lines, or the title no longer stands over its column. The last title is 104
 * wide, like "lb_gold".
 */
export function rankingHead(
  keys: [name: string, rate: string, power: string],
  rateWidth: number,
): Piece {
  const look = { role: "small", tone: "muted" } as const;
  return listRow({ height: 44, gap: 12, fill: color.idleTab }, [
    label("lb_title_team", { key: keys[0], ...look, margin: [0, 0, 0, 64] }),
    label("lb_title_rate", { key: keys[1], ...look, align: "right", width: rateWidth }),
    label("lb_title_gold", { key: keys[2], ...look, align: "right", width: 104 }),
  ]);
}

/** A line of a ranking, for `drawRankEntry`. */
export function rankEntry(rate: RateLook, underName: Children = []): Piece {
  return listRow({ height: ENTRY_HEIGHT, gap: 12 }, entryParts(rate, underName));
}

function entryParts(rate: RateLook, underName: Children): Children {
  // The two backgrounds come first so that they lie under the texts. `rate` is spread last in
  // "lb_rank"'s neighbour "lb_rate", so a role given by the caller takes effect.
  return [
    stack({ name: "box_self", at: COVER, fill: color.highlight }),
    stack({
      name: "box_other",
      height: 1,
      fill: color.track,
      at: { left: 24, right: 24, bottom: 0 },
    }),
    label("lb_rank", { role: "heading", align: "center", width: 48, height: 48, radius: 24 }),
    clubLogo("sp_head", 60),
    column({ grow: 1 }, [label("lb_name", { overflow: "hidden", role: "strong" }), underName]),
    label("lb_rate", { overflow: "hidden", tone: "muted", align: "right", ...rate }),
    label("lb_gold", { role: "strong", align: "right", width: 104 }),
  ];
}

/** The user's own line, which stays in view under the list. */
export function ownEntry(rate: RateLook, underName: Children = []): Piece {
  // Added after the entry's own parts, so that the fill of "box_self", which covers the whole
  // line, does not hide it.
  const edge = stack({ height: 4, fill: color.action, at: { left: 0, right: 0, top: 0 } });
  // This line is 80 + 8 = 88 high, a little more than those in the list.
  return listRow({ name: "box_mine", height: ENTRY_HEIGHT + 8, gap: 12 }, [
    entryParts(rate, underName),
    edge,
  ]);
}

export function nobodyRanked(): Piece {
  const at = { centerX: 0, centerY: 120 };
  return emptyNote("lb_desc", "trophy", { key: "rank_tip", at });
}
