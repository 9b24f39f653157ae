import type { Message } from "../../../proto/msgprotoclass_qz";
import { CContact } from "./CContact";

export interface SavedMessage {
  sender: string;
  receiver: string;
  content: string;
  time: number;
}

/** One chat message. */
export class CMessage {
  readonly sender = new CContact();
  readonly receiver = new CContact();
  protected _content = "";
  protected _time = 0;

  get content(): string {
    return this._content;
  }

  /** 0 until the server has accepted the message. */
  get time(): number {
    return this._time;
  }

  /** The club at the other end, whichever way the message went. */
  get other_party(): CContact {
    return this.sender.is_self ? this.receiver : this.sender;
  }

  UpdateFromMsg(record: Message): void {
    this.sender.UpdateFromMsg(record.Sender);
    this.receiver.UpdateFromMsg(record.Receiver);
    this._content = record.Content;
    this._time = record.SendTime;
  }

  /** A saved message has only the ids of the two clubs. */
  InitFromLocal(saved: SavedMessage | undefined): void {
    if (!saved) return;
    this.sender.id = saved.sender;
    this.receiver.id = saved.receiver;
    this._content = saved.content;
    this._time = saved.time;
  }

  FillToProto(record: Message): void {
    this.sender.FillToProto(record.Sender);
    this.receiver.FillToProto(record.Receiver);
    record.Content = this.content;
    record.SendTime = this.time;
  }

  PackSendMessage(text: string): void {
    this._content = text;
    this._time = 0;
  }

  GetSaveData(): SavedMessage {
    const { sender, receiver, content, time } = this;
    return { sender: sender.id, receiver: receiver.id, content, time };
  }
}
