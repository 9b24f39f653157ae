/*
 * Fills a confirmation window with the player's face, stars, starting price and tax, and sends him
 * to the market on confirmation. The tax line is drawn once at opening and again whenever the
 * game's data are refreshed, because it depends on the server's time. The sale is checked again at
 * the tap. After a successful listing, a message box leads to the closing of both this window and
 * the player's.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { DNumberOfSecondsPerDay, spansLeft } from "../common/durations";
import { INLINE_ICON } from "../common/inlineImages";
import { GetPlayerRecycleParam, saleTax } from "../data/market/rules";
import type { CPlayerData } from "../data/players/CPlayerData";
import { checkSale } from "../players/contractChecks";
import { EGameEvent } from "../QGameEvent";
import { drawFace } from "../tools/avatars";

/** Shows the starting price and the tax before a player is put on the market. */
export class UITeamPlayersSellTips extends UIController<[player: CPlayerData]> {
  readonly name = "UITeamPlayersSellTips";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/basketballer_tap04_sell.scene", UITeamPlayersSellTipsScene);
    this.On(EGameEvent.TeamPlayersSellTipsOpen, this.Open);
    this.On(EGameEvent.TeamPlayersSellTipsClose, this.Close);
  }
}

class UITeamPlayersSellTipsScene extends UIScene<Layout<"scene/basketballer_tap04_sell">> {
  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, close);
    UIScene.EasySetNormalClick(this.ui.btn_cancel, this, close);
  }

  override OnOpen(player: CPlayerData): void {
    const { ui } = this;
    ui.lb_name.text = player.playerName;
    drawFace(ui.box_head, player.playerFace);
    g_game.tools.DrawPlayerStar(player, ui.lst_star);

    const price = g_game.tools.FormatNumber(GetPlayerRecycleParam(player).RecoveryPrice);
    ui.rlb_content.text = TR("player_details_contract_bid_initial", INLINE_ICON.gold, price);
    // A closure over the player, so that the same function can serve the first drawing and each
    // later refresh.
    const drawTax = () => {
      ui.rlb_content1.text = TR("player_details_contract_sell_tax", taxText(player));
    };
    drawTax();
    this.On(EGameEvent.DataRefreshed, drawTax);
    // A player found among the rookies who can be signed gets a different confirmation text.
    ui.rlb_tip1.text = TR(
      g_game.mgr_roster.GetPlayerInRookieForSignById(player.playerId)
        ? "player_details_contract_sell_confirmation_tips1"
        : "player_details_contract_sell_confirmation_tips",
    );
    UIScene.EasySetNormalClick(ui.btn_confirm, this, sell, [player]);
  }
}

function taxText(player: CPlayerData): string {
  const now = g_game.GetServerTime();
  // The tax follows from the time since the player joined. The wait that comes with it is a
  // duration, so the current time is added below to turn it into a moment that spansLeft can count
  // towards.
  const { tax, wait } = saleTax(now - player.joinTime);
  const days = spansLeft(now + wait, DNumberOfSecondsPerDay);
  // The note about the days is added only while some are left: a tax of 10 with no days left reads
  // just "10%".
  return `${tax}%${days > 0 ? TR("player_details_contract_sell_tax_tip", days) : ""}`;
}

/**
 * Checks again: since the dialog opened, the market may have closed, or the next match may have
 * come too close.
 */
function sell(player: CPlayerData): void {
  const { allowed, text } = checkSale(player);
  // A refusal that comes without a text is sent on as well, because there would be nothing to tell
  // the user. Only a refusal with a text stops here.
  if (allowed || !text) g_game.mgr_market.SendSellPlayer(player.playerId, onListed);
  else Application.MessageBoxOk("", text);
}

function onListed(): void {
  // The closing is left to the message box's callback, so the windows beneath stay until then.
  Application.MessageBoxOk("", TR("Sell_confirm_success"), undefined, () => {
    close();
    g_game.message.Send(EGameEvent.TeamPlayerClose);
  });
}

function close(): void {
  g_game.message.Send(EGameEvent.TeamPlayersSellTipsClose);
}
