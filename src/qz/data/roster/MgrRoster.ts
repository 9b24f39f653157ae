import { initiative } from "../../../engine";
import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CGetMatchRosterResp, S2CGetRosterResp } from "../../../proto/msgprotoclass_qz";
import { refetch } from "../../common/requestGameData";
import { ERosterType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { isPlayerUsable, readPlayer } from "../players/CPlayerData";
import { CPlayerOverview } from "../players/CPlayerOverview";
import type { CMatch } from "../schedule/CMatch";
import { ClubRoster } from "./ClubRoster";
import { NO_MATCH } from "./lineup";

/** The club's players and lineup, kept in step with the game server. */
export class MgrRoster extends ClubRoster implements DataManager<EnumCommandId.GetRoster> {
  readonly type: ERosterType = ERosterType.SelfRoster;
  /** Whether the players tab has saved changes, of which the player is told when the edit ends. */
  is_change = false;
  /** False when the next save must go out even if nothing has changed. */
  protected _is_set = true;

  /** The match whose lineup is being edited. `NO_MATCH` stands for the next match. */
  private _match_id = NO_MATCH;
  /** Whether this holds the lineup preset for `_match_id`, instead of the club's usual one. */
  private _is_preset = false;
  /** The candidates for key players, by club: several open editors may need different clubs. */
  private readonly _map_key_defence = new Map<string, CPlayerOverview[]>();

  /** The match that the lineup is for. */
  get match(): CMatch | undefined {
    const { mgr_schedule } = g_game;
    return this._match_id === NO_MATCH
      ? mgr_schedule.GetTimeLimitNextMatch()
      : mgr_schedule.FindMatchById(this._match_id);
  }

  InitFromMessage(reply: S2CGetRosterResp): void {
    this._arr_rookie_for_sign = [...reply.RookieForSignArray];
    this.HandleSetRoster(reply);
  }

  /**
   * Applies the players and the lineup. If a preset lineup is held, reloads that one instead, as
   * some of its players may have left the club.
   */
  HandleSetRoster(reply: Pick<S2CGetRosterResp, "ProtoPlayerArray" | "ProtoRoster">): void {
    this.HandleUpdateProtoPlayers(reply.ProtoPlayerArray);
    if (this._is_preset) this._RenewPreset(this._match_id);
    else this.HandleUpdateTeamRoster(reply.ProtoRoster);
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
    this._GetRoster((reply) => {
      this.UpdateFromMessage(reply);
      done?.();
    });
  }

  /**
   * Loads the lineup to be edited: the next match's, if the club is a paying member and can already
   * preset it, or else its usual one. Unsaved changes stay with their match.
   */
  SendBeginEdit(done: () => void): void {
    if (!this.IsEdited()) this.EndEdit();
    const { match } = this;
    const begin = () => {
      this._match_id = match?.match_id ?? NO_MATCH;
      done();
    };
    if (match?.CouldSetRoster(true).res) this.SendCopyRosterFromMatch(match.match_id, begin, true);
    else this.SendSynGetRoster(begin);
  }

  EndEdit(): void {
    this._match_id = NO_MATCH;
    this._is_preset = false;
    this.is_change = false;
  }

  /** Repairs the edited lineup. Tells its owner only if he has unsaved changes. */
  RepairEdit(): void {
    const isEdited = this.IsEdited();
    if (this.Repair() && isEdited) tellRepair();
  }

  /** Fetches the club's players. Adds those who are new, and announces each of them in a popup. */
  SendGetRosterCheckNewPlayer(): void {
    this._GetRoster(({ ProtoPlayerArray }) => {
      for (const msg of ProtoPlayerArray) {
        if (this.FindPlayerData(msg.PlayerId)) continue;
        g_game.mgr_player_tip.SendPlayerInfo(readPlayer(msg), true);
      }
    });
  }

  /**
   * Loads a match's lineup. By default, it replaces only the edited roster, with any unsaved
   * changes. With `applyToSaved`, it replaces the saved roster, and also the edited one if that has
   * no unsaved changes.
   */
  SendCopyRosterFromMatch(matchId: string, done?: () => void, applyToSaved = false): void {
    g_game.net.SendHttpEx(EnumCommandId.GetMatchRoster, { MatchId: matchId }, (reply) => {
      this._HandleCopyRosterFromMatch(reply, applyToSaved);
      done?.();
    });
  }

  /**
   * Saves the edited lineup, and calls `done` once it is saved. If the player has nothing to save,
   * returns true, and saves only automatic repairs, in the background. It then calls `done` at once
   * if `notifyUnchanged` is set, and otherwise not at all.
   */
  SaveRoster(done?: () => void, notifyUnchanged = false): boolean {
    const isUnchanged = this._is_set && !this.IsEdited();
    // The player's own changes count as his request, even if a deadline triggers the save.
    if (!isUnchanged) initiative.player(() => this._HandleSaveRoster(done));
    else if (!this._edit_roster.IsEqual(this._rosterData))
      initiative.game(() => this._HandleSaveRoster());
    if (isUnchanged && notifyUnchanged) done?.();
    return isUnchanged;
  }

  /** Pays for a faster recovery, then calls `done` without waiting for the roster to reload. */
  SendInjuryFastRecover(playerId: string, days: number, done?: () => void): void {
    const { net, message } = g_game;
    net.SendHttpEx(EnumCommandId.Recovery, { PlayerId: playerId, Days: days }, (reply) => {
      g_game.mgr_currency.UpdateCurrency(undefined, reply.Diamond);
      this.FindPlayerData(playerId)?.InitFromMsg(reply.ProtoPlayer);
      g_game.mgr_team_player_team_info.UpdateMapPlayer(reply.ProtoPlayer);
      const redraw = () => message.Send(EGameEvent.TeamPlayerUpgradeSuccess);
      redraw();
      refetch(this, redraw);
      done?.();
      message.Send(EGameEvent.PlayerInjureTipClose);
    });
  }

  SendGetTeamSeasonOverview(teamId: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.GetTeamSeasonOverview, { TeamId: teamId }, (reply) => {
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
   * Saves the club's lineup. If it was preset for a match, also saves it for that match, as long as
   * the match still allows changes.
   */
  protected _HandleSaveRoster(done?: () => void): void {
    const ProtoRoster = this.GetNewProtoRoster();
    const next = g_game.mgr_schedule.GetTimeLimitNextMatch()?.match_id;
    const NextMatchId = this._is_preset && next === this._match_id ? next : NO_MATCH;
    const request = { ProtoRoster, NextMatchId };
    g_game.net.SendHttpEx(
      EnumCommandId.SetRoster,
      request,
      (reply) => {
        this._OnSaved(ProtoRoster);
        this.HandleUpdateTeamRoster(reply.ProtoRoster);
        done?.();
      },
      (_, reply) => {
        g_game.net.DefaultErrorFun(reply);
        if (initiative.isPlayers) this._Revert();
      },
    );
  }

  protected _HandleCopyRosterFromMatch(reply: S2CGetMatchRosterResp, applyToSaved: boolean): void {
    this.HandleUpdateProtoPlayers(reply.ProtoPlayerArray);
    // The server's lineup may still name players who are no longer available. If the lineup held
    // until now needs no repair, they were removed from it earlier, so no message is shown now.
    const isKnown = applyToSaved && this._is_preset && !this.Repair(isPlayerUsable);
    if (applyToSaved) {
      // A card dropped while the lineup is being saved at its deadline leaves an unsaved change.
      // Discards the change if the next match already has a lineup of its own.
      if (!this._is_preset && reply.IsSetRoster === 1) this._OnSaved(this.GetNewProtoRoster());
      this._is_preset = true;
      this.HandleUpdateTeamRoster(reply.ProtoRoster);
      // Closing the window saves any difference between the copies. Injured substitutes and
      // reserves would then lose their places for good.
      this._rosterData.RemovePlayers((id) => !isPlayerUsable(this.FindPlayerData(id)));
    } else this._edit_roster.InitFromMsg(reply.ProtoRoster);
    if (this.Repair(isPlayerUsable) && !isKnown) tellRepair();
    g_game.mgr_training.UpdatePlayerTrainingTime(reply.PlayerTrainingTimeArray);
    g_game.message.Send(EGameEvent.TeamRosterRefresh);
  }

  private _RenewPreset(MatchId: string): void {
    initiative.game(() =>
      g_game.net.SendHttpEx(EnumCommandId.GetMatchRoster, { MatchId }, (reply) => {
        const isHeld = this._is_preset && this._match_id === MatchId;
        if (isHeld) this._HandleCopyRosterFromMatch(reply, true);
      }),
    );
  }

  private _GetRoster(onReply: (reply: S2CGetRosterResp) => void): void {
    const { sendCmd, sendMsg } = this.ReqData();
    g_game.net.SendHttpEx(sendCmd, sendMsg, onReply);
  }
}

function tellRepair(): void {
  Application.MessageBoxOk("", TR("tactics_miss_player"));
}
