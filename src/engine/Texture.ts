/** A decoded image file: an atlas page or a picture of its own. */
export interface Bitmap {
  width: number;
  height: number;
  /** The pixels for the renderer. Absent where nothing is drawn, as in tests that run in Node. */
  source?: ImageBitmap | HTMLImageElement;
}

export interface Rect {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Top, right, bottom and left. */
export type Insets = readonly [number, number, number, number];

/** A picture that nodes can show. */
export interface Texture {
  bitmap: Bitmap;
  /** Where the picture lies in its bitmap, in the bitmap's pixels. */
  frame: Rect;
  /** The size on the stage, which is smaller than the frame for art drawn at a higher density. */
  width: number;
  height: number;
  /** The borders that keep their size when the picture is stretched, in stage pixels. */
  sizeGrid?: Insets;
  /** The frame's transparent borders, in the bitmap's pixels. Only set if they are wide. */
  blank?: Insets;
}

/** An atlas file. `image` is a resource path, and frames are keyed by their full image path. */
export interface AtlasData {
  image: string;
  /** Bitmap pixels per stage pixel. */
  density: number;
  frames: Record<string, Rect & Pick<Texture, "sizeGrid" | "blank">>;
}

/** "fileconfig.json": the image paths that each atlas file holds, and the files of each pack. */
export type FileConfig = Record<string, string[]>;
