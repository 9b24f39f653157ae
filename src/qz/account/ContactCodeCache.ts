/*
 * Answers from the kept code while it has time left, and otherwise asks the server and stores the
 * reply.
 */
import { g_game } from "../../game/globals";
import type { ServiceFailure } from "../../net/NetClientCommon";
import { textOf } from "../../net/serviceReply";
import { perPage } from "../../shell";

const kept = perPage(() => ({ code: "", expiry: 0 }));

/** The last contact code, which is shown again for as long as it is valid. */
export class ContactCodeCache {
  static get secondsLeft(): number {
    return kept().expiry - g_game.GetServerTime();
  }

  static QueryOrGetCode(onCode: (code: string) => void, onFailure: ServiceFailure): void {
    const cache = kept();
    if (ContactCodeCache.secondsLeft >= 0) {
      onCode(cache.code);
      return;
    }
    g_game.net.QueryContactCode(({ lefttime, relcode }) => {
      // At server time 1000, a lefttime of 7200 sets the expiry to 8200. A missing or zero
      // lefttime leaves the old expiry.
      if (Number(lefttime)) cache.expiry = g_game.GetServerTime() + Number(lefttime);
      cache.code = textOf(relcode) || cache.code;
      onCode(cache.code);
    }, onFailure);
  }
}
