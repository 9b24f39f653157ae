import type { Scene, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { CPurchaseGiftBag } from "../data/shop/CPurchaseGiftBag";
import { EGameEvent } from "../QGameEvent";
import { type DiscountTag, drawDiscount } from "./bagViews";

const TICK_MS = 300;

/** A screen that sells a gift bag, and closes itself when the offer runs out. */
export abstract class GiftBagScene<
  Ui extends Scene & DiscountTag & { btn_close: Sprite },
  Bag extends CPurchaseGiftBag,
> extends UIScene<Ui> {
  /** The bag on sale: `_bag`, or undefined if it could not be bought when `OnOpen` last ran. */
  protected _gift?: Bag;
  protected abstract readonly _bag: Bag;

  protected abstract _Draw(): void;
  protected abstract _DrawCountdown(): void;
  protected abstract _SendClose(): void;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () => this._SendClose());
  }

  override OnOpen(): void {
    this._gift = this._bag.GetAvaliableToPurchase() ? this._bag : undefined;
    drawDiscount(this.ui, this._gift?.discount);
    this._Draw();
    this._DrawCountdown();
    g_game.timer.Loop<GiftBagScene<Ui, Bag>, []>(TICK_MS, this, this._Tick);
  }

  /**
   * Closes this screen before the purchase, so that the store's own dialogs lie over the activity
   * hub.
   */
  protected _Buy(choice: number): void {
    this._SendClose();
    if (!this._gift?.GetAvaliableToPurchase()) return;
    g_game.mgr_recharge.SendBuyProduct(this._gift.GetProduct(), choice);
  }

  protected _Preview(player: CPlayerData | undefined): void {
    if (player) g_game.message.Send(EGameEvent.TeamPlayersPowOpen, player);
  }

  private _Tick(): void {
    if (this._gift?.IsLegalActivity()) this._DrawCountdown();
    else this._SendClose();
  }
}
