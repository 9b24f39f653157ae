import { g_game, TR } from "../../../game/globals";
import { type FMInvitation, FriendlyTeam } from "../../../proto/msgprotoclass_qz";
import { leagueName } from "../../tools/texts";
import type { CContact } from "./CContact";

/** A club with which a friendly can be arranged. */
export class FriendMatch {
  constructor(protected readonly _team: FriendlyTeam) {}

  /**
   * Makes an entry from the contact book, which knows neither the club's league nor when it was
   * invited.
   */
  static FromContact({ id, name, icon, country }: CContact, isInvited: boolean): FriendMatch {
    const fields = { TeamId: id, TeamName: name, Icon: Number(icon), Country: country };
    return new FriendMatch(new FriendlyTeam({ ...fields, IsSended: Number(isInvited) }));
  }

  GetTeamId(): string {
    return this._team.TeamId;
  }

  GetName(): string {
    return this._team.TeamName;
  }

  GetCountry(): number {
    return this._team.Country;
  }

  GetTimeLogo(): string {
    return String(this._team.Icon);
  }

  GetLeagueName(): string {
    return leagueName(this._team.LeagueLevel) ?? "";
  }

  IsSended(): boolean {
    return this._team.IsSended === 1;
  }

  GetTimeDesc(): string {
    return this.IsSended() ? invitedAt(this._team.TimeStamp) : "";
  }
}

/** A club that has asked for a friendly. */
export class FriendMatchInvitation extends FriendMatch {
  constructor(private readonly _invitation: FMInvitation) {
    super(_invitation.FriendlyTeam);
  }

  override GetTimeDesc(): string {
    if (!this.IsSended()) return "";
    const { IsHome, TimeStamp } = this._invitation;
    const side = TR(
      IsHome === 1 ? "Scrimmages_search_button_home" : "Scrimmages_search_button_away",
    );
    return side + invitedAt(TimeStamp);
  }
}

function invitedAt(time: number): string {
  return g_game.tools.FormatMonthTime("Scrimmages_invited_at", time);
}
