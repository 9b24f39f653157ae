import type { CredentialVault } from "./Host";
import { unlessRefused } from "./unlessRefused";

const DATABASE = "credentials";
const KEYS = "keys";
const SECRETS = "secrets";
const DEVICE_KEY = "device";
const CIPHER = "AES-GCM";
const IV_BYTES = 12;

interface Sealed {
  name: string;
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

function resultOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function committed(transaction: IDBTransaction): Promise<void> {
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
}

/**
 * Opens the database of secrets and gets the key that encrypts them. The key cannot be exported, so
 * only this browser profile can read the secrets.
 */
async function openVault(): Promise<{ database: IDBDatabase; key: CryptoKey }> {
  const newKey = await crypto.subtle.generateKey({ name: CIPHER, length: 256 }, false, [
    "encrypt",
    "decrypt",
  ]);
  const opening = indexedDB.open(DATABASE);
  // This runs once per profile, even when two tabs start together.
  opening.onupgradeneeded = () => {
    opening.result.createObjectStore(KEYS).put(newKey, DEVICE_KEY);
    opening.result.createObjectStore(SECRETS, { keyPath: "name" });
  };
  const database = await resultOf(opening);
  const key = await resultOf(database.transaction(KEYS).objectStore(KEYS).get(DEVICE_KEY));
  return { database, key };
}

/** Secrets encrypted in the page's database. Undefined where there is no database or no cipher. */
export function createBrowserVault(): CredentialVault | undefined {
  if (!unlessRefused(() => globalThis.indexedDB) || !globalThis.crypto?.subtle) return undefined;
  let opened: ReturnType<typeof openVault> | undefined;
  /** Writes wait for each other, so that the last value given is the one that stays. */
  let writing: Promise<unknown> = Promise.resolve();

  function open() {
    opened ??= openVault();
    return opened;
  }

  async function readAll(): Promise<[string, string][]> {
    const { database, key } = await open();
    const all = database.transaction(SECRETS).objectStore(SECRETS).getAll();
    const entries = await Promise.allSettled(
      (await resultOf<Sealed[]>(all)).map(async ({ name, iv, data }): Promise<[string, string]> => {
        const plain = await crypto.subtle.decrypt({ name: CIPHER, iv }, key, data);
        return [name, new TextDecoder().decode(plain)];
      }),
    );
    return entries.flatMap((entry) => (entry.status === "fulfilled" ? [entry.value] : []));
  }

  async function write(name: string, text: string): Promise<void> {
    const { database, key } = await open();
    const iv = crypto.getRandomValues(new Uint8Array(IV_BYTES));
    const plain = new TextEncoder().encode(text);
    const data = await crypto.subtle.encrypt({ name: CIPHER, iv }, key, plain);
    const transaction = database.transaction(SECRETS, "readwrite");
    transaction.objectStore(SECRETS).put({ name, iv, data } satisfies Sealed);
    await committed(transaction);
  }

  return {
    load(done) {
      readAll().then(done, () => done([]));
    },
    save(name, text, done) {
      const saved = writing
        .then(() => write(name, text))
        .catch(() => {
          // Safari closes the database while the page is in the background.
          opened = undefined;
          return write(name, text);
        })
        .then(
          () => true,
          () => false,
        );
      writing = saved;
      saved.then(done);
    },
  };
}
