/*
 * Lets the user try a floor pattern and two colors on a preview of the home court, then sends the
 * finished design. The design is one object, and each of the three lists is tied to one of its
 * parts: a tap on a choice replaces that part, then redraws the lists and the preview from the
 * object. Opening afresh has to fill the object before the first redraw. A tap on a tab goes out
 * as a message and comes back to the method that shows the tab's controls. Nothing leaves the
 * editor until the design is confirmed.
 */
import type { List, WithCells } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { onTabChosen, selectQuietly } from "../common/tabs";
import { GenSerialArr } from "../common/values";
import { EGameEvent } from "../QGameEvent";
import {
  BuildSupporterValue,
  GetAnalysisSupporterValue,
  NEUTRAL_COURT,
} from "../tools/jerseyCodec";
import { RefreshLogo } from "../tools/logos";
import { drawMembersButton } from "../tools/membersButton";
import { floorPicture, paintCourtAreas } from "../tools/stadium";
import { tableColor } from "../tools/tint";

/**
 * The values double as tab indexes, 0 and 1, so their order has to match the tabs in the layout.
 */
enum EStyleTab {
  Pattern,
  Color,
}

type ChoiceCell = Cell<"scene/finances_tap03_stadiumcustomize", "pattern_list" | "color_list1">;
type Part = "home_pattern" | "home_pcolor" | "home_scolor";

const PATTERNS = 8;

const colorOf = (id: number) => tableColor(g_game.zdb.arenaColor.GetData(id)?.ColorValue);
const close = () => g_game.message.Send(EGameEvent.TeamFinanceChangeStadiumStyleClose);

/**
 * The editor of the home court's floor and colors. Anybody can try designs, but only members can
 * save them.
 */
export class UIChangeStadiumStyle extends UIController<[tab?: number]> {
  readonly name = "UIChangeStadiumStyle";

  Initialize(): void {
    this.AddSceneEx("scene/finances_tap03_stadiumcustomize.scene", UIChangeStadiumStyleScene);
    this.On(EGameEvent.TeamFinanceChangeStadiumStyleOpen, this.Open);
    this.On(EGameEvent.TeamFinanceChangeStadiumStyleClose, this.Close, true);
  }
}

class UIChangeStadiumStyleScene extends UIScene<Layout<"scene/finances_tap03_stadiumcustomize">> {
  /** The design on show. Its `away_` fields always keep the plain court's values. */
  private _style = GetAnalysisSupporterValue(NEUTRAL_COURT);
  /**
   * Filled once by `_AddPicker`. `_Begin` uses the lists to learn which ids are on offer, and
   * `_Redraw` to refresh them.
   */
  private readonly _pickers = new Map<Part, List<number>>();

  override OnInitialize(): void {
    const { ui } = this;
    const colors = g_game.zdb.arenaColor.rowCount;
    this._AddPicker("home_pattern", ui.pattern_list, PATTERNS);
    this._AddPicker("home_pcolor", ui.color_list1, colors);
    this._AddPicker("home_scolor", ui.color_list2, colors);
    this.SetCloseFun(ui.btn_close, this, close);
    UIScene.EasySetNormalClick(ui.btn_ok, this, this._Confirm);
    onTabChosen(ui.tab_fun, (tab) =>
      g_game.message.Send(EGameEvent.TeamFinanceChangeStadiumStyleTabChange, tab),
    );
    this.On(EGameEvent.TeamFinanceChangeStadiumStyleTabChange, this._ShowTab);
  }

  override OnOpen(tab = EStyleTab.Pattern): void {
    const { btn_ok, spr_logo } = this.ui;
    RefreshLogo(g_game.mgr_role_info.logo, spr_logo);
    drawMembersButton(btn_ok);
    // Coming back from the stack keeps the unsaved design and the tab that was selected. Starting
    // again here would throw away what the user has tried.
    if (!this._open_from_stack) this._Begin(tab);
    this._Redraw();
    this._ShowTab(this._open_from_stack ? this.ui.tab_fun.selectedIndex : tab);
  }

  private _Begin(tab: EStyleTab): void {
    const current = g_game.mgr_role_info.GetArenaStyleAsgs();
    // Starts with the club's court. Any part that can't be chosen here is replaced by the plain
    // court's.
    const plain = GetAnalysisSupporterValue(NEUTRAL_COURT);
    for (const [part, list] of this._pickers) {
      // With pattern ids from 1 to 8, a club pattern of 12 isn't in the list, so the plain court's
      // pattern stays. A pattern of 3 is taken over.
      if (list.array.includes(current[part])) plain[part] = current[part];
    }
    this._style = plain;
    g_game.message.Send(EGameEvent.TeamFinanceChangeStadiumStyleTabChange, tab);
  }

  private _AddPicker(
    part: Part,
    control: List & WithCells<readonly ChoiceCell[]>,
    count: number,
  ): void {
    const list = this.ListUpdateCallback(control, (cell: ChoiceCell, _index, id: number) =>
      this._DrawChoice(cell, part, id),
    );
    list.array = GenSerialArr(1, count);
    this._pickers.set(part, list);
  }

  private _DrawChoice(cell: ChoiceCell, part: Part, id: number): void {
    const isSelected = this._style[part] === id;
    cell.frame.visible = isSelected;
    // The cells of the pattern list have a `pattern` member and those of the color lists don't,
    // which tells the two kinds apart.
    if ("pattern" in cell) {
      cell.pattern.skin = floorPicture(id);
    } else {
      g_game.tools.AddColorFilterToItem(colorOf(id), cell.color);
      cell.select.visible = isSelected;
    }
    // Set at each draw, as the handler holds the id that the cell shows now.
    UIScene.EasySetNormalClick(cell, this, () => {
      // Builds a new object with one part changed, so a tap on a color leaves the pattern as it
      // was.
      this._style = { ...this._style, [part]: id };
      this._Redraw();
    });
  }

  private _Redraw(): void {
    const { home_pattern, home_pcolor, home_scolor } = this._style;
    for (const list of this._pickers.values()) list.refresh();
    this.ui.pattern.skin = floorPicture(home_pattern);
    paintCourtAreas(this.ui.pattern_box, colorOf(home_pcolor), colorOf(home_scolor));
  }

  private _ShowTab(tab: EStyleTab): void {
    // If this selection counted as a tap, it would send the tab message again and lead back here.
    selectQuietly(this.ui.tab_fun, tab);
    this.ui.pattern_list.visible = tab === EStyleTab.Pattern;
    this.ui.color_box.visible = tab === EStyleTab.Color;
  }

  private _Confirm(): void {
    // The encoded value can be compared directly with the club's stored one. Members are checked
    // first, so others get the notice even for an unchanged design. An unchanged design closes the
    // editor without a request, and a new one closes it only in the request's callback.
    const value = BuildSupporterValue(this._style);
    if (!g_game.mgr_supporter.IsSupporter()) {
      Application.MessageBoxOk("", TR("Supporter_not_buy"));
    } else if (value === g_game.mgr_role_info.arenaStyle) {
      close();
    } else {
      g_game.mgr_finance.stadium.SendChangeStadiumStyle(value, () => {
        Application.MessageBoxOk("", TR("Custom_arena_success"));
        close();
      });
    }
  }
}
