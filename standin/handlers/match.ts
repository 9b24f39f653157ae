/*
 * Serves the results of matches and their records. A client asks for the box score, or for the
 * path parts of a record, and then fetches the record from a path that serve recognises. The
 * commands refuse a match that is too early with an error code, while serve answers in HTTP terms.
 */
import { parameterValue } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse } from "../feature";
import { ticketReport } from "../finance/tickets";
import { boxScores } from "../messages/matches";
import { writeRecord } from "../record/writeRecord";
import { findMatch } from "../world/battles";
import { knownMatch } from "../world/lookups";
import { isFinished } from "../world/matches";
import { findClub } from "../world/state";

const STILL_PLAYING = 30502;
const RECORD_NOT_READY = 30102;
/** How many seconds after a match its result can be fetched. */
const RESULT_DELAY = 3;
const RECORD_FOLDER = 1;
/**
 * Only the second number is captured: "/records/1/42.bin" gives match 42, and the folder number is
 * not checked.
 */
const RECORD_PATH = /^\/records\/\d+\/(\d+)\.bin$/;

export const match: Feature = {
  commands: {
    [Command.H5GetMatchBoxScore]: ({ MatchId }, at) => {
      const match = knownMatch(at, MatchId);
      // The test is made as of three seconds ago. At time 1000 a match counts only if it was
      // finished by 997.
      if (!isFinished(match, at.now - RESULT_DELAY)) refuse(STILL_PLAYING);
      // A known match need not be in the world's own list, and only those in it get a ticket
      // report. Others get an empty array.
      const soldTickets = at.world.matches.includes(match);
      const result = {
        MatchId,
        BeginTime: String(match.start),
        ...boxScores(match.played),
        TicketsSaleReportArray: soldTickets ? [ticketReport(at.world, match)] : [],
      };
      return { VideoMatchResultArray: [result] };
    },

    [Command.H5GetBattlePath]: ({ MatchId }, at) => {
      const match = knownMatch(at, MatchId);
      // Without a played result there is nothing to write a record from, so no path is given out.
      if (!match.played) refuse(RECORD_NOT_READY);
      const Version = parameterValue(EParameter.MatchRecordVersion);
      return { VideoUnit: { Path: RECORD_FOLDER, MatchId, Version } };
    },
  },

  /** The record host. Nothing is stored: a record is written when it is asked for. */
  serve(path, _request, at) {
    const id = RECORD_PATH.exec(path)?.[1];
    // Undefined means that the path is not a record's at all, as opposed to the 404 for a record
    // path whose match is unknown or not yet played.
    if (!id) return undefined;
    const match = findMatch(at, id);
    if (!match?.played) return { status: 404, body: "" };
    // The court belongs to the home club, with 0 when that club is not found.
    const court = findClub(at.world, match.homeId)?.court ?? 0;
    return {
      status: 200,
      headers: { "Content-Type": "application/octet-stream" },
      body: writeRecord({ ...match, court }, match.played.setup),
    };
  },
};
