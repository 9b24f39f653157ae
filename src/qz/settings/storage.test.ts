/*
 * Tests how stored values survive a move to another device, damaged data and the loss of local
 * storage. The first group sends text from one server-kept store to another and checks when saving
 * is due. The second checks the settings, which are kept both in a cookie and in local storage,
 * with one of the two lost or damaged. Each test begins with a fresh headless start.
 */
import { beforeEach, describe, expect, it, vi } from "vitest";
import { startHeadless } from "../../../tests/headless";
import { kolpWeb } from "../../../tests/hosts";
import { GameSetting } from "../../game/GameSetting";
import { setHost } from "../../shell";
import { CStorageCookieDecorator } from "../../storage/CStorageCookieDecorator";
import { StorageNormal } from "../../storage/StorageNormal";
import { CStorageWithQZ } from "./CStorageWithQZ";

beforeEach(() => {
  startHeadless();
  // Some tests feed in damaged data on purpose, and the warnings about it would clutter the
  // output.
  for (const level of ["debug", "warn", "error"] as const) {
    vi.spyOn(console, level).mockImplementation(() => {});
  }
});

describe("the storage that the server keeps", () => {
  // One character grows through the zlib header and base64, so plain JSON is shorter. 500 equal
  // characters shrink to a fraction.
  it.each([
    ["short values as plain JSON", "j", "短"],
    ["long values in compressed form", "b", "长".repeat(500)],
  ])("carries %s to another device", (_, form, value) => {
    const store = new CStorageWithQZ();
    store.SetRawJSON("a", [value]);
    const text = store.Stringify();
    startHeadless();
    const other = new CStorageWithQZ();
    // This key is not in the other device's text, so it shows that loading merges and does not
    // replace the whole store.
    other.SetRawItem("kept", "1");
    other.ParseStr(text);
    expect(text[0]).toBe(form);
    expect(other.GetRawJSON("a")).toEqual([value]);
    expect(other.GetRawItem("kept")).toBe("1");
  });

  // For example, "x{}" has no known form letter, "j{" is broken JSON, and "jnull" is valid JSON
  // but not an object.
  it.each(["", "x{}", "j{", "jnull", "b!", "bAAAA"])(
    "has no values after loading the unusable text %j",
    (text) => {
      const store = new CStorageWithQZ();
      store.ParseStr(text);
      expect(store.Stringify()).toBe("j{}");
    },
  );

  it("needs saving only if the server's copy has been loaded and a value has changed", () => {
    const store = new CStorageWithQZ();
    store.SetRawItem("a", "1");
    expect(store.needSave).toBe(false);
    // Loading does not clear the mark of the earlier change, so that change is now due.
    store.ParseStr("");
    expect(store.needSave).toBe(true);
    store.Stringify();
    // Writing an equal value and deleting an absent key both leave the store as it was, so neither
    // counts as a change.
    store.SetRawItem("a", "1");
    store.SetRawItem("absent", undefined);
    expect(store.needSave).toBe(false);
  });
});

describe("settings", () => {
  const settingsInCookie = () => {
    const settings = new GameSetting();
    settings.SetupStorageProxy(new CStorageCookieDecorator(new StorageNormal()));
    return settings;
  };

  it("are restored from their cookie when local storage is lost", () => {
    const host = kolpWeb();
    setHost(host);
    // The name of this cookie ends in `orv_data`, the name of the settings cookie, so a loose
    // search for that name would read the wrong value.
    host.page.cookie = "not_orv_data=a=b";
    settingsInCookie().SetMusicOn(false);
    host.page.cookie = "last=1";
    startHeadless();
    const settings = settingsInCookie();
    expect(settings.GetMusicOn()).toBe(false);
    // Only the music was set, so this and the next value are the defaults.
    expect(settings.GetSoundOn()).toBe(true);
    expect(settings.GetNoticeOn()).toBe(false);
  });

  it("come from local storage when the cookie is damaged", () => {
    const host = kolpWeb();
    setHost(host);
    settingsInCookie().SetLanguage("CN");
    // A lone percent sign is not a valid escape, so the value cannot be decoded.
    host.page.cookie = "orv_data=%";
    expect(settingsInCookie().GetLanguage()).toBe("CN");
  });
});

it("a stored text that is not valid JSON is read as no value", () => {
  const store = new StorageNormal();
  store.SetRawItem("a", "{");
  expect(store.GetRawJSON("a")).toBeUndefined();
});
