import { Application } from "../../../game/Application";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CGetMatchRosterResp } from "../../../proto/msgprotoclass_qz";
import { ERosterType } from "../../QGameEnum";
import type { CMatch } from "../season/CMatch";
import { MgrRoster } from "./MgrRoster";

/** The lineup set for one coming match. */
export class MgrMatchRoster extends MgrRoster {
  override readonly type = ERosterType.MatchRoster;

  constructor(readonly match_id: string) {
    super(g_game.mgr_roster.squad);
  }

  override get match(): CMatch | undefined {
    return g_game.mgr_schedule.FindMatchById(this.match_id);
  }

  override SendSynGetRoster(done?: () => void): void {
    this.SendCopyRosterFromMatch(this.match_id, done, true);
  }

  /**
   * A lineup that the server doesn't hold yet is saved after the first look at it, even if the user
   * changes nothing. After later looks, only changes are saved.
   */
  protected override _HoldMatchRoster(reply: S2CGetMatchRosterResp): void {
    const isFirstLook = this._rosterData.GetAllPlayerCount() === 0;
    this.holds_own = reply.IsSetRoster === 1;
    this.HandleUpdateTeamRoster(reply.ProtoRoster, this.holds_own || !isFirstLook);
  }

  protected override _HandleSaveRoster(done?: () => void): void {
    const { match_id: MatchId } = this;
    const ProtoRoster = this.GetNewProtoRoster();
    const isFirstLook = this._rosterData.GetAllPlayerCount() === 0;
    g_game.net.SendHttpEx(
      EnumCommandId.SetMatchRoster,
      { MatchId, ProtoRoster },
      ({ IsSetRoster }) => {
        this._rosterData.InitFromMsg(ProtoRoster);
        this.holds_own = IsSetRoster === 1;
        // After a mere look, nothing is set for the match, and there is nothing to tell the user.
        if (this.holds_own || !isFirstLook) done?.();
      },
      (code) => {
        Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(code));
        this._Revert();
      },
    );
  }
}
