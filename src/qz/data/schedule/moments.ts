import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { DAnHourTime, DNumberOfSecondsPerDay, SECONDS_PER_MINUTE } from "../../common/durations";
import { EMailType, ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { nextDayStart } from "../../tools/season";
import { ECycleSeatType } from "../training/cycleRules";

/** The data managers to reload, in this order. Empty entries are skipped. */
export type Old = readonly (DataManager | undefined | false)[];

/** A point in time at which the server changes data by itself. */
export interface Moment {
  /** When the moment next comes after `since`. */
  next(since: number): number | undefined;
  /** The data to reload when the moment comes, and again at each of `looks`. */
  old(): Old;
  /**
   * How many seconds after the moment to reload its data again. Set where the server may be late, and
   * the data doesn't show whether it was.
   */
  looks?: readonly number[];
}

/** A change that the server makes by itself, and that the client recognizes in its data. */
export interface Job {
  /** When the server should make each change that is pending. `begun` is when the watch started. */
  due(now: number, begun: number): readonly number[];
  /** The data to reload from the due time on, until it shows the change. */
  from(): Old;
  /** The least number of seconds between two such reloads. */
  every?: number;
  /** After how many seconds the reloads become rarer. */
  patience?: number;
  /** The data to reload once the change shows. The open screen is redrawn in any case. */
  old?(): Old;
}

const LOOKS = [5, 30, 120, 600];
const LAST_LOOK = 3600;
/** At midnight all clients ask at once, so this look comes some minutes later. */
const DAY_LOOKS = [360];
/** Nearly every match lasts at most this many seconds longer than the shortest. */
const LONGEST_OVERRUN = 1200;
/** How far a slow clock may lag behind the server's, in seconds. */
const SLOW_CLOCK = 10;

/** The moments at which the client's data becomes stale. */
export const MOMENTS: readonly Moment[] = [
  // A match of the club begins.
  {
    next: (since) => g_game.mgr_schedule.GetNextTipOff(since),
    old: () => [g_game.mgr_schedule],
  },
  // A match has ended. `JOBS` loads its result, but what follows from it may come later.
  {
    next: (since) => g_game.mgr_schedule.GetLastEnd(since),
    old: results,
    looks: LOOKS,
  },
  // The next round is drawn, perhaps long after the match.
  {
    next: (since) => g_game.mgr_schedule.GetLastEnd(since),
    old: () => [g_game.mgr_schedule],
    looks: [LAST_LOOK],
  },
  // A day of the season begins. The event for it is sent only once, although `looks` repeats the
  // reloads.
  {
    next: nextDayStart,
    old() {
      g_game.message.Send(EGameEvent.ActivityBetCrossDay);
      return [];
    },
  },
  {
    next: nextDayStart,
    old() {
      const { mgr_task, mgr_schedule, mgr_roster, mgr_finance, mgr_market } = g_game;
      const { mgr_physical_exchange, mgr_skill_money_exchange } = g_game;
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
    looks: DAY_LOOKS,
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
    looks: [...LOOKS, LAST_LOOK],
  },
];

/** The changes that the server makes by itself, and that show in the data. */
export const JOBS: readonly Job[] = [
  // A match of the club ends. The player may be waiting for its result, even if it lasts long.
  {
    due: () => g_game.mgr_schedule.GetExpectedEnds(true),
    from: () => [g_game.mgr_schedule.running],
    patience: DAnHourTime,
    old() {
      const isSeasonOver = g_game.GetServerTime() > g_game.mgr_role_info.curSessionFinishTime;
      if (!isSeasonOver) g_game.message.Send(EGameEvent.CurMatchEndInToday);
      return results();
    },
  },
  // The last match of the round ends.
  {
    due: () => g_game.mgr_schedule.GetExpectedEnds(),
    from: () => [g_game.mgr_schedule.running],
    every: SECONDS_PER_MINUTE,
    patience: LONGEST_OVERRUN,
    old: results,
  },
  // Another day counts for the login gifts.
  {
    due: loginDayDue,
    from: () => [g_game.mgr_activity],
  },
  // The players have had their cycle training.
  {
    due: trainingDue,
    from: () => [g_game.mgr_player_training],
  },
  // The auction of one of the club's players or rookies ends, perhaps without a buyer.
  {
    due: saleDue,
    from: () => [g_game.mgr_market.full_sync, g_game.mgr_roster],
  },
  // A business activity ends, which makes room for another offer.
  {
    due: () => g_game.mgr_finance.business_activity.GetEnds(),
    from: () => [g_game.mgr_finance.business_activity],
  },
  // Building work at the arena ends.
  {
    due: () => g_game.mgr_finance.stadium.GetCompletion(),
    from: () => [g_game.mgr_finance],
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
  // A challenge may have brought stars, which achievements count.
  [EGameEvent.ChallengeFinish, () => [g_game.mgr_task]],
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

function nextDraft(since: number): number | undefined {
  const hour = DNumberOfSecondsPerDay - g_game.GetParamVal(ZParameterIndex.TLP_757);
  const day = g_game.mgr_schedule.GetLeagueG1DayByLimitTimeAndCol("DraftDay", since - hour);
  return day === undefined ? undefined : day + hour;
}

/** Midnight, unless its login day has been counted. The sign-in counts for its own day. */
function loginDayDue(now: number, begun: number): number[] {
  const login = g_game.mgr_activity.GetSevenDayLogin();
  const midnight = nextDayStart(now - DNumberOfSecondsPerDay);
  const isCounted = midnight < begun || login.counted_at > midnight - SLOW_CLOCK;
  return isCounted || !login.HasDaysToCome() ? [] : [midnight];
}

/**
 * The last time for cycle training, unless its results are there or nobody was to be trained. The
 * sign-in loads older results.
 */
function trainingDue(now: number, begun: number): number[] {
  const { mgr_schedule, mgr_training, mgr_supporter } = g_game;
  const time = mgr_schedule.GetTrainingTime(now - DNumberOfSecondsPerDay) ?? Infinity;
  // Paying members have extra seats. These stay taken when the membership ends, but nobody is
  // trained there any more.
  const isTraining = mgr_training
    .GetPeriodizationTrainingList()
    .some(
      (it) => it.GetTrainingType() !== ECycleSeatType.Supporter || mgr_supporter.IsSupporter(time),
    );
  const hasResults = mgr_training.GetLastCycleTrainTime() > time - DAnHourTime;
  return isTraining && !hasResults && time > begun - DAnHourTime ? [time] : [];
}

/**
 * When the auctions of the club's players and rookies end. An unknown end counts as due, as after
 * the sign-in: the market is then loaded.
 */
function saleDue(): number[] {
  const { mgr_roster, mgr_market } = g_game;
  const players = mgr_roster.GetAllPlayerList().filter((player) => player.playerInSell === 1);
  const rookies = mgr_roster
    .GetRookieForSignList()
    .filter(({ ProtoPlayer }) => ProtoPlayer.IsInSell === 1);
  const ids = [
    ...players.map((player) => player.playerId),
    ...rookies.map(({ ProtoPlayer }) => ProtoPlayer.PlayerId),
  ];
  return ids.map((id) => mgr_market.GetSaleEnd(id) ?? 0);
}
