import { strFromU8, strToU8 } from "fflate";
import { clock } from "../clock";
import { backend, type HttpRequest, type HttpResponse } from "./backend";
import { deliver } from "./deliver";
import { patience } from "./patience";
import { Retrier } from "./Retrier";

export interface HttpOptions {
  url: string;
  headers?: Record<string, string>;
  /** Makes the request a POST. A text is sent as UTF-8. */
  body?: Uint8Array | string;
  /**
   * How long to wait for the next bytes of the reply, in milliseconds, not counting the device's
   * sleep. A long reply may take longer in all.
   */
  timeout?: number;
  /**
   * How long to retry without an answer, in milliseconds; no retries if left out. A server that
   * answers with errors is retried for a few seconds at most.
   */
  repeatFor?: number;
  /** From this time on, in milliseconds since the epoch, the request isn't sent any more. */
  expiresAt?: number;
  /** Called as bytes of the reply arrive, unless it is an error page. */
  onBytes?(): void;
}

export type HttpResult =
  | { ok: true; status: number; bytes: Uint8Array; text(): string }
  | { ok: false; status?: number; error: string };

const DEFAULT_TIMEOUT_MS = 10_000;
/** From this status on, a gateway answers because the server itself is unavailable. */
const FIRST_ABSENCE_STATUS = 502;
/** How long to retry a server that answers with errors: it seldom recovers soon. */
const ERRORS_BORNE_MS = 5000;

function resultOf(response: HttpResponse | undefined): HttpResult {
  if (!response) return { ok: false, error: "network error" };
  const { status, body } = response;
  if (status < 200 || status >= 300) return { ok: false, status, error: `HTTP ${status}` };
  return { ok: true, status, bytes: body, text: () => strFromU8(body) };
}

/** A request with its retries. Only one attempt is under way at a time. */
export class Exchange {
  private readonly retrier = new Retrier(() => this.send());
  /** Gives up the attempt under way. */
  private stop?: () => void;
  private errorsSince?: number;

  constructor(
    private readonly request: HttpRequest,
    private readonly options: HttpOptions,
    private readonly done: (result: HttpResult) => void,
  ) {
    this.send();
  }

  /** Ends the pause before the next retry, since the user now waits for the answer. */
  hurry(): void {
    if (!this.stop) this.retrier.hurry();
  }

  /** Ignores any answer from now on. The server may still receive what has been sent. */
  leave(): void {
    this.retrier.end();
    this.stop = undefined;
  }

  private send(): void {
    this.stop?.();
    const { timeout = DEFAULT_TIMEOUT_MS, repeatFor, expiresAt = Infinity, onBytes } = this.options;
    if (clock.now() >= expiresAt) {
      this.finish({ ok: false, error: "expired" });
      return;
    }
    let cancel = () => {};
    const stop = () => {
      this.stop = undefined;
      waiting.end();
      cancel();
    };
    const end = (result: HttpResult) => {
      if (this.stop !== stop) return;
      stop();
      this.conclude(result);
    };
    const giveUp = () => end({ ok: false, error: "timeout" });
    const waiting = patience(timeout, giveUp);
    this.stop = stop;
    if (repeatFor) this.retrier.repeatWhenOnline();
    cancel = backend().send(
      this.request,
      (response) => end(resultOf(response)),
      () => {
        waiting.renew();
        onBytes?.();
      },
    );
  }

  private conclude(result: HttpResult): void {
    const isError = !result.ok && result.status && result.status < FIRST_ABSENCE_STATUS;
    if (isError) this.errorsSince ??= clock.awake;
    else this.errorsSince = undefined;
    const isHopeless = clock.awake - (this.errorsSince ?? clock.awake) >= ERRORS_BORNE_MS;
    const { repeatFor = 0 } = this.options;
    if (!result.ok && !isHopeless && this.retrier.tryAgain(repeatFor)) return;
    this.finish(result);
  }

  private finish(result: HttpResult): void {
    this.leave();
    deliver(() => this.done(result));
  }
}

export const http = {
  /**
   * Calls `done` exactly once, at the end of a frame, unless `leave` ends the request first. Any
   * status outside 2xx is a failure.
   */
  send(options: HttpOptions, done: (result: HttpResult) => void): Exchange {
    const { url, headers = {} } = options;
    const body = typeof options.body === "string" ? strToU8(options.body) : options.body;
    const method = body ? "POST" : "GET";
    return new Exchange({ url, method, headers, body }, options, done);
  },
};
