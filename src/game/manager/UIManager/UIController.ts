import { clock, loader, Retrier, stage } from "../../../engine";
import type { Layout, ScenePath } from "../../../ui";
import { sumOf } from "../../../utils/numbers";
import { Application } from "../../Application";
import { explainMissingFiles } from "../../explainMissingFiles";
import { EGameBaseEvent, type GameEventArgs } from "../../GameBaseEvent";
import { g_game } from "../../globals";
import type { GameEventHandler, GameEventId } from "../EventManager";
import { GameEventHandlers } from "./GameEventHandlers";
import { ScreenMemory } from "./ScreenMemory";
import { EUISceneState, UIScene } from "./UIScene";

/** A screen, whatever its open arguments are. */
export type AnyScreen = UIController<unknown[]>;

/** A scene class whose `OnOpen` can take the screen's open arguments. */
type SceneClass<S, Args extends unknown[]> = new (
  file: string,
  name: string,
  owner: AnyScreen,
) => S & { OnOpen: (...args: Args) => void };

/** Makes the compiler refuse a scene class that uses controls which the scene file lacks. */
type Fitting<Path extends ScenePath, S extends UIScene> =
  Layout<Path> extends S["ui"] ? unknown : { "the scene is written for another file than": Path };

/** Does what must come first, such as a refresh from the server, and then calls `proceed`. */
type Preparation<Caller, Arg> = (this: Caller, arg: Arg, proceed: () => void) => unknown;

/** Makes the compiler refuse an event whose arguments the screen cannot be opened with. */
type Opening<Id extends GameEventId, Extra extends unknown[], Args extends unknown[]> = ((
  ...args: Args
) => void) extends (...args: [...GameEventArgs[Id], ...Extra]) => void
  ? unknown
  : { "the event must carry": Args };

interface PendingOpen<Args> {
  fromStack: boolean;
  args: Args;
  mask: number;
  /** How the user left the screen, if it comes back from beneath another one. */
  memory?: ScreenMemory;
}

const NOT_LOADED = -1;

/**
 * A screen: scenes that open and close together in answer to game events. `Args` are the arguments
 * that it is opened with, which every scene's `OnOpen` receives.
 */
export abstract class UIController<Args extends unknown[] = []> {
  /** Identifies the screen in `UIManager`, `UIStack` and `UIArray`. */
  abstract readonly name: string;
  /** False for overlays, which leave the screen beneath them open. */
  readonly use_stack: boolean = true;
  /** False for the guide's overlays, which never count as the screen in front. */
  readonly use_array: boolean = true;
  /**
   * True for a window that opens by itself, so that the user can't open it again. It opens however
   * late its files come, blocks nothing until then, and is skipped only if the host no longer has
   * them.
   */
  readonly must_open: boolean = false;

  protected _game_reset = false;
  private _is_open = false;
  private readonly _sceneArray: UIScene[] = [];
  /** The scenes to preload. Of several with the same file, only the last is here. */
  private readonly _scenes = new Map<string, UIScene>();
  private readonly _handlers = new GameEventHandlers(this);
  private _loadingCount = NOT_LOADED;
  private _onLoadCompleted: (() => void) | undefined = undefined;
  private _progress_handler: ((fraction: number) => void) | undefined = undefined;
  /**
   * The request to open the screen, while its files load. It has no mask if they are late, or if the
   * screen opens by itself.
   */
  private _awaited: { args: Args; mask: number | undefined } | undefined = undefined;
  /** Requests to open the loaded scenes, in the next frame. */
  private _pending: PendingOpen<Args>[] = [];
  private readonly _retrier = new Retrier(() => this._TryLoadsAgain());

  /** Adds the scenes and registers the open and close events. */
  abstract Initialize(): void;

  /** Runs whenever the loaded screen opens, before its scenes do. */
  OnOpenUI(..._args: Args): void {}

  OnCloseUI(): void {}

  /**
   * Closes the screen in place of opening it, as it can't be loaded. Override this to go on with
   * what follows the screen.
   */
  protected Skip(): void {
    this.Close();
    explainMissingFiles();
  }

  /** In the order of adding, which is also the order of drawing. */
  get scenes(): readonly UIScene[] {
    return this._sceneArray;
  }

  AddSceneEx<Path extends ScenePath, S extends UIScene>(
    file: `${Path}.scene`,
    sceneClass: SceneClass<S, Args> & NoInfer<Fitting<Path, S>>,
    name?: string,
  ): S {
    const base = name ?? file.replace(/^.*\/|\.scene$/g, "");
    let unique = base;
    for (let copy = 1; this.FindScene(unique); copy++) unique = `${base}__${copy}`;
    const scene = new sceneClass(file, unique, this);
    this._scenes.set(file, scene);
    this._sceneArray.push(scene);
    return scene;
  }

  /** Adds a scene that needs no code of its own. */
  AddScene(file: `${ScenePath}.scene`, name?: string): UIScene {
    return this.AddSceneEx<ScenePath, UIScene>(file, UIScene, name);
  }

  FindScene(name: string): UIScene | undefined {
    return this._sceneArray.find((scene) => scene.name === name);
  }

  /**
   * Handles the event while the screen is open, or at all times if `always` or if the handler is
   * `Open`. Call this before the screen opens.
   */
  On<Id extends GameEventId, Fixed extends unknown[] = []>(
    event: Id,
    method: NoInfer<GameEventHandler<Id, this, Fixed>>,
    always = Object.is(method, this.Open),
    args?: readonly [...Fixed],
    priority?: number,
  ): void {
    this._handlers.Set(event, { method, always, args, priority });
  }

  Off(event: GameEventId): void {
    this._handlers.Remove(event);
  }

  /**
   * Runs `prepare` on the event. The screen opens when `prepare` calls `proceed`, with the event's
   * arguments followed by `extra`.
   */
  OnWaitOpen<Id extends GameEventId, Caller, Arg, Extra extends unknown[] = []>(
    event: Id & NoInfer<Opening<Id, Extra, Args>>,
    caller: Caller,
    prepare: Preparation<Caller, Arg>,
    arg: NoInfer<Arg>,
    extra?: readonly [...Extra],
  ): void {
    const method = (...args: unknown[]) =>
      prepare.call(caller, arg, () => this.Open(...([...args, ...(extra ?? [])] as Args)));
    this._handlers.Set(event, { method, always: true });
  }

  OnWaitClose<Caller, Arg>(
    event: GameEventId,
    caller: Caller,
    prepare: Preparation<Caller, Arg>,
    arg: NoInfer<Arg>,
    extra: readonly unknown[] = [],
  ): void {
    const method = (...args: unknown[]) =>
      prepare.call(caller, arg, () => this.Close(...args, ...extra));
    this._handlers.Set(event, { method });
  }

  OffWaitOpen(event: GameEventId): void {
    this.Off(event);
  }

  OffWaitClose(event: GameEventId): void {
    this.Off(event);
  }

  /** Whether the screen is open, or will open as soon as its files have loaded. */
  IsOpen(): boolean {
    return this._is_open;
  }

  /** Whether the scenes are about to open. They will draw the latest data, and need no redraw. */
  IsOpening(): boolean {
    return this._pending.length > 0;
  }

  Open(...args: Args): void {
    this._Open(false, args);
  }

  OpenFromStack(...args: Args): void {
    this._Open(true, args);
  }

  /** Call right after opening the screen again, so that the user finds it as he left it. */
  Recall(memory: ScreenMemory): void {
    const opening = this._pending.at(-1);
    if (opening) opening.memory = memory;
  }

  /** Replaces the arguments with which the screen comes back after another one has covered it. */
  ChangeArgs(...args: Args): void {
    g_game.ui_stack.ChangeArgs(this, args);
  }

  Close(...args: unknown[]): void {
    this._CloseScenes(args);
    if (this.use_stack) g_game.ui_stack.RemoveUI(this.name);
    // The stack may just have reopened an earlier entry of this same screen.
    if (this.use_array && !this._is_open) g_game.ui_array.RemoveUI(this.name);
  }

  /**
   * Closes without effects, but keeps the screen's place on the stack. Returns what to restore when
   * it comes back, if anything.
   */
  FastClose(...args: unknown[]): ScreenMemory | undefined {
    const opening = this._pending.at(-1);
    const memory = opening ? opening.memory : new ScreenMemory(this);
    const effects = this._sceneArray.map((scene) => scene.isShowEffect);
    for (const scene of this._sceneArray) scene.isShowEffect = false;
    this._CloseScenes(args);
    for (const [index, scene] of this._sceneArray.entries()) scene.isShowEffect = effects[index];
    return memory;
  }

  /**
   * Loads every scene and then calls `done`. Returns false if a preload was started before: `done`
   * then replaces the earlier callback, and never runs if the scenes have already loaded.
   */
  Preload(done?: () => void): boolean {
    this._onLoadCompleted = done;
    if (this._loadingCount !== NOT_LOADED) return false;
    this._StartLoads();
    return true;
  }

  /** The handler is told the mean progress of the scenes' loads, from 0 to 1. */
  SetupProgressHandler(handler: (fraction: number) => void): void {
    this._progress_handler = handler;
  }

  __NotifySceneLoadCompleted(): void {
    if (--this._loadingCount > 0) return;
    const isMissing = (scene: UIScene) => scene.state === EUISceneState.Invalid;
    if ([...this._scenes.values()].some(isMissing)) this._OnLoadsFailed();
    else this._OnScenesLoaded();
  }

  /**
   * Call when the screen can't be loaded. A guide goes on as if a `must_open` screen had opened. For
   * any other screen, its error message is an obstacle to the guide.
   */
  GiveUp(): void {
    if (!this._is_open) return;
    if (this.must_open)
      for (const { name } of this.scenes) g_game.message.Send(EGameBaseEvent.GuideUIOpened, name);
    this.Skip();
  }

  __NotifySceneLoadProgress(): void {
    if (this._game_reset) return;
    const sum = sumOf([...this._scenes.values()], (scene) => scene.load_progress);
    this._progress_handler?.(sum / this._scenes.size);
  }

  /** Keeps the scenes that were added later above the one that has just opened. */
  UpdateOrder(scene: UIScene): void {
    for (const later of this._sceneArray.slice(this._sceneArray.indexOf(scene) + 1))
      if (later.state === EUISceneState.Opened) stage.addChild(later.ui);
  }

  OnUIManagerResize(): void {
    for (const scene of this._sceneArray) if (scene.loaded) scene.OnUISceneResize();
  }

  Destroy(): void {
    this._game_reset = true;
    for (const scene of this._sceneArray) scene.Destroy();
  }

  /** Redraws the screen with its changed data, as a return from the stack does. */
  Renew(...args: Args): void {
    const memory = new ScreenMemory(this);
    for (const scene of this._sceneArray)
      if (scene.state === EUISceneState.Opened) scene.Renew(...args);
    memory.RestoreView();
  }

  private _Open(fromStack: boolean, args: Args): void {
    if (this._game_reset) return;
    this._is_open = true;
    this._handlers.BindAll();
    if (this._loadingCount !== 0) {
      this._OpenWhenLoaded(args);
      return;
    }
    const mask = g_game.waitting_mask.OpenMask(`_OpenSceneImpl ${this.name}`);
    this._pending.push({ fromStack, args, mask });
    g_game.timer.FrameOnce(1, this, this._OpenSceneImpl);
    // The window before may have closed, and the screen beneath both would flash up.
    stage.undrawnFrame = clock.frame;
    if (this.use_stack) g_game.ui_stack.PushUI(this, args);
    if (this.use_array) g_game.ui_array.PushUI(this, args);
    this.OnOpenUI(...args);
  }

  /**
   * Opens the screen once its files are there. Until then, the one beneath it stays. A second
   * request replaces the first only if that has no mask, as the user may then have asked again.
   */
  private _OpenWhenLoaded(args: Args): void {
    if (this._awaited?.mask !== undefined) return;
    const mask = this.must_open ? undefined : g_game.waitting_mask.OpenMask(`Preload ${this.name}`);
    this._awaited = { args, mask };
    if (this._loadingCount === NOT_LOADED) this._StartLoads();
  }

  /**
   * Starts to load the scenes. Loads always end later, so `_loadingCount` is set before the first
   * of them reports.
   */
  private _StartLoads(): void {
    this._loadingCount = [...this._scenes.values()].filter((scene) => scene.Preload(true)).length;
    if (this._loadingCount === 0) this._OnScenesLoaded();
  }

  private _OnScenesLoaded(): void {
    const awaited = this._awaited;
    this._awaited = undefined;
    if (awaited) {
      this._Open(false, awaited.args);
      g_game.waitting_mask.CloseMask(awaited.mask);
    }
    const done = this._onLoadCompleted;
    this._onLoadCompleted = undefined;
    done?.();
  }

  /**
   * Gives up a screen that the user can ask for again. Any other goes on loading without blocking
   * him, and so does one that a guide may lead to.
   */
  private _OnLoadsFailed(): void {
    this._loadingCount = NOT_LOADED;
    const awaited = this._awaited;
    const mayOpenLate = this.must_open || (this.use_stack && g_game.IsGuideRunning());
    if (awaited && (!mayOpenLate || loader.lacksFiles)) this.GiveUp();
    else if (awaited?.mask !== undefined) {
      g_game.waitting_mask.CloseMask(awaited.mask);
      awaited.mask = undefined;
      Application.MessageTip(Application.Text("problem_window_late"));
    }
    // A preload that nobody waits for must not lengthen the pauses of later retries.
    if (awaited || this._onLoadCompleted) this._retrier.tryAgain();
  }

  private _TryLoadsAgain(): void {
    const isWanted = this._awaited || this._onLoadCompleted;
    if (isWanted && !this._game_reset && this._loadingCount === NOT_LOADED) this._StartLoads();
  }

  private _OpenSceneImpl(): void {
    for (const { fromStack, args, mask, memory } of this._pending.splice(0)) {
      g_game.waitting_mask.CloseMask(mask);
      for (const scene of this._sceneArray) {
        // The scene before may have closed the screen.
        if (this._is_open) scene.OpenScene(fromStack, ...args);
      }
      if (!fromStack) memory?.ChooseTabs();
      memory?.RestoreView();
    }
  }

  private _CloseScenes(args: unknown[]): void {
    this._is_open = false;
    for (const { mask } of this._pending.splice(0)) g_game.waitting_mask.CloseMask(mask);
    g_game.waitting_mask.CloseMask(this._awaited?.mask);
    this._awaited = undefined;
    this._handlers.UnbindAll();
    for (const scene of this._sceneArray) scene.Close(...args);
    this.OnCloseUI();
  }
}
