import {
  Panel,
  type Sprite,
  selectQuietly,
  stage,
  stopTweens,
  Tab,
  TextInput,
} from "../../../engine";
import { UListPanel } from "../../../ui_ext/UListPanel";
import type { AnyScreen } from "./UIController";
import type { UIScene } from "./UIScene";

interface Owner {
  GetState(): object;
}

/**
 * A helper object that a screen, a scene or another part keeps for good. `ScreenMemory` saves its
 * fields without copying the objects in them, so replace such an object instead of changing it.
 */
export abstract class ScreenPart implements Owner {
  GetState(): object {
    return { ...this };
  }
}

/**
 * Remembers how the player left a screen that another one covers: the selected tab and page, typed
 * texts, scroll positions, the overlays on top, and the fields that the screen's classes add to
 * `UIController` and `UIScene`. A screen that is on the stack twice has one memory for each place.
 */
export class ScreenMemory {
  private readonly _overlays: readonly Sprite[];
  private readonly _controls: (() => void)[] = [];
  private readonly _tabs: [bar: Tab, selected: number][] = [];
  private _pages: [page: UIScene, isVisible: boolean][] = [];
  private _states: [owner: Owner, state: object][] = [];

  /** Create the memory before the screen closes, as closing may clear its controls. */
  constructor(private readonly _screen: AnyScreen) {
    const views = this._views;
    this._overlays = above(views);
    for (const view of views) this._NoteControls(view);
  }

  /** Call after closing, so that what closing resets stays reset. */
  NoteState(): void {
    const { _screen } = this;
    this._pages = _screen.scenes.map((scene) => [scene, scene.visible]);
    const owners = [_screen, ..._screen.scenes].flatMap(withParts);
    this._states = owners.map((owner) => [owner, owner.GetState()]);
  }

  /** Call before the screen opens again. */
  RestoreState(): void {
    // A list may still be scrolling from when the screen was last open.
    for (const view of this._views) scrollToStart(view);
    for (const [page, isVisible] of this._pages) page.visible = isVisible;
    for (const [bar, selected] of this._tabs) selectQuietly(bar, selected);
    for (const [owner, state] of this._states) {
      // Clears the fields that had no value yet when the state was saved.
      const unset = Object.keys(owner.GetState()).map((field) => [field, undefined]);
      Object.assign(owner, Object.fromEntries(unset), state);
    }
  }

  /** Call after the scenes have drawn themselves. */
  RestoreView(): void {
    for (const restore of this._controls) restore();
    for (const overlay of this._overlays) overlay.parent?.addChild(overlay);
  }

  private get _views(): Sprite[] {
    return this._screen.scenes.flatMap((scene) => (scene.loaded ? scene.ui : []));
  }

  private _NoteControls(node: Sprite): void {
    if (node instanceof Tab) this._tabs.push([node, node.selectedIndex]);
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

function withParts(owner: Owner): Owner[] {
  const parts = Object.values(owner.GetState())
    .flatMap((value) => (value instanceof Map ? [...value.values()] : [value]))
    .filter((value) => value instanceof ScreenPart);
  return [owner, ...parts.flatMap(withParts)];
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
function scrollBack(panel: Panel, position: number): void {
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

/** The object's fields without those of its framework class. */
export function stateOf(object: object, frameworkFields: readonly string[]): object {
  const fields = Object.entries(object).filter(([name]) => !frameworkFields.includes(name));
  return Object.fromEntries(fields);
}
