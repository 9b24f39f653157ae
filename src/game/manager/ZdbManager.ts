import { tablePath } from "../../zdb/catalogue";
import type { ZdbAccessor } from "../../zdb/ZdbAccessor";
import type { RowClass, ZdbData } from "../../zdb/ZdbData";
import { CZdbMgr, type TablesLoaded } from "../../zdb/ZdbLoader";
import { GameManager } from "./GameManager";

export class ZdbManager extends GameManager {
  private readonly _loader = new CZdbMgr();
  private _progress?: (fraction: number) => void;

  Initialize(): void {}

  Destroy(): void {}

  /** `name` may hold a folder, as in "financial/arena". */
  LoadZdb<Row extends ZdbData>(rowClass: RowClass<Row>, name: string): ZdbAccessor<Row> {
    return this._loader.LoadZdb(rowClass, tablePath(name));
  }

  InitZdb(done: TablesLoaded): void {
    this._loader.InitZdb(done, this._progress);
  }

  /** The handler stays for all later loads, until it is replaced. */
  SetupProgressHandler(progress: (fraction: number) => void): void {
    this._progress = progress;
  }
}
