/*
 * Tests the game object against a started game on simulated hosts. One group checks how
 * `RequestGameData` works through a list of managers; the other covers costs, award boxes,
 * parameters and what differs between hosts. `startGame` must run before `g_game` is used, and
 * `settle` lets pending work finish before the screens are examined. Tests that depend only on the
 * host stop the start at "Launch".
 */
import { describe, expect, it, vi } from "vitest";
import { g_game, startGame } from "../../tests/harness";
import { kolpWeb, nativeShell, plainWeb, quickGame, webShell } from "../../tests/hosts";
import { Application } from "../game/Application";
import type { DataManager } from "../game/DataManager";
import { UIScene } from "../game/manager/UIManager";
import { EnumCommandId } from "../proto/msgCommandId";
import { C2SDefault, S2CHeartBeatResp } from "../proto/msgprotoclass_qz";
import { env } from "../utils/env";
import { inlineImagePath } from "./common/inlineImages";
import { isForumOffered } from "./editions/community";
import { reportRole } from "./editions/roleReport";
import { EGameEvent } from "./QGameEvent";

const HUAWEI = { packageName: "com.vorasti.orv.huawei" };

describe("a refresh of several data managers", () => {
  const sendCmd = EnumCommandId.HeartJump;
  const manager = (name: string, log: string[], wants = true): DataManager<typeof sendCmd> => ({
    ReqData() {
      log.push(`ask ${name}`);
      if (wants) return { sendCmd, sendMsg: new C2SDefault(), respMsgClass: S2CHeartBeatResp };
    },
    UpdateFromMessage: () => log.push(`update ${name}`),
  });

  it("requests their data one after another, and calls back while the screen is still blocked", async () => {
    const game = await startGame();
    const log: string[] = [];
    // Covers the special entries as well: the undefined one is skipped, and "b" is asked but needs
    // no data.
    const managers = [manager("a", log), undefined, manager("b", log, false), manager("c", log)];
    g_game.RequestGameData(managers, () => log.push(`done under ${game.masks()}`));
    await game.settle();
    // "c" is asked only after "a" was updated, which shows that the requests don't overlap. "b"
    // has no update, and the mask is still up when the callback runs.
    expect(log.join(", ")).toBe(
      "ask a, update a, ask b, ask c, update c, done under _RequestGameData",
    );
    // With nothing to fetch, the callback runs before `RequestGameData` returns, so there is no
    // `settle` before the check.
    g_game.RequestGameData([manager("d", log, false)], () => log.push("at once"));
    expect([log.at(-1), game.masks()]).toEqual(["at once", []]);
  });

  it("stops with an error box when the server refuses a request", async () => {
    const game = await startGame({ allowErrors: ["network error"] });
    const log: string[] = [];
    game.standin.faults.add(sendCmd, { code: -1 });
    const managers = [manager("a", log), manager("b", log)];
    g_game.RequestGameData(managers, () => log.push("done"));
    await game.settle();
    // The refused reply ends the whole run: "a" isn't updated, "b" is never asked and the callback
    // isn't called.
    expect([log, game.box()?.title]).toEqual([["ask a"], "Oops!"]);
  });
});

describe("the game object", () => {
  it("checks whether the club can afford a cost, and opens the box about missing currency only when asked to", async () => {
    const game = await startGame();
    g_game.mgr_currency.UpdateCurrency(100, 20, 3);
    // A negative cost is refused although the club has 100 gold, and no box opens even though the
    // last argument asks for one.
    expect(g_game.CheckRechargeGold(-5, "", true)).toBe(false);
    // A cost equal to the balance can be paid: 100 of 100 here, and likewise 20 diamonds and 3
    // units of skill money below.
    expect(g_game.CheckRechargeGold(100, "", true)).toBe(true);
    expect(g_game.CheckRechargeDiamond(20, "", true)).toBe(true);
    expect(g_game.CheckRechargeDiamond(21)).toBe(false);
    expect(g_game.CheckRechargeSkillMoney(3, "", true)).toBe(true);
    await game.settle();
    // Covers all the calls above, including the 21 diamonds that are too many for 20 but were
    // checked without asking for the box.
    expect(game.openScreens()).not.toContain("UILackOfResources");
    expect(g_game.CheckRechargeSkillMoney(4, "Four are needed", true)).toBe(false);
    await game.settle();
    expect(game.texts()).toContain("Four are needed");
  });

  it("lists an award in a decorated box that a tap outside closes, and opens no box for an empty award", async () => {
    const game = await startGame({ language: "EN" });
    const closed = vi.fn();
    g_game.MessageBoxAward({ gold: 0, arr_exp_medals: [] }, closed);
    expect(game.box()).toBeUndefined();
    g_game.MessageBoxAward({ gold: 1500, physical_strength: 5, special_training: 2 }, closed);
    // The 1500 gold is shortened to 1.50K, and `special_training: 2` appears as two days of
    // membership. The membership comes before the strength, although the award names them the
    // other way round.
    expect(game.box()?.content).toBe(
      "You received\n <Gold>1.50K <icon_member>2-day membership <Physical>5",
    );
    expect(game.images("messagebox_ok")).toContain("ui/basic/box_award.png");
    await game.tapOutside();
    // Both awards got the same callback, so a call for the empty one would have made the count
    // two.
    expect(closed).toHaveBeenCalledOnce();
    // An ordinary box follows under the same screen name, to show that the award's decoration
    // doesn't carry over.
    Application.MessageBoxOk("", "No award");
    expect(game.images("messagebox_ok")).not.toContain("ui/basic/box_award.png");
  });

  // The number after the last underscore picks the medal's file, and a suffix that isn't a number
  // falls back to 0. Any other path here is used unchanged.
  it.each([
    ["UI/main/IconMedalExp_3", "ui/honorskill/honorskillexp_3.png"],
    ["UI/main/IconMedalExp_x", "ui/honorskill/honorskillexp_0.png"],
    ["ui/basic/icon_star.png", "ui/basic/icon_star.png"],
  ])("draws the inline image %s from the file %s", (name, path) =>
    expect(inlineImagePath(name)).toBe(path),
  );

  it("reads a parameter as 0 and shows an error tip if the data tables lack it", async () => {
    const game = await startGame({ allowErrors: ["param error"] });
    expect(g_game.GetParamVal(-7)).toBe(0);
    await game.settle();
    expect(game.tips()).toEqual(["param error : id = -7"]);
  });

  // The columns are the host's name, the restricted mode, the forum and the host. The overlay
  // brings the forum to a native shell, but not to the store's app, which has the same overlay and
  // differs in its package name.
  it.each([
    ["a web page", false, true, plainWeb()],
    ["a native shell", false, false, nativeShell()],
    [
      "a native shell with the community overlay",
      false,
      true,
      nativeShell({ bridge: { Taptap_show() {} } }),
    ],
    [
      "a Chinese store's app",
      true,
      false,
      nativeShell({ ...HUAWEI, bridge: { Taptap_show() {} } }),
    ],
    ["the host platform", true, false, kolpWeb()],
    ["the Xiaomi quick game", false, false, quickGame("xiaomi")],
  ])("on %s: China-restricted mode %s, forum %s", async (_, restricted, forum, host) => {
    await startGame({ host, stopAt: "Launch" });
    expect(g_game.is_cn_strict).toBe(restricted);
    expect(isForumOffered({ is_active_code_enable: true })).toBe(forum);
    // The server flag is needed as well: without it, even the hosts that offer the forum above
    // don't.
    expect(isForumOffered({ is_active_code_enable: false })).toBe(false);
  });

  it.each([
    ["a web page", plainWeb()],
    ["a web shell without the community overlay", webShell()],
  ])("on %s: opens the forum in a new window, and announces the visit", async (_, host) => {
    const game = await startGame({ host, stopAt: "Launch" });
    const visited = vi.fn();
    g_game.message.On(EGameEvent.TaskEnterForum, undefined, visited);
    g_game.OpenForum();
    expect(game.host.page.openedWindows).toEqual([env.forumUrl]);
    // Checked without waiting, so the event must be sent during `OpenForum` itself.
    expect(visited).toHaveBeenCalledOnce();
  });

  it("opens the privacy policy in the native shell's web view, and reports the user's club to the shell", async () => {
    const report = vi.fn();
    const host = nativeShell({ bridge: { SubmitLoginGameRole: report } });
    await startGame({ host, stopAt: "Launch" });
    g_game.OpenPrivacyPolicy();
    // The quotation marks in the name would break the report if it were joined together without
    // escaping; parsing it as JSON below checks this.
    reportRole("2", { role_id: "7", roleName: 'The "Owls"' });
    expect(host.callsOf("OpenWebView")).toEqual([
      [`${env.resourceHost}qzh5/privacy_policy_cn.htm?v=1`, 5, 5, 350, 630],
    ]);
    expect(JSON.parse(report.mock.calls[0][0])).toMatchObject({
      data_type: "2",
      role_name: 'The "Owls"',
    });
  });

  // The notice setting is on in both cases, so the host alone makes the difference. `GetFixY` has
  // to follow: it is above 0 only where full screen is forced.
  it.each([
    ["the host platform", true, kolpWeb()],
    ["a plain web page", false, plainWeb()],
  ])("on %s: forced full screen %s", async (_, forced, host) => {
    await startGame({ host, stopAt: "Launch" });
    g_game.setting.SetNoticeOn(true);
    g_game.CheckForceFullScreen();
    expect(UIScene.force_full_screen).toBe(forced);
    expect(UIScene.GetFixY() > 0).toBe(forced);
  });
});
