import type { Sprite } from "../../../engine";
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import { type EFAQSection, Helpshift } from "./Helpshift";

/** Makes a help button open a section of the help desk. Hides the button if there is no desk. */
export function bindHelpButton(button: Sprite, section: EFAQSection, isOffered = true): void {
  button.visible = isOffered && g_game.IsEnableHelpshift;
  UIScene.EasySetNormalClick(button, Helpshift, () => Helpshift.ShowFAQs(section));
}
