import { expect, it } from "vitest";
import { parameterValue } from "../../content/tables/lib/allRows";
import { clock } from "../../src/engine";
import { ZParameterIndex } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EQuest, ETaskState } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { finishedGuides } from "../../standin/handlers/guide";
import { collectDailyGains } from "../../standin/training/daily";
import { g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { quickGame } from "../hosts";
import { expectInView, followGuide } from "../support/followGuide";
import { isIntroduced, presentStep, REVEALED_NAMES } from "../support/pupil";
import { enter } from "../support/shopping";

/**
 * The order of the entries counts as much as the numbers, because STEPS is built from them in turn
 * and compared as an ordered list. Rename: 2 gives "WelcomeRename 0" and "WelcomeRename 1", then
 * "WelcomeTransferMarket 0" follows; together there are 32 steps.
 */
const STEP_COUNTS = {
  Rename: 2,
  TransferMarket: 5,
  Training: 8,
  Challenge: 7,
  Achievement: 3,
  League: 7,
};
const STEPS = Object.entries(STEP_COUNTS).flatMap(([guide, count]) =>
  Array.from({ length: count }, (_, step) => `Welcome${guide} ${step}`),
);
const HOME = "gamescene_main2";
const COACH_LINE = "guide_talk/rlb_text";

/**
 * Keeps the order of REVEALED_NAMES, so the result can be compared directly with the full list.
 */
const shownNames = (game: TestGame) => REVEALED_NAMES.filter((name) => game.isShown(name));

async function leaveTheReplay(game: TestGame): Promise<void> {
  await game.tap("game_match/btn_close");
}

it("the introduction leads a new club through all steps by highlighting controls, says no line twice in a row, and runs only once", async () => {
  const game = await startGame({ club: "new" });
  expect(shownNames(game)).toEqual([]);

  // Keyed by step and line. A line seen many times during one step is stored once, while the same
  // line in two successive steps makes two entries and is caught as a repetition below.
  const lines = new Map<string, string>();
  const listen = () => {
    const line = game.isShown(COACH_LINE) ? game.text(COACH_LINE) : "";
    if (line) lines.set(`${presentStep()}: ${line}`, line);
    return isIntroduced();
  };
  expect(await followGuide(game, listen)).toEqual(STEPS);
  const said = [...lines.values()];
  // For the first line, said[-1] is undefined, so it never counts as a repetition.
  expect(said.filter((line, index) => line === said[index - 1])).toEqual([]);
  await leaveTheReplay(game);
  expect(shownNames(game)).toEqual(REVEALED_NAMES);
  expect(game.isShown(`${HOME}/box_task`)).toBe(true);
  const bidding = g_game.mgr_task.GetTaskDataByTypeAndId(EQuest.BidTransferPlayer);
  expect(bidding?.state).toBe(ETaskState.GetBonus);

  await game.reload();
  await game.wait(seconds(2));
  // After the reload the home screen stands alone, so the introduction has not begun a second
  // time.
  expect(game.openScreens()).toEqual(["UIMain"]);
  expect(shownNames(game)).toEqual(REVEALED_NAMES);
});

it("a club founded before there was an introduction sees all names, and its missions show the way", async () => {
  const game = await startGame({ stopAt: "page" });
  const at = game.standin.at();
  // One second before the limit makes the club older than the introduction. The record of finished
  // guides is emptied as well, so it cannot be the reason why the names show. Both must happen
  // before reachState loads the club.
  at.club.createdAt = parameterValue(ZParameterIndex.TLP_544) - 1;
  finishedGuides(at).words = [];
  await game.reachState();
  expect(shownNames(game)).toEqual(REVEALED_NAMES);
  g_game.message.Send(EGameEvent.GuidTaskStart, EQuest.ExchangePlayer);
  expect(await followGuide(game, () => !presentStep())).toEqual(["ExchangePlayer 0"]);
  expect(game.openScreens()).toContain("UIRosterMain");
});

it("the introduction never covers the control that the coach is talking about", async () => {
  const game = await startGame({ club: "new" });
  // These calls have to follow the order of the steps, since each one plays on from where the last
  // one stopped.
  await expectInView(game, "WelcomeRename 0", `${HOME}/box_task`);
  await expectInView(game, "WelcomeTransferMarket 2", "basketballer_tap04/box_title");
  const won = game.text("basketballer_bg/lb_name");
  const lots = "market_tap01/lst_player";
  // The guide is in the transfer market at this point, so the step ending in " 4" is that guide's
  // last. presentStep can return nothing, hence the comparison with true.
  await followGuide(game, () => presentStep()?.endsWith(" 4") === true && game.isShown(lots));
  expect(game.text(lots)).not.toContain(won);
  await expectInView(game, "WelcomeTraining 1", "playertraining_result/pan_player/item0");
  await expectInView(game, "WelcomeTraining 6", "playertraining_tap01/lst_player/item0");
  await expectInView(game, "WelcomeChallenge 0", `${HOME}/btn_challenge`);
});

it("the introduction can be finished in a quick game, whose host covers the top of the screen", async () => {
  const game = await startGame({ club: "new", host: quickGame("vivo"), stopAt: "page" });
  await enter(game);
  expect(await followGuide(game, isIntroduced)).toEqual(STEPS);
});

it.each([0, 1, 2, 3, 4, 5, 6, 7])(
  "the introduction can be finished after a reload at step %i of each of its guides",
  async (index) => {
    const game = await startGame({ club: "new" });
    // Not every guide has a step with this number: for 7 the set holds just "WelcomeTraining 7",
    // for 2 it holds five steps, as Rename ends at 1.
    const ahead = new Set(STEPS.filter((step) => step.endsWith(` ${index}`)));
    while (!isIntroduced()) {
      await followGuide(game, () => isIntroduced() || ahead.has(presentStep() ?? ""));
      // delete returns true just the first time, so each step causes one reload. Without that, a
      // game that resumes at the same step would be reloaded forever.
      if (ahead.delete(presentStep() ?? "")) await game.reload();
    }
    expect([...ahead]).toEqual([]);
  },
);

it.each([
  ["requests", false],
  ["downloads", true],
])(
  "the introduction still passes through every step when all %s fail for 40 seconds at each step",
  async (_, isDownload) => {
    const game = await startGame({ club: "new" });
    const passed = new Set<string>();
    // Zero lies in the past, so nothing fails until the first step has been seen.
    let end = 0;
    game.backend.line = {
      delayMs: () => 0,
      passage: (forDownload) =>
        forDownload === isDownload && clock.uptime < end ? "fails" : "passes",
    };
    const look = () => {
      const step = presentStep();
      // A step starts its 40 seconds of failures when it is first seen. Later looks at the same
      // step must not extend them, or the failures would never end.
      if (step && !passed.has(step)) end = clock.uptime + seconds(40);
      if (step) passed.add(step);
      return isIntroduced();
    };
    // A tap would otherwise wait for the windows being preloaded, and some steps are shorter.
    await followGuide(game, look, { settle: false });
    // A Set keeps the order of insertion, so this checks the order of the steps too.
    expect([...passed]).toEqual(STEPS);
  },
);

it("the introduction continues with the same steps however often the game's data is reloaded", async () => {
  const game = await startGame({ club: "new" });
  const hearNews = () => {
    // Marks the schedule's data as old at each look, so that it is fetched again all through the
    // introduction.
    g_game.mgr_schedule.moments.MarkOld();
    return isIntroduced();
  };
  expect(await followGuide(game, hearNews)).toEqual(STEPS);
});

it("the introduction accepts a club name only if it is valid, the terms are agreed to and the invitation code exists", async () => {
  const game = await startGame({ club: "new" });
  const form = "guidance_rename";
  await followGuide(game, () => game.isShown(form));
  const confirm = async (name: string) => {
    await game.type(`${form}/elb_name`, name);
    await game.tap(`${form}/btn_ok`);
  };
  // Two letters, 19 letters and a name with a space are each refused with a message of their own.
  for (const [name, key] of [
    ["Ab", "Name_Change_mingziweikong"],
    ["A".repeat(19), "Name_Change_guochang"],
    ["Night Owls", "Name_Change_feifazifu"],
  ]) {
    await confirm(name);
    expect(game.text(`${form}/rlb_error`)).toBe(TR(key));
  }
  // The first tap takes the agreement back and the one after the check gives it again. The count
  // of zero covers the three invalid names as well: none of them reached the server.
  await game.tap(`${form}/btn_agree`);
  await confirm("Owls");
  expect(game.timesSent(Command.Rename)).toBe(0);

  await game.tap(`${form}/btn_agree`);
  await game.tap(`${form}/btn_invite`);
  await game.type(`${form}/elb_code`, "nobody");
  await confirm("Owls");
  expect(game.text(`${form}/rlb_error`)).toBe(TR("error_code_4101"));

  // A code counts only as long as its field shows.
  await game.tap(`${form}/btn_invite`);
  expect(game.text(`${form}/rlb_error`)).toBe("");
  await confirm("Owls");
  expect(g_game.mgr_role_info.roleName).toBe("Owls");
  expect(presentStep()).toBe("WelcomeTransferMarket 0");
});

it("the introduction lets the user try other names after an unknown refusal, but moves on if all are refused", async () => {
  const game = await startGame({ club: "new" });
  const form = "guidance_rename";
  await followGuide(game, () => game.isShown(form));
  // Four refusals for four names: the form has to be open before each attempt, and after the
  // fourth the guide goes on without a new name.
  game.standin.faults.add(Command.Rename, { code: 1212 }, 4);
  for (const name of ["Owls", "Hawks", "Foxes", "Bears"]) {
    expect(game.isShown(form)).toBe(true);
    await game.type(`${form}/elb_name`, name);
    await game.tap(`${form}/btn_ok`);
  }
  expect([game.isShown(form), presentStep()]).toEqual([false, "WelcomeTransferMarket 0"]);
});

it("the introduction moves on to the challenges if no training gains are left to collect", async () => {
  const game = await startGame({ club: "new" });
  await followGuide(game, () => presentStep() === "WelcomeTraining 0");
  const at = game.standin.at();
  // The gains are collected on the server's side, behind the game's back, so step 0 finds nothing
  // to collect and the remaining seven training steps are left out.
  collectDailyGains(at, at.club.players);
  const steps = await followGuide(game, isIntroduced);
  expect(steps.slice(0, 2)).toEqual(["WelcomeTraining 0", "WelcomeChallenge 0"]);
});
