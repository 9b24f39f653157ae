import { ZParameterIndex } from "../../../parameter_def";
import type { Message, S2CUserLoginResp } from "../../../proto/msgprotoclass_qz";
import { GetParamVal } from "../../common/parameters";
import { CContact } from "./CContact";
import { CContactMsgBox, type SavedContactBox } from "./CContactMsgBox";
import { CContactTab, CRecentContactTab } from "./CContactTab";
import { CMessage, type SavedMessage } from "./CMessage";

export interface SavedContacts {
  arr_contact: SavedContactBox[];
  /** From all conversations, oldest first. */
  arr_message: SavedMessage[];
  version: number;
}

/**
 * The club's contact book. A friend's conversation can also be among the recent contacts, as the
 * same object.
 */
export class CRoleContact {
  readonly version = 1;
  readonly friend = new CContactTab(GetParamVal(ZParameterIndex.TLP_MAX_FRIENT_NUM));
  readonly black_list = new CContactTab(GetParamVal(ZParameterIndex.TLP_MAX_BLACK_NUM));
  readonly recent_contact = new CRecentContactTab(GetParamVal(ZParameterIndex.TLP_MAX_RECENT_NUM));
  private readonly _self = new CContact();

  get self(): CContact {
    this._self.UpdateFromMyInfo();
    return this._self;
  }

  InitContact(reply: S2CUserLoginResp): void {
    this.friend.UpdateFromMsg(reply.ContactList.ContactArray);
    this.black_list.UpdateFromMsg(reply.BlackList.ContactArray);
  }

  CheckIsFriend(teamId: string): boolean {
    return this.friend.CheckHaveTeam(teamId);
  }

  /**
   * The conversation with a friend or a recent contact. Any other club gets a new one among the
   * recent contacts.
   */
  GetContact(teamId: string): CContactMsgBox {
    const known = this.friend.GetContact(teamId) ?? this.recent_contact.GetContact(teamId);
    if (known) return known;
    const box = new CContactMsgBox();
    box.role.id = teamId;
    this.recent_contact.AddContact(box);
    return box;
  }

  /** The conversation with a club, or a new one if it is neither a friend nor a recent contact. */
  GetConversationWith(club: CContact): CContactMsgBox {
    const box = this.GetContact(club.id);
    if (!box.role.name) box.role.InitFromContact(club);
    return box;
  }

  /**
   * Adds received messages to their conversations. Drops conversations with blocked clubs, which a
   * late message or the copy on the device may have brought back.
   */
  SynOpenFriendInfo(records: readonly Message[]): void {
    for (const record of records) this.FileMessage(record, true);
    for (const { role } of this.black_list.arr_contact) this.recent_contact.RemoveContact(role.id);
  }

  FileMessage(record: Message, isNew: boolean): void {
    const message = new CMessage();
    message.UpdateFromMsg(record);
    const box = this.GetContact(message.other_party.id);
    box.AddMessage(message, isNew);
    this.recent_contact.AddContact(box);
  }

  /** The conversations in their saved form, with only the newest messages. */
  GetSaveData(): SavedContacts {
    const listed = new Set([...this.friend.arr_contact, ...this.recent_contact.arr_contact]);
    const boxes = [...listed].filter((box) => box.msg_number > 0);
    const messages = boxes.flatMap((box) => box.arr_msg).sort((a, b) => a.time - b.time);
    const excess = messages.length - GetParamVal(ZParameterIndex.TLP_MAX_CHAT_MSG_NUM);
    return {
      arr_contact: boxes.map((box) => box.GetSaveContactBox()),
      arr_message: messages.slice(Math.max(0, excess)).map((message) => message.GetSaveData()),
      version: this.version,
    };
  }

  /** Restores the saved conversations. At a damaged entry, throws and keeps what came before it. */
  LoadSvaeData({ arr_contact, arr_message }: SavedContacts): void {
    for (const saved of arr_contact) this._RestoreBox(saved);
    for (const saved of arr_message) {
      requireTexts(saved.sender, saved.receiver, saved.content);
      const message = new CMessage();
      message.InitFromLocal(saved);
      this.GetContact(message.other_party.id).AddMessage(message, false);
    }
    // Marks a friend's conversation as read if all its messages were too old to be saved.
    for (const box of this.friend.arr_contact) box.all_read ||= box.msg_number === 0;
    this.recent_contact.ClearContactNoMessage();
  }

  /**
   * Restores a conversation, but not its messages. For a friend, only the unread mark is restored,
   * as his identity has just come from the server.
   */
  private _RestoreBox(saved: SavedContactBox): void {
    requireTexts(saved.role.id, saved.role.name, saved.role.icon);
    const friend = this.friend.GetContact(saved.role.id);
    const box = friend ?? new CContactMsgBox();
    if (friend) friend.all_read = saved.is_all_read;
    else box.InitFromLocal(saved);
    this.recent_contact.AddContact(box);
  }
}

function requireTexts(...values: unknown[]): void {
  if (values.some((value) => typeof value !== "string")) throw new Error("A text is missing");
}
