import type { ServiceData } from "./serviceReply";

/** `data` is all the data in the platform centre's reply. */
export type LoginResult = (ok: boolean, zvuid?: string, zvsid?: string, data?: ServiceData) => void;

/** Holds the handler of one sign-in, and calls it at most once. */
export class LoginHandler {
  constructor(private _handler?: LoginResult) {}

  /** Replaces the handler. An earlier one that has not been called is dropped. */
  CreateLoginHandler(handler: LoginResult): void {
    this._handler = handler;
  }

  CallLoginHandlerSucc(zvuid: string, zvsid: string, data: ServiceData): void {
    this._Release()?.(true, zvuid, zvsid, data);
  }

  CallLoginHandlerFailed(): void {
    this._Release()?.(false);
  }

  private _Release(): LoginResult | undefined {
    const handler = this._handler;
    this._handler = undefined;
    return handler;
  }
}
