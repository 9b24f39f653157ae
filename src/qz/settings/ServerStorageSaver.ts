import { g_game } from "../../game/globals";
import { untilRestart } from "../../game/untilRestart";
import { CStorageWithQZ } from "./CStorageWithQZ";

const FIRST_CHECK_MS = 5000;
const CHECK_INTERVAL_MS = 60_000;

/**
 * Merges the server's copy into the store. Calls `done` even if the load fails. After a failed load,
 * nothing is saved until the next start, as that would overwrite the copy.
 */
export function loadServerStorage(store: CStorageWithQZ, done: () => void): void {
  g_game.mgr_role_info.LoadString(
    untilRestart((text) => {
      if (text !== undefined) store.ParseStr(text);
      // An earlier version may have saved the session among these values. Deletes that old session,
      // or the next save would send it to the server again.
      g_game.net.credentials.MovePlainCopies();
      done();
    }),
  );
}

/** Sends the changes of the server-kept store once a minute. With any other store it is idle. */
export class ServerStorageSaver {
  Start(): void {
    const store = g_game.storage_proxy.storage_proxy;
    if (store instanceof CStorageWithQZ) this._CheckIn(FIRST_CHECK_MS, store);
  }

  Stop(): void {
    g_game.timer.Clear(this, this._Check);
  }

  private _CheckIn(delay: number, store: CStorageWithQZ): void {
    g_game.timer.Once(delay, this, this._Check, [store]);
  }

  private _Check(store: CStorageWithQZ): void {
    const checkAgain = () => this._CheckIn(CHECK_INTERVAL_MS, store);
    if (!store.needSave) {
      checkAgain();
      return;
    }
    g_game.mgr_role_info.SaveString(store.Stringify(), (isSaved) => {
      if (!isSaved) store.MarkChanged();
      checkAgain();
    });
  }
}
