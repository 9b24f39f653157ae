import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { hasCome } from "../../common/durations";
import {
  EBetDayType,
  EMatchType,
  EQuest,
  ERemind,
  ETaskState,
  ETaskType,
  EUnlockFunction,
} from "../../QGameEnum";
import { nextDayStart, seasonDayStart } from "../../tools/season";
import { CanPlayerOneClickUpgrade } from "../medals/medalChecks";
import type { CTaskData } from "../missions/CTaskData";
import { FREE_CYCLE_SEATS } from "../training/cycleRules";
import { remind } from "./reminders";
import { SeenMarks } from "./SeenMarks";

const LAST_DAY = 21;
const BETTING_DAYS = [EBetDayType.LeagueGuessing, EBetDayType.CupGuessing];

/** `g_game.prompt_func`: conditions of red dots, and the marks of what has been seen. */
export class PromptFunc extends SeenMarks {
  // The arena and business

  CheckArenaInToday(): boolean {
    const opened = this._arena_opened;
    return opened === "never" || (opened === "earlier" && this.CheckArena());
  }

  /**
   * Whether to suggest an arena upgrade: at some levels always, at others after a sold-out match.
   * False while no upgrade is possible.
   */
  CheckArena(): boolean {
    const { stadium } = g_game.mgr_finance;
    if (stadium.level === 0 || stadium.is_upgrading || !stadium.CheckStadiumLevelUp().result)
      return false;
    return stadium.cur_notify_count === 1 || stadium.LastSaleReportHaveFullSeat();
  }

  CheckBusinessActivity(): boolean {
    const { business_activity } = g_game.mgr_finance;
    return (
      business_activity.is_have_business_time && !business_activity.HasPlayingBusinessActivity()
    );
  }

  // Unions

  CheckUnionOpenTimeInToday(): boolean {
    return this._union_opened !== "today";
  }

  CheckUnionMainShow(): boolean {
    const { mgr_union } = g_game;
    return mgr_union.has_joined_union
      ? mgr_union.HasUnprocessedApplicationsInSelfUnion()
      : this.CheckUnionOpenTimeInToday();
  }

  // Competitions

  CheckLastMatchPromptStatus(): boolean {
    return this._IsMatchUnseen("schedule_match_last") && hasPostSeason();
  }

  CheckCupMatchPromptStatus(): boolean {
    return this._IsMatchUnseen("schedule_match_cup") && g_game.mgr_schedule.CheckCupMatchShow();
  }

  CheckNationalCupMatchStatus(): boolean {
    return this._IsMatchUnseen("schedule_match_national_cup") && hasNationalGroups();
  }

  CheckDate(): boolean {
    return g_game.mgr_schedule.CheckCupMatchShow() || hasPostSeason();
  }

  CheckFriendlyNotSetMatch(): boolean {
    return g_game.mgr_schedule
      .GetSelfScheduleMatch()
      .some(({ type }) => type === EMatchType.FRIENDLY_MATCH_NO_SET);
  }

  // Rookies and the draft

  CheckMarketCompus(): boolean {
    const rookies = g_game.mgr_roster.GetRookieForSignList();
    return rookies.length > 0 && rookies.every(({ ProtoPlayer }) => ProtoPlayer.IsInSell !== 1);
  }

  CheckCompusTime(): boolean {
    return g_game.mgr_roster
      .GetRookieForSignList()
      .some(({ ExpiredTime }) => !hasCome(ExpiredTime));
  }

  CheckIsDraftDay(): boolean {
    return (
      g_game.zdb.league_schedule_g1.GetRowData(g_game.tools.GetDayOfSeason() - 1)?.DraftDay === 1
    );
  }

  /** Whether scouting is still of use today. */
  CheckDraftDay(): boolean {
    const isSeason = hasCome(seasonDayStart(0));
    if (!isSeason || hasCome(seasonDayStart(LAST_DAY - 1))) return false;
    const closing = nextDayStart() - g_game.GetParamVal(ZParameterIndex.TLP_757);
    return !(this.CheckIsDraftDay() && hasCome(closing + 1));
  }

  CheckDraft(): boolean {
    return isMissionOpen(EQuest.ScoutRookie);
  }

  // The squad and its training

  CheckTeamManager(): boolean {
    return isMissionOpen(EQuest.Tactic);
  }

  CheckTeamManagerToday(): boolean {
    const opened = this._players_opened;
    return opened === "never" || (opened === "earlier" && this.CheckBasicMedalInAllPlayer());
  }

  CheckBasicMedalInAllPlayer(): boolean {
    return g_game.mgr_roster.GetShowPlayerIdList().some((id) => CanPlayerOneClickUpgrade(id));
  }

  /** Whether cycle training is unlocked, and has a free seat and a player for it. */
  CheckVideo(): boolean {
    const { mgr_training, mgr_role_info, mgr_supporter } = g_game;
    if (!mgr_role_info.IsUnlocked(EUnlockFunction.CycleTrainingTab)) return false;
    const hasSeat = mgr_supporter.IsSupporter() || mgr_training.GetCycSeats() < FREE_CYCLE_SEATS;
    return hasSeat && mgr_training.GetUnTrainList().length > 0;
  }

  /** Whether a player who isn't injured has no subject for his daily training. */
  CheckUsuslly(): boolean {
    return g_game.mgr_training.IsCanArrangeUsuallyPlayer();
  }

  // Missions and achievements

  CheckAchievement(): boolean {
    return g_game.mgr_task.GetReceivableTasksArray().some(isAchievement);
  }

  /**
   * Whether the reward of a mission or a season target can be collected. Also tells the reminder
   * box whether the day's mission calls for a friendly to be arranged.
   */
  CheckQuest(): boolean {
    const isDue = isMissionOpen(EQuest.ArrangeFriendlyMatch) && this.CheckFriendlyNotSetMatch();
    remind(ERemind.NewFriendlyMatch, isDue);
    return !g_game.mgr_task.GetReceivableTasksArray().every(isAchievement);
  }

  // Activities

  CheckActivityPromptStatus(): boolean {
    return true;
  }

  CheckBetActivityPromptStatus(): boolean {
    const { mgr_activity, mgr_activity_bet } = g_game;
    const mayBet =
      BETTING_DAYS.includes(mgr_activity_bet.bet_data.today) &&
      !mgr_activity.GetSevenDayLogin().HasDaysToCome();
    return remind(ERemind.NewGuessing, mayBet && this._bets_opened !== "today");
  }

  CheckSevenDayLogin(): boolean {
    const login = g_game.mgr_activity.GetSevenDayLogin();
    return login.IsLegalActivity() && login.IsCountGetAward();
  }
}

export function hasPostSeason(): boolean {
  return [EMatchType.PLAY_OFFS, EMatchType.KNOCKOUT].some((type) =>
    g_game.mgr_schedule.CheckHaveTypeMatch(type),
  );
}

export function hasNationalGroups(): boolean {
  return g_game.mgr_schedule.CheckHaveTypeMatch(EMatchType.COUNTRY_CUP_GROUP);
}

function isAchievement(task: CTaskData): boolean {
  return task.GetTaskType() === ETaskType.Achievement;
}

function isMissionOpen(mission: EQuest): boolean {
  return g_game.mgr_task.GetTaskDataByTypeAndId(mission)?.state === ETaskState.NotFinish;
}
