/*
 * Runs a cut-down game on the headless backend, with screens whose scenes write their lifecycle
 * handlers to one shared log. A test calls `startUiBench`, registers screens through `addScreen`,
 * opens them through the returned `game`, and calls `settle` to run frames and collect what was
 * logged. Starting a bench replaces shared state such as the host, the current game and static
 * settings of `Dialog` and `UIScene`, so the latest bench is the one in force.
 */
import { Dialog, type NodeData, pointer, type SceneData, type WindowSize } from "../../src/engine";
import { Game } from "../../src/game/Game";
import { setGame } from "../../src/game/globals";
import { AnimationManager } from "../../src/game/manager/AnimationManager";
import { EventManager } from "../../src/game/manager/EventManager";
import { GameTimer } from "../../src/game/manager/GameTimer";
import {
  EUIScaleType,
  UIArray,
  UIController,
  UIManager,
  UIScene,
  UIStack,
} from "../../src/game/manager/UIManager";
import { WaittingMaskManager } from "../../src/game/manager/WaittingMaskManager";
import type { QGame } from "../../src/qz/QGame";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { setHost } from "../../src/shell";
import { registerSceneClasses, type ScenePath } from "../../src/ui";
import { runFrames, startHeadless } from "../headless";
import { startHeadlessDisplay } from "../headless/display";
import { type FakeHost, plainWeb } from "../hosts";

/** A game of just the managers that screens need. */
class BareGame extends Game {
  readonly ui = this.AddManager(UIManager);
  readonly ui_stack = this.AddManager(UIStack);
  readonly ui_array = this.AddManager(UIArray);
  readonly timer = this.AddManager(GameTimer);
  readonly waitting_mask = this.AddManager(WaittingMaskManager);
  override readonly message = this.AddManager(EventManager);
  readonly animation = this.AddManager(AnimationManager);
}

const WINDOW: NodeData = {
  type: "Box",
  member: true,
  props: { name: "box", x: 100, y: 100, width: 400, height: 400 },
  children: [{ type: "Button", member: true, props: { name: "btn", width: 100, height: 100 } }],
};

interface BenchOptions {
  host?: FakeHost;
  window?: WindowSize;
  /** Changes to the scene of every screen, which is otherwise a dialog with a "btn" in a "box". */
  scene?: Partial<SceneData>;
}

/** The screen framework on its own, with screens whose scenes log their handlers. */
export function startUiBench({ host = plainWeb(), window, scene }: BenchOptions = {}) {
  setHost(host);
  const backend = startHeadless();
  startHeadlessDisplay(window);
  registerSceneClasses();
  Dialog.effectMs = 0;
  UIScene.scale_type = EUIScaleType.Type2;
  UIScene.SetDefaultClickSound("sound/button");
  const game = new BareGame();
  // `BareGame` lacks much of what `QGame` declares, and the double cast hides this from the type
  // checker. A screen that reaches for any other manager through the global game will not find it
  // here.
  setGame(game as unknown as QGame);
  game.Initialize();
  game.message.DefineMessageEnum(EGameEvent);

  const log: string[] = [];

  class LoggingScene extends UIScene {
    override scale_type2_param = { bottom: false };
    /**
     * These handlers are instance fields, assigned once the base constructor has returned, so a
     * handler called from within that constructor would not be logged.
     */
    override OnInitialize = () => this.note("init");
    override OnOpen = (...args: unknown[]) =>
      this.note(this._open_from_stack ? "return" : "open", args);
    override OnOpened = () => this.note("opened");
    override OnReOpen = (...args: unknown[]) => this.note("reopen", args);
    override OnClose = () => this.note("close");
    override OnClosed = () => this.note("closed");
    override OnDestroy = () => this.note("destroy");

    /**
     * Adds one line of words parted by spaces: with the name "a", the handler "open" and the
     * arguments 1 and 2 it logs "a open 1 2". A null or undefined argument leaves an empty word.
     */
    note(handler: string, args: unknown[] = []): void {
      log.push([this.name, handler, ...args].join(" "));
    }
  }

  /** Registers a screen with one scene of its own name, or with the scenes named. */
  function addScreen(name: string, { scenes = [name], stacked = true, mustOpen = false } = {}) {
    class Screen extends UIController<unknown[]> {
      readonly name = name;
      override readonly use_stack = stacked;
      override readonly must_open = mustOpen;
      parts: LoggingScene[] = [];

      Initialize(): void {
        this.parts = scenes.map((each) => {
          const props = { width: 720, height: 1280 };
          // `scene` is spread last and only one level deep, so `children` or `props` given there
          // replace the whole default, the "box" and its "btn" or the 720 by 1280 size included.
          const data = { type: "Dialog", images: [], props, children: [WINDOW], ...scene };
          // The data is stored under `.json` although the scene is added as `.scene`, and it is
          // stored first so that it is there whenever loading begins.
          backend.files.set(`bench/${each}.json`, JSON.stringify(data));
          return this.AddSceneEx(`bench/${each}.scene` as `${ScenePath}.scene`, LoggingScene);
        });
      }

      /** Shows no message, as this game has no texts. */
      protected override Skip(): void {
        this.Close();
      }
    }
    return game.ui.AddUI(new Screen());
  }

  /** Lets loads and pending opens finish, and returns what was logged since the last time. */
  function settle(): string[] {
    runFrames(10);
    // Empties the array in place, because `note` and the caller's `log` hold the same one.
    return log.splice(0);
  }

  return { game, backend, log, addScreen, settle };
}

export function tapAt(x: number, y: number): void {
  // Frames run until the pointer no longer counts a tap here as hasty; the press and release then
  // follow with no frame between them.
  while (pointer.isHastyAt({ x, y })) runFrames();
  pointer.down({ x, y });
  pointer.up({ x, y });
}
