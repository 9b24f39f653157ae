/** One measured value. With a target, lower is better and the run fails above it. */
export interface Figure {
  name: string;
  value: number;
  unit: string;
  target?: number;
}

/** The default export of every other module of this folder. */
export type Benchmark = () => Figure[] | Promise<Figure[]>;

const WARM_UP_SHARE = 0.25;

/**
 * The median milliseconds of one call of each task. The tasks take turns, so that a busy machine
 * slows them alike and they stay comparable.
 */
export function medianMs(tasks: readonly (() => unknown)[], rounds = 200): number[] {
  const samples = tasks.map((): number[] => []);
  for (let round = -Math.ceil(rounds * WARM_UP_SHARE); round < rounds; round++) {
    tasks.forEach((task, index) => {
      const start = performance.now();
      task();
      if (round >= 0) samples[index].push(performance.now() - start);
    });
  }
  return samples.map((times) => times.sort((a, b) => a - b)[times.length >> 1]);
}
