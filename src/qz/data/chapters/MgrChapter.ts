import { clock } from "../../../engine";
import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EStateCode } from "../../../net/gameReply";
import { ZParameterIndex } from "../../../parameter_def";
import { valuesOf } from "../../../proto/message";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  BoxScoreAllInfo,
  ChapterFinishInfo,
  PhysicalInfo,
  S2CChapterSweepResp,
  S2CFinishChapterBattleResp,
  S2CGetChapterFinishInfoResp,
  S2CH5GetMatchBoxScoreResp,
  S2CMessage,
  VideoMatchResult,
} from "../../../proto/msgprotoclass_qz";
import { isLike } from "../../../storage/isLike";
import { sumOf } from "../../../utils/numbers";
import { CBonusGroup } from "../../common/QBonusGroup";
import { EGameEvent } from "../../QGameEvent";
import { EGuideIndex } from "../guide/EGuideIndex";
import { RESULT_NOT_READY } from "../match/MgrGetBoxScore";
import { NO_MATCH } from "../roster/lineup";
import { ChapterProgress } from "./ChapterProgress";
import { sidesOf } from "./CLocalChallenge";
import { STARS_PER_STAGE } from "./challengeStars";
import { type Energy, energyAt, secondsToNextPoint } from "./energy";

export { SetChallengeStar } from "./SetChallengeStar";

const ENERGY_CHECK_MS = 1000;
const RESULT_POLL_MS = 5000;
/** If a result takes longer, not counting sleep, the home screen can offer it later. */
const LONGEST_WAIT_MS = 60_000;
/** A Cancel that comes sooner may have been meant for the home screen, and gives nothing up. */
const LEAST_THOUGHT_MS = 1500;
const CHALLENGE_EXPIRED = 6501;
const PENDING_MATCH_KEY = "not_finish_match";

/**
 * A match whose result is awaited. Once the introduction is over, it is stored, so that an
 * interruption does not lose it.
 */
export interface PendingChapterMatch {
  /**
   * The stage's id. A match against another club has no stage: this is then the opponent's logo,
   * which is saved with the result.
   */
  chapterId: number;
  randomSeed: number;
  matchId: string;
  isPvp: boolean;
  /** Whether the server has refused the report of the win once. */
  wasRefused?: boolean;
}

/** What a reported battle has earned, and the stage's star mask before the battle. */
export interface NewStarInfo {
  msg: S2CFinishChapterBattleResp;
  old_star: number;
}

/** An example for `isLike`: every stored match must have this form. */
const PENDING_MATCH: PendingChapterMatch = {
  chapterId: 0,
  randomSeed: 0,
  matchId: NO_MATCH,
  isPvp: false,
};

/** The chapter challenges: the energy, and a battle's way from its start to its reward. */
export class MgrChapter
  extends ChapterProgress
  implements DataManager<EnumCommandId.GetChapterFinishInfo>
{
  private _physical = 0;
  private _lastRestorePhysicalTime = 0;
  /**
   * This field and the next are the server's figures from the last battle started since the login.
   * Both are 0 if there was none.
   */
  private _last_challenge_time = 0;
  private _today_challenge_times = 0;
  /**
   * The matches that are not settled yet, in the order in which they are offered. Undefined until
   * read from storage.
   */
  private _pre_match_data?: PendingChapterMatch[];
  /** The match whose result is awaited now. `_wait_end` is when to give up waiting. */
  private _awaited?: PendingChapterMatch;
  private _wait_end = 0;

  get last_challenge_time(): number {
    return this._last_challenge_time;
  }

  get today_challenge_times(): number {
    return this._today_challenge_times;
  }

  InitFromMessage(stars: ChapterFinishInfo, physical: PhysicalInfo): void {
    this._TakeStars(stars);
    g_game.timer.Loop(ENERGY_CHECK_MS, this, this._AnnounceFullEnergy);
    this.UpdatePhysicalFromMessage(physical);
  }

  ReqData(): DataRequest<EnumCommandId.GetChapterFinishInfo> {
    return {
      sendCmd: EnumCommandId.GetChapterFinishInfo,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage(reply: S2CGetChapterFinishInfoResp): void {
    this.InitFromMessage(reply.ChapterFinishInfo, reply.PhysicalInfo);
  }

  /**
   * How many of today's battles are over: those begun, by the server's count, less those whose
   * result is still awaited. That count comes only when a battle is started, so this is 0 until the
   * first start after the login.
   */
  GetChallengeTimesInToday(): number {
    if (!g_game.tools.CheckTimeInTodayQuest(this._last_challenge_time)) return 0;
    const begun = new Set([...this._Pending(), this._awaited]);
    const unsettled = [...begun].filter((match) => match?.isPvp === false);
    return Math.max(0, this._today_challenge_times - unsettled.length);
  }

  // Energy

  UpdatePhysicalFromMessage({ Physical, LastRestorePhysicalTime }: PhysicalInfo): void {
    this._physical = Physical;
    this._lastRestorePhysicalTime = Number(LastRestorePhysicalTime);
    g_game.message.Send(EGameEvent.ChallengeRefreshPhysical);
  }

  GetCurAp(): number {
    return energyAt(g_game.GetServerTime(), this._Energy());
  }

  GetMaxAp(): number {
    return g_game.GetParamVal(ZParameterIndex.TLP_MAX_AP);
  }

  CalcNextRestoreTime(): number {
    return secondsToNextPoint(g_game.GetServerTime(), this._Energy());
  }

  private _Energy(): Energy {
    return {
      points: this._physical,
      restoredAt: this._lastRestorePhysicalTime,
      cap: this.GetMaxAp(),
      interval: g_game.GetParamVal(ZParameterIndex.TLP_AP_RESTORE_INTERVAL),
    };
  }

  /** Updates the red dot, since energy fills up without a reply from the server. */
  private _AnnounceFullEnergy(): void {
    if (this.GetCurAp() < this.GetMaxAp()) return;
    g_game.message.Send(EGameEvent.ChallengeRefreshPhysical);
  }

  // Playing a stage

  SendStartChapterBattle(stageId: number): void {
    if (g_game.ui.FindUI("UIMatch")?.IsOpen()) {
      Application.MessageBoxOk("", TR("matching_can_not_battle"));
      return;
    }
    const stage = g_game.zdb.challenge_bonus.GetData(stageId);
    if (!stage) return;
    if (!this.FindChallengeBattle(stageId)?.IsUnlocked()) {
      Application.MessageTip(TR("problem_stage_locked"));
      return;
    }
    if (!canAfford(stage.Para6)) return;

    const lineup = g_game.mgr_player_rosters.GetOrCreateChallengeRoster(stageId);
    const request = { ChapterId: stageId, ProtoRoster: lineup.GetNewProtoRoster() };
    g_game.net.SendHttpEx(EnumCommandId.H5StartChapterBattleUpdate, request, (reply) => {
      this.UpdatePhysicalFromMessage(reply.PhysicalInfo);
      this._last_challenge_time = reply.LastPlayTime;
      this._today_challenge_times = reply.TodayPlayTimes;
      g_game.message.Send(EGameEvent.ChallengeWaittingOpen);
      this.TimerSendGetMatchBoxScore({
        chapterId: reply.ChapterId,
        randomSeed: reply.RandomSeed,
        matchId: reply.VideoUnit.MatchId,
        isPvp: false,
      });
    });
  }

  /** Collects the rewards of a stage with all its stars, without playing it. */
  SendChapterSweep(stageId: number, count: number): void {
    const stage = g_game.zdb.challenge_bonus.GetData(stageId);
    if (count <= 0 || !stage) return;
    if (this.GetChallengeStarNum(stageId) < STARS_PER_STAGE) {
      Application.MessageTip(TR("problem_stage_stars"));
      return;
    }
    if (!canAfford(count * stage.Para6)) return;

    const request = { ChapterId: stageId, SweepNum: count };
    g_game.net.SendHttpEx(EnumCommandId.ChapterSweep, request, (reply) => {
      this._TakeRewards(reply);
      const rewards = CBonusGroup.NewBonusGroupByArrayProtoBonus(reply.BonusArray);
      g_game.MessageBoxAward(rewards.GetMessageBoxAwardParam());
      g_game.message.Send(EGameEvent.TaskFinishChllengeChapter, { finish_count: reply.SweepNum });
    });
  }

  // Awaiting the result

  /**
   * Awaits the result of this match only. The home screen offers those of other pending matches.
   */
  TimerSendGetMatchBoxScore(match: PendingChapterMatch, immediate = false): void {
    this._awaited = match;
    this._wait_end = clock.awake + LONGEST_WAIT_MS;
    // Puts this match last, so that the others are offered first if its result never arrives.
    this._StorePending([...this._PendingBeside(match), match]);
    if (immediate) this._SendGetMatchBoxScore(match);
    else this._AskSoon(match);
  }

  /** Offers the result of a match that was interrupted. */
  TryGetPreMatchResult(): void {
    const match = this._Pending().at(0);
    if (!remembersMatches() || this._awaited || !match) return;
    const shownAt = clock.awake;
    Application.MessageBoxOkCancel(
      "",
      TR("pvp_tip"),
      undefined,
      undefined,
      () => this.TimerSendGetMatchBoxScore(match, true),
      () => {
        if (clock.awake - shownAt >= LEAST_THOUGHT_MS) this._Settle(match);
      },
    );
  }

  private _Pending(): PendingChapterMatch[] {
    this._pre_match_data ??= [
      g_game.mgr_version_data.GetSeasonKeyJSON<unknown>(PENDING_MATCH_KEY, {}),
    ]
      .flat()
      .filter((match) => isLike(match, PENDING_MATCH));
    return this._pre_match_data;
  }

  private _PendingBeside({ matchId }: PendingChapterMatch): PendingChapterMatch[] {
    return this._Pending().filter((match) => match.matchId !== matchId);
  }

  private _Settle(match: PendingChapterMatch): void {
    this._StorePending(this._PendingBeside(match));
  }

  /**
   * Stores the pending matches. A single one is stored without a list, as in the old format, which
   * had room for only one.
   */
  private _StorePending(matches: PendingChapterMatch[]): void {
    if (!remembersMatches()) return;
    this._pre_match_data = matches;
    const stored = matches.length > 1 ? matches : (matches[0] ?? null);
    g_game.mgr_version_data.SaveSeasonKeyJSON(PENDING_MATCH_KEY, stored);
  }

  private _AskSoon(match: PendingChapterMatch): void {
    g_game.timer.Once(RESULT_POLL_MS, this, this._SendGetMatchBoxScore, [match]);
  }

  private _SendGetMatchBoxScore(match: PendingChapterMatch): void {
    g_game.net.SendHttpEx(
      EnumCommandId.H5GetMatchBoxScore,
      { MatchId: match.matchId, Type: 0 },
      (reply) => {
        if (match === this._awaited) this._OnH5GetMatchBoxScoreResp(match, reply);
      },
      (code, reply) => {
        if (match !== this._awaited) return;
        const mayWait = clock.awake < this._wait_end;
        if (code === RESULT_NOT_READY && mayWait) this._AskSoon(match);
        else this._GiveUpWaiting(match, reply);
      },
    );
  }

  private _OnH5GetMatchBoxScoreResp(match: PendingChapterMatch, reply: S2CH5GetMatchBoxScoreResp) {
    const { message, mgr_local_challenge } = g_game;
    message.Send(EGameEvent.ChallengeWaittingProgress, 1);
    const result = reply.VideoMatchResultArray.at(0);
    if (!result) {
      console.error("msg.VideoMatchResultArray.length == 0");
      this._EndWait(match);
      Application.MessageBoxOk("Oops!", TR("challenge_result_missing"));
      return;
    }
    if (isFirstBattle() || !(match.isPvp || isLost(result))) {
      this._Report(match, result);
      return;
    }

    this._Settle(match);
    this._EndWait(match);
    if (match.isPvp) {
      mgr_local_challenge.SaveMatchToLocal(result, String(match.chapterId));
      message.Send(EGameEvent.TaskFinishChllengeChapter);
      message.Send(EGameEvent.ChallengeResultOpen, result, undefined, true);
      return;
    }
    this._NameOpponent(result, match.chapterId);
    mgr_local_challenge.SaveChapterMatchToLocal(result, match.chapterId);
    message.Send(EGameEvent.TaskFinishChllengeChapter);
    message.Send(EGameEvent.ChallengeResultOpen, result, undefined, false);
    // The server may have taken the whole cost at the start, and gives most of it back.
    g_game.mgr_schedule.moments.Poll(this);
    const cost = g_game.GetParamVal(ZParameterIndex.TLP_AP_CHALLENGE_FAILED);
    Application.MessageBoxOk("", TR("challenge_failed_tip", cost));
  }

  /**
   * Reports the result to the server. The match stays pending after faults of the server and after
   * one refusal, which may pass, but not after a second, or if the server says that it is too late.
   */
  private _Report(match: PendingChapterMatch, result: VideoMatchResult): void {
    const { HomeBoxScoreAllInfo, AwayBoxScoreAllInfo } = result;
    g_game.net.SendHttpEx(
      EnumCommandId.FinishChapterBattle,
      {
        ChapterId: match.chapterId,
        RandomSeed: match.randomSeed,
        HomeBoxScoreAllInfo,
        AwayBoxScoreAllInfo,
        HomeAddPointType: { ObjN32Array: HomeBoxScoreAllInfo.AddPointTypeArray },
        AwayAddPointType: { ObjN32Array: AwayBoxScoreAllInfo.AddPointTypeArray },
      },
      (reply) => {
        this._Settle(match);
        this._EndWait(match);
        this._OnFinishChapterBattleResp(result, reply);
      },
      (code, reply) => {
        if (code !== EStateCode.Fault) {
          if (code === CHALLENGE_EXPIRED || match.wasRefused) this._Settle(match);
          match.wasRefused = true;
          this._StorePending(this._Pending());
        }
        this._GiveUpWaiting(match, reply);
      },
    );
  }

  private _OnFinishChapterBattleResp(result: VideoMatchResult, msg: S2CFinishChapterBattleResp) {
    const { message } = g_game;
    const stars: NewStarInfo = { msg, old_star: this.GetChallengeStarMask(msg.ChapterId) };
    this._mapFinish.set(msg.ChapterId, msg.ChapterStar | msg.HistoryMaxStar);
    message.Send(EGameEvent.TaskFinishChllengeChapter);
    this._TakeRewards(msg);
    this._NameOpponent(result, msg.ChapterId);
    g_game.mgr_local_challenge.SaveChapterMatchToLocal(result, msg.ChapterId);
    if (!isFirstBattle()) {
      message.Send(EGameEvent.ChallengeResultOpen, result, stars, true);
      return;
    }
    message.Send(EGameEvent.ChallengeWaittingClose);
    message.Send(EGameEvent.ChallengeViewClose);
    message.Send(EGameEvent.ChallengeClose);
    message.Send(EGameEvent.ChallengeResultShowTip, stars);
  }

  private _EndWait(match: PendingChapterMatch): void {
    if (match !== this._awaited) return;
    this._awaited = undefined;
    g_game.message.Send(EGameEvent.ChallengeWaittingClose);
  }

  private _GiveUpWaiting(match: PendingChapterMatch, reply: S2CMessage): void {
    this._EndWait(match);
    g_game.net.DefaultErrorFun(reply);
  }

  /** Names the stage's club in the user's language, which the server does not know. */
  private _NameOpponent(result: VideoMatchResult, stageId: number): void {
    const name = this.FindChallengeBattle(stageId)?.GetTeamName();
    if (name) sidesOf(result).opponent.BoxScoreTeam.BoxScorePlayer.Name = name;
  }

  private _TakeRewards(reply: S2CFinishChapterBattleResp | S2CChapterSweepResp): void {
    this.UpdatePhysicalFromMessage(reply.PhysicalInfo);
    g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond, reply.SkillMoney);
    g_game.mgr_material_list.InitFromMessage(reply.HaveMaterialList);
    g_game.message.Send(EGameEvent.ChallengeFinish, reply.ChapterId);
  }
}

/** Offers more energy when there is too little. */
function canAfford(energy: number): boolean {
  return energy <= 0 || g_game.CheckBuyAp(energy, TR("pve_level_no"), true);
}

/** Whether this is the introduction's battle, which is reported like a win whatever its score. */
function isFirstBattle(): boolean {
  return g_game.mgr_guide.IsStarted(EGuideIndex.WelcomeChallenge);
}

/**
 * Whether pending matches are stored, so that the home screen can offer their results later. Not
 * during the introduction, which such an offer would interrupt.
 */
function remembersMatches(): boolean {
  return g_game.mgr_guide.IsFinished(EGuideIndex.WelcomeLeague);
}

function isLost(result: VideoMatchResult): boolean {
  const { own, opponent } = sidesOf(result);
  const points = (side: BoxScoreAllInfo) => sumOf(valuesOf(side.QuarterScore.EveryQuarterArray));
  const isPlayers = own.BoxScoreTeam.BoxScorePlayer.RoleID === g_game.mgr_role_info.role_id;
  return isPlayers && points(own) < points(opponent);
}
