/*
 * Keeps three lists for arranging a friendly: suggested clubs, the user's friends and received
 * invitations. `UpdateFromMessage` rebuilds them together from one server reply, and needs the
 * contact book, so it can't run before the login. Invitations sent or answered later change single
 * rows, until the next reply replaces the lists. Once a friendly is arranged, the schedule takes
 * over the match and an event closes the screens.
 */
import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  MatchInfo,
  S2COpenFriendlyMatchResp,
  S2CSendFMInvitationResp,
} from "../../../proto/msgprotoclass_qz";
import { EGameEvent } from "../../QGameEvent";
import { FriendMatch, FriendMatchInvitation } from "./FriendMatch";

export const NO_FRIENDLY_NOW = 3602;

export enum EFriendMatchTab {
  Search = 0,
  Friends = 1,
  Invitations = 2,
}

/** The clubs that can be asked for a friendly, and those that have asked. */
export class MgrFriendMatch implements DataManager<EnumCommandId.OpenFriendlyMatch> {
  private _arr_enemy: FriendMatch[] = [];
  private _arr_friend_match: FriendMatch[] = [];
  private _arr_invitation: FriendMatchInvitation[] = [];
  /**
   * The clubs invited since the game started, each with the time of the friendly. The server marks
   * them only in its own suggestions.
   */
  private readonly _map_sended = new Map<string, number>();

  /** The clubs that the server suggests, without the user's friends. */
  GetEnemy(): FriendMatch[] {
    return this._arr_enemy;
  }

  GetFriendMatch(): FriendMatch[] {
    return this._arr_friend_match;
  }

  GetInvitation(): FriendMatchInvitation[] {
    return this._arr_invitation;
  }

  ReqData(): DataRequest<EnumCommandId.OpenFriendlyMatch> {
    return {
      sendCmd: EnumCommandId.OpenFriendlyMatch,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage({ FriendlyTeamArray, FMInvitationArray }: S2COpenFriendlyMatchResp): void {
    const { mgr_friend } = g_game;
    const rows = FriendlyTeamArray.map((team) => new FriendMatch(team));
    this._arr_enemy = rows.filter((row) => !mgr_friend.GetFriend(row.GetTeamId()));
    // Gives one row per friend, in the order of the contact book. The server's row is preferred,
    // as it knows more than the book. Otherwise the club counts as invited only if the remembered
    // time is that of the present friendly: an invitation for time 1000 no longer counts when the
    // time is 2000.
    this._arr_friend_match = mgr_friend.role_contact.friend.arr_contact.map(
      ({ role }) =>
        rows.find((row) => row.GetTeamId() === role.id) ??
        FriendMatch.FromContact(role, this._map_sended.get(role.id) === friendlyTime()),
    );
    this._arr_invitation = FMInvitationArray.map((record) => new FriendMatchInvitation(record));
  }

  SendOpenFriendlyMatch(done: () => void): void {
    const { sendCmd, sendMsg } = this.ReqData();
    g_game.net.SendHttpEx(
      sendCmd,
      sendMsg,
      (reply) => this.UpdateFromMessage(reply),
      (code, reply) => {
        if (code !== NO_FRIENDLY_NOW) {
          // This handler takes the place of the usual one, so other errors have to be passed on by
          // hand.
          g_game.net.DefaultErrorFun(reply);
          return;
        }
        // A friendly has been arranged meanwhile, or it is too late. Closes whichever screen is
        // open.
        g_game.message.Send(EGameEvent.MyScheduleClose);
        g_game.message.Send(EGameEvent.FriendMatchClose);
      },
      done,
    );
  }

  SendInvitation(teamId: string, isHome: boolean): void {
    const request = { TeamId: teamId, IsHome: Number(isHome) };
    g_game.net.SendHttpEx(EnumCommandId.SendFMInvitation, request, (reply) => {
      // The reply can already settle the friendly, and then carries the match. Otherwise the club
      // has only been invited, and its row is updated.
      if (reply.IsAccept === 1) this._OnArranged(reply.MatchInfo);
      else this._OnInvited(reply);
    });
  }

  /** Accepts or refuses an invitation. Calls `onArranged` if the friendly is on. */
  SendOperateInvitation(teamId: string, accept: boolean, onArranged?: () => void): void {
    const request = { TeamId: teamId, IsAccept: Number(accept) };
    g_game.net.SendHttpEx(EnumCommandId.HandleFMInvitation, request, (reply) => {
      if (reply.IsAccept === 1) {
        this._OnArranged(reply.MatchInfo);
        // The friendly is taken now, so the remaining invitations are dropped along with the
        // accepted one.
        this._arr_invitation = [];
        onArranged?.();
      } else {
        // Reached after a refusal, but also when the user accepted and the friendly still didn't
        // come about. Either way the invitation goes, and only the second case needs a message.
        this._arr_invitation = this._arr_invitation.filter((it) => it.GetTeamId() !== reply.TeamId);
        g_game.message.Send(EGameEvent.FriendMatchRefresh);
        if (accept) Application.MessageBoxOk("", TR("error_code_13802"));
      }
    });
  }

  private _OnArranged(match: MatchInfo): void {
    // The schedule is changed before the events go out, so their handlers find the match in it.
    g_game.mgr_schedule.ChangeFriendMatch(match);
    g_game.message.Send(EGameEvent.FriendMatchClose);
    g_game.message.Send(EGameEvent.TaskPlanFriendMatch);
  }

  private _OnInvited({ TeamId, FriendlyTeam }: S2CSendFMInvitationResp): void {
    for (const rows of [this._arr_enemy, this._arr_friend_match]) {
      const index = rows.findIndex((row) => row.GetTeamId() === FriendlyTeam.TeamId);
      if (index < 0) continue;
      // Replaces the row inside the existing array, so code that got the array from `GetEnemy` or
      // `GetFriendMatch` sees the new state. A list without the club is left alone.
      rows[index] = new FriendMatch(FriendlyTeam);
      this._map_sended.set(TeamId, friendlyTime());
    }
    g_game.message.Send(EGameEvent.FriendMatchRefresh);
  }
}

/**
 * Used both to store an invitation and to compare it later, so the two values always have the same
 * meaning.
 */
function friendlyTime(): number {
  return g_game.mgr_schedule.GetFriendMatchTime();
}
