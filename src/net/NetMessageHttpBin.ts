import { C2SMessage } from "../proto/msgprotoclass_qz";
import { writeFrame } from "./frame";
import type { NetClientMessageBuffer } from "./NetClient";
import { NetMessageHttp } from "./NetMessageHttp";

/** One game request in its frame. */
export class NetMessageHttpBin extends NetMessageHttp {
  static override CheckMessageType = true;

  constructor(private readonly _request: C2SMessage) {
    super("arraybuffer", "arraybuffer", "post");
  }

  /** Throws, with nothing written, when a field of the request does not fit its kind. */
  override Write(buffer: NetClientMessageBuffer): boolean {
    C2SMessage.CheckMessageType = NetMessageHttpBin.CheckMessageType;
    buffer.writeUint8Array(writeFrame(this._request.Command, this._request));
    return true;
  }
}
