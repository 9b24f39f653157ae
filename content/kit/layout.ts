import { type BoxOptions, type Children, node, type Options, type Piece } from "./piece";
import { color, radius, space } from "./theme";

/**
 * Children from top to bottom, each as wide as the column.
 *
 * Containers without a name only serve the layout: the build dissolves them, so their children
 * are direct children of the nearest named node, however the rows and columns were nested.
 */
export function column(options: BoxOptions, children: Children = []): Piece {
  return { ...node("Box", { direction: "column", ...options }, children), elastic: true };
}

/** Children from left to right, centred vertically. */
export function row(options: BoxOptions, children: Children = []): Piece {
  const flow: BoxOptions = { direction: "row", items: "center", gap: space.gap };
  return { ...node("Box", { ...flow, ...options }, children), elastic: true };
}

/** Children on top of one another: centred if they have a size, otherwise filling the stack. */
export function stack(options: BoxOptions, children: Children = []): Piece {
  return { ...node("Box", { direction: "stack", ...options }, children), elastic: true };
}

/** A named column: a group that code shows, hides or looks into. */
export function box(name: string, options: BoxOptions = {}, children: Children = []): Piece {
  return column({ name, ...options }, children);
}

/** Empty room: of the given size, or all that is left. */
export function spacer(size?: number): Piece {
  return node("Box", size === undefined ? { grow: 1 } : { width: size, height: size });
}

/** A hairline across a column. */
export function divider(options: Options = {}): Piece {
  return node("Box", { height: 2, fill: color.idleTab, ...options });
}

/** A padded column: the usual content of a window or a page. */
export function section(options: BoxOptions, children: Children): Piece {
  return column({ padding: space.margin, gap: space.gap, ...options }, children);
}

/** A white card, to lie on navy or on the stripe colour. */
export function card(options: BoxOptions, children: Children): Piece {
  return section({ fill: color.card, radius: radius.card, ...options }, children);
}

/** A pale card, to lie on white. */
export function well(options: BoxOptions, children: Children): Piece {
  return card({ fill: color.stripe, padding: space.gap, gap: space.tight, ...options }, children);
}

/** The strip of buttons at the foot of a window. */
export function actions(children: Children, options: BoxOptions = {}): Piece {
  const strip = row({ justify: "center", gap: space.margin, ...options }, children);
  return { ...strip, margined: options.padding === undefined };
}
