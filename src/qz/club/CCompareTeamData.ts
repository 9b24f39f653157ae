/*
 * Computes one row per compared statistic, with a text for each club, and shows the rows in a
 * list. The texts are fixed when the list is filled, so a later change to a club needs another
 * call.
 */
import type { List } from "../../engine";
import { drawCellsWith, type WithCells } from "../../engine";
import { TR } from "../../game/globals";
import type { Cell } from "../../ui";
import type { CTeam } from "../data/club/CTeam";
import { COMPARED_STATISTICS } from "../data/club/comparison";

type RowCell = Cell<"scene/teamoverview_tap02_3", "lst_data">;

export interface ComparedRow {
  titleKey: string;
  /**
   * In the order of the clubs passed to `RefreshTeamData`, which is also the order of the columns.
   */
  texts: [first: string, second: string];
}

/** The table that compares two clubs' statistics. */
export class CCompareTeamData {
  /** Fills the list, and sets how its cells are drawn. */
  static RefreshTeamData(first: CTeam, second: CTeam, list: List & WithCells<[RowCell]>): void {
    const rows = COMPARED_STATISTICS.map(
      ([titleKey, textOf]): ComparedRow => ({ titleKey, texts: [textOf(first), textOf(second)] }),
    );
    drawCellsWith(list, CCompareTeamData.UpdateDataItem).array = rows;
    // The list may still be scrolled down from an earlier comparison.
    list.scrollTo(0);
  }

  static UpdateDataItem(cell: RowCell, _index: number, { titleKey, texts }: ComparedRow): void {
    cell.lb_title.text = TR(titleKey);
    cell.lb_num1.text = texts[0];
    cell.lb_num2.text = texts[1];
  }
}
