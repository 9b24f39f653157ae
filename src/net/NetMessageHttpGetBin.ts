import { NetMessageHttp } from "./NetMessageHttp";

/** The download of a binary file. */
export class NetMessageHttpGetBin extends NetMessageHttp {
  constructor() {
    super("text", "arraybuffer", "get");
  }

  override WriteJson(): string {
    return "";
  }
}
