// The panels that filter the market's lists. The list is redrawn when its panel closes.
import { clamp, drawCellsWith, type Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { GetPostionShortening, MAP_POS_FONT } from "../common/positions";
import { EMarketAttrFilter as Attr, isMaximum } from "../data/market/attributeFilter";
import { POSITION_FLAGS } from "../data/market/listRules";
import type { AttrValueEvent } from "../events/payloads/market";
import {
  ETrainerMarketFilterType as CoachFlag,
  ESellPriceOpenType,
  ETransferMarketFilterType,
} from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import type { PlainEvent } from "./CMarketSortHead";

type Page = Layout<"scene/market_tap01">;
/**
 * Names just the controls that a single choice needs, so a page without attribute rows can use the
 * base class.
 */
type ChoicePanel = Pick<
  Page,
  "box_filter" | "spt_filter_close" | "lst_filter_pos" | "btn_filter_ok"
>;
type AttributePanel = ChoicePanel & Pick<Page, "lst_filter_attr" | "btn_filter_reset">;
type ChoiceCell = Cell<"scene/market_tap01", "lst_filter_pos">;
type AttributeCell = Cell<"scene/market_tap01", "lst_filter_attr">;

/**
 * Two parallel arrays: `arr_value[i]` is the limit for the attribute `arr_type[i]`.
 */
interface AttrFilter {
  arr_type: Attr[];
  arr_value: number[];
}

interface Choice {
  value: number;
  text: string;
  color?: string;
}

const UNCHOSEN_ALPHA = 0.5;
const PHYSIQUE_RANGE = [60, 100] as const;

/**
 * The order here is the order in the panel, after the entry for all.
 */
const COACH_CHOICES: [CoachFlag, key: string][] = [
  [CoachFlag.OutsideScoring, "common_ability_overall_Outside_Scoring"],
  [CoachFlag.InsideScoring, "common_ability_overall_Inside_Scoring"],
  [CoachFlag.OutsideDefense, "common_ability_overall_Outside_Defense"],
  [CoachFlag.InsideDefense, "common_ability_overall_Inside_Defense"],
  [CoachFlag.Playmaking, "common_ability_overall_playmaking"],
  [CoachFlag.Rebounding, "common_ability_overall_rebounding"],
];

/** A row without a `range` uses the one in the parameter table. */
const ATTRIBUTE_ROWS: Record<Attr, { nameKey: string; range?: readonly [number, number] }> = {
  [Attr.InsideAtk]: { nameKey: "common_ability_overall_Inside_Scoring" },
  [Attr.OutsideAtk]: { nameKey: "common_ability_overall_Outside_Scoring" },
  [Attr.PlayMaking]: { nameKey: "common_ability_overall_playmaking" },
  [Attr.InsideDef]: { nameKey: "common_ability_overall_Inside_Defense" },
  [Attr.OutsideDef]: { nameKey: "common_ability_overall_Outside_Defense" },
  [Attr.Rebounding]: { nameKey: "common_ability_overall_rebounding" },
  [Attr.Speed]: { nameKey: "Ability_Speed", range: PHYSIQUE_RANGE },
  [Attr.Power]: { nameKey: "Ability_Strength", range: PHYSIQUE_RANGE },
  [Attr.Dunk]: { nameKey: "Ability_Dunk", range: PHYSIQUE_RANGE },
  [Attr.Age]: { nameKey: "common_player_age", range: [18, 41] },
};

/**
 * A filter with a single choice: the kind of coach here, and the position of players in the
 * subclass `CMarketPlayerFilterHelper`.
 */
export class CMarketPlayerPosFilter<Panel extends ChoicePanel = ChoicePanel> {
  protected readonly _default_pos: number = CoachFlag.AllPos;
  /**
   * Undefined while nothing is chosen, in which case `_default_pos` applies.
   */
  private _pos_select?: number;

  /**
   * Only wires up the controls. The subclass sets its own `_default_pos` and maps after this
   * constructor has returned, so reading them or calling `Refresh` here would come too early.
   */
  constructor(
    protected readonly _ui: Panel,
    private readonly _evt: PlainEvent,
  ) {
    _ui.box_filter.visible = false;
    // Both controls do the same, and choices are stored as they are clicked, so leaving the panel
    // by either one keeps them.
    for (const control of [_ui.spt_filter_close, _ui.btn_filter_ok]) {
      UIScene.EasySetNormalClick(control, this, () => this.ChangeFilterState(false));
    }
    drawCellsWith(_ui.lst_filter_pos, (cell, _index, choice: Choice) =>
      this._DrawChoice(cell, choice),
    );
  }

  /**
   * Only hiding sends the event. Choices made while the panel is open therefore send nothing until
   * it closes.
   */
  ChangeFilterState(isShown: boolean): void {
    this._ui.box_filter.visible = isShown;
    if (!isShown) g_game.message.Send(this._evt);
  }

  GetPosFilter(): number {
    return this._pos_select ?? this._default_pos;
  }

  /**
   * The constructor leaves the list empty, so the owner has to call this or `Clear` before any
   * choices appear.
   */
  Refresh(): void {
    this._ui.lst_filter_pos.array = this._Choices();
  }

  /**
   * Redraws the panel but does not send the refresh event; that waits for
   * `ChangeFilterState(false)`.
   */
  Clear(): void {
    this._pos_select = undefined;
    this.Refresh();
  }

  protected _Choices(): Choice[] {
    return [
      { value: CoachFlag.AllPos, text: g_game.is_cn_strict ? "全部" : TR("ALL") },
      ...COACH_CHOICES.map(([value, key]) => ({ value, text: TR(key) })),
    ];
  }

  private _DrawChoice(cell: ChoiceCell, { value, text, color }: Choice): void {
    const isChosen = value === this.GetPosFilter();
    drawTick(cell.img_select, isChosen);
    cell.alpha = isChosen ? 1 : UNCHOSEN_ALPHA;
    cell.lb.text = text;
    if (color) cell.lb.color = color;
    UIScene.EasySetNormalClick(cell, this, () => {
      // A second click on the chosen entry drops the choice and falls back to the default.
      // Clicking the default entry while it is chosen changes nothing visible.
      this._pos_select = isChosen ? undefined : value;
      this._ui.lst_filter_pos.refresh();
    });
  }
}

/**
 * Filters by a position, and by limits on nine attributes and the age. Both last until the user
 * resets the panel or closes the market.
 */
export class CMarketPlayerFilterHelper extends CMarketPlayerPosFilter<AttributePanel> {
  protected override readonly _default_pos = ETransferMarketFilterType.AllPos;
  /**
   * Holds only values that were set, also for attributes that are not ticked. Unticking one
   * therefore keeps its value for the next time, and moving a slider alone does not filter.
   */
  private _map_attr_value: ReadonlyMap<Attr, number> = new Map();
  private _map_attr_select: ReadonlySet<Attr> = new Set();
  /** The attribute for which the keypad was last opened. */
  private _set_index?: Attr;

  /**
   * `_change_value_evt` is handed to the keypad as the event for its answer. Nothing in this class
   * listens for it, so the owner must pass the value on to `AttrValueUpdate`.
   */
  constructor(
    ui: AttributePanel,
    refreshEvent: PlainEvent,
    private readonly _change_value_evt: AttrValueEvent = EGameEvent.MarketSetFilterAttr,
  ) {
    super(ui, refreshEvent);
    UIScene.EasySetNormalClick(ui.btn_filter_reset, this, this.Clear);
    drawCellsWith(ui.lst_filter_attr, (cell, kind) => this._DrawRow(cell, kind));
  }

  /**
   * Returns ticked attributes only, sorted by their enum number whatever the order of the clicks.
   * One that is ticked but never adjusted gets the bottom of its range, such as 60 for
   * `Attr.Dunk`.
   */
  GetAttrFilterTypeAndValueArray(): AttrFilter {
    const arr_type = [...this._map_attr_select].sort((a, b) => a - b);
    return { arr_type, arr_value: arr_type.map((kind) => this._ValueOf(kind)) };
  }

  /**
   * Does nothing before the keypad has been opened once. The value may lie out of range, as
   * `_SetValue` clamps it.
   */
  AttrValueUpdate(value: number): void {
    if (this._set_index !== undefined) this._SetValue(this._set_index, value);
  }

  override Refresh(): void {
    super.Refresh();
    // Each row draws the attribute that has its index.
    this._ui.lst_filter_attr.array = Object.values(ATTRIBUTE_ROWS);
  }

  /**
   * Empties the attributes first, because `super.Clear` calls the overridden `Refresh`, which
   * redraws both lists from them.
   */
  override Clear(): void {
    this._map_attr_value = new Map();
    this._map_attr_select = new Set();
    super.Clear();
  }

  protected override _Choices(): Choice[] {
    return POSITION_FLAGS.map(([value, position]) => ({
      value,
      text: GetPostionShortening(position),
      color: MAP_POS_FONT.get(position)?.color,
    }));
  }

  /**
   * The handlers below keep the `value` and `isSelected` of this drawing. They stay correct
   * because each change refreshes the list, which draws the row again and replaces them.
   */
  private _DrawRow(cell: AttributeCell, kind: Attr): void {
    const [min, max] = rangeOf(kind);
    const value = this._ValueOf(kind);
    const isSelected = this._map_attr_select.has(kind);
    drawTick(cell.img_select, isSelected);
    cell.lb_attr.text = TR(ATTRIBUTE_ROWS[kind].nameKey);
    cell.lb_min.text = TR(isMaximum(kind) ? "transfer_max" : "transfer_min");
    cell.lb.text = String(value);
    // Removes the handler first, as setting a new range may also change the value.
    Object.assign(cell.slid_change, { changeHandler: undefined, min, max, value });
    // Attached last: were it active while the slider is being set, a redraw would call
    // `_SetValue`, which refreshes the list and draws the row again.
    cell.slid_change.changeHandler = (moved) => this._SetValue(kind, moved);
    drawStep(cell.btn_sub, value > min);
    drawStep(cell.btn_add, value < max);

    UIScene.EasySetNormalClick(cell.btn_sub, this, () => this._SetValue(kind, value - 1));
    UIScene.EasySetNormalClick(cell.btn_add, this, () => this._SetValue(kind, value + 1));
    UIScene.EasySetNormalClick(cell.spt_value, this, () => this._OpenKeypad(kind));
    UIScene.EasySetNormalClick(cell.box_click, this, () => {
      // Takes this attribute out and puts it back only if it was not ticked. The stored value is
      // not touched.
      const others = [...this._map_attr_select].filter((it) => it !== kind);
      this._map_attr_select = new Set(isSelected ? others : [...others, kind]);
      this._ui.lst_filter_attr.refresh();
    });
  }

  private _OpenKeypad(kind: Attr): void {
    const [min, max] = rangeOf(kind);
    // `AttrValueUpdate` receives only a number, so the attribute it belongs to has to be noted
    // before the keypad opens.
    this._set_index = kind;
    g_game.message.Send(EGameEvent.TeamPlayerSellPriceOpen, {
      type: ESellPriceOpenType.SetAttr,
      event: this._change_value_evt,
      value: this._ValueOf(kind),
      min,
      max,
      is_max: isMaximum(kind),
    });
  }

  /**
   * An attribute that was never set stands at the lower end of its range, for example 18 for
   * `Attr.Age`.
   */
  private _ValueOf(kind: Attr): number {
    return this._map_attr_value.get(kind) ?? rangeOf(kind)[0];
  }

  /**
   * All changes by slider, step button or keypad end here, so stored values stay in range: 45 for
   * `Attr.Age` becomes 41. The new pair comes last in the map's entries and so replaces an older
   * one with the same key.
   */
  private _SetValue(kind: Attr, value: number): void {
    this._map_attr_value = new Map([
      ...this._map_attr_value,
      [kind, clamp(value, ...rangeOf(kind))],
    ]);
    this._ui.lst_filter_attr.refresh();
  }
}

/**
 * Age and the three physique attributes have fixed ranges. The other six share two parameters,
 * which are read at each call and not stored.
 */
function rangeOf(kind: Attr): readonly [min: number, max: number] {
  return (
    ATTRIBUTE_ROWS[kind].range ?? [
      g_game.GetParamVal(ZParameterIndex.TLP_MARKET_ATTR_MIN_VAL),
      g_game.GetParamVal(ZParameterIndex.TLP_MARKET_ATTR_MAX_VAL),
    ]
  );
}

export function drawTick(image: Sprite, isTicked: boolean): void {
  image.skin = isTicked ? "ui/basic/icon_select5.png" : "ui/basic/icon_select5b.png";
}

/**
 * Exactly one of the two sprites is visible. For `Attr.Age` at 18, the minus button shows `btn_2`
 * and the plus button `btn_1`.
 */
function drawStep(button: Record<"btn_1" | "btn_2", Sprite>, canMove: boolean): void {
  const { btn_1: active, btn_2: atBound } = button;
  active.visible = canMove;
  atBound.visible = !canMove;
}
