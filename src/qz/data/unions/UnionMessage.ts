/*
 * Fills the inherited sender, content and time from a board record, with the time as a number.
 */
import type { Barrage } from "../../../proto/msgprotoclass_qz";
import { CMessage } from "../friends/CMessage";

/** A post on a union's board. */
export class UnionMessage extends CMessage {
  UpdateBarrage({ Sender, Content, SendTime }: Barrage): void {
    this.sender.UpdateFromMsg(Sender);
    this._content = Content;
    this._time = Number(SendTime);
  }
}
