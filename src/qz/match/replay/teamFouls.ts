export const QUARTERS = 4;

const FOULS_ALLOWED = 3;
const FOULS_ALLOWED_IN_OVERTIME = 2;
/** From the last quarter on, any foul this close to the end of a period brings the bonus. */
const CLOSING_SECONDS = 120;

export interface TeamFouls {
  /** Team fouls in the current period. */
  home: number;
  away: number;
  /** Each club's personal fouls since the match began, up to the frame applied last. */
  last_home: number;
  last_away: number;
  is_home_bonus: boolean;
  is_away_bonus: boolean;
}

export function noFouls(): TeamFouls {
  return {
    home: 0,
    away: 0,
    last_home: 0,
    last_away: 0,
    is_home_bonus: false,
    is_away_bonus: false,
  };
}

/**
 * Whether a club is in the bonus from now until the end of the period. `period` is counted from 0.
 * `fouledAt` is the number of seconds left in the period, if the club has just fouled.
 */
export function entersBonus(teamFouls: number, period: number, fouledAt?: number): boolean {
  const fouledLate = fouledAt !== undefined && fouledAt <= CLOSING_SECONDS;
  if (fouledLate && period >= QUARTERS - 1) return true;
  return teamFouls > (period < QUARTERS ? FOULS_ALLOWED : FOULS_ALLOWED_IN_OVERTIME);
}
