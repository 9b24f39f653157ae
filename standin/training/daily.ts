import { allRows, parameterValue, rowOf } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import type { DailyTraining } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { HUNDREDTHS } from "../../src/qz/data/players/attributes";
import { dailyDrill, type Trainee } from "../../src/qz/data/training/TrainingFormula";
import { ETrainingReportType, EUsuallyTrainingProject as Project } from "../../src/qz/QGameEnum";
import { type ClubMoment, clubState } from "../world/state";
import type { Player } from "../world/types";
import { formula, type Report, reportLine, trained, traineeOf } from "./gains";

interface Session {
  subject: number;
  start: number;
  trainee: Trainee;
}

const KEPT_REPORTS = 10;

/**
 * The three trainings of an established club: places in the squad, and how much of a point is done.
 */
const UNDER_WAY = [
  { place: 7, subject: Project.Layup, done: 0.7 },
  { place: 1, subject: Project.PermeterDefense, done: 0.45 },
  { place: 0, subject: Project.ThreePointer, done: 0.2 },
];

/**
 * The three trainings of a new club. The first player has points for the introduction to collect,
 * and trains what does least for him, as the introduction then has the user choose a better drill.
 */
const FIRST_SESSIONS = [
  { place: 0, subject: undefined, done: 2.2 },
  { place: 1, subject: Project.PermeterDefense, done: 0.6 },
  { place: 2, subject: Project.Layup, done: 0.3 },
];

export const dailyTraining = clubState("dailyTraining", (at) => {
  const sessions: Record<string, Session | undefined> = {};
  for (const { place, subject, done } of at.club.established ? UNDER_WAY : FIRST_SESSIONS) {
    const player = at.club.players.at(place);
    if (!player) continue;
    const session = newSession(at, player, subject ?? poorestDrill(at, player));
    session.start -= Math.round(done * timeLeft(session, at.now));
    sessions[player.id] = session;
  }
  return { sessions, reports: [] as Report[] };
});

export function beginDailyTraining(at: ClubMoment, player: Player, subject: number): void {
  dailyTraining(at).sessions[player.id] = newSession(at, player, subject);
}

/** Grants the players the points that they have reached; the report is absent if there are none. */
export function collectDailyGains(at: ClubMoment, players: readonly Player[]): Report[] {
  const lines = players.flatMap((player) => collect(at, player) ?? []);
  if (lines.length === 0) return [];
  const report = {
    ReportType: ETrainingReportType.USUALLY_TRAIN,
    ReportTime: at.now,
    PlayerTrainingReportArray: lines,
  };
  const state = dailyTraining(at);
  state.reports = [report, ...state.reports].slice(0, KEPT_REPORTS);
  return [report];
}

/**
 * Ends a player's training. He gets the points that he has reached, and keeps what he has learned
 * towards the next one.
 */
export function endDailyTraining(at: ClubMoment, player: Player): Report[] {
  const reports = collectDailyGains(at, [player]);
  const { sessions } = dailyTraining(at);
  const session = sessions[player.id];
  const progress = session && progressOf(session, at.now);
  if (progress) {
    const learned = timeLeft(session, session.start) - progress.timeLeft;
    const gain = Math.floor((HUNDREDTHS * learned) / progress.pointTime);
    player.attributes = trained(
      player.attributes,
      rowOf("training_subject", session.subject),
      gain,
    );
  }
  delete sessions[player.id];
  return reports;
}

export function dailyTrainingMessage(at: ClubMoment): MessageInit<DailyTraining> {
  const { sessions } = dailyTraining(at);
  return {
    PlayerDailyTrainingInfoArray: at.club.players.flatMap(({ id: PlayerId }) => {
      const session = sessions[PlayerId];
      if (!session) return [];
      const { height, bmi, age, value, ability, potential, leagueLevel } = session.trainee;
      return {
        PlayerId,
        TrainingType: session.subject,
        StartTime: String(session.start),
        Height: height,
        Bmi: bmi,
        Age: age,
        TrainingLevel: leagueLevel,
        StartValue: value,
        PotentialAttr: ability,
        Potential: potential,
      };
    }),
  };
}

function collect(at: ClubMoment, player: Player) {
  const session = dailyTraining(at).sessions[player.id];
  const progress = session && !player.injury ? progressOf(session, at.now) : undefined;
  if (!session || !progress?.gained) return undefined;

  const subject = rowOf("training_subject", session.subject);
  const gain = progress.gained * HUNDREDTHS - (session.trainee.value % HUNDREDTHS);
  const after = trained(player.attributes, subject, gain);
  const line = reportLine(player, subject, after);
  player.attributes = after;

  // A better player needs longer for a point, but the one under way still comes when it was
  // promised. A training that was full has none under way.
  const next = newSession(at, player, session.subject);
  const wasFull = progress.gained >= parameterValue(EParameter.MaxTrainingGain);
  if (!wasFull) next.start -= Math.max(0, timeLeft(next, at.now) - progress.timeLeft);
  dailyTraining(at).sessions[player.id] = next;
  return line;
}

function newSession(at: ClubMoment, player: Player, subject: number): Session {
  const trainee = traineeOf(at, player, rowOf("training_subject", subject));
  return { subject, start: at.now, trainee };
}

/** The drill that does least for the player, or the first of several, as the client chooses it. */
function poorestDrill(at: ClubMoment, player: Player): number {
  const drills = allRows.training_subject;
  const levels = drills.map((row) => {
    const trainee = traineeOf(at, player, row);
    const value = HUNDREDTHS * Math.floor(trainee.value / HUNDREDTHS);
    return formula.EffectLevel(
      formula.Progress(dailyDrill(row), { ...trainee, value }, 0)?.pointTime,
    );
  });
  return drills[levels.indexOf(Math.min(...levels))].Id;
}

const timeLeft = (session: Session, now: number) => progressOf(session, now)?.timeLeft ?? 0;

function progressOf({ subject, start, trainee }: Session, now: number) {
  return formula.Progress(dailyDrill(rowOf("training_subject", subject)), trainee, now - start);
}
