/*
 * Lines enter at the end of one list through Add, and drawLine paints each row in its team's
 * color. Start sets the column headings and empties the list. A click on box_to_bottom scrolls
 * back to the end.
 */
import type { List } from "../../../engine";
import { drawCellsWith } from "../../../engine";
import { TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell } from "../../../ui";
import { ETeam } from "../record/format";
import type { CommentLine } from "../replay/commentary";
import type { MatchLayout } from "./MatchView";

const LINE_COLORS = { home: "#2145d2", away: "#FF2625" };
/** A list this near its end, in pixels, counts as scrolled to it. */
const END_TOLERANCE = 1;

/** The running commentary. It follows its newest line unless the user has scrolled away. */
export class Commentary {
  private readonly _list: List<CommentLine>;

  constructor(private readonly _ui: MatchLayout) {
    this._list = drawCellsWith(_ui.lst_event, drawLine);
    UIScene.EasySetNormalClick(_ui.box_to_bottom, this, this._ScrollToEnd);
  }

  Start(): void {
    this._ui.lb_live_time.text = TR("live_pbp_time");
    this._ui.lb_live_pbp.text = TR("live_pbp_pbp");
    this._ui.lb_live_score.text = TR("live_pbp_score");
    this.Clear();
  }

  Clear(): void {
    this._list.array = [];
  }

  Add(line: CommentLine): void {
    const { scrollBar } = this._list;
    // Read before the line is added, since the new line can move the end. With an old end of 300,
    // a scroll value of 299 or more jumps to the new end, while 250 stays put.
    const end = scrollBar.max;
    this._list.addItem(line);
    if (scrollBar.value >= end - END_TOLERANCE) scrollBar.value = scrollBar.max;
  }

  private _ScrollToEnd(): void {
    this._list.scrollTo(this._list.length);
  }
}

function drawLine(
  cell: Cell<"scene/game_match", "lst_event">,
  index: number,
  line: CommentLine,
): void {
  // Any team but Home gets the away color.
  const color = line.team === ETeam.Home ? LINE_COLORS.home : LINE_COLORS.away;
  Object.assign(cell.lb_time, { text: line.time, color });
  Object.assign(cell.lb_event, { text: line.str, color });
  Object.assign(cell.lb_score, { text: line.score, color });
  // Rows 0, 2 and 4 show the background, rows 1 and 3 do not.
  cell.img_bg.visible = index % 2 === 0;
}
