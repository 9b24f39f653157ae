/*
 * Lists the stages of a chapter with their stars, opponent strength and buttons. The open event
 * carries the chapter and perhaps a stage; the scene stores the chapter id, fills the list and
 * then scrolls it. Each cell asks the chapter manager for its stage's state while it is drawn, so
 * refilling the list after a finished challenge is enough to show new stars and newly opened
 * stages.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { ratio, sumOf } from "../../utils/numbers";
import type { CZdbChallengeBonus } from "../../zdb/rows";
import { SetChallengeStar } from "../data/chapters/SetChallengeStar";
import { MAX_ATTR_CALC_PLAYER_NUM } from "../data/players/attributes";
import { EGameEvent } from "../QGameEvent";
import type { CApBar } from "./CApBar";
import {
  bindListHead,
  chapterPicture,
  drawOpponentLogo,
  hasAllStars,
  playStage,
  starsText,
} from "./chapterViews";

type StageCell = Cell<"scene/challenge_tips", "lst_challenge">;

/** The stages of one chapter. */
export class UIChallenge extends UIController<[chapterId: number, stageId?: number]> {
  readonly name = "UIChallenge";

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips.scene", UIChallengeScene);
    this.OnWaitOpen(EGameEvent.ChallengeOpen, g_game, g_game.RequestGameData, [g_game.mgr_chapter]);
    this.On(EGameEvent.ChallengeClose, this.Close);
  }
}

class UIChallengeScene extends UIScene<Layout<"scene/challenge_tips">> {
  private _ap_bar?: CApBar;
  /**
   * Set on each open, and read by `_Fill` and `_ScrollTo`, which take no chapter of their own.
   */
  private _chapter_id = 0;

  override OnInitialize(): void {
    this._ap_bar = bindListHead(this, this.ui);
    this.SetCloseFun(this.ui.btn_close, this, () => g_game.message.Send(EGameEvent.ChallengeClose));
    this.ListUpdateCallback(this.ui.lst_challenge, this._DrawStage);
    // Only refills: the scroll to a stage is left to `OnOpen`.
    this.On(EGameEvent.ChallengeFinish, this._Fill);
  }

  override OnOpen(chapterId: number, stageId?: number): void {
    const { ui } = this;
    const chapter = g_game.zdb.challenge_group.GetData(chapterId);
    this._chapter_id = chapterId;
    this._ap_bar?.Start();
    ui.lb_name.text = chapter ? TR(chapter.Name) : "";
    ui.lb_desc.text = chapter ? TR(chapter.Explain) : "";
    ui.img_chapter.skin = chapter ? chapterPicture(chapter) : "";
    this._Fill();
    // Comes after `_Fill`, since the index it scrolls to refers to the chapter's list that was
    // just assigned.
    this._ScrollTo(stageId);
  }

  private _Fill(): void {
    this.ui.lb_star_num.text = starsText(this._chapter_id);
    this.ui.lst_challenge.array = g_game.mgr_chapter.GetChallengeList(this._chapter_id);
  }

  /**
   * Scrolls to the given stage. If none is given, scrolls to the one before the first unwon stage,
   * or to the top if the club has won all stages or none.
   */
  private _ScrollTo(stageId: number | undefined): void {
    const { mgr_chapter } = g_game;
    const ids = mgr_chapter.GetChallengeList(this._chapter_id).map(({ ID }) => ID);
    // With stages 1 to 3 of 5 won, the first unwon index is 3 and this gives 2. With none won it
    // is 0 - 1 = -1, and with all won -1 - 1 = -2; `Math.max` below turns both into 0.
    const lastWon = ids.findIndex((id) => !mgr_chapter.ChallengeIsFinish(id)) - 1;
    const index = stageId === undefined ? Math.max(0, lastWon) : ids.indexOf(stageId);
    // A given stage that is not in this chapter has index -1, and the list then stays where it is.
    if (index >= 0) this.ui.lst_challenge.scrollTo(index);
  }

  private _DrawStage(cell: StageCell, _index: number, { ID, Key1 }: CZdbChallengeBonus): void {
    const { mgr_chapter, message } = g_game;
    // A stage for which the manager finds no battle counts as locked.
    const isOpen = mgr_chapter.FindChallengeBattle(ID)?.IsUnlocked() ?? false;
    const isFinished = mgr_chapter.ChallengeIsFinish(ID);
    drawOpponentLogo(cell.spt_icon, ID);
    cell.lb_name.text = TR(Key1);
    cell.lb_score.text = opponentStrength(ID).toFixed(1);
    SetChallengeStar(cell.box_star, mgr_chapter.GetChallengeStarMask(ID), "spt_star", 1, "", false);

    cell.spt_lock.visible = cell.spt_icon.gray = !isOpen;
    // An open stage shows exactly one of the two buttons: view until it is won, and the fast
    // challenge afterwards.
    cell.btn_view.visible = cell.spt_next.visible = isOpen && !isFinished;
    cell.btn_fast_challenge.visible = isOpen && isFinished;
    cell.btn_fast_challenge.label = TR(
      hasAllStars(ID) ? "pve_level_quick_challenge" : "challenge_button",
    );

    const view = () => message.Send(EGameEvent.ChallengeViewOpen, ID);
    UIScene.EasySetNormalClick(cell.btn_view, this, view);
    UIScene.EasySetNormalClick(cell.btn_fast_challenge, this, () => playStage(ID));
    // The background opens the same view as the button, and still does so once the stage is won
    // and that button is hidden. For a locked stage the click must be removed, as the cell may
    // have been drawn before for an open one.
    if (isOpen) UIScene.EasySetNormalClick(cell.img_bg, this, view);
    else UIScene.EasyUnsetClick(cell.img_bg);
  }
}

/** The mean rating of the opponent's best players. */
function opponentStrength(stageId: number): number {
  // `map` makes a new array, so sorting in place does not reorder the manager's player list.
  const best = g_game.mgr_chapter
    .GetChapterAllPlayerList(stageId)
    .map(({ Overall }) => Overall)
    .sort((a, b) => b - a)
    .slice(0, MAX_ATTR_CALC_PLAYER_NUM);
  // Divides by the number of players taken, so a team with fewer than the maximum is not rated
  // lower for its size.
  return ratio(sumOf(best), best.length);
}
