/*
 * Feeds single box score lines to featsOf and compares the names of the feats, including their
 * order.
 */
import { expect, it } from "vitest";
import { EBoxScoreType, EQuest } from "../../QGameEnum";
import { featsOf } from "./LeagueFeats";

type Line = Partial<Record<keyof typeof EBoxScoreType, number>>;

// Turnovers don't count towards a triple-double, and both kinds of rebounds form one figure: 12 +
// 18 gives 30, which with 20 assists makes only two doubles.
it.each<[Line, (keyof typeof EQuest)[]]>([
  [{ PTS: 12, OREB: 5, DREB: 6, AST: 10 }, ["ReachThreeDouble"]],
  [{ PTS: 10, DREB: 10, AST: 9, TOV: 10 }, ["ReachTOV10"]],
  [{ PTS: 50, STL: 10, BLK: 10 }, ["ReachPTS50", "ReachSTL10", "ReachBLK10", "ReachThreeDouble"]],
  [{ OREB: 12, DREB: 18, AST: 20 }, ["ReachREB30", "ReachAST20"]],
  [{ FGA: 30, FGM: 0 }, ["ReachMiss30"]],
  [{ FGA: 30, FGM: 1, PTS: 49 }, []],
])("a box score of %o earns the feats %o", (line, feats) => {
  const columns = Object.entries(line).map(
    ([name, value]) => [EBoxScoreType[name as keyof Line], value] as const,
  );
  expect(featsOf(new Map(columns)).map((quest) => EQuest[quest])).toEqual(feats);
});
