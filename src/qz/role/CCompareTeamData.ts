/*
 * Fills a list with one row for each compared statistic, holding its title and both clubs' values
 * as text. `RefreshTeamData` computes the rows up front, and the list then calls `UpdateDataItem`
 * to draw them.
 */
import { Label, type List, type Sprite } from "../../engine";
import { TR } from "../../game/globals";
import { childOf } from "../../game/manager/UIManager/UISceneLookup";
import type { CTeam } from "../data/club/CTeam";
import { COMPARED_STATISTICS } from "../data/club/comparison";

export interface ComparedRow {
  titleKey: string;
  texts: [first: string, second: string];
}

/** The table of two clubs' figures per game. */
export class CCompareTeamData {
  /** Also has the list's cells drawn. */
  static RefreshTeamData(first: CTeam, second: CTeam, list: List): void {
    const rows = COMPARED_STATISTICS.map(
      ([titleKey, textOf]): ComparedRow => ({ titleKey, texts: [textOf(first), textOf(second)] }),
    );
    // The handler holds the rows of this call, so another pair of clubs needs a new one.
    list.renderHandler = (cell, index) => CCompareTeamData.UpdateDataItem(cell, index, rows[index]);
    list.array = rows;
    // A list used before may still be scrolled down.
    list.scrollTo(0);
  }

  static UpdateDataItem(cell: Sprite, _index: number, { titleKey, texts }: ComparedRow): void {
    childOf(cell, "lb_title", Label).text = TR(titleKey);
    childOf(cell, "lb_num1", Label).text = texts[0];
    childOf(cell, "lb_num2", Label).text = texts[1];
  }
}
