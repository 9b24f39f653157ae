import type { Align, ListProps } from "../../src/engine/scene/sceneData";
import { sumOf } from "../../src/utils/numbers";
import { type EmptySubject, emptyPicturePath } from "./empty";
import { column, row } from "./layout";
import { glyph, image, sprite } from "./pictures";
import {
  type BoxOptions,
  type Children,
  COVER,
  inner,
  node,
  type Options,
  type Piece,
  type Placement,
  withTexts,
} from "./piece";
import { label, type TextOptions } from "./text";
import { color, radius, space } from "./theme";

export interface ListOptions extends Options, Omit<ListProps, keyof Options | "x" | "y"> {
  /** The language key of the text shown while the list is empty; false for a list that never is. */
  empty?: string | false;
  /** The picture above that text, for a list with the room for one. */
  emptySubject?: EmptySubject;
  /** Shows a pale half court at the foot while the cells leave room for it. */
  halfCourt?: boolean;
  /** The room between cells, both ways. */
  gap?: number;
  /** Cells side by side in a vertical list. They share its width. */
  columns?: number;
  /** Shades every other cell. */
  striped?: boolean;
}

/** The picture at the foot of a list with few rows. */
export const HALF_COURT_PICTURE = {
  skin: "ui/empty/half_court.png",
  width: 640,
  height: 344,
} as const;

function takesRoomLeft({ height, at }: Options): Options {
  return height === undefined && !at ? { grow: 1 } : {};
}

function listOf(type: string, name: string, options: ListOptions, templates: Piece[]): Piece {
  const {
    empty = "common_empty",
    emptySubject,
    halfCourt,
    gap,
    columns = 1,
    striped,
    scroll = "vertical",
    ...rest
  } = options;
  const piece = node(type, {
    name,
    scroll,
    ...(scroll === "horizontal" ? { repeatY: 1 } : { repeatX: columns }),
    spaceX: gap,
    spaceY: gap,
    stripe: striped ? color.stripe : undefined,
    emptyColor: empty ? color.muted : undefined,
    emptySkin: emptySubject && emptyPicturePath(emptySubject),
    footSkin: halfCourt && HALF_COURT_PICTURE.skin,
    ...takesRoomLeft(rest),
    ...rest,
  });
  return withTexts({ ...piece, templates, elastic: true }, { emptyText: empty || undefined });
}

/** A virtual list of one kind of cell. Without a `height` it takes the room left. */
export function list(name: string, options: ListOptions, template: Piece): Piece {
  return listOf("List", name, options, [template]);
}

/**
 * A `UListPanel`: cells of any size, laid edge to edge. Give a template a `margin` to separate
 * them.
 */
export function listPanel(
  name: string,
  options: Omit<ListOptions, "gap">,
  templates: Piece[],
): Piece {
  const piece = listOf("UListPanel", name, options, templates);
  const { repeatX, repeatY: _, ...props } = piece.props;
  return { ...piece, props: { ...props, repeat: repeatX } };
}

export interface PanelOptions extends BoxOptions {
  scroll?: ListProps["scroll"];
}

function panelOf(type: string, name: string, options: PanelOptions, children: Children): Piece {
  const { scroll = "vertical" } = options;
  const direction = scroll === "horizontal" ? "row" : "column";
  const props = { name, scroll, direction, ...takesRoomLeft(options), ...options } as const;
  return { ...node(type, props, children), elastic: true };
}

/** Children that may be larger than the room they get, and scroll. */
export function panel(name: string, options: PanelOptions, children: Children = []): Piece {
  return panelOf("Panel", name, options, children);
}

/**
 * The width of a table that scrolls sideways in a view. Some room may follow the last column, so
 * that the table still begins with a whole column when it is scrolled to its end.
 */
export function scrolledWidth(columns: readonly number[], view: number): number {
  const end = sumOf(columns) - view;
  let start = 0;
  for (const width of columns) if (start < end) start += width;
  return start + view;
}

/** A `UGridPanel`, which closes up its named children when one is hidden. */
export function gridPanel(name: string, options: PanelOptions, children: Children): Piece {
  return panelOf("UGridPanel", name, options, children);
}

/** A line of a list, with the margins of a window. */
export function listRow(options: BoxOptions, children: Children): Piece {
  return row({ height: space.row, padding: [0, space.margin], ...options }, children);
}

/** The background and the mark of a list's chosen row. */
export function chosenRow(name: string): Piece[] {
  const at = { right: space.margin, centerY: 0 };
  return [
    image(undefined, { skin: "ui/kit/radio_off.png", at }),
    sprite(name, { fill: color.highlight, at: COVER }, [
      image(undefined, { skin: "ui/kit/radio_on.png", at }),
    ]),
  ];
}

/** The band that begins a part of a page. */
export function sectionHead(
  name: string | undefined,
  key?: string,
  tools: Children = [],
  options: BoxOptions = {},
): Piece {
  return listRow({ height: 60, fill: color.idleTab, ...options }, [
    label(name, { key, role: "heading", color: color.head, caps: true }),
    tools,
  ]);
}

/** One column of a table, for its head and its rows alike. */
export interface Column extends Pick<TextOptions, "role" | "tone" | "rich"> {
  /** The language key of its heading. */
  title?: string;
  /** The name of the heading's label, or a piece to stand in its place. */
  head?: string | Piece;
  /** The name of the label in each row, or whatever stands there. */
  cell: string | Piece | Children;
  /** Columns without a width share the room left, by `grow`. */
  width?: number;
  grow?: number;
  /** Names to the left, numbers to the right. */
  align?: Align;
}

const JUSTIFY = { left: "start", center: "center", right: "end" } as const;

function slot({ width, grow = 1, align = "left" }: Column, content: Piece | Children): Piece {
  const size = width === undefined ? { grow } : { width };
  return row({ ...size, self: "stretch", gap: space.tight, justify: JUSTIFY[align] }, [content]);
}

const COLUMN_GAP = 12;

export interface HeadOptions extends BoxOptions {
  /** White on navy, for a table that begins a card. */
  dark?: boolean;
}

export function tableHead(
  columns: readonly Column[],
  { dark, ...options }: HeadOptions = {},
): Piece {
  const tone = dark ? "light" : "muted";
  const headings = columns.map((spec) => {
    const { title, head, align } = spec;
    if (typeof head === "object") return slot(spec, head);
    return slot(spec, title || head ? label(head, { key: title, role: "small", tone, align }) : []);
  });
  const fill = dark ? color.head : undefined;
  return listRow({ height: 52, gap: COLUMN_GAP, fill, ...options }, headings);
}

const SORT_ARROW = 18;
const SORT_PADDING = 4;

/** A column's head that sorts on a tap, for `CMarketSortHeadMgr`, which also writes its title. */
export function sortHead(
  name: string,
  { lines, align = "center", ...options }: BoxOptions & Pick<TextOptions, "lines" | "align"> = {},
): Piece {
  const size = SORT_ARROW;
  const turnable = { size, pivotX: size / 2, pivotY: size / 2, tint: color.action };
  return row({ name, height: 48, padding: [0, SORT_PADDING], gap: 0, ...options }, [
    inner(sprite("img_bg", { fill: color.highlight, radius: radius.badge, at: COVER })),
    inner(label("lb", { role: "small", tone: "muted", lines, valign: "middle", align })),
    inner(glyph("caret-up", { name: "img_arrow", ...turnable })),
  ]);
}

/** Puts a figure right under the title of a `sortHead` that is `width` wide, clear of its arrow. */
export function underSortHead(width: number): Placement {
  const [left, right] = [SORT_PADDING, SORT_PADDING + SORT_ARROW];
  return { width: width - left - right, margin: [0, right, 0, left] };
}

/** `extras` are pinned with `at`: a highlight, a button over the whole row. They lie beneath. */
export function tableRow(
  columns: readonly Column[],
  options: BoxOptions = {},
  extras: Children = [],
): Piece {
  const cells = columns.map((spec) => {
    const { cell, role, tone, rich, align } = spec;
    return slot(spec, typeof cell === "string" ? label(cell, { role, tone, rich, align }) : cell);
  });
  return listRow({ gap: COLUMN_GAP, ...options }, [extras, cells]);
}

export interface TableOptions extends ListOptions {
  head?: HeadOptions;
  row?: BoxOptions;
  extras?: Children;
}

/** A head above a striped list named `name`. */
export function table(name: string, columns: readonly Column[], options: TableOptions = {}): Piece {
  const { head, row: rowOptions, extras, width, height, grow, margin, at, ...rest } = options;
  const room = { width, height, margin, at, grow: grow ?? takesRoomLeft(options).grow };
  return column(room, [
    tableHead(columns, head),
    list(name, { striped: true, ...rest }, tableRow(columns, rowOptions, extras)),
  ]);
}
