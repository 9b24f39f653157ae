import { type Placement, space, stageSize } from "../../../kit";

interface Band {
  top: number;
  height: number;
}

/** The home screen is two scenes, one over the other, which share the stage in these bands. */
export const HOME = {
  topBar: { top: 0, height: 112 },
  nextMatch: { top: 136, height: 320 },
  lastMatch: { top: 472, height: 84 },
  activities: { top: 572, height: 400 },
  tasks: { top: 988, height: 152 },
  bottomBar: { top: 1160, height: 120 },
  /** How far the bars reach beyond the scenes, for windows that leave a strip free. */
  overhang: 320,
} as const;

export function band({ top, height }: Band, margin: number = space.margin): Placement {
  return { width: stageSize.width - 2 * margin, height, at: { left: margin, top } };
}
