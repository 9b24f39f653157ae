import { expect, it, vi } from "vitest";
import { runFrames, startHeadless } from "../../tests/headless";
import { kolpWeb, nativeShell, plainWeb, quickGame, weixinMiniGame } from "../../tests/hosts";
import { copyToClipboard, setHost } from ".";

it.each([
  ["the plain page copies a text and confirms it", plainWeb(), "42", 1],
  ["the native shell copies a text and confirms it", nativeShell(), "42", 1],
  [
    "a native shell that cannot copy a text does not claim to have copied it",
    nativeShell({ bridge: { CopyToClipboard: undefined } }),
    undefined,
    0,
  ],
  [
    "WeChat copies a text and shows its own confirmation, so the game adds none",
    weixinMiniGame(),
    "42",
    0,
  ],
  ["a quick game copies a text and confirms it", quickGame("xiaomi"), "42", 1],
  [
    "the host platform's page copies a text and confirms it even before its bridge has loaded",
    kolpWeb(),
    "42",
    1,
  ],
])("%s", (_name, host, copied, confirmations) => {
  startHeadless();
  setHost(host);
  const done = vi.fn();
  copyToClipboard("42", done);
  runFrames();
  expect([host.page.clipboard, done.mock.calls.length]).toEqual([copied, confirmations]);
});
