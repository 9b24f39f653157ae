import { LEAGUE_CLUBS, OUTSIDE_CLUBS } from "../../content/facts/looks";
import { DAY, HOUR, MINUTE, SEASON } from "../../content/facts/season";
import type { Feature } from "../feature";
import type { FullScenario } from "../scenario";
import { AMATEUR_LEVEL, createClub, LEAGUE_LEVEL } from "./clubs";
import { scheduleLeague, TIP_OFF } from "./matches";
import { decorateSquad } from "./medals";
import type { Moment } from "./state";
import { advance } from "./time";
import type { Season, World } from "./types";

const SEASON_INDEX = 12;
/** The first club, which the first user takes over, is good without being the favourite. */
const STRENGTHS = [69, 67, 70, 65, 68, 64, 66, 63, 65, 62];
/**
 * A new club takes the place of the last of these amateurs, and meets the others in this order: weak
 * and strong ones in turn, each pair stronger than the one before. The last but one is weak, as the
 * introduction has a new club challenge it.
 */
const AMATEUR_STRENGTHS = [34, 40, 37, 50, 41, 55, 45, 60, 36, 36];
/** Clubs of other leagues, above and below. */
const OUTSIDERS = [
  { strength: 77, leagueLevel: 8, isGoldLeague: true },
  { strength: 72, leagueLevel: 7 },
  { strength: 66, leagueLevel: 6 },
  { strength: 68, leagueLevel: 4 },
  { strength: 58, leagueLevel: 3 },
  { strength: 53, leagueLevel: 2 },
];
/**
 * One in this many clubs plays for the first club's country, so that the country's ranking is worth
 * reading.
 */
const COMPATRIOT_STEP = 3;
/** How long the first match has been running. Matches last 53 to 55 minutes, so it soon ends. */
const TIME_PLAYED = 45 * MINUTE;
/** A new club cannot join a match that has begun, so its first comes after the introduction. */
const TIME_TO_SETTLE_IN = 30 * MINUTE;

interface Beginning {
  seed: number;
  now: number;
  scenario: FullScenario;
}

/** A league on the scenario's day, during or before that day's round. */
export function createWorld(
  { seed, now, scenario }: Beginning,
  features: readonly Feature[],
): World {
  const start = seasonStart(now, scenario);
  const world: World = {
    seed,
    scenario,
    time: start - SEASON,
    daysBegun: 0,
    lead: 0,
    lastId: 0,
    season: season(SEASON_INDEX, start),
    pastSeason: season(SEASON_INDEX - 1, start - SEASON),
    clubs: [],
    matches: [],
    platformSessions: {},
    clubIdByUser: {},
    state: {},
  };
  const founding: Moment = { world, now: world.pastSeason.start };
  foundLeague(founding, scenario.club === "new" ? AMATEUR_LEVEL : LEAGUE_LEVEL);
  for (const [index, { strength, ...league }] of OUTSIDERS.entries()) {
    world.clubs.push({ ...createClub(founding, OUTSIDE_CLUBS[index], strength, false), ...league });
  }
  world.clubs[LEAGUE_CLUBS.length - 1].isComputerRun = true;
  for (const [index, club] of world.clubs.entries()) {
    if (index % COMPATRIOT_STEP === 2) club.country = world.clubs[0].country;
  }
  for (const club of world.clubs) decorateSquad(seed, club);
  scheduleLeague(world, world.pastSeason);
  scheduleLeague(world, world.season);
  // The past season is only a record of league results, in which no feature has a part.
  advance(world, [], start - 1);
  for (const feature of features) feature.seedSeason?.({ world, now: start });
  advance(world, features, now);
  for (const feature of features) feature.seedToday?.({ world, now });
  return world;
}

/** The start of the season for a world that begins at `now`. */
export function seasonStart(now: number, scenario: FullScenario): number {
  return tipOffOfToday(now, scenario) - TIP_OFF - (scenario.day - 1) * DAY;
}

function tipOffOfToday(now: number, { matchUnderWay, club }: FullScenario): number {
  if (!matchUnderWay) return roundDown(now, HOUR) + 8 * HOUR;
  return roundDown(now, 5 * MINUTE) + (club === "new" ? TIME_TO_SETTLE_IN : -TIME_PLAYED);
}

function foundLeague(at: Moment, leagueLevel: number): void {
  const strengths = leagueLevel === AMATEUR_LEVEL ? AMATEUR_STRENGTHS : STRENGTHS;
  for (const [index, look] of LEAGUE_CLUBS.entries()) {
    at.world.clubs.push({ ...createClub(at, look, strengths[index], true), leagueLevel });
  }
}

/**
 * Uses the start time as the id, so that a new world doesn't match data that a device has kept from
 * an older one.
 */
function season(index: number, start: number): Season {
  return { id: String(start), index, start, end: start + SEASON };
}

function roundDown(time: number, step: number): number {
  return time - (time % step);
}
