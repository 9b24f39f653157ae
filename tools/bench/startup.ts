import { spawn } from "node:child_process";
import { once } from "node:events";
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { gzipSync } from "node:zlib";
import type { BrowserContext } from "playwright-core";
import type { Sprite } from "../../src/engine";
import type { EngineHandle } from "../../src/engine/browser/debugPanels";
import { createStandin } from "../../standin";
import { PHONE } from "../../tests/browser/hands";
import { launchBrowser } from "../browser";
import { buildClient, CLIENT_FOLDER } from "../client";
import { serve, VERSIONED } from "../serve";
import { type Figure, median, repeat } from "./lib/benchmark";

const RUNS = 5;
const MUSIC = /^\/bgm\//;

interface Start {
  ms: number;
  /** What came over the network, not from the cache, with its headers. */
  transfers: { path: string; bytes: number }[];
}

/** The very page that a player gets, from an empty cache and from a filled one. */
export default async function startup(): Promise<Figure[]> {
  await buildClient();
  const runs = await repeat(RUNS, startTwice);
  const cold = runs.map(([first]) => first);
  const warm = runs.map(([, second]) => second);
  const kilobytes = ({ transfers }: Start) =>
    transfers.reduce((sum, { path, bytes }) => sum + (MUSIC.test(path) ? 0 : bytes), 0) / 1000;
  const fetchedAgain = runs.map(
    ([first, second]) =>
      second.transfers.filter(
        ({ path }) => VERSIONED.test(path) && first.transfers.some((it) => it.path === path),
      ).length,
  );
  const time = (starts: Start[]) => median(starts.map(({ ms }) => ms));
  const serving = median(await repeat(RUNS, timeUntilServing));
  return [
    { name: "Script, gzipped", value: scriptBytes() / 1000, unit: "KB", target: 450 },
    { name: "Cold start: bytes", value: median(cold.map(kilobytes)), unit: "KB", target: 2000 },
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
    return await repeat(2, () => start(context, `${server.url}&debug=true`));
  } finally {
    await browser.close();
    await server.close();
  }
}

async function start(context: BrowserContext, url: string): Promise<Start> {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  const paths = new Map<string, string>();
  const transfers: Start["transfers"] = [];
  session.on("Network.requestWillBeSent", ({ requestId, request }) =>
    paths.set(requestId, new URL(request.url).pathname),
  );
  session.on("Network.loadingFinished", ({ requestId, encodedDataLength: bytes }) => {
    if (bytes > 0) transfers.push({ path: paths.get(requestId) ?? "", bytes });
  });
  await session.send("Network.enable");
  await page.goto(url, { waitUntil: "commit" });
  // The TypeScript loader wraps named functions in a helper that the page lacks.
  await page.evaluate("window.__name = (it) => it");
  const ms = await page.evaluate(reachHome);
  await page.close();
  return { ms, transfers };
}

/** Runs in the page. Gives the time from the navigation to the home screen with all its pictures. */
async function reachHome(): Promise<number> {
  const engine = () => (window as { engine?: EngineHandle }).engine;
  const scene = (name: string) => engine()?.stage.getChildByName(name);
  const press = (button: Sprite) => {
    const canvas = document.querySelector("canvas");
    const stage = engine()?.stage;
    if (!canvas || !stage) return;
    const { x, y } = button.localToGlobal({ x: button.width / 2, y: button.height / 2 });
    const clientX = (x / stage.width) * canvas.clientWidth;
    const clientY = (y / stage.height) * canvas.clientHeight;
    for (const type of ["pointerdown", "pointerup"]) {
      canvas.dispatchEvent(
        new PointerEvent(type, { clientX, clientY, pointerId: 1, isPrimary: true }),
      );
    }
  };
  const patienceMs = 60_000;
  while (!scene("gamescene_main1") || engine()?.loader.busy) {
    if (performance.now() > patienceMs) throw new Error("The home screen never came");
    const form = scene("login_zv");
    if (form) press(Reflect.get(form, "btn_ok"));
    await new Promise(requestAnimationFrame);
  }
  await new Promise(requestAnimationFrame);
  return performance.now();
}

async function timeUntilServing(): Promise<number> {
  const begun = performance.now();
  const npm = spawn("npm start", {
    shell: true,
    detached: true,
    stdio: ["ignore", "pipe", "inherit"],
    env: { ...process.env, PORT: "0" },
  });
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
