/*
 * Tests the roster window against a simulated server: dragging cards, setting minutes and tactics,
 * and above all when edits are saved and to which lineup. Three states are compared throughout:
 * the client's edited copy, the lineup stored by the server, and the one fielded in a played
 * match. Many tests open the window 20 seconds before the lineup locks and let time run on, with
 * refused or late replies, to see that edits reach the right match. The current game is kept in a
 * shared variable that the helpers read, so a test must start a game before it uses them.
 */
import { describe, expect, it } from "vitest";
import { DAY, HOUR } from "../../content/facts/season";
import { stage } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { openClub } from "../../src/qz/common/links";
import { EGuideIndex } from "../../src/qz/data/guide/EGuideIndex";
import { GuideInfo } from "../../src/qz/data/guide/GuideInfo";
import { MATCH_MINUTES } from "../../src/qz/data/roster/lineup";
import { EDefensiveInstensity, ERosterTab, ERosterType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { findMatch } from "../../standin/world/battles";
import { fieldedLineup } from "../../standin/world/lineups";
import { finishedMatchesOf } from "../../standin/world/matches";
import {
  type GameOptions,
  g_game,
  hours,
  minutes,
  seconds,
  startGame,
  type TestGame,
  TR,
} from "../harness";
import { expectBox } from "../support/expectBox";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";
import {
  arrangeNextOpponent,
  bench,
  CLOSE,
  HELD,
  LINEUP,
  listed,
  nextOpponentId,
  OPEN_ROSTER,
  QUICK_SET,
  RIVAL,
  STRATEGY,
  starter,
  TABLE,
  TACTICS,
  tab,
  WINDOW,
} from "../support/roster";
import { follow } from "../support/screenEntry";

/**
 * A lineup locks this many minutes before tip-off. The texts expected after the lock name this
 * number, and many tests skip to 10 minutes and 20 seconds before tip-off, so 20 seconds are left
 * to edit.
 */
const LOCK_MINUTES = 10;

/**
 * Replaced by each test when it starts its game. A helper called before that would act on the game
 * of the test before.
 */
let game: TestGame;

async function openRoster(options?: GameOptions): Promise<void> {
  game = await startGame(options);
  await game.tap(OPEN_ROSTER);
}

/**
 * Opens the window by message, as other screens do, for a given type, match or stage and tab.
 * Without a type it is the club's own lineup.
 */
async function sendOpen(...args: [ERosterType?, (string | number)?, ERosterTab?]): Promise<void> {
  g_game.message.Send(EGameEvent.TeamRosterMainOpen, ...args);
  await game.settle();
}

/**
 * Looked up anew on each call, so it shows the server's state at that moment and not an earlier
 * one.
 */
const club = () => game.standin.at().club;
/**
 * The working copy that drags and taps change. Until it is saved, it can differ from the club's
 * lineup on the server.
 */
const edited = () => g_game.mgr_roster.GetEditRosterData();
const nameOn = (card: string) => game.text(`${card}/lb_name`);
const firstReserve = `${listed(0)}/spt_player`;
const isChosen = (tile: string) => game.isShown(`${TACTICS}/${tile}/spt_check_icon`);
/**
 * Throws when no match is left, so that a test started on an unsuitable day stops with a clear
 * reason.
 */
const nextMatch = () => {
  const match = g_game.mgr_schedule.GetTimeLimitNextMatch();
  if (!match) throw new Error("No match is coming");
  return match;
};
/** How the club has played the match. */
const fielded = (matchId: string) => {
  // Needs a match that has been played, so tests skip past its tip-off first.
  const { setup } = required(findMatch(game.standin.at(), matchId)?.played);
  return required(setup.sides.find(({ clubId }) => clubId === club().id));
};
/**
 * Worked out from the current clock on each call. After a match has started it refers to the one
 * after it.
 */
const untilTipOff = () => seconds(nextMatch().start_time - g_game.GetServerTime());

describe("the lineup", () => {
  it("lets the user replace a starter with a reserve, and is used in the next match", async () => {
    await openRoster();
    const heard = recordEvents(
      "RosterExchangePlayerSuccess",
      "TaskChangeStartPlayer",
      "PlayerAreaDropEnd",
      "TaskSetPlayerTime",
    );
    // The names are taken before the drag, because the two paths show each other's player after
    // it.
    const [reserve, benched] = [nameOn(firstReserve), nameOn(starter(4))];
    const power = game.text(`${LINEUP}/lb_power`);
    await game.drag(firstReserve, starter(4), HELD);
    expect([nameOn(starter(4)), nameOn(firstReserve)]).toEqual([reserve, benched]);
    expect(game.text(`${starter(4)}/lb_warning`)).toBe(TR("roster_out_of_position"));
    expect(game.text(`${LINEUP}/lb_power`)).not.toBe(power);

    await game.tap(`${LINEUP}/spt_show4`);
    // Pulls the slider to its end, so the starter plays all the time and the substitute's card
    // disappears. The minus button then gives one minute back, and the label reads "47 1" out of
    // 48.
    await game.drag(`${LINEUP}/img_change4/slid_change`, { x: 200 });
    expect(game.isShown(`${LINEUP}/spt_show4/spt_back`)).toBe(false);
    await game.tap(`${LINEUP}/img_change4/btn_sub`);
    expect(game.text(`${LINEUP}/spt_show4`)).toBe("47 1");
    // Exact equality: the slider and the button together report the changed time just once, and
    // the tactics have not been touched yet.
    expect(heard.flat()).toEqual([
      "RosterExchangePlayerSuccess",
      "TaskChangeStartPlayer",
      "PlayerAreaDropEnd",
      "TaskSetPlayerTime",
    ]);
    await game.tap(tab(ERosterTab.Tactic));
    await game.tap(`${TACTICS}/btn_atk3`);
    await game.tap(CLOSE);
    await expectBox(game, TR("set_tactics_success"));

    await game.reload();
    const { match_id } = nextMatch();
    // Three hours past tip-off the match is over, so its record can be compared with the lineup
    // saved before it.
    await game.skip(untilTipOff() + hours(3));
    await game.reload();
    expect(fielded(match_id).players[4].name).toBe(reserve);
    await game.tap(OPEN_ROSTER);
    expect([nameOn(starter(4)), game.text(`${LINEUP}/spt_show4`)]).toEqual([reserve, "47 1"]);

    // Loads an older lineup from the quick list and returns the three values that tell the lineups
    // apart: the last starter, his minutes and the offence.
    const reuse = async (index: number) => {
      await game.tap(`${QUICK_SET}/lst_old_roster/#${index}`);
      await game.answer();
      return [nameOn(starter(4)), game.text(`${LINEUP}/spt_show4`), edited().tacOff];
    };
    // Of the last two finished matches, the first is the one before the change, so it still has
    // the old starter.
    const [earlier] = finishedMatchesOf(game.standin.at(), club().id).slice(-2);
    const { TacOff } = fieldedLineup(fielded(earlier.id)).tactics;
    // The starter's own share; the substitute gets the rest. With 36 minutes in a game of 48, the
    // label would read "36 12".
    const { freshMinutes } = fielded(earlier.id).players[4];
    await game.tap(`${WINDOW}/btn_quick`);
    expect(await reuse(2)).toEqual([
      benched,
      `${freshMinutes} ${MATCH_MINUTES - freshMinutes}`,
      TacOff,
    ]);
    // One of that match's reserves has been injured since.
    await expectBox(game, TR("tactics_miss_player"));
    // The row after it belongs to the match just played, so it brings back the reserve, 47 to 1
    // and the offence chosen above.
    expect(await reuse(3)).toEqual([reserve, "47 1", 3]);
    await game.tapOutside();
    await game.tap(CLOSE);
    await game.tap("gamescene_main1/btn_last_match_result");
    expect(game.texts("challenge_tips4")).toContain(TR("Tactics_attack_inside"));
  });

  it("highlights the places that accept a dragged card, and explains why others refuse it", async () => {
    await openRoster();
    await game.tap(`${LINEUP}/box_under`);
    const injured = `${LINEUP}/lst_other/~${TR("roster_injured")}`;
    // A snapshot as text, because the edited object itself changes in place. None of the refused
    // drags below may alter it.
    const before = JSON.stringify(edited());
    const reserves = `${LINEUP}/box_subs`;
    await game.drag(starter(0), reserves, {
      ...HELD,
      // Runs while the card is still held, since the rings are shown only during a drag. The area
      // for reserves has none, and dropping the starter there brings up the explanation.
      during: () => {
        const ringed = [bench(1), injured, reserves].map((it) => game.isShown(`${it}/spt_ring`));
        expect(ringed).toEqual([true, true, false]);
      },
    });
    await expectBox(game, TR("player_manager_move_tips1"));
    await game.drag(injured, starter(0), HELD);
    await expectBox(game, TR("player_manager_move_tips4"));
    // Two more gestures that must have no effect: a drop outside any place, and a long hold
    // without movement, which must not open the player's details either.
    await game.drag(starter(0), { y: -200 }, HELD);
    await game.hold(starter(0), seconds(1));
    expect(JSON.stringify(edited())).toBe(before);
    expect(game.openScreens()).not.toContain("UITeamPlayers");

    await game.drag(`${listed(1)}/spt_player`, reserves, HELD);
    expect(edited().arrSubsPlayerId).toHaveLength(2);
  });

  it.each([
    ["the club's lineup", { window: WINDOW, lineup: LINEUP }],
    ["an opponent's lineup", RIVAL],
  ])(
    "closes the sliders for the minutes of %s when the user leaves the tab, but not at a refresh",
    async (_, { window, lineup }) => {
      game = await startGame();
      // The club's lineup has its own window, while the opponent's is reached by way of the next
      // match. The same checks then run on either one's paths.
      if (window === WINDOW) await game.tap(OPEN_ROSTER);
      else {
        arrangeNextOpponent();
        await game.settle();
      }
      const isOpen = () => game.isShown(`${lineup}/img_change0`);
      await game.tap(`${lineup}/spt_show0`);
      await game.wait(seconds(1));
      // A refresh redraws the lineup while the slider is open, and the slider must survive it.
      // Leaving the tab and coming back must close it.
      g_game.message.Send(EGameEvent.TeamRosterRefresh);
      expect(isOpen()).toBe(true);
      await game.tap(tab(ERosterTab.Tactic, window));
      await game.tap(tab(ERosterTab.LineUp, window));
      expect(isOpen()).toBe(false);
    },
  );

  it("asks before a substitute covers two positions, counts a change only if there is one, and warns if he would play more than 48 minutes", async () => {
    await openRoster();
    // Empties the second position's place for a substitute, so that the first position's
    // substitute can be dropped on it and cover both.
    await game.drag(`${LINEUP}/spt_back_player1`, `${LINEUP}/box_subs`, HELD);
    const heard = recordEvents("RosterExchangePlayerSuccess", "TaskChangeStartPlayer");
    // Cancels first and then accepts. The cancelled attempt must change nothing and report
    // nothing; the accepted one reports two events.
    for (const answer of ["cancel", "ok"] as const) {
      await game.drag(`${LINEUP}/spt_back_player0`, bench(1), HELD);
      await game.answer(answer);
      expect(game.isShown(`${LINEUP}/spt_back_player1`)).toBe(answer === "ok");
      expect(heard).toHaveLength(answer === "ok" ? 2 : 0);
    }
    await game.tap(`${LINEUP}/spt_show0`);
    await game.tap(`${LINEUP}/btn_default`);
    // The default button must not give all starters the same time, so at least two different
    // values are expected.
    expect(new Set(edited().arrStaminaPer).size).toBeGreaterThan(1);
    // Moves minutes from the starter to the substitute. As he covers two positions, his minutes
    // add up to more than a game has, which brings a warning after the lineup has been saved.
    await game.drag(`${LINEUP}/img_change0/slid_change`, { x: -200 });
    await game.tap(CLOSE);
    await expectBox(game, TR("set_tactics_success"));
    await expectBox(game, TR("player_manager_48min"));
  });
});

describe("the lineup while its guide runs", () => {
  it("needs a longer hold to drag a card, opens no player's details, and repeats the guide's step after a failed drag", async () => {
    await openRoster();
    const steps: (number | undefined)[] = [];
    // Each run of a step notes the guide's index at that time. The function mentions guide before
    // it is declared, which works because it is called only later.
    const step = { msgBegin: [], msgEnd: [], execute: () => steps.push(guide.stepIndex) };
    const guide = new GuideInfo(
      { id: EGuideIndex.TeamRoster, desc: "lineup", steps: [step, step, step] },
      g_game.mgr_guide,
    );
    // Puts the guide in the middle of its work by hand. A failed drag then has to take it back
    // from step 2 to step 1.
    guide.stepIndex = 2;
    g_game.mgr_guide.guideExecute = guide;
    const heard = recordEvents("TeamRosterGuideStartDrop", "RosterExchangePlayerSuccess");

    // 600 milliseconds are too short to pick up a card while the guide runs, so no event is heard,
    // and the release must not count as a tap on the player.
    await game.hold(firstReserve, 600, () => expect(game.isShown("box_guide")).toBe(true));
    expect(heard).toEqual([]);
    expect(game.isShown("box_guide")).toBe(false);
    expect(game.isShown(LINEUP)).toBe(true);
    // Held long enough, but dropped on another reserve, which changes nothing. The guide therefore
    // runs step 1 again.
    await game.drag(firstReserve, listed(1), { holdMs: 1100 });
    expect(steps).toEqual([1]);
    await game.drag(firstReserve, bench(1), { holdMs: 1100 });
    expect(steps).toHaveLength(1);
    // Two drags began and one succeeded, which makes three events. The success must not repeat a
    // step.
    expect(heard).toHaveLength(3);
    expect(heard.at(-1)).toEqual(["RosterExchangePlayerSuccess"]);
  });
});

describe("the roster window", () => {
  it("saves nothing while it is covered, and returns with its edits and its tab", async () => {
    await openRoster();
    await game.drag(starter(0), starter(1), HELD);
    const moved = nameOn(starter(1));
    // Opens the player's details over the roster. Covering the window is not closing it, so no
    // save may have been sent by the time the user returns.
    await game.tap(starter(1));
    expect(game.text("basketballer_bg/lb_name")).toBe(moved);
    await game.tap("basketballer_bg/btn_close");
    expect([nameOn(starter(1)), game.timesSent(Command.SetRoster)]).toEqual([moved, 0]);

    await game.tap(tab(ERosterTab.Rank));
    expect(nameOn(`${TABLE}/lst_name/#1`)).toBe(moved);
    await game.tap(`${TABLE}/lst_name/#2/btn_player`);
    await game.tap("basketballer_bg/btn_close");
    expect(game.isShown(TABLE)).toBe(true);
    expect(game.isShown(`${WINDOW}/box_match_notice`)).toBe(false);
    await game.tap(CLOSE);
    await expectBox(game, TR("set_tactics_success"));
    // All the edits went out in a single request, when the window was closed.
    expect(game.timesSent(Command.SetRoster)).toBe(1);
  });

  it("tells the user once that his usual lineup now defends all out, but not when one match's own lineup does", async () => {
    game = await startGame({ supporter: true });
    // Takes the first match for which a lineup of its own may be set now; not every match allows
    // this.
    const later = g_game.mgr_schedule.GetSelfMatch().find((it) => it.CouldSetRoster().res);
    // Checks the hint before the change, makes the change and leaves through another tab, so each
    // save follows the same path.
    const save = async (change: string, hint = "roster_morale_hint") => {
      await game.tap(tab(ERosterTab.Strategy));
      expect(game.texts(STRATEGY)).toContain(TR(hint, 20, 10));
      await game.tap(`${STRATEGY}/${change}`);
      await game.tap(tab(ERosterTab.Rank));
      await game.tap(CLOSE);
    };
    await sendOpen(ERosterType.MatchRoster, later?.match_id);
    await save("box_def3");
    await expectBox(game, TR("set_tactics_success1"));
    expect(game.box()).toBeUndefined();

    await game.tap(OPEN_ROSTER);
    await save("box_def3");
    await expectBox(game, TR("set_tactics_success"));
    await expectBox(game, TR("roster_all_out", 20));
    // Lowers the morale by the 20 points that the message named, as a game played all out would.
    // The hint is then a different one.
    club().morale -= 20;
    await game.tap(OPEN_ROSTER);
    // Changes another setting while the defence stays all out. The warning was already given, so
    // only the success is reported.
    await save("box_foul2", "roster_morale_low");
    await expectBox(game, TR("set_tactics_success"));
    expect(game.box()).toBeUndefined();
  });

  it("shows the saved lineup again on every tab after a refused save", async () => {
    await openRoster({ allowErrors: ["Code=1212"] });
    // Collects one value from each part of the window: a starter's name, the chosen defence, the
    // look of a strategy box and the notice on the tactics. A tab that is not redrawn would stand
    // out.
    const readTabs = async () => {
      await game.tap(tab(ERosterTab.LineUp));
      const name = nameOn(starter(0));
      await game.tap(tab(ERosterTab.Tactic));
      return [
        name,
        isChosen("btn_def2"),
        game.control(`${STRATEGY}/box_def3`).alpha,
        game.text(`${WINDOW}/rlb_match_tactics`),
      ];
    };
    const before = await readTabs();
    await game.tap(`${TACTICS}/btn_def2`);
    await game.tap(tab(ERosterTab.Strategy));
    await game.tap(`${STRATEGY}/box_def3`);
    await game.tap(tab(ERosterTab.LineUp));
    await game.drag(firstReserve, starter(0), HELD);
    // Each value must have changed, or its return to the saved one below would prove nothing.
    for (const [index, value] of (await readTabs()).entries())
      expect(value).not.toBe(before[index]);

    game.standin.faults.add(Command.SetRoster, { code: 1212 });
    // Changing to this tab sends the save, which the server refuses. Closing the window afterwards
    // sends no second request, as no edits are left.
    await game.tap(tab(ERosterTab.Rank));
    await game.answer();
    expect(await readTabs()).toEqual(before);
    await game.tap(CLOSE);
    expect([game.box(), game.timesSent(Command.SetRoster)]).toEqual([undefined, 1]);
  });

  it("keeps an edit when a mail makes the client reload the lineup", async () => {
    await openRoster();
    const reserve = nameOn(firstReserve);
    // Sends the event by which the client reads the lineup again and gives it a second to finish.
    // It is used both during the drag and after it.
    const readAgain = async () => {
      g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
      await game.wait(seconds(1));
    };
    await game.drag(firstReserve, starter(0), { ...HELD, during: readAgain });
    await readAgain();
    expect([nameOn(starter(0)), game.box()]).toEqual([reserve, undefined]);
  });

  it("shows the club's lineup and the chosen tab again after the lineup for a challenge was opened over it", async () => {
    await openRoster();
    await game.tap(tab(ERosterTab.Tactic));
    await game.tap(`${TACTICS}/btn_atk3`);
    // Leaves out texts that end in a number of seconds, since a countdown moves on between the two
    // readings.
    const textsButTimes = () => game.texts().filter((text) => !/\d+s$/.test(text));
    const before = textsButTimes();
    openClub(nextOpponentId());
    await game.settle();
    // Hides the imported stage within this test; here it is a row of the challenge table.
    const [stage] = g_game.zdb.challenge_bonus.rows;
    await sendOpen(ERosterType.ChallengeRoster, stage.ID, ERosterTab.Tactic);
    await follow(game, [CLOSE, "teamoverview/btn_close"]);
    expect([textsButTimes(), isChosen("btn_atk3")]).toEqual([before, true]);
  });

  it("replaces a starter who is sold while the window is open, and saves the lineup at the end", async () => {
    await openRoster();
    const [sold] = club().starters;
    await game.tap(starter(0));
    // The callback closes the player's details, so the roster comes back into view without the
    // player it was showing as a starter.
    g_game.mgr_market.SendSellPlayer(sold, () => g_game.message.Send(EGameEvent.TeamPlayerClose));
    await game.settle();
    const { arrStartPlayerId } = edited();
    expect([arrStartPlayerId.includes(sold), game.box()]).toEqual([false, undefined]);
    await game.tap(CLOSE);
    await expectBox(game, TR("set_tactics_success"));
    expect(club().starters).toEqual(arrStartPlayerId);
  });

  it("lets the user finish a drag before it shows data that was reloaded meanwhile", async () => {
    await openRoster();
    const [before] = edited().arrStartPlayerId;
    // Marks everything the schedule manages as old, so the new data arrives while the card is
    // held. The drop must still count.
    g_game.mgr_schedule.moments.MarkOld();
    await game.drag(firstReserve, starter(0), HELD);
    expect(edited().arrStartPlayerId[0]).not.toBe(before);
  });

  it("saves its edits when the user puts the phone away, even beneath another window", async () => {
    await openRoster();
    const { match_id } = nextMatch();
    await game.drag(firstReserve, starter(0), HELD);
    // A copy, because the array in the edited lineup may change later and would then agree with
    // itself.
    const starters = [...edited().arrStartPlayerId];
    await game.tap(starter(0));
    // A phone reports both a lost focus and a hidden page.
    for (let times = 0; times < 2; times++) stage.emit("blur");
    await game.skip(untilTipOff() + hours(3));
    expect(fielded(match_id).lineup?.starters).toEqual(starters);
    expect(game.timesSent(Command.SetRoster)).toBe(1);
  });

  it("saves its edits without a reserve whose release is unanswered when the user puts the phone away", async () => {
    await openRoster();
    await game.drag(starter(0), starter(1), HELD);
    const starters = [...edited().arrStartPlayerId];
    await game.tap(starter(0));
    // The blur follows without waiting, so the save is sent while the server has yet to answer the
    // release. The edits must reach the server even so.
    g_game.mgr_market.SendDismissalPlayer(edited().arrSubsPlayerId[0], false);
    stage.emit("blur");
    await game.wait(seconds(2));
    await expectBox(game, TR("Dismissal_confirm_success"));
    expect(club().starters).toEqual(starters);
  });

  it("saves its edits just before the next match's deadline, even during a drag", async () => {
    game = await startGame();
    const { match_id } = nextMatch();
    // 20 seconds before the lock, which is time enough for one edit.
    await game.skip(untilTipOff() - minutes(10) - seconds(20));
    await game.tap(OPEN_ROSTER);
    const opponent = game.text(`${WINDOW}/rlb_opp_name`);
    await game.drag(firstReserve, starter(0), HELD);
    const starters = [...edited().arrStartPlayerId];
    // Holds the card for 25 seconds and so past the lock. The earlier edit is saved meanwhile, and
    // this drag must leave no trace.
    await game.drag(starter(1), starter(2), { holdMs: seconds(25) });
    await expectBox(game, TR("pre_set_tactics_in_30_min", LOCK_MINUTES));
    expect([club().starters, edited().arrStartPlayerId]).toEqual([starters, starters]);
    expect(game.text(`${WINDOW}/rlb_opp_name`)).not.toBe(opponent);
    // The window has moved on to the next match by itself, as its opponent shows as well.
    expect(g_game.mgr_roster.match).toBe(nextMatch());

    // Takes the clock past tip-off, so the saved lineup can be compared with the one fielded.
    await game.skip(minutes(11));
    expect(fielded(match_id).lineup?.starters).toEqual(starters);
  });

  // One moment lies between the lock and tip-off, the other after tip-off. In both the next lineup
  // the user can change is that of the following game.
  it.each([
    ["shortly before tip-off", -minutes(5)],
    ["during the game", minutes(5)],
  ])("says %s that changes count from the following game on", async (_, delay) => {
    game = await startGame();
    await game.skip(untilTipOff() + delay);
    await game.tap(OPEN_ROSTER);
    // Without an edit, closing must stay silent; the message belongs to a save.
    await game.tap(CLOSE);
    expect(game.box()).toBeUndefined();
    await game.tap(OPEN_ROSTER);
    await game.drag(firstReserve, starter(0), HELD);
    await game.tap(CLOSE);
    await expectBox(game, TR("pre_set_tactics_in_30_min", LOCK_MINUTES));
  });

  it("shows an error and the saved lineup if the server refuses the edits before the next match's deadline", async () => {
    game = await startGame({ allowErrors: ["Code=1212"] });
    await game.skip(untilTipOff() - minutes(10) - seconds(20));
    await game.tap(OPEN_ROSTER);
    const saved = nameOn(starter(0));
    await game.drag(firstReserve, starter(0), HELD);
    // Set after the edit, so the refusal meets the save that the window sends by itself as the
    // deadline comes near.
    game.standin.faults.add(Command.SetRoster, { code: 1212 });
    await game.wait(seconds(15));
    await expectBox(game, g_game.tools.GetErrorDecByCode(1212));
    expect(nameOn(starter(0))).toBe(saved);
  });

  it("opens for the next match, with the saved lineup, after one whose lineup the server refused", async () => {
    await openRoster({ allowErrors: ["Code=1212"] });
    await game.drag(firstReserve, starter(0), HELD);
    game.standin.faults.add(Command.SetRoster, { code: 1212 });
    await game.tap(CLOSE);
    await game.answer();
    // Passes the match whose lineup was refused. The rejected edits must not turn up in the window
    // for the next one.
    await game.skip(untilTipOff());
    await game.tap(OPEN_ROSTER);
    await game.wait(seconds(2));
    expect([game.box(), g_game.mgr_roster.match]).toEqual([undefined, nextMatch()]);
    expect(edited().arrStartPlayerId).toEqual(club().starters);
  });

  /** Starts the game with a lineup set for the second match from now. */
  async function startWithPreset() {
    game = await startGame({ supporter: true, allowErrors: ["Code=1212"] });
    // Skips the next match and takes the one after it, so tests can let the deadline of the first
    // pass and watch what becomes of the second's lineup.
    const [, following] = g_game.mgr_schedule.GetSelfMatch().filter((it) => !it.is_finish);
    await sendOpen(ERosterType.MatchRoster, following.match_id);
    await game.drag(starter(2), starter(3), HELD);
    await game.tap(CLOSE);
    await game.answer();
    // Reads the server's record on each call, while preset is a copy from this moment. Comparing
    // the two shows whether something has overwritten the lineup.
    const ofFollowing = () =>
      game.standin.world.matches.find(({ id }) => id === following.match_id)?.lineups?.[club().id]
        .starters;
    return { following, ofFollowing, preset: [...(ofFollowing() ?? [])] };
  }

  it("shows the lineup that is already set for the next match, in place of edits that were refused for an earlier one", async () => {
    const { following, ofFollowing, preset } = await startWithPreset();
    await game.tap(OPEN_ROSTER);
    await game.drag(starter(0), starter(1), HELD);
    game.standin.faults.add(Command.SetRoster, { code: 1212 });
    await game.tap(CLOSE);
    await game.answer();
    await game.skip(untilTipOff());
    await game.tap(OPEN_ROSTER);
    expect([g_game.mgr_roster.match, edited().arrStartPlayerId]).toEqual([following, preset]);
    // Nothing was edited, so closing must neither save nor report anything, and the preset stays
    // as it was.
    await game.tap(CLOSE);
    expect([game.box(), ofFollowing()]).toEqual([undefined, preset]);
  });

  it("saves its edits before the deadline even beneath another window, and keeps a lineup that is already set for the match after it", async () => {
    const { following, ofFollowing, preset } = await startWithPreset();
    const { match_id } = nextMatch();
    await game.skip(untilTipOff() - minutes(10) - seconds(20));
    await game.tap(OPEN_ROSTER);
    await game.drag(starter(0), starter(1), HELD);
    const starters = [...edited().arrStartPlayerId];
    // Covers the roster with the player's details, so the deadline passes while the window is not
    // in front.
    await game.tap(starter(0));
    await game.wait(seconds(30));
    await game.tap("basketballer_bg/btn_close");
    await expectBox(game, TR("pre_set_tactics_in_30_min", LOCK_MINUTES));
    expect([club().starters, ofFollowing()]).toEqual([starters, preset]);
    // Back in view, the window already belongs to the following match and shows its preset, not
    // the edits just saved for the earlier one.
    expect([g_game.mgr_roster.match, edited().arrStartPlayerId]).toEqual([following, preset]);
    await game.skip(minutes(11));
    expect(fielded(match_id).lineup?.starters).toEqual(starters);
  });

  it("keeps a lineup that is already set for the following match, even if a card is dropped while the edits are being saved at the deadline", async () => {
    const { following, ofFollowing, preset } = await startWithPreset();
    await game.skip(untilTipOff() - minutes(10) - seconds(20));
    await game.tap(OPEN_ROSTER);
    await game.drag(starter(0), starter(1), HELD);
    // With a late answer the save is still under way when the card is dropped. The drop must not
    // end up in the following match's lineup.
    game.standin.faults.add(Command.SetRoster, "late");
    await game.drag(starter(3), starter(4), { holdMs: seconds(25) });
    await game.wait(seconds(20));
    await expectBox(game, TR("pre_set_tactics_in_30_min", LOCK_MINUTES));
    expect([g_game.mgr_roster.match, edited().arrStartPlayerId]).toEqual([following, preset]);
    await game.tap(CLOSE);
    expect([game.box(), ofFollowing()]).toEqual([undefined, preset]);
  });

  it.each([
    ["goes on with the next match", 7, Command.GetMatchRoster],
    ["is no member at the next match", 0, Command.GetRoster],
  ])(
    "saves a match's own lineup once, and leaves the usual one alone, if the user %s and the answers come after the lock",
    async (_, daysLeft, reload) => {
      const { following, ofFollowing } = await startWithPreset();
      const usual = [...club().starters];
      // Membership ends daysLeft days and one second after the second match's tip-off. With 0 it
      // still covers that match but not the one after, so the client has to load the usual lineup
      // instead of a match's own.
      club().supporterUntil = following.start_time + daysLeft * DAY + 1;
      // Two skips: the first passes the next match, so the second one, worked out anew, leads to
      // 20 seconds before the lock of the match with the preset.
      await game.skip(untilTipOff() + hours(3));
      await game.skip(untilTipOff() - minutes(10) - seconds(20));
      await game.tap(OPEN_ROSTER);
      await game.tap(`${WINDOW}/btn_info`);
      expect(game.texts()).toContain(TR("roster_own_lineup_tips", LOCK_MINUTES));
      await game.tapOutside();
      await game.drag(starter(0), starter(1), HELD);
      const starters = [...edited().arrStartPlayerId];
      await game.wait(seconds(5));
      // Set only after the window has opened and the edit is made, so that just the save at the
      // deadline and the loading after it are slow.
      for (const command of [Command.SetRoster, reload]) game.standin.faults.add(command, "late");
      await game.wait(seconds(28));
      await expectBox(game, TR("pre_set_tactics_in_30_min", LOCK_MINUTES));
      // Made while the slow answers are still due. The lineup that arrives replaces it, so the
      // edited starters equal the usual ones below.
      await game.drag(starter(3), starter(4), HELD);
      await game.wait(seconds(30));
      expect([game.box(), game.timesSent(Command.SetRoster)]).toEqual([undefined, 1]);
      expect([g_game.mgr_roster.match, edited().arrStartPlayerId]).toEqual([nextMatch(), usual]);
      await game.tap(CLOSE);
      // The edit went to the match it was made for, and closing the window changes neither that
      // nor the club's usual lineup.
      expect([game.box(), ofFollowing(), club().starters]).toEqual([undefined, starters, usual]);
    },
  );

  it("leaves no older one beneath it if it opens for the following match while the user looks at a card", async () => {
    await startWithPreset();
    await game.skip(untilTipOff() - minutes(10) - seconds(20));
    await game.tap(OPEN_ROSTER);
    // Uses up most of the 20 seconds, so the tap on the card comes just before the lock. The
    // details and the next lineup then arrive late, in the same stretch of time.
    await game.wait(seconds(18));
    for (const command of [Command.GetPlayerDetail, Command.GetMatchRoster])
      game.standin.faults.add(command, "late");
    await game.tap(starter(0), { settle: false });
    await game.wait(seconds(45));
    await expectBox(game, TR("pre_set_tactics_in_30_min", LOCK_MINUTES));
    // Closes one roster window and the details. If the earlier roster had stayed open underneath,
    // it would still be on the list of open screens.
    await follow(game, [CLOSE, "basketballer_bg/btn_close"]);
    expect(game.openScreens()).not.toContain("UIRosterMain");
  });

  it("for a challenge stays open if the club's own is reloaded beneath it after a deadline, and both keep their edits", async () => {
    const { ofFollowing } = await startWithPreset();
    await game.skip(untilTipOff() - minutes(10) - seconds(20));
    await game.tap(OPEN_ROSTER);
    // Delays the following match's lineup, so that it arrives while the challenge's roster lies on
    // top.
    game.standin.faults.add(Command.GetMatchRoster, "late");
    await game.wait(seconds(25));
    await expectBox(game, TR("pre_set_tactics_in_30_min", LOCK_MINUTES));
    g_game.message.Send(EGameEvent.ChallengeViewOpen, g_game.zdb.challenge_bonus.rows[0].ID);
    await game.tap("challenge_tips1/btn_set_roster");
    await game.drag(starter(0), starter(1), HELD);
    await game.wait(seconds(20));
    await game.tap(CLOSE);
    await expectBox(game, TR("set_tactics_success2"));

    await game.tap("challenge_tips1/btn_close");
    // The club's own window is in front again and must accept an edit for the match it has moved
    // on to.
    await game.drag(starter(0), starter(1), HELD);
    const starters = [...edited().arrStartPlayerId];
    await game.tap(CLOSE);
    expect(ofFollowing()).toEqual(starters);
  });

  it("opens on the requested tab while the last save is still unanswered, and can then save another edit", async () => {
    await openRoster();
    await game.tap(tab(ERosterTab.Tactic));
    await game.tap(`${TACTICS}/btn_atk2`);
    // Returns at once, so the next line reopens the window before the server has answered the
    // save.
    await game.tap(CLOSE, { settle: false });
    await sendOpen(undefined, undefined, ERosterTab.Tactic);
    await expectBox(game, TR("set_tactics_success"));
    expect(game.isShown(TACTICS)).toBe(true);
    await game.tap(`${TACTICS}/btn_atk3`);
    await game.tap(CLOSE);
    await expectBox(game, TR("set_tactics_success"));
    // The second edit is in the saved data, not just in the working copy, so the first save's late
    // answer did not undo it.
    expect(g_game.mgr_roster.GetRosterData().tacOff).toBe(3);
  });

  it("saves a lineup for one match without changing the club's usual one", async () => {
    game = await startGame({ supporter: true });
    const later = g_game.mgr_schedule.GetSelfMatch().find((it) => it.CouldSetRoster().res);
    await sendOpen(ERosterType.MatchRoster, later?.match_id);
    const own = [...club().starters];
    expect(game.text(`${WINDOW}/lb_time`)).toBe(g_game.tools.GetNextMatchTip(later));
    await game.drag(starter(0), starter(1), HELD);
    await game.tap(CLOSE);
    await expectBox(game, TR("set_tactics_success1"));
    const match = game.standin.world.matches.find(({ id }) => id === later?.match_id);
    // The drag swapped the first two starters, so the match's own lineup begins with the usual
    // second one, while the usual order is unchanged.
    expect([match?.lineups?.[club().id].starters[0], club().starters]).toEqual([own[1], own]);
  });

  function hurt(id: string): void {
    const player = club().players.find((it) => it.id === id);
    // The injury lasts 72 hours from the server's present time. An id that is not in the club
    // changes nothing.
    if (player) player.injury = { id: 1, until: game.standin.now + 72 * HOUR };
  }

  it("keeps the places of a member's injured substitutes and reserves, but replaces injured starters", async () => {
    game = await startGame({ supporter: true });
    // Opens the window, expects the message about players who cannot play, and closes it. Whether
    // this saves anything depends on who is hurt.
    const look = async () => {
      await game.tap(OPEN_ROSTER);
      await expectBox(game, TR("tactics_miss_player"));
      await game.tap(CLOSE);
    };
    // One substitute and all the reserves, but no starter: the lineup can stay as it is, so
    // closing sends no save.
    const patients = [club().bench[0], ...edited().arrSubsPlayerId];
    for (const id of patients) hurt(id);
    await look();
    expect([game.box(), game.timesSent(Command.SetRoster)]).toEqual([undefined, 0]);
    // One hour more than the injuries last, so the players must be back in the places that were
    // kept for them.
    await game.skip(hours(73));
    await game.tap(OPEN_ROSTER);
    expect([game.box(), edited().arrAllPlayerId]).toEqual([
      undefined,
      expect.arrayContaining(patients),
    ]);
    await game.tap(CLOSE);

    const [starter, substitute] = [club().starters[0], club().bench[0]];
    hurt(starter);
    // This time a starter is hurt. The substitute takes over his place, and as that is a change,
    // closing the window saves it.
    await look();
    await expectBox(game, TR("set_tactics_success"));
    expect(club().starters[0]).toBe(substitute);
  });

  it("sets the defensive intensity for challenges to normal, whatever the club uses otherwise", async () => {
    game = await startGame();
    // Gives the club's usual lineup another intensity, so that a challenge lineup which simply
    // copied it would be noticed.
    edited().moraleLevel = EDefensiveInstensity.Clutch;
    g_game.mgr_roster.SaveRoster();
    await game.reload();
    const [stage] = g_game.zdb.challenge_bonus.rows;
    const untouched = g_game.mgr_player_rosters.GetOrCreateChallengeRoster(stage.ID);
    expect(untouched.GetNewProtoRoster().MoraleLevel).toBe(EDefensiveInstensity.Normal);
    await sendOpen(ERosterType.ChallengeRoster, stage.ID, ERosterTab.Strategy);
    // The box must not react at all for a challenge; the tap itself is expected to fail. The foul
    // setting beside it can still be changed.
    await expect(game.tap(`${STRATEGY}/box_def3`)).rejects.toThrow("takes no taps");
    await game.tap(`${STRATEGY}/box_foul2`);
    await game.tap(CLOSE);
    await expectBox(game, TR("set_tactics_success2"));
    const saved = g_game.mgr_player_rosters.GetOrCreateChallengeRoster().GetRosterData();
    expect(saved).toMatchObject({ moraleLevel: EDefensiveInstensity.Normal, ignoreFoul: 1 });
  });

  it("works without a next match at the season's end", async () => {
    await openRoster({ day: 21 });
    expect(game.text(`${WINDOW}/rlb_opp_name`)).not.toBe("");
    await game.tap(tab(ERosterTab.Tactic));
    // With no match ahead, neither the time nor the button for match-ups makes sense, so both must
    // be hidden.
    expect([`${WINDOW}/lb_time`, `${TACTICS}/btn_matchup`].some((it) => game.isShown(it))).toBe(
      false,
    );
    await game.tap(`${TACTICS}/box_def_primary`);
    await game.tap(`${TACTICS}/box_key_def1/box_key1/btn`);
    // Fills the placeholder with nothing and trims the result, so just the fixed part of the text
    // is compared.
    expect(game.box()?.content).toContain(TR("main_nomatch_tips1", "").trim());
  });
});
