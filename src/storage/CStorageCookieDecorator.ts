import { CookieStorage } from "./CookieStorage";
import { type Store, TextStore } from "./Store";

/** Mirrors a store into the page cookie, for a web view that may lose its local storage. */
export class CStorageCookieDecorator extends TextStore {
  private readonly _cookie = new CookieStorage();

  constructor(private readonly _store: Store) {
    super();
  }

  SetRawItem(key: string, text: string | undefined): void {
    this._store.SetRawItem(key, text);
    if (text === undefined) this._cookie.DeleteKey(key);
    else this._cookie.SetKey(key, text);
  }

  GetRawItem(key: string): string | undefined {
    return this._cookie.GetKey(key) ?? this._store.GetRawItem(key);
  }
}
