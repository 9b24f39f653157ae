import {
  type BoxOptions,
  type Children,
  COVER,
  caption,
  color,
  column,
  glyph,
  iconButton,
  image,
  label,
  type Options,
  type Piece,
  row,
  sectionHead,
  stack,
  tapArea,
} from "../../../kit";

/** The band of a round above its matches, as "box_item" in a list's cell. */
export function roundHeading(tools: Children = []): Piece {
  return column({ padding: [4, 0] }, [
    sectionHead("lb_round", undefined, tools, { name: "box_item" }),
  ]);
}

/** Page up, page down and back to the top, under a long list. */
export function pagingBar(downName: string): Piece {
  const disc = { width: 56, height: 56, radius: 28, fill: color.idleTab };
  return row({ height: 80, justify: "center", gap: 48, fill: color.card }, [
    tapArea("btn_top", { ...disc, direction: "stack" }, [
      image(undefined, { skin: "ui/schedules/to_top.png", size: 32, tint: color.head }),
    ]),
    iconButton("btn_up", "caret-up"),
    iconButton(downName, "caret-down"),
  ]);
}

/** What the colours of a list mean. */
export function legend(
  entries: [skin: string, key: string, width: number][],
  options: BoxOptions = {},
): Piece {
  return row(
    { height: 56, justify: "center", gap: 12, ...options },
    entries.map(([skin, key, width]) =>
      row({ gap: 6, width: width + 24 }, [
        image(undefined, { skin, width: 16, height: 28 }),
        caption(key, { fontSize: 22, tone: "muted" }),
      ]),
    ),
  );
}

/** A white line with a hairline under it, which code may tint. */
export function rowGround(name?: string): Piece {
  return image(name, { skin: "ui/schedules/row.png", at: COVER });
}

/** Says that a table goes on to that side. */
export function sideHint(name: string, side: "left" | "right", at: Options["at"]): Piece {
  const corners = side === "left" ? ([0, 12, 12, 0] as const) : ([12, 0, 0, 12] as const);
  return stack({ name, width: 24, height: 56, fill: color.muted, radius: corners, at }, [
    glyph(`caret-${side}`, { size: 22 }),
  ]);
}

/** A player's name above his club's. */
export function playerAndClub(size = 24): Piece {
  return column({ grow: 1 }, [
    label("lb_name", { role: "strong", fontSize: size, overflow: "hidden" }),
    label("lb_teamname", { fontSize: 22, tone: "muted", overflow: "hidden" }),
  ]);
}

/** The place in a ranking; the leader's stands on a rosette. */
export function rankNumber(isLeader: boolean): Piece {
  return stack({ width: 56, height: 56 }, [
    isLeader && image(undefined, { skin: "ui/schedules/leader.png" }),
    label("lb_rank", { role: "heading", align: "center", width: 56 }),
  ]);
}

export const LEADER_FILL = "#FFF6DC";
