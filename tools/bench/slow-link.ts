import type { Browser } from "playwright-core";
import { createStandin } from "../../standin";
import { PHONE } from "../../tests/browser/hands";
import { launchBrowser } from "../browser";
import { buildClient } from "../client";
import { writeAtomically } from "../content/files";
import { serve } from "../serve";
import { type Figure, median, repeat } from "./lib/benchmark";
import { kilobytes, type Link, type Transfer, Visit } from "./lib/Visit";

const RUNS = 3;
/** 1.6 Mbit/s. */
const SLOW_LINK: Link = { bytesPerSecond: 200_000, latencyMs: 150 };
const WATERFALL_FILE = "artifacts/slow-link.txt";
/** A user reads the home screen for a moment, in which its music arrives. */
const READING_MS = 4000;

/** A first visit on a slow link: to the home screen, and from there into a replay. */
export default async function slowLink(): Promise<Figure[]> {
  await buildClient();
  const runs = await repeat(RUNS, visitOnce);
  writeAtomically(WATERFALL_FILE, waterfall(runs[0].transfers));
  const figure = (name: string, key: Exclude<keyof Run, "transfers">, unit: string) => ({
    name: `Slow link: ${name}`,
    value: median(runs.map((run) => run[key])),
    unit,
  });
  return [
    { ...figure("the logo shows", "logoMs", "ms"), target: 1000 },
    figure("to the form", "formMs", "ms"),
    { ...figure("to the home screen", "homeMs", "ms"), target: 10_000 },
    { ...figure("requests on the way", "requests", "requests"), target: 60 },
    figure("bytes on the way", "homeKilobytes", "KB"),
    figure("a replay opens", "replayMs", "ms"),
    figure("a replay's bytes", "replayKilobytes", "KB"),
    { ...figure("a replay against its bytes' time", "replayRatio", "times"), target: 1.3 },
  ];
}

type Run = Awaited<ReturnType<typeof visitOnce>>;

async function visitOnce() {
  const server = await serve({ standin: createStandin({ matchUnderWay: true }) });
  const browser = await launchBrowser();
  try {
    await paintOnce(browser);
    const visit = await Visit.begin(await browser.newContext(PHONE.context), server.url, SLOW_LINK);
    const { page, transfers } = visit;
    const home = await visit.press("login_zv/btn_ok", "gamescene_main1");
    const toHome = [...transfers];
    const logoMs = await page.evaluate(
      () => performance.getEntriesByName("first-contentful-paint")[0].startTime,
    );
    await page.waitForTimeout(READING_MS);
    await visit.press("gamescene_main1/btn_last_match_result", "challenge_tips4");

    const before = transfers.length;
    const replay = await visit.press("challenge_tips4/btn_view", "game_match");
    const replayMs = replay.reached - replay.pressed;
    const replayKilobytes = kilobytes(transfers.slice(before));
    return {
      logoMs,
      formMs: home.pressed,
      homeMs: home.reached,
      requests: toHome.length,
      homeKilobytes: kilobytes(toHome),
      replayMs,
      replayKilobytes,
      replayRatio: replayMs / ((replayKilobytes * 1_000_000) / SLOW_LINK.bytesPerSecond),
      transfers,
    };
  } finally {
    await browser.close();
    await server.close();
  }
}

/**
 * Paints a page before the visit, as a new browser's first paint waits for its graphics process. A
 * user's browser is already running.
 */
async function paintOnce(browser: Browser): Promise<void> {
  const page = await browser.newPage();
  await page.screenshot();
  await page.close();
}

/** Lists each request's beginning, end and bytes, to find the cause when a figure has risen. */
function waterfall(transfers: readonly Transfer[]): string {
  const second = (time = Number.NaN) => (time - transfers[0].begun).toFixed(2).padStart(6);
  const lines = transfers.map(
    ({ path, bytes, begun, ended }) =>
      `${second(begun)} ${second(ended)} ${String(bytes).padStart(8)} ${path}\n`,
  );
  return lines.join("");
}
