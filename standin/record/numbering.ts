import { ETeam } from "../../src/qz/match/record/format";
import { EPlayerData } from "../../src/qz/QGameEnum";
import type { MatchSetup, Side } from "../match/types";

export function teamOf(side: Side): ETeam {
  return side === 0 ? ETeam.Home : ETeam.Away;
}

/** A record numbers the players from 1, the home side first. */
export function indexOf({ sides }: MatchSetup, side: Side, place: number): number {
  return 1 + place + (side === 0 ? 0 : sides[0].players.length);
}

/** The frames carry every statistic but playing time, which the client counts off the clock. */
export function isCounted(statistic: EPlayerData): boolean {
  const isCount = statistic > EPlayerData.FramePlayed && statistic <= EPlayerData.PTS;
  return isCount || statistic === EPlayerData.PosAndNegValue;
}
