import { clock, patience } from "../engine";
import { type CredentialVault, perPage, shell } from "../shell";
import { JsonParseSafe } from "../utils/common_func";
import { type Store, textEntries } from "./Store";

/** How long to wait for the vault. Some browsers' databases never answer. */
const VAULT_TIMEOUT_MS = 5000;

/**
 * The secrets by key. Kept when the game restarts without reloading the page: if there is no vault,
 * there may be no other copy.
 */
const memory = perPage(() => new Map<string, string>());

function findVault(): CredentialVault | undefined {
  const bridge = shell.native;
  if (!bridge?.GetCredentials || !bridge.SetCredential) return shell.page.vault;
  return {
    load: (done) => bridge.GetCredentials?.((text) => done(textEntries(JsonParseSafe(text)))),
    save: (key, text, done) => bridge.SetCredential?.(key, text, done),
  };
}

/**
 * Passwords and sessions: in the shell's credential store, else encrypted by the page, else in
 * memory only. They are never written to `plain`, where earlier versions kept them.
 */
export class ProtectedStorage {
  private readonly _values = memory();
  private readonly _vault = findVault();

  constructor(private readonly _plain: Store) {}

  /** Whether secrets can be kept after the page has closed. */
  get isLasting(): boolean {
    return this._vault !== undefined;
  }

  /** Loads the secrets. Must have finished before the first `Get`. */
  Load(done: () => void): void {
    const finish = this._OnceOrOnTimeout(done);
    if (!this._vault) {
      this._TakeOverNative(finish);
      return;
    }
    this._vault.load((entries) => {
      for (const [key, text] of entries) if (!this._values.has(key)) this._values.set(key, text);
      this._TakeOverNative(finish);
    });
  }

  /** Takes over what the earlier native app has stored, such as the user's password. */
  private _TakeOverNative(done: () => void): void {
    if (!shell.webShell?.GetNativeCredentials) {
      done();
      return;
    }
    shell.webShell.GetNativeCredentials((text) => {
      for (const [key, secret] of textEntries(JsonParseSafe(text))) {
        if (!this._values.has(key)) this.Set(key, secret);
      }
      done();
    });
  }

  /**
   * Returns the protected text, or "" if there is none. If only `plain` has a text, protects and
   * returns that one. Removes the copy in `plain`, but keeps one with the same text until the vault
   * has saved it.
   */
  Get(key: string): string {
    const plain = this._plain.GetRawItem(key);
    if (plain !== undefined) this.Set(key, this._values.get(key) ?? plain);
    return this._values.get(key) ?? "";
  }

  /** `done` is told whether the text outlasts the page. */
  Set(key: string, text: string, done: (saved: boolean) => void = () => {}): void {
    this._values.set(key, text);
    // Erases an outdated plain copy. A copy of the same text stays until the vault has saved the
    // text, as there may be no other.
    if (this._plain.GetRawItem(key) !== text) this._ErasePlain(key);
    if (!this._vault) {
      done(false);
      return;
    }
    const finish = this._OnceOrOnTimeout(done);
    this._vault.save(key, text, (saved) => {
      if (saved) this._ErasePlain(key);
      else console.warn("A credential could not be saved; it lasts until the page closes");
      finish(saved);
    });
  }

  /** The rest of each known secret's key that begins with `prefix`. */
  NamesAfter(prefix: string): string[] {
    const keys = [...this._values.keys()].filter((key) => key.startsWith(prefix));
    return keys.map((key) => key.slice(prefix.length));
  }

  /**
   * Calls `Get` for every known secret, which removes their copies from `plain`. Call this after
   * merging the server's entries into `plain`, as these may include secrets.
   */
  MovePlainCopies(): void {
    for (const key of this._values.keys()) this.Get(key);
  }

  /**
   * Makes sure that `done` runs exactly once, and with false if no answer comes in time. Runs it at
   * the end of a frame, as an error within the vault's promises would not be reported.
   */
  private _OnceOrOnTimeout(done: (ok: boolean) => void): (ok?: boolean) => void {
    let isDone = false;
    const finish = (ok = false) => {
      waiting.end();
      if (isDone) return;
      isDone = true;
      clock.callLater({}, done, [ok]);
    };
    const waiting = patience(VAULT_TIMEOUT_MS, finish);
    return finish;
  }

  private _ErasePlain(key: string): void {
    if (this._plain.GetRawItem(key) !== undefined) this._plain.SetRawItem(key, undefined);
  }
}
