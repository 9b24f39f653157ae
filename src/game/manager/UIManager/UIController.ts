import { clock, initiative, loader, Persistence, type Scene } from "../../../engine";
import type { Layout, ScenePath } from "../../../ui";
import { Application } from "../../Application";
import { explainMissingFiles } from "../../explainMissingFiles";
import { EGameBaseEvent, type GameEventArgs } from "../../GameBaseEvent";
import { g_game, TR } from "../../globals";
import type { GameEventHandler, GameEventId } from "../EventManager";
import { GameEventHandlers } from "./GameEventHandlers";
import { ScreenMemory, stateOf } from "./ScreenMemory";
import { EUISceneState, UIScene } from "./UIScene";

/** A screen, whatever it is opened with. */
export type AnyScreen = UIController<unknown[]>;

/** A scene class whose `OnOpen` can take the screen's open arguments. */
type SceneClass<S, Args extends unknown[]> = new (
  file: string,
  name: string,
  owner: AnyScreen,
) => S & { OnOpen: (...args: Args) => void };

/** Refuses a scene class that uses controls which the file lacks. */
type Fitting<Path extends ScenePath, S extends UIScene> =
  Layout<Path> extends S["ui"] ? unknown : { "the scene is written for another file than": Path };

/** Does what must come first, such as a refresh from the server, and then calls `proceed`. */
type Preparation<Caller, Arg> = (this: Caller, arg: Arg, proceed: () => void) => unknown;

/** Refuses an event whose arguments the screen cannot be opened with. */
type Opening<Id extends GameEventId, Extra extends unknown[], Args extends unknown[]> = ((
  ...args: Args
) => void) extends (...args: [...GameEventArgs[Id], ...Extra]) => void
  ? unknown
  : { "the event must carry": Args };

interface PendingOpen<Args> {
  fromStack: boolean;
  args: Args;
  mask: number;
  /** When it was asked for. */
  frame: number;
}

const NEVER_PRELOADED = -1;

/**
 * A screen: scenes that open and close together in answer to game events. `Args` are the arguments
 * of its open event, which every scene's `OnOpen` receives.
 */
export abstract class UIController<Args extends unknown[] = []> {
  /** The screen's key in the registry, on the stack and in the array. */
  abstract readonly name: string;
  /** False for overlays, which leave the screen beneath them open. */
  readonly use_stack: boolean = true;
  /** False for the guide's overlays, which never count as the screen in front. */
  readonly use_array: boolean = true;

  protected _game_reset = false;
  private _is_open = false;
  private readonly _sceneArray: UIScene[] = [];
  /** The scenes that are preloaded: the last one of each file. */
  private readonly _scenes = new Map<string, UIScene>();
  private readonly _handlers = new GameEventHandlers(this);
  private _loadingCount = NEVER_PRELOADED;
  private _onLoadCompleted: (() => void) | undefined = undefined;
  private _progress_handler: ((fraction: number) => void) | undefined = undefined;
  /** Opens that wait for the scenes to load, or for the next frame. */
  private _pending: PendingOpen<Args>[] = [];
  private readonly _persistence = new Persistence(() => this._TryLoadsAgain());
  private _end_unseen: (() => void) | undefined = undefined;
  /** Whether it must come, and still waits for its files. */
  private _is_aside = false;
  /** What a return from the stack still has to restore. */
  private _memory: ScreenMemory | undefined = undefined;
  /** Last, and after fields that all have a value, so that a subclass's are told from them. */
  private readonly _framework_fields = ["_framework_fields", ...Object.keys(this)];

  /** Adds the scenes and registers the open and close events. */
  abstract Initialize(): void;

  /** Ends every open. The scenes have not opened yet, and may not even be `loaded`. */
  OnOpenUI(..._args: Args): void {}

  OnCloseUI(): void {}

  /** For what comes only once: what its end sets going. */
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

  /** Adds a page behind a tab. It opens, and so is built, when the player first looks at it. */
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

  /** A handler listens from the screen's next open until its close, unless it is `always`. */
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

  /** Opens on the event, with its arguments followed by `extra`, once `prepare` has proceeded. */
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

  /** Also while it waits for its files. */
  IsOpen(): boolean {
    return this._is_open;
  }

  /** Its scenes have yet to open, and will show what has changed until then. */
  IsOpening(): boolean {
    return this._pending.length > 0;
  }

  Open(...args: Args): void {
    this._Open(false, args);
  }

  OpenFromStack(...args: Args): void {
    this._Open(true, args);
  }

  /** Has the return from the stack that follows find the screen as it was at that place. */
  Recall(memory: ScreenMemory): void {
    memory.RestoreState();
    this._memory = memory;
  }

  /** What the subclass has added, which is the screen's own for each place on the stack. */
  GetState(): object {
    return stateOf(this, this._framework_fields);
  }

  Close(...args: unknown[]): void {
    this._CloseScenes(args);
    if (this.use_stack) g_game.ui_stack.RemoveUI(this.name);
    // The stack may just have reopened an earlier entry of this same screen.
    if (this.use_array && !this._is_open) g_game.ui_array.RemoveUI(this.name);
  }

  /** Closes without effects and keeps the screen's place on the stack. Returns what it had there. */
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
   * Loads every scene and then calls `done`. Returns false when a preload was started before;
   * `done` then takes the place of that one's, and so never runs if that one has ended.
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
   * Closes what cannot be shown, so that the player is back where he was, and tells him why. What comes
   * only once counts as seen instead, for a guide too, and sets going what its end would have.
   */
  GiveUp(): void {
    if (!this._is_open) return;
    if (!this._end_unseen) {
      this.Close();
      explainMissingFiles();
      return;
    }
    for (const { name } of this.scenes) g_game.message.Send(EGameBaseEvent.GuideUIOpened, name);
    this._end_unseen();
  }

  __NotifySceneLoadProgress(): void {
    if (this._game_reset) return;
    const sum = [...this._scenes.values()].reduce((all, scene) => all + scene.load_progress, 0);
    this._progress_handler?.(sum / this._scenes.size);
  }

  /** Lifts the later scenes above one that has just opened, whichever of them opened first. */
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

  /** Draws anew, as on a return from the stack, since what the screen shows has changed meanwhile. */
  Renew(...args: Args): void {
    this.RedrawInPlace((scene) => scene.Renew(...args));
  }

  /** Has its open scenes draw what has changed, and leaves the player where he is in the lists. */
  protected RedrawInPlace(draw: (scene: UIScene) => void): void {
    const memory = new ScreenMemory(this);
    for (const scene of this._sceneArray) if (scene.state === EUISceneState.Opened) draw(scene);
    memory.RestoreView();
  }

  private _Open(fromStack: boolean, args: Args): void {
    if (this._game_reset) return;
    if (this._is_aside) this._TakePending();
    this._is_open = true;
    this._end_unseen = this._GetEnd(...args);
    this._ArrangeOpen(fromStack, args);
    this._handlers.BindAll();
    this._is_aside = this._loadingCount !== 0 && this._MustCome();
    if (this._is_aside) return;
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

  /** The engine never completes a load before the call that starts it has returned. */
  private _StartLoads(): void {
    this._loadingCount = [...this._scenes.values()].filter((scene) => scene.Preload(true)).length;
    if (this._loadingCount === 0) this._OnScenesLoaded();
  }

  /**
   * True of what comes only once, and of where a guide leads. It waits aside for its files, however long
   * the line is gone: it covers nothing, and joins the stack once it has them. It is only given up if
   * its host no longer has them.
   */
  private _MustCome(): boolean {
    return Boolean(this._end_unseen ?? (this.use_array && g_game.mgr_guide?.isFollowed));
  }

  /**
   * What the player can ask for again is given up, unless it must come. All else is tried until it is
   * there, and holds nobody up.
   */
  private _OnLoadsFailed(): void {
    this._loadingCount = NEVER_PRELOADED;
    const isAskedFor = this.use_stack || (this.use_array && initiative.isPlayers);
    const isHopeless = this._is_aside ? loader.lacksFiles : isAskedFor;
    if (isHopeless && !this._onLoadCompleted) {
      this.GiveUp();
      return;
    }
    const awaited = this._pending.filter(({ mask }) => g_game.waitting_mask.CloseMask(mask));
    if (awaited.length > 0 && this._is_aside && initiative.isPlayers) {
      Application.MessageTip(TR("problem_window_late"));
      g_game.mgr_guide.NoteDelay();
    }
    this._persistence.tryAgain();
  }

  private _TryLoadsAgain(): void {
    const isWanted = this._is_open || this._onLoadCompleted;
    if (isWanted && !this._game_reset && this._loadingCount === NEVER_PRELOADED) this._StartLoads();
  }

  private _OnScenesLoaded(): void {
    if (this._is_aside) this.Open(...this._pending[0].args);
    const done = this._onLoadCompleted;
    this._onLoadCompleted = undefined;
    // A load from the cache ends at once, and must not overtake a screen that was asked for earlier.
    if (this._pending[0]?.frame === clock.frame)
      g_game.timer.FrameOnce(1, this, this._OpenSceneImpl);
    else this._OpenSceneImpl();
    done?.();
  }

  private _OpenSceneImpl(): void {
    for (const { fromStack, args } of this._TakePending()) {
      for (const scene of this._sceneArray) {
        // What a hidden page fetches as it opens holds nobody up.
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
    this._is_aside = false;
    for (const { mask } of pending) g_game.waitting_mask.CloseMask(mask);
    return pending;
  }
}
