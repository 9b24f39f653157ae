/*
 * Loads club overviews from the server and stores them by id for the screens that show or compare
 * clubs. A reply passes through UpdateDateTeamInfo, which creates the CTeam objects, before the
 * caller's callback runs, so the callback can look the clubs up. Changes that the user makes to
 * the own club are written into its stored object without another request.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CGetTeamOverviewResp } from "../../../proto/msgprotoclass_qz";
import { EColorType } from "../../../utils/EColorType";
import type { QColorRGBA } from "../../../utils/QColorRGBA";
import { EGameEvent } from "../../QGameEvent";
import { type ChartEntry, CTeam } from "./CTeam";

const MAX_CLUBS_PER_REQUEST = 5;

export interface TeamChart {
  arrTableData: ChartEntry[];
  colorLine: QColorRGBA;
}

/** Fetches the overviews of clubs and keeps them until the game restarts. */
export class MgrTeamInfo {
  /**
   * A reload puts a new object under the same id, so code that holds on to an old CTeam no longer
   * sees changes; look it up again instead.
   */
  private readonly _teams = new Map<string, CTeam>();

  GetTeamInfoById(teamId: string): CTeam | undefined {
    return this._teams.get(teamId);
  }

  /** Calls `done` once the clubs are loaded. Does nothing if there are too many for one request. */
  SendGetTeamInfo(teamIds: readonly string[], done: () => void): void {
    // With six ids nothing is sent and `done` doesn't run, so a caller must not wait for it.
    if (teamIds.length > MAX_CLUBS_PER_REQUEST) return;
    const request = { TeamList: { ObjN64Array: teamIds } };
    g_game.net.SendHttpEx(EnumCommandId.GetTeamOverview, request, (reply) => {
      this.UpdateDateTeamInfo(reply);
      done();
    });
  }

  /** Opens a club's details. Another club is loaded together with the user's, for comparison. */
  OpenTeamDetails(teamId: string, isOwn = teamId === g_game.mgr_role_info.role_id): void {
    const teamIds = isOwn ? [teamId] : [teamId, g_game.mgr_role_info.role_id];
    this.SendGetTeamInfo(teamIds, () => {
      // Checks just the requested club; the user's own may be absent, and GetTwoTeamChartDataTbl
      // then returns undefined.
      if (this._teams.has(teamId)) g_game.message.Send(EGameEvent.TeamDetailsOpen, teamIds, isOwn);
      else Application.MessageTip(TR("club_details_missing"));
    });
  }

  UpdateDateTeamInfo(reply: S2CGetTeamOverviewResp): void {
    // Creating a CTeam needs the country data for its rank texts. Repeated calls return at once.
    g_game.mgr_country.InitCountryInfo();
    for (const overview of reply.TeamOverviewArray) {
      this._teams.set(overview.Id, new CTeam(overview));
    }
  }

  UpdateSelfTeamName(name: string): void {
    this._PatchOwn({ name });
  }

  UpdateSelfStadiumName(stadium: string): void {
    this._PatchOwn({ stadium });
  }

  UpdateSelfCountry(country: number, nextCountry: number): void {
    this._PatchOwn({ country, nextCountry });
  }

  UpdateSelfLogo(logoId: number): void {
    this._PatchOwn({ logoId });
  }

  UpdateSelfJersey(jersey: number): void {
    this._PatchOwn({ jersey });
  }

  /** The strength charts of two clubs, on one scale. */
  GetTwoTeamChartDataTbl(
    away: CTeam | undefined,
    home: CTeam | undefined,
  ): { home_team_chart: TeamChart; away_team_chart: TeamChart } | undefined {
    if (!away || !home) return undefined;
    const [homeEntries, awayEntries] = [home.GetTeamChartDataTbl(), away.GetTeamChartDataTbl()];
    // The first entry is enough, as all entries of a club have the same nMax. Maxima of 50 and 30
    // give 50 for both charts.
    const nMax = Math.max(homeEntries[0].nMax, awayEntries[0].nMax);
    const chart = (entries: ChartEntry[], colorLine: QColorRGBA) => ({
      arrTableData: entries.map(({ nValue }) => ({ nValue, nMax })),
      colorLine,
    });
    return {
      home_team_chart: chart(homeEntries, EColorType.home_line_color),
      away_team_chart: chart(awayEntries, EColorType.away_line_color),
    };
  }

  private _PatchOwn(fields: Partial<CTeam>): void {
    const own = this._teams.get(g_game.mgr_role_info.role_id);
    // Changes the object in place, so that screens holding it see the new value. If the own club
    // isn't loaded yet, there is nothing to change.
    if (own) Object.assign(own, fields);
  }
}
