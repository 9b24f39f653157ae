import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EStateCode } from "../../../net/gameReply";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CGetLeagueOverviewResp, S2CMessage } from "../../../proto/msgprotoclass_qz";
import { EHistoryLeague, ELeaguePlayerRankType, EPlayerTab } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { NO_CLUB } from "../club/noClub";
import { CPlayerSummary } from "../players/CPlayerSummary";
import { CLeagueHistoryPersonRank, scopeOf } from "./CLeagueHistoryPersonRank";
import { CLeagueHistorySessionReward } from "./CLeagueHistorySessionReward";
import { CLeaguePlayerRank, type CLeaguePlayerRankData } from "./CLeaguePlayerRank";
import { CLeagueRank, type CLeagueTeamData, type StandingsOrder } from "./CLeagueRank";

const { MVP, PTS, AST, REB, STL, BLK } = ELeaguePlayerRankType;

/** The season whose awards a mail announces. */
export interface AwardedSeason {
  league_id: string;
  season_id: string;
  league_level: number;
}

/** The league's standings, leaders and history, and the national cup's standings. */
export class MgrLeagueRank implements DataManager<EnumCommandId.GetLeagueRank> {
  /** Absent until the league window has been opened. */
  LeagueRank?: CLeagueRank;
  NationalCupRank?: CLeagueRank;
  season_reward_by_mail?: CLeagueHistorySessionReward;
  private readonly _leaders = new CLeaguePlayerRank();
  private readonly _history = new CLeagueHistoryPersonRank();
  /** The present clubs of players who were not found at the club that a record names. */
  private readonly _club_by_player = new Map<string, string>();

  get my_league_rank(): number {
    return this.LeagueRank?.GetTeamRankById(g_game.mgr_role_info.role_id) ?? 0;
  }

  ReqData(): DataRequest<EnumCommandId.GetLeagueRank> {
    const { role_id: TeamId, leagueId: LeagueId } = g_game.mgr_role_info;
    return { sendCmd: EnumCommandId.GetLeagueRank, sendMsg: { TeamId, LeagueId } };
  }

  UpdateFromMessage(reply: S2CGetLeagueOverviewResp): void {
    this.LeagueRank ??= new CLeagueRank();
    this.LeagueRank.UpdateFromMessage(reply.TeamRankArray);
    this._leaders.UpdateFromMessage(reply.PlayerRankArray);
    const allTime = scopeOf(EHistoryLeague.AllHistory);
    this._history.UpdateFromMessage(allTime, reply.LeagueHistoryPersonRank);
    this._history.ForgetAllBut(allTime);
  }

  // Standings

  GetLeagueRankArrayByType(type: StandingsOrder, descending: boolean): CLeagueTeamData[] {
    return this.LeagueRank?.GetTeamRankArrayByType(type, descending) ?? [];
  }

  SendGetNationalCupRank(CupId: string): void {
    g_game.net.SendHttpEx(EnumCommandId.GetNationalCupRank, { CupId }, ({ TeamRankArray }) => {
      this.NationalCupRank ??= new CLeagueRank();
      this.NationalCupRank.UpdateFromMessage(TeamRankArray);
      g_game.message.Send(EGameEvent.MatchEventNationCupRankRefresh);
    });
  }

  // Leaders

  GetLeaguePlayerRankDataByType(type: ELeaguePlayerRankType): CLeaguePlayerRankData[] {
    return this._leaders.GetByType(type);
  }

  /** Whether there are any leaders. There are none before the first round. */
  CheckPlayerRankIsValid(): boolean {
    return this._leaders.GetByType(PTS).length > 0;
  }

  GetValidLeaguePlayerRankTypeArray(): ELeaguePlayerRankType[] {
    return [MVP, PTS, AST, REB, STL, BLK].filter(
      (type) => this._leaders.GetByType(type).length > 0,
    );
  }

  /**
   * Fetches the statistics of the leaders in one category, and passes them to `show`, which by
   * default opens the full list.
   */
  SendGetPlayerSummaryInfoByRankType(
    type: ELeaguePlayerRankType,
    show = (rows: (CPlayerSummary | undefined)[]) =>
      g_game.message.Send(EGameEvent.MatchEventLeaguePlayerRankMoreOpen, rows, type),
  ): void {
    const ids = this._leaders.GetByType(type).map((leader) => leader.id);
    if (ids.length === 0) return;
    const request = { PlayerList: { ObjN64Array: ids } };
    g_game.net.SendHttpEx(EnumCommandId.GetPlayerSummary, request, ({ PlayerSummaryArray }) => {
      const rows = ids.map((id) => {
        const msg = PlayerSummaryArray.findLast((it) => it.Id === id);
        if (!msg) return undefined;
        const summary = new CPlayerSummary();
        summary.InitFromMessage(msg);
        return summary;
      });
      show(rows);
    });
  }

  // History

  GetLeaguePlayerHistoryRank(): CLeagueHistoryPersonRank {
    return this._history;
  }

  /** Whether the rankings are loaded. If not, requests them, and sends an event once they are. */
  CheckHistoryPlayerRankData(selection: EHistoryLeague): boolean {
    if (this._history.Holds(selection)) return true;
    const request = { ...scopeOf(selection), LeagueId: g_game.mgr_role_info.leagueId };
    g_game.net.SendHttpEx(EnumCommandId.GetLeaguePlayerHistoryRank, request, (reply) => {
      this._history.UpdateFromMessage(reply, reply.LeagueHistoryPersonRank);
      g_game.message.Send(EGameEvent.MatchEventLeaguePersionHistoryRankRefresh);
    });
    return false;
  }

  SendGetSeasonReward(TeamId: string, season: AwardedSeason, done: () => void): void {
    const request = { TeamId, LeagueId: season.league_id, SeasonId: season.season_id };
    g_game.net.SendHttpEx(EnumCommandId.SeasonReward, request, ({ SeasonReward }) => {
      SeasonReward.ChampionTeam.LeagueLevel = season.league_level;
      this.season_reward_by_mail = new CLeagueHistorySessionReward(SeasonReward);
      done();
    });
  }

  /**
   * Opens the history of a player from an old record, who may have changed clubs or retired. The
   * club's own players also show their other tabs, unless `onlyHistory` is set.
   */
  LeagueRankOpenPlayerDetail(teamId: string, playerId: string, onlyHistory = false): void {
    const open = (clubId: string, onMissing = sayRetired) =>
      openHistory(clubId, playerId, onlyHistory, onMissing);
    const known = this._club_by_player.get(playerId);
    if (known === NO_CLUB) sayRetired();
    else open(known ?? teamId, () => this._LookUp(playerId, open));
  }

  /** Asks for the player's present club, and passes it to `open` unless he has retired. */
  private _LookUp(playerId: string, open: (clubId: string) => void): void {
    g_game.net.SendHttpEx(
      EnumCommandId.GetPlayerTeamId,
      { PlayerId: playerId },
      ({ PlayerId, TeamId }) => {
        this._club_by_player.set(PlayerId, TeamId);
        if (TeamId === NO_CLUB) sayRetired();
        else open(TeamId);
      },
      sayRetired,
    );
  }
}

/** Calls `onMissing` if the server refuses the request, or leaves out a player who has moved. */
function openHistory(
  teamId: string,
  playerId: string,
  onlyHistory: boolean,
  onMissing: typeof sayRetired,
): void {
  const potential = Number(!onlyHistory && teamId === g_game.mgr_role_info.role_id);
  const details = g_game.mgr_team_player_team_info;
  const open = () => {
    const player = details.GetPlayerData(playerId);
    if (!player) onMissing();
    else
      g_game.message.Send(EGameEvent.TeamPlayersOpen, [player], 0, EPlayerTab.History, potential);
  };
  details.OpenPlayerDetail(teamId, [playerId], potential, 0, undefined, open, onMissing);
}

/** Shows an error instead if the server failed to look for the player. */
function sayRetired(code?: number, reply?: S2CMessage): void {
  if (reply && code === EStateCode.Fault) g_game.net.DefaultErrorFun(reply);
  else Application.MessageBoxOk("", TR("common_retired"));
}
