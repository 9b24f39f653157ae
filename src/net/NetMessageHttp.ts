import { NetMessage } from "./NetMessage";

export type HttpDataType = "arraybuffer" | "text";

/** A message sent by HTTP. A "post" carries the bytes of `Write` or the text of `WriteJson`. */
export class NetMessageHttp extends NetMessage {
  constructor(
    readonly sendDataType: HttpDataType,
    readonly recvDataType: HttpDataType,
    readonly method: "post" | "get",
  ) {
    super();
  }
}
