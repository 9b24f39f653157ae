/*
 * Runs the game against fake hosts and a fake backend to check what it does when its own version
 * may be out of date. Five groups cover the forced update by channel and version code, the web
 * shell's download and install of changed files, its local files, page reloads on the web, and the
 * update managers of mini games. A test prepares the host first, starts the game up to some stage,
 * then changes what the backend offers and waits for a state, a box or a recorded host call. The
 * decisions mostly rest on comparing two version lists, which map a file's plain name to the name
 * it is stored under.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { describe, expect, it } from "vitest";
import { loader } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { EChannel } from "../../src/game/GameEnum";
import { md5Hex } from "../../src/net/digest";
import { EGameEvent } from "../../src/qz/QGameEvent";
import type { WebShellRuntime } from "../../src/shell";
import { env } from "../../src/utils/env";
import { CONTENT_DIR } from "../../tools/content/paths";
import { g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { type FakeHost, kolpWeb, nativeShell, quickGame, webShell, weixinMiniGame } from "../hosts";
import { FakeDisk } from "../hosts/FakeDisk";
import { expectBox } from "../support/expectBox";

const BASE = "https://updates.example/game/";
/**
 * Read from the real content folder, so the lists built on it below differ from the installed one
 * just in the entries a test overrides.
 */
const INSTALLED: Record<string, string> = JSON.parse(
  readFileSync(join(CONTENT_DIR, "version.json"), "utf8"),
);

/** Answers requests for these addresses, whatever their query. */
function offer(game: TestGame, documents: Record<string, unknown>): void {
  // The handler in place is taken out before it is replaced. Reading it inside the new function
  // would make that function call itself for addresses that aren't listed.
  const { server } = game.backend;
  game.backend.server = (request) => {
    const document = documents[request.url.replace(/\?.*/, "")];
    return document ? { status: 200, body: JSON.stringify(document) } : server?.(request);
  };
}

describe("the check for a forced update", () => {
  // Changes the host it is given, so it has to run before the game starts with that host.
  const on = (channel: EChannel, host: FakeHost) => {
    host.globals.yolt_force_channel = channel;
    return host;
  };

  // Waits for whichever comes first, a state or a box. A player who is stopped has a box and no
  // state, which is why the callers test for an undefined state.
  async function open(host: FakeHost): Promise<TestGame> {
    const game = await startGame({ host, stopAt: "page" });
    await game.until(() => game.state || game.box());
    return game;
  }

  // The limit is inclusive: on TapTap 1002 is stopped and 1003 plays. An empty code on Google Play
  // counts as too old, but text that isn't a number passes.
  it.each([
    ["lets any version play on the plain web", EChannel.Html5, "1", true],
    ["lets the oldest allowed version play on TouTiao", EChannel.ZvApp_Weixin_TouTiao, "570", true],
    ["stops a version that is too old on TapTap", EChannel.ZvApp_Weixin_TapTap, "1002", false],
    ["lets the oldest allowed version play on TapTap", EChannel.ZvApp_Weixin_TapTap, "1003", true],
    ["stops an app on Google Play that doesn't report its version", EChannel.Google, "", false],
    ["accepts a version on Google Play that isn't a number", EChannel.Google, "beta", true],
  ])("%s", async (_, channel, versionCode, passes) => {
    const game = await open(on(channel, webShell({ versionCode })));
    expect(game.state).toBe(passes ? "Launch" : undefined);
  });

  it("keeps asking the user to download the new version or quit", async () => {
    const game = await open(on(EChannel.ZvApp_Weixin_TapTap, webShell({ versionCode: "9" })));
    // Opening the download page doesn't close the matter: the box must still be there afterwards,
    // or the "cancel" below would have nothing to answer.
    await game.answer("ok");
    expect(game.host.callsOf("openURL")).toEqual([[`${env.downloadSites[0]}index-taptap.html`]]);
    expect(game.box()?.content).toContain("too old");
    expect(game.images("splash")).toContain("ui/login/title.png");
    await game.answer("cancel");
    expect(game.host.callsOf("quit")).toHaveLength(1);
    expect(game.state).toBeUndefined();
  });

  it("offers no quit button on iOS, and lets the user in if a native shell doesn't know its version", async () => {
    const game = await open(nativeShell({ system: "ios", versionCode: "569" }));
    expect(game.box()?.buttons).toEqual([TR("Forced_update_button_download")]);
    // Overrides the bridge function with undefined, so the shell has no way to tell its version
    // code. That case lets the user in, unlike the empty code on Google Play.
    const silent = nativeShell({ system: "ios", bridge: { GetAppPackageVersionCode: undefined } });
    expect((await open(silent)).state).toBe("Launch");
  });
});

describe("the web shell's updater", () => {
  const CHANGES = { "zvconfig.json": "zvconfig-2.json", "ui/new/a.png": "ui/new/a-1.png" };
  const SCRIPT = "assets/index-1.js";
  const pageWith = (script: string) =>
    `<link rel="icon" href="data:,"><script type="module" crossorigin src="./${script}"></script>`;

  // Prepares the two version lists and the disk, and stops the game at "Launch". The remote list
  // is the installed one plus `changes`, the local list is the installed one plus `local`. Callers
  // then await `finish`, after allowing the errors they expect.
  async function update(
    changes: Record<string, unknown>,
    { base = BASE, broken = "", local = {}, page = pageWith(SCRIPT) } = {},
  ) {
    const disk = Object.assign(new FakeDisk(), { broken });
    const remote = { ...INSTALLED, "assets/index.js": SCRIPT, ...changes };
    for (const name of Object.values(changes)) {
      // A failing download is staged by leaving the changed files off the server; the page itself
      // is still there. The other values of `broken` name a step of the disk.
      if (broken !== "download") disk.remote.set(base + name, `new ${name}`);
    }
    disk.remote.set(`${base}index.html`, page);
    disk.folders.add("documents/tmp_zipsrc");
    // Leftovers that must not get into a new package. They also show whether the updater touched
    // its folder at all.
    disk.files.set("documents/tmp_zipsrc/stale", "from an earlier attempt");
    const host = webShell({ appStrings: { html5_base_urlpath: base }, runtime: disk.runtime() });
    const game = await startGame({ host, stopAt: "Launch" });
    // Both lists name the same script, so the script isn't a difference by itself and a run
    // without changes has nothing to install.
    loader.setVersions({ ...INSTALLED, "assets/index.js": SCRIPT, ...local });
    offer(game, { "../manifest.json": { id: "hardwood" }, [`${base}version.json`]: remote });
    const steps: string[] = [];
    g_game.message.On(EGameEvent.LoginStepDesc, steps, (text) => steps.push(text));
    // Ends on any of three outcomes: the game moved on, an alert came up, or a restart was
    // requested. The tests then check which one it was.
    const finish = () =>
      game.until(() => game.state !== "Launch" || disk.alerts[0] || host.callsOf("restart")[0]);
    return { game, disk, remote, steps, finish };
  }

  it("starts the game without touching any folder if nothing has changed", async () => {
    const { game, disk, finish } = await update({});
    await finish();
    expect(game.state).toBe("Login");
    expect(disk.files.has("documents/tmp_zipsrc/stale")).toBe(true);
  });

  // Plain http is accepted here for the loopback address, while the http addresses further down
  // are refused.
  it.each([BASE, "http://127.0.0.1:8080/"])("installs the changed files from %s", async (base) => {
    // `old` gets a new name remotely, so its former file must be removed, and its odd characters
    // test the escaping in the XML. `gone` is missing from the remote list, and the expected
    // descriptor has no entry for it.
    const local = { old: `a"/><b & c'.png`, gone: "gone.png" };
    const { game, disk, remote, steps, finish } = await update(
      { ...CHANGES, old: "old-2.png" },
      { base, local },
    );
    await finish();
    // Splits the descriptor from the rest so that the remaining files can be compared exactly; the
    // stale file from the earlier attempt would make this fail.
    const [{ "update.xml": descriptor, ...files }] = disk.installed;
    expect(files).toEqual({
      "www/game/zvconfig-2.json": "new zvconfig-2.json",
      "www/game/ui/new/a-1.png": "new ui/new/a-1.png",
      "www/game/old-2.png": "new old-2.png",
      "www/game/index.html": pageWith(SCRIPT),
      "www/game/version.json": JSON.stringify(remote),
      "www/manifest.json": '{"id":"hardwood","version":{"name":"2.42","code":"42"}}',
    });
    expect(descriptor.split("\n").slice(1)).toEqual([
      '<update application="hardwood" base="2.41">',
      `<remove path="game/${INSTALLED["zvconfig.json"]}"/>`,
      '<remove path="game/a&#34;/&#62;&#60;b &#38; c&#39;.png"/>',
      "</update>",
    ]);
    // The page is fetched last, with the digest of the new list as its query, so a different list
    // gives a different address.
    expect(disk.downloads.at(-1)).toBe(`${base}index.html?${md5Hex(JSON.stringify(remote))}`);
    // Three changed files (zvconfig-2.json, a-1.png, old-2.png) and the page make four downloads.
    expect(steps.at(-1)).toBe(`[4/4] ${TR("Login_downloading")}`);
    expect([game.state, game.host.callsOf("restart").length]).toEqual(["Launch", 1]);
  });

  // "a-1.js" was the file of a.js and now belongs to b.js. Comparing a.js alone (a-1.js to a-2.js)
  // would remove it, although the same update installs a file of that name.
  it("deletes no old file that the new version still uses under another name", async () => {
    const { disk, finish } = await update(
      { "assets/a.js": "a-2.js", "assets/b.js": "a-1.js" },
      { local: { "assets/a.js": "a-1.js" } },
    );
    await finish();
    expect(disk.installed[0]).toMatchObject({ "www/game/a-1.js": "new a-1.js" });
    expect(disk.installed[0]["update.xml"]).not.toContain("remove");
  });

  // Whichever step fails, nothing counts as installed, one alert appears, and dismissing it leads
  // to a single restart.
  it.each(["download", "remove", "makeFolder", "move", "writeText", "compress", "install"])(
    "offers a restart when the updater's step '%s' fails",
    async (broken) => {
      const { game, disk, finish } = await update(CHANGES, { broken });
      game.allowErrors("Cannot ");
      await finish();
      expect(disk.installed).toEqual([]);
      expect(disk.alerts.map(({ text }) => text)).toEqual([TR("Login_download_fail_retry")]);
      disk.alerts[0].dismiss();
      expect(game.host.callsOf("restart")).toHaveLength(1);
    },
  );

  // The changed files download properly in both cases; only the page is wrong. It has to refer to
  // the script the list names, "assets/index-1.js", and neither page does.
  it.each([
    ["the page of a newer release", pageWith("assets/index-2.js")],
    ["a page that is not the game", "<h1>Sign in to the hotel's network</h1>"],
  ])("installs nothing if the server sends %s", async (_, page) => {
    const { game, disk, finish } = await update(CHANGES, { page });
    game.allowErrors("Cannot install the update");
    await finish();
    expect(disk.installed).toEqual([]);
    expect(disk.alerts.map(({ text }) => text)).toEqual([TR("Login_download_fail_retry")]);
  });

  // Two of these merely begin with "localhost": in one it is part of a longer host name, in the
  // other it is the user name before the "@". The update is skipped silently, with no alert and no
  // download.
  it.each([
    "http://updates.example/",
    "http://localhost.evil.example/",
    "http://localhost@evil.example/",
    "file:///sdcard/",
    "/updates/",
  ])("starts the installed version if the update address is insecure: %s", async (base) => {
    const { game, disk, finish } = await update(CHANGES, { base });
    await finish();
    expect(game.state).toBe("Login");
    expect(disk).toMatchObject({ alerts: [], downloads: [] });
  });

  // Names that climb out of the folder, start at the root, use backslashes, carry a scheme or
  // aren't strings. One such entry fails the whole check, so the alert is the one for checking,
  // not the one for downloading.
  it.each<unknown>([
    "../../manifest.json",
    "ui/../../escape.js",
    "/data/escape.js",
    "ui\\..\\escape.js",
    "file:///data/escape.js",
    { not: "a name" },
  ])("downloads no file with an unsafe path: %j", async (name) => {
    const { game, disk, finish } = await update({ script: name });
    game.allowErrors("Cannot check for an update");
    await finish();
    expect(disk.alerts.map(({ text }) => text)).toEqual([TR("Login_checking_update_fail")]);
    expect(disk.downloads).toEqual([]);
  });
});

describe("the web shell's local files", () => {
  const OLD_STORAGE = "file:///data/app/cache/localstorage/resources.example.txt";

  it("provide the earlier Android app's storage, which is imported only once", async () => {
    const android = { importClass: () => ({}), getFilesFolder: () => "/data/app/files" };
    const game = await startGame({ host: webShell({ runtime: { android } }), stopAt: "page" });
    // Offered after the page has loaded and before "Launch", the stretch in which the import
    // happens. The file lies in the cache folder beside the files folder that the runtime reports.
    offer(game, { [OLD_STORAGE]: { text: "kept", record: { time: 5 } } });
    await game.reachState("Launch");
    // Text is stored as it is, and other values as JSON.
    expect([game.backend.stored.get("text"), game.backend.stored.get("record")]).toEqual([
      "kept",
      '{"time":5}',
    ]);
    // A second import would put "kept" back over this value.
    game.backend.stored.set("text", "changed");
    await game.reload("Launch");
    expect(game.backend.stored.get("text")).toBe("changed");
  });

  it("are read through the shell's runtime on iOS", async () => {
    const disk = new FakeDisk();
    for (const entry of readdirSync(CONTENT_DIR, { recursive: true, withFileTypes: true })) {
      const path = join(entry.parentPath, entry.name);
      if (entry.isFile())
        disk.files.set(path.slice(CONTENT_DIR.length + 1), readFileSync(path, "latin1"));
    }
    const local: string[] = [];
    const net: WebShellRuntime["net"] = {
      send(request, done) {
        local.push(request.url);
        // `game` is declared further down, so this works only for requests sent after `startGame`
        // has returned.
        return game.backend.send(request, done);
      },
    };
    const runtime = { ...disk.runtime(), net };
    const host = webShell({ system: "ios", packageName: "com.vorasti.apporv", runtime });
    const game = await startGame({ host, stopAt: "page" });
    await game.reachState();
    // Nothing but data URLs may go through the backend's downloads: the content has to come from
    // the disk. The requests to the game's server still pass through the runtime's `net`.
    expect(game.backend.downloads.filter((url) => !url.startsWith("data:"))).toEqual([]);
    expect(local).toContain("/centre/gameapi.aspx");
  });
});

describe("a new version on the web", () => {
  // One extra entry is enough to make the served list differ from the installed one.
  const release = (game: TestGame) =>
    game.backend.files.set(
      "version.json",
      JSON.stringify({ ...INSTALLED, "new.json": "new.json" }),
    );
  const BETTING = "activity/pan_list/betting";

  it("is offered to a user whose next window can no longer be loaded, and he may decline", async () => {
    const game = await startGame();
    const { page } = game.host;
    await game.tap("gamescene_main2/btn_activity");
    // The same failed download has two meanings. While the version list is unchanged it is a
    // network problem and the former window stays open; after `release` it leads to the offer of
    // the new version.
    game.backend.dropped.add("scene/activity_bet.json");
    await game.tap(BETTING);
    await expectBox(game, TR("Network_disconnected_Tips1"));
    expect(game.openScreens()).toContain("UIActivityMain");

    release(game);
    // The count of reloads is still 0 at the second round, which proves that "cancel" didn't
    // reload and that the offer comes back on the next tap.
    for (const answer of ["cancel", "ok"] as const) {
      await game.tap(BETTING);
      expect([game.box()?.content, page.reloads]).toEqual([TR("loading_tip1"), 0]);
      await game.answer(answer);
    }
    await game.until(() => page.reloads);
    await game.reload();
  });

  it("is loaded without asking while the game starts", async () => {
    const game = await startGame({ stopAt: "page" });
    game.backend.dropped.add("fileconfig.json");
    // The release must come after the game has noticed the missing file, so that the failure is
    // what leads to the new version. No box is answered here.
    await game.until(() => loader.lacksFiles);
    release(game);
    await game.until(() => game.host.page.reloads);
    game.backend.dropped.clear();
    await game.reload();
  });

  it("is requested again if a reload brought back the old page and a download then fails", async () => {
    const game = await startGame({ stopAt: "page", allowErrors: [/zdb/i] });
    // Marks the page as the result of a reload while the list names another script: the reload
    // didn't bring the new version. The game still gets as far as the login window, and the failed
    // download after the tap brings up the box whose answer reloads again.
    game.host.page.isAnew = true;
    const list = { ...INSTALLED, "assets/index.js": "assets/index-2.js" };
    game.backend.files.set("version.json", JSON.stringify(list));
    game.backend.failDownloads("zdb/activity_login.bin");
    await game.until(() => game.isShown("login_zv/btn_ok"));
    await game.tap("login_zv/btn_ok");
    await game.until(() => game.box());
    await game.answer();
    await game.until(() => game.host.page.reloads);
    await game.reload("page");
  });

  it("isn't loaded when the game restarts in place", async () => {
    const game = await startGame();
    release(game);
    Application.Restart();
    await game.reachState();
    expect(game.host.page.reloads).toBe(0);
  });

  it("is loaded by \"Reconnect\" if the server's reply can't be read", async () => {
    const game = await startGame({ allowErrors: ["_OnGameHttpRespWrap"] });
    release(game);
    // Damages every reply until the faults are cleared below, which has to happen before the game
    // starts again. The heartbeat merely provides a request to spoil.
    game.standin.faults.decide = () => "cut";
    g_game.net.ReqHeartJump();
    await game.until(() => game.box());
    await game.answer();
    await game.until(() => game.host.page.reloads);
    game.standin.faults.clear();
    await game.reload();
  });

  it("waits for the connection before the page is reloaded", async () => {
    const game = await startGame({ host: kolpWeb() });
    // With every passage failing, the game must hold the reload back behind its mask for the whole
    // 40 seconds. Restoring the line is what lets it go ahead.
    game.backend.line = { delayMs: () => 0, passage: () => "fails" };
    Application.Restart();
    await game.wait(seconds(40));
    expect([game.host.page.reloads, game.masks()]).toEqual([0, ["loadPageAnew"]]);
    game.backend.line = undefined;
    await game.until(() => game.host.page.reloads);
    await game.reload("page");
  });
});

describe("a mini game's update check", () => {
  async function weixin() {
    const host = weixinMiniGame();
    // Holds the callbacks the game registers, so that a test can play the platform's part. A later
    // registration replaces the earlier one in this same object.
    const tell: { check?(result: { hasUpdate: boolean }): void; ready?(): void; failed?(): void } =
      {};
    const getUpdateManager = () => ({
      onCheckForUpdate: (check: typeof tell.check) => Object.assign(tell, { check }),
      onUpdateReady: (ready: () => void) => Object.assign(tell, { ready }),
      onUpdateFailed: (failed: () => void) => Object.assign(tell, { failed }),
      applyUpdate: host.recorder("applyUpdate"),
    });
    const exitMiniProgram = host.recorder("exit");
    // Has to be in place before the game starts. The wait below makes sure that `check` is
    // registered by the time a test calls it.
    host.globals.wx = { ...host.globals.wx, getUpdateManager, exitMiniProgram };
    const game = await startGame({ host, stopAt: "page" });
    await game.until(() => tell.check);
    return { game, tell };
  }

  it.each([
    ["ready", "loading_tip1", "applyUpdate"],
    ["failed", "loading_tip2", "exit"],
  ] as const)("on WeChat waits until the update is reported as %s", async (report, text, order) => {
    const { game, tell } = await weixin();
    tell.check?.({ hasUpdate: true });
    // Time passes without a report, and the game must still be waiting with its message before the
    // outcome is told.
    await game.wait(seconds(2));
    expect(game.texts()).toContain(TR("Login_new_version"));
    tell[report]?.();
    await expectBox(game, TR(text));
    expect([game.state, game.host.callsOf(order).length]).toEqual(["Launch", 1]);
  });

  it("ignores late answers to a check that began before a restart", async () => {
    const { game, tell } = await weixin();
    // A copy is needed because the restart registers new callbacks in `tell` itself. The wait
    // below compares the two to see when that has happened.
    const late = { ...tell };
    Application.Restart();
    await game.until(() => tell.check !== late.check);
    // If it were heeded, "no update" would let the game go on to "Login", and the late `ready`
    // would bring up a box. Only the answer to the new check may do so.
    late.check?.({ hasUpdate: false });
    late.ready?.();
    await game.wait(seconds(2));
    expect([game.state, game.box()]).toEqual(["Launch", undefined]);
    tell.check?.({ hasUpdate: false });
    await game.reachState("Login");
  });

  // `report` is both the value handed to the game and the expected number of calls: 0 gives none,
  // 1 gives one.
  it.each([
    ["ignores an update on Vivo that is not ready", 0],
    ["applies an update on Vivo that is ready", 1],
  ])("%s", async (_, report) => {
    const host = quickGame("vivo");
    const applyUpdate = host.recorder("applyUpdate");
    // Reports at once, during the registration itself, so the game has to cope with an answer that
    // comes before the call returns.
    host.globals.qg = { ...host.globals.qg, applyUpdate, onUpdateReady: (tell) => tell(report) };
    const game = await startGame({ host, stopAt: "Launch" });
    await game.until(() => game.box() || game.state === "Login");
    if (game.box()) await game.answer();
    expect(host.callsOf("applyUpdate")).toHaveLength(report);
  });
});
