/*
 * Sells the supporter membership in up to four ranks, and shows how long the current one still
 * lasts. Opening draws the fixed texts and the products and starts a countdown, which from then on
 * updates only the remaining time. The products are drawn again when the recharge data changes.
 * Taps on three of the pictured benefits lead to other windows.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { ConverTimeStr } from "../common/QCommon";
import type { CPurchaseProduct } from "../data/shop/CPurchaseProduct";
import { ERechargeType, ETrainingTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawProductBox } from "./productBox";

/**
 * Well below a second, so that the shown time stays close behind the clock.
 */
const COUNTDOWN_MS = 300;

/** The shop for the supporter membership. */
export class UISupporter extends UIController {
  readonly name = "UISupporter";

  Initialize(): void {
    this.AddSceneEx("scene/supporter.scene", UISupporterScene);
    this.OnWaitOpen(EGameEvent.SupporterOpen, g_game, g_game.RequestGameData, [
      g_game.mgr_recharge,
    ]);
    this.On(EGameEvent.SupporterClose, this.Close);
  }
}

class UISupporterScene extends UIScene<Layout<"scene/supporter">> {
  override OnInitialize(): void {
    const { ui } = this;
    const { message } = g_game;
    this.SetCloseFun(ui.btn_close, this, () => message.Send(EGameEvent.SupporterClose));
    // Items 1, 2 and 4 react to a tap. Item 3 gets no handler here.
    UIScene.EasySetNormalClick(ui.img_item_bg1, this, () =>
      message.Send(EGameEvent.TrainingOpen, ETrainingTab.PeriodizationTraining),
    );
    UIScene.EasySetNormalClick(ui.img_item_bg2, this, () =>
      message.Send(EGameEvent.ChangeJerseyLogoOpen),
    );
    UIScene.EasySetNormalClick(ui.img_item_bg4, this, () =>
      message.Send(EGameEvent.TeamFinanceChangeStadiumStyleOpen),
    );
    this.On(EGameEvent.RechargeUpdate, this._Refresh);
  }

  override OnOpen(): void {
    const { ui } = this;
    this.StartCountdown(this._ShowTimeLeft, COUNTDOWN_MS);
    ui.rlb_title.text = TR("Activity_supporter");
    ui.box_head.lb_name.text = TR("Activity_supporter");
    ui.lb_item_name1.text = TR("Activity_supporter_word1");
    ui.lb_item_name2.text = TR("Activity_supporter_word2");
    ui.lb_item_name3.text = TR("Activity_supporter_word4");
    ui.lb_item_name4.text = TR("Activity_supporter_word3");
    this._Refresh();
  }

  private _Refresh(): void {
    const { box_item1, box_item2, box_item3, box_item4 } = this.ui;
    // The first product belongs in the box with the highest number.
    const boxes = [box_item4, box_item3, box_item2, box_item1];
    const products = g_game.mgr_recharge.GetProductsArrayByType(ERechargeType.SUPPORTER);
    for (const [place, box] of boxes.entries()) {
      box.visible = place < products.length;
      // The rank equals the number in the box's name: place 0 is `box_item4` and rank 4, place 3
      // is `box_item1` and rank 1.
      if (box.visible) this._DrawPass(box, products[place], boxes.length - place);
    }
  }

  private _DrawPass(box: typeof this.ui.box_item1, product: CPurchaseProduct, rank: number): void {
    // `para2` is the percentage of the price that remains, so 80 shows a badge of 20%.
    const badge = { percent: 100 - product.para2, note: g_game.is_cn_strict ? "折扣" : "OFF" };
    // Zero means that there is no discount. Without this test the badge would claim 100%.
    drawProductBox(box, product, product.para2 === 0 ? undefined : badge);
    box.img_bg.lb_amount.text = TR(`Activity_supporter_rank${rank}_detiles`);
  }

  private _ShowTimeLeft(): void {
    // Measured against the server's time, so a wrong clock on the device does not distort it. At
    // zero or below, as after the end of a membership, the text is empty.
    const left = g_game.mgr_supporter.GetEndTime() - g_game.GetServerTime();
    this.ui.rlb_desc.text = left > 0 ? TR("recharge_desc", ConverTimeStr(left)) : "";
  }
}
