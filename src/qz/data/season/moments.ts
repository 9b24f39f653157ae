import type { DataManager } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { DNumberOfSecondsPerDay, SECONDS_PER_MINUTE } from "../../common/durations";
import { EMailType, ENewsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { nextDayStart } from "../../tools/season";

/** The data managers to reload, in this order. Empty entries are skipped. */
export type Stale = readonly (DataManager | undefined | false)[];

/** A point in time at which the server changes data by itself. */
export interface Moment {
  /** When the moment next comes after `since`. */
  next(since: number): number | undefined;
  /**
   * The data to reload when the moment comes, and a few times after it, as the server may be late. The
   * open screen is redrawn in any case.
   */
  stale(): Stale;
  /** Set if the server can't be late, so that one reload will do. */
  isPunctual?: true;
}

/** The moments at which the client's data becomes stale. */
export const MOMENTS: readonly Moment[] = [
  // What the screens show depends on the time, such as which buttons are locked. Matches begin on the
  // minute, and count as running from the second after that.
  {
    next: (since) => nextMinute(since - 1) + 1,
    stale: () => [],
    isPunctual: true,
  },
  // A match of the club begins.
  {
    next(since) {
      const start = g_game.mgr_schedule.GetNextTipOff(since - 1);
      return start && start + 1;
    },
    stale: () => [g_game.mgr_schedule],
    isPunctual: true,
  },
  // A match has ended. The results change much else, such as the draws of the following rounds.
  {
    next: (since) => g_game.mgr_schedule.GetLastEnd(since),
    stale: () => [
      g_game.mgr_schedule,
      g_game.mgr_roster,
      g_game.mgr_player_training,
      g_game.mgr_player_summary,
      g_game.mgr_task,
      g_game.mgr_league_rank.LeagueRank && g_game.mgr_league_rank,
      g_game.mgr_finance.stadium,
    ],
  },
  // A day of the season begins.
  {
    next: nextDayStart,
    stale() {
      g_game.message.Send(EGameEvent.ActivityBetCrossDay);
      return [];
    },
    isPunctual: true,
  },
  {
    next: nextDayStart,
    stale() {
      const { mgr_task, mgr_schedule, mgr_roster, mgr_finance, mgr_market, mgr_activity } = g_game;
      const { mgr_physical_exchange, mgr_skill_money_exchange } = g_game;
      const hasMarket = mgr_market.draft.GetRookieInfo() !== undefined;
      return [
        mgr_task,
        mgr_schedule,
        mgr_roster,
        mgr_finance,
        mgr_finance.business_activity,
        hasMarket && mgr_market.full_sync,
        // Another day counts for the login gifts.
        mgr_activity.GetSevenDayLogin().HasDaysToCome() && mgr_activity,
        // The prices of energy and skill money rise with the day's purchases, so a new day resets
        // them.
        mgr_physical_exchange.today_buy_times > 0 && mgr_physical_exchange,
        mgr_skill_money_exchange.cur_cost > 0 && mgr_skill_money_exchange,
      ];
    },
  },
  // The time in which a friendly can be arranged begins or ends.
  {
    next: (since) => g_game.mgr_schedule.GetNextFriendlyTurn(since),
    stale: () => [g_game.mgr_schedule],
  },
  // The players have their cycle training.
  {
    next: (since) => g_game.mgr_schedule.GetTrainingTime(since),
    stale: () => [g_game.mgr_player_training],
  },
  // The draft is held, an hour or so before its day ends.
  {
    next: nextDraft,
    stale: () => [g_game.mgr_market.draft.GetRookieInfo() && g_game.mgr_market.full_sync],
  },
  // The auction of one of the club's players or rookies ends, perhaps without a buyer.
  {
    next: nextSaleEnd,
    stale: () => [g_game.mgr_market.full_sync, g_game.mgr_roster],
  },
  // A business activity ends, which makes room for another offer.
  {
    next: (since) => earliest(g_game.mgr_finance.business_activity.GetEnds(), since),
    stale: () => [g_game.mgr_finance.business_activity],
  },
  // Building work at the arena ends.
  {
    next: (since) => earliest(g_game.mgr_finance.stadium.GetCompletion(), since),
    stale: () => [g_game.mgr_finance],
  },
];

/**
 * Game events that report a change, with the data that each makes stale. The open screen is redrawn
 * even if nothing has to be reloaded.
 */
export const DEEDS: readonly [event: EGameEvent, stale: () => Stale][] = [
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
export const MAILS: Partial<Record<EMailType | ENewsType, () => Stale>> = {
  [EMailType.FriendlyMatch]: () => [g_game.mgr_schedule],
  [EMailType.Recharge]: () => [g_game.mgr_activity, g_game.mgr_new_team_gift_bag],
  [ENewsType.Draft_Report_Ready]: () => [g_game.mgr_roster],
  [ENewsType.Social_Invitation_Succeed]: () => [g_game.mgr_task],
  [EMailType.Union]: () => [g_game.mgr_union],
};

function squad(): Stale {
  const { mgr_roster, mgr_training, mgr_player_summary, mgr_task } = g_game;
  return [mgr_roster, mgr_training, mgr_player_summary, mgr_task];
}

/** Data that contains the club's name or logo. */
function standings(): Stale {
  const { mgr_schedule, mgr_roster, mgr_league_rank } = g_game;
  return [mgr_schedule, mgr_roster, mgr_league_rank.LeagueRank && mgr_league_rank];
}

function nextDraft(since: number): number | undefined {
  const hour = DNumberOfSecondsPerDay - g_game.GetParamVal(ZParameterIndex.TLP_757);
  const day = g_game.mgr_schedule.GetLeagueG1DayByLimitTimeAndCol("DraftDay", since - hour);
  return day === undefined ? undefined : day + hour;
}

/**
 * When the next auction of one of the club's players or rookies ends. If that is unknown or past, he
 * is looked for again and again until he is back or sold.
 */
function nextSaleEnd(since: number): number | undefined {
  const { mgr_roster, mgr_market } = g_game;
  const players = mgr_roster.GetAllPlayerList().filter((player) => player.playerInSell === 1);
  const rookies = mgr_roster
    .GetRookieForSignList()
    .filter(({ ProtoPlayer }) => ProtoPlayer.IsInSell === 1);
  const ids = [
    ...players.map((player) => player.playerId),
    ...rookies.map(({ ProtoPlayer }) => ProtoPlayer.PlayerId),
  ];
  const ends = ids.map((id) => mgr_market.GetSaleEnd(id) ?? 0);
  return earliest(
    ends.map((end) => (end > since ? end : nextMinute(since))),
    since,
  );
}

function nextMinute(since: number): number {
  return (Math.floor(since / SECONDS_PER_MINUTE) + 1) * SECONDS_PER_MINUTE;
}

export function earliest(times: readonly number[], since: number): number | undefined {
  const coming = times.filter((time) => time > since);
  return coming.length > 0 ? Math.min(...coming) : undefined;
}
