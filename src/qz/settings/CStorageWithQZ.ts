import { strFromU8, strToU8, unzlibSync, zlibSync } from "fflate";
import { StorageNormal } from "../../storage/StorageNormal";
import { TextStore, textEntries } from "../../storage/Store";
import { CBase64Tool } from "../../utils/CBase64Tool";
import { parseJsonObject } from "../../utils/common_func";

const COMPRESSED = "b";
const PLAIN = "j";

/** Local storage that is also kept, as one string, on the game server. */
export class CStorageWithQZ extends TextStore {
  private readonly _local = new StorageNormal();
  private readonly _texts = new Map<string, string>();
  private _changed = false;
  private _loaded = false;

  /** Whether there are changes to save. False until the server's copy has loaded. */
  get needSave(): boolean {
    return this._changed && this._loaded;
  }

  SetRawItem(key: string, text: string | undefined): void {
    this._changed ||= this._texts.get(key) !== text;
    this._local.SetRawItem(key, text);
    if (text === undefined) this._texts.delete(key);
    else this._texts.set(key, text);
  }

  GetRawItem(key: string): string | undefined {
    return this._texts.get(key) ?? this._local.GetRawItem(key);
  }

  /** The string to save, in the shorter of its two forms. */
  Stringify(): string {
    this._changed = false;
    const json = JSON.stringify(Object.fromEntries(this._texts));
    const compressed = CBase64Tool.encode(zlibSync(strToU8(json)));
    return compressed.length < json.length ? COMPRESSED + compressed : PLAIN + json;
  }

  /** Marks the values as unsaved, so that they are sent again after a refusal. */
  MarkChanged(): void {
    this._changed = true;
  }

  /** Merges the server's copy, whose values replace the device's. A damaged one changes nothing. */
  ParseStr(text: string): void {
    this._loaded = true;
    for (const [key, value] of textEntries(parseJsonObject(unpack(text))))
      this._texts.set(key, value);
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
