import { NetClientCommon, type ServiceFailure, type ServiceSuccess } from "./NetClientCommon";
import type { NetMessageSDK } from "./NetMessageSDK";

/** The client of the account service, for the channels that have no sign-in of their own. */
export class NetZvSdk extends NetClientCommon {
  get serverID(): number {
    return this._settings.serverid;
  }

  get cpidSDK(): number {
    return this._settings.cpid;
  }

  get urlSDK(): string {
    return this._settings.url;
  }

  get apiKeySDK(): string {
    return this._settings.key;
  }

  /**
   * Signs the message's data in the current order of its keys. Callers must call `sortKeys` first
   * if their service needs that.
   */
  SendSDK(message: NetMessageSDK, onSuccess: ServiceSuccess, onFailure?: ServiceFailure): void {
    message.deviceid = this.context.deviceId;
    this._Send("SendSDK", message, onSuccess, onFailure);
  }
}
