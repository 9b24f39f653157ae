import type { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { type EFAQSection, Helpshift } from "./Helpshift";

/** Leads a window's help button to its section, and shows it where there is a help desk. */
export function bindHelpButton(button: Sprite, section: EFAQSection, isOffered = true): void {
  button.visible = isOffered && g_game.IsEnableHelpshift;
  UIScene.EasySetNormalClick(button, Helpshift, () => Helpshift.ShowFAQs(section));
}
