/*
 * Shows a transfer log as a folding list: a heading for each season and, below the unfolded one,
 * its deals grouped by direction. The open event takes the log from the history manager and passes
 * it to the scene as an argument. The scene holds on to that log and to the unfolded season.
 * Opening, tapping a season and the refresh event all lead to `Unfold`, which stores the season
 * and rebuilds the list.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { literal } from "../../utils/literal";
import type { SeasonTransfers, TransferInfo } from "../data/history/MgrTeamHistory";
import { ETeamHistoryTransferType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { seasonLabel } from "../tools/texts";

enum ETemplate {
  Season,
  Direction,
  Transfer,
}

type ListCell<Template extends number = number> = Cell<
  "scene/teamoverview_history_transfer",
  "list",
  Template
>;

type Log = ReadonlyMap<number, SeasonTransfers>;

/** A club's transfers by season, one season unfolded at a time. Load them before opening this. */
export class UITransferHistory extends UIController<[log: Log, unfolded?: number]> {
  readonly name = "UITransferHistory";

  Initialize(): void {
    const scene = this.AddSceneEx(
      "scene/teamoverview_history_transfer.scene",
      UITransferHistoryScene,
    );
    // The window keeps its log, as another club's may be fetched while it is covered.
    const open = () => this.Open(g_game.mgr_team_history.GetTransferInfo());
    this.On(EGameEvent.TransferHistoryOpen, open, true);
    this.On(EGameEvent.TransferHistoryClose, this.Close, true);
    // Folds all seasons and lists the log that the window already holds; it doesn't take a new one
    // from the manager.
    this.On(EGameEvent.TransferHistoryRefresh, () => scene.Unfold(undefined));
  }
}

class UITransferHistoryScene extends UIScene<Layout<"scene/teamoverview_history_transfer">> {
  private _log: Log = new Map();
  private _unfolded?: number;

  override OnInitialize(): void {
    const { btn_close, list } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.TransferHistoryClose));
    this.ListPanelUpdateCallback(list, this._DrawCell);
  }

  override OnOpen(log: Log, unfolded?: number): void {
    this._log = log;
    this.Unfold(unfolded);
  }

  /**
   * Lists the seasons, and the transfers of the unfolded one. Each heading takes its data from its
   * first transfer.
   */
  Unfold(unfolded: number | undefined): void {
    if (!this.loaded) return;
    const { list } = this.ui;
    // Has to be stored before the rows are drawn, as `_DrawSeason` compares each season with it to
    // choose the arrow.
    this._unfolded = unfolded;
    // Puts the present state into the controller's arguments, which are what `OnOpen` receives.
    // Reopening with them shows the same log with the same season unfolded.
    this.owner.ChangeArgs(this._log, unfolded);
    list.Clear();
    // A map keeps the order of insertion, so seasons added as 1, 2, 3 are listed as 3, 2, 1.
    // `reverse` works on the spread copy and leaves the map as it is.
    for (const [season, directions] of [...this._log].reverse()) {
      const groups = [...directions.values()];
      // Relies on each season having at least one direction, and on each direction having at least
      // one transfer.
      list.addItem(groups[0][0], ETemplate.Season);
      // An `unfolded` of `undefined` matches no season, which leaves just the headings. An
      // unfolded season with one sale and two purchases takes 1 + (1 + 1) + (1 + 2) = 6 rows.
      if (season !== unfolded) continue;
      for (const transfers of groups) {
        list.addItem(transfers[0], ETemplate.Direction);
        for (const transfer of transfers) list.addItem(transfer, ETemplate.Transfer);
      }
    }
  }

  private _DrawCell(cell: ListCell, _index: number, transfer: TransferInfo): void {
    const isSale = transfer.type === ETeamHistoryTransferType.Sale;
    if ("rlb_season" in cell) {
      this._DrawSeason(cell, transfer.seasonIndex);
    } else if ("lb_direction" in cell) {
      cell.lb_direction.text = isSale
        ? TR("player_details_contract_button_sell")
        : TR("Honorskill_Buy_Button");
    } else {
      this._DrawTransfer(cell, transfer, isSale);
    }
  }

  private _DrawSeason(cell: ListCell<ETemplate.Season>, season: number): void {
    cell.rlb_season.text = `[b]${seasonLabel(season)}`;
    cell.image.skin =
      season === this._unfolded ? "ui/basic/icon_training02.png" : "ui/basic/icon_training01.png";
    UIScene.EasySetNormalClick(cell, this, () => this.Unfold(season));
  }

  private _DrawTransfer(cell: ListCell<ETemplate.Transfer>, deal: TransferInfo, isSale: boolean) {
    // A sale brings money in, so its sum gets the plus color and the arrow keeps its designed
    // direction. A purchase gets the minus color and an arrow turned around.
    const color = isSale ? EColorType.plus_number_color : EColorType.minus_number_color;
    cell.lb_name.text = literal(deal.playerName);
    cell.from_to.rotation = isSale ? 0 : 180;
    cell.team_name.text = literal(deal.teamName);
    cell.number.text = g_game.tools.FormatNumber(Number(deal.money));
    cell.number.color = color.hexColorStr();
    UIScene.EasySetNormalClick(cell.btn_player, this, () =>
      g_game.mgr_league_rank.LeagueRankOpenPlayerDetail(deal.teamId, deal.playerId),
    );
  }
}
