import { initiative } from "../../../engine";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CH5GetMatchBoxScoreResp } from "../../../proto/msgprotoclass_qz";
import { EGameEvent } from "../../QGameEvent";

/** The server's answer while it doesn't have a match's result yet. */
export const RESULT_NOT_READY = 30502;

const FINISHED_MATCH = 1;
const RETRY_MS = 3000;
const LONGEST_WAIT_SECONDS = 30;

/** Fetches the box scores of finished matches. */
export class MgrGetBoxScore {
  /**
   * Opens the match's report, which offers the replay when `mayView` is set. After a match that
   * `hasJustEnded`, the player waits a while if the server doesn't have the result yet.
   */
  OpenMatchBoxScore(matchId: string, mayView = true, hasJustEnded = false): void {
    const request = { MatchId: matchId, Type: FINISHED_MATCH };
    let mask: number | undefined;
    let end: number | undefined;
    const ask = () =>
      g_game.net.SendHttpEx(
        EnumCommandId.H5GetMatchBoxScore,
        request,
        (response) => {
          g_game.waitting_mask.CloseMask(mask);
          const results = response.VideoMatchResultArray;
          if (results.length !== 1) return;
          g_game.message.Send(EGameEvent.ChallengeResultOpen, results[0], undefined, mayView);
        },
        (code, reply) => {
          const now = g_game.GetServerTime();
          end ??= now + LONGEST_WAIT_SECONDS;
          // In the background, the report would open over whatever the player does by then.
          const mayWait = hasJustEnded && initiative.isPlayers && now < end;
          if (code === RESULT_NOT_READY && mayWait) {
            mask ??= g_game.waitting_mask.OpenMask("MatchReport");
            g_game.timer.Once(RETRY_MS, this, ask);
            return;
          }
          g_game.waitting_mask.CloseMask(mask);
          g_game.net.DefaultErrorFun(reply);
        },
      );
    ask();
  }

  /** The callback gets the reply whatever its state code. */
  SendGetMatchBoxScore(matchId: string, done: (reply: S2CH5GetMatchBoxScoreResp) => void): void {
    const request = { MatchId: matchId, Type: FINISHED_MATCH };
    g_game.net.SendHttp(EnumCommandId.H5GetMatchBoxScore, request, done);
  }
}
