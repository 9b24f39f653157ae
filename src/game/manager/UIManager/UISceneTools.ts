import {
  type Box,
  type Button,
  clamp,
  drawCellsWith,
  type HSlider,
  type Image,
  type Label,
  type List,
  type ProgressBar,
  type RadioGroup,
  type Sprite,
  type TextInput,
  type WithCells,
} from "../../../engine";
import type { UList } from "../../../ui_ext/UList";
import type { UListPanel } from "../../../ui_ext/UListPanel";
import { type ChildPath, SetSpriteColor, UIFinder } from "../../../utils/utils";
import type { GameEventArgs } from "../../GameBaseEvent";
import { g_game } from "../../globals";
import type { GameEventId } from "../EventManager";
import { type ClickHandler, UIClickSound } from "./UIClickSound";
import { UIKeyMap } from "./UIKeyMap";

/** Draws one item into its cell. */
type CellRenderer<Owner, Item, Cell> = (
  this: Owner,
  cell: NoInfer<Cell>,
  index: number,
  item: Item,
) => void;

/**
 * Helpers that every scene has for its controls. Use the `To…` lookups only for names that are
 * computed at run time: the compiler checks the names in `ui`.
 */
export class UISceneTools {
  static readonly SetDefaultClickSound = UIClickSound.SetDefaultClickSound;
  static readonly GetDefaultClickSound = UIClickSound.GetDefaultClickSound;
  static readonly EasySetClick = UIClickSound.EasySetClick;
  static readonly EasySetNormalClick = UIClickSound.EasySetNormalClick;
  static readonly EasyUnsetClick = UIClickSound.EasyUnsetClick;

  static readonly InitKeyPressEvent = UIKeyMap.InitKeyPressEvent;
  static readonly EasySetKeyPress = UIKeyMap.EasySetKeyPress;
  static readonly EasySetNormalKeyPress = UIKeyMap.EasySetNormalKeyPress;

  /** Calls the method at every change that the user makes to the text. */
  static EasySetInput<Caller, const Fixed extends unknown[] = []>(
    input: TextInput,
    caller: Caller,
    method: NoInfer<(this: Caller, ...args: Fixed) => unknown>,
    args?: Fixed,
  ): void {
    input.on("input", caller, method, args);
  }

  /** Sends the game event whenever the control emits `type`. The control's data follows `args`. */
  static UEventMessage<Id extends GameEventId>(
    control: Sprite,
    type: string,
    event: Id,
    ...args: GameEventArgs[Id]
  ): void {
    control.on(type, event, send, [event, ...args]);
  }

  static UClickMessage<Id extends GameEventId>(
    control: Sprite,
    event: Id,
    ...args: GameEventArgs[Id]
  ): void {
    UISceneTools.UEventMessage(control, "click", event, ...args);
  }

  /** A click binding without a sound. */
  static UClickMethod<Caller, const Fixed extends unknown[]>(
    control: Sprite,
    caller: Caller,
    method: NoInfer<ClickHandler<Caller, Fixed>>,
    ...args: Fixed
  ): void {
    control.on("click", caller, method, args);
  }

  /** Draws the list's cells with `render`. Returns the list, typed by the items that it draws. */
  ListUpdateCallback<Item extends object, Cell extends Sprite = Sprite>(
    list: UList & WithCells<readonly Cell[]>,
    render: CellRenderer<this, Item, Cell>,
  ): UList<Item>;
  ListUpdateCallback<Item, Cell extends Sprite = Sprite>(
    list: List & WithCells<readonly Cell[]>,
    render: CellRenderer<this, Item, Cell>,
  ): List<Item>;
  ListUpdateCallback<Item>(list: List, render: CellRenderer<this, Item, Sprite>): List<Item> {
    return drawCellsWith(list, render.bind(this));
  }

  /** Draws the panel's cells with `render`. Returns the panel, typed by the items that it draws. */
  ListPanelUpdateCallback<Item, Cell extends Sprite = Sprite>(
    panel: UListPanel & WithCells<readonly Cell[]>,
    render: CellRenderer<this, Item, Cell>,
  ): UListPanel<Item> {
    panel.renderHandler = (cell, index) =>
      render.call(this, cell as Cell, index, panel.GetItemData(index) as Item);
    return panel as UListPanel<Item>;
  }

  SetPgb(bar: ProgressBar, value: number, max: number, factor = 1): void {
    bar.value = max > 0 ? clamp(clamp(value / max, 0, 1) * factor, 0, 1) : 0;
  }

  _SetColor(sprite: Sprite, r: number, g: number, b: number): void {
    SetSpriteColor(sprite, r, g, b);
  }

  ToSprite(parent: Sprite, path: ChildPath): Sprite | undefined {
    return UIFinder.GetSprite(parent, path);
  }

  ToBox(parent: Sprite, path: ChildPath): Box | undefined {
    return UIFinder.GetBox(parent, path);
  }

  ToImage(parent: Sprite, path: ChildPath): Image | undefined {
    return UIFinder.GetImage(parent, path);
  }

  ToLabel(parent: Sprite, path: ChildPath): Label | undefined {
    return UIFinder.GetLabel(parent, path);
  }

  ToURichLabel(parent: Sprite, path: ChildPath): Label | undefined {
    return UIFinder.GetURichLabel(parent, path);
  }

  ToButton(parent: Sprite, path: ChildPath): Button | undefined {
    return UIFinder.GetButton(parent, path);
  }

  ToProgressBar(parent: Sprite, path: ChildPath): ProgressBar | undefined {
    return UIFinder.GetProgressBar(parent, path);
  }

  ToRadioGroup(parent: Sprite, path: ChildPath): RadioGroup | undefined {
    return UIFinder.GetRadioGroup(parent, path);
  }

  ToList(parent: Sprite, path: ChildPath): List | undefined {
    return UIFinder.GetList(parent, path);
  }

  ToHSlider(parent: Sprite, path: ChildPath): HSlider | undefined {
    return UIFinder.GetHSlider(parent, path);
  }
}

function send<Id extends GameEventId>(event: Id, ...args: GameEventArgs[Id]): void {
  g_game.message.Send(event, ...args);
}
