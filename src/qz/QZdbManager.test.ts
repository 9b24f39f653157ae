/*
 * Runs QZdbManager against a headless backend that serves tables built from the real row sources.
 * The tests follow the two loading phases, then a damaged file and a missing one. Each test starts
 * its own backend and manager, and reads the result through `outcome`, which also advances the
 * frames that loading needs.
 */
import { expect, test, vi } from "vitest";
import { allRows } from "../../content/tables/lib/allRows";
import { runFrames, startHeadless } from "../../tests/headless";
import { required } from "../../tests/support/required";
import { compress } from "../../tools/content/files";
import { buildTables } from "../../tools/content/tables";
import { loader } from "../engine";
import { TABLE_NAMES } from "../zdb/catalogue";
import { CZdbCountry, CZdbInjury, CZdbItem } from "../zdb/rows";
import { QZdbManager } from "./QZdbManager";

const plainFiles = buildTables(allRows);
const files = Object.fromEntries([...plainFiles].map(([path, bytes]) => [path, compress(bytes)]));

function start() {
  return { backend: startHeadless({ files }), zdb: new QZdbManager() };
}

/**
 * Returns the arguments of all calls of `done`, so a result of [[true]] also proves that it was
 * called exactly once.
 */
function outcome(load: (done: () => void) => void): unknown[][] {
  const done = vi.fn();
  load(done);
  runFrames(3);
  return done.mock.calls;
}

test("the login phase downloads only the data tables of countries and languages", () => {
  const { backend, zdb } = start();
  expect(outcome((done) => zdb.PreInitZDB(done))).toEqual([[true]]);
  expect(backend.downloads).toEqual(["zdb/country.bin", "zdb/setting_language.bin"]);
  expect(zdb.country.GetData(170)?.Name).toBe("China");
  // A table outside the login phase can be read already, but it is not valid and has no rows.
  expect([zdb.parameter.valid, zdb.parameter.GetData(80)]).toEqual([false, undefined]);
});

test("all 138 data tables load with the rows of their sources, and their files then leave the memory", () => {
  const { backend, zdb } = start();
  const progress = vi.fn();
  zdb.SetupProgressHandler(progress);
  expect(outcome((done) => zdb.InitEnterGameZDB(done))).toEqual([[true]]);

  for (const name of TABLE_NAMES) expect(zdb[name].rows, name).toEqual(allRows[name]);
  expect(backend.downloads).toHaveLength(138);
  expect(backend.downloads).toEqual(
    expect.arrayContaining([
      "zdb/financial/arena.bin",
      "zdb/training/training_effect.bin",
      "zdb/LogoNew.bin",
    ]),
  );
  expect(progress).toHaveBeenLastCalledWith(1);
  // Lists the downloaded paths whose bytes the loader still holds; a failure therefore names the
  // files that were kept.
  expect(backend.downloads.filter((path) => loader.get(path, "bytes"))).toEqual([]);
});

test("a damaged data table stops the loading of the tables after it, and a retry downloads it again", () => {
  const { backend, zdb } = start();
  const path = "zdb/country.bin";
  outcome((done) => zdb.PreInitZDB(done));

  // Cutting off the last byte leaves a file that downloads but cannot be read as a complete table.
  backend.files.set(path, required(plainFiles.get(path)).subarray(0, -1));
  expect(outcome((done) => zdb.InitEnterGameZDB(done))).toEqual([[false]]);
  // The login phase had already loaded this table, yet it is not valid here, because
  // InitEnterGameZDB replaces all accessors before loading. The 50 tables ahead of it in the
  // catalogue keep their rows.
  expect(TABLE_NAMES.filter((name) => zdb[name].valid)).toEqual(TABLE_NAMES.slice(0, 50));

  backend.files.set(path, files[path]);
  expect(outcome((done) => zdb.InitEnterGameZDB(done))).toEqual([[true]]);
});

test("loading a group of data tables reports the file that could not be downloaded", () => {
  const { backend, zdb } = start();
  backend.files.delete("zdb/injury.bin");
  const tables = [
    zdb.LoadZdb(CZdbCountry, "country"),
    zdb.LoadZdb(CZdbInjury, "injury"),
    zdb.LoadZdb(CZdbItem, "item"),
  ];
  // The path comes from InitZdb itself; the manager's two loading phases pass on just the success
  // flag. The item table stays invalid although its file exists, as it comes after the failure.
  expect(outcome((done) => zdb.InitZdb(done))).toEqual([[false, "zdb/injury.bin"]]);
  expect(tables.map((table) => table.valid)).toEqual([true, false, false]);
});
