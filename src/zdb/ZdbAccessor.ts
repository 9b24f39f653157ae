import { declaredFields, type RowClass, type ZdbData } from "./ZdbData";
import { type EZdbItemType, Map_ZdbType, ParserZdb } from "./ZdbReader";

/** One data table. It exists before its file has loaded, and is empty until then. */
export class ZdbAccessor<Row extends ZdbData = ZdbData> {
  private _valid = false;
  private _rows: Row[] = [];
  private readonly _byId = new Map<number, Row>();
  private _fieldNames: string[] = [];

  constructor(private readonly _rowClass: RowClass<Row>) {}

  get valid(): boolean {
    return this._valid;
  }

  /** All rows in file order, those with a repeated id included. */
  get rows(): readonly Readonly<Row>[] {
    return this._rows;
  }

  get rowCount(): number {
    return this._rows.length;
  }

  /** Counts the file's columns, also those that the row class does not declare. */
  get fieldCount(): number {
    return this._fieldNames.length;
  }

  /** Replaces the content with a table file's rows; a rejected file leaves the table empty. */
  LoadZdb(bytes: Uint8Array | ArrayBuffer): boolean {
    this.ClearZdb();
    const fields = declaredFields(this._rowClass);
    const missing = new Set(fields.keys());
    const addField = (name: string, type: EZdbItemType) => {
      this._fieldNames.push(name);
      missing.delete(name);
      return !fields.has(name) || fields.get(name) === Map_ZdbType.get(type);
    };
    const addRow = (id: number, row: ZdbData) => {
      if (missing.size > 0) {
        console.error(`not find field "${[...missing][0]}"`);
        return false;
      }
      this._rows.push(row as Row);
      this._byId.set(id, row as Row);
      return true;
    };
    this._valid = ParserZdb(bytes, addField, addRow, this._rowClass);
    if (!this._valid) this.ClearZdb();
    return this._valid;
  }

  ClearZdb(): void {
    this._valid = false;
    this._rows = [];
    this._byId.clear();
    this._fieldNames = [];
  }

  /** Takes the id as a number or as decimal text. If several rows have the id, returns the last. */
  GetData(id: number | string): Readonly<Row> | undefined {
    return this._byId.get(Number(id));
  }

  GetRowData(position: number): Readonly<Row> | undefined {
    return this._rows[position];
  }

  HasId(id: number | string): boolean {
    return this._byId.has(Number(id));
  }

  GetFieldName(column: number): string | undefined {
    return this._fieldNames[column];
  }

  /** The index of the column in the file. Also 0 if the file lacks the name. */
  GetColByFieldName(name: string): number {
    return Math.max(0, this._fieldNames.lastIndexOf(name));
  }
}
