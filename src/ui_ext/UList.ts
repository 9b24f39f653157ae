import { List, type NodeData, type Sprite } from "../engine";

/** Items carry their template's id, so that they keep it when they are sorted or moved. */
interface Templated {
  __ext_ui_list_template?: number;
}

/** A virtual list whose items may use different cell templates, all of one size. */
export class UList<Item extends object = object> extends List<Item> {
  private readonly _itemRenderArray: NodeData[] = [];
  /** Spare cells, by template id. */
  private readonly _poolCells: Sprite[][] = [];
  private readonly _cellTemplates = new WeakMap<Sprite, number>();

  static SetItemDataTemplete(data: object, templateId: number): void {
    (data as Templated).__ext_ui_list_template = templateId;
  }

  override get itemRender(): NodeData {
    throw new Error("not support");
  }

  /** Each assignment adds a template; the first is template 0. */
  override set itemRender(template: NodeData) {
    this._itemRenderArray.push(template);
    super.itemRender = template;
  }

  override addItem(data: Item, templateId = 0): void {
    this.addItemAt(data, this.length, templateId);
  }

  override addItemAt(data: Item, index: number, templateId = 0): void {
    UList.SetItemDataTemplete(data, templateId);
    super.addItemAt(data, index);
  }

  override setItem(index: number, data: Item, templateId = 0): void {
    UList.SetItemDataTemplete(data, templateId);
    super.setItem(index, data);
  }

  SetItemTemplete(index: number, templateId: number): void {
    const data = this.getItem(index);
    if (data) this.setItem(index, data, templateId);
  }

  GetItemTemplateId(index: number): number {
    return (this.getItem(index) as Templated | undefined)?.__ext_ui_list_template ?? 0;
  }

  override destroy(): void {
    super.destroy();
    for (const cell of this._poolCells.splice(0).flat()) cell.destroy();
  }

  protected override cellFor(index: number, current: Sprite | undefined): Sprite {
    const wanted = this.GetItemTemplateId(index);
    if (current) {
      const held = this._cellTemplates.get(current) ?? 0;
      if (held === wanted) return current;
      this._poolCells[held] ??= [];
      this._poolCells[held].push(current);
    }
    const cell = this._poolCells[wanted]?.pop() ?? this.createItem(this._itemRenderArray[wanted]);
    this._cellTemplates.set(cell, wanted);
    return cell;
  }
}
