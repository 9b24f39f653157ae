/**
 * Turns a rating and a potential into a row of star cells, a foreground picture over a background.
 * Both numbers are first cut down to whole half stars, which decide how far the row reaches. Stars
 * are then coloured in tiers by their position, and what the potential adds beyond the rating
 * stays dark.
 */
export enum EStarImage {
  Bright = 0,
  BrightHalf = 1,
  Dark = 2,
  DarkHalf = 3,
  Red = 4,
  RedHalf = 5,
  DarkRed = 6,
  DarkRedHalf = 7,
}

export type StarCell = readonly [foreground: EStarImage, background: EStarImage];

const POINTS_PER_HALF_STAR = 5;
const STARS_PER_TIER = 4;
const TIERS = [
  { full: EStarImage.Bright, half: EStarImage.BrightHalf },
  { full: EStarImage.Red, half: EStarImage.RedHalf },
  { full: EStarImage.DarkRed, half: EStarImage.DarkRedHalf },
];

/** One star for everybody, one more per ten points of rating, then the potential in dark stars. */
export function starRow(rating: number, potential: number): StarCell[] {
  const { Bright, Dark, DarkHalf } = EStarImage;
  const halves = Math.floor(rating / POINTS_PER_HALF_STAR);
  // Taking the larger keeps earned stars in the row even if the potential is below the rating.
  const allHalves = Math.max(halves, Math.floor(potential / POINTS_PER_HALF_STAR));
  const row: StarCell[] = [[Bright, Dark]];

  // With rating 45 and potential 58, halves is 9 and allHalves 11. Stars 0 to 3 are full Bright,
  // star 4 is RedHalf over Dark, and star 5 is DarkHalf on both layers. Stars past the last tier
  // keep its colour.
  for (let star = 0; 2 * star < allHalves; star++) {
    const { full, half } = TIERS[Math.min(Math.floor(star / STARS_PER_TIER), TIERS.length - 1)];
    const background = allHalves - 2 * star > 1 ? Dark : DarkHalf;
    const earned = halves - 2 * star;
    if (earned <= 0) row.push([background, background]);
    else row.push([earned > 1 ? full : half, background]);
  }
  return row;
}
