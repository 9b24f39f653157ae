/*
 * Adds the coach's type and level to a market lot and turns both into translated names. Each value
 * serves as a row id in its own data table, and a missing row gives an empty string instead of an
 * error.
 */
import { g_game, TR } from "../../../game/globals";
import type { ETrainerType } from "../../QGameEnum";
import { CMarketPlayerInfo } from "./CMarketPlayerInfo";

/** A lot of the coach market. */
export class CMarketTrainer extends CMarketPlayerInfo {
  get trainer_type(): ETrainerType | 0 {
    return this._trainer_type;
  }

  get trainer_level(): number {
    return this._trainer_level;
  }

  get trainer_type_name(): string {
    return trainerTypeName(this._trainer_type);
  }

  get league_lv_name(): string {
    const level = g_game.zdb.trainer.GetData(this._trainer_level);
    return level ? TR(level.Key) : "";
  }
}

export function trainerTypeName(kind: ETrainerType | 0): string {
  const row = g_game.zdb.trainer_type.GetData(kind);
  return row ? TR(row.Key) : "";
}
