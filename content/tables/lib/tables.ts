import type { RowOf, TableName } from "../../../src/zdb/catalogue";
import type { Translations } from "../../define";

/** A row as it is written: columns left out are 0 or "". */
export type RowSource<Name extends TableName> = Partial<RowOf<Name>>;

export type Tables = { readonly [Name in TableName]?: readonly RowSource<Name>[] };

/**
 * The default export of a file in `content/tables`. Several files may add rows to one table; their
 * rows follow each other in the order of the file names.
 */
export function tables(rows: Tables): Tables {
  return rows;
}

/** The whole numbers from `first` to `last`. */
export function range(first: number, last: number): number[] {
  return Array.from({ length: last - first + 1 }, (_, index) => first + index);
}

/** Gives rows the ids 1, 2, 3 and so on. */
export function numbered<Row extends object>(rows: readonly Row[]): (Row & { Id: number })[] {
  return rows.map((row, index) => ({ Id: index + 1, ...row }));
}

/** The texts that go with `numbered` rows: `prefix` 1, `prefix` 2 and so on. */
export function numberedTexts(prefix: string, list: readonly Translations[]) {
  return Object.fromEntries(list.map((text, index) => [`${prefix}${index + 1}`, text]));
}
