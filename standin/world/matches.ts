import type { AttributeName } from "../../content/facts/ratings";
import { DAY, fixtures, LEAGUE_ROUNDS } from "../../content/facts/season";
import { allRows, rowOf } from "../../content/tables/lib/allRows";
import { range } from "../../content/tables/lib/tables";
import { valuesOf } from "../../src/proto/message";
import { ProtoRoster } from "../../src/proto/msgprotoclass_qz";
import {
  EAbilityIdxBySlotId,
  isMedal,
  POSITION_OF_ABILITY,
} from "../../src/qz/data/players/attributes";
import { EPlayerAttr as Attr, EMatchType } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import type { CZdbPlayer } from "../../src/zdb/rows";
import type { Due } from "../feature";
import { playMatch } from "../match/playMatch";
import { runningSeconds } from "../match/timing";
import {
  type MatchSetup,
  ON_COURT,
  type PlayerSetup,
  type Side,
  type SideSetup,
} from "../match/types";
import { type Random, randomFor } from "../random";
import { arenaOf } from "./identity";
import { lineupOf } from "./lineups";
import { spendMorale } from "./morale";
import { everyMatch, otherLeagues } from "./otherLeagues";
import { matchSquad, ratingOf } from "./players";
import { type ClubMoment, clubOf, isOwned, leagueClubs, type Moment, newId } from "./state";
import type { Club, Lineup, Match, Player, Season, World } from "./types";

const [{ LeagueBeginTime }] = allRows.league;

/** Seconds into a day of the season. */
export const TIP_OFF = LeagueBeginTime;
/**
 * Decides every result: another word gives another season. A test says what the sample season must
 * offer to new users, who take over the Falcons.
 */
const SEASON_WORD = "scroll";
const HIGHEST_OTHER_LEAGUE = 5;
/** For all other kinds of match, the lineup's window reads "No home edge". */
const HOME_TYPES = [EMatchType.LEAGUE, EMatchType.PLAY_OFFS, EMatchType.KNOCKOUT];
const USUAL_FORM = 3;
/** By how many points a player's ratings fall outside his two best positions. */
const MISPLACED = 5;
const MAX_STAMINA = 100;

export function scheduleLeague(world: World, season: Season): void {
  world.matches.push(...leagueMatches(world, season, leagueClubs(world)));
}

/** With an odd number of clubs, one of them rests in each round. */
function leagueMatches(world: World, season: Season, clubs: readonly Club[]): Match[] {
  const places = clubs.length + (clubs.length % 2);
  return range(1, LEAGUE_ROUNDS).flatMap((round) =>
    fixtures(places, round)
      .filter((pair) => Math.max(...pair) <= clubs.length)
      .map(([home, away]) => ({
        id: newId(world),
        seasonId: season.id,
        type: EMatchType.LEAGUE,
        round,
        start: season.start + (round - 1) * DAY + TIP_OFF,
        homeId: clubs[home - 1].id,
        awayId: clubs[away - 1].id,
      })),
  );
}

/** Starts the league of a club outside the users' league, when a user first looks at it. */
export function followLeagueOf(at: Moment, clubId: string): void {
  const { world, now } = at;
  // The levels above `HIGHEST_OTHER_LEAGUE` have too few clubs, so they share its league.
  const levelOf = ({ leagueLevel }: Club) => Math.min(leagueLevel, HIGHEST_OTHER_LEAGUE);
  const outsiders = world.clubs.filter((it) => !it.inLeague && !isOwned(world, it.id));
  const club = outsiders.find((it) => it.id === clubId);
  if (!club || otherLeagues(at)[levelOf(club)]) return;
  const rivals = outsiders.filter((it) => levelOf(it) === levelOf(club));
  const matches = leagueMatches(world, world.season, rivals);
  otherLeagues(at)[levelOf(club)] = matches;
  for (const match of matches.filter(({ start }) => start <= now)) tipOff(world, match);
}

/** Adds a match to the running season. It is played when its time comes. */
export function scheduleMatch(
  world: World,
  fixture: Omit<Match, "id" | "seasonId">,
  id = newId(world),
): Match {
  const match = { id, seasonId: world.season.id, ...fixture };
  const place = world.matches.findLastIndex((it) => it.start <= match.start) + 1;
  world.matches.splice(place, 0, match);
  return match;
}

export function dueTipOffs(at: Moment): Due[] {
  return everyMatch(at)
    .filter((match) => !match.played)
    .map((match) => ({ time: match.start, happen: () => tipOff(at.world, match) }));
}

/** A generator that depends on the fixture alone, so that adding other matches changes no result. */
export function randomForMatch(world: World, { type, start, homeId }: Match): Random {
  const host = world.clubs.findIndex((club) => club.id === homeId);
  return randomFor(world.seed, `${SEASON_WORD} ${type} at ${host}, ${start - world.season.start}`);
}

function tipOff(world: World, match: Match): void {
  const side = (id: string) => {
    const club = clubOf(world, id);
    const standing = isOwned(world, id) ? lineupOf({ world, club, now: match.start }) : undefined;
    const lineup = match.lineups?.[id] ?? standing;
    const effort = lineup && spendMorale(club, new ProtoRoster(lineup.tactics).MoraleLevel);
    return { ...sideSetup(club, lineup), effort };
  };
  const host: ClubMoment = { world, club: clubOf(world, match.homeId), now: match.start };
  const homeEdge = HOME_TYPES.includes(match.type)
    ? rowOf("team_rating_home_display", arenaOf(host).level).Effect / 100
    : undefined;
  const setup: MatchSetup = {
    seed: randomForMatch(world, match).int(0, 2 ** 31),
    sides: [{ ...side(match.homeId), homeEdge }, side(match.awayId)],
  };
  const { plays, result } = playMatch(setup);
  match.played = { setup, result, end: match.start + runningSeconds(plays) };
}

export function sideSetup(club: Club, lineup?: Lineup): SideSetup {
  const { id: clubId, name, logo, jersey } = club;
  return {
    clubId,
    name,
    logo,
    jersey,
    players: matchSquad({ ...club, ...lineup }).map((player, place) =>
      playerSetup(player, place % ON_COURT),
    ),
    minutes: lineup && valuesOf(new ProtoRoster(lineup.tactics).StaminaPerArray),
    lineup: structuredClone(lineup),
  };
}

export function playerSetup(player: Player, position: number): PlayerSetup {
  const { id, name, number, attributes, form } = player;
  const abilities = [...POSITION_OF_ABILITY.keys()];
  const better = abilities.filter((it) => attributes[it] > attributes[abilities[position]]);
  const bonus = form - USUAL_FORM - (better.length < 2 ? 0 : MISPLACED);
  const stamina = Math.min(MAX_STAMINA, Math.round(ratingOf(player, Attr.Stamina)));
  return {
    id,
    name,
    number,
    ...matchRatings((attribute) => Math.max(1, ratingOf(player, Attr[attribute]) + bonus)),
    freshMinutes: rowOf("substitution_best_time", stamina).BestTime,
    medals: EAbilityIdxBySlotId.map((place) => ratingOf(player, place)).filter(isMedal),
  };
}

/** A player's ratings in a match. A fifth of his scoring comes from his build and fundamentals. */
export function matchRatings(points: (name: AttributeName & keyof CZdbPlayer) => number) {
  const basics = (points("Physical") + points("OffensiveFundamental")) / 10;
  return {
    inside: Math.round(0.8 * points("InsideScoring") + basics),
    outside: Math.round(0.8 * points("OutsideScoring") + basics),
    passing: Math.round(points("Playmaking")),
    defence: Math.round(points("Defense")),
    rebounding: Math.round(points("Rebounding2")),
    stealing: Math.round(points("Steal")),
    blocking: Math.round(points("Block")),
  };
}

export type PlayedMatch = Match & Required<Pick<Match, "played">>;

export function isFinished(match: Match, now: number): match is PlayedMatch {
  return match.played !== undefined && match.played.end <= now;
}

/** The side on which a club plays in a match, if it does. */
export function sideOf(match: Match, clubId: string): Side | undefined {
  if (match.homeId === clubId) return 0;
  return match.awayId === clubId ? 1 : undefined;
}

/** The club's matches in the world's own competitions; of this season, unless another is named. */
export function matchesOf(world: World, clubId: string, season = world.season): Match[] {
  return world.matches.filter(
    (it) => it.seasonId === season.id && sideOf(it, clubId) !== undefined,
  );
}

/** This season's, in the order of their tip-offs. */
export function finishedMatchesOf(at: Moment, clubId: string): PlayedMatch[] {
  followLeagueOf(at, clubId);
  return everyMatch(at)
    .filter((match): match is PlayedMatch => isFinished(match, at.now))
    .filter((match) => match.seasonId === at.world.season.id && sideOf(match, clubId) !== undefined)
    .sort((a, b) => a.start - b.start);
}

/** A player's box-score lines for a club: this season's, unless other matches are given. */
export function linesOf(
  at: Moment,
  clubId: string,
  playerId: string,
  matches = finishedMatchesOf(at, clubId),
) {
  return matches.flatMap((match) => {
    const side = sideOf(match, clubId);
    if (side === undefined) return [];
    const place = match.played.setup.sides[side].players.findIndex((it) => it.id === playerId);
    const line = match.played.result[side].lines[place];
    return line?.some((value) => value !== 0) ? [{ match, place, line }] : [];
  });
}

export interface Standing {
  clubId: string;
  rank: number;
  wins: number;
  losses: number;
  difference: number;
}

/** The league's table. */
export function standings({ world, now }: Moment, season = world.season): Standing[] {
  const matches = world.matches.filter(
    (it): it is PlayedMatch =>
      it.seasonId === season.id && it.type === EMatchType.LEAGUE && isFinished(it, now),
  );
  return rankClubs(
    leagueClubs(world).map((club) => club.id),
    matches,
  );
}

/** Best first: by wins, then by the difference in points. */
export function rankClubs(clubIds: readonly string[], matches: readonly PlayedMatch[]): Standing[] {
  const records = clubIds.map((clubId) => {
    const margins = matches
      .filter((match) => sideOf(match, clubId) !== undefined)
      .map(({ homeId, played: { result } }) => {
        return (result[0].score - result[1].score) * (homeId === clubId ? 1 : -1);
      });
    const wins = margins.filter((margin) => margin > 0).length;
    const difference = sumOf(margins);
    return { clubId, wins, losses: margins.length - wins, difference };
  });
  return records
    .sort((a, b) => b.wins - a.wins || b.difference - a.difference)
    .map((record, index) => ({ ...record, rank: index + 1 }));
}
