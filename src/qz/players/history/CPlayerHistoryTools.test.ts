/*
 * Checks how totals over several games become the texts of the statistics view: averages, shooting
 * percentages, playing time and the blanks for a season without games. Each case builds a small
 * total by hand and compares the finished strings, so changes in rounding show up.
 */
import { beforeEach, expect, it } from "vitest";
import { startRulesBench } from "../../../../tests/support/rulesBench";
import { TR } from "../../../game/globals";
import { EBoxScoreType } from "../../QGameEnum";
import { CPlayerHistoryTools, INIT_DEFAULT_SCORE_KEY } from "./CPlayerHistoryTools";

const { CalcSeasonTime, CalcShowDataValue, CalcShowRateValue } = CPlayerHistoryTools;

function total(PlayerTimes: number, sums: Partial<Record<keyof typeof EBoxScoreType, number>>) {
  // Indexed by statistic and left with holes, so statistics a case does not name count as 0.
  const Scores: number[] = [];
  for (const [name, sum] of Object.entries(sums)) {
    Scores[EBoxScoreType[name as keyof typeof EBoxScoreType]] = sum;
  }
  return { PlayerTimes, Scores };
}

beforeEach(() => {
  startRulesBench();
});

it("a player's season averages are cut to one decimal, without a trailing zero", () => {
  // 38 points in 3 games give 12.66, cut to 12.6. The 36 rebounds give exactly 12, and 2 assists
  // give 0.6.
  const season = total(3, { FramePlayed: 3 * 30 * 90, PTS: 38, OREB: 4, DREB: 32, AST: 2 });
  expect(CalcShowDataValue(season)).toEqual(["12.6", "12", "0.6", "0", "0", "0", "0"]);
  expect(CalcSeasonTime(season)).toBe("01:30");
});

it.each([
  [
    "is worked out from the shown averages, which are rounded down to a tenth",
    3,
    11,
    23,
    "3.6/7.6",
    "47.3",
  ],
  ["is shown without a trailing zero", 10, 29, 100, "2.9/10", "29"],
  ["is 100 per cent if every shot was made", 10, 23, 23, "2.3/2.3", "100"],
  ["is 0 per cent if the shown averages are 0", 20, 1, 1, "0/0", "0"],
])("a player's shooting rate %s", (_, games, FGM, FGA, pair, percent) => {
  // In the first case 11/3 and 23/3 are cut to 3.6 and 7.6, and 36 * 1000 / 76 is cut to 473,
  // shown as 47.3. The unrounded sums would give 47.8.
  const values = CalcShowRateValue(total(games, { FGM, FGA }));
  expect(values.slice(0, 3)).toEqual([String(games), pair, percent]);
});

it("a player's season without games is shown as 0 games and blanks", () => {
  const blank = TR(INIT_DEFAULT_SCORE_KEY);
  const none = total(0, {});
  expect(CalcSeasonTime(none)).toBe(blank);
  expect(CalcShowDataValue(none)).toEqual(Array(7).fill(blank));
  expect(CalcShowRateValue(none)).toEqual(["0", ...Array(6).fill(blank)]);
});
