import { Container, type Renderer } from "pixi.js";
import { ItemPanel } from "../controls/ItemPanel";
import { List } from "../controls/List";
import { Panel } from "../controls/Panel";
import { multiply, packRgb, parseColor, type Rgb } from "../display/color";
import { type Point, radians } from "../display/geometry";
import type { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";
import { Label } from "../text/Label";
import type { DrawingCache } from "./DrawingCache";
import { cornersOf } from "./drawings";
import { BlurredPicture, RoundedMask } from "./effects";
import { Surface } from "./Surface";

export interface ViewContext {
  renderer: Renderer;
  drawings: DrawingCache;
}

const PRESSED_SHADE: Rgb = [215, 215, 215];
/** How far a pressed node shrinks at both ends of its longer side, in stage pixels. */
const PRESSED_INSET = 3;
/** Nodes are still drawn this far outside a panel's view, since a badge may overhang its cell. */
const CULL_MARGIN = 32;

/**
 * Mirrors one node in PixiJS. A hidden node has no view. `update` skips an unchanged node, unless
 * labels in the node may have scrolled into view: labels aren't drawn before that.
 */
export class NodeView {
  /** Carries the node's place and color. */
  readonly root = new Container();
  /** Holds the children once the node has been scrolled. */
  private scroller: Container | undefined;
  private background: Surface | undefined;
  private foreground: Surface | undefined;
  private clip: RoundedMask | undefined;
  private blurred: BlurredPicture | undefined;
  private children: Map<Sprite, NodeView> | undefined;
  private revision = -1;
  private gray = false;
  /**
   * Whether labels were left out because they are scrolled out of view. Cells that were left out as
   * a whole don't count: their panel adds them when they come into view.
   */
  private isPartial = false;

  constructor(
    private readonly node: Sprite,
    private readonly context: ViewContext,
  ) {}

  /** `amidGray` tells that a node above this one is grayed. */
  update(amidGray = false): void {
    const { node } = this;
    const gray = amidGray || node.gray || node.disabled;
    const mayGrow = this.isPartial && !this.blurred;
    if (this.revision === node.revision && this.gray === gray && !mayGrow) return;
    this.revision = node.revision;
    this.gray = gray;
    this.place();
    this.paint();
    const layers = [
      ...(this.background?.parts ?? []),
      ...this.scrolled(this.updateChildren()),
      ...(this.foreground?.parts ?? []),
    ];
    const mask = this.updateClip();
    if (node.blur > 0) {
      arrange(this.root, [this.blur(layers)]);
    } else {
      arrange(this.root, mask ? [...layers, mask] : layers);
      this.dropBlur();
    }
    this.root.mask = node.blur > 0 ? null : (mask ?? null);
  }

  destroy(): void {
    this.root.mask = null;
    for (const child of this.children?.values() ?? []) child.destroy();
    // Lets PixiJS reuse the group's buffers for the next group.
    this.scroller?.disableRenderGroup();
    for (const part of [this.background, this.foreground, this.scroller]) part?.destroy();
    this.clip?.release();
    this.dropBlur();
    this.root.destroy();
  }

  private place(): void {
    const { node, root } = this;
    const size = node.pressed ? Math.max(node.width, node.height, 4 * PRESSED_INSET) : 0;
    const shrink = node.pressed ? (2 * PRESSED_INSET) / size : 0;
    root.position.set(node.x, node.y);
    root.scale.set(node.scaleX * (1 - shrink), node.scaleY * (1 - shrink));
    root.pivot.set(
      node.pivotX - (shrink && (node.width / 2 - node.pivotX) * shrink),
      node.pivotY - (shrink && (node.height / 2 - node.pivotY) * shrink),
    );
    root.rotation = radians(node.rotation);
    root.alpha = node.alpha;
    const shade = node.pressed ? multiply(node.shadeRgb, PRESSED_SHADE) : node.shadeRgb;
    root.tint = packRgb(shade);
  }

  private paint(): void {
    const { node } = this;
    if (node.fill || node.texture || node.shapes || node instanceof Label) {
      this.background ??= new Surface(this.context.drawings);
    }
    if (node.borderColor || node instanceof Panel) {
      this.foreground ??= new Surface(this.context.drawings);
    }
    const tone = { tint: node.tintRgb, gray: this.gray };
    this.background?.paintBackground(node, tone);
    this.foreground?.paintForeground(node, tone);
  }

  /** Updates the children's views, and returns the containers to draw. */
  private updateChildren(): Container[] {
    const { node, children: previous } = this;
    const roots: Container[] = [];
    this.isPartial = false;
    if (node.children.length === 0 && !previous) return roots;
    this.children = new Map();
    for (const child of uncovered(node)) {
      if (!child.visible || child.alpha <= 0) continue;
      let view = previous?.get(child);
      if (node instanceof Panel && isScrolledOut(child, node)) {
        // Keeps the views of the cells just outside a list, since these are the next to scroll in.
        if (!view || !(node instanceof List)) continue;
      } else if (!view && child instanceof Label && isBeyondAnyPanel(child)) {
        this.isPartial = true;
        continue;
      } else {
        view ??= new NodeView(child, this.context);
        view.update(this.gray);
        this.isPartial ||= view.isPartial;
        roots.push(view.root);
      }
      previous?.delete(child);
      this.children.set(child, view);
    }
    for (const gone of previous?.values() ?? []) gone.destroy();
    return roots;
  }

  private scrolled(roots: Container[]): Container[] {
    const { node } = this;
    if (!this.scroller && node.scrollX === 0 && node.scrollY === 0) return roots;
    this.scroller ??= new Container();
    this.scroller.position.set(-node.scrollX, -node.scrollY);
    // The GPU moves a render group as a whole. When a new row scrolls into view, PixiJS rebuilds
    // the drawing instructions of this group only.
    if (node instanceof Panel && node.scrollBar.moving) this.scroller.enableRenderGroup();
    arrange(this.scroller, roots);
    return [this.scroller];
  }

  private updateClip(): RoundedMask | undefined {
    if (!this.node.clip && !this.clip) return undefined;
    const { width, height } = this.node;
    const corners = cornersOf(this.node);
    const clip = this.node.clip && !hasNothingToClip(this.node);
    const key = clip ? `${width},${height},${corners}` : undefined;
    if (key !== this.clip?.shapeKey) {
      this.root.mask = null;
      this.clip?.release();
      this.clip = key ? RoundedMask.take(key, this.node, corners) : undefined;
    }
    return this.clip;
  }

  /** Draws the layers into a small blurred picture, which is shown in their place. */
  private blur(layers: Container[]): Container {
    this.blurred ??= BlurredPicture.take();
    arrange(this.blurred.content, layers);
    this.blurred.draw(this.node, this.context.renderer);
    return this.blurred.sprite;
  }

  private dropBlur(): void {
    this.blurred?.release();
    this.blurred = undefined;
  }
}

/**
 * Moves only what is out of place. Removing and adding a child again would make PixiJS recalculate
 * everything below it.
 */
function arrange(parent: Container, wanted: Container[]): void {
  const { children } = parent;
  if (wanted.length === children.length && wanted.every((it, at) => it === children[at])) return;
  for (const child of children.filter((it) => !wanted.includes(it))) parent.removeChild(child);
  for (const [at, layer] of wanted.entries()) {
    if (children[at] !== layer) parent.addChildAt(layer, at);
  }
}

/** The node's children, except scenes that are hidden beneath one that fills the stage. */
function uncovered(node: Sprite): readonly Sprite[] {
  if (node !== stage) return node.children;
  return node.children.slice(Math.max(0, node.children.findLastIndex(hidesStage)));
}

function hidesStage(scene: Sprite): boolean {
  if (!scene.visible || scene.alpha < 1 || scene.radius !== 0 || scene.rotation !== 0) return false;
  if (!scene.fill || parseColor(scene.fill).alpha < 1) return false;
  const from = scene.toParent({ x: 0, y: 0 });
  const to = scene.toParent({ x: scene.width, y: scene.height });
  const reaches = Math.round(to.x) >= stage.width && Math.round(to.y) >= stage.height;
  return from.x <= 0 && from.y <= 0 && reaches;
}

/**
 * Whether the node is a list whose cells all lie within it, so that it needs no mask. A mask costs
 * several draw calls, and each row of a table may hold a small list, such as stars.
 */
function hasNothingToClip(node: Sprite): boolean {
  if (!(node instanceof ItemPanel) || node.radius !== 0) return false;
  return node.children.every((child) => !child.visible || liesWithin(child, node));
}

function liesWithin(child: Sprite, { width, height }: Sprite): boolean {
  const corners = [
    child.toParent({ x: 0, y: 0 }),
    child.toParent({ x: child.width, y: child.height }),
  ];
  const isInside = ({ x, y }: Point) => x >= 0 && y >= 0 && x <= width && y <= height;
  return child.width > 0 && child.height > 0 && corners.every(isInside);
}

/**
 * Whether the node is out of view in a panel that contains it. Labels there are drawn only once
 * they come into view, as the user may never scroll that far.
 */
function isBeyondAnyPanel(node: Sprite): boolean {
  for (let above = node.parent; above; above = above.parent) {
    if (above instanceof Panel && above.clip && isScrolledOut(node, above)) return true;
  }
  return false;
}

/** The node must be a descendant of the panel. */
function isScrolledOut(node: Sprite, panel: Panel): boolean {
  if (node.width === 0 || node.height === 0) return false;
  let from = { x: 0, y: 0 };
  let to = { x: node.width, y: node.height };
  for (let at: Sprite | undefined = node; at && at !== panel; at = at.parent) {
    from = at.toParent(from);
    to = at.toParent(to);
  }
  const axis = panel.horizontal ? "x" : "y";
  return (
    Math.max(from[axis], to[axis]) < -CULL_MARGIN ||
    Math.min(from[axis], to[axis]) > panel.viewLength + CULL_MARGIN
  );
}
