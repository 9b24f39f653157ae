/*
 * Checks the market's rules in a small game that is set up before each test, with tiny data tables
 * and the clock at `NOW`. Many tests feed a made-up server reply through `sync` and then read the
 * result from the managers in `g_game`. Lists are compared as their player ids joined into one
 * string, so "4321" means four lots in that order.
 */
import { beforeEach, describe, expect, it } from "vitest";
import { makePlayer, startRulesBench } from "../../../../tests/support/rulesBench";
import { g_game } from "../../../game/globals";
import { EParameter, ZParameterIndex as Z } from "../../../parameter_def";
import {
  type MyMarketList,
  RookieForSign,
  S2CGetGuidancePlayerListResp,
  S2COpenMarketResp,
} from "../../../proto/msgprotoclass_qz";
import type { MessageInit } from "../../../proto/schema";
import {
  ETrainerMarketFilterType as CoachFlag,
  ETransferMarketFilterType as Flag,
  ETransferMarketSortType as Sort,
} from "../../QGameEnum";
import { EMarketAttrFilter as Attr } from "./attributeFilter";
import { CMarketTrainer } from "./CMarketTrainer";
import { coachSchedule } from "./coachSchedule";
import { COACH_RULES, type ListQuery } from "./listRules";
import { GetPlayerRecycleParam, raisedPrice, saleTax } from "./rules";

const NOW = 1_000_000;
const OWN = "77";
const ids = (entries: { playerId: string }[]) => entries.map((it) => it.playerId).join("");

function sync(reply: MessageInit<S2COpenMarketResp>): void {
  g_game.mgr_market.UpdateFromMessage(new S2COpenMarketResp(reply));
}

/**
 * `left` counts seconds from `NOW`, so a negative value makes an auction that has already ended.
 * `fields` is spread last and can replace a default, as `TeamId: OWN` does for the club's own lot.
 */
function lot(id: number, left: number, fields: MessageInit<MyMarketList> = {}) {
  return { PlayerId: String(id), TeamId: "9", FinishTime: NOW + left, ...fields };
}

beforeEach(() => {
  const parameters = {
    [Z.TLP_544]: 1,
    [Z.TLP_MARKET_MAX_SIGN_NUM]: 2,
    [Z.TLP_CAMPUS_CYCLE_ROUND]: 0,
    [EParameter.BidHistorySize]: 2,
    [EParameter.EndedBidKeepTime]: 100,
  };
  const game = startRulesBench({
    tables: {
      parameter: Object.entries(parameters).map(([id, Value]) => ({ Id: Number(id), Value })),
      transfers_set_add_money: [{ Id: 1, SetAddMoney: 15 }],
      transfers_systemrecovery: [{ Id: 1, PotentialMax: 49, SystemRecovery: 1, RecoveryPrice: 30 }],
      transfers_tax: [
        { Id: 1, TimeMin: 10, TimeMax: 100, Tax: 40 },
        { Id: 2, TimeMin: 101, TimeMax: 200, Tax: 5 },
      ],
      campus: [
        { Id: 1, Price_10: 900, discount: 500, discount_end: NOW },
        { Id: 4, cyclic_order: 6 },
      ],
    },
  });
  game.SetServerTime(NOW);
  // Season 12 is a multiple of the cycle. The parameter of 0 makes `GetCampusPositionUp` fall back
  // to 6 seasons, and 12 % 6 = 0 counts as turn 6, which belongs to camp 4.
  Object.assign(game.mgr_role_info, { role_id: OWN, season_id: "1", season_index: 12 });
  game.mgr_version_data.InitVersionData(game.mgr_role_info);
  game.mgr_market.InitLocalStorage();
});

describe("the market's lists", () => {
  const best = (...ObjN32Array: number[]) => ({ RoleAttr: { ObjN32Array } });
  // Speed is the seventh number in the lot's own `ObjN32Array`. The ratings by position lie inside
  // `RoleAttr`, so one lot can spread both helpers without either overwriting the other.
  const speed = (value: number) => ({ ObjN32Array: [0, 0, 0, 0, 0, 0, value, 0, 0] });

  // A query holds the sorting, the filter mask, the chosen attributes and their limits, in that
  // order.
  it.each<[string, ListQuery, string]>([
    ["show the lots that end soonest first by default", [], "4321"],
    ["keep the server's order if the chosen sorting is unknown", [17], "1234"],
    ["sort by the better of rating and potential", [Sort.PotentialDown], "2134"],
    [
      "find players whose first or second position is any of those chosen",
      [undefined, Flag.SF | Flag.C],
      "21",
    ],
    [
      "treat a player rated the same at all positions as a guard",
      [undefined, Flag.SG | Flag.Other],
      "43",
    ],
    [
      "are empty if a player would have to be both the club's own and another club's",
      [undefined, Flag.Mine | Flag.Other],
      "",
    ],
    [
      "list an auction among the running ones for less than 5 seconds after its end",
      [undefined, Flag.NotTimeOut],
      "21",
    ],
    [
      "list an auction among the ended ones only more than 5 seconds after its end",
      [undefined, Flag.TimeOut],
      "4",
    ],
    [
      "take a chosen age as a maximum and a chosen speed as a minimum",
      [9, 0, [Attr.Speed, Attr.Age], [60, 30]],
      "1",
    ],
  ])("%s", (_what, query, expected) => {
    // The lots sit on the edges of the rules. Lots 2, 3 and 4 ended 4, 5 and 6 seconds ago, so lot
    // 3 is in neither the running nor the ended list. Lot 1 just meets speed 60 and age 30, while
    // lot 2 is a year too old and lot 3 a point too slow. Lot 2's potential of 71 beats lot 1's
    // rating of 70.
    sync({
      MyMarketListArray: [
        lot(1, 60, { ...best(1, 1, 1, 8, 9), ...speed(60), Age: 30, Overrall: 70, Potential: 60 }),
        lot(2, -4, { ...best(9, 1, 8, 1, 1), ...speed(70), Age: 31, Potential: 71, TeamId: OWN }),
        lot(3, -5, { ...best(5, 5, 5, 5, 5), ...speed(59) }),
        lot(4, -6),
      ],
    });
    expect(ids(g_game.mgr_market.ListSellPlayers(...query))).toBe(expected);
  });

  it("show no coaches if two kinds are selected, but all coaches if all kinds are", () => {
    const coaches = [Object.assign(new CMarketTrainer("1"), { _trainer_type: 1 })];
    const { AllPos, OutsideScoring, Playmaking } = CoachFlag;
    // The single coach has type 1, which `OutsideScoring` selects. Adding a second kind to the
    // mask drops him, because the kinds don't add up as positions do for players.
    const masks = [AllPos, OutsideScoring, OutsideScoring | Playmaking];
    expect(masks.map((mask) => ids(COACH_RULES.SortAndFilterList(coaches, 0, mask)))).toEqual([
      "1",
      "1",
      "",
    ]);
  });

  it("number the prospects of the class, and name anybody else who was scouted", () => {
    const ProbeResultArray = ["1", "2"].map((Id) => ({ Id, Name: "Ned" }));
    const names = (...class_ids: string[]) => {
      sync({ DraftInfo: { RookieArray: class_ids.map((Id) => ({ Id })), ProbeResultArray } });
      return g_game.mgr_market.draft.ListDraftPlayers().map((it) => it.nameMask);
    };
    // Both were scouted, but only prospect 1 belongs to the class. He gets a number by his place,
    // and prospect 2 gets his real name.
    expect(names("1")).toEqual(["PLAYER1", "Ned"]);
    // The second sync reuses the entry of prospect 1, who has left the class. His old "PLAYER1"
    // must give way to his name, and the number goes to prospect 3, who comes last because he is
    // unscouted.
    expect(names("3")).toEqual(["Ned", "Ned", "PLAYER1"]);
  });

  it("put scouted prospects first, and sort the others only by height", () => {
    const RookieArray = [200, 190, 210, 180].map((Height, place) => ({
      Id: `${place + 1}`,
      Height,
    }));
    const ProbeResultArray = [
      { Id: "3", Height: 210, Overrall: 4000 },
      { Id: "4", Height: 180, Overrall: 5000 },
    ];
    sync({ DraftInfo: { RookieArray, ProbeResultArray } });
    const sorts = [undefined, Sort.PotentialDown, Sort.HeightUp];
    // Prospects 3 and 4 are scouted and lead each time. By potential, 4 comes before 3 with 5000
    // to 4000, while 1 and 2 keep the server's order. By height, both groups are sorted
    // separately: 180 and 210, then 190 and 200.
    expect(sorts.map((sort) => ids(g_game.mgr_market.draft.ListDraftPlayers(sort)))).toEqual([
      "3412",
      "4312",
      "4321",
    ]);
  });
});

it("marking a player on the market fails if the club has bid on him or has marked as many as allowed", () => {
  sync({ MyMarketListArray: [lot(1, 60, { IsBid: 1 }), lot(2, 60), lot(3, 60), lot(4, 60)] });
  // Two marks are allowed. The refusal for lot 1 uses up none of them, so lots 2 and 3 still
  // succeed and lot 4 is one too many.
  const answers = ["1", "2", "3", "4"].map((id) => g_game.mgr_market.MarkPlayer(id, true));
  expect(answers).toEqual([false, true, true, false]);
});

it("the device remembers the last auctions that the club has bid on, for a limited time after their end", () => {
  const { bided } = g_game.mgr_market;
  // Lot 4 ended 101 seconds ago, just over the limit of 100. Of the other three, only two fit into
  // the history, so lot 1, which ended earliest, is dropped. Lot 5 has no bid from the club.
  const bids = [-30, -10, -20, -101].map((left, place) => lot(place + 1, left, { IsBid: 1 }));
  sync({ MyMarketListArray: [...bids, lot(5, -5)] });
  bided.InitLocalStorage();
  expect(ids(bided.GetVisibleTblBided())).toBe("32");
  // Now lot 3 ended 101 seconds ago and goes, while lot 2 is at 91 and stays.
  g_game.SetServerTime(NOW + 81);
  bided.RefreshTblBided();
  expect(ids(bided.GetVisibleTblBided())).toBe("2");
});

it("the practice market works with a single rival club, which can bid often and on several players", () => {
  const market = g_game.mgr_market;
  const reply = new S2CGetGuidancePlayerListResp({
    ProtoPlayerArray: [{ PlayerId: "1" }, { PlayerId: "2" }],
    BidHistoryArray: [{ TeamId: "5" }],
  });
  market.first_market.HandleGetGuidePlayerList(reply);
  // Repeating the bid gives a second rival the chance to show up, if one could be picked. The set
  // below merges equal bids, so it holds a single entry only if bidder and price never vary.
  for (let draw = 0; draw < 10; draw++)
    market.first_market.AIBid(market.GetSellPlayer("1").playerId, 1234);
  market.first_market.AIBid(market.GetSellPlayer("2").playerId, 1500);
  const bids = market.first_market.GetGuideFakePlayerDetail("1")?.PlayerSellInfo.BidHistoryArray;
  // The price of 1234 is raised by 1% to 1246.34. The later bid of 1500 on player 2 must leave no
  // trace in the history of player 1.
  expect(new Set(bids?.map((it) => `${it.TeamId} ${it.Price}`))).toEqual(new Set(["5 1246.34"]));
});

it("a new club sees the real market at once if the server has no players for the practice market", () => {
  const market = g_game.mgr_market;
  // A club created this very second still counts as new, which keeps the real market closed until
  // the empty reply arrives.
  g_game.mgr_role_info.create_time = NOW;
  expect(market.CheckOpenReallyTransferMarket()).toBe(false);
  market.first_market.HandleGetGuidePlayerList(new S2CGetGuidancePlayerListResp());
  expect(market.CheckOpenReallyTransferMarket()).toBe(true);
});

it("the data tables set the next bid, the tax on a sale, and for which players the league makes an offer", () => {
  expect([raisedPrice(100), raisedPrice(100, 2)]).toEqual([115, undefined]);
  // A time below the first range still takes the first tax, and a time beyond the last range keeps
  // the last one. `wait` is the distance to the next range: 101 - 0 = 101 and 101 - 100 = 1, then
  // 0 when no lower tax follows.
  expect([0, 100, 999].map(saleTax)).toEqual([
    { tax: 40, wait: 101 },
    { tax: 40, wait: 1 },
    { tax: 5, wait: 0 },
  ]);
  // The table's maximum is 49. The league still makes an offer at 49.9, so the fraction doesn't
  // count, but it makes none at 50.
  const offers = [49.9, 50].map((Spare20) =>
    GetPlayerRecycleParam(makePlayer({ Overall: 20, Spare20 })),
  );
  expect(offers.map((it) => it.isRecycle)).toEqual([true, false]);
});

it("a rookie counts as the club's player before and after he has signed, and keeps his medals", () => {
  // The rookie's `TeamId` differs from the club's, so the `Mine` filter can't find him by team
  // alone. His deadline lies ahead, since `ListTrainingPlayers` leaves out expired rookies.
  const { player_msg } = makePlayer({ Spare7: 301, Spare8: 1 }, { TeamId: "0" });
  g_game.mgr_roster.AddPlayerInRookieForSign(
    new RookieForSign({ ProtoPlayer: player_msg, ExpiredTime: NOW + 60 }),
  );
  const rookies = g_game.mgr_market.camps.ListTrainingPlayers(undefined, Flag.Mine);
  expect(rookies.map((it) => it.GetSkill())).toEqual([[301, 1, 0, 0]]);
  const [{ playerId }] = rookies;
  g_game.mgr_roster.UpdateRosterForRookieSign(playerId, 5);
  expect(g_game.mgr_roster.FindPlayerData(playerId)?.GetIsSelfPlayer()).toBe(true);
});

// Each row gives the open ids, the last camp, the camps on offer and the one chosen. In the third
// row, camp 3 isn't in the table, and camp 4 replaces it because both are seasonal.
it.each([
  ["all camps, if the server closes none", [], 1, [1, 4], 1],
  ["only open camps, with the first one chosen if the last one has closed", [1], 4, [1], 1],
  ["this season's camp in place of last season's", [1, 4], 3, [1, 4], 4],
])("a club can choose from %s", (_, ObjN32Array, LastCampusType, offered, chosen) => {
  sync({ ObjN32Array, LastCampusType });
  const { camps } = g_game.mgr_market;
  expect(camps.ListOpenCampus().map((camp) => camp.GetID())).toEqual(offered);
  expect(camps.GetLastTrainingCampus()?.GetID()).toBe(chosen);
});

it("the discount on a training camp can be used only once", () => {
  const { camps } = g_game.mgr_market;
  expect([1, 3].map((id) => camps.GetCampusPositionUp(id))).toEqual([1, 4]);
  // The unknown id 99 leads to the first camp. Its discount ends at `NOW`, and that last second
  // still counts, so ten draws cost 500 instead of 900.
  expect(camps.GetTrainingCampus(99)?.GetCost10()).toBe(500);
  camps.UpdateCounters({ CampusDiscountTimes: 1, CampusMinPotentialTimes: 0 });
  expect(camps.GetTrainingCampus(1)?.GetCost10()).toBe(900);
});

it.each<[string, number[], string]>([
  ["2 for ten days, and then as 1", [18, 10], "1-10:2 11-18:1"],
  ["2 for 17 days, and as 1 on the last day", [18, 17], "1-17:2 18:1"],
  ["18 for the whole season if no coaches are on sale", [0], "1-18:18"],
])("the highest coach level on sale is listed as %s", (_, lengths, expected) => {
  // A row's place gives the coach level, starting at 1, and its length says for how many days from
  // day 1 that level is on sale.
  const rows = lengths.map((length) =>
    Object.fromEntries(Array.from({ length }, (_, day) => [`Day${day + 1}`, 1])),
  );
  expect(
    coachSchedule(rows)
      .map(({ days, level }) => `${days}:${level}`)
      .join(" "),
  ).toBe(expected);
});
