import { dayOfSeason } from "../standin/world/state";
import { buildClient } from "./client";
import { buildContent } from "./content/build";
import { localStandin, readCommandLine } from "./localStandin";
import { type ServeOptions, serve } from "./serve";

const DEFAULT_PORT = 5173;

/** A port that was asked for must be had; the default one gives way to any that is free. */
function listen(options: ServeOptions) {
  const { PORT } = process.env;
  if (PORT) return serve({ ...options, port: Number(PORT) });
  return serve({ ...options, port: DEFAULT_PORT }).catch(() => serve(options));
}

const scenario = readCommandLine("npm start");
await buildContent();
await buildClient();
const standin = localStandin(scenario);
const day = dayOfSeason(standin.at());
const { url } = await listen({ standin });
console.log(`Hardwood Club is running at ${url} (day ${day} of the season)`);
