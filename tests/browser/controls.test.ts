/*
 * Tries the engine's controls and drawing on a small page of its own, which is bundled first and
 * then served. The whole suite runs twice, once by mouse and once by touch. Within a run the tests
 * share one page and go in order, so scroll positions, typed texts and shown nodes carry over
 * until `openPage` loads the page anew. The page records clicks and carried cards in arrays, which
 * the tests empty as they read them, and drawing is mostly judged by comparing screenshots.
 */
import type { Browser, Page } from "playwright-core";
import sharp from "sharp";
import { afterAll, afterEach, beforeAll, describe, expect, it } from "vitest";
import type { NodeData } from "../../src/engine";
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

describe.each([DESKTOP, PHONE])("the engine, controlled by $name", (setup) => {
  let page: Page;
  let hand: Hand;
  let errors: string[];

  // `x` and `y` are fractions of the control's width and height, so the defaults give its centre.
  // Waits until that very point can be tapped before it is located.
  const at = async (path: string, x = 0.5, y = 0.5) => {
    await page.waitForFunction((it) => probe.canTap(it.path, it), { path, x, y });
    return page.evaluate((it) => probe.locate(it.path, it), { path, x, y });
  };
  const read = (path: string, property: string) =>
    page.evaluate((it) => probe.read(it.path, it.property), { path, property });
  const shown = (path: string, property: string) => expect.poll(() => read(path, property));
  const tapOn = async (path: string) => tap(hand, await at(path));
  // Empties the record as it reads it, so each check sees only what came since the last one. A
  // test that taps for another purpose has to call this too, or its clicks would turn up in a
  // later test.
  const takeClicks = () => page.evaluate(() => probe.clicks.splice(0));
  const takeCarried = () => page.evaluate(() => probe.carried.splice(0));
  const lifted = () => page.waitForFunction(() => probe.carried.includes("lift"));
  const framesDrawn = () => page.evaluate(() => probe.framesDrawn());
  const photograph = async () => {
    await waitFrames(page, 3);
    const picture = await page.locator("canvas").screenshot();
    // Three bytes per pixel, red, green and blue, which the colour checks below count on.
    return sharp(picture).removeAlpha().raw().toBuffer();
  };
  /** On a busy machine, the first picture may still show an earlier frame. */
  const pixels = async () => {
    let picture = await photograph();
    // Ends only when two pictures in a row are identical, so it can't be used while something on
    // the screen keeps moving.
    for (;;) {
      const next = await photograph();
      if (next.equals(picture)) return next;
      picture = next;
    }
  };
  /** Redrawing may change the edge pixels of a text or a round corner slightly. */
  const looksLike = async (before: Buffer) =>
    (await pixels()).every((value, at) => Math.abs(value - before[at]) <= 4);
  const show = async (nodes: NodeData[]) => {
    await page.evaluate((it) => probe.show(it), nodes);
    await page.waitForFunction(() => !probe.isLoading());
    return pixels();
  };
  const swipeUp = async (path: string) => {
    await drag(hand, await at(path, 0.5, 0.9), await at(path, 0.5, 0.1));
    // The content may glide on after the release, and its position can be checked only once it
    // rests.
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

  // Emptying the list blames an error on the test in which it occurred, and not on those after it.
  afterEach(() => expect(errors.splice(0)).toEqual([]));
  afterAll(() => page.close());

  it("draws the game over the whole screen of a phone, but upright in the middle of a wide window", async () => {
    const box = await page.locator("canvas").boundingBox();
    // In a wide window the game has a shape of 9 to 16, so a height of 800 gives a width of 450.
    const expected =
      setup === PHONE ? { x: 0, width: 390, height: 844 } : { x: 495, width: 450, height: 800 };
    expect(box).toMatchObject(expected);
  });

  it("reports a click on a control unless it is disabled or covered, or the pointer leaves it before the release", async () => {
    for (const path of ["button", "disabled", "covered", "image", "label"]) await tapOn(path);
    // Pressed on one control and released on another, so neither is clicked a second time.
    await drag(hand, await at("button"), await at("label"));
    expect(await takeClicks()).toEqual(["button", "image", "label"]);
  });

  it("draws a button as pressed until the release, and then plays the whole click sound", async () => {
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

  it("selects the tapped item of a tab bar, a radio group and a drop-down", async () => {
    for (const path of ["tab/item1", "radio/item2", "combo", "/dropdown/list/item1"])
      await tapOn(path);
    await shown("tab", "selectedIndex").toBe(1);
    await shown("radio", "selectedIndex").toBe(2);
    await shown("combo", "label").toBe("B");
    await shown("combo", "isOpen").toBe(false);
  });

  it("lets the user drag a slider, and draws a progress bar in proportion to its value", async () => {
    await drag(hand, await at("slider/thumb"), await at("slider", 0.7));
    await shown("slider", "value").toBe(7);
    await shown("progress/bar", "width").toBe(224);
  });

  it("accepts typed text, also in Chinese, up to a text field's length limit", async () => {
    await tapOn("input");
    await page.keyboard.type("Club");
    await page.keyboard.insertText("篮球队");
    await tapOn("password");
    expect(await page.locator("input:focus").getAttribute("type")).toBe("password");
    await page.keyboard.type("secret\n");
    // The four letters and three characters make seven, and the field keeps six. A Chinese
    // character counts as one, like a letter.
    await shown("input", "text").toBe("Club篮球");
    await shown("password", "text").toBe("secret");
    expect(await page.locator("input").count()).toBe(0);
  });

  it("keeps a Chinese word that is still being composed when the user taps elsewhere", async () => {
    await tapOn("input");
    await page.keyboard.press("ControlOrMeta+A");
    const session = await page.context().newCDPSession(page);
    const compose = (text: string) =>
      session.send("Input.imeSetComposition", { text, selectionStart: 1, selectionEnd: 1 });
    await compose("lan qiu dui");
    // These eleven characters are over the field's limit of six, which must not cut a word that is
    // still being composed. The control's own text changes only when the composition is over.
    expect(await page.locator("input").inputValue()).toBe("lan qiu dui");
    expect(await read("input", "text")).not.toContain("lan");
    await compose("篮球队");
    await tapOn("button");
    expect(await takeClicks()).toEqual(["button"]);
    await shown("input", "text").toBe("篮球队");
  });

  it("lets the user type his next message at once, unless a phone's keyboard would cover the screen again", async () => {
    await page.evaluate(() => probe.refocus());
    // Focus would bring up a phone's keyboard, so there the field stays without it.
    expect(await page.locator("input:focus").count()).toBe(setup === PHONE ? 0 : 1);
    await tapOn("image");
    await takeClicks();
  });

  it("scrolls a panel by dragging, without clicking the control under the finger or mouse", async () => {
    await swipeUp("panel");
    expect(await read("panel", "scrollBar.value")).toBeGreaterThan(280);
    expect(await takeClicks()).toEqual([]);
  });

  it("scrolls a list of 500 rows with fewer than 8 cells, and selects the row that is tapped", async () => {
    await swipeUp("list");
    const first = Number(await read("list", "startIndex"));
    expect(first).toBeGreaterThan(2);
    expect(await read("list", "cells.length")).toBeLessThan(8);
    await tapOn("list/item2");
    // Cells are reused for other rows as the list scrolls, so a cell's row is its number plus
    // `startIndex`: with 5 as the first row, `item2` shows row 7.
    await shown("list", "selectedIndex").toBe(first + 2);
    await shown("list/item2", "label").toBe(`Row ${first + 2}`);
  });

  it("scrolls whichever of two nested lists runs in the direction of the drag", async () => {
    // The inner list runs sideways and the outer one downwards, so each drag may move only one of
    // them.
    await drag(hand, await at("nested/item1", 0.9), await at("nested/item1", 0.1));
    await shown("nested/item1", "scrollBar.moving").toBe(false);
    expect(await read("nested/item1", "scrollBar.value")).toBeGreaterThan(200);
    expect(await read("nested", "scrollBar.value")).toBe(0);
    await swipeUp("nested");
    expect(await read("nested", "scrollBar.value")).toBeGreaterThan(280);
  });

  it("lets the user drag a card after holding it, without scrolling its panel or clicking it", async () => {
    // `lifted` makes the drag wait until the card has been picked up, since a drag that moves at
    // once scrolls a panel.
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
      // Waits for the second entry before the record is emptied, so that both are read together.
      await page.waitForFunction(() => probe.carried.length > 1);
      expect(await takeCarried()).toEqual(["lift", "cancel"]);
    });

    it("keeps a drop-down open after a double tap on it", async () => {
      const combo = await at("combo");
      // Sent without waiting for each other, so that the taps are close enough for a double tap.
      await Promise.all([hand.down(combo), hand.up(), hand.down(combo), hand.up()]);
      await shown("combo", "isOpen").toBe(true);
      await waitFrames(page, 5);
      await shown("combo", "isOpen").toBe(true);
      await tapOn("/dropdown/list/item1");
      await shown("combo", "isOpen").toBe(false);
    });

    it.each([
      [
        "both controls when two fingers tap them at almost the same time",
        0,
        0,
        ["button", "label"],
      ],
      ["only the tapped control while another finger rests on the screen", 800, 0, ["label"]],
      ["nothing in a pinch, even if one of the two fingers keeps still", 0, 20, []],
    ])("clicks %s", async (_, restMs, spread, expected) => {
      const session = await page.context().newCDPSession(page);
      const first = { id: 0, ...(await at("button")) };
      const second = { id: 1, ...(await at("label")) };
      // A tap has to be short, however slow the machine is.
      let timestamp = Date.now() / 1000;
      const touch = (
        type: `touch${"Start" | "Move" | "End"}`,
        ...touchPoints: (typeof first)[]
      ) => {
        // Each event comes 10 ms after the last by its own timestamp. If nothing rests or moves,
        // the second finger is down for 10 ms and the first for 30.
        timestamp += 0.01;
        return session.send("Input.dispatchTouchEvent", { type, touchPoints, timestamp });
      };
      await touch("touchStart", first);
      await page.waitForTimeout(restMs);
      // The rest has to be in the timestamps too. With 800 ms the first finger is down for 0.83
      // seconds, too long for a tap.
      timestamp += restMs / 1000;
      await touch("touchStart", first, second);
      second.y += spread;
      if (spread > 0) await touch("touchMove", first, second);
      // Lists the fingers that remain, so this lifts the second one and the next call the first.
      await touch("touchEnd", first);
      await touch("touchEnd");
      await waitFrames(page, 2);
      expect(await takeClicks()).toEqual(expected);
    });
  }

  if (setup === DESKTOP) {
    it("scrolls a list by the mouse wheel, but not by a sideways swipe on a trackpad", async () => {
      const before = Number(await read("list", "scrollBar.value"));
      await hand.move(await at("list"));
      await page.mouse.wheel(100, 0);
      await page.mouse.wheel(0, 100);
      // The list measures in the game's units, of which 1.6 make a pixel here: 100 pixels of the
      // wheel give 160. The sideways turn must add nothing.
      await shown("list", "scrollBar.value").toBeCloseTo(before + 160);
    });
  }

  it("creates no new graphics objects when a screen is blurred, hidden and shown a second time", async () => {
    const before = await pixels();
    await page.evaluate(() => probe.blink());
    // The first round may still create what is missing, so only the second is measured.
    const made = await page.evaluate(() => probe.blink());
    expect(made).toEqual({ textureSource: 0, uniform: 0, graphicsContext: 0, batcher: 0 });
    expect(await looksLike(before)).toBe(true);
  });

  it("uses only shaders that are simple enough for every device", async () => {
    await page.evaluate(() => probe.blink());
    const varyings = await page.evaluate(() => probe.mostVaryings());
    expect(varyings).toBeGreaterThan(2);
    expect(varyings).toBeLessThanOrEqual(8);
  });

  it("reuses the texture space of removed texts, and leaves no trace of them on the screen", async () => {
    const before = await pixels();
    await page.evaluate(() => probe.showManyTexts());
    // The second round has to get by with the space that the first one's texts left behind.
    expect(await page.evaluate(() => probe.showManyTexts())).toBeLessThanOrEqual(1);
    expect(await looksLike(before)).toBe(true);
  });

  it("draws a text far down in a panel once the panel is scrolled there", async () => {
    await page.evaluate(() => probe.scrollPanelTo(500));
    await page.evaluate(() => probe.blink());
    const withoutText = await pixels();
    await page.evaluate(() => probe.scrollPanelTo(1700));
    expect(await looksLike(withoutText)).toBe(false);
  });

  it("turns everything inside a node grey, and back to its colours", async () => {
    // Counts the pixels whose green differs from their red by more than 20. A pixel of 200, 150,
    // 90 counts, and a grey one of 120, 120, 120 doesn't.
    const colorful = (rgb: Buffer) =>
      rgb.filter((red, at) => at % 3 === 0 && Math.abs(rgb[at + 1] - red) > 20).length;
    const before = await pixels();
    // Without colours at the start, the count of 0 below would prove nothing.
    expect(colorful(before)).toBeGreaterThan(1000);
    await page.evaluate(() => probe.setGray(true));
    expect(colorful(await pixels())).toBe(0);
    await page.evaluate(() => probe.setGray(false));
    expect(await looksLike(before)).toBe(true);
  });

  it("draws no frames while nothing changes, and restores the picture after a lost WebGL context", async () => {
    // The frames are counted after `pixels` has seen the screen at rest, so a late frame from
    // earlier changes doesn't spoil the count.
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
    // The reference comes from a fresh page with its context intact. The page is then opened
    // again, so that the boxes are first created after the loss.
    const picture = await pixels();

    await openPage();
    await page.evaluate(() => probe.loseContext());
    await waitFrames(page, 3);
    await page.evaluate(() => probe.restoreContext());
    await page.waitForFunction(() => !probe.isContextLost());
    await page.evaluate(() => probe.showManyBoxes());
    expect(await looksLike(picture)).toBe(true);
  });

  it("draws a text as sharply as before once the box behind it is gone", async () => {
    const place = { name: "text", x: 16.3, y: 16.3 };
    const label = { type: "Label", props: { ...place, text: "Reward: 115K", fontSize: 24 } };
    const alone = await show([label]);
    // The text is drawn once over a white box and then without it, and has to match a text that
    // never had one.
    await show([{ ...label, props: { ...label.props, fill: "#FFFFFF" } }]);
    await page.evaluate(() => probe.change("/shown/text", { fill: undefined }));
    expect(await looksLike(alone)).toBe(true);
  });

  if (setup === DESKTOP) {
    it("draws every line that is thinner than a pixel, but none whose length is 0", async () => {
      const line = (y: number, width: number) => ({
        type: "Sprite",
        props: { x: 16, y, width, height: 1, fill: "#000000" },
      });
      // A line of 80 units is 50 pixels long and 0.625 pixels high. Each of the 40 has to fill one
      // full row of black pixels, which makes 2000, and the line without length adds none. A black
      // pixel has three zero bytes, hence the division by 3.
      const rows = Array.from({ length: 40 }, (_, index) => line(16 + index * 21, 80));
      const picture = await show([...rows, line(1000, 0)]);
      expect(picture.filter((value) => value === 0).length / 3).toBe(40 * 50);
    });

    it("draws small pictures without the colours of their neighbours in the atlas", async () => {
      const greyStars = Array.from({ length: 200 }, (_, index) => ({
        type: "Image",
        props: {
          ...{ skin: "ui/basic/icon_star_0.png", width: 20, height: 20 },
          ...{ x: (index % 20) * 34.3, y: Math.floor(index / 20) * 37.7 },
        },
      }));
      const picture = await show(greyStars);
      const isYellow = (red: number, at: number) => at % 3 === 0 && red > picture[at + 2] + 4;
      // Makes sure that the stars were drawn, since an empty picture has no yellow either.
      expect(picture.some((value) => value < 220)).toBe(true);
      expect(picture.some(isYellow)).toBe(false);
    });

    it("aligns the game with the pixels of a screen that is scaled to 125%", async () => {
      // A page's scale is fixed when it is created, so this needs another page. At 9 to 16, a
      // height of 435 gives a width of 244.69, or 305.86 device pixels, so the game has to be
      // rounded to whole ones.
      const scaled = await browser.newPage({
        viewport: { width: 1095, height: 435 },
        deviceScaleFactor: 1.25,
      });
      await scaled.goto(server.url);
      const canvas = scaled.locator("canvas");
      await canvas.waitFor();
      const { x = 0, width = 0 } = (await canvas.boundingBox()) ?? {};
      expect(width * 1.25).toBeCloseTo(Number(await canvas.getAttribute("width")), 1);
      expect(x * 1.25).toBeCloseTo(Math.round(x * 1.25), 1);
      await scaled.close();
    });
  }

  it("fits the game to its window, which a phone's keyboard only covers", async () => {
    const sizeIn = async (width: number, height: number) => {
      await page.setViewportSize({ width, height });
      await waitFrames(page, 3);
      const box = await page.locator("canvas").boundingBox();
      return [box?.width, box?.height];
    };
    await openPage();
    await sizeIn(360, 560);
    await tapOn("input");
    // On a desktop the game shrinks with the window: 300 × 9 / 16 = 168.75, shown as 169. On a
    // phone a loss of height during typing is taken for the keyboard, and the size for 560 stays:
    // 560 × 9 / 16 = 315.
    expect(await sizeIn(360, 300)).toEqual(setup === PHONE ? [315, 560] : [169, 300]);
    await page.keyboard.press("Enter");
    await sizeIn(844, 390);
    // After typing has ended, a phone follows its window again, here through a turn on its side
    // and back.
    expect(await sizeIn(390, 844)).toEqual([390, 844]);
  });
});
