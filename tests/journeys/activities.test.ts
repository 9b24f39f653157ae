import { describe, expect, it } from "vitest";
import { LOGIN_PLAYERS } from "../../content/facts/giftPlayers";
import { DAY, LARGEST_SQUAD } from "../../content/facts/season";
import { ZParameterIndex } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { NOVICE_BAG, offers } from "../../standin/shop/offers";
import {
  days,
  type GameOptions,
  g_game,
  hours,
  seconds,
  startGame,
  type TestGame,
  TR,
} from "../harness";
import { googlePlay } from "../hosts/stores";
import entries, { bannerOf } from "../support/entries/activities";
import { expectBox } from "../support/expectBox";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";
import { awaitMail, goShopping } from "../support/shopping";

const NEW_CLUB = { club: "new", noGuides: true } as const;
const LOGIN = "activity_login";
const FUND = "activity_growthfund";
const SEASON = "activity_seasongift";
const NOVICE = "activity_novicegift";

const squad = () => g_game.mgr_roster.GetShowPlayerIdList();
const serverSquad = (game: TestGame) => game.standin.at().club.players;
/**
 * Days count from 1 and list rows from 0, so day 2 is row `#1`. Day 7 has no row: its card is the
 * box below the list.
 */
const dayCard = (day: number) =>
  day < 7 ? `${LOGIN}/lst_item/#${day - 1}` : `${LOGIN}/box_bottom`;

/**
 * Reads the order of the offers from their pictures: a path with `banner_season_gift` in it yields
 * `season_gift`, and a path without a banner yields an empty array, which `flatMap` drops.
 */
function banners(game: TestGame): string[] {
  const pictures = game.images("activity/pan_list");
  return pictures.flatMap((path) => /banner_(\w+)/.exec(path)?.[1] ?? []);
}

async function withStore(options: GameOptions = {}): Promise<TestGame> {
  const { game } = await goShopping(googlePlay, options);
  await game.tap("recharge/btn_close");
  return game;
}

async function pay(game: TestGame, scene: string): Promise<void> {
  await game.tap(`${scene}/btn_ok`);
  await awaitMail(game);
}

it("the window of events and offers lists unseen ones first, and keeps its list until it is opened again", async () => {
  const game = await startGame();
  await follow(game, entries.UIActivityMain.open);
  expect(banners(game).join()).toBe("login,betting,season_gift,growth_fund,supporter,novice_gift");

  await game.tap(bannerOf("season_gift"));
  await game.tap(`${SEASON}/btn_close`);
  // Once seen, season_gift moves from third to fourth place, behind the unseen growth_fund. The
  // novice gift stays last although it is still marked as new.
  expect(banners(game).join()).toBe("login,betting,growth_fund,season_gift,supporter,novice_gift");
  const isNew = [0, 1, 2, 3, 4, 5].map((at) => game.isShown(`activity/pan_list/item${at}/box_new`));
  expect(isNew).toEqual([true, true, true, false, false, true]);

  const listed = banners(game);
  const { end_time } = g_game.mgr_season_early_gift_bag.season_early_gift_bag;
  // One second past the end of the offer, the open list is still the same. It is the tap on the
  // expired banner that removes it, without opening a window.
  await game.skipTo(end_time + 1);
  expect(banners(game)).toEqual(listed);
  await game.tap(bannerOf("season_gift"));
  await game.wait(seconds(1));
  expect(game.openScreens()).not.toContain("UIActivitySeasonGift");
  expect(banners(game)).not.toContain("season_gift");
});

describe("login gifts", () => {
  it("can be claimed once a day, and a new day causes only one request to the server", async () => {
    const game = await startGame(NEW_CLUB);
    const notes = () => [1, 2, 3].map((day) => game.text(`${dayCard(day)}/lb_price`));
    const [claim, claimed] = [TR("news_button_get_bonus"), TR("news_button_got_bonus")];
    await follow(game, entries.UIActivityWeekLogin.open);
    const { gold, diamond } = g_game.mgr_currency;
    await game.tap(`${dayCard(1)}/img_cost`);
    await game.answer();
    // Day 2 isn't due yet, so this tap must change nothing; the second of waiting gives a mistaken
    // claim time to show.
    await game.tap(`${dayCard(2)}/img_cost`);
    await game.wait(seconds(1));
    expect(notes()).toEqual([claimed, "", ""]);
    expect(g_game.mgr_currency.gold).toBe(gold + 50_000);
    expect(game.texts(`${LOGIN}/rlb_desc`).join()).toMatch(/\d/);

    // Counted after the window has opened, so that requests made on the way there don't blur the
    // single one that the new day may cause.
    const asked = game.timesSent(Command.GetActivity);
    await game.skip(days(1));
    expect(game.timesSent(Command.GetActivity)).toBe(asked + 1);
    expect(notes()).toEqual([claimed, claim, ""]);
    await game.tap(`${dayCard(2)}/img_cost`);
    await game.answer();
    expect(g_game.mgr_currency.diamond).toBe(diamond + 50);

    await game.reload();
    await follow(game, entries.UIActivityWeekLogin.open);
    expect(notes()).toEqual([claimed, claimed, ""]);
  });

  it("a membership among the gifts starts as soon as it is claimed", async () => {
    const game = await startGame();
    await follow(game, entries.UIActivityWeekLogin.open);
    await game.tap(`${dayCard(6)}/img_cost`);
    await game.answer();
    expect(g_game.mgr_supporter.IsSupporter()).toBe(true);
    const { supporterUntil } = game.standin.at().club;
    expect(Math.abs(g_game.mgr_supporter.GetEndTime() - supporterUntil)).toBeLessThan(2);
  });

  it("a player among the gifts can be viewed before he is claimed, and then joins the squad with the data from the server", async () => {
    const game = await startGame({ language: "EN" });
    const [name] = LOGIN_PLAYERS[1].name;
    await follow(game, entries.UIActivityWeekLogin.open);
    await game.tap(`${dayCard(7)}/box_player2`);
    expect(game.texts("basketballer_bg")).toContain(name);
    await game.tap("basketballer_bg/btn_close");

    await game.tap(`${dayCard(7)}/img_cost`);
    expect(game.texts("market_getplayer").join()).toContain(name);
    await game.wait(seconds(3));
    await game.tap("market_getplayer/spt_bg");
    expect(game.box()?.content).toMatch(/500K.*200/);
    expect(serverSquad(game).at(-1)?.name).toBe(name);
    // The order of the ids doesn't matter here, so both lists are sorted. `toSorted` leaves the
    // client's list untouched, while `sort` works on the fresh array from `map`.
    expect(squad().toSorted()).toEqual(
      serverSquad(game)
        .map(({ id }) => id)
        .sort(),
    );
  });

  it("if the squad is full, one message says that the new player has to wait, and the next lists the other gifts", async () => {
    const game = await startGame({ language: "EN" });
    const players = serverSquad(game);
    while (players.length < LARGEST_SQUAD) players.push({ ...players[0], id: `${players.length}` });
    await follow(game, entries.UIActivityWeekLogin.open);
    await game.tap(`${dayCard(7)}/img_cost`);
    // `expectBox` also dismisses the box that it has checked, so the next line already reads the
    // second message.
    await expectBox(game, TR("semester_package_news_fullroster"));
    expect(game.box()?.content).toMatch(/500K.*200/);
    const waiting = g_game.mgr_roster.GetRookieForSignList().map((it) => it.ProtoPlayer.Name);
    expect(waiting).toContain(LOGIN_PLAYERS[1].name[0]);
  });
});

describe("offers bought in a store", () => {
  it("the growth fund is shown as bought at once, and its rewards for league levels already reached can be claimed", async () => {
    const game = await withStore();
    const level = (number: number) => `${FUND}/lst_player/#${number - 1}`;
    const claimable = () => [1, 2, 5, 6].map((it) => game.isShown(`${level(it)}/box_receive`));
    const [, first, second] = g_game.mgr_activity.growth_fund_data.arr_award;
    // Read before the purchase, so the difference checked below covers everything that the
    // purchase and the one claim bring together.
    const { diamond } = g_game.mgr_currency;
    await follow(game, entries.UIActivityGrowthFund.open);
    expect(claimable()).toEqual([false, false, false, false]);

    // Makes GetActivity fail around the purchase, so the window has to show the fund as bought
    // without a fresh reply about the activities.
    game.standin.faults.add(Command.GetActivity, { code: -1 });
    await pay(game, FUND);
    await game.answer();
    expect(game.isShown(`${FUND}/btn_ok`)).toBe(false);
    expect(claimable()).toEqual([false, true, true, false]);
    await game.tap(`${level(2)}/box_receive`);
    await game.answer();
    expect(g_game.mgr_currency.diamond - diamond).toBe(
      Number(first?.diamond) + Number(second?.diamond),
    );

    await game.reload();
    await follow(game, entries.UIActivityGrowthFund.open);
    expect(claimable()).toEqual([false, false, true, false]);
  });

  it("the season's gift bag gives the club the player whom the user chose, even if he then looked at another one's details", async () => {
    const game = await withStore();
    const { name } = offers(game.standin.at()).candidates[3];
    await follow(game, entries.UIActivitySeasonGift.open);
    await game.tap(`${SEASON}/lst_player/#0/img_check_unsel`);
    await game.tap(`${SEASON}/btn_close`);
    await game.tap(bannerOf("season_gift"));
    // The choice of row `#0` was not paid for and is forgotten when the window closes, so the
    // button waits for a new choice.
    expect(game.control(`${SEASON}/btn_ok`).disabled).toBe(true);

    await game.tap(`${SEASON}/lst_player/#3/img_check_unsel`);
    await game.tap(`${SEASON}/lst_player/#1/img_player_bg`);
    await game.tap("basketballer_bg/btn_close");
    await pay(game, SEASON);
    await expectBox(game, TR("news_semester_pack_succeed"));
    expect(game.box()).toBeUndefined();
    const joined = serverSquad(game).find((player) => player.name === name);
    // If no player with that name has joined, the id is undefined and this check fails too, so it
    // needs no separate one.
    expect(squad()).toContain(joined?.id);
    expect(banners(game)).not.toContain("season_gift");
  });

  it("the gift bag for new clubs can still be bought after its countdown has ended, but only once", async () => {
    const game = await withStore(NEW_CLUB);
    // The sample game's countdown outlasts the season.
    Object.assign(required(g_game.zdb.parameter.GetData(ZParameterIndex.TLP_861)), {
      Value: 3 * DAY,
    });
    // The parameter was changed after the game had started, so the manager has to load its data
    // again to count down from three days.
    g_game.RequestGameData([g_game.mgr_new_team_gift_bag]);
    await game.settle();
    await follow(game, entries.UIActivityNoviceGift.open);
    expect(game.text(`${NOVICE}/lb_get`)).toContain(TR("noob_package_time"));
    await game.skip(days(3) + hours(1));
    expect(game.openScreens()).not.toContain("UIActivityNoviceGift");
    while (game.box()) await game.answer();
    await follow(game, [...entries.UIActivityMain.close, ...entries.UIActivityNoviceGift.open]);
    expect(game.text(`${NOVICE}/lb_get`)).toBe("");

    const before = { diamond: g_game.mgr_currency.diamond, players: squad().length };
    await pay(game, NOVICE);
    await game.answer();
    expect(g_game.mgr_currency.diamond).toBe(before.diamond + NOVICE_BAG.diamonds);
    expect(squad()).toHaveLength(before.players + 1);
    expect(banners(game)).not.toContain("novice_gift");
    // Opening the hub again rebuilds its list, so the second check shows that the offer itself is
    // gone, and not just its banner in the old list.
    await follow(game, [...entries.UIActivityMain.close, ...entries.UIActivityMain.open]);
    expect(banners(game)).not.toContain("novice_gift");
  });
});
