const FAINT = "[66738A]";

/**
 * The score of a club's match as markup, with the away side's points first. The opponent's points
 * are faint, so that the club's own stand out.
 */
export function resultScore(awayScore: number, homeScore: number, isHome: boolean): string {
  return isHome
    ? `[b]${FAINT}${awayScore}-[-]${homeScore}`
    : `[b]${awayScore}${FAINT}-${homeScore}`;
}
