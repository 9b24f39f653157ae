import { FRAMES_PER_SECOND, ON_COURT } from "../../src/qz/match/record/format";
import { QUARTERS } from "../../src/qz/match/replay/teamFouls";
import type { Lineup } from "../world/types";

/**
 * Everything that decides a match. It is kept with the result, so later changes to a club don't
 * affect the match.
 */
export interface MatchSetup {
  seed: number;
  sides: [home: SideSetup, away: SideSetup];
}

export interface SideSetup {
  clubId: string;
  name: string;
  logo: number;
  jersey: number;
  /** The first five start, from point guard to centre; the next five relieve them in that order. */
  players: PlayerSetup[];
  /** How many minutes each starter is to play, if the side has a lineup. */
  minutes?: number[];
  /** By how many percent the side defends better than usual. */
  effort?: number;
  /** The home advantage: by how many percent the side's shots go in more often. */
  homeEdge?: number;
  /**
   * The lineup chosen for the club. Its tactics for attack and defence count in the match, and
   * reports show all of it.
   */
  lineup?: Lineup;
}

/** Ratings are in points from 1 to 100. */
export interface PlayerSetup {
  id: string;
  name: string;
  number: number;
  inside: number;
  outside: number;
  passing: number;
  defence: number;
  rebounding: number;
  stealing: number;
  blocking: number;
  /** How many minutes he can play before he tires. */
  freshMinutes: number;
  /** Ids of skill medals. */
  medals: number[];
}

/** 0 is the home side. */
export type Side = 0 | 1;

export type Zone = "paint" | "mid" | "three";

/** How an attack begins: the first three with a throw-in. */
export type Start =
  "basket" | "backCourt" | "frontCourt" | "tip" | "rebound" | "break" | "putback" | "secondChance";

export type TurnoverCause =
  "steal" | "badPass" | "lostBall" | "charge" | "threeSeconds" | "shotClock";

/** Players are given by their place in their side's `players`. */
export type Action =
  | { kind: "jumpBall" }
  | { kind: "throwIn" }
  | {
      kind: "shot";
      player: number;
      zone: Zone;
      made: boolean;
      assist?: number;
      /** The blocker, a player of the other side. */
      block?: number;
    }
  | { kind: "freeThrow"; player: number; made: boolean; attempt: number; of: number }
  | { kind: "rebound"; player: number; offensive: boolean }
  | {
      kind: "turnover";
      player: number;
      cause: TurnoverCause;
      /** The player of the other side who takes the ball. */
      steal?: number;
    }
  | {
      kind: "foul";
      player: number;
      /** The fouled player, from the other side. */
      victim: number;
      on: "floor" | "shot" | "basket";
      /** The id of a light injury, with which the victim plays on. */
      injury?: number;
    }
  | { kind: "substitution"; slot: number; player: number; leaving: number }
  | { kind: "timeout" }
  | { kind: "periodEnd"; final: boolean };

export type Play = Action & {
  /** The side that acts. */
  side: Side;
  /** From 0; 4 is the first overtime. */
  period: number;
  /** Seconds left in the period. */
  clock: number;
  /** How the play's attack began. */
  start: Start;
};

export type PlayOf<Kind extends Play["kind"]> = Extract<Play, { kind: Kind }>;

export interface SideResult {
  score: number;
  periodScores: number[];
  /** A line for each of the side's players, indexed by `EBoxScoreType`. */
  lines: number[][];
  /** Indexed by `PointKind`. */
  pointsByKind: number[];
}

export enum PointKind {
  Paint,
  MidRange,
  Three,
  FreeThrow,
  FastBreak,
  OffTurnover,
  SecondChance,
  Bench,
}

export type MatchResult = [home: SideResult, away: SideResult];

export { FRAMES_PER_SECOND, ON_COURT, QUARTERS };

export const SIDES = [0, 1] as const;
export const SHOT_CLOCK = 24;
/** The shot clock after an offensive rebound, or after a foul in the front court. */
export const SHORT_SHOT_CLOCK = 14;

export function periodSeconds(period: number): number {
  return period < QUARTERS ? 720 : 300;
}

export function otherSide(side: Side): Side {
  return side === 0 ? 1 : 0;
}
