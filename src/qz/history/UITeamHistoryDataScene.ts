/*
 * Lists a club's records in groups: a foldable ranking for each total, a fixed layout of five
 * lines for single-game bests, or a bare title where records are lacking. `Refresh` rebuilds the
 * list from the history manager and picks a template for each group, and `_DrawGroup` then
 * recognizes the template by a control that only it has. The one piece of state is the kind of the
 * unfolded ranking. A tap changes it and rebuilds the list, which also folds the ranking that was
 * open before.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, InnerCell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import {
  type RecordGroup,
  type RecordPlayer,
  SINGLE_GAME_KIND,
} from "../data/history/playerRecords";
import { drawPlace } from "../tools/places";

enum ETemplate {
  Empty,
  Ranking,
  SingleGame,
}

type GroupCell<Template extends number = number> = Cell<
  "scene/teamoverview_history_tap02",
  "listPanel",
  Template
>;

/** The titles of the record kinds, which are numbered from 1. */
const TITLE_KEYS = [
  "Team_history_stats_total_appearance",
  "Team_history_stats_total_score",
  "Team_history_stats_total_rebound",
  "Team_history_stats_total_assist",
  "Team_history_stats_total_steal",
  "Team_history_stats_total_block",
  "Team_history_stats_single_record",
];
/**
 * The number is both the record's position in its group, counted from 1, and a part of the control
 * names, as in `lb3_1`. `as const` keeps the numbers as literal types, so that the compiler can
 * check those names.
 */
const SINGLE_GAME_LINES = [
  [1, "Team_history_stats_highest_score"],
  [2, "Team_history_stats_highest_rebound"],
  [3, "Team_history_stats_highest_assist"],
  [4, "Team_history_stats_highest_steal"],
  [5, "Team_history_stats_highest_block"],
] as const;

const SHOWN_FOLDED = 3;
/**
 * Has to agree with the layout, as `_DrawRanking` computes a ranking's height from it.
 */
const LINE_HEIGHT = 44;
/**
 * Stands for no unfolded ranking, which works because no record kind is 0.
 */
const NONE = 0;

/** The club's record holders. Only one ranking at a time shows more than its top three. */
export class UITeamHistoryDataScene extends UIScene<Layout<"scene/teamoverview_history_tap02">> {
  private _expanded_kind = NONE;

  override OnInitialize(): void {
    this.ListPanelUpdateCallback(this.ui.listPanel, this._DrawGroup);
  }

  override OnOpen(): void {
    // A window that comes back from the stack keeps its unfolded ranking; a new opening starts
    // with all of them folded.
    if (!this._open_from_stack) this._expanded_kind = NONE;
    this.Refresh();
  }

  Refresh(): void {
    const { listPanel } = this.ui;
    listPanel.Clear();
    for (const group of g_game.mgr_team_history.dataRecord) {
      listPanel.addItem(group, templateOf(group));
    }
  }

  private _DrawGroup(cell: GroupCell, _index: number, group: RecordGroup): void {
    // Kind 1 reads entry 0 and kind 7 the last one, entry 6. The fallback covers a kind outside
    // the table.
    const title = TR(TITLE_KEYS[group.type - 1] ?? "");
    if ("lst_info" in cell) {
      cell.lb_title.text = title;
      this._DrawRanking(cell, group);
    } else if ("lb_single_title" in cell) {
      cell.lb_single_title.text = title;
      drawSingleGameBests(cell, group.recordPlayers);
    } else {
      cell.title.text = title;
    }
  }

  private _DrawRanking(cell: GroupCell<ETemplate.Ranking>, { type, recordPlayers }: RecordGroup) {
    const { lst_info, btn_transfer: arrow, btn_details } = cell;
    const isExpanded = type === this._expanded_kind;
    const shown = isExpanded ? recordPlayers : recordPlayers.slice(0, SHOWN_FOLDED);
    this.ListUpdateCallback(lst_info, drawLine).array = shown;
    arrow.skin = isExpanded ? "ui/basic/icon_training02.png" : "ui/basic/icon_training01.png";
    arrow.visible = recordPlayers.length > SHOWN_FOLDED;
    // `isExpanded` is the state at the time of this draw. It stays right, as each tap rebuilds the
    // list and so sets new handlers.
    UIScene.EasySetNormalClick(btn_details, this, () => {
      this._expanded_kind = isExpanded ? NONE : type;
      this.Refresh();
    });

    // Five lines in a list 132 high give 5 * 44 - 132 = 88, and all four parts grow by that, which
    // keeps the margins between them. Folding to three lines gives -88. Once the height fits, the
    // growth is 0 and the method returns before `Refresh`, which would otherwise be called at
    // every draw.
    const growth = shown.length * LINE_HEIGHT - lst_info.height;
    if (growth === 0) return;
    for (const part of [lst_info, cell.img_bg, btn_details, cell]) part.height += growth;
    this.ui.listPanel.Refresh();
  }
}

/**
 * The layout of a group. Single-game records are shown only if none is missing, as only their order
 * tells them apart.
 */
function templateOf({ type, recordPlayers: { length } }: RecordGroup): ETemplate {
  if (type < SINGLE_GAME_KIND) return length > 0 ? ETemplate.Ranking : ETemplate.Empty;
  // The exact count also lets `drawSingleGameBests` read entries 0 to 4 without checking that they
  // exist.
  return length === SINGLE_GAME_LINES.length ? ETemplate.SingleGame : ETemplate.Empty;
}

function drawLine(
  line: InnerCell<GroupCell<ETemplate.Ranking>, "lst_info">,
  index: number,
  { playerName, record }: RecordPlayer,
): void {
  line.img_line.visible = index > 0;
  // The place is the position in the list as it was delivered, so equal records still get
  // different places.
  drawPlace(line.lb_place, index + 1);
  line.lb_title.text = literal(playerName);
  line.lb_num.text = String(record);
}

function drawSingleGameBests(cell: GroupCell<ETemplate.SingleGame>, holders: RecordPlayer[]): void {
  for (const [line, titleKey] of SINGLE_GAME_LINES) {
    const { playerName, record } = holders[line - 1];
    cell[`lb${line}_1`].text = TR(titleKey) + literal(playerName);
    cell[`lb${line}_2`].text = String(record);
  }
}
