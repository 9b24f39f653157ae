import { isOnStage, Panel, type Sprite, stage, stopTweens, Tab, TextInput } from "../../../engine";
import { UListPanel } from "../../../ui_ext/UListPanel";
import type { AnyScreen } from "./UIController";

/**
 * Remembers how the user left a screen that another one covers: the selected tabs, typed texts,
 * scroll positions, and which overlays lay on top.
 */
export class ScreenMemory {
  private readonly _overlays: readonly Sprite[];
  private readonly _tabs: (() => void)[] = [];
  private readonly _controls: (() => void)[] = [];

  /** Create the memory before the screen closes, as closing may clear its controls. */
  constructor(screen: AnyScreen) {
    const views = screen.scenes.flatMap((scene) => (scene.loaded ? scene.ui : []));
    this._overlays = above(views);
    for (const view of views) this._NoteControls(view);
  }

  /** Chooses the tabs as the user would, for a screen that has been opened anew. */
  ChooseTabs(): void {
    for (const choose of this._tabs) choose();
  }

  /** Call after the scenes have drawn themselves. */
  RestoreView(): void {
    for (const restore of this._controls) restore();
    for (const overlay of this._overlays) overlay.parent?.addChild(overlay);
  }

  private _NoteControls(node: Sprite): void {
    if (node instanceof Tab && isOnStage(node)) {
      const { selectedIndex } = node;
      this._tabs.push(() => {
        node.selectedIndex = selectedIndex;
      });
    }
    if (node instanceof TextInput) {
      const { text } = node;
      this._controls.push(() => {
        if (node.text === text) return;
        node.text = text;
        // Redraws whatever depends on the text.
        node.emit("input");
      });
    }
    if (node instanceof Panel) {
      const { value } = node.scrollBar;
      this._controls.push(() => scrollBack(node, value));
    }
    for (const child of node.children) this._NoteControls(child);
  }
}

/** Stops all lists and scrolls them back to their start. */
export function scrollToStart(node: Sprite): void {
  if (node instanceof Panel) {
    node.scrollBar.stopScroll();
    stopTweens(node.scrollBar);
    node.scrollBar.value = 0;
  }
  for (const child of node.children) scrollToStart(child);
}

/** Scrolls the panel to `position`, even if the scene has just requested another scroll. */
export function scrollBack(panel: Panel, position: number): void {
  if (panel.destroyed) return;
  if (panel instanceof UListPanel) panel.ScrollToValue(position);
  else panel.scrollBar.value = position;
}

function above(views: readonly Sprite[]): Sprite[] {
  const nodes = stage.children;
  const top = nodes.findLastIndex((node) => views.includes(node));
  if (top < 0) return [];
  return nodes.slice(top + 1).filter(({ zOrder }) => zOrder === nodes[top].zOrder);
}
