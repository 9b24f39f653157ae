/*
 * Keeps the leaders in one list per ranking type, replacing a list as a whole when a message
 * brings that type again.
 */
import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { PlayerRank, PlayerRankData } from "../../../proto/msgprotoclass_qz";
import type { ELeaguePlayerRankType } from "../../QGameEnum";

/** A player among the season's leaders. */
export class CLeaguePlayerRankData {
  readonly id: string;
  readonly name: string;
  readonly team_id: string;
  readonly team_name: string;
  /** As the server words it. */
  readonly score: string;
  readonly face: number[];

  constructor(msg: PlayerRankData) {
    this.id = msg.Id;
    this.name = g_game.tools.GetPlayerDisplayName(msg.Name, msg.Id);
    this.team_id = msg.TeamId;
    this.team_name = msg.TeamName;
    this.score = msg.Score;
    this.face = valuesOf(msg.Face.ObjN32Array);
  }
}

/** The season's leaders of each kind, the best first. */
export class CLeaguePlayerRank {
  private readonly _by_type = new Map<ELeaguePlayerRankType, CLeaguePlayerRankData[]>();

  /**
   * A type that `lists` lacks keeps its earlier entries, while one that comes with an empty array
   * is cleared.
   */
  UpdateFromMessage(lists: readonly PlayerRank[]): void {
    for (const { Type, PlayerRankDataArray } of lists) {
      this._by_type.set(
        Type,
        PlayerRankDataArray.map((msg) => new CLeaguePlayerRankData(msg)),
      );
    }
  }

  /**
   * An unknown type gives an empty array, so callers can test `length` directly. A known one gives
   * the stored array itself: sorting it in place would change the ranking.
   */
  GetByType(type: ELeaguePlayerRankType): CLeaguePlayerRankData[] {
    return this._by_type.get(type) ?? [];
  }
}
