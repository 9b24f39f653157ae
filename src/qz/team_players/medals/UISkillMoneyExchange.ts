/*
 * Runs the window that exchanges gold for skill money. The controller opens and closes it on
 * global events, and the scene draws the offer and its countdown from the shared exchange manager.
 * A click on the buy button sends the request if the gold suffices; the success event then redraws
 * the offer, so the scene itself keeps no copy of prices or amounts.
 */
import { g_game } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { ConvertUnit, ratio } from "../../../utils/numbers";
import { EasyPutCtrlHorizontal } from "../../common/layout";
import { EXCHANGE_LACKS_GOLD } from "../../data/currency/MgrSkillMoneyExchange";
import { EGameEvent } from "../../QGameEvent";
import { tellSuccess } from "./medalViews";
import { offerCountdown } from "./offerCountdown";

/**
 * Shorter than a second, so that the displayed second doesn't lag visibly behind the server's
 * clock.
 */
const COUNTDOWN_MS = 250;
const PRICE_GAP = 10;

/** Sells skill money for gold, over whichever screen ran short of it. */
export class UISkillMoneyExchange extends UIController {
  readonly name = "UISkillMoneyExchange";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/buygold_tips01.scene", UISkillMoneyExchangeScene);
    this.OnWaitOpen(EGameEvent.SkillMoneyExchangeOpen, g_game, g_game.RequestGameData, [
      g_game.mgr_skill_money_exchange,
    ]);
    this.On(EGameEvent.SkillMoneyExchangeClose, this.Close);
  }
}

class UISkillMoneyExchangeScene extends UIScene<Layout<"scene/buygold_tips01">> {
  override OnInitialize(): void {
    this.On(EGameEvent.SkillMoneyExchangeSuccess, this._OnExchanged);
    // The button only announces the wish to close; the controller listens for that event and
    // closes the window.
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.SkillMoneyExchangeClose),
    );
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._OnBuyClick);
  }

  override OnOpen(): void {
    this.StartCountdown(this._DrawCountdown, COUNTDOWN_MS);
    this._DrawOffer();
  }

  private _DrawCountdown(): void {
    const { cur_season_start_time } = g_game.mgr_skill_money_exchange;
    this.ui.lb_time_val.text = offerCountdown(cur_season_start_time, g_game.GetServerTime());
  }

  private _DrawOffer(): void {
    const { ui } = this;
    const { cur_cost, ori_cost, skill_money } = g_game.mgr_skill_money_exchange;
    const isDiscounted = cur_cost !== ori_cost;
    ui.lb_bonus_val1.text = String(skill_money);
    ui.lb_cur_price.text = ConvertUnit(cur_cost);
    ui.lb_old_price.text = ConvertUnit(ori_cost);
    ui.lb_old_price.visible = ui.spt_off.visible = isDiscounted;
    // A price of 80 against an original 100 gives 100 * (1 - 0.8), shown as 20%.
    ui.lb_off.text = `${Math.round(100 * (1 - ratio(cur_cost, ori_cost)))}%`;
    ui.lb_off2.text = g_game.is_cn_strict ? "折扣" : "OFF";
    // Must come last, since the layout measures the texts and reads the visibility set above.
    this._LayOutPrices();
  }

  private _LayOutPrices(): void {
    const { btn_ok, img_price, lb_cur_price, lb_old_price, lb_buy, spt_del_line } = this.ui;
    for (const label of [lb_cur_price, lb_old_price, lb_buy]) {
      // Text shrinks to fit its label, so it is measured with room to spare.
      label.width = btn_ok.width;
      // Rounded up, so that the label is never narrower than its text.
      label.width = Math.ceil(label.textWidth);
    }
    spt_del_line.width = lb_old_price.width;
    // The current price is the anchor and is centred first: 60 wide on a button of 200, it starts
    // at 70. The other controls are then placed from it.
    lb_cur_price.x = (btn_ok.width - lb_cur_price.width) / 2;
    // A hidden old price is left out, so that it takes up no room in the row.
    const before = lb_old_price.visible ? [lb_old_price, img_price] : [img_price];
    EasyPutCtrlHorizontal(true, lb_cur_price, before, [PRICE_GAP, PRICE_GAP]);
    EasyPutCtrlHorizontal(false, lb_cur_price, [lb_buy], [PRICE_GAP]);
  }

  private _OnBuyClick(): void {
    const exchange = g_game.mgr_skill_money_exchange;
    const reason = g_game.tools.GetErrorDecByCode(EXCHANGE_LACKS_GOLD);
    // The request goes out only if this check passes; the reason passed to it is the text of the
    // error for lacking gold.
    if (g_game.CheckRechargeGold(exchange.cur_cost, reason, true))
      exchange.SendSkillMoneyExchange();
  }

  /**
   * Reads the offer from the manager again, so the manager must be up to date before the success
   * event is sent.
   */
  private _OnExchanged(): void {
    this._DrawOffer();
    tellSuccess("Honorskill_Buy_Tips4");
    g_game.message.Send(EGameEvent.TaskBuyHornor);
  }
}
