import type { CZdbActivityLogin } from "../../../zdb/rows";
import { columnNumbers } from "../../../zdb/ZdbData";
import { EActivitySevenDayLoginAwardType as EAward, type EGetPlayerIn } from "../../QGameEnum";
import type { CPlayerData } from "../players/CPlayerData";
import { GetFakeAwardProtoPlayer } from "./displayPlayer";

export enum ELoginAwardState {
  Locked = -1,
  Claimable = 0,
  Claimed = 1,
}

/** One gift of a login day. `path` names an item's picture, or a player's row of `playerview`. */
export class CBaseAward {
  constructor(
    private readonly type: EAward,
    private readonly number: number,
    private readonly path: string,
  ) {}

  GetType(): EAward {
    return this.type;
  }

  GetNumber(): number {
    return this.number;
  }

  GetPath(): string {
    return this.path;
  }

  IsPlayerAward(): boolean {
    return this.type === EAward.ProtoPlayer;
  }

  GetAwardPlayer(): CPlayerData | undefined {
    return this.IsPlayerAward() ? GetFakeAwardProtoPlayer(Number(this.path)) : undefined;
  }
}

export class CLoginAwardState {
  had_get_award = false;
  /** Whether the day is unlocked; it stays so once claimed. */
  count_get_award = false;

  GetAwardState(): ELoginAwardState {
    if (this.IsHadGetAward()) return ELoginAwardState.Claimed;
    return this.IsCountGetAward() ? ELoginAwardState.Claimable : ELoginAwardState.Locked;
  }

  IsHadGetAward(): boolean {
    return this.had_get_award;
  }

  IsCountGetAward(): boolean {
    return this.count_get_award;
  }
}

/** One day of the seven-day login. */
export class CLoginAward extends CLoginAwardState {
  /**
   * A day's gifts can include a player. This tells where he was placed, if the gifts were claimed
   * since the sign-in, and is otherwise 0.
   */
  player_in: EGetPlayerIn | 0 = 0;
  private readonly _id: number;
  private readonly _base_awards: CBaseAward[];

  constructor(row: CZdbActivityLogin) {
    super();
    this._id = row.Id;
    this._base_awards = columnNumbers(3)
      .filter((slot) => row[`Type${slot}`] !== 0)
      .map((slot) => new CBaseAward(row[`Type${slot}`], row[`Number${slot}`], row[`Path${slot}`]));
  }

  GetAwardDay(): number {
    return this._id;
  }

  GetTblBaseAwards(): readonly CBaseAward[] {
    return this._base_awards;
  }

  GetPlayerIn(): EGetPlayerIn | 0 {
    return this.player_in;
  }

  IsPlayerAward(): boolean {
    return this._base_awards.some((award) => award.IsPlayerAward());
  }
}
