/*
 * Shows another club's players in the table inherited from the roster. The accessor keeps only the
 * club's id and asks `mgr_team_info` for the club whenever data is wanted, so it holds no copy
 * that could grow stale. The scene reuses the roster's scene and replaces two things, the set of
 * columns and the way a jersey is drawn.
 */
import type { Label, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import type { CTeam } from "../data/club/CTeam";
import type { CPlayerSummary } from "../data/players/CPlayerSummary";
import type { ShownPlayer } from "../data/roster/ClubRoster";
import { _arr_role_item } from "../roster/playerColumns";
import {
  type PlayerListAccessor,
  UIRosterPlayerListScene,
} from "../roster/UIRosterPlayerListScene";
import { RefreshJerseyA } from "../tools/jerseys";

/** Another club's players, from its overview. */
export class CRoleTeamPlayerListAccessor implements PlayerListAccessor {
  constructor(private readonly _team_id: string) {}

  GetRoleId(): string {
    return this._team_id;
  }

  GetShowPlayerList(): ShownPlayer[] {
    return this._team?.GetShowPlayerList() ?? [];
  }

  FindPlayerSummaryData(playerId: string): CPlayerSummary | undefined {
    return this._team?.FindPlayerSummaryData(playerId);
  }

  GetJersey(): number {
    return this._team?.jersey ?? 0;
  }

  /**
   * Undefined while the manager has no club with this id. The callers then give an empty list, no
   * summary, or jersey 0.
   */
  private get _team(): CTeam | undefined {
    return g_game.mgr_team_info.GetTeamInfoById(this._team_id);
  }
}

/** The players' table of another club: no ratings, and the away jersey. */
export class UIRolePlayerListScene extends UIRosterPlayerListScene {
  protected override _arr_item = _arr_role_item;

  protected override _RefreshJersey(
    isStarter: boolean,
    jersey: number,
    shirt: Sprite,
    pattern: Sprite,
    label: Label,
    number: string,
  ): void {
    RefreshJerseyA(isStarter, false, jersey, shirt, pattern, false, label, number);
  }
}
