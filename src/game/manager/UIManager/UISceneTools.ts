import {
  Box,
  Button,
  clamp,
  HSlider,
  Image,
  Label,
  List,
  ProgressBar,
  RadioGroup,
  Sprite,
  type TextInput,
  type WithCells,
} from "../../../engine";
import type { UList } from "../../../ui_ext/UList";
import type { UListPanel } from "../../../ui_ext/UListPanel";
import { URichLabel } from "../../../ui_ext/URichLabel";
import { type ChildPath, SetSpriteColor } from "../../../utils/utils";
import type { GameEventArgs } from "../../GameBaseEvent";
import { g_game } from "../../globals";
import type { GameEventId } from "../EventManager";
import { type ClickHandler, UIClickSound } from "./UIClickSound";
import { UIKeyMap } from "./UIKeyMap";
import { childOf } from "./UISceneLookup";

/** Draws one item into its cell. */
type CellRenderer<Owner, Item, Cell> = (
  this: Owner,
  cell: NoInfer<Cell>,
  index: number,
  item: Item,
) => void;

/** What every scene has at hand for its controls. The `To…` lookups throw on a missing child. */
export class UISceneTools {
  static readonly SetDefaultClickSound = UIClickSound.SetDefaultClickSound;
  static readonly GetDefaultClickSound = UIClickSound.GetDefaultClickSound;
  static readonly EasySetClick = UIClickSound.EasySetClick;
  static readonly EasySetNormalClick = UIClickSound.EasySetNormalClick;
  static readonly EasyUnsetClick = UIClickSound.EasyUnsetClick;

  static readonly InitKeyPressEvent = UIKeyMap.InitKeyPressEvent;
  static readonly EasySetKeyPress = UIKeyMap.EasySetKeyPress;
  static readonly EasySetNormalKeyPress = UIKeyMap.EasySetNormalKeyPress;

  /** Calls the method at every change that the player makes to the text. */
  static EasySetInput<Caller, const Fixed extends unknown[] = []>(
    input: TextInput,
    caller: Caller,
    method: NoInfer<(this: Caller, ...args: Fixed) => unknown>,
    args?: Fixed,
  ): void {
    input.on("input", caller, method, args);
  }

  /** Sends a game event on an event of the control, whose own data follows the arguments. */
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

  /** Returns the list, typed by the items that `render` draws. */
  ListUpdateCallback<Item extends object, Cell extends Sprite = Sprite>(
    list: UList & WithCells<readonly Cell[]>,
    render: CellRenderer<this, Item, Cell>,
  ): UList<Item>;
  ListUpdateCallback<Item, Cell extends Sprite = Sprite>(
    list: List & WithCells<readonly Cell[]>,
    render: CellRenderer<this, Item, Cell>,
  ): List<Item>;
  ListUpdateCallback<Item>(list: List, render: CellRenderer<this, Item, Sprite>): List<Item> {
    const typed = list as List<Item>;
    typed.renderHandler = (cell, index) => render.call(this, cell, index, typed.array[index]);
    return typed;
  }

  /** Returns the panel, typed by the items that `render` draws. */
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

  ToSprite(parent: Sprite, path: ChildPath): Sprite {
    return childOf(parent, path, Sprite);
  }

  ToBox(parent: Sprite, path: ChildPath): Box {
    return childOf(parent, path, Box);
  }

  ToImage(parent: Sprite, path: ChildPath): Image {
    return childOf(parent, path, Image);
  }

  ToLabel(parent: Sprite, path: ChildPath): Label {
    return childOf(parent, path, Label);
  }

  ToURichLabel(parent: Sprite, path: ChildPath): URichLabel {
    return childOf(parent, path, URichLabel);
  }

  ToButton(parent: Sprite, path: ChildPath): Button {
    return childOf(parent, path, Button);
  }

  ToProgressBar(parent: Sprite, path: ChildPath): ProgressBar {
    return childOf(parent, path, ProgressBar);
  }

  ToRadioGroup(parent: Sprite, path: ChildPath): RadioGroup {
    return childOf(parent, path, RadioGroup);
  }

  ToList(parent: Sprite, path: ChildPath): List {
    return childOf(parent, path, List);
  }

  ToHSlider(parent: Sprite, path: ChildPath): HSlider {
    return childOf(parent, path, HSlider);
  }
}

function send<Id extends GameEventId>(event: Id, ...args: GameEventArgs[Id]): void {
  g_game.message.Send(event, ...args);
}
