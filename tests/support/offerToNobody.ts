import { findLot } from "../../standin/market/lots";
import { g_game, type TestGame } from "../harness";
import { required } from "./required";

/** Puts a player up for sale. Nobody bids, and the auction ends after so many seconds. */
export async function offerToNobody(game: TestGame, id: string, duration: number): Promise<void> {
  g_game.mgr_market.SendSellPlayer(id);
  await game.settle();
  const at = game.standin.at();
  const lot = required(findLot(at, id));
  // Nobody bids before its start.
  lot.start = lot.finish = at.now + duration;
  g_game.mgr_market.SendSynOpenMarketInfo();
  await game.settle();
}
