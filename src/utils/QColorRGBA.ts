import type { Sprite } from "../engine";
import { Median } from "./numbers";

export interface ColorRGB {
  readonly r: number;
  readonly g: number;
  readonly b: number;
}

export interface ColorRGBA extends ColorRGB {
  readonly a: number;
}

const FULL = 255;

function channel(value: number): number {
  return Median(0, Math.floor(value), FULL);
}

/** A color whose channels are whole numbers from 0 to 255. */
export class QColorRGBA implements ColorRGBA {
  readonly r: number;
  readonly g: number;
  readonly b: number;
  readonly a: number;

  constructor(r = 0, g = 0, b = 0, a = FULL) {
    this.r = channel(r);
    this.g = channel(g);
    this.b = channel(b);
    this.a = channel(a);
  }

  static newColorByColorInterface({ r, g, b, a }: ColorRGBA): QColorRGBA {
    return new QColorRGBA(r, g, b, a);
  }

  /** Reads the tables' "r,g,b" or "r,g,b,a". A channel that is missing or no number is full. */
  static newColorByRGBStr(text: string): QColorRGBA {
    const parts = text.split(",").map(Number.parseFloat);
    const [r = FULL, g = FULL, b = FULL, a = FULL] = parts.map((part) =>
      Number.isNaN(part) ? FULL : part,
    );
    return new QColorRGBA(r, g, b, a);
  }

  hexColorStr(): string {
    return GetColorRGBStr(this);
  }
}

/** The "#rrggbb" that labels take. */
export function GetColorRGBStr({ r, g, b }: ColorRGB): string {
  return `#${[r, g, b].map((value) => channel(value).toString(16).padStart(2, "0")).join("")}`;
}

/** Tints all that the sprite itself draws, in place of any earlier tint. White removes the tint. */
export function SetSpriteColor(sprite: Sprite, r: number, g: number, b: number): void {
  sprite.setTint(r, g, b);
}
