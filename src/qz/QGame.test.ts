import { describe, expect, it, vi } from "vitest";
import { g_game, startGame } from "../../tests/harness";
import { kolpWeb, nativeShell, plainWeb, quickGame } from "../../tests/hosts";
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
    const managers = [manager("a", log), undefined, manager("b", log, false), manager("c", log)];
    g_game.RequestGameData(managers, () => log.push(`done under ${game.masks()}`));
    await game.settle();
    expect(log.join(", ")).toBe(
      "ask a, update a, ask b, ask c, update c, done under _RequestGameData",
    );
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
    expect([log, game.box()?.title]).toEqual([["ask a"], "Oops!"]);
  });
});

describe("the game object", () => {
  it("checks whether the club can afford a cost, and opens the box about missing currency only when asked to", async () => {
    const game = await startGame();
    g_game.mgr_currency.UpdateCurrency(100, 20, 3);
    expect([
      g_game.CheckRechargeGold(-5, "", true),
      g_game.CheckRechargeGold(100, "", true),
      g_game.CheckRechargeDiamond(20, "", true),
      g_game.CheckRechargeDiamond(21),
      g_game.CheckRechargeSkillMoney(3, "", true),
    ]).toEqual([false, true, true, false, true]);
    await game.settle();
    expect(game.openScreens()).not.toContain("UILackOfResources");
    expect(g_game.CheckRechargeSkillMoney(4, "Four are needed", true)).toBe(false);
    await game.settle();
    expect(game.texts()).toContain("Four are needed");
  });

  it("lists an award in a box that a tap outside closes, and opens no box for an empty award", async () => {
    const game = await startGame({ language: "EN" });
    const closed = vi.fn();
    g_game.MessageBoxAward({ gold: 0, arr_exp_medals: [] }, closed);
    expect(game.box()).toBeUndefined();
    g_game.MessageBoxAward({ gold: 1500, physical_strength: 5, special_training: 2 }, closed);
    expect(game.box()?.content).toBe("You received\n 1.50K 2-day membership 5");
    expect(game.images("messagebox_ok/rlb_content")).toEqual([
      "ui/main/icon_jinbi.png",
      "ui/main/icon_member.png",
      "ui/main/icon_energy.png",
    ]);
    await game.tapOutside();
    expect(closed).toHaveBeenCalledOnce();
  });

  it.each([
    [
      "the inline image IconMedalExp_3 from the file of experience medal 3",
      "UI/main/IconMedalExp_3",
      "ui/honorskill/honorskillexp_3.png",
    ],
    [
      "the inline image IconMedalExp_x, which lacks a number, from the file of experience medal 0",
      "UI/main/IconMedalExp_x",
      "ui/honorskill/honorskillexp_0.png",
    ],
    [
      "the inline image ui/basic/icon_star.png from the file of that name",
      "ui/basic/icon_star.png",
      "ui/basic/icon_star.png",
    ],
  ])("draws %s", (_, name, path) => expect(inlineImagePath(name)).toBe(path));

  it("reads a parameter as 0 and shows an error tip if the data tables lack it", async () => {
    const game = await startGame({ allowErrors: ["param error"] });
    expect(g_game.GetParamVal(-7)).toBe(0);
    await game.settle();
    expect(game.tips()).toEqual(["param error : id = -7"]);
  });

  it.each([
    ["a web page, offers a forum and isn't in the China-restricted mode", plainWeb(), false, true],
    [
      "a native shell, offers no forum and isn't in the China-restricted mode",
      nativeShell(),
      false,
      false,
    ],
    [
      "a native shell with the community overlay, offers a forum and isn't in the China-restricted mode",
      nativeShell({ bridge: { Taptap_show() {} } }),
      false,
      true,
    ],
    [
      "a Chinese store's app, offers no forum and is in the China-restricted mode",
      nativeShell({ ...HUAWEI, bridge: { Taptap_show() {} } }),
      true,
      false,
    ],
    [
      "the host platform, offers no forum and is in the China-restricted mode",
      kolpWeb(),
      true,
      false,
    ],
    [
      "the Xiaomi quick game, offers no forum and isn't in the China-restricted mode",
      quickGame("xiaomi"),
      false,
      false,
    ],
  ])("on %s", async (_name, host, restricted, forum) => {
    await startGame({ host, stopAt: "Launch" });
    expect(g_game.is_cn_strict).toBe(restricted);
    expect(isForumOffered({ is_active_code_enable: true })).toBe(forum);
    expect(isForumOffered({ is_active_code_enable: false })).toBe(false);
  });

  it("opens the forum in a new window, and announces the visit", async () => {
    const game = await startGame();
    const visited = vi.fn();
    g_game.message.On(EGameEvent.TaskEnterForum, undefined, visited);
    g_game.OpenForum();
    expect(game.host.page.openedWindows).toEqual([env.forumUrl]);
    expect(visited).toHaveBeenCalledOnce();
  });

  it("opens the privacy policy in the native shell's web view, and reports the player's role to the shell", async () => {
    const report = vi.fn();
    const host = nativeShell({ bridge: { SubmitLoginGameRole: report } });
    await startGame({ host, stopAt: "Launch" });
    g_game.OpenPrivacyPolicy();
    reportRole("2", { role_id: "7", roleName: 'The "Owls"' });
    expect(host.callsOf("OpenWebView")).toEqual([
      [`${env.resourceHost}qzh5/privacy_policy_cn.htm?v=1`, 5, 5, 350, 630],
    ]);
    expect(JSON.parse(report.mock.calls[0][0])).toMatchObject({
      data_type: "2",
      role_name: 'The "Owls"',
    });
  });

  it.each([
    ["forces the full screen on the host platform", kolpWeb(), true],
    ["doesn't force the full screen on a plain web page", plainWeb(), false],
  ])("%s", async (_, host, forced) => {
    await startGame({ host, stopAt: "Launch" });
    g_game.setting.SetNoticeOn(true);
    g_game.CheckForceFullScreen();
    expect([UIScene.force_full_screen, UIScene.GetFixY() > 0]).toEqual([forced, forced]);
  });
});
