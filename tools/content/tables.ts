/*
 * Writes the rows of each table into a binary file. `columnsOf` takes the columns from the row
 * class, and `tableFile` writes the counts, then the columns, then the values.
 */
import { ByteBuffer } from "../../src/engine/ByteBuffer";
import { fileNameOf, rowClassOf, TABLE_NAMES, tablePath } from "../../src/zdb/catalogue";
import { declaredFields, type RowClass, type ZdbValue } from "../../src/zdb/ZdbData";
import { EZdbItemType, FIELD_NAME_BYTES, ZDB_SIGNATURE } from "../../src/zdb/ZdbReader";
import type { AllRows } from "./tableRows";

export type Column = readonly [name: string, type: EZdbItemType];

const encoder = new TextEncoder();

/** The uncompressed file of every table by its path, also of those that have no rows. */
export function buildTables(rows: AllRows): Map<string, Uint8Array> {
  return new Map(
    TABLE_NAMES.map((name) => [
      tablePath(fileNameOf(name)),
      tableFile(columnsOf(rowClassOf(name)), rows[name].map(Object.values)),
    ]),
  );
}

export function tableFile(columns: readonly Column[], rows: readonly ZdbValue[][]): Uint8Array {
  const file = new ByteBuffer();
  for (const word of [ZDB_SIGNATURE, rows.length, columns.length, 0, 0]) file.writeInt32(word);
  for (const [name, type] of columns) {
    // Each name fills the same number of bytes. A shorter one is followed by zeros, and
    // `encodeInto` stops when the array is full.
    const paddedName = new Uint8Array(FIELD_NAME_BYTES);
    encoder.encodeInto(name, paddedName);
    file.writeInt32(type);
    file.writeBytes(paddedName);
  }
  // Nothing marks where a row ends, so each row needs one value per column, in column order.
  for (const value of rows.flat()) {
    if (typeof value === "number") {
      file.writeInt32(value);
    } else {
      const text = encoder.encode(value);
      // The length counts UTF-8 bytes, not characters: "é" counts as 2.
      file.writeInt32(text.length);
      file.writeBytes(text);
    }
  }
  return file.bytes.slice();
}

function columnsOf(rowClass: RowClass): Column[] {
  return [...declaredFields(rowClass)].map(([name, kind], column) => {
    // The first declared field is the id, as in `completeRow`.
    if (column === 0) return [name, EZdbItemType.V_INDEX];
    return [name, kind === "number" ? EZdbItemType.INT : EZdbItemType.STRING];
  });
}
