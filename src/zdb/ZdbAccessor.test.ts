import fc from "fast-check";
import { afterEach, expect, test, vi } from "vitest";
import { type Column, tableFile } from "../../tools/content/tables";
import { ZdbAccessor } from "./ZdbAccessor";
import { ZdbData } from "./ZdbData";
import { EZdbItemType, ParserZdb } from "./ZdbReader";

const { INT, STRING, STRINGTABLE, V_INDEX } = EZdbItemType;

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

test("reads a file laid out by hand", () => {
  const name = (text: string) => Buffer.from(text.padEnd(64, "\0")).toString("hex");
  const header = ["574b4442", "01000000", "02000000", "2a000000", "00000000"];
  const fields = ["07000000", name("K\0ey"), "02000000", name("Name")];
  const row = ["feffffff", "06000000", "4100f09f8f80"];
  const bytes = Buffer.from([...header, ...fields, ...row, "ffff"].join(""), "hex");
  expect(load(bytes).GetData(-2)).toEqual({ Key: -2, Name: "A🏀" });
});

test("without a row class each record holds all columns", () => {
  const rows: unknown[] = [];
  expect(ParserZdb(sound, undefined, (...row) => rows.push(row) > 0)).toBe(true);
  expect(rows).toEqual([
    [1, { Key: 1, Name: "Falcons" }],
    [2, { Key: 2, Name: "猎鹰" }],
  ]);
});

test("finds rows by the index column wherever it is, and the last of an id wins", () => {
  const columns: Column[] = [["Name", STRINGTABLE], ["Extra", INT], KEY];
  const table = load(
    tableFile(columns, [
      ["old", 1, 5],
      ["new", 2, 5],
      ["", 3, 0],
    ]),
  );
  expect(table.GetData("5")).toEqual({ Key: 5, Name: "new" });
  expect([table.HasId(0), table.HasId(1), table.rowCount]).toEqual([true, false, 3]);
  expect([-1, 0, 3].map((at) => table.GetRowData(at)?.Name)).toEqual([undefined, "old", undefined]);

  expect([table.fieldCount, table.GetFieldName(1), table.GetFieldName(3)]).toEqual([
    3,
    "Extra",
    undefined,
  ]);
  expect(["Key", "Unknown"].map((name) => table.GetColByFieldName(name))).toEqual([2, 0]);
});

test.each<[string, Uint8Array]>([
  ["a wrong signature", withWord(Offset.Signature, 1)],
  ["a negative row count", withWord(Offset.Rows, -1)],
  ["two billion rows", withWord(Offset.Rows, 2 ** 31 - 1)],
  ["a negative field count", withWord(Offset.Fields, -1)],
  ["two billion fields", withWord(Offset.Fields, 2 ** 31 - 1)],
  ["a second reserved word of 1", withWord(Offset.Zero, 1)],
  ["a negative text length", withWord(Offset.FirstTextLength, -4)],
  ["a text longer than the file", withWord(Offset.FirstTextLength, 2 ** 31 - 1)],
  ["no fields", tableFile([], [])],
  ["no index column", tableFile([["Key", INT], NAME], [])],
  ["two index columns", tableFile([KEY, ["Other", V_INDEX]], [])],
  ["an unknown type", tableFile([KEY, ["Other", 4 as number]], [])],
  ["an empty name", tableFile([KEY, ["", INT]], [])],
  ["numbers in a text column", tableFile([KEY, ["Name", INT]], [])],
])("a file with %s leaves the table empty", (_, bytes) => {
  const table = load(bytes);
  expect([table.valid, table.rowCount, table.fieldCount, table.HasId(1)]).toEqual([
    false,
    0,
    0,
    false,
  ]);
});

test("a file cut anywhere is rejected", () => {
  for (let length = 0; length < sound.length; length++) {
    expect(load(sound.subarray(0, length)).valid).toBe(false);
  }
});

test("no damaged word makes the reader throw or hang", () => {
  fc.assert(
    fc.property(fc.nat(sound.length - 4), fc.integer(), (offset, word) => {
      ParserZdb(withWord(offset, word));
    }),
    { numRuns: 2000 },
  );
});

test("a missing column is reported at the first row", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  expect(load(tableFile([KEY], [])).valid).toBe(true);
  expect(load(tableFile([KEY], [[1]])).valid).toBe(false);
  expect(error.mock.calls).toEqual([['not find field "Name"']]);
});

test("a row class may declare only numbers and texts", () => {
  class Faulty extends Club {
    Open = false;
  }
  expect(() => new ZdbAccessor(Faulty).LoadZdb(sound)).toThrow("zdb field type error!!!boolean");
});
