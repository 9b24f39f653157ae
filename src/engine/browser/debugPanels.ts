/*
 * Lays text panels over the page that describe the running engine and rewrites them at a fixed
 * interval. Both exported functions hand a describing callback to the same helper, which polls it,
 * so the text is a sample and changes between two refreshes go unseen.
 */
import { clock } from "../clock";
import type { Sprite } from "../display/Sprite";
import { stage } from "../display/stage";
import { hitTest } from "../input/hitTest";
import { pointer } from "../input/pointer";
import { loader } from "../services";

const REFRESH_MS = 500;

/** What the debug panel offers to the browser's console, as `engine`. */
export interface EngineHandle {
  stage: typeof stage;
  clock: typeof clock;
  loader: typeof loader;
  pointer: typeof pointer;
}

function addPanel(id: string, edge: "top" | "bottom", describe: () => string): void {
  const panel = document.createElement("pre");
  panel.id = id;
  // Without `pointer-events:none` the panel would catch the taps meant for the canvas beneath it.
  panel.style.cssText = `position:fixed;left:0;${edge}:0;z-index:9;margin:0;padding:4px;font-size:11px;color:#fff;background:#000a;pointer-events:none`;
  document.body.append(panel);
  clock.loop(REFRESH_MS, panel, () => {
    panel.textContent = describe();
  });
}

function pathOf(node: Sprite | undefined): string[] {
  // Climbs to the root, whose missing parent ends the recursion with an empty list. Nodes with an
  // empty name are left out.
  return node ? [...pathOf(node.parent), node.name].filter(Boolean) : [];
}

function countNodes(node: Sprite): number {
  // The sum starts at 1 for the node itself, so a node with two leaves gives 3. Invisible nodes
  // count too.
  return node.children.reduce((sum, child) => sum + countNodes(child), 1);
}

/** Names the scenes on the stage and the control under the pointer. */
export function showDebugPanel(): void {
  Object.assign(window, { engine: { stage, clock, loader, pointer } satisfies EngineHandle });
  addPanel("debug-panel", "bottom", () => {
    const point = { x: Math.round(stage.mouseX), y: Math.round(stage.mouseY) };
    const scenes = stage.children.filter(({ visible }) => visible).map(({ name }) => name);
    return `${scenes.join("\n")}\n${point.x}, ${point.y}: ${pathOf(hitTest(point)).join("/")}`;
  });
}

export function showStatistics(): void {
  let last = { frame: clock.frame, time: clock.now() };
  addPanel("statistics", "top", () => {
    // Averages over the time since the last refresh: 30 frames in 500 ms give 60.
    const rate = ((clock.frame - last.frame) * 1000) / (clock.now() - last.time);
    last = { frame: clock.frame, time: clock.now() };
    return `${Math.round(rate)} frames/s\n${countNodes(stage)} nodes`;
  });
}
