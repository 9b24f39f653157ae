import type { Shape } from "../display/Graphics";
import { radians } from "../display/geometry";
import type { Sector, Sprite } from "../display/Sprite";
import type { Texture } from "../Texture";
import type { Label } from "../text/Label";
import type { TextRun } from "../text/layoutText";
import type { Drawing } from "./DrawingCache";
import { type Tone, toneCanvas, toneKey } from "./tone";

/** A drawing and where it lies in its node. */
export interface PlacedDrawing extends Drawing {
  x: number;
  y: number;
}

/**
 * The distance from a line's top to its baseline, as a share of the font size. It centers capitals
 * and Chinese text alike.
 */
const BASELINE = 0.86;
/** The stretchable middle of a rounded box. */
const BOX_MIDDLE = 8;
const CHINESE = /\p{Script=Han}/u;
/**
 * Invisible, but turns off hinting in Firefox and WebKit as well, which ignore `textRendering`. The
 * baseline has to stay in place, or Chromium moves some letters by a quarter of a pixel.
 */
const SLANT = 0.001;
const TIME_WITH_SECONDS = /\d(:\d\d:\d|s\b|秒)/;

/** Sets the font for measuring and for drawing, so that a text takes the width it measures. */
export function setFont(context: CanvasRenderingContext2D, font: string, text: string): void {
  context.font = font;
  // Turns off hinting where pixels are large. On Linux, it joins the dots of small letters to their
  // stems, but it also sharpens Chinese characters, which therefore keep it.
  const isHinted = window.devicePixelRatio >= 2 || CHINESE.test(text);
  context.textRendering = isHinted ? "auto" : "geometricPrecision";
}

export function textDrawing(label: Label, run: TextRun & { y: number }): PlacedDrawing {
  const { fontSize } = label.layout;
  const { stroke, strokeColor } = label;
  const margin = Math.ceil(fontSize / 4 + stroke);
  const baseline = margin + Math.round(fontSize * BASELINE);
  return {
    key: [run.font, run.color, run.underline, stroke, strokeColor, run.text].join(),
    fleeting: TIME_WITH_SECONDS.test(run.text),
    x: run.x - margin,
    y: run.y - margin,
    width: run.width + 2 * margin,
    height: fontSize + 2 * margin,
    paint(context) {
      setFont(context, run.font, run.text);
      if (context.textRendering === "geometricPrecision")
        context.transform(1, 0, SLANT, 1, -SLANT * baseline, 0);
      Object.assign(context, { fillStyle: run.color, strokeStyle: strokeColor });
      Object.assign(context, { lineWidth: stroke, lineJoin: "round" });
      if (stroke > 0) context.strokeText(run.text, margin, baseline);
      context.fillText(run.text, margin, baseline);
      if (run.underline) context.fillRect(margin, margin + fontSize, run.width, 1.5);
    },
  };
}

export function tonedDrawing(drawing: Drawing, tone: Tone): Drawing {
  return {
    ...drawing,
    key: `${toneKey(tone)} ${drawing.key}`,
    paint(context, resolution) {
      drawing.paint(context, resolution);
      toneCanvas(context, tone);
    },
  };
}

/** A node's corner radii, none larger than fits. */
export function cornersOf({ radius, width, height }: Sprite): number[] {
  const corners = typeof radius === "number" ? [radius, radius, radius, radius] : radius;
  return corners.map((corner) => Math.floor(Math.min(corner, width / 2, height / 2)));
}

/**
 * A white rounded box, or only its outline. It is stretched as nine slices, of which the outer ones
 * are `border` wide.
 */
export function boxDrawing(corners: number[], lineWidth: number): Drawing & { border: number } {
  const border = Math.max(lineWidth, ...corners);
  const size = 2 * border + BOX_MIDDLE;
  return {
    key: `box ${corners} ${lineWidth}`,
    border,
    width: size,
    height: size,
    solid: true,
    paint(context, scale) {
      const side = Math.ceil(size * scale);
      const outline = (inset: number) => {
        const radii = corners.map((corner) => Math.max(0, corner * scale - inset));
        context.roundRect(inset, inset, side - 2 * inset, side - 2 * inset, radii);
      };
      // Draws in canvas pixels: the canvas is rounded up to whole ones, and the box has to fill it.
      context.resetTransform();
      context.fillStyle = "#FFFFFF";
      outline(0);
      if (lineWidth > 0) outline(lineWidth * scale);
      context.fill("evenodd");
    },
  };
}

export function shapesDrawing(shapes: readonly Shape[]): PlacedDrawing {
  const margin = Math.max(...shapes.map((shape) => shape.lineWidth)) + 1;
  const coordinates = shapes.flatMap((shape) => shape.points);
  const xs = coordinates.filter((_, index) => index % 2 === 0);
  const ys = coordinates.filter((_, index) => index % 2 === 1);
  const x = Math.min(0, ...xs) - margin;
  const y = Math.min(0, ...ys) - margin;
  return {
    key: JSON.stringify(shapes),
    x,
    y,
    width: Math.max(0, ...xs) + margin - x,
    height: Math.max(0, ...ys) + margin - y,
    paint(context) {
      context.translate(-x, -y);
      for (const shape of shapes) paintShape(context, shape);
    },
  };
}

function paintShape(context: CanvasRenderingContext2D, shape: Shape): void {
  const { points, fill, stroke, lineWidth } = shape;
  Object.assign(context, { fillStyle: fill, strokeStyle: stroke, lineWidth, lineJoin: "round" });
  context.beginPath();
  for (let at = 0; at < points.length; at += 2) context.lineTo(points[at], points[at + 1]);
  context.closePath();
  if (fill) context.fill();
  if (stroke) context.stroke();
}

/**
 * A picture cut to a sector, like a slice of pie. It is painted, since masking the node with a
 * stencil would break the batch.
 */
export function sectorDrawing(node: Sprite, picture: Texture, sector: Sector): PlacedDrawing {
  const { width, height } = node;
  const { bitmap, frame } = picture;
  return {
    key: ["sector", node.skin, width, height, sector.from, sector.to].join(),
    x: 0,
    y: 0,
    width,
    height,
    paint(context) {
      if (!bitmap.source) return;
      context.moveTo(width / 2, height / 2);
      context.arc(width / 2, height / 2, width + height, radians(sector.from), radians(sector.to));
      context.clip();
      context.imageSmoothingQuality = "high";
      context.drawImage(
        bitmap.source,
        frame.x,
        frame.y,
        frame.width,
        frame.height,
        0,
        0,
        width,
        height,
      );
    },
  };
}
