import { EGameBaseEvent } from "../../../game/GameBaseEvent";
import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { Guide } from "../../../proto/msgprotoclass_qz";
import { EGameEvent } from "../../QGameEvent";
import { EGuideIndex } from "./EGuideIndex";
import { GuideInfo } from "./GuideInfo";
import type { GuideRecord } from "./GuideRecord";
import { idsIn, SET_ONLY_WORDS, withFlags } from "./guideWords";

const NO_GIFT = -1;
const HOME_SCREEN = "UIMain";
/**
 * The setting for the step at which the user has met an obstacle (see `NoteObstacle`). It has to
 * survive a restart, as the obstacle may be a lost connection, which restarts the game.
 */
const OBSTACLE_SETTING = "obstacle";
/** The flags of finished guides, kept on the device until the server has saved them. */
const UNSAVED_SETTING = "unsaved";

/**
 * Decides which guides listen to events, lets one of them execute at a time, and has the server
 * remember the finished ones. The forced guides listen one after another, and the others only once
 * no forced guide is left.
 */
export class MgrGuide {
  /** With the guide switched off, every feature is unlocked. */
  readonly isEnabled: boolean = true;
  guideExecute: GuideInfo | undefined;

  /** The guides that were unfinished at login. */
  private readonly _tbl_guide = new Map<number, GuideInfo>();
  /**
   * The finished guides and the recorded flags, by id (see `EGuideIndex`). Only the flags of the
   * season gift are ever false.
   */
  private readonly _tbl_guide_finished = new Map<number, boolean>();
  private _tbl_all_guidance: number[] = [];
  private maxHttpGuideId = -1;
  private guideForceLast = 0;
  /** The forced guide armed last. It is never cleared. */
  private guideForceCurrent: number | undefined;
  private guideTriggerReg = false;
  /** Whether the user has touched what the executing guide lights. */
  private _isTouched = false;

  InitFromMessage(reply: { Guide: Guide }): void {
    this.UpdateFromMessage(reply);
    this._InitGuideState();
  }

  UpdateFromMessage(reply: { Guide: Guide }): void {
    this.UpdateGuidance(reply.Guide);
  }

  UpdateGuidance(guide: Guide): void {
    this._tbl_all_guidance = valuesOf(guide.ObjN32Array);
  }

  /** Guides with an id below `forcedLimit` are the forced ones. */
  SetupGuideData(table: readonly GuideRecord[], forcedLimit: number): void {
    if (!this.isEnabled) return;
    this.guideForceLast = forcedLimit;
    for (const record of table) this._SetupGuideInfo(record);
    g_game.message.On(EGameBaseEvent.MessageBoxClose, this, this._OnMessageBox);
    // A user who starts another mission no longer follows the current guide.
    g_game.message.On(EGameEvent.GuidTaskStart, this, this.FinishCurGuide);
    this._PrepareNextGuide();
  }

  /**
   * Whether the guide is finished, or the club is too old for it. For the id of a flag (see
   * `EGuideIndex`), whether the flag is recorded, even if as false.
   */
  IsFinished(id: number): boolean {
    return this._tbl_guide_finished.has(id) || isLeftOut(id);
  }

  /** Whether that guide is the executing one and, when a step is given, stands at that step. */
  IsStarted(id: number, step?: number): boolean {
    const guide = this.guideExecute;
    return guide?.GetID() === id && (step === undefined || guide.stepIndex === step);
  }

  FinishGuide(id: number): void {
    const guide = this._tbl_guide.get(id);
    if (guide) this.TryFinish(guide);
  }

  FinishCurGuide(): void {
    if (this.guideExecute) this.TryFinish(this.guideExecute);
  }

  /** Call when the user does what the guide asks. The next error then counts as the result. */
  NoteTouch(): void {
    this._isTouched = this.guideExecute !== undefined;
  }

  /**
   * Call when what the guide asked for has failed, or the user has declined it. The guide shows
   * the step once more. The second time, or if the step cannot be repeated, the guide ends, so that
   * the user isn't stuck in it.
   */
  NoteObstacle(): void {
    const guide = this.guideExecute;
    if (!guide || !this._isTouched) return;
    this._isTouched = false;
    if (guide.cannotRepeatStep || this.GetSetting(OBSTACLE_SETTING) === guide.place) {
      this.TryFinish(guide);
    } else {
      this.SetSetting(OBSTACLE_SETTING, guide.place);
      guide.Remind();
    }
  }

  /** Records a flag. Returns false, and saves nothing, if the flag is recorded already. */
  TryFinishByOther(id: number): boolean {
    if (this.IsFinished(id)) return false;
    this._tbl_guide_finished.set(id, true);
    this.SendSynSchedule();
    return true;
  }

  /** Forgets which season gift was chosen. */
  InitCurSeasonGiftZDBId(done?: () => void): void {
    this.TrySaveSeasonGiftZDBId(NO_GIFT, done);
  }

  TrySaveSeasonGiftZDBId(index: number, done?: () => void): void {
    const { SeasonGiftBagSelectIdStart: first, SeasonGiftBagSelectIdEnd: end } = EGuideIndex;
    for (let id = first; id < end; id++) this._tbl_guide_finished.set(id, id - first === index);
    this.SendSynSchedule(done);
  }

  /**
   * Saves every flag, so that a save also makes up for an earlier one that failed. Runs in the
   * background unless `done` waits for it.
   */
  SendSynSchedule(done?: () => void): void {
    const words = withFlags(this._tbl_all_guidance, this._tbl_guide_finished, this.maxHttpGuideId);
    this._tbl_all_guidance = words;
    const unsaved = words.slice(0, SET_ONLY_WORDS).join();
    this.SetSetting(UNSAVED_SETTING, unsaved);
    const request = { TeamId: g_game.mgr_role_info.role_id, Guide: { ObjN32Array: words } };
    g_game.net.SendHttpExNoMaskIf(!done, EnumCommandId.SetGuide, request, (reply) => {
      // If a later save is still unanswered, its flags have to stay.
      if (this.GetSetting(UNSAVED_SETTING) === unsaved) this.SetSetting(UNSAVED_SETTING, undefined);
      this.UpdateFromMessage(reply);
      done?.();
    });
  }

  /** A text that the guides keep on this device, for this club. */
  GetSetting(name: string): string | undefined {
    return g_game.storage_proxy.GetRawItem(settingKey(name));
  }

  SetSetting(name: string, value: string | undefined): void {
    g_game.storage_proxy.SetRawItem(settingKey(name), value);
  }

  /**
   * Begins the guide's current step. Returns false while another guide is executing: `guide` then
   * waits for its next begin event.
   */
  TryExecute(guide: GuideInfo): boolean {
    if (this._IsBusyWithOther(guide)) return false;
    this.guideExecute = guide;
    this._ForgetObstacle(guide);
    guide.Execute();
    return true;
  }

  TryFinish(guide: GuideInfo): boolean {
    const id = guide.GetID();
    const isItsTurn = guide === this.guideExecute || (this.guideForceCurrent ?? id) === id;
    if (guide.finished || !isItsTurn) return false;
    // The event closes the overlays, so it isn't sent while another guide uses them.
    if (!this._IsBusyWithOther(guide)) {
      g_game.message.Send(EGameEvent.GuideInfoStepFinished, id);
      this.guideExecute = undefined;
      this._isTouched = false;
    }
    this._ForgetObstacle(guide);
    if (guide.info.isNotHttp) {
      if (guide.info.steps.length > 0) guide.Prepare();
      return true;
    }
    guide.Finish();
    this._tbl_guide_finished.set(id, true);
    this.SendSynSchedule();
    if (id <= this.guideForceLast) {
      this._PrepareNextGuide();
      if (!this.guideTriggerReg) g_game.timer.FrameLoop(1, this, this._LeadOn);
    }
    return true;
  }

  TryCancel(guide: GuideInfo): boolean {
    if (guide !== this.guideExecute) return false;
    this.guideExecute = undefined;
    g_game.message.Send(EGameEvent.GuideInfoCanceled, guide.GetID());
    guide.Cancel();
    return true;
  }

  private _InitGuideState(): void {
    const unsaved = this.GetSetting(UNSAVED_SETTING)?.split(",").map(Number) ?? [];
    for (const id of [...idsIn(unsaved), ...idsIn(this._tbl_all_guidance)])
      this._tbl_guide_finished.set(id, true);
  }

  /**
   * A message box that closes without a yes, such as an error or a declined question, counts as an
   * obstacle, unless the guide itself waits for a box to close.
   */
  private _OnMessageBox(hasAgreed: boolean): void {
    if (!hasAgreed && !this.guideExecute?.Awaits(EGameBaseEvent.MessageBoxClose))
      this.NoteObstacle();
  }

  private _ForgetObstacle(guide: GuideInfo): void {
    if (this.GetSetting(OBSTACLE_SETTING) === guide.place)
      this.SetSetting(OBSTACLE_SETTING, undefined);
  }

  /**
   * Begins the next forced guide once the user is on the home screen, unless an event has already
   * begun it. If the previous guide has ended early, that event may never come.
   */
  private _LeadOn(): void {
    const isHome = g_game.ui_array.TopUI()?.name === HOME_SCREEN;
    if (!this.guideExecute && !isHome) return;
    g_game.timer.Clear(this, this._LeadOn);
    if (!this.guideExecute) g_game.message.Send(EGameEvent.GuidSystemStart);
  }

  private _IsBusyWithOther(guide: GuideInfo): boolean {
    return this.guideExecute !== undefined && this.guideExecute !== guide;
  }

  private _SetupGuideInfo(record: GuideRecord): void {
    if (this._tbl_guide.has(record.id)) {
      console.error("Has exist guide!!");
      return;
    }
    if (this.IsFinished(record.id)) return;
    this._tbl_guide.set(record.id, new GuideInfo(record, this));
    if (!record.isNotHttp) this.maxHttpGuideId = Math.max(this.maxHttpGuideId, record.id);
  }

  /**
   * Arms the next forced guide. Once none is left, arms all the others in the order of their ids,
   * so that an event they share reaches the lowest id first.
   */
  private _PrepareNextGuide(): void {
    const waiting = [...this._tbl_guide.values()]
      .filter((guide) => !this.IsFinished(guide.GetID()))
      .sort((a, b) => a.GetID() - b.GetID());
    const forced = waiting.find((guide) => guide.GetID() < this.guideForceLast);
    if (forced) {
      this.guideForceCurrent = forced.GetID();
      forced.Prepare();
    } else this._PrepareStandaloneGuide(waiting);
  }

  /** Arms the guides that aren't forced, once after each login. */
  private _PrepareStandaloneGuide(waiting: readonly GuideInfo[]): void {
    if (this.guideTriggerReg) return;
    this.guideTriggerReg = true;
    for (const guide of waiting) guide.Prepare();
  }
}

/** An old club gets only the first guide of the introduction, in which it chooses its name. */
function isLeftOut(id: number): boolean {
  const { WelcomeRename, WelcomeLeague } = EGuideIndex;
  return id > WelcomeRename && id <= WelcomeLeague && !g_game.guide.CheckNewVersion();
}

function settingKey(name: string): string {
  return `guide_info${g_game.mgr_role_info.role_id}${name}`;
}
