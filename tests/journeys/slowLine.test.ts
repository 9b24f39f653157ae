/*
 * Measures what the game downloads and when, so that a first visit stays bearable on a slow
 * connection. The tests that compare downloads let the game come to rest at the sign-in form or
 * the home screen, remember the length of the backend's download list, play on, and then judge
 * what was appended after that mark. The game must be at rest before the mark is taken, or files
 * still on their way would be counted on the wrong side of it.
 */
import { statSync } from "node:fs";
import { join } from "node:path";
import { expect, it } from "vitest";
import { loader } from "../../src/engine";
import { sumOf } from "../../src/utils/numbers";
import { CONTENT_DIR } from "../../tools/content/paths";
import { seconds, startGame } from "../harness";
import { followGuide } from "../support/followGuide";

/** With the scripts and the services' calls, these keep a first visit at 1.6 Mbit/s within 10 s. */
const MOST_FILES = 45;
const MOST_BYTES = 850_000;
const MOST_BYTES_AFTER_PLAY = 50_000;

/**
 * A URL may carry a query, which the file on disk does not: "ui/a.png?v=3" is looked up as
 * "ui/a.png". A URL without a file in the content folder makes statSync throw, and so fails the
 * test.
 */
const sizeOf = (url: string) => statSync(join(CONTENT_DIR, url.replace(/\?.*/, ""))).size;

/**
 * The limit itself is already too much, as the total must be less than bytes. The list of sizes
 * and URLs is the message shown on failure.
 */
function expectWithin(bytes: number, urls: string[]): void {
  const total = sumOf(urls, sizeOf);
  expect(total, urls.map((url) => `${sizeOf(url)} ${url}`).join("\n")).toBeLessThan(bytes);
}

it("a first visit downloads few files before the home screen, and nearly all of them while the sign-in form is open", async () => {
  const game = await startGame({ stopAt: "Login" });
  await game.settle();
  const { downloads } = game.backend;
  const atTheForm = downloads.length;
  await game.reachState();
  await game.settle();

  expect(downloads.length).toBeLessThanOrEqual(MOST_FILES);
  expectWithin(MOST_BYTES, downloads);
  // If this fails, the files listed belong in src/startup/wayHome.ts.
  expectWithin(MOST_BYTES_AFTER_PLAY, downloads.slice(atTheForm));
});

it("a new club's first lesson is already downloaded when the user leaves the sign-in form", async () => {
  const game = await startGame({ club: "new", stopAt: "Login" });
  await game.settle();
  const { downloads } = game.backend;
  const atTheForm = downloads.length;
  await game.reachState();
  await game.until(() => game.isShown("guide_talk"));
  expect(downloads.slice(atTheForm)).toEqual([]);

  await followGuide(game, () => game.isShown("guidance_rename"));
  // This looks at the whole visit, including the part before the form.
  expect(downloads.filter((url) => url.startsWith("scene/"))).toEqual([]);
});

it.each([
  ["the roster", "faces", "btn_roster", "gameteam_tap01", "ui/avatar/jacket.png"],
  ["the finances", "icons", "btn_economy", "finances_tap01", "ui/finance/coins.png"],
  ["the market", "flags", "btn_market", "market_tap01", "ui/nation/0.png"],
])(
  "the window of %s first opens with its %s",
  async (_window, _pictures, button, scene, picture) => {
    const game = await startGame();
    // With each request delayed by 300 ms and no settling after the tap, the picture has to be
    // loaded by the moment the window shows, not shortly after.
    game.backend.line = { delayMs: () => 300, passage: () => "passes" };
    await game.tap(`gamescene_main2/${button}`, { settle: false });
    await game.until(() => game.isShown(scene));
    expect(loader.getTexture(picture)).toBeDefined();
  },
);

it("the roster and the market open without a download once the user has looked at the home screen for a while", async () => {
  const game = await startGame();
  await game.wait(seconds(10));
  const { downloads } = game.backend;
  const atHome = downloads.length;
  await game.tap("gamescene_main2/btn_roster");
  await game.tap("gameteam_bg/btn_close");
  await game.tap("gamescene_main2/btn_market");
  // The jerseys and medals in them come later.
  expect(downloads.slice(atHome).filter((url) => url.startsWith("scene/"))).toEqual([]);
});
