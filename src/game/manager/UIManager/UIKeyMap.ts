import { stage } from "../../../engine";

/** One action per key code, for the whole client. */
export class UIKeyMap {
  private static readonly map_key_press_event_handle = new Map<number, () => void>();

  /** Removes all actions, and starts to listen for key presses. */
  static InitKeyPressEvent(): void {
    UIKeyMap.map_key_press_event_handle.clear();
    stage.on("keypress", UIKeyMap, UIKeyMap.OnKeyPress);
  }

  static EasySetKeyPress(code: number, action: () => void): void {
    UIKeyMap.map_key_press_event_handle.set(code, action);
  }

  /** Registers a letter in both cases, unless `exact` is set. */
  static EasySetNormalKeyPress(code: number, action: () => void, exact = false): void {
    const key = String.fromCharCode(code);
    const keys = !exact && /[a-z]/i.test(key) ? [key.toLowerCase(), key.toUpperCase()] : [key];
    for (const each of keys) UIKeyMap.EasySetKeyPress(each.charCodeAt(0), action);
  }

  static OnKeyPress(event: { keyCode: number }): void {
    UIKeyMap.map_key_press_event_handle.get(event.keyCode)?.();
  }
}
