/*
 * Keeps the language and three switches as plain text in a store that SetupStorageProxy must
 * supply first. Until then, reads give the defaults and writes are dropped without an error.
 */
import { STORAGE_KEY_PREFIX, type Store } from "../storage/Store";

const LANGUAGE = `${STORAGE_KEY_PREFIX}LanguageType`;
const MUSIC = `${STORAGE_KEY_PREFIX}MusicOnOff`;
const SOUND = `${STORAGE_KEY_PREFIX}SoundOnOff`;
const NOTICES = `${STORAGE_KEY_PREFIX}RECEIVE_MSG_ON_OFF`;

/** The user's settings, read from the store whenever they are asked for. */
export class GameSetting {
  private _store?: Store;

  SetupStorageProxy(store: Store): void {
    this._store = store;
  }

  /** Empty until a language has been chosen. */
  GetLanguage(): string {
    return this._store?.GetRawItem(LANGUAGE) ?? "";
  }

  SetLanguage(code: string): void {
    this._store?.SetRawItem(LANGUAGE, code);
  }

  GetMusicOn(): boolean {
    return this._GetSwitch(MUSIC, true);
  }

  SetMusicOn(on: boolean): void {
    this._SetSwitch(MUSIC, on);
  }

  GetSoundOn(): boolean {
    return this._GetSwitch(SOUND, true);
  }

  SetSoundOn(on: boolean): void {
    this._SetSwitch(SOUND, on);
  }

  GetNoticeOn(): boolean {
    // Unlike music and sound, notices stay off until the user turns them on.
    return this._GetSwitch(NOTICES, false);
  }

  SetNoticeOn(on: boolean): void {
    this._SetSwitch(NOTICES, on);
  }

  private _GetSwitch(key: string, unset: boolean): boolean {
    const text = this._store?.GetRawItem(key);
    // Missing and empty text both count as unset and give the default. Otherwise only "1" means
    // on, so "0" gives false even where the default is true.
    return text ? text === "1" : unset;
  }

  private _SetSwitch(key: string, on: boolean): void {
    this._store?.SetRawItem(key, on ? "1" : "0");
  }
}

export const g_game_setting = new GameSetting();
