import type { NetClientSigner } from "./NetClientSigner";
import { NetMessageHttp } from "./NetMessageHttp";

export type ServiceValue = string | number;

/** The block that tells a service who is asking. */
export interface RarAradudERConfig {
  cpid: number;
  gameid: number;
  channelid: number;
  serverid: number;
}

/** A signed JSON request to the platform centre or the account service. */
export class NetMessageSDK extends NetMessageHttp {
  // The client fills these four as it sends.
  id = 0;
  game?: RarAradudERConfig;
  sign?: NetClientSigner;
  deviceid?: string;
  /** Whether the player waits for the reply. */
  masked = true;
  /** For how long it is repeated while nobody answers, in milliseconds. The client's own time when left out. */
  repeatFor?: number;

  private readonly _data: Record<string, ServiceValue> = {};
  private readonly _signedKeys: string[] = [];

  /** The keys of `data` are signed in the order in which they are written. */
  constructor(
    /** The path behind the client's base address. */
    readonly url: string,
    readonly service: string,
    data: Record<string, ServiceValue> = {},
  ) {
    super("text", "text", "post");
    for (const [key, value] of Object.entries(data)) this.setData(key, value);
  }

  /** An unsigned value travels but stays outside the signature. A key keeps its first place. */
  setData(key: string, value: ServiceValue, unsigned = false): void {
    if (!unsigned && !(key in this._data)) this._signedKeys.push(key);
    this._data[key] = value;
  }

  getData(): Readonly<Record<string, ServiceValue>>;
  getData(key: string): ServiceValue | undefined;
  getData(key?: string): unknown {
    return key === undefined ? this._data : this._data[key];
  }

  sortKeys(): void {
    this._signedKeys.sort();
  }

  override WriteJson(): string {
    const { id, service, _data: data, game, deviceid } = this;
    const sign = this.sign?.sign(data, this._signedKeys);
    return JSON.stringify({ id, service, data, game, sign, deviceid });
  }
}
