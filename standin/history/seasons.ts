import { LEAGUE_CLUBS } from "../../content/facts/season";
import { range } from "../../content/tables/lib/tables";
import { randomFor } from "../random";
import { finalTable, seasonRecords } from "../season/archive";
import { finishedMatchesOf, type PlayedMatch } from "../world/matches";
import type { ClubMoment } from "../world/state";
import type { Club, World } from "../world/types";

/** What a club has played of a season. */
interface ClubSeason {
  index: number;
  matches: PlayedMatch[];
  /** The club's own id, or that of the club in whose place it played. */
  clubId: string;
  /** The place in the league's final table, from 0; -1 until the last round is over. */
  place: number;
}

/**
 * The club's seasons, the oldest first. A season without a record copies a recorded one, with the
 * clubs in another order. So its trophies, wins and final place agree.
 */
export function seasonsOf(at: ClubMoment): ClubSeason[] {
  const { world, club } = at;
  const records = seasonRecords(at).map((it) => ({ ...it, table: finalTable(it.league) }));
  const running = records.pop();
  const past = range(1, club.established ? world.pastSeason.index : 0).map((index) => {
    const record = records.find(({ season }) => season.index === index);
    const { table, league, playOffs } = record ?? records[index % records.length];
    const isRecorded = record !== undefined && table.includes(club.id);
    const place = isRecorded
      ? table.indexOf(club.id)
      : finishingOrder(world, club.leagueLevel, index).indexOf(club) % LEAGUE_CLUBS;
    return { index, matches: [...league, ...playOffs], clubId: table[place], place };
  });
  const place = running?.table.indexOf(club.id) ?? -1;
  const matches = finishedMatchesOf(at, club.id);
  return [...past, { index: world.season.index, matches, clubId: club.id, place }];
}

/**
 * The weight of each club in draws for past titles. The first user's club has more, so that its
 * trophy room is worth a visit.
 */
export function chanceIn(world: World): (club?: Club) => number {
  return (club) => (club === world.clubs[0] ? 5 : 1);
}

/**
 * Draws a final table of the clubs at a league's level. If there are too few, undefined stands for
 * clubs that no longer exist.
 */
function finishingOrder(world: World, leagueLevel: number, seasonIndex: number) {
  const random = randomFor(world.seed, `table of league ${leagueLevel} in season ${seasonIndex}`);
  const left: (Club | undefined)[] = world.clubs.filter(
    (it) => it.established && it.leagueLevel === leagueLevel,
  );
  while (left.length < LEAGUE_CLUBS) left.push(undefined);
  return [...left].flatMap(() => {
    const next = random.weighted(left, chanceIn(world));
    return left.splice(left.indexOf(next), 1);
  });
}
