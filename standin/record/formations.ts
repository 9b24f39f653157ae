import type { ShotType } from "../../src/qz/match/MatchEventMap";
import { ON_COURT, type Side, type Zone } from "../match/types";
import type { Point, Spot } from "./court";

/** Half-court sets, from point guard to centre. Each is also run mirrored. */
export const SETS: readonly (readonly Spot[])[] = [
  // Four out, one in
  [
    [318, -85],
    [300, 125],
    [60, -236],
    [70, 236],
    [100, -95],
  ],
  // Horns
  [
    [335, 0],
    [55, 236],
    [55, -236],
    [205, 88],
    [205, -88],
  ],
  // Three out, two in
  [
    [328, 10],
    [228, 200],
    [228, -200],
    [200, -70],
    [85, 100],
  ],
  // Overload
  [
    [312, 95],
    [265, -165],
    [62, 236],
    [70, -150],
    [150, 100],
  ],
];

/** Filling the lanes on a fast break. */
export const BREAK_LANES: readonly Spot[] = [
  [250, 20],
  [110, 215],
  [110, -215],
  [300, -110],
  [370, 90],
];

/**
 * Of the places along the lane, defenders take the two nearest the basket and the one at the top.
 */
export const FREE_THROW = {
  shooter: [216, 0],
  attackers: [
    [135, 104],
    [135, -104],
    [330, 120],
    [345, -110],
  ],
  defenders: [
    [80, 104],
    [80, -104],
    [190, 104],
    [272, 152],
    [285, -135],
  ],
} satisfies Record<string, Spot | Spot[]>;

/** In a side's own half, from point guard to centre. */
export const JUMP_BALL: readonly Spot[] = [
  [330, 0],
  [445, 175],
  [445, -175],
  [435, -85],
  [449, 0],
];

export interface ShotSpot {
  spot: Spot;
  /** Off a pass, and off the dribble. */
  types: readonly [caught: ShotType[], created: ShotType[]];
}

/** On one side of the court; each has its mirror image. */
export const SHOT_SPOTS: Record<Zone, readonly ShotSpot[]> = {
  paint: [
    {
      spot: [78, 38],
      types: [
        ["layup", "dunk"],
        ["drivingLayup", "layup", "dunk"],
      ],
    },
    {
      spot: [98, 14],
      types: [
        ["layup", "dunk"],
        ["fingerRoll", "drivingLayup", "dunk"],
      ],
    },
    { spot: [48, 44], types: [["reverseLayup", "layup"], ["reverseLayup"]] },
    { spot: [105, 62], types: [["hook"], ["hook", "bankShot"]] },
    { spot: [148, 26], types: [["floater"], ["floater"]] },
  ],
  mid: [
    { spot: [205, 84], types: [["elbowJumper"], ["elbowJumper", "pullUp"]] },
    { spot: [232, 18], types: [["jumper"], ["pullUp", "fadeaway"]] },
    { spot: [62, 160], types: [["baselineJumper"], ["baselineJumper", "fadeaway"]] },
    {
      spot: [160, 140],
      types: [
        ["jumper", "bankShot"],
        ["pullUp", "fadeaway"],
      ],
    },
  ],
  three: [
    { spot: [62, 241], types: [["cornerThree"], ["cornerThree"]] },
    { spot: [222, 206], types: [["wingThree"], ["wingThree", "stepBackThree"]] },
    { spot: [278, 146], types: [["wingThree"], ["stepBackThree"]] },
    { spot: [320, 35], types: [["topThree"], ["topThree", "stepBackThree"]] },
    { spot: [352, 80], types: [["deepThree"], ["deepThree"]] },
  ],
};

const BENCH = { x: 150, y: -180 };
const HUDDLE_RADIUS = 46;

export function mirrored([depth, across]: Spot): Spot {
  return [depth, -across];
}

/** A side gathers in a ring in front of its bench, or wherever `centre` is. */
export function huddleSpot(side: Side, slot: number, centre?: Point): Point {
  const { x, y } = centre ?? { x: side === 0 ? -BENCH.x : BENCH.x, y: BENCH.y };
  const angle = (2 * Math.PI * slot) / ON_COURT;
  return { x: x + HUDDLE_RADIUS * Math.sin(angle), y: y + HUDDLE_RADIUS * Math.cos(angle) };
}
