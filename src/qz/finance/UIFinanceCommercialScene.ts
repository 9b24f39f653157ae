/*
 * Lists the business offers with the time left for them, and lets the user pick one to send
 * players to or ask for new ones. A full redraw happens on opening and whenever the finance data
 * reports a refresh, while the countdown in between touches only what depends on time. Both
 * actions first ask a helper what stands in the way: a text is shown in a message box, and
 * undefined lets the action go on. Picking an offer only opens the choice of players, whereas new
 * offers are requested from here directly.
 */
import { recent, stage } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { BusinessActivityItem } from "../data/finance/BusinessActivityItem";
import { DAILY_BUSINESS_TIME } from "../data/finance/businessYield";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import { EGameEvent } from "../QGameEvent";
import { offerPicture } from "./offerPicture";
import { showTipAbove } from "./tips";

type OfferCell = Cell<"scene/finances_tap02", "list">;

/** Where an offer's description begins, as a share of the stage's width. */
const TIP_LEFT = 1 / 8;

export class UIFinanceCommercialScene extends UIScene<Layout<"scene/finances_tap02">> {
  private readonly _business = g_game.mgr_finance.business_activity;

  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.list, this._DrawOffer);
    UIScene.EasySetNormalClick(this.ui.btn_refresh, this, this._OnRefreshClick);
    this.On(EGameEvent.TeamFinanceRefresh, this.Refresh);
  }

  override OnOpen(): void {
    this.Refresh();
    this.StartCountdown(this._Tick);
  }

  Refresh(): void {
    const { list, btn_refresh } = this.ui;
    const { _business: business } = this;
    // The label holds both counters, so it also serves to detect a change: going from 3/5 to 2/5
    // makes the texts differ, while a redraw with the same counters leaves the button alone.
    const label = `${TR("commercial_button_refresh")}${business.Cur_remain_refresh_number}/${business.max_refresh_number}`;
    // Makes the button ignore a hasty second tap, which would skip offers that nobody has seen.
    if (btn_refresh.label !== label) recent.note(btn_refresh);
    // Has to follow the comparison above, which needs the old label.
    btn_refresh.label = label;
    list.array = business.GetCurShowBusinessActivityList();
    // Affects the look. `_OnRefreshClick` does its own checks and names the obstacle.
    btn_refresh.gray = !business.is_can_refresh_items;
    this._DrawTimeLeft();
  }

  private _Tick(): void {
    this._DrawTimeLeft();
    // The rows show a countdown only for offers in progress, so without one there is nothing in
    // the list to update.
    if (this._business.HasPlayingBusinessActivity()) this.ui.list.refresh();
  }

  private _DrawTimeLeft(): void {
    const { next_refresh_key, pgb_time } = this.ui;
    const { businessTime, is_have_business_time: hasTime } = this._business;
    // While business time is left, that is the number shown. Otherwise it is the wait for the next
    // update by the server's clock: an update due at 10000 with the clock at 9400 gives 600
    // seconds. The title and the bar's visibility follow the same flag.
    const seconds = hasTime
      ? businessTime
      : this._business.getNextUpdateTime() - g_game.GetServerTime();
    const title = TR(hasTime ? "commercial_remain_time" : "commercial_refresh_time");
    next_refresh_key.text = `${title} ${g_game.tools.ConverIntervalDesc(seconds)}`;
    pgb_time.visible = hasTime;
    this.SetPgb(pgb_time, businessTime, DAILY_BUSINESS_TIME);
  }

  private _DrawOffer(cell: OfferCell, _index: number, offer: BusinessActivityItem): void {
    cell.img_picture.skin = offerPicture(offer);
    cell.title.text = offer.activityName;
    cell.attribute.text = TR("commercial_key_attribute") + offer.key_attibute_name;
    cell.player_number.text = TR("commercial_number") + offer.need_player_number;
    // Only the array's length matters: an offer with 3 stars gets three empty entries, hence three
    // cells.
    cell.star_list.array = Array.from({ length: offer.star });

    const { btn_deal: send, label_time: countdown } = cell;
    send.visible = !offer.is_playing;
    countdown.visible = offer.is_playing;
    countdown.text = g_game.tools.ConverIntervalDesc(offer.duration_time);
    cell.lb_running.visible = offer.is_playing;
    UIScene.EasySetNormalClick(send, this, this._OnSendClick, [offer]);
    UIScene.EasySetNormalClick(cell.item_bg, this, ({ stageY }) => {
      // The guide highlights the whole offer, so a tap anywhere on it does what the button does.
      // Without the guide, the tap shows the offer's description.
      if (g_game.mgr_guide.IsStarted(EGuideIndex.Finance)) this._OnSendClick(offer);
      else showTipAbove(offer.desc, TIP_LEFT * stage.width, stageY);
    });
  }

  private _OnSendClick(offer: BusinessActivityItem): void {
    const obstacle = this._WhyNotSend(offer);
    if (obstacle) Application.MessageBoxOk("", obstacle);
    else g_game.message.Send(EGameEvent.TeamFinanceSelectBusinessActivityPlayerOpen, offer);
  }

  /**
   * Returns the first obstacle found, so the order sets the priority: when business time has run
   * out, a lack of players isn't mentioned.
   */
  private _WhyNotSend(offer: BusinessActivityItem): string | undefined {
    const { _business: business } = this;
    if (!business.is_have_business_time) return TR("commercial_time_is_up");
    if (!business.HasEnoughPlayers()) {
      const free = business.GetCanBusinessActivityPlayerList().length;
      return TR("commercial_not_enough_player", offer.need_player_number, free);
    }
    // The button is hidden on an offer in progress, but during the guide a tap elsewhere on the
    // offer gets here too.
    return offer.is_playing ? TR("problem_event_arranged") : undefined;
  }

  /**
   * Obstacles come before the question, so nobody is asked to confirm a refresh that can't happen.
   * The question appears until the `BusinessActivityTip` guide is finished, which the third button
   * tries to bring about; from then on a tap refreshes at once.
   */
  private _OnRefreshClick(): void {
    const obstacle = this._WhyNotRefresh();
    const refresh = () => this._business.SendRefreshBusinessActivityItems();
    const stopAsking = () => g_game.mgr_guide.TryFinishByOther(EGuideIndex.BusinessActivityTip);
    if (obstacle) {
      Application.MessageBoxOk("", obstacle);
    } else if (g_game.mgr_guide.IsFinished(EGuideIndex.BusinessActivityTip)) {
      refresh();
    } else {
      const [question, third] = [
        TR("commercial_refresh_confirm"),
        TR("commercial_button_do_not_bother_me"),
      ];
      Application.MessageBox3Btn(
        "",
        question,
        undefined,
        undefined,
        third,
        refresh,
        undefined,
        stopAsking,
      );
    }
  }

  /**
   * Checks the business time, then whether there are offers to spare, then the refreshes left. The
   * first and last texts also tell when the next update comes; the middle one doesn't.
   */
  private _WhyNotRefresh(): string | undefined {
    const { _business: business } = this;
    const renewal = business.getStrNextUpdateTime();
    if (!business.is_have_business_time) return TR("commercial_notice_no_time", renewal);
    if (!business.HasSpareBusinessActivity()) return TR("commercial_notice_no_mission");
    return business.is_have_refresh_number
      ? undefined
      : TR("commercial_notice_no_refresh_time", renewal);
  }
}
