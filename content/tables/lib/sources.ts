/*
 * Imports the modules in `content/tables` and merges their rows into one list for each table.
 * `loadTableSources` gives a map from file name to default export, and `collectRows` walks that
 * map, has `completeRow` fill in and check each written row, and refuses an id that a table
 * already has. The file name travels along so that an error can point to the row at fault.
 */
import { readdirSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";
import { type RowOf, rowClassOf, TABLE_NAMES, type TableName } from "../../../src/zdb/catalogue";
import type { ZdbRecord } from "../../../src/zdb/ZdbData";
import type { Tables } from "./tables";

/** The default exports of `content/tables`, by the file name that errors should quote. */
export type TableSources = ReadonlyMap<string, Tables>;
export type AllRows = { readonly [Name in TableName]: readonly Readonly<RowOf<Name>>[] };

export async function loadTableSources(): Promise<TableSources> {
  const folder = join(dirname(fileURLToPath(import.meta.url)), "..");
  // The folder is not searched recursively, so the helpers in `lib` are left out, and the
  // lookbehind drops `.test.ts` files.
  const names = readdirSync(folder).filter((name) => /(?<!\.test)\.ts$/.test(name));
  const sources = new Map<string, Tables>();
  // Rows keep the order in which files are visited, so sorting the names makes the result
  // independent of the file system.
  for (const name of names.sort()) {
    const { href } = pathToFileURL(join(folder, name));
    const source: { default?: Tables } = await import(/* @vite-ignore */ href);
    if (!source.default) throw new Error(`content/tables/${name}: there is no default export`);
    sources.set(`content/tables/${name}`, source.default);
  }
  return sources;
}

/** Complete rows of every table. Throws on whatever a table file could not hold. */
export function collectRows(sources: TableSources): AllRows {
  // Starting from all table names gives a table without rows an empty list instead of no entry.
  const byTable = new Map(TABLE_NAMES.map((name) => [name, new Map<unknown, ZdbRecord>()]));
  for (const [file, source] of sources) {
    for (const name of Object.keys(source) as TableName[]) {
      const rows = byTable.get(name);
      if (!rows) throw new Error(`${file}: there is no table named ${name}`);
      for (const [index, written] of (source[name] ?? []).entries()) {
        const place = `${file}: ${name}, row ${index + 1}`;
        const row = completeRow(name, written, place);
        // The id column is spelled differently from table to table, so the first column of the row
        // class counts as the id.
        const [id] = Object.values(row);
        if (rows.has(id)) throw new Error(`${place}: the id ${id} is taken`);
        rows.set(id, row);
      }
    }
  }
  const entries = [...byTable].map(([name, rows]) => [name, [...rows.values()]]);
  return Object.fromEntries(entries);
}

function completeRow(name: TableName, written: object, place: string): ZdbRecord {
  // A new instance supplies the default of each column, and the type of that default decides what
  // may be written there.
  const row: ZdbRecord = { ...new (rowClassOf(name))() };
  const [indexColumn] = Object.keys(row);
  if (!(indexColumn in written)) throw new Error(`${place}: ${indexColumn} is missing`);
  for (const [column, value] of Object.entries(written)) {
    if (!(column in row)) throw new Error(`${place}: there is no column named ${column}`);
    // An explicit `undefined` counts as a column left out, so callers may pass on a lookup that
    // found nothing.
    if (value === undefined) continue;
    const isText = typeof row[column] === "string";
    // `value | 0` cuts to a signed 32-bit integer, so 1.5 becomes 1 and 2 ** 31 becomes negative.
    // Both differ from what was written and are refused, as are NaN, null and text.
    if (isText ? typeof value !== "string" : value !== (value | 0)) {
      const expected = isText ? "text" : "a whole 32-bit number";
      throw new Error(`${place}: ${column} must be ${expected}, not ${value}`);
    }
    row[column] = value;
  }
  return row;
}
