import type { TeamHistory } from "../../../proto/msgprotoclass_qz";
import { ETeamHistoryCupType } from "../../QGameEnum";

/** The server may list the play-offs of this one season more than once for a club. */
const DOUBLED_SEASON = 18;
const { PlayoffRankHistory1, PlayoffRankHistory2 } = ETeamHistoryCupType;

/** Moves that season's play-off records to the end. Of several, only the titles stay. */
export function FilterRedundantCup(records: readonly TeamHistory[]): TeamHistory[] {
  const isSuspect = ({ SeasonIndex, Type }: TeamHistory) =>
    SeasonIndex === DOUBLED_SEASON &&
    (Type === PlayoffRankHistory1 || Type === PlayoffRankHistory2);
  const suspects = records.filter(isSuspect);
  return [
    ...records.filter((record) => !isSuspect(record)),
    ...suspects.filter(({ Type }) => suspects.length === 1 || Type === PlayoffRankHistory1),
  ];
}
