import { EMatchType } from "../../src/qz/QGameEnum";
import { playMatch } from "../match/playMatch";
import type { MatchSetup } from "../match/types";
import type { PlayedMatch } from "./matches";
import { everyMatch } from "./otherLeagues";
import { type Moment, newId, worldState } from "./state";
import type { Match } from "./types";

const BATTLES_KEPT = 50;

/** The latest first. */
export const battles = worldState<PlayedMatch[]>("battles", () => []);

/** Plays a match outside the schedule. It is over at once, and has its box score and its record. */
export function playBattle(at: Moment, setup: MatchSetup): PlayedMatch {
  const battle: PlayedMatch = {
    id: newId(at.world),
    seasonId: at.world.season.id,
    type: EMatchType.CHALLENGE,
    round: 0,
    start: at.now,
    homeId: setup.sides[0].clubId,
    awayId: setup.sides[1].clubId,
    played: { setup, result: playMatch(setup).result, end: at.now },
  };
  battles(at).unshift(battle);
  battles(at).splice(BATTLES_KEPT);
  return battle;
}

/** A scheduled match or one of the latest battles. */
export function findMatch(at: Moment, id: string): Match | undefined {
  return [...everyMatch(at), ...battles(at)].find((match) => match.id === id);
}
