/*
 * Splits the loading of the tables into a download and a read, so that the read can be measured
 * without the network. `fetchTables` has to finish first, as `readTables` works on the bytes it
 * keeps.
 */
import { contentOf } from "../../../src/utils/ZvLoader";
import { fileNameOf, rowClassOf, TABLE_NAMES, tablePath } from "../../../src/zdb/catalogue";
import { ZdbAccessor } from "../../../src/zdb/ZdbAccessor";

/**
 * In the order of `TABLE_NAMES`, which `Promise.all` preserves, so an index finds the same table
 * in both.
 */
let downloads: Uint8Array[] = [];

/** Downloads the tables, and returns their size in bytes. */
export async function fetchTables(): Promise<number> {
  const versions: Record<string, string> = await (await fetch("version.json")).json();
  downloads = await Promise.all(
    TABLE_NAMES.map(async (name) => {
      const response = await fetch(versions[tablePath(fileNameOf(name))]);
      return new Uint8Array(await response.arrayBuffer());
    }),
  );
  return downloads.reduce((sum, bytes) => sum + bytes.length, 0);
}

/** Reads the downloaded tables, and returns the number of rows. */
export function readTables(): number {
  return TABLE_NAMES.reduce((rows, name, index) => {
    const table = new ZdbAccessor(rowClassOf(name));
    const bytes = contentOf(downloads[index]);
    if (!table.LoadZdb(bytes)) throw new Error(`${name} was rejected`);
    return rows + table.rowCount;
  }, 0);
}
