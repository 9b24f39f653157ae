import { createScene, Dialog, loadSceneData, Scene, type SceneData, Sprite } from "../../../engine";
import { playEntrance, type UAnimation } from "../../../ui_ext/UAnimation";
import { EGameBaseEvent } from "../../GameBaseEvent";
import { g_game } from "../../globals";
import type { GameEventHandler, GameEventId } from "../EventManager";
import { GameEventHandlers } from "./GameEventHandlers";
import { scrollToStart } from "./ScreenMemory";
import type { ClickHandler } from "./UIClickSound";
import type { AnyScreen } from "./UIController";
import {
  EUIScaleType,
  fixSceneTop,
  letterbox,
  resetSceneLayout,
  sceneLayout,
  stretchHeight,
} from "./UISceneLayout";
import { UISceneTools } from "./UISceneTools";

export enum EUISceneState {
  Invalid,
  Loading,
  /** Loading, and to be opened as soon as that is done. */
  Opening,
  Loaded,
  /** Open, or still closing with an effect. */
  Opened,
  Closed,
}

/** What the engine was last asked to do with the scene, and whether it has finished that. */
enum EUISceneLogicState {
  Invalid,
  Opening,
  Opened,
  Closeing,
  Closed,
}

const COUNTDOWN_MS = 1000;
const BACKDROP = { name: "spt_bg_close", left: 0, right: 0, top: 0, bottom: 0 };

/**
 * One scene file and the code that fills it. An open runs `OnInitialize` (the first time only),
 * `OnOpen`, the layout and `OnOpened`; a close ends the game timers that the scene owns, and runs
 * `OnClose` and `OnClosed`.
 */
export class UIScene<Layout extends Scene = Scene> extends UISceneTools {
  /** Set at a restart: a late callback that finds it set must do nothing. */
  protected _game_reset = false;
  /** False if the scene is newly opened; true if it returns from beneath another, or is redrawn. */
  protected _open_from_stack = true;
  /** Whether the scene keeps clear of the notch, or of the host's bar, at the top of the screen. */
  protected _ui_need_fix = true;
  protected scale_type2_param = { bottom: false };
  /** Whether the engine has finished the latest opening, including its fade. */
  protected _is_opened = false;

  private _ui: Layout | undefined = undefined;
  private _state = EUISceneState.Invalid;
  private _logic_state = EUISceneLogicState.Invalid;
  private _load_progress = 0;
  private _ui_mask: number | undefined = undefined;
  private _visible = true;
  private _isShowEffect: boolean | undefined = undefined;
  private _is_opening = false;
  /** A postponed open or close: opening waits for the scene to load, and closing for `_Open`. */
  private _deferred: (() => void) | undefined = undefined;
  private readonly _handlers = new GameEventHandlers(this);

  constructor(
    readonly file: string,
    readonly name: string,
    readonly owner: AnyScreen,
  ) {
    super();
  }

  static get scale_type(): EUIScaleType {
    return sceneLayout.scale_type;
  }

  /** Set this at start-up, as it resets all other layout settings. */
  static set scale_type(type: EUIScaleType) {
    resetSceneLayout(type);
  }

  /** Stretches letterboxed scenes over the whole window. */
  static get force_full_screen(): boolean {
    return sceneLayout.force_full_screen;
  }

  static set force_full_screen(on: boolean) {
    sceneLayout.force_full_screen = on;
  }

  static SetFixY(height: number): void {
    sceneLayout._fix_y = height;
  }

  static GetFixY(): number {
    return sceneLayout._fix_y;
  }

  static SetSacleY(factor: number): void {
    sceneLayout._scale_y = factor;
  }

  static SetSacleY2(cap: number): void {
    sceneLayout._scale_y2 = cap;
  }

  static GetSacleY(): number {
    return sceneLayout._scale_y;
  }

  static readonly FixSceneTop = fixSceneTop;

  /** Binds clicks, list callbacks and game events, once. */
  OnInitialize(): void {}
  /** Fills the view. An override declares the screen's open arguments that it needs. */
  OnOpen(..._args: unknown[]): void {}
  OnOpened(..._args: unknown[]): void {}
  /** Takes the place of `OnOpen` when the scene is open already. */
  OnReOpen(..._args: unknown[]): void {}
  /**
   * Runs when the user sees the scene: after `OnOpen` or `OnReOpen` if it is visible, and when it
   * becomes visible later, such as a page behind a tab. Override it to fetch what only this scene
   * shows.
   */
  OnLook(): void {}
  /** Redraws after a change of data. Must not fetch anything, as a redraw may come at any time. */
  Renew(...args: unknown[]): void {
    this._open_from_stack = true;
    this.OnOpen(...args);
  }
  /**
   * Runs when the scene closes. May also run if it was loaded but never opened: `OnInitialize`
   * hasn't run then.
   */
  OnClose(..._args: unknown[]): void {}
  OnClosed(): void {}
  OnDestroy(): void {}

  /** The scene's controls. Outside the scene's own handlers, ask `loaded` first. */
  get ui(): Layout {
    if (!this._ui) throw new Error(`${this.file} is not loaded`);
    return this._ui;
  }

  get loaded(): boolean {
    return this._ui !== undefined;
  }

  get state(): EUISceneState {
    return this._state;
  }

  get ui_need_fix(): boolean {
    return this._ui_need_fix;
  }

  get load_progress(): number {
    return this._load_progress;
  }

  /** Whether the scene is shown while it is open. May be set before it has loaded. */
  get visible(): boolean {
    return this._ui?.visible ?? this._visible;
  }

  set visible(visible: boolean) {
    const isTurnedTo = visible && !this.visible && this._state === EUISceneState.Opened;
    this._visible = visible;
    if (this._ui) this._ui.visible = visible;
    if (isTurnedTo) this.OnLook();
  }

  get isShowEffect(): boolean | undefined {
    return this._dialog?.isShowEffect ?? this._isShowEffect;
  }

  set isShowEffect(show: boolean | undefined) {
    this._isShowEffect = show;
    if (this._dialog && show !== undefined) this._dialog.isShowEffect = show;
  }

  /** Listens while the scene is open. A second handler of an event replaces the first. */
  On<Id extends GameEventId>(
    event: Id,
    method: NoInfer<GameEventHandler<Id, this>>,
    priority?: number,
  ): void {
    this._handlers.Set(event, { method, priority });
    const { Opening, Opened } = EUISceneLogicState;
    if (this._logic_state === Opening || this._logic_state === Opened) this._handlers.Bind(event);
  }

  Off(event: GameEventId): void {
    this._handlers.Remove(event);
  }

  /** Runs the method now, and then at every interval until the scene closes. */
  StartCountdown(method: (this: this) => unknown, ms = COUNTDOWN_MS): void {
    g_game.timer.Loop<this, []>(ms, this, method);
    method.call(this);
  }

  StopCountdown(method: (this: this) => unknown): void {
    g_game.timer.Clear(this, method);
  }

  /** Runs the method on a tap outside the scene's content, and on a tap on the button. */
  SetCloseFun<Caller, const Fixed extends unknown[] = []>(
    button: Sprite | undefined,
    caller: Caller,
    method: NoInfer<ClickHandler<Caller, Fixed>>,
    args?: Fixed,
  ): void {
    const backdrop = this.ui.getChildByName(BACKDROP.name) ?? this._AddBackdrop();
    UIScene.EasySetNormalClick<Caller, Fixed>(backdrop, caller, method, args);
    if (button) UIScene.EasySetNormalClick<Caller, Fixed>(button, caller, method, args);
  }

  /** Follows names through a scene's members, children and the cells that a list shows. */
  FindItem(path: readonly string[], start: Sprite | undefined = this._ui): Sprite | undefined {
    if (path.length === 0) return undefined;
    return path.reduce<Sprite | undefined>((node, name) => {
      const member = node instanceof Scene ? node.members.get(name) : undefined;
      return member ?? node?.getChildByName(name);
    }, start);
  }

  FindItemEx(member: string | undefined, path: readonly string[]): Sprite | undefined {
    const start = member === undefined ? undefined : this._ui?.members.get(member);
    return path.length === 0 ? start : this.FindItem(path, start);
  }

  OnUISceneResize(): void {
    if (sceneLayout.scale_type === EUIScaleType.Type1) this._OnUISceneResize1();
    else this._OnUISceneResize2();
  }

  protected _OnUISceneResize1(): void {
    letterbox(this.ui, this.ui_need_fix);
  }

  protected _OnUISceneResize2(): void {
    stretchHeight(this.ui, this.ui_need_fix, this.scale_type2_param.bottom);
  }

  /** Plays the entrance animation that the scene file carries. */
  PlayAniArr(): void {
    playEntrance(this.ui);
  }

  /** Returns whether a load was started. `notify` tells the screen when it has ended or failed. */
  Preload(notify = false): boolean {
    if (this._state !== EUISceneState.Invalid) return false;
    this._state = EUISceneState.Loading;
    const onEnded = (data: SceneData | undefined) => {
      if (this._game_reset) return;
      if (data) this._OnLoaded(createScene(this.file, data) as Layout);
      else this._OnLoadFailed();
      if (notify) this.owner.__NotifySceneLoadCompleted();
      else if (!data) this.owner.GiveUp();
    };
    loadSceneData(this.file, onEnded, (fraction) => {
      this._load_progress = fraction;
      this.owner.__NotifySceneLoadProgress();
    });
    return true;
  }

  OpenScene(fromStack: boolean, ...args: unknown[]): void {
    if (!this._ui) {
      this.Preload();
      this._state = EUISceneState.Opening;
      this._deferred ??= () => this._Open(fromStack, args);
      this._TakeMask("OpenScene load");
      return;
    }
    this._dialog?.finishEffect();
    scrollToStart(this._ui);
    if (this._state === EUISceneState.Opened) {
      this.OnReOpen(...args);
      if (this.visible) this.OnLook();
      return;
    }
    this._Open(fromStack, args);
  }

  Close(...args: unknown[]): void {
    if (this._is_opening) {
      this._deferred = () => this.Close(...args);
      return;
    }
    if (this._logic_state === EUISceneLogicState.Closeing) return;
    this._dialog?.finishEffect();
    if (this._state === EUISceneState.Invalid || this._state === EUISceneState.Closed) return;
    this._handlers.UnbindAll();
    if (!this._ui) {
      this._deferred = undefined;
      this._state = EUISceneState.Closed;
      this._ReleaseMask();
      return;
    }
    this._logic_state = EUISceneLogicState.Closeing;
    this._TakeMask("Close");
    g_game.timer.ClearAll(this);
    this.OnClose(...args);
    this._ui.close();
  }

  Destroy(): void {
    this._game_reset = true;
    this._ui?.destroy();
    this._ui = undefined;
  }

  private get _dialog(): Dialog | undefined {
    return this._ui instanceof Dialog ? this._ui : undefined;
  }

  /** Resets the state, so that the scene can be loaded again. */
  private _OnLoadFailed(): void {
    this.Close();
    this._state = EUISceneState.Invalid;
  }

  private _OnLoaded(ui: Layout): void {
    this._ui = ui;
    this._load_progress = 1;
    this.owner.__NotifySceneLoadProgress();
    ui.on("activated", this, this.OnInitialize);
    ui.on("opened", this, this._OnEngineOpened);
    ui.on("closed", this, this._OnEngineClosed);
    ui.on("destroyed", this, this._OnEngineDestroyed);
    if (!this._visible) ui.visible = false;
    if (ui instanceof Dialog) ui.isShowEffect = this._isShowEffect ?? ui.isShowEffect;

    if (this._state !== EUISceneState.Closed) this._state = EUISceneState.Loaded;
    this._RunDeferred();
  }

  private _Open(fromStack: boolean, args: unknown[]): void {
    this._logic_state = EUISceneLogicState.Opening;
    this._TakeMask("OpenScene open");
    this._is_opened = false;
    this._is_opening = true;
    try {
      this.ui.open(args, fromStack);
      this._open_from_stack = fromStack;
      this.OnOpen(...args);
      if (this.visible) this.OnLook();
      this.OnUISceneResize();
      if (this.ui.getComponent<UAnimation>("UAnimation")?.autoPlayAni) this.PlayAniArr();
      this._handlers.BindAll();
      this.owner.UpdateOrder(this);
    } finally {
      // A scene whose handler throws can still be closed, and does not block all input.
      this._is_opening = false;
      this._state = EUISceneState.Opened;
      if (this._is_opened) this._ReleaseMask();
    }
    if (this._is_opened) this._FinishOpen(args);
    this._RunDeferred();
  }

  private _OnEngineOpened(args: unknown[]): void {
    this._ExpectLogicState(EUISceneLogicState.Opening);
    this._logic_state = EUISceneLogicState.Opened;
    this._is_opened = true;
    if (!this._is_opening) this._FinishOpen(args);
  }

  private _FinishOpen(args: unknown[]): void {
    this._ReleaseMask();
    this.OnOpened(...args);
    g_game.message.Send(EGameBaseEvent.GuideUIOpened, this.name);
  }

  private _OnEngineClosed(): void {
    this._ExpectLogicState(EUISceneLogicState.Closeing);
    this._logic_state = EUISceneLogicState.Closed;
    this._state = EUISceneState.Closed;
    this._ReleaseMask();
    g_game.message.Send(EGameBaseEvent.GuideUIClosed, this.name);
    this.OnClosed();
  }

  private _OnEngineDestroyed(): void {
    this._ReleaseMask();
    this.OnDestroy();
  }

  /** Throws if the engine's scene was opened or closed by other code than this class. */
  private _ExpectLogicState(expected: EUISceneLogicState): void {
    if (this._logic_state === expected) return;
    throw new Error(`logic_state != EUISceneLogicState.${EUISceneLogicState[expected]}`);
  }

  private _RunDeferred(): void {
    const deferred = this._deferred;
    this._deferred = undefined;
    deferred?.();
  }

  private _AddBackdrop(): Sprite {
    for (const content of this.ui.children) content.mouseEnabled ??= true;
    return this.ui.addChildAt(Object.assign(new Sprite(), BACKDROP), 0);
  }

  private _TakeMask(reason: string): void {
    this._ReleaseMask();
    this._ui_mask = g_game.waitting_mask.OpenMask(`${reason} ${this.file}`);
  }

  private _ReleaseMask(): void {
    g_game.waitting_mask.CloseMask(this._ui_mask);
    this._ui_mask = undefined;
  }
}
