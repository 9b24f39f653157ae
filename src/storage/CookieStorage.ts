/*
 * Parses the cookie once per instance and answers lookups from that map in memory. Each change
 * writes the whole map back as encoded JSON under one cookie name. A missing or unreadable cookie
 * starts an empty map.
 */
import { shell } from "../shell";
import { textEntries } from "./Store";

const COOKIE_START = "orv_data=";
const NEVER_EXPIRES = "expires=Fri, 31 Dec 9999 23:59:59 GMT;";

/** A map of texts kept in one page cookie. */
export class CookieStorage {
  private readonly _texts = new Map(readCookie());

  GetKey(key: string): string | undefined {
    return this._texts.get(key);
  }

  SetKey(key: string, text: string): void {
    this._texts.set(key, text);
    this._Write();
  }

  DeleteKey(key: string): void {
    if (!this._texts.get(key)) return;
    this._texts.delete(key);
    this._Write();
  }

  private _Write(): void {
    const json = JSON.stringify(Object.fromEntries(this._texts));
    // Encoding turns a ";" within a text into "%3B", so it can't end the cookie's value early or
    // split it in `readCookie`.
    shell.page.cookie = `${COOKIE_START}${encodeURIComponent(json)};${NEVER_EXPIRES}`;
  }
}

function readCookie(): [string, string][] {
  const cookie = shell.page.cookie?.split(/;\s*/).find((each) => each.startsWith(COOKIE_START));
  if (!cookie) {
    console.debug("The page has no settings cookie");
    return [];
  }
  try {
    return textEntries(JSON.parse(decodeURIComponent(cookie.slice(COOKIE_START.length))));
  } catch (error) {
    console.warn("The settings cookie cannot be read", error);
    return [];
  }
}
