import type { Sprite } from "../../engine";
import { UIScene } from "../../game/manager/UIManager";

const DIGITS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

type Keys = Record<`btn_${(typeof DIGITS)[number] | "max" | "delete"}`, Sprite>;

/**
 * Calls `onKey` at each press of a key. `edit` applies that key to the number typed so far. The
 * caller must limit the result to its maximum.
 */
export function bindKeypad(keys: Keys, onKey: (edit: (typed: number) => number) => void): void {
  const bind = (key: Sprite, edit: (typed: number) => number) =>
    UIScene.EasySetNormalClick(key, keys, () => onKey(edit));
  for (const digit of DIGITS) bind(keys[`btn_${digit}`], (typed) => 10 * typed + digit);
  bind(keys.btn_max, () => Number.POSITIVE_INFINITY);
  bind(keys.btn_delete, (typed) => Math.floor(typed / 10));
}
