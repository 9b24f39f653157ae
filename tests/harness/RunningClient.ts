import { setImmediate } from "node:timers/promises";
import { clock, loader, type Sprite, type WindowSize } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { g_game } from "../../src/game/globals";
import { main } from "../../src/main";
import { setHost } from "../../src/shell";
import { FRAME_MS, type HeadlessBackend, type HeadlessOptions, startHeadless } from "../headless";
import { startHeadlessDisplay } from "../headless/display";
import type { FakeHost } from "../hosts";
import { floatingTips, shownBox, shownFaults, shownScenes, textOf } from "./shown";
import { type Expectation, Watchdog } from "./Watchdog";

/**
 * Work often continues in the next frame, so only several quiet frames in a row mean that it is
 * done.
 */
const QUIET_FRAMES = 3;
const SETTLE_LIMIT_MS = 3000;
const PATIENCE_MS = 60_000;

export interface Device extends HeadlessOptions {
  host: FakeHost;
  window?: WindowSize;
}

/** The client in a page of its own, and the time that passes there. */
export class RunningClient {
  /** The outside world: downloads, requests, sounds and the device's storage. */
  backend: HeadlessBackend;
  private readonly watchdog = new Watchdog();
  private readonly tipsShown: string[] = [];
  private tipHeights = new Map<Sprite, number>();
  private soundsChecked = 0;

  constructor(
    private readonly device: Device,
    now: number,
  ) {
    this.backend = this.openPage(device, now);
  }

  get host(): FakeHost {
    return this.device.host;
  }

  /** All that the client wrote to the console. */
  get log(): readonly string[] {
    return this.watchdog.log;
  }

  /** The console's errors, for a journey that has allowed some. */
  get errors(): readonly string[] {
    return this.watchdog.errors;
  }

  /** Every tip that has floated up so far. */
  tips(): string[] {
    return [...this.tipsShown];
  }

  /** The tags of whatever keeps the waiting mask open. */
  masks(): string[] {
    return this.isRunning ? g_game.waitting_mask.openTags : [];
  }

  /** Faults that contain or match one of these no longer fail the journey. */
  allowErrors(...expectations: Expectation[]): void {
    this.watchdog.allow(expectations);
  }

  /** Lets the time pass frame by frame. */
  async wait(ms: number): Promise<void> {
    const end = clock.now() + ms;
    while (clock.now() < end) await this.frame();
    this.check();
  }

  /** Lets the time pass in one leap, as for a phone in a pocket: a loop that is due runs once. */
  async skip(ms: number): Promise<void> {
    await this.settle();
    await this.frame(ms);
    await this.settle();
  }

  /** Runs frames until the condition holds, and fails when it takes longer than `limitMs`. */
  async until(condition: () => unknown, limitMs = PATIENCE_MS): Promise<void> {
    const end = clock.now() + limitMs;
    while (!condition()) {
      this.watchdog.check();
      if (clock.now() >= end)
        throw new Error(`Waited in vain for ${condition}\n${this.describe()}`);
      await this.frame();
    }
    this.check();
  }

  /** Runs frames until downloads and requests have come to rest, or for three seconds. */
  async settle(): Promise<void> {
    const end = clock.now() + SETTLE_LIMIT_MS;
    for (let quiet = 0; quiet < QUIET_FRAMES && clock.now() < end; ) {
      const { length } = this.backend.requests;
      await this.frame();
      const isBusy =
        loader.busy || this.masks().length > 0 || this.backend.requests.length > length;
      quiet = isBusy ? 0 : quiet + 1;
    }
    this.check();
  }

  /** Ends the journey, and fails it if a mask stays up. The harness calls this after each test. */
  async finish(): Promise<void> {
    try {
      await this.settle();
      this.watchdog.report(...this.masks().map((tag) => `Mask left open: ${tag}`));
      this.watchdog.check();
    } finally {
      this.watchdog.stop();
    }
  }

  /** Whether start-up has come as far as the game object's initialisation. */
  protected get isRunning(): boolean {
    return Application.Game()?.message !== undefined;
  }

  /** A new page on the same device, at the same time. */
  protected reopenPage(): void {
    const { stored, server, files, line } = this.backend;
    this.backend = this.openPage({ stored, server, files: Object.fromEntries(files) }, clock.now());
    this.backend.line = line;
  }

  protected async frame(ms = FRAME_MS): Promise<void> {
    clock.tick(clock.now() + ms);
    this.noteTips();
    await setImmediate();
  }

  /** What is on the stage, for the message of a failure. */
  describe(): string {
    const box = shownBox();
    return [
      `Scenes: ${shownScenes().join(", ")}`,
      `Masks: ${this.masks().join(", ")}`,
      ...(box ? [`Box: ${box.content}`] : []),
    ].join("\n");
  }

  /** The client begins with the first frame, so a test can still arrange a failure. */
  private openPage(options: HeadlessOptions, now: number): HeadlessBackend {
    const backend = startHeadless({ ...options, now });
    const { page, globals } = this.device.host;
    startHeadlessDisplay(this.device.window);
    setHost({ page, globals });
    this.soundsChecked = 0;
    clock.frameOnce(1, undefined, main);
    this.device.host.onLaunch();
    return backend;
  }

  /** Labels are reused, so a tip is new when its label has not risen since the last frame. */
  private noteTips(): void {
    const tips = floatingTips();
    for (const tip of tips) {
      if (tip.y > (this.tipHeights.get(tip) ?? -Infinity)) this.tipsShown.push(textOf(tip));
    }
    this.tipHeights = new Map(tips.map((tip) => [tip, tip.y]));
  }

  private check(): void {
    const { played } = this.backend.audio;
    for (const { path } of played.slice(this.soundsChecked)) {
      if (!loader.isBundled(path)) this.watchdog.report(`Missing sound: ${path}`);
    }
    this.soundsChecked = played.length;
    this.watchdog.report(...shownFaults());
    this.watchdog.check();
  }
}
