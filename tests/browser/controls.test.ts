import type { Browser, Page } from "playwright-core";
import sharp from "sharp";
import { afterAll, afterEach, beforeAll, describe, expect, it } from "vitest";
import { launchBrowser } from "../../tools/browser";
import { bundlePage } from "../../tools/client";
import { type RunningServer, serve } from "../../tools/serve";
import type { Probe } from "./controls/page";
import { DESKTOP, drag, type Hand, PHONE, tap, waitFrames, watchForErrors } from "./hands";

declare const probe: Probe;

const PAGE_FOLDER = ".cache/controls-page";

let browser: Browser;
let server: RunningServer;

beforeAll(async () => {
  await bundlePage("tests/browser/controls", PAGE_FOLDER);
  [browser, server] = await Promise.all([launchBrowser(), serve({ pageFolder: PAGE_FOLDER })]);
});

afterAll(() => Promise.all([browser?.close(), server?.close()]));

describe.each([DESKTOP, PHONE])("the engine with $name", (setup) => {
  let page: Page;
  let hand: Hand;
  let errors: string[];

  const at = async (path: string, x = 0.5, y = 0.5) => {
    await page.waitForFunction((it) => probe.canTap(it.path, it), { path, x, y });
    return page.evaluate((it) => probe.locate(it.path, it), { path, x, y });
  };
  const read = (path: string, property: string) =>
    page.evaluate((it) => probe.read(it.path, it.property), { path, property });
  const shown = (path: string, property: string) => expect.poll(() => read(path, property));
  const tapOn = async (path: string) => tap(hand, await at(path));
  const takeClicks = () => page.evaluate(() => probe.clicks.splice(0));
  const takeCarried = () => page.evaluate(() => probe.carried.splice(0));
  const lifted = () => page.waitForFunction(() => probe.carried.includes("lift"));
  const framesDrawn = () => page.evaluate(() => probe.framesDrawn());
  const pixels = async () => {
    await waitFrames(page, 3);
    const picture = await page.locator("canvas").screenshot();
    return sharp(picture).removeAlpha().raw().toBuffer();
  };
  /** Redrawing may change the edge pixels of a text or a round corner slightly. */
  const looksLike = async (before: Buffer) =>
    (await pixels()).every((value, at) => Math.abs(value - before[at]) <= 4);
  const swipeUp = async (path: string) => {
    await drag(hand, await at(path, 0.5, 0.9), await at(path, 0.5, 0.1));
    await shown(path, "scrollBar.moving").toBe(false);
  };
  const openPage = async () => {
    await page.goto(server.url);
    await page.waitForFunction(() => "probe" in window && !probe.isLoading());
    await waitFrames(page, 2);
  };

  beforeAll(async () => {
    page = await browser.newPage(setup.context);
    errors = watchForErrors(page);
    hand = await setup.hand(page);
    await openPage();
  });

  afterEach(() => expect(errors.splice(0)).toEqual([]));
  afterAll(() => page.close());

  it("fills a phone, and stands upright in the middle of a wide window", async () => {
    const box = await page.locator("canvas").boundingBox();
    const expected =
      setup === PHONE ? { x: 0, width: 390, height: 844 } : { x: 495, width: 450, height: 800 };
    expect(box).toMatchObject(expected);
  });

  it("clicks a listening control unless it is disabled, covered or left before the release", async () => {
    for (const path of ["button", "disabled", "covered", "image", "label"]) await tapOn(path);
    await drag(hand, await at("button"), await at("label"));
    expect(await takeClicks()).toEqual(["button", "image", "label"]);
  });

  it("shows a press until the release, and then plays its sound to the end", async () => {
    const idle = await page.screenshot();
    await hand.down(await at("toggle"));
    await waitFrames(page, 2);
    expect(idle.equals(await page.screenshot())).toBe(false);
    await hand.up();
    await shown("toggle", "pressed").toBe(false);
    await shown("toggle", "selected").toBe(true);
    await expect.poll(() => page.evaluate(() => probe.hasSoundEnded())).toBe(true);
  });

  it("resumes the sound with the next touch after a phone call has suspended it", async () => {
    const soundState = () => page.evaluate(() => Howler.ctx.state);
    await page.evaluate(() => Howler.ctx.suspend());
    await tapOn("label");
    await expect.poll(soundState).toBe("running");
    await takeClicks();
  });

  it("selects in a tab bar, a radio group and a drop-down", async () => {
    for (const path of ["tab/item1", "radio/item2", "combo", "/dropdown/list/item1"])
      await tapOn(path);
    await shown("tab", "selectedIndex").toBe(1);
    await shown("radio", "selectedIndex").toBe(2);
    await shown("combo", "label").toBe("B");
    await shown("combo", "isOpen").toBe(false);
  });

  it("drags a slider, which fills a progress bar", async () => {
    await drag(hand, await at("slider/thumb"), await at("slider", 0.7));
    await shown("slider", "value").toBe(7);
    await shown("progress/bar", "width").toBe(224);
  });

  it("types into native text fields, Chinese included, up to a limit", async () => {
    await tapOn("input");
    await page.keyboard.type("Club");
    await page.keyboard.insertText("篮球队");
    await tapOn("password");
    expect(await page.locator("input:focus").getAttribute("type")).toBe("password");
    await page.keyboard.type("secret\n");
    await shown("input", "text").toBe("Club篮球");
    await shown("password", "text").toBe("secret");
    expect(await page.locator("input").count()).toBe(0);
  });

  it("keeps a word that is still being composed when the player taps elsewhere", async () => {
    await tapOn("input");
    await page.keyboard.press("ControlOrMeta+A");
    const session = await page.context().newCDPSession(page);
    const compose = (text: string) =>
      session.send("Input.imeSetComposition", { text, selectionStart: 1, selectionEnd: 1 });
    await compose("lan qiu dui");
    expect(await page.locator("input").inputValue()).toBe("lan qiu dui");
    await compose("篮球队");
    await tapOn("button");
    expect(await takeClicks()).toEqual(["button"]);
    await shown("input", "text").toBe("篮球队");
  });

  it("scrolls a panel without clicking what was dragged", async () => {
    await swipeUp("panel");
    expect(await read("panel", "scrollBar.value")).toBeGreaterThan(280);
    expect(await takeClicks()).toEqual([]);
  });

  it("scrolls a long list with only a few cells, and selects the row that is tapped", async () => {
    await swipeUp("list");
    const first = Number(await read("list", "startIndex"));
    expect(first).toBeGreaterThan(2);
    expect(await read("list", "cells.length")).toBeLessThan(8);
    await tapOn("list/item2");
    await shown("list", "selectedIndex").toBe(first + 2);
    await shown("list/item2", "label").toBe(`Row ${first + 2}`);
  });

  it("lets a drag scroll the nested list that runs in its direction", async () => {
    await drag(hand, await at("nested/item1", 0.9), await at("nested/item1", 0.1));
    await shown("nested/item1", "scrollBar.moving").toBe(false);
    expect(await read("nested/item1", "scrollBar.value")).toBeGreaterThan(200);
    expect(await read("nested", "scrollBar.value")).toBe(0);
    await swipeUp("nested");
    expect(await read("nested", "scrollBar.value")).toBeGreaterThan(280);
  });

  it("picks up a held card, which then neither scrolls its panel nor clicks", async () => {
    await drag(hand, await at("shelf/card", 0.5, 0.9), await at("shelf/card", 0.5, 0.1), lifted);
    await expect.poll(takeCarried).toEqual(["lift", "drop"]);
    expect(await read("shelf", "scrollBar.value")).toBe(0);
    await drag(hand, await at("shelf/card"), await at("basket"), lifted);
    await expect.poll(takeCarried).toEqual(["lift", "basket", "drop"]);
  });

  if (setup === PHONE) {
    it("cancels the drag of a held card when the system ends the touch", async () => {
      const session = await page.context().newCDPSession(page);
      const touchPoints = [await at("shelf/card")];
      await session.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints });
      await lifted();
      await session.send("Input.dispatchTouchEvent", { type: "touchCancel", touchPoints: [] });
      await page.waitForFunction(() => probe.carried.length > 1);
      expect(await takeCarried()).toEqual(["lift", "cancel"]);
    });

    it("leaves a drop-down open that was opened by a double tap", async () => {
      const combo = await at("combo");
      await Promise.all([hand.down(combo), hand.up(), hand.down(combo), hand.up()]);
      await shown("combo", "isOpen").toBe(true);
      await waitFrames(page, 5);
      await shown("combo", "isOpen").toBe(true);
      await tapOn("/dropdown/list/item1");
      await shown("combo", "isOpen").toBe(false);
    });

    it.each([
      ["two thumbs that overlap", 0, ["button", "label"]],
      ["a finger while another rests on the glass", 800, ["label"]],
    ])("follows %s", async (_, restMs, expected) => {
      const session = await page.context().newCDPSession(page);
      const first = { id: 0, ...(await at("button")) };
      const second = { id: 1, ...(await at("label")) };
      const touch = (type: "touchStart" | "touchEnd", ...touchPoints: (typeof first)[]) =>
        session.send("Input.dispatchTouchEvent", { type, touchPoints });
      await touch("touchStart", first);
      await page.waitForTimeout(restMs);
      await touch("touchStart", first, second);
      await touch("touchEnd", second);
      await touch("touchEnd");
      await expect.poll(takeClicks).toEqual(expected);
    });
  }

  if (setup === DESKTOP) {
    it("scrolls by the wheel", async () => {
      const before = Number(await read("list", "scrollBar.value"));
      await hand.move(await at("list"));
      await page.mouse.wheel(0, 100);
      await shown("list", "scrollBar.value").toBeCloseTo(before + 160);
    });
  }

  it("reuses its masks and blur, as PixiJS never frees them", async () => {
    const before = await pixels();
    await page.evaluate(() => probe.blink());
    const made = await page.evaluate(() => probe.blink());
    expect(made).toEqual({ textureSource: 0, uniform: 0, graphicsContext: 0, batcher: 0 });
    expect(await looksLike(before)).toBe(true);
  });

  it("draws with shaders that every device takes", async () => {
    await page.evaluate(() => probe.blink());
    const varyings = await page.evaluate(() => probe.mostVaryings());
    expect(varyings).toBeGreaterThan(2);
    expect(varyings).toBeLessThanOrEqual(8);
  });

  it("reuses the texture space of old texts without leaving a trace of them", async () => {
    const before = await pixels();
    await page.evaluate(() => probe.showManyTexts());
    expect(await page.evaluate(() => probe.showManyTexts())).toBeLessThanOrEqual(1);
    expect(await looksLike(before)).toBe(true);
  });

  it("paints a text deep in a panel once it is scrolled to", async () => {
    await page.evaluate(() => probe.scrollPanelTo(500));
    await page.evaluate(() => probe.blink());
    const withoutText = await pixels();
    await page.evaluate(() => probe.scrollPanelTo(1700));
    expect(await looksLike(withoutText)).toBe(false);
  });

  it("greys all the boxes, pictures and texts below a node, and colours them again", async () => {
    const colorful = (rgb: Buffer) =>
      rgb.filter((red, at) => at % 3 === 0 && Math.abs(rgb[at + 1] - red) > 20).length;
    const before = await pixels();
    expect(colorful(before)).toBeGreaterThan(1000);
    await page.evaluate(() => probe.setGray(true));
    expect(colorful(await pixels())).toBe(0);
    await page.evaluate(() => probe.setGray(false));
    expect(await looksLike(before)).toBe(true);
  });

  it("draws nothing while idle, and the same picture after losing its context", async () => {
    const [picture, frames] = [await pixels(), await framesDrawn()];
    await waitFrames(page, 30);
    expect(await framesDrawn()).toBe(frames);

    await page.evaluate(() => probe.loseContext());
    expect(await looksLike(picture)).toBe(false);
    await page.evaluate(() => probe.restoreContext());
    await expect.poll(() => looksLike(picture)).toBe(true);
  });

  it("draws many textures correctly in a panel created after a lost WebGL context", async () => {
    await openPage();
    await page.evaluate(() => probe.showManyBoxes());
    const picture = await pixels();

    await openPage();
    await page.evaluate(() => probe.loseContext());
    await waitFrames(page, 3);
    await page.evaluate(() => probe.restoreContext());
    await page.waitForFunction(() => !probe.isContextLost());
    await page.evaluate(() => probe.showManyBoxes());
    expect(await looksLike(picture)).toBe(true);
  });
});
