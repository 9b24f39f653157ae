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
 * A part that a scene or another part keeps for good, and whose fields are remembered like the scene's
 * own. What they hold has to be replaced, and not changed in place.
 */
export abstract class ScreenPart implements Owner {
  GetState(): object {
    return { ...this };
  }
}

/**
 * Where a player was in a screen when another one took its place: the fields that the screen and its
 * scenes add to the framework's, the page and its tab, the texts typed, the lists' positions, and what
 * lay over the screen. A screen that lies on the stack twice has one memory for each place.
 */
export class ScreenMemory {
  private readonly _overlays: readonly Sprite[];
  private readonly _controls: (() => void)[] = [];
  private readonly _tabs: [bar: Tab, selected: number][] = [];
  private _pages: [page: UIScene, isVisible: boolean][] = [];
  private _states: [owner: Owner, state: object][] = [];

  /** Made before the screen closes, as that may clear its controls. */
  constructor(private readonly _screen: AnyScreen) {
    const views = this._views;
    this._overlays = above(views);
    for (const view of views) this._NoteControls(view);
  }

  /** Once the screen has closed, so that nothing comes back which that has ended. */
  NoteState(): void {
    const { _screen } = this;
    this._pages = _screen.scenes.map((scene) => [scene, scene.visible]);
    const owners = [_screen, ..._screen.scenes].flatMap(withParts);
    this._states = owners.map((owner) => [owner, owner.GetState()]);
  }

  /** Before the screen opens again. */
  RestoreState(): void {
    // A list may still be on its way at another place of the same screen.
    for (const view of this._views) scrollToStart(view);
    for (const [page, isVisible] of this._pages) page.visible = isVisible;
    for (const [bar, selected] of this._tabs) selectQuietly(bar, selected);
    for (const [owner, state] of this._states) {
      // A field that had no value then may have been given one at another place.
      const unset = Object.keys(owner.GetState()).map((field) => [field, undefined]);
      Object.assign(owner, Object.fromEntries(unset), state);
    }
  }

  /** Once the scenes have drawn themselves. */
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
        // The screen has drawn what hangs on it without it.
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

/** A fresh opening begins at the start of every list, whatever was read there before. */
export function scrollToStart(node: Sprite): void {
  if (node instanceof Panel) {
    node.scrollBar.stopScroll();
    stopTweens(node.scrollBar);
    node.scrollBar.value = 0;
  }
  for (const child of node.children) scrollToStart(child);
}

/** Also takes back a scroll that the scene has just asked for. */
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

/** The fields that a class of the game has added to those of its framework class. */
export function stateOf(object: object, frameworkFields: readonly string[]): object {
  const fields = Object.entries(object).filter(([name]) => !frameworkFields.includes(name));
  return Object.fromEntries(fields);
}
