/*
 * Ticked ranges of potential decide which rookies a click on either action button concerns. The
 * ticks are kept in `potentialBands`, not in the scene: a row flips its band there and redraws,
 * and the buttons ask there for the matching rookies. The sale asks for confirmation before it
 * sends anything, while the release hands its rookies and their total to another window through an
 * event.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { sumOf } from "../../../utils/numbers";
import { confirmThen } from "../../common/confirmThen";
import { EMarketError } from "../../data/market/EMarketError";
import {
  BANDS,
  flipBand,
  isBandChosen,
  rookiesInChosenBands,
} from "../../data/market/potentialBands";
import { EGameEvent } from "../../QGameEvent";
import { drawTick } from "../filters";

type BandCell = Cell<"scene/market_tap03_sellall", "lst_band">;

/** Sells or releases many rookies at once, by the ranges of potential that the user ticks. */
export class UIMarketRookieCampSell extends UIController {
  readonly name = "UIMarketRookieCampSell";

  Initialize(): void {
    this.AddSceneEx("scene/market_tap03_sellall.scene", UIMarketRookieCampSellScene);
    this.On(EGameEvent.UIMarketRookieCampSellOpen, this.Open);
    this.On(EGameEvent.UIMarketRookieCampSellClose, this.Close);
  }
}

class UIMarketRookieCampSellScene extends UIScene<Layout<"scene/market_tap03_sellall">> {
  override OnInitialize(): void {
    const { ui } = this;
    const close = () => g_game.message.Send(EGameEvent.UIMarketRookieCampSellClose);
    this.ListUpdateCallback(ui.lst_band, this._DrawBand);
    this.SetCloseFun(ui.btn_close, this, close);
    UIScene.EasySetNormalClick(ui.spt_bg, this, close);
    UIScene.EasySetNormalClick(ui.btn_ok, this, offerSale);
    // Despite its name, this button releases the rookies.
    UIScene.EasySetNormalClick(ui.btn_cancel, this, offerRelease);
  }

  override OnOpen(): void {
    this.ui.lst_band.array = BANDS;
  }

  /**
   * The list passes the row's index as `band` and the entry of `BANDS` as `potential`. Text keys
   * count from 1, so band 0 reads `Campus_one_click_lv1`.
   */
  private _DrawBand(cell: BandCell, band: number, potential: number): void {
    drawTick(cell.img_select, isBandChosen(band));
    cell.lb_pow.text = TR(`Campus_one_click_lv${band + 1}`);
    g_game.tools.DrawPlayerStarByValue(BANDS[0], potential, cell.lst_star);
    UIScene.EasySetNormalClick(cell.btn_select, this, () => {
      flipBand(band);
      this.ui.lst_band.refresh();
    });
  }
}

/**
 * The closed market is reported first, before any rookies are looked up. Untradeable rookies are
 * left out here but not in `offerRelease`, so the same ticks can yield nothing to sell and still
 * something to release.
 */
function offerSale(): void {
  if (!g_game.mgr_market.IsOpen()) {
    Application.MessageBoxOk("", TR("player_details_contract_sell_description4"));
    return;
  }
  const rookies = rookiesInChosenBands().filter((rookie) => !rookie.untradeable);
  if (rookies.length === 0) {
    complain(EMarketError.NoRookieToSell);
    return;
  }
  const question = TR("Campus_one_click_sell_confirmation");
  // Sends the array gathered before the question, so ticks changed later do not alter it.
  confirmThen(question, () =>
    g_game.mgr_market.SendSellPlayerArr(rookies, true, () =>
      Application.MessageBoxOk("", TR("Sell_confirm_success")),
    ),
  );
}

function offerRelease(): void {
  const rookies = rookiesInChosenBands();
  if (rookies.length === 0) {
    complain(EMarketError.NoRookieToRelease);
    return;
  }
  // The total and the array come from the same lookup, so the sum matches the rookies handed over.
  const skillMoney = sumOf(rookies, (rookie) => rookie.GetFireHonor());
  g_game.message.Send(EGameEvent.UIMarketRookieCampFireOpen, skillMoney, false, rookies);
}

function complain(code: EMarketError): void {
  Application.MessageBoxOk("Oops!", g_game.tools.GetErrorDecByCode(code));
}
