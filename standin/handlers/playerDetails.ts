import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Feature } from "../feature";
import { findOnSale, saleInfo } from "../market/lots";
import { playerSummary, seasonStatistics } from "../messages/careers";
import { protoPlayer } from "../messages/players";
import { careerOf, realSeason } from "../world/careers";
import { findPlayer } from "../world/players";
import type { ClubMoment } from "../world/state";
import type { Player } from "../world/types";

/** Any club's players in full, and their totals of the season. */
export const playerDetails: Feature = {
  login: (at) => ({ PlayerSummaryArray: at.club.players.map((player) => summary(at, player)) }),
  commands: {
    [Command.GetPlayerDetail]: ({ ObjN64Array }, at) => ({
      PlayerDetailArray: mapPlayers(at, valuesOf(ObjN64Array), (home, player) => ({
        ...detail(home, player),
        PlayerSellInfo: saleInfo(at, player.id),
      })),
    }),
    [Command.GetPlayerSummary]: ({ PlayerList }, at) => ({
      PlayerSummaryArray: mapPlayers(at, valuesOf(PlayerList.ObjN64Array), summary),
    }),
  },
};

/** Describes each player as a member of his own club, and skips ids that are nobody's. */
function mapPlayers<T>(
  at: ClubMoment,
  ids: readonly string[],
  describe: (at: ClubMoment, player: Player) => T,
): T[] {
  const found = ids.flatMap((id) => findPlayer(at.world.clubs, id) ?? findOnSale(at, id) ?? []);
  return found.map(({ club, player }) => describe({ ...at, club }, player));
}

function detail(at: ClubMoment, player: Player) {
  return {
    ProtoPlayer: protoPlayer(at, player),
    PlayerStatInSeasonArray: seasonStatistics(player, careerOf(at, player)),
    Jersey: at.club.jersey,
  };
}

function summary(at: ClubMoment, player: Player) {
  return playerSummary(player, realSeason(at, player, at.world.season));
}
