import {
  clock,
  distance,
  type Point,
  pointer,
  type Sprite,
  stage,
  TextInput,
} from "../../src/engine";
import { Application } from "../../src/game/Application";
import type { Random } from "../../standin/random";
import { suits } from "../../standin/scenario";
import { days, hours, minutes, seconds, type TestGame } from "../harness";
import { identityNumber } from "../harness/identities";
import { pathOf } from "../harness/shown";
import { FRAME_MS } from "../headless";
import { AWKWARD_NAMES } from "../support/awkwardNames";
import { misprints } from "../support/misprints";
import { isIntroduced } from "../support/pupil";
import { SCREEN_ENTRIES } from "../support/screenEntries";
import type { Auditor } from "./Auditor";
import { type Aim, aimAt, expectNoAccident } from "./aim";
import type { Coverage } from "./Coverage";
import { expectSteady } from "./expectSteady";
import { goHome, isHome, walk } from "./goHome";
import { guideStep, isShutIn, obeyGuide } from "./obeyGuide";
import { listeningControls, type Target, targetOn } from "./targets";
import { venture } from "./venture";
import type { Walker } from "./Walker";
import type { Weather } from "./Weather";

const TEXTS = [
  ...Object.values(AWKWARD_NAMES),
  "",
  " ",
  "7",
  "TIPOFF",
  "COURTSIDE",
  "K7QM-2XHD-9RTB",
  identityNumber(1990),
  "W".repeat(500),
  "赢".repeat(500),
];
const WINDOWS = [
  [720, 1280],
  [1080, 2340],
  [640, 960],
  [1536, 2048],
  [1920, 1080],
];
/** The operations of the shells that end the running client. */
const ENDINGS = ["restart", "doReboot", "quit", "Exit"];
const DRAG_MOVES = 4;
/** Too far for a tap, but the finger may still be on the control where it began. */
const FLICK = 80;
/** A spot that no window covers. */
const BESIDE: Point = { x: 2, y: 640 };
/** Long enough to pick a card up, in the guide too. */
const LONGEST_HOLD_MS = 1500;
const GUIDE_PATIENCE_MS = seconds(10);
/** Fewer frames than a user needs to see what has changed. */
const MOST_FRAMES_AHEAD = 14;
/** Controls that close a window. They are tapped less often, or no window would be explored. */
const EXIT = /close|cancel/;
const EXIT_WEIGHT = 0.3;

/** Plays without a plan, and prefers what it has tried least. Every choice comes from `random`. */
export class RandomPlayer {
  /** What has been done, in words. */
  readonly trail: string[] = [];
  /** Misprints don't end the run, so that one run finds them all. */
  readonly misprints = new Set<string>();
  private readonly uses = new Map<string, number>();
  private restartsFollowed = 0;

  private readonly walker: Walker;

  private readonly actions: [act: () => unknown, weight: number][] = [
    [() => this.useControl(), 70],
    [() => this.tapAt(this.anywhere(), "anywhere"), 4],
    [() => this.dragAway(this.anywhere(), "anywhere"), 4],
    [() => this.maySetOut() && this.visit(), 2],
    [() => this.maySetOut() && this.leave(), 1],
    [() => this.wait(), 3],
    [() => this.leap(), 0.7],
    [() => this.resize(), 0.7],
    [() => this.note(`the line turns ${this.weather.change()}`), 2],
    [() => this.loseLine(), 1.5],
    [() => this.reload(), 0.1],
  ];

  constructor(
    private readonly game: TestGame,
    private readonly random: Random,
    private readonly weather: Weather,
    private readonly auditor: Auditor,
    private readonly coverage: Coverage,
  ) {
    this.walker = {
      game,
      tap: (point, what) => this.tapAt(point, what),
      drag: (...gesture) => this.drag(...gesture),
      pause: (ms) => this.pause(ms),
    };
  }

  async step(): Promise<void> {
    // The home screen has many controls, but the ways into most screens are elsewhere.
    if (isHome(this.game) && this.random.chance(0.2)) await this.visit();
    else if (guideStep(this.walker) && this.random.chance(0.3)) await obeyGuide(this.walker);
    else await this.random.weighted(this.actions, ([, weight]) => weight)[0]();
    // Right after an action, a restart interrupts loads, replies and animations.
    if (this.random.chance(0.008)) this.restart();
    await this.react();
    for (const misprint of misprints()) this.misprints.add(misprint);
    if (this.random.chance(0.1)) await this.expectSteady();
    await this.expectWayOn();
    await this.audit();
  }

  /** Proves that everything that is open can be closed, on a good connection. */
  async leave(): Promise<void> {
    this.note("head for home");
    await this.weather.whileFair(() => goHome(this.walker));
    await this.audit();
    const step = guideStep(this.walker);
    if (step) this.coverage.guideStepsLeft.add(step);
  }

  /** Reloads the page and enters the game, but goes no further, as a guide may be waiting there. */
  async signIn(): Promise<void> {
    await this.reload();
    await this.weather.whileFair(async () => {
      if (this.random.chance(0.3)) this.loseLine();
      await this.pause(FRAME_MS);
      await walk(this.walker, () => this.game.state === "Main");
      await this.game.settle();
    });
    await this.audit();
  }

  /**
   * Rarely true during the introduction: going home finishes it on a good connection, and its steps
   * have to meet bad ones too.
   */
  private maySetOut(): boolean {
    const isPupil = this.game.state === "Main" && !isIntroduced();
    return !isPupil || this.random.chance(0.1);
  }

  /** A guide may have the user wait, for the end of an auction say, but not for good. */
  private async expectWayOn(): Promise<void> {
    if (!isShutIn(this.game)) return;
    this.note("wait for the guide");
    await this.weather.whileFair(() => this.pause(GUIDE_PATIENCE_MS));
    if (isShutIn(this.game))
      throw new Error(`The guide lights nothing to tap at ${guideStep(this.walker)}`);
  }

  private expectSteady(): Promise<void> {
    return expectSteady(this.game, (ms) => this.weather.whileFair(() => this.game.wait(ms)));
  }

  private async audit(): Promise<void> {
    // Differences may still clear up: an early heartbeat is sent with the next frame, and a refused
    // request is repeated some seconds later.
    for (const ms of [2 * FRAME_MS, seconds(20)]) {
      if (this.auditor.differences().length === 0) return;
      await this.weather.whileFair(() => this.pause(ms));
    }
    const differences = this.auditor.differences();
    if (differences.length > 0) throw new Error(`Balances differ:\n${differences.join("\n")}`);
  }

  /** Mostly waits for the game's answer, but at times acts again within a frame or two. */
  private async react(): Promise<void> {
    if (this.random.chance(0.3)) await this.pause(this.random.int(0, 2) * FRAME_MS);
    else {
      await this.game.settle();
      await this.pause(this.random.int(0, 15) * FRAME_MS);
    }
  }

  private async useControl(): Promise<void> {
    const target = this.chooseTarget();
    if (!target) return this.wait();
    const { node, path, point } = target;
    this.countUse(path);
    this.coverage.controls.add(path);
    if (node instanceof TextInput) return this.type(node, target);
    if (this.random.chance(node.hasListener("click") ? 0.05 : 0.6))
      return this.dragAway(point, path);
    if (this.random.chance(node.hasListener("press") ? 0.3 : 0.02)) return this.carry(target);
    if (this.random.chance(0.05)) return this.hold(target);
    if (this.random.chance(0.2)) return this.tapHastily(aimAt(point), path);
    // What lies there may still change while the user looks.
    await this.game.look(() => point);
    const aim = aimAt(point);
    await this.tapAt(point, path);
    if (this.random.chance(0.15)) await this.tapHastily(aim, "the same place again");
  }

  private chooseTarget(): Target | undefined {
    const weightOf = (node: Sprite) =>
      (EXIT.test(node.name) ? EXIT_WEIGHT : 1) * this.freshness(pathOf(node));
    // Sorting by these keys draws the controls by weight, so only the first few need a hit test.
    const drawn = listeningControls()
      .map((node) => ({ node, key: -Math.log(this.random.next()) / weightOf(node) }))
      .sort((a, b) => a.key - b.key);
    for (const { node } of drawn) {
      const target = targetOn(node);
      if (target) return target;
    }
    return undefined;
  }

  private async visit(): Promise<void> {
    if (!isHome(this.game)) await this.leave();
    const name = this.random.weighted(this.destinations(), (it) => this.freshness(it));
    this.countUse(name);
    this.note(`make for ${name}`);
    await venture(this.walker, SCREEN_ENTRIES[name].open);
  }

  /** The screens that can be entered in this world, by the scenario that it began with. */
  private destinations(): string[] {
    const begun = this.game.standin.world.scenario;
    return Object.keys(SCREEN_ENTRIES).filter((name) => {
      const { isForced, scenario = {} } = SCREEN_ENTRIES[name];
      return !isForced && suits(begun, scenario) && (scenario.day ?? begun.day) === begun.day;
    });
  }

  private async tapAt(point: Point, what: string): Promise<void> {
    this.note(`tap ${what} at ${spot(point)}`);
    await this.game.tapAt(point, { settle: false });
  }

  /** Taps a moment late, as when the screen changes while the finger is already on its way. */
  private async tapHastily(aim: Aim, what: string): Promise<void> {
    await this.pause(this.random.int(0, MOST_FRAMES_AHEAD) * FRAME_MS);
    this.note(`tap ${what} at ${spot(aim.point)}, hastily`);
    const options = { settle: false, isHasty: true };
    await expectNoAccident(aim, () => this.game.tapAt(aim.point, options));
  }

  private async hold({ point, path }: Target): Promise<void> {
    this.note(`hold ${path}`);
    pointer.down(point);
    await this.pause(this.random.int(200, 2000));
    lift(point);
  }

  private dragAway(from: Point, what: string): Promise<void> {
    const flick = { x: from.x, y: from.y - FLICK };
    const to = {
      ...this.anywhere(),
      ...this.random.pick([{ x: from.x }, { y: from.y }, {}, flick]),
    };
    return this.drag(from, to, 0, what);
  }

  /** Holds a control until it may have been picked up, and drops it on another. */
  private carry({ point, path }: Target): Promise<void> {
    const to = this.chooseTarget()?.point ?? this.anywhere();
    return this.drag(point, to, this.random.int(FRAME_MS, LONGEST_HOLD_MS), path);
  }

  private async drag(from: Point, to: Point, holdMs: number, what: string): Promise<void> {
    this.note(`drag ${what} from ${spot(from)} to ${spot(to)}, held for ${holdMs} ms`);
    const pace = this.random.pick([1, 4]) * FRAME_MS;
    pointer.down(from);
    if (holdMs > 0) await this.pause(holdMs);
    for (let move = 1; move <= DRAG_MOVES; move++) {
      await this.pause(pace);
      const between = (axis: keyof Point) =>
        from[axis] + ((to[axis] - from[axis]) * move) / DRAG_MOVES;
      pointer.move({ x: between("x"), y: between("y") });
    }
    const fail = () => {
      throw new Error(`A swipe pressed ${what}`);
    };
    if (distance(from, to) >= FLICK) stage.on("click", this, fail);
    lift(to);
    stage.off("click", this, fail);
  }

  private async type(input: TextInput, { point, path }: Target): Promise<void> {
    await this.tapAt(point, path);
    if (!input.hasFocus) return;
    // Phone keyboards put a blank behind a word that they suggest.
    const text = this.random.pick(TEXTS) + this.random.pick(["", " "]);
    this.note(`type "${[...text].slice(0, 20).join("")}"`);
    input.enterText(text);
    if (this.random.chance(0.3)) input.emit("enter");
    if (this.random.chance(0.2)) await this.tapAt(BESIDE, "beside the field");
  }

  private async wait(): Promise<void> {
    const ms = this.random.pick([seconds(1), seconds(3), seconds(10), seconds(35)]);
    this.note(`wait ${ms} ms`);
    await this.pause(ms);
  }

  private async leap(): Promise<void> {
    const ms = this.random.pick([minutes(2), minutes(20), hours(3), hours(9), days(2), days(12)]);
    this.note(`put the phone away for ${ms / minutes(1)} minutes`);
    if (this.random.chance(0.5)) this.loseLine(clock.now() + ms);
    stage.emit("blur");
    await this.game.skip(ms);
    stage.emit("focus");
  }

  private loseLine(from?: number): void {
    this.note(`the line is gone for ${this.weather.loseLine(from)} ms`);
  }

  private resize(): void {
    const [width, height] = this.random.pick(WINDOWS);
    this.note(`resize to ${width} by ${height}`);
    stage.setWindowSize({ width, height, clientWidth: width / 2, clientHeight: height / 2 });
  }

  /** Restarts the client as a lost connection does, which can happen at any moment of a game. */
  private restart(): void {
    if (!this.game.state) return;
    this.note("restart");
    Application.Restart();
  }

  private async reload(): Promise<void> {
    this.note("the page reloads");
    if (this.random.chance(0.2)) this.loseLine();
    await this.game.reload("page");
  }

  private async pause(ms: number): Promise<void> {
    await this.followRestart();
    await this.game.wait(ms);
    await this.followRestart();
    this.coverage.noteScreens(this.game);
  }

  /** A fake host only notes that it was told to end the client, so the user opens it again. */
  private async followRestart(): Promise<void> {
    const { host } = this.game;
    const asked = host.page.reloads + ENDINGS.flatMap((it) => host.callsOf(it)).length;
    if (asked === this.restartsFollowed) return;
    this.restartsFollowed = asked;
    await this.reload();
  }

  private anywhere(): Point {
    return { x: this.random.int(0, stage.width), y: this.random.int(0, stage.height) };
  }

  private freshness(key: string): number {
    return 1 / (1 + (this.uses.get(key) ?? 0)) ** 2;
  }

  private countUse(key: string): void {
    this.uses.set(key, (this.uses.get(key) ?? 0) + 1);
  }

  private note(deed: string): void {
    this.trail.push(deed);
  }
}

function lift(point: Point): void {
  pointer.up(point);
  pointer.leave();
}

function spot({ x, y }: Point): string {
  return `${Math.round(x)},${Math.round(y)}`;
}
