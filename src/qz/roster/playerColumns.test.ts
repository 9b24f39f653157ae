/*
 * Checks how a season's totals become cell texts, going through a real summary message and the
 * exported columns. Each case gives `cells` a number of games, the totals and the endings of some
 * column keys, and gets the texts back in the order of those endings.
 */
import { expect, it } from "vitest";
import { startGame, TR } from "../../../tests/harness";
import { PlayerSummary } from "../../proto/msgprotoclass_qz";
import { CPlayerData } from "../data/players/CPlayerData";
import { CPlayerSummary } from "../data/players/CPlayerSummary";
import { EBoxScoreType as Stat } from "../QGameEnum";
import { _arr_own_item } from "./playerColumns";

function cells(games: number, totals: Partial<Record<Stat, number>>, ...keys: string[]) {
  // A statistic that a case leaves out counts as 0.
  const ScoresArray = Array.from({ length: 22 }, (_, stat: Stat) => String(totals[stat] ?? 0));
  const summary = new CPlayerSummary();
  summary.InitFromMessage(new PlayerSummary({ PlayTimes: games, BoxScorePlayer: { ScoresArray } }));
  // The first match wins: "_field_goal" also ends the three-point key, but the column for all
  // field goals comes earlier in the list.
  return keys.map((key) =>
    _arr_own_item.find((it) => it.key.endsWith(key))?.GetData(new CPlayerData(), summary),
  );
}

it("the roster's columns show a player's season figures per game, and blanks before his first game", async () => {
  await startGame();
  const shots = { [Stat.FGM]: 2, [Stat.FGA]: 3, [Stat.FTM]: 4, [Stat.FTA]: 4 };
  expect(cells(2, shots, "_field_goal", "3point_field_goal", "free_throw")).toEqual([
    "66.7%",
    "0.0%",
    "100%",
  ]);
  // The total of 1 + 4 rebounds over 2 games is 2.5.
  expect(cells(2, { [Stat.OREB]: 1, [Stat.DREB]: 4 }, "total_rebound")).toEqual(["2.5"]);
  expect(
    [5, 0, -5].flatMap((margin) => cells(2, { [Stat.PosAndNegValue]: margin }, "+/-")),
  ).toEqual(["+2.5", "0.0", "-2.5"]);
  const blank = TR("common_blank");
  expect(cells(0, {}, "game_played", "minute", "free_throw", "+/-")).toEqual([
    "0",
    blank,
    blank,
    blank,
  ]);
});
