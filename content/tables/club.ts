import { ERemind, EUnionLimitType } from "../../src/qz/QGameEnum";
import { numbered, range, tables } from "./lib/tables";

const AFTER_MISSION = 3;
const Mission = { NameClub: 1, SetTactic: 5, BidForPlayer: 6, FinishTraining: 7 } as const;

const unlocks: [id: number, feature: string, mission: number][] = [
  [9, "Finances", Mission.FinishTraining],
  [10, "League window", Mission.NameClub],
  [11, "Competition centre", Mission.NameClub],
  [12, "Draft", Mission.BidForPlayer],
  [13, "Cycle training", Mission.FinishTraining],
  [14, "Own schedule", Mission.NameClub],
  [15, "Matches on the home screen", Mission.NameClub],
  [16, "Unions", Mission.SetTactic],
];

const REMINDERS = range(ERemind.NewFriend, ERemind.NewTransferMarketTraining);

export default tables({
  unlockfunction: unlocks.map(([ID, Desc, Para1]) => ({
    ID,
    Desc,
    Para1,
    Unlock_condition: AFTER_MISSION,
    Key: "unlock_after_mission",
  })),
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
