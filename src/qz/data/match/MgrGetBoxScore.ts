import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CH5GetMatchBoxScoreResp } from "../../../proto/msgprotoclass_qz";
import { EGameEvent } from "../../QGameEvent";

const FINISHED_MATCH = 1;

/** Fetches the box scores of finished matches. */
export class MgrGetBoxScore {
  /** Opens the match's report, which offers the replay when `mayView` is set. */
  OpenMatchBoxScore(matchId: string, mayView = true): void {
    const request = { MatchId: matchId, Type: FINISHED_MATCH };
    g_game.net.SendHttpEx(EnumCommandId.H5GetMatchBoxScore, request, (response) => {
      const results = response.VideoMatchResultArray;
      if (results.length !== 1) return;
      g_game.message.Send(EGameEvent.ChallengeResultOpen, results[0], undefined, mayView);
    });
  }

  /** The callback gets the reply whatever its state code. */
  SendGetMatchBoxScore(matchId: string, done: (reply: S2CH5GetMatchBoxScoreResp) => void): void {
    const request = { MatchId: matchId, Type: FINISHED_MATCH };
    g_game.net.SendHttp(EnumCommandId.H5GetMatchBoxScore, request, done);
  }
}
