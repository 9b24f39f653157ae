import { initiative } from "../../../engine";
import { Application } from "../../../game/Application";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CGetMatchRosterResp } from "../../../proto/msgprotoclass_qz";
import { ERosterType } from "../../QGameEnum";
import type { CMatch } from "../schedule/CMatch";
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

  /**
   * Loads the match's lineup. If none has been set for the match yet, the next save sends this one
   * even if the player has changed nothing.
   */
  override SendSynGetRoster(done?: () => void): void {
    this.SendCopyRosterFromMatch(this.match_id, done, true);
  }

  protected override _HandleCopyRosterFromMatch(
    reply: S2CGetMatchRosterResp,
    applyToSaved: boolean,
  ): void {
    if (applyToSaved) this._is_set = reply.IsSetRoster === 1;
    super._HandleCopyRosterFromMatch(reply, applyToSaved);
  }

  protected override _HandleSaveRoster(done?: () => void): void {
    const { match_id: MatchId } = this;
    const ProtoRoster = this.GetNewProtoRoster();
    g_game.net.SendHttpEx(
      EnumCommandId.SetMatchRoster,
      { MatchId, ProtoRoster },
      (reply) => {
        this._is_set = reply.IsSetRoster === 1;
        this._OnSaved(ProtoRoster);
        done?.();
      },
      (code) => {
        // A mere repair is saved in the background, and its failure isn't shown.
        if (!initiative.isPlayers) return;
        Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(code));
        // Before the first save, there is no saved lineup to go back to.
        if (this._is_set) this._Revert();
      },
    );
  }
}
