import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  S2CGetMatchRosterResp,
  S2CGetRosterResp,
  S2CSetRosterResp,
} from "../../../proto/msgprotoclass_qz";
import { EGameEvent } from "../../QGameEvent";
import { readPlayer } from "../players/CPlayerData";
import { CPlayerOverview } from "../players/CPlayerOverview";
import { CheckRosterIsUsable } from "./CheckRosterIsUsable";
import { ClubRoster } from "./ClubRoster";
import { NO_MATCH } from "./lineup";

/** The club's players and lineup, kept in step with the game server. */
export class MgrRoster extends ClubRoster implements DataManager<EnumCommandId.GetRoster> {
  /** The candidates for key players, by club: editors that lie over each other ask for different ones. */
  private readonly _map_key_defence = new Map<string, CPlayerOverview[]>();
  private readonly _map_player_overview = new Map<string, CPlayerOverview>();

  InitFromMessage(reply: S2CGetRosterResp): void {
    this.HandleSetRoster(reply);
    this._arr_rookie_for_sign = [...reply.RookieForSignArray];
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

  UpdateFromSetMessage({ ProtoRoster }: S2CSetRosterResp): void {
    this._rosterData.InitFromMsg(ProtoRoster);
    this._edit_roster.InitFromMsg(ProtoRoster);
  }

  /** Loads the roster that this manager stands for. */
  SendSynGetRoster(done?: () => void): void {
    this._GetRoster((reply) => {
      this.UpdateFromMessage(reply);
      done?.();
    });
  }

  /** This replaces the edited roster too, which an open roster window has to show. */
  SendSynRoster(): void {
    this._GetRoster((reply) => {
      this.UpdateFromMessage(reply);
      g_game.message.Send(EGameEvent.TeamRosterRefresh);
    });
  }

  /** Presents the players who have joined unseen. Their popups add them to the roster. */
  SendGetRosterCheckNewPlayer(): void {
    this._GetRoster(({ ProtoPlayerArray }) => {
      for (const msg of ProtoPlayerArray) {
        if (this.FindPlayerData(msg.PlayerId)) continue;
        g_game.mgr_player_tip.SendPlayerInfo(readPlayer(msg), true);
      }
    });
  }

  /** Loads the lineup that will play next: a supporter's may be one set for that match. */
  SendGetCheckNextMactchRoster(done?: () => void): void {
    const next = g_game.mgr_schedule.GetSelfNextMatch();
    if (next && g_game.mgr_supporter.IsSupporter(next.start_time)) {
      this.SendCopyRosterFromMatch(next.match_id, done, true);
    } else {
      this.SendSynGetRoster(done);
    }
  }

  /** Puts a match's lineup into the edited roster and, if asked, into the saved one. */
  SendCopyRosterFromMatch(matchId: string, done?: () => void, applyToSaved = false): void {
    g_game.net.SendHttpEx(EnumCommandId.GetMatchRoster, { MatchId: matchId }, (reply) => {
      this._HandleCopyRosterFromMatch(reply, applyToSaved);
      done?.();
    });
  }

  /** True when there was nothing to save; `done` is then called only if `notifyUnchanged`. */
  SaveRoster(done?: () => void, notifyUnchanged = false): boolean {
    const isUnchanged = this._edit_roster.IsEqual(this._rosterData);
    if (!isUnchanged) this._HandleSaveRoster(done);
    else if (notifyUnchanged) done?.();
    return isUnchanged;
  }

  /** `done` follows the payment, without waiting for the roster to be read again. */
  SendInjuryFastRecover(playerId: string, days: number, done?: () => void): void {
    const { net, message } = g_game;
    net.SendHttpEx(EnumCommandId.Recovery, { PlayerId: playerId, Days: days }, (reply) => {
      g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
      this.FindPlayerData(playerId)?.InitFromMsg(reply.ProtoPlayer);
      g_game.mgr_team_player_team_info.UpdateMapPlayer(reply.ProtoPlayer);
      this.SendGetCheckNextMactchRoster(() => message.Send(EGameEvent.TeamPlayerUpgradeSuccess));
      done?.();
      message.Send(EGameEvent.PlayerInjureTipClose);
    });
  }

  SendGetTeamSeasonOverview(teamId: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.GetTeamSeasonOverview, { TeamId: teamId }, (reply) => {
      const overviews = reply.PlayerSeasonOverviewArray.map((msg) => {
        const overview = new CPlayerOverview();
        overview.InitFromeMsg(msg);
        this._map_player_overview.set(overview.id, overview);
        return overview;
      });
      this._map_key_defence.set(teamId, overviews);
      done?.();
    });
  }

  GetArrKeyDefence(teamId: string): CPlayerOverview[] {
    return this._map_key_defence.get(teamId) ?? [];
  }

  FindPlayerOverview(id: string): CPlayerOverview | undefined {
    return this._map_player_overview.get(id);
  }

  protected _HandleSaveRoster(done?: () => void): void {
    const next = g_game.mgr_schedule.GetTimeLimitNextMatch();
    const NextMatchId = next?.CouldSetRoster(true).res ? next.match_id : NO_MATCH;
    g_game.net.SendHttpEx(
      EnumCommandId.SetRoster,
      { ProtoRoster: this.GetNewProtoRoster(), NextMatchId },
      (reply) => {
        this.UpdateFromSetMessage(reply);
        done?.();
      },
      (_code, reply) => {
        g_game.net.DefaultErrorFun(reply);
        this._edit_roster.CopyFrom(this._rosterData);
        g_game.message.Send(EGameEvent.TeamRosterRefresh);
      },
    );
  }

  private _GetRoster(onReply: (reply: S2CGetRosterResp) => void): void {
    const { sendCmd, sendMsg } = this.ReqData();
    g_game.net.SendHttpEx(sendCmd, sendMsg, onReply);
  }

  private _HandleCopyRosterFromMatch(reply: S2CGetMatchRosterResp, applyToSaved: boolean): void {
    // The players come first, or the check would strip those who have just joined or healed.
    this.HandleUpdateProtoPlayers(reply.ProtoPlayerArray);
    if (!CheckRosterIsUsable(reply.ProtoRoster, this)) {
      Application.MessageBoxOk("", TR("tactics_miss_player"));
    }
    if (applyToSaved) this.HandleUpdateTeamRoster(reply.ProtoRoster);
    else this._edit_roster.InitFromMsg(reply.ProtoRoster);
    g_game.mgr_training.UpdatePlayerTrainingTime(reply.PlayerTrainingTimeArray);
    g_game.message.Send(EGameEvent.TeamRosterRefresh);
  }
}
