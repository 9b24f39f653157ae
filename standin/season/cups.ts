import { OUTSIDE_CLUBS } from "../../content/facts/looks";
import { CUP_DAYS, fixtures, HOUR } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import type { MatchInfo } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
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
import {
  type ClubMoment,
  leagueClubs,
  type Moment,
  newId,
  startOfDay,
  worldState,
} from "../world/state";
import type { Club, World } from "../world/types";
import { finished, matchesOfType, winnersOfRound } from "./results";

const CUP_TIP_OFF = 16 * HOUR;
export const QUARTER_FINAL = 5;
const QUARTER_FINALISTS = 8;
/** How many clubs of the league join in the quarter-finals, as long as there are enough others. */
const FROM_LEAGUE = 4;

const NATIONAL_TIP_OFF = 10 * HOUR;
const NATIONAL_CLUBS = 20;
const GUEST_STRENGTH = 62;
export const GROUP_DAYS = [5, 7, 10];
/**
 * The ranks that meet in the first knockout round, so that the best two can meet only in the final.
 */
const SEEDING = [1, 16, 8, 9, 4, 13, 5, 12, 2, 15, 7, 10, 3, 14, 6, 11];

/**
 * Pairs the clubs in the given order, and schedules a match for each pair. The first of each pair
 * is at home.
 */
function scheduleTies(
  world: World,
  type: EMatchType,
  round: number,
  start: number,
  clubIds: readonly string[],
  ids: readonly string[] = [],
) {
  for (let home = 0; home + 1 < clubIds.length; home += 2) {
    const tie = { type, round, start, homeId: clubIds[home], awayId: clubIds[home + 1] };
    scheduleMatch(world, tie, ids[home / 2]);
  }
}

/**
 * Schedules a cup round. An early round is a single match: that of the first club, or of the club
 * that has knocked it out. In the quarter-finals, clubs from the league and from outside join the
 * survivor.
 */
export function drawCupRound(world: World, round: number, through: readonly string[]): void {
  if (round > CUP_DAYS.length) return;
  const start = startOfDay(world, CUP_DAYS[round - 1]) + CUP_TIP_OFF;
  const clubIds = [...through, ...newcomers(world, round, through)];
  scheduleTies(world, EMatchType.CUP, round, start, round % 2 === 0 ? clubIds.reverse() : clubIds);
}

function newcomers(world: World, round: number, through: readonly string[]): string[] {
  const earlier = matchesOfType(world, EMatchType.CUP);
  const isNew = ({ id }: Club) =>
    !through.includes(id) && earlier.every((it) => sideOf(it, id) === undefined);
  const fromLeague = leagueClubs(world).filter(isNew);
  const fromOutside = world.clubs
    .filter((it) => !it.inLeague && isNew(it))
    .sort((a, b) => strengthOf(a) - strengthOf(b));
  if (round < QUARTER_FINAL) return fromOutside.slice(0, 1).map((it) => it.id);
  if (round > QUARTER_FINAL) return [];
  const invited = [
    ...fromLeague.slice(0, FROM_LEAGUE),
    ...fromOutside.slice(0, QUARTER_FINALISTS - FROM_LEAGUE - 1),
    ...fromLeague.slice(FROM_LEAGUE),
  ];
  return invited.slice(0, QUARTER_FINALISTS - 1).map((it) => it.id);
}

/**
 * Schedules the group matches. More clubs take part than reach the knockout, so the world gets a
 * few more if it has too few.
 */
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

/** The match ids of the national knockout, by table row. They are known before the clubs are. */
const knockoutIds = worldState("knockoutIds", ({ world }) =>
  allRows.cup_national_playoff.map(() => newId(world)),
);

function knockoutTies(at: Moment) {
  return allRows.cup_national_playoff.map(({ Id, Round: round, Date: day }) => ({
    id: knockoutIds(at)[Id - 1],
    round,
    start: startOfDay(at.world, day) + NATIONAL_TIP_OFF,
  }));
}

/** Draws the knockout round that the match's end has settled, and returns its clubs. */
export function drawNationalRound(at: Moment, match: PlayedMatch): string[] {
  const isGroup = match.type === EMatchType.COUNTRY_CUP_GROUP;
  const round = isGroup ? 1 : match.round + 1;
  const ties = knockoutTies(at).filter((tie) => tie.round === round);
  const winners = winnersOfRound(at, match);
  if (ties.length === 0 || !winners || (isGroup && match.round < GROUP_DAYS.length)) return [];
  const ranking = nationalRanking(at);
  const clubIds = isGroup ? SEEDING.map((rank) => ranking[rank - 1].clubId) : winners;
  const ids = ties.map((tie) => tie.id);
  scheduleTies(at.world, EMatchType.COUNTRY_CUP_KNOCKOUT, round, ties[0].start, clubIds, ids);
  return clubIds;
}

/**
 * The ties of the knockout rounds that aren't drawn yet. There are none before the first draw. An
 * undecided side has no name and no logo, only the id of a club that may still reach it. This is
 * never the asking club, which the client would show as already through.
 */
export function openTies(at: ClubMoment): MessageInit<MatchInfo>[] {
  const Type = EMatchType.COUNTRY_CUP_KNOCKOUT;
  const drawn = matchesOfType(at.world, Type);
  const latest = drawn.at(-1)?.round;
  if (!latest) return [];
  const comers = drawn
    .filter(({ round }) => round === latest)
    .map(({ homeId, awayId }) => (homeId === at.club.id ? awayId : homeId));
  return knockoutTies(at)
    .filter(({ round }) => round > latest)
    .map(({ id, round, start }) => {
      const [home, away] = comers.splice(0, 2);
      comers.push(home);
      return {
        ...{ MatchId: id, Type, Round: round, StartTimeStamp: start },
        ...{ HomePlayerInfo: { RoleId: home }, AwayPlayerInfo: { RoleId: away } },
      };
    });
}
