import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EMatchType } from "../../src/qz/QGameEnum";
import type { Feature } from "../feature";
import { ticketReport } from "../finance/tickets";
import { boxScores, matchInfos } from "../messages/matches";
import { finishedMatchesOf, matchesOf } from "../world/matches";
import type { ClubMoment } from "../world/state";

/** The matches of the season, of the own club or of any other. */
export const schedule: Feature = {
  login: (at) => ({
    MatchInfoArray: matchInfos(at, matchesOf(at.world, at.club.id)),
    S2CGetBoxScoreResp: lastBoxScore(at),
  }),
  commands: {
    [Command.RefreshMatchInfo]: ({ TeamId, MatchIds }, at) => {
      const ids = valuesOf(MatchIds.ObjN64Array);
      const named = at.world.matches.filter((match) => ids.includes(match.id));
      const matches = ids.length > 0 ? named : matchesOf(at.world, TeamId);
      return { MatchInfoArray: matchInfos(at, matches) };
    },
  },
};

function lastBoxScore(at: ClubMoment) {
  const match = finishedMatchesOf(at, at.club.id).findLast((it) => it.type === EMatchType.LEAGUE);
  if (!match) return {};
  const TicketsSaleReport = ticketReport(at.world, match);
  return { MatchId: match.id, ...boxScores(match.played), TicketsSaleReport };
}
