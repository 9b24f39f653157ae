import { strFromU8, strToU8 } from "fflate";

const ONE_BYTE_PER_CHARACTER = true;

/** Standard base64 with padding. Decoding a text that is not base64 throws. */
export class CBase64Tool {
  static encode(bytes: Uint8Array): string {
    return btoa(strFromU8(bytes, ONE_BYTE_PER_CHARACTER));
  }

  static decode(text: string): Uint8Array {
    return strToU8(atob(text), ONE_BYTE_PER_CHARACTER);
  }

  /** Reads the decoded bytes as UTF-8. */
  static decodeToStr(text: string): string {
    return strFromU8(CBase64Tool.decode(text));
  }
}
