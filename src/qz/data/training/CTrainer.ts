import { g_game } from "../../../game/globals";
import type { ProtoPlayer } from "../../../proto/msgprotoclass_qz";
import type { ETrainerType } from "../../QGameEnum";
import { CPlayerData } from "../players/CPlayerData";

/** The training limit without a coach, in points. Attributes above it improve slowly. */
export function uncoachedLimit(): number {
  return g_game.zdb.league_list.GetData(g_game.mgr_role_info.leagueLevel)?.TrainingMax ?? 0;
}

/** A coach: a person with a player's record, and a kind and a level besides. */
export class CTrainer extends CPlayerData {
  /** 0 until the coach has been read. */
  private _trainer_type: ETrainerType | 0 = 0;

  override get isTrainer(): boolean {
    return true;
  }

  override IsInSell(): boolean {
    return this._inSell === 1;
  }

  HandleProtoPlayer(coach: ProtoPlayer): void {
    this.InitFromMsg(coach);
    this._trainer_type = coach.TrainerType;
  }

  GetTrainerType(): ETrainerType | 0 {
    return this._trainer_type;
  }

  /** A row of the `trainer` table. */
  GetTrainerLevel(): number {
    return this._trainer_level;
  }

  /** The training limit under this coach, in points. */
  GetTrainingLimit(): number {
    const grade = g_game.zdb.trainer.GetData(this._trainer_level);
    return (grade && g_game.zdb.league_list.GetData(grade.Leaguelevel)?.TrainingMax) ?? 0;
  }

  /** Whether he is a retired player, with a career to show. */
  IsTrainerByFame(): boolean {
    return this.playerRetireTime !== 0;
  }

  GetNational(): number {
    return this._national;
  }

  /** What his club paid for him; undefined if he was never transferred. */
  GetTrainerDealPrice(): number | undefined {
    return this.player_msg?.PlayerHistory.TransferArray.at(-1)?.Price;
  }
}
