import type { Due, Feature } from "../feature";
import { dueTipOffs, type PlayedMatch } from "./matches";
import { type Moment, startOfDay } from "./state";
import type { World } from "./types";

/** More than this in one second means that something stays due although it has happened. */
const MOST_AT_ONCE = 2000;

/**
 * Runs everything that is due up to a time, earliest first and each at its own time. So one large
 * step leaves the same world as many small ones.
 */
export function advance(world: World, features: readonly Feature[], until: number): void {
  for (let atOnce = 0; ; atOnce++) {
    const next = earliest(pending({ world, now: world.time }, features));
    if (!next || next.time > until) break;
    if (next.time > world.time) atOnce = 0;
    if (atOnce > MOST_AT_ONCE) throw new Error(`This never stops being due: ${next.happen}`);
    world.time = Math.max(world.time, next.time);
    next.happen({ world, now: world.time });
  }
  world.time = Math.max(world.time, until);
}

/** If several things are due at the same time, tip-offs come last, when all else is settled. */
function pending(at: Moment, features: readonly Feature[]): Due[] {
  return [
    nextDay(at.world, features),
    ...matchEnds(at.world, features),
    ...features.flatMap((feature) => feature.due?.(at) ?? []),
    ...dueTipOffs(at),
  ];
}

function earliest(things: Due[]): Due | undefined {
  return things.reduce((first, it) => (it.time < first.time ? it : first), things[0]);
}

function nextDay(world: World, features: readonly Feature[]): Due {
  return {
    time: startOfDay(world, world.daysBegun + 1),
    happen(at) {
      world.daysBegun++;
      for (const feature of features) feature.onNewDay?.(at, world.daysBegun);
    },
  };
}

function matchEnds(world: World, features: readonly Feature[]): Due[] {
  return world.matches
    .filter((match): match is PlayedMatch => match.played !== undefined && !match.isAnnounced)
    .map((match) => ({
      time: match.played.end,
      happen(at) {
        match.isAnnounced = true;
        for (const feature of features) feature.onMatchEnd?.(at, match);
      },
    }));
}
