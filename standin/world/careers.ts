import { DAY, LEAGUE_ROUNDS, SEASON, SEASON_DAYS } from "../../content/facts/season";
import { range } from "../../content/tables/lib/tables";
import { EMatchType, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { ON_COURT } from "../match/types";
import { type Random, randomFor } from "../random";
import { alumni } from "../season/alumni";
import { seasonRecords } from "../season/archive";
import { honoursOf } from "../season/honours";
import { isFinished, linesOf, matchesOf, type PlayedMatch, sideOf, TIP_OFF } from "./matches";
import { type ClubMoment, clubOf } from "./state";
import { transferLog } from "./transferLog";
import type { Club, Player, Season, World } from "./types";

const ROOKIE_AGE = 17;
const SEASONS_PER_PROMOTION = 3;
const SEASONS_PER_CLUB = 3;
const AWARD_CHANCE = 0.45;
/**
 * Rows of `league_reward`: most valuable player, who is always in the team of the season, then top
 * scorer, and that team alone. No titles, as those go to clubs.
 */
const AWARDS_OF_ANYBODY = [[1, 9], [4], [9]];
/** From point guard to centre: assists, steals, defence, rebounds, blocks. */
const AWARD_OF_POSITION = [6, 7, 3, 5, 8];
/** The statistic in which the winner of an award excels. For the other awards it is scoring. */
const FIGURE_OF_AWARD: Record<number, Stat> = {
  3: Stat.STL,
  5: Stat.DREB,
  6: Stat.AST,
  7: Stat.STL,
  8: Stat.BLK,
};
/** In each game, the winner of an award gets the best of this many real lines. */
const LINES_OF_A_WINNER = 5;

export interface Appearance {
  /** The club that he played for. */
  club: Club;
  matchId: string;
  type: EMatchType;
  time: number;
  home: Club;
  away: Club;
  started: boolean;
  /** Indexed by `EBoxScoreType`. */
  line: number[];
}

export interface CareerSeason extends Season {
  club: Club;
  leagueLevel: number;
  games: Appearance[];
  /** Rows of `league_reward`. */
  honours: number[];
}

export interface Move {
  seasonIndex: number;
  time: number;
  from: Club;
  to: Club;
  price: number;
}

export interface Career {
  /** The oldest first; the last is the running one. */
  seasons: CareerSeason[];
  moves: Move[];
  /** 0 for a player who was not drafted. */
  draftPick: number;
}

/** A player's career, with the moves that he has made in this world. */
export function careerOf(at: ClubMoment, player: Player): Career {
  const { world } = at;
  const logged = transferLog(at).filter((move) => move.player.id === player.id);
  if (logged.length === 0) return careerAtOneClub(at, player);

  const clubIds = new Set(logged.flatMap(({ fromId, toId }) => [fromId ?? [], toId ?? []].flat()));
  const spells = [...clubIds].map((id) => ({ ...at, club: clubOf(world, id) }));
  const games = spells.flatMap((spell) => realSeason(spell, player).games);
  const running = { ...realSeason(at, player), games };
  const moves = logged.flatMap(({ fromId, toId, seasonIndex, time, price }) =>
    fromId && toId
      ? { seasonIndex, time, price, from: clubOf(world, fromId), to: clubOf(world, toId) }
      : [],
  );
  if (!logged[0].fromId) return { seasons: [running], moves, draftPick: player.draftPick ?? 0 };
  const before = careerAtOneClub(spells[0], { ...player, joinedAt: logged[0].since });
  const seasons = [...before.seasons.slice(0, -1), running];
  return { ...before, seasons, moves: [...before.moves, ...moves] };
}

/**
 * The running season consists of real matches, and so do those at a club that is in the league's
 * records. Others are worked out from the seed each time, so they take no room. Rookies and a newly
 * founded club's players have no past.
 */
function careerAtOneClub(at: ClubMoment, player: Player): Career {
  const { world, club } = at;
  const running = realSeason(at, player);
  if (!club.established || player.draftPick !== undefined) {
    return { seasons: [running], moves: [], draftPick: player.draftPick ?? 0 };
  }

  const random = randomFor(world.seed, `career of ${player.id}`);
  const first = Math.max(1, world.season.index - (player.age - ROOKIE_AGE));
  const moves = movesOf(at, player, first, random);
  const isStarter = wasStarter(pastMatches(at), player);
  const records = seasonRecords(at);
  const earlier = range(first, world.pastSeason.index).map((index) => {
    const team = { ...at, club: moves.find((move) => move.seasonIndex > index)?.from ?? club };
    const record = records.find(({ season }) => season.index === index);
    return record?.league.some((match) => sideOf(match, team.club.id) !== undefined)
      ? realSeason(team, player, record.season, [...record.league, ...record.playOffs])
      : inventSeason(team, player, index, isStarter && index > first, random);
  });
  return {
    seasons: [...earlier, running],
    moves,
    draftPick: random.chance(0.6) ? random.int(1, 10) : 0,
  };
}

/**
 * The career of a retired starter, all at one club. It ended before the seasons that the league's
 * records cover.
 */
export function retiredCareer(at: ClubMoment, player: Player, first: number, last: number): Career {
  const random = randomFor(at.world.seed, `career of ${player.id}`);
  const seasons = range(first, last).map((index) =>
    inventSeason(at, player, index, index > first, random),
  );
  return { seasons, moves: [], draftPick: random.int(1, 10) };
}

/** Clubs have risen to their present level, by one level every few seasons. */
export function levelInSeason({ world, club }: ClubMoment, index: number): number {
  const seasonsAgo = Math.max(0, world.pastSeason.index - index);
  return Math.max(1, club.leagueLevel - Math.floor(seasonsAgo / SEASONS_PER_PROMOTION));
}

/** A season with the club. The matches are those of the running season, unless others are given. */
export function realSeason(
  at: ClubMoment,
  player: Player,
  season = at.world.season,
  matches?: PlayedMatch[],
): CareerSeason {
  const { world, club } = at;
  const games = linesOf(at, club.id, player.id, matches).map(({ match, place, line }) => ({
    club,
    matchId: match.id,
    type: match.type,
    time: match.start,
    home: clubOf(world, match.homeId),
    away: clubOf(world, match.awayId),
    started: place < ON_COURT,
    line,
  }));
  const honours = honoursOf(at, season, player.id);
  return { ...season, club, leagueLevel: club.leagueLevel, games, honours };
}

/**
 * Invents a player's moves. The last one brought him to his present club, on the day that he joined
 * it.
 */
function movesOf(at: ClubMoment, player: Player, first: number, random: Random) {
  const { world, club } = at;
  const recorded = alumni(at).find((it) => it.player.id === player.id);
  const moves: Move[] = [];
  const joinedIn = world.season.index + Math.floor((player.joinedAt - world.season.start) / SEASON);
  let to = club;
  for (let index = joinedIn; index > first; index -= random.int(2, SEASONS_PER_CLUB + 1)) {
    // The league's records name everybody who has played there since the season before the last.
    const origins = otherClubs(world, to).filter(
      ({ id }) =>
        index < world.pastSeason.index || matchesOf(world, id, world.pastSeason).length === 0,
    );
    const isRecorded = recorded && index === world.pastSeason.index;
    const from = isRecorded ? clubOf(world, recorded.clubId) : random.pick(origins);
    const time = player.joinedAt - (joinedIn - index) * SEASON;
    moves.unshift({ seasonIndex: index, time, from, to, price: random.int(60, 480) * 1000 });
    to = from;
  }
  return moves;
}

/**
 * Invents a season. Each game copies a line that somebody in the same role really played in the
 * past season: a good one if the player won awards.
 */
function inventSeason(
  at: ClubMoment,
  player: Player,
  index: number,
  started: boolean,
  random: Random,
): CareerSeason {
  const { world, club } = at;
  const start = world.season.start - (world.season.index - index) * SEASON;
  const models = pastMatches(at);
  const place = player.position + (started ? 0 : ON_COURT);
  const rivals = otherClubs(world, club);
  const types = [
    ...new Array<EMatchType>(random.int(LEAGUE_ROUNDS - 6, LEAGUE_ROUNDS)).fill(EMatchType.LEAGUE),
    ...new Array<EMatchType>(random.int(0, 3)).fill(EMatchType.CUP),
    ...new Array<EMatchType>(random.pick([0, 0, 2])).fill(EMatchType.PLAY_OFFS),
  ];
  const awards = started && random.chance(AWARD_CHANCE) ? random.int(1, 2) : 0;
  const inReach = [...AWARDS_OF_ANYBODY, [AWARD_OF_POSITION[player.position]]];
  const honours = [...new Set(range(1, awards).flatMap(() => random.pick(inReach)))];
  const lineOf = (game: number) => {
    const figure = FIGURE_OF_AWARD[honours[game % honours.length]] ?? Stat.PTS;
    const lines = range(1, awards > 0 ? LINES_OF_A_WINNER : 1).map(
      () => random.pick(random.pick(models).played.result).lines[place],
    );
    return lines.reduce((best, line) => (line[figure] > best[figure] ? line : best));
  };
  const games = types.map((type, game) => {
    const rival = random.pick(rivals);
    const [home, away] = game % 2 === 0 ? [club, rival] : [rival, club];
    const time = start + (game % SEASON_DAYS) * DAY + TIP_OFF;
    return { club, matchId: "0", type, time, home, away, started, line: lineOf(game) };
  });
  const leagueLevel = levelInSeason(at, index);
  const season = { id: String(start), index, start, end: start + SEASON };
  return { ...season, club, leagueLevel, games, honours };
}

function pastMatches({ world, now }: ClubMoment): PlayedMatch[] {
  return world.matches.filter(
    (match): match is PlayedMatch =>
      match.seasonId === world.pastSeason.id && isFinished(match, now),
  );
}

function wasStarter(matches: readonly PlayedMatch[], { id, position }: Player): boolean {
  return matches.some(({ played }) =>
    played.setup.sides.some((it) => it.players[position].id === id),
  );
}

function otherClubs(world: World, club: Club): Club[] {
  return world.clubs.filter((other) => other.established && other !== club);
}
