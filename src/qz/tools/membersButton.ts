import type { Button } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { EColorType } from "../../utils/EColorType";

/**
 * Draws the confirm button of a change that only paying members can make. For all others it is
 * grey, and reads "Members only".
 */
export function drawMembersButton(button: Button): void {
  const isMember = g_game.mgr_supporter.IsSupporter();
  button.gray = !isMember;
  button.label = TR(isMember ? "Button_confirm" : "Supporter_not_buy_button");
  button.labelColor = EColorType[isMember ? "LabelEnable" : "LabelDisable"].hexColorStr();
}
