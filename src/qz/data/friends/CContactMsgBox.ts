/*
 * Keeps the messages exchanged with one club in order of time, along with the club's identity, the
 * latest message's time and whether all is read. `AddMessage` maintains all of these. The saved
 * form leaves the messages out, so `InitFromLocal` restores the rest and the messages have to be
 * added again.
 */
import type { Contact } from "../../../proto/msgprotoclass_qz";
import { CContact, type SavedContact } from "./CContact";
import type { CMessage } from "./CMessage";

export interface SavedContactBox {
  is_home: boolean;
  is_sended: boolean;
  last_msg_time: number;
  role: SavedContact;
  time_stamp: number;
  is_all_read: boolean;
}

/** The conversation with one club. */
export class CContactMsgBox {
  readonly role = new CContact();
  all_read = true;
  private readonly _messages: CMessage[] = [];
  private _last_msg_time = 0;
  /** Part of the saved form, and otherwise unused. */
  private _carried = { is_home: false, is_sended: false, time_stamp: 0 };

  /** Oldest first. */
  get arr_msg(): readonly CMessage[] {
    return this._messages;
  }

  get msg_number(): number {
    return this._messages.length;
  }

  get last_msg_time(): number {
    return this._last_msg_time;
  }

  /** A new message marks the conversation as unread, and updates the other club's identity. */
  AddMessage(message: CMessage, isNew = true): void {
    // Sorting is needed only for a late message: after 10 and 30, a 20 is moved between them and
    // the latest time stays 30. Messages of equal time keep the order in which they were added.
    this._messages.push(message);
    if (message.time < this._last_msg_time) this._messages.sort((a, b) => a.time - b.time);
    else this._last_msg_time = message.time;
    // A message that isn't new must neither mark the conversation as unread nor replace the club's
    // identity.
    if (!isNew) return;
    this.role.InitFromContact(message.other_party);
    this.all_read = false;
  }

  UpdateContactFromMsg(record: Contact): void {
    this.role.UpdateFromMsg(record);
  }

  InitFromLocal(saved: SavedContactBox): void {
    const { is_home, is_sended, time_stamp } = saved;
    this.role.InitFromeLocal(saved.role);
    // Restored although the list is still empty. Older messages added afterwards are sorted in and
    // don't lower it.
    this._last_msg_time = saved.last_msg_time;
    this._carried = { is_home, is_sended, time_stamp };
    this.all_read = saved.is_all_read;
  }

  GetSaveContactBox(): SavedContactBox {
    // Written back just as they were loaded, so that saving doesn't lose them.
    const { is_home, is_sended, time_stamp } = this._carried;
    const { last_msg_time, all_read: is_all_read } = this;
    const role = this.role.GetSaveData();
    return { is_home, is_sended, last_msg_time, role, time_stamp, is_all_read };
  }
}
