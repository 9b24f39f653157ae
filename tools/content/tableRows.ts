/*
 * Turns the table files into complete, checked rows. `collectRows` passes each written row through
 * `completeRow`, which starts from the defaults of the row class, and then stores it by id in a
 * map shared by all files. The first fault ends the run with a `ContentError` that names file,
 * table and row.
 */
import type { Tables } from "../../content/tables/lib/tables";
import { type RowOf, rowClassOf, TABLE_NAMES, type TableName } from "../../src/zdb/catalogue";
import type { ZdbRecord } from "../../src/zdb/ZdbData";
import { ContentError, loadSources, type Source } from "./sources";

export type AllRows = { readonly [Name in TableName]: readonly Readonly<RowOf<Name>>[] };

export async function loadRows(): Promise<AllRows> {
  return collectRows(await loadSources<Tables>("content/tables"));
}

/** Complete rows of every table. Throws on whatever a table file could not hold. */
export function collectRows(sources: readonly Source<Tables>[]): AllRows {
  // Every table gets a map up front, so one without rows still appears in the result and a failed
  // lookup means an unknown name.
  const byTable = new Map(TABLE_NAMES.map((name) => [name, new Map<unknown, ZdbRecord>()]));
  for (const { file, value: source } of sources) {
    for (const name of Object.keys(source) as TableName[]) {
      const rows = byTable.get(name);
      if (!rows) throw new ContentError(file, `there is no table named ${name}`);
      for (const [index, written] of (source[name] ?? []).entries()) {
        const fault = (problem: string) =>
          new ContentError(file, `${name}, row ${index + 1}: ${problem}`);
        const row = completeRow(name, written, fault);
        // The id is the first field of the row class. `completeRow` only overwrites existing
        // fields, so the order in which a file writes its columns does not matter.
        const [id] = Object.values(row);
        if (rows.has(id)) throw fault(`the id ${id} is taken`);
        rows.set(id, row);
      }
    }
  }
  const entries = [...byTable].map(([name, rows]) => [name, [...rows.values()]]);
  return Object.fromEntries(entries);
}

function completeRow(
  name: TableName,
  written: object,
  fault: (problem: string) => Error,
): ZdbRecord {
  // The defaults fill the columns left out, and also decide which columns exist and which hold
  // text.
  const row: ZdbRecord = { ...new (rowClassOf(name))() };
  const [indexColumn] = Object.keys(row);
  if (!(indexColumn in written)) throw fault(`${indexColumn} is missing`);
  for (const [column, value] of Object.entries(written)) {
    if (!(column in row)) throw fault(`there is no column named ${column}`);
    if (value === undefined) continue;
    const isText = typeof row[column] === "string";
    // `| 0` cuts a value to a signed 32-bit integer: 1.5 becomes 1 and 2 ** 31 becomes -2 ** 31,
    // so neither equals itself afterwards.
    if (isText ? typeof value !== "string" : value !== (value | 0)) {
      const expected = isText ? "text" : "a whole 32-bit number";
      throw fault(`${column} must be ${expected}, not ${value}`);
    }
    row[column] = value;
  }
  return row;
}
