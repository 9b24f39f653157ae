/*
 * Plays the transfer market through its windows: bidding, automatic bids, the watch list, sorting
 * and filtering, and selling or dismissing players. A test usually opens the market, picks a row,
 * and finds the server's lot with the same player id. It then acts through taps, changes the lot
 * or the club's gold on the server, lets time pass, and compares what the client shows with what
 * the server holds. A change on the server reaches the client only with a later reply, which is
 * why a wait, a skip or a reload stands between such a change and its check. Gold has two accounts
 * that differ during an auction: a leading bid lowers the balance at once, while the ledger books
 * the expense when the player is won.
 */
import { describe, expect, it } from "vitest";
import { HOUR } from "../../content/facts/season";
import { clock, List } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { openClub, openPlayers } from "../../src/qz/common/links";
import type { CMarketPlayerInfo } from "../../src/qz/data/market/CMarketPlayerInfo";
import { EMarketError } from "../../src/qz/data/market/EMarketError";
import {
  EEarningAndExpend,
  EGrowthTaskSerial,
  EMarketTab,
  ENewsType,
  EPlayerTab,
  EPostion,
  ERosterTab,
  ETaskState,
  ETransferMarketFilterType as Flag,
} from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { ConvertUnit, sumOf } from "../../src/utils/numbers";
import { RIVAL_ANSWER_TIME, rivalBid, setStake } from "../../standin/market/auction";
import { allLots, findLot, type Lot, removeLot } from "../../standin/market/lots";
import { putUpForSale } from "../../standin/market/selling";
import { cycleTraining } from "../../standin/training/cycle";
import { bookGold, ledgerOf } from "../../standin/world/ledger";
import { transferLog } from "../../standin/world/transferLog";
import { g_game, hours, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { expectBox } from "../support/expectBox";
import { mailKinds } from "../support/mailKinds";
import {
  AUCTIONS,
  BID_LIST,
  CLOSE_MARKET,
  COACH,
  COACH_LIST,
  COACH_TAB,
  COACHES,
  DISMISSAL,
  NEW_PLAYER,
  OPEN_MARKET,
  PRICE_KEYS,
  REPORT,
  SALE,
  typeNumber,
} from "../support/marketWindow";
import { CONTRACT, HEADER, openSquad, ownPlayer } from "../support/playerWindow";
import * as roster from "../support/roster";
import { follow } from "../support/screenEntry";

const LIST = `${AUCTIONS}/lst_player`;
const SELL = `${CONTRACT}/lst_operate/#0/btn_operate`;
const MEDALS = "basketballer_tap02";
const errorText = (code: EMarketError) => TR(`error_code_${code}`);
/**
 * Reads the rows as the list control holds them, after filter and sorting, so an index here is
 * also the number in a row's path.
 */
const listed = (game: TestGame) =>
  game.control(LIST, List).array as ReturnType<typeof g_game.mgr_market.ListByFlags>;

async function openMarket(options?: Parameters<typeof startGame>[0]) {
  const game = await startGame(options);
  await game.tap(OPEN_MARKET);
  return game;
}

/**
 * Fails with the player's id if his auction is gone, instead of letting a test go on with
 * undefined.
 */
function lotOf(game: TestGame, id: string): Lot {
  const lot = findLot(game.standin.at(), id);
  if (!lot) throw new Error(`${id} is not on sale`);
  return lot;
}

/** Of the auctions of players with a wanted age, opens the one that ends first. */
async function openLot(game: TestGame, isWanted = (age: number) => age <= 30) {
  // The list is sorted by end time unless a test changes that, so the first match is the one that
  // ends first. The default of up to 30 years picks players for whom a bid goes out without a
  // question about age; tests of that question ask for more than 32.
  const place = listed(game).findIndex((entry) => isWanted(entry.playerAge));
  const entry = listed(game)[place];
  await game.tap(`${LIST}/#${place}`);
  return { entry, lot: lotOf(game, entry.playerId) };
}

/**
 * Adds up the club's ledger entries of one type, counting an entry without a number as 0. The
 * established club has earlier entries, so tests compare with a sum taken beforehand.
 */
function booked(game: TestGame, type: EEarningAndExpend): number {
  const entries = ledgerOf(game.standin.at()).filter((it) => it.EarningAndExpendType === type);
  return sumOf(entries, (it) => it.Number ?? 0);
}

describe("the market for buyers", () => {
  it("lets the club filter and mark players, bid, set a ceiling for automatic bids, and win", async () => {
    const game = await openMarket();
    const { gold, diamond } = g_game.mgr_currency;
    const spent = booked(game, EEarningAndExpend.TransferExpend);
    const age = `${AUCTIONS}/lst_filter_attr/#9`;
    await follow(game, [
      `${AUCTIONS}/btn_filter`,
      `${AUCTIONS}/lst_filter_pos/#2`,
      `${age}/box_click`,
    ]);
    // Typed digits are added to those already in the field, so the two old ones are deleted before
    // 30 is entered.
    await follow(game, [
      `${age}/spt_value`,
      `${PRICE_KEYS}/btn_delete`,
      `${PRICE_KEYS}/btn_delete`,
    ]);
    await typeNumber(game, 30);
    await follow(game, [`${PRICE_KEYS}/btn_confirm`, `${AUCTIONS}/btn_filter_ok`]);
    // Works out the expected rows from the unfiltered market: a small forward in either of the two
    // positions, at most 30 years old. The order has to agree as well.
    const fitting = g_game.mgr_market
      .ListByFlags(Flag.None)
      .filter((it) => it.playerAge <= 30 && [it.pos1, it.pos2].includes(EPostion.SF));
    expect(listed(game)).toEqual(fitting);
    expect(game.text(`${AUCTIONS}/lb_player_count`)).toBe(
      TR("transfer_player_number", fitting.length),
    );

    const { entry, lot } = await openLot(game);
    await game.tap(`${CONTRACT}/btn_sign`);
    // A confirmation comes without a title, whereas the refusal further down is titled "Oops!".
    expect(game.box()?.title).toBe("");
    await expectBox(game, TR("transfer_bjcg"));
    await game.tap(`${CONTRACT}/btn_add`);
    // One tap on the plus button raises the offer to 105% of the price, rounded down: a price of
    // 200,150 gives 210,157.5 and so a bid of 210,157.
    const bid = Math.floor((lot.price * 105) / 100);
    await game.tap(`${CONTRACT}/btn_bid`);
    expect(lot.price).toBe(bid);
    expect(g_game.mgr_currency.gold).toBe(gold - bid);
    // The bid is merely held at this point: the balance has gone down, but no expense is booked
    // until the auction is won.
    expect(booked(game, EEarningAndExpend.TransferExpend)).toBe(spent);
    expect(game.text(`${CONTRACT}/lb_lead`)).toBe(TR("transfer_you_lead"));
    await game.tap(`${CONTRACT}/btn_bid`);
    expect(game.box()?.title).toBe("Oops!");
    await expectBox(game, errorText(EMarketError.AlreadyLeading));

    // Leaves a few seconds beyond the rival's answer, in which the client can learn of it. The
    // held gold is then back in full.
    await game.wait(seconds(RIVAL_ANSWER_TIME + 7));
    expect(game.text(`${CONTRACT}/lb_lead`)).toBe(TR("transfer_outbid"));
    expect(game.text(`${CONTRACT}/lb_remain_num`)).toBe(ConvertUnit(gold));

    await game.tap(`${CONTRACT}/btn_auto_bid`);
    // A ceiling of 9 lies below the price and brings up the hint. The five zeros typed next turn
    // the same 9 into 900,000, which removes the hint.
    await typeNumber(game, 9);
    await game.tap(`${PRICE_KEYS}/btn_confirm`);
    expect(game.text(`${PRICE_KEYS}/rlb_content`)).toBe(TR("transfer_auto_price_tips2"));
    await typeNumber(game, "00000");
    expect(game.text(`${PRICE_KEYS}/rlb_content`)).not.toBe(TR("transfer_auto_price_tips2"));
    await game.tap(`${PRICE_KEYS}/btn_confirm`);
    expect(game.text(`${CONTRACT}/lb_money`)).toBe("900K");

    // Late bids can extend an auction, so ten minutes are added to the end that is known now.
    await game.skip(seconds(lot.finish - game.standin.now) + minutes(10));
    await game.until(() => game.isShown(NEW_PLAYER));
    expect(game.text(NEW_PLAYER)).toContain(entry.playerName);
    await game.tapOutside();
    await game.until(() => game.isShown(LIST));
    await game.tap(`${AUCTIONS}/btn_my_bid`);
    await game.tap(`${BID_LIST}/lst_player/#0/lb_name`);
    expect(game.text(`${HEADER}/rlb_team`)).toBe(g_game.mgr_role_info.roleName);
    const career = g_game.mgr_team_player_team_info.GetPlayerData(lot.id)?.player_msg
      ?.PlayerHistory;
    // The player's newest transfer must name the seller and the final price, not the club's first
    // bid or its ceiling.
    expect(career?.TransferArray.at(-1)).toMatchObject({
      FromTeamId: lot.sellerId,
      Price: lot.price,
    });

    // After a reload the figures come from the server again, so they can't be leftovers of the
    // client's own reckoning.
    await game.reload();
    expect(lot.price).toBeGreaterThan(bid);
    // The club pays the final price, which is above its first bid, and not the ceiling of 900,000
    // that was held for it.
    expect(g_game.mgr_currency).toMatchObject({ gold: gold - lot.price, diamond: diamond - 10 });
    expect(booked(game, EEarningAndExpend.TransferExpend)).toBe(spent + lot.price);
    const numbers = g_game.mgr_roster.GetAllPlayerList().map((it) => it.playerNumber);
    // A set drops duplicates, so equal sizes mean that the new player shares his number with no
    // teammate.
    expect(new Set(numbers).size).toBe(numbers.length);
    expect(g_game.mgr_roster.FindPlayerData(lot.id)?.IsInSell()).toBe(false);

    // The button in the row of a finished auction takes that row off the list, which leaves it
    // empty.
    await follow(game, [OPEN_MARKET, `${AUCTIONS}/btn_my_bid`, `${BID_LIST}/lst_player/#0/btn`]);
    expect(game.text(`${BID_LIST}/lst_player`)).toBe(TR("common_empty"));
  });

  // The second value lists the taps that lead to the view from which the user watches: none for
  // the auctions themselves.
  it.each<[string, string[]]>([
    ["auctions", []],
    ["list of the club's bids", [`${AUCTIONS}/btn_my_bid`]],
  ])(
    "notices within seconds that the club was outbid, while the user looks at the %s",
    async (_, taps) => {
      const game = await openMarket();
      // More than two minutes must be left, so that the auction can't end while the test waits for
      // the rival.
      const place = listed(game).findIndex(
        (it) => it.playerAge <= 30 && it.GetSellLeftTime() > 120,
      );
      const entry = listed(game)[place];
      await follow(game, [`${LIST}/#${place}`, `${CONTRACT}/btn_bid`, `${HEADER}/btn_close`]);
      await follow(game, taps);
      expect(entry.IsLedBySelf()).toBe(true);
      await game.wait(seconds(RIVAL_ANSWER_TIME + 5));
      // The same entry object is asked before and after, so the client has to update its entries
      // in place rather than swap them for new ones.
      expect(entry.IsLedBySelf()).toBe(false);
      expect(entry.price).toBe(lotOf(game, entry.playerId).price);
    },
  );

  // Players and coaches have separate managers, lists and commands, but the managers share the
  // methods used here, so one test body serves both.
  it.each([
    ["players", "mgr_market", `${AUCTIONS}/btn_my_sign`, Command.RefreshMarketPlayerList],
    ["coaches", "mgr_trainer_market", `${COACHES}/btn_my_sign`, Command.RefreshMarketTrainerList],
  ] as const)(
    "keeps the prices of all %s up to date while the club bids, and polls less often while the watch list is open",
    async (_, name, watchList, command) => {
      const game = await openMarket();
      const market = g_game[name];
      const at = game.standin.at();
      // An extra hour keeps all auctions running through the two minutes of counting.
      for (const lot of allLots(at)) lot.finish += HOUR;
      const [bidOn, watched] = market.ListSellPlayers().map((it) => lotOf(game, it.playerId));
      // Gives the club a stake in one lot and a mark on another. The market is closed and opened
      // afterwards so that the client loads this state.
      setStake(at, bidOn, 1);
      market.MarkPlayer(watched.id, true);
      await follow(game, [CLOSE_MARKET, OPEN_MARKET]);
      if (name === "mgr_trainer_market") await game.tap(COACH_TAB);
      // Raises all prices on the server behind the client's back; the copy taken next is what the
      // client must have caught up with.
      for (const lot of allLots(at)) lot.price += 1;
      const before = new Map(allLots(at).map((lot) => [lot.id, lot.price]));
      // Counts the requests of one command within a span of time, as the difference between two
      // totals.
      const sentWithin = async (ms: number) => {
        const sent = game.timesSent(command);
        await game.wait(ms);
        return game.timesSent(command) - sent;
      };
      expect(await sentWithin(minutes(1) + seconds(1))).toBeLessThan(30);
      // An entry is old if its price lies below the raised one. A lot that isn't in the copy is
      // compared with 0 and so doesn't count as old.
      const isOld = (it: CMarketPlayerInfo) => it.price < (before.get(it.playerId) ?? 0);
      expect(market.ListSellPlayers().filter(isOld)).toEqual([]);

      await game.tap(watchList);
      // With the watch list open, the limit falls from fewer than 30 requests in about a minute to
      // fewer than four.
      expect(await sentWithin(minutes(1))).toBeLessThan(4);
    },
  );

  it("keeps an automatic bid after a new sign-in, and refunds it when a rival bids above its ceiling", async () => {
    const game = await openMarket();
    const { gold } = g_game.mgr_currency;
    const { lot } = await openLot(game);
    // Marks the auction; the mark must outlast the reload, since the next steps find it on the
    // watch list and bid from its row.
    await game.tap(`${CONTRACT}/btn_sign`);
    await game.reload();
    await follow(game, [OPEN_MARKET, `${AUCTIONS}/btn_my_sign`, `${BID_LIST}/lst_player/#0/btn`]);
    expect(lot.bids.at(-1)?.clubId).toBe(g_game.mgr_role_info.role_id);
    // A bid from the row must not open the player's window.
    expect(game.openScreens()).not.toContain("UITeamPlayers");

    await game.tap(`${BID_LIST}/btn_ok`);
    await openLot(game);
    // Both ceilings are worked out from the same price before the loop starts. With a price of
    // 1,000 they are 1,001 and 1,002, and the second hold replaces the first: 1,002 is missing
    // from the balance at the end, not 2,003.
    for (const ceiling of [lot.price + 1, lot.price + 2]) {
      await game.tap(`${CONTRACT}/btn_auto_bid`);
      await typeNumber(game, ceiling);
      await game.tap(`${PRICE_KEYS}/btn_confirm`);
      expect(g_game.mgr_currency.gold).toBe(gold - ceiling);
    }
    // The first ceiling sets the automatic bid up and the second changes it, hence one request to
    // modify.
    expect(game.timesSent(Command.ModifyAutoBidPlayer)).toBe(1);

    await game.reload();
    await follow(game, [OPEN_MARKET, `${AUCTIONS}/btn_my_bid`]);
    const button = `${BID_LIST}/lst_player/#0/btn`;
    const isAutomatic = TR("player_details_contract_button_auto_offering");
    expect(game.text(button)).toBe(isAutomatic);
    // The ceiling is just 2 above the earlier price, so the rival's bid passes it and ends the
    // automatic bidding.
    rivalBid(game.standin.at(), lot);
    await game.wait(seconds(6));
    expect(game.text(button)).not.toBe(isAutomatic);
    // Once outbid, the club must be able to bid again from the same row.
    expect(game.control(button).disabled).toBe(false);
    // Lets the auction run out without the club: the failure arrives by mail, the gold is
    // complete, and the player hasn't joined.
    await game.skip(hours(1));
    expect(mailKinds(game)).toContain(ENewsType.Transfer_AutoBidFailed);
    expect(g_game.mgr_currency.gold).toBe(gold);
    expect(g_game.mgr_roster.FindPlayerData(lot.id)).toBeUndefined();
  });

  it("counts a player's wage only once in the luxury tax warning, even if the club already leads his auction", async () => {
    const game = await openMarket();
    g_game.mgr_role_info.leagueLevel = 1;
    const { entry } = await openLot(game);
    const { mgr_finance, mgr_roster } = g_game;
    // Raises one own salary until the wages plus the new player's wage meet the tax threshold
    // exactly. With a threshold of 100, wages of 70 and a new wage of 10, the room is 30, so 20 is
    // added: 90 + 10 = 100. Counting the new wage twice would give 110 and bring up the warning.
    const paid = sumOf(mgr_roster.GetAllPlayerList(), (player) => player.playerSalary);
    const room = mgr_finance.GetLuxuryRateStart() - paid;
    game.standin.at().club.players[0].salary += room - entry.playerSalary;
    // The salary was changed on the server alone, so the client has to fetch its roster before it
    // can count with it.
    mgr_roster.SendSynGetRoster();
    await game.settle();
    await game.tap(`${CONTRACT}/btn_bid`);
    expect(entry.IsLedBySelf()).toBe(true);
    await game.tap(`${CONTRACT}/btn_auto_bid`);
    // The keypad opens directly, which shows that no warning came in between.
    expect(game.isShown(PRICE_KEYS)).toBe(true);
  });

  it("accepts a ceiling for automatic bids that is typed while a late bid extends the auction", async () => {
    const game = await openMarket();
    const { lot } = await openLot(game);
    // Stops five seconds before the end, so that the rival's bid counts as late. The eight seconds
    // of waiting then go past the original end while the keypad stays open.
    await game.skip(seconds(lot.finish - game.standin.now - 5));
    await game.tap(`${CONTRACT}/btn_auto_bid`);
    rivalBid(game.standin.at(), lot);
    await game.wait(seconds(8));
    await typeNumber(game, 900_000);
    await game.tap(`${PRICE_KEYS}/btn_confirm`);
    expect(game.text(`${CONTRACT}/lb_money`)).toBe("900K");
  });

  it("lets automatic bids use the gold that is held for the club's leading bid", async () => {
    const game = await openMarket();
    const { lot } = await openLot(game);
    const at = game.standin.at();
    const { gold } = at.club;
    // Books the difference that brings the club to one and a half times the price. With a price of
    // 200,000 and a balance of 1,240,000 the entry is -940,000, which leaves 300,000.
    bookGold(at, EEarningAndExpend.OtherExpend, Math.floor(lot.price * 1.5) - gold);
    await game.tap(`${CONTRACT}/btn_bid`);
    // The price is now the club's own bid, so the sum is all its gold, free and held. If a bid of
    // 204,000 leaves 96,000, the ceiling is 300,000, which is more than the free gold alone.
    const ceiling = at.club.gold + lot.price;
    await game.tap(`${CONTRACT}/btn_auto_bid`);
    await typeNumber(game, ceiling);
    await game.tap(`${PRICE_KEYS}/btn_confirm`);
    // The new hold takes the place of the old one and uses up the balance to exactly 0.
    expect(lot.stakes[at.club.id]).toEqual({ held: ceiling, isAuto: true });
    expect(g_game.mgr_currency.gold).toBe(0);
  });

  it("lets a user who is outbid use the gold of his bid at once, even if the mail about it is late", async () => {
    const game = await openMarket();
    const { gold } = g_game.mgr_currency;
    const { lot } = await openLot(game);
    await game.tap(`${CONTRACT}/btn_bid`);
    expect(g_game.mgr_currency.gold).toBeLessThan(gold);
    const at = game.standin.at();
    rivalBid(at, lot);
    // Empties the server's list of new mail after the rival's bid, so the refund has to reach the
    // client by some other way than the mail about it.
    at.club.newMailIds = [];
    await game.wait(seconds(5));
    expect(g_game.mgr_currency.gold).toBe(gold);
  });

  it.each([
    ["medals", EPlayerTab.Medals],
    ["contract", EPlayerTab.Contract],
  ])(
    "updates a player's window that is open on the %s tab when the club wins his auction",
    async (_, tab) => {
      const game = await openMarket();
      const { lot } = await openLot(game);
      // The club's single bid is meant to win here, without a ceiling or a second bid.
      lot.value = 0;
      await follow(game, [`${CONTRACT}/btn_bid`, `${HEADER}/tab_fun/item${tab}`]);
      // Each reply takes two seconds, so the window has to cope with data about its new owner that
      // arrives late.
      game.backend.line = { delayMs: () => seconds(2), passage: () => "passes" };
      // Goes to one second before the end and then waits for the window that presents the new
      // player, since its moment depends on the slow line.
      await game.wait(seconds(lot.finish - game.standin.now - 1));
      await game.until(() => game.isShown(NEW_PLAYER));
      await game.tapOutside();
      expect(game.text(`${HEADER}/rlb_team`)).toBe(g_game.mgr_role_info.roleName);
      // An own player can't be bid for, so the bidding controls must go without the window being
      // opened again.
      expect(game.isShown(`${CONTRACT}/box_bid`)).toBe(false);
      await game.wait(seconds(5));
      // Tries the medals too, because the window must treat the player as the club's own on that
      // tab and offer to raise his level.
      await follow(game, [`${HEADER}/tab_fun/item${EPlayerTab.Medals}`, `${MEDALS}/btn_max_llv`]);
      await game.until(() => game.box(), seconds(10));
      await game.answer();
      expect(game.isShown(`${MEDALS}/btn_up_lv`)).toBe(true);
    },
  );

  it("lets a user place five bids within ten seconds on a slow connection, and counts each for his list of bids and his missions", async () => {
    const game = await openMarket();
    const lots = listed(game).filter((it) => it.playerAge <= 30 && it.GetSellLeftTime() > 120);
    // Marks five lots through the manager, then opens the market again, so that the watch list has
    // five rows with a bid button.
    for (const { playerId } of lots.slice(0, 5)) g_game.mgr_market.MarkPlayer(playerId, true);
    await follow(game, [CLOSE_MARKET, OPEN_MARKET, `${AUCTIONS}/btn_my_sign`]);
    const steps = g_game.mgr_task.GetGrowthTaskArrayByGroupSerial(EGrowthTaskSerial.BidPrice);
    // Steps that are finished already are left out; the remaining ones must all advance by five.
    const open = steps.filter((step) => step.state === ETaskState.NotFinish);
    const before = open.map((step) => step.curr_count);
    game.backend.line = { delayMs: () => seconds(1), passage: () => "passes" };
    const start = clock.now();
    for (const place of [0, 1, 2, 3, 4]) {
      // The tap doesn't wait for everything to settle, as a real user wouldn't. The next one
      // follows as soon as no mask blocks the screen.
      await game.tap(`${BID_LIST}/lst_player/#${place}/btn`, { settle: false });
      await game.until(() => game.masks().length === 0);
    }
    // With a delay of one second on the line, the limit leaves less than two seconds for a bid.
    expect(clock.now() - start).toBeLessThan(seconds(10));
    expect(g_game.mgr_market.bided.GetTblBided().size).toBe(5);
    await game.wait(minutes(1));
    // The step objects are the ones picked before the bids, so their counters must be updated in
    // place.
    expect(open.map((step) => step.curr_count)).toEqual(before.map((count) => count + 5));
  });

  it("bids the amount shown after another player's details have covered the auction", async () => {
    const game = await openMarket();
    const { lot } = await openLot(game);
    // Moves the offer away from its starting value, so that a mix-up with the covering window's
    // data would show.
    await game.tap(`${CONTRACT}/btn_add`);
    const rival = roster.nextOpponentId();
    openClub(rival);
    await game.settle();
    // Shows a player of another club in the same kind of window on top of the auction. Closing it
    // and the club's window uncovers the auction again.
    openPlayers(rival, [game.standin.at(rival).club.players[0].id]);
    await game.settle();
    await follow(game, [`${HEADER}/btn_close`, "teamoverview/btn_close"]);
    // The offer is read only after the return; whatever the window shows then is what the bid has
    // to be.
    const offer = game.text(`${CONTRACT}/lb_add_num`);
    await game.tap(`${CONTRACT}/btn_bid`);
    expect(ConvertUnit(lot.price)).toBe(offer);
  });

  it("bids only the price that the user saw when he decided", async () => {
    const game = await openMarket();
    // A player over 32 makes the bid wait for an answer, which opens a gap between the user's
    // decision and the request.
    const { lot } = await openLot(game, (age) => age > 32);
    await game.tap(`${CONTRACT}/btn_sign`);
    await game.answer();
    await game.tap(`${CONTRACT}/btn_bid`);
    // The rival bids while the question is open. The old amount is now too low, and the client
    // refuses it by itself: the count of bid requests is still 0 in the checks below.
    rivalBid(game.standin.at(), lot);
    await game.wait(seconds(6));
    await game.answer();
    await expectBox(game, errorText(EMarketError.BidTooLow));

    // The next offer is 2% above the price, rounded down: 200,050 gives 204,051.
    const offer = () => ConvertUnit(Math.floor(lot.price * 1.02));
    // Lets a rival bid while the user keeps the button pressed. The shown amount must follow the
    // new price, and letting go must not send a bid at an amount that changed under the finger.
    const isOvertakenOn = async (button: string, shown: string) => {
      rivalBid(game.standin.at(), lot);
      await game.hold(button, seconds(31));
      expect([game.text(shown), game.timesSent(Command.BidPlayer)]).toEqual([offer(), 0]);
    };
    await isOvertakenOn(`${CONTRACT}/btn_bid`, `${CONTRACT}/lb_add_num`);
    await follow(game, [`${HEADER}/btn_close`, `${AUCTIONS}/btn_my_sign`]);
    const row = `${BID_LIST}/lst_player/#0`;
    await isOvertakenOn(`${row}/btn`, `${row}/lb_num`);
    // A short tap without a change in between does bid, so the row's button isn't simply dead.
    await game.tap(`${row}/btn`);
    expect(lot.bids.at(-1)?.clubId).toBe(g_game.mgr_role_info.role_id);
  });

  it("warns only once of an old player's age, and refuses a bid that would leave the club too little gold", async () => {
    const game = await openMarket();
    const { lot } = await openLot(game, (age) => age > 32);
    await game.tap(`${CONTRACT}/btn_bid`);
    // Declining the question about age sends nothing. The later bid on the same player must go on
    // without asking again.
    await game.answer("cancel");
    expect(game.timesSent(Command.BidPlayer)).toBe(0);

    const at = game.standin.at();
    rivalBid(at, lot);
    // Leaves the club the next bid plus 100. At a price of 200,000 that is 204,100, so the bid
    // itself would be covered, but hardly any gold would be left after it.
    bookGold(at, EEarningAndExpend.OtherExpend, Math.floor(lot.price * 1.02) + 100 - at.club.gold);
    await game.skip(minutes(1));
    await follow(game, [`${CONTRACT}/btn_report`, `${REPORT}/btn_confirm`]);
    await game.answer();
    // The countdown starts at about ten minutes; the pattern accepts 10:01 down to 09:50 to allow
    // for the seconds that pass during the taps.
    expect(game.text(`${REPORT}/rlb_tip`)).toMatch(/10:0[01]|09:5\d/);
    expect(game.control(`${REPORT}/btn_confirm`).disabled).toBe(true);
    await follow(game, [`${REPORT}/btn_cancel`, `${CONTRACT}/btn_bid`]);
    expect(game.openScreens()).toContain("UILackOfResources");
    expect(game.timesSent(Command.BidPlayer)).toBe(0);
  });

  it("refuses what a club in debt can't pay: a bid after its warning, a ceiling on the keypad, and a quick bid on the server", async () => {
    const game = await startGame({ stopAt: "page", allowErrors: ["network error Code=2804"] });
    const at = game.standin.at();
    // Subtracting the whole balance and one more leaves -1. This happens before the sign-in, so
    // the client starts out with the debt.
    bookGold(at, EEarningAndExpend.OtherExpend, -at.club.gold - 1);
    await game.reachState();
    await game.tap(OPEN_MARKET);
    await openLot(game, (age) => age > 32);
    await game.tap(`${CONTRACT}/btn_bid`);
    await game.answer();
    // The screen on top comes first in the list, so the notice about resources covers the player's
    // window.
    expect(game.openScreens()[0]).toBe("UILackOfResources");
    await game.tapOutside();
    expect(game.timesSent(Command.BidPlayer)).toBe(0);

    await game.tap(`${CONTRACT}/btn_auto_bid`);
    await typeNumber(game, 900_000);
    await game.tap(`${PRICE_KEYS}/btn_confirm`);
    // The keypad refuses the ceiling with its own text and stays open, so it has to be closed
    // before the next step.
    expect(game.text(`${PRICE_KEYS}/rlb_content`)).toBe(errorText(EMarketError.LacksGold));

    await follow(game, [`${PRICE_KEYS}/btn_close`, `${CONTRACT}/btn_sign`]);
    await game.answer();
    await follow(game, [`${HEADER}/btn_close`, `${AUCTIONS}/btn_my_sign`]);
    // The quick bid from the row isn't stopped by the client. The request reaches the server,
    // whose refusal is the error that the start of this test allows.
    await game.tap(`${BID_LIST}/lst_player/#0/btn`);
    await expectBox(game, errorText(EMarketError.LacksGold));
  });

  it("closes an ended auction's window and dialogs, and shows a message when all auctions are over", async () => {
    const game = await openMarket();
    await follow(game, [`${LIST}/#0`, `${CONTRACT}/btn_report`]);
    // Opens one more dialog besides the report, so that several layers have to close when the
    // auction ends.
    g_game.message.Send(EGameEvent.SkillMoneyExchangeOpen);
    // All auctions end today: on the next day, the market would have new ones.
    const at = game.standin.at();
    // Sixty seconds are enough for the windows to stand open, and the skip of five minutes passes
    // the end of all lots.
    for (const lot of allLots(at)) lot.finish = at.now + 60;
    await game.skip(minutes(5));
    await game.wait(minutes(2));
    expect(game.openScreens()).toEqual(["UIMarketMain", "UIMain"]);
    expect(game.text(AUCTIONS)).toContain(TR("transfer_sold_out"));
  });
});

describe("the watch list", () => {
  it("keeps its order while the club bids, and after the auction the list of the club's bids shows who won", async () => {
    const game = await openMarket();
    // Marks rows that aren't neighbours. Marking a player brings up a message that has to be
    // answered before his window can be closed.
    for (const place of [0, 2, 4]) {
      await follow(game, [`${LIST}/#${place}`, `${CONTRACT}/btn_sign`]);
      await game.answer();
      await game.tap(`${HEADER}/btn_close`);
    }
    await game.tap(`${AUCTIONS}/btn_my_sign`);
    const rows = () =>
      (game.control(`${BID_LIST}/lst_player`, List).array as CMarketPlayerInfo[]).map(
        (it) => it.playerId,
      );
    const before = rows();
    const [late, wanted] = before.map((id) => lotOf(game, id));
    const button = `${BID_LIST}/lst_player/#1/btn`;
    await game.tap(button);
    // While the club leads, the row's button is disabled; it comes back once the rival has
    // answered.
    expect(game.control(button).disabled).toBe(true);
    // Moves the first row's end an hour back, behind the second's. A list that sorted itself again
    // would swap them, and the next tap could hit the wrong player.
    late.finish += HOUR;
    await game.wait(seconds(RIVAL_ANSWER_TIME + 5));
    expect(rows()).toEqual(before);
    expect(game.control(button).disabled).toBe(false);

    // After the auction, the watch list still holds all three rows in place, but the list of bids
    // has just the one that the club bid for.
    await game.skip(seconds(wanted.finish - game.standin.now) + minutes(10));
    expect(rows()).toEqual(before);
    await follow(game, [`${BID_LIST}/btn_ok`, `${AUCTIONS}/btn_my_bid`]);
    expect(rows()).toEqual([wanted.id]);
    await game.tap(`${BID_LIST}/lst_player/#0/lb_name`);
    // The last bid on the server decides who won, be it the club or a rival, so the test doesn't
    // depend on the outcome.
    const winner = game.standin.at(wanted.bids.at(-1)?.clubId).club;
    expect(game.text(`${HEADER}/rlb_team`)).toBe(winner.name);
  });

  it("shows that a player's auction is over if the seller withdraws him, and his window closes", async () => {
    const game = await openMarket();
    const lots = listed(game).filter((it) => it.playerAge <= 30 && it.GetSellLeftTime() > 120);
    const [inWindow, inList, other] = lots.map((it) => lotOf(game, it.playerId));
    // Three marks are needed: one lot is withdrawn while its window is open, one while the list is
    // open, and the third takes the bid.
    for (const { id } of [inWindow, inList, other]) g_game.mgr_market.MarkPlayer(id, true);
    await follow(game, [CLOSE_MARKET, OPEN_MARKET, `${AUCTIONS}/btn_my_sign`]);
    const times = () =>
      [0, 1].map((place) => game.text(`${BID_LIST}/lst_player/#${place}/lb_time`));
    const ended = TR("transfer_deadline_end");

    await game.tap(`${BID_LIST}/lst_player/#0/lb_name`);
    removeLot(game.standin.at(), inWindow);
    // Nobody taps the close button: the list can be seen again only if the window closes by
    // itself.
    await game.until(() => game.isShown(BID_LIST), seconds(10));
    expect(times()).toEqual([ended, expect.not.stringContaining(ended)]);

    // The market is loaded again after a bid.
    removeLot(game.standin.at(), inList);
    // Bids on the remaining lot; the reload that follows must not drop the two withdrawn ones from
    // the list.
    await game.tap(`${BID_LIST}/lst_player/#2/btn`);
    await game.wait(seconds(1));
    expect(times()).toEqual([ended, ended]);
  });

  it.each([
    [
      "players",
      {
        openTab: [],
        page: AUCTIONS,
        list: BID_LIST,
        sign: `${CONTRACT}/btn_sign`,
        close: `${HEADER}/btn_close`,
      },
    ],
    [
      "coaches",
      {
        openTab: [COACH_TAB],
        page: COACHES,
        list: COACH_LIST,
        sign: `${COACH}/btn_sign`,
        close: `${COACH}/btn_close`,
      },
    ],
  ])(
    "removes %s whose mark is taken off in their details, but keeps those whose auction has ended",
    async (_, { openTab, page, list, sign, close }) => {
      const game = await openMarket();
      await follow(game, openTab);
      // The same button sets and removes the mark, and either way a message has to be answered.
      const toggleMark = async () => {
        await game.tap(sign);
        await game.answer();
      };
      for (const place of [0, 1, 2, 3]) {
        await game.tap(`${page}/lst_player/#${place}`);
        await toggleMark();
        await game.tap(close);
      }
      await game.tap(`${page}/btn_my_sign`);
      const rows = () =>
        (game.control(`${list}/lst_player`, List).array as CMarketPlayerInfo[]).map(
          (it) => it.playerId,
        );
      // The names tell what will happen to the rows: the first auction ends, the second mark is
      // removed and set again, the third is removed for good, the last is left alone.
      const [ended, reconsidered, dropped, last] = rows();

      await game.tap(`${list}/lst_player/#1/lb_name`);
      // Two toggles restore the mark, and the row must also keep its old place instead of moving
      // to the end.
      await toggleMark();
      await toggleMark();
      await game.tap(close);
      expect(rows()).toEqual([ended, reconsidered, dropped, last]);

      await game.tap(`${list}/lst_player/#2/lb_name`);
      await toggleMark();
      // Ends the first auction while another player's window covers the list. The waits before and
      // after closing let refreshes arrive in both situations.
      lotOf(game, ended).finish = game.standin.now;
      await game.wait(seconds(8));
      await game.tap(close);
      await game.wait(seconds(8));
      // A row goes because its mark was removed, not because its auction is over.
      expect(rows()).toEqual([ended, reconsidered, last]);
    },
  );
});

describe("the auction tab", () => {
  it("keeps its sort order and its filter's values while covered or redrawn, and forgets them when closed", async () => {
    const game = await openMarket();
    const all = listed(game).length;
    const age = `${AUCTIONS}/lst_filter_attr/#9`;
    await follow(game, [
      `${AUCTIONS}/box_title_offer`,
      `${AUCTIONS}/btn_filter`,
      `${age}/box_click`,
    ]);
    // Seven taps on the plus button bring the age limit to the 25 that is read back later.
    await follow(game, [...new Array(7).fill(`${age}/btn_add`), `${AUCTIONS}/btn_filter_ok`]);
    const young = listed(game);
    // Guards the next check: if the taps had been lost and a lower limit applied, all ages would
    // still be at most 25.
    expect(Math.max(...young.map((it) => it.playerAge))).toBeGreaterThan(19);
    expect(young.every((it) => it.playerAge <= 25)).toBe(true);
    // The sorted copy leaves the control's own array untouched, so the list really is compared
    // with another order of itself.
    expect(young).toEqual(young.toSorted((a, b) => b.price - a.price));

    // A step may also be a function. This one loads the market again, which redraws the tab after
    // it was covered.
    await follow(game, [
      `${LIST}/#0`,
      `${HEADER}/btn_close`,
      () => g_game.mgr_market.SendSynOpenMarketInfo(),
    ]);
    expect(listed(game)).toEqual(young);
    await game.tap(`${AUCTIONS}/btn_filter`);
    expect(game.text(`${age}/spt_value`)).toBe("25");
    // The slider has to start from the kept value: a drag of 60 to the right ends in the thirties.
    await game.drag(`${age}/slid_change/thumb`, { x: 60 });
    expect(game.text(`${age}/spt_value`)).toMatch(/^3\d$/);

    // After closing, all players are back in order of their end. The tap on the arrow shows that
    // the whole list can be scrolled.
    await follow(game, [CLOSE_MARKET, OPEN_MARKET, `${AUCTIONS}/btn_down`]);
    expect(listed(game)).toHaveLength(all);
    expect(listed(game)).toEqual(listed(game).toSorted((a, b) => a.finishTime - b.finishTime));
    expect(game.control(LIST, List).startIndex).toBeGreaterThan(4);
  });

  it("keeps the 'My bids' button enabled when the club loses an auction", async () => {
    const game = await openMarket();
    const { lot } = await openLot(game);
    lot.value = 0;
    await follow(game, [`${CONTRACT}/btn_bid`, `${HEADER}/btn_close`]);
    rivalBid(game.standin.at(), lot);
    // Remembers whether the button was disabled at any of the moments looked at, one second apart;
    // a single check at the end would overlook a short spell.
    let isGrey = false;
    // The end is read again on each pass, so an extension by the rival's late bid lengthens the
    // loop, which goes on for 30 seconds after the end.
    while (game.standin.now < lot.finish + 30) {
      await game.wait(seconds(1));
      isGrey ||= game.control(`${AUCTIONS}/btn_my_bid`).disabled;
    }
    expect(isGrey).toBe(false);
  });

  it("is sorted again as soon as a late bid extends an auction", async () => {
    const game = await openMarket();
    const [first, second, ...others] = listed(game);
    // Moves the first auction to one second after the second, so the two must change places and
    // the others keep theirs.
    lotOf(game, first.playerId).finish = second.finishTime + 1;
    await follow(game, [() => g_game.mgr_market.SendSynOpenMarketInfo()]);
    expect(listed(game)).toEqual([second, first, ...others]);
  });

  // The shift is applied to the clock time. Four minutes forward make the auction look over; an
  // hour back makes its end look far away, and neither may delay the update.
  it.each([
    ["while the phone slept", minutes(4)],
    ["before the phone's clock was set back", -minutes(60)],
  ])("shows within seconds that a late bid extended an auction %s", async (_, shift) => {
    const game = await openMarket();
    const [{ playerId }] = listed(game);
    const lot = lotOf(game, playerId);
    lot.finish = game.standin.now + 30;
    await follow(game, [() => g_game.mgr_market.SendSynOpenMarketInfo()]);
    // Ten more minutes on the server only; the client still believes in the end it loaded just
    // before.
    lot.finish += 600;
    // On some phones, the uptime stands still during sleep.
    clock.tick(clock.now() + shift, clock.uptime);
    await game.wait(seconds(3));
    expect(g_game.mgr_market.FindSellPlayer(playerId)?.finishTime).toBe(lot.finish);
  });

  it("counts down without redrawing its rows, and keeps updating after failed requests without showing an error", async () => {
    const game = await openMarket();
    const [soonest] = listed(game);
    let drawn = 0;
    // Counts redraws of the list. The time must change in the row itself, as a redraw each second
    // would count here.
    game.control(LIST).on("render", game, () => drawn++);
    await game.wait(seconds(3));
    const shown = game.text(`${LIST}/#0/lb_time`);
    // The label may lag behind the clock by up to a second, so the text for one second more is
    // accepted too.
    expect(
      [0, 1].map((late) => g_game.tools.ConvertTimeDesc2(soonest.GetSellLeftTime() + late)),
    ).toContain(shown);
    expect(drawn).toBe(0);

    await game.skip(minutes(1));
    // The next five refreshes fail. The end of the first auction falls in this time, when the
    // client has most need of fresh data.
    game.standin.faults.add(Command.RefreshMarketPlayerList, { code: -1 }, 5);
    await game.skip(seconds(soonest.GetSellLeftTime() - 10));
    await game.wait(seconds(6));
    expect(game.box()).toBeUndefined();
    await game.skip(minutes(2));
    // The ended auction has gone, so refreshing resumed after the failures.
    expect(g_game.mgr_market.FindSellPlayer(soonest.playerId)).toBeUndefined();

    await game.tap(CLOSE_MARKET);
    const sent = game.timesSent(Command.RefreshMarketPlayerList);
    await game.skip(minutes(5));
    // With the market closed, not one more request may go out in five minutes.
    expect(game.timesSent(Command.RefreshMarketPlayerList)).toBe(sent);
  });

  it("shows a message while the market is closed, as does a player's contract tab", async () => {
    // On this day of the season the market is closed, so the tab shows a notice in place of the
    // number of players.
    const game = await openMarket({ day: 21 });
    expect(game.text(`${AUCTIONS}/lb_player_count`)).toBe(TR("transfer_tips_market_closed"));
    const note = game.text(`${AUCTIONS}/lb_no_player_tips`);
    await game.tap(COACH_TAB);
    expect(game.text(`${COACHES}/lb_no_player_tips`)).toBe(note);
    await openSquad(game, 0, EPlayerTab.Contract);
    await game.tap(SELL);
    expect(game.text(CONTRACT)).toContain(TR("player_details_contract_sell_description4"));
    // The button to sell stays there, but it leads to an explanation and not to the sale window.
    expect(game.isShown(SALE)).toBe(false);
  });

  it("opens in place of the draft tab while that is locked", async () => {
    const game = await startGame({ club: "new", noGuides: true });
    // Asks for the draft tab directly, as a link elsewhere in the game could. A message explains
    // the lock, and the market behind it must stand on the auction tab.
    await follow(game, [() => g_game.message.Send(EGameEvent.MarketOpen, EMarketTab.Draft)]);
    await game.answer();
    expect(game.isShown(LIST)).toBe(true);
    expect(game.control("market/tab_show")).toMatchObject({ selectedIndex: EMarketTab.Auction });
  });
});

describe("selling or dismissing a player", () => {
  // Takes a place in the roster, but finds the row by the player's name, because the table's order
  // needn't be that of the roster.
  async function openContract(game: TestGame, place: number) {
    await follow(game, [
      roster.OPEN_ROSTER,
      roster.tab(ERosterTab.Rank),
      `${roster.TABLE}/lst_name/~${ownPlayer(place).playerName}/btn_player`,
      `${HEADER}/tab_fun/item${EPlayerTab.Contract}`,
    ]);
  }

  // Goes through the whole sale, answers the message at the end, and closes the roster so that the
  // next step can start from the home screen.
  async function sell(game: TestGame, place: number) {
    await openContract(game, place);
    await follow(game, [SELL, `${SALE}/btn_confirm`]);
    await game.answer();
    await game.tap(roster.CLOSE);
  }

  // Leaves the list of own sales open, so the caller has to close it, and the market, before it
  // goes on.
  async function withdraw(game: TestGame) {
    await follow(game, [OPEN_MARKET, `${AUCTIONS}/btn_my_player`, `${BID_LIST}/lst_player/#0/btn`]);
    await game.answer();
  }

  it("a club can put a starter up for sale, withdraw him, and sell him at the second attempt", async () => {
    const game = await startGame({ allowErrors: ["network error"] });
    const { diamond } = g_game.mgr_currency;
    const earned = booked(game, EEarningAndExpend.TransferEarn);
    // Picks a player who is in training, so the sale has to take him out of the training cycle as
    // well as out of the line-up.
    const id = cycleTraining(game.standin.at()).seats[0].Id;
    const place = g_game.mgr_roster.GetArrayPlayerId().indexOf(id);
    const onSale = () => g_game.mgr_market.ListByFlags(Flag.Mine).map((it) => it.playerId);
    const leave = [`${BID_LIST}/btn_ok`, CLOSE_MARKET];
    await sell(game, place);
    expect(game.openScreens()).not.toContain("UITeamPlayers");
    expect(g_game.mgr_roster.GetRosterData().arrAllPlayerId).not.toContain(id);
    // The gap he leaves must be filled: the starters may not contain the id "0" in his place.
    expect(g_game.mgr_roster.GetRosterData().arrStartPlayerId).not.toContain("0");
    expect(cycleTraining(game.standin.at()).seats.map((it) => it.Id)).not.toContain(id);

    // Neither a failed nor a finished withdrawal hides his listing.
    game.standin.faults.add(Command.UndoSell, { code: -1 });
    // The first attempt meets the fault and brings an error to be answered; the second one goes
    // through.
    await withdraw(game);
    await game.answer();
    await follow(game, leave);
    await withdraw(game);
    // Two attempts cost 50 diamonds in all, so the failed one was free.
    expect([onSale(), g_game.mgr_currency.diamond]).toEqual([[], diamond - 50]);
    expect(ownPlayer(place).IsInSell()).toBe(false);
    await follow(game, leave);
    await sell(game, place);
    expect(onSale()).toEqual([id]);

    // Somebody bids for him while the club thinks it over.
    const lot = lotOf(game, id);
    const button = `${BID_LIST}/lst_player/#0/btn`;
    await follow(game, [OPEN_MARKET, `${AUCTIONS}/btn_my_player`, button]);
    // The rival bids after the button was tapped but before the question is answered. A player
    // with a bid can't be withdrawn, so the confirmation is refused and the button goes grey.
    rivalBid(game.standin.at(), lot);
    await game.answer();
    await expectBox(game, errorText(EMarketError.BidTooLow));
    expect(game.control(button).disabled).toBe(true);
    await game.skip(hours(13));
    expect(game.text(`${BID_LIST}/lst_player`)).toContain(TR("transfer_deadline_end"));
    await game.reload();
    expect(g_game.mgr_roster.FindPlayerData(id)).toBeUndefined();
    // The club gets the price less the lot's tax in percent, rounded down: 200,010 at a tax of 5
    // gives 190,009.5 and so 190,009.
    const proceeds = Math.floor((lot.price * (100 - lot.tax)) / 100);
    expect(booked(game, EEarningAndExpend.TransferEarn)).toBe(earned + proceeds);
    expect(mailKinds(game)).toContain(ENewsType.Transfer_SoldPlayer);
    expect(transferLog(game.standin.at()).at(-1)).toMatchObject({
      player: { id },
      price: lot.price,
    });
  });

  it("a substitute put up for sale disappears from the roster's table of players, even if the club has a membership", async () => {
    const game = await startGame({ supporter: true });
    // Takes the first player on the bench, since the case of a starter is covered by the test
    // before.
    const [id] = g_game.mgr_roster.GetRosterData().arrBenchPlayerId;
    await openContract(game, g_game.mgr_roster.GetArrayPlayerId().indexOf(id));
    await follow(game, [SELL, `${SALE}/btn_confirm`]);
    await game.answer();
    const name = g_game.mgr_roster.FindPlayerData(id)?.playerName;
    expect(game.text(`${roster.TABLE}/lst_name`)).not.toContain(name);
  });

  it("a player is dismissed without any payment once the confirmation code has been typed", async () => {
    const game = await startGame();
    const { gold } = g_game.mgr_currency;
    const { playerId, playerName } = ownPlayer(0);
    await openContract(game, 0);
    await game.tap(`${CONTRACT}/lst_operate/#1/btn_operate`);
    // The code is the last four characters of the dialog's own text, so it is read from there and
    // typed as a user would.
    await game.type(
      `${DISMISSAL}/textInput_code`,
      game.text(`${DISMISSAL}/rlb_content2`).slice(-4),
    );
    await game.tap(`${DISMISSAL}/btn_confirm`);
    await game.answer();
    expect(game.text(`${roster.TABLE}/lst_name`)).not.toContain(playerName);
    await game.tap(roster.CLOSE);
    // Neither the player's window nor a message may be left over once the roster is closed.
    expect([game.openScreens(), game.box()]).toEqual([["UIMain"], undefined]);
    expect(g_game.mgr_roster.FindPlayerData(playerId)).toBeUndefined();
    // The second look after a reload shows that the server has let the player go too, not just the
    // client.
    await game.reload();
    expect(g_game.mgr_roster.FindPlayerData(playerId)).toBeUndefined();
    expect(g_game.mgr_currency.gold).toBe(gold);
  });

  it("a player who left the club while his window was covered can't be put up for sale", async () => {
    const game = await startGame();
    const { playerId } = ownPlayer(0);
    await openSquad(game, 0, EPlayerTab.Contract);
    openClub(roster.nextOpponentId());
    await game.settle();
    // Dismisses the player through the manager while his window lies under another club's, so the
    // window can't notice it by way of a tap.
    g_game.mgr_market.SendDismissalPlayer(playerId, false);
    await game.settle();
    await game.answer();
    await game.tap("teamoverview/btn_close");
    // The uncovered window may still show the button, but a tap on it must not open the sale of
    // somebody who is gone.
    await game.tap(SELL);
    expect(game.isShown(SALE)).toBe(false);
  });

  it("a player whom nobody would bid for is sold to the league at once", async () => {
    const game = await startGame({ stopAt: "page" });
    const weakling = game.standin.at().club.players[11];
    // Lowers the attributes above 2,900 and leaves lower ones alone. It is done before the
    // sign-in, so the client loads the weak player from the start.
    weakling.attributes = weakling.attributes.map((value) => Math.min(value, 2900));
    await game.reachState();
    const { gold } = g_game.mgr_currency;
    await openSquad(game, 11, EPlayerTab.Contract);
    await game.tap(SELL);
    await game.answer();
    expect(game.box()?.content).toBe(TR("Dismissal_confirm_success"));
    // The league pays 1,000 at once; there is no auction and no wait.
    expect(g_game.mgr_currency.gold).toBe(gold + 1000);
    expect(g_game.mgr_roster.FindPlayerData(weakling.id)).toBeUndefined();
    expect(game.openScreens()).not.toContain("UITeamPlayers");
  });

  it("a club can't set an automatic bid for its own player, and is told so even if it has no gold", async () => {
    const game = await startGame({ stopAt: "page" });
    const at = game.standin.at();
    putUpForSale(at, at.club.players[0]);
    // Brings the gold to exactly 0, so two refusals would fit. The one about the own player has to
    // win, because more gold wouldn't help.
    bookGold(at, EEarningAndExpend.OtherExpend, -at.club.gold);
    await game.reachState();
    await openSquad(game, 0, EPlayerTab.Contract);
    await follow(game, [`${CONTRACT}/btn_auto_bid`, `${PRICE_KEYS}/btn_confirm`]);
    expect(game.text(`${PRICE_KEYS}/rlb_content`)).toBe(errorText(EMarketError.OwnPlayer));
  });

  it("after a swipe to the next player, the window shows his auction, and stays open when the previous player's auction ends", async () => {
    const game = await startGame({ stopAt: "page" });
    const at = game.standin.at();
    const [ending, quiet] = at.club.players.slice(0, 2).map((it) => putUpForSale(at, it));
    rivalBid(at, ending);
    // Set after the rival's bid, so that the end stays 100 seconds away whatever the bid did to
    // it.
    ending.finish = at.now + 100;
    await game.reachState();
    await openSquad(game, 0, EPlayerTab.Contract);
    expect(game.text(`${CONTRACT}/pan_bidder`)).toContain(ConvertUnit(ending.price));

    // A drag to the left brings the next player, whose auction has no bidder, so a name or price
    // left from the first would show.
    await game.drag(`${HEADER}/tab_fun/item3`, { x: -400 });
    await game.wait(seconds(1));
    expect(game.text(`${CONTRACT}/pan_bidder`)).toBe("");
    expect(game.text(`${CONTRACT}/lb_price`)).toBe(ConvertUnit(quiet.price));
    // Three minutes go past the first auction's 100 seconds. Its end must not close a window that
    // shows the other player by now.
    await game.skip(minutes(3));
    await game.wait(seconds(3));
    expect(game.openScreens()).toContain("UITeamPlayers");
  });
});
