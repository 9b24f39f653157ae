import { EBetDayType, EMatchType, EScheduleCenterType } from "../../src/qz/QGameEnum";
import {
  CUP_DAYS,
  DAY,
  DRAFT_DAYS,
  FRIENDLY_DAYS,
  fixtures,
  HOUR,
  LEAGUE_CLUBS,
  LEAGUE_ROUNDS,
  MINUTE,
  PLAY_OFF_DAYS,
  SEASON_DAYS,
  TRAINING_DAYS,
} from "../facts/season";
import { numbered, type RowSource, range, tables } from "./lib/tables";

/** The calendar's own numbering, which differs from `EMatchType`. */
const DayKind = { Rest: 0, League: 1, PlayOffs: 2 } as const;

const MAINTENANCE_TIME = 4 * HOUR;
const SETTLE_TIME = 12 * HOUR;
const FRIENDLY_TIP_OFF = 12 * HOUR;
/** Only the last rounds of the cup are bet on. */
const CUP_BETTING_DAYS = CUP_DAYS.slice(-3).map((day) => day - 1);
const LARGE_LEAGUE_CLUBS = 16;
const NATIONAL_CUP_ROUNDS = 4;

/** `Team1` is at home to `Team2`, `Team3` to `Team4`, and so on. */
function teamColumns(clubs: number, round: number) {
  const order = fixtures(clubs, round).flat();
  return Object.fromEntries(order.map((club, index) => [`Team${index + 1}`, club]));
}

function matchesOn(day: number): RowSource<"league_schedule_g1"> {
  if (day <= LEAGUE_ROUNDS) {
    return { GameType: DayKind.League, Round: day, ...teamColumns(LEAGUE_CLUBS, day) };
  }
  if (PLAY_OFF_DAYS.includes(day))
    return { GameType: DayKind.PlayOffs, Round: day - LEAGUE_ROUNDS };
  return { GameType: DayKind.Rest };
}

/** Bets are placed on one day for the matches of the next. */
function bettingOn(day: number): EBetDayType {
  if (day > LEAGUE_ROUNDS + 1) return EBetDayType.Rest;
  if (day > LEAGUE_ROUNDS) return EBetDayType.Settlement;
  if (day % 2 === 0) return EBetDayType.Live;
  return CUP_BETTING_DAYS.includes(day) ? EBetDayType.CupGuessing : EBetDayType.LeagueGuessing;
}

/** Training time can be bought from the eve of a training day until the training begins. */
function trainingOn(day: number): RowSource<"league_schedule_g1"> {
  if (TRAINING_DAYS.includes(day + 1)) return { Recoverday: 1, Recovertime: DAY };
  if (!TRAINING_DAYS.includes(day)) return {};
  const Recovertime = day === SEASON_DAYS ? SETTLE_TIME : MAINTENANCE_TIME;
  return { CloseDay: 1, Recoverday: 1, Recovertime };
}

function calendarDay(day: number): RowSource<"league_schedule_g1"> {
  return {
    Id: day,
    ...matchesOn(day),
    ...trainingOn(day),
    DraftDay: Number(DRAFT_DAYS.includes(day)),
    Gaming: bettingOn(day),
  };
}

/** A friendly can be arranged from the start of the day before. */
function friendlyWindow(day: number): RowSource<"league_schedule_g2"> {
  if (!FRIENDLY_DAYS.includes(day)) return { Id: day };
  const dayStart = (day - 1) * DAY;
  return {
    Id: day,
    GameType: EMatchType.FRIEND,
    Round: FRIENDLY_DAYS.indexOf(day) + 1,
    scrimmage_start: dayStart - DAY,
    scrimmage_end: dayStart + FRIENDLY_TIP_OFF,
  };
}

/** Entries 1 to 16 are the qualifiers; the winner of each tie takes the next free number. */
function nationalCupBracket(): RowSource<"cup_national_playoff">[] {
  const qualifiers = 2 ** NATIONAL_CUP_ROUNDS;
  const ties = range(1, NATIONAL_CUP_ROUNDS).flatMap((Round) =>
    range(1, qualifiers / 2 ** Round).map((Group) => ({ Round, Group })),
  );
  return numbered(ties).map((tie) => ({
    ...tie,
    Home: 2 * tie.Id - 1,
    Road: 2 * tie.Id,
    Winnerid: qualifiers + tie.Id,
    Date: 9 + 2 * tie.Round,
  }));
}

export default tables({
  league: [
    {
      Id: 10001,
      Name: "Standard timetable",
      AITotalTeam: LEAGUE_CLUBS - 1,
      Player: 12,
      LeagueBeginTime: 20 * HOUR,
      LeagueEndTime: 21 * HOUR,
      LeagueMaintainceTime: MAINTENANCE_TIME,
      EditEndTime: 10 * MINUTE,
      LeagueSettleTime: SETTLE_TIME,
      LeagueEndDay: SEASON_DAYS,
    },
  ],
  league_schedule_g1: range(1, SEASON_DAYS).map(calendarDay),
  league_schedule_g2: range(1, SEASON_DAYS).map(friendlyWindow),
  league_schedule: range(1, 2 * (LARGE_LEAGUE_CLUBS - 1)).map((round) => ({
    Id: round,
    GameType: DayKind.League,
    Round: round,
    ...teamColumns(LARGE_LEAGUE_CLUBS, round),
  })),
  cup_national_playoff: nationalCupBracket(),
  competition: [
    { Id: EScheduleCenterType.League, Dscb: "League", Order: 1, Switch: 1 },
    { Id: EScheduleCenterType.Cup, Dscb: "Cup", Order: 2, Switch: 1 },
    { Id: EScheduleCenterType.NationCup, Dscb: "National cup", Order: 3, Switch: 1 },
  ],
});
