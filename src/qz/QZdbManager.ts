import { ZdbManager } from "../game/manager/ZdbManager";
import {
  fileNameOf,
  rowClassOf,
  TABLE_NAMES,
  type TableName,
  type ZdbTables,
} from "../zdb/catalogue";
import { ZdbAccessor } from "../zdb/ZdbAccessor";

const LOGIN_TABLES: readonly TableName[] = ["country", "setting_language"];

const ZdbManagerWithTables = ZdbManager as new () => ZdbManager & ZdbTables;

/**
 * Offers each table of the catalogue as a property: `g_game.zdb.country.GetData(id)`. A table that
 * has not been loaded reads as empty. Loading a table replaces its accessor, so do not keep one.
 */
export class QZdbManager extends ZdbManagerWithTables {
  constructor() {
    super();
    for (const name of TABLE_NAMES) this._SetTable(name, new ZdbAccessor(rowClassOf(name)));
  }

  /** Loads the few tables that the login needs. */
  PreInitZDB(done: (success: boolean) => void): void {
    this._Load(LOGIN_TABLES, done);
  }

  /** Loads every table, those of the login once more. */
  InitEnterGameZDB(done: (success: boolean) => void): void {
    this._Load(TABLE_NAMES, done);
  }

  private _Load(names: readonly TableName[], done: (success: boolean) => void): void {
    for (const name of names) {
      this._SetTable(name, this.LoadZdb(rowClassOf(name), fileNameOf(name)));
    }
    this.InitZdb((success) => done(success));
  }

  private _SetTable(name: TableName, table: ZdbAccessor): void {
    Object.assign(this, { [name]: table });
  }
}
