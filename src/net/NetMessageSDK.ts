import type { NetClientSigner } from "./NetClientSigner";
import { NetMessageHttp } from "./NetMessageHttp";

export type ServiceValue = string | number;

/** The block that tells a service which game is asking. */
export interface RarAradudERConfig {
  cpid: number;
  gameid: number;
  channelid: number;
  serverid: number;
}

/** A signed JSON request to the platform centre or the account service. */
export class NetMessageSDK extends NetMessageHttp {
  // Filled in by the client that sends the message. Only the account service's client sets
  // `deviceid`.
  id = 0;
  game?: RarAradudERConfig;
  sign?: NetClientSigner;
  deviceid?: string;
  /** Whether the user waits for the reply. */
  masked = true;
  /** How long to retry without an answer, in milliseconds. */
  repeatFor = 15_000;

  private readonly _data: Record<string, ServiceValue> = {};
  private readonly _signedKeys: string[] = [];

  /** The values of `data` are signed in the given order or, after `sortKeys`, sorted by key. */
  constructor(
    /** The path, relative to the client's base address. */
    readonly url: string,
    readonly service: string,
    data: Record<string, ServiceValue> = {},
  ) {
    super("text", "text", "post");
    for (const [key, value] of Object.entries(data)) this.setData(key, value);
  }

  /** The signature leaves out unsigned values. A key that is set again keeps its place. */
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
