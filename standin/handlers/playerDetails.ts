/*
 * Gives the details and season totals of players, whichever club they play for. Ids pass through
 * mapPlayers, which finds each player and his club, and detail or summary then describes him from
 * that club's point of view. Players on sale are found as well, and a player who has left the club
 * named in the request can be refused with a code of its own.
 */
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse } from "../feature";
import { findOnSale, saleInfo } from "../market/lots";
import { playerSummary, seasonStatistics } from "../messages/careers";
import { protoPlayer } from "../messages/players";
import { alumni } from "../season/alumni";
import { careerOf, realSeason } from "../world/careers";
import { findPlayer } from "../world/players";
import { type ClubMoment, clubOf } from "../world/state";
import type { Player } from "../world/types";

const LEFT_THE_CLUB = 2601;

/** Any club's players in full, and their totals of the season. */
export const playerDetails: Feature = {
  login: (at) => ({ PlayerSummaryArray: at.club.players.map((player) => summary(at, player)) }),
  commands: {
    [Command.GetPlayerDetail]: ({ TeamId, ObjN64Array }, at) => {
      const ids = valuesOf(ObjN64Array);
      // The alumni are matched on the club as well as the player, so having left some other club
      // does not count.
      const hasLeft = alumni(at).some(
        ({ clubId, player }) => clubId === TeamId && ids.includes(player.id),
      );
      // Being among the alumni is not enough, since a player can be with the club again. The club
      // is looked up only when hasLeft is true.
      if (hasLeft && !findPlayer([clubOf(at.world, TeamId)], ids[0])) refuse(LEFT_THE_CLUB);
      return {
        PlayerDetailArray: mapPlayers(at, ids, (home, player) => ({
          ...detail(home, player),
          PlayerSellInfo: saleInfo(at, player.id),
        })),
      };
    },
    [Command.GetPlayerSummary]: ({ PlayerList }, at) => ({
      PlayerSummaryArray: mapPlayers(at, valuesOf(PlayerList.ObjN64Array), summary),
    }),
  },
};

/** Describes each player as a member of his own club, and skips unknown ids. */
function mapPlayers<T>(
  at: ClubMoment,
  ids: readonly string[],
  describe: (at: ClubMoment, player: Player) => T,
): T[] {
  // A club's player is preferred to a lot on the market. The empty array at the end makes flatMap
  // drop an unknown id, so the answer can be shorter than the list of ids.
  const found = ids.flatMap((id) => findPlayer(at.world.clubs, id) ?? findOnSale(at, id) ?? []);
  // The moment is copied with the player's own club, because the describing functions take the
  // jersey and other club data from it.
  return found.map(({ club, player }) => describe({ ...at, club }, player));
}

function detail(at: ClubMoment, player: Player) {
  return {
    ProtoPlayer: protoPlayer(at, player),
    PlayerStatInSeasonArray: seasonStatistics(player, careerOf(at, player)),
    Jersey: at.club.jersey,
  };
}

/**
 * Shared by the login, which covers the club's own players, and by GetPlayerSummary, which covers
 * any ids.
 */
function summary(at: ClubMoment, player: Player) {
  return playerSummary(player, realSeason(at, player));
}
