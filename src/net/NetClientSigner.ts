import { md5Hex } from "./digest";

/** Signs the JSON requests of one service. */
export class NetClientSigner {
  constructor(
    /** The client id, as text. */
    public head: string,
    /** The application key. */
    public key: string,
  ) {}

  sign(data: Readonly<Record<string, unknown>>, keys: readonly string[]): string {
    const pairs = keys.map((key) => `${key}=${data[key]}`);
    return md5Hex(this.head + pairs.join("") + this.key);
  }
}
