/*
 * Checks how texts are loaded, merged, looked up and decoded, within a game started by the test
 * harness. `load` places language files in the fake backend, passes their paths to the language
 * manager and waits for its answer; `TR` then shows which texts arrived. The later tests stop the
 * launch at a chosen point, to see that it waits for the start-up texts and how each host decodes
 * them.
 */
import { describe, expect, it } from "vitest";
import { g_game, seconds, startGame, type TestGame, TR } from "../../../tests/harness";
import { nativeShell, quickGame, weixinMiniGame } from "../../../tests/hosts";
import { required } from "../../../tests/support/required";
import type { HostFiles } from "../../shell";
import { LITERAL_MARK, literal } from "../../utils/literal";

async function load(game: TestGame, contents: unknown[]): Promise<boolean | undefined> {
  const files = contents.map((content, index) => {
    // Strings are stored unchanged, so that a test can supply broken JSON.
    const text = typeof content === "string" ? content : JSON.stringify(content);
    game.backend.files.set(`lang/${index}.bin`, text);
    return `lang/${index}.bin`;
  });
  let success: boolean | undefined;
  g_game.language.Load(files, (result) => {
    success = result;
  });
  // A failed load answers false, so the wait must end on either answer.
  await game.until(() => success !== undefined);
  return success;
}

describe("texts", () => {
  it("have placeholders such as {0} replaced, except in arguments marked as literal", async () => {
    const game = await startGame({ language: "EN" });
    await load(game, [{ EN: { twice: "{0} {0}", second: "{1}" } }]);
    // "$&" must come out as it is, though it is a pattern in `String.replace`. Arguments are
    // filled in one after another, so "{1}" put in place of {0} is itself replaced by "b".
    expect([
      TR("twice"),
      TR("twice", "$&"),
      TR("second", "a", 2.5),
      TR("twice", "{1}", "b"),
    ]).toEqual(["{0} {0}", "$& $&", "2.5", "b b"]);
    expect(TR("twice", literal("{1}"), "b").replaceAll(LITERAL_MARK, "")).toBe("{1} {1}");
  });

  it("show their key when missing, and are reported once", async () => {
    const game = await startGame({ allowErrors: ["Missing text"] });
    // Every plain object inherits a property named "constructor", so this key would be found by
    // mistake if the texts were kept in one.
    expect([TR("constructor", 1), TR("constructor")]).toEqual(["constructor", "constructor"]);
    expect(game.errors).toEqual(["Missing text: constructor"]);
  });

  it.each([
    ["an empty file", ""],
    ["a file with broken JSON", "{"],
    ["a file that holds only a number", "3"],
    ["a file with null in place of its texts", '{"EN":null}'],
  ])("are not loaded from any file after %s", async (_, faulty) => {
    const game = await startGame({ language: "EN" });
    // Merging stops at the faulty file but keeps what came before: "b" is overwritten with "2",
    // while "a" stays "1" because the last file is never reached.
    const files = [{ EN: { a: "1", b: "1" } }, { EN: { b: "2" } }, faulty, { EN: { a: "4" } }];
    expect(await load(game, files)).toBe(false);
    expect([TR("a"), TR("b")]).toEqual(["1", "2"]);
  });

  it("delay the launch until the file with the start-up texts has loaded", async () => {
    const game = await startGame({ stopAt: "page" });
    // A file requested before the first `IsInitComplete` counts as awaited until it has been
    // merged.
    game.backend.failDownloads("shell/lang/client_ui_strings2.bin", 8);
    await game.wait(seconds(3));
    expect(game.state).toBeUndefined();
    await game.reachState();
  });

  it("are decoded through a temporary file, which is then deleted, on hosts with a file system", async () => {
    const disk = new Map<string, Uint8Array>();
    const written = new Set<string>();
    // Deleting a file empties `disk` but leaves its path in `written`, so the test can check both
    // that the file existed and that it is gone.
    const files: HostFiles = {
      writeFileSync: (path, data) => written.add(path) && disk.set(path, data),
      readFileSync: (path) => new TextDecoder().decode(disk.get(path)),
      unlinkSync: (path) => disk.delete(path),
    };
    const [weixin, vivo] = [weixinMiniGame(), quickGame("vivo")];
    const getFileSystemManager = () => files;
    Object.assign(required(weixin.globals.wx), {
      getFileSystemManager,
      env: { USER_DATA_PATH: "usr" },
    });
    Object.assign(required(vivo.globals.qg), { getFileSystemManager });
    const native = nativeShell({
      bridge: { GetFileSystem: () => files, GetCacheFolder: () => "/cache" },
    });
    for (const host of [weixin, vivo, native]) {
      await startGame({ host, language: "CN", stopAt: "Launch" });
      expect(TR("Button_cancel")).toBe("取消");
    }
    // One path per host, in the order of the loop. Being a set, `written` would list a repeated
    // path once.
    expect([...written]).toEqual([
      "usr/temp_lang",
      "internal://cache/temp_lang",
      "/cache/temp_lang",
    ]);
    expect(disk.size).toBe(0);
  });
});
