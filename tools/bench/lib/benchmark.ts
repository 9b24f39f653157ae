/** One measured value. With a target, lower is better and the run fails above it. */
export interface Figure {
  name: string;
  value: number;
  unit: string;
  target?: number;
}

/** The default export of each module beside the runner. */
export type Benchmark = () => Figure[] | Promise<Figure[]>;

const WARM_UP_SHARE = 0.25;

/** The value that this share of the values lies below. */
export function quantile(values: readonly number[], share: number): number {
  return values.toSorted((a, b) => a - b)[Math.floor(values.length * share)];
}

export function median(values: readonly number[]): number {
  return quantile(values, 0.5);
}

/** The results of several runs, one after the other. */
export async function repeat<T>(runs: number, run: (index: number) => Promise<T>): Promise<T[]> {
  const results: T[] = [];
  while (results.length < runs) results.push(await run(results.length));
  return results;
}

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
  return samples.map(median);
}
