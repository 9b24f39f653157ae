import { strFromU8, strToU8 } from "fflate";
import { initiative } from "../initiative";
import { backend, type HttpResponse } from "./backend";
import { deliver } from "./deliver";
import { patience } from "./patience";

export interface HttpOptions {
  url: string;
  /** GET when left out. */
  method?: "GET" | "POST";
  headers?: Record<string, string>;
  /** A text is sent as UTF-8. */
  body?: Uint8Array | string;
  /** Milliseconds to wait awake without a byte of the reply. A long one may take longer in all. */
  timeout?: number;
}

export type HttpResult =
  | { ok: true; status: number; bytes: Uint8Array; text(): string }
  | { ok: false; status?: number; error: string };

const DEFAULT_TIMEOUT_MS = 10_000;

function resultOf(response: HttpResponse | undefined): HttpResult {
  if (!response) return { ok: false, error: "network error" };
  const { status, body } = response;
  if (status < 200 || status >= 300) return { ok: false, status, error: `HTTP ${status}` };
  return { ok: true, status, bytes: body, text: () => strFromU8(body) };
}

export const http = {
  /** `done` runs exactly once, within a frame. Any status outside 2xx is a failure. */
  send(options: HttpOptions, done: (result: HttpResult) => void): void {
    const { url, method = "GET", headers = {}, body, timeout = DEFAULT_TIMEOUT_MS } = options;
    const request = { url, method, headers, body: typeof body === "string" ? strToU8(body) : body };
    const answer = initiative.keep(done);
    let settled = false;
    const settle = (result: HttpResult) => {
      if (settled) return;
      settled = true;
      waiting.end();
      deliver(() => answer(result));
    };
    const waiting = patience(timeout, () => {
      settle({ ok: false, error: "timeout" });
      abandon();
    });
    const abandon = backend().send(
      request,
      (response) => settle(resultOf(response)),
      waiting.renew,
    );
  },
};
