import { g_game, TR, TRArray } from "../../../game/globals";
import { columnNumbers } from "../../../zdb/ZdbData";

const STATISTICS = 5;

type KeyField = "Type" | "Position" | "AnalysisID" | "AnalysisUnit";

/**
 * The columns of a condition that its text may quote, in the order of the text's arguments. If a
 * column's values stand for words, it is paired with the column of `require_key` that lists them.
 */
const COLUMNS = [
  ["Type", "Type"] as const,
  ["Position", "Position"] as const,
  ["Number", undefined] as const,
  ...columnNumbers(STATISTICS).flatMap((n) => [
    [`AnalysisData${n}`, undefined] as const,
    [`AnalysisID${n}`, "AnalysisID"] as const,
    [`AnalysisUnit${n}`, "AnalysisUnit"] as const,
  ]),
];

/** The condition for a star, in words; empty if the tables lack it. */
export function conditionText(conditionId: number): string {
  if (conditionId === 0) return TR("pve_require0");
  const condition = g_game.zdb.challenge_require.GetData(conditionId);
  const wording = condition && g_game.zdb.require_type.GetData(condition.Achieve);
  if (!condition || !wording) return "";
  const quoted = COLUMNS.filter(([column]) => wording[column] === 1);
  return TRArray(
    wording.Achieve,
    quoted.map(([column, field]) => valueText(condition[column], field)),
  );
}

function valueText(value: number, field: KeyField | undefined): string {
  if (value === 0) return "";
  if (!field) return String(value);
  const word = g_game.zdb.require_key.rows.find((row) => row[field] === value);
  return word ? TR(word.IDKey) : "";
}
