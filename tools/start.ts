import { createStandin } from "../standin";
import { buildClient } from "./client";
import { buildContent } from "./content/build";
import { type ServeOptions, serve } from "./serve";

const DEFAULT_PORT = 5173;
/** Delete it to begin a new world. */
const WORLD_FILE = ".cache/world.json";

/** A port that was asked for must be had; the default one gives way to any that is free. */
function listen(options: ServeOptions) {
  const { PORT } = process.env;
  if (PORT) return serve({ ...options, port: Number(PORT) });
  return serve({ ...options, port: DEFAULT_PORT }).catch(() => serve(options));
}

await buildContent();
await buildClient();
const { url } = await listen({ standin: createStandin({ file: WORLD_FILE, matchUnderWay: true }) });
console.log(`Hardwood Club is running at ${url}`);
