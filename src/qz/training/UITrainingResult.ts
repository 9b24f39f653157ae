/*
 * Shows one entry for each player report that the training manager has gathered. The controller
 * opens the window only if there are any. The button and `Skip` both send `TrainingResultClose`,
 * and its handler empties the list, closes the window and then tells listeners that it is closed.
 * The scene reads the manager's list afresh on each opening and keeps no copy of its own.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { CTrainingAttribute } from "../data/training/CTrainingAttribute";
import type { CTrainingReportPlayer } from "../data/training/CTrainingReportPlayer";
import { ETrainingReportType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CheckLevelUpInLastTrainig } from "../tools/training";
import { drawAttribute, drawLineHead, drawSubject, fitToRows } from "./reportLines";

type LineCell = Cell<"scene/playertraining_result", "pan_player">;

/**
 * Kinds of report that get the daily title. Any other kind gets the cycle title.
 */
const PRACTICE = [ETrainingReportType.USUALLY_TRAIN, ETrainingReportType.BusinessActivity];
const TITLES = {
  practice: { skin: "ui/basic/bg_title_b.png", textKey: "training_report_type_daily" },
  cycle: { skin: "ui/basic/bg_title_p.png", textKey: "training_report_type_video" },
};

/**
 * Shows the players' new gains: when they are collected, when a player's subject is changed, or
 * after a business activity. Closing the window clears the list, so that it shows them only once.
 */
export class UITrainingResult extends UIController {
  readonly name = "UITrainingResult";
  override readonly must_open = true;

  Initialize(): void {
    this.AddSceneEx("scene/playertraining_result.scene", UITrainingResultScene);
    this.On(EGameEvent.TrainingResultOpen, this._OpenWithGains, true);
    this.On(EGameEvent.TrainingResultClose, this._Dismiss);
  }

  protected override Skip(): void {
    // Goes through the same event as the button, so skipped gains are cleared as well.
    g_game.message.Send(EGameEvent.TrainingResultClose);
  }

  private _OpenWithGains(): void {
    // With no gains nothing opens, so no `TrainingResultClosed` follows either.
    if (g_game.mgr_training.GetTblUsuallyTrainingPlayerReport().length === 0) return;
    this.Open();
  }

  private _Dismiss(): void {
    // Comes before the closing event, so that listeners who ask to open the window again find no
    // old gains.
    g_game.mgr_training.InitUsuallyTrainingPlayerReport();
    this.Close();
    g_game.message.Send(EGameEvent.TrainingResultClosed);
  }
}

class UITrainingResultScene extends UIScene<Layout<"scene/playertraining_result">> {
  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_ok, this, () =>
      g_game.message.Send(EGameEvent.TrainingResultClose),
    );
    this.ListPanelUpdateCallback(this.ui.pan_player, this._DrawLine);
  }

  override OnOpen(): void {
    const { pan_player } = this.ui;
    const lines = g_game.mgr_training.GetTblUsuallyTrainingPlayerReport();
    if (lines.length === 0) return;
    pan_player.Clear();
    for (const line of lines) pan_player.addItem(line);
    pan_player.ScrollToValue(0);
    // Announces risen players only once this window is open. Otherwise the window could open over
    // the announcement.
    if (!this._open_from_stack) CheckLevelUpInLastTrainig();
  }

  /**
   * Runs the full opening again, which rebuilds the entries from the manager's present list.
   */
  override OnReOpen(): void {
    this.OnOpen();
  }

  private _DrawLine(cell: LineCell, _index: number, line: CTrainingReportPlayer): void {
    const title = PRACTICE.includes(line.GetReportType()) ? TITLES.practice : TITLES.cycle;
    cell.img_title.skin = title.skin;
    cell.lb_type.text = TR(title.textKey);
    // The player may no longer be in the roster. He is then drawn without the injury sign.
    cell.img_injury.visible =
      g_game.mgr_roster.FindPlayerData(line.GetPlayerId())?.IsInjure() ?? false;
    drawLineHead(cell, cell.lb_name, line);
    drawSubject(cell, line.GetReportType(), line.GetTrainingType());

    // Each drawn cell has its own inner list, so the callback is set here and not once in
    // `OnInitialize`. It must be in place before the rows get their data.
    const rows = this.ListUpdateCallback(cell.lst_num, (row, _place, change: CTrainingAttribute) =>
      drawAttribute(row, row.lb_project, change),
    );
    rows.array = line.GetValidTrainingAttribute();
    fitToRows(rows, [cell.box_result, cell], this.ui.pan_player);
  }
}
