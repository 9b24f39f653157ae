// The real client, with the harness's readers made available to tests.

import "../../../src/index";
import { loader, type Point, pointer, stage } from "../../../src/engine";
import { Application } from "../../../src/game/Application";
import { g_game } from "../../../src/game/globals";
import { EGameState } from "../../../src/qz/QGameEnum";
import { findShown, lookUp, touchPoint } from "../../harness/controls";
import * as shown from "../../harness/shown";

const client = {
  Application,
  game: () => g_game,
  box: shown.shownBox,
  openScreens: shown.openScreens,
  faults: shown.shownFaults,
  overflowing: () => shown.overflowingTexts(),
  text: (path: string) => shown.textOf(findShown(path)),

  state(): string | undefined {
    const id = g_game?.state?.Current()?.id;
    return id === undefined ? id : EGameState[id];
  },

  loadPicture: (path: string) =>
    new Promise((done) => loader.load(path, "image", (picture) => done(picture !== undefined))),

  /** Whether the stage was ever drawn before the window in front had opened. */
  isDrawnEarly: false,
  isBusy: () => loader.busy || g_game.waitting_mask.openTags.length > 0,

  isShown(path: string): boolean {
    const node = lookUp(path);
    return node !== undefined && shown.isShown(node);
  },

  /** Whether a user has had the time to see the control. */
  canTap(path: string): boolean {
    return client.isShown(path) && !client.isBusy() && !pointer.isHastyAt(touchPoint(path));
  },

  /** Where on the page a finger lands on the control. */
  locate(path: string): Point {
    const { x, y } = touchPoint(path);
    const area = document.querySelector("canvas")?.getBoundingClientRect() ?? new DOMRect();
    return {
      x: area.left + (x / stage.width) * area.width,
      y: area.top + (y / stage.height) * area.height,
    };
  },
};

const { drawElements } = WebGL2RenderingContext.prototype;
WebGL2RenderingContext.prototype.drawElements = function (...args) {
  client.isDrawnEarly ||= g_game?.ui_stack.TopUI()?.IsOpening() ?? false;
  drawElements.apply(this, args);
};

/** What a test can ask of this page. */
export type Client = typeof client;

Object.assign(window, { client });
