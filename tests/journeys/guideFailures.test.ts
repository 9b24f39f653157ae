// A guide never traps the user, whatever fails on the screens that it leads to.
import { describe, expect, it, vi } from "vitest";
import { allRows } from "../../content/tables/lib/allRows";
import { loader } from "../../src/engine";
import { EnumCommandId } from "../../src/proto/msgCommandId";
import { EQuest } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { START_PACK } from "../../src/startup/wayHome";
import type { Fault } from "../../standin";
import { SERVER_FAILURE } from "../../standin/feature";
import { arenaOf } from "../../standin/world/identity";
import { ownPlayer } from "../../standin/world/lookups";
import { days, g_game, hours, seconds, startGame, type TestGame, TR } from "../harness";
import { pointIn } from "../harness/controls";
import { isHome, walk } from "../random/goHome";
import { isShutIn } from "../random/obeyGuide";
import { unlockWithGuides } from "../random/setting";
import { venture } from "../random/venture";
import { walkerIn } from "../random/Walker";
import { followGuide } from "../support/followGuide";
import { loseLine } from "../support/loseLine";
import { isIntroduced, litControls, presentStep, REVEALED_NAMES } from "../support/pupil";
import { OPEN_ROSTER } from "../support/roster";
import type { Step } from "../support/screenEntry";

/**
 * A group of guides that is tested as a whole: how to start a game in which they are due, and
 * where to go to set them off.
 */
interface Lesson {
  /**
   * Gives a new game at each call, as failEach needs one for each of its runs.
   */
  start(): Promise<TestGame>;
  /** The steps to each place where one of its guides begins. */
  visits: Step[][];
  /**
   * One set for each guide that sent something. It is missing until the first failEach has made a
   * trial run, and later tests with the same lesson reuse it.
   */
  commands?: Set<number>[];
}

const HOME = "gamescene_main2";
const SETTINGS = "gamescene_main1/btn_setting";

/**
 * The features are unlocked on the server's side, so the reload is needed for the game to sign in
 * with them and have their guides waiting.
 */
async function startBeforeFeatures(): Promise<TestGame> {
  const game = await startGame({ club: "new", noGuides: true });
  unlockWithGuides(game.standin.at());
  await game.reload();
  return game;
}

/**
 * The keys become the names of the tests. The introduction starts by itself, but still needs one
 * visit without steps: with an empty list, the loop in `follow` would not run at all.
 */
const LESSONS: Record<string, Lesson> = {
  "the introduction": { start: () => startGame({ club: "new" }), visits: [[]] },
  "the features' guides": {
    start: startBeforeFeatures,
    visits: [
      [`${HOME}/btn_economy`, "finances/tab_fun/item1"],
      [`${HOME}/box_training`, "playertraining/tab_fun/item1"],
      [`${HOME}/btn_market`, "market/tab_show/item2"],
      [`${HOME}/btn_market`, "market/tab_show/item3"],
      [OPEN_ROSTER],
    ],
  },
  "the missions' guides": {
    // These visits tap nothing. Their single step sends the event that starts the mission's guide.
    start: () => startGame(),
    visits: [1, 3, 4, 5, 6, 8, 9, 17, 18, 19, 20, 21, 22, 23].map((mission) => [
      () => g_game.message.Send(EGameEvent.GuidTaskStart, mission),
    ]),
  },
};

/**
 * Follows the guides of a lesson, and expects the whole home screen to be shown and usable at the
 * end.
 */
async function follow(game: TestGame, { visits }: Lesson): Promise<void> {
  const walker = walkerIn(game);
  // A system box means that the game has to recover before the walk can go on.
  const isLost = () => game.box()?.system === true;
  const isFree = () => isHome(game) && isIntroduced() && !presentStep();
  for (const visit of visits) {
    // Goes to the place where a guide begins, then walks until the user is free. If a system box
    // comes first, it is answered, the game is given time to reach a state again, and the walk
    // resumes within the same visit.
    await venture(walker, visit);
    for (;;) {
      await walk(walker, () => isFree() || isLost());
      if (!isLost()) break;
      await game.answer();
      await game.reachState();
    }
  }
  // The names of the controls still hidden are compared, not just their number, so that a failure
  // tells which ones are missing.
  expect(REVEALED_NAMES.filter((name) => !game.isShown(name))).toEqual([]);
  await game.tap(SETTINGS);
  await game.tap("gamesetting/btn_close");
  // Another guide must be able to start, which shows that no earlier one still holds its place. It
  // is finished at once, because failEach's tests go on with the same game.
  g_game.message.Send(EGameEvent.GuidTaskStart, EQuest.ExchangePlayer);
  expect(presentStep()).toBe("ExchangePlayer 0");
  g_game.mgr_guide.FinishCurGuide();
}

/** The commands that each guide sends, without those that every sign-in sends too. */
async function commandsOf(lesson: Lesson): Promise<Set<number>[]> {
  const game = await lesson.start();
  // Copied right after the start, when the list holds just what signing in has sent.
  const usual = new Set(game.standin.commands);
  const sent = new Map<string, Set<number>>();
  // Uses the hook for faults merely to listen: it returns undefined, so no request fails. A step
  // such as "WelcomeLeague 5" is cut down to "WelcomeLeague", which gathers the commands of one
  // guide in one set.
  game.standin.faults.decide = (command) => {
    const guide = game.state === "Main" && presentStep()?.split(" ")[0];
    if (guide && command && !usual.has(command))
      sent.set(guide, (sent.get(guide) ?? new Set()).add(command));
    return undefined;
  };
  await follow(game, lesson);
  return [...sent.values()];
}

/**
 * Plays until each command has failed, for up to `times` requests in a row. Each run fails one
 * command of every guide, as starting the game takes long.
 */
async function failEach(
  lesson: Lesson,
  fault: Fault,
  times: number,
  play: (game: TestGame) => Promise<void>,
): Promise<void> {
  lesson.commands ??= await commandsOf(lesson);
  // Copies the sets, because the loop empties them while lesson.commands must stay whole for later
  // tests.
  const untried = lesson.commands.map((commands) => new Set(commands));
  let failures = 0;
  while (untried.some(({ size }) => size > 0)) {
    const game = await lesson.start();
    game.allowErrors("network error", "_OnGameHttpRespWrap");
    // Takes the first untried command of each guide, and exhausted sets add nothing. From {5, 7},
    // {7} and {} the commands 5 and 7 are chosen.
    const failing = new Set(untried.flatMap(([first]) => first ?? []));
    for (const command of failing) game.standin.faults.add(command, fault, times);
    // The list already contains what the start has sent, so the failures are counted from here on.
    const { length } = game.standin.commands;
    await play(game);
    const failed = game.standin.commands.slice(length).filter((it) => failing.has(it));
    failures += failed.length;
    // If no failing command was sent, all of them count as tried: the game sends some by itself,
    // and not always during the same guide.
    const tried = failed.length > 0 ? failed : failing;
    // A command counts as tried for all guides at once. If 5 and 7 were to fail but just 5 was
    // sent, 7 stays for the next run. At least one chosen command is removed in each run, so the
    // loop ends.
    for (const commands of untried) for (const command of tried) commands.delete(command);
  }
  // Keeps the test from passing when the faults hardly ever met a request: there must be more
  // failures than guides.
  expect(failures).toBeGreaterThan(lesson.commands.length);
}

describe.each(Object.entries(LESSONS))("%s", (_, lesson) => {
  it.each<[string, Fault]>([
    ["the server refuses a request", { code: SERVER_FAILURE }],
    ["a request breaks the connection", "cut"],
  ])("cannot trap the user, even if %s every time", (_, fault) =>
    failEach(lesson, fault, Number.POSITIVE_INFINITY, async (game) => {
      // The fault has no limit here, so it still applies after the reload, and the guides must let
      // the user go a second time as well.
      await follow(game, lesson);
      await game.reload();
      await follow(game, lesson);
    }),
  );
});

describe("the introduction", () => {
  const lesson = LESSONS["the introduction"];

  it("passes through the same steps when replies are late or requests are refused once", async () => {
    // A red dot that is drawn again can end the league's first step, as both hear the same event.
    const passedSteps = async (game: TestGame, options?: { settle: boolean }) =>
      (await followGuide(game, isIntroduced, options)).filter((step) => step !== "WelcomeLeague 0");
    // The steps of an undisturbed game are the measure for the three disturbed ones.
    const steps = await passedSteps(await lesson.start());
    const late = await lesson.start();
    late.backend.line = { delayMs: () => seconds(3), passage: () => "passes" };
    expect(await passedSteps(late)).toEqual(steps);
    // Lifts the delay and waits longer than its 3 seconds, so that replies still under way arrive
    // before the next game starts.
    late.backend.line = undefined;
    await late.wait(seconds(4));

    // With only the replies late, the user opens the missions before their progress is reported.
    const hasty = await lesson.start();
    const { server } = hasty.backend;
    // Wraps the server so that just its replies are delayed, not the requests. A result that isn't
    // an object has no delay to set and is passed on as it is.
    hasty.backend.server = (request) => {
      const reply = server?.(request);
      return typeof reply === "object" ? { ...reply, delayMs: seconds(2) } : reply;
    };
    expect(await passedSteps(hasty, { settle: false })).toEqual(steps);

    await failEach(lesson, { code: SERVER_FAILURE }, 1, async (game) => {
      expect(await passedSteps(game)).toEqual(steps);
    });
  });

  it.each([
    [
      "the windows of the market, the training and the challenges",
      ["market", "playertraining", "challenge"],
    ],
    [
      "the windows for the club's name, a new player, training results and stars",
      ["guidance_rename", "market_getplayer", "playertraining_result", "challenge_tips2"],
    ],
  ])("can be finished even if %s never load", async (_, scenes) => {
    const game = await lesson.start();
    const gone = vi.fn();
    loader.on("goneFile", gone, gone);
    const files = scenes.map((scene) => `scene/${scene}.json`);
    // The start pack is dropped together with the scenes, and the loader is cleared first, so that
    // a copy loaded earlier can't stand in for a file.
    for (const file of [START_PACK.pack, ...files]) {
      loader.clear(file);
      game.backend.dropped.add(file);
    }
    await follow(game, lesson);
    // Shows that the game did ask for each of these scenes and gave up on it. Otherwise the test
    // could pass without having met the missing windows.
    expect(gone.mock.calls.flat()).toEqual(expect.arrayContaining(files));
  });

  it("can be finished by a user who loses the connection at each step and closes the windows that he can", async () => {
    const game = await lesson.start();
    const passed = new Set<string>();
    // The condition that ends the walk also cuts the line. It is checked repeatedly during a step,
    // so `passed` limits the loss to once per step.
    const walkOn = () => {
      const step = presentStep();
      if (step && !passed.has(step)) loseLine(game, seconds(20));
      if (step) passed.add(step);
      return isHome(game) && isIntroduced();
    };
    await walk(walkerIn(game), walkOn);
    // Shows that the connection was lost at many different steps, and that the walk did not end
    // early.
    expect(passed.size).toBeGreaterThan(30);
  });

  /**
   * Fails all downloads from that step on, taps the control that it lights, and waits until the
   * game has noticed that the window doesn't load.
   */
  async function goWithoutFiles(step: string): Promise<TestGame> {
    const game = await lesson.start();
    // A step can be present before its control is lit, and the tap below needs that control.
    await followGuide(game, () => presentStep() === step && litControls().length > 0);
    // Requests still pass, so the server answers while the window's files are missing.
    game.backend.line = {
      delayMs: () => 0,
      passage: (isDownload) => (isDownload ? "fails" : "passes"),
    };
    await game.tapAt(pointIn(litControls()[0], 0.5, 0.5));
    await game.wait(seconds(25));
    return game;
  }

  it.each([
    ["the market", "WelcomeTransferMarket 0", "UIMarketMain"],
    ["his players' gains", "WelcomeTraining 0", "UITrainingResult"],
    ["the match that the user has paid for", "WelcomeLeague 5", undefined],
  ])("leaves the user free until %s has loaded", async (_, step, window) => {
    const game = await goWithoutFiles(step);
    expect(presentStep()).not.toBe(step);
    expect(litControls()).toEqual([]);
    expect(isShutIn(game)).toBe(false);
    // Checks that the late window has not been put on the stack in the meantime.
    if (window) expect(g_game.ui_stack.depth).toBe(0);
    const isTold = game.tips().includes(TR("problem_window_late"));
    // The gains open by themselves.
    expect(isTold).toBe(window !== "UITrainingResult");
    // Nothing is tapped after the line returns, so the window that was asked for must open by
    // itself.
    game.backend.line = undefined;
    await game.wait(seconds(20));
    if (window) expect(game.openScreens()).toContain(window);
    await follow(game, lesson);
  });

  it("doesn't make the user pay again for a challenge if the server refuses its result", async () => {
    const game = await lesson.start();
    game.allowErrors("network error");
    await followGuide(game, () => presentStep() === "WelcomeLeague 5");
    // Added just before the match, so the challenge itself is accepted and the request for its
    // result is refused.
    game.standin.faults.add(EnumCommandId.H5GetMatchBoxScore, { code: SERVER_FAILURE });
    await followGuide(game, isIntroduced);
    // A second request of this kind would mean that the challenge was started again.
    expect(game.timesSent(EnumCommandId.H5GetChallengeInfo)).toBe(1);
    await follow(game, lesson);
  });

  it("continues even if the basketball player chosen for the training lesson is injured", async () => {
    const game = await lesson.start();
    const { playerId } = g_game.mgr_training.GetUsuallyList()[0].GetTeamPlayer();
    const player = ownPlayer(game.standin.at().club, playerId);
    // The division cancels the harness's unit of time and gives seconds: 9 × 86400 = 777600. The
    // injury thus outlasts the 20 hours skipped below.
    const until = game.standin.now + days(9) / seconds(1);
    player.injury = { id: allRows.injury[0].Id, until };
    // The other players must gain something first, or the guide to training is left out.
    await game.skip(hours(20));
    await game.reload();
    // Stops at the box that refuses the injured player. The guide is still at that step, and must
    // be able to go on from there.
    await followGuide(game, () => game.box()?.content === TR("error_code_10703"));
    expect(presentStep()).toBe("WelcomeTraining 3");
    await follow(game, lesson);
  });
});

it("a mission's guide ends at a button that has no effect, and is replaced when another mission's guide starts", async () => {
  const game = await startGame();
  // Puts the arena at the level given by the number of rows in its table, so the button to which
  // the guide leads can't raise it further.
  arenaOf(game.standin.at()).level = allRows.arena.length;
  await game.reload();
  const setOut = (mission: EQuest) => g_game.message.Send(EGameEvent.GuidTaskStart, mission);
  setOut(EQuest.ArenaUpgrade);
  await walk(walkerIn(game), () => isHome(game) && !presentStep());

  // Nothing is awaited between these calls, so the second guide must take the place of the first
  // at once. Starting the same guide again leaves it at its first step.
  setOut(EQuest.SetTactic);
  setOut(EQuest.AddFriend);
  expect(presentStep()).toBe("AddFriend 0");
  setOut(EQuest.AddFriend);
  expect(presentStep()).toBe("AddFriend 0");
});
