/*
 * Tracks missions, season targets and achievements, and pays their rewards once each. Missions
 * have stored records that client reports advance, whereas the other two compare a count from
 * league results with the Parameter of a table row. For those, only the ids of claimed rows are
 * stored, and every reward passes through claim before anything is granted. The login and OpenTask
 * replies are built by the same function.
 */
import { allRows, findRow, rowOf } from "../../content/tables/lib/allRows";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EBonusType } from "../../src/qz/QGameEnum";
import type { CZdbMissionSeason } from "../../src/zdb/rows";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { seasonsOf } from "../history/seasons";
import { currency } from "../messages/clubs";
import { leagueResults, leagueResultsAmong, measure } from "../world/measures";
import { advanceMission, isDone, isForTalents, missionOf } from "../world/missions";
import { grant, grantBonus, NOTHING_TO_CLAIM } from "../world/rewards";
import { type ClubMoment, clubState } from "../world/state";

/**
 * The columns that targets and achievements have in common, so that reached and claim can work on
 * either table. Group selects what is measured and Parameter is the count needed.
 */
interface GoalRow {
  Id: number;
  Group: number;
  Parameter: number;
}

/**
 * Both counts use the same measure and differ in the results they cover: this one takes the
 * current league results, the next one those of all the seasons in the club's history.
 */
const seasonCount = (at: ClubMoment, group: number) => measure(at, group, leagueResults(at));
/**
 * Each season brings its own clubId, so its results are picked out for the id that the club had in
 * that season.
 */
const allTimeCount = (at: ClubMoment, group: number) =>
  measure(
    at,
    group,
    seasonsOf(at).flatMap(({ matches, clubId }) => leagueResultsAmong(matches, clubId)),
  );

/** The ids of claimed rows. An established club has claimed all that it had reached. */
const claimed = clubState("goals", (at) => {
  // For an established club with a count of 12, a row needing 10 starts as claimed and a row
  // needing 20 stays open. A club that is not established starts with no claimed rows.
  const reached = (rows: readonly GoalRow[], count: typeof seasonCount) =>
    rows.filter((row) => at.club.established && count(at, row.Group) >= row.Parameter);
  return {
    targets: reached(allRows.mission_season, seasonCount).map((row) => row.Id),
    achievements: reached(allRows.mission_achievement, allTimeCount).map((row) => row.Id),
  };
});

/**
 * Missions count what the client reports. Targets and achievements are worked out from the world.
 */
export const missions: Feature = {
  login: allTasks,

  commands: {
    [Command.OpenTask]: (_, at) => allTasks(at),

    [Command.FinishMission]: ({ Id, FinishCount }, at) => {
      // An unknown id is refused as a server failure here, but as nothing to claim when an award
      // is asked for.
      const row = findRow("mission", Id) ?? refuse(SERVER_FAILURE, "no such mission");
      // Talents are counted when they join, so this report adds nothing.
      const record = isForTalents(row) ? missionOf(at, row) : advanceMission(at, row, FinishCount);
      return { Mission: record };
    },

    [Command.GetMissionAward]: ({ Id }, at) => {
      const row = findRow("mission", Id) ?? refuse(NOTHING_TO_CLAIM);
      const record = missionOf(at, row);
      // GetBonusTime is 0 until the award is paid and then holds the time of payment, so a value
      // above 0 blocks a second claim.
      if (!isDone(record, row) || record.GetBonusTime > 0) refuse(NOTHING_TO_CLAIM);
      grantBonus(at, row.BonusId);
      record.GetBonusTime = at.now;
      return { Mission: record, ...currency(at.club) };
    },

    [Command.GetSeasonAward]: ({ Id }, at) => {
      const { club } = at;
      const row = findRow("mission_season", Id) ?? refuse(NOTHING_TO_CLAIM);
      // The claim comes before the grants: it refuses a target that is not reached or already
      // claimed, and nothing has been paid by then.
      claim(row, seasonCount(at, row.Group), claimed(at).targets);
      // The amounts in the target's row are bases, multiplied by the rates of the club's league
      // level. A MoneyBase of 100 with a RankingMoney of 3 pays 300 gold.
      const rates = rowOf("ranking_award", club.leagueLevel);
      grant(at, EBonusType.Gold, row.MoneyBase * rates.RankingMoney);
      grant(at, EBonusType.Diamond, row.DiamondBase * rates.RankingDiamond);
      grant(at, EBonusType.SkillMoney, row.SkillBase * rates.RankingSkill);
      return { SeasonTarget: target(at, row), ...currency(club), SkillMoney: club.skillMoney };
    },

    [Command.GetAchievementAward]: ({ Id, Group }, at) => {
      const row = findRow("mission_achievement", Id);
      // The group sent by the client must match the row, since it decides what is counted. An
      // unknown id leaves row undefined and is refused by the same test.
      if (row?.Group !== Group) refuse(NOTHING_TO_CLAIM);
      claim(row, allTimeCount(at, Group), claimed(at).achievements);
      grant(at, EBonusType.Gold, row.Money);
      grant(at, EBonusType.Diamond, row.Diamond);
      return { Achievement: achievement(at, Group), ...currency(at.club) };
    },
  },
};

/**
 * Checks and records in one step. The id is pushed into the array held in the club's state, so
 * callers must pass that array itself and not a copy.
 */
function claim(row: GoalRow, count: number, claimedIds: number[]): void {
  if (count < row.Parameter || claimedIds.includes(row.Id)) refuse(NOTHING_TO_CLAIM);
  claimedIds.push(row.Id);
}

/** Leaves out the missions and targets without any progress. */
function allTasks(at: ClubMoment) {
  // Several achievement rows share a group, and the set keeps each group once, so the client gets
  // one entry per group and not one per row.
  const groups = new Set(allRows.mission_achievement.map((row) => row.Group));
  const hasBegun = ({ FinishCount }: { FinishCount: number }) => FinishCount > 0;
  return {
    MissionAndAchv: {
      MissionArray: allRows.mission.map((row) => missionOf(at, row)).filter(hasBegun),
      SeasonTargetArray: allRows.mission_season.map((row) => target(at, row)).filter(hasBegun),
      AchievementArray: [...groups].map((group) => achievement(at, group)),
    },
  };
}

/**
 * Only the ids of claimed targets are stored, not the times. A claimed target therefore reports
 * the current time, and 0 means that it is still open.
 */
function target(at: ClubMoment, { Id, Group }: Readonly<CZdbMissionSeason>) {
  return {
    Id,
    FinishCount: seasonCount(at, Group),
    GetBonusTime: claimed(at).targets.includes(Id) ? at.now : 0,
    SeasonId: at.world.season.id,
    LeagueLevel: at.club.leagueLevel,
  };
}

/**
 * Describes a whole group: Id is the group's number, and ObjN32Array lists the claimed rows in it.
 * Groups without progress are included, unlike missions and targets.
 */
function achievement(at: ClubMoment, group: number) {
  const isOfGroup = (id: number) => rowOf("mission_achievement", id).Group === group;
  return {
    Id: group,
    FinishCount: allTimeCount(at, group),
    ObjN32Array: claimed(at).achievements.filter(isOfGroup),
  };
}
