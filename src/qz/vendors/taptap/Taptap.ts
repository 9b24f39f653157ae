/*
 * Opens the TapTap community overlay in the web or the native shell, and keeps the game's focus in
 * step with it. Notices from both shells end in `onNotice`: the web shell passes a bare code,
 * while the native one sends encoded JSON that `onNativeNotice` unpacks first. The stage then gets
 * blur while the overlay is up and focus once it is gone. The native callback is installed at
 * start-up, the web one at each opening.
 */
import { stage } from "../../../engine";
import { GameChannel } from "../../../game/GameChannel";
import { EChannel } from "../../../game/GameEnum";
import { g_game } from "../../../game/globals";
import { perPage, shell } from "../../../shell";
import { CBase64Tool } from "../../../utils/CBase64Tool";
import { QGameChannel } from "../../QGameChannel";
import { TaptapShell } from "./TaptapShell";

export enum ETaptapLanguage {
  Auto,
  Simplified_Chinese,
  English,
  Traditional_Chinese,
  Japanese,
  Korean,
  Thai,
  Indonesian,
}

enum ETaptapNotice {
  Refocus = 600,
  Shown = 30000,
  Hidden = 30100,
}

/**
 * Languages that are missing here, such as DE, fall back to `Auto` in `overlayLanguage`.
 */
const LANGUAGES = new Map([
  ["CN", ETaptapLanguage.Simplified_Chinese],
  ["TG", ETaptapLanguage.Simplified_Chinese],
  ["TW", ETaptapLanguage.Traditional_Chinese],
  ["KO", ETaptapLanguage.Korean],
  ...["EN", "IT", "ES", "RU", "FR", "ARA"].map((code) => [code, ETaptapLanguage.English] as const),
]);

const overlay = perPage(() => ({ is_taptap_show: false }));

/** Listens to the native shell's overlay, from start-up on. */
export function Taptap_Init(): void {
  if (shell.native) shell.native.Taptap_OnTapMomentCallback = onNativeNotice;
}

export function Taptap_isEnabled(): boolean {
  if (GameChannel.IsHtml5Plus()) return shell.webShell?.Taptap_Open !== undefined;
  return TaptapShell.isEnabled();
}

/** Opens the community overlay, and tells it which language to prefer. */
export function Taptap_Open(): void {
  const language = overlayLanguage(g_game.language.CurrentLanguage(), QGameChannel.GetChannel());
  if (GameChannel.IsHtml5Plus()) {
    // Set before the overlay opens, so that the notice of its appearance finds a listener.
    shell.webShell?.Taptap_SetCallback?.(onNotice);
    shell.webShell?.Taptap_Open?.(language);
    return;
  }
  TaptapShell.show();
  TaptapShell.setPreferredLanguage(language);
}

export function overlayLanguage(code: string, channel: EChannel): ETaptapLanguage {
  const isAbroad = channel === EChannel.Google || channel === EChannel.IOS;
  // CN on Google is looked up as TW and gives Traditional Chinese, while CN on another channel
  // gives Simplified. TG stays as it is even on iOS, and so gives Simplified too.
  return LANGUAGES.get(code === "CN" && isAbroad ? "TW" : code) ?? ETaptapLanguage.Auto;
}

function onNativeNotice(text: string): void {
  console.log(`Taptap_OnTapMomentCallback: ${text}`);
  let code: number;
  try {
    // A message without a code becomes NaN, which matches no notice and is ignored. Damaged text,
    // or JSON that is null, throws and is dropped below.
    code = Number(JSON.parse(CBase64Tool.decodeToStr(text)).code);
  } catch {
    return;
  }
  onNotice(code);
}

function onNotice(code: number): void {
  const state = overlay();
  if (code === ETaptapNotice.Shown || code === ETaptapNotice.Hidden) {
    state.is_taptap_show = code === ETaptapNotice.Shown;
    stage.emit(state.is_taptap_show ? "blur" : "focus");
  } else if (code === ETaptapNotice.Refocus && state.is_taptap_show) {
    // The overlay is still up, so the pair must end in blur. The focus before it makes the blur a
    // fresh change for the listeners.
    stage.emit("focus");
    stage.emit("blur");
  }
}
