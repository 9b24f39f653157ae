import { strFromU8, strToU8, unzlibSync, zlibSync } from "fflate";
import { md5Hex } from "../../net/digest";
import { StorageNormal } from "../../storage/StorageNormal";
import { STORAGE_KEY_PREFIX, TextStore, textEntries } from "../../storage/Store";
import { CBase64Tool } from "../../utils/CBase64Tool";
import { parseJsonObject } from "../../utils/common_func";

const COMPRESSED = "b";
const PLAIN = "j";
const STATE_KEY = `${STORAGE_KEY_PREFIX}club_state_`;

/**
 * Local storage that is also kept, as one string, on the game server. The device's values may be
 * newer than that copy. They take precedence unless another device has saved since.
 */
export class CStorageWithQZ extends TextStore {
  private readonly _local = new StorageNormal();
  private readonly _texts = new Map<string, string>();
  /**
   * Keys set or deleted before the server's copy has loaded. These changes are newer than the copy.
   */
  private readonly _written = new Set<string>();
  /** The local key under which the club's values and digests are kept for the next start. */
  private _state_key?: string;
  /**
   * Digests of the strings that the server may hold. Any other string was saved by another device.
   */
  private _copies: string[] = [];
  private _changed = false;
  private _loaded = false;

  get isLoaded(): boolean {
    return this._loaded;
  }

  /**
   * Whether there are changes to save. False until the server's copy has been compared, since a
   * save would overwrite it.
   */
  get needSave(): boolean {
    return this._changed && this._loaded;
  }

  SetRawItem(key: string, text: string | undefined): void {
    this._changed ||= this._texts.get(key) !== text;
    if (!this._loaded) this._written.add(key);
    this._Write(key, text);
    this._KeepState();
  }

  GetRawItem(key: string): string | undefined {
    return this._texts.get(key) ?? this._local.GetRawItem(key);
  }

  /** Restores the club's values as this device last had them. Load the server's copy next. */
  OpenClub(id: string): void {
    this._loaded = false;
    this._state_key = STATE_KEY + id;
    const state = parseJsonObject(this._local.GetRawItem(this._state_key));
    this._copies = textEntries(state?.copies).map(([, digest]) => digest);
    for (const [key, text] of textEntries(state?.texts))
      if (!this._written.has(key)) this._texts.set(key, text);
  }

  /** The string to save, in the shorter of its two forms. Call `SaveEnded` with the outcome. */
  Stringify(): string {
    this._changed = false;
    const json = JSON.stringify(Object.fromEntries(this._texts));
    const compressed = CBase64Tool.encode(zlibSync(strToU8(json)));
    const text = compressed.length < json.length ? COMPRESSED + compressed : PLAIN + json;
    // Adds the new digest and keeps the old one: if the page closes before the reply comes, the
    // server may hold either string.
    this._copies.push(md5Hex(text));
    this._KeepState();
    return text;
  }

  SaveEnded(isSaved: boolean): void {
    if (isSaved) this._copies = this._copies.slice(-1);
    else this._changed = true;
    this._KeepState();
  }

  /**
   * Handles the string that the server keeps, or undefined if it could not be loaded. Takes over
   * the string's values if another device has saved it. A damaged string changes no values.
   */
  ParseStr(text: string | undefined): void {
    if (text === undefined) return;
    const copy = parseJsonObject(unpack(text));
    const theirs = new Map(textEntries(copy));
    const digest = md5Hex(text);
    if (copy && !this._copies.includes(digest)) this._TakeOver(theirs);
    this._changed =
      theirs.size !== this._texts.size ||
      [...this._texts].some(([key, value]) => theirs.get(key) !== value);
    this._copies = [digest];
    this._written.clear();
    this._loaded = true;
    this._KeepState();
  }

  /**
   * Replaces the device's values with those that another device has saved, and deletes the keys
   * that are not among them. Leaves the keys in `_written` alone, as their changes are newer.
   */
  private _TakeOver(theirs: ReadonlyMap<string, string>): void {
    for (const key of new Set([...this._texts.keys(), ...theirs.keys()]))
      if (!this._written.has(key)) this._Write(key, theirs.get(key));
  }

  private _Write(key: string, text: string | undefined): void {
    this._local.SetRawItem(key, text);
    if (text === undefined) this._texts.delete(key);
    else this._texts.set(key, text);
  }

  /**
   * Writes the values and the digests as one item. If the device's storage is full, neither is
   * replaced, so they still match.
   */
  private _KeepState(): void {
    if (!this._state_key) return;
    const texts = Object.fromEntries(this._texts);
    this._local.SetRawJSON(this._state_key, { texts, copies: this._copies });
  }
}

function unpack(text: string): string | undefined {
  if (text.startsWith(PLAIN)) return text.slice(1);
  if (!text.startsWith(COMPRESSED)) return undefined;
  try {
    return strFromU8(unzlibSync(CBase64Tool.decode(text.slice(1))));
  } catch (error) {
    console.warn("The server-kept storage string is damaged", error);
    return undefined;
  }
}
