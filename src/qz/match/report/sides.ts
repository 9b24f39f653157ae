import type { BoxScoreAllInfo, VideoMatchResult } from "../../../proto/msgprotoclass_qz";

/** Named as in the report's controls, with the visitors first. */
export const SIDES = ["away", "home"] as const;

export type Side = (typeof SIDES)[number];

export function teamOf(result: VideoMatchResult, side: Side): BoxScoreAllInfo {
  return side === "home" ? result.HomeBoxScoreAllInfo : result.AwayBoxScoreAllInfo;
}

export function clubOf(result: VideoMatchResult, side: Side): { id: string; name: string } {
  const { RoleID, Name } = teamOf(result, side).BoxScoreTeam.BoxScorePlayer;
  return { id: RoleID, name: Name };
}

/** The side on which a club played, if it did. */
export function sideOf(result: VideoMatchResult, clubId: string): Side | undefined {
  return SIDES.findLast((side) => clubOf(result, side).id === clubId);
}
