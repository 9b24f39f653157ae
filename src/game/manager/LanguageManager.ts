import { loader, type Progress } from "../../engine";
import { shell } from "../../shell";
import { isRecord, JsonParseSafe } from "../../utils/common_func";
import { ZvLoader } from "../../utils/ZvLoader";
import { decodeText } from "../decodeText";
import { g_game_setting } from "../GameSetting";
import { g_game, type TextArgument } from "../globals";
import { GameManager } from "./GameManager";

type Table = Map<string, string>;
type LanguageFile = Record<string, Record<string, string>>;

/** The codes of simplified Chinese. Only the mainland editions use "TG". */
export const CHINESE_LANGUAGES = ["CN", "TG"];
/** The share of a load's progress that the download takes; merging takes the rest. */
const DOWNLOAD_SHARE = 0.5;
/** The pause after each file, which keeps the loading bar moving. */
const FRAMES_BETWEEN_FILES = 5;

/** Keeps a table of texts per language code and answers lookups from the current one. */
export class LanguageManager extends GameManager {
  /**
   * Set by `IsInitComplete`. `Load` then adds no more files to those that the game's start awaits.
   */
  protected _is_check_init = false;
  private _is_destroyed = false;
  private _cur = "";
  private readonly _map_lang = new Map<string, Table>();
  /** Whether each file has loaded. The start waits for those marked false. */
  private readonly _lang_check_init = new Map<string, boolean>();
  private readonly _reported_keys = new Set<string>();

  Initialize(): void {
    this._Use(g_game_setting.GetLanguage() || defaultLanguage());
  }

  Destroy(): void {
    this._is_destroyed = true;
  }

  IsInitComplete(): boolean {
    this._is_check_init = true;
    return [...this._lang_check_init.values()].every(Boolean);
  }

  /** Loads the files, then merges their texts in order, up to the first faulty file. */
  Load(files: readonly string[], done?: (success: boolean) => void, progress?: Progress): void {
    if (!this._is_check_init) for (const file of files) this._lang_check_init.set(file, false);

    const mergeFrom = (index: number) => {
      const file = files[index];
      if (file === undefined) {
        progress?.(1);
        done?.(true);
        return;
      }
      this._Read(file, (content) => {
        if (!content) return done?.(false);
        this._Merge(content);
        this._lang_check_init.set(file, true);
        progress?.(DOWNLOAD_SHARE + ((1 - DOWNLOAD_SHARE) * (index + 1)) / files.length);
        g_game.timer.FrameOnce(FRAMES_BETWEEN_FILES, this, mergeFrom, [index + 1]);
      });
    };
    ZvLoader.loadBin(
      files,
      (ok) => {
        if (this._is_destroyed) return;
        if (ok) mergeFrom(0);
        else done?.(false);
      },
      (fraction) => this._is_destroyed || progress?.(DOWNLOAD_SHARE * fraction),
    );
  }

  HasLanguage(code: string): boolean {
    return this._map_lang.has(code);
  }

  /** Answers false, and changes nothing, when no loaded file carries that language. */
  SetupLanguage(code: string): boolean {
    if (!this.HasLanguage(code)) return false;
    this._Use(code);
    return true;
  }

  CurrentLanguage(): string {
    return this._cur;
  }

  /** Whether the current language has the key. Unlike `Text`, doesn't report a missing one. */
  HasText(key: string): boolean {
    return this._cur_lang?.has(key) ?? false;
  }

  Text(key: string, ...args: TextArgument[]): string {
    return this.TextArray(key, args);
  }

  /** Returns the key itself if the table lacks it, and reports that once. */
  TextArray(key: string, args: readonly TextArgument[]): string {
    const table = this._cur_lang;
    const text = table?.get(key);
    if (text === undefined) {
      if (table && key) this._ReportMissing(key);
      return key;
    }
    return args.reduce<string>((result, arg, i) => result.split(`{${i}}`).join(String(arg)), text);
  }

  private get _cur_lang(): Table | undefined {
    return this._map_lang.get(this._cur);
  }

  private _ReportMissing(key: string): void {
    if (this._reported_keys.has(key)) return;
    this._reported_keys.add(key);
    console.error(`Missing text: ${key}`);
  }

  private _Use(code: string): void {
    this._cur = code;
    shell.page.language = CHINESE_LANGUAGES.includes(code) ? "zh-Hans" : "en";
  }

  private _Read(file: string, done: (content: LanguageFile | undefined) => void): void {
    const bytes = loader.get(file, "bytes") ?? new Uint8Array();
    loader.clear(file);
    decodeText(bytes, (text) => {
      if (this._is_destroyed) return;
      const content = JsonParseSafe(text);
      done(isLanguageFile(content) ? content : undefined);
    });
  }

  private _Merge(content: LanguageFile): void {
    for (const [code, texts] of Object.entries(content)) {
      const table: Table = this._map_lang.get(code) ?? new Map();
      for (const [key, text] of Object.entries(texts)) table.set(key, text);
      this._map_lang.set(code, table);
    }
    // An earlier version of the game may have stored a language that this one lacks.
    if (!this.HasLanguage(this._cur)) this._Use(defaultLanguage());
  }
}

function defaultLanguage(): string {
  return g_game.is_cn_strict ? "CN" : "EN";
}

function isLanguageFile(content: unknown): content is LanguageFile {
  return isRecord(content) && Object.values(content).every(isRecord);
}
