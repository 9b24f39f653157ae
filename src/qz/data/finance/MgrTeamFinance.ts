import { g_game } from "../../../game/globals";
import type { Arena, S2CUserLoginResp } from "../../../proto/msgprotoclass_qz";

export class CTeamFinanceStadium {
  Name = "";
  level = 0;
  is_upgrade = false;
  rename_count = 0;
  upgrade_finish_time = 0;

  /** In hundredths of a percent; undefined at a level for which the table has none. */
  get HomeAdvantageRadio(): number | undefined {
    return g_game.zdb.team_rating_home_display.GetData(this.level)?.Effect;
  }

  UpdateFromeMsg(arena: Arena): void {
    this.Name = arena.Name;
    this.level = arena.Level;
    this.is_upgrade = arena.IsUpgrade === 1;
    this.rename_count = arena.ChangeNameCount;
    this.upgrade_finish_time = arena.UpgradeFinishTime;
  }
}

/** The arena as it was at the login. An upgrade shows here only after the next login. */
export class MgrTeamFinance {
  readonly Stadium = new CTeamFinanceStadium();

  InitFromeMsg(reply: S2CUserLoginResp): void {
    this.Stadium.UpdateFromeMsg(reply.Financial.Arena);
  }
}
