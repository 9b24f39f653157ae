// The entries of all features. Vite gathers them, so a tour stop, which plain Node loads too,
// imports its feature's file instead.

import type { Scenario } from "../../standin";
import type { ScreenEntries } from "./screenEntry";

const files = import.meta.glob<ScreenEntries>("./entries/*.ts", { eager: true, import: "default" });

/** A test compares these with the registered screens. */
export const SCREEN_ENTRIES: ScreenEntries = Object.assign({}, ...Object.values(files));

/** The home screen itself, and those that every start passes through on the way to it. */
export const SCREENS_WITHOUT_ENTRY = ["UILoading", "UILoginMain", "UIMain"];

const keyOf = (scenario: Scenario = {}) => JSON.stringify(Object.entries(scenario).sort());

/** Each scenario that some entry needs, the usual one first. */
export const ENTRY_SCENARIOS: Scenario[] = [
  ...new Map(
    [{}, ...Object.values(SCREEN_ENTRIES).map(({ scenario = {} }) => scenario)].map((it) => [
      keyOf(it),
      it,
    ]),
  ).values(),
];

export function entriesOf(scenario: Scenario): ScreenEntries {
  const entries = Object.entries(SCREEN_ENTRIES);
  return Object.fromEntries(entries.filter(([, it]) => keyOf(it.scenario) === keyOf(scenario)));
}
