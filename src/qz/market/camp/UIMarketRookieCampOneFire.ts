/*
 * Releases a single rookie once the inherited window has accepted the typed code. Opening stores
 * the rookie and shows his stars and the honor for releasing him. Confirmation checks him again
 * and sends the request, and the reply closes this window together with the others that show him.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { UIController } from "../../../game/manager/UIManager";
import type { Layout } from "../../../ui";
import { UITypedCodeScene } from "../../common/UITypedCodeScene";
import type { CPlayerData } from "../../data/players/CPlayerData";
import { checkSigning } from "../../players/contractChecks";
import { EGameEvent } from "../../QGameEvent";
import { GetDepartureHonor } from "../../tools/scouting";

/** Asks for a typed code before one rookie is released. */
export class UIMarketRookieCampOneFire extends UIController<[rookie: CPlayerData]> {
  readonly name = "UIMarketRookieCampOneFire";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/basketballer_tap04_delegate.scene", UIMarketRookieCampOneFireScene);
    this.On(EGameEvent.UIMarketRookieCampOneFireOpen, this.Open);
    this.On(EGameEvent.UIMarketRookieCampOneFireClose, this.Close);
  }
}

class UIMarketRookieCampOneFireScene extends UITypedCodeScene<
  Layout<"scene/basketballer_tap04_delegate">
> {
  /**
   * Set at each opening and read at confirmation, which gets no rookie of its own.
   */
  private _rookie?: CPlayerData;

  /** Leaves in the text field what was typed the last time. */
  override OnOpen(rookie: CPlayerData): void {
    this._rookie = rookie;
    this._DrawCode();
    g_game.tools.DrawPlayerStar(rookie, this.ui.lst_star);
    this.ui.rlb_num.text = g_game.tools.FormatNumber(GetDepartureHonor(rookie, rookie.playerAttr));
  }

  protected _OnConfirmed(): void {
    if (!this._rookie) return;
    // The window may have been open for a while, so the signing check is repeated. If it fails,
    // the message appears, no request is sent and the window stays open.
    if (!checkSigning(this._rookie).allowed) {
      Application.MessageBoxOk("", TR("Draft_timeisup"));
      return;
    }
    // The closing events are sent from the callback, so a request that never calls back leaves the
    // windows as they are.
    g_game.mgr_market.camps.SendDissolvePlayer(this._rookie.playerId, () => {
      Application.MessageBoxOk("", TR("Departure_confirm_success"));
      g_game.message.Send(EGameEvent.TeamPlayerClose);
      g_game.message.Send(EGameEvent.UIMarketRookieCampFireClose);
      this._OnDismissed();
    });
  }

  protected _OnDismissed(): void {
    g_game.message.Send(EGameEvent.UIMarketRookieCampOneFireClose);
  }
}
