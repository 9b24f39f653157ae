/*
 * Checks the explanations for a training's effect and the announcement of players who gained half
 * a star. The first test feeds factors around the limits in the parameter table and compares the
 * notes that come out, including their order. The second puts a training report into the managers,
 * runs the check and looks at the events it caused. Both depend on the same small parameter table,
 * so a changed value there shifts the expected results.
 */
import { expect, test } from "vitest";
import { recordEvents } from "../../../tests/support/recordEvents";
import { makePlayer, startRulesBench } from "../../../tests/support/rulesBench";
import { TR } from "../../game/globals";
import { EParameter } from "../../parameter_def";
import { TrainingReport } from "../../proto/msgprotoclass_qz";
import { ETrainingReportType } from "../QGameEnum";
import { CheckLevelUpInLastTrainig, GetTrainingProjectEffectDesc } from "./training";

/**
 * Limits chosen so that the rows can sit right beside them: 49 is below a poor limit of 50, a
 * height factor of 101 is above 100, and build factors of 110 and 105 just reach theirs.
 */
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

test.each<
  [
    string,
    { level: number; notes: string } & Partial<
      Record<"Height" | "height" | "BMI" | "bmi" | "age" | "league" | "potential", number>
    >,
  ]
>([
  ["no reason if the effect is average", { level: 3, height: 120, notes: "" }],
  ["no reason for a poor effect if nothing about the player explains it", { level: 2, notes: "" }],
  [
    "potential, league and age as the reasons for a poor effect on an older player close to his potential",
    {
      level: 2,
      potential: 49,
      league: 49,
      age: 49,
      notes: "potential_max league_max age_max",
    },
  ],
  [
    "league and potential as the reasons for a good effect on an ordinary player",
    { level: 4, notes: "league_min potential_min" },
  ],
  [
    "league and age as the reasons for a good effect on a player of a good age",
    { level: 4, age: 101, notes: "league_min age_min" },
  ],
  [
    "height, build and league as the reasons for a very good effect on a tall, heavy player",
    {
      level: 5,
      Height: 201,
      height: 101,
      BMI: 2700,
      bmi: 110,
      notes: "height_max bmi_max league_min",
    },
  ],
  [
    "height, build and league as the reasons for a very good effect on a short, light player",
    {
      level: 5,
      height: 101,
      BMI: 2100,
      bmi: 105,
      notes: "height_min bmi_min league_min",
    },
  ],
])("a training's description gives %s", (_, row) => {
  // League 2 supplies the cap of 65, which the expected notes below are filled with too.
  startRulesBench({ tables: { parameter, league_list: [{ Id: 2, TrainingMax: 65 }] } });
  // The defaults describe an ordinary player: a height of 200 isn't above the tall limit, a BMI of
  // 2400 means 24 and lies between 22 and 26, and factors of 100 are neither poor nor helpful. A
  // row names just what departs from this.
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
  // Empty notes match nothing, which leaves undefined and makes the test expect an empty text.
  const notes = row.notes.match(/\S+/g)?.map((note) => TR(`Training_factor_${note}`, 65));
  // Compared in lower case because the first letter is capitalised in the result; the next check
  // covers that capital and the line break.
  expect(text.toLowerCase()).toBe(notes ? `\n${notes.join(",").trim()}` : "");
  expect(text).toMatch(/^$|^\n[A-Z]/);
});

test("a window presents the player whom training has lifted to the next half star", () => {
  const { mgr_roster, mgr_training, mgr_player_tip } = startRulesBench({ tables: { parameter } });
  const line = (Id: string, OldKeyAttr: number, NewKeyAttr: number) => ({
    Id,
    OldKeyAttr,
    NewKeyAttr,
  });
  // Player 3 stays off the roster although the report mentions him, so his rise must be passed
  // over.
  for (const PlayerId of ["1", "2"]) mgr_roster.AddNewPlayer(makePlayer({}, { PlayerId }));
  // Player 1 gains a single point but crosses a half star. Player 2 gains 499 and stays within the
  // same one.
  mgr_training.UpdateUsuallyTrainingPlayerReport([
    new TrainingReport({
      ReportType: ETrainingReportType.FREE_VIDEO_TRAIN,
      PlayerTrainingReportArray: [
        line("1", 5499, 5500),
        line("2", 5500, 5999),
        line("3", 5499, 5500),
      ],
    }),
  ]);
  // Starts listening after the setup, so that just the events of the check itself are recorded.
  const heard = recordEvents("PlayerGetOpen", "PlayerGetRefresh", "PlayerGetClose");

  CheckLevelUpInLastTrainig();
  mgr_player_tip.ClosePlayerTip();
  // The lengths must match as well, so an announcement of player 2 or 3 would fail the test.
  expect(heard).toMatchObject([["PlayerGetOpen", { id: "1", is_get: false }], ["PlayerGetClose"]]);
});
