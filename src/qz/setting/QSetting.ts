import { g_game_setting } from "../../game/GameSetting";
import { g_game } from "../../game/globals";

/** The only language of the China-restricted mode. */
const RESTRICTED_LANGUAGE = "TG";
/** For a country that the tables do not know. */
const FALLBACK_LANGUAGE = "EN";

/** The player's settings, with the rule that chooses the language. */
export class QSetting {
  /** Without a choice that is offered here, the language of the player's country becomes it. */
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

/** The earlier apps had others. */
function isOffered(code = ""): boolean {
  const { zdb, language } = g_game;
  return language.HasLanguage(code) && zdb.setting_language.rows.some(({ Text }) => Text === code);
}

function languageOfLoginCountry(): string | undefined {
  const { zdb, net } = g_game;
  const country = zdb.country.GetData(net.GetLoginCountryID());
  return country && zdb.setting_language.GetData(country.DefaultLanguage)?.Text;
}
