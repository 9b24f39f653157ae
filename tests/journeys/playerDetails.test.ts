import { describe, expect, it } from "vitest";
import { HOUR } from "../../content/facts/season";
import { ProgressBar, pointer } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { ProtoPlayer } from "../../src/proto/msgprotoclass_qz";
import { openClub, openPlayers } from "../../src/qz/common/links";
import { CPlayerData } from "../../src/qz/data/players/CPlayerData";
import {
  EPlayerAttr as Attr,
  EBoxScoreType,
  EFamePlayerType,
  EMatchType,
  EPlayerTab,
  ESportsmanType,
} from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { linesOf } from "../../standin/world/matches";
import type { ClubMoment } from "../../standin/world/state";
import { g_game, hours, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { expectBox } from "../support/expectBox";
import { loseLine } from "../support/loseLine";
import {
  ABILITY,
  CONTRACT,
  HEADER,
  HISTORY,
  INJURED,
  openSquad,
  ownPlayer,
  RECOVERY,
  TALENT,
  TIP,
  VETERAN,
} from "../support/playerWindow";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

/**
 * Time in milliseconds that a slide gets to come to rest after the finger is lifted. Reading the
 * name earlier could catch the window halfway between two players.
 */
const SNAP_MS = 250;

const shownName = (game: TestGame) => game.text(`${HEADER}/lb_name`);

/** Drags across the ability tab, and holds still before lifting the finger. */
async function slide(game: TestGame, distance: number, restMs = 250): Promise<void> {
  // Starts near the side that leaves room for the movement: from 660 a drag of -600 ends at 60,
  // still on the screen.
  const from = { x: distance < 0 ? 660 : 60, y: 900 };
  const to = { ...from, x: from.x + distance };
  pointer.down(from);
  pointer.move(to);
  // The pause counts towards the length of the swipe, since the finger is still down. The default
  // of 250 lies above the 0.2 seconds below which a swipe is ignored.
  await game.wait(restMs);
  pointer.up(to);
  await game.wait(SNAP_MS);
}

/**
 * The change is made on the server after the game has already loaded its data, so a reload is
 * needed to make it visible.
 */
async function startWith(change: (at: ClubMoment) => void): Promise<TestGame> {
  const game = await startGame();
  change(game.standin.at());
  await game.reload();
  return game;
}

/**
 * Builds a new message in which the changes come last and so win over the player's own fields.
 * Tests that give the copy the id 5 get a player who isn't taken for the one he was copied from.
 */
function copyOf(player: CPlayerData, changes: Partial<ProtoPlayer> = {}): CPlayerData {
  const copy = new CPlayerData();
  copy.InitFromMsg(new ProtoPlayer({ ...player.player_msg, ...changes }));
  return copy;
}

describe("opening a player's details", () => {
  it("works from the last match's report, for the players of both clubs", async () => {
    const game = await startGame();
    await game.tap("gamescene_main1/btn_last_match_result");
    const withTabs = [];
    for (const side of [1, 2]) {
      await game.tap(`challenge_tips_bg/tab_page/#${side}`);
      const row = game.text("challenge_tips4_1/lst_name/#0");
      await game.tap("challenge_tips4_1/lst_name/#0");
      expect(row).toContain(shownName(game));
      expect(game.text(`${HISTORY}/lst_score/#0/lb_0`)).toBe("S12");
      withTabs.push(game.isShown(`${HEADER}/tab_fun`));
      await game.tap(`${HEADER}/btn_close`);
    }
    // Just one of the two players belongs to the user's club and gets tabs. Sorting puts false
    // before true, so it doesn't matter which side that club was on.
    expect(withTabs.sort()).toEqual([false, true]);
  });

  it("can load players without showing a window, and keeps only those loaded last in memory", async () => {
    const game = await startGame();
    const cache = g_game.mgr_team_player_team_info;
    const rival = game.standin.world.clubs[1];
    const rivalId = rival.players[0].id;
    let loaded: CPlayerData | undefined;
    // With a callback as the last argument the players are loaded but no window opens. The player
    // is read inside the callback, as soon as he is available.
    cache.OpenPlayerDetail(rival.id, [rivalId], 0, 0, EPlayerTab.History, () => {
      loaded = cache.GetPlayerData(rivalId);
    });
    await game.settle();
    expect(game.openScreens()).not.toContain("UITeamPlayers");
    expect(loaded?.teamName).toBe(rival.name);
    expect(cache.GetPlayerSkillSlots(rivalId)).toEqual([1, 1, 1, 1]);
    expect(cache.GetPlayerSkillSlots(rivalId, loaded)).toEqual(loaded?.GetSkill());

    // Loading the user's own squad pushes the rival out of the cache, so a player must not be
    // expected there after another group has been loaded.
    await openSquad(game, 0);
    expect(cache.GetPlayerData(rivalId)).toBeUndefined();
  });

  it("still lets a player's window update after another player's window has covered it", async () => {
    const game = await startGame();
    const [, home, rival] = game.standin.world.clubs;
    const cache = g_game.mgr_team_player_team_info;
    openPlayers(home.id, [home.players[0].id]);
    await game.settle();
    openClub(rival.id);
    await game.settle();
    openPlayers(rival.id, [rival.players[0].id]);
    await game.settle();
    // The name changes on the server while two other windows lie above this one. Once they are
    // closed, the first window must show the new name, so its player can't have been lost from the
    // cache.
    home.players[0].name = "Newly Named";
    await follow(game, [`${HEADER}/btn_close`, "teamoverview/btn_close"]);
    expect(cache.GetPlayerData(home.players[0].id)).toBeDefined();
    expect(shownName(game)).toBe("Newly Named");
  });

  it("shows no window if the server refuses, or doesn't know the player", async () => {
    const game = await startGame();
    const cache = g_game.mgr_team_player_team_info;
    game.standin.faults.add(Command.GetPlayerDetail, { code: 6901 });
    game.allowErrors("Code=6901");
    await openSquad(game, 0);
    expect(game.box()).toMatchObject({ title: "Oops!", content: TR("error_code_6901") });
    await game.answer("ok");

    // The server doesn't know the id 77. The fourth argument is the place in the list to start
    // from: 0 points at 77 and gives only a tip, while 1 points at the real player and opens his
    // window.
    const ids = ["77", ownPlayer(2).playerId];
    cache.OpenPlayerDetail(g_game.mgr_role_info.role_id, ids, 1, 0);
    await game.settle();
    expect(game.tips()).toContain(TR("player_details_missing"));
    expect(game.openScreens()).not.toContain("UITeamPlayers");
    cache.OpenPlayerDetail(g_game.mgr_role_info.role_id, ids, 1, 1);
    await game.settle();
    expect(shownName(game)).toBe(ownPlayer(2).playerName);
  });

  it("finds the season statistics already loaded at login, and they include new matches after a refresh", async () => {
    const game = await startGame();
    // This object is fetched once and read again after the refresh, so the refresh has to update
    // it in place instead of replacing it.
    const summary = g_game.mgr_player_summary.FindPlayerSummaryData(ownPlayer(0).playerId);
    const appearances = () => {
      // The moment is asked for on each call, because the clock moves on and more matches are
      // played between the two counts. Matches other than league matches are left out.
      const at = game.standin.at();
      const lines = linesOf(at, at.club.id, ownPlayer(0).playerId);
      return lines.filter(({ match }) => match.type === EMatchType.LEAGUE).length;
    };
    const before = appearances();
    expect(summary?.play_times).toBe(before);
    expect(summary?.GetBoxScoreByType(EBoxScoreType.PTS)).toBeGreaterThan(0);
    await game.skip(hours(11));
    g_game.RequestGameData([g_game.mgr_player_summary], () => {});
    await game.settle();
    expect(appearances()).toBeGreaterThan(before);
    expect(summary?.play_times).toBe(appearances());
  });

  it("lets the guide find the tabs and buttons in the window", async () => {
    const game = await startGame();
    await openSquad(game, 1);
    const screen = g_game.ui.screens.find(({ name }) => name === "UITeamPlayers");
    for (const [tab, path] of [
      [0, "basketballer_bg__1/tab_fun/item1"],
      [1, "basketballer_tap02__1/btn_medal_all"],
      [3, "basketballer_tap04__1/lst_operate"],
    ] as const) {
      await game.tap(`${HEADER}/tab_fun/item${tab}`);
      // The guide's paths name a scene, a control in it and perhaps a child: for the first path
      // these are basketballer_bg__1, tab_fun and item1. The test's own paths lack the __1, so it
      // is removed before both ways must lead to the same object.
      const [scene, member, ...rest] = path.split("/");
      const found = screen?.FindScene(scene)?.FindItemEx(member, rest);
      expect(found).toBe(game.control(path.replace("__1", "")));
    }
  });
});

describe("swiping to the next player", () => {
  it("goes through the whole squad on the chosen tab, and stops at both ends", async () => {
    const game = await startGame();
    const names = g_game.mgr_roster.GetAllPlayerList().map((player) => player.playerName);
    await openSquad(game, 0);
    await game.tap(`${HEADER}/tab_fun/item3`);
    // A swipe back from the first player must change nothing. After that there is one swipe per
    // name, and the last has nowhere to go: names A, B, C would be seen as A, B, C, C.
    await slide(game, 500);
    const seen = [shownName(game)];
    for (const _ of names) {
      await slide(game, -500);
      seen.push(shownName(game));
    }
    expect(seen).toEqual([...names, names.at(-1)]);
    expect(game.isShown(CONTRACT)).toBe(true);
    expect(game.isShown(ABILITY)).toBe(false);
    await game.tap(`${HEADER}/btn_close`);
    expect(game.openScreens()).not.toContain("UITeamPlayers");
  });

  it.each([
    ["exactly half the screen to the right shows the previous player", 360, 250, 0],
    ["less than half the screen to the right changes nothing", 359, 250, 1],
    ["exactly half the screen to the left changes nothing", -360, 250, 1],
    ["more than half the screen to the left shows the next player", -361, 250, 2],
    ["a long way within less than 0.2 seconds changes nothing", -600, 150, 1],
  ])("by %s", async (_, distance, restMs, place) => {
    // Starts at place 1, so that there is a neighbour on either side. The limit isn't symmetric:
    // 360 to the right already switches, while to the left it takes 361.
    const game = await startGame();
    await openSquad(game, 1);
    await slide(game, distance, restMs);
    expect(shownName(game)).toBe(ownPlayer(place).playerName);
  });

  it("doesn't begin with a slow or slipping tap, nor in a dialog above the window, and ends when the window is closed", async () => {
    const game = await startGame();
    await openSquad(game, INJURED);
    // A press of 600 milliseconds still chooses the tab, and so does one that slips by 18. Neither
    // may be taken for the start of a swipe.
    await game.hold(`${HEADER}/tab_fun/item2`, 600);
    expect(game.isShown(HISTORY)).toBe(true);
    await game.drag(`${HEADER}/tab_fun/item0`, { x: 18 });
    expect(game.isShown(HISTORY)).toBe(false);

    g_game.message.Send(EGameEvent.PlayerInjureRecoverOpen, ownPlayer(INJURED).playerId);
    await game.settle();
    // The drag is long enough to change the player, but it happens in the dialog, so the window
    // beneath must keep the injured player.
    await game.drag(`${RECOVERY}/btn_add`, { x: -500 });
    await game.wait(SNAP_MS);
    expect(shownName(game)).toBe(ownPlayer(INJURED).playerName);
    await game.tap(`${RECOVERY}/btn_cancel`);

    // The finger stays down here, so the next player is already drawn beside the current one when
    // the window closes. The lift comes after the closing and must not carry on the swipe in the
    // window opened next.
    pointer.down({ x: 660, y: 300 });
    pointer.move({ x: 200, y: 300 });
    await game.wait(SNAP_MS);
    expect(game.text("main_panel")).toContain(ownPlayer(INJURED + 1).playerName);
    g_game.message.Send(EGameEvent.TeamPlayerClose);
    pointer.up({ x: 200, y: 300 });
    await openSquad(game, 0);
    await game.wait(SNAP_MS);
    expect(game.isShown("main_panel")).toBe(false);
    expect(shownName(game)).toBe(ownPlayer(0).playerName);
  });
});

describe("the header of a player's window", () => {
  it.each([
    ["shows", "by default", undefined, true],
    ["shows", "for a player", ESportsmanType.Player, true],
    ["hides", "if the window is opened with null as the kind of person", null, false],
    ["hides", "for a coach", ESportsmanType.Trainer, false],
  ])("%s club, salary, jersey and injury %s", async (_verb, _case, kind, shown) => {
    const game = await startGame();
    // undefined and null are not the same here: a missing kind counts as a player, while null
    // hides the same controls as a coach does.
    g_game.message.Send(EGameEvent.TeamPlayersOpen, [ownPlayer(INJURED)], null, null, null, kind);
    await game.settle();
    for (const control of ["rlb_team", "lb_pay", "box_unniforms", "box_state"]) {
      expect(game.isShown(`${HEADER}/${control}`), control).toBe(shown);
    }
    expect(game.isShown(`${HEADER}/tab_fun`)).toBe(true);
    expect(game.isShown(ABILITY)).toBe(true);
  });

  it("shows another club's player without tabs or ways to change him, and never reads names as markup", async () => {
    const game = await startGame();
    const rival = game.standin.world.clubs[1];
    const [player] = rival.players;
    // Both names contain text that would be formatting if it were read as markup. The checks
    // compare them with the raw strings, so each character must be shown.
    rival.name = "[b]Bold #px.pngp#";
    // The injury's end is the largest signed 32-bit number, so it can't heal during the test. The
    // state box can then be opened, but must offer no treatment for a rival.
    Object.assign(player, { name: "[FF0000]Red Ink", injury: { id: 4, until: 2 ** 31 - 1 } });
    // So young that he has played for no other club.
    player.age = 19;
    // The window opens directly on the history tab, as a rival's window has no tabs to get there
    // by.
    g_game.mgr_team_player_team_info.OpenPlayerDetail(rival.id, [player.id], 0, 0, 2);
    await game.settle();
    expect(game.text(`${HEADER}/rlb_team`)).toBe(rival.name);
    expect(game.isShown(`${HEADER}/tab_fun`)).toBe(false);
    // The same tap opens the number keypad for one of the user's own players.
    await game.tap(`${HEADER}/spt_uniforms_1`);
    expect(game.openScreens()).not.toContain("UITeamPlayerChangeNum");

    await game.tap(`${HISTORY}/btn_now`);
    await game.tap(`${HISTORY}/lst_btn/~${TR("Player_history_switch_overview")}`);
    expect(game.text(`${HISTORY}/plst_career`)).toContain(player.name);
    expect(game.text(`${HISTORY}/plst_career`)).toContain(rival.name);
    await game.tap(`${HEADER}/box_state`);
    expect(game.isShown(`${TIP}/btn_recover`)).toBe(false);
  });

  it("explains a player's age: when an old one may retire, and that a young one cannot be traded yet", async () => {
    const game = await startWith(({ club }) => {
      club.players[TALENT].attributes[Attr.Spare29] = 2050;
    });
    for (const [place, box, text] of [
      [VETERAN, "box_age_tip", TR("player_age_retire_tip", 34)],
      [TALENT, "box_age_lock_tip", TR("player_age_show", 21)],
    ] as const) {
      await openSquad(game, place);
      await game.tap(`${HEADER}/btn_age_explain`);
      expect(game.text(`${TIP}/${box}`)).toContain(text);
      await game.tapOutside();
      expect(game.isShown(TIP)).toBe(false);
    }
  });

  it("lets the tap that closes an explanation also work on the control beneath it", async () => {
    const game = await startGame();
    await openSquad(game, VETERAN);
    await game.tap(`${HEADER}/btn_age_explain`);
    // One tap does two things: it closes the explanation of the age and opens that of the salary.
    // If the first swallowed the tap, the second would stay hidden.
    await game.tap(`${HEADER}/lb_pay`);
    expect(game.isShown(`${TIP}/box_age_tip`)).toBe(false);
    expect(game.isShown(`${TIP}/box_pay_tip`)).toBe(true);
    await game.tap(`${HEADER}/tab_fun/item${EPlayerTab.History}`);
    expect(game.isShown(TIP)).toBe(false);
    expect(game.isShown(HISTORY)).toBe(true);
  });
});

describe("the ability tab of a player's window", () => {
  // Opens the ability window for a copy with the given values, leaving the squad's own player
  // unchanged. Attributes are stored a hundredfold, so 39.9 becomes 3990; the keys arrive from
  // Object.entries as strings and are turned back into numbers.
  async function preview(game: TestGame, points: Partial<Record<Attr, number>>): Promise<void> {
    const player = copyOf(ownPlayer(0), { PlayerId: "5" });
    for (const [id, value] of Object.entries(points)) player.playerAttr[Number(id)] = value * 100;
    g_game.message.Send(EGameEvent.TeamPlayersPowOpen, player);
    await game.settle();
  }

  // The club's league caps attributes at 79.
  it.each([
    ["an ability of 39.9 rounded down to 39", 39.9, 60, "39/60", 39 / 79, 60 / 79, "12"],
    ["a missing potential as 30", 20, 1.9, "20/30", 20 / 79, 30 / 79, "11"],
    [
      "a potential of 96 as 96, even if the league's limit is 79",
      60,
      96,
      "60/96",
      60 / 96,
      1,
      "14",
    ],
    ["an ability of 90 as 90, even if its potential is only 85", 90, 85, "90/85", 1, 1, "15"],
  ])("shows %s", async (_, ability, potential, text, bar, back, colour) => {
    // A bar is measured against 79 or the potential, whichever is larger: 39 of 79 in the first
    // row, 60 of 96 in the third. An ability of 90 with a potential of 85 would pass the end, so
    // its bar stops at 1.
    const game = await startGame();
    await preview(game, { [Attr.InsideScoring]: ability, [Attr.Spare1]: potential });
    const line = `${ABILITY}/box_pow_2`;
    expect(game.text(`${line}/lb_pow1_num`)).toBe(text);
    expect(game.control(`${line}/pgb_pow1`, ProgressBar).value).toBeCloseTo(bar);
    expect(game.control(`${line}/pgb_pow_bg1`, ProgressBar).value).toBeCloseTo(back);
    expect(game.images(`${line}/pgb_pow1`)).toEqual([`ui/basic/${colour}progress.png`]);
  });

  it("fills each ability's ring by its value, and hides abilities that a new club cannot see yet", async () => {
    const game = await startGame({ club: "new", noGuides: true });
    // Changes the game's own table entry in place, before the window is opened, so that the
    // ability lies above what a new club has unlocked.
    Object.assign(required(g_game.zdb.attribute_display.GetData(Attr.FadeAway)), {
      UnlockLevel: 2,
    });
    await preview(game, { [Attr.Speed]: 25, [Attr.Strength]: 120 });
    const ring = (place: number) => game.control(`${ABILITY}/list_pow/#${place}/spt_loop`);
    // The ring ends at 270 degrees and its start moves back by 3.6 degrees per point: 25 points
    // fill 90 degrees, from 180. A value of 120 would go further than a whole turn, so it stops at
    // 360 degrees, from -90.
    expect([ring(0).sectorMask, ring(1).sectorMask]).toEqual([
      { from: 180, to: 270 },
      { from: -90, to: 270 },
    ]);
    expect(game.isShown(`${ABILITY}/box_pow_2/box_pow_child3/pgb_pow1`)).toBe(true);
    expect(game.isShown(`${ABILITY}/box_pow_2/box_pow_child4/pgb_pow1`)).toBe(false);
    await game.tap(`${HEADER}/btn_close`);
    expect(game.openScreens()).not.toContain("UITeamPlayersPow");
  });
});

describe("the contract tab of a player's window", () => {
  it("asks nothing late if the question about a dismissal could not be loaded", async () => {
    const game = await startGame();
    await openSquad(game, 0, EPlayerTab.Contract);
    // The line is lost only after the window has loaded, so that the question about the dismissal
    // is the request that fails.
    loseLine(game, minutes(1));
    await game.tap(`${CONTRACT}/lst_operate/#1/btn_operate`);
    await game.wait(seconds(20));
    await expectBox(game, TR("Network_disconnected_Tips1"));
    await slide(game, -500);
    // By now the line has been back for a while. An answer or a retry arriving late would open its
    // question over the next player, so there must be no box.
    await game.wait(minutes(3));
    expect([shownName(game), game.box()]).toEqual([ownPlayer(1).playerName, undefined]);
    expect(game.openScreens()).toEqual(["UITeamPlayers", "UIMain"]);
  });

  // The endings stand for different verdicts on a sale: 1 allows it, and the others used below
  // give a reason against it.
  const sale = (ending: number) => `player_details_contract_sell_description${ending}`;

  it.each<[string, (at: ClubMoment) => unknown, string, string]>([
    [
      "a regular player may be sold and dismissed",
      () => {},
      sale(1),
      "Dismissal_tips_ok_to_dismiss",
    ],
    [
      "a new arrival may not be sold or dismissed yet",
      ({ club, now }) => Object.assign(club.players[0], { joinedAt: now - 14.5 * HOUR }),
      sale(5),
      "Dismissal_tips_no_enough_time",
    ],
    [
      "none of the last eight players may be sold or dismissed",
      ({ club }) => club.players.splice(8),
      sale(2),
      "Dismissal_tips_no_enough_player",
    ],
    [
      "nobody may be sold or dismissed shortly before a match",
      ({ world, now }) => {
        // Moves the unplayed matches of round 9 to five minutes from now (300 seconds).
        for (const match of world.matches)
          if (match.round === 9 && !match.played) match.start = now + 300;
      },
      sale(3),
      "Dissmisal_tips_in_game",
    ],
  ])("says that %s", async (_who, change, ...keys) => {
    const game = await startWith(change);
    await openSquad(game, 0, EPlayerTab.Contract);
    // Row 0 is the sale and row 1 the dismissal, in the same order as the two keys of each case.
    const verdicts = [0, 1].map((row) => game.text(`${CONTRACT}/lst_operate/#${row}/lb_desc`));
    // Hours until a new arrival can be sold, or minutes before tip-off.
    expect(verdicts).toEqual(keys.map((key) => TR(key, 10)));
  });

  it.each([
    ["a candidate for the hall of fame", EFamePlayerType.Candidate, "Hall_of_fame_retired_time"],
    ["a member of the hall of fame", EFamePlayerType.Fame, "Player_history_hall_of_fame"],
  ])("shows only the day of retirement for %s, as does his outlook", async (_, kind, key) => {
    const game = await startGame();
    // Months count from 0 in Date, so 2 is March. Noon local time keeps well away from midnight,
    // and the division turns milliseconds into the seconds that the message holds.
    const RetireTime = String(new Date(2025, 2, 5, 12).getTime() / 1000);
    const retired = copyOf(ownPlayer(0), { PlayerId: "5", RetireTime });
    // Set on the finished copy and not through the message changes, and it must be there before
    // the window opens.
    retired.fame_type = kind;
    g_game.message.Send(EGameEvent.TeamPlayersOpen, [retired], 0, EPlayerTab.Contract);
    await game.settle();
    expect(game.text(CONTRACT)).toBe(TR(key, "2025/3/5"));
    const facts = ["lb_age", "lb_pay", "btn_age_explain"];
    // Of the three header controls only the age is still shown for a retired player; the salary
    // and the button that explains the age are gone.
    expect(facts.filter((name) => game.isShown(`${HEADER}/${name}`))).toEqual(["lb_age"]);
    await game.tap(`${HEADER}/tab_fun/item${EPlayerTab.History}`);
    await game.tap(`${HISTORY}/btn_now`);
    await game.tap(`${HISTORY}/lst_btn/~${TR("Player_history_switch_overview")}`);
    expect(game.text(`${HISTORY}/plst_career`)).toContain(TR(key, "2025/3/5"));
  });
});

describe("the popup about a new or improved player", () => {
  it("shows its messages in turn, even while data is reloaded, and presents each new player only once", async () => {
    const game = await startGame();
    const size = g_game.mgr_roster.GetAllPlayerList().length;
    // The new id makes him a stranger to the squad. His name looks like markup and must appear in
    // the popup letter by letter.
    const signing = copyOf(ownPlayer(0), { PlayerId: "5", Name: "[b]New Man" });
    const closed: number[] = [];
    const tips = [
      [signing, true, "transfer_get_player"],
      [ownPlayer(1), false, "training_morestar"],
      [signing, true, "transfer_get_player"],
    ] as const;
    for (const [index, [player, obtained]] of tips.entries()) {
      // All three are sent at once, so the popup has to queue them. The callback notes which
      // message was closed, and in what order.
      g_game.mgr_player_tip.SendPlayerInfo(player, obtained, () => closed.push(index));
    }
    // The signing joins the squad as soon as he is sent, before any popup is closed, and adds one
    // player even though he is sent twice.
    expect(g_game.mgr_roster.GetAllPlayerList()).toHaveLength(size + 1);
    await game.settle();
    // The last entry repeats the signing, so no popup is expected for it and the loop leaves it
    // out.
    for (const [player, , title] of tips.slice(0, -1)) {
      // Marks schedule data as out of date while a popup is open, so that it is fetched again
      // during the second that follows. The popup must survive this.
      g_game.mgr_schedule.moments.MarkOld();
      await game.wait(seconds(1));
      expect(game.text("market_getplayer/rlb_title")).toBe(TR(title));
      expect(game.text("market_getplayer/rlb_content")).toBe(player.playerName);
      await game.tap("market_getplayer/spt_bg");
    }
    // Only the first two callbacks have run, in the order of sending; the repeated signing was
    // neither shown nor reported as closed.
    expect(closed).toEqual([0, 1]);
    expect(game.openScreens()).not.toContain("UIPlayerGet");
  });
});
