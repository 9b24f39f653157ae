import {
  DAY,
  LEAGUE_CLUBS,
  LEAGUE_ROUNDS,
  PLAY_OFF_DAYS,
  SEASON,
} from "../../content/facts/season";
import { EMatchType } from "../../src/qz/QGameEnum";
import { playMatch } from "../match/playMatch";
import type { SideSetup } from "../match/types";
import { randomFor } from "../random";
import { type PlayedMatch, rankClubs } from "../world/matches";
import type { Moment } from "../world/state";
import type { Season, World } from "../world/types";
import { alumni } from "./alumni";
import { finished, matchesOfType } from "./results";
import { FINAL, GAME_TIMES, hostFirst, pairings, SEMI_FINAL, seriesWinner } from "./series";

/** The matches played so far in a season of the league. */
export interface SeasonRecord {
  season: Season;
  league: PlayedMatch[];
  playOffs: PlayedMatch[];
}

const archives = new WeakMap<World, SeasonRecord[]>();

/** The oldest first; the last is the running one. */
export function seasonRecords(at: Moment): SeasonRecord[] {
  const { world } = at;
  const past = archives.get(world) ?? pastRecords(at);
  archives.set(world, past);
  return [...past, runningRecord(at)];
}

/** The clubs of a league's last round, the best first; none until that round is over. */
export function finalTable(league: readonly PlayedMatch[]): string[] {
  const clubIds = league
    .filter((it) => it.round === LEAGUE_ROUNDS)
    .flatMap((it) => [it.homeId, it.awayId]);
  if (clubIds.length < LEAGUE_CLUBS) return [];
  // Sorted by id, like the clubs in the standings, so that a full tie ends alike in both.
  return rankClubs(clubIds.sort(), league).map((it) => it.clubId);
}

/**
 * The world keeps the past season's league matches. Its play-offs and the season before it are
 * played from the same squads when first asked for, so they take no room.
 */
function pastRecords(at: Moment): SeasonRecord[] {
  const { world } = at;
  const { pastSeason } = world;
  const league = finished(at, matchesOfType(world, EMatchType.LEAGUE, pastSeason));
  const start = pastSeason.start - SEASON;
  const older = { id: String(start), index: pastSeason.index - 1, start, end: pastSeason.start };
  const olderLeague = league.map(({ type, round, start, played }, index) =>
    play(
      world,
      older,
      index,
      { type, round, start: start - SEASON },
      played.setup.sides.map((side) => withAlumni(at, side)),
    ),
  );
  return [withPlayOffs(world, older, olderLeague), withPlayOffs(world, pastSeason, league)];
}

function runningRecord(at: Moment): SeasonRecord {
  const { world } = at;
  const [league, playOffs] = [EMatchType.LEAGUE, EMatchType.PLAY_OFFS].map((type) =>
    finished(at, matchesOfType(world, type)),
  );
  return { season: world.season, league, playOffs };
}

function withAlumni(at: Moment, side: SideSetup): SideSetup {
  const players = [...side.players];
  for (const { clubId, position, player } of alumni(at))
    if (clubId === side.clubId) players[position] = player;
  return { ...side, players };
}

function withPlayOffs(world: World, season: Season, league: PlayedMatch[]): SeasonRecord {
  const squads = new Map(
    league.flatMap((it) => it.played.setup.sides).map((it) => [it.clubId, it]),
  );
  const ranked = finalTable(league).flatMap((id) => squads.get(id) ?? []);
  const playOffs: PlayedMatch[] = [];
  const playSeries = (round: number, pair: SideSetup[]) => {
    const games: PlayedMatch[] = [];
    while (games.length < GAME_TIMES.length && !seriesWinner(games)) {
      const number = league.length + playOffs.length + games.length;
      const day = season.start + (PLAY_OFF_DAYS[round - 1] - 1) * DAY;
      const start = day + GAME_TIMES[games.length];
      games.push(
        play(
          world,
          season,
          number,
          { type: EMatchType.PLAY_OFFS, round, start },
          hostFirst(pair, games.length),
        ),
      );
    }
    playOffs.push(...games);
    return seriesWinner(games);
  };
  const finalists = pairings(ranked).map((pair) => playSeries(SEMI_FINAL, pair));
  playSeries(
    FINAL,
    ranked.filter((it) => finalists.includes(it.clubId)),
  );
  return { season, league, playOffs };
}

/** The match is in no schedule, so its id only has to differ from the others. */
function play(
  world: World,
  season: Season,
  number: number,
  stage: Pick<PlayedMatch, "type" | "round" | "start">,
  [home, away]: readonly SideSetup[],
): PlayedMatch {
  const seed = randomFor(world.seed, `season ${season.index} match ${number}`).int(0, 2 ** 31);
  const setup = { seed, sides: [home, away] as [SideSetup, SideSetup] };
  return {
    ...stage,
    id: `${season.id}${number}`,
    seasonId: season.id,
    homeId: home.clubId,
    awayId: away.clubId,
    played: { setup, result: playMatch(setup).result, end: stage.start },
  };
}
