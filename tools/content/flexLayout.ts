/*
 * Computes the position and size of a tree of pieces with the Yoga flexbox engine. A Yoga node is
 * created for each piece, the layout is calculated once from the root, and the results are read
 * back into a parallel tree. Both walks derive the children and the padding through the same
 * functions, so they must stay in step: a child is matched to its node by index alone. Centring is
 * not given to Yoga but worked out while reading.
 */
import Yoga, {
  Align,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from "yoga-layout";
import { type Anchors, type Piece, place, type Sides } from "../../content/kit/piece";
import { space } from "../../content/kit/theme";
import type { Insets, Rect } from "../../src/engine/Texture";

/** A piece with its place in its parent. */
export interface Placed extends Rect {
  /**
   * The piece as laid out, which for a child of a stack is a copy with anchors added.
   */
  piece: Piece;
  padding: Insets;
  children: Placed[];
}

const ALIGN = {
  start: Align.FlexStart,
  center: Align.Center,
  end: Align.FlexEnd,
  stretch: Align.Stretch,
};

const JUSTIFY = {
  start: Justify.FlexStart,
  center: Justify.Center,
  end: Justify.FlexEnd,
  between: Justify.SpaceBetween,
  evenly: Justify.SpaceEvenly,
};

/**
 * In the order of the four values of insets, so that an index into one fits the other.
 */
const EDGES = [Edge.Top, Edge.Right, Edge.Bottom, Edge.Left];

/**
 * Two values mean vertical, then horizontal: [10, 20] becomes [10, 20, 10, 20].
 */
export function insets(sides: Sides = 0): Insets {
  if (typeof sides === "number") return [sides, sides, sides, sides];
  return sides.length === 2 ? [sides[0], sides[1], sides[0], sides[1]] : sides;
}

export function scrolls({ props }: Piece): boolean {
  return props.scroll === "vertical" || props.scroll === "horizontal";
}

/** In a stack a child is centred along an axis on which it has a size, and fills the others. */
function stacked(child: Piece, parent: Piece): Piece {
  const { at, width, height } = child.layout;
  if (parent.layout.direction !== "stack" || at) return child;
  const [top, right, bottom, left] = insets(parent.layout.padding);
  // The offset moves the centre from the middle of the parent to the middle of its padded area.
  // With 40 of padding on the left and 20 on the right it is (40 - 20) / 2 = 10.
  const across = width === undefined ? { left, right } : { centerX: (left - right) / 2 };
  const down = height === undefined ? { top, bottom } : { centerY: (top - bottom) / 2 };
  return place(child, { at: { ...across, ...down } });
}

function childrenOf(piece: Piece): Piece[] {
  return piece.children.map((child) => stacked(child, piece));
}

/**
 * Distances that are undefined leave their side free. The anchors centerX and centerY are ignored
 * here, and applied when the layout is read.
 */
function pin(node: Node, { top, right, bottom, left }: Anchors): void {
  node.setPositionType(PositionType.Absolute);
  [top, right, bottom, left].forEach((distance, side) => {
    node.setPosition(EDGES[side], distance);
  });
}

/**
 * An explicit grow of 0 is kept by the ?? operator, and so stops an elastic piece from filling its
 * row.
 */
function share(piece: Piece, parent: Piece | undefined): number | undefined {
  const { grow, width, at } = piece.layout;
  if (at || !parent) return undefined;
  const fillsRow = parent.layout.direction === "row" && piece.elastic && width === undefined;
  return grow ?? (fillsRow ? 1 : undefined);
}

/** A list has no height of its own, so in a row it takes the row's. */
function crossAlign({ layout, props }: Piece, parent: Piece | undefined): Align {
  if (layout.self) return ALIGN[layout.self];
  const inRow = parent?.layout.direction === "row";
  return inRow && props.scroll && layout.height === undefined ? Align.Stretch : Align.Auto;
}

/**
 * A margined piece ignores its own padding. Inside a padded parent it adds just a tight gap at the
 * top, so that the margin is not applied twice.
 */
function paddingOf({ layout, margined }: Piece, parent: Piece | undefined): Insets {
  if (!margined) return insets(layout.padding);
  return parent?.layout.padding ? [space.tight, 0, 0, 0] : insets(space.margin);
}

function createNode(piece: Piece, parent?: Piece): Node {
  const { width, height, margin, at, direction, gap, items, justify, wrap } = piece.layout;
  const node = Yoga.Node.create();
  node.setWidth(width);
  node.setHeight(height);
  const grow = share(piece, parent);
  if (grow) {
    node.setFlexGrow(grow);
    // With no basis of its own, a piece's size comes from its share alone and not from its
    // content: shares of 1 and 2 split 300 pixels into 100 and 200.
    node.setFlexBasis(0);
  }
  node.setAlignSelf(crossAlign(piece, parent));
  if (at) pin(node, at);
  EDGES.forEach((edge, side) => {
    node.setMargin(edge, insets(margin)[side]);
    node.setPadding(edge, paddingOf(piece, parent)[side]);
  });
  // A stack also becomes a column, which has no effect on its children, as all of them are pinned.
  node.setFlexDirection(direction === "row" ? FlexDirection.Row : FlexDirection.Column);
  node.setGap(Gutter.All, gap);
  node.setAlignItems(ALIGN[items ?? "stretch"]);
  node.setJustifyContent(JUSTIFY[justify ?? "start"]);
  if (wrap) node.setFlexWrap(Wrap.Wrap);
  if (scrolls(piece)) node.setOverflow(Overflow.Scroll);
  childrenOf(piece).forEach((child, index) => {
    node.insertChild(createNode(child, piece), index);
  });
  return node;
}

/**
 * For a room of 720, a size of 100 and an offset of 10 this gives 310 + 10 = 320. Undefined means
 * that the axis is not centred, and Yoga's position counts.
 */
function centred(offset: number | undefined, room: number, size: number): number | undefined {
  return offset === undefined ? undefined : Math.round((room - size) / 2 + offset);
}

function read(
  node: Node,
  piece: Piece,
  parent?: Pick<Placed, "piece" | "width" | "height">,
): Placed {
  const { left, top, width, height } = node.getComputedLayout();
  const { at } = piece.layout;
  return {
    piece,
    padding: paddingOf(piece, parent?.piece),
    x: centred(at?.centerX, parent?.width ?? 0, width) ?? left,
    y: centred(at?.centerY, parent?.height ?? 0, height) ?? top,
    width,
    height,
    children: childrenOf(piece).map((child, index) =>
      read(node.getChild(index), child, { piece, width, height }),
    ),
  };
}

/** Resolves rows, columns and stacks to whole stage pixels. */
export function layOut(piece: Piece): Placed {
  const root = createNode(piece);
  try {
    root.calculateLayout(undefined, undefined);
    return read(root, piece);
  } finally {
    // Yoga's nodes live in WebAssembly memory, which the garbage collector does not reclaim, so
    // they are freed even if the layout fails.
    root.freeRecursive();
  }
}
