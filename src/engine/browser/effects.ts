// PixiJS keeps a slot in its tables for every mask, filter and render target that it has ever drawn
// with, destroyed or not. So none is thrown away here: each waits for the next node that needs one.

import {
  BlurFilter,
  ColorMatrixFilter,
  Container,
  Graphics,
  Sprite as PixiSprite,
  Rectangle,
  type Renderer,
  RenderTexture,
} from "pixi.js";
import type { Rgb } from "../display/color";
import type { Sprite } from "../display/Sprite";

/** A blurred layer has no detail to lose, so it is kept at a fraction of its size. */
const BLUR_SCALE = 0.25;
const LUMINANCE = [0.3, 0.6, 0.1];
/** What black turns into. A greyed button fades to a pale slate, instead of weighing more than before. */
const GRAY_FLOOR = [0.3, 0.35, 0.44];

const spareFilters: ColorMatrixFilter[] = [];
const spareMasks: Graphics[] = [];
const spareBlurs: BlurredPicture[] = [];

/** Greying and brightening are what a plain tint cannot do, and the only uses of a filter. */
export function setColorMatrix(target: Container, factors: Rgb, gray: boolean): void {
  const current = target.filters?.[0] as ColorMatrixFilter | undefined;
  if (!gray && factors.every((factor) => factor <= 255)) {
    if (!current) return;
    target.filters = null;
    spareFilters.push(current);
    return;
  }
  const filter = current ?? spareFilters.pop() ?? new ColorMatrixFilter();
  filter.matrix = [0, 1, 2, 3].flatMap((channel) => {
    const gain = Math.max(1, (factors[channel] ?? 255) / 255);
    const floor = gray ? GRAY_FLOOR[channel] : undefined;
    if (floor === undefined) return [0, 1, 2, 3, 4].map((it) => (it === channel ? gain : 0));
    return [...LUMINANCE.map((share) => share * gain * (1 - floor)), 0, floor];
  }) as ColorMatrixFilter["matrix"];
  if (filter !== current) target.filters = [filter];
}

export function takeMask(width: number, height: number, corners: number[]): Graphics {
  const points = [
    { x: 0, y: 0 },
    { x: width, y: 0 },
    { x: width, y: height },
    { x: 0, y: height },
  ].map((point, index) => ({ ...point, radius: corners[index] }));
  return (spareMasks.pop()?.clear() ?? new Graphics()).roundShape(points, 0).fill();
}

export function releaseMask(mask: Graphics): void {
  mask.removeFromParent();
  spareMasks.push(mask);
}

/** A small blurred picture of `content`, to be shown in its place. */
export class BlurredPicture {
  readonly sprite = new PixiSprite({
    texture: RenderTexture.create({ width: 1, height: 1, dynamic: true }),
    scale: 1 / BLUR_SCALE,
  });
  private readonly filter = new BlurFilter({ quality: 3, kernelSize: 9 });
  readonly content = new Container({ scale: BLUR_SCALE, filters: [this.filter] });
  private readonly source = new Container({ children: [this.content] });

  static take(): BlurredPicture {
    return spareBlurs.pop() ?? new BlurredPicture();
  }

  draw({ width, height, blur }: Sprite, renderer: Renderer): void {
    const { texture } = this.sprite;
    this.filter.strength = (blur * BLUR_SCALE) / 2;
    this.filter.repeatEdgePixels = true;
    // Content that ends short of the node fades out, where its own bounds would cut it off.
    this.content.filterArea = new Rectangle(0, 0, width, height);
    texture.source.resize(Math.ceil(width * BLUR_SCALE), Math.ceil(height * BLUR_SCALE));
    renderer.render({ container: this.source, target: texture, clear: true });
  }

  release(): void {
    this.sprite.removeFromParent();
    this.content.removeChildren();
    spareBlurs.push(this);
  }
}
