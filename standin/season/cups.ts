import { OUTSIDE_CLUBS } from "../../content/facts/looks";
import { CUP_DAYS, fixtures, HOUR } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { EMatchType } from "../../src/qz/QGameEnum";
import { createClub } from "../world/clubs";
import { strengthOf } from "../world/identity";
import {
  type PlayedMatch,
  rankClubs,
  type Standing,
  scheduleMatch,
  sideOf,
} from "../world/matches";
import { leagueClubs, type Moment, startOfDay } from "../world/state";
import type { World } from "../world/types";
import { finished, matchesOfType, winnersOfRound } from "./results";

const CUP_TIP_OFF = 16 * HOUR;
const QUARTER_FINAL = 5;
const QUARTER_FINALISTS = 8;

const NATIONAL_TIP_OFF = 10 * HOUR;
const NATIONAL_CLUBS = 20;
const GUEST_STRENGTH = 62;
const GROUP_DAYS = [5, 7, 10];
/** The ranks that meet in the first knockout round, so that the best two can meet only in the final. */
const SEEDING = [1, 16, 8, 9, 4, 13, 5, 12, 2, 15, 7, 10, 3, 14, 6, 11];

/** Each two neighbours play, the first at home. */
function scheduleTies(
  world: World,
  type: EMatchType,
  round: number,
  start: number,
  clubIds: readonly string[],
) {
  for (let home = 0; home + 1 < clubIds.length; home += 2) {
    scheduleMatch(world, { type, round, start, homeId: clubIds[home], awayId: clubIds[home + 1] });
  }
}

/**
 * Of the early rounds only one line of the draw is played: the first club's, and that of whoever
 * beats it. Seven clubs of the league join its survivor in the quarter-finals.
 */
export function drawCupRound(world: World, round: number, through: readonly string[]): void {
  if (round > CUP_DAYS.length) return;
  const start = startOfDay(world, CUP_DAYS[round - 1]) + CUP_TIP_OFF;
  const clubIds = [...through, ...newcomers(world, round, through)];
  scheduleTies(world, EMatchType.CUP, round, start, round % 2 === 0 ? clubIds.reverse() : clubIds);
}

function newcomers(world: World, round: number, through: readonly string[]): string[] {
  const earlier = matchesOfType(world, EMatchType.CUP);
  const isNew = (id: string) =>
    !through.includes(id) && earlier.every((it) => sideOf(it, id) === undefined);
  const [clubs, count] =
    round < QUARTER_FINAL
      ? [world.clubs.filter((it) => !it.inLeague).sort((a, b) => strengthOf(a) - strengthOf(b)), 1]
      : [leagueClubs(world), round === QUARTER_FINAL ? QUARTER_FINALISTS - 1 : 0];
  return clubs
    .map((it) => it.id)
    .filter(isNew)
    .slice(0, count);
}

/** More clubs take part than reach the knockout, so a few are brought in for it. */
export function openNationalCup(at: Moment): void {
  const { world } = at;
  const unused = OUTSIDE_CLUBS.filter((look) => world.clubs.every((it) => it.name !== look.name));
  const founding = { world, now: world.pastSeason.start };
  for (const look of unused.slice(0, Math.max(0, NATIONAL_CLUBS - world.clubs.length))) {
    world.clubs.push(createClub(founding, look, GUEST_STRENGTH, false));
  }
  for (const [index, day] of GROUP_DAYS.entries()) {
    const clubIds = fixtures(NATIONAL_CLUBS, index + 1)
      .flat()
      .map((club) => world.clubs[club - 1].id);
    scheduleTies(
      world,
      EMatchType.COUNTRY_CUP_GROUP,
      index + 1,
      startOfDay(world, day) + NATIONAL_TIP_OFF,
      clubIds,
    );
  }
}

/** Empty in a world without a national cup. */
export function nationalEntrants(world: World): string[] {
  const matches = matchesOfType(world, EMatchType.COUNTRY_CUP_GROUP);
  return [...new Set(matches.flatMap((it) => [it.homeId, it.awayId]))];
}

function nationalRanking(at: Moment): Standing[] {
  return rankClubs(
    nationalEntrants(at.world),
    finished(at, matchesOfType(at.world, EMatchType.COUNTRY_CUP_GROUP)),
  );
}

/** Draws the knockout round that the match's end has settled, and returns its clubs. */
export function drawNationalRound(at: Moment, match: PlayedMatch): string[] {
  const isGroup = match.type === EMatchType.COUNTRY_CUP_GROUP;
  const round = isGroup ? 1 : match.round + 1;
  const day = allRows.cup_national_playoff.find((tie) => tie.Round === round)?.Date;
  const winners = winnersOfRound(at, match);
  if (!day || !winners || (isGroup && match.round < GROUP_DAYS.length)) return [];
  const ranking = nationalRanking(at);
  const clubIds = isGroup ? SEEDING.map((rank) => ranking[rank - 1].clubId) : winners;
  scheduleTies(
    at.world,
    EMatchType.COUNTRY_CUP_KNOCKOUT,
    round,
    startOfDay(at.world, day) + NATIONAL_TIP_OFF,
    clubIds,
  );
  return clubIds;
}
