import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CH5GetMatchBoxScoreResp } from "../../../proto/msgprotoclass_qz";
import { EGameEvent } from "../../QGameEvent";

/** The server's answer while it doesn't have a match's result yet. */
export const RESULT_NOT_READY = 30502;

const FINISHED_MATCH = 1;

/** Fetches the box scores of finished matches. */
export class MgrGetBoxScore {
  /** Fetches the match's report and opens it. It offers the replay when `mayView` is set. */
  OpenMatchBoxScore(MatchId: string, mayView = true): void {
    const request = { MatchId, Type: FINISHED_MATCH };
    g_game.net.SendHttpEx(EnumCommandId.H5GetMatchBoxScore, request, (reply) =>
      this.OpenReport(reply, mayView),
    );
  }

  OpenReport({ VideoMatchResultArray: results }: S2CH5GetMatchBoxScoreResp, mayView = true): void {
    if (results.length !== 1) return;
    g_game.message.Send(EGameEvent.ChallengeResultOpen, results[0], undefined, mayView);
  }

  /** Sent in the background. The callback gets the reply whatever its state code. */
  SendGetMatchBoxScore(MatchId: string, done: (reply: S2CH5GetMatchBoxScoreResp) => void): void {
    const request = { MatchId, Type: FINISHED_MATCH };
    g_game.net.SendHttp(EnumCommandId.H5GetMatchBoxScore, request, done, false);
  }
}
