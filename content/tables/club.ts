/*
 * Fills the tables for a club's trophies, reminders, feature unlocks, gift code bonus and union
 * rules. Many rows take their id straight from a game enum, and some take the member's name as
 * well, for a description or a text key. Renaming such a member therefore changes the table, and
 * for reminders the key of the text too.
 */
import {
  EBonusType,
  EQuest,
  ERemind,
  EUnionLimitType,
  EUnlockCondition,
  EUnlockFunction as Feature,
  ETeamHistoryCupType as Trophy,
} from "../../src/qz/QGameEnum";
import { STAGES } from "../facts/chapters";
import { GIFT_CODE_BONUS } from "../facts/gifts";
import { numbered, range, tables } from "./lib/tables";

/**
 * `Unlock_condition` decides what `Para1` means: the id of a mission here, the id of a stage in
 * `afterStage`. The two must change together.
 */
const afterMission = (Para1: EQuest) => ({
  Para1,
  Unlock_condition: EUnlockCondition.Mission,
  Key: "unlock_after_mission",
});
/**
 * `place` counts from 1 through all of `STAGES`, not within a chapter, so 6 means `STAGES[5]`. A
 * place past the end throws when the tables load.
 */
const afterStage = (place: number) => ({
  Para1: STAGES[place - 1].id,
  Unlock_condition: EUnlockCondition.Stage,
  Key: "unlock_after_stage",
});

/** In the order of the welcome guides, each of which must find its feature open. */
const unlocks = [
  { ID: Feature.CycleTrainingTab, ...afterMission(EQuest.FinishUsualTraining) },
  { ID: Feature.DraftTab, ...afterStage(1) },
  { ID: Feature.League, ...afterStage(1) },
  { ID: Feature.MatchCentre, ...afterStage(1) },
  { ID: Feature.Schedule, ...afterStage(1) },
  { ID: Feature.HomeMatches, ...afterStage(1) },
  { ID: Feature.Finance, ...afterStage(2) },
  { ID: Feature.Union, ...afterStage(6) },
];

/**
 * Every number between these two must belong to `ERemind`, because descriptions and keys look the
 * name up by number. A gap would give the key "reminder_undefined".
 */
const REMINDERS = range(ERemind.NewFriend, ERemind.NewTransferMarketTraining);

/** Each competition's winner and runner-up. */
const trophies = Object.entries({
  league: [Trophy.LeagueRankHistory1, Trophy.LeagueRankHistory2],
  cup: [Trophy.CupRankHistory1, Trophy.CupRankHistory2],
  playoff: [Trophy.PlayoffRankHistory1, Trophy.PlayoffRankHistory2],
  nation: [Trophy.NationCupRankHistory1, Trophy.NationCupRankHistory2],
}).flatMap(([competition, kinds]) =>
  kinds.map((Id, index) => ({ Id, Icon: `trophy_${competition}${index + 1}.png` })),
);

/**
 * `bonus_list` also gets rows from the chapters and from business, so the gift code's id must
 * differ from theirs.
 */
export default tables({
  achievement: trophies,
  unlockfunction: unlocks.map((row) => ({ ...row, Desc: Feature[row.ID] })),
  bonus_list: [
    {
      ID: GIFT_CODE_BONUS,
      Type1: EBonusType.Diamond,
      Number1: 60,
      Type2: EBonusType.SkillMoney,
      Number2: 500,
      Type3: EBonusType.Supporter,
      Number3: 3,
    },
  ],
  newreminder: REMINDERS.map((Id) => ({
    Id,
    Desc: ERemind[Id],
    Order: Id,
    Key: `reminder_${ERemind[Id]}`,
  })),
  union_position: numbered([
    {
      Position_key: "union_position_leader",
      Arrange: 1,
      Approve: 1,
      Invite: 1,
      Kick: 1,
      Post: 1,
      Setting: 1,
    },
    { Position_key: "union_position_deputy", Approve: 1, Invite: 1, Kick: 1, Post: 1 },
    { Position_key: "union_position_member", Invite: 1 },
  ]),
  union_require: [
    { Id: EUnionLimitType.LeagueLevel, IsManual: 1, Key: "union_rule_league" },
    { Id: EUnionLimitType.None, IsManual: 0, Key: "union_rule_open" },
    { Id: EUnionLimitType.OnlyInvite, IsManual: 1, Key: "union_rule_invitation" },
  ],
});
