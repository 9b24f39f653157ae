import type { Contact } from "../../../proto/msgprotoclass_qz";
import { CContactMsgBox } from "./CContactMsgBox";

/** Names that begin above this code unit are listed first, in descending order. */
const LAST_ASCENDING_CODE = 227;

/** A list of conversations, at most one for each club. */
export class CContactTab {
  /**
   * A plain object, not a `Map`, for the order of its keys: small ids ascending, then the others as
   * they were added.
   */
  private readonly _boxes: Record<string, CContactMsgBox | undefined> = Object.create(null);

  constructor(readonly max_num: number) {}

  get arr_contact(): CContactMsgBox[] {
    return Object.values(this._boxes).filter((box) => box !== undefined);
  }

  get arr_contact_by_time(): CContactMsgBox[] {
    return this.arr_contact.sort((a, b) => unreadFirst(a, b) || b.last_msg_time - a.last_msg_time);
  }

  get arr_contact_by_name(): CContactMsgBox[] {
    return this.arr_contact.sort((a, b) => unreadFirst(a, b) || byName(a.role.name, b.role.name));
  }

  get is_full(): boolean {
    return this.GetContactNum() >= this.max_num;
  }

  get all_read(): boolean {
    return this.arr_contact.every((box) => box.all_read);
  }

  UpdateFromMsg(records: readonly Contact[]): void {
    for (const record of records) {
      const box = new CContactMsgBox();
      box.UpdateContactFromMsg(record);
      this.AddContact(box);
    }
  }

  GetContact(teamId: string): CContactMsgBox | undefined {
    return this._boxes[teamId];
  }

  CheckHaveTeam(teamId: string): boolean {
    return teamId in this._boxes;
  }

  /** Adds a conversation, unless its club is already listed. */
  AddContact(box: CContactMsgBox): void {
    this._boxes[box.role.id] ??= box;
  }

  RemoveContact(teamId: string): void {
    delete this._boxes[teamId];
  }

  GetContactNum(): number {
    return this.arr_contact.length;
  }
}

/**
 * The recent contacts. Only this list is kept short by the client: the others mirror the server's.
 */
export class CRecentContactTab extends CContactTab {
  override GetContactNum(): number {
    if (super.GetContactNum() > this.max_num) this.Clear();
    return super.GetContactNum();
  }

  /** Drops empty conversations. Keeps as many others as fit: unread ones first, then the latest. */
  Clear(): void {
    this.ClearContactNoMessage();
    for (const { role } of this.arr_contact_by_time.slice(this.max_num))
      this.RemoveContact(role.id);
  }

  ClearContactNoMessage(): void {
    for (const box of this.arr_contact) if (box.msg_number === 0) this.RemoveContact(box.role.id);
  }
}

function unreadFirst(a: CContactMsgBox, b: CContactMsgBox): number {
  return Number(a.all_read) - Number(b.all_read);
}

function byName(a: string, b: string): number {
  const ascending = Number(a > b) - Number(a < b);
  const isDescending = [a, b].some((name) => name.charCodeAt(0) > LAST_ASCENDING_CODE);
  return isDescending ? -ascending : ascending;
}
