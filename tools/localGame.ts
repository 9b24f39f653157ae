// What `npm start` and `npm run dev` share: their options, their port and the world that they keep.

import { once } from "node:events";
import { mkdirSync, rmSync } from "node:fs";
import { type AddressInfo, connect, createServer } from "node:net";
import { join } from "node:path";
import type { StandinOptions } from "../standin";
import { parseScenario, scenarioHelp } from "../standin/scenario";
import { LOOPBACK } from "./serve";

const CACHE_FOLDER = ".cache";
/** Delete it to begin a new world. */
const WORLD_FILE = join(CACHE_FOLDER, "world.json");
/** A socket that is open while a game uses the kept world. It closes however that game ends. */
const WORLD_SOCKET =
  process.platform === "win32"
    ? join("\\\\?\\pipe", process.cwd(), WORLD_FILE)
    : join(CACHE_FOLDER, "world.socket");
const USUAL_PORT = 5173;

function giveUp(reason: string): never {
  console.error(reason);
  process.exit(1);
}

/** The stand-in that the options of `command` ask for. Ends the process after help or a mistake. */
export function readCommandLine(command: string): StandinOptions {
  const args = process.argv.slice(2);
  if (args.includes("--help") || args.includes("-h")) {
    console.log(`${command} -- [options]\n\n${scenarioHelp()}\n`);
    console.log("An option that contradicts the kept world begins a new one.");
    process.exit(0);
  }
  try {
    return { matchUnderWay: true, ...parseScenario(args), file: WORLD_FILE };
  } catch (error) {
    giveUp(`${(error as Error).message}. "${command} -- --help" lists the options.`);
  }
}

/** Gives up if another game uses the kept world, as each would overwrite the other's changes. */
export async function claimWorld(): Promise<void> {
  const isPlayed = await once(connect(WORLD_SOCKET), "connect").catch(() => false);
  if (isPlayed) giveUp("The game is already running from this folder. Stop it first.");
  mkdirSync(CACHE_FOLDER, { recursive: true });
  rmSync(WORLD_SOCKET, { force: true });
  // Some shared folders can't hold a socket. The game then runs without this check.
  createServer()
    .on("error", () => {})
    .listen(WORLD_SOCKET)
    .unref();
}

async function freePort(wanted: number): Promise<number> {
  const probe = createServer();
  await once(probe.listen(wanted, LOOPBACK), "listening");
  const { port } = probe.address() as AddressInfo;
  await once(probe.close(), "close");
  return port;
}

/**
 * Returns the port that `PORT` names, or gives up if it isn't free. Without `PORT`, returns the
 * usual port or any free one.
 */
export function choosePort(): Promise<number> {
  const { PORT } = process.env;
  if (!PORT) return freePort(USUAL_PORT).catch(() => freePort(0));
  return freePort(Number(PORT)).catch(({ code }) =>
    giveUp(`Port ${PORT} ${code === "EADDRINUSE" ? "is taken" : "cannot be used"}.`),
  );
}
