import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import { EGameEvent } from "../../QGameEvent";
import { seasonDayStart } from "../../tools/season";

/** What tells that the server is through with a moment, which may take it a while. */
interface News {
  from: DataManager;
  /** How often it is asked for, in seconds. */
  every: number;
  isIn(): boolean;
}

/** Something that the server settles by itself. */
export interface Moment {
  /** When it first comes after a time. `begun` is the time of the sign-in. */
  next(since: number, begun: number): number | undefined;
  /** Asked as it comes. Without news to wait for, what is old can be read again at once. */
  news?(): News | undefined;
  /** What it makes old, in the order in which that is read again. */
  old(): readonly (DataManager | undefined | false)[];
}

const SOON = 5;
const LATER = 60;

/**
 * The moments from which on the client's data are old. What a screen asks for as it opens need be
 * here only for as long as that screen is open.
 */
export const MOMENTS: readonly Moment[] = [
  // A match of the club begins.
  {
    next: (since) => g_game.mgr_schedule.GetNextTipOff(since),
    old: () => [g_game.mgr_schedule],
  },
  // It ends.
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
      g_game.message.Send(EGameEvent.ActivityBetCrossDay);
      const hasMarket = mgr_market.draft.GetRookieInfo() !== undefined;
      return [
        mgr_task,
        mgr_schedule,
        mgr_roster,
        mgr_finance,
        mgr_finance.business_activity,
        hasMarket && mgr_market,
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
    news: () =>
      change(g_game.mgr_player_training, () => {
        const { mgr_training } = g_game;
        const isTraining = mgr_training.GetPeriodizationTrainingList().length > 0;
        return isTraining ? mgr_training.GetLastCycleTrainTime() : undefined;
      }),
    old: () => [],
  },
  // A friendly can be arranged from now on, or no longer.
  {
    next: (since) => g_game.mgr_schedule.GetNextFriendlyTurn(since),
    old: () => [g_game.mgr_schedule],
  },
  // The draft is held, an hour or so before its day ends.
  {
    next(since) {
      const untilDayEnds = g_game.GetParamVal(ZParameterIndex.TLP_757);
      const lead = DNumberOfSecondsPerDay - untilDayEnds;
      const day = g_game.mgr_schedule.GetLeagueG1DayByLimitTimeAndCol("DraftDay", since - lead);
      return day === undefined ? undefined : day + lead;
    },
    old: () => [g_game.mgr_market.draft.GetRookieInfo() && g_game.mgr_market],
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
  // The works at the arena end.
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

/** All that matches change, the draws of the rounds that follow among it. */
function results(): ReturnType<Moment["old"]> {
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

/** Waits for a figure that the server changes. While there is none, nothing is going to come. */
function change(from: DataManager, figure: () => number | undefined): News | undefined {
  const before = figure();
  return before === undefined ? undefined : { from, every: SOON, isIn: () => figure() !== before };
}
