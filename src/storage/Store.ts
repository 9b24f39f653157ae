import { isRecord } from "../utils/common_func";

/** The prefix of most keys that all clubs on the device share, such as the language's. */
export const STORAGE_KEY_PREFIX = "RarAradudER_";

/** Where values are kept on the device. Writing undefined deletes the key. */
export interface Store {
  SetRawItem(key: string, text: string | undefined): void;
  GetRawItem(key: string): string | undefined;
  SetRawJSON(key: string, value: unknown): void;
  GetRawJSON(key: string): unknown;
}

/** A store that keeps JSON values as their text. */
export abstract class TextStore implements Store {
  abstract SetRawItem(key: string, text: string | undefined): void;
  abstract GetRawItem(key: string): string | undefined;

  SetRawJSON(key: string, value: unknown): void {
    this.SetRawItem(key, value === undefined || value === null ? undefined : JSON.stringify(value));
  }

  GetRawJSON(key: string): unknown {
    const text = this.GetRawItem(key);
    if (!text) return undefined;
    try {
      return JSON.parse(text) ?? undefined;
    } catch {
      console.error(`GetRawJSON parse error:${key}:${text}`);
      return undefined;
    }
  }
}

/** The texts in a stored map or list, with their keys. Leaves out anything else. */
export function textEntries(stored: unknown): [string, string][] {
  if (!isRecord(stored)) return [];
  return Object.entries(stored).filter(
    (entry): entry is [string, string] => typeof entry[1] === "string",
  );
}
