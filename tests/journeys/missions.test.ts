import { describe, expect, it } from "vitest";
import { parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import {
  EGrowthTaskSerial,
  EQuest,
  ETaskState,
  EUnlockFunction as Feature,
} from "../../src/qz/QGameEnum";
import { advanceMission } from "../../standin/world/missions";
import { chapterProgress } from "../../standin/world/stages";
import { movePlayer } from "../../standin/world/transfers";
import { days, g_game, hours, minutes, seconds, startGame, TR } from "../harness";
import { recordEvents } from "../support/recordEvents";
import { required } from "../support/required";

/**
 * Reads mgr_task at each call, so the helper can be defined before a game exists and uses
 * whichever manager g_game holds after a reload.
 */
const tasks = () => g_game.mgr_task;
/**
 * A numeric enum also maps its numbers back to names, so Object.values yields both; the filter
 * keeps the ids.
 */
const FEATURES = Object.values(Feature).filter((id) => typeof id === "number");
const open = () => FEATURES.filter((id) => g_game.mgr_role_info.IsUnlocked(id));

it.each([
  ["established", "EN", 1],
  ["new", "CN", 0],
] as const)(
  "after login, the %s club has missions with complete texts in %s",
  async (club, language, rewards) => {
    await startGame({ club, language });
    expect(tasks().GetReceivableTasksArray()).toHaveLength(rewards);
    expect(tasks().GetTipTaskArray(2)).toHaveLength(2);
    for (const list of tasks().GetShowMissionList()) expect(list.length).toBeGreaterThan(1);

    const { array_all_mission_task, array_all_season_task, array_all_achievement_task } = tasks();
    for (const kind of [
      array_all_mission_task,
      array_all_season_task,
      array_all_achievement_task,
    ]) {
      for (const task of kind.values()) {
        if (task === tasks().GetPvPChallengeInfo()) continue;
        for (const text of [task.GetName(), task.GetExplain(), task.GetStrAward()]) {
          // The pattern needs at least one character and no opening brace, so it rejects an empty
          // text as well as one with an unfilled {0}.
          expect(text).toMatch(/^[^{]+$/);
        }
      }
    }
  },
);

it("signing a talent counts once towards the missions, whether the game learns of it at login or during play", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const { world, club: to } = game.standin.at();
  const from = world.clubs.reduce((a, b) => (b.leagueLevel > a.leagueLevel ? b : a));
  const sign = () =>
    movePlayer({ world, now: game.standin.now }, { player: from.players[0], from, to });
  const counts = () =>
    tasks()
      .GetGrowthTaskArrayByGroupSerial(EGrowthTaskSerial.GetPlayer)
      .map((it) => it.curr_count);
  sign();
  // The first signing happens behind the game's back, and the reload lets it find out at login.
  // The second one has to arrive during play, within two minutes.
  await game.reload();
  expect(counts()[1]).toBe(1);

  const heard = recordEvents("TaskGetPlayer");
  sign();
  await game.wait(minutes(2));
  expect(heard).toHaveLength(1);
  expect(counts()[1]).toBe(2);
});

it("missions, season targets and achievements pay the reward that they announce", async () => {
  const game = await startGame();
  Object.assign(chapterProgress(game.standin.at()).stars, { 1016: 0b111, 1017: 0b111 });
  await game.skip(days(4));
  const heard = recordEvents("TaskGetAwardSuccess");
  // Takes the first task whose reward is waiting. If a kind has none, this is undefined and the
  // test fails as soon as claim() reads its id.
  const claimable = <Task extends { state: ETaskState }>(kind: ReadonlyMap<number, Task>) =>
    [...kind.values()].filter((task) => task.state === ETaskState.GetBonus)[0];
  const mission = claimable(tasks().array_all_mission_task);
  const target = claimable(tasks().array_all_season_task);
  const tier = claimable(tasks().array_all_achievement_task);

  for (const [task, claim] of [
    [mission, () => tasks().SendTryGetMissionTaskAward(mission.id)],
    [target, () => tasks().SendTryGetSeasonTaskAward(target.id)],
    [tier, () => tasks().SendTryGetAchievementTaskAward(tier.GetGroup(), tier.id)],
  ] as const) {
    // The balances must be read before the claim, as the difference to the later ones is what was
    // really paid.
    const { gold, diamond } = g_game.mgr_currency;
    claim();
    await game.settle();
    expect(task.state).toBe(ETaskState.Finish);
    // pop removes the entry, so a claim that raises no event can't be compared with the
    // announcement of the one before.
    expect(heard.pop()?.[1]).toMatchObject({
      gold: g_game.mgr_currency.gold - gold,
      diamond: g_game.mgr_currency.diamond - diamond,
    });
  }
});

it("a mission done on another device can be claimed here within an hour", async () => {
  const game = await startGame({ club: "new", noGuides: true });
  const row = g_game.zdb.mission.GetData(EQuest.AddFriend);
  if (row) advanceMission(game.standin.at(), row);
  await game.skip(hours(1));
  expect(tasks().GetTaskDataByTypeAndId(EQuest.AddFriend)?.state).toBe(ETaskState.GetBonus);
});

it("an achievement for stars can be claimed as soon as a challenge has completed it", async () => {
  const game = await startGame();
  const claimable = () =>
    [...tasks().array_all_achievement_task.values()].filter(
      (task) => task.state === ETaskState.GetBonus,
    ).length;
  const before = claimable();
  Object.assign(chapterProgress(game.standin.at()).stars, { 1016: 0b111, 1017: 0b111 });
  // The stars above went into the world without the game knowing; the sweep makes it talk to the
  // server and so hear of them.
  g_game.mgr_chapter.SendChapterSweep(1001, 1);
  await game.wait(seconds(2));
  expect(claimable()).toBe(before + 1);
  await game.answer();
});

it("a daily mission adds up its progress until it is done, and starts from 0 the next day", async () => {
  const game = await startGame();
  const mission = tasks().GetTaskDataByTypeAndId(EQuest.Challenge);
  // The counts add up, 2 + 1 = 3, and that completes the mission. The two calls together send only
  // one FinishMission.
  for (const count of [2, 1]) {
    tasks().SendTryFinishMissionTask(EQuest.Challenge, count);
    await game.settle();
  }
  expect(mission).toMatchObject({ state: ETaskState.GetBonus, curr_count: 3 });
  expect(game.timesSent(Command.FinishMission)).toBe(1);
  await game.skip(hours(24));
  expect(mission).toMatchObject({ state: ETaskState.NotFinish, curr_count: 0 });
});

describe("features", () => {
  it("are unlocked one by one for a new club", async () => {
    const game = await startGame({ club: "new", noGuides: true });
    expect(open()).toEqual([]);
    const lockText = (id: Feature) => {
      const out = { desc: "" };
      g_game.mgr_role_info.IsUnlocked(id, out);
      return out.desc;
    };
    expect([Feature.CycleTrainingTab, Feature.League].map(lockText)).toEqual([
      TR("unlock_after_mission", TR("task_FinishUsualTraining_explain")),
      TR("unlock_after_stage", TR("stage_name1001")),
    ]);

    tasks().SendTryFinishMissionTask(EQuest.FinishUsualTraining, 1);
    await game.settle();
    expect([open(), lockText(Feature.CycleTrainingTab)]).toEqual([[Feature.CycleTrainingTab], ""]);

    // An entry with 0 stars is enough to open what waits for stage 1001; the reload makes the game
    // read it.
    chapterProgress(game.standin.at()).stars[1001] = 0;
    await game.reload();
    const { Finance, Union } = Feature;
    expect(FEATURES.filter((id) => !open().includes(id))).toEqual([Finance, Union]);
  });

  it("are always unlocked if the club is old, if guides are off, or if the condition for them doesn't exist", async () => {
    await startGame({ club: "new", noGuides: true });
    const { mgr_role_info: club, mgr_guide, zdb } = g_game;
    const since = parameterValue(ZParameterIndex.TLP_544);
    const dangling = (id: Feature) =>
      Object.assign(required(zdb.unlockfunction.GetData(id)), { Para1: 9999 });
    // The steps build on each other, so their order matters. A create_time of since - 1 opens
    // everything and since itself nothing. DraftTab, opened by the third step, is still open in
    // the fourth, and turning the guides off opens all although create_time still equals since.
    const steps: [() => unknown, Feature[]][] = [
      [() => Object.assign(club, { create_time: since - 1 }), FEATURES],
      [() => Object.assign(club, { create_time: since }), []],
      [() => dangling(Feature.DraftTab), [Feature.DraftTab]],
      [() => dangling(Feature.Union), [Feature.DraftTab, Feature.Union]],
      [() => Object.assign(mgr_guide, { isEnabled: false }), FEATURES],
    ];
    expect(club.IsUnlocked(999)).toBe(true);
    for (const [change, expected] of steps) {
      change();
      expect(open()).toEqual(expected);
    }
  });
});
