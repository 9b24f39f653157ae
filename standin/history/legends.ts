import { DAY, SEASON } from "../../content/facts/season";
import { allRows, parameterValue } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import { figure, RECORD_STATS } from "../messages/careers";
import { randomFor } from "../random";
import { type Career, careerOf, retiredCareer } from "../world/careers";
import { createPlayer } from "../world/players";
import { type ClubMoment, clubState } from "../world/state";
import { transferLog } from "../world/transferLog";
import type { Club, Player } from "../world/types";

/** A retired player of a club. */
export interface Legend {
  player: Player;
  /** The first and the last season in which he played. */
  seasons: [first: number, last: number];
  retiredAt: number;
  /** Absent while he is only a candidate for the hall of fame. */
  inductedIn?: number;
}

/** How many seasons ago each legend retired, by position. Those with 0 are candidates. */
const SEASONS_AGO = [0, 5, 3, 0, 2];
export const SEASONS_PLAYED = 7;
/**
 * How many past seasons the league's records cover. They name everybody who played, so legends
 * retired before.
 */
export const SEASONS_ON_RECORD = 2;
/** The rows of `league_reward` that the first four rows of `player_history_condition` count. */
const HONOURS_COUNTED = [1, 10, 11, 9];
const DOUBLE_FIGURES = 10;

export const legendsOf = clubState("legends", makeLegends);

function makeLegends(at: ClubMoment): Legend[] {
  const { world, club } = at;
  if (!club.established) return [];
  const random = randomFor(world.seed, `legends of ${club.id}`);
  return SEASONS_AGO.map((ago, position) => {
    const last = world.pastSeason.index - Math.max(SEASONS_ON_RECORD, ago);
    return {
      player: createPlayer(at, random, { position, age: random.int(35, 38), overall: 66 }),
      seasons: [Math.max(1, last - SEASONS_PLAYED + random.int(0, 2)), last],
      retiredAt: world.season.start - ago * SEASON,
      inductedIn: ago > 0 ? world.pastSeason.index - ago : undefined,
    };
  });
}

export function isCandidate({ now }: ClubMoment, { inductedIn, retiredAt }: Legend): boolean {
  const deadline = retiredAt + parameterValue(EParameter.HallOfFameCandidateDays) * DAY;
  return inductedIn === undefined && now < deadline;
}

export function legendCareer(at: ClubMoment, { player, seasons }: Legend): Career {
  return retiredCareer(at, player, ...seasons);
}

/**
 * Everybody who plays or played for the club, with what he did there. If he has come from another
 * club in this world, only what he has done since counts, so that no transfer changes a record.
 */
export function clubCareers(at: ClubMoment) {
  const isHere = ({ club }: { club: Club }) => club === at.club;
  const careerHere = (player: Player, { seasons }: Career, legend?: Legend) => {
    const first = transferLog(at).find((move) => move.player.id === player.id);
    const counted = !first || first.fromId === at.club.id ? seasons : seasons.slice(-1);
    const games = counted.flatMap((season) => season.games).filter(isHere);
    return { player, legend, seasons: counted.filter(isHere), games };
  };
  const gone = transferLog(at)
    .filter((it) => it.fromId === at.club.id && !it.isOutsider)
    .map((it) => it.player);
  const players = new Map([...gone, ...at.club.players].map((player) => [player.id, player]));
  return [
    ...legendsOf(at).map((legend) => careerHere(legend.player, legendCareer(at, legend), legend)),
    ...[...players.values()].map((player) => careerHere(player, careerOf(at, player))),
  ];
}

export type ClubCareer = ReturnType<typeof clubCareers>[number];

/** The feats that count for the hall of fame, the most valuable first. */
export function featsOf({ seasons, games }: ClubCareer) {
  const isTripleDouble = (line: number[]) =>
    RECORD_STATS.filter((stat) => figure(line, stat) >= DOUBLE_FIGURES).length >= 3;
  const counts = [
    ...HONOURS_COUNTED.map((id) => seasons.filter(({ honours }) => honours.includes(id)).length),
    seasons.length,
    games.filter(({ line }) => isTripleDouble(line)).length,
  ];
  return allRows.player_history_condition
    .map(({ Id, Condition_weight }, index) => {
      const Times = counts[index];
      return { Type: Id, Times, Score: Times * Condition_weight };
    })
    .filter(({ Times }) => Times > 0)
    .sort((a, b) => b.Score - a.Score);
}
