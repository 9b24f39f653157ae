/*
 * Adapts the scene of `UIRosterTacticTip1` by overriding where its data comes from and which event
 * closes it. The controller listens to its own pair of events. Roster and players come from
 * `mgr_pvp` under `_team_id`, except that with `_is_self` the candidates come from `mgr_roster`.
 */
import { g_game } from "../../../game/globals";
import { UIController } from "../../../game/manager/UIManager";
import type { CRosterData } from "../../data/roster/CRosterData";
import type { TacticSlotArgs } from "../../events/payloads/roster";
import { EGameEvent } from "../../QGameEvent";
import {
  _PackShowDataByPlayerData,
  _PackShowDataByPlayerOverview,
  type Candidate,
} from "./candidates";
import { UIRosterTacticTip1Scene } from "./UIRosterTacticTip1";

/** Chooses the player for one slot of another club's tactics. */
export class UIRoleRosterTacticTip1 extends UIController<TacticSlotArgs> {
  readonly name = "UIRoleRosterTacticTip1";

  Initialize(): void {
    this.AddSceneEx("scene/gameteam_tips01.scene", RoleRosterTacticTip1Scene);
    this.On(EGameEvent.TeamRoleRosterTacticSelectOpen, this.Open);
    this.On(EGameEvent.TeamRoleRosterTacticSelectClose, this.Close);
  }
}

class RoleRosterTacticTip1Scene extends UIRosterTacticTip1Scene {
  protected override readonly _is_simulate = true;

  protected override _InitOtherInfo(): CRosterData | undefined {
    return g_game.mgr_pvp.GetTeamRosterInfo(this._team_id)?.team_info;
  }

  protected override GetAllPlayer(): Candidate[] {
    const { mgr_roster, mgr_role_info } = g_game;
    if (this._is_self) {
      // The face is looked up separately and set after the spread, so it replaces any face in the
      // packed data. It is undefined for a player who isn't found.
      return mgr_roster.GetArrKeyDefence(mgr_role_info.role_id).map((overview) => ({
        ..._PackShowDataByPlayerOverview(overview),
        face: mgr_roster.FindPlayerData(overview.id)?.playerFace,
      }));
    }
    // Without roster data for the team, the list is empty.
    const players = g_game.mgr_pvp.GetTeamRosterInfo(this._team_id)?.GetPlayerArray() ?? [];
    return players.map((player) => _PackShowDataByPlayerData(player, this._type));
  }

  protected override _OnClickBgClose(): void {
    // This must be the event that the controller above listens to, or the window would stay open.
    g_game.message.Send(EGameEvent.TeamRoleRosterTacticSelectClose);
  }
}
