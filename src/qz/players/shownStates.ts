import type { CPlayerData } from "../data/players/CPlayerData";
import type { StateIcon } from "../tools/playerDrawing";
import { onSaleState, type PlayerState, playerStates } from "../tools/playerStates";

/** The states to show as icons. A coach has no form and no injuries: only his sale is shown. */
export function shownStates(player: CPlayerData, isPlayerForm: boolean): PlayerState[] {
  if (isPlayerForm) return playerStates(player);
  return player.sell_info?.in_sell ? [onSaleState()] : [];
}

/** Fills the icons from the first on, and hides those left over. */
export function drawStates(states: readonly PlayerState[], icons: readonly StateIcon[]): void {
  for (const [index, icon] of icons.entries()) {
    const state = states.at(index);
    icon.visible = state !== undefined;
    icon.skin = state?.icon ?? "";
    if (icon.lb_desc) icon.lb_desc.text = state?.text ?? "";
  }
}
