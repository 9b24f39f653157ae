import { type Label, sound } from "../../engine";
import { Application } from "../../game/Application";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EColor } from "../QGameEnum";

const INACTIVE_ALPHA = 0.6;

/** Writes a club's figure in a list: blue for the user's own club, and faded unless active. */
export function RefreshLabel(
  label: Label,
  value: string | number,
  roleId: string | undefined,
  active: boolean,
  color: string = EColor.Dark,
): void {
  const isOwnClub = Boolean(roleId) && roleId === g_game.mgr_role_info.role_id;
  label.text = String(value);
  label.color = isOwnClub ? EColor.Blue : color;
  label.alpha = active ? 1 : INACTIVE_ALPHA;
}

export function PlayClickSound(): void {
  const click = UIScene.GetDefaultClickSound();
  if (click) sound.play(click);
}

/** Whether a feature is unlocked. If not, `showBox` explains why and ends a running guide. */
export function CheckIsUnLock(featureId: number, showBox = false): boolean {
  const lock = { desc: "" };
  const isUnlocked = g_game.mgr_role_info.IsUnlocked(featureId, lock);
  if (!isUnlocked && showBox) {
    Application.MessageBoxOk("", lock.desc);
    g_game.mgr_guide.FinishCurGuide();
  }
  return isUnlocked;
}
