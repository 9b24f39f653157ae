/*
 * Builds career, season and summary objects from protocol messages and checks the figures and
 * lists derived from them. Only the career test with honours needs the rules bench, as award ids
 * are looked up in the `league_reward` table. The season and summary tests choose inputs whose
 * sums or averages show which entries were counted.
 */
import { expect, test } from "vitest";
import { startRulesBench } from "../../../../tests/support/rulesBench";
import { TR } from "../../../game/globals";
import { PlayerHistory, PlayerStatInSeason, PlayerSummary } from "../../../proto/msgprotoclass_qz";
import { EBoxScoreType, EMatchType } from "../../QGameEnum";
import { CPlayerHistoryData } from "./CPlayerHistoryData";
import { CPlayerStatInSeason, WHOLE_SEASON } from "./CPlayerStatInSeason";
import { CPlayerSummary } from "./CPlayerSummary";

test("a player's career lists his latest season first, and in each season his honours, then transfers, then his first club", () => {
  // Award 3 is shown both by season and in the summary text, while award 7, with `Display` 2,
  // appears in the summary alone. Award 1, won below, has no row and is left out of both.
  const league_reward = [
    { Id: 3, Display: 1, Key: "common_countdown5", Key1: "third" },
    { Id: 7, Display: 2, Key: "Gift_Para1", Key1: "seventh" },
  ];
  startRulesBench({ tables: { league_reward } });
  const history = new CPlayerHistoryData(
    new PlayerHistory({
      PlayerBornInfo: { SeasonIndex: 3, TeamName: "Pines", LeagueLevel: 2 },
      HonorArray: [
        { SeasonIndex: 3, ObjN32Array: [7, 1] },
        { SeasonIndex: 10, ObjN32Array: [7, 3] },
      ],
      TransferArray: [
        { SeasonIndex: 10, Time: 1, ToTeamName: "Comets" },
        { SeasonIndex: 10, Time: 2, ToTeamName: "Falcons" },
      ],
    }),
  );
  // The transfer with `Time` 2 precedes that with `Time` 1, though the message lists them the
  // other way round. Season 3 keeps its honour entry even though neither 7 nor 1 yields a key.
  expect(history.GetMomentArray()).toMatchObject([
    {
      SeasonIndex: 10,
      ArrMoment: [{ ArrKey: ["third"] }, { TeamName: "Falcons" }, { TeamName: "Comets" }],
    },
    { SeasonIndex: 3, ArrMoment: [{ ArrKey: [] }, { TeamName: "Pines" }] },
  ]);
  // The ids won are 7, 1, 7 and 3. Sorted, 1 gives nothing, 3 gives "1s" and a line break, and 7
  // is counted twice.
  expect(history.GetHonorStr()).toBe(`1s\n${TR("Gift_Para1", 2)}`);
  expect(history.BornInfo.LeagueLv).toBe(2);
  expect(history.FirstMatch.HasHonor()).toBe(false);
});

test("a player's career has no entry for his first club if that is unknown", () => {
  expect(new CPlayerHistoryData(new PlayerHistory()).GetMomentArray()).toEqual([]);
});

test("a player's season totals add up the match types that are shown together", () => {
  const match = (SeasonDay: number, ...ScoresArray: string[]) => ({
    SeasonDay,
    PlayTimes: 1,
    BoxScorePlayer: { ScoresArray },
  });
  // The position in the outer list is the match type minus 1, so the empty lists keep the later
  // types in place.
  const byType = [
    [match(4, "1", "2"), match(1, "9", "9", "9")],
    [],
    [match(2, "10", "20")],
    [],
    [match(3, "100", "200")],
  ];
  const season = new CPlayerStatInSeason();
  season.InitFromMsg(
    new PlayerStatInSeason({
      PlayerStatsArrayArray: byType.map((PlayerStatsArray) => ({ PlayerStatsArray })),
    }),
  );

  // The entry with three columns adds a game but no scores: 1 + 10 + 100 = 111 and 2 + 20 + 200 =
  // 222.
  expect(season.GetSeasonDataByMatchType(WHOLE_SEASON)).toEqual({
    PlayerTimes: 4,
    Scores: [111, 222],
  });
  // Play-offs include the knockout matches: 10 + 100 = 110 and 20 + 200 = 220.
  expect(season.GetSeasonDataByMatchType(EMatchType.PLAY_OFFS)).toEqual({
    PlayerTimes: 2,
    Scores: [110, 220],
  });
  expect(season.GetSeasonDataByMatchType(EMatchType.COUNTRY_CUP_GROUP).PlayerTimes).toBe(0);
  expect(season.DaysDataArray.map((it) => it.SeasonDay)).toEqual([1, 2, 3, 4]);
});

test.each([
  ["3.5 points per game after 2 games", 2, "3.5"],
  ["0.0 points per game if no games are recorded", 0, "0.0"],
])("a player with a total of seven points has an average of %s", (_, PlayTimes, average) => {
  const summary = new CPlayerSummary();
  // The array must reach the index `PTS`, hence the length of `PTS` + 1.
  const ScoresArray = Array<string>(EBoxScoreType.PTS + 1).fill("7");
  summary.InitFromMessage(
    new PlayerSummary({ Id: "5", PlayTimes, BoxScorePlayer: { ScoresArray } }),
  );
  expect(summary.GetBoxScoreAverageByType(EBoxScoreType.PTS)).toBe(average);
  expect(summary.box_score_player.role_id).toBe("5");
});
