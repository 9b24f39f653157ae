import { node, type Piece, place, type SceneSource } from "../../content/kit/piece";
import { stageSize } from "../../content/kit/theme";
import type { NodeData, SceneData, SpriteProps } from "../../src/engine/scene/sceneData";
import type { Rect } from "../../src/engine/Texture";
import { roundCorners } from "./corners";
import { insets, layOut, type Placed, scrolls } from "./flexLayout";

/** What a scene may refer to. */
export interface Catalogue {
  imageSize(path: string): { width: number; height: number } | undefined;
  hasText(key: string): boolean;
}

/** The pieces that code reaches by name on a scene or a cell. */
type Members = Map<string, Piece>;

const IMAGE_PROPERTIES = ["skin", "selectedSkin", "emptySkin"] as const;

/** A nameless box that only has these properties can be dissolved, which leaves its background. */
const BACKGROUND_PROPERTIES = new Set([
  "fill",
  "radius",
  "skin",
  "tint",
  "borderColor",
  "borderWidth",
]);

/** The scene is laid out a second time this much taller, to see what moves and what stretches. */
const TRIAL_GROWTH = 400;

/** Rounding may push a child over its parent's edge by this much. */
const TOLERANCE = 1;

function describe({ type, props, texts, children }: Piece): string {
  const own = props.name ?? texts?.text ?? props.skin;
  if (own) return `"${own}"`;
  return children.length > 0 ? `the box around ${describe(children[0])}` : `a nameless ${type}`;
}

/** Checks what the pieces refer to, and gives a picture without a size the one it was drawn at. */
function resolve(piece: Piece, catalogue: Catalogue, images: Set<string>): Piece {
  for (const key of Object.values(piece.texts ?? {})) {
    if (!catalogue.hasText(key)) throw new Error(`there is no text "${key}"`);
  }
  for (const path of IMAGE_PROPERTIES.map((property) => piece.props[property])) {
    if (typeof path !== "string") continue;
    if (!catalogue.imageSize(path)) throw new Error(`there is no image "${path}"`);
    images.add(path);
  }
  const { width, height, grow, at } = piece.layout;
  const stretched = at?.left !== undefined && at.right !== undefined;
  const sizeless = width === undefined && height === undefined && !grow && !stretched;
  const { skin } = piece.props;
  const natural =
    piece.type === "Image" && sizeless && skin ? catalogue.imageSize(skin) : undefined;
  return {
    ...(natural ? place(piece, { width: natural.width, height: natural.height }) : piece),
    children: piece.children.map((child) => resolve(child, catalogue, images)),
    templates: piece.templates?.map((template) => resolve(template, catalogue, images)),
  };
}

function dissolves({ type, props, components }: Piece): boolean {
  const onlyBackground = Object.keys(props).every((key) => BACKGROUND_PROPERTIES.has(key));
  return type === "Box" && !components && onlyBackground;
}

function checkFit(parent: Placed): void {
  const [top, right, bottom, left] = parent.padding;
  for (const child of parent.children) {
    const { piece, x, y, width, height } = child;
    if (piece.type !== "Box" && (width <= 0 || height <= 0)) {
      throw new Error(`${describe(piece)} comes out ${width} by ${height}: give it a size or room`);
    }
    if (
      piece.layout.at?.centerY !== undefined &&
      height > stageSize.height &&
      !scrolls(parent.piece)
    ) {
      throw new Error(`${describe(piece)} is ${height} high, taller than the stage`);
    }
    const across = Math.max(left - x, 0) + Math.max(x + width + right - parent.width, 0);
    const down = Math.max(top - y, 0) + Math.max(y + height + bottom - parent.height, 0);
    const free = piece.layout.at || insets(piece.layout.margin).some((side) => side < 0);
    if (!free && !scrolls(parent.piece) && Math.max(across, down) > TOLERANCE) {
      const excess = across > TOLERANCE ? `${across} too wide` : `${down} too tall`;
      throw new Error(`${describe(piece)} does not fit in ${describe(parent.piece)}: ${excess}`);
    }
    checkFit(child);
  }
}

/** Replaces the boxes that only serve the layout by their backgrounds and their children. */
function dissolve(placed: Placed): Placed {
  const children = placed.children.map(dissolve).flatMap((child) => {
    if (!dissolves(child.piece)) return [child];
    const lifted = child.children.map((own) => ({
      ...own,
      x: own.x + child.x,
      y: own.y + child.y,
    }));
    const hasBackground = Object.keys(child.piece.props).length > 0;
    return hasBackground ? [{ ...child, children: [] }, ...lifted] : lifted;
  });
  return { ...placed, children };
}

/** The anchors that move or stretch a node as the layout would when its parent grows. */
function anchors(own: Rect, grown: Rect, parentHeight: number, growth: number): SpriteProps {
  if (growth === 0) return {};
  const bottom = parentHeight - own.y - own.height;
  const stretch = (grown.height - own.height) / growth;
  if (stretch > 0.75) return { top: own.y, bottom };
  const shift = (grown.y - own.y) / growth + stretch / 2;
  if (shift > 0.75) return { bottom };
  return shift > 0.25 ? { centerY: (own.y - bottom) / 2 } : {};
}

/** A margin cannot lie outside a cell, so such a cell becomes a bare box around its template. */
function cellOf(template: Piece): Piece {
  return template.layout.margin ? node("Box", {}, [template]) : template;
}

/** A cell is as wide as its share of a vertical list, or as tall as a horizontal one. */
function compileTemplate(template: Piece, list: Placed): NodeData {
  const { scroll, repeatX, repeat, spaceX } = list.piece.props;
  const columns = Number(repeatX ?? repeat ?? 1);
  const share = Math.floor((list.width - Number(spaceX ?? 0) * (columns - 1)) / columns);
  const { width, height, margin } = template.layout;
  const cell = cellOf(template);
  const [, right, , left] = insets(margin);
  const size =
    scroll === "horizontal"
      ? { height: margin ? list.height : (height ?? list.height) }
      : { width: width === undefined ? share : width + left + right };
  const placed = layOut(place(cell, size));
  if (placed.width <= 0 || placed.height <= 0) {
    throw new Error(`a cell of ${describe(list.piece)} has no size`);
  }
  checkFit(placed);
  const flat = dissolve(roundCorners(placed));
  return emit(flat, flat, findMembers(cell));
}

function emit(placed: Placed, grown: Placed, members: Members, pins?: SpriteProps): NodeData {
  const { piece, x, y, width, height } = placed;
  const { name, pivotX = 0, pivotY = 0 } = piece.props;
  const growth = pins && pins.top === undefined ? 0 : grown.height - height;
  const children = placed.children.map((child, index) => {
    const other = grown.children[index];
    return emit(child, other, members, anchors(child, other, height, growth));
  });
  const position = { x: x + pivotX || undefined, y: y + pivotY || undefined };
  return {
    type: piece.type,
    // The size comes first, since controls arrange their parts by it when they are given a value.
    props: { ...position, width, height, ...pins, ...piece.props },
    member: (name !== undefined && !piece.inner && members.has(name)) || undefined,
    texts: piece.texts,
    components: piece.components,
    children: children.length > 0 ? children : undefined,
    templates: piece.templates?.map((template) => compileTemplate(template, placed)),
  };
}

function descendants(piece: Piece): Piece[] {
  return piece.children.flatMap((child) => [child, ...descendants(child)]);
}

/** Every name that occurs once in a scene or a cell, outside the templates of its lists. */
function findMembers(root: Piece): Members {
  const members: Members = new Map();
  const seen = new Set<string>();
  for (const piece of descendants(root)) {
    const { props, inner } = piece;
    if (props.name === undefined || inner) continue;
    if (seen.has(props.name)) members.delete(props.name);
    else members.set(props.name, piece);
    seen.add(props.name);
  }
  return members;
}

export function compileScene(source: SceneSource, catalogue: Catalogue): SceneData {
  const images = new Set<string>();
  const scene = resolve(source, catalogue, images);
  const placed = layOut(scene);
  checkFit(placed);
  const grown = layOut(place(scene, { height: placed.height + TRIAL_GROWTH }));
  const members = findMembers(scene);
  const root = emit(dissolve(roundCorners(placed)), dissolve(roundCorners(grown)), members);
  return { ...root, type: source.type, images: [...images].sort() };
}
