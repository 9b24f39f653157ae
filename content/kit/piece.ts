import type { SceneData, SpriteProps } from "../../src/engine/scene/sceneData";

/** One number for all sides, [vertical, horizontal], or [top, right, bottom, left]. */
export type Sides = number | readonly [number, number] | readonly [number, number, number, number];

/** Distances from the parent's edges, or offsets from its centre. */
export type Anchors = Pick<
  SpriteProps,
  "left" | "right" | "top" | "bottom" | "centerX" | "centerY"
>;

export type CrossAlign = "start" | "center" | "end" | "stretch";

/** How a piece takes its place in its parent. */
export interface Placement {
  width?: number;
  height?: number;
  /** Its share of the room left over along the parent's direction. */
  grow?: number;
  margin?: Sides;
  /** Where it lies across the parent's direction. */
  self?: CrossAlign;
  /** Takes it out of the flow and pins it to the parent. */
  at?: Anchors;
}

/** How a piece arranges its children. */
export interface Flow {
  /** A "stack" lays its children on top of one another. */
  direction?: "column" | "row" | "stack";
  padding?: Sides;
  gap?: number;
  /** Across the direction. */
  items?: CrossAlign;
  /** Along the direction. */
  justify?: "start" | "center" | "end" | "between" | "evenly";
  wrap?: boolean;
}

/** What every piece of the kit accepts: its placement and any property of a sprite. */
export type Options = Placement & Omit<SpriteProps, keyof Anchors | "x" | "y">;

export type BoxOptions = Options & Flow;

/** A node of a scene before the build has given it coordinates. */
export interface Piece {
  type: string;
  props: SpriteProps & Record<string, unknown>;
  layout: Placement & Flow;
  children: Piece[];
  texts?: Record<string, string>;
  templates?: Piece[];
  components?: Record<string, object>;
  /** A part of a control, found through its parent. It never becomes a member of the scene. */
  inner?: boolean;
  /** It has no width of its own, so in a row it takes a share of the room left. */
  elastic?: boolean;
  /** Has the margins of a window, unless its parent has a padding. */
  margined?: boolean;
}

/** The default export of a file in `content/scenes`. */
export interface SceneSource extends Piece {
  type: SceneData["type"];
}

/** Arrays may be nested, and `false` and `undefined` are left out. */
export type Children = readonly (Piece | Children | false | undefined)[];

const LAYOUT_KEYS: ReadonlySet<string> = new Set<keyof (Placement & Flow)>([
  "width",
  "height",
  "grow",
  "margin",
  "self",
  "at",
  "direction",
  "padding",
  "gap",
  "items",
  "justify",
  "wrap",
]);

function flatten(children: Children): Piece[] {
  return children.flatMap((child) => {
    if (!child) return [];
    return "type" in child ? [child] : flatten(child);
  });
}

/** A node of any registered class. Options that are not about layout become its properties. */
export function node<T extends BoxOptions>(
  type: string,
  options: T,
  children: Children = [],
): Piece {
  const entries = Object.entries(options).filter(([, value]) => value !== undefined);
  return {
    type,
    layout: Object.fromEntries(entries.filter(([key]) => LAYOUT_KEYS.has(key))),
    props: Object.fromEntries(entries.filter(([key]) => !LAYOUT_KEYS.has(key))),
    children: flatten(children),
  };
}

/** A copy of the piece with some of its placement changed. */
export function place(piece: Piece, placement: Placement): Piece {
  return { ...piece, layout: { ...piece.layout, ...placement } };
}

/** A copy of the piece that is reached through its parent, and is no member of the scene. */
export function inner(piece: Piece): Piece {
  return { ...piece, inner: true };
}

/** A copy of the piece whose properties take fixed texts, by language key. */
export function withTexts(piece: Piece, keys: Record<string, string | undefined>): Piece {
  const texts = { ...piece.texts };
  for (const [property, key] of Object.entries(keys)) if (key) texts[property] = key;
  return Object.keys(texts).length > 0 ? { ...piece, texts } : piece;
}

/** Covers the whole parent. */
export const COVER: Anchors = { left: 0, right: 0, top: 0, bottom: 0 };

/** For a control that a window has but never shows, so that it takes no room. */
export const UNSHOWN = { visible: false, at: { left: 0, top: 0 }, width: 48, height: 48 } as const;

export const CENTER: Anchors = { centerX: 0, centerY: 0 };
