// The tables as plain rows, straight from their sources, for the stand-in and for tests. A file of
// `content/tables` must not import this one: the two would wait for each other.
import type { EParameter, ZParameterIndex } from "../../../src/parameter_def";
import type { RowOf, TableName } from "../../../src/zdb/catalogue";
import { loadRows } from "../../../tools/content/tableRows";

export const allRows = await loadRows();

const byId = new Map<string, Map<unknown, object>>(
  Object.entries(allRows).map(([name, rows]) => [
    name,
    new Map(rows.map((row) => [Object.values(row)[0], row])),
  ]),
);

export function findRow<Name extends TableName>(name: Name, id: number) {
  return byId.get(name)?.get(id) as Readonly<RowOf<Name>> | undefined;
}

/** For rows that must exist. */
export function rowOf<Name extends TableName>(name: Name, id: number): Readonly<RowOf<Name>> {
  const row = findRow(name, id);
  if (!row) throw new Error(`The table ${name} has no row ${id}`);
  return row;
}

export function parameterValue(id: ZParameterIndex | EParameter): number {
  return rowOf("parameter", id).Value;
}
