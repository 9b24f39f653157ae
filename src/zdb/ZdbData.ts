/**
 * The base of all table rows. A row class declares its columns as fields in file order, each
 * starting as 0 or ""; the first is the index column.
 */
export class ZdbData {}

export type RowClass<Row extends ZdbData = ZdbData> = new () => Row;
export type ZdbValue = number | string;
export type ZdbKind = "number" | "string";
export type ZdbRecord = Record<string, ZdbValue>;

/** The columns of a row class with their kinds, in declaration order. */
export function declaredFields(rowClass: RowClass): Map<string, ZdbKind> {
  const fields = new Map<string, ZdbKind>();
  const row = new rowClass() as ZdbRecord;
  for (const name in row) {
    const kind = typeof row[name];
    if (kind !== "number" && kind !== "string") throw new Error(`zdb field type error!!!${kind}`);
    fields.set(name, kind);
  }
  return fields;
}

type OneTo<Count extends number, Seen extends 0[] = [0]> =
  Seen["length"] | (Seen["length"] extends Count ? never : OneTo<Count, [...Seen, 0]>);

/**
 * The numbers 1 to `count` as literal types, so that a column name built from one is checked:
 * ``columnNumbers(5).map((n) => bonus[`Type${n}`])``.
 */
export function columnNumbers<Count extends number>(count: Count): OneTo<Count>[] {
  return Array.from({ length: count }, (_, index) => (index + 1) as OneTo<Count>);
}
