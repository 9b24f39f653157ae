import { DAY, MINUTE, SEASON, SEASON_DAYS } from "../../content/facts/season";
import { allRows, parameterValue, rowOf } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import type { CycleTraining, PlayerTrainingTime } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { HUNDREDTHS } from "../../src/qz/data/players/attributes";
import { ECycleSeatType, REPORT_WAITING } from "../../src/qz/data/training/cycleRules";
import { EBoxScoreType, ETrainingReportType } from "../../src/qz/QGameEnum";
import { FRAMES_PER_SECOND } from "../match/types";
import { linesOf } from "../world/matches";
import { canAfford, charge, inDiamonds } from "../world/prices";
import { type ClubMoment, clubState } from "../world/state";
import type { Player } from "../world/types";
import { type Report, reportLine, trained } from "./gains";

export interface Seat {
  Id: string;
  Subject: number;
  Type: ECycleSeatType;
  DisIndex: number;
}

interface CycleReport {
  report: Report;
  /** What it grants, in hundredths; gone once the club has received it. */
  waiting?: { seat: Seat; gain: number }[];
}

const FULL_FRAMES = parameterValue(EParameter.MaxCycleTrainingTime) * MINUTE * FRAMES_PER_SECOND;
/** What a cycle with its full time adds to the subject's main skill. */
const FULL_GAIN = 2 * HUNDREDTHS;
const TIME_PRICE = inDiamonds(parameterValue(EParameter.InjuredTrainingFigure));
/** The season's last day is its only training day. */
const TRAINING_TIME = SEASON - DAY + allRows.league[0].LeagueSettleTime;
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

export const cycleTraining = clubState("cycleTraining", (at) => ({
  seats: (at.club.established ? SEATED : []).map(
    ({ place, Subject }, index): Seat => ({
      Id: at.club.players[place].id,
      Subject,
      Type: ECycleSeatType.Free,
      DisIndex: index + 1,
    }),
  ),
  /** The last training day, after which playing time counts afresh. */
  since: trainingTimeAfter(at, at.now) - SEASON,
  /** Players whose time for this cycle was bought. */
  bought: [] as string[],
  autoBuy: false,
  reports: [] as CycleReport[],
}));

export function trainingTime(at: ClubMoment, player: Player) {
  const { since, bought } = cycleTraining(at);
  const TotalFrame = linesOf(at, at.club.id, player.id)
    .filter(({ match }) => match.start > since)
    .reduce((sum, { line }) => sum + line[EBoxScoreType.FramePlayed], 0);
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
  cycleTraining(at).bought.push(player.id);
}

export function cycleTrainingMessage(at: ClubMoment): MessageInit<CycleTraining> {
  holdDueTrainingDay(at);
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

/** Grants what the training days have left waiting, and answers their reports. */
export function collectCycleGains(at: ClubMoment): Report[] {
  holdDueTrainingDay(at);
  const received = cycleTraining(at).reports.filter((it) => it.waiting);
  for (const entry of received) {
    for (const { seat, gain } of entry.waiting ?? []) {
      const player = playerIn(at, seat);
      if (player) player.attributes = trained(player.attributes, subjectOf(seat), gain);
    }
    entry.waiting = undefined;
  }
  return received.map(({ report }) => report);
}

function holdDueTrainingDay(at: ClubMoment): void {
  const state = cycleTraining(at);
  const due = trainingTimeAfter(at, state.since);
  if (due > at.now) return;
  for (const [seatType, ReportType] of REPORT_TYPES) {
    const results = state.seats
      .filter((seat) => seat.Type === seatType)
      .flatMap((seat) => study(at, seat) ?? []);
    if (results.length === 0) continue;
    const PlayerTrainingReportArray = results.map(({ line }) => line);
    const days = { StartDay: 1, EndDay: SEASON, SEASON_DAYS };
    state.reports.push({
      report: { ReportType, ReportTime: due, ...days, PlayerTrainingReportArray },
      waiting: results.map(({ seat, gain }) => ({ seat, gain })),
    });
  }
  state.since = trainingTimeAfter(at, at.now) - SEASON;
  state.bought = [];
}

function study(at: ClubMoment, seat: Seat) {
  const player = playerIn(at, seat);
  if (!player) return undefined;
  const frames = () => trainingTime(at, player).TrainingFrame;
  if (cycleTraining(at).autoBuy && canAfford(at, TIME_PRICE)) buyTrainingTime(at, player);
  const gain = Math.round((FULL_GAIN * frames()) / FULL_FRAMES);
  const subject = subjectOf(seat);
  const line = reportLine(player, subject, trained(player.attributes, subject, gain));
  return { seat, gain, line: { ...line, ValidTime: Math.floor(frames() / FRAMES_PER_SECOND) } };
}

function trainingTimeAfter({ world }: ClubMoment, time: number): number {
  const first = world.season.start + TRAINING_TIME;
  return first + SEASON * (Math.floor((time - first) / SEASON) + 1);
}

function playerIn({ club }: ClubMoment, seat: Seat): Player | undefined {
  return club.players.find((player) => player.id === seat.Id);
}

function subjectOf(seat: Seat) {
  return rowOf("training_cyclesubject", seat.Subject);
}
