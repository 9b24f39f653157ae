import type { EMatchType } from "../../src/qz/QGameEnum";
import { isFinished, type PlayedMatch } from "../world/matches";
import type { Moment } from "../world/state";
import type { Match, World } from "../world/types";

/** The matches of one competition, of this season unless another is named. */
export function matchesOfType(world: World, type: EMatchType, season = world.season): Match[] {
  return world.matches.filter((match) => match.seasonId === season.id && match.type === type);
}

export function finished({ now }: Moment, matches: readonly Match[]): PlayedMatch[] {
  return matches.filter((match) => isFinished(match, now));
}

export function winnerOf({ homeId, awayId, played: { result } }: PlayedMatch): string {
  return result[0].score > result[1].score ? homeId : awayId;
}

/**
 * The winners of the match's round, in the order of the draw; undefined until all its results are
 * known.
 */
export function winnersOfRound({ world }: Moment, { type, round }: Match): string[] | undefined {
  const ties = matchesOfType(world, type).filter((match) => match.round === round);
  const isOver = ties.every((match): match is PlayedMatch => match.isAnnounced === true);
  return isOver ? ties.map(winnerOf) : undefined;
}
