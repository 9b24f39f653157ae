// What the club may do with a player's contract.

import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { confirmThen } from "../common/confirmThen";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EGameEvent } from "../QGameEvent";
import { GetDepartureHonor } from "../tools/scouting";
import { checkDismissal, checkSale, checkSigning, type Verdict } from "./contractChecks";

export enum EContractOperation {
  Sign = 1,
  Dismissal = 2,
  Sell = 3,
  Dissolve = 4,
}

interface Operation {
  buttonKey: string;
  picture: string;
  /** The club gives the player up without getting gold for him. */
  isLoss: boolean;
  /**
   * Gives both the permission and the text to show, from the state at the time of the call.
   */
  check(player: CPlayerData): Verdict;
  /**
   * Runs when the button is tapped. Dismissals and sales are checked again first, as a match may
   * have come too close since the button was drawn.
   */
  press(player: CPlayerData): void;
}

const { Sign, Dismissal, Sell, Dissolve } = EContractOperation;

export const OPERATIONS: Record<EContractOperation, Operation> = {
  [Sign]: {
    buttonKey: "Draft_sign_button",
    picture: "ui/market/sign.png",
    isLoss: false,
    check: checkSigning,
    // Asks for confirmation before sending. The window closes through the callback handed to
    // SendSignPlayer, not as soon as the player confirms.
    press: ({ playerId }) =>
      confirmThen(TR("Draft_sign_confirmation"), () =>
        g_game.mgr_market.camps.SendSignPlayer(playerId, closeWindow),
      ),
  },
  [Dismissal]: {
    buttonKey: "Dismissal_button",
    picture: "ui/market/dismiss.png",
    isLoss: true,
    check: checkDismissal,
    press(player) {
      if (!checkDismissal(player).allowed) return;
      // Only opens the dismissal window, with the player in a list of one. No request is sent from
      // here.
      g_game.message.Send(EGameEvent.UIMarketRookieCampFireOpen, 0, true, [player]);
    },
  },
  [Sell]: {
    buttonKey: "player_details_contract_button_sell",
    picture: "ui/market/sell.png",
    isLoss: false,
    check: checkSale,
    press: offerSale,
  },
  [Dissolve]: {
    buttonKey: "Departure_button",
    picture: "ui/market/release.png",
    isLoss: true,
    // This operation is never refused. Its text names the honor that GetDepartureHonor works out
    // from the player's current attributes.
    check: (player) => ({
      allowed: true,
      text: TR("Departure_tips_ok_to_sell", GetDepartureHonor(player, player.playerAttr)),
    }),
    press: (player) => g_game.message.Send(EGameEvent.UIMarketRookieCampOneFireOpen, player),
  },
};

/**
 * A player outside the rookie list gets Sell and Dismissal. A drafted rookie gets Sign, Dismissal
 * and Sell, and any other rookie gets Sign, Dissolve and Sell.
 */
export function operationsFor(player: CPlayerData): EContractOperation[] {
  if (!g_game.mgr_roster.GetRookieById(player.playerId)) return [Sell, Dismissal];
  return [Sign, player.isDraft ? Dismissal : Dissolve, Sell];
}

function offerSale(player: CPlayerData): void {
  if (!checkSale(player).allowed) return;
  const { mgr_market } = g_game;
  // Immediate recycling is tested before tradeability, so an untradeable player can still be sold
  // this way. The price in the confirmation comes from the same call as the decision.
  const { isRecycle, RecoveryPrice } = mgr_market.IsPlayerRecycleImmediately(player.playerId);
  if (isRecycle) {
    confirmThen(
      TR("player_details_contract_sell_description", g_game.tools.FormatNumber(RecoveryPrice)),
      () => mgr_market.SendDismissalPlayer(player.playerId, true, closeWindow),
    );
  } else if (player.untradeable) {
    // The sale check does not look at tradeability, so an allowed verdict can still end in this
    // message.
    Application.MessageBoxOk("", TR("player_age_not_enough"), undefined, undefined, true);
  } else {
    // The remaining case leaves the sale to the window that opens on this event.
    g_game.message.Send(EGameEvent.TeamPlayersSellTipsOpen, player);
  }
}

function closeWindow(): void {
  g_game.message.Send(EGameEvent.TeamPlayerClose);
}
