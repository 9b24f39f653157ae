import { Texture as PixiTexture, Rectangle } from "pixi.js";
import { type Patch, Sheet } from "./Sheet";
import { type Place, Shelves } from "./Shelves";

/** How many unused drawings are kept, for texts that come back. */
const SPARE_DRAWINGS = 300;
/** The approximate side of a shared sheet, in stage pixels: it holds a few hundred texts. */
const SHEET_SIDE = 1024;
/** The largest texture that every phone takes. */
const LARGEST_SHEET = 2048;
/**
 * The tallest drawing on a shared sheet, as a share of the sheet's side. A taller one would leave a
 * shelf behind that few others could use.
 */
const TALLEST_SHELF = 1 / 8;
/** Clear pixels round a drawing on a shared sheet, so that scaling never samples its neighbor. */
const GUTTER = 1;

/** Something painted with the 2D canvas. Drawings with the same key share one texture. */
export interface Drawing {
  key: string;
  /** In stage pixels. The canvas that `paint` gets is scaled to them. */
  width: number;
  height: number;
  /**
   * Set if the drawing must stay opaque up to its very edge. It then gets a sheet of its own, since
   * a gutter would let the edge fade.
   */
  solid?: boolean;
  /** Set if the drawing won't be needed again, like a countdown's figures. Not kept once unused. */
  fleeting?: boolean;
  paint(context: CanvasRenderingContext2D, resolution: number): void;
}

interface Entry {
  texture: PixiTexture;
  sheet: Sheet;
  patch: Patch;
  /** Absent where the drawing has the sheet to itself. */
  place: Place | undefined;
  users: number;
  fleeting: boolean;
}

/**
 * Holds the textures of texts, rounded boxes and other drawings, for all nodes that show them. Most
 * lie side by side on a few sheets, so that a whole table can take a single draw call.
 */
export class DrawingCache {
  private readonly entries = new Map<string, Entry>();
  /** The keys of unused entries that aren't fleeting, longest unused first. */
  private readonly spare = new Set<string>();
  /** The keys of unused `fleeting` entries, kept until PixiJS has drawn a frame without them. */
  private readonly passed = new Set<string>();
  private readonly shelves: Shelves;
  private readonly shared: Sheet[] = [];
  /** Emptied sheets to reuse, since PixiJS keeps the slots of destroyed ones for a long time. */
  private readonly blanks: Sheet[] = [];

  /** The resolution is in canvas pixels per stage pixel. */
  constructor(readonly resolution: number) {
    // If the side is a power of two, the GPU finds each pixel exactly, wherever on the sheet it is.
    const side = 2 ** Math.round(Math.log2(SHEET_SIDE * resolution));
    this.shelves = new Shelves(Math.min(LARGEST_SHEET, side));
  }

  acquire(drawing: Drawing): PixiTexture {
    const { key } = drawing;
    const entry = this.entries.get(key) ?? this.paint(drawing);
    entry.users++;
    this.entries.set(key, entry);
    this.unusedLike(entry).delete(key);
    return entry.texture;
  }

  release(key: string): void {
    const entry = this.entries.get(key);
    if (entry && --entry.users === 0) this.unusedLike(entry).add(key);
  }

  trim(): void {
    for (const key of this.passed) this.erase(key);
    for (const key of this.spare) {
      if (this.spare.size <= SPARE_DRAWINGS) return;
      this.erase(key);
    }
  }

  destroy(): void {
    for (const key of this.entries.keys()) this.erase(key);
    for (const sheet of [...this.shared, ...this.blanks]) sheet.destroy();
  }

  private unusedLike({ fleeting }: Entry): Set<string> {
    return fleeting ? this.passed : this.spare;
  }

  private paint(drawing: Drawing): Entry {
    const { resolution } = this;
    const width = Math.max(1, Math.ceil(drawing.width * resolution));
    const height = Math.max(1, Math.ceil(drawing.height * resolution));
    const place = drawing.solid ? undefined : this.findPlace(width, height);
    const sheet = place ? this.sharedSheet(place) : this.ownSheet(width, height);
    const gutter = place ? GUTTER : 0;
    const patch: Patch = {
      x: place?.x ?? 0,
      y: place?.shelf.y ?? 0,
      width: width + 2 * gutter,
      height: height + 2 * gutter,
      paint(context) {
        context.setTransform(resolution, 0, 0, resolution, gutter, gutter);
        drawing.paint(context, resolution);
      },
    };
    sheet.add(patch);
    const frame = new Rectangle(patch.x + gutter, patch.y + gutter, width, height);
    const texture = new PixiTexture({ source: sheet, frame });
    return { texture, sheet, patch, place, users: 0, fleeting: !!drawing.fleeting };
  }

  private findPlace(width: number, height: number): Place | undefined {
    const { shelves } = this;
    const fits = width + 2 * GUTTER <= shelves.side && height <= shelves.side * TALLEST_SHELF;
    return fits ? shelves.take(width + 2 * GUTTER, height + 2 * GUTTER) : undefined;
  }

  private sharedSheet({ shelf: { page } }: Place): Sheet {
    const { side } = this.shelves;
    this.shared[page] ??= new Sheet({ width: side, height: side });
    return this.shared[page];
  }

  private ownSheet(width: number, height: number): Sheet {
    const sheet = this.blanks.pop() ?? new Sheet();
    sheet.resize(width, height);
    return sheet;
  }

  private erase(key: string): void {
    const entry = this.entries.get(key);
    if (!entry) return;
    const { texture, sheet, patch, place } = entry;
    this.entries.delete(key);
    this.unusedLike(entry).delete(key);
    texture.destroy();
    sheet.remove(patch);
    if (place) {
      this.shelves.giveBack(place);
    } else {
      sheet.unload();
      this.blanks.push(sheet);
    }
  }
}
