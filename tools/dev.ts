// `npm run dev`: the game with its stand-in, rebuilt and reloaded whenever a source changes.

import { relative } from "node:path";
import { createServer } from "vite";
import { env } from "../src/utils/env";
import { buildContent } from "./content/build";
import { localStandin, readCommandLine } from "./localStandin";
import { serve } from "./serve";

/** An editor saves several files, or one file several times, within this long. */
const SETTLE_MS = 100;
const SOURCE = /^(src|content)[\\/].*(?<!\.test|\.generated)\.ts$/;
/** All but the page, its modules and Vite's own requests is the content's or the stand-in's. */
const NOT_VITES = "^/(?!$|\\?|index\\.html|src/|@|node_modules/|\\.cache/)";

const scenario = readCommandLine("npm run dev");
await buildContent();
const files = await serve({ standin: localStandin(scenario) });
const vite = await createServer({
  server: {
    host: "127.0.0.1",
    port: process.env.PORT ? Number(process.env.PORT) : undefined,
    proxy: { [NOT_VITES]: new URL(files.url).origin },
    watch: { ignored: ["**/.cache/**", "**/artifacts/**", "**/dist/**"] },
  },
  optimizeDeps: { entries: "index.html" },
  // Vite would reload at once, but the content is built from the code too, and must be ready first.
  plugins: [
    { name: "await-content", hotUpdate: ({ file }) => (file.endsWith(".ts") ? [] : undefined) },
  ],
});
await vite.listen();

/** A fault in the content is shown over the page, and the next change tries again. */
async function rebuild(): Promise<void> {
  try {
    await buildContent();
    vite.ws.send({ type: "full-reload" });
  } catch (error) {
    const { message } = error as Error;
    console.error(message);
    vite.ws.send({ type: "error", err: { message, stack: "" } });
  }
}

let builds = Promise.resolve();
let settling: NodeJS.Timeout | undefined;
vite.watcher.on("all", (_event, file) => {
  if (!SOURCE.test(relative(".", file))) return;
  clearTimeout(settling);
  settling = setTimeout(() => {
    builds = builds.then(rebuild);
  }, SETTLE_MS);
});

const url = `${vite.resolvedUrls?.local[0]}?zvkey=${encodeURIComponent(env.accessCode)}`;
console.log(`Hardwood Club is running at ${url}, and follows changes to src/ and content/`);
