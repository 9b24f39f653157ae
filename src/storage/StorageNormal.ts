/*
 * Keeps each text in the engine's local store under its unchanged key; the inherited JSON methods
 * go through these two.
 */
import { localStore } from "../engine";
import { TextStore } from "./Store";

export class StorageNormal extends TextStore {
  SetRawItem(key: string, text: string | undefined): void {
    if (text === undefined) localStore.remove(key);
    else localStore.set(key, text);
  }

  GetRawItem(key: string): string | undefined {
    return localStore.get(key);
  }
}
