/*
 * Lists the challenge chapters with their stars and locks, below a head with energy, skill money
 * and overall progress. The controller turns the open and close events into opening and closing
 * the scene, and the opening goes through a request for the chapter manager's data. The scene's
 * own buttons only send messages. The rows are set once at initialization, while stars, locks and
 * progress are read from the manager whenever the scene opens.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { ratio } from "../../utils/numbers";
import type { CZdbChallengeGroup } from "../../zdb/rows";
import { EGameEvent } from "../QGameEvent";
import type { CApBar } from "./CApBar";
import { bindListHead, chapterPicture, starsText } from "./chapterViews";

type ChapterCell = Cell<"scene/challenge", "lst_chapter">;

/** The chapters of the challenges against the computer. */
export class UIChapter extends UIController {
  readonly name = "UIChapter";

  Initialize(): void {
    this.AddSceneEx("scene/challenge.scene", UIChapterScene);
    this.OnWaitOpen(EGameEvent.ChapterOpen, g_game, g_game.RequestGameData, [g_game.mgr_chapter]);
    this.On(EGameEvent.ChapterClose, this.Close);
  }
}

class UIChapterScene extends UIScene<Layout<"scene/challenge">> {
  private _ap_bar?: CApBar;

  override OnInitialize(): void {
    const { ui } = this;
    const { message } = g_game;
    this._ap_bar = bindListHead(this, ui);
    this.SetCloseFun(ui.btn_close, this, () => message.Send(EGameEvent.ChapterClose));
    UIScene.EasySetNormalClick(ui.btn_item, this, () => message.Send(EGameEvent.ChallengeItemOpen));
    UIScene.EasySetNormalClick(ui.btn_skill_point, this, () =>
      message.Send(EGameEvent.SkillMoneyExchangeOpen),
    );
    // The spread gives the list an array of its own, so that changes to the list's array can't
    // alter the shared table.
    this.ListUpdateCallback(ui.lst_chapter, this._DrawChapter).array = [
      ...g_game.zdb.challenge_group.rows,
    ];
    this.On(EGameEvent.SkillMoneyUpdate, this._DrawSkillMoney);
  }

  override OnOpen(): void {
    const { cur, max } = g_game.mgr_chapter.GetAllChapterStarNum();
    this._ap_bar?.Start();
    this._DrawSkillMoney();
    // Rounds down, so that 100% appears only with every star earned: 299 of 300 stars make 99.67,
    // shown as 99%.
    this.ui.lb_progress_num.text = `${Math.floor(ratio(100 * cur, max))}%`;
    // The array isn't set again after initialization, so the cells must be redrawn here to show
    // stars and chapters gained since the last opening.
    this.ui.lst_chapter.refresh();
  }

  private _DrawSkillMoney(): void {
    this.ui.lb_skill_point.text = g_game.tools.FormatNumber(g_game.mgr_currency.skill_money);
  }

  private _DrawChapter(cell: ChapterCell, _index: number, chapter: CZdbChallengeGroup): void {
    const isOpen = g_game.mgr_chapter.ChapterIsUnlock(chapter.Id);
    cell.lb_chapter_name.text = TR(chapter.Name);
    cell.lb_star_num.text = starsText(chapter.Id);
    cell.img_bg.skin = chapterPicture(chapter);
    cell.img_chapter_icon.skin = `ui/basic/${chapter.LogoType1}.png`;
    cell.img_chapter_num.skin = `ui/basic/${chapter.LogoType2}.png`;
    cell.box_unlock.visible = isOpen;
    // All three flags are the opposite of `isOpen`. Disabling the picture matters beyond its look,
    // because the picture carries the click that opens the chapter.
    cell.box_lock.visible = cell.img_bg.disabled = cell.img_chapter_icon.gray = !isOpen;
    // Set at every drawing, because the handler holds the id of the chapter that the cell shows at
    // the moment.
    UIScene.EasySetNormalClick(cell.img_bg, this, () =>
      g_game.message.Send(EGameEvent.ChallengeOpen, chapter.Id),
    );
  }
}
