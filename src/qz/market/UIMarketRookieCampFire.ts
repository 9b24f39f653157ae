/*
 * Asks the user to type a code, then either dismisses one player or releases a group of rookies.
 * The arguments of the opening event choose between the two, and the scene keeps them until the
 * code is confirmed. A release is counted again whenever data is refreshed, so the question
 * matches the rookies who are still there. The dialog closes only when the request's callback
 * runs, when the user backs out or when no rookie is left.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import { sumOf } from "../../utils/numbers";
import { UITypedCodeScene } from "../common/UITypedCodeScene";
import { rookiesInChosenBands } from "../data/market/potentialBands";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { GameEventPayloads } from "../events/GameEventPayloads";
import { EGameEvent } from "../QGameEvent";

type OpenArgs = GameEventPayloads[EGameEvent.UIMarketRookieCampFireOpen];

/** Asks for a typed code before a player is dismissed, or rookies are released together. */
export class UIMarketRookieCampFire extends UIController<OpenArgs> {
  readonly name = "UIMarketRookieCampFire";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/basketballer_tap04_fire.scene", UIMarketRookieCampFireScene);
    this.On(EGameEvent.UIMarketRookieCampFireOpen, this.Open);
    this.On(EGameEvent.UIMarketRookieCampFireClose, this.Close);
  }
}

class UIMarketRookieCampFireScene extends UITypedCodeScene {
  private _is_dismissal = false;
  /**
   * A dismissal uses only the first entry and needs at least one. A release uses them all.
   */
  private _players: readonly CPlayerData[] = [];

  override OnInitialize(): void {
    super.OnInitialize();
    this.On(EGameEvent.DataRefreshed, this._Recount);
  }

  override OnOpen(...[skillMoney, isDismissal, players]: OpenArgs): void {
    this._is_dismissal = isDismissal;
    this._players = players;
    if (isDismissal) {
      this._Ask(TR("Dismissal_confirm_text"), TR("player_details_contract_sell_confirmation_tips"));
    } else this._Ask(releaseQuestion(skillMoney), TR("Campus_one_click_dismiss_warning"));
  }

  /** Leaves out the rookies whose time has run out while the user was typing the code. */
  private _Recount(): void {
    if (this._is_dismissal) return;
    // Compares by identity, so a rookie stays only if the camp still holds the very same object.
    // If three would bring 10, 20 and 30 and the second has gone, the question now says 40.
    const waiting = rookiesInChosenBands().filter((it) => this._players.includes(it));
    this._players = waiting;
    this.ui.rlb_content.text = releaseQuestion(sumOf(waiting, (rookie) => rookie.GetFireHonor()));
    if (waiting.length === 0) close();
  }

  protected _OnConfirmed(): void {
    if (this._is_dismissal) dismiss(this._players[0]);
    else release(this._players);
  }

  protected _OnDismissed(): void {
    close();
  }
}

function releaseQuestion(skillMoney: number): string {
  return TR("Campus_one_click_dismiss_confirmation", g_game.tools.FormatNumber(skillMoney));
}

/**
 * Rookies live in the camp and need a different request from players of the roster. In both cases
 * the dialog and the player's window stay open until the callback. The message of success is shown
 * here for rookies only.
 */
function dismiss({ playerId }: CPlayerData): void {
  const { mgr_market, mgr_roster } = g_game;
  const closeAll = () => {
    close();
    g_game.message.Send(EGameEvent.TeamPlayerClose);
  };
  if (!mgr_roster.GetRookieById(playerId)) {
    mgr_market.SendDismissalPlayer(playerId, false, closeAll);
    return;
  }
  mgr_market.camps.SendDissolvePlayer(playerId, () => {
    closeAll();
    Application.MessageBoxOk("", TR("Dismissal_confirm_success"));
  });
}

/**
 * Takes the list as last recounted, so rookies who dropped out while the code was typed aren't
 * sent.
 */
function release(rookies: readonly CPlayerData[]): void {
  g_game.mgr_market.camps.SendFirePlayers(rookies, () => {
    Application.MessageBoxOk("", TR("Departure_confirm_success"));
    close();
  });
}

function close(): void {
  g_game.message.Send(EGameEvent.UIMarketRookieCampFireClose);
}
