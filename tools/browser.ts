/*
 * Finds a Chromium-based browser on the machine, installs one if there is none, and launches it
 * through Playwright. The installers report nothing back: the search is run again after each, and
 * its result decides whether the next one is needed. A path in CHROME_PATH skips both the search
 * and the installation.
 */
import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { createRequire } from "node:module";
import { delimiter, dirname, join } from "node:path";
import { type Browser, chromium } from "playwright-core";

const COMMANDS = [
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
  "microsoft-edge",
];
const MAC_APPLICATIONS = ["Chromium", "Google Chrome", "Microsoft Edge"];
const WINDOWS_PROGRAMS = [
  "Google/Chrome/Application/chrome.exe",
  "Microsoft/Edge/Application/msedge.exe",
];
/** WebGL in software, for machines without a graphics card. */
const LAUNCH_ARGUMENTS = ["--use-angle=swiftshader", "--enable-unsafe-swiftshader", "--mute-audio"];
/** A busy machine that draws in software has taken half a minute over one picture. */
const PATIENCE_MS = 120_000;

/**
 * The first path that exists wins. The command's name ranks above the folder: `chromium` in the
 * last PATH folder comes before `google-chrome` in the first. Playwright's own download is the
 * last resort.
 */
function findBrowser(): string | undefined {
  const { PATH = "", PROGRAMFILES, LOCALAPPDATA } = process.env;
  const programFolders = [PROGRAMFILES, process.env["PROGRAMFILES(X86)"], LOCALAPPDATA];
  return [
    ...COMMANDS.flatMap((name) => PATH.split(delimiter).map((folder) => join(folder, name))),
    ...MAC_APPLICATIONS.map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`),
    ...WINDOWS_PROGRAMS.flatMap((file) =>
      programFolders.flatMap((it) => (it ? join(it, file) : [])),
    ),
    chromium.executablePath(),
  ].find(existsSync);
}

/**
 * A command that can't be started or is killed has a null status, which counts as failure.
 */
function run(...[command = "", ...args]: string[]): boolean {
  return spawnSync(command, args, { stdio: "inherit" }).status === 0;
}

/** Installs Chromium by apt where this runs as root, such as in a container. */
function installFromDebian(): void {
  // Windows has no `getuid`, so the optional call gives undefined there and the function returns.
  if (!existsSync("/etc/debian_version") || process.getuid?.() !== 0) return;
  const apt = ["env", "DEBIAN_FRONTEND=noninteractive", "apt-get", "-qq"];
  if (run(...apt, "update")) {
    run(
      ...apt,
      "install",
      "-y",
      "--no-install-recommends",
      "chromium",
      "fonts-noto-cjk",
      "fonts-noto-color-emoji",
    );
  }
}

/** Downloads Chromium into the user's cache. */
function installFromPlaywright(): void {
  // The package's folder is found through its package.json, wherever npm has put it.
  const home = dirname(createRequire(import.meta.url).resolve("playwright-core/package.json"));
  run(process.execPath, join(home, "cli.js"), "install", "--no-shell", "chromium");
}

/** The path of Chromium, Chrome or Edge: by CHROME_PATH, on the machine, or installed now. */
export function ensureBrowser(): string {
  const { CHROME_PATH } = process.env;
  if (CHROME_PATH) {
    if (!existsSync(CHROME_PATH)) throw new Error(`CHROME_PATH names no file: ${CHROME_PATH}`);
    return CHROME_PATH;
  }
  // Playwright's download is tried only if apt was skipped or left no browser.
  for (const install of [installFromDebian, installFromPlaywright]) {
    if (!findBrowser()) install();
  }
  const path = findBrowser();
  if (!path) throw new Error("Install Chromium, Chrome or Edge, or name one in CHROME_PATH.");
  return path;
}

export async function launchBrowser(): Promise<Browser> {
  const executablePath = ensureBrowser();
  const browser = await chromium
    .launch({ executablePath, args: LAUNCH_ARGUMENTS })
    .catch((cause) => {
      const command = "sudo npx playwright-core install-deps chromium";
      throw new Error(
        `${executablePath} does not start. If it lacks system libraries, install them with: ${command}`,
        { cause },
      );
    });
  // `on` returns the browser itself. The listener reaches each context opened from here on, so
  // callers needn't set the timeout.
  return browser.on("context", (context) => context.setDefaultTimeout(PATIENCE_MS));
}
