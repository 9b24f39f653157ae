import { lineupOf, protoRoster } from "../world/lineups";
import type { ClubMoment } from "../world/state";
import { protoPlayer } from "./players";

/** The players with a lineup, as several replies carry them. */
export function squad(at: ClubMoment, lineup = lineupOf(at)) {
  return {
    ProtoPlayerArray: at.club.players.map((player) => protoPlayer(at, player)),
    ProtoRoster: protoRoster(at.club, lineup),
  };
}
