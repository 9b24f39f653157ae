/*
 * Fetches a club's history and unpacks it into the overview, the hall of fame and the player
 * records. A full reply goes through UpdateFromMessage, which also keeps it by club id, so that
 * Restore can switch back without a new request. Transfers have their own request and list,
 * outside that cache. Joining or leaving the hall changes the local state as soon as the server
 * confirms it, and a join then also reloads the user's own club.
 */
import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  PlayerHistoryRecords,
  S2CGetHallPlayerResp,
  S2CTeamHistoryResp,
  S2CTransferLog,
  TransferLog,
} from "../../../proto/msgprotoclass_qz";
import type { EFamePlayerType, ETeamHistoryTransferType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { CPlayerData } from "../players/CPlayerData";
import { HallOfFame } from "./HallOfFame";
import { type RecordGroup, readRecordGroups } from "./playerRecords";
import { TeamHistoryOverview } from "./TeamHistoryOverview";

/** One purchase or sale. The club named is the other party. */
export interface TransferInfo {
  id: string;
  seasonIndex: number;
  type: ETeamHistoryTransferType;
  /**
   * Kept as text; GetTransferInfo turns it into a number only to compare prices.
   */
  money: string;
  playerId: string;
  playerName: string;
  teamId: string;
  teamName: string;
}

/**
 * A kind without transfers in the season has no key, so a lookup can give undefined.
 */
export type SeasonTransfers = Map<ETeamHistoryTransferType, TransferInfo[]>;

/** The history of the club that was fetched last. Each `done` runs only after a success. */
export class MgrTeamHistory implements DataManager<EnumCommandId.TeamHistory> {
  /**
   * This object and the hall are refilled in place, so references to them stay valid when the club
   * changes, while the lists they return are replaced.
   */
  readonly overview = new TeamHistoryOverview();
  readonly hallOfFrame = new HallOfFame();
  dataRecord: RecordGroup[] = [];
  transferInfoList: TransferInfo[] = [];
  /**
   * Set only by UpdateFromMessage, together with the data it describes, so it tells whose history
   * is loaded.
   */
  current_team_id = "";
  /** Each club's latest reply. */
  private readonly _replies = new Map<string, S2CTeamHistoryResp>();

  get is_own_club(): boolean {
    return this.current_team_id === g_game.mgr_role_info.role_id;
  }

  ReqData(): DataRequest<EnumCommandId.TeamHistory> {
    return {
      sendCmd: EnumCommandId.TeamHistory,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage(reply: S2CTeamHistoryResp): void {
    // Stores the reply object itself, not a copy. SendLeaveHall relies on this when it edits the
    // stored reply.
    this._replies.set(reply.TeamId, reply);
    this.current_team_id = reply.TeamId;
    this.overview.Update(reply.HistoryOverview);
    this.UpdateRecords(reply.PlayerHistoryRecordsArray);
    this.hallOfFrame.UpdateFame(reply.HallofFameArray, reply.HallofFameMaxCount);
  }

  /** Returns to a club's history after another club's was loaded. */
  Restore(teamId: string): void {
    const reply = this._replies.get(teamId);
    // Does nothing for a club that was never loaded or is already current. It sends no event, so
    // the caller has to redraw.
    if (reply && this.current_team_id !== teamId) this.UpdateFromMessage(reply);
  }

  UpdateRecords(groups: readonly PlayerHistoryRecords[]): void {
    this.dataRecord = readRecordGroups(groups);
  }

  UpdateTransferinfo(log: readonly TransferLog[]): void {
    this.transferInfoList = log.map((entry) => ({
      id: entry.Id,
      seasonIndex: entry.Season,
      type: entry.Type,
      money: entry.Money,
      playerId: entry.PlayerId,
      playerName: g_game.tools.GetPlayerDisplayName(entry.PlayerName, entry.PlayerId),
      teamId: entry.TeamId,
      teamName: entry.TeamName,
    }));
  }

  /**
   * The transfers by season, from the oldest. Each season has its purchases before its sales, and
   * both begin with the highest price.
   */
  GetTransferInfo(): Map<number, SeasonTransfers> {
    // Sorts a copy, so transferInfoList keeps the server's order. With prices "900" and "1000" in
    // one season and kind, the difference puts 1000 first.
    const sorted = this.transferInfoList.toSorted(
      (a, b) =>
        a.seasonIndex - b.seasonIndex || a.type - b.type || Number(b.money) - Number(a.money),
    );
    // A Map iterates in insertion order, so the sorted order carries over to the seasons, and to
    // the kinds within each.
    const seasons = new Map<number, SeasonTransfers>();
    for (const transfer of sorted) {
      const season: SeasonTransfers = seasons.get(transfer.seasonIndex) ?? new Map();
      season.set(transfer.type, [...(season.get(transfer.type) ?? []), transfer]);
      seasons.set(transfer.seasonIndex, season);
    }
    return seasons;
  }

  SendGetTeamHistoryInfo(teamId: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.TeamHistory, { TeamId: teamId }, (reply) => {
      this.UpdateFromMessage(reply);
      done?.();
    });
  }

  SendGetTransferHistory(teamId: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.TransferHistory, { TeamId: teamId }, (reply) => {
      this.HandleGetTransferHistory(reply);
      done?.();
    });
  }

  HandleGetTransferHistory(reply: S2CTransferLog): void {
    this.UpdateTransferinfo(reply.TransferLogArray);
  }

  /** Opens the details of a retired player. */
  SendOpenFameInfo(teamId: string, playerId: string, type: EFamePlayerType, done?: () => void) {
    const request = { TeamId: teamId, ObjN64Array: [playerId] };
    g_game.net.SendHttpEx(EnumCommandId.GetFameInfo, request, (reply) => {
      // An empty reply still counts as a success: the user sees a tip, no details open, and `done`
      // runs all the same.
      this.HandleGetFameInfo(reply, teamId, type);
      done?.();
    });
  }

  HandleGetFameInfo(reply: S2CGetHallPlayerResp, teamId: string, type: EFamePlayerType): void {
    if (reply.HallPlayerDetialArray.length === 0) {
      Application.MessageTip(TR("player_details_missing"));
      return;
    }
    const player = new CPlayerData();
    player.UpdateFromProtoFame(reply, teamId, type);
    // The event takes a list of players, hence the array around a single one.
    g_game.message.Send(EGameEvent.TeamPlayersOpen, [player]);
  }

  SendJoinHallOfFame(playerId: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.JoinHallOfFame, { PlayerId: playerId }, () => {
      // Removes him from the candidates at once, as reloading the hall may take a while.
      this.hallOfFrame.LevelHall(playerId);
      g_game.message.Send(EGameEvent.TeamhistoryRefresh);
      // The reload isn't awaited, so `done` can run while the stored reply still has the state
      // from before the join.
      this.HandleJoinHallOfFame();
      done?.();
    });
  }

  HandleJoinHallOfFame(): void {
    this.SendSynOwnHistory();
  }

  /** Reloads the history of the user's own club in the background. */
  SendSynOwnHistory(): void {
    const { sendCmd, sendMsg } = this.ReqData();
    g_game.net.SendHttpExNoMask(sendCmd, sendMsg, (reply) => {
      // Stored before the check below, so that even when another club is shown, a later Restore
      // brings back the fresh history.
      this._replies.set(reply.TeamId, reply);
      // Another club's history may be shown by now.
      if (!this.is_own_club) return;
      this.UpdateFromMessage(reply);
      g_game.message.Send(EGameEvent.TeamhistoryRefresh);
    });
  }

  SendLeaveHall(playerId: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.LeaveHall, { PlayerId: playerId }, () => {
      // There is no reload after leaving, so the player is also taken out of the stored reply.
      // Otherwise Restore would bring him back into the hall.
      const reply = this._replies.get(g_game.mgr_role_info.role_id);
      if (reply)
        reply.HallofFameArray = reply.HallofFameArray.filter((it) => it.PlayerId !== playerId);
      this.hallOfFrame.LevelHall(playerId);
      done?.();
    });
  }
}
