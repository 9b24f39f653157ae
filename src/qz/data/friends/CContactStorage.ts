import { g_game } from "../../../game/globals";
import type { CRoleContact, SavedContacts } from "./CRoleContact";

const KEY = "contact";
const EMPTY_BOOK: SavedContacts = { arr_contact: [], arr_message: [], version: 0 };

/** Keeps the season's conversations on the device. The server hands each message out only once. */
export class CContactStorage {
  /**
   * Saves nothing if the game server keeps a copy of the local storage, as chats are too large for
   * that copy.
   */
  static SaveToLocal(book: CRoleContact): void {
    if (!g_game.is_kolp_fix) g_game.mgr_version_data.SaveSeasonKeyJSON(KEY, book.GetSaveData());
  }

  static LoadFromeLocal(book: CRoleContact): void {
    const store = g_game.mgr_version_data;
    try {
      const saved = store.GetSeasonKeyJSON(KEY, EMPTY_BOOK);
      if (!saved) return;
      if (saved.version !== book.version) throw new Error(`Its version is ${saved.version}`);
      book.LoadSvaeData(saved);
      CContactStorage.SaveToLocal(book);
    } catch (error) {
      console.warn("The saved conversations are dropped", error);
      store.DeleteKey(KEY);
    }
  }
}
