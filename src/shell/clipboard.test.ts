import { expect, it, vi } from "vitest";
import { runFrames, startHeadless } from "../../tests/headless";
import { kolpWeb, nativeShell, plainWeb, quickGame, weixinMiniGame } from "../../tests/hosts";
import { copyToClipboard, setHost } from ".";

it.each([
  ["the plain page", plainWeb(), "42", 1],
  ["the native shell", nativeShell(), "42", 1],
  [
    "a native shell that cannot",
    nativeShell({ bridge: { CopyToClipboard: undefined } }),
    undefined,
    0,
  ],
  ["WeChat, which confirms by itself", weixinMiniGame(), "42", 0],
  ["a quick game", quickGame("xiaomi"), "42", 1],
  ["the host platform's page, before its bridge has loaded", kolpWeb(), "42", 1],
])("copies through %s", (_name, host, copied, confirmations) => {
  startHeadless();
  setHost(host);
  const done = vi.fn();
  copyToClipboard("42", done);
  runFrames();
  expect([host.page.clipboard, done.mock.calls.length]).toEqual([copied, confirmations]);
});
