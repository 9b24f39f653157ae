import { unzlibSync, zlibSync } from "fflate";
import { fileNameOf, rowClassOf, TABLE_NAMES, tablePath } from "../../src/zdb/catalogue";
import { ZdbAccessor } from "../../src/zdb/ZdbAccessor";
import { loadRows } from "../content/tableRows";
import { buildTables } from "../content/tables";
import { type Figure, medianMs } from "./benchmark";

const TARGET_MS = 50;
const ROUNDS = 40;

export default async function tables(): Promise<Figure[]> {
  const rows = await loadRows();
  const files = buildTables(rows);
  const downloads = TABLE_NAMES.map((name) => ({
    name,
    bytes: zlibSync(files.get(tablePath(fileNameOf(name))) ?? new Uint8Array()),
  }));

  const readAll = () => {
    for (const { name, bytes } of downloads) {
      const table = new ZdbAccessor(rowClassOf(name));
      if (!table.LoadZdb(unzlibSync(bytes))) throw new Error(`The table ${name} was rejected`);
    }
  };
  // A player's device reads the tables once, before the code has warmed up.
  const start = performance.now();
  readAll();
  const first = performance.now() - start;
  const [warm] = medianMs([readAll], ROUNDS);

  const size = downloads.reduce((total, { bytes }) => total + bytes.length, 0);
  return [
    { name: "Data tables: rows", value: Object.values(rows).flat().length, unit: "rows" },
    { name: "Data tables: download", value: size / 1024, unit: "KiB" },
    { name: "Data tables: first inflating and reading", value: first, unit: "ms" },
    { name: "Data tables: inflating and reading all", value: warm, unit: "ms", target: TARGET_MS },
  ];
}
