import { g_game_setting } from "../../../game/GameSetting";
import { g_game } from "../../../game/globals";

/** The only language of the China-restricted mode. */
const RESTRICTED_LANGUAGE = "TG";
/** Used if neither the user's choice nor his country's language is offered. */
const FALLBACK_LANGUAGE = "EN";

/** The user's settings, with the rule that chooses the language. */
export class QSetting {
  /**
   * Returns the user's choice. If there is none, or it isn't offered, picks and stores the language
   * of his country. The China-restricted mode has only one language, which replaces any choice.
   */
  GetLanguageKey(): string {
    const stored = g_game_setting.GetLanguage();
    const code = g_game.is_cn_strict
      ? RESTRICTED_LANGUAGE
      : [stored, languageOfLoginCountry()].find(isOffered);
    if (code && code !== stored) this.SetLanguageKey(code);
    return code ?? FALLBACK_LANGUAGE;
  }

  SetLanguageKey(code: string): void {
    g_game_setting.SetLanguage(code);
  }

  GetLanguageZdbData() {
    const code = this.GetLanguageKey();
    return g_game.zdb.setting_language.rows.find(({ Text }) => Text === code);
  }

  GetMusicOn(): boolean {
    return g_game_setting.GetMusicOn();
  }

  SetMusicOn(on: boolean): void {
    g_game_setting.SetMusicOn(on);
  }

  GetSoundOn(): boolean {
    return g_game_setting.GetSoundOn();
  }

  SetSoundOn(on: boolean): void {
    g_game_setting.SetSoundOn(on);
  }

  GetNoticeOn(): boolean {
    return g_game_setting.GetNoticeOn();
  }

  SetNoticeOn(on: boolean): void {
    g_game_setting.SetNoticeOn(on);
  }
}

/** Whether a language can be chosen. One stored by an earlier version may no longer be offered. */
function isOffered(code = ""): boolean {
  const { zdb, language } = g_game;
  return language.HasLanguage(code) && zdb.setting_language.rows.some(({ Text }) => Text === code);
}

function languageOfLoginCountry(): string | undefined {
  const { zdb, net } = g_game;
  const country = zdb.country.GetData(net.GetLoginCountryID());
  return country && zdb.setting_language.GetData(country.DefaultLanguage)?.Text;
}
