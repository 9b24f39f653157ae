import { clock } from "../../src/engine";
import { g_game } from "../../src/game/globals";
import { mapMatch } from "../../src/qz/match/record/recordStore";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { createStandin, type Standin } from "../../standin";
import { finishedMatchesOf } from "../../standin/world/matches";
import { TestGame } from "../../tests/harness/TestGame";
import { START_TIME } from "../../tests/headless";
import { plainWeb } from "../../tests/hosts";
import { buildContent } from "../content/build";
import { type Figure, medianMs } from "./benchmark";

const OPENINGS = 5;
const SEEKS = 26;
const TICKS = 2000;
/** A little over a frame of the match, so that every step of the clock brings a tick. */
const TICK_MS = 34;

/** Script time of the real client with the match screen open; nothing is drawn. */
export default async function match(): Promise<Figure[]> {
  await buildContent();
  clock.reset(START_TIME);
  const standin = createStandin({ now: () => clock.now() });
  const game = new TestGame(standin, { host: plainWeb() }, START_TIME);
  await game.reachState();
  const at = standin.at();
  const [{ id }] = finishedMatchesOf(at, at.club.id);
  const size = serveFromMemory(standin, id);

  const openings: number[] = [];
  while (openings.length < OPENINGS) {
    g_game.message.Send(EGameEvent.MatchClose);
    await game.settle();
    mapMatch().clear();
    const start = performance.now();
    g_game.mgr_start_battle.PlayMatch(id);
    await game.until(() => game.openScreens().includes("UIMatch"));
    openings.push(performance.now() - start);
  }
  await game.settle();

  const replay = g_game.mgr_match_replay;
  const tick = () => clock.tick(clock.now() + TICK_MS);
  replay.SetPlaySpeed(4);
  const [tickMs] = medianMs([tick], TICKS);
  if (replay.GetFrameIndex() < 4 * TICKS) throw new Error("The match did not play");

  // The last frame of a section is the furthest that a seek has to replay.
  let seeks = 0;
  const seek = () => {
    replay.SetFrameIndex((1 + (seeks++ % 12)) * replay.GetMatchHead().FrameDiv - 1);
    tick();
  };
  const [seekMs] = medianMs([seek], SEEKS);
  await game.finish();

  const [first] = openings;
  const opening = openings.toSorted((a, b) => a - b)[OPENINGS >> 1];
  return [
    { name: "Match: frames", value: replay.GetFrameCount(), unit: "frames" },
    { name: "Match: record", value: size / 1024, unit: "KiB" },
    { name: "Match: first opening, with its scenes", value: first, unit: "ms" },
    { name: "Match: opening", value: opening, unit: "ms", target: 300 },
    { name: "Match: longest seek", value: seekMs, unit: "ms", target: 50 },
    { name: "Match: tick at x4", value: tickMs, unit: "ms", target: 2 },
  ];
}

/** Writing the record is the server's work, so it is done beforehand. Gives the record's size. */
function serveFromMemory(standin: Standin, matchId: string): number {
  const url = `/records/1/${matchId}.bin`;
  const handle = standin.handle.bind(standin);
  const reply = handle({ method: "GET", url, headers: {}, body: new Uint8Array() });
  if (typeof reply !== "object") throw new Error("The stand-in has no record");
  standin.handle = (request) => (request.url.endsWith(url) ? reply : handle(request));
  return reply.body.length;
}
