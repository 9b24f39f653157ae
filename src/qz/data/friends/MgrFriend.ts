/*
 * Holds the club's contact book and keeps it in step with the server and the copy on the device.
 * The login fills the book from the server's lists, then from the device, then with the messages
 * in the reply; later polls add their messages through the same `_Receive`. Some requests are
 * checked against the book before they are sent, but the book itself changes only in the reply
 * handlers. Events on `g_game.message` then tell other code to refresh. Code that needs the whole
 * book must run after the login, while the simple queries also work before it.
 */
import { Application } from "../../../game/Application";
import type { DataManager, DataRequest } from "../../../game/DataManager";
import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import {
  Contact,
  Message,
  type S2CGetAllMessageResp,
  type S2CUserLoginResp,
} from "../../../proto/msgprotoclass_qz";
import { GetParamVal } from "../../common/parameters";
import { EGameEvent } from "../../QGameEvent";
import { NO_CLUB } from "../club/noClub";
import { CContact } from "./CContact";
import { CContactMsgBox } from "./CContactMsgBox";
import { CContactStorage } from "./CContactStorage";
import type { CMessage } from "./CMessage";
import { CRoleContact } from "./CRoleContact";

export const LOOK_UP_BY_INVITE_CODE = 2;
const DEFAULT_REFRESH_SECONDS = 30;

const failSilently = () => {};

/** Friends, blocked clubs and conversations. The chat and the red dot poll for new messages. */
export class MgrFriend implements DataManager<EnumCommandId.GetAllMessage> {
  private _book?: CRoleContact;
  private _recommended?: CContact[];
  private _next_refresh_time = 0;

  get role_contact(): CRoleContact {
    if (!this._book) throw new Error("There is no contact book before the login");
    return this._book;
  }

  /**
   * True before the login, where `role_contact` would throw. Only the recent contacts are asked,
   * so a friend's conversation counts here once it is also among them.
   */
  get is_all_read(): boolean {
    return this._book?.recent_contact.all_read ?? true;
  }

  /** Before this time, no new recommendations can be requested. */
  get next_refresh_time(): number {
    return this._next_refresh_time;
  }

  /**
   * The order matters. Saved conversations are matched against the friends, so that list must be
   * filled first, or a friend would get a second, separate conversation. New messages come last,
   * on top of the restored ones.
   */
  InitFromLoginMsg(reply: S2CUserLoginResp): void {
    this._book = new CRoleContact();
    this._book.InitContact(reply);
    CContactStorage.LoadFromeLocal(this._book);
    this._Receive(reply.MessageArray);
  }

  ReqData(): DataRequest<EnumCommandId.GetAllMessage> {
    return {
      sendCmd: EnumCommandId.GetAllMessage,
      sendMsg: { TeamId: g_game.mgr_role_info.role_id },
    };
  }

  UpdateFromMessage(reply: S2CGetAllMessageResp): void {
    this._Receive(reply.MessageArray);
  }

  /** Asks for new messages once no other request is unanswered. */
  SynMyFriendMessage(): void {
    g_game.mgr_schedule.moments.Poll(this);
  }

  GetFriend(teamId: string): CContactMsgBox | undefined {
    return this._book?.friend.GetContact(teamId);
  }

  CheckIsFriend(teamId: string): boolean {
    return this.GetFriend(teamId) !== undefined;
  }

  CheckInBlackList(teamId: string): boolean {
    return this._book?.black_list.CheckHaveTeam(teamId) ?? false;
  }

  UpdateNextFreshTime(): void {
    const interval = GetParamVal(ZParameterIndex.TLP_FRIEND_RECOMMAND_REFRESH_INTERVAL);
    // An interval of 0 also falls back to the default: at server time 1000, an interval of 0 gives
    // 1030 and one of 45 gives 1045.
    this._next_refresh_time = g_game.GetServerTime() + (interval || DEFAULT_REFRESH_SECONDS);
  }

  SaveToLocal(): void {
    CContactStorage.SaveToLocal(this.role_contact);
  }

  /**
   * Searches for a club by its invitation code. The result has the id "0" if no club has the code.
   */
  SendSearchFriend(inviteCode: string): void {
    const request = { Type: LOOK_UP_BY_INVITE_CODE, TeamId: NO_CLUB, InvitationCode: inviteCode };
    g_game.net.SendHttpEx(EnumCommandId.GetTeamBisicInfo, request, (reply) => {
      // This box is never put into the book, so a search leaves the friends and recent contacts as
      // they were.
      const box = new CContactMsgBox();
      box.role.UpdateFromTeamBisicInfo(reply);
      g_game.message.Send(EGameEvent.FriendSearchRefresh, box);
    });
  }

  /**
   * Shows the reason and sends nothing if the book already rules the friend out. `done` runs only
   * after the club has been added, and by default tells the user so.
   */
  SendAddFriend(teamId: string, done = announceNewFriend): void {
    const refusal = this._CheckAddFriend(teamId);
    if (refusal) {
      Application.MessageBoxOk("", TR(refusal));
      return;
    }
    g_game.net.SendHttpEx(EnumCommandId.AddContact, { TeamId: teamId }, (reply) => {
      if (reply.Contact.TeamId === NO_CLUB) return;
      this._Befriend(reply.Contact);
      done();
    });
  }

  /**
   * Adds the server's copy to the conversation, as only that copy has the sending time. It may lack
   * the two clubs.
   */
  SendChatMessage(message: CMessage, done?: () => void): void {
    const record = new Message();
    message.FillToProto(record);
    g_game.net.SendHttpEx(
      EnumCommandId.SendMessage,
      { Message: record },
      (reply) => {
        // `FileMessage` finds the conversation through the two clubs, so they are copied from the
        // sent record onto the reply. The message is filed as not new, since the user wrote it.
        const { Sender, Receiver } = record;
        this.role_contact.FileMessage(Object.assign(reply.Message, { Sender, Receiver }), false);
        this.SaveToLocal();
        g_game.message.Send(EGameEvent.FriendMessageRefresh);
        g_game.message.Send(EGameEvent.TaskSendMessage);
      },
      failSilently,
      done,
    );
  }

  SendDeleteFriend(teamId: string, done?: () => void): void {
    g_game.net.SendHttpEx(EnumCommandId.DeleteContact, { TeamId: teamId }, (reply) => {
      if (reply.TeamId !== teamId) return;
      // Only the friend list loses the club. A conversation that is also among the recent contacts
      // stays there.
      this.role_contact.friend.RemoveContact(teamId);
      g_game.message.Send(EGameEvent.FriendRefresh);
      done?.();
    });
  }

  /** The language key of the reason why the club can't be blocked, if there is one. */
  CheckAddBlackList(teamId: string): string | undefined {
    // A full list is reported first, even if the club is already on it.
    if (this.role_contact.black_list.is_full) return "error_code_8302";
    return this.CheckInBlackList(teamId) ? "error_code_8301" : undefined;
  }

  SendAddBlackList(club: CContact, done?: () => void): void {
    // Ends without a word and without `done`. Callers that want to show the reason ask
    // `CheckAddBlackList` themselves.
    if (this.CheckAddBlackList(club.id)) return;
    const record = new Contact();
    club.FillToProto(record);
    g_game.net.SendHttpEx(
      EnumCommandId.AddToBlackList,
      { Sender: record },
      ({ Sender }) => {
        if (Sender.TeamId === NO_CLUB) return;
        this._Block(Sender.TeamId);
        done?.();
      },
      failSilently,
    );
  }

  SendOutBlackList(teamId: string, done?: () => void): void {
    if (!this.CheckInBlackList(teamId)) return;
    g_game.net.SendHttpEx(EnumCommandId.RemoveFromBlackList, { TeamId: teamId }, (reply) => {
      if (reply.TeamId !== teamId) return;
      this.role_contact.black_list.RemoveContact(teamId);
      done?.();
    });
  }

  /** Reuses the last list unless `force` is set. */
  SendGetRecommandFriend(force: boolean, done: (clubs: CContact[]) => void): void {
    // An empty list counts as a result too, and is reused like any other.
    if (this._recommended && !force) {
      done(this._recommended);
      return;
    }
    const request = { TeamId: g_game.mgr_role_info.role_id };
    g_game.net.SendHttpEx(EnumCommandId.GetFriendRecommenList, request, (reply) => {
      const clubs = reply.RecommendTeamArray.map((record) => {
        const club = new CContact();
        club.UpdateFromRecommand(record);
        return club;
      });
      // The filter runs when the reply arrives, against the friends of that moment. The filtered
      // list is what later calls get.
      this._recommended = clubs.filter((club) => !club.is_self && !this.CheckIsFriend(club.id));
      done(this._recommended);
    });
  }

  /**
   * Files the messages as new and saves only if there were some. The event is sent even for an
   * empty reply.
   */
  private _Receive(records: readonly Message[]): void {
    this.role_contact.SynOpenFriendInfo(records);
    if (records.length > 0) this.SaveToLocal();
    g_game.message.Send(EGameEvent.FriendMessageRefresh);
  }

  /**
   * Returns the language key of the first reason that applies, or undefined if the request may be
   * sent. A club that is already a friend is therefore reported as such even when the list is
   * full.
   */
  private _CheckAddFriend(teamId: string): string | undefined {
    if (teamId === g_game.mgr_role_info.role_id) return "error_code_zhanken1";
    if (this.CheckIsFriend(teamId)) return "friend_send_failed1";
    if (this.role_contact.friend.is_full) return "error_code_8004";
    return this.CheckInBlackList(teamId) ? "friend_blacklist_tips5" : undefined;
  }

  private _Befriend(record: Contact): void {
    const book = this.role_contact;
    // For a club that is neither a friend nor a recent contact, this creates a conversation among
    // the recent contacts. An existing one is reused, so that both lists share the same object and
    // its messages.
    const box = book.GetContact(record.TeamId);
    box.UpdateContactFromMsg(record);
    book.friend.AddContact(box);
    // Takes out the empty conversation that `GetContact` may just have added. With 0 messages the
    // club is only in the friend list; with 3 it stays in both.
    if (box.msg_number === 0) book.recent_contact.RemoveContact(record.TeamId);
    g_game.message.Send(EGameEvent.TaskAddFriend);
    g_game.message.Send(EGameEvent.FriendRefresh);
  }

  private _Block(teamId: string): void {
    const book = this.role_contact;
    // The lookup must come before the removals. Afterwards, `GetContact` would find nothing and
    // put a new, empty conversation back among the recent contacts.
    book.black_list.AddContact(book.GetContact(teamId));
    book.friend.RemoveContact(teamId);
    book.recent_contact.RemoveContact(teamId);
    this.SaveToLocal();
  }
}

export function announceNewFriend(): void {
  Application.MessageBoxOk("", TR("friend_send_success"));
}
