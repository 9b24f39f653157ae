import { range } from "../tables/lib/tables";

export const MINUTE = 60;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

// Days of the season count from 1.
export const SEASON_DAYS = 21;
export const SEASON = SEASON_DAYS * DAY;
export const LEAGUE_CLUBS = 10;
/** One round a day from day 1: everybody meets everybody, at home and away. */
export const LEAGUE_ROUNDS = 2 * (LEAGUE_CLUBS - 1);
export const PLAY_OFF_DAYS = [19, 20];
/** The day of each cup round. */
export const CUP_DAYS = [4, 6, 8, 10, 12, 14, 16];
export const FRIENDLY_DAYS = [3, 7, 11, 15, 19];
export const TRAINING_DAYS = [7, 14, SEASON_DAYS];
export const DRAFT_DAYS = [6, 13, 20];

/** The best league that a club can play in; level 1 is the amateurs'. */
export const TOP_LEAGUE_LEVEL = 8;
/** Tables by league level go one past the top, since training looks at the next level's ceiling. */
export const LEAGUE_LEVELS = range(1, TOP_LEAGUE_LEVEL + 1);

export const MAX_SCOUT_STEP = 5;
export const LARGEST_SQUAD = 20;
/** What a new club pays for each player of its first market, whatever it bids. */
export const FIRST_MARKET_PRICE = 1050;
/** How many days a club has to sign a new rookie. */
export const SIGNING_DAYS = 4;
/** The league's share, in percent, of the price of a player who has just joined. */
export const HIGHEST_SALES_TAX = 40;

/** How far training can raise an attribute at a league level. */
export function attributeCeiling(level: number): number {
  return Math.min(100, 44 + 7 * level);
}

/**
 * The matches of a round as club numbers from 1. Each time that all have met, home and away are
 * swapped.
 */
export function fixtures(clubs: number, round: number): [home: number, away: number][] {
  const turning = clubs - 1;
  const turn = (round - 1) % turning;
  const isReturn = Math.floor((round - 1) / turning) % 2 === 1;
  const clubAt = (offset: number) => ((turn + offset + turning) % turning) + 1;
  return range(0, clubs / 2 - 1).map((pair) => {
    const [one, other] = [clubAt(pair), pair === 0 ? clubs : clubAt(-pair)];
    const swaps = (pair === 0 ? turn : pair) % 2 === 1;
    return swaps === isReturn ? [one, other] : [other, one];
  });
}
