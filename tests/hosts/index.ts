/*
 * Gathers the hosts that tests run against, passes on their factories, and adds a plain page and a
 * table for tests that loop over hosts. The table holds functions and not hosts, so each case
 * builds a new one with its own page, globals and recorded calls.
 */
import { env } from "../../src/utils/env";
import { FakeHost } from "./FakeHost";
import type { System } from "./FakePage";
import { kolpWeb } from "./kolpWeb";
import { quickGame, weixinMiniGame } from "./miniGames";
import { nativeShell } from "./nativeShell";
import { webShell } from "./webShell";

export { later } from "./later";
export { FakeHost, kolpWeb, nativeShell, quickGame, webShell, weixinMiniGame };

/** A page without a shell, opened with the access code. */
export function plainWeb(system: System = "android"): FakeHost {
  const host = new FakeHost(system);
  // `setQuery` replaces the whole query, so a test that sets its own must include this key again.
  host.page.setQuery({ zvkey: env.accessCode });
  return host;
}

/** One of each host, for what must hold on all of them. */
export const EVERY_HOST: Record<string, () => FakeHost> = {
  "plain web page": plainWeb,
  "native Android shell": nativeShell,
  "native iOS shell": () => nativeShell({ system: "ios" }),
  "Android web shell": webShell,
  "iOS web shell": () => webShell({ system: "ios" }),
  "WeChat mini game": weixinMiniGame,
  "Xiaomi quick game": () => quickGame("xiaomi"),
  "Vivo quick game": () => quickGame("vivo"),
  "Oppo quick game": () => quickGame("oppo"),
  "host platform on Android": kolpWeb,
  "host platform on iOS": () => kolpWeb({ system: "ios" }),
};
