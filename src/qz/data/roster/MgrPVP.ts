/*
 * Keeps one lineup for a club, by team id, and carries it from the fetch through editing to the
 * challenge. Init refills the map from the device, and a later fetch adds the players to the same
 * entry, or creates one, before the editor is told to open. MaintainData writes an entry back to
 * the device. ChallengePvp checks the gold and then sends the entry's lineup with the request.
 * Init empties the map first, so lineups that weren't saved are lost when it runs.
 */
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import { ProtoRoster, type ProtoTeamInfo } from "../../../proto/msgprotoclass_qz";
import { EQuest } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { readPlayer } from "../players/CPlayerData";
import { isLineupUsable, setAutomaticDefence } from "./automaticDefence";
import { CPVPRoster } from "./CPVPRoster";
import { CRosterData } from "./CRosterData";
import { LINEUP_SLOTS } from "./lineup";
import { savedLineups, saveLineup } from "./savedLineups";

/** Challenges against other clubs, and the lineups that were arranged for those clubs. */
export class MgrPVP {
  private readonly _map_team_roster = new Map<string, CPVPRoster>();

  /** Restores today's lineups. Their players come with the next fetch. */
  Init(): void {
    this._map_team_roster.clear();
    for (const saved of savedLineups()) {
      if (!g_game.tools.CheckTimeInTodayQuest(saved.last_modify_time)) continue;
      const roster = this._RosterOf(saved.team_id);
      // A record with another number of starters still gets an entry for its club, but its lineup
      // isn't loaded.
      if (saved.tbl_starting.length === LINEUP_SLOTS) roster.InitRosterInfo(saved);
    }
  }

  GetTeamRosterInfo(teamId: string): CPVPRoster | undefined {
    return this._map_team_roster.get(teamId);
  }

  /** The gold that the next challenge costs. Rises with the day's challenges, up to a maximum. */
  GetChallengeFee(): number {
    const { rows } = g_game.zdb.challenge_pay;
    const played = g_game.mgr_task.GetPvPChallengeInfo()?.curr_count ?? 0;
    // With four rows, the first challenge takes row 0, the third row 2, and the fifth and later
    // ones stay at row 3. If the table is empty, the index is -1, at() finds nothing and the fee
    // is 0.
    return rows.at(Math.min(played, rows.length - 1))?.money ?? 0;
  }

  /** Fetches the club's lineup and opens its editor. */
  SendPVPSimDefence(teamId: string): void {
    const request = { Id: teamId, DefensiveChoice: 1 };
    g_game.net.SendHttpEx(EnumCommandId.GetChallengeInfo, request, ({ ProtoTeamInfoArray }) => {
      const team = ProtoTeamInfoArray.at(0);
      // Without a team in the reply, the stored lineup stays as it is and the editor isn't opened.
      if (!team) return;
      // Comes before the message, which carries just the team id: whoever receives it can then
      // look the lineup up with GetTeamRosterInfo.
      this._TakeTeam(teamId, team);
      g_game.message.Send(EGameEvent.RoleRosterMainOpen, teamId);
    });
  }

  /** Keeps the club's lineup, as now edited, on the device. */
  MaintainData(teamId: string): void {
    const roster = this.GetTeamRosterInfo(teamId);
    if (roster) saveLineup(roster.GetSaveInfo());
  }

  ChallengePvp(teamId: string, cost: number): void {
    if (g_game.CheckRechargeGold(cost, TR("title_not_enough_money"), true)) {
      this.SenddPVPChallenge(teamId);
    }
  }

  SenddPVPChallenge(teamId: string): void {
    const lineup = this.GetTeamRosterInfo(teamId)?.team_info;
    // A club without a stored lineup doesn't stop the challenge; the request then goes out with an
    // empty array.
    const ProtoRosterArray = lineup ? [lineup.FillMsg(new ProtoRoster())] : [];
    const request = { Id: teamId, ProtoRosterArray };
    g_game.net.SendHttpEx(EnumCommandId.H5GetChallengeInfo, request, ({ VideoUnit }) => {
      g_game.message.Send(EGameEvent.ChallengeWaittingOpen);
      g_game.mgr_chapter.TimerSendGetMatchBoxScore({
        chapterId: g_game.mgr_team_info.GetTeamInfoById(teamId)?.logoId ?? 0,
        randomSeed: 0,
        matchId: VideoUnit.MatchId,
        isPvp: true,
      });
      g_game.mgr_task.SendTryFinishMissionTask(EQuest.ChallengePVP, 1);
      // The reply does not tell what is left of the gold.
      g_game.mgr_currency.SendGetCurrency();
    });
  }

  private _RosterOf(teamId: string): CPVPRoster {
    // An existing entry is reused, so that a lineup restored by Init is still there when its
    // players arrive.
    const roster = this.GetTeamRosterInfo(teamId) ?? new CPVPRoster(teamId);
    this._map_team_roster.set(teamId, roster);
    return roster;
  }

  private _TakeTeam(teamId: string, team: ProtoTeamInfo): void {
    const players = team.ProtoPlayerArray.map((record) => readPlayer(record));
    const lineup = new CRosterData();
    lineup.InitFromMsg(team.ProtoRoster);
    // A fetched lineup that can't be used with these players is rearranged before the entry gets
    // it.
    if (!isLineupUsable(lineup, players)) setAutomaticDefence(lineup, players);

    const roster = this._RosterOf(teamId);
    roster.InitPlayerArray(players);
    // Judged once the entry has the fetched players, but before SetRosterInfo hands it the fetched
    // lineup, so the answer is about the lineup held until now. The players aren't checked if its
    // time is not of today.
    const isStillValid =
      g_game.tools.CheckTimeInTodayQuest(roster.last_modify_time) && roster.CheckLocalPlayerInfo();
    roster.SetRosterInfo(lineup);
    // Saved after SetRosterInfo, so that the device gets the entry's new state. A lineup that is
    // still valid is not written again.
    if (!isStillValid) this.MaintainData(teamId);
  }
}
