/*
 * Loads the startup texts as part of `Initialize`, and the game's texts when `LoadGameLanguage` is
 * called. Only the startup load repeats itself on failure; the other leaves the outcome to the
 * caller's `done`.
 */
import type { Progress } from "./engine";
import { g_game } from "./game/globals";
import { LanguageManager } from "./game/manager/LanguageManager";

const STARTUP_FILE = "shell/lang/client_ui_strings2.bin";
const GAME_FILES = ["lang/notice.bin", "lang/country_name.bin", "lang/client_ui_strings.bin"];
const RETRY_MS = 1000;

/** Loads the few texts of the first screens at start-up, and all others later. */
export class QLanguageManager extends LanguageManager {
  override Initialize(): void {
    super.Initialize();
    this._LoadStartupFile();
  }

  LoadGameLanguage(done?: (success: boolean) => void, progress?: Progress): void {
    this.Load(GAME_FILES, done, progress);
  }

  private _LoadStartupFile(): void {
    this._is_check_init = false;
    this.Load([STARTUP_FILE], (success) => {
      // Each failure schedules one more try, without a limit on their number.
      if (!success) g_game.timer.Once(RETRY_MS, this, this._LoadStartupFile);
    });
  }
}
