import { Scorekeeper } from "../match/Scorekeeper";
import {
  FRAMES_PER_SECOND,
  type MatchSetup,
  periodSeconds,
  SHOT_CLOCK,
  SIDES,
} from "../match/types";
import type { Random } from "../random";

const FULL_STAMINA = 100;
const LEAST_STAMINA = 12;
/** Per second of game clock. */
const TIRING = [0.065, 0.105] as const;
const RESTING = 0.09;

interface Condition {
  secondsPlayed: number;
  stamina: number;
  tiring: number;
}

/** All that the officials' table knows at a frame: clocks, box score and who is tired. */
export class Scoreboard {
  readonly keeper: Scorekeeper;
  /** By side and place. */
  readonly conditions: Condition[][];
  clock = periodSeconds(0);
  shotClock = SHOT_CLOCK;
  isRunning = false;
  private framesIntoSecond = 0;

  constructor(
    readonly setup: MatchSetup,
    random: Random,
  ) {
    this.keeper = new Scorekeeper(setup);
    this.conditions = setup.sides.map(({ players }) =>
      players.map(() => ({
        secondsPlayed: 0,
        stamina: FULL_STAMINA,
        tiring: random.between(...TIRING),
      })),
    );
  }

  /** The stamina of the ten players on the court, in whole per cent. */
  get stamina(): number[] {
    return SIDES.flatMap((side) =>
      this.keeper.onCourt[side].map((place) => Math.round(this.conditions[side][place].stamina)),
    );
  }

  tick(): void {
    if (!this.isRunning || ++this.framesIntoSecond < FRAMES_PER_SECOND) return;
    this.framesIntoSecond = 0;
    this.clock--;
    this.shotClock = Math.max(0, this.shotClock - 1);
    for (const side of SIDES) {
      this.conditions[side].forEach((condition, place) => {
        const plays = this.keeper.onCourt[side].includes(place);
        if (plays) condition.secondsPlayed++;
        refresh(condition, plays ? -condition.tiring : RESTING);
      });
    }
  }

  /** A break in which everybody gets some breath back. */
  rest(stamina: number): void {
    for (const condition of this.conditions.flat()) refresh(condition, stamina);
  }
}

function refresh(condition: Condition, stamina: number): void {
  condition.stamina = Math.max(LEAST_STAMINA, Math.min(FULL_STAMINA, condition.stamina + stamina));
}
