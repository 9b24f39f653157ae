/*
 * Runs the account store against simulated devices, with the real storage classes between it and a
 * fake host. The map of stored items plays the device's unprotected storage: opening again with
 * the same map is a restart, and with a new map a reinstallation. Each opening waits for the
 * credentials to load before it builds the store.
 */
import { describe, expect, it } from "vitest";
import { runFor, startHeadless } from "../../../tests/headless";
import { type FakeHost, nativeShell, plainWeb } from "../../../tests/hosts";
import { Keychain } from "../../../tests/hosts/signIns";
import { setHost } from "../../shell";
import { ProtectedStorage } from "../../storage/ProtectedStorage";
import { StorageNormal } from "../../storage/StorageNormal";
import { LoginAccountStore } from "./LoginAccountStore";

const OLD_PASSWORD = "RarAradudER_Account_old";

/** Opens the host's page on a device whose unprotected storage is `stored`. */
async function open({ page, globals }: FakeHost, stored: Map<string, string>) {
  startHeadless({ stored });
  setHost({ page, globals });
  const credentials = new ProtectedStorage(new StorageNormal());
  let loaded = false;
  credentials.Load(() => {
    loaded = true;
  });
  // Long enough for Load to report back even if the protected storage never answers, a case tested
  // below.
  await runFor(6000);
  expect(loaded).toBe(true);
  return new LoginAccountStore(new StorageNormal(), credentials);
}

/**
 * The list has an empty name, which loading drops, and a bare percent sign, which must survive
 * unescaping. Only the first account has a password.
 */
function olderDevice(): Map<string, string> {
  return new Map([
    ["RarAradudER_AllAccount", "old;;50%"],
    [OLD_PASSWORD, "secret"],
  ]);
}

describe("remembered accounts", () => {
  it("are restored in order, whatever characters their names contain", async () => {
    const [host, stored] = [plainWeb(), new Map<string, string>()];
    // These names collide unless escapes are escaped too: "b;a" is stored as "b%3Ba", and "b%3Ba"
    // as "b%253Ba". "100%" is stored unchanged.
    const accounts = ["b;a", "b%3Ba", "100%", "%25;"].map((name) => [name, `${name}!`] as const);
    (await open(host, stored)).SaveAllAccount(new Map(accounts));
    expect([...(await open(host, stored)).LoadAllAccount()]).toEqual(accounts);
    // Only the list of names may reach unprotected storage, not the passwords.
    expect([...stored.keys()]).toEqual(["RarAradudER_AllAccount"]);
  });

  it("move their passwords into the native shell's credential store if it has one, and are found there after a reinstallation", async () => {
    const { kept, inNativeShell } = new Keychain();
    const host = nativeShell({ bridge: inNativeShell });
    const stored = olderDevice();
    (await open(host, stored)).LoadAllAccount();
    await runFor(100);
    expect([kept, stored.has(OLD_PASSWORD)]).toEqual([{ [OLD_PASSWORD]: "secret" }, false]);
    expect(Object.fromEntries((await open(host, stored)).LoadAllAccount())).toEqual({
      old: "secret",
      "50%": "",
    });
    // The name list is gone, so "old" is found through its kept password, while "50%" had none and
    // is lost.
    expect([...(await open(host, new Map())).LoadAllAccount()]).toEqual([["old", "secret"]]);
  });

  it.each([
    ["if the page has no protected storage", undefined],
    ["if the protected storage never answers", { load() {}, save() {} }],
  ])(
    "%s, keep new passwords in memory only, and don't erase an old password that is stored",
    async (_, vault) => {
      const [host, stored] = [plainWeb(), olderDevice()];
      host.page.vault = vault;
      const store = await open(host, stored);
      store.SaveAllAccount(store.LoadAllAccount().set("new", "fresh"));
      expect(store.LoadAllAccount().get("new")).toBe("fresh");
      // The list is rewritten without the empty name, the old password is still there, and "fresh"
      // appears nowhere.
      expect([...stored.values()]).toEqual(["old;50%;new", "secret"]);
    },
  );
});
