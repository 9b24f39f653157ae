/*
 * Checks that trimming drops the unused drawings of countdowns but keeps those of other texts.
 */
import { expect, it, vi } from "vitest";
import { setTextMeasurer } from "../text/fonts";
import { Label } from "../text/Label";
import { DrawingCache } from "./DrawingCache";
import { textDrawing } from "./drawings";

// PixiJS reads the browser's user agent while it is imported.
vi.hoisted(() => vi.stubGlobal("navigator", { userAgent: "" }));

it.each([
  ["keeps", "words", "Sign players", true],
  ["keeps", "a time of day", "19:30", true],
  ["drops", "a countdown", "01:19:30", false],
  ["drops", "a countdown with units", "19m 30s", false],
  ["drops", "a Chinese countdown", "19分30秒", false],
])(
  "the cache %s the drawing of %s (%j) when it is no longer shown",
  (_verb, _what, text, isKept) => {
    setTextMeasurer(() => 50);
    const label = Object.assign(new Label(), { text });
    const drawing = textDrawing(label, label.layout.runs[0]);
    const cache = new DrawingCache(1);
    const texture = cache.acquire(drawing);
    cache.release(drawing.key);
    // Taken back before the trim, even a countdown's drawing must survive, since `acquire` removes
    // its key from the unused ones.
    cache.acquire(drawing);
    cache.trim();
    expect(texture.destroyed).toBe(false);

    cache.release(drawing.key);
    cache.trim();
    // An erased drawing is painted anew into another texture object, so comparing identity tells
    // whether the old one was kept.
    expect(cache.acquire(drawing) === texture).toBe(isKept);
  },
);
