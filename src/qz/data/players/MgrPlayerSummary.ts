/*
 * Asks the server for the season totals of the players on the roster and keeps them by player id.
 * `ReqData` builds the request, and the reply passes through `UpdateFromMessage` into the map that
 * lookups read.
 */
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { PlayerSummary, S2CGetPlayerSummaryResp } from "../../../proto/msgprotoclass_qz";
import { CPlayerSummary } from "./CPlayerSummary";

/** The totals of the club's players in this season's league matches, play-offs excluded. */
export class MgrPlayerSummary implements DataManager<EnumCommandId.GetPlayerSummary> {
  private readonly _summaries = new Map<string, CPlayerSummary>();

  /** Adds or updates the summaries of the listed players. All others keep theirs. */
  InitFromMessage(messages: readonly PlayerSummary[]): void {
    for (const message of messages) {
      // Reuses the existing object, so whoever already holds a summary sees the new totals.
      const summary = this._summaries.get(message.Id) ?? new CPlayerSummary();
      summary.InitFromMessage(message);
      this._summaries.set(message.Id, summary);
    }
  }

  ReqData(): DataRequest<EnumCommandId.GetPlayerSummary> | undefined {
    const ids = g_game.mgr_roster.GetArrayPlayerId();
    // An empty roster leaves nobody to ask about, so there is no request.
    if (ids.length === 0) return undefined;
    return {
      sendCmd: EnumCommandId.GetPlayerSummary,
      sendMsg: { PlayerList: { ObjN64Array: ids } },
    };
  }

  UpdateFromMessage(reply: S2CGetPlayerSummaryResp): void {
    this.InitFromMessage(reply.PlayerSummaryArray);
  }

  /**
   * Undefined until a reply has listed the player. Entries are never removed, so a player who has
   * left the roster can still be found.
   */
  FindPlayerSummaryData(playerId: string): CPlayerSummary | undefined {
    return this._summaries.get(playerId);
  }
}
