/*
 * Checks the shooting rates and the advice before a match. The rates are worked out from averages
 * given as text, with a small object in place of a team, while the advice needs a started game for
 * its texts.
 */
import { expect, it } from "vitest";
import { startGame, TR } from "../../../../tests/harness";
import { EBoxScoreType as Stat } from "../../QGameEnum";
import { COMPARED_STATISTICS, matchUpAdvice } from "./comparison";

it.each([
  ["78.6% if it makes 2.2 of 2.8 shots per game", "2.2", "2.8", "78.6%"],
  ["0% if it takes no shots", "0.0", "0.0", "0%"],
  ["0% if the figures are wrong, with more shots made than taken", "3.0", "2.9", "0%"],
])("a club's shooting rate is shown as %s", (_, made, attempted, rate) => {
  const team = {
    // Any statistic but FGM gets the attempts, which is enough because the first two rows ask just
    // for FGM and FGA.
    GetBoxScoreAverageByType: (stat: Stat) => (stat === Stat.FGM ? made : attempted),
  };
  const texts = COMPARED_STATISTICS.slice(0, 2).map(([, textOf]) => textOf(team));
  expect(texts).toEqual([`${made}/${attempted}`, rate]);
});

it("the advice before a match names the club's greatest strength and weakness, and of two equal ones the later on the chart", async () => {
  await startGame();
  const other = [5, 5, 5, 5, 5, 5];
  const mixed = (best: string, worst: string) => [
    TR("TeamOverview_tip2", TR(`radar_overall_${best}1`)),
    TR("TeamOverview_tip3", TR(`radar_overall_${worst}1`)),
  ];
  // In the last case the leads are 3, -3, 3, -3, 0, 0. The 3 is last at index 2 and the -3 at
  // index 3, which gives Outside_Defense and playmaking.
  const cases: [own: number[], advice: string[]][] = [
    [[6, 7, 6, 6, 6, 6], [TR("TeamOverview_tip4")]],
    [[4, 4, 4, 4, 1, 4], [TR("TeamOverview_tip5")]],
    [other, [TR("TeamOverview_tip6")]],
    [[5, 6, 6, 6, 6, 6], mixed("Inside_Scoring", "rebounding")],
    [[8, 2, 8, 2, 5, 5], mixed("Outside_Defense", "playmaking")],
  ];
  for (const [own, advice] of cases) expect(matchUpAdvice(own, other)).toEqual(advice);
});
