/*
 * Lists the training reports in one flat panel, where the open report is followed by its subject
 * headings and player lines. `RefreshUI` rebuilds the panel from the manager's list on opening, on
 * a refresh event and after a tap on a header. The template given with each entry decides which
 * cell it gets, and `_DrawEntry` hands both to the matching drawing method. The drawing of lines,
 * subjects and attributes is shared with the result window through `reportLines`.
 */
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, InnerCell, Layout } from "../../ui";
import type { CTrainingAttribute } from "../data/training/CTrainingAttribute";
import type { CTrainingReport } from "../data/training/CTrainingReport";
import type { CTrainingReportPlayer } from "../data/training/CTrainingReportPlayer";
import { ETrainingReportType, ETrainingTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawAttribute, drawLineHead, drawSubject, fitToRows } from "./reportLines";

enum ETemplate {
  Header,
  Subject,
  LineWithRows,
  Line,
}

type ReportCell<T extends ETemplate = ETemplate> = Cell<
  "scene/playertraining_tap03",
  "pan_report",
  T
>;
type LineCell = ReportCell<ETemplate.Line | ETemplate.LineWithRows>;
type RowCell = InnerCell<ReportCell<ETemplate.LineWithRows>, "lst_project">;

/** A report's header, one of its subjects (with `subject`), or a player's line. */
type Entry = { report: CTrainingReport; subject?: number } | { line: CTrainingReportPlayer };

const CARETS = { shut: "ui/basic/icon_training01.png", open: "ui/basic/icon_training02.png" };
const UPPER_BARS = {
  rise: "ui/basic/jindutiao01_b01progress.png",
  fall: "ui/basic/jindutiao01_b03progress.png",
};

/** The reports, newest first. One at a time unfolds into its subjects and players. */
export class UITrainingReportScene extends UIScene<Layout<"scene/playertraining_tap03">> {
  /**
   * Compared by identity while adding and drawing, so `RefreshUI` must first replace it with the
   * object from the present list.
   */
  private _unfolded?: CTrainingReport;

  override OnInitialize(): void {
    this.ListPanelUpdateCallback(this.ui.pan_report, this._DrawEntry);
    UIScene.EasySetNormalClick(this.ui.btn_go, this, () =>
      g_game.message.Send(EGameEvent.TrainingTabChangeIndex, ETrainingTab.UsuallyTraining),
    );
    this.On(EGameEvent.TrainingRefresh, this.RefreshUI);
  }

  override OnOpen(): void {
    // Coming back from the stack keeps the report open, while a fresh opening folds everything.
    if (!this._open_from_stack) this._unfolded = undefined;
    this.RefreshUI();
  }

  RefreshUI(): void {
    const { pan_report, img_empty, lb_explain, btn_go } = this.ui;
    const reports = g_game.mgr_training.GetTrainingReportList();
    pan_report.visible = reports.length > 0;
    // The picture, the explanation and the button to daily training take the place of an empty
    // list.
    img_empty.visible = lb_explain.visible = btn_go.visible = !pan_report.visible;
    // Finds the unfolded report again: after a reload it is a new object, perhaps in another place.
    const unfolded = this._unfolded && keyOf(this._unfolded);
    // With nothing unfolded the key is undefined, which equals no report's key, so all stay
    // folded. The same happens if the unfolded report has left the list.
    this._unfolded = reports.find((report) => keyOf(report) === unfolded);

    pan_report.Clear();
    for (const report of reports) {
      pan_report.addItem({ report }, ETemplate.Header);
      if (report === this._unfolded) this._AddDetails(report);
    }
  }

  private _AddDetails(report: CTrainingReport): void {
    const { pan_report } = this.ui;
    // Reports of aged players list their lines directly, without subject headings.
    const hasSubjects = report.GetType() !== ETrainingReportType.PLAYER_AGED;
    for (const [subject, lines] of report.GetTblPlayerReport()) {
      if (hasSubjects) pan_report.addItem({ report, subject }, ETemplate.Subject);
      for (const line of lines) {
        // `_DrawLine` fills attribute rows only in a cell that has `lst_project`, so the template
        // must be chosen from the same attribute list that is drawn later.
        const hasRows = line.GetValidTrainingAttribute().length > 0;
        pan_report.addItem({ line }, hasRows ? ETemplate.LineWithRows : ETemplate.Line);
      }
    }
  }

  /**
   * The `in` checks narrow the type of the cell as well as that of the entry. If the two don't
   * belong together, nothing is drawn.
   */
  private _DrawEntry(cell: ReportCell, _index: number, entry: Entry): void {
    if ("line" in entry) {
      if ("lb_player_name" in cell) this._DrawLine(cell, entry.line);
    } else if ("box_item" in cell) this._DrawHeader(cell, entry.report);
    else if ("lb_project" in cell) drawSubject(cell, entry.report.GetType(), entry.subject ?? 0);
  }

  private _DrawHeader(cell: ReportCell<ETemplate.Header>, report: CTrainingReport): void {
    const isOpen = report === this._unfolded;
    cell.img_type.skin = report.GetTypeColor();
    cell.img_type.gray = report.GetType() === ETrainingReportType.PLAYER_AGED;
    cell.lb_type.text = report.GetTypeStr();
    cell.lb_time.text = g_game.tools.ConvertTimeDesc(report.GetReportTime());
    cell.lb_num.text = String(report.GetTrainingNumberOfPlayer());
    cell.img_open.skin = isOpen ? CARETS.open : CARETS.shut;
    // The handler keeps the state from the time of drawing. It works because each tap rebuilds the
    // list and so draws the header again with the new state.
    UIScene.EasySetNormalClick(cell.box_item, this, () => {
      this._unfolded = isOpen ? undefined : report;
      this.RefreshUI();
    });
  }

  private _DrawLine(cell: LineCell, line: CTrainingReportPlayer): void {
    drawLineHead(cell, cell.lb_player_name, line);
    if (!("lst_project" in cell)) return;
    const rows = this.ListUpdateCallback(cell.lst_project, this._DrawRow);
    rows.array = line.GetValidTrainingAttribute();
    // Comes after the rows have their data, since the fitting concerns the list as it is now
    // filled.
    fitToRows(rows, [cell], this.ui.pan_report);
  }

  private _DrawRow(row: RowCell, _index: number, change: CTrainingAttribute): void {
    drawAttribute(row, row.lb_name, change);
    // An increment of zero gets the same bar as a rise; only a negative one counts as a fall.
    if (row.pgb_bg.bar)
      row.pgb_bg.bar.skin = UPPER_BARS[change.GetIncrement() < 0 ? "fall" : "rise"];
  }
}

/** Reports of one kind can have the same time, but not the same players. */
function keyOf(report: CTrainingReport): string {
  const lines = [...report.GetTblPlayerReport().values()].flat();
  // Sorting makes the key independent of the order of subjects and lines. For type 1, time 500 and
  // players 7 and 12 the key is "1,500,12,7", because the default sort compares ids as text.
  const players = lines.map((line) => line.GetPlayerId()).sort();
  return [report.GetType(), report.GetReportTime(), ...players].join();
}
