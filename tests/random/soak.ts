// The long random run: `npm run soak`. SEED is the first seed, RUNS the number of seeds, and STEPS
// the length of each run. EVERY is the gap between seeds: at 7, all play the same kind of club.
// After MINUTES, no further run is begun. WORKERS share the runs among them.

import { inspect } from "node:util";
import { afterAll, test } from "vitest";
import { minutes } from "../harness";
import { Coverage } from "./Coverage";
import { playAtRandom } from "./playAtRandom";
import { titleOf } from "./setting";

const { SEED = 0, RUNS = 35, STEPS = 1000, EVERY = 1, MINUTES = "Infinity" } = process.env;
const { WORKERS = 1, WORKER = 0 } = process.env;
const coverage = new Coverage();
const end = performance.now() + minutes(Number(MINUTES));

for (let run = Number(WORKER); run < Number(RUNS); run += Number(WORKERS)) {
  const seed = Number(SEED) + run * Number(EVERY);
  test(titleOf(seed), async ({ skip }) => {
    skip(performance.now() > end, "the time is up");
    // Prints a failure at once, as the summary comes only at the end of the long run.
    await playAtRandom(seed, Number(STEPS), coverage).catch((error) => {
      process.stdout.write(`${inspect(error)}\n`);
      throw error;
    });
  });
}

afterAll(() => {
  process.stdout.write(`\n${coverage}\n\n`);
});
