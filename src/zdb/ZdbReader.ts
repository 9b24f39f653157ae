import { ByteBuffer } from "../engine/ByteBuffer";
import type { RowClass, ZdbKind, ZdbRecord } from "./ZdbData";

/** The bytes "WKDB". */
export const ZDB_SIGNATURE = 1111771991;
export const FIELD_NAME_BYTES = 64;

export enum EZdbItemType {
  STRINGTABLE = 2,
  INT = 3,
  STRING = 6,
  /** A number that is also the row's id. A file has exactly one such column. */
  V_INDEX = 7,
}

export const Map_ZdbType: ReadonlyMap<EZdbItemType, ZdbKind> = new Map([
  [EZdbItemType.STRINGTABLE, "string"],
  [EZdbItemType.INT, "number"],
  [EZdbItemType.STRING, "string"],
  [EZdbItemType.V_INDEX, "number"],
]);

type FieldCallback = (name: string, type: EZdbItemType) => boolean;
type RowCallback = (id: number, record: ZdbRecord) => boolean;

interface Field {
  name: string;
  isText: boolean;
  isIndex: boolean;
  isKept: boolean;
}

/**
 * Reads a table file in one pass and tells whether all of it was sound. A callback rejects the
 * file by returning false. With a row class the records are of that class, and take only the
 * columns that it declares.
 */
export function ParserZdb(
  bytes: Uint8Array | ArrayBuffer,
  onField?: FieldCallback,
  onRow?: RowCallback,
  rowClass?: RowClass,
): boolean {
  const buffer = new ByteBuffer(bytes);
  try {
    const header = readHeader(buffer);
    const fields = header && readFields(buffer, header.fieldCount, onField);
    return !!header && !!fields && readRows(buffer, header.rowCount, fields, onRow, rowClass);
  } catch (error) {
    // A file that is cut short, or a text of negative length.
    if (error instanceof RangeError) return false;
    throw error;
  }
}

function readHeader(buffer: ByteBuffer) {
  const signature = buffer.readUint32();
  const rowCount = buffer.readInt32();
  const fieldCount = buffer.readInt32();
  buffer.readInt32(); // Reserved, and free to hold anything.
  const reservedZero = buffer.readInt32();
  const sound = signature === ZDB_SIGNATURE && rowCount >= 0 && fieldCount >= 0;
  return sound && reservedZero === 0 ? { rowCount, fieldCount } : undefined;
}

function readFields(buffer: ByteBuffer, count: number, onField?: FieldCallback) {
  const fields: Field[] = [];
  let hasIndex = false;
  while (fields.length < count) {
    const type: EZdbItemType = buffer.readInt32();
    const isIndex = type === EZdbItemType.V_INDEX;
    if (!Map_ZdbType.has(type) || (isIndex && hasIndex)) return undefined;
    hasIndex ||= isIndex;

    const name = withoutNuls(buffer.readPaddedText(FIELD_NAME_BYTES));
    if (name === "" || onField?.(name, type) === false) return undefined;
    fields.push({ name, isIndex, isKept: true, isText: Map_ZdbType.get(type) === "string" });
  }
  return hasIndex ? fields : undefined;
}

function readRows(
  buffer: ByteBuffer,
  count: number,
  fields: Field[],
  onRow?: RowCallback,
  rowClass?: RowClass,
) {
  for (let row = 0; row < count; row++) {
    const record: ZdbRecord = rowClass ? new rowClass() : Object.create(null);
    if (rowClass && row === 0) {
      for (const field of fields) field.isKept = Object.hasOwn(record, field.name);
    }
    const id = readRow(buffer, fields, record);
    if (onRow?.(id, record) === false) return false;
  }
  return true;
}

/** Reads a row into `record` and returns its id. */
function readRow(buffer: ByteBuffer, fields: Field[], record: ZdbRecord): number {
  let id = 0;
  for (let column = 0; column < fields.length; column++) {
    const { name, isText, isIndex, isKept } = fields[column];
    const word = buffer.readInt32();
    const value = isText ? withoutNuls(buffer.readUTFBytes(word)) : word;
    if (isKept) record[name] = value;
    if (isIndex) id = word;
  }
  return id;
}

function withoutNuls(text: string): string {
  return text.includes("\0") ? text.replaceAll("\0", "") : text;
}
