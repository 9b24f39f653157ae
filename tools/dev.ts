// `npm run dev`: the game with its stand-in, rebuilt and reloaded whenever a source changes.

import { relative } from "node:path";
import { createServer, createServerModuleRunner, normalizePath } from "vite";
import { env } from "../src/utils/env";
import type { Standin } from "../standin";
import { buildContent } from "./content/build";
import { choosePort, claimWorld, readCommandLine } from "./localGame";
import { LOOPBACK, serve } from "./serve";

/** An editor saves several files, or one file several times, within this long. */
const SETTLE_MS = 100;
const SOURCE = /^(src|content|standin)[\\/].*(?<!\.test|\.generated)\.ts$/;
/**
 * The paths that Vite doesn't serve: all but the page, its modules and Vite's own requests. They
 * belong to the content or the stand-in.
 */
const NOT_VITES = "^/(?!$|\\?|index\\.html|src/|@|node_modules/|\\.cache/)";

const options = readCommandLine("npm run dev");
await claimWorld();
const port = await choosePort();
await buildContent();

let standin: Standin;
const files = await serve({ standin: { handle: (request) => standin.handle(request) } });
const vite = await createServer({
  server: {
    host: LOOPBACK,
    port,
    proxy: { [NOT_VITES]: new URL(files.url).origin },
    watch: { ignored: ["**/.cache/**", "**/artifacts/**", "**/dist/**"] },
  },
  optimizeDeps: { entries: "index.html" },
  // Vite would reload at once, but the content is built from the code too, and must be ready first.
  plugins: [
    { name: "await-content", hotUpdate: ({ file }) => (file.endsWith(".ts") ? [] : undefined) },
  ],
});

const standinSources = vite.environments.ssr;

/** Loads the stand-in from its current sources. */
async function loadStandin(): Promise<typeof import("../standin")> {
  const runner = createServerModuleRunner(standinSources, { hmr: false });
  const module = await runner.import("/standin/index.ts");
  await runner.close();
  return module;
}

/** Replaces the stand-in. The new one keeps the old one's world if it can still use it. */
async function renewStandin(): Promise<void> {
  const { createStandin } = await loadStandin();
  try {
    const next = createStandin({ ...options, world: standin.world });
    next.rehearse();
    standin = next;
  } catch {
    standin = createStandin(options);
  }
  standin.save();
}

/** Whether any of the latest changes concern the stand-in. */
let isStandinOld = false;

/** A fault in the sources is shown over the page, and the next change tries again. */
async function rebuild(): Promise<void> {
  try {
    await buildContent();
    if (isStandinOld) {
      isStandinOld = false;
      await renewStandin();
    }
    vite.ws.send({ type: "full-reload" });
  } catch (error) {
    const { message } = error as Error;
    console.error(message);
    vite.ws.send({ type: "error", err: { message, stack: "" } });
  }
}

let builds = Promise.resolve();
let settling: NodeJS.Timeout | undefined;
vite.watcher.on("all", (event, file) => {
  if (!SOURCE.test(relative(".", file))) return;
  const { fileToModulesMap: standinFiles } = standinSources.moduleGraph;
  isStandinOld ||= event === "add" || standinFiles.has(normalizePath(file));
  clearTimeout(settling);
  settling = setTimeout(() => {
    builds = builds.then(rebuild);
  }, SETTLE_MS);
});

const { createStandin } = await loadStandin();
await vite.listen();
standin = createStandin(options);
standin.save();
const url = `${vite.resolvedUrls?.local[0]}?zvkey=${encodeURIComponent(env.accessCode)}`;
console.log(`Hardwood Club is running at ${url}, and follows changes to its sources`);
