// The long random run: `npm run soak`. SEED is the first seed, RUNS the number of seeds, and STEPS
// the length of each run.

import { afterAll, test } from "vitest";
import { Coverage } from "./Coverage";
import { playAtRandom } from "./playAtRandom";
import { titleOf } from "./setting";

const { SEED = 0, RUNS = 33, STEPS = 1000 } = process.env;
const coverage = new Coverage();

for (let seed = Number(SEED); seed < Number(SEED) + Number(RUNS); seed++) {
  test(titleOf(seed), () => playAtRandom(seed, Number(STEPS), coverage));
}

afterAll(() => {
  process.stdout.write(`\n${coverage}\n\n`);
});
