import { g_game } from "../../../game/globals";
import type { PlayerInfo, PlayerRecord } from "../../../proto/msgprotoclass_qz";

/** One side of a match. The user's club always shows its current name and logo. */
export class CMatchTeam {
  team_id = "";
  league_lv = 0;
  rank = 0;
  win_count = 0;
  lost_count = 0;
  is_home = false;
  private _logo = 0;
  private _name = "";

  get is_self(): boolean {
    return this.team_id === g_game.mgr_role_info.role_id;
  }

  get logo(): number {
    return this.is_self ? g_game.mgr_role_info.logo : this._logo;
  }

  get name(): string {
    return this.is_self ? g_game.mgr_role_info.roleName : this._name;
  }

  /** False until it is decided which club plays on this side. */
  get is_known_team(): boolean {
    return this.name !== "" || this.logo !== 0;
  }

  UpdateFromMessage(club: PlayerInfo, standing: PlayerRecord, isHome: boolean): void {
    this.UpdateFromBasicInfo(club.RoleId, club.Logo, club.Name, standing.Rank);
    this.league_lv = club.LeagueLevel;
    this.win_count = standing.WinCount;
    this.lost_count = standing.LoseCount;
    this.is_home = isHome;
  }

  UpdateFromBasicInfo(teamId: string, logo: string | number, name: string, rank: number): void {
    this.team_id = teamId;
    this._logo = Number(logo) || 0;
    this._name = name;
    this.rank = rank;
  }
}
