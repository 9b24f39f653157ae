/*
 * Plays the guides from start to end in a running game and compares the steps shown with the
 * expected ones. A feature's guide starts when the user visits its screen and is then recorded as
 * finished, so its tests begin with `startBefore`, which marks the other guides as seen on the
 * server side and reloads. A mission's guide is started by an event and leaves no such record.
 * `followGuide` carries out the steps until a condition holds and returns those it has met, while
 * `presentStep` and `litControls` tell what the guide shows at the moment.
 */
import { describe, expect, it } from "vitest";
import { STAGES } from "../../content/facts/chapters";
import { EGuideIndex as Guide } from "../../src/qz/data/guide/EGuideIndex";
import { idsIn, withFlags } from "../../src/qz/data/guide/guideWords";
import { EQuest } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { finishedGuides } from "../../standin/handlers/guide";
import { draft, scout } from "../../standin/rookies/draft";
import { chapterProgress } from "../../standin/world/stages";
import { days, type GameOptions, g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { pointIn } from "../harness/controls";
import { passAsAdult } from "../harness/identities";
import { kolpWeb } from "../hosts";
import { expectBox } from "../support/expectBox";
import { expectInView, followGuide } from "../support/followGuide";
import { litControls, presentStep } from "../support/pupil";
import { bench, LINEUP, OPEN_ROSTER, starter, tab } from "../support/roster";

const HOME = "gamescene_main2";

/**
 * Reports one finished ordinary training, which opens the tab for training cycles. `startBefore`
 * calls it before the reload; one test calls it later, to unlock the tab in the middle of a visit.
 */
const unlockCycleTraining = () =>
  g_game.mgr_task.SendTryFinishMissionTask(EQuest.FinishUsualTraining, 1);

/** A young club that has been through the introduction, and has yet to see that one guide. */
async function startBefore(
  guide: Guide,
  { isCycleLocked = false, ...options }: GameOptions & { isCycleLocked?: boolean } = {},
): Promise<TestGame> {
  // The options are spread last, so a caller can override the club and `noGuides` as well as add a
  // host.
  const game = await startGame({ club: "new", noGuides: true, ...options });
  const at = game.standin.at();
  // Starts from the guides that `noGuides` has marked as finished and leaves out the one under
  // test. The flags are then rebuilt from an empty list, so its bit can't survive from the old
  // words.
  const seen = idsIn(finishedGuides(at).words).filter((id) => id !== guide);
  finishedGuides(at).words = withFlags([], new Map(seen.map((id) => [id, true])));
  // One star in each of the first two stages, written straight into the club's progress instead of
  // being played for.
  for (const { id } of STAGES.slice(0, 2)) chapterProgress(at).stars[id] = 1;
  if (!isCycleLocked) unlockCycleTraining();
  await game.settle();
  // The flags and stars were changed behind the client's back, so it has to load them anew.
  // Settling first lets the report of the finished training arrive before the reload.
  await game.reload();
  return game;
}

describe("a feature's guide", () => {
  // Each row holds the guide, the number of its steps and the taps that lead from the home screen
  // to the feature.
  it.each([
    ["Finance", 4, [`${HOME}/btn_economy`, "finances/tab_fun/item1"]],
    ["TrainingPeriodization", 7, [`${HOME}/box_training`, "playertraining/tab_fun/item1"]],
    ["TrainingCamp", 1, [`${HOME}/btn_market`, "market/tab_show/item2"]],
    ["PickPlayer", 5, [`${HOME}/btn_market`, "market/tab_show/item3"]],
  ] as const)(
    "%s shows all its steps (%i) at the first visit, and nothing at the next",
    async (name, count, way) => {
      const game = await startBefore(Guide[name]);
      for (const path of way) await game.tap(path);
      expect(await followGuide(game, () => g_game.mgr_guide.IsFinished(Guide[name]))).toHaveLength(
        count,
      );
      await game.settle();
      // Drops what the client remembers, so the second visit shows nothing only if the finished
      // guide was recorded on the server side.
      await game.reload();
      for (const path of way) await game.tap(path);
      expect(presentStep()).toBeUndefined();
    },
  );

  // The last number counts the steps still shown after one refusal. PickPlayer shows 5, as many as
  // in a complete run, whereas Finance shows 2 of its 4.
  it.each([
    ["PickPlayer", `${HOME}/btn_market`, "market/tab_show/item3", 5],
    ["Finance", `${HOME}/btn_economy`, "finances/tab_fun/item1", 2],
  ] as const)(
    "%s continues after the user answers a question with Cancel once, and ends when he does so again",
    async (name, window, tab, stepsLeft) => {
      // Carries out the steps until the guide's own tap brings up a question, then refuses it.
      const decline = async (game: TestGame) => {
        await followGuide(game, () => game.box() !== undefined);
        await game.answer("cancel");
      };
      const visit = async () => {
        const game = await startBefore(Guide[name]);
        for (const path of [window, tab]) await game.tap(path);
        await decline(game);
        return game;
      };
      const thoughtful = await visit();
      const isOver = () => g_game.mgr_guide.IsFinished(Guide[name]);
      expect(await followGuide(thoughtful, isOver)).toHaveLength(stepsLeft);

      // A new game, because the first one has finished the guide. `visit` already includes one
      // refusal, so the next `decline` is the second.
      const unwilling = await visit();
      await decline(unwilling);
      // Both are checked, as a control could stay lit although no step is present any more.
      expect([presentStep(), litControls()]).toEqual([undefined, []]);
    },
  );

  it("comes once its tab is unlocked, even if the user has tapped the locked tab before", async () => {
    const game = await startBefore(Guide.TrainingPeriodization, { isCycleLocked: true });
    const cycleTab = "playertraining/tab_fun/item1";
    // The second tap hits the locked tab and brings up a box, which has to be answered before the
    // tab can be tapped again.
    for (const path of [`${HOME}/box_training`, cycleTab]) await game.tap(path);
    await game.answer();
    // There is no reload after this, so the running client has to take in the unlocking and start
    // the guide at its first step, number 0.
    unlockCycleTraining();
    await game.settle();
    await game.tap(cycleTab);
    expect(presentStep()).toBe("TrainingPeriodization 0");
  });

  it("doesn't cover the scouting report and the draft target that it explains", async () => {
    const game = await startBefore(Guide.PickPlayer);
    for (const path of [`${HOME}/btn_market`, "market/tab_show/item3"]) await game.tap(path);
    // Both checks share one visit, so they must follow the order of the guide's steps.
    await expectInView(game, "PickPlayer 1", "market_tap04_rookie/box_head");
    await expectInView(game, "PickPlayer 3", "market_tap04_list/pan_player/item0");
  });

  it("is left out if the prospect whom it would have the user scout has been scouted", async () => {
    const game = await startBefore(Guide.PickPlayer);
    const at = game.standin.at();
    for (const { id } of draft(at).prospects.slice(0, 2)) scout(at, id);
    await game.skip(days(1));
    await game.reload();
    for (const path of [`${HOME}/btn_market`, "market/tab_show/item3"]) await game.tap(path);
    await game.wait(seconds(1));
    // Compares names instead of a count, so that a failure tells which control was lit.
    expect(litControls().map(({ name }) => name)).toEqual([]);
    // Being left out counts as finished: the guide is not put off until another visit.
    expect(g_game.mgr_guide.IsFinished(Guide.PickPlayer)).toBe(true);
  });

  it("ends at a step that the club cannot pay for", async () => {
    const game = await startBefore(Guide.PickPlayer);
    // Set on the server side only; the reload brings the empty purse to the client.
    game.standin.at().club.gold = 0;
    await game.reload();
    for (const path of [`${HOME}/btn_market`, "market/tab_show/item3"]) await game.tap(path);
    // The run stops as soon as the box about missing gold appears, so the list shows that the
    // guide got no further than its first step.
    expect(await followGuide(game, () => game.isShown("nogold_tips"))).toEqual(["PickPlayer 0"]);
    await game.tap("nogold_tips/btn_close");
    // Would be rejected as covered if the guide still held the screen.
    await game.tap("market/btn_close");
  });

  it("repeats the step whenever the user drags a card to the wrong place in the lineup, and continues once he gets it right", async () => {
    const game = await startBefore(Guide.TeamRoster);
    // With only eight players in the roster, none of them can be taken out.
    const { bench: substitutes } = game.standin.at().club;
    // Each place on the bench keeps an entry, but all of them now refer to one player. The array
    // is changed in place, so the club itself is affected.
    substitutes.fill(substitutes[0]);
    await game.reload();
    await game.tap(OPEN_ROSTER);
    await followGuide(game, () => presentStep() === "TeamRoster 1");
    const reserve = "guide_eff_ui/item1";
    // Measured before the drags, as the point on which the card has to land. `toPlace` subtracts
    // the card's current centre from it, since a drag takes an offset and the card may have moved
    // between attempts.
    const place = pointIn(game.control(bench(1)), 0.5, 0.5);
    const toPlace = () => {
      const from = pointIn(game.control(reserve), 0.5, 0.5);
      return { x: place.x - from.x, y: place.y - from.y };
    };
    await game.wait(seconds(1));
    const outside = `${LINEUP}/box_under`;
    // Three wrong drags: a short one of 40 upwards, which brings no message, and two to the
    // players outside the lineup, which bring the error box. The repeated target shows that the
    // step comes back more than once.
    for (const target of [{ y: -40 }, outside, outside]) {
      await game.drag(reserve, target, { holdMs: 1200 });
      if (target === outside) await expectBox(game, TR("error_code_1212"));
      await game.wait(seconds(1));
      expect([presentStep(), litControls().length]).toEqual(["TeamRoster 1", 1]);
    }

    // Checked in the middle of the drag: a second control must be lit beside the card, with the
    // hand still on the screen. Before the drag only one was lit.
    const during = () =>
      expect([litControls().length, game.isShown("guide_hand")]).toEqual([2, true]);
    await game.drag(reserve, toPlace(), { holdMs: 1200, during });
    // The correct drag completes step 1, and the next step presented is number 3.
    expect(await followGuide(game, () => !presentStep())).toEqual(["TeamRoster 3"]);
    await game.tap(starter(0));
    expect(game.openScreens()).toContain("UITeamPlayers");
  });

  it("ends after 20 presses on the card that the user should drag, however long they are", async () => {
    const game = await startBefore(Guide.TeamRoster);
    await game.tap(OPEN_ROSTER);
    await followGuide(game, () => presentStep() === "TeamRoster 1");
    // The step must still be there before each press, so it survives 19 of them and is gone after
    // the twentieth. Presses 0, 2, 4 and so on last 100 ms, the others 1200 ms, which makes ten of
    // each kind.
    for (let presses = 0; presses < 20; presses++) {
      await game.wait(seconds(1));
      expect(presentStep()).toBe("TeamRoster 1");
      await game.hold("guide_eff_ui/item1", presses % 2 === 0 ? 100 : 1200);
    }
    expect(presentStep()).toBeUndefined();
  });

  it("lights a reserve in the lineup even if the list showed the players outside it before", async () => {
    const game = await startBefore(Guide.TeamRoster);
    // The mission's guide opens the roster first, so that the list can be switched before the
    // lineup's own guide begins.
    g_game.message.Send(EGameEvent.GuidTaskStart, EQuest.SetPlayTime);
    await followGuide(game, () => !presentStep());
    // Switches the list to the players outside the lineup, then leaves the tab and returns to it.
    // The guide has to find its reserve although the list was last used for other players.
    for (const path of [`${LINEUP}/spt_back`, `${LINEUP}/btn_under`, tab(1), tab(0)])
      await game.tap(path);
    await followGuide(game, () => presentStep() === "TeamRoster 1");
    await game.wait(seconds(1));
    await game.tap("guide_eff_ui/item1/spt_player");
  });

  it("shows tips about the host platform if the game runs on it, and ends when the user closes them", async () => {
    const game = await startBefore(Guide.GoKoLp, { host: kolpWeb() });
    await passAsAdult(game);
    await game.tap("guidance_kolp/btn_close");
    expect(g_game.mgr_guide.IsFinished(Guide.GoKoLp)).toBe(true);
  });
});

describe("a mission's guide", () => {
  // Each name is a key of both `EQuest` and `EGuideIndex`: the first starts the guide, the second
  // looks up its record.
  it.each([
    ["ChangeTeamName", 2, "UIRename"],
    ["ArenaUpgrade", 3, "UIFinance"],
    ["ExchangePlayer", 1, "UIRosterMain"],
    ["SetTactic", 2, "UIRosterMain"],
    ["BidTransferPlayer", 1, "UIMarketMain"],
    ["EnterMatchLiving", 2, "UIMySchedule"],
    ["EnterForum", 1, "UIMain"],
    ["RenameArena", 2, "UIRename"],
    ["ChangeLogo", 2, "UIChangeLogo"],
    ["SetPlayTime", 2, "UIRosterMain"],
    ["AddFriend", 3, "UIFriendAdd"],
    ["SendMessage", 2, "UIFriend"],
    ["CheckBadge", 4, "UITeamPlayerMedalList"],
    ["LearnBadge", 3, "UITeamPlayers"],
    ["UpgradeBadge", 3, "UITeamPlayers"],
  ] as const)(
    "%s highlights %i control(s) in turn, and ends on the screen %s",
    async (mission, count, screen) => {
      const game = await startGame();
      g_game.message.Send(EGameEvent.GuidTaskStart, EQuest[mission]);
      const steps = await followGuide(game, () => !presentStep());
      expect(steps).toHaveLength(count);
      expect(game.openScreens()).toContain(screen);
      expect(game.openScreens()).not.toContain("UIGuideMask");
      // Unlike a feature's guide, this one stays unfinished in the record after a complete run, so
      // the mission can start it again.
      expect(g_game.mgr_guide.IsFinished(Guide[mission])).toBe(false);
    },
  );
});
