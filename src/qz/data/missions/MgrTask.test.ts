/*
 * Runs the task manager on small made-up tables and server records, and checks states, counts,
 * lists, rewards and events. The tests begin with start, which builds the tables, sets the clock
 * and the club's data, and then loads the first records. Later reports go through update, which
 * reaches the manager by way of the global g_game and so has to come after start.
 */
import { describe, expect, it } from "vitest";
import { DAY } from "../../../../content/facts/season";
import type { RowSource, Tables } from "../../../../content/tables/lib/tables";
import { range } from "../../../../content/tables/lib/tables";
import { recordEvents } from "../../../../tests/support/recordEvents";
import { startRulesBench } from "../../../../tests/support/rulesBench";
import { g_game } from "../../../game/globals";
import { MissionAndAchv } from "../../../proto/msgprotoclass_qz";
import type { MessageInit } from "../../../proto/schema";
import {
  EQuest,
  ETaskDataType,
  ETaskState,
  ETaskType,
  EGrowthTaskSerial as Serial,
} from "../../QGameEnum";
import type { CTaskData } from "./CTaskData";

const { NotFinish, GetBonus, Finish } = ETaskState;
const SEASON_START = 1_800_000_000;
/**
 * This is 600 seconds into the season's fourth day, so YESTERDAY falls on the third day and still
 * lies within the season.
 */
const TODAY = SEASON_START + 3 * DAY + 600;
const YESTERDAY = TODAY - DAY;

type Records = MessageInit<MissionAndAchv>;

/** By default, rows are listed until claimed, and sorted by id. */
function start(tables: Tables, records: Records = {}) {
  // The defaults come before the row's own columns, so a row with Show 0 or its own Num keeps
  // them.
  const listed = <Row extends { Id?: number }>(rows: readonly Row[] = []) =>
    rows.map((row) => ({ Show: 1, Num: row.Id, ...row }));
  const { mgr_task, mgr_role_info } = startRulesBench({
    tables: {
      ...tables,
      league_schedule_g1: range(1, 21).map((Id) => ({ Id })),
      mission: listed(tables.mission),
      mission_season: listed(tables.mission_season),
      mission_achievement: listed(tables.mission_achievement),
    },
  });
  // The clock and the league level must be set before the records are loaded: a daily mission
  // compares its times with today, and a season target reads the league level in its constructor.
  g_game.SetServerTime(TODAY);
  Object.assign(mgr_role_info, { curSessionStartTime: SEASON_START, leagueLevel: 2 });
  mgr_task.InitFromMessage(new MissionAndAchv(records));
  return mgr_task;
}

const update = (records: Records) => g_game.mgr_task.UpdateTaskDatas(new MissionAndAchv(records));
const ids = (tasks: readonly CTaskData[]) => tasks.map((task) => task.id);
/**
 * A count of 1 is enough for a row without a Parameter, because GetTotalCount never returns less
 * than 1.
 */
const done = (Id: number) => ({ Id, FinishCount: 1, FinishTime: TODAY });
const claimed = (Id: number) => ({ ...done(Id), GetBonusTime: TODAY });
const growth = (Id: number, serial: Serial) => ({ Id, IsGrowth: 1, Serial: serial });

describe("missions", () => {
  // A goal of 3 leaves room for counts on both sides of it. The Parameter of 0 in the last kind is
  // raised to a goal of 1.
  const KINDS: Record<string, RowSource<"mission">> = {
    "new-user": { Parameter: 3 },
    daily: { Daily: 1, Parameter: 3 },
    growth: { IsGrowth: 1, Serial: Serial.BidPrice, Parameter: 3 },
    "yes-or-no growth": { IsGrowth: 1, Serial: Serial.Overall, Parameter: 0 },
  };
  // The second and third values are times, not flags; 0 means that the server reported none.
  type Report = [count: number, finished: number, claimed: number];

  // The expected count differs from the reported one where _Judge corrects it: a finished new-user
  // mission goes from 0 to 3, a daily one without a finish time today drops from 3 to 0, and a
  // yes-or-no one is cut from 5 to 1.
  it.each<[string, string, Report[], ETaskState, number]>([
    [
      "new-user",
      "stays open until the server reports a finish time, whatever its count",
      [[5, 0, 0]],
      NotFinish,
      5,
    ],
    [
      "new-user",
      "can be claimed once the server reports a finish time",
      [[0, YESTERDAY, 0]],
      GetBonus,
      3,
    ],
    [
      "new-user",
      "stays claimed, whatever a later report says",
      [
        [0, 0, YESTERDAY],
        [0, 0, 0],
      ],
      Finish,
      3,
    ],
    ["daily", "is open while its count is below the goal", [[2, TODAY, 0]], NotFinish, 2],
    [
      "daily",
      "can be claimed again the day after the last claim",
      [[3, TODAY, YESTERDAY]],
      GetBonus,
      3,
    ],
    ["daily", "stays claimed for the rest of the day", [[3, TODAY, TODAY]], Finish, 3],
    [
      "daily",
      "starts over when its last report is from the day before",
      [
        [3, TODAY, TODAY],
        [3, YESTERDAY, YESTERDAY],
      ],
      NotFinish,
      0,
    ],
    [
      "daily",
      "is open with a count of 0 if the server reports no finish time",
      [[3, 0, 0]],
      NotFinish,
      0,
    ],
    ["growth", "can be claimed once its count reaches the goal", [[4, 0, 0]], GetBonus, 4],
    ["growth", "counts as claimed once the server reports a claim", [[4, 0, TODAY]], Finish, 4],
    [
      "growth",
      "is open again if the server later reports less progress and no claim",
      [
        [4, 0, TODAY],
        [1, 0, 0],
      ],
      NotFinish,
      1,
    ],
    [
      "yes-or-no growth",
      "can be claimed once the server reports any progress",
      [[5, 0, 0]],
      GetBonus,
      1,
    ],
  ])("a %s mission %s", (kind, _, reports, state, count) => {
    const mission = start({ mission: [{ Id: 40, ...KINDS[kind] }] }).GetTaskDataByTypeAndId(40);
    for (const [FinishCount, FinishTime, GetBonusTime] of reports) {
      // No table row has the id 99, so each update also has to cope with a record of an unknown
      // mission.
      update({ MissionArray: [{ Id: 40, FinishCount, FinishTime, GetBonusTime }, done(99)] });
    }
    expect(mission).toMatchObject({ state, curr_count: count });
  });

  it("of the day start over the next day, even if the server lists only those begun since", () => {
    const tasks = start({ mission: [{ Id: 40, Daily: 1 }] }, { MissionArray: [claimed(40)] });
    // The same object is read after both updates, so the test relies on missions being changed in
    // place rather than replaced.
    const [mission] = tasks.array_all_mission_task.values();
    const states = [0, DAY].map((later) => {
      g_game.SetServerTime(TODAY + later);
      // The report is empty, so on the second pass only the moved clock can turn Finish with a
      // count of 1 into NotFinish with 0.
      update({});
      return [mission.state, mission.curr_count];
    });
    expect(states).toEqual([
      [Finish, 1],
      [NotFinish, 0],
    ]);
  });

  it("announce changes of their state, but not at the login", () => {
    const tasks = start({ mission: [{ Id: 1 }] });
    // Recording starts after the first load, so the events of that load aren't among those
    // expected below.
    const heard = recordEvents("TaskStateChange", "TaskRefresh");
    tasks.InitFromMessage(new MissionAndAchv({ MissionArray: [done(1)] }));
    update({ MissionArray: [done(1)] });
    update({ MissionArray: [claimed(1)] });
    // The load makes the mission claimable without announcing it, the repeated record changes
    // nothing, and the claim sends TaskStateChange before its refresh. Each of the three calls
    // ends with a TaskRefresh.
    expect(heard.flat()).toEqual(["TaskRefresh", "TaskRefresh", "TaskStateChange", "TaskRefresh"]);
  });
});

describe("the list of missions", () => {
  // The mission under test has the id 2 unless its row sets another, and mission 1 is there for
  // Front to point to. A Front of 77 finds no task, which doesn't count as claimed. The claimable
  // friendly is listed because SpecialInspection accepts that state before it asks whether a date
  // is free.
  it.each<[string, RowSource<"mission">, Records["MissionArray"], boolean]>([
    ["shows a mission that is done but not claimed", {}, [done(2)], true],
    ["leaves out a claimed mission", {}, [claimed(2)], false],
    ["leaves out a mission that the data tables always hide", { Show: 0 }, [done(2)], false],
    ["leaves out a mission that the data tables hide until it is done", { Show: 2 }, [], false],
    ["shows a mission that the data tables hid until it was done", { Show: 2 }, [done(2)], true],
    ["leaves out a mission while the one before it is unclaimed", { Front: 1 }, [done(1)], false],
    ["shows a mission once the one before it is claimed", { Front: 1 }, [claimed(1)], true],
    ["leaves out a mission if the one before it does not exist", { Front: 77 }, [], false],
    [
      "leaves out the mission for a new logo if the club was founded too long ago",
      { Id: EQuest.ChangeLogo },
      [],
      false,
    ],
    ["leaves out the mission for a friendly if no date is free", { Id: 26, Daily: 1 }, [], false],
    [
      "shows the mission for a friendly if its reward can be claimed",
      { Id: 26, Daily: 1 },
      [done(26)],
      true,
    ],
    ["leaves out the mission for scouting if no draft is coming", { Id: 15, Daily: 1 }, [], false],
  ])("%s", (_, row, MissionArray, expected) => {
    const tables = { mission: [{ Id: 1 }, { Id: 2, ...row }], parameter: [{ Id: 990, Value: 1 }] };
    // The lookup has to follow the row's own id, since SpecialInspection recognises the special
    // missions by it.
    const mission = start(tables, { MissionArray }).GetTaskDataByTypeAndId(row.Id ?? 2);
    expect(mission?.IsShow()).toBe(expected);
  });
});

it("a season target or an achievement is not mistaken for the mission with the same id", () => {
  const row = [{ Id: EQuest.EnterForum }];
  const tasks = start({ mission: row, mission_season: row, mission_achievement: row });
  const { Mission, Season, Achievement } = ETaskDataType;
  const all = [Mission, Season, Achievement].map((type) => tasks.GetTaskDataByTypeAndId(9, type));
  // Only missions check whether the forum is enabled, so the other two stay listed despite having
  // the same id.
  expect(all.map((task) => task?.IsShow())).toEqual([false, true, true]);

  const heard = recordEvents("TaskClose", "GuidTaskStart");
  // EnterForum is a guided mission, so it closes the task screen and starts its guide. GotoFinish
  // does nothing for the other two.
  for (const task of all) task?.GotoFinish();
  expect(heard).toEqual([["TaskClose"], ["GuidTaskStart", 9]]);
});

// The failing strength of 57.299 would round to 57.3, so the check must compare the unrounded
// value.
it.each([
  [57.3, "reaches", true],
  [57.299, "misses", false],
])("a squad's strength of %f %s a growth mission's goal of 57.3", (strength, _, reached) => {
  // The goal is stored in hundredths: 5730 stands for 57.3, both in the check and in the name
  // shown.
  const row = { ...growth(40, Serial.Overall), Parameter1: 5730, Name: "task_growthOverall_name" };
  const [mission] = start({ mission: [row] }).GetGrowthTaskArrayByGroupSerial(Serial.Overall);
  // Replaced after the mission was built, so the strength has to be read when the condition is
  // checked.
  g_game.mgr_roster.GetTeamOverall = () => strength;
  expect(mission.IsFinishConditionReachingStandard()).toBe(reached);
  expect(mission.GetName()).toMatch(/57\.3$/);
});

it("a mission shows blanks for a challenge and a reward that the data tables lack", () => {
  const row = { ...growth(40, Serial.Checkpoints), Parameter1: 5, BonusId: 5 };
  const mission = start({
    mission: [{ ...row, Explain: "task_growthCheckpoints_explain" }],
  }).GetTaskDataByTypeAndId(40);
  // Rejects both a missing value printed as a word and a placeholder left unfilled.
  expect(mission?.GetExplain()).not.toMatch(/undefined|\{/);
  expect([mission?.GetStrAward(), mission?.GetAwardParam()]).toEqual(["", undefined]);
});

it("a season target's reward is multiplied by the rates of the club's league", () => {
  const tasks = start({
    mission_season: [{ Id: 1, MoneyBase: 3, SkillBase: 2 }],
    ranking_award: [{ Id: 2, RankingMoney: 1000, RankingDiamond: 5, RankingSkill: 40 }],
  });
  const award = tasks.array_all_season_task.get(1)?.GetAwardParam();
  // The rates come from the row whose id is the league level 2 set by start: 3 × 1000 gold and 2 ×
  // 40 skill money. The row has no DiamondBase, so the rate of 5 yields 0.
  expect(award).toMatchObject({ gold: 3000, diamond: 0, skill_money: 80 });
});

it("an achievement never falls back to an earlier tier, and its last tier stays listed", () => {
  const rows = [50, 100, 200].map((Parameter, index) => ({ Id: index + 1, Group: 7, Parameter }));
  const tasks = start({ mission_achievement: rows });
  const tiers = [...tasks.array_all_achievement_task.values()];
  const after = (FinishCount: number, ObjN32Array: number[]) => {
    // The record's id is that of the group, 7, while ObjN32Array holds the ids of the tiers
    // already claimed.
    update({ AchievementArray: [{ Id: 7, FinishCount, ObjN32Array }] });
    const shown = ids(tasks.GetTaskDataArrayByTaskType(ETaskType.Achievement, true));
    return [tiers.map((tier) => tier.state), shown];
  };
  // A count of 120 reaches the goal of 100 but not 200. Tier 3 could be listed too, yet the list
  // holds one tier of the group.
  expect(after(120, [1])).toEqual([[Finish, GetBonus, NotFinish], [2]]);
  // By itself this report would reopen all three tiers; UpdateData keeps the higher of the old and
  // the new state.
  expect(after(10, [])).toEqual([[Finish, GetBonus, NotFinish], [2]]);
  // With everything claimed, only tier 3 remains, because IsShow makes an exception for the last
  // of a group.
  expect(after(200, [1, 2, 3])).toEqual([[Finish, Finish, Finish], [3]]);
  expect(tiers.map((tier) => tier.GetRankInGroup())).toEqual([1, 2, 3]);
});

it("the missions tab lists only two new-user and two growth missions at a time", () => {
  const tasks = start(
    {
      mission: [
        ...[5, 3, 9].map((Num, index) => ({ Id: index + 1, Num })),
        ...[11, 13].map((Id) => ({ Id, Daily: 1 })),
        ...[growth(40, Serial.BidPrice), growth(41, Serial.BidPrice)],
        ...[growth(42, Serial.GetPlayer), growth(43, Serial.Overall)],
        growth(44, 9 as Serial),
      ],
      mission_season: [51, 52].map((Id) => ({ Id, Group: 1 })),
      mission_achievement: [{ Id: 61, Group: 1 }],
    },
    {
      MissionArray: [1, 2, 3, 13, 41, 43].map(done),
      SeasonTargetArray: [{ Id: 52, FinishCount: 1 }],
      AchievementArray: [{ Id: 1, FinishCount: 1 }],
    },
  );
  // By Num, missions 2 and 1 come before 3, which exceeds the limit of two. Each growth series
  // offers its first mission, so 40 hides 41 although 41 is claimable. Claimable missions go
  // first, which puts 43 before 40, 13 before 11 and 52 before 51.
  expect(tasks.GetShowMissionList().map(ids)).toEqual([
    [2, 1, 43, 40],
    [13, 11],
    [52, 51],
  ]);
  // Target 52 is claimable but absent, as season targets aren't part of this list, whereas
  // achievement 61 is.
  expect(ids(tasks.GetReceivableTasksArray())).toEqual([2, 1, 43, 13, 61]);
  // The claimable tasks are followed by the two growth missions of the tab, so 43 appears twice.
  expect(ids(tasks.GetTipTaskArray())).toEqual([2, 1, 43, 13, 61, 43, 40]);
  expect(ids(tasks.GetTipTaskArray(1))).toEqual([2]);
  // Here a series isn't reduced to its first mission, so 41 appears beside 40. Claimable missions
  // still lead, and each half is sorted by Num.
  expect(ids(tasks.GetTaskDataArrayByTaskType(ETaskType.Growth, false, 0))).toEqual([
    41, 43, 40, 42,
  ]);
});
