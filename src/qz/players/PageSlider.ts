import {
  Box,
  clamp,
  DESIGN_WIDTH,
  Ease,
  type Point,
  type PointerEvent,
  type Sprite,
  stage,
  type TweenHandle,
  tween,
} from "../../engine";
import { g_game } from "../../game/globals";
import type { PageLayout } from "./PlayerPageScene";

const PAGE = DESIGN_WIDTH;
/** How long a press must last before it can move the pages. */
const HOLD_MS = 200;
const SNAP_MS = 200;
const LAYER_ORDER = 9999;

/** -1 is the previous page, 1 the next. */
export type Turn = -1 | 0 | 1;

export interface Pages {
  /** The window's frame, at whose sides the pages are cut off. */
  frame: Sprite;
  /** The scenes that make up the previous, the shown and the next page. */
  sets: PageLayout[][];
  hasPrevious: boolean;
  hasNext: boolean;
}

/** The page to snap to when the shown page is released `offset` to the right of its place. */
function turnAt(offset: number): Turn {
  if (offset >= PAGE / 2) return -1;
  return offset < -PAGE / 2 ? 1 : 0;
}

interface Slide {
  pages: Pages;
  layer: Sprite;
  /** Holds the three pages side by side; its x is 0 while the shown page is in place. */
  strip: Sprite;
  snap?: TweenHandle;
}

/**
 * Turns the pages of the details window by a sideways drag. During a slide, their contents lie in a
 * separate layer, which also blocks taps on the window.
 */
export class PageSlider {
  private _held = false;
  private _drag?: { pages: Pages; from: Point; to: Point };
  private _slide?: Slide;

  /** `_pagesAt` returns undefined for a press that must not slide. */
  constructor(
    private readonly _pagesAt: (target: Sprite) => Pages | undefined,
    private readonly _onTurned: (turn: Turn) => void,
  ) {}

  Start(): void {
    stage.on("press", this, this._OnPress);
    stage.on("dragstart", this, this._CheckInDrop);
  }

  Stop(): void {
    stage.off("press", this, this._OnPress);
    stage.off("dragstart", this, this._CheckInDrop);
    g_game.timer.ClearAll(this);
    this._drag = undefined;
    this._RecoverUI();
  }

  private _OnPress(): void {
    this._held = false;
    g_game.timer.Once(HOLD_MS, this, this._OnHeld);
  }

  private _OnHeld(): void {
    this._held = true;
    this._OnMouseMove();
  }

  /** Takes over a sideways drag. A vertical one is left to the tab, which may scroll. */
  private _CheckInDrop(event: PointerEvent): void {
    const pages = event.axis === "x" && !this._slide && this._pagesAt(event.target);
    if (!pages) return;
    const drag = { pages, from: event.point, to: event.point };
    this._drag = drag;
    event.claimDrag({
      move: (point) => {
        drag.to = point;
        this._OnMouseMove();
      },
      end: () => this._OnClickUp(),
    });
  }

  private _OnMouseMove(): void {
    if (!this._held || !this._drag) return;
    const { pages, from, to } = this._drag;
    this._slide ??= _CreateStage(pages);
    const { layer, strip } = this._slide;
    const offset = (to.x - from.x) / layer.scaleX;
    strip.x = clamp(offset, pages.hasNext ? -PAGE : 0, pages.hasPrevious ? PAGE : 0);
  }

  private _OnClickUp(): void {
    this._drag = undefined;
    if (!this._slide) return;
    const { strip } = this._slide;
    const turn = turnAt(strip.x);
    this._slide.snap = tween(strip, { x: -turn * PAGE }, SNAP_MS, {
      ease: Ease.quadOut,
      onComplete: () => {
        this._RecoverUI();
        this._onTurned(turn);
      },
    });
  }

  private _RecoverUI(): void {
    if (!this._slide) return;
    const { pages, layer, snap } = this._slide;
    this._slide = undefined;
    snap?.stop();
    for (const scene of pages.sets.flat()) scene.addChild(scene.box_player);
    layer.destroy();
  }
}

/**
 * Lays the three pages side by side in a layer in front of the window. Each page is as large as a
 * header's scene, so that the boxes anchored to the scene's edges keep their places.
 */
function _CreateStage(pages: Pages): Slide {
  const { frame, sets } = pages;
  const [[{ x, y, width, height, scaleX, scaleY }]] = sets;
  const placement = { x, y, width, height, scaleX, scaleY, zOrder: LAYER_ORDER };
  const layer = addBox(stage, { name: "main_panel", ...placement, mouseEnabled: true });
  const opening = { x: frame.x, scrollX: frame.x, width: frame.width, height, clip: true };
  const view = addBox(layer, { ...opening, mouseEnabled: false });
  const strip = addBox(view, { name: "box_team_player" });
  for (const [set, scenes] of sets.entries()) {
    const page = addBox(strip, { x: (set - 1) * PAGE, width, height });
    for (const scene of scenes) page.addChild(scene.box_player);
  }
  return { pages, layer, strip };
}

function addBox(parent: Sprite, properties: Partial<Box>): Box {
  return parent.addChild(Object.assign(new Box(), properties));
}
