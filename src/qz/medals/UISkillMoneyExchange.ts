/*
 * Draws the current skill money offer with its countdown and sends the purchase. The offer lives
 * in `mgr_skill_money_exchange`; the scene keeps no copy and reads it again for each drawing and
 * each tap. A tap only sends the request, and the screen changes when the success event or a data
 * refresh arrives. Closing is a message to the controller.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { ExchangeScene } from "../common/ExchangeScene";
import { EXCHANGE_LACKS_GOLD } from "../data/currency/MgrSkillMoneyExchange";
import { EGameEvent } from "../QGameEvent";
import { tellSuccess } from "./medalViews";
import { offerCountdown } from "./offerCountdown";

/**
 * Handed to `StartCountdown` as its interval, in milliseconds: 250 means about four redraws a
 * second.
 */
const COUNTDOWN_MS = 250;

/** Sells skill money for gold, in a dialog over the current screen. */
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

class UISkillMoneyExchangeScene extends ExchangeScene {
  override OnInitialize(): void {
    this.On(EGameEvent.SkillMoneyExchangeSuccess, this._OnExchanged);
    this.On(EGameEvent.DataRefreshed, this._DrawCurrentOffer);
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.SkillMoneyExchangeClose),
    );
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, this._OnBuyClick);
  }

  override OnOpen(): void {
    this.ui.lb_use.text = TR("skill_money_use");
    this.StartCountdown(this._DrawCountdown, COUNTDOWN_MS);
    this._DrawCurrentOffer();
  }

  private _DrawCountdown(): void {
    // Reads the server's time, not the device's, so a wrong local clock does not shift the
    // countdown.
    const { cur_season_start_time } = g_game.mgr_skill_money_exchange;
    this.ui.lb_time_val.text = offerCountdown(cur_season_start_time, g_game.GetServerTime());
  }

  private _DrawCurrentOffer(): void {
    const { cur_cost, ori_cost, skill_money } = g_game.mgr_skill_money_exchange;
    this._DrawOffer({ amount: skill_money, price: cur_cost, listPrice: ori_cost });
  }

  /**
   * Takes the price at the moment of the tap, so an offer refreshed while the dialog is open is
   * checked at its new cost. Without enough gold nothing is sent.
   */
  private _OnBuyClick(): void {
    const exchange = g_game.mgr_skill_money_exchange;
    const reason = g_game.tools.GetErrorDecByCode(EXCHANGE_LACKS_GOLD);
    if (g_game.CheckRechargeGold(exchange.cur_cost, reason, true))
      exchange.SendSkillMoneyExchange();
  }

  /**
   * Redraws first, because the manager may already hold the next offer, then tells the user and
   * reports the purchase to the tasks.
   */
  private _OnExchanged(): void {
    this._DrawCurrentOffer();
    tellSuccess("Honorskill_Buy_Tips4");
    g_game.message.Send(EGameEvent.TaskBuyHornor);
  }
}
