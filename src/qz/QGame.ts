/*
 * Builds the one object through which the client reaches its managers, its data and the operations
 * it shares. The constructor sets up what outlives a restart: storage, the translator, Chinese
 * number units and the images inside rich text. `Initialize` then makes everything that belongs to
 * one run, `OnInitializeCompleted` leads into the Launch state, and `Destroy` takes the run apart
 * and tells the registered listeners. The object itself survives a restart, so a field must either
 * stay valid for the whole page or be assigned again in `Initialize`.
 */
import { setTranslator, sound, stage } from "../engine";
import { Application } from "../game/Application";
import { DeviceInfo } from "../game/DeviceInfo";
import { Game } from "../game/Game";
import { g_game_setting } from "../game/GameSetting";
import { GameStorageProxy } from "../game/GameStorageProxy";
import { setGame, TR } from "../game/globals";
import { AnimationManager } from "../game/manager/AnimationManager";
import { EventManager } from "../game/manager/EventManager";
import { GameTimer } from "../game/manager/GameTimer";
import { MatchCameraManager } from "../game/manager/MatchCameraManager";
import { MessageTipManager } from "../game/manager/MessageTipManager";
import { ScheduleManager } from "../game/manager/ScheduleManager";
import { UIArray, UIManager, UIStack } from "../game/manager/UIManager";
import { QLanguageManager } from "../QLanguageManager";
import { CStorageCookieDecorator } from "../storage/CStorageCookieDecorator";
import { StorageNormal } from "../storage/StorageNormal";
import { URichLabel } from "../ui_ext";
import { setChineseUnitsWhen } from "../utils/numbers";
import { MessageBoxAward } from "./common/awardBox";
import {
  CheckBuyAp,
  CheckRechargeDiamond,
  CheckRechargeGold,
  CheckRechargeSkillMoney,
} from "./common/balances";
import { inlineImagePath } from "./common/inlineImages";
import { Math2d } from "./common/Math2d";
import { GetParamVal } from "./common/parameters";
import { RequestGameData } from "./common/requestGameData";
import { CheckForceFullScreen } from "./common/screenFit";
import type { PromptFunc } from "./data/prompt/PromptFunc";
import { QSetting } from "./data/settings/QSetting";
import { isChinaRestricted, OpenCADPA } from "./editions/chinaRestrictions";
import { isForumOffered, isHelpDeskOffered, OpenForum } from "./editions/community";
import { afterVersionGate } from "./editions/forcedUpdate";
import { type RoleReportType, reportRole } from "./editions/roleReport";
import { OpenAgreement, OpenPrivacyPolicy, OpenWebView } from "./editions/webPages";
import { type DataManagerShortcuts, GameDataManagers, shortcutsOf } from "./GameDataManagers";
import { GuideTools } from "./guide/GuideTools";
import { MgrGuideData } from "./guide/MgrGuideData";
import { MatchAudios } from "./match/MatchAudios";
import { QGameChannel } from "./QGameChannel";
import { EGameState } from "./QGameEnum";
import { EGameEvent } from "./QGameEvent";
import { QGameStateManager } from "./QGameStateManager";
import { QGameTools } from "./QGameTools";
import { QNetManager } from "./QNetManager";
import { QWaitingMaskManager } from "./QWaitingMaskManager";
import { QZdbManager } from "./QZdbManager";
import { CStorageWithQZ } from "./settings/CStorageWithQZ";

/** An object that waits for a callback, and must ignore it once the game has restarted. */
export interface GameResertListener {
  OnGameResert(): void;
}

/**
 * Merges the shortcut names into the type of the class, so they need no field declarations. Their
 * values arrive through `Object.assign` in `Initialize`.
 */
export interface QGame extends DataManagerShortcuts {}

/** The game object, `g_game`, through which all managers are reached. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: `Initialize` assigns the shortcuts
export class QGame extends Game {
  // Made anew by `Initialize` at every start and restart.
  declare mgr: GameDataManagers;
  /**
   * `declare` adds a type and no value, so the constructor and the field initializers below must
   * not read these fields before `Initialize` has run.
   */
  declare setting: QSetting;
  declare ui: UIManager;
  declare ui_stack: UIStack;
  declare ui_array: UIArray;
  declare timer: GameTimer;
  declare message_tip: MessageTipManager;
  declare waitting_mask: QWaitingMaskManager;
  declare zdb: QZdbManager;
  declare message: EventManager;
  declare state: QGameStateManager;
  declare net: QNetManager;
  declare language: QLanguageManager;
  declare animation: AnimationManager;
  declare match_camera: MatchCameraManager;
  declare match_audios: MatchAudios;
  declare schedule: ScheduleManager;
  declare guideData: MgrGuideData;

  // Kept for the life of the page.
  readonly tools = new QGameTools();
  readonly math2d = new Math2d();
  readonly guide = new GuideTools();
  readonly default_scale = stage.scaleMode;
  /**
   * Whether this is the host platform's Android web view. It may lose its local storage, so the
   * game server keeps a copy.
   */
  readonly is_kolp_fix = QGameChannel.IsKolpWeb() && !DeviceInfo.instance.IsIOS();
  /**
   * Field initializers run in the order written, so `is_kolp_fix` must stay above this field.
   * Below it, it would still be undefined here and the plain storage would be chosen.
   */
  readonly storage_proxy = new GameStorageProxy(
    this.is_kolp_fix ? new CStorageWithQZ() : new StorageNormal(),
  );
  readonly is_cn_strict = isChinaRestricted();
  readonly weixin_midas = true;

  // Operations that the whole client shares.
  readonly RequestGameData = RequestGameData;
  readonly GetParamVal = GetParamVal;
  readonly CheckRechargeGold = CheckRechargeGold;
  readonly CheckRechargeDiamond = CheckRechargeDiamond;
  readonly CheckRechargeSkillMoney = CheckRechargeSkillMoney;
  readonly CheckBuyAp = CheckBuyAp;
  readonly MessageBoxAward = MessageBoxAward;
  /**
   * Called through `g_game`, this static method gets the game object as `this`. It still works
   * because it names its classes instead of using `this`.
   */
  readonly GetAppStr = QGameChannel.GetAppStr;
  readonly OpenForum = OpenForum;
  readonly OpenCADPA = OpenCADPA;
  readonly OpenAgreement = OpenAgreement;
  readonly OpenPrivacyPolicy = OpenPrivacyPolicy;
  readonly OpenWebView = OpenWebView;
  readonly CheckForceFullScreen = CheckForceFullScreen;

  private _arr_game_resert: GameResertListener[] = [];

  constructor() {
    super();
    // The field initializers above have already run by now, so they cannot count on `g_game` being
    // this object. The calls below can.
    setGame(this);
    const store = this.storage_proxy;
    // Both branches end in the same `storage_proxy`; the web view that may lose its storage only
    // gets a decorator around it.
    g_game_setting.SetupStorageProxy(this.is_kolp_fix ? new CStorageCookieDecorator(store) : store);
    setTranslator(Application.Text);
    setChineseUnitsWhen(() => this.is_cn_strict);
    URichLabel.ImageNameFilter = inlineImagePath;
  }

  /**
   * Looked up through `mgr` at each read, because a restart replaces `mgr`. A copy kept by a
   * caller would belong to the previous run.
   */
  get prompt_func(): PromptFunc {
    return this.mgr.promptFunc;
  }

  get IsEnableForum(): boolean {
    return isForumOffered(this.mgr_role_info);
  }

  get IsEnableHelpshift(): boolean {
    return isHelpDeskOffered(this.mgr_role_info);
  }

  /**
   * Prepares one run. The data managers and settings come first, then the managers, and the base
   * class is called last, when all the fields hold objects of the new run.
   */
  override Initialize(): void {
    this.mgr = new GameDataManagers();
    // Overwrites the shortcuts of the previous run. Without this they would still lead to the old
    // data managers while `mgr` held the new ones.
    Object.assign(this, shortcutsOf(this.mgr));
    this._frame = 0;
    this.tools.Reset();
    this.setting = new QSetting();

    // A field changes only when its own line has run. Code that runs during an earlier line still
    // sees the manager of the previous run, or undefined at the first start.
    this.ui = this.AddManager(UIManager);
    this.ui_stack = this.AddManager(UIStack);
    this.ui_array = this.AddManager(UIArray);
    this.timer = this.AddManager(GameTimer);
    this.message_tip = this.AddManager(MessageTipManager);
    this.waitting_mask = this.AddManager(QWaitingMaskManager);
    this.zdb = this.AddManager(QZdbManager);
    this.message = this.AddManager(EventManager);
    this.state = this.AddManager(QGameStateManager);
    this.net = this.AddManager(QNetManager);
    this.language = this.AddManager(QLanguageManager);
    this.animation = this.AddManager(AnimationManager);
    this.match_camera = this.AddManager(MatchCameraManager);
    // Not registered through `AddManager`, so `Destroy` has to unload it by name.
    this.match_audios = new MatchAudios();
    this.schedule = this.AddManager(ScheduleManager);
    this.guideData = this.AddManager(MgrGuideData);

    // The settings say "on" and the engine says "muted", hence the negation: music switched on
    // gives `musicMuted` false.
    sound.musicMuted = !this.setting.GetMusicOn();
    sound.soundMuted = !this.setting.GetSoundOn();
    this.CheckForceFullScreen();
    super.Initialize();
  }

  /**
   * Compares with undefined alone, so a `guideExecute` of null would count as a running guide.
   */
  override IsGuideRunning(): boolean {
    return this.mgr_guide.guideExecute !== undefined;
  }

  /**
   * Launch is entered only from the gate's callback, so the client stays out of that state for as
   * long as the gate holds the callback back.
   */
  override OnInitializeCompleted(): void {
    afterVersionGate(() => this.state.Enter(EGameState.Launch));
  }

  /**
   * Needs an earlier `Initialize`, which makes `match_audios`. Listeners are told last and newest
   * first: after adding A, B and C, the order is C, B, A. `splice(0)` empties the list beforehand,
   * so a listener that adds itself again during its callback waits for the next restart instead of
   * being called in this loop.
   */
  override Destroy(): void {
    super.Destroy();
    sound.reset();
    this.match_audios.Unload();
    for (const listener of this._arr_game_resert.splice(0).reverse()) listener.OnGameResert();
  }

  /** Logs into a server of the list. The Enter state handles the reply, even if it is a refusal. */
  EnterGame(serverId: number): void {
    // Both events go out before the request, because for an unknown server id the callback below
    // runs at once, and the Enter state would otherwise begin before the progress is set to 0.
    this.message.Send(EGameEvent.LoginStepDesc, TR("Login_process10"));
    this.message.Send(EGameEvent.EnterGameProgress, 0);
    this.net.EnterGame(serverId, (reply, error) =>
      this.state.Enter(EGameState.Enter, reply, error),
    );
  }

  SubmitLoginGameRole(type: RoleReportType): void {
    reportRole(type, this.mgr_role_info);
  }

  /**
   * Takes undefined, so that a caller can pass an optional listener without a check. Duplicates
   * are kept: a listener added twice is told twice.
   */
  AddGameResert(listener: GameResertListener | undefined): void {
    if (listener) this._arr_game_resert.push(listener);
  }

  /**
   * Drops all entries of the listener, including duplicates. One that was never added changes
   * nothing.
   */
  RemoveGameResert(listener: GameResertListener): void {
    this._arr_game_resert = this._arr_game_resert.filter((it) => it !== listener);
  }
}
