import { expect, it, vi } from "vitest";
import { setTextMeasurer } from "../text/fonts";
import { Label } from "../text/Label";
import { DrawingCache } from "./DrawingCache";
import { textDrawing } from "./drawings";

// PixiJS reads the browser's user agent while it is imported.
vi.hoisted(() => vi.stubGlobal("navigator", { userAgent: "" }));

it.each([
  ["words", "Sign players", true],
  ["a time of day", "19:30", true],
  ["a countdown", "01:19:30", false],
  ["a countdown with units", "19m 30s", false],
  ["a Chinese countdown", "19分30秒", false],
])("the drawing of %s (%j) stays cached when it is no longer shown: %j", (_, text, isKept) => {
  setTextMeasurer(() => 50);
  const label = Object.assign(new Label(), { text });
  const drawing = textDrawing(label, label.layout.runs[0]);
  const cache = new DrawingCache(1);
  const texture = cache.acquire(drawing);
  cache.release(drawing.key);
  cache.acquire(drawing);
  cache.trim();
  expect(texture.destroyed).toBe(false);

  cache.release(drawing.key);
  cache.trim();
  expect(cache.acquire(drawing) === texture).toBe(isKept);
});
