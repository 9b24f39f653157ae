import type { Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell } from "../../ui";
import type { Prompt } from "../prompt/Prompt";
import { type PromptClass, PromptGroup } from "../prompt/PromptGroup";

/** The kinds of banner in the hub, the screen that lists the activities. */
export enum EBanner {
  GiftBag = 0,
  SevenDayLogin = 1,
  GrowthFund = 2,
  Supporter = 3,
  Bet = 4,
}

/** The rows of the table `activity`. */
export enum EActivityRow {
  NoviceGiftCountingDown = 1,
  SeasonGift = 2,
  Supporter = 3,
  NoviceGift = 4,
  SevenDayLogin = 5,
  GrowthFund = 6,
}

export type Banner<Template extends EBanner = EBanner> = Cell<
  "scene/activity",
  "pan_list",
  Template
>;

export interface BannerTexts {
  price: string;
  time: string;
}

/** One activity in the hub: where its banner stands, what it says and where it leads. */
export abstract class CActivityCell<Controls extends Banner = Banner> {
  /** Names the file of the banner's picture, and the control that shows it. */
  abstract readonly name: string;
  abstract readonly template: EBanner;
  protected abstract readonly _title_key: string;
  protected readonly _badge_class?: PromptClass;
  private _badge?: Prompt;

  protected abstract _GetActivityId(): EActivityRow;
  protected abstract _RefreshMainData(): BannerTexts;
  protected abstract _OnClick(): void;

  IsShow(): boolean {
    return true;
  }

  /** Whether the activity was an offer that the club has bought. */
  IsBought(): boolean {
    return false;
  }

  /** Whether the activity has news that moves it to the top of the list. */
  IsCompare(): boolean {
    return this._row?.Tips === 0 && (this._Badge()?.CheckVisible() ?? false);
  }

  GetShowId(): number {
    return this._row?.ShowID ?? 0;
  }

  RefreshUi(cell: Controls): void {
    const { price, time } = this._RefreshMainData();
    UIScene.EasySetNormalClick<CActivityCell<Controls>>(cell.img_bg, this, this._OnClick);
    cell.img_art.name = this.name;
    cell.img_art.skin = `ui/activity/banner_${this.name}.png`;
    cell.lb_title.text = TR(this._title_key);
    cell.lb_price.text = price;
    cell.lb_price.visible = price !== "";
    cell.lb_time.text = time;
    cell.lb_new.text = g_game.is_cn_strict ? "新" : "NEW";
    this._RefreshExtUi(cell);
    this._UpdatePrompt(cell.box_new);
  }

  protected _RefreshExtUi(_cell: Controls): void {}

  private _UpdatePrompt(tag: Sprite): void {
    const badge = this._Badge();
    if (badge) badge.SetCtrl(tag);
    else tag.visible = false;
  }

  /**
   * The "NEW" badge, if the activity has one. Sorting the list needs it before the banner is drawn.
   */
  private _Badge(): Prompt | undefined {
    this._badge ??= this._badge_class && new PromptGroup().Add(this._badge_class);
    return this._badge;
  }

  private get _row() {
    return g_game.zdb.activity.GetData(this._GetActivityId());
  }
}
