import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { HallofFame } from "../../../proto/msgprotoclass_qz";
import { EFamePlayerType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";

/**
 * A member of a club's hall of fame, a retired player who can join it, or one who will be able to
 * once he retires.
 */
export interface Fame {
  type: EFamePlayerType;
  playerId: string;
  playerName: string;
  joinSeasonIndex: number;
  face: number[];
  retireTime: string;
  /** His feats; `type` is a row of `player_history_condition`. */
  hallNeedShowList: { type: number; times: number; score: number }[];
}

export class HallOfFame {
  /** How many members it has room for. */
  maxCount = 0;
  private _players: Fame[] = [];

  get fame_list(): Fame[] {
    return this._OfType(EFamePlayerType.Fame);
  }

  get candidate_list(): Fame[] {
    return this._OfType(EFamePlayerType.Candidate);
  }

  get eligibility_list(): Fame[] {
    return this._OfType(EFamePlayerType.Eligibility);
  }

  UpdateFame(records: readonly HallofFame[], capacity: number): void {
    this._players = records.map(readFame);
    this.maxCount = capacity;
  }

  Clear(): void {
    this.UpdateFame([], 0);
  }

  /** Removes a player who has left the hall, or is no longer a candidate. */
  LevelHall(playerId: string): void {
    const index = this._players.findIndex((fame) => fame.playerId === playerId);
    if (index < 0) return;
    this._players.splice(index, 1);
    g_game.message.Send(EGameEvent.TeamHistoryHallOfFameUpdate);
  }

  private _OfType(type: EFamePlayerType): Fame[] {
    return this._players.filter((fame) => fame.type === type);
  }
}

function readFame(record: HallofFame): Fame {
  return {
    type: record.Type,
    playerId: record.PlayerId,
    playerName: g_game.tools.GetPlayerDisplayName(record.PlayerName, record.PlayerId),
    joinSeasonIndex: record.JoinSeasonIndex,
    face: valuesOf(record.Face.ObjN32Array),
    retireTime: record.RetireTime,
    hallNeedShowList: record.HallNeedShowArray.map(({ Type, Times, Score }) => ({
      type: Type,
      times: Times,
      score: Score,
    })),
  };
}
