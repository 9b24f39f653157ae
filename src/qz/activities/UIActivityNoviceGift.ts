/*
 * The scene supplies the bag, the drawing and the close event, while `GiftBagScene` decides when
 * they are used: it sets `_gift` on opening, draws once, then ticks the countdown. `_gift` may be
 * undefined, so each drawing step has a fallback for it.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import type { CNewTeamPurchaseGiftBag } from "../data/activities/MgrNewTeamGiftBag";
import { EGameEvent } from "../QGameEvent";
import { drawGiftPlayer, priceOf, timeLeftOf } from "./bagViews";
import { GiftBagScene } from "./GiftBagScene";

/**
 * Passed as the choice when buying, since this bag offers no candidates to pick from.
 */
const NO_CHOICE = 0;

/** Sells the gift bag for new clubs. */
export class UIActivityNoviceGift extends UIController {
  readonly name = "UIActivityNoviceGift";

  Initialize(): void {
    this.AddSceneEx("scene/activity_novicegift.scene", UIActivityNoviceGiftScene);
    this.OnWaitOpen(EGameEvent.ActivityNoviceGiftOpen, g_game, g_game.RequestGameData, [
      g_game.mgr_new_team_gift_bag,
      g_game.mgr_recharge,
    ]);
    this.On(EGameEvent.ActivityNoviceGiftClose, this.Close);
  }
}

class UIActivityNoviceGiftScene extends GiftBagScene<
  Layout<"scene/activity_novicegift">,
  CNewTeamPurchaseGiftBag
> {
  protected readonly _bag = g_game.mgr_new_team_gift_bag.new_team_gift_bag;

  override OnInitialize(): void {
    // Binds the close button; without this call `btn_close` would do nothing.
    super.OnInitialize();
    const { btn_ok, img_player_bg } = this.ui;
    UIScene.EasySetNormalClick(btn_ok, this, () => this._Buy(NO_CHOICE));
    // `_gift` is set only in `OnOpen`, so the player is looked up at the click and not here.
    UIScene.EasySetNormalClick(img_player_bg, this, () => this._Preview(this._gift?.player));
  }

  protected _Draw(): void {
    const { ui, _gift: gift } = this;
    // Without a gift both amounts become 0, which hides the gold and diamond boxes below.
    const { money = 0, diamond = 0 } = gift ?? {};
    ui.btn_ok.label = `${priceOf(gift)} ${TR("noob_package_button")}`;
    ui.lb_desc.text = gift?.GetDesc() ?? "";
    ui.lb_player.text = gift?.GetName() ?? "";
    ui.lb_player_name.text = gift?.player?.playerName ?? "";
    ui.box_gold.visible = money > 0;
    ui.lb_gold.text = g_game.tools.FormatNumber(money);
    ui.box_diamond.visible = diamond > 0;
    ui.lb_diamond.text = g_game.tools.FormatNumber(diamond);
    drawGiftPlayer(gift?.player, ui.box_player_head, ui.lst_player_star);
  }

  protected _DrawCountdown(): void {
    this.ui.lb_get.text = timeLeftOf(this._gift, TR("noob_package_time"));
  }

  protected _SendClose(): void {
    g_game.message.Send(EGameEvent.ActivityNoviceGiftClose);
  }
}
