// PixiJS keeps slots in its tables for masks, filters and render targets long after they have been
// destroyed. So none is thrown away here: each waits for the next node that needs one.

import {
  BlurFilter,
  Container,
  Graphics,
  Sprite as PixiSprite,
  Rectangle,
  type Renderer,
  RenderTexture,
} from "pixi.js";
import type { Sprite } from "../display/Sprite";

/** A blurred layer has no detail to lose, so it is kept at a fraction of its size. */
const BLUR_SCALE = 0.125;
/**
 * The size of the blur's kernel. Each of its samples takes one varying vector of the shader, and a
 * device may support only eight.
 */
const BLUR_SAMPLES = 7;
/** How far apart the samples lie, for each pixel of blur. */
const BLUR_SPREAD = 0.565;
/** Once there are this many spare masks, the oldest is reshaped instead of making a new one. */
const SPARE_MASKS = 64;

const spareMasks: RoundedMask[] = [];
const spareBlurs: BlurredPicture[] = [];

export class RoundedMask extends Graphics {
  /** Identifies the mask's size and corners. */
  shapeKey = "";

  /** Prefers a spare mask of the same shape, as cutting a new shape into triangles is slow. */
  static take(shapeKey: string, { width, height }: Sprite, corners: number[]): RoundedMask {
    const index = spareMasks.findLastIndex((mask) => mask.shapeKey === shapeKey);
    if (index >= 0) return spareMasks.splice(index, 1)[0];
    const oldest = spareMasks.length >= SPARE_MASKS ? spareMasks.shift() : undefined;
    const mask = oldest?.clear() ?? new RoundedMask();
    const points = [
      { x: 0, y: 0 },
      { x: width, y: 0 },
      { x: width, y: height },
      { x: 0, y: height },
    ].map((point, corner) => ({ ...point, radius: corners[corner] }));
    mask.shapeKey = shapeKey;
    return mask.roundShape(points, 0).fill();
  }

  release(): void {
    this.removeFromParent();
    spareMasks.push(this);
  }
}

/** A small blurred picture of `content`, to be shown in its place. */
export class BlurredPicture {
  readonly sprite = new PixiSprite({
    texture: RenderTexture.create({ width: 1, height: 1, dynamic: true }),
    scale: 1 / BLUR_SCALE,
  });
  private readonly filter = new BlurFilter({ quality: 1, kernelSize: BLUR_SAMPLES });
  readonly content = new Container({ scale: BLUR_SCALE, filters: [this.filter] });
  private readonly source = new Container({ children: [this.content] });

  static take(): BlurredPicture {
    return spareBlurs.pop() ?? new BlurredPicture();
  }

  draw({ width, height, blur }: Sprite, renderer: Renderer): void {
    const { texture } = this.sprite;
    this.filter.strength = blur * BLUR_SCALE * BLUR_SPREAD;
    this.filter.repeatEdgePixels = true;
    // Lets the blur spread over the node's whole area. Otherwise it would be cut off where the
    // content ends.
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
