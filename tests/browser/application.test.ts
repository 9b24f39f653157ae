import { setTimeout } from "node:timers/promises";
import type { Browser } from "playwright-core";
import { afterAll, beforeAll, expect, it } from "vitest";
import { createStandin } from "../../standin";
import { launchBrowser } from "../../tools/browser";
import { type RunningServer, serve } from "../../tools/serve";
import type { Client } from "./game/page";
import { GAME_PAGE } from "./globalSetup";
import { PHONE, tap, waitFrames, watchForErrors } from "./hands";

/**
 * Exists only in the page, so it can be used only within functions that Playwright runs there.
 * Those functions can't see the test's variables and get them as arguments.
 */
declare const client: Client;

/** How long these sounds last without the silence that is in every MP3 file. */
const CLICK_SECONDS = 0.09;
const HOME_MUSIC_SECONDS = 40;

let browser: Browser;
let server: RunningServer;

beforeAll(async () => {
  const standin = createStandin();
  [browser, server] = await Promise.all([
    launchBrowser(),
    serve({ pageFolder: GAME_PAGE, standin }),
  ]);
});

// The question marks matter if the setup fails before it has assigned both.
afterAll(() => Promise.all([browser?.close(), server?.close()]));

it("the game shows its message boxes without faults, switches to Chinese, and restarts without reloading the page", async () => {
  const page = await browser.newPage(PHONE.context);
  const errors = watchForErrors(page);
  const hand = await PHONE.hand(page);
  const tapOn = async (path: string) => {
    await page.waitForFunction((it) => client.canTap(it), path);
    await tap(hand, await page.evaluate((it) => client.locate(it), path));
  };
  const signIn = async () => {
    await tapOn("login_zv/btn_ok");
    await page.waitForFunction(() => client.state() === "Main");
  };
  // Waits until no waiting mask is open and ten more frames have passed, so that the picture shows
  // a settled screen. Any fault or overflow fails the test before the picture is taken.
  const photograph = async (name: string) => {
    await page.waitForFunction(() => !client.game().waitting_mask.openTags.length);
    await waitFrames(page, 10);
    expect(await page.evaluate(() => [...client.faults(), ...client.overflowing()])).toEqual([]);
    await page.screenshot({ path: `artifacts/application/${name}.png` });
  };
  await page.goto(server.url);
  await page.waitForFunction(() => "client" in window);
  await signIn();

  await page.evaluate(() => {
    client.game().MessageBoxAward({ gold: 250_000, diamond: 30, physical_strength: 5 });
    client.Application.MessageTip("Lineup saved");
  });
  await photograph("award");
  await tapOn("messagebox_ok/btn_ok");

  await page.evaluate(() => {
    const rules = "A bid holds its gold until somebody outbids it or the auction ends. ";
    client.Application.MessageBox3Btn("Bidding", rules.repeat(4), "Bid", undefined, "Rules");
  });
  await photograph("three-buttons");
  await tapOn("messagebox_3buttons/btn_cancel");

  await page.evaluate(() => {
    const { Application } = client;
    client.game().language.SetupLanguage("CN");
    client.game().setting.SetLanguageKey("CN");
    // Looked up only after the language was switched, so the box appears in Chinese.
    const text = Application.Text("Network_disconnected_Tips1");
    Application.MessageBoxSystemOk("", text, undefined, Application.Restart);
  });
  await photograph("system");
  expect(await page.evaluate(() => client.box()?.buttons)).toEqual(["确定"]);

  // Each load of a document sets a new time origin, so an equal value after the restart proves
  // that the page was not reloaded.
  const loadedAt = await page.evaluate(() => performance.timeOrigin);
  await tapOn("messagebox_ok/btn_ok");
  await signIn();
  expect(await page.evaluate(() => performance.timeOrigin)).toBe(loadedAt);
  expect(await page.evaluate(() => client.game().language.CurrentLanguage())).toBe("CN");
  expect(errors).toEqual([]);
});

it.each(["EN", "CN"])(
  "a user's account survives a reload of the page, with its password stored encrypted (language: %s)",
  async (language) => {
    const page = await browser.newPage(PHONE.context);
    const errors = watchForErrors(page);
    const hand = await PHONE.hand(page);
    await page.addInitScript(
      (it) => localStorage.setItem("RarAradudER_LanguageType", it),
      language,
    );
    // Runs at every load before the page's own scripts, so it sees each database that the page
    // opens, and starts each visit with an empty list.
    await page.addInitScript(() => {
      const { open } = IDBFactory.prototype;
      const opened: IDBOpenDBRequest[] = [];
      IDBFactory.prototype.open = function (...args) {
        const request = open.apply(this, args);
        opened.push(request);
        return request;
      };
      Object.assign(window, { opened });
    });
    const visit = async (picture: string) => {
      await page.goto(server.url);
      await page.waitForFunction(() => "client" in window && client.canTap("login_zv/btn_ok"));
      await waitFrames(page, 20);
      expect(await page.evaluate(() => [...client.faults(), ...client.overflowing()])).toEqual([]);
      await page.screenshot({ path: `artifacts/application/${picture}-${language}.png` });
      // As Safari does while the page is in the background.
      await page.evaluate(() => {
        const { opened } = window as unknown as { opened: IDBOpenDBRequest[] };
        // Reading `result` throws while a request is still pending, so this has to wait until the
        // login screen is up. The login that follows must work although the connections are
        // closed.
        for (const { result } of opened) result.close();
      });
      await tap(hand, await page.evaluate(() => client.locate("login_zv/btn_ok")));
      await page.waitForFunction(() => client.state() === "Main" && !client.isBusy());
      return page.evaluate(() => {
        const { zvuid, own_account } = client.game().net;
        return { zvuid, password: own_account?.password };
      });
    };

    const first = await visit("newcomer");
    expect(await visit("returning")).toEqual(first);
    // Without this option, the state would hold only cookies and local storage.
    const stored = await page.context().storageState({ indexedDB: true });
    // Shows that a password was stored at all. Otherwise the next check would pass on an empty
    // storage.
    expect(JSON.stringify(stored)).toContain("RarAradudER_password");
    expect(JSON.stringify(stored)).not.toContain(first.password);
    expect(errors).toEqual([]);
  },
);

it("sounds begin at once, fade when stopped, rest while the page is hidden, and are left out if their file comes too late", async () => {
  const page = await browser.newPage(PHONE.context);
  const hand = await PHONE.hand(page);
  const tapOn = async (path: string) => {
    await page.waitForFunction((it) => "client" in window && client.canTap(it), path);
    await tap(hand, await page.evaluate((it) => client.locate(it), path));
  };
  await page.addInitScript(() => {
    const { start, stop } = AudioBufferSourceNode.prototype;
    const played: (AudioBuffer | null)[] = [];
    const stopTimes: number[] = [];
    AudioBufferSourceNode.prototype.start = function (...args) {
      played.push(this.buffer);
      start.apply(this, args);
    };
    AudioBufferSourceNode.prototype.stop = function (at = 0) {
      stopTimes.push(at);
      stop.call(this, at);
    };
    Object.assign(window, { played, stopTimes });
  });
  // A buffer has no name, so a sound is recognised by its duration, to within a millisecond.
  const timesPlayed = (seconds: number) =>
    page.evaluate((length) => {
      const { played } = window as unknown as { played: AudioBuffer[] };
      return played.filter(({ duration }) => Math.abs(duration - length) < 0.001).length;
    }, seconds);
  const click = "**/sound/button*";
  // Listening starts before the page is opened, or the response could be missed.
  const download = page.waitForResponse(click);
  // With the click sound held back by 1.5 seconds, the tap on the login button comes before its
  // file.
  await page.route(click, (route) => setTimeout(1500).then(() => route.continue()));

  await page.goto(server.url);
  await tapOn("login_zv/btn_ok");
  await (await download).finished();
  await page.waitForFunction(() => client.state() === "Main");
  await waitFrames(page, 30);
  // The file has arrived by now, but the tap that wanted it is long past, so it must stay silent.
  expect(await timesPlayed(CLICK_SECONDS)).toBe(0);
  await tapOn("gamescene_main1/btn_setting");
  await expect.poll(() => timesPlayed(CLICK_SECONDS)).toBe(1);
  await expect.poll(() => timesPlayed(HOME_MUSIC_SECONDS)).toBe(1);

  const setHidden = (value: boolean) =>
    page.evaluate((hidden) => {
      // `hidden` is normally read-only. The property that covers it has to be configurable, or the
      // next call could not change its value.
      Object.defineProperty(document, "hidden", { value: hidden, configurable: true });
      document.dispatchEvent(new Event("visibilitychange"));
      return Howler.ctx.state;
    }, value);
  await expect.poll(() => setHidden(true)).toBe("suspended");
  await page.evaluate(() => client.game().tools.PlayClickSound());
  await expect.poll(() => setHidden(false)).toBe("running");
  // Counted after the sound has resumed, so a click that was merely put off would show up as a
  // second one.
  expect(await timesPlayed(CLICK_SECONDS)).toBe(1);
  const stopTimes = await page.evaluate(() => {
    client.game().match_audios.Start();
    return (window as unknown as { stopTimes: number[] }).stopTimes;
  });
  // The time 0 would break the music off at once.
  expect(stopTimes).toEqual([expect.toSatisfy((time) => time > 0)]);
});
