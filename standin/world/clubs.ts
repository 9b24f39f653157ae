import { COUNTRIES } from "../../content/facts/countries";
import type { ClubLook } from "../../content/facts/looks";
import { DAY, SEASON } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import type { Feature } from "../feature";
import { ON_COURT } from "../match/types";
import { randomFor } from "../random";
import { USUAL_MORALE } from "./morale";
import { createSquad } from "./players";
import { clubOf, leagueClubs, type Moment, newId } from "./state";
import type { Club, World } from "./types";

export const LEAGUE_LEVEL = 5;
export const AMATEUR_LEVEL = 1;
/** A new club is about as strong as the amateurs that it meets first. */
const FOUNDING_STRENGTH = 40;
/** One of the preset logos, whose parts need no membership. */
const PLAIN_LOGO = 4;
/**
 * Clubs created from a certain day on have to unlock their features one by one. This is before that
 * day.
 */
const FOUNDING_OF_THE_LEAGUE = Date.UTC(2023, 2, 1) / 1000;
const INJURED_PLACE = 10;

/** `strength` is the overall rating around which the squad lies. */
export function createClub(at: Moment, look: ClubLook, strength: number, inLeague: boolean): Club {
  const random = randomFor(at.world.seed, look.name);
  const players = createSquad(at, random, strength);
  const ids = players.map((player) => player.id);
  return {
    id: newId(at.world),
    ...look,
    arenaName: `${look.name.split(" ")[0]} Arena`,
    country: random.pick(COUNTRIES).id,
    leagueLevel: LEAGUE_LEVEL,
    inLeague,
    established: true,
    createdAt: FOUNDING_OF_THE_LEAGUE,
    gold: 1_240_000,
    diamonds: 860,
    skillMoney: 2400,
    supporterUntil: 0,
    morale: USUAL_MORALE,
    players,
    starters: ids.slice(0, ON_COURT),
    bench: ids.slice(ON_COURT, 2 * ON_COURT),
    mails: [],
    newMailIds: [],
    session: "",
    state: {},
  };
}

/** The user's club. A new user gets the kind of club that the scenario names. */
export function clubOfUser(
  at: Moment,
  userId: string,
  features: readonly Feature[],
  country?: number,
): Club {
  const { clubIdByUser, scenario } = at.world;
  if (Object.hasOwn(clubIdByUser, userId)) return clubOf(at.world, clubIdByUser[userId]);
  const club = scenario.club === "new" ? foundClub(at) : takeOverClub(at);
  clubIdByUser[userId] = club.id;
  // He could change the country only from the next season on.
  if (country && !club.established) club.country = country;
  if (scenario.supporter) club.supporterUntil = at.now + SEASON;
  for (const feature of features) feature.seedClub?.({ ...at, club });
  return club;
}

/** A new user takes over a league club; once all have users, he founds one. */
function takeOverClub(at: Moment): Club {
  const { world, now } = at;
  const [club] = vacantClubs(world);
  if (!club) return foundClub(at);
  club.isComputerRun = false;
  const injury = allRows.injury.find((row) => row.Enter === 0 && row.MaxInjuryDay >= 4);
  if (injury) club.players[INJURED_PLACE].injury = { id: injury.Id, until: now + 4 * DAY };
  return club;
}

/** A newly founded club takes the league place and the coming matches of a club without a user. */
function foundClub(at: Moment): Club {
  const { world, now } = at;
  const leaving = vacantClubs(world).at(-1);
  const name = `Rookies${Object.keys(world.clubIdByUser).length + 1}`;
  const look = { name, logo: PLAIN_LOGO, jersey: 0, court: 0 };
  const club: Club = {
    ...createClub(at, look, FOUNDING_STRENGTH, leaving !== undefined),
    established: false,
    createdAt: now,
    leagueLevel: AMATEUR_LEVEL,
    // Its name is about to change, so the arena is not called after it.
    arenaName: "Fieldhouse",
    gold: 200_000,
    diamonds: 50,
    skillMoney: 0,
  };
  for (const player of club.players) player.joinedAt = now;
  arrangeForGuides(club);
  world.clubs.push(club);
  if (!leaving) return club;
  leaving.inLeague = false;
  for (const match of world.matches.filter((it) => !it.played)) {
    if (match.homeId === leaving.id) match.homeId = club.id;
    if (match.awayId === leaving.id) match.awayId = club.id;
  }
  return club;
}

/**
 * Arranges the squad so that the guide's advice is good. The guide has the user bid for the squad's
 * last player in a practice auction, and replace the substitute shooting guard by the second
 * reserve.
 */
function arrangeForGuides(club: Club): void {
  const [playmaker, guard, talent, ...others] = club.players.splice(ON_COURT, ON_COURT);
  const [reserve, spareGuard, spareForward, ...rest] = club.players.splice(ON_COURT);
  const bench = [playmaker, spareGuard, spareForward, ...others];
  club.players.push(...bench, reserve, guard, ...rest, talent);
  club.bench = bench.map((player) => player.id);
}

function vacantClubs(world: World): Club[] {
  const owned = Object.values(world.clubIdByUser);
  return leagueClubs(world).filter((club) => !owned.includes(club.id));
}
