import { TABLE_NAMES } from "../../src/zdb/catalogue";
import { BenchPage } from "./lib/BenchPage";
import { type Figure, median, repeat } from "./lib/benchmark";

const RUNS = 5;

/** A user's device reads the tables once, before the code has warmed up: each run is a new page. */
export default async function tables(): Promise<Figure[]> {
  const runs = await repeat(RUNS, () =>
    BenchPage.use(async (page) => ({
      bytes: await page.call("fetchTables"),
      ms: await page.scriptMs("readTables"),
      rows: await page.call("readTables"),
    })),
  );
  const [{ rows, bytes }] = runs;
  return [
    { name: "Tables: rows", value: rows, unit: "rows" },
    { name: "Tables: download", value: bytes / 1000, unit: "KB" },
    {
      name: `Tables: inflating and reading all ${TABLE_NAMES.length}`,
      value: median(runs.map(({ ms }) => ms)),
      unit: "ms",
      target: 50,
    },
  ];
}
