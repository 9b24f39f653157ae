/*
 * Serves squads and lineups, and decides whether a lineup change touches the club's standing
 * lineup or a single match. A match may hold a preset per club in `match.lineups`; without one it
 * follows the standing lineup. Presets can be changed until a deadline before the start, and
 * lineups due by then are frozen before the standing one is replaced. Treatment of injuries and
 * views of other clubs' teams are answered here too.
 */
import { DAY } from "../../content/facts/season";
import { allRows } from "../../content/tables/lib/allRows";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ProtoRoster } from "../../src/proto/msgprotoclass_qz";
import { EPlayerAttr as Attr, EBoxScoreType } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { protoPlayer } from "../messages/players";
import { squad } from "../messages/squad";
import { waitingList } from "../rookies/waiting";
import { trainingTimes } from "../training/cycle";
import { fieldedLineup, lineupOf, protoRoster, readLineup, setLineup } from "../world/lineups";
import { ownPlayer, visit } from "../world/lookups";
import { linesOf, matchesOf, sideOf } from "../world/matches";
import { charge, inDiamonds } from "../world/prices";
import type { ClubMoment } from "../world/state";
import type { Lineup, Match, Player } from "../world/types";

const NOT_INJURED_THAT_LONG = 6601;
const TREATMENT_TOO_DEAR = 6602;
const LINEUP_LOCKED = 12501;
const POSITION_RATINGS = [
  Attr.AbilityPG,
  Attr.AbilitySG,
  Attr.AbilitySF,
  Attr.AbilityPF,
  Attr.AbilityC,
];
/**
 * Taken from the first league row. It is compared with a difference of timestamps, so it shares
 * their unit.
 */
const [{ EditEndTime }] = allRows.league;

/** The squad and its lineups: the club's own, and those set for single matches. */
export const roster: Feature = {
  login: (at) => ({ S2CGetRosterResp: { ...squad(at), ...waitingList(at) } }),
  commands: {
    // The waiting list is added for the user's own club only; spreading `false` adds nothing.
    [Command.GetRoster]: ({ TeamId }, at) => ({
      ...timedSquad(visit(at, TeamId)),
      ...(TeamId === at.club.id && waitingList(at)),
    }),

    [Command.SetRoster]: ({ ProtoRoster, NextMatchId }, at) => {
      const lineup = readLineup(at.club, ProtoRoster);
      const next = findOwnMatch(at, NextMatchId);
      // If the next match already has a preset, the edit belongs to that match and the standing
      // lineup stays as it is.
      if (next?.lineups?.[at.club.id]) {
        if (!isEditable(next, at)) refuse(LINEUP_LOCKED);
        presetLineup(next, at, lineup);
      } else {
        // Must run before setLineup: it copies the present lineup into matches past their
        // deadline, which would otherwise take on the new one.
        lockLineups(at);
        setLineup(at, lineup);
      }
      return { ProtoRoster: protoRoster(at.club, lineup) };
    },

    [Command.GetMatchRoster]: ({ MatchId }, at) => {
      const match = findOwnMatch(at, MatchId) ?? refuse(SERVER_FAILURE, "not the club's match");
      // The flag tells whether a preset exists, while the squad shown prefers the lineup that
      // actually played, then the preset, then whatever `squad` uses by default.
      const preset = match.lineups?.[at.club.id];
      return {
        IsSetRoster: Number(preset !== undefined),
        ...timedSquad(at, fielded(match, at) ?? preset),
      };
    },

    [Command.SetMatchRoster]: ({ MatchId, ProtoRoster }, at) => {
      const match = findOwnMatch(at, MatchId) ?? refuse(SERVER_FAILURE, "not the club's match");
      if (!isEditable(match, at)) refuse(LINEUP_LOCKED);
      const lineup = readLineup(at.club, ProtoRoster);
      // The client also sends what the user has only looked at.
      const isOwn = textOf(lineup, at) !== textOf(lineupOf(at), at);
      // A lineup equal to the standing one is not stored, and an earlier preset is removed, so the
      // match follows later changes of the standing lineup again.
      if (isOwn) presetLineup(match, at, lineup);
      else delete match.lineups?.[at.club.id];
      return { MatchId, IsSetRoster: Number(isOwn) };
    },

    [Command.Recovery]: ({ PlayerId, Days }, at) => {
      const { club, now } = at;
      const player = ownPlayer(club, PlayerId);
      const { injury } = player;
      // Rows are picked by position: 3 days reads index 2. Zero or a number beyond the table finds
      // no row and is refused below.
      const treatment = allRows.injury_recover[Days - 1];
      // A started day counts in full, so with 2.5 days left up to 3 may be bought, but not 4.
      if (!injury || !treatment || Days > Math.ceil((injury.until - now) / DAY)) {
        refuse(NOT_INJURED_THAT_LONG);
      }
      // Payment comes before the injury is shortened, so a refused charge leaves the player as he
      // was.
      charge(at, inDiamonds(treatment.Diamond), TREATMENT_TOO_DEAR);
      injury.until -= Days * DAY;
      // Buying 3 days with 2.5 left puts the end half a day into the past, which clears the injury
      // altogether.
      if (injury.until <= now) player.injury = undefined;
      return { Diamond: club.diamonds, ProtoPlayer: protoPlayer(at, player) };
    },

    [Command.GetChallengeInfo]: ({ Id }, at) => {
      const other = visit(at, Id);
      const { name: Name, logo: Logo, jersey: Jersey, leagueLevel: LeagueLevel } = other.club;
      const IsAI = other.club.isComputerRun ? 1 : 0;
      return {
        ProtoTeamInfoArray: [
          { TeamId: Id, Name, Logo, Jersey, LeagueLevel, IsAI, ...squad(other) },
        ],
      };
    },

    [Command.GetTeamSeasonOverview]: ({ TeamId }, at) => {
      const other = visit(at, TeamId);
      return { PlayerSeasonOverviewArray: other.club.players.map((it) => overview(other, it)) };
    },
  },
};

function timedSquad(at: ClubMoment, lineup?: Lineup) {
  return { ...squad(at, lineup), PlayerTrainingTimeArray: trainingTimes(at) };
}

function findOwnMatch({ world, club }: ClubMoment, id: string): Match | undefined {
  // Requiring a side for the club means that another club's match is treated like an unknown id.
  return world.matches.find((match) => match.id === id && sideOf(match, club.id) !== undefined);
}

/** The lineup that took the floor, once the match has begun. */
function fielded(match: Match, at: ClubMoment): Lineup | undefined {
  // `played` is absent before the match has begun, and then the result is undefined, so callers
  // can fall back on the preset.
  const side = match.played?.setup.sides.find(({ clubId }) => clubId === at.club.id);
  return side && fieldedLineup(side);
}

function isEditable(match: Match, { now }: ClubMoment): boolean {
  // The comparison is strict: with exactly EditEndTime left, the lineup is already locked.
  return match.start - now > EditEndTime;
}

/** Fixes the lineup of each match whose deadline has passed, before the club's lineup changes. */
function lockLineups(at: ClubMoment): void {
  for (const match of matchesOf(at.world, at.club.id)) {
    // Played matches and those with a preset are skipped, so a lineup the user set for one match
    // is not overwritten.
    const isSettled = match.played || match.lineups?.[at.club.id];
    if (!isSettled && !isEditable(match, at)) presetLineup(match, at, lineupOf(at));
  }
}

/** A lineup with its tactics as a text, for comparison. */
function textOf(lineup: Lineup, { club }: ClubMoment): string {
  // Both sides of a comparison pass through the same message class, so they are compared in the
  // form the client receives, not as stored objects.
  return JSON.stringify(new ProtoRoster(protoRoster(club, lineup)));
}

function presetLineup(match: Match, { club }: ClubMoment, lineup: Lineup): void {
  // The clone keeps later edits of the standing lineup out of the preset. The spread keeps the
  // other club's entry.
  match.lineups = { ...match.lineups, [club.id]: structuredClone(lineup) };
}

function overview(at: ClubMoment, player: Player) {
  // One line per match the player appears in, so the number of lines serves as his games and their
  // points add up to his total.
  const played = linesOf(at, at.club.id, player.id);
  return {
    Id: player.id,
    Name: player.name,
    ObjN32Array: POSITION_RATINGS.map((rating) => player.attributes[rating]),
    TotalScore: sumOf(played, ({ line }) => line[EBoxScoreType.PTS]),
    TotalPlayTimes: played.length,
    Overrall: player.attributes[Attr.Overall],
  };
}
