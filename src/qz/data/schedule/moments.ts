import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import { EMailType, ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { seasonDayStart } from "../../tools/season";
import { ECycleSeatType } from "../training/cycleRules";

/** The data managers to reload, in this order. Empty entries are skipped. */
export type Old = readonly (DataManager | undefined | false)[];

/** How to check whether the server has finished processing a `Moment`, which may take a while. */
export interface News {
  from: DataManager;
  /** The seconds between two reloads of `from`, which go on until `isIn()` is true. */
  every: number;
  isIn(): boolean;
}

/** A point in time at which the server changes data by itself. */
export interface Moment {
  /**
   * When the moment next comes after `since`. `begun` is when the watch started: a moment that the
   * client may have missed by then counts as coming at `begun`.
   */
  next(since: number, begun: number): number | undefined;
  /**
   * Returns a way to check whether the server has processed the moment. Called before the moment
   * comes, if possible, so that the check can compare the new data with the old. Without a check,
   * `old()` is reloaded as soon as the moment has come.
   */
  news?(time: number): News | undefined;
  old(): Old;
}

const SOON = 5;
const LATER = 60;

/** The moments at which the client's data becomes stale. */
export const MOMENTS: readonly Moment[] = [
  // A match of the club begins.
  {
    next: (since) => g_game.mgr_schedule.GetNextTipOff(since),
    old: () => [g_game.mgr_schedule],
  },
  // A match of the club ends.
  {
    next: (since, begun) => g_game.mgr_schedule.GetNextEnd(since, begun, true),
    news: () => ({
      from: g_game.mgr_schedule.running,
      every: SOON,
      isIn: () => !g_game.mgr_schedule.IsMatchRunning(true),
    }),
    old() {
      g_game.message.Send(EGameEvent.CurMatchEndInToday);
      return results();
    },
  },
  // The last match of the round ends.
  {
    next: (since, begun) => g_game.mgr_schedule.GetNextEnd(since, begun),
    news: () => ({
      from: g_game.mgr_schedule.running,
      every: LATER,
      isIn: () => !g_game.mgr_schedule.IsMatchRunning(),
    }),
    old: results,
  },
  // A day of the season begins.
  {
    next: nextDay,
    old() {
      const { mgr_task, mgr_schedule, mgr_roster, mgr_finance, mgr_market } = g_game;
      const { mgr_physical_exchange, mgr_skill_money_exchange } = g_game;
      g_game.message.Send(EGameEvent.ActivityBetCrossDay);
      const hasMarket = mgr_market.draft.GetRookieInfo() !== undefined;
      return [
        mgr_task,
        mgr_schedule,
        mgr_roster,
        mgr_finance,
        mgr_finance.business_activity,
        hasMarket && mgr_market.full_sync,
        // The prices of energy and skill money rise with the day's purchases, so a new day resets
        // them.
        mgr_physical_exchange.today_buy_times > 0 && mgr_physical_exchange,
        mgr_skill_money_exchange.cur_cost > 0 && mgr_skill_money_exchange,
      ];
    },
  },
  // The server counts another day for the login gifts.
  {
    next: nextDay,
    news: () =>
      change(g_game.mgr_activity, () => {
        const login = g_game.mgr_activity.GetSevenDayLogin();
        return login.HasDaysToCome() ? login.GetLoginDay() : undefined;
      }),
    old: () => [],
  },
  // The players have had their cycle training.
  {
    next: (since) => g_game.mgr_schedule.GetTrainingTime(since),
    news: (time) =>
      change(g_game.mgr_player_training, () => {
        const { mgr_training, mgr_supporter } = g_game;
        // Paying members have extra seats. These stay taken when the membership ends, but nobody is
        // trained there any more.
        const isTraining = mgr_training
          .GetPeriodizationTrainingList()
          .some(
            (it) =>
              it.GetTrainingType() !== ECycleSeatType.Supporter || mgr_supporter.IsSupporter(time),
          );
        return isTraining ? mgr_training.GetLastCycleTrainTime() : undefined;
      }),
    old: () => [],
  },
  // The time in which a friendly can be arranged begins or ends.
  {
    next: (since) => g_game.mgr_schedule.GetNextFriendlyTurn(since),
    old: () => [g_game.mgr_schedule],
  },
  // The draft is held, an hour or so before its day ends.
  {
    next: nextDraft,
    old: () => [g_game.mgr_market.draft.GetRookieInfo() && g_game.mgr_market.full_sync],
  },
  // The auction of one of the club's players ends, perhaps without a buyer.
  {
    next: nextSaleEnd,
    old: () => [g_game.mgr_market.full_sync, g_game.mgr_roster],
  },
  // Players come back from a business activity.
  {
    next: (since, begun) => g_game.mgr_finance.business_activity.GetNextReturn(since, begun),
    news: () => ({
      from: g_game.mgr_finance.business_activity,
      every: SOON,
      isIn: () => !g_game.mgr_finance.business_activity.HasFinishedBusinessActivity(),
    }),
    old: () => [],
  },
  // Building work at the arena ends.
  {
    next: (since, begun) => g_game.mgr_finance.stadium.GetNextCompletion(since, begun),
    news: () => ({
      from: g_game.mgr_finance,
      every: SOON,
      isIn: () => !g_game.mgr_finance.stadium.is_upgrading,
    }),
    old: () => [],
  },
];

/**
 * Game events that report a change, with the data that each makes stale. The open screen is redrawn
 * even if nothing has to be reloaded.
 */
export const DEEDS: readonly [event: EGameEvent, old: () => Old][] = [
  // The squad, the waiting rookies, or a player's sale or injury has changed.
  [EGameEvent.GET_PLAYER_MANAGE_DATA, squad],
  // Training gains may have been collected. Missions count them, and cycle training lists those
  // that still wait.
  [EGameEvent.TrainingResultOpen, () => [g_game.mgr_task, g_game.mgr_player_training]],
  // The club has changed its name or logo, or the name of its arena.
  [EGameEvent.RoleNameUpdate, standings],
  [EGameEvent.RoleLogoUpdate, standings],
  [EGameEvent.TaskRenameArena, () => []],
];

/**
 * The data that a mail makes stale, by its type or sub-type. The change has already happened when
 * the mail arrives. Gold and diamonds are refreshed after any mail.
 */
export const MAILS: Partial<Record<EMailType | ENewsType, () => Old>> = {
  [EMailType.FriendlyMatch]: () => [g_game.mgr_schedule],
  [EMailType.Recharge]: () => [g_game.mgr_activity, g_game.mgr_new_team_gift_bag],
  [ENewsType.Draft_Report_Ready]: () => [g_game.mgr_roster],
  [ENewsType.Social_Invitation_Succeed]: () => [g_game.mgr_task],
  [EMailType.Union]: () => [g_game.mgr_union],
};

function squad(): Old {
  const { mgr_roster, mgr_training, mgr_player_summary, mgr_task } = g_game;
  return [mgr_roster, mgr_training, mgr_player_summary, mgr_task];
}

/** Data that contains the club's name or logo. */
function standings(): Old {
  const { mgr_schedule, mgr_roster, mgr_league_rank } = g_game;
  return [mgr_schedule, mgr_roster, mgr_league_rank.LeagueRank && mgr_league_rank];
}

/** The data that match results change, including the draws of the following rounds. */
function results(): Old {
  const { mgr_league_rank } = g_game;
  return [
    g_game.mgr_schedule,
    g_game.mgr_roster,
    g_game.mgr_player_training,
    g_game.mgr_player_summary,
    g_game.mgr_task,
    mgr_league_rank.LeagueRank && mgr_league_rank,
    g_game.mgr_finance.stadium,
  ];
}

function nextDay(since: number): number {
  const daysBegun = Math.floor((since - seasonDayStart(0)) / DNumberOfSecondsPerDay);
  return seasonDayStart(daysBegun + 1);
}

function nextDraft(since: number): number | undefined {
  const hour = DNumberOfSecondsPerDay - g_game.GetParamVal(ZParameterIndex.TLP_757);
  const day = g_game.mgr_schedule.GetLeagueG1DayByLimitTimeAndCol("DraftDay", since - hour);
  return day === undefined ? undefined : day + hour;
}

/**
 * When the next auction of one of the club's players ends. If an auction isn't loaded yet, as after
 * the sign-in, its end is unknown and counts as `begun`, when the watch started: the market is then
 * loaded.
 */
function nextSaleEnd(since: number, begun: number): number | undefined {
  const { mgr_roster, mgr_market } = g_game;
  const ends = mgr_roster
    .GetAllPlayerList()
    .filter((player) => player.playerInSell === 1)
    .map(({ playerId }) => mgr_market.FindSellPlayer(playerId)?.finishTime ?? begun);
  const coming = ends.filter((time) => time > since);
  return coming.length > 0 ? Math.min(...coming) : undefined;
}

/**
 * Waits until `figure()` returns another value than now. If it returns none now, there is nothing
 * to wait for.
 */
function change(from: DataManager, figure: () => number | undefined): News | undefined {
  const before = figure();
  return before === undefined ? undefined : { from, every: SOON, isIn: () => figure() !== before };
}
