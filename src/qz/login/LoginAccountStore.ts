import { REMEMBERED } from "../../net/NetClientLoginZV";
import type { ProtectedStorage } from "../../storage/ProtectedStorage";
import { STORAGE_KEY_PREFIX, type Store } from "../../storage/Store";

const LIST_KEY = `${STORAGE_KEY_PREFIX}AllAccount`;
const PASSWORD_KEY = STORAGE_KEY_PREFIX + REMEMBERED;
const SEPARATOR = ";";

/** Escapes only the separator and what looks like an escape, so that older lists stay readable. */
function escapeName(name: string): string {
  return name.replace(/;|%(?=3B|25)/g, (sign) => encodeURIComponent(sign));
}

function unescapeName(text: string): string {
  return text.replace(/%3B|%25/g, (escaped) => decodeURIComponent(escaped));
}

/** The accounts that have entered the game on this device, as a map from name to password. */
export class LoginAccountStore {
  constructor(
    private readonly _storage: Store,
    private readonly _credentials: ProtectedStorage,
  ) {}

  LoadAllAccount(): Map<string, string> {
    const list = this._storage.GetRawItem(LIST_KEY) ?? "";
    const listed = list.split(SEPARATOR).map(unescapeName);
    const names = [...listed, ...this._credentials.NamesAfter(PASSWORD_KEY)].filter(Boolean);
    return new Map(names.map((name) => [name, this._credentials.Get(PASSWORD_KEY + name)]));
  }

  SaveAllAccount(accounts: ReadonlyMap<string, string>): void {
    for (const [name, password] of accounts) {
      // A password that merely failed to load must not be overwritten with nothing.
      if (password) this._credentials.Set(PASSWORD_KEY + name, password);
    }
    this._storage.SetRawItem(LIST_KEY, [...accounts.keys()].map(escapeName).join(SEPARATOR));
  }
}
