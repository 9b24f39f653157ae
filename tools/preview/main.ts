/*
 * Draws the scenes named on the command line and joins the pictures into one PNG. The compiled
 * sample scenes, the bundled page script and the texts are prepared side by side, as none needs
 * another. One browser page then takes a request for each comma-separated group, and is
 * photographed after each before the next replaces it. The shots stay in memory until the sheet is
 * written, so a scene that fails leaves no new file.
 */
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import type { Page } from "playwright-core";
import sharp from "sharp";
import { build } from "vite";
import type { Texts } from "../../content/define";
import { color, type SceneSource, stageSize } from "../../content/kit";
import { launchBrowser } from "../browser";
import { compileContent } from "../content/compile";
import type { Outputs } from "../content/files";
import { ROOT } from "../content/paths";
import type { Scenes } from "../content/scenes";
import { loadSources } from "../content/sources";
import type { PreviewRequest } from "./page";

const USAGE =
  "Usage: npm run preview:scene -- <name>[+<name on top>][,<name beside>] [EN|CN] [tall] [all]";
const ORIGIN = "http://localhost/";
const OUTPUT_DIR = join(ROOT, "artifacts/scenes");
const TALL_HEIGHT = 1560;
const SHEET_GAP = 24;

async function bundlePage(): Promise<string> {
  const entry = join(ROOT, "tools/preview/page.ts");
  // Nothing is written to disk: the bundle comes back in memory. The "iife" format makes it a
  // classic script, which a plain script tag can run.
  const result = await build({
    root: ROOT,
    configFile: false,
    logLevel: "error",
    build: { write: false, minify: false, lib: { entry, formats: ["iife"], name: "scenePreview" } },
  });
  // Vite returns one result or an array of them, and flat() takes both. The check also rules out a
  // watcher, which has no output.
  const [bundle] = [result].flat();
  if (!("output" in bundle)) throw new Error("The preview page was not built");
  return bundle.output[0].code;
}

async function textsIn(language: string): Promise<Record<string, string>> {
  const sources = await loadSources<Texts>("content/lang");
  const entries = sources.flatMap(({ value }) => Object.entries(value.entries));
  return Object.fromEntries(entries.map(([key, [en, cn]]) => [key, language === "CN" ? cn : en]));
}

function sceneFile(name: string, scenes: Scenes): string {
  // The name as typed wins, then the one under scene/, then the one under shell/. A name that
  // exists in both folders therefore needs its folder typed to reach the one in shell/.
  const file = [name, `scene/${name}`, `shell/${name}`].find((path) => scenes.has(path));
  if (!file) throw new Error(`There is no scene named "${name}"`);
  return file;
}

/** The page is answered from memory, so no server and no port are needed. */
async function open(page: Page, outputs: Outputs, script: string): Promise<void> {
  // Both listeners are added before the page opens, so that faults during its start are printed
  // too.
  page.on("pageerror", (error) => console.error(error));
  page.on("console", (message) => message.type() === "error" && console.error(message.text()));
  await page.route(`${ORIGIN}**`, (route) => {
    const data = outputs.get(decodeURIComponent(route.request().url().slice(ORIGIN.length)));
    if (data) return route.fulfill({ body: Buffer.from(data) });
    return route.fulfill({ contentType: "text/html", body: '<body style="margin: 0">' });
  });
  await page.goto(ORIGIN);
  await page.addScriptTag({ content: script });
}

async function writeSheet(shots: Buffer[], height: number, file: string): Promise<void> {
  const step = stageSize.width + SHEET_GAP;
  // The gap lies only between shots: two shots need 2 × (width + 24) - 24, which is two widths and
  // one gap.
  const size = { width: shots.length * step - SHEET_GAP, height };
  mkdirSync(OUTPUT_DIR, { recursive: true });
  await sharp({ create: { ...size, channels: 3, background: color.white } })
    .composite(shots.map((input, index) => ({ input, left: index * step, top: 0 })))
    .toFile(file);
}

async function main([names, ...flags]: string[]): Promise<void> {
  if (!names) throw new Error(USAGE);
  const height = flags.includes("tall") ? TALL_HEIGHT : stageSize.height;
  const [{ outputs, scenes }, script, texts] = await Promise.all([
    loadSources<SceneSource>("content/samples").then(compileContent),
    bundlePage(),
    textsIn(flags.includes("CN") ? "CN" : "EN"),
  ]);
  const atlases = JSON.parse(String(outputs.get("fileconfig.json")));
  const requests = names.split(",").map((layers): PreviewRequest => {
    // "a+b,c" makes two requests: one with a below b, and one with c alone.
    const files = layers.split("+").map((name) => sceneFile(name, scenes));
    return { scenes: files, texts, atlases, height, revealed: flags.includes("all") };
  });

  const browser = await launchBrowser();
  try {
    const page = await browser.newPage({ viewport: { width: stageSize.width, height } });
    await open(page, outputs, script);
    const shots: Buffer[] = [];
    for (const request of requests) {
      // evaluate waits for the promise that preview returns, so the picture is taken only after
      // the scenes have settled.
      await page.evaluate((it) => preview(it), request);
      shots.push(await page.screenshot());
    }
    // Only the first name counts, so "shell/a+b,c" is saved as shell_a.png, and a later run that
    // begins with the same name replaces it.
    const file = join(OUTPUT_DIR, `${names.split(/[+,]/)[0].replace("/", "_")}.png`);
    await writeSheet(shots, height, file);
    console.log(file);
  } finally {
    await browser.close();
  }
}

main(process.argv.slice(2)).catch((error) => {
  console.error(error instanceof Error ? error.message : error);
  // Setting the code, rather than exiting at once, lets pending output finish.
  process.exitCode = 1;
});
