import type { HttpClientRequestFactoryDefault } from "../../net/HttpClientRequest";
import { NetClientHttp } from "../../net/NetClientHttp";
import type { NetClientSdk } from "../../net/NetClientSdk";
import { GameManager } from "./GameManager";

/** Holds the game server's HTTP client and the channel's login client. */
export class NetManager extends GameManager {
  /** Exists from the game login on. */
  protected _http?: NetClientHttp;
  private _loginsdk?: NetClientSdk;

  /** Exists once the configuration has loaded. */
  get loginsdk(): NetClientSdk | undefined {
    return this._loginsdk;
  }

  Initialize(): void {}

  Destroy(): void {
    this._http?.Close();
    this._loginsdk?.Destroy();
  }

  /** Sets the game server's address. Requests to an earlier address are abandoned. */
  protected _InitHttp(url: string, factory: HttpClientRequestFactoryDefault): void {
    this._http?.Close();
    this._http = new NetClientHttp(factory);
    this._http.defaultURL = url;
  }

  protected _SetupLoginSdk(client: NetClientSdk): void {
    this._loginsdk = client;
  }
}
