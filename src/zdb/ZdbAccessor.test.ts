/*
 * Checks the table reader and the accessor on top of it, with files built by `tableFile`, one
 * written by hand, and damaged forms of the small file `sound`. Most tests go through `load`,
 * which fills a table with `sound` before it loads the file under test. A rejected file must
 * therefore also remove the rows that were there before.
 */
import fc from "fast-check";
import { afterEach, expect, test, vi } from "vitest";
import { type Column, tableFile } from "../../tools/content/tables";
import { ZdbAccessor } from "./ZdbAccessor";
import { ZdbData } from "./ZdbData";
import { EZdbItemType, ParserZdb } from "./ZdbReader";

const { INT, STRING, STRINGTABLE, V_INDEX } = EZdbItemType;

/**
 * The initial values matter: their types tell the accessor which kind of column to expect.
 */
class Club extends ZdbData {
  Key = 0;
  Name = "";
}

const KEY: Column = ["Key", V_INDEX];
const NAME: Column = ["Name", STRING];
const sound = tableFile(
  [KEY, NAME],
  [
    [1, "Falcons"],
    [2, "猎鹰"],
  ],
);

/**
 * Byte positions in `sound`. The header takes 20 bytes and each of the two columns 4 + 64, so the
 * first row starts at 156. Its key fills 4 bytes, which puts the length of its text at 160.
 * Changing the columns of `sound` moves this position.
 */
const Offset = { Signature: 0, Rows: 4, Fields: 8, Zero: 16, FirstTextLength: 160 };

function withWord(offset: number, word: number): Uint8Array {
  const bytes = sound.slice();
  new DataView(bytes.buffer).setInt32(offset, word, true);
  return bytes;
}

function load(bytes: Uint8Array): ZdbAccessor<Club> {
  const table = new ZdbAccessor(Club);
  table.LoadZdb(sound);
  expect(table.LoadZdb(bytes)).toBe(table.valid);
  return table;
}

afterEach(() => vi.restoreAllMocks());

test("a row is read correctly from a table file that this test writes byte by byte", () => {
  const name = (text: string) => Buffer.from(text.padEnd(64, "\0")).toString("hex");
  // After the signature come one row, two columns, a reserved word that may hold anything, and a
  // word that must be 0. Numbers have their lowest byte first.
  const header = ["574b4442", "01000000", "02000000", "2a000000", "00000000"];
  const fields = ["07000000", name("K\0ey"), "02000000", name("Name")];
  // The id -2, a text length of 6 counted in bytes, and the text. The NUL inside it is dropped,
  // like the one in the column name, and the two bytes after the row are ignored.
  const row = ["feffffff", "06000000", "4100f09f8f80"];
  const bytes = Buffer.from([...header, ...fields, ...row, "ffff"].join(""), "hex");
  expect(load(bytes).GetData(-2)).toEqual({ Key: -2, Name: "A🏀" });
});

test("reading a table without a row class gives records with all its columns", () => {
  const rows: unknown[] = [];
  // `push` returns the new length, so the callback returns true and the reader goes on.
  expect(ParserZdb(sound, undefined, (...row) => rows.push(row) > 0)).toBe(true);
  expect(rows).toEqual([
    [1, { Key: 1, Name: "Falcons" }],
    [2, { Key: 2, Name: "猎鹰" }],
  ]);
});

test("a table finds rows by its index column, wherever that column is, and returns the last row if an id occurs twice", () => {
  // `Club` does not declare `Extra`, so its values are read past and left out of the rows, yet it
  // still counts as a column.
  const columns: Column[] = [["Name", STRINGTABLE], ["Extra", INT], KEY];
  const table = load(
    tableFile(columns, [
      ["old", 1, 5],
      ["new", 2, 5],
      ["", 3, 0],
    ]),
  );
  expect(table.GetData("5")).toEqual({ Key: 5, Name: "new" });
  expect(table.HasId(0)).toBe(true);
  // 1 occurs only in `Extra`, which must not be taken for an id.
  expect(table.HasId(1)).toBe(false);
  expect(table.rowCount).toBe(3);
  expect([-1, 0, 3].map((at) => table.GetRowData(at)?.Name)).toEqual([undefined, "old", undefined]);

  expect(table.fieldCount).toBe(3);
  expect(table.GetFieldName(1)).toBe("Extra");
  expect(table.GetFieldName(3)).toBeUndefined();
  expect(["Key", "Unknown"].map((name) => table.GetColByFieldName(name))).toEqual([2, 0]);
});

// The files made with `tableFile` have no rows, so their columns alone must cause the rejection.
// The huge counts must fail when the bytes run out.
test.each<[string, Uint8Array]>([
  ["a wrong signature", withWord(Offset.Signature, 1)],
  ["a negative row count", withWord(Offset.Rows, -1)],
  ["two billion rows", withWord(Offset.Rows, 2 ** 31 - 1)],
  ["a negative column count", withWord(Offset.Fields, -1)],
  ["two billion columns", withWord(Offset.Fields, 2 ** 31 - 1)],
  ["a 1 in an unused header field", withWord(Offset.Zero, 1)],
  ["a negative text length", withWord(Offset.FirstTextLength, -4)],
  ["a text longer than the file", withWord(Offset.FirstTextLength, 2 ** 31 - 1)],
  ["no columns", tableFile([], [])],
  ["no index column", tableFile([["Key", INT], NAME], [])],
  ["two index columns", tableFile([KEY, ["Other", V_INDEX]], [])],
  ["a column of an unknown type", tableFile([KEY, ["Other", 4 as number]], [])],
  ["a column without a name", tableFile([KEY, ["", INT]], [])],
  ["numbers in a text column", tableFile([KEY, ["Name", INT]], [])],
])("loading a table file with %s fails and leaves the table empty", (_, bytes) => {
  const table = load(bytes);
  expect(table.valid).toBe(false);
  expect(table.rowCount).toBe(0);
  expect(table.fieldCount).toBe(0);
  expect(table.HasId(1)).toBe(false);
});

test("a table file that is truncated at any point is rejected", () => {
  for (let length = 0; length < sound.length; length++) {
    // `subarray` shares the memory of `sound`, so this also fails if the reader looks past the end
    // of the view it was given.
    expect(load(sound.subarray(0, length)).valid).toBe(false);
  }
});

test("reading a table file never throws or hangs, whichever four bytes are damaged", () => {
  // The largest offset still leaves room for four bytes. The result is not checked, since a
  // changed id, for example, leaves a valid file.
  fc.assert(
    fc.property(fc.nat(sound.length - 4), fc.integer(), (offset, word) => {
      ParserZdb(withWord(offset, word));
    }),
    { numRuns: 2000 },
  );
});

test("a table that lacks a column of its row class fails to load, unless it has no rows", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  // Missing columns are noticed only when a row arrives, so this load succeeds and logs nothing.
  expect(load(tableFile([KEY], [])).valid).toBe(true);
  expect(load(tableFile([KEY], [[1]])).valid).toBe(false);
  expect(error.mock.calls).toEqual([['not find field "Name"']]);
});

test("a table's row class that declares anything but numbers and texts is refused", () => {
  class Faulty extends Club {
    Open = false;
  }
  // The fields are examined before the file is read, so the error reaches the caller instead of
  // becoming a false result.
  expect(() => new ZdbAccessor(Faulty).LoadZdb(sound)).toThrow("zdb field type error!!!boolean");
});
