import {
  type HttpClientRequestBase,
  HttpClientRequestFactoryDefault,
  type RequestHandler,
  type RequestSettings,
} from "./HttpClientRequest";
import type { NetMessageHttp } from "./NetMessageHttp";

/** Sends requests in order, a limited number at a time. */
export class NetClientHttp {
  defaultURL = "";
  defaultTimeOut = 10_000;
  defaultConcurrency = 1;
  closed = false;

  private readonly _executing = new Set<HttpClientRequestBase>();
  private readonly _waiting: HttpClientRequestBase[] = [];
  private readonly _idle: HttpClientRequestBase[] = [];

  constructor(private readonly _factory = new HttpClientRequestFactoryDefault()) {}

  /** Nothing more is sent after this, and no handler runs. */
  Close(): void {
    this.closed = true;
    for (const request of this._executing) request.Leave();
  }

  /** Ends the pauses before retries, since the user now waits for the answers. */
  Hurry(): void {
    for (const request of this._executing) request.Hurry();
  }

  /**
   * Queues the message. Missing settings take the client's defaults. Throws, and queues nothing, if
   * the message can't be encoded.
   */
  send(message: NetMessageHttp, handler: RequestHandler, settings: Partial<RequestSettings>): void {
    const request = this._idle.pop() ?? this._factory.CreateHttpRequest(this);
    request.Setup(message, handler, {
      url: this.defaultURL,
      timeout: this.defaultTimeOut,
      ...settings,
    });
    this._waiting.push(request);
    this.__updateQueue();
  }

  __updateQueue(): void {
    const finished = [...this._executing].filter((it) => it.IsCompleted() || it.IsError());
    for (const request of finished) this._executing.delete(request);
    try {
      for (const request of finished) {
        request.ResponseCallback();
        request.Clear();
        this._idle.push(request);
      }
    } finally {
      // A handler that throws must not block the requests behind it.
      this._SendWaiting();
    }
  }

  private _SendWaiting(): void {
    while (!this.closed && this._executing.size < this.defaultConcurrency) {
      const request = this._waiting.shift();
      if (!request) return;
      this._executing.add(request);
      request.Send();
    }
  }
}
