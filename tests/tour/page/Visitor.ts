import {
  clock,
  hookBackend,
  loader,
  type Point,
  type PointerEvent,
  pointer,
  stage,
} from "../../../src/engine";
import { Application } from "../../../src/game/Application";
import { g_game } from "../../../src/game/globals";
import { MASK_LAYER } from "../../../src/game/manager/mask/WaittingMaskObj";
import { EGameState } from "../../../src/qz/QGameEnum";
import {
  type DragEnd,
  type DragOptions,
  dragEnd,
  isShownAt,
  SIGN_IN_BUTTONS,
  touchPoint,
} from "../../harness/controls";
import * as shown from "../../harness/shown";
import type { Guide, Report } from "../stop";

const PATIENCE_MS = 90_000;
const QUIET_FRAMES = 4;
const DRAG_STEPS = 6;
/** After resting this long, a lifted finger doesn't fling what it has dragged. */
const REST_MS = 200;

/** Plays the game in the page with the browser's real mouse. Paths are those of the harness. */
export class Visitor {
  private readonly faults = new Set<string>();
  private readonly seenScreens = new Set<string>();
  /** The requests under way. Those that no tap has caused show no mask. */
  private readonly requests = new Set<object>();

  constructor(
    private readonly guide: Guide,
    private readonly canvas: HTMLCanvasElement,
  ) {
    hookBackend((engine) => ({
      send: (request, done, onBytes) => {
        const end = () => this.requests.delete(request);
        this.requests.add(request);
        const abandon = engine.send(
          request,
          (response) => {
            end();
            done(response);
          },
          onBytes,
        );
        return () => {
          end();
          abandon();
        };
      },
    }));
  }

  /** Takes a picture once all has come to rest, and checks what it shows. */
  async photograph(name: string): Promise<void> {
    await this.settle();
    const overflowing = shown.overflowingTexts().map((text) => `Overflows: ${text}`);
    for (const fault of [...shown.shownFaults(), ...overflowing]) this.faults.add(fault);
    if (isRunning()) for (const screen of shown.openScreens()) this.seenScreens.add(screen);
    await this.guide.photograph(name);
  }

  async tap(path: string): Promise<void> {
    await this.tapAt(await this.reach(path));
  }

  async tapAt(point: Point): Promise<void> {
    await this.until(() => !pointer.isHastyAt(point));
    let isLost: boolean;
    do {
      // On a slow machine a tap would last long enough to be a hold.
      isLost = await inNoTime(async () => {
        const isPressLost = await meetsMask("press", () => this.guide.down(this.onPage(point)));
        return (await meetsMask("release", () => this.guide.up())) || isPressLost;
      });
      await this.settle();
    } while (isLost);
  }

  /** Taps something on the move. Time stands still from the aim until the finger has lifted. */
  async tapMoving(aim: () => Point | undefined): Promise<void> {
    await this.until(
      () => masks().length === 0 && aim(),
      () => `${aim}`,
    );
    const point = aim();
    await inNoTime(async () => {
      if (point) await this.guide.down(this.onPage(point));
      await this.guide.up();
    });
    await this.settle();
  }

  /** Keeps the button down on a control while `during` runs. */
  async hold(path: string, during: () => Promise<void>): Promise<void> {
    await this.press(await this.reach(path));
    await during();
    await this.guide.up();
  }

  /** Drags from a control onto another one, or by a distance in stage pixels. */
  async drag(path: string, to: DragEnd, { holdMs, during }: DragOptions = {}): Promise<void> {
    const start = await this.reach(path);
    await this.press(start);
    if (holdMs) await this.wait(holdMs);
    const end = dragEnd(start, to);
    const [x, y] = [end.x - start.x, end.y - start.y];
    for (let step = 1; step <= DRAG_STEPS; step++) {
      const share = step / DRAG_STEPS;
      await this.guide.move(this.onPage({ x: start.x + x * share, y: start.y + y * share }));
    }
    await this.wait(REST_MS);
    await during?.();
    await this.guide.up();
    await this.settle();
  }

  /** Replaces the text of an input and leaves the field. */
  async type(path: string, text: string): Promise<void> {
    await this.tap(path);
    await this.guide.type(text);
    (document.activeElement as HTMLElement | null)?.blur();
    await this.settle();
  }

  isShown(path: string): boolean {
    return isShownAt(path);
  }

  async wait(ms: number): Promise<void> {
    const end = Date.now() + ms;
    while (Date.now() < end) await nextFrame();
  }

  /** Moves the device's clock and the stand-in's on in one leap. */
  async skip(ms: number): Promise<void> {
    await this.settle();
    await this.guide.skip(ms);
    const { now } = Date;
    Date.now = () => now() + ms;
    await this.settle();
  }

  async until(condition: () => unknown, reason = () => `${condition}`): Promise<void> {
    const end = performance.now() + PATIENCE_MS;
    while (!condition()) {
      if (performance.now() > end) throw new Error(`Waited in vain: ${reason()}`);
      await nextFrame();
    }
  }

  /** Waits for downloads and requests to come to rest. */
  async settle(): Promise<void> {
    let quiet = 0;
    await this.until(
      () => {
        const isBusy = loader.busy || this.requests.size > 0 || masks().length > 0;
        quiet = isBusy ? 0 : quiet + 1;
        return quiet > QUIET_FRAMES;
      },
      () => `still busy with ${masks().join(", ") || "downloads"}`,
    );
  }

  /** Confirms what the channel's sign-in asks, up to the home screen. */
  async signIn(): Promise<void> {
    const unanswered = new Set(SIGN_IN_BUTTONS);
    const question = () => [...unanswered].find(isShownAt);
    const isHome = () => isRunning() && g_game.state.Current()?.id === EGameState.Main;
    while (!isHome()) {
      await this.until(
        () => isHome() || question(),
        () => `no way in past ${shown.shownTexts().join(" | ")}`,
      );
      const path = question();
      if (path && unanswered.delete(path)) await this.tap(path);
    }
    await this.settle();
  }

  report(): Report {
    return {
      faults: [...this.faults],
      registeredScreens: g_game.ui.screens.map(({ name }) => name),
      seenScreens: [...this.seenScreens],
    };
  }

  private async press(point: Point): Promise<void> {
    while (await meetsMask("press", () => this.guide.down(this.onPage(point)))) {
      await this.guide.up();
      await this.settle();
    }
  }

  /** Where to touch the control, once that is possible. */
  async reach(path: string): Promise<Point> {
    let failure: unknown;
    const isReachable = () => {
      try {
        const point = touchPoint(path);
        return !pointer.isHastyAt(point) && point;
      } catch (error) {
        failure = error;
        return undefined;
      }
    };
    await this.until(isReachable, () => `${failure}`);
    // Reaching may have scrolled a list, which fills its cells at the end of the frame.
    await nextFrame();
    await this.until(isReachable, () => `${failure}`);
    return touchPoint(path);
  }

  private onPage({ x, y }: Point): Point {
    const { left, top, width, height } = this.canvas.getBoundingClientRect();
    return { x: left + (x / stage.width) * width, y: top + (y / stage.height) * height };
  }
}

/** Whether the waiting mask took the input. A user whose tap is lost that way taps again. */
async function meetsMask(type: "press" | "release", act: () => Promise<unknown>): Promise<boolean> {
  let isMasked = false;
  const note = ({ target }: PointerEvent) => {
    isMasked = target.name === MASK_LAYER;
  };
  stage.on(type, note, note);
  await act();
  stage.off(type, note);
  return isMasked;
}

/** Stops the game's time while `work` runs, unless `work` moves the clock itself. */
export async function inNoTime<T>(work: () => Promise<T>): Promise<T> {
  const { now } = Date;
  Date.now = () => clock.now();
  try {
    return await work();
  } finally {
    Date.now = now;
  }
}

function nextFrame(): Promise<number> {
  return new Promise(requestAnimationFrame);
}

function isRunning(): boolean {
  return Application.Game()?.message !== undefined;
}

function masks(): string[] {
  return isRunning() ? g_game.waitting_mask.openTags : [];
}
