import type { Point } from "../../src/engine";
import type { Scenario, Standin } from "../../standin";
import type { FakeHost } from "../hosts";
import type { Visitor } from "./page/Visitor";

/**
 * One visit to the game in a fresh browser, once in each language. A file of stops is loaded both
 * in Node and in the page, so it imports nothing of the stand-in but types.
 */
export interface Stop extends Scenario {
  /** A plain web page unless given. */
  host?: () => FakeHost;
  /** In device pixels; 720 by 1280 unless given. */
  window?: { width: number; height: number };
  /** Errors that the stop provokes on purpose, by a piece of their text. */
  allowErrors?: string[];
  /** Leaves the sign-in to `play`, which otherwise begins on the home screen. */
  signedOut?: boolean;
  /** Runs in Node before the page opens. The user will take over `world.clubs[0]`. */
  arrange?(standin: Standin): void;
  /** Runs in the page. */
  play(visitor: Visitor): Promise<void>;
}

export type Language = "EN" | "CN";

/** What the page may ask of the browser that shows it. Points are in page pixels. */
export interface Guide {
  down(point: Point): Promise<unknown>;
  move(point: Point): Promise<unknown>;
  up(): Promise<unknown>;
  type(text: string): Promise<unknown>;
  photograph(name: string): Promise<unknown>;
  /** Moves the stand-in's clock on. */
  skip(ms: number): Promise<unknown>;
}

export interface Report {
  faults: string[];
  registeredScreens: string[];
  seenScreens: string[];
}

export function stops(byName: Record<string, Stop>): Record<string, Stop> {
  return byName;
}
