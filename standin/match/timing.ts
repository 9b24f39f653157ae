import { FRAMES_PER_SECOND, type Play, periodSeconds } from "./types";

/**
 * The frames that a play takes in the record. They follow from the plays alone, so a match's
 * length is known without writing its record.
 */
export interface Timing {
  /** Frames before the play, with the clock running. */
  live: number;
  /** Frames before the play, with the clock stopped. */
  setUp: number;
  /** Frames after the play, with the clock stopped. */
  aftermath: number;
}

const WHISTLE = 24;
/** Long enough to see the ball drop through the net. */
const SWISH = 15;

export function timingOf(play: Play, previous: Play | undefined): Timing {
  const clock = previous?.period === play.period ? previous.clock : periodSeconds(play.period);
  const [setUp, aftermath] = stoppageOf(play, previous);
  return { live: (clock - play.clock) * FRAMES_PER_SECOND, setUp, aftermath };
}

export function frameCountOf(plays: readonly Play[]): number {
  return plays.reduce((frames, play, index) => {
    const { live, setUp, aftermath } = timingOf(play, plays[index - 1]);
    return frames + live + setUp + aftermath;
  }, 0);
}

/** The length of the whole record, which begins as the players walk on. */
export function runningSeconds(plays: readonly Play[]): number {
  return Math.ceil(frameCountOf(plays) / FRAMES_PER_SECOND);
}

function stoppageOf(play: Play, previous: Play | undefined): [setUp: number, aftermath: number] {
  switch (play.kind) {
    case "jumpBall":
      return [90, 0];
    case "throwIn":
      return [previous?.kind === "periodEnd" ? 100 : 66, 0];
    case "freeThrow":
      return [play.attempt === 1 ? 135 : 90, play.made ? SWISH : 0];
    case "foul":
      return [play.on === "basket" ? SWISH : 0, WHISTLE];
    case "turnover":
      return [0, play.cause === "steal" ? 0 : WHISTLE];
    case "substitution":
      return [previous?.kind === "substitution" ? 0 : 66, 0];
    case "timeout":
      return [SWISH, 165];
    case "periodEnd":
      return [WHISTLE, 135];
    default:
      return [0, 0];
  }
}
