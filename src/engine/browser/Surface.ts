/*
 * Turns a node's colors, textures, shapes and text into an ordered list of PixiJS sprites. Both
 * paint methods run through `repaint`, which walks the existing parts from the start, reuses those
 * of the right kind and discards the rest. Painting passes through `box`, `picture` or `drawing`,
 * which choose a texture and coloring, then through `stretch` or `slice`, which place the sprite.
 * Cached drawings are held by key until the next repaint or `destroy`.
 */
import {
  type Container,
  NineSliceSprite,
  Sprite as PixiSprite,
  Texture as PixiTexture,
} from "pixi.js";
import { Panel } from "../controls/Panel";
import { multiply, packRgb, parseColor, WHITE } from "../display/color";
import type { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";
import { loader } from "../services";
import type { Insets, Rect, Texture } from "../Texture";
import { Label } from "../text/Label";
import type { Drawing, DrawingCache } from "./DrawingCache";
import {
  boxDrawing,
  cornersOf,
  type PlacedDrawing,
  sectorDrawing,
  shapesDrawing,
  textDrawing,
  tonedDrawing,
} from "./drawings";
import { pictureTexture, tonedTexture } from "./pictureTexture";
import { isPlainTint, type Tone, tonedColor } from "./tone";

const SCROLL_THUMB = { thickness: 6, margin: 4, minLength: 40, color: "#8795AEB0" };

/** Nine-slice sprites to reuse, since PixiJS keeps the slots of destroyed ones for a long time. */
const spareSlices: NineSliceSprite[] = [];

/** The pictures that a node itself draws. Changes rebuild the list, but reuse PixiJS objects. */
export class Surface {
  /** The PixiJS objects that show the pictures, from back to front. */
  readonly parts: Container[] = [];
  /**
   * The number of parts claimed in the current repaint, and so the index of the next one.
   */
  private used = 0;
  /**
   * One key for each acquired drawing. A drawing used twice is listed twice, so that releases
   * match acquisitions.
   */
  private held: string[] = [];
  private tone: Tone = { tint: WHITE, gray: false };

  constructor(private readonly cache: DrawingCache) {}

  /** What lies beneath a node's children: its fill, skin, shapes and text. */
  paintBackground(node: Sprite, tone: Tone): void {
    // The order of these calls is the drawing order, from back to front.
    this.repaint(tone, () => {
      const { fill, texture, sectorMask, shapes } = node;
      const bounds = { x: 0, y: 0, width: node.width, height: node.height };
      if (fill) this.box(bounds, cornersOf(node), 0, fill);
      if (texture && sectorMask) this.drawing(sectorDrawing(node, texture, sectorMask));
      else if (texture) this.picture(texture, bounds);
      if (shapes?.length) this.drawing(shapesDrawing(shapes));
      if (node instanceof Label) this.text(node);
    });
  }

  /** What lies over a node's children: its border, and the thumb of a moving scroll bar. */
  paintForeground(node: Sprite, tone: Tone): void {
    this.repaint(tone, () => {
      const { borderColor, borderWidth, width, height } = node;
      if (borderColor && borderWidth > 0) {
        this.box({ x: 0, y: 0, width, height }, cornersOf(node), borderWidth, borderColor);
      }
      if (node instanceof Panel && node.scrollBar.moving) this.scrollThumb(node);
    });
  }

  /**
   * May be called only once: the lists aren't emptied, so a second call would release the same
   * keys again.
   */
  destroy(): void {
    for (const key of this.held) this.cache.release(key);
    for (const part of this.parts) discard(part);
  }

  private repaint(tone: Tone, paint: () => void): void {
    const previous = this.held;
    this.held = [];
    this.used = 0;
    this.tone = tone;
    paint();
    // What lies beyond the last claimed part was needed by the previous painting only.
    for (const unused of this.parts.splice(this.used)) discard(unused);
    // Released only after painting, so a drawing that is used before and after is held throughout.
    for (const key of previous) this.cache.release(key);
  }

  private text(label: Label): void {
    const { runs, fontSize } = label.layout;
    for (const run of runs) {
      const image = run.image && loader.getTexture(run.image);
      // A picture within text fills a square as high as the font size. If there is no texture for
      // it, the run is drawn as text unless it is blank.
      const square = { x: run.x, y: run.y, width: fontSize, height: fontSize };
      if (image) this.picture(image, square);
      else if (run.text.trim() !== "") this.drawing(textDrawing(label, run));
    }
  }

  private scrollThumb(panel: Panel): void {
    const { thickness, margin, minLength, color } = SCROLL_THUMB;
    const { viewLength, scrollBar } = panel;
    // The thumb takes the same share of the view as the view takes of the content. With a view of
    // 200 and a maximum scroll of 600, that is 200² / 800 = 50.
    const length = Math.max(minLength, viewLength ** 2 / (viewLength + scrollBar.max));
    // Scrolled to 300 of 600, that thumb of 50 starts at 150 * 300 / 600 = 75. The fallback to 1
    // avoids dividing by zero when there is nothing to scroll.
    const along = ((viewLength - length) * scrollBar.value) / (scrollBar.max || 1);
    const bounds = panel.horizontal
      ? { x: along, y: panel.height - thickness - margin, width: length, height: thickness }
      : { x: panel.width - thickness - margin, y: along, width: thickness, height: length };
    this.box(bounds, new Array(4).fill(thickness / 2), 0, color);
  }

  private box(bounds: Rect, corners: number[], line: number, color: string): void {
    const { rgb, alpha } = parseColor(color);
    const box = boxDrawing(corners, line);
    const { resolution } = this.cache;
    // Converts the border to texture pixels, as `slice` expects. Without a border, one stretched
    // white texture does, and no drawing is held.
    const border = box.border * resolution;
    const part =
      border === 0
        ? this.stretch(PixiTexture.WHITE, atLeastOnePixel(bounds))
        : this.slice(this.hold(box), bounds, [border, border, border, border], resolution);
    const { tone } = this;
    part.tint = packRgb(isPlainTint(tone) ? multiply(rgb, tone.tint) : tonedColor(rgb, tone));
    part.alpha = alpha;
  }

  private picture(picture: Texture, bounds: Rect): void {
    const { tone } = this;
    const isPlain = isPlainTint(tone);
    const texture = isPlain ? pictureTexture(picture) : tonedTexture(picture, tone);
    // Texture pixels per unit of the picture's width. A frame 200 wide for a picture 100 wide
    // gives 2, so an inset of 10 becomes 20 texture pixels.
    const density = picture.frame.width / picture.width;
    const [top, right, bottom, left] = picture.sizeGrid?.map((inset) => inset * density) ?? [];
    const part = picture.sizeGrid
      ? this.slice(texture, bounds, [top, right, bottom, left], density)
      : this.stretch(texture, bounds);
    // A plain tint is left to the sprite. Any other tone is already in the texture, so white keeps
    // it from being colored twice.
    part.tint = packRgb(isPlain ? tone.tint : WHITE);
  }

  private drawing(drawing: PlacedDrawing): void {
    const { tone } = this;
    const isPlain = isPlainTint(tone);
    const texture = this.hold(isPlain ? drawing : tonedDrawing(drawing, tone));
    const { resolution } = this.cache;
    // The texture has `resolution` pixels per stage unit, so dividing gives its size on the stage.
    const size = { width: texture.width / resolution, height: texture.height / resolution };
    const part = this.stretch(texture, { x: drawing.x, y: drawing.y, ...size }, true);
    part.tint = packRgb(isPlain ? tone.tint : WHITE);
  }

  private hold(drawing: Drawing): PixiTexture {
    this.held.push(drawing.key);
    return this.cache.acquire(drawing);
  }

  private stretch(
    texture: PixiTexture,
    { x, y, width, height }: Rect,
    roundPixels = false,
  ): PixiSprite {
    const part = this.next(PixiSprite, () => new PixiSprite({ roundPixels }), roundPixels);
    part.texture = texture;
    part.position.set(x, y);
    part.scale.set(width / texture.width, height / texture.height);
    return part;
  }

  private slice(texture: PixiTexture, bounds: Rect, borders: Insets, density: number): Container {
    const part = this.next(
      NineSliceSprite,
      () => spareSlices.pop() ?? new NineSliceSprite({ texture }),
    );
    part.texture = texture;
    [part.topHeight, part.rightWidth, part.bottomHeight, part.leftWidth] = borders;
    // Laid out in texture pixels and then scaled down, so that the borders keep their proportions.
    // At density 2, a box 50 wide is set to 100 and scaled by 1/2.
    part.setSize(bounds.width * density, bounds.height * density);
    part.position.set(bounds.x, bounds.y);
    part.scale.set(1 / density);
    return part;
  }

  private next<T extends PixiSprite | NineSliceSprite>(
    type: abstract new (...args: never[]) => T,
    make: () => T,
    roundPixels = false,
  ): T {
    const index = this.used++;
    const current: Container | undefined = this.parts[index];
    // PixiJS ignores a change of `roundPixels` once it has drawn the part.
    const isAlike = current instanceof type && current.roundPixels === roundPixels;
    // A reused part may still have the alpha of a translucent box, and only `box` sets alpha
    // itself.
    if (isAlike) return Object.assign(current, { alpha: 1 });
    if (current) discard(current);
    const part = make();
    // Takes the slot of the discarded part, so the parts stay in drawing order.
    this.parts[index] = part;
    return part;
  }
}

/**
 * Widens a thin line to one canvas pixel. A thinner one would vanish wherever it misses the centers
 * of all pixels. An empty box, such as the bar of a progress of 0, stays empty.
 */
function atLeastOnePixel(bounds: Rect): Rect {
  const { x, y } = stage.pixelScale;
  const { width, height } = bounds;
  return {
    ...bounds,
    width: width && Math.max(width, 1 / x),
    height: height && Math.max(height, 1 / y),
  };
}

function discard(part: Container): void {
  if (!(part instanceof NineSliceSprite)) {
    // Without options, this leaves the texture intact, as other sprites may still show it.
    part.destroy();
    return;
  }
  part.removeFromParent();
  // A spare lets go of its texture, so that it doesn't keep one that the cache has dropped. Its
  // alpha is reset, since `next` does that only for parts it finds in place.
  spareSlices.push(Object.assign(part, { texture: PixiTexture.EMPTY, alpha: 1 }));
}
