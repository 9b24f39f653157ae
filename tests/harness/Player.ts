import { ComboBox, type Point, pointer, type Sprite, TextInput } from "../../src/engine";
import {
  type DragEnd,
  type DragOptions,
  dragEnd,
  find,
  findShown,
  isShownAt,
  touchPoint,
} from "./controls";
import { RunningClient } from "./RunningClient";
import * as shown from "./shown";

const DRAG_STEPS = 8;
const GLANCE_MS = 250;
const MOST_GLANCES = 8;
/** After resting this long, a lifted finger doesn't fling what it has dragged. */
const REST_MS = 200;
const BOX_BUTTONS = { ok: "btn_ok", cancel: "btn_cancel", third: "third_btn" };

/**
 * A user's hands and eyes. Controls are named by path (see `controls.ts`). Every action goes
 * through the engine's hit testing and then lets the game settle.
 */
export class Player extends RunningClient {
  /** With `settle: false` no frame passes, so a test can look at the moment after the tap. */
  async tap(path: string, options?: { settle?: boolean }): Promise<void> {
    await this.tapAt(await this.reach(path), options);
  }

  /**
   * Taps whatever lies at a point of the stage, once the user has had time to see it. `isHasty`
   * skips that wait.
   */
  async tapAt(point: Point, { settle = true, isHasty = false } = {}): Promise<void> {
    if (!isHasty) await this.look(() => point);
    pointer.down(point);
    pointer.up(point);
    pointer.leave();
    if (settle) await this.settle();
  }

  /** Taps the stage's left margin, beside any window. */
  async tapOutside(): Promise<void> {
    await this.tapAt({ x: 2, y: 640 });
  }

  /** Keeps a finger on the control. `during` may look at what shows meanwhile. */
  async hold(path: string, ms: number, during?: () => void): Promise<void> {
    const point = await this.reach(path);
    pointer.down(point);
    await this.wait(ms);
    during?.();
    await this.lift(point);
  }

  /** Replaces the text of an input, as far as the input allows it, and leaves the field. */
  async type(path: string, text: string): Promise<void> {
    await this.tap(path, { settle: false });
    const input = find(path);
    if (!(input instanceof TextInput && input.hasFocus)) throw new Error(`${path} takes no text`);
    input.enterText(text);
    input.unfocus();
    await this.settle();
  }

  /** Drags from the control onto another one, or by a distance in stage pixels. */
  async drag(path: string, to: DragEnd, { holdMs, during }: DragOptions = {}): Promise<void> {
    const start = await this.reach(path);
    pointer.down(start);
    if (holdMs) await this.wait(holdMs);
    const end = dragEnd(start, to);
    for (let step = 1; step <= DRAG_STEPS; step++) {
      await this.frame();
      const between = (axis: keyof Point) =>
        start[axis] + ((end[axis] - start[axis]) * step) / DRAG_STEPS;
      pointer.move({ x: between("x"), y: between("y") });
    }
    await this.wait(REST_MS);
    await during?.();
    await this.lift(end);
  }

  /** Picks the entry of a drop-down by its index or by a part of its label. */
  async choose(path: string, entry: number | string): Promise<void> {
    if (!(find(path) instanceof ComboBox)) throw new Error(`${path} is no drop-down`);
    await this.tap(path);
    await this.tap(`dropdown/list/${typeof entry === "number" ? "#" : "~"}${entry}`);
  }

  /** Taps a button of the message box in front. */
  async answer(button: keyof typeof BOX_BUTTONS = "ok"): Promise<void> {
    const box = shown.frontBox();
    if (!box) throw new Error(`There is no message box\n${this.describe()}`);
    await this.tap(`${box.name}/${BOX_BUTTONS[button]}`);
  }

  /** The message box in front, if there is one. */
  box(): shown.ShownBox | undefined {
    return shown.shownBox();
  }

  /** What a control and its children show, without markup, joined by blanks. */
  text(path: string): string {
    return shown.textOf(findShown(path));
  }

  /** Every text below a control, or on the whole stage. */
  texts(path?: string): string[] {
    return shown.shownTexts(path === undefined ? undefined : findShown(path));
  }

  /** The path of every picture below a control, or on the whole stage. */
  images(path?: string): string[] {
    return shown.shownImages(path === undefined ? undefined : findShown(path));
  }

  /** The texts that do not fit their labels. */
  overflowing(path?: string): string[] {
    return shown.overflowingTexts(path === undefined ? undefined : findShown(path));
  }

  isShown(path: string): boolean {
    return isShownAt(path);
  }

  /** The control itself, shown or not, for what texts and pictures do not tell. */
  control(path: string): Sprite;
  control<T extends Sprite>(path: string, type: new () => T): T;
  control(path: string, type?: new () => Sprite): Sprite {
    const node = find(path);
    if (type && !(node instanceof type)) throw new Error(`${path} is no ${type.name}`);
    return node;
  }

  openScreens(): string[] {
    return this.isRunning ? shown.openScreens() : [];
  }

  /** A user waits out a short mask, and aims at what he has seen. */
  private async reach(path: string): Promise<Point> {
    if (this.masks().length > 0) await this.settle();
    return this.look(() => touchPoint(path));
  }

  /** Lets the time pass that a user takes to see what lies there. */
  async look(aim: () => Point): Promise<Point> {
    for (let glances = 0; pointer.isHastyAt(aim()); glances++) {
      if (glances > MOST_GLANCES) throw new Error(`Nothing stands still\n${this.describe()}`);
      await this.frame(GLANCE_MS);
      if (this.masks().length > 0) await this.settle();
    }
    return aim();
  }

  private async lift(point: Point): Promise<void> {
    pointer.up(point);
    pointer.leave();
    await this.settle();
  }
}
