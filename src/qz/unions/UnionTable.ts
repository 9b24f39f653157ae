/*
 * Draws unions into a list panel for both the list and the search window, with at most one of them
 * unfolded. `Show` picks the page and `_Expand` rebuilds the panel's items, which the render
 * handler then draws by template. The unfolded union is remembered between calls, so a redraw with
 * new data keeps it open. Joining starts from the detail row and ends by folding it.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Cell } from "../../ui";
import type { UListPanel } from "../../ui_ext";
import { literal } from "../../utils/literal";
import { GetParamVal } from "../common/parameters";
import { HUNDREDTHS } from "../data/players/attributes";
import type { Union } from "../data/unions/Union";
import { EGameEvent } from "../QGameEvent";
import { RefreshUnionLogo } from "../tools/logos";

type RowCell = Cell<"scene/union_list", "list_panel", ETemplate.Row>;
type DetailCell = Cell<"scene/union_list", "list_panel", ETemplate.Detail>;

enum ETemplate {
  Row = 0,
  Detail = 1,
}

export const UNIONS_PER_PAGE = 12;

/** A page of unions. A tap on one unfolds a row beneath it, from which it can be joined. */
export class UnionTable {
  private _unions: readonly Union[] = [];
  private _expanded?: Union;

  constructor(private readonly _panel: UListPanel) {
    // A union and its detail row are two items with the same data, so only the template id tells
    // which of them to draw.
    _panel.renderHandler = (cell, index) => {
      const union = _panel.GetItemData(index) as Union;
      if (_panel.GetItemTemplateId(index) === ETemplate.Row) this._DrawRow(cell as RowCell, union);
      else this._DrawDetail(cell as DetailCell, union);
    };
  }

  /** Shows a page, counted from 1. The unfolded union stays unfolded if it is on the page. */
  Show(unions: readonly Union[], page = 1): void {
    // Page 2 takes the indexes 12 to 23. A page past the end comes out empty.
    this._unions = unions.slice((page - 1) * UNIONS_PER_PAGE, page * UNIONS_PER_PAGE);
    // Matches by id, as a refreshed list may hold new objects for the same unions. The object
    // found replaces the old one, because `_Expand` and the row's click compare by identity.
    this._Expand(this._unions.find(({ unionId }) => unionId === this._expanded?.unionId));
  }

  /**
   * Only forgets the unfolded union. The panel keeps its items until the next `Show`.
   */
  Fold(): void {
    this._expanded = undefined;
  }

  /**
   * Rebuilds all items, so the detail row lands right beneath its union and an earlier one
   * disappears.
   */
  private _Expand(expanded: Union | undefined): void {
    this._expanded = expanded;
    this._panel.Clear();
    for (const union of this._unions) {
      this._panel.addItem(union, ETemplate.Row);
      if (union === expanded) this._panel.addItem(union, ETemplate.Detail);
    }
  }

  private _DrawRow(cell: RowCell, union: Union): void {
    RefreshUnionLogo(union.unionLogo, cell.spr_logo);
    cell.rlb_name.text = literal(union.unionName);
    cell.lb_power.text = String(union.avgTeamPower / HUNDREDTHS);
    cell.lb_number.text = `${union.number_of_members}/${GetParamVal(EParameter.UnionMaxMembers)}`;
    UIScene.EasySetNormalClick(cell, this, () => {
      if (union === this._expanded) this._Expand(undefined);
      else this._Unfold(union);
    });
  }

  /** Unfolds a union's details, and scrolls them into view if they end below the panel's edge. */
  private _Unfold(union: Union): void {
    const { _panel, _unions } = this;
    this._Expand(union);
    // Counts the rows down to and including the tapped one. No other detail row can lie above it,
    // as only one union is unfolded at a time.
    const rows = _unions.indexOf(union) + 1;
    const [row, detail] = [ETemplate.Row, ETemplate.Detail].map((it) => _panel.GetTemplateSize(it));
    // For the third union, with rows of 80, a detail of 120 and a panel of 300, this is 3 * 80 +
    // 120 - 300 = 60. A negative result means that the details end above the panel's lower edge
    // even without scrolling.
    const scrollToShowIt = rows * row + detail - _panel.height;
    // Scrolls only downwards. If the panel is already at 100 and 60 would do, it stays where it
    // is.
    if (scrollToShowIt > _panel.getScrollValue()) _panel.ScrollToValue(scrollToShowIt);
  }

  private _DrawDetail(cell: DetailCell, union: Union): void {
    cell.rlb_leader.text = `${TR("union_list_leader")}: ${literal(union.leaderName)}`;
    cell.rlb_requirement.text = `${TR("union_list_requirement")}: ${union.str_apply_limit}`;
    cell.btn_join.label = TR(union.is_applied ? "union_list_applied" : "union_list_join");
    cell.btn_join.disabled = union.is_applied;
    UIScene.EasySetNormalClick(cell.btn_join, this, () => this._ApplyToJoin(union));
  }

  /**
   * The reply may mean that the club is now a member or that it has only applied. The manager's
   * state decides between opening the union's window and showing a tip.
   */
  private _ApplyToJoin({ unionId }: Union): void {
    g_game.mgr_union.SendApplicantJoinUnion(unionId, () => {
      this._Expand(undefined);
      if (g_game.mgr_union.has_joined_union) g_game.message.Send(EGameEvent.UnionDetailOpen);
      else Application.MessageBoxOk("", TR("union_list_join_tip"));
    });
  }
}
