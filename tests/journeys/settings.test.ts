/*
 * Opens the settings from the home screen as a user would, and checks what their buttons change
 * there, in the sound engine, in the language and in the host's shell. Most tests begin with
 * openSettings and then tap controls by their path. Where a choice has to last, the game is
 * reloaded and read again. The host passed to startGame decides which rows the settings offer.
 */
import { expect, test } from "vitest";
import { Sprite, sound } from "../../src/engine";
import { EGameEvent } from "../../src/qz/QGameEvent";
import type { NativeBridge } from "../../src/shell";
import { env } from "../../src/utils/env";
import { type GameOptions, g_game, startGame, TR } from "../harness";
import { IDENTITY_FORM, passAsAdult } from "../harness/identities";
import { kolpWeb, later, nativeShell } from "../hosts";
import { QQ_USER } from "../hosts/signIns";

async function openSettings(options?: GameOptions) {
  const game = await startGame(options);
  // On hosts that ask for the user's identity, the form has to be passed before the home screen's
  // button can be tapped.
  if (game.isShown(IDENTITY_FORM)) await passAsAdult(game);
  await game.tap("gamescene_main1/btn_setting");
  return game;
}

test("the home screen blurs under the settings, but not under the language dialog", async () => {
  const game = await openSettings();
  const blurs = () =>
    ["gamescene_main1", "gamescene_main2"].map((it) => game.control(it, Sprite).blur);
  expect(blurs()).toEqual([20, 20]);
  await game.tap("gamesetting/btn_lang");
  expect(blurs()).toEqual([0, 0]);
  // The first tap outside closes only the language dialog, so the blur of the settings returns.
  // The second closes the settings as well.
  await game.tapOutside();
  expect(blurs()).toEqual([20, 20]);
  await game.tapOutside();
  expect(blurs()).toEqual([0, 0]);
});

test("music and sound stay switched off after a reload", async () => {
  const game = await openSettings();
  await game.tap("gamesetting/btn_muisc");
  await game.tap("gamesetting/btn_sound");
  expect(sound).toMatchObject({ musicMuted: true, soundMuted: true });

  await game.reload();
  await game.tap("gamescene_main1/btn_setting");
  expect([game.text("gamesetting/btn_muisc"), game.text("gamesetting/btn_sound")]).toEqual([
    "Off",
    "Off",
  ]);
  // Switching the music on again must leave the sound muted, which shows that the two are stored
  // separately.
  await game.tap("gamesetting/btn_muisc");
  expect(sound).toMatchObject({ musicMuted: false, soundMuted: true });
});

test("a new language changes the home screen just as a fresh start would", async () => {
  const game = await openSettings();
  const fixedTexts = () =>
    ["gamescene_main1", "gamescene_main2"]
      .flatMap((scene) => game.texts(scene))
      .filter((text) => !/\d[秒分]$/.test(text));
  let changes = 0;
  g_game.message.On(EGameEvent.SettingLanguageChange, game, () => changes++);

  await game.tap("gamesetting/btn_lang");
  await game.tap("gamesetting_language/lst_lang/~English/btn_lang");
  await game.tap("gamesetting_language/lst_lang/~简体中文/btn_lang");
  const switched = fixedTexts();
  // Two languages are tapped, but English is already in use, so only the switch to Chinese counts
  // as a change.
  expect(changes).toBe(1);
  expect(switched).toContain("挑战赛");

  await game.reload();
  expect(fixedTexts()).toEqual(switched);
});

test.each(["TW", "TG"])(
  "the language code %s stored by an earlier app doesn't count as the user's choice",
  async (code) => {
    const storage = { RarAradudER_LanguageType: code };
    // Stopping at Launch shows the texts before the game has fully started. At that point "TG"
    // still yields Chinese and "TW" English, but the settings later name English for both.
    const game = await startGame({ storage, stopAt: "Launch" });
    expect(TR("Button_cancel")).toBe(code === "TG" ? "取消" : "Cancel");
    await game.reachState();
    await game.tap("gamescene_main1/btn_setting");
    expect(game.text("gamesetting/btn_lang")).toBe("English");
  },
);

test("choosing a language without texts changes nothing", async () => {
  const game = await openSettings();
  // Gives a row of the language table a code that has no texts. This has to happen before the
  // dialog opens and the entry is tapped.
  Object.assign(g_game.zdb.setting_language.rows[1], { Text: "XX" });
  await game.tap("gamesetting/btn_lang");
  await game.tap("gamesetting_language/lst_lang/#1/btn_lang");
  expect([g_game.setting.GetLanguageKey(), g_game.language.CurrentLanguage()]).toEqual([
    "EN",
    "EN",
  ]);
});

test("a wrong gift code is refused with a reason, and a valid one pays out only once", async () => {
  const game = await openSettings();
  // Returns the line under the input: the reason for a refusal, or an empty text if the code was
  // accepted.
  const redeem = async (code: string) => {
    await game.type("gamesetting_entercode/elb_code", code);
    await game.tap("gamesetting_entercode/btn_ok");
    return game.text("gamesetting_entercode/rlb_desc2");
  };
  await game.tap("gamesetting/btn_code");

  expect(await redeem("")).toBe(TR("error_code_7701"));
  expect(await redeem("TIPOFF")).toBe("");
  await game.answer("ok");
  expect(game.text("gamescene_main1/lb_diamond")).toBe("960");
  // The same code now gets a different error from the empty one, so the game can tell a used code
  // from a wrong one.
  expect(await redeem("TIPOFF")).toBe(TR("error_code_7702"));

  await game.tap("gamesetting_entercode/btn_cancel");
  expect(game.openScreens()).toContain("UISettingMain");
});

test("where the language is fixed, the settings leave out its row without a gap", async () => {
  const game = await openSettings({ host: kolpWeb() });
  const lines = game.control("gamesetting/box_lines", Sprite);
  const shown = lines.children.filter((line) => line.visible);
  // slice(1) shifts the index by one, so shown[index] is the line above. A line at 10 with height
  // 40, followed by one at 60, gives a gap of 60 - 10 - 40 = 10.
  const gaps = shown.slice(1).map((line, index) => line.y - shown[index].y - shown[index].height);
  expect(game.isShown("gamesetting/btn_lang")).toBe(false);
  expect(new Set(gaps).size).toBe(1);
  // The space below the lowest line must equal the space above the first, so the box has shrunk
  // with the missing row.
  expect(lines.height - Math.max(...shown.map((line) => line.y + line.height))).toBe(shown[0].y);
});

test("the settings on YingYongBao open its legal texts, and offer a switch of account if the shell supports it", async () => {
  const yingYongBao = (bridge: NativeBridge) =>
    nativeShell({
      packageName: "com.tencent.tmgp.tobrelgame.yfko",
      appStrings: { tishenVersion: env.reviewMarker },
      bridge: {
        GetYybSignInData: (answer) => later(() => answer(JSON.stringify(QQ_USER))),
        // Entries from the caller come last and so can add to these or replace them.
        SignInYyb: () => {},
        ...bridge,
      },
    });
  // This shell has no AccountSwitch, and the button for it must stay hidden.
  const older = await openSettings({ host: yingYongBao({}) });
  expect(older.isShown("gamesetting/btn_link")).toBe(false);

  // AccountSwitch is simply later, which calls back after a moment. The page is expected to reload
  // once as a result.
  const host = yingYongBao({ AccountSwitch: later });
  const game = await openSettings({ host });
  await game.tap("gamesetting/btn_facebook");
  await game.tap("gamesetting/btn_weixin");
  expect(host.callsOf("OpenWebView").map(([url]) => url)).toEqual([
    expect.stringContaining("agreement"),
    expect.stringContaining("privacy"),
  ]);
  await game.tap("gamesetting/btn_link");
  expect(host.page.reloads).toBe(1);
});
