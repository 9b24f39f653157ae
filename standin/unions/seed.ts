/*
 * Founds the sample unions of a world, with members, logos and some talk on their boards, and can
 * later put a user's club at the head of one. Members are taken from the end of the club list,
 * after enough clubs have been added to go round. Foundings, admissions and posts are given
 * moments in the past, so that each union seems to have grown over days. `handOverUnion` needs
 * unions to exist already, and does nothing if none is free of users.
 */
import { COMMON_UNION_PARTS } from "../../content/facts/appearance";
import { OUTSIDE_CLUBS } from "../../content/facts/looks";
import { DAY, HOUR } from "../../content/facts/season";
import { EUnionPosition } from "../../src/qz/data/unions/UnionMember";
import { EUnionLimitType as Rule } from "../../src/qz/QGameEnum";
import { GetUnionLogoIdByParam } from "../../src/qz/tools/logoCodec";
import { createClub } from "../world/clubs";
import { decorateSquad } from "../world/medals";
import { type ClubMoment, clubOf, isOwned, type Moment } from "../world/state";
import { admit, foundUnion, leaderOf, post, type Union, unionOf, unions } from "../world/unions";

/** Its leader removes a newcomer who stays silent. */
export const STRICT_UNION = "Roll-Call";

/**
 * `size` includes the leader, so these unions take 25 clubs together. `level` matters only under
 * `Rule.LeagueLevel`.
 */
const SAMPLES: [name: string, shortName: string, size: number, rule: Rule, level?: number][] = [
  ["Full-Court", "FC", 8, Rule.None],
  ["Rim-Runners", "RIM", 2, Rule.None],
  ["Baseline-Crew", "BLC", 3, Rule.LeagueLevel, 3],
  ["Inner-Circle", "IC", 2, Rule.OnlyInvite],
  [STRICT_UNION, "RC", 2, Rule.None],
  ["Skyhooks", "SKY", 1, Rule.LeagueLevel, 8],
  ["篮下风暴", "LX", 1, Rule.None],
  ["Glass-Cleaners", "GC", 1, Rule.LeagueLevel, 1],
  ["Old-Guard", "OG", 1, Rule.OnlyInvite],
  ["Fast-Break", "FB", 1, Rule.None],
  ["Buzzer-Beaters", "BUZZ", 1, Rule.LeagueLevel, 4],
  ["Sixth-Men", "SIX", 1, Rule.None],
  ["Paint-Patrol", "PP", 1, Rule.LeagueLevel, 2],
];

const CHATTER = [
  "Welcome, all! Good luck in the cup this week.",
  "Anyone up for a friendly? We need to try out a new center before the playoffs.",
  "今晚的比赛太精彩了 🏀",
];
const COLOURS = 16;
const FIRST_APPLICANTS = 2;

/** Fills the unions from the last club backwards, which leaves the league's clubs to users. */
export function seedUnions(at: Moment): void {
  addRemainingClubs(at);
  // A copy, since the loop below cuts clubs off its end and the world must keep them.
  const clubs = [...at.world.clubs];
  for (const [index, [name, shortName, size, rule, level = 1]] of SAMPLES.entries()) {
    // The last club becomes the leader. From A, B, C, D a size of 2 takes D as leader and C as the
    // other, and the next union starts from B.
    const [leader, ...others] = clubs.splice(-size).reverse();
    const daysAgo = (days: number) => ({ ...at, now: at.now - days * DAY });
    const union = foundUnion(daysAgo(size), leader, {
      name,
      shortName,
      rule,
      level,
      logo: logoOf(index),
    });
    for (const [place, { id }] of others.entries()) {
      // One club joins per day after the founding. A union of 3 was founded 3 days ago, and the
      // others joined 2 days and 1 day ago.
      admit(daysAgo(size - place - 1), union, id, place === 0 ? EUnionPosition.Deputy : undefined);
    }
    fillBoard(at, union);
  }
}

/**
 * Makes the user's club the leader of a union without other users, to which two clubs have already
 * applied.
 */
export function handOverUnion(at: ClubMoment): void {
  const free = unions(at).filter(
    ({ members }) => !members.some(({ clubId }) => isOwned(at.world, clubId)),
  );
  const union = free.find(({ rule }) => rule === Rule.LeagueLevel) ?? free[0];
  if (!union || unionOf(at, at.club.id)) return;
  // Relies on the leader being the first member. He steps down before the user's club comes in, so
  // the union doesn't have two leaders.
  union.members[0].position = EUnionPosition.Deputy;
  admit(at, union, at.club.id, EUnionPosition.Leader);
  // Runs after the admission, so the user's club no longer counts as one without a union.
  const applicants = at.world.clubs.filter(({ id }) => !unionOf(at, id));
  union.applicantIds = applicants.slice(-FIRST_APPLICANTS).map(({ id }) => id);
}

/** Adds clubs, as the unions need more than the competitions do. */
function addRemainingClubs(at: Moment): void {
  const { clubs, seed } = at.world;
  for (const [index, look] of OUTSIDE_CLUBS.entries()) {
    // Some of these clubs may be in the world already; the name tells.
    if (clubs.some(({ name }) => name === look.name)) continue;
    // Levels go round from 2 to 5 and the strength follows: index 5 gives level 3 and strength 42
    // + 12 = 54.
    const leagueLevel = 2 + (index % 4);
    const club = { ...createClub(at, look, 42 + 4 * leagueLevel, false), leagueLevel };
    decorateSquad(seed, club);
    clubs.push(club);
  }
}

function logoOf(index: number): number {
  // As 5 and 16 share no factor, the colour doesn't repeat within 16 unions.
  const colour = (index * 5) % COLOURS;
  return GetUnionLogoIdByParam({
    head_logo_id: 1 + (index % COMMON_UNION_PARTS),
    frame_logo_id: 1 + ((index * 3) % COMMON_UNION_PARTS),
    head_logo_color1: 1,
    head_logo_color2: 1,
    frame_logo_color1: 1 + colour,
    frame_logo_color2: 1,
  });
}

function fillBoard(at: Moment, union: Union): void {
  union.announcement =
    union.name === STRICT_UNION
      ? "Newcomers: say hello on the board within an hour, or make room."
      : `Play every day, and help each other out. — ${leaderOf(at, union).name}`;
  const speakers = union.members.slice(0, CHATTER.length);
  for (const [place, { clubId }] of speakers.entries()) {
    // Posts lie three hours apart, the oldest first: three speakers wrote 9, 6 and 3 hours ago.
    // All had joined by then, as the latest member came a day ago.
    const now = at.now - (speakers.length - place) * 3 * HOUR;
    post({ ...at, now }, union, clubOf(at.world, clubId), CHATTER[place]);
  }
}
