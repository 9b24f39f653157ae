import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { boxScores, ticketReport } from "../messages/matches";
import { findMatch } from "../world/battles";
import { isFinished } from "../world/matches";

const STILL_PLAYING = 30502;

export const match: Feature = {
  commands: {
    [Command.H5GetMatchBoxScore]: ({ MatchId }, at) => {
      const match = findMatch(at, MatchId) ?? refuse(SERVER_FAILURE, "no such match");
      if (!isFinished(match, at.now)) refuse(STILL_PLAYING);
      const soldTickets = at.world.matches.includes(match);
      const result = {
        MatchId,
        BeginTime: String(match.start),
        ...boxScores(match.played),
        TicketsSaleReportArray: soldTickets ? [ticketReport(at.world, match)] : [],
      };
      return { VideoMatchResultArray: [result] };
    },
  },
};
