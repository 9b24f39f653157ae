/*
 * Decides how a finished stage's rewards are announced, and draws the window for the case with a
 * new star. The controller compares the reply's stars with those held before: a new one opens the
 * window with the reply, otherwise the rewards go to a message box. The window then draws the
 * stars and rewards, and fits the list's width to its content so that it sits in the middle.
 */
import { clamp } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Bonus, S2CFinishChapterBattleResp } from "../../proto/msgprotoclass_qz";
import type { Cell, Layout } from "../../ui";
import { CBonusInfo } from "../common/QBonus";
import { CBonusGroup } from "../common/QBonusGroup";
import { countStars, STAR_BITS } from "../data/chapters/challengeStars";
import type { NewStarInfo } from "../data/chapters/MgrChapter";
import { EGameEvent } from "../QGameEvent";

type RewardCell = Cell<"scene/challenge_tips2", "lst_bonus">;

const LARGE_STARS = { lit: "ui/challenge/icon_star.png", dark: "ui/challenge/icon_star_0.png" };

/**
 * The stars and rewards of a won stage, usually over its report. Without a new star, a plain
 * message box lists the rewards instead.
 */
export class UIChallengeResultTip extends UIController<[reply: S2CFinishChapterBattleResp]> {
  readonly name = "UIChallengeResultTip";
  override readonly use_stack = false;
  override readonly must_open = true;

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips2.scene", UIChallengeResultTipScene).isShowEffect = false;
    this.On(EGameEvent.ChallengeResultShowTip, this._OnOpen, true);
    this.On(EGameEvent.ChallengeResultHideTip, this.Close);
  }

  /**
   * Sends the same event as the OK button, so both ways end in `Close`.
   */
  protected override Skip(): void {
    g_game.message.Send(EGameEvent.ChallengeResultHideTip);
  }

  private _OnOpen({ msg, old_star }: NewStarInfo): void {
    // Keeps only bits that were not set before. A mask of 7 after an old mask of 3 leaves 4, so
    // one star is new; 3 after 3 leaves 0, and the message box is used.
    if (countStars(msg.ChapterStar & ~old_star) > 0) {
      this.Open(msg);
      return;
    }
    const rewards = CBonusGroup.NewBonusGroupByArrayProtoBonus(msg.BonusArray);
    g_game.MessageBoxAward(rewards.GetMessageBoxAwardParam());
  }
}

class UIChallengeResultTipScene extends UIScene<Layout<"scene/challenge_tips2">> {
  private _widest = 0;

  override OnInitialize(): void {
    const { btn_ok, lst_bonus } = this.ui;
    // Must be read before the first `_CentreRewards`, which overwrites the width. Read later, the
    // limit could be a width already shrunk for a few rewards.
    this._widest = lst_bonus.width;
    this.SetCloseFun(btn_ok, this, () => g_game.message.Send(EGameEvent.ChallengeResultHideTip));
    this.ListUpdateCallback(lst_bonus, drawReward);
  }

  override OnOpen({ ChapterId, ChapterStar, BonusArray }: S2CFinishChapterBattleResp): void {
    const { ui } = this;
    const stage = g_game.zdb.challenge_bonus.GetData(ChapterId);
    ui.rlb_title.text = TR("pve_level_achieve", stage?.Order ?? 0, stage ? TR(stage.Key1) : "???");
    // Lights every star in the reply, including those won earlier, and not only the new ones.
    for (const [index, star] of [ui.img_star1, ui.img_star2, ui.img_star3].entries()) {
      star.skin = ChapterStar & STAR_BITS[index] ? LARGE_STARS.lit : LARGE_STARS.dark;
    }
    ui.lst_bonus.array = [...BonusArray];
    // Needs the array set first, because the width depends on the list's length.
    this._CentreRewards();
  }

  private _CentreRewards(): void {
    const { lst_bonus } = this.ui;
    const step = (lst_bonus.cells[0]?.width ?? 0) + lst_bonus.spaceX;
    // Three cells of 100 with gaps of 10 give 3 * 110 - 10 = 320, as no gap follows the last cell.
    // An empty list would give -10, which is raised to 0, and a long one stops at the width from
    // the layout.
    lst_bonus.width = clamp(lst_bonus.length * step - lst_bonus.spaceX, 0, this._widest);
    lst_bonus.centerX = 0;
  }
}

function drawReward(cell: RewardCell, _index: number, bonus: Bonus): void {
  const reward = new CBonusInfo(bonus.Type, bonus.Number, bonus.Tid);
  cell.img_bonus_icon.skin = reward.GetIcon();
  cell.lb_bonus_val.text = g_game.tools.FormatNumber(reward.num);
}
