import { Application } from "../../../game/Application";
import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import { EGameEvent } from "../../QGameEvent";
import type { CMatch } from "../schedule/CMatch";
import { CheckRosterIsUsable } from "./CheckRosterIsUsable";
import { MgrRoster } from "./MgrRoster";

/** The lineup set for one coming match. */
export class MgrMatchRoster extends MgrRoster {
  /** Whether the server holds a lineup for this very match. */
  private _is_set = false;

  constructor(readonly match_id: string) {
    super();
  }

  get match(): CMatch | undefined {
    return g_game.mgr_schedule.FindMatchById(this.match_id);
  }

  /** A lineup that is not set yet does not count as saved, so the first save sends it as it is. */
  override SendSynGetRoster(done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.GetMatchRoster, { MatchId: this.match_id }, (reply) => {
      this._is_set = reply.IsSetRoster === 1;
      this.HandleUpdateProtoPlayers(reply.ProtoPlayerArray);
      CheckRosterIsUsable(reply.ProtoRoster, this);
      this.HandleUpdateTeamRoster(reply.ProtoRoster, !this._is_set);
      g_game.mgr_training.UpdatePlayerTrainingTime(reply.PlayerTrainingTimeArray);
      done?.();
    });
  }

  protected override _HandleSaveRoster(done?: () => void): void {
    g_game.net.SendHttpEx(
      EnumCommandId.SetMatchRoster,
      { MatchId: this.match_id, ProtoRoster: this.GetNewProtoRoster() },
      (reply) => {
        this._is_set = reply.IsSetRoster === 1;
        this._rosterData.UpdateByRosterData(this._edit_roster);
        done?.();
        g_game.message.Send(EGameEvent.TeamRosterRefresh);
      },
      (code) => {
        this._edit_roster.CopyFrom(this._rosterData);
        Application.MessageBoxOk("", g_game.tools.GetErrorDecByCode(code));
        g_game.message.Send(EGameEvent.TeamRosterRefresh);
      },
    );
  }
}
