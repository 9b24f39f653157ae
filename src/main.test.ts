import { beforeEach, describe, expect, it, vi } from "vitest";
import { runFor, runFrames, startHeadless } from "../tests/headless";
import { startHeadlessDisplay } from "../tests/headless/display";
import {
  EVERY_HOST,
  type FakeHost,
  kolpWeb,
  nativeShell,
  plainWeb,
  quickGame,
  weixinMiniGame,
} from "../tests/hosts";
import { clock, loader, stage } from "./engine";
import { Application } from "./game/Application";
import { Splash } from "./game/Splash";
import { main } from "./main";
import { setHost } from "./shell";
import { env } from "./utils/env";

function prepare(host: FakeHost) {
  const backend = startHeadless();
  startHeadlessDisplay();
  setHost(host);
  return backend;
}

/** Runs the start-up until the application has its game, and gives the time that this took. */
function runStartUp(): number {
  const began = clock.now();
  main();
  while (!Application.Game() && clock.now() - began < 10_000) runFrames();
  expect(Application.Game()).toBeDefined();
  return clock.now() - began;
}

beforeEach(() => {
  vi.spyOn(console, "debug").mockImplementation(() => {});
});

describe("start-up", () => {
  it.each(Object.entries(EVERY_HOST))("launches the game on every host: %s", (name, createHost) => {
    const backend = prepare(createHost());
    runStartUp();
    const fetchesAfresh = /web page|host platform/.test(name);
    expect(backend.downloads[0]).toMatch(
      fetchesAfresh ? /^version\.json\?\d+$/ : /^version\.json$/,
    );
    expect(backend.fonts).toHaveLength(3);
  });

  it("retries downloading the file lists until it succeeds, but carries on without a font that fails to load", () => {
    const backend = prepare(plainWeb());
    backend.failDownloads("version.json", 1);
    backend.failDownloads("fileconfig.json", 2);
    backend.failDownloads("font/barlow-700.woff2");
    expect(Math.floor(runStartUp() / 1000)).toBe(4);
  });

  it("asks for a missing file list every second, however long it is missing", () => {
    const backend = prepare(plainWeb());
    backend.dropped.add("version.json");
    main();
    runFor(60_000);
    expect(backend.downloads.length).toBeGreaterThan(50);
  });

  it.each([
    [
      "the Vivo folder of the resource server in a Vivo quick game",
      quickGame("vivo"),
      undefined,
      `${env.resourceHost}qzh5/vivo_1/`,
    ],
    [
      "Oppo's own server in an Oppo quick game",
      quickGame("oppo"),
      undefined,
      env.oppoResourceServer,
    ],
    [
      "the address in the global variable yolt_force_baseurl, if it is set",
      quickGame("vivo"),
      "https://mirror.example/",
      "https://mirror.example/",
    ],
    ["the page's own folder on the plain web page", plainWeb(), undefined, ""],
  ])("loads files from %s", (_, host, forced, expected) => {
    host.globals.yolt_force_baseurl = forced;
    prepare(host);
    runStartUp();
    expect(loader.basePath).toBe(expected);
  });

  it("reloads an outdated page once, and if it stays outdated, loads the files of its old version", () => {
    const files = {
      "version.json": '{"assets/index.js":"assets/index-2.js"}',
      "https://game.example/assets/index-1.json": '{"fileconfig.json":"old.json"}',
    };
    const start = (isAnew: boolean) => {
      const host = plainWeb();
      Object.assign(host.page, { script: "https://game.example/assets/index-1.js", isAnew });
      const backend = prepare(host);
      for (const [path, content] of Object.entries(files)) backend.files.set(path, content);
      main();
      runFor(1000);
      return { reloads: host.page.reloads, backend };
    };
    const first = start(false);
    expect(first.reloads).toBe(1);
    expect(first.backend.downloads).toHaveLength(1);
    const second = start(true);
    expect(second.reloads).toBe(0);
    expect(second.backend.downloads).toEqual(expect.arrayContaining(["old.json"]));
  });

  it("hides a mini game's share menu, and tells the game when the user leaves the app and comes back", () => {
    const host = weixinMiniGame();
    prepare(host);
    runStartUp();
    const events: string[] = [];
    for (const type of ["blur", "zvpause", "focus", "zvresume"])
      stage.on(type, events, () => events.push(type));
    host.hide();
    host.show();
    expect(events).toEqual(["blur", "zvpause", "focus", "zvresume"]);
    expect(host.callsOf("hideShareMenu")).toHaveLength(1);
  });

  it("on the host platform, disables the back button, closes the share menu and fits the background to the window", () => {
    const host = kolpWeb();
    prepare(host);
    runStartUp();
    runFrames();
    expect(host.page.historyHeld).toBe(true);
    expect(host.callsOf("closeShare")).toHaveLength(1);
    const background = stage.getChildByName("orv_bg");
    expect(background?.texture).toBe(loader.getTexture("ui/bg_h5.png") ?? "loaded");
    stage.setWindowSize({ width: 720, height: 1600, clientWidth: 360, clientHeight: 800 });
    expect(background?.texture).toBe(loader.getTexture("ui/main/bg_h5_2.png") ?? "loaded");
  });

  it.each([
    [
      "shows a splash screen if the Huawei shell has the function GetHWOwnedPurchases",
      () => {},
      true,
    ],
    [
      "shows no splash screen if the Huawei shell lacks the function GetHWOwnedPurchases",
      undefined,
      false,
    ],
  ])("%s", (_, GetHWOwnedPurchases, shown) => {
    prepare(
      nativeShell({ packageName: "com.vorasti.orv.huawei", bridge: { GetHWOwnedPurchases } }),
    );
    runStartUp();
    expect(stage.getChildByName("splash") !== undefined).toBe(shown);
  });
});

it.each([
  [1000, 2000],
  [5000, 20],
])(
  "a splash screen shows for at least 3 seconds: if told to close after %i ms, it disappears %i ms later",
  (shownFor, left) => {
    prepare(plainWeb()).files.set("shell/splash.json", '{"type":"Scene","images":[]}');
    Splash.Start(() => {});
    runFrames();
    runFor(shownFor);
    const done = vi.fn();
    Splash.Stop(done);
    runFor(left - 20);
    expect(stage.children).toHaveLength(1);
    expect(done).not.toHaveBeenCalled();
    runFrames();
    expect(stage.children).toHaveLength(0);
    expect(done).toHaveBeenCalledTimes(1);
  },
);
