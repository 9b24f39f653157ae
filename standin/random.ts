import { seededRandom } from "../content/tables/lib/random";
import { sumOf } from "../src/utils/numbers";

/** Seeded draws: the same seed always gives the same world and the same match. */
export class Random {
  /** Uniform in [0, 1). */
  readonly next: () => number;

  constructor(seed: number) {
    this.next = seededRandom(seed);
  }

  chance(probability: number): boolean {
    return this.next() < probability;
  }

  between(min: number, max: number): number {
    return min + this.next() * (max - min);
  }

  /** Both ends included. */
  int(min: number, max: number): number {
    return Math.floor(this.between(min, max + 1));
  }

  pick<Item>(items: readonly Item[]): Item {
    return items[this.int(0, items.length - 1)];
  }

  weighted<Item>(items: readonly Item[], weightOf: (item: Item) => number): Item {
    let left = this.next() * sumOf(items, weightOf);
    for (const item of items) {
      left -= weightOf(item);
      if (left < 0) return item;
    }
    return items[0];
  }
}

/** A separate generator for one subject. Its numbers don't depend on what else has been drawn. */
export function randomFor(seed: number, subject: string): Random {
  let state = seed;
  for (const character of subject) state = Math.imul(state ^ character.charCodeAt(0), 0x01000193);
  return new Random(state);
}
