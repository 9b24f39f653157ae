import { Image, Label, type List, type Sprite } from "../../../engine";
import { TR } from "../../../game/globals";
import { childOf, UIScene } from "../../../game/manager/UIManager";
import { ETeam } from "../record/format";
import type { CommentLine } from "../replay/commentary";
import type { MatchLayout } from "./MatchView";

const LINE_COLORS = { home: "#2145d2", away: "#FF2625" };
/** A list this near its end, in pixels, counts as scrolled to it. */
const END_TOLERANCE = 1;

/** The running commentary. It follows its newest line unless the reader has scrolled away. */
export class Commentary {
  private readonly _list: List<CommentLine>;

  constructor(private readonly _ui: MatchLayout) {
    this._list = _ui.lst_event as List<CommentLine>;
    this._list.renderHandler = (cell, index) => drawLine(cell, index, this._list.array[index]);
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
    const end = scrollBar.max;
    this._list.addItem(line);
    if (scrollBar.value >= end - END_TOLERANCE) scrollBar.value = scrollBar.max;
  }

  private _ScrollToEnd(): void {
    this._list.scrollTo(this._list.length);
  }
}

function drawLine(cell: Sprite, index: number, line: CommentLine): void {
  const color = line.team === ETeam.Home ? LINE_COLORS.home : LINE_COLORS.away;
  const texts = { lb_time: line.time, lb_event: line.str, lb_score: line.score };
  for (const [name, text] of Object.entries(texts)) {
    Object.assign(childOf(cell, name, Label), { text, color });
  }
  childOf(cell, "img_bg", Image).visible = index % 2 === 0;
}
