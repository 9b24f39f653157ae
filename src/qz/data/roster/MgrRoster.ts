import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  ProtoPlayer,
  ProtoRoster,
  S2CGetMatchRosterResp,
  S2CGetRosterResp,
} from "../../../proto/msgprotoclass_qz";
import { RequestGameData, refetch } from "../../common/requestGameData";
import { ERosterType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { isPlayerUsable, readPlayer } from "../players/CPlayerData";
import { CPlayerOverview } from "../players/CPlayerOverview";
import type { CMatch } from "../season/CMatch";
import { ClubRoster } from "./ClubRoster";
import { NO_MATCH } from "./lineup";

/** The club's players and lineup, kept in step with the game server. */
export class MgrRoster extends ClubRoster implements DataManager<EnumCommandId.GetRoster> {
  readonly type: ERosterType = ERosterType.SelfRoster;
  /** The match whose lineup is held; undefined for the club's usual lineup. */
  private _held_match_id?: string;
  /** Whether the server keeps a separate lineup for that match. */
  holds_own = false;
  /** The candidates for key players, by club: several open editors may need different clubs. */
  private readonly _map_key_defence = new Map<string, CPlayerOverview[]>();

  /** The match that the lineup is for. */
  get match(): CMatch | undefined {
    const { mgr_schedule } = g_game;
    return this._held_match_id === undefined
      ? mgr_schedule.GetTimeLimitNextMatch()
      : mgr_schedule.FindMatchById(this._held_match_id);
  }

  InitFromMessage(reply: S2CGetRosterResp): void {
    this._arr_rookie_for_sign = [...reply.RookieForSignArray];
    this.HandleSetRoster(reply);
  }

  /**
   * Applies the players and the usual lineup. If a match's own lineup is held, reloads that one
   * instead, as some of its players may have left the club.
   */
  HandleSetRoster(reply: Pick<S2CGetRosterResp, "ProtoPlayerArray" | "ProtoRoster">): void {
    this.HandleUpdateProtoPlayers(reply.ProtoPlayerArray);
    if (this._held_match_id === undefined) this.HandleUpdateTeamRoster(reply.ProtoRoster);
    else this._ReloadMatchLineup(this._held_match_id);
    g_game.message.Send(EGameEvent.TeamRosterRefresh);
  }

  ReqData(): DataRequest<EnumCommandId.GetRoster> {
    return {
      sendCmd: EnumCommandId.GetRoster,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage(reply: S2CGetRosterResp): void {
    this.InitFromMessage(reply);
  }

  /** Loads the club's players and lineup. `MgrMatchRoster` loads its match's lineup instead. */
  SendSynGetRoster(done?: () => void): void {
    RequestGameData([this], done);
  }

  /**
   * Loads the lineup to be edited: the next match's own one if the club, as a paying member, can
   * already set it, or else the usual one.
   */
  SendBeginEdit(done: () => void, noMask?: "noMask"): void {
    const next = g_game.mgr_schedule.GetTimeLimitNextMatch();
    if (next?.CouldSetRoster(true).res) {
      this.SendCopyRosterFromMatch(next.match_id, done, true, noMask);
      return;
    }
    const { sendCmd, sendMsg } = this.ReqData();
    g_game.net.SendHttpExNoMaskIf(noMask, sendCmd, sendMsg, (reply) => {
      // A match's own lineup is held until now, as its last save may be unanswered. Its unsaved changes
      // are dropped, as they don't belong in the usual lineup.
      if (this.holds_own) this._edit_roster.CopyFrom(this._rosterData);
      this.EndEdit();
      this.UpdateFromMessage(reply);
      done();
    });
  }

  EndEdit(): void {
    this._held_match_id = undefined;
    this.holds_own = false;
  }

  /** Fetches the club's players. Adds those who are new, and announces each of them in a popup. */
  SendGetRosterCheckNewPlayer(): void {
    const { sendCmd, sendMsg } = this.ReqData();
    g_game.net.SendHttpExNoMask(sendCmd, sendMsg, ({ ProtoPlayerArray }) => {
      for (const msg of ProtoPlayerArray) {
        if (this.FindPlayerData(msg.PlayerId)) continue;
        g_game.mgr_player_tip.SendPlayerInfo(readPlayer(msg), true);
      }
    });
  }

  /**
   * Loads a match's lineup. By default, it replaces only the edited copy, with any unsaved changes.
   * With `applyToSaved`, it becomes the lineup that this manager holds, and unsaved changes stay.
   */
  SendCopyRosterFromMatch(
    matchId: string,
    done?: () => void,
    applyToSaved = false,
    noMask?: "noMask",
  ): void {
    const request = { MatchId: matchId };
    g_game.net.SendHttpExNoMaskIf(noMask, EnumCommandId.GetMatchRoster, request, (reply) => {
      const isWhole = this._HandleCopyRosterFromMatch(matchId, reply, applyToSaved);
      if (!isWhole) Application.MessageBoxOk("", TR("tactics_miss_player"));
      done?.();
    });
  }

  /**
   * Saves the edited lineup, and calls `done` once it is saved. Without changes, returns true, and
   * calls `done` only if `notifyUnchanged` is set.
   */
  SaveRoster(done?: () => void, notifyUnchanged = false): boolean {
    const isUnchanged = !this.IsEdited();
    if (!isUnchanged) this._HandleSaveRoster(done);
    else if (notifyUnchanged) done?.();
    return isUnchanged;
  }

  /** Updates both records of one of the club's players: the roster's, and that of his window. */
  UpdatePlayerRecords(player: ProtoPlayer): void {
    this.FindPlayerData(player.PlayerId)?.InitFromMsg(player);
    g_game.mgr_team_player_team_info.UpdateMapPlayer(player);
  }

  /** Pays for a faster recovery, then calls `done` without waiting for the roster to reload. */
  SendInjuryFastRecover(playerId: string, days: number, done?: () => void): void {
    const { net, message } = g_game;
    net.SendHttpEx(EnumCommandId.Recovery, { PlayerId: playerId, Days: days }, (reply) => {
      g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
      this.UpdatePlayerRecords(reply.ProtoPlayer);
      const redraw = () => message.Send(EGameEvent.TeamPlayerUpgradeSuccess);
      redraw();
      refetch(this, redraw);
      done?.();
      message.Send(EGameEvent.PlayerInjureTipClose);
    });
  }

  SendGetTeamSeasonOverview(teamId: string, done?: () => void, noMask?: "noMask"): void {
    const request = { TeamId: teamId };
    g_game.net.SendHttpExNoMaskIf(noMask, EnumCommandId.GetTeamSeasonOverview, request, (reply) => {
      const overviews = reply.PlayerSeasonOverviewArray.map((msg) => {
        const overview = new CPlayerOverview();
        overview.InitFromeMsg(msg);
        return overview;
      });
      this._map_key_defence.set(teamId, overviews);
      done?.();
    });
  }

  GetArrKeyDefence(teamId: string): CPlayerOverview[] {
    return this._map_key_defence.get(teamId) ?? [];
  }

  FindPlayerOverview(teamId: string, id: string): CPlayerOverview | undefined {
    return this.GetArrKeyDefence(teamId).find((overview) => overview.id === id);
  }

  /**
   * Saves the lineup. If the next match's lineup is held, names that match: if it has a lineup of its
   * own, the server changes only that one. A match's own lineup is named even once it is locked, or the
   * server would make it the usual one.
   */
  protected _HandleSaveRoster(done?: () => void): void {
    const ProtoRoster = this.GetNewProtoRoster();
    const next = g_game.mgr_schedule.GetTimeLimitNextMatch()?.match_id;
    const isNamed = this.holds_own || next === this._held_match_id;
    const NextMatchId = (isNamed && this._held_match_id) || NO_MATCH;
    g_game.net.SendHttpEx(
      EnumCommandId.SetRoster,
      { ProtoRoster, NextMatchId },
      (reply) => {
        // Changes that were made after sending still count as unsaved.
        this._rosterData.InitFromMsg(ProtoRoster);
        this.HandleUpdateTeamRoster(reply.ProtoRoster);
        done?.();
      },
      (_, reply) => {
        g_game.net.DefaultErrorFun(reply);
        this._Revert();
      },
    );
  }

  /** Goes back to the lineup that the server has, as it has refused the changes. */
  protected _Revert(): void {
    this._edit_roster.CopyFrom(this._rosterData);
    if (this._held_match_id === undefined) this.SendSynGetRoster();
    else this._ReloadMatchLineup(this._held_match_id);
  }

  private _ReloadMatchLineup(MatchId: string): void {
    g_game.net.SendHttpExNoMask(EnumCommandId.GetMatchRoster, { MatchId }, (reply) => {
      if (MatchId === this._held_match_id) this._HandleCopyRosterFromMatch(MatchId, reply, true);
    });
  }

  /** Returns false if the lineup named players who can't play. They are then replaced. */
  private _HandleCopyRosterFromMatch(
    matchId: string,
    reply: S2CGetMatchRosterResp,
    applyToSaved: boolean,
  ): boolean {
    this.HandleUpdateProtoPlayers(reply.ProtoPlayerArray);
    if (applyToSaved) this._HoldMatchRoster(reply, matchId);
    else this._CopyToEdit(reply.ProtoRoster);
    const isWhole = !this.Repair(isPlayerUsable);
    g_game.mgr_training.UpdatePlayerTrainingTime(reply.PlayerTrainingTimeArray);
    g_game.message.Send(EGameEvent.TeamRosterRefresh);
    return isWhole;
  }

  protected _CopyToEdit(lineup: ProtoRoster): void {
    this._edit_roster.InitFromMsg(lineup);
  }

  /** The reply itself may not name the match. */
  protected _HoldMatchRoster(
    { IsSetRoster, ProtoRoster }: S2CGetMatchRosterResp,
    matchId: string,
  ): void {
    // Unsaved changes carry over to another match only if neither has a lineup of its own.
    if (matchId !== this._held_match_id && (IsSetRoster === 1 || this.holds_own))
      this._edit_roster.CopyFrom(this._rosterData);
    this._held_match_id = matchId;
    this.holds_own = IsSetRoster === 1;
    this.HandleUpdateTeamRoster(ProtoRoster);
  }
}
