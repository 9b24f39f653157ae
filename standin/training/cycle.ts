/*
 * Turns playing time into skill gains on the season's fixed training days. `dueTrainingDays`
 * offers the days after `lastHeld`; when one happens, each seat's gain is worked out and filed in
 * a report as waiting. The player improves only once `collectCycleGains` grants it. All of this
 * shares the `cycleTraining` state, where `lastHeld` decides which days are still due and
 * `lastUsed` from when playing time counts.
 */
import { MINUTE, SEASON_DAYS, TRAINING_DAYS } from "../../content/facts/season";
import { allRows, parameterValue, rowOf } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import type { CycleTraining, PlayerTrainingTime } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { HUNDREDTHS } from "../../src/qz/data/players/attributes";
import { ECycleSeatType, REPORT_WAITING } from "../../src/qz/data/training/cycleRules";
import { cycleDrill } from "../../src/qz/data/training/TrainingFormula";
import { EBoxScoreType, ETrainingReportType } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import type { Due } from "../feature";
import { FRAMES_PER_SECOND } from "../match/types";
import { linesOf } from "../world/matches";
import { canAfford, charge, inDiamonds } from "../world/prices";
import { type ClubMoment, clubState, startOfDay } from "../world/state";
import type { Player } from "../world/types";
import { ageingReport } from "./ageing";
import { formula, type Report, reportLine, trained, traineeOf } from "./gains";

/**
 * `Id` is the player's id and `Subject` a row of `training_cyclesubject`. A seat can outlast its
 * player's stay at the club, so look him up with `playerIn` and expect undefined.
 */
export interface Seat {
  Id: string;
  Subject: number;
  Type: ECycleSeatType;
  DisIndex: number;
}

interface CycleReport {
  report: Report;
  /** The gains that the club hasn't collected yet, in hundredths. */
  waiting?: { seat: Seat; gain: number }[];
}

/**
 * Converts a limit in minutes to frames, the unit of the box score, so that the two can be
 * compared.
 */
const FULL_FRAMES = parameterValue(EParameter.MaxCycleTrainingTime) * MINUTE * FRAMES_PER_SECOND;
const TIME_PRICE = inDiamonds(parameterValue(EParameter.InjuredTrainingFigure));
const REPORT_TYPES = [
  [ECycleSeatType.Free, ETrainingReportType.FREE_VIDEO_TRAIN],
  [ECycleSeatType.Supporter, ETrainingReportType.PAID_VIDEO_TRAIN],
] as const;

/** The established club's seats: places in the squad, and subjects. */
const SEATED = [
  { place: 2, Subject: 5 },
  { place: 4, Subject: 3 },
  { place: 7, Subject: 1 },
];

export const cycleTraining = clubState("cycleTraining", (at) => {
  // Days already past when the state is made count as held, so they don't come due later.
  // `findLast` relies on the days being in ascending order.
  const lastHeld = trainingDays(at).findLast(({ time }) => time <= at.now)?.time;
  return {
    seats: (at.club.established ? SEATED : []).map(
      ({ place, Subject }, index): Seat => ({
        Id: at.club.players[place].id,
        Subject,
        Type: ECycleSeatType.Free,
        DisIndex: index + 1,
      }),
    ),
    lastHeld: lastHeld ?? at.world.season.start,
    /** Playing time counts from the last training day on which anyone had a seat. */
    lastUsed: lastHeld ?? at.world.season.start,
    /** Players whose time for this cycle was bought. */
    bought: [] as string[],
    autoBuy: false,
    /** All training reports but the daily ones. */
    reports: (at.club.established ? [{ report: ageingReport(at) }] : []) as CycleReport[],
  };
});

/**
 * `TotalFrame` is the time really played, without a limit, while `TrainingFrame` stops at the full
 * time or is raised to it by a purchase. A match that starts exactly at `lastUsed` doesn't count.
 */
export function trainingTime(at: ClubMoment, player: Player) {
  const { lastUsed, bought } = cycleTraining(at);
  const games = linesOf(at, at.club.id, player.id).filter(({ match }) => match.start > lastUsed);
  const TotalFrame = sumOf(games, ({ line }) => line[EBoxScoreType.FramePlayed]);
  const TrainingFrame = bought.includes(player.id)
    ? FULL_FRAMES
    : Math.min(FULL_FRAMES, TotalFrame);
  return { Id: player.id, TotalFrame, TrainingFrame };
}

export function trainingTimes(at: ClubMoment): MessageInit<PlayerTrainingTime>[] {
  return at.club.players.map((player) => trainingTime(at, player));
}

/** A player who has his full time already costs nothing, so a repeated request does no harm. */
export function buyTrainingTime(at: ClubMoment, player: Player): void {
  if (trainingTime(at, player).TrainingFrame >= FULL_FRAMES) return;
  charge(at, TIME_PRICE);
  // The id alone lifts `trainingTime` to the full time, so the check above also keeps a player
  // from being listed twice.
  cycleTraining(at).bought.push(player.id);
}

export function cycleTrainingMessage(at: ClubMoment): MessageInit<CycleTraining> {
  const { seats, reports } = cycleTraining(at);
  return {
    PlayerTrainingTimeArray: trainingTimes(at),
    CycleTrainingSetArray: seats,
    TrainingReportArray: reports.map(({ report, waiting }) =>
      waiting ? { ...report, ReceiveStatus: REPORT_WAITING } : report,
    ),
    SecondTrainingCount: at.club.supporterUntil,
  };
}

/** Grants the gains of past training days that the club hasn't collected. Returns their reports. */
export function collectCycleGains(at: ClubMoment): Report[] {
  // The list is taken before the entries are cleared, as they couldn't be told apart afterwards. A
  // second call finds nothing waiting and returns an empty list.
  const received = cycleTraining(at).reports.filter((it) => it.waiting);
  for (const entry of received) {
    for (const { seat, gain } of entry.waiting ?? []) {
      const player = playerIn(at, seat);
      // The stored gain is added to the attributes of this moment, so gains from several training
      // days add up. If the player has left, his gain is dropped with the rest.
      if (player) player.attributes = trained(player.attributes, subjectOf(seat), gain);
    }
    entry.waiting = undefined;
  }
  return received.map(({ report }) => report);
}

/** Keeps the report of gains that were granted at once. */
export function fileReport(at: ClubMoment, report: Report): void {
  cycleTraining(at).reports.push({ report });
}

export function dueTrainingDays(at: ClubMoment): Due[] {
  return trainingDays(at)
    .filter(({ time }) => time > cycleTraining(at).lastHeld)
    .map(({ time, days }) => ({
      time,
      // The fields of `then` replace those of `at`, so the day is held at its own moment and not
      // at the one when this list was made.
      happen: (then) => holdTrainingDay({ ...at, ...then }, days),
    }));
}

/** The seats beyond the free ones stay taken when a membership lapses, but teach nothing. */
function holdTrainingDay(at: ClubMoment, days: Pick<Report, "StartDay" | "EndDay">): void {
  const state = cycleTraining(at);
  for (const [seatType, ReportType] of REPORT_TYPES) {
    if (seatType === ECycleSeatType.Supporter && at.club.supporterUntil <= at.now) continue;
    // Seats whose player has left yield nothing, and a type without results gets no report.
    const results = state.seats
      .filter((seat) => seat.Type === seatType)
      .flatMap((seat) => study(at, seat) ?? []);
    if (results.length === 0) continue;
    const PlayerTrainingReportArray = results.map(({ line }) => line);
    state.reports.push({
      report: { ReportType, ReportTime: at.now, ...days, PlayerTrainingReportArray },
      waiting: results.map(({ seat, gain }) => ({ seat, gain })),
    });
  }
  // Moved on even if nobody has a seat, or the same day would stay due.
  state.lastHeld = at.now;
  if (state.seats.length === 0) return;
  // Has to follow `study`, which still reads the old `lastUsed` and `bought`. With no seats both
  // are kept, so playing time builds up until a day on which someone has one.
  state.lastUsed = at.now;
  state.bought = [];
}

function study(at: ClubMoment, seat: Seat) {
  const player = playerIn(at, seat);
  if (!player) return undefined;
  // A function, as the purchase below can raise the time; a value read here would miss it.
  const frames = () => trainingTime(at, player).TrainingFrame;
  const buysTime = cycleTraining(at).autoBuy && at.club.supporterUntil > at.now;
  if (buysTime && canAfford(at, TIME_PRICE)) buyTrainingTime(at, player);
  const subject = subjectOf(seat);
  // The gain shrinks with the time missed: a full gain of three points and half the full time give
  // one and a half points.
  const gain = Math.round((fullGain(at, player, subject) * frames()) / FULL_FRAMES);
  // The trained attributes serve only the report here; they aren't assigned to the player.
  const line = reportLine(player, subject, trained(player.attributes, subject, gain));
  return { seat, gain, line: { ...line, ValidTime: Math.floor(frames() / FRAMES_PER_SECOND) } };
}

/** What a cycle with its full time adds to the main skill: a point for each bar of its effect. */
function fullGain(at: ClubMoment, player: Player, subject: ReturnType<typeof subjectOf>): number {
  // No elapsed time is needed, as only the time per point is used, which `EffectLevel` turns into
  // bars.
  const progress = formula.Progress(cycleDrill(subject), traineeOf(at, player, subject), 0);
  return HUNDREDTHS * formula.EffectLevel(progress?.pointTime);
}

/**
 * Each span starts on the training day before, and the first on day 1: training days 5 and 10
 * would give 1 to 5 and 5 to 10. On the season's last day the settling time applies instead of the
 * maintenance time.
 */
function trainingDays({ world }: ClubMoment) {
  const { LeagueMaintainceTime, LeagueSettleTime } = allRows.league[0];
  return TRAINING_DAYS.map((day, index) => ({
    time: startOfDay(world, day) + (day === SEASON_DAYS ? LeagueSettleTime : LeagueMaintainceTime),
    days: { StartDay: TRAINING_DAYS[index - 1] ?? 1, EndDay: day },
  }));
}

function playerIn({ club }: ClubMoment, seat: Seat): Player | undefined {
  return club.players.find((player) => player.id === seat.Id);
}

function subjectOf(seat: Seat) {
  return rowOf("training_cyclesubject", seat.Subject);
}
