/*
 * Lets the user choose a training subject for one player, in a daily and a cycle form that share
 * the same window. The controller opens and closes the scene on game events, and both buttons of
 * the scene end by sending the close event. The scene holds the trainee, the form and the selected
 * subject. Selecting a subject rebuilds the whole list from them, and the selection reaches the
 * training manager only on confirmation. While the `WelcomeTraining` guide runs, the scene also
 * points at the subject with the highest effect level.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import {
  type CTrainingPlayer,
  iconOf,
  NO_SUBJECT,
  type SubjectRow,
} from "../data/training/CTrainingPlayer";
import { ETrainingType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawFace } from "../tools/avatars";

enum ETemplate {
  Subject,
  Details,
}

type EntryCell = Cell<"scene/playertraining_selectproject", "pan_player">;

const USUAL_TALK_Y = 400;
/** The guide's talk box lies below the entries up to this index, and above the later ones. */
const LAST_HIGH_ENTRY = 7;

/** Chooses a player's subject for daily or cycle training. Colours show how well each suits him. */
export class UITrainingPlan extends UIController<[playerId: string, type?: ETrainingType]> {
  readonly name = "UITrainingPlan";

  Initialize(): void {
    this.AddSceneEx("scene/playertraining_selectproject.scene", UITrainingPlanScene);
    this.On(EGameEvent.TrainingPlanOpen, this.Open);
    this.On(EGameEvent.TrainingPlanClose, this.Close);
  }
}

class UITrainingPlanScene extends UIScene<Layout<"scene/playertraining_selectproject">> {
  private _trainee?: CTrainingPlayer;
  /**
   * Decides which subject table is read, which effects are shown and which request `_Confirm`
   * sends. `OnOpen` must set it before the first `_Select`.
   */
  private _is_daily = true;
  private _selected = NO_SUBJECT;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_cancel, this, this._Cancel);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._Confirm);
    this.ListPanelUpdateCallback(this.ui.pan_player, this._DrawEntry);
  }

  override OnOpen(playerId: string, type = ETrainingType.Usually): void {
    const { mgr_training, mgr_guide } = g_game;
    this._is_daily = type === ETrainingType.Usually;
    this._trainee = mgr_training.GetUsuallyTrainingPlayerById(playerId);
    // Both kinds of training look the player up here. An unknown id closes the window before
    // anything is drawn.
    if (!this._trainee) {
      close();
      return;
    }
    const player = this._trainee.GetTeamPlayer();
    drawFace(this.ui.box_head, player?.playerFace);
    this.ui.lb_player.text = player.playerName;
    const present = this._is_daily
      ? this._trainee.GetLastTrainingSubJect()
      : this._trainee.GetSubject();
    // A window that comes back from the stack keeps the choice not yet confirmed. Otherwise it
    // starts from the subject the player has now.
    this._Select(this._open_from_stack ? this._selected : present);
    this.ui.pan_player.ScrollToValue(0);
    if (mgr_guide.IsStarted(EGuideIndex.WelcomeTraining)) {
      g_game.timer.FrameOnce(1, this, this._PointAtBest, [this._trainee]);
    }
  }

  /** Doesn't redraw during the `WelcomeTraining` guide, which points at one of the entries. */
  override Renew(playerId: string, type?: ETrainingType): void {
    if (!g_game.mgr_guide.IsStarted(EGuideIndex.WelcomeTraining)) super.Renew(playerId, type);
  }

  private _Subjects(): SubjectRow[] {
    const { rows } = g_game.zdb[this._is_daily ? "training_subject" : "training_cyclesubject"];
    // Sorts a copy, because `sort` works in place and would reorder the shared table.
    return [...rows].sort((a, b) => a.SequenceID - b.SequenceID);
  }

  private _Select(subject: number): void {
    const { pan_player } = this.ui;
    this._selected = subject;
    this.ui.btn_ok.disabled = subject === NO_SUBJECT;
    pan_player.Clear();
    for (const row of this._Subjects()) {
      pan_player.addItem(row, ETemplate.Subject);
      // The details are an entry of their own right after the selected subject, so later entries
      // move down by one. With the subject at index 2 selected, its details are at 3 and the next
      // subject is at 4.
      if (row.Id === subject) pan_player.addItem(row, ETemplate.Details);
    }
  }

  private _DrawEntry(cell: EntryCell, _index: number, row: SubjectRow): void {
    const trainee = this._trainee;
    if (!trainee) return;
    // Only the details template has `box_details`, so this check tells the two kinds of cell
    // apart.
    if ("box_details" in cell) {
      cell.lb_name.text =
        TR(row.TrainingDesc) + trainee.GetTrainingEffectDesc(row.Id, this._is_daily);
      cell.img_icon_big.skin = iconOf(row, true);
      return;
    }
    cell.lb_name.text = TR(row.Name);
    cell.img_icon.skin = iconOf(row);
    cell.spt_check.visible = row.Id === this._selected;
    cell.img_color.skin = trainee.GetTrainingEffectSpriteName(row.Id, this._is_daily);
    UIScene.EasySetNormalClick(cell, this, () => {
      g_game.message.Send(EGameEvent.TrainingSelectPlanSelected);
      // Tapping the selected subject again still sends the event above, but doesn't rebuild the
      // list.
      if (row.Id !== this._selected) this._Select(row.Id);
    });
  }

  /** Has the guide highlight the subject that does most for the player. */
  private _PointAtBest(trainee: CTrainingPlayer): void {
    const { pan_player } = this.ui;
    // Holds one level per list entry, not per subject. The details entry has the same row as the
    // subject above it and so the same level.
    const levels = Array.from({ length: pan_player.GetItemCount() }, (_, index) => {
      const { Id } = pan_player.GetItemData(index) as SubjectRow;
      return trainee.GetTrainingEffectLv(Id, this._is_daily);
    });
    // Takes the first of equal levels: 1, 3, 3, 2 gives index 1, which is the subject and not its
    // details. An empty list makes `indexOf` return -1, which becomes 0.
    const best = Math.max(0, levels.indexOf(Math.max(...levels)));
    pan_player.ScrollToIndex(best);
    const pos_to = { x: 0, y: this._TalkY(best) };
    g_game.guide.OpenTalk([
      { label: TR("Guidance_training4"), btn_visible: false, mask_visible: false, pos_to },
    ]);
    g_game.guide.ShowMaskByVar([this.owner.name, `${this.name}/pan_player`, `item${best}`]);
  }

  /**
   * For an entry up to index 7 the box starts at the bottom edge of the cell. Beyond that only the
   * distance from index 7 counts: index 9 with cells 100 high gives 200.
   */
  private _TalkY(index: number): number {
    const { pan_player } = this.ui;
    const cell = pan_player.getChildByName(`item${index}`);
    if (!cell) return USUAL_TALK_Y;
    if (index > LAST_HIGH_ENTRY) return (index - LAST_HIGH_ENTRY) * cell.height;
    return pan_player.localToGlobal({ x: 0, y: 0 }).y + cell.y + cell.height;
  }

  private _Confirm(): void {
    const { mgr_training } = g_game;
    if (!this._trainee || this._selected === NO_SUBJECT) return;
    const player = this._trainee.GetTeamPlayer();
    // A cycle subject is sent even if it is unchanged. A daily one is sent only if it differs from
    // the present one, though the window closes either way.
    if (!this._is_daily) mgr_training.SendSeatSubject(player, this._selected);
    else if (this._selected !== this._trainee.GetLastTrainingSubJect()) {
      mgr_training.SendChangeUsuallyTrainingProject(player.playerId, this._selected);
    }
    close();
  }

  /** Closes the window. A player who was only just picked for a seat loses it again. */
  private _Cancel(): void {
    if (!this._is_daily) g_game.mgr_training.RestoreSeats();
    close();
  }
}

function close(): void {
  g_game.message.Send(EGameEvent.TrainingPlanClose);
}
