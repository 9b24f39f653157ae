import { createStandin, type Scenario } from "../standin";
import { parseScenario, scenarioHelp } from "../standin/scenario";
import { dayOfSeason } from "../standin/world/state";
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

function readCommandLine(args: string[]): Scenario {
  if (args.includes("--help") || args.includes("-h")) {
    console.log(`npm start -- [options]\n\n${scenarioHelp()}\n`);
    console.log("An option that the kept world does not agree with begins a new one.");
    process.exit(0);
  }
  try {
    return parseScenario(args);
  } catch (error) {
    console.error(`${(error as Error).message}. "npm start -- --help" lists the options.`);
    process.exit(1);
  }
}

const scenario = readCommandLine(process.argv.slice(2));
await buildContent();
await buildClient();
const standin = createStandin({ matchUnderWay: true, ...scenario, file: WORLD_FILE });
const day = dayOfSeason(standin.at());
standin.save();
const { url } = await listen({ standin });
console.log(`Hardwood Club is running at ${url} (day ${day} of the season)`);
