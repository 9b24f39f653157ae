import { clock } from "../engine";
import { perPage } from "../shell";
import { STORAGE_KEY_PREFIX } from "../storage/Store";
import type { RequestHandler } from "./HttpClientRequest";
import { NetClientHttp } from "./NetClientHttp";
import { NetClientSigner } from "./NetClientSigner";
import type { NetContext } from "./NetContext";
import type { NetMessageSDK, RarAradudERConfig } from "./NetMessageSDK";
import {
  EServiceCode,
  readServiceReply,
  type ServiceData,
  type ServiceState,
} from "./serviceReply";

export type ServiceSuccess = (data: ServiceData) => void;
export type ServiceFailure = (state: ServiceState, data: ServiceData | undefined) => void;

export interface ServiceSettings extends RarAradudERConfig {
  /** The application key. */
  key: string;
  /** The base address. */
  url: string;
}

/** The items that this page has set. Another tab's account may have replaced them in the storage. */
const ownItems = perPage(() => new Map<string, string>());

/** The base class of the clients of the platform centre and of the account service. */
export class NetClientCommon {
  private readonly _http = new NetClientHttp();

  constructor(
    readonly context: NetContext,
    protected readonly _settings: ServiceSettings,
  ) {}

  /** Abandons all requests: no handler runs after this. */
  Destroy(): void {
    this._http.Close();
  }

  /** Empty when nothing is stored. */
  GetItem(name: string): string {
    return this.FindItem(name) ?? "";
  }

  /** Undefined when nothing has ever been stored. */
  FindItem(name: string): string | undefined {
    return ownItems().get(name) ?? this.context.storage.GetRawItem(STORAGE_KEY_PREFIX + name);
  }

  SetItem(name: string, text: string): void {
    ownItems().set(name, text);
    this.context.storage.SetRawItem(STORAGE_KEY_PREFIX + name, text);
  }

  GetCredential(name: string): string {
    return this.context.credentials.Get(STORAGE_KEY_PREFIX + name);
  }

  SetCredential(name: string, text: string, done?: (saved: boolean) => void): void {
    this.context.credentials.Set(STORAGE_KEY_PREFIX + name, text, done);
  }

  protected _Send(
    tag: string,
    message: NetMessageSDK,
    onSuccess: ServiceSuccess,
    onFailure?: ServiceFailure,
  ): void {
    // A sign-in that was waiting for a credential to be saved must not go on after a restart.
    if (this._http.closed) return;
    const { cpid, gameid, channelid, serverid, key, url } = this._settings;
    message.id = Math.floor(clock.now());
    message.game = { cpid, gameid, channelid, serverid };
    message.sign = new NetClientSigner(String(cpid), key);

    const mask = message.masked ? this.context.mask.OpenMask(`${tag} ${message.url}`) : undefined;
    const handler: RequestHandler = (request) => {
      const { state, data } = readServiceReply(request.Data());
      console.info(`${tag} ${message.url} code=${state.code} msg=${state.msg}`);
      this.context.mask.CloseMask(mask);
      if (state.code === EServiceCode.Success) onSuccess(data ?? {});
      else onFailure?.(state, data);
    };
    this._http.send(message, handler, { url: url + message.url, repeatFor: message.repeatFor });
  }
}
