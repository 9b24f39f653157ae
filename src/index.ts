import "./engine/browser/missingMethods";
import { resetServices } from "./engine";
import { createBrowserBackend } from "./engine/browser/backend";
import { showDebugPanel, showStatistics } from "./engine/browser/debugPanels";
import {
  endPageSplash,
  endPageSplashWhenReady,
  explainMissingWebGl,
} from "./engine/browser/pageSplash";
import { startDisplay } from "./engine/browser/startDisplay";
import { GameConfig } from "./GameConfig";
import { main } from "./main";
import { setHost, shell } from "./shell";
import { createBrowserHost } from "./shell/browserHost";

const alerted = new Set<string>();

/** Shows each message only once, or a fault in the frame loop would lock the page in alerts. */
function alertError(error: unknown): void {
  const message = String(error);
  if (alerted.has(message)) return;
  alerted.add(message);
  // The script, line and column. The release's source maps lead from there to the code.
  const place = error instanceof Error && error.stack?.match(/[\w.-]+\.js:\d+:\d+/);
  alert(place ? `${message}\n${place[0]}` : message);
}

/** Under `npm run dev`, the libraries are in another folder than the game's own scripts. */
function isOwnScript(file: string): boolean {
  return file.startsWith(new URL(import.meta.env.DEV ? "/" : ".", import.meta.url).href);
}

async function start(): Promise<void> {
  const host = createBrowserHost();
  host.globals.screenOrientation = "sensor_portrait";
  setHost(host);
  resetServices(createBrowserBackend());
  await startDisplay();
  if (GameConfig.debug || shell.query("debug") === "true") showDebugPanel();
  if (GameConfig.stat) showStatistics();
  endPageSplashWhenReady();
  main();
}

window.addEventListener("error", ({ error, filename }) => {
  // Browser extensions and the apps around a web view run scripts in the page too.
  if (error && isOwnScript(filename)) alertError(error);
});
start().catch((error) => {
  console.error(error);
  if (explainMissingWebGl()) return;
  endPageSplash();
  alertError(error);
});
