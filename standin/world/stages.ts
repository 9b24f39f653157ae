/*
 * Keeps a club's progress through the chapters, builds the opponent of a stage and judges which
 * stars a match has earned. `opponentSetup` turns table rows into a side that a match can use.
 * `starsEarned` takes the result with the challenger's side first, and asks `isMet` about each of
 * the stage's three conditions. Its mask has the form in which `chapterProgress` stores stars.
 */
import { Condition, STAGES, type Stage } from "../../content/facts/chapters";
import { rowOf } from "../../content/tables/lib/allRows";
import { MATCH_MINUTES, OPPONENT_MINUTES } from "../../src/qz/data/roster/lineup";
import type { CZdbChallengeBonus } from "../../src/zdb/rows";
import { sumLines } from "../match/Scorekeeper";
import { type MatchResult, ON_COURT, type SideSetup } from "../match/types";
import { fieldedLineup } from "./lineups";
import { matchRatings } from "./matches";
import { clubState } from "./state";

/** An established club is half-way through the third chapter. */
const ESTABLISHED_MASKS = [7, 7, 7, 7, 7, 7, 7, 7, 3, 7, 5, 3, 7, 3, 1];

interface Progress {
  /** Star masks by stage id. */
  stars: Record<number, number>;
  lastPlayTime: number;
  /** The number of plays on the day of `lastPlayTime`. */
  plays: number;
  battles: { stageId: number; seed: number; stars: number; isPaid: boolean }[];
}

export const chapterProgress = clubState("chapters", ({ club }): Progress => {
  const masks = club.established ? ESTABLISHED_MASKS : [];
  // A mask belongs to the stage at the same index, so the order of `STAGES` matters. Stages beyond
  // the masks get no entry, and `pastCount` in the missions takes a missing key as not done.
  const stars = Object.fromEntries(masks.map((mask, index) => [STAGES[index].id, mask]));
  return { stars, lastPlayTime: 0, plays: 0, battles: [] };
});

export function opponentSetup({ id, name: [name], look, squad }: Stage): SideSetup {
  const players = squad.map(({ Id }) => {
    const player = rowOf("player", Id);
    return {
      id: String(Id),
      name: player.Name,
      number: player.Number,
      ...matchRatings((name) => player[name]),
      // Not all five have a substitute, so nobody tires.
      freshMinutes: MATCH_MINUTES,
      medals: [],
    };
  });
  const minutes = new Array<number>(ON_COURT).fill(OPPONENT_MINUTES);
  const side = { clubId: String(id), name, logo: look.logo, jersey: look.jersey, players, minutes };
  const { OffensiveId: TacOff, DefensiveId: TacDef } = rowOf("challenge_enemy", id);
  // The stage's own row sets two of the tactics. The rest of the lineup stays as `fieldedLineup`
  // made it.
  const { tactics, ...places } = fieldedLineup(side);
  return { ...side, lineup: { ...places, tactics: { ...tactics, TacOff, TacDef } } };
}

/** The mask of the stars that the home side has earned. There are none without a win. */
export function starsEarned(stage: CZdbChallengeBonus, result: MatchResult): number {
  if (result[0].score <= result[1].score) return 0;
  // The conditions set the bits 1, 2 and 4 in turn, so meeting the first and the third gives 5.
  return [stage.Para1, stage.Para2, stage.Para3].reduce(
    (mask, id, star) => (isMet(id, result) ? mask | (1 << star) : mask),
    0,
  );
}

function isMet(conditionId: number, [own, other]: MatchResult): boolean {
  const condition = rowOf("challenge_require", conditionId);
  const reaches = (line: number[]) => line[condition.AnalysisID1] >= condition.AnalysisData1;
  switch (condition.Achieve) {
    case Condition.WinBy:
      return own.score - other.score >= condition.Number;
    case Condition.ConcedeAtMost:
      return other.score <= condition.Number;
    case Condition.TeamTotal:
      return reaches(sumLines(own.lines));
    case Condition.StarterTotal:
      // `Position` counts from 1, while the lines count from 0.
      return reaches(own.lines[condition.Position - 1]);
    default:
      // Any other kind of condition asks for no more than the win, which `starsEarned` has checked
      // by then.
      return true;
  }
}
