/*
 * Checks which missions one player's line earns, with values at the goals and just below them.
 */
import { expect, it } from "vitest";
import { EBoxScoreType, EQuest } from "../../QGameEnum";
import { featsOf } from "./LeagueFeats";

type Line = Partial<Record<keyof typeof EBoxScoreType, number>>;

it.each<[string, Line, (keyof typeof EQuest)[]]>([
  [
    "a triple-double with 12 points, 11 rebounds and 10 assists",
    { PTS: 12, OREB: 5, DREB: 6, AST: 10 },
    ["ReachThreeDouble"],
  ],
  [
    "the feat of ten turnovers, which don't help towards a triple-double",
    { PTS: 10, DREB: 10, AST: 9, TOV: 10 },
    ["ReachTOV10"],
  ],
  [
    "the feats of 50 points, 10 steals, 10 blocks and a triple-double",
    { PTS: 50, STL: 10, BLK: 10 },
    ["ReachPTS50", "ReachSTL10", "ReachBLK10", "ReachThreeDouble"],
  ],
  [
    "the feats of 30 rebounds and 20 assists",
    { OREB: 12, DREB: 18, AST: 20 },
    ["ReachREB30", "ReachAST20"],
  ],
  ["the feat of 30 missed shots", { FGA: 30, FGM: 0 }, ["ReachMiss30"]],
  ["no feat for 49 points and 29 missed shots", { FGA: 30, FGM: 1, PTS: 49 }, []],
])("a player achieves %s", (_, line, feats) => {
  // The cases name their columns for readability, while featsOf looks values up by enum value, so
  // each name is translated here.
  const columns = Object.entries(line).map(
    ([name, value]) => [EBoxScoreType[name as keyof Line], value] as const,
  );
  // The comparison is sensitive to order, so each case lists its feats in the order in which
  // featsOf holds its goals.
  expect(featsOf(new Map(columns)).map((quest) => EQuest[quest])).toEqual(feats);
});
