import { NetClientCommon, type ServiceFailure, type ServiceSuccess } from "./NetClientCommon";
import { NetMessageSDK, type ServiceValue } from "./NetMessageSDK";
import { textOf } from "./serviceReply";

/**
 * The platform centre's services that expect the signed keys in the order of the data. Its others
 * expect them sorted.
 */
const UNSORTED_SERVICES = ["zvcenter.gameapi", "zvid.user.loginuid", "zvid.user.buildorder"];
const COUNTRY_NAME = "loginCountryName";

export enum EGameApiFunction {
  ServerList = 39,
  Country = 42,
  WeixinAppAuthorisation = 43,
  WeixinMiniSession = 56,
}

/** A call of the centre's general service, which tells its functions apart by number. */
export function gameApiMessage(
  id: EGameApiFunction,
  data: Record<string, ServiceValue> = {},
): NetMessageSDK {
  return new NetMessageSDK("/gameapi.aspx", "zvcenter.gameapi", { function: id, ...data });
}

/** The client of the platform centre, which knows the users of all channels. */
export class NetZvPlatform extends NetClientCommon {
  get gameID(): number {
    return this._settings.gameid;
  }

  get channelID(): number {
    return this._settings.channelid;
  }

  get cpidPlatform(): number {
    return this._settings.cpid;
  }

  get urlPlatform(): string {
    return this._settings.url;
  }

  get apiKeyPlatform(): string {
    return this._settings.key;
  }

  SendPlatform(
    message: NetMessageSDK,
    onSuccess: ServiceSuccess,
    onFailure?: ServiceFailure,
  ): void {
    if (!UNSORTED_SERVICES.includes(message.service)) message.sortKeys();
    this._Send("SendPlatform", message, onSuccess, onFailure);
  }

  /**
   * Gives the user's country as stored, or else as the centre names it: empty if the centre names
   * none, undefined on failure.
   */
  GetCountryName(done: (name: string | undefined) => void): void {
    const stored = this.GetItem(COUNTRY_NAME);
    if (stored) {
      done(stored);
      return;
    }
    this.SendPlatform(
      gameApiMessage(EGameApiFunction.Country),
      (data) => {
        const name = textOf(data.country);
        this.SetItem(COUNTRY_NAME, name);
        done(name);
      },
      () => done(undefined),
    );
  }
}
