import { type Exchange, type HttpOptions, type HttpResult, http } from "../engine";
import { NetClientMessageBuffer } from "./NetClient";
import type { NetClientHttp } from "./NetClientHttp";
import type { NetMessageHttp } from "./NetMessageHttp";

export enum EHttpRequestState {
  Error = 1,
  Completed = 2,
  Idle = 3,
}

export type RequestSettings = Omit<HttpOptions, "body">;

/** Receives a finished request. It is reused afterwards, so take what you need before returning. */
export type RequestHandler = (request: HttpClientRequestBase) => void;

/** One HTTP request, reused from its client's pool. */
export abstract class HttpClientRequestBase {
  private _state = EHttpRequestState.Idle;
  private _options: HttpOptions = { url: "" };
  private _wantsText = false;
  private _handler?: RequestHandler;
  private _exchange?: Exchange;
  private _result?: HttpResult;

  constructor(private readonly _client: NetClientHttp) {}

  /** Encodes the body now, so that every repeat sends the same bytes. */
  Setup(message: NetMessageHttp, handler: RequestHandler, settings: RequestSettings): void {
    const body = message.method === "post" ? this.Encode(message) : undefined;
    this._options = { ...settings, body };
    this._wantsText = message.recvDataType === "text";
    this._handler = handler;
  }

  Send(): void {
    this._exchange = http.send(this._options, (result) => this._OnResult(result));
  }

  /** Ends the pause before the next retry. */
  Hurry(): void {
    this._exchange?.hurry();
  }

  /** Ignores any answer from now on, so the handler never runs. */
  Leave(): void {
    this._handler = undefined;
    this._exchange?.leave();
  }

  IsCompleted(): boolean {
    return this._state === EHttpRequestState.Completed;
  }

  IsError(): boolean {
    return this._state === EHttpRequestState.Error;
  }

  /** The reply's body, in the form that the message asked for. */
  Data(): Uint8Array | string | undefined {
    if (!this._result?.ok) return undefined;
    return this._wantsText ? this._result.text() : this._result.bytes;
  }

  Error(): string | undefined {
    return this._result?.ok === false ? this._result.error : undefined;
  }

  ResponseCallback(): void {
    const handler = this._handler;
    this._handler = undefined;
    handler?.(this);
  }

  Clear(): void {
    this._state = EHttpRequestState.Idle;
    this._result = undefined;
  }

  protected abstract Encode(message: NetMessageHttp): Uint8Array | string;

  private _OnResult(result: HttpResult): void {
    this._result = result;
    this._state = result.ok ? EHttpRequestState.Completed : EHttpRequestState.Error;
    this._client.__updateQueue();
  }
}

export class HttpClientRequestDefault extends HttpClientRequestBase {
  private readonly _buffer = new NetClientMessageBuffer();

  protected Encode(message: NetMessageHttp): Uint8Array | string {
    if (message.sendDataType === "text") return message.WriteJson();
    this._buffer.setup();
    message.Write(this._buffer);
    return this._buffer.buffer.bytes.slice();
  }
}

export class HttpClientRequestFactoryDefault {
  CreateHttpRequest(client: NetClientHttp): HttpClientRequestBase {
    return new HttpClientRequestDefault(client);
  }
}
