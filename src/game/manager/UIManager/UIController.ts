import { clock, initiative, loader, Retrier, type Scene } from "../../../engine";
import type { Layout, ScenePath } from "../../../ui";
import { Application } from "../../Application";
import { explainMissingFiles } from "../../explainMissingFiles";
import { EGameBaseEvent, type GameEventArgs } from "../../GameBaseEvent";
import { g_game, TR } from "../../globals";
import type { GameEventHandler, GameEventId } from "../EventManager";
import { GameEventHandlers } from "./GameEventHandlers";
import { ScreenMemory, stateOf } from "./ScreenMemory";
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
  /** The frame in which the open was requested. */
  frame: number;
}

const NEVER_PRELOADED = -1;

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

  protected _game_reset = false;
  private _is_open = false;
  private readonly _sceneArray: UIScene[] = [];
  /** The scenes to preload. Of several with the same file, only the last is here. */
  private readonly _scenes = new Map<string, UIScene>();
  private readonly _handlers = new GameEventHandlers(this);
  private _loadingCount = NEVER_PRELOADED;
  private _onLoadCompleted: (() => void) | undefined = undefined;
  private _progress_handler: ((fraction: number) => void) | undefined = undefined;
  /** Requests to open the screen, which wait for the scenes to load or for the next frame. */
  private _pending: PendingOpen<Args>[] = [];
  private readonly _retrier = new Retrier(() => this._TryLoadsAgain());
  private _on_skipped: (() => void) | undefined = undefined;
  /** Whether the screen still loads in the background, because it must open: see `_MustCome`. */
  private _loads_in_background = false;
  /** When the screen returns from the stack: what to restore once its scenes have opened. */
  private _memory: ScreenMemory | undefined = undefined;
  /**
   * The names of the fields that `GetState` leaves out. Keep this field last, and give all above it
   * a value, or their names are missing here.
   */
  private readonly _framework_fields = ["_framework_fields", ...Object.keys(this)];

  /** Adds the scenes and registers the open and close events. */
  abstract Initialize(): void;

  /** Runs whenever the screen opens, before its scenes do: they may not even be `loaded`. */
  OnOpenUI(..._args: Args): void {}

  OnCloseUI(): void {}

  /**
   * Override this for a screen that the player can't open again. If the screen can't be loaded,
   * `GiveUp` calls the returned function to close it and go on with what follows.
   */
  protected _GetEnd(..._args: Args): (() => void) | undefined {
    return undefined;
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

  /** Adds a page behind a tab. It opens, and so is filled, when the player first looks at it. */
  AddPage<Path extends ScenePath, S extends UIScene>(
    file: `${Path}.scene`,
    sceneClass: SceneClass<S, Args> & NoInfer<Fitting<Path, S>>,
  ): S {
    return Object.assign(this.AddSceneEx<Path, S>(file, sceneClass), { opens_when_seen: true });
  }

  /** Adds a scene that needs no code of its own. */
  AddScene(file: `${ScenePath}.scene`, name?: string): UIScene {
    return this.AddSceneEx<ScenePath, UIScene>(file, UIScene, name);
  }

  FindScene(name: string): UIScene | undefined {
    return this._sceneArray.find((scene) => scene.name === name);
  }

  /**
   * Handles the event while the screen is open, or at all times if `always`. Call this before the
   * screen opens.
   */
  On<Id extends GameEventId, Fixed extends unknown[] = []>(
    event: Id,
    method: NoInfer<GameEventHandler<Id, this, Fixed>>,
    always = false,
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

  /** Call before `OpenFromStack`, so that the screen comes back as it was when it was covered. */
  Recall(memory: ScreenMemory): void {
    memory.RestoreState();
    this._memory = memory;
  }

  /**
   * Gives the fields that the subclass adds. `ScreenMemory` saves them while another screen covers
   * this one.
   */
  GetState(): object {
    return stateOf(this, this._framework_fields);
  }

  Close(...args: unknown[]): void {
    this._CloseScenes(args);
    if (this.use_stack) g_game.ui_stack.RemoveUI(this.name);
    // The stack may just have reopened an earlier entry of this same screen.
    if (this.use_array && !this._is_open) g_game.ui_array.RemoveUI(this.name);
  }

  /** Closes without effects, but keeps the screen's place on the stack. Returns what to restore. */
  FastClose(...args: unknown[]): ScreenMemory {
    const memory = this._memory ?? new ScreenMemory(this);
    const effects = this._sceneArray.map((scene) => scene.isShowEffect);
    for (const scene of this._sceneArray) scene.isShowEffect = false;
    this._CloseScenes(args);
    for (const [index, scene] of this._sceneArray.entries()) scene.isShowEffect = effects[index];
    memory.NoteState();
    return memory;
  }

  /**
   * Loads every scene and then calls `done`. Returns false if a preload was started before: `done`
   * then replaces the earlier callback, and never runs if the scenes have already loaded.
   */
  Preload(done?: () => void): boolean {
    this._onLoadCompleted = done;
    if (this._loadingCount !== NEVER_PRELOADED) return false;
    this._StartLoads();
    return true;
  }

  /** The handler is told the mean progress of the scenes' loads, from 0 to 1. */
  SetupProgressHandler(handler: (fraction: number) => void): void {
    this._progress_handler = handler;
  }

  __NotifySceneLoadCompleted(): void {
    if (this._game_reset || this._loadingCount <= 0) return;
    if (--this._loadingCount > 0) return;
    const isMissing = (scene: UIScene) => scene.state === EUISceneState.Invalid;
    if ([...this._scenes.values()].some(isMissing)) this._OnLoadsFailed();
    else this._OnScenesLoaded();
  }

  /**
   * Closes a screen that can't be loaded, and tells the player why if he has asked for it. If
   * `_GetEnd` has returned a function, calls that function instead, and tells the guides that the
   * screen has opened, so that they go on.
   */
  GiveUp(): void {
    if (!this._is_open) return;
    if (!this._on_skipped) {
      this.Close();
      explainMissingFiles();
      return;
    }
    for (const { name } of this.scenes) g_game.message.Send(EGameBaseEvent.GuideUIOpened, name);
    this._on_skipped();
  }

  __NotifySceneLoadProgress(): void {
    if (this._game_reset) return;
    const sum = [...this._scenes.values()].reduce((all, scene) => all + scene.load_progress, 0);
    this._progress_handler?.(sum / this._scenes.size);
  }

  /** Keeps the scenes that were added later above the one that has just opened. */
  UpdateOrder(scene: UIScene): void {
    const parent = scene.ui.parent;
    let below: Scene = scene.ui;
    for (const later of this._sceneArray.slice(this._sceneArray.indexOf(scene) + 1)) {
      if (!parent || later.state !== EUISceneState.Opened || later.ui.parent !== parent) continue;
      const place = parent.getChildIndex(below);
      if (parent.getChildIndex(later.ui) < place) parent.setChildIndex(later.ui, place);
      below = later.ui;
    }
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
    this.RedrawInPlace((scene) => scene.Renew(...args));
  }

  /** Redraws the open scenes, and keeps scroll positions and typed texts. */
  protected RedrawInPlace(draw: (scene: UIScene) => void): void {
    const memory = new ScreenMemory(this);
    for (const scene of this._sceneArray) if (scene.state === EUISceneState.Opened) draw(scene);
    memory.RestoreView();
  }

  private _Open(fromStack: boolean, args: Args): void {
    if (this._game_reset) return;
    if (this._loads_in_background) this._TakePending();
    this._is_open = true;
    this._on_skipped = this._GetEnd(...args);
    this._ArrangeOpen(fromStack, args);
    this._handlers.BindAll();
    this._loads_in_background = this._loadingCount !== 0 && this._MustCome();
    if (this._loads_in_background) return;
    if (this.use_stack) g_game.ui_stack.PushUI(this, args);
    if (this.use_array) g_game.ui_array.PushUI(this, args);
    this.OnOpenUI(...args);
  }

  private _ArrangeOpen(fromStack: boolean, args: Args): void {
    const isLoaded = this._loadingCount === 0;
    if (this._loadingCount > 0 && this._pending.length > 0) return;
    const tag = `${isLoaded ? "_OpenSceneImpl" : "Preload"} ${this.name}`;
    const mask = g_game.waitting_mask.OpenMask(tag);
    this._pending.push({ fromStack, args, mask, frame: clock.frame });
    if (isLoaded) g_game.timer.FrameOnce(1, this, this._OpenSceneImpl);
    else if (this._loadingCount === NEVER_PRELOADED) this._StartLoads();
  }

  /**
   * Starts to load the scenes. Loads always end later, so `_loadingCount` is set before the first
   * of them reports.
   */
  private _StartLoads(): void {
    this._loadingCount = [...this._scenes.values()].filter((scene) => scene.Preload(true)).length;
    if (this._loadingCount === 0) this._OnScenesLoaded();
  }

  /**
   * Whether the screen must open, because the player can't open it again or a guide leads to it. It
   * then loads in the background, however long he is offline, and covers others only once its files
   * are there. It is given up only if the host no longer has them.
   */
  private _MustCome(): boolean {
    return Boolean(this._on_skipped ?? (this.use_array && g_game.mgr_guide?.isFollowed));
  }

  /**
   * Gives up on the screen if the player can ask for it again, and otherwise retries in the
   * background. A screen that must open (see `_MustCome`) is given up only if the host no longer
   * has its files. Always retries while the callback of a `Preload` waits.
   */
  private _OnLoadsFailed(): void {
    this._loadingCount = NEVER_PRELOADED;
    const isAskedFor = this.use_stack || (this.use_array && initiative.isPlayers);
    const isHopeless = this._loads_in_background ? loader.lacksFiles : isAskedFor;
    if (isHopeless && !this._onLoadCompleted) {
      this.GiveUp();
      return;
    }
    const awaited = this._pending.filter(({ mask }) => g_game.waitting_mask.CloseMask(mask));
    if (awaited.length > 0 && this._loads_in_background && initiative.isPlayers) {
      Application.MessageTip(TR("problem_window_late"));
      g_game.mgr_guide.NoteDelay();
    }
    this._retrier.tryAgain();
  }

  private _TryLoadsAgain(): void {
    const isWanted = this._is_open || this._onLoadCompleted;
    if (isWanted && !this._game_reset && this._loadingCount === NEVER_PRELOADED) this._StartLoads();
  }

  private _OnScenesLoaded(): void {
    if (this._loads_in_background) this.Open(...this._pending[0].args);
    const done = this._onLoadCompleted;
    this._onLoadCompleted = undefined;
    // A loaded screen opens one frame after its request. Waits here too, so that a screen requested
    // earlier in the same frame still opens first.
    if (this._pending[0]?.frame === clock.frame)
      g_game.timer.FrameOnce(1, this, this._OpenSceneImpl);
    else this._OpenSceneImpl();
    done?.();
  }

  private _OpenSceneImpl(): void {
    for (const { fromStack, args } of this._TakePending()) {
      for (const scene of this._sceneArray) {
        // The requests of a hidden page must not block the player.
        const isAwaited = initiative.isPlayers && scene.visible;
        if (this._is_open) initiative.as(isAwaited, () => scene.OpenScene(fromStack, ...args));
      }
      if (fromStack) this._memory?.RestoreView();
      this._memory = undefined;
    }
  }

  private _CloseScenes(args: unknown[]): void {
    this._is_open = false;
    this._TakePending();
    this._handlers.UnbindAll();
    for (const scene of this._sceneArray) scene.Close(...args);
    this.OnCloseUI();
  }

  private _TakePending(): PendingOpen<Args>[] {
    const pending = this._pending;
    this._pending = [];
    this._loads_in_background = false;
    for (const { mask } of pending) g_game.waitting_mask.CloseMask(mask);
    return pending;
  }
}
