/*
 * Selects matches for the client and turns them into messages. Login and a refresh without ids for
 * the user's own club give the calendar; other refreshes filter by id or by club over a wider list
 * of matches. Both ways meet in `describe`, which adds the called-off matches before filtering.
 * Login also brings the box score of the club's last finished league match.
 */
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EMatchType } from "../../src/qz/QGameEnum";
import type { Feature } from "../feature";
import { ticketReport } from "../finance/tickets";
import { boxScores, matchInfos } from "../messages/matches";
import { nationalEntrants, openTies, QUARTER_FINAL } from "../season/cups";
import { calledOff } from "../season/series";
import { finishedMatchesOf, followLeagueOf, sideOf } from "../world/matches";
import { everyMatch } from "../world/otherLeagues";
import type { ClubMoment } from "../world/state";
import type { Match } from "../world/types";

const PUBLIC_TYPES = [EMatchType.LEAGUE, EMatchType.CUP, EMatchType.PLAY_OFFS, EMatchType.KNOCKOUT];
const NATIONAL_TYPES = [EMatchType.COUNTRY_CUP_GROUP, EMatchType.COUNTRY_CUP_KNOCKOUT];

/** The season's matches of the user's club or of any other. */
export const schedule: Feature = {
  login: (at) => ({
    MatchInfoArray: calendar(at),
    S2CGetBoxScoreResp: lastBoxScore(at),
  }),
  commands: {
    [Command.RefreshMatchInfo]: ({ TeamId, MatchIds }, at) => {
      // Ids take precedence over TeamId. With ids, a match of another season can be returned too;
      // without them, the current season's matches of that club are.
      const ids = valuesOf(MatchIds.ObjN64Array);
      if (ids.length === 0 && TeamId === at.club.id) return { MatchInfoArray: calendar(at) };
      const isAsked = (match: Match) =>
        ids.length > 0
          ? ids.includes(match.id)
          : isOfSeason(at, match) && sideOf(match, TeamId) !== undefined;
      followLeagueOf(at, TeamId);
      return { MatchInfoArray: describe(at, isAsked, everyMatch(at)) };
    },
  },
};

/** A club's own matches, and all those of its competitions but the cup's first rounds. */
function calendar(at: ClubMoment) {
  const isNational = nationalEntrants(at.world).includes(at.club.id);
  // National cup matches and open ties are added only for clubs entered there.
  const types = isNational ? [...PUBLIC_TYPES, ...NATIONAL_TYPES] : PUBLIC_TYPES;
  // The round limit applies to the cup alone; the other types are shown from their first round.
  // The club's own matches pass `concerns` even when this test fails.
  const isPublic = ({ type, round }: Match) =>
    types.includes(type) && (type !== EMatchType.CUP || round >= QUARTER_FINAL - 1);
  const concerns = (match: Match) => isPublic(match) || sideOf(match, at.club.id) !== undefined;
  const matches = describe(at, (match) => isOfSeason(at, match) && concerns(match));
  return isNational ? [...matches, ...openTies(at)] : matches;
}

function isOfSeason({ world }: ClubMoment, match: Match): boolean {
  return match.seasonId === world.season.id;
}

function describe(
  at: ClubMoment,
  isWanted: (match: Match) => boolean,
  matches: readonly Match[] = at.world.matches,
) {
  // Called-off matches go through the same filter as the rest, so they appear only where the
  // caller's test admits them.
  return matchInfos(at, [...matches, ...calledOff(at)].filter(isWanted));
}

function lastBoxScore(at: ClubMoment) {
  // Takes the last league match in list order, passing over later matches of other types. A club
  // without one gets an empty reply.
  const match = finishedMatchesOf(at, at.club.id).findLast((it) => it.type === EMatchType.LEAGUE);
  if (!match) return {};
  const TicketsSaleReport = ticketReport(at.world, match);
  return { MatchId: match.id, ...boxScores(match.played), TicketsSaleReport };
}
