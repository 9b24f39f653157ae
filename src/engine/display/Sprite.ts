import { clock } from "../clock";
import { EventDispatcher } from "../EventDispatcher";
import type { Corners } from "../scene/sceneData";
import { loader, stopTweens } from "../services";
import type { Texture } from "../Texture";
import { packRgb, parseColor, type Rgb, sameRgb, WHITE } from "./color";
import { Graphics } from "./Graphics";
import { type Point, rotate } from "./geometry";
import { recent } from "./recent";
import { watch } from "./watch";

/** A sector around the middle of the node, in degrees clockwise from three o'clock. */
export interface Sector {
  from: number;
  to: number;
}

/**
 * A node of the display tree. The tree is plain data that the renderer mirrors, so it behaves the
 * same without a screen. The properties are described with `SpriteProps`.
 */
export class Sprite extends EventDispatcher {
  declare x: number;
  declare y: number;
  declare scaleX: number;
  declare scaleY: number;
  declare pivotX: number;
  declare pivotY: number;
  declare rotation: number;
  declare alpha: number;
  declare visible: boolean;
  declare zOrder: number;
  declare left: number | undefined;
  declare right: number | undefined;
  declare top: number | undefined;
  declare bottom: number | undefined;
  declare centerX: number | undefined;
  declare centerY: number | undefined;
  declare fill: string | undefined;
  declare radius: number | Corners;
  declare borderColor: string | undefined;
  declare borderWidth: number;
  declare clip: boolean;
  declare gray: boolean;
  declare disabled: boolean;
  declare skin: string;
  declare texture: Texture | undefined;
  /** Blur strength of the node and its children, within the node's bounds. */
  declare blur: number;
  /** Shows only this sector of the node's own skin. */
  declare sectorMask: Sector | undefined;
  /** How far the children are scrolled. */
  declare scrollX: number;
  declare scrollY: number;
  /** Held down by the pointer. */
  declare pressed: boolean;

  static {
    const placement = { x: 0, y: 0, scaleX: 1, scaleY: 1, pivotX: 0, pivotY: 0, rotation: 0 };
    const surface = { fill: undefined, radius: 0, borderColor: undefined, borderWidth: 0 };
    const effects = { clip: false, gray: false, disabled: false, blur: 0, sectorMask: undefined };
    const state = { scrollX: 0, scrollY: 0, pressed: false };
    const edges = { left: undefined, right: undefined, top: undefined, bottom: undefined };
    watch(Sprite, { ...placement, ...surface, ...effects, ...state }, (it) => it.invalidate());
    watch(Sprite, { ...edges, centerX: undefined, centerY: undefined }, (it) => it.anchor());
    watch(Sprite, { zOrder: 0 }, (it) => it.parent?.sortChildren());
    watch(Sprite, { skin: "" }, (it) => it.showSkin());
    watch(Sprite, { texture: undefined }, (it) => it.invalidate());
    watch(Sprite, { alpha: 1 }, (it) => it.showPresence());
    watch(Sprite, { visible: true }, (it) => {
      it.notePresence(!it.visible);
      it.showPresence();
    });
  }

  name = "";
  parent: Sprite | undefined;
  mouseEnabled: boolean | undefined;
  mouseThrough = false;
  /** Whether the node darkens while pressed. If unset, small nodes with a click listener do. */
  pressFeedback: boolean | undefined;
  destroyed = false;
  /** The item that a list cell shows at the moment. */
  dataSource: unknown;
  components: Record<string, object> | undefined;
  /** Rises with every change that can be seen in the node or below it. */
  revision = 0;
  tintRgb = WHITE;
  shadeRgb = WHITE;
  protected givenWidth: number | undefined;
  protected givenHeight: number | undefined;
  private readonly nodes: Sprite[] = [];
  private drawing: Graphics | undefined;

  /** A node that was given no size takes that of its picture or text. */
  get width(): number {
    return this.givenWidth ?? this.naturalSize().x;
  }

  set width(value: number) {
    if (value === this.givenWidth) return;
    this.givenWidth = value;
    this.resized();
  }

  get height(): number {
    return this.givenHeight ?? this.naturalSize().y;
  }

  set height(value: number) {
    if (value === this.givenHeight) return;
    this.givenHeight = value;
    this.resized();
  }

  pos(x: number, y: number): this {
    this.x = x;
    this.y = y;
    return this;
  }

  size(width: number, height: number): this {
    this.width = width;
    this.height = height;
    return this;
  }

  scale(x: number, y = x): this {
    this.scaleX = x;
    this.scaleY = y;
    return this;
  }

  get tint(): string {
    return `#${packRgb(this.tintRgb).toString(16).padStart(6, "0").toUpperCase()}`;
  }

  set tint(color: string) {
    this.setTint(...parseColor(color).rgb);
  }

  /** Multiplies what the node itself draws; its children keep their colors. */
  setTint(...rgb: Rgb): void {
    if (sameRgb(rgb, this.tintRgb)) return;
    this.tintRgb = rgb;
    this.invalidate();
  }

  /** Multiplies the colors of the node and all its descendants by `rgb`. */
  setShade(...rgb: Rgb): void {
    if (sameRgb(rgb, this.shadeRgb)) return;
    this.shadeRgb = rgb;
    this.invalidate();
  }

  get graphics(): Graphics {
    this.drawing ??= new Graphics(() => this.invalidate());
    return this.drawing;
  }

  get shapes(): Graphics["shapes"] | undefined {
    return this.drawing?.shapes;
  }

  getComponent<T extends object>(name: string): T | undefined {
    return this.components?.[name] as T | undefined;
  }

  /** From back to front. */
  get children(): readonly Sprite[] {
    return this.nodes;
  }

  addChild<T extends Sprite>(child: T): T {
    return this.addChildAt(child, this.nodes.length);
  }

  /** Inserts the child at `index`, then sorts all children by z-order, the highest in front. */
  addChildAt<T extends Sprite>(child: T, index: number): T {
    child.removeSelf();
    this.notePresence();
    child.parent = this;
    this.nodes.splice(index, 0, child);
    this.sortChildren();
    child.anchor();
    return child;
  }

  removeSelf(): void {
    const { parent } = this;
    if (!parent) return;
    parent.notePresence();
    parent.nodes.splice(parent.nodes.indexOf(this), 1);
    this.parent = undefined;
    parent.invalidate();
  }

  removeChildren(): void {
    for (const child of [...this.nodes]) child.removeSelf();
  }

  getChildByName(name: string): Sprite | undefined {
    return this.nodes.find((child) => child.name === name);
  }

  getChildIndex(child: Sprite): number {
    return this.nodes.indexOf(child);
  }

  setChildIndex(child: Sprite, index: number): void {
    this.addChildAt(child, index);
  }

  /** Whether the node is this one or lies below it. */
  contains(node: Sprite | undefined): boolean {
    return node !== undefined && (node === this || this.contains(node.parent));
  }

  toParent(point: Point): Point {
    const { x, y } = rotate(
      { x: (point.x - this.pivotX) * this.scaleX, y: (point.y - this.pivotY) * this.scaleY },
      this.rotation,
    );
    return {
      x: x + this.x - (this.parent?.scrollX ?? 0),
      y: y + this.y - (this.parent?.scrollY ?? 0),
    };
  }

  fromParent(point: Point): Point {
    const { x, y } = rotate(
      {
        x: point.x - this.x + (this.parent?.scrollX ?? 0),
        y: point.y - this.y + (this.parent?.scrollY ?? 0),
      },
      -this.rotation,
    );
    return { x: x / this.scaleX + this.pivotX, y: y / this.scaleY + this.pivotY };
  }

  localToGlobal(point: Point): Point {
    const above = this.toParent(point);
    return this.parent ? this.parent.localToGlobal(above) : above;
  }

  globalToLocal(point: Point): Point {
    return this.fromParent(this.parent ? this.parent.globalToLocal(point) : point);
  }

  /**
   * Asks for a new frame, unless the node is hidden. `isDetail` marks a change too small to be seen
   * under a blur: a blurred node shows it only once it is drawn anew for another reason.
   */
  invalidate({ isDetail = false } = {}): void {
    for (let node: Sprite | undefined = this; node; node = node.parent) {
      if (isDetail && node.blur > 0) return;
      node.revision++;
      if (!node.visible || node.alpha === 0) return;
    }
  }

  /** Called once a node made from scene data has its properties and children. */
  onBuilt(): void {}

  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    this.removeSelf();
    for (const child of [...this.nodes]) child.destroy();
    clock.clearAll(this);
    stopTweens(this);
    this.emit("destroyed");
    this.offAll();
  }

  /** Whether showing the node would draw anything; a layer that only takes input does not. */
  protected hasInk(): boolean {
    if (this.fill || this.texture || this.borderColor || this.shapes?.length) return true;
    return this.nodes.some((child) => child.visible && child.alpha > 0 && child.hasInk());
  }

  protected naturalSize(): Point {
    return { x: this.texture?.width ?? 0, y: this.texture?.height ?? 0 };
  }

  protected resized(): void {
    this.invalidate();
    this.anchor();
    for (const child of this.nodes) child.anchor();
    this.emit("resize");
  }

  /** The picture to show, which a control may choose by its state. */
  protected currentSkin(): string {
    return this.skin;
  }

  protected showSkin(): void {
    const path = this.currentSkin();
    this.texture = path ? loader.getTexture(path) : undefined;
    if (!path || this.texture) return;
    const isWanted = () => !this.destroyed && this.currentSkin() === path;
    loader.loadWhile(path, "image", isWanted, (texture) => {
      this.texture = texture;
    });
  }

  /** Whether the node is in the stage's tree, hidden or not. */
  protected get isAttached(): boolean {
    return this.parent?.isAttached ?? false;
  }

  /**
   * Records the node's former state in `recent`. Call this before the children change. If `visible`
   * has changed, pass its former value.
   */
  private notePresence(visible = this.visible): void {
    if (this.isAttached) recent.note(this, { visible, children: [...this.nodes] });
  }

  private showPresence(): void {
    this.revision++;
    if (this.hasInk()) this.parent?.invalidate();
  }

  private anchor(): void {
    const { parent, left, right, top, bottom, centerX, centerY } = this;
    if (!parent) return;
    if (left !== undefined && right !== undefined) this.width = parent.width - left - right;
    if (top !== undefined && bottom !== undefined) this.height = parent.height - top - bottom;
    if ((left ?? right ?? centerX) !== undefined) {
      const room = parent.width - this.width * this.scaleX;
      this.x = anchored(room, left, right, centerX) + this.pivotX * this.scaleX;
    }
    if ((top ?? bottom ?? centerY) !== undefined) {
      const room = parent.height - this.height * this.scaleY;
      this.y = anchored(room, top, bottom, centerY) + this.pivotY * this.scaleY;
    }
  }

  private sortChildren(): void {
    this.nodes.sort((a, b) => a.zOrder - b.zOrder);
    this.invalidate();
  }
}

function anchored(room: number, start?: number, end?: number, center = 0): number {
  return start ?? (end === undefined ? Math.round(room / 2) + center : room - end);
}

/** A node that groups others. */
export class Box extends Sprite {}

/** A node that shows a picture. */
export class Image extends Sprite {}
