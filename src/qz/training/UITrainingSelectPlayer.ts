/*
 * Offers the players who are not yet in training and lets the user select one of them. The scene
 * keeps only the selected id and looks it up in a fresh list from the manager, both on opening and
 * on confirmation. Confirming puts the player into training, closes this window and opens the
 * choice of subject for cycle training.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { CPlayerData } from "../data/players/CPlayerData";
import { ETrainingType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawPerson, drawPositions } from "./squadRows";

type PlayerCell = Cell<"scene/playertraining_selectplayer", "lst_player">;

/** Picks the player for a free training seat, then opens the window that chooses his subject. */
export class UITrainingSelectPlayer extends UIController {
  readonly name = "UITrainingSelectPlayer";

  Initialize(): void {
    this.AddSceneEx("scene/playertraining_selectplayer.scene", UITrainingSelectPlayerScene);
    this.On(EGameEvent.TrainingSelectPlayerOpen, this.Open);
    this.On(EGameEvent.TrainingSelectPlayerClose, this.Close);
  }
}

class UITrainingSelectPlayerScene extends UIScene<Layout<"scene/playertraining_selectplayer">> {
  /** The selected player's id. */
  private _selected?: string;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_cancel, this, close);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._Confirm);
    this.ListUpdateCallback(this.ui.lst_player, this._DrawPlayer);
  }

  override OnOpen(): void {
    const players = g_game.mgr_training.GetUnTrainList();
    const isStillFree = players.some(({ playerId }) => playerId === this._selected);
    // Keeps the selection only when the window comes back from the stack and the player is still
    // on offer. It is settled before the list is filled, because `_DrawPlayer` compares each row
    // with it.
    this._Select(this._open_from_stack && isStillFree ? this._selected : undefined);
    this.ui.lst_player.array = players;
    this.ui.lst_player.scrollTo(0);
  }

  override OnOpened(): void {
    g_game.message.Send(EGameEvent.TrainingSelectPlayerOpened);
  }

  /**
   * The one place that changes the selection, so that the OK button is enabled exactly while a
   * player is selected.
   */
  private _Select(playerId?: string): void {
    this._selected = playerId;
    this.ui.btn_ok.disabled = playerId === undefined;
  }

  private _DrawPlayer(cell: PlayerCell, _index: number, player: CPlayerData): void {
    cell.spt_pos.visible = player.playerId === this._selected;
    drawPerson(cell, player);
    drawPositions(cell, player);
    g_game.tools.DrawPlayerStar(player, cell.lst_star);
    UIScene.EasySetNormalClick(cell.btn_select, this, () => {
      this._Select(player.playerId);
      // Redraws the rows, so that the mark leaves the row selected before and appears on this one.
      this.ui.lst_player.refresh();
      g_game.message.Send(EGameEvent.TrainingSelectPlayerSelected);
    });
  }

  private _Confirm(): void {
    const players = g_game.mgr_training.GetUnTrainList();
    const player = players.find(({ playerId }) => playerId === this._selected);
    // If the player has left the list in the meantime, nothing is sent and the window stays open.
    if (!player) return;
    // The player gets his place before he has a subject. Cancelling the next window takes it back
    // through `RestoreSeats`.
    g_game.mgr_training.AddTrainingPlayer(player);
    close();
    g_game.message.Send(EGameEvent.TrainingPlanOpen, player.playerId, ETrainingType.Cycle);
  }
}

function close(): void {
  g_game.message.Send(EGameEvent.TrainingSelectPlayerClose);
}
