import type { TextArgument } from "../globals";
import { GameManager } from "./GameManager";

/** Keeps a table of texts per language code and answers lookups from the current one. */
export class LanguageManager extends GameManager {
  private _cur = "EN";
  private _cur_lang: Map<string, string> | undefined;

  Initialize(): void {}

  Destroy(): void {}

  CurrentLanguage(): string {
    return this._cur;
  }

  Text(key: string, ...args: TextArgument[]): string {
    return this.TextArray(key, args);
  }

  TextArray(key: string, args: readonly TextArgument[]): string {
    const text = this._cur_lang?.get(key);
    if (text === undefined) return key;
    return args.reduce<string>((result, arg, i) => result.split(`{${i}}`).join(String(arg)), text);
  }
}
