import { expect, test } from "vitest";
import { Coverage } from "./Coverage";
import { playAtRandom, titleOf } from "./playAtRandom";

const STEPS = 250;

// Between them: both clubs, both languages, the web page and three other hosts.
for (const seed of [0, 1, 2, 5]) {
  test(`the random player comes to no harm, ${titleOf(seed)}`, async () => {
    const coverage = new Coverage();
    await playAtRandom(seed, STEPS, coverage);
    expect(coverage.screens.size).toBeGreaterThan(8);
    expect(coverage.failedTransfers).toBeGreaterThan(0);
  });
}

test("a seed gives the same run every time", async () => {
  const play = () => playAtRandom(7, STEPS / 2, new Coverage());
  expect(await play()).toEqual(await play());
});
