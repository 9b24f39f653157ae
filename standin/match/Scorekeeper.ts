/*
 * Turns a stream of plays into a box score, one play at a time and in match order. `note` first
 * credits the time since the previous play, then books the play itself; baskets and free throws
 * meet in `score`, and the counts per player go through `add`. Players are known by their index in
 * their side's list, which is also their row in `lines`. The running state is the clock, the five
 * on the court, the team fouls and the origin of the possession. The caller must call
 * `beginPeriod` itself, as a `periodEnd` play leaves the fouls alone.
 */
import { entersBonus } from "../../src/qz/match/replay/teamFouls";
import { EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import {
  FRAMES_PER_SECOND,
  type MatchResult,
  type MatchSetup,
  ON_COURT,
  otherSide,
  type Play,
  type PlayOf,
  PointKind,
  periodSeconds,
  SIDES,
  type Side,
  type SideResult,
} from "./types";

/**
 * Lines are indexed by stat, so their length is the last stat's index plus one.
 */
const STAT_COUNT = Stat.PosAndNegValue + 1;

const ZONE_KINDS = { paint: PointKind.Paint, mid: PointKind.MidRange, three: PointKind.Three };

/** Follows the plays of a match: who is on the court, and the box score so far. */
export class Scorekeeper {
  readonly result: MatchResult;
  readonly onCourt: [number[], number[]] = [
    [0, 1, 2, 3, 4],
    [0, 1, 2, 3, 4],
  ];
  /** By side. A side in the bonus gives away free throws with every foul. */
  readonly teams = SIDES.map(() => ({ fouls: 0, inBonus: false, timeouts: 0 }));
  /**
   * Seconds left in the period at the latest play noted.
   */
  private clock = periodSeconds(0);
  /**
   * How the side in possession got the ball, if the box score counts the points that follow
   * separately.
   */
  private origin: { side: Side; kind: PointKind } | undefined;

  constructor({ sides }: MatchSetup) {
    this.result = [emptyResult(sides[0].players.length), emptyResult(sides[1].players.length)];
  }

  note(play: Play): void {
    // Must come first: the time up to a substitution belongs to the player who is leaving, and
    // `score` needs the period's entry that this creates.
    this.runClock(play);
    const { side } = play;
    const rival = otherSide(side);
    switch (play.kind) {
      case "shot":
        this.noteShot(play);
        break;
      case "freeThrow":
        // The origin is left as it is, so free throws in a second-chance possession still count as
        // second-chance points.
        this.add(side, play.player, Stat.FTA);
        if (!play.made) break;
        this.add(side, play.player, Stat.FTM);
        this.score(play, 1, [PointKind.FreeThrow]);
        break;
      case "rebound":
        this.add(side, play.player, play.offensive ? Stat.OREB : Stat.DREB);
        this.origin = play.offensive ? { side, kind: PointKind.SecondChance } : undefined;
        break;
      case "turnover":
        this.add(side, play.player, Stat.TOV);
        this.add(rival, play.steal, Stat.STL);
        // A charge is both a turnover and a foul by the same player.
        if (play.cause === "charge") this.noteFoul(play);
        this.origin = { side: rival, kind: PointKind.OffTurnover };
        break;
      case "foul":
        this.noteFoul(play);
        break;
      case "timeout":
        this.teams[side].timeouts++;
        break;
      case "substitution":
        this.onCourt[side][play.slot] = play.player;
        break;
      case "periodEnd":
        // The next period's plays count down from its full length, so the clock has to be set
        // before the first of them arrives.
        this.clock = periodSeconds(play.period + 1);
        this.origin = undefined;
        break;
    }
  }

  /** Resets the team fouls. They stay on the board during the break before the period. */
  beginPeriod(): void {
    for (const team of this.teams) Object.assign(team, { fouls: 0, inBonus: false });
  }

  private noteFoul({ side, player, period, clock }: PlayOf<"foul" | "turnover">): void {
    const team = this.teams[side];
    this.add(side, player, Stat.PF);
    team.fouls++;
    // Once reached, the bonus lasts until `beginPeriod`, whatever later fouls would give.
    team.inBonus ||= entersBonus(team.fouls, period, clock);
  }

  private noteShot(play: PlayOf<"shot">): void {
    const { side, player, zone } = play;
    // An origin left over from the other side's possession ends with this shot, or it could be
    // credited when that side next scores.
    if (this.origin?.side !== side) this.origin = undefined;
    this.add(side, player, Stat.FGA);
    if (zone === "three") this.add(side, player, Stat.F3PA);
    this.add(otherSide(side), play.block, Stat.BLK);
    if (!play.made) return;
    this.add(side, player, Stat.FGM);
    if (zone === "three") this.add(side, player, Stat.F3PM);
    this.add(side, play.assist, Stat.AST);
    const kinds = [ZONE_KINDS[zone], ...(play.start === "break" ? [PointKind.FastBreak] : [])];
    this.score(play, zone === "three" ? 3 : 2, kinds);
  }

  /**
   * One score can count under several kinds. A substitute's three on a break after a turnover adds
   * 3 to each of `Three`, `FastBreak`, `OffTurnover` and `Bench`, but only 3 to the score, so the
   * kinds don't add up to it.
   */
  private score(play: Play & { player: number }, points: number, kinds: PointKind[]): void {
    const { side, player, period } = play;
    const result = this.result[side];
    result.score += points;
    result.periodScores[period] += points;
    if (this.origin?.side === side) kinds.push(this.origin.kind);
    // Indexes 0 to 4 are the starters, so a substitute's points stay bench points however long he
    // plays.
    if (player >= ON_COURT) kinds.push(PointKind.Bench);
    for (const kind of kinds) result.pointsByKind[kind] += points;
    this.add(side, player, Stat.PTS, points);
    const rival = otherSide(side);
    for (const mate of this.onCourt[side]) this.add(side, mate, Stat.PosAndNegValue, points);
    for (const foe of this.onCourt[rival]) this.add(rival, foe, Stat.PosAndNegValue, -points);
  }

  private runClock({ period, clock }: Play): void {
    // The clock runs down, so going from 700 to 685 gives 15 seconds' worth of frames.
    const frames = (this.clock - clock) * FRAMES_PER_SECOND;
    this.clock = clock;
    for (const side of SIDES) {
      // Set even when no time has passed, so that a scoreless period shows 0 and not a gap.
      this.result[side].periodScores[period] ??= 0;
      if (frames === 0) continue;
      this.onCourt[side].forEach((player, slot) => {
        this.add(side, player, Stat.FramePlayed, frames);
        // Relies on the five position stats following `PGFrame` in slot order.
        this.add(side, player, Stat.PGFrame + slot, frames);
      });
    }
  }

  private add(side: Side, player: number | undefined, stat: Stat, amount = 1): void {
    // Plays without a steal, block or assist pass undefined here and count for nobody.
    if (player !== undefined) this.result[side].lines[player][stat] += amount;
  }
}

function emptyResult(playerCount: number): SideResult {
  return {
    score: 0,
    periodScores: [],
    lines: Array.from({ length: playerCount }, () => new Array(STAT_COUNT).fill(0)),
    pointsByKind: new Array(PointKind.Bench + 1).fill(0),
  };
}

/** The column sums of box-score lines. */
export function sumLines(lines: readonly (readonly number[])[]): number[] {
  return Array.from({ length: STAT_COUNT }, (_, stat) => sumOf(lines, (line) => line[stat]));
}

/**
 * A team's totals. Its plus-minus is the score margin, which each of the five players on the court
 * gets in full.
 */
export function teamLine(lines: readonly (readonly number[])[]): number[] {
  const line = sumLines(lines);
  // With a margin of 12 the lines add up to 60, and 60 / 5 gives 12 again.
  line[Stat.PosAndNegValue] /= ON_COURT;
  return line;
}
