import { createStandin, type Scenario, type Standin } from "../standin";
import { parseScenario, scenarioHelp } from "../standin/scenario";

/** Delete it to begin a new world. */
const WORLD_FILE = ".cache/world.json";

/** The scenario that the options of `command` ask for. Ends the process after help or a mistake. */
export function readCommandLine(command: string): Scenario {
  const args = process.argv.slice(2);
  if (args.includes("--help") || args.includes("-h")) {
    console.log(`${command} -- [options]\n\n${scenarioHelp()}\n`);
    console.log("An option that the kept world does not agree with begins a new one.");
    process.exit(0);
  }
  try {
    return parseScenario(args);
  } catch (error) {
    console.error(`${(error as Error).message}. "${command} -- --help" lists the options.`);
    process.exit(1);
  }
}

/** The stand-in whose world is kept from one run to the next. */
export function localStandin(scenario: Scenario): Standin {
  const standin = createStandin({ matchUnderWay: true, ...scenario, file: WORLD_FILE });
  standin.save();
  return standin;
}
