import { describe, expect, it } from "vitest";
import { Tab } from "../../src/engine";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { S2CGetBoxScoreResp } from "../../src/proto/msgprotoclass_qz";
import { GuidedQuestSet } from "../../src/qz/data/missions/CMissionTaskData";
import type { CTaskData } from "../../src/qz/data/missions/CTaskData";
import {
  EBoxScoreType,
  EMarketTab,
  EMatchType,
  EQuest,
  ERosterTab,
  EGrowthTaskSerial as ESeries,
  ETaskState,
  ETaskTab,
  FinancialTab,
} from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { sideOf } from "../../standin/world/matches";
import { chapterProgress } from "../../standin/world/stages";
import { days, g_game, hours, seconds, startGame, type TestGame, TR } from "../harness";
import chapters from "../support/entries/chapters";
import entries from "../support/entries/missions";
import { expectBox } from "../support/expectBox";
import { followGuide } from "../support/followGuide";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";
import { follow } from "../support/screenEntry";

const MISSIONS = "questsandachievements_tap01/lst_mission";
const ACHIEVEMENTS = "questsandachievements_tap02/lst_achievement";

const open = (game: TestGame) => follow(game, entries.UITask.open);
const close = (game: TestGame) => follow(game, entries.UITask.close);
/**
 * Tasks are looked up at each call, as a reload or a new day can change what the manager holds.
 */
const mission = (id: EQuest) => required(g_game.mgr_task.GetTaskDataByTypeAndId(id));
const series = (serial: ESeries) => g_game.mgr_task.GetGrowthTaskArrayByGroupSerial(serial);
/**
 * Rows are found by the name they show, so the path works only while the mission is listed.
 */
const rowOf = (task: CTaskData) => `${MISSIONS}/~${task.GetName()}`;
const isListed = (game: TestGame, task: CTaskData) => game.texts(MISSIONS).includes(task.GetName());

/**
 * Needs the window to be open and the reward to be ready, which the label confirms first. The
 * state is checked only after the box with the reward has been answered.
 */
async function claim(game: TestGame, task: CTaskData): Promise<void> {
  expect(game.text(`${rowOf(task)}/lb_state`)).toBe(TR("MA_reward"));
  await game.tap(`${rowOf(task)}/btn_exec`);
  await game.answer();
  expect(task.state).toBe(ETaskState.Finish);
}

it("a daily mission can be started from its go button and claimed, and is open again the next day", async () => {
  const game = await startGame();
  const tactics = mission(EQuest.Tactic);
  await open(game);
  await game.tap(`${rowOf(tactics)}/img_bg`);
  // A second tap straight after the first leaves the explanation on show. After a second has
  // passed, a tap closes it instead, as the next steps check.
  await game.tap(`${rowOf(tactics)}/img_bg`);
  expect(game.text("challenge_tips4_tips/rlb_text")).toBe(tactics.GetExplain());
  await game.wait(seconds(1));
  await game.tap(`${rowOf(tactics)}/img_bg`);
  expect(game.openScreens()).not.toContain("UICommonTips");
  await game.tap(`${rowOf(tactics)}/img_bg`);
  // Visiting the tactics is all this mission asks for, so its reward can be claimed once that
  // window is closed.
  await game.tap(`${rowOf(tactics)}/btn_exec`);
  await game.tap("gameteam_bg/btn_close");

  // Read just before the claim, so that the difference is the reward alone.
  const { gold } = g_game.mgr_currency;
  await claim(game, tactics);
  expect(g_game.mgr_currency.gold - gold).toBe(tactics.GetAwardParam()?.gold);
  expect(isListed(game, tactics)).toBe(false);
  expect(isListed(game, mission(EQuest.FriendShare))).toBe(false);

  await close(game);
  await game.skip(days(1));
  await open(game);
  expect(game.text(`${rowOf(tactics)}/lb_progress`)).toBe("0/1");
  expect(game.text(`${rowOf(tactics)}/lb_state`)).toBe(TR("MA_goto"));
});

it("playing a challenge five times with one tap counts five times towards the daily mission", async () => {
  const game = await startGame();
  // The established club may have progress already, so the five are counted from here.
  const before = mission(EQuest.Challenge).curr_count;
  await follow(game, chapters.UIChapter.open);
  await game.tap("challenge/lst_chapter/#0/img_bg");
  await game.tap("challenge_tips/lst_challenge/#0/img_bg");
  await game.tap("challenge_tips1/btn_challenge5");
  expect(mission(EQuest.Challenge).curr_count).toBe(before + 5);
});

it("if a challenge or a scouted rookie can't be reported at first, it still counts towards its mission later, and only once", async () => {
  const game = await startGame({ allowErrors: ["Code=-1"] });
  // A new day starts both daily missions at 0.
  await game.skip(days(1));
  const counts = () => [EQuest.Challenge, EQuest.ScoutRookie].map((id) => mission(id).curr_count);
  const { mgr_market, mgr_chapter, mgr_task } = g_game;
  // The fault has no limit, so repeated reports fail as well until the faults are cleared below.
  game.standin.faults.add(Command.FinishMission, { code: -1 }, Number.POSITIVE_INFINITY);
  // The market is requested first, because the rookie to scout is picked from the list it loads.
  await follow(game, [
    () => g_game.RequestGameData([mgr_market]),
    () =>
      mgr_market.draft.SendScoutDraftPlayer(
        mgr_market.draft.ListDraftPlayers().filter((it) => !it.scouted)[0],
      ),
    () => mgr_chapter.SendStartChapterBattle(1001),
  ]);
  // Leaves time for further attempts; none of them may count while the server refuses.
  await game.wait(seconds(30));
  expect(counts()).toEqual([0, 0]);

  game.standin.faults.clear();
  const resync = () => g_game.RequestGameData([mgr_task]);
  // The second sync shows that a report which has succeeded isn't sent and counted again.
  await follow(game, [resync, resync]);
  expect(counts()).toEqual([1, 1]);
});

it("an event in the game counts towards every mission that depends on it, even those that come later in a series", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const counts = (serial: ESeries) => series(serial).map((step) => step.curr_count);
  g_game.message.Send(EGameEvent.TaskBidPlayer);
  await game.settle();
  expect(mission(EQuest.BidTransferPlayer).state).toBe(ETaskState.GetBonus);
  // One bid advances all four steps of the series at once, although only the first is open so far.
  expect(counts(ESeries.BidPrice)).toEqual([1, 1, 1, 1]);

  const steps = series(ESeries.GetPlayer);
  // The first player is one point below the goal and must not be reported, while the second just
  // reaches it. So the number of reports equals the number of steps, not twice that.
  const goal = steps[0].GetParam2();
  const reported = game.timesSent(Command.FinishMission);
  for (const player_poteantail of [goal - 1, goal]) {
    g_game.message.Send(EGameEvent.TaskGetPlayer, { player_poteantail });
  }
  await game.settle();
  expect(game.timesSent(Command.FinishMission) - reported).toBe(steps.length);

  // The strength missions listen to the event that opens the window.
  const [first] = series(ESeries.Overall);
  // Fills attributes 1 to 58, as the end of fill is exclusive. One above the first goal completes
  // the first step but not the second, hence [1, 0].
  for (const player of game.standin.at().club.players)
    player.attributes.fill(first.GetParam2() + 1, 1, 59);
  await game.reload();
  await open(game);
  expect(counts(ESeries.Overall).slice(0, 2)).toEqual([1, 0]);
  // The series is fetched again, because the step read above dates from before the reload.
  await claim(game, series(ESeries.Overall)[0]);
});

describe("the mission to have a player score 50 points in a league match", () => {
  /** Gives the club's first player fifty points in the latest league match. */
  function scoreFifty(game: TestGame): void {
    const at = game.standin.at();
    const match = at.world.matches.findLast(
      (it) => it.played && it.type === EMatchType.LEAGUE && sideOf(it, at.club.id) !== undefined,
    );
    const side = match && sideOf(match, at.club.id);
    if (side === undefined || !match?.played) throw new Error("No match has tipped off");
    match.played.result[side].lines[0][EBoxScoreType.PTS] = 50;
  }

  it("can be claimed on two days in a row without a restart", async () => {
    const game = await startGame({ matchUnderWay: true });
    const heard = recordEvents("ReachPTS50");
    // Each round takes 2 + 22 hours, so the second begins a full day later, with that day's match
    // under way. Both totals grow by one a day: one event and one fetch for each match.
    for (const day of [1, 2]) {
      scoreFifty(game);
      await game.skip(hours(2));
      await open(game);
      await claim(game, mission(EQuest.ReachPTS50));
      await close(game);
      expect(heard).toHaveLength(day);
      expect(game.timesSent(Command.H5GetMatchBoxScore)).toBe(day);
      await game.skip(hours(22));
    }
  });

  it("is fulfilled even if the club has no further match", async () => {
    const game = await startGame({ matchUnderWay: true });
    const { world, now } = game.standin.at();
    // Keeps the match under way, whose start has passed, and drops all later ones.
    world.matches = world.matches.filter(({ start }) => start <= now);
    scoreFifty(game);
    // The game stays at the page while the match ends, so the client first learns the result when
    // it logs in.
    await game.reload("page");
    await game.skip(hours(2));
    await game.reachState();
    expect(g_game.mgr_schedule.GetNextMatch()).toBeUndefined();
    expect(mission(EQuest.ReachPTS50).state).toBe(ETaskState.GetBonus);
  });

  it.each([
    ["without fetching the match's box score again", 0],
    ["even if the match's box score still has to be fetched", 1],
  ])("is fulfilled at the next login, %s", async (_, fetches) => {
    const game = await startGame({ matchUnderWay: true });
    scoreFifty(game);
    await game.reload("page");
    await game.skip(hours(2));
    // Stops at the login, so that the listener can be added to the newly loaded client before its
    // missions arrive.
    await game.reachState("Login");
    // The missions are read after the schedule, and before the home screen opens.
    g_game.message.On(EGameEvent.TaskRefresh, game, () => {
      // A box score of another match replaces the one just loaded, which forces the client to
      // fetch the right one. In the other case the loaded score is enough, with no fetch at all.
      if (fetches > 0)
        g_game.mgr_schedule.LastMatchBoxScore = new S2CGetBoxScoreResp({ MatchId: "1" });
    });
    await game.reachState();
    expect(mission(EQuest.ReachPTS50).state).toBe(ETaskState.GetBonus);
    expect(game.timesSent(Command.H5GetMatchBoxScore)).toBe(fetches);
  });
});

describe("a mission's go button", () => {
  // The first listed step of a series, which is the one whose button the user can press.
  const unclaimed = (serial: ESeries) => required(series(serial).find((step) => step.IsShow()));

  // The tasks are given as functions because the table is built before any game has started. The
  // last two values are only for windows with tabs.
  it.each<[target: string, screen: string, task: () => CTaskData, tabs?: string, tab?: number]>([
    [
      "the overview of challenges for the mission to play challenges",
      "UIChapter",
      () => mission(EQuest.Challenge),
    ],
    [
      "the tactics tab for the mission to review the tactics",
      "UIRosterMain",
      () => mission(EQuest.Tactic),
      "gameteam_bg/tab_fun",
      ERosterTab.Tactic,
    ],
    [
      "the draft tab for the mission to scout a rookie",
      "UIMarketMain",
      () => mission(EQuest.ScoutRookie),
      "market/tab_show",
      EMarketTab.Draft,
    ],
    [
      "the exchange for skill money for the mission to buy some",
      "UISkillMoneyExchange",
      () => mission(EQuest.SkillMoney),
    ],
    [
      "the list of opponents for the mission to arrange a friendly",
      "UIFriendMatch",
      () => mission(EQuest.ArrangeFriendlyMatch),
    ],
    [
      "the club's next challenges for the mission to win one of them",
      "UIChallenge",
      () => unclaimed(ESeries.Checkpoints),
    ],
    [
      "the auctions for the mission to sign players",
      "UIMarketMain",
      () => unclaimed(ESeries.GetPlayer),
      "market/tab_show",
      EMarketTab.Auction,
    ],
  ])("opens %s", async (_, screen, task, tabs, tab) => {
    // A friendly can be arranged on this day, and rookies scouted.
    const game = await startGame({ day: 14 });
    await open(game);
    await game.tap(`${rowOf(task())}/btn_exec`);
    expect(game.openScreens()).toContain(screen);
    if (tabs) expect(game.control(tabs, Tab).selectedIndex).toBe(tab);
  });

  it.each([
    ["EnterMatchLiving", 1001],
    ["ScoutRookie", 1001],
    ["ArenaUpgrade", 1002],
  ] as const)("says what unlocks the feature that %s needs", async (id, stage) => {
    const game = await startGame({ club: "new", noGuides: true });
    expect(mission(EQuest[id]).IsShow()).toBe(true);
    mission(EQuest[id]).GotoFinish();
    // The button may start a guide rather than show the reason at once, so the guide is followed
    // until a box appears.
    await followGuide(game, () => game.box() !== undefined);
    await expectBox(game, TR("unlock_after_stage", TR(`stage_name${stage}`)));
  });

  it("also works for missions that are not listed yet", async () => {
    const game = await startGame();
    const heard = recordEvents("MarketOpen", "TeamFinanceOpen");
    // GotoFinish is called directly, because these missions have no row to tap.
    unclaimed(ESeries.BidPrice).GotoFinish();
    unclaimed(ESeries.CommercialActivities).GotoFinish();
    await game.settle();
    mission(EQuest.UpgradeBadge).GotoFinish();
    await game.settle();
    expect(heard).toEqual([
      ["MarketOpen", EMarketTab.Auction],
      ["TeamFinanceOpen", FinancialTab.BusinessActivity],
    ]);
    expect(game.openScreens()).toContain("UITeamPlayers");

    const leading = [EQuest.Challenge, EQuest.Tactic, EQuest.ScoutRookie, EQuest.SkillMoney];
    leading.push(EQuest.ArrangeFriendlyMatch, EQuest.UpgradeBadge, ...GuidedQuestSet);
    // Guards the coverage: a listed daily mission that is neither among those tested here nor
    // guided makes this fail, so a new one needs its go button tested too.
    const listedUndone = g_game.zdb.mission.rows.filter((row) => row.Show === 1 && !row.IsGrowth);
    expect(listedUndone.filter(({ Id }) => !leading.includes(Id))).toEqual([]);
  });
});

it("season targets and achievements can be claimed from their rows, and an achievement's stars show the tier reached", async () => {
  const game = await startGame();
  // 0b111 sets all three stars of a stage, one bit for each.
  Object.assign(chapterProgress(game.standin.at()).stars, { 1016: 0b111, 1017: 0b111 });
  await game.skip(days(4));
  await open(game);
  // The third list holds the season targets, of which the first is ready to be claimed.
  const [, , [target, ...others]] = g_game.mgr_task.GetShowMissionList();
  const unreached = required(others.findLast((it) => it.state === ETaskState.NotFinish));
  // A target that isn't reached shows a text in the place of its button.
  expect(game.isShown(`${rowOf(unreached)}/btn_exec`)).toBe(false);
  expect(game.isShown(`${rowOf(unreached)}/rlb_center`)).toBe(true);
  await claim(game, target);

  await close(game);
  g_game.message.Send(EGameEvent.TaskOpen, ETaskTab.Achievement);
  await game.settle();
  const stars = `${ACHIEVEMENTS}/~${TR("task_achievementChapterStars_name")}`;
  const lit = () => [0, 1, 2].map((place) => game.isShown(`${stars}/lst_star/#${place}/img_star`));
  expect([game.text(`${stars}/lb_progress`), lit()]).toEqual(["45/45", [true, true, false]]);
  await game.tap(`${stars}/btn_get_award`);
  await game.answer();
  // Claiming moves the goal on from 45 to 90, but the two lit stars stay as they were: they show
  // the tier reached, whether or not its reward has been taken.
  expect([game.text(`${stars}/lb_progress`), lit()]).toEqual(["45/90", [true, true, false]]);
  expect(game.isShown(`${stars}/btn_get_award`)).toBe(false);
});
