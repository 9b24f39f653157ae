/*
 * Offers the current tier of energy for gold and shows how many purchases are left today. Every
 * drawing asks the exchange manager for the tier and the counts, so the scene keeps no copy of
 * them. A click on the button runs the checks and sends the purchase; the scene changes only when
 * the success event arrives, which redraws the offer and confirms it in a message box.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { ExchangeScene } from "../common/ExchangeScene";
import { EIcon } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

/** Sells energy for gold, a few times a day. */
export class UIPhysicalExchange extends UIController {
  readonly name = "UIPhysicalExchange";

  Initialize(): void {
    this.AddSceneEx("scene/buygold_tips01.scene", UIPhysicalExchangeScene);
    this.OnWaitOpen(EGameEvent.PhysicalExchangeOpen, g_game, g_game.RequestGameData, [
      g_game.mgr_physical_exchange,
    ]);
    this.On(EGameEvent.PhysicalExchangeClose, this.Close);
  }
}

class UIPhysicalExchangeScene extends ExchangeScene {
  override OnInitialize(): void {
    const { ui } = this;
    ui.img_main.skin = "ui/challenge/energy_01.png";
    ui.img_bonus_icon1.skin = EIcon.Physical;
    // The bottom line shows the purchases left instead of a time, across its whole width.
    ui.box_time_name.visible = false;
    Object.assign(ui.lb_time_val, { left: ui.lb_use.x, width: ui.lb_use.width, align: "center" });

    this.SetCloseFun(ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.PhysicalExchangeClose),
    );
    UIScene.EasySetNormalClick(ui.btn_ok, this, buy);
    this.On(EGameEvent.PhysicalExchangeSuccess, this._OnBought);
  }

  override OnOpen(): void {
    this.ui.lb_use.text = TR("ap_exchange_use");
    this._DrawTier();
  }

  /**
   * Runs on opening and after each purchase, since both the tier and the count may have moved on.
   * With 2 of 3 purchases left, the line is the caption followed by "2/3". Supporters have their
   * own caption and their own counts.
   */
  private _DrawTier(): void {
    const exchange = g_game.mgr_physical_exchange;
    const tier = exchange.GetCurrentZdb();
    const isSupporter = exchange.IsSupporter();
    const caption = TR(isSupporter ? "ap_exchange_tip_supporter" : "ap_exchange_tip_no_supporter");
    const left = exchange.GetTodayRemainingBuyTimes(isSupporter);
    this.ui.lb_time_val.text = `${caption}${left}/${exchange.GetBuyTimes(isSupporter)}`;
    // Without a current tier, `&&` hands on the missing value instead of reading prices from it.
    // `Rebate` is the price to pay, the same one that `buy` checks against the user's gold.
    this._DrawOffer(tier && { amount: tier.AddStamina, price: tier.Rebate, listPrice: tier.Price });
  }

  private _OnBought(): void {
    this._DrawTier();
    Application.MessageBoxOk("", TR("Honorskill_Buy_Tips4"), TR("Button_confirm"));
  }
}

/** Leaves it to the server to check whether any purchase is left today. */
function buy(): void {
  const exchange = g_game.mgr_physical_exchange;
  const tier = exchange.GetCurrentZdb();
  if (!tier) return;
  // Comes before the check of the gold, so that a user who isn't a supporter learns the real
  // obstacle and isn't asked for gold first.
  if (tier.Supporter === 1 && !exchange.IsSupporter()) {
    Application.MessageBoxOk("", TR("Supporter_not_buy"), TR("Button_confirm"));
  } else if (g_game.CheckRechargeGold(tier.Rebate, TR("title_not_enough_money"), true)) {
    // Nothing is redrawn here. The scene waits for `PhysicalExchangeSuccess`.
    exchange.SendPhysicalExchange();
  }
}
