/*
 * Reaches the settings window from the home screen, and from there its language and code windows,
 * which both extend the same entry.
 */
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

const settings = beyond(HOME, "gamescene_main1/btn_setting", "gamesetting/btn_close");

export default {
  UISettingMain: settings,
  UISettingLanguage: beyond(settings, "gamesetting/btn_lang", "gamesetting_language/btn_close"),
  UISettingActivationCode: beyond(
    settings,
    "gamesetting/btn_code",
    "gamesetting_entercode/btn_cancel",
  ),
} satisfies ScreenEntries;
