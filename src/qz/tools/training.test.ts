import { expect, test } from "vitest";
import { makePlayer, startRulesBench } from "../../../tests/support/rulesBench";
import { TR } from "../../game/globals";
import { EParameter } from "../../parameter_def";
import { CheckLevelUpInLastTrainig, GetTrainingProjectEffectDesc } from "./training";

const parameter = [
  [EParameter.PoorPotentialFactor, 50],
  [EParameter.PoorLeagueFactor, 50],
  [EParameter.PoorAgeFactor, 50],
  [EParameter.GoodHeightFactor, 100],
  [EParameter.HeavyBuildFactor, 110],
  [EParameter.LightBuildFactor, 105],
  [EParameter.TallHeight, 200],
  [EParameter.HeavyBmi, 26],
  [EParameter.LightBmi, 22],
  [EParameter.StarWidth, 10],
].map(([Id, Value]) => ({ Id, Value }));

test.each([
  { level: 3, height: 120, notes: "" },
  { level: 2, notes: "" },
  { level: 2, potential: 49, league: 49, age: 49, notes: "potential_max league_max age_max" },
  { level: 4, notes: "league_min potential_min" },
  { level: 4, age: 101, notes: "league_min age_min" },
  {
    level: 5,
    Height: 201,
    height: 101,
    BMI: 2700,
    bmi: 110,
    notes: "height_max bmi_max league_min",
  },
  { level: 5, height: 101, BMI: 2100, bmi: 105, notes: "height_min bmi_min league_min" },
])("effect level $level is explained by [$notes]", (row) => {
  startRulesBench({ tables: { parameter, league_list: [{ Id: 2, TrainingMax: 65 }] } });
  const {
    Height = 200,
    BMI = 2400,
    height = 100,
    bmi = 100,
    age = 100,
    league = 100,
    potential = 100,
  } = row;
  const text = GetTrainingProjectEffectDesc(
    { Age: 20, BMI, Height },
    row.level,
    height,
    bmi,
    age,
    league,
    potential,
    2,
  );
  const notes =
    row.notes && `\n${row.notes.split(" ").map((note) => TR(`Training_factor_${note}`, 65))}`;
  expect(text).toBe(notes);
});

test("a player is announced when training lifts him over a half star", () => {
  const report = (id: string, before: number, after: number, valid = true) => ({
    GetPlayerId: () => id,
    GetOldKeyAttr: () => before,
    GetNewKeyAttr: () => after,
    IsValid: () => valid,
  });
  const reports = [
    report("1", 54, 55),
    report("2", 55, 59),
    report("3", 54, 55, false),
    report("sold", 54, 55),
  ];
  const announced: string[] = [];
  startRulesBench({
    tables: { parameter },
    club: {
      mgr_training: { GetTblUsuallyTrainingPlayerReport: () => reports },
      mgr_roster: {
        FindPlayerData: (PlayerId) =>
          PlayerId === "sold" ? undefined : makePlayer({}, { PlayerId }),
      },
      mgr_player_tip: { SendPlayerInfo: (player) => announced.push(player.playerId) },
    },
  });
  CheckLevelUpInLastTrainig();
  expect(announced).toEqual(["1"]);
});
