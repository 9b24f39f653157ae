/*
 * Checks that a tap which follows too quickly on a change of the screen doesn't hit what has just
 * appeared under the finger. The usual course is to measure a point, let the screen change, send a
 * hasty tap there that must have no effect, and then a plain tap at the same point that must work.
 * The second tap is the control: it proves that the first was refused for its haste and not for
 * its aim. One group shows the exception, a series of pages where quick taps are wanted.
 */
import { expect, it } from "vitest";
import type { Point } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { LackOfResourcesBox } from "../../src/qz/common/LackOfResourcesBox";
import { EFriendMatchTab } from "../../src/qz/data/friends/MgrFriendMatch";
import { EGuideIndex } from "../../src/qz/data/guide/EGuideIndex";
import { ERemind } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { allLots } from "../../standin/market/lots";
import { g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { touchPoint } from "../harness/controls";
import finance from "../support/entries/finance";
import { FRIENDLY_DAY } from "../support/entries/friends";
import missions from "../support/entries/missions";
import training from "../support/entries/training";
import unions from "../support/entries/unions";
import { AUCTIONS, NEW_PLAYER, OPEN_MARKET } from "../support/marketWindow";
import { CONTRACT, ownPlayer } from "../support/playerWindow";

import { follow } from "../support/screenEntry";

/**
 * Takes a point and not a path, because the control that was there may have gone or been replaced
 * by the time of the tap.
 */
const tapHastily = (game: TestGame, point: Point) => game.tapAt(point, { isHasty: true });

// Each row opens a screen with a button whose command can be sent twice in a row, so that the
// number of commands tells how many taps were accepted.
it.each([
  {
    what: "rejecting an applicant",
    scenario: { union: true },
    open: (game: TestGame) => follow(game, unions.UIUnionApplicantList.open),
    button: "union_appliance/lst_applicant/#0/btn_reject",
    command: Command.UnionApproveOrReject,
  },
  {
    what: "refusing an invitation",
    scenario: { day: FRIENDLY_DAY },
    open: () => g_game.message.Send(EGameEvent.FriendMatchOpen, EFriendMatchTab.Invitations),
    button: "myschedules_friendly/lst_team/#0/btn_1",
    command: Command.HandleFMInvitation,
  },
  {
    what: "replacing business offers",
    scenario: {},
    open: async (game: TestGame) => {
      await follow(game, [...finance.UIFinance.open, "finances/tab_fun/item1"]);
      // Records the tab's tip as finished, so that no guide takes part in the taps that are
      // counted.
      g_game.mgr_guide.TryFinishByOther(EGuideIndex.BusinessActivityTip);
    },
    button: "finances_tap02/btn_refresh",
    command: Command.RefreshBusinessActivitiesInfo,
  },
  {
    what: "changing whether training time is bought automatically",
    scenario: { supporter: true },
    // Leaves out the last tap of that entry, which would open the player selection, and so stays
    // on the list with the buy buttons.
    open: (game: TestGame) => follow(game, training.UITrainingSelectPlayer.open.slice(0, -1)),
    button: "playertraining_tap02/pan_player/item6/btn_buy",
    command: Command.SetAutoBuyTraingTime,
  },
])(
  "a quick second tap on the same button is ignored after $what",
  async ({ scenario, open, button, command }) => {
    const game = await startGame(scenario);
    await open(game);
    await game.settle();
    // Must be measured before the first tap, since the button may move or vanish in response to
    // it.
    const point = touchPoint(button);
    await game.tap(button);
    await game.wait(380);
    await tapHastily(game, point);
    // One command after two taps means that the hasty one was dropped; the plain tap below raises
    // the count to two.
    expect(game.timesSent(command)).toBe(1);
    await game.tapAt(point);
    expect(game.timesSent(command)).toBe(2);
  },
);

it("a quick second tap on the button that opens the energy shop doesn't buy energy there", async () => {
  const game = await startGame();
  LackOfResourcesBox.OpenAP();
  await game.settle();
  // After the tap, the button that buys energy lies at this very point.
  const point = touchPoint("nogold_tips/btn_ok");
  await game.tap("nogold_tips/btn_ok");
  await game.wait(380);
  await tapHastily(game, point);
  expect(game.timesSent(Command.PhysicalExchange)).toBe(0);
  await game.tapAt(point);
  // Without this purchase, the zero above could also mean that the point had missed the shop's
  // button.
  expect(game.timesSent(Command.PhysicalExchange)).toBe(1);
});

it.each([
  {
    what: "the next page of the coach's talk",
    show: (names: string[]) =>
      g_game.guide.OpenTalk(names.map((label) => ({ label, btn_visible: true }))),
    button: "guide_talk/btn_next",
    text: "guide_talk/rlb_text",
  },
  {
    what: "the next new player",
    show: (names: string[]) => {
      // Sends all three players at once. They have to queue up, one window after another, instead
      // of replacing each other.
      for (const index of names.keys()) g_game.mgr_player_tip.SendPlayerInfo(ownPlayer(index));
    },
    button: "market_getplayer/spt_bg",
    text: `${NEW_PLAYER}/rlb_content`,
  },
])("every quick tap leads to $what", async ({ show, button, text }) => {
  const game = await startGame();
  const names = [0, 1, 2].map((index) => ownPlayer(index).playerName);
  show(names);
  await game.wait(seconds(1));
  const point = touchPoint(button);
  // Three names and three taps, with only 100 ms between them. Each tap must turn exactly one
  // page: a dropped tap would leave the old name, a doubled one would skip a name.
  for (const name of names) {
    expect(game.text(text)).toBe(name);
    await tapHastily(game, point);
    await game.wait(100);
  }
  expect(game.isShown(text)).toBe(false);
});

it("a quick second tap after claiming a mission's reward does not open the next mission", async () => {
  const game = await startGame();
  await follow(game, missions.UITask.open);
  const claim = `questsandachievements_tap01/lst_mission/~${TR("MA_reward")}/btn_exec`;
  // The row is found by the text of its reward button, which changes with the claim, so the path
  // would lead elsewhere afterwards.
  const point = touchPoint(claim);
  await game.tap(claim);
  await game.tapAt(point);
  // The immediate second tap must neither claim another reward nor bring up a box.
  expect([game.box(), game.timesSent(Command.GetMissionAward)]).toEqual([undefined, 1]);
  await game.wait(320);
  // Still too early: the task window has to stay open. Only the plain tap that follows may act on
  // the mission now at this point and leave the window.
  await tapHastily(game, point);
  expect(game.openScreens()).toContain("UITask");
  await game.tapAt(point);
  expect(game.openScreens()).not.toContain("UITask");
});

it("a tap aimed at a reminder on the home screen does not open the reminder that has just replaced it", async () => {
  const game = await startGame();
  const button = "gamescene_main2/btn_remind";
  const point = touchPoint(button);
  // Has to come before the event, so that the user has seen the old reminder at this point and not
  // the new one.
  await game.look(() => point);
  g_game.message.Send(EGameEvent.PromptRefreshNewRemind, { id: ERemind.NewFriend, is_show: true });
  await game.wait(100);
  await tapHastily(game, point);
  expect(game.openScreens()).toEqual(["UIMain"]);
  await game.tapAt(point);
  expect(game.openScreens()).toContain("UIFriend");
});

it("a tap aimed at an auction's window that has just closed doesn't open another auction", async () => {
  const game = await startGame();
  await follow(game, [OPEN_MARKET, `${AUCTIONS}/lst_player/#0`]);
  // Belongs to the button for bidding in the auction's window. Once that has closed, the auction
  // list lies under the same point.
  const point = touchPoint(`${CONTRACT}/btn_add`);
  const [soonest] = allLots(game.standin.at()).sort((a, b) => a.finish - b.finish);
  // Stops 3 seconds before the earliest auction ends. With 100 seconds left, 97 are skipped and
  // the rest passes while `until` waits for the list to come back.
  await game.skip(seconds(soonest.finish - game.standin.now - 3));
  await game.until(() => game.isShown(AUCTIONS));
  await game.settle();
  await tapHastily(game, point);
  expect(game.openScreens()).not.toContain("UITeamPlayers");
  await game.tapAt(point);
  expect(game.openScreens()).toContain("UITeamPlayers");
});
