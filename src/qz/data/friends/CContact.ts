/*
 * Holds a club's id, name, logo and country, whichever message, team or saved record they come
 * from. Every `Update` and `Init` method ends in `_Set`, so the four values are replaced together
 * and the logo becomes a string. `GetSaveData` and `FillToProto` lead the other way, to the saved
 * form and to a server message.
 */
import { g_game } from "../../../game/globals";
import type {
  Contact,
  RecommendTeam,
  S2CGetTeamBasicInfoResp,
} from "../../../proto/msgprotoclass_qz";
import type { CTeam } from "../club/CTeam";
import { NO_CLUB } from "../club/noClub";

/**
 * The plain form for storage. `CContact` implements it, so a live contact can be copied just like
 * a saved one.
 */
export interface SavedContact {
  id: string;
  name: string;
  /** The logo, in decimal. */
  icon: string;
  country: number;
}

/** The identity of a club. */
export class CContact implements SavedContact {
  /**
   * Stands for no club until one of the methods below fills the contact in.
   */
  id = NO_CLUB;
  private _name = "";
  private _icon = "0";
  private _country = 0;

  get name(): string {
    return this._name;
  }

  get icon(): string {
    return this._icon;
  }

  get country(): number {
    return this._country;
  }

  get is_self(): boolean {
    return this.id === g_game.mgr_role_info.role_id;
  }

  UpdateFromMsg({ TeamId, Name, Icon, Country }: Contact): void {
    this._Set(TeamId, Name, Icon, Country);
  }

  UpdateFromRecommand({ TeamId, Name, Logo, Country }: RecommendTeam): void {
    this._Set(TeamId, Name, Logo, Country);
  }

  UpdateFromTeamBisicInfo({ TeamId, TeamName, Icon, Country }: S2CGetTeamBasicInfoResp): void {
    this._Set(TeamId, TeamName, Icon, Country);
  }

  UpdateFromMyInfo(): void {
    const { role_id, roleName, logo, country } = g_game.mgr_role_info;
    this._Set(role_id, roleName, logo, country);
  }

  UpdateFromTeam(team: CTeam): void {
    this._Set(team.GetTeamId(), team.name, team.logoId, team.country);
  }

  InitFromContact(other: CContact | undefined): void {
    this.InitFromeLocal(other);
  }

  InitFromeLocal(saved: SavedContact | undefined): void {
    // Without a source, the present identity is kept, not cleared.
    if (saved) this._Set(saved.id, saved.name, saved.icon, saved.country);
  }

  GetSaveData(): SavedContact {
    // Reads through the getters to build a plain object under the public names, as the instance
    // itself stores three of the values in underscored fields.
    const { id, name, icon, country } = this;
    return { id, name, icon, country };
  }

  FillToProto(record: Contact): void {
    record.Country = this.country;
    // The message takes the logo as a number, so the decimal text is converted back.
    record.Icon = Number(this.icon);
    record.Name = this.name;
    record.TeamId = this.id;
  }

  private _Set(id: string, name: string, icon: string | number, country: number): void {
    this.id = id;
    this._name = name;
    // Some sources give the logo as a number and others as text; a 12 is stored as "12".
    this._icon = String(icon);
    this._country = country;
  }
}
