import { expect, it, vi } from "vitest";
import { allRows } from "../../content/tables/lib/allRows";
import { List } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EGuideIndex } from "../../src/qz/data/guide/EGuideIndex";
import { presentNewPlayer } from "../../src/qz/data/market/transferMail";
import {
  EEarningAndExpend,
  EGrowthTaskSerial,
  ETransferMarketFilterType as Flag,
} from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { ConvertUnit } from "../../src/utils/numbers";
import { bookGold } from "../../standin/world/ledger";
import { countTalent, isForTalents, missionOf } from "../../standin/world/missions";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { AUCTIONS, BID_LIST, CLOSE_MARKET, NEW_PLAYER, OPEN_MARKET } from "../support/marketWindow";
import { CONTRACT, HEADER } from "../support/playerWindow";
import { recordEvents } from "../support/recordEvents";
import { follow } from "../support/screenEntry";

const LIST = `${AUCTIONS}/lst_player`;
/**
 * The wait after a bid in which the rival outbids the club. The tests then answer the box that
 * reports it before they bid on that lot again.
 */
const RIVAL_TIME = seconds(6);

/**
 * Reads the list control anew at each call, so a test gets the lots shown at that moment, whether
 * the practice or the real market fills the list.
 */
const listed = (game: TestGame) =>
  game.control(LIST, List).array as ReturnType<typeof g_game.mgr_market.ListByFlags>;

/**
 * Opens the market straight after the start. The test of the introduction can't use this helper,
 * because it has to empty the club's gold and mock the guide before the market opens.
 */
async function openFirstMarket() {
  const game = await startGame({ club: "new", noGuides: true });
  await game.tap(OPEN_MARKET);
  return game;
}

it("a new club can win a practice auction with the window closed, and then sees the real market", async () => {
  const game = await openFirstMarket();
  const signings = recordEvents("TaskGetPlayer");
  const [wanted, other] = listed(game);
  expect(listed(game)).toHaveLength(4);

  // The bids on two lots each get an answer, although their windows are closed and the rival is the
  // same.
  vi.spyOn(Math, "random").mockReturnValue(0.99);
  // The second lot gets a tap on btn_add before its bid, so the loop covers a bid with and without
  // it. Closing the player's window each time is what leaves the rival to answer both bids in the
  // background.
  for (const place of [0, 1]) {
    await game.tap(`${LIST}/#${place}`);
    if (place === 1) await game.tap(`${CONTRACT}/btn_add`);
    expect(game.control(`${CONTRACT}/btn_auto_bid`).disabled).toBe(true);
    await game.tap(`${CONTRACT}/btn_bid`);
    await game.tap(`${HEADER}/btn_close`);
  }
  await game.wait(RIVAL_TIME);
  expect(game.box()?.content).toBe(TR("market_off_tip", other.playerName));
  // Both lots have been outbid, so more than one box may be waiting. The loop goes on until none
  // is left, as the next taps need a free screen.
  while (game.box()) await game.answer();
  // The lots were taken from the list before the bids and still show the new prices, 1030.2 and
  // 1060.5: the market updates these objects in place.
  expect([wanted.price, other.price]).toEqual([1020 * 1.01, 1050 * 1.01]);

  await game.tap(`${LIST}/#0`);
  await game.tap(`${CONTRACT}/btn_bid`);
  // The market is closed too, so the auction has to end and the player has to be presented without
  // any market window.
  await follow(game, [`${HEADER}/btn_close`, CLOSE_MARKET]);
  await game.skip(minutes(2));
  expect(game.text(NEW_PLAYER)).toContain(wanted.playerName);
  expect(signings).toHaveLength(1);
  // Bids in the practice market are settled in the client; the server's bid command isn't used for
  // them.
  expect(game.timesSent(Command.BidPlayer)).toBe(0);

  await game.tapOutside();
  await game.tap(OPEN_MARKET);
  expect(listed(game).length).toBeGreaterThan(20);

  // A server may not count him towards the mission that opens the real market.
  for (const mission of allRows.mission.filter(isForTalents))
    missionOf(game.standin.at(), mission).FinishCount = 0;
  const { club } = game.standin.at();
  const { players } = club;
  // Either sign of the earlier win must be enough to open the real market. In the first pass the
  // player has left the club but the device still has its key; in the second he is back in the
  // club but the key is deleted.
  for (const isSold of [true, false]) {
    // Filters the full list saved before the loop, so the second pass restores the player whom the
    // first one removed.
    club.players = players.filter(({ id }) => !isSold || id !== wanted.playerId);
    // As on another device, where the win isn't known.
    if (!isSold) g_game.mgr_version_data.DeleteKey("_first_market_over");
    await game.reload();
    // Makes sure that the client has loaded the changed roster, without which the check of the
    // market would prove nothing about this case.
    expect(g_game.mgr_roster.FindPlayerData(wanted.playerId) === undefined).toBe(isSold);
    await game.tap(OPEN_MARKET);
    expect(listed(game).length).toBeGreaterThan(20);
  }
});

it("a new club's practice market outlasts faults and refusals of the server, and the club's bids stay in it", async () => {
  const game = await openFirstMarket();
  const isReal = () => g_game.mgr_market.CheckOpenReallyTransferMarket();
  // Failures with code -1 and refusals with code 1212 are tried one after the other, since neither
  // may be taken as a sign that the practice market is over.
  game.standin.faults.add(Command.GetGuidancePlayerList, { code: -1 }, 10);
  await game.wait(seconds(15));
  expect(isReal()).toBe(false);
  await follow(game, [`${LIST}/#3`, `${CONTRACT}/btn_bid`, `${HEADER}/btn_close`]);
  const [bid] = g_game.mgr_market.ListByFlags(Flag.Bid);
  game.standin.faults.add(Command.GetGuidancePlayerList, { code: 1212 }, Infinity);
  await game.wait(seconds(30));
  await game.answer();
  expect(isReal()).toBe(false);
  // toContain compares objects by identity, so the list must still hold the very lot that was bid
  // on, not a new one for the same player.
  expect(listed(game)).toContain(bid);
});

it("a new club's practice market stays open until all auctions in which the club has bid are over", async () => {
  const game = await openFirstMarket();
  const lots = listed(game);
  // Leaves the player's window open after the rival's answer. That's why the header is closed
  // before the next call, and why the second bid on lot 0 needs no new tap on the list.
  const bidFor = async (place: number) => {
    await follow(game, [`${LIST}/#${place}`, `${CONTRACT}/btn_bid`]);
    await game.wait(RIVAL_TIME);
    await game.answer();
  };
  await bidFor(3);
  await game.tap(`${HEADER}/btn_close`);
  await bidFor(0);
  await game.tap(`${CONTRACT}/btn_bid`);
  // GetSellLeftTime counts in seconds from the present moment. It is read again for lot 3 below,
  // because this skip has used up part of that lot's time.
  await game.skip(seconds(lots[0].GetSellLeftTime() + 5));
  expect(game.text(NEW_PLAYER)).toContain(lots[0].playerName);
  // Lot 0 is won, but the club has also bid on lot 3. Being outbid there doesn't release the
  // market; only the end of that auction does.
  expect(g_game.mgr_market.CheckOpenReallyTransferMarket()).toBe(false);
  await game.skip(seconds(lots[3].GetSellLeftTime() + 5));
  expect(g_game.mgr_market.CheckOpenReallyTransferMarket()).toBe(true);
});

it("a player won in the last seconds of a practice auction joins the club despite a reload, a refusal and a lost reply", async () => {
  const game = await openFirstMarket();
  game.allowErrors("network error Code=-1");
  // Only two seconds are left, yet the rival's answer is awaited for six and a second bid follows.
  // This works only if late bids keep the auction open.
  await game.skip(seconds(listed(game)[0].GetSellLeftTime() - 2));
  const [{ playerId, playerName }] = listed(game);
  await game.tap(`${LIST}/#0`);
  await game.tap(`${CONTRACT}/btn_bid`);
  await game.wait(RIVAL_TIME);
  await game.answer();
  await game.tap(`${CONTRACT}/btn_bid`);
  await game.reload();
  await game.tap(OPEN_MARKET);
  // The practice auction survives the reload with its leader, and the list is down to this one
  // lot.
  expect(listed(game).map((lot) => [lot.playerId, lot.IsLedBySelf()])).toEqual([[playerId, true]]);

  // The requests for the player meet three faults in turn: a failure with code -1, a lost reply
  // and a refusal with code 1212. Each fault is set before the request that it is meant for.
  game.standin.faults.add(Command.GetGuidancePlayer, { code: -1 });
  await game.skip(seconds(listed(game)[0].GetSellLeftTime()));
  await game.until(() => game.box());
  await game.answer();
  expect(g_game.mgr_roster.FindPlayerData(playerId)).toBeUndefined();
  game.standin.faults.add(Command.GetGuidancePlayer, "lost");
  // Nothing is tapped here, so the second request has to be the client's own retry.
  await game.until(() => game.timesSent(Command.GetGuidancePlayer) === 2);
  game.standin.faults.add(Command.GetGuidancePlayer, { code: 1212 });
  await game.reload();
  expect(game.text(NEW_PLAYER)).toContain(playerName);
  await game.tapOutside();
  // Another reload shows that the finished presentation is remembered and not repeated.
  await game.reload();
  expect(game.isShown(NEW_PLAYER)).toBe(false);
});

it("a player won in a practice auction is presented once, even on a slow connection, and again if he returns to the club", async () => {
  const game = await openFirstMarket();
  const signings = recordEvents("TaskGetPlayer");
  const [{ playerId }] = listed(game);
  await follow(game, [`${LIST}/#0`, `${CONTRACT}/btn_bid`]);
  await game.wait(RIVAL_TIME);
  await game.answer();
  await game.tap(`${CONTRACT}/btn_bid`);
  // The line becomes slow only after the bids, so the delay affects the end of the auction and the
  // request for the player, not the bidding.
  game.backend.line = { delayMs: () => 2000, passage: () => "passes" };
  await game.until(() => game.isShown(NEW_PLAYER), minutes(3));
  await game.tapOutside();
  await game.wait(seconds(20));
  expect(game.isShown(NEW_PLAYER)).toBe(false);
  expect(signings).toHaveLength(1);

  const { club } = game.standin.at();
  const { players } = club;
  // The player is first missing from the club and then back in it, with one call to present him in
  // each pass. The count of 2 below is one signing from the auction and one from these two calls
  // together.
  for (const isBack of [false, true]) {
    club.players = players.filter(({ id }) => isBack || id !== playerId);
    presentNewPlayer(playerId);
    await game.wait(seconds(10));
  }
  expect(game.isShown(NEW_PLAYER)).toBe(true);
  expect(signings).toHaveLength(2);
});

it("the client stops requesting a player won in a practice auction if the club can't pay for him", async () => {
  const game = await openFirstMarket();
  game.allowErrors("network error Code=2804");
  const [lot] = listed(game);
  await game.tap(`${LIST}/#0`);
  await game.tap(`${CONTRACT}/btn_bid`);
  await game.wait(RIVAL_TIME);
  await game.answer();
  await game.tap(`${CONTRACT}/btn_bid`);
  const at = game.standin.at();
  // Books minus the whole balance, which brings the club's gold on the server to zero. It comes
  // after the winning bid, which the club could still afford.
  bookGold(at, EEarningAndExpend.PlayerSalary, -at.club.gold);
  await game.skip(seconds(lot.GetSellLeftTime() + 1));
  await game.answer();
  await game.skip(minutes(61));
  await game.wait(minutes(1));
  // How often the client tries before it gives up is left open. The test only demands that the
  // number no longer grows once more than an hour has passed.
  const asked = game.timesSent(Command.GetGuidancePlayer);
  await game.wait(minutes(2));
  expect(game.timesSent(Command.GetGuidancePlayer)).toBe(asked);
  expect(game.box()).toBeUndefined();
});

it("a new club can also bid in a practice auction from the watch list and from the list of its bids", async () => {
  const game = await openFirstMarket();
  const [wanted] = listed(game);
  await follow(game, [`${LIST}/#0`, `${CONTRACT}/btn_sign`]);
  await game.answer();
  await follow(game, [`${HEADER}/btn_close`, `${AUCTIONS}/btn_my_sign`]);
  // Kept from before the bid, because the lot's price is compared with it once the bid is placed.
  const offered = game.text(`${BID_LIST}/lst_player/#0/btn`);
  const { gold } = g_game.mgr_currency;
  // Changes the client's balance only, so the refusal has to come from the client's own check. The
  // old amount is put back below as a string, the form that UpdateCurrency is given here.
  g_game.mgr_currency.UpdateCurrency("0");
  await game.tap(`${BID_LIST}/lst_player/#0/btn`);
  expect(game.openScreens()[0]).toBe("UILackOfResources");
  await game.tapOutside();
  g_game.mgr_currency.UpdateCurrency(String(gold));
  await game.tap(`${BID_LIST}/lst_player/#0/btn`);
  expect(offered).toContain(ConvertUnit(wanted.price));
  await follow(game, [`${BID_LIST}/btn_ok`, `${AUCTIONS}/btn_my_bid`]);
  // The phone sleeps past the auction's end before the rival can bid.
  await game.skip(minutes(4));
  // The rival has outbid the club after the sleep, and the auction still runs, so the club needs
  // this second bid to win.
  await game.tap(`${BID_LIST}/lst_player/#0/btn`);
  await game.tap(`${BID_LIST}/btn_ok`);
  await game.skip(seconds(wanted.GetSellLeftTime() - 2));
  await game.until(() => game.isShown(NEW_PLAYER));
  await game.settle();
  await game.tapOutside();
  await game.until(() => listed(game).length > 20);
  expect(g_game.mgr_roster.FindPlayerData(wanted.playerId)).toBeDefined();
});

it("on a slow connection, a new club's bids all count for its missions, even during a report", async () => {
  const game = await openFirstMarket();
  for (const { playerId } of listed(game)) g_game.mgr_market.MarkPlayer(playerId, true);
  await follow(game, [CLOSE_MARKET, OPEN_MARKET, `${AUCTIONS}/btn_my_sign`]);
  game.backend.line = { delayMs: () => seconds(4), passage: () => "passes" };
  for (const place of [0, 1, 2]) {
    // Without settling, the test goes on while the slow replies are still under way. The next bid
    // can then fall into the time when the client is reporting an earlier one.
    await game.tap(`${BID_LIST}/lst_player/#${place}/btn`, { settle: false });
    await game.wait(seconds(5));
  }
  await game.wait(minutes(1));
  const steps = g_game.mgr_task.GetGrowthTaskArrayByGroupSerial(EGrowthTaskSerial.BidPrice);
  // Every step of the mission has to show all three bids, however many steps the group has.
  expect(steps.map((step) => step.curr_count)).toEqual(steps.map(() => 3));
});

it("a new club's practice market is replaced by the real one at once when the club signs a good player elsewhere", async () => {
  const game = await openFirstMarket();
  countTalent(game.standin.at(), 99);
  g_game.message.Send(EGameEvent.TaskGetPlayer, { player_poteantail: 99 });
  await game.wait(seconds(3));
  expect(g_game.mgr_market.CheckOpenReallyTransferMarket()).toBe(true);
  expect(listed(game).length).toBeGreaterThan(20);
});

it("a new club's practice market replaces each finished auction with the next, and starts again after the last", async () => {
  const game = await openFirstMarket();
  const numbers = () => listed(game).map((lot) => lot.zdb_id);
  await game.skip(seconds(listed(game)[0].GetSellLeftTime() + 1));
  await game.wait(seconds(2));
  // The list moves along by one: when lot 1 ends, lot 5 joins at the end. After the last lot it
  // begins again with 1 to 4, as checked below.
  expect(numbers()).toEqual([2, 3, 4, 5]);
  for (let round = 0; round < 2; round++) await game.skip(minutes(5));
  await game.wait(seconds(2));
  expect(numbers()).toEqual([1, 2, 3, 4]);
});

it("a new club's practice market stays open after the introduction's simulated auction, which costs no gold", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const at = game.standin.at();
  bookGold(at, EEarningAndExpend.PlayerSalary, -at.club.gold);
  // The client learns of the empty balance by loading the club again.
  await game.reload();
  const squad = g_game.mgr_roster.GetArrayPlayerId();
  const guide = vi.spyOn(g_game.mgr_guide, "IsStarted");
  // Reports only the market's introduction as started, and only when asked without a step. A
  // question about a particular step gets false.
  guide.mockImplementation((id, step) => id === EGuideIndex.WelcomeTransferMarket && !step);
  await game.tap(OPEN_MARKET);
  expect(listed(game)).toHaveLength(1);
  // The second time, the player has been presented before.
  for (let time = 0; time < 2; time++) {
    await follow(game, [`${LIST}/#0`, `${CONTRACT}/btn_bid`]);
    await game.until(() => game.isShown(NEW_PLAYER));
    await game.settle();
    await game.tapOutside();
    expect(game.isShown(LIST)).toBe(true);
  }
  // The simulated win may not leave the player in the squad, nor end the practice market.
  expect(g_game.mgr_roster.GetArrayPlayerId()).toEqual(squad);
  expect(g_game.mgr_roster.GetLastPlayerInRoster()?.IsInSell()).toBe(false);
  expect(g_game.mgr_market.CheckOpenReallyTransferMarket()).toBe(false);
});
