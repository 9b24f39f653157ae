/*
 * Offers a club its own set of auction players and lets it sign them. The set is made once for a
 * club and kept, so the list and the later signing speak of the same players. A signing first
 * checks the lot, then whether it is still on sale, then the gold, and changes nothing until all
 * three hold.
 */
import { FIRST_MARKET_PLAYER } from "../../content/facts/missions";
import { allRows, findRow } from "../../content/tables/lib/allRows";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EMarketError } from "../../src/qz/data/market/EMarketError";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { bidder, tradingClubs } from "../market/lots";
import { ON_COURT } from "../match/types";
import { protoPlayer } from "../messages/players";
import { randomFor } from "../random";
import { createPlayer } from "../world/players";
import { clubState } from "../world/state";
import { movePlayer } from "../world/transfers";

/** One for each row of `guidance_player`. */
const offers = clubState("firstMarket", (at) => {
  const random = randomFor(at.world.seed, `first market of ${at.club.id}`);
  // Positions repeat in turn: place 0 and place ON_COURT both get position 0.
  return allRows.guidance_player.map((_, place) => ({
    player: createPlayer(at, random, { ...FIRST_MARKET_PLAYER, position: place % ON_COURT }),
    isSigned: false,
  }));
});

/** The players of a new club's scripted market. The client plays their auctions by itself. */
export const firstMarket: Feature = {
  commands: {
    [Command.GetGuidancePlayerList]: (_, at) => {
      const [club, ...rivals] = tradingClubs(at);
      return {
        ProtoPlayerArray: offers(at).map(({ player }) => protoPlayer({ ...at, club }, player)),
        BidHistoryArray: rivals.slice(0, 5).map(bidder),
      };
    },

    [Command.GetGuidancePlayer]: ({ Id }, at) => {
      const price = findRow("guidance_player", Id)?.Price ?? refuse(SERVER_FAILURE, "no such lot");
      // Ids start at 1 and the list at 0, so lot 3 is entry 2. This needs the table's ids to
      // follow its rows without gaps.
      const offer = offers(at)[Id - 1];
      if (at.club.established || offer.isSigned) refuse(EMarketError.NotOnSale);
      if (at.club.gold < price) refuse(EMarketError.LacksGold);
      offer.isSigned = true;
      // The offer keeps its own copy, so later changes to the signed player don't reach the list.
      const player = structuredClone(offer.player);
      const [from] = tradingClubs(at);
      movePlayer(at, { player, from, to: at.club, price });
      return { ProtoPlayer: protoPlayer(at, player), Money: String(at.club.gold) };
    },
  },
};
