/*
 * This scene adds a choice of player to the flow of `GiftBagScene`. A tap on a candidate's check
 * mark goes through `_Choose`, which stores the id, enables the buy button and redraws the list;
 * buying then passes that id on as the choice. Opening the screen afresh clears the choice.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { GetPostionIcon } from "../common/positions";
import type { CSeasonEarlyGiftBag } from "../data/activities/MgrSeasonEarlyGiftBag";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EPostion } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawGiftPlayer, priceOf, timeLeftOf } from "./bagViews";
import { GiftBagScene } from "./GiftBagScene";

type CandidateCell = Cell<"scene/activity_seasongift", "lst_player">;

const UNCHOSEN_ALPHA = 0.3;

/** Sells the season's gift bag, with a player whom the user chooses from several candidates. */
export class UIActivitySeasonGift extends UIController {
  readonly name = "UIActivitySeasonGift";

  Initialize(): void {
    this.AddSceneEx("scene/activity_seasongift.scene", UIActivitySeasonGiftScene);
    this.OnWaitOpen(EGameEvent.ActivitySeasonGiftOpen, g_game, g_game.RequestGameData, [
      g_game.mgr_season_early_gift_bag,
      g_game.mgr_recharge,
    ]);
    this.On(EGameEvent.ActivitySeasonGiftClose, this.Close);
  }
}

class UIActivitySeasonGiftScene extends GiftBagScene<
  Layout<"scene/activity_seasongift">,
  CSeasonEarlyGiftBag
> {
  protected readonly _bag = g_game.mgr_season_early_gift_bag.season_early_gift_bag;
  /**
   * The id of the chosen candidate, or undefined while none is chosen. Change it through
   * `_Choose`, so that the button and the list stay in step with it.
   */
  private _cur_select_player_id?: number;

  override OnInitialize(): void {
    super.OnInitialize();
    this.ListUpdateCallback(this.ui.lst_player, this._DrawCandidate);
    UIScene.EasySetNormalClick(this.ui.btn_ok, this, () => {
      // Compares with undefined and not by truth, so an id of 0 would still count as chosen.
      if (this._cur_select_player_id !== undefined) this._Buy(this._cur_select_player_id);
    });
  }

  /**
   * Draws the offer. The chosen candidate stays chosen when the user returns from another screen.
   */
  protected _Draw(): void {
    const { ui, _gift: gift } = this;
    const price = priceOf(gift);
    ui.btn_ok.label = `${price} ${TR("semester_package_button")}`;
    // A gift with an empty description key shows that empty text and skips the translation; the
    // question marks appear only without a gift.
    ui.rlb_desc.text = gift ? gift.item_desc_key && TR(gift.item_desc_key, literal(price)) : "????";
    ui.lst_player.array = gift?.arr_player ?? [];
    this._Choose(this._open_from_stack ? this._cur_select_player_id : undefined);
  }

  protected _DrawCountdown(): void {
    this.ui.lb_time.text = timeLeftOf(this._gift, TR("semester_package_time"));
  }

  protected _SendClose(): void {
    g_game.message.Send(EGameEvent.ActivitySeasonGiftClose);
  }

  private _Choose(playerId: number | undefined): void {
    this._cur_select_player_id = playerId;
    this.ui.btn_ok.disabled = playerId === undefined;
    // Redraws the whole list, because the candidate chosen before must lose its mark as the new
    // one gains it.
    this.ui.lst_player.refresh();
  }

  /** There is one candidate for each position, in order from the point guard. */
  private _DrawCandidate(cell: CandidateCell, index: number, player: CPlayerData): void {
    // Converted to a number because `_cur_select_player_id` is one, and the strict comparison
    // below would fail between a string and a number.
    const id = Number(player.playerId);
    const isChosen = id === this._cur_select_player_id;
    drawGiftPlayer(player, cell.box_head, cell.lst_star);
    cell.lb_name.text = player.playerName;
    // Relies on the positions having consecutive values: index 0 gives PG itself, index 2 gives PG
    // + 2.
    cell.img_pos.skin = GetPostionIcon(EPostion.PG + index);
    cell.spt_check_sel.visible = isChosen;
    cell.img_player_bg.alpha = isChosen ? 1 : UNCHOSEN_ALPHA;
    UIScene.EasySetNormalClick(cell.img_player_bg, this, () => this._Preview(player));
    // Both marks choose the player, while the background opens his preview. A tap on a mark
    // already chosen keeps the choice and doesn't undo it.
    for (const mark of [cell.img_check_unsel, cell.spt_check_sel]) {
      UIScene.EasySetNormalClick(mark, this, () => this._Choose(id));
    }
  }
}
