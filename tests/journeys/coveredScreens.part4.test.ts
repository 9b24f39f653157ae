/*
 * Runs the last share of the check: index 3 of 4, counted from zero.
 */
import { test } from "vitest";
import { expectScreensToLast } from "../support/coveredScreens";

test(
  "the usual scenario's screens look the same after a redraw and after another screen covered them (part 4 of 4)",
  { timeout: 900_000 },
  () => expectScreensToLast({}, 3, 4),
);
