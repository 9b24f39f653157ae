/*
 * Answers the market screens and passes bids, sales and dismissals on to the market modules.
 * Players and coaches share one kind of lot, so the same listing, bidding and sale functions serve
 * both, and the commands differ mainly in the id they take. Lots also feed the due events, through
 * which auctions move on without a request. The only state held here is the time of the next
 * allowed market report.
 */
import { parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { dueInAuction } from "../market/auction";
import { bid, setCeiling } from "../market/bidding";
import { allLots, findLot, listing, saleInfo } from "../market/lots";
import { dismiss, putUpForSale, sparePlayer, withdrawFromSale } from "../market/selling";
import { coachLots, marketCloseTime, playerLots } from "../market/stock";
import { protoPlayer } from "../messages/players";
import { squad } from "../messages/squad";
import { campInfo } from "../rookies/camps";
import { draftInfo } from "../rookies/draft";
import { tradableRookie, waitingList } from "../rookies/waiting";
import { clubState } from "../world/state";

const reports = clubState("marketReports", () => ({ NextReportTime: 0 }));

/** The auctions of players and coaches, and the ways of parting with a player. */
export const market: Feature = {
  // Spreading the report state sends NextReportTime along, so the client knows at login when it
  // may report again.
  login: (at) => ({ MarketCloseTime: marketCloseTime(at), ...reports(at) }),
  due: (at) => allLots(at).flatMap(dueInAuction),
  commands: {
    [Command.OpenMarket]: (_, at) => ({
      MyMarketListArray: playerLots(at).map((lot) => listing(at, lot)),
      DraftInfo: draftInfo(at),
      ...campInfo(at),
    }),
    [Command.OpenTrainerMarket]: (_, at) => ({
      MyMarketListArray: coachLots(at).map((lot) => listing(at, lot)),
    }),
    // Every id asked for gets an entry, also when its auction is over, so the answer has the same
    // length and order as the request.
    [Command.RefreshMarketPlayerList]: ({ PlayerList }, at) => ({
      PlayerSellInfoArray: valuesOf(PlayerList.ObjN64Array).map((id) => saleInfo(at, id)),
    }),
    // Unlike a player, a coach whose auction is over is left out.
    [Command.RefreshMarketTrainerList]: ({ PlayerList }, at) => ({
      PlayerSellInfoArray: valuesOf(PlayerList.ObjN64Array)
        .filter((id) => findLot(at, id))
        .map((id) => saleInfo(at, id)),
    }),

    [Command.BidPlayer]: ({ PlayerId, Price }, at) => bid(at, PlayerId, Price),
    [Command.BidTrainer]: ({ TrainerId, Price }, at) => bid(at, TrainerId, Price),
    // Setting a ceiling and changing one are the same operation, so both commands call setCeiling.
    [Command.AutoBidPlayer]: (it, at) => setCeiling(at, it.PlayerId, it.MoneyLimit),
    [Command.ModifyAutoBidPlayer]: (it, at) => setCeiling(at, it.PlayerId, it.MoneyLimit),
    [Command.AutoBidTrainer]: (it, at) => setCeiling(at, it.TrainerId, it.MoneyLimit),

    [Command.MarketReport]: (_, at) => {
      // With a pause of 60, a report at 1000 sets the next time to 1060: a report at 1059 is
      // refused and one at 1060 is accepted.
      if (reports(at).NextReportTime > at.now) refuse(SERVER_FAILURE, "reported too soon");
      const pause = parameterValue(ZParameterIndex.TLP_MARKET_REPORT_INTERVAL);
      // Object.assign changes the stored state and returns that same object, so one step both
      // starts the new pause and forms the reply.
      return Object.assign(reports(at), { NextReportTime: at.now + pause });
    },

    [Command.SellPlayer]: ({ ObjN64Array, IsRookie }, at) => {
      const ids = valuesOf(ObjN64Array);
      // A set drops repeats, so it is smaller than the list when an id occurs twice. Without this
      // the same player would be put up for sale two times.
      if (new Set(ids).size < ids.length) refuse(SERVER_FAILURE, "named twice");
      const find = IsRookie === 1 ? tradableRookie : sparePlayer;
      // All players are looked up before the first is put up for sale, so an id that is refused
      // here leaves none of the others on the market.
      const players = ids.map((id) => find(at, id));
      const lots = players.map((player) => putUpForSale(at, player));
      // The squad is read after the sales, so the roster sent back reflects them.
      return {
        PlayerSellInfoArray: lots.map((lot) => saleInfo(at, lot.id)),
        ProtoRoster: squad(at).ProtoRoster,
      };
    },

    [Command.UndoSell]: ({ PlayerId }, at) => {
      const player = withdrawFromSale(at, PlayerId);
      // The balance goes along so that the client can show the diamonds as they stand after the
      // withdrawal.
      return { ProtoPlayer: protoPlayer(at, player), Diamond: at.club.diamonds };
    },

    [Command.FirePlayer]: ({ PlayerId, IsSystemRecovery }, at) => {
      // The dismissal has to run before the squad, the waiting list and the gold are read, since
      // the reply must show the club without the player. Its return value is the money reported as
      // AddMoney.
      const AddMoney = dismiss(at, sparePlayer(at, PlayerId), IsSystemRecovery === 1);
      const S2CGetRosterResp = { ...squad(at), ...waitingList(at) };
      return { S2CGetRosterResp, AddMoney, Money: String(at.club.gold) };
    },
  },
};
