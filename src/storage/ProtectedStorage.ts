import { clock } from "../engine";
import { type CredentialVault, perPage, shell } from "../shell";
import { parseJsonObject } from "../utils/common_func";
import { type Store, textEntries } from "./Store";

/** Some browsers leave their database silent for good; the game must start all the same. */
const VAULT_TIMEOUT_MS = 5000;

/** Without a vault this is all there is, so it outlives a restart within the page. */
const memory = perPage(() => new Map<string, string>());

function findVault(): CredentialVault | undefined {
  const bridge = shell.native;
  if (!bridge?.GetCredentials || !bridge.SetCredential) return shell.page.vault;
  return {
    load: (done) =>
      bridge.GetCredentials?.((text) => done(textEntries(parseJsonObject(text) ?? {}))),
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
  private _unconfirmed = 0;
  private _onSaved?: () => void;

  constructor(private readonly _plain: Store) {}

  /** Must have finished before the first `Get`. */
  Load(done: () => void): void {
    if (!this._vault) {
      done();
      return;
    }
    const finish = this._OnceOrOnTimeout(done);
    this._vault.load((entries) => {
      for (const [key, text] of entries) if (!this._values.has(key)) this._values.set(key, text);
      finish();
    });
  }

  /** Empty when nothing is kept. A plain copy is moved here as it is found. */
  Get(key: string): string {
    const plain = this._plain.GetRawItem(key);
    if (plain !== undefined) this.Set(key, this._values.get(key) ?? plain);
    return this._values.get(key) ?? "";
  }

  Set(key: string, text: string): void {
    this._values.set(key, text);
    // A plain copy of this very text may be the player's only one until the vault confirms.
    if (this._plain.GetRawItem(key) !== text) this._ErasePlain(key);
    if (!this._vault) return;
    this._unconfirmed++;
    this._vault.save(key, text, (saved) => {
      if (saved) this._ErasePlain(key);
      else console.warn("A credential could not be saved; it lasts until the page closes");
      if (--this._unconfirmed === 0) this._onSaved?.();
    });
  }

  /** For when `plain` has gained entries from elsewhere. */
  MovePlainCopies(): void {
    for (const key of this._values.keys()) this.Get(key);
  }

  /** Calls back once the vault has answered every save, so that the page may be left. */
  WhenSaved(done: () => void): void {
    if (this._unconfirmed === 0) done();
    else this._onSaved = this._OnceOrOnTimeout(done);
  }

  private _OnceOrOnTimeout(done: () => void): () => void {
    let waiting = true;
    const finish = () => {
      clock.clear(this, finish);
      if (!waiting) return;
      waiting = false;
      done();
    };
    clock.once(VAULT_TIMEOUT_MS, this, finish);
    return finish;
  }

  private _ErasePlain(key: string): void {
    if (this._plain.GetRawItem(key) !== undefined) this._plain.SetRawItem(key, undefined);
  }
}
