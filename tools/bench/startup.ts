/*
 * Times the way from opening the game to its home screen, adds up what that downloads, and sizes
 * the built scripts. The client is built first, as the script size is read from its output folder.
 * Each run then makes a pair of starts in a new browser, and the pairs are split into a cold and a
 * warm list for the medians. The last figure has another source: a real `npm start` in a child
 * process, timed until its page answers.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { gzipSync } from "node:zlib";
import type { BrowserContext } from "playwright-core";
import { createStandin } from "../../standin";
import { PHONE } from "../../tests/browser/hands";
import { launchBrowser } from "../browser";
import { buildClient, CLIENT_FOLDER } from "../client";
import { serve, VERSIONED } from "../serve";
import { type Figure, median, repeat } from "./lib/benchmark";
import { kilobytes, type Transfer, Visit } from "./lib/Visit";

const RUNS = 5;

interface Start {
  ms: number;
  /** What came over the network, not from the cache. */
  transfers: Transfer[];
}

/** Measures the same page that a user gets, with an empty cache and with a filled one. */
export default async function startup(): Promise<Figure[]> {
  await buildClient();
  const runs = await repeat(RUNS, startTwice);
  const cold = runs.map(([first]) => first);
  const warm = runs.map(([, second]) => second);
  const bytes = median(cold.map(({ transfers }) => kilobytes(transfers)));
  // A file counts if the first start fetched it and the second took it over the network again. One
  // that only the second start asks for doesn't count. The worst run is reported, as a median
  // would hide a single repeated download.
  const fetchedAgain = runs.map(
    ([first, second]) =>
      second.transfers.filter(
        ({ path }) => VERSIONED.test(path) && first.transfers.some((it) => it.path === path),
      ).length,
  );
  const time = (starts: Start[]) => median(starts.map(({ ms }) => ms));
  const serving = median(await repeat(RUNS, timeUntilServing));
  return [
    { name: "Script, gzipped", value: scriptBytes() / 1000, unit: "KB", target: 527 },
    { name: "Cold start: bytes", value: bytes, unit: "KB", target: 2000 },
    { name: "Cold start: to the home screen", value: time(cold), unit: "ms", target: 3000 },
    { name: "Second start: to the home screen", value: time(warm), unit: "ms" },
    {
      name: "Second start: versioned files fetched again",
      value: Math.max(...fetchedAgain),
      unit: "files",
      target: 0,
    },
    { name: "npm start: until it serves", value: serving, unit: "ms", target: 5000 },
  ];
}

function scriptBytes(): number {
  return readdirSync(CLIENT_FOLDER, { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".js"))
    .reduce((sum, file) => sum + gzipSync(readFileSync(join(CLIENT_FOLDER, file))).length, 0);
}

/** In a browser of its own, so that no compiled script or shader is left from the last run. */
async function startTwice(): Promise<Start[]> {
  const server = await serve({ standin: createStandin({ matchUnderWay: true }) });
  const browser = await launchBrowser();
  try {
    const context = await browser.newContext(PHONE.context);
    // Both starts share one context and so its cache, which the first start fills for the second.
    return await repeat(2, () => start(context, server.url));
  } finally {
    await browser.close();
    await server.close();
  }
}

async function start(context: BrowserContext, url: string): Promise<Start> {
  const visit = await Visit.begin(context, url);
  const { reached } = await visit.press("login_zv/btn_ok", "gamescene_main1");
  await visit.page.close();
  return { ms: reached, transfers: visit.transfers.filter(({ bytes }) => bytes > 0) };
}

async function timeUntilServing(): Promise<number> {
  const begun = performance.now();
  // Detached, the shell leads a process group of its own, so the negative id below ends npm and
  // the server along with it.
  const npm = spawn("npm start", {
    shell: true,
    detached: true,
    stdio: ["ignore", "pipe", "inherit"],
    env: { ...process.env, PORT: "0" },
  });
  // Listening begins before the kill, so that the end of the process can't be missed.
  const ended = once(npm, "close");
  for await (const line of createInterface(npm.stdout)) {
    const url = /http:\S+/.exec(line)?.[0];
    if (!url || !npm.pid) continue;
    const { ok } = await fetch(url);
    const ms = performance.now() - begun;
    process.kill(-npm.pid);
    await ended;
    if (ok) return ms;
  }
  throw new Error("npm start served no page");
}
