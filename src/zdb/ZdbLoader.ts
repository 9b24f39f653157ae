import { loader } from "../engine";
import { ZvLoader } from "../utils/ZvLoader";
import { ZdbAccessor } from "./ZdbAccessor";
import type { RowClass, ZdbData } from "./ZdbData";

const LOAD_GROUP = "zvzdb";

export type TablesLoaded = (success: boolean, failedPath?: string) => void;

/** Fetches a set of table files in one load. Two loads must not overlap. */
export class CZdbMgr {
  private _pending: { path: string; table: ZdbAccessor }[] = [];

  /** Registers a new table. It stays empty until the next `InitZdb` fills it. */
  LoadZdb<Row extends ZdbData>(rowClass: RowClass<Row>, path: string): ZdbAccessor<Row> {
    const table = new ZdbAccessor(rowClass);
    this._pending.push({ path, table });
    return table;
  }

  /** Fills the tables in order of registration and stops at the first missing or damaged file. */
  InitZdb(done: TablesLoaded, progress?: (fraction: number) => void): void {
    const paths = this._pending.map(({ path }) => path);
    ZvLoader.loadBin(paths, () => this._ParsePending(done), progress, LOAD_GROUP);
  }

  private _ParsePending(done: TablesLoaded): void {
    const failed = this._pending.find(({ path, table }) => {
      const bytes = loader.get(path, "bytes");
      return !bytes || !table.LoadZdb(bytes);
    });
    this._pending = [];
    loader.clearGroup(LOAD_GROUP);
    if (failed) done(false, failed.path);
    else done(true);
  }
}
