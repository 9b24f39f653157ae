import { describe, expect, it } from "vitest";
import { COUNTRIES } from "../../content/facts/countries";
import { TextInput } from "../../src/engine";
import { Application } from "../../src/game/Application";
import { EChannel, ELoginSdkType } from "../../src/game/GameEnum";
import { md5Hex } from "../../src/net/digest";
import { NetClientLoginYYBGame } from "../../src/net/NetClientLoginYYB";
import { EnumCommandId } from "../../src/proto/msgCommandId";
import type { Answer, NativeBridge } from "../../src/shell";
import { env } from "../../src/utils/env";
import { accountOf } from "../../standin/services/accounts";
import { BAD_CREDENTIAL } from "../../standin/services/jsonServices";
import { centreState } from "../../standin/services/platformCentre";
import { g_game, hours, seconds, startGame, type TestGame, TR } from "../harness";
import {
  type FakeHost,
  kolpWeb,
  later,
  nativeShell,
  plainWeb,
  quickGame,
  webShell,
  weixinMiniGame,
} from "../hosts";
import { googlePhone } from "../hosts/editions";
import { Keychain, QQ_USER } from "../hosts/signIns";
import { reviewBuild } from "../hosts/stores";
import { expectBox } from "../support/expectBox";
import { sentTo } from "../support/sentTo";

const UC = "com.tobrelgame.yfko.aligames";
const HUAWEI = "com.vorasti.orv.huawei";
const YYB = "com.tencent.tmgp.tobrelgame.yfko";

/** A shell operation that gives these answers one after another, and then repeats the last. */
function answering(...answers: (object | string)[]) {
  // The list is consumed across calls, so one call to answering makes one script for one host.
  // With two answers, such as Huawei's code 6 and then a token, the first request gets the failure
  // and each later one gets the token.
  return (answer: Answer) => {
    const next = answers.length > 1 ? answers.shift() : answers[0];
    // Strings go out unchanged and objects as JSON, so a test can also send text that is not JSON.
    // The reply is deferred, so the game never receives it inside its own call.
    later(() => answer(typeof next === "string" ? next : JSON.stringify(next)));
  };
}

function yyb(...answers: object[]): FakeHost {
  // Built once, outside the operation, so that progress through the answers survives from one tap
  // to the next. Built inside SignInYyb, it would give the first answer again each time.
  const signIn = answering(...answers);
  return reviewBuild(YYB, {
    GetYybSignInData: answering(""),
    SignInYyb: (_, answer) => signIn(answer),
  });
}

/** A shell that has stored a sign-in, and replaces it with `next` when the user signs in again. */
function yybWithStored(stored: object, next: object): FakeHost {
  // Both operations share this variable, and it lives as long as the host. A page reload therefore
  // finds the sign-in made before it.
  let kept = stored;
  return reviewBuild(YYB, {
    // A new script is made per call because it must hold the current value of kept. One made in
    // advance would go on returning the first sign-in.
    GetYybSignInData: (answer) => answering(kept)(answer),
    SignInYyb(_, answer) {
      // Replaced before the answer is sent, so a game that reads the store as soon as it is told
      // of the sign-in finds the new one.
      kept = next;
      answering(kept)(answer);
    },
  });
}

/**
 * Changes the host it is given and returns the same object, so it has to run before the game
 * starts on that host.
 */
function forced(host: FakeHost, channel: EChannel): FakeHost {
  host.globals.yolt_force_channel = channel;
  return host;
}

/**
 * An argument left out keeps what the form has filled in, while an empty string clears the field.
 * So confirmForm(game, "") empties the name and leaves the password as it stands.
 */
async function confirmForm(game: TestGame, account?: string, password?: string): Promise<void> {
  // The form may open some time after the game reports the Login state, and typing has to wait for
  // it.
  await game.until(() => game.isShown("login_zv/btn_ok"));
  if (account !== undefined) await game.type("login_zv/elb_account", account);
  if (password !== undefined) await game.type("login_zv/elb_password", password);
  await game.tap("login_zv/btn_ok");
}

describe("the sign-in", () => {
  const { ZvSdk } = ELoginSdkType;
  const google = {
    packageName: "com.vorasti.orv",
    bridge: { IsGoogleServicesEnabled: () => true },
  };

  // The rows hold functions instead of hosts, so a host with its scripted answers is created when
  // its own test runs. The last column is the part of the login request that must match, and an
  // empty object accepts any request body.
  it.each<[string, () => FakeHost, ELoginSdkType, object]>([
    ["the web page", plainWeb, ZvSdk, {}],
    ["the App Store", () => nativeShell({ system: "ios" }), ZvSdk, {}],
    ["Google Play", () => nativeShell(google), ZvSdk, {}],
    ["the web shell", () => webShell({ packageName: "com.vorasti.orv" }), ZvSdk, {}],
    ["the WeChat app", () => reviewBuild("com.vorasti.cn.orv", {}), ZvSdk, {}],
    [
      "the host platform",
      kolpWeb,
      ELoginSdkType.Kolp,
      { userid: env.allowedUserIds[0], sessionid: "" },
    ],
    [
      "UC",
      () => reviewBuild(UC, { SignInUC: answering({ res: true, val: "v" }) }),
      ELoginSdkType.UC_Game,
      { userid: "", sessionid: "v" },
    ],
    [
      "Huawei, at the second attempt",
      () =>
        reviewBuild(HUAWEI, {
          SignInHW: answering({ ret: false, code: 6 }, { ret: true, uid: 5, token: "t" }),
        }),
      ELoginSdkType.HW_Game,
      { userid: "5", sessionid: "t" },
    ],
    [
      "YingYongBao",
      () => yyb(QQ_USER),
      ELoginSdkType.YYBGame,
      { userid: "qq-1", sessionid: "access-1", sub_channel: 1 },
    ],
    [
      "YingYongBao with its general sign-in",
      () => reviewBuild(YYB, { SignInAnySdk: answering({ uid: "u", token: "t" }) }),
      ELoginSdkType.YYBGame,
      { userid: "u", sessionid: "t" },
    ],
  ])("leads into the game on %s", async (_, host, type, credential) => {
    const game = await startGame({ host: host() });
    expect(g_game.net.loginsdk?.GetLogSdkType()).toBe(type);
    // toMatchObject also compares the length of an array, so this demands exactly one login
    // request. Huawei's first refused attempt must therefore not reach the centre.
    expect(sentTo(game, "/getloginuid.aspx")).toMatchObject([credential]);
    // The game could count as entered with the loading screen still lying over it, so its absence
    // is checked separately.
    expect(game.openScreens()).not.toContain("UILoading");
  });

  it.each<[string, () => FakeHost, object]>([
    ["a user in the WeChat mini game with one of our own accounts", weixinMiniGame, {}],
    [
      "a user in the WeChat mini game with a WeChat account",
      () => forced(weixinMiniGame(), EChannel.WeiXin_MiniGame),
      { userid: "weixin-code" },
    ],
    [
      "a user on Xiaomi",
      () => quickGame("xiaomi"),
      { userid: "7001", sessionid: "xiaomi-session" },
    ],
    ["a user on Vivo", () => quickGame("vivo"), { userid: "", sessionid: "vivo-code" }],
    ["a user on Oppo", () => quickGame("oppo"), { userid: "", sessionid: "oppo-token" }],
    [
      "an ordinary user of the host platform",
      () => kolpWeb({ query: { euid: "77" } }),
      { userid: "77" },
    ],
    [
      "a user with a store's public build",
      () => nativeShell({ packageName: "com.vorasti.cn.orv" }),
      {},
    ],
  ])("tells %s that the server is not open yet", async (_, host, credential) => {
    const game = await startGame({ host: host(), stopAt: "Login" });
    await game.settle();
    // Platforms with a sign-in of their own show no form here, and confirmForm would wait for it
    // in vain. The flag is read a single time, which is why the game has to settle first.
    if (g_game.net.own_account) await confirmForm(game);
    await game.until(() => game.box());
    // The text has a placeholder for a value the test does not know, so the part in front of {0}
    // is compared.
    expect(game.box()?.content).toContain(TR("Server_start_notice").split("{0}")[0]);
    expect(sentTo(game, "/getloginuid.aspx")).toMatchObject([credential]);
    // The user has to be stopped after the centre's reply, before any command goes to the game
    // server.
    expect(game.standin.commands).toEqual([]);
  });

  it("shows the centre's notice while the game server is closed, and then reloads the page", async () => {
    const game = await startGame({ host: nativeShell({ system: "ios" }), stopAt: "Login" });
    const { server } = centreState({ world: game.standin.world, now: game.standin.now });
    Object.assign(server, { is_open: 2, notice: "Back in {0}", open_time: 90 });
    await confirmForm(game);
    // The placeholder must be replaced by a readable time. 90 is one whole 60 with 30 left over,
    // so the pattern looks for the 30 and leaves the wording before it open.
    expect(game.box()?.content).toMatch(/^Back in .*30/);
    await game.answer();
    expect(game.host.page.reloads).toBe(1);
  });

  it("offers a retry when the platform gives no credential", async () => {
    // The first answer carries the text "true" and the second the boolean. The text must not count
    // as success, although it is truthy in JavaScript.
    const SignInUC = answering({ res: "true", val: "v" }, { res: true, val: "v" });
    const game = await startGame({ host: reviewBuild(UC, { SignInUC }), stopAt: "Login" });
    await game.until(() => game.box());
    await expectBox(game, TR("Reconnect_failed"));
    await game.reachState();
  });

  it("logs in only once even if the platform answers twice", async () => {
    const once = answering({ uid: "u", token: "t" });
    // A script with one entry repeats it, so both calls deliver the same valid credential. The
    // second must not start another login.
    const SignInAnySdk = (answer: Answer) => [once(answer), once(answer)];
    const game = await startGame({ host: reviewBuild(YYB, { SignInAnySdk }) });
    expect(sentTo(game, "/getloginuid.aspx")).toHaveLength(1);
  });

  it("restores the values that the server has stored, but not an old session among them", async () => {
    const game = await startGame({ host: kolpWeb() });
    const save = (text: string) => g_game.mgr_role_info.SaveString(text, () => {});
    save(`j${JSON.stringify({ RarAradudER_zvsid: "old-session", kept: "1" })}`);
    // Gives the save time to reach the server. A reload straight away could drop it, and there
    // would be nothing to restore.
    await game.settle();
    await game.reload();
    const stored = ["RarAradudER_zvsid", "kept"].map((key) => g_game.storage_proxy.GetRawItem(key));
    // The second key proves that the stored values were restored at all. Without it, the test
    // would also pass if nothing had come back.
    expect(stored).toEqual([undefined, "1"]);
  });

  it("stops with a message on the host platform if the address names no user", async () => {
    const game = await startGame({ host: kolpWeb({ query: { euid: "" } }), stopAt: "Login" });
    await game.settle();
    expect(game.box()?.content).toBe("????????????");
    // Without a user there is nothing to log in with, so the centre must not be asked.
    expect(sentTo(game, "/getloginuid.aspx")).toEqual([]);
  });
});

describe("the sign-in at YingYongBao", () => {
  it("asks for consent only once, and lets the user choose WeChat if the sign-in with QQ fails", async () => {
    // The tap on QQ uses up the first answer and the tap on WeChat receives the second. The third
    // stands ready for any attempt after that.
    const game = await startGame({
      host: yyb({ flag: 1, errmsg: "[b]busy" }, { ...QQ_USER, platform: 3 }, QQ_USER),
      stopAt: "Login",
    });
    await game.settle();
    expect(game.overflowing()).toEqual([]);
    await game.tap("privacy_policy_box/btn_ok");
    await game.tap("login_yyb/img_qq");
    // The platform's message is compared with its square brackets, so it has to arrive in the box
    // unchanged.
    expect(game.box()).toMatchObject({ title: "登录失败", content: "[b]busy" });
    await game.answer();
    await game.tap("login_yyb/img_wx");
    await game.reachState();

    await game.reload("Login");
    // That the consent box is missing means something only once the game has had time to open it.
    await game.settle();
    expect(game.isShown("privacy_policy_box/btn_ok")).toBe(false);
    // This host reports no stored sign-in even after a successful one, so the choice of account
    // has to return although consent is remembered.
    expect(game.isShown("login_yyb/img_qq")).toBe(true);
  });

  it("reuses the stored sign-in after an outage, but offers the choice of account once the centre has refused it", async () => {
    const host = yybWithStored({ ...QQ_USER, accessToken: "expired" }, QQ_USER);
    const game = await startGame({ host, stopAt: "Login", allowErrors: [/./] });
    // A function, because the list of requests grows during the test and each check needs its
    // present state.
    const sessions = () => sentTo(game, "/getloginuid.aspx").map(({ sessionid }) => sessionid);
    game.standin.faults.add("/getloginuid.aspx", "timeout", Number.POSITIVE_INFINITY);
    await game.settle();
    await game.tap("privacy_policy_box/btn_ok");
    await game.until(() => game.box());
    // Compared as a set, since the number of attempts during the outage does not matter here. What
    // matters is that each of them used the stored session.
    expect(new Set(sessions())).toEqual(new Set(["expired"]));
    game.standin.faults.clear();

    // Marks where the outage ends, so that the checks below count just the requests sent after it.
    const { length } = sessions();
    // The fault is tied to the quoted session text instead of the address. A login with "expired"
    // is refused each time, while one with "access-1" goes through.
    game.standin.faults.add('"expired"', { code: BAD_CREDENTIAL }, Number.POSITIVE_INFINITY);
    await game.answer();
    await game.until(() => game.box());
    // A refusal must lead to the box after a single request, since repeating a rejected session
    // cannot succeed.
    expect(sessions().slice(length)).toEqual(["expired"]);
    await game.answer();
    await game.tap("login_yyb/img_qq");
    await game.reachState();
    expect(sessions().slice(length)).toEqual(["expired", "access-1"]);
  });

  it("retries until a WeChat token is refreshed, and then refreshes it every hour", async () => {
    const user = { ...QQ_USER, platform: 2, refreshToken: "refresh-0" };
    // Stops at the page so that the server below is in place before the game sends its first
    // refresh.
    const game = await startGame({ host: yyb(user), stopAt: "page" });
    const asked: (string | null)[] = [];
    game.backend.server = (request) => {
      if (!request.url.startsWith(env.weixinApi)) return game.standin.handle(request);
      // push returns the new length, which numbers the requests from 1. The first gets an error,
      // the second new-2 with refresh-2, and the third new-3 with refresh-3.
      const count = asked.push(new URL(request.url).searchParams.get("refresh_token"));
      const tokens = {
        openid: "qq-1",
        access_token: `new-${count}`,
        refresh_token: `refresh-${count}`,
      };
      return { status: 200, body: JSON.stringify(count === 1 ? { errcode: -1 } : tokens) };
    };
    await game.reachState();
    // The login uses the token the platform supplied, not one from the refresh.
    expect(sentTo(game, "/getloginuid.aspx")).toMatchObject([
      { sessionid: "access-1", sub_channel: 2 },
    ]);

    await game.skip(hours(1));
    // The failed first reply brought no new token, so refresh-0 is sent again. The second reply
    // replaced it with refresh-2, which the request an hour later has to use.
    expect(asked).toEqual(["refresh-0", "refresh-0", "refresh-2"]);
    const client = g_game.net.loginsdk;
    // The instanceof narrows the type so that openkey can be read. For any other client the
    // expression is false and the comparison fails.
    expect(client instanceof NetClientLoginYYBGame && client.openkey).toBe("new-3");
  });
});

describe("a WeChat sign-in at YingYongBao", () => {
  const user = (refreshToken: string) => ({ ...QQ_USER, platform: 2, refreshToken });

  // Opens the game with a stored token that WeChat answers with `reply`. If that is undefined, the
  // request gets no response at all, which stands for an unreachable service.
  async function openWithStored(reply: object | undefined) {
    const host = yybWithStored(user("expired"), user("fresh"));
    const game = await startGame({ host, stopAt: "page" });
    game.backend.server = (request) => {
      if (!request.url.startsWith(env.weixinApi)) return game.standin.handle(request);
      // The token in the address decides the answer. Once the user has signed in again, the host
      // stores "fresh", and the refresh works without a change to the server.
      const isFresh = request.url.includes("refresh_token=fresh");
      const tokens = { openid: "w", access_token: "a", refresh_token: "fresh" };
      const body = isFresh ? tokens : reply;
      return body && { status: 200, body: JSON.stringify(body) };
    };
    return game;
  }

  it("starts over with the choice of account if WeChat has rejected the stored token", async () => {
    const game = await openWithStored({ errcode: 42002, errmsg: "refresh_token expired" });
    await game.reachState();
    // The word occurs both in the stored token and in WeChat's error message, so neither may end
    // up in the log.
    expect(game.log.join()).not.toContain("expired");
    // The host now keeps the fresh sign-in, and the next start has to get through with it.
    await game.reload();
  });

  it("offers a retry when WeChat cannot be reached", async () => {
    const game = await openWithStored(undefined);
    await game.until(() => game.isShown("privacy_policy_box/btn_ok"));
    await game.tap("privacy_policy_box/btn_ok");
    await game.until(() => game.box());
    expect(game.box()?.content).toBe(TR("Reconnect_failed"));
  });
});

describe("a user who moves from the native app to the web shell", () => {
  // The native app's folder is /data/app/files, as the runtime below reports it. The web shell has
  // to find the neighbouring cache folder from that and read the old storage there.
  const OLD_STORAGE = "file:///data/app/cache/localstorage/resources.example.txt";

  // Plays once in the native app and then opens the web shell on what it left behind. Without
  // bringsPassword the shell has no access to the keychain, so the account name arrives but its
  // password does not.
  async function move(bringsPassword: boolean) {
    const keychain = new Keychain();
    const old = await startGame({ host: googlePhone(keychain.inNativeShell) });
    // Copied now, because g_game belongs to the second game once that has started.
    const { zvuid } = g_game.net;
    const texts = Object.fromEntries(old.backend.stored);
    const runtime = {
      android: { importClass: () => ({}), getFilesFolder: () => "/data/app/files" },
    };
    const bridge = bringsPassword ? keychain.inWebShell : {};
    const appStrings = { skip_zv_login_ui: "1" };
    const host = webShell({ packageName: "com.vorasti.orv", runtime, bridge, appStrings });
    const game = await startGame({ host, stopAt: "page" });
    // Accounts and clubs live in the world, so the second server has to share it. Otherwise the
    // old user would be unknown there, and finding his club would be impossible.
    game.standin.world = old.standin.world;
    game.backend.server = (request) =>
      request.url === OLD_STORAGE
        ? { status: 200, body: JSON.stringify(texts) }
        : game.standin.handle(request);
    return { game, zvuid };
  }

  it("finds the same club, also at the next start", async () => {
    const { game, zvuid } = await move(true);
    // The first pass takes over the old storage, and the later starts have to work with what was
    // kept then. Each pass ends with a reload, so the login after the loop is one more start.
    for (const _start of ["first", "second"]) {
      await game.reachState();
      expect(g_game.net.zvuid).toBe(zvuid);
      await game.reload("page");
    }
    await game.reachState();
    expect(sentTo(game, "/register.aspx")).toEqual([]);
  });

  it("is asked for his password if it could not be moved, and gets no new club", async () => {
    const { game, zvuid } = await move(false);
    await game.until(() => game.isShown("login_zv/btn_ok"));
    const name = game.control("login_zv/elb_account", TextInput).text;
    expect(name).toBe(accountOf(zvuid).username);
    await game.tap("login_zv/btn_ok");
    // The message names the account, so the user knows whose password is wanted.
    expect(game.box()?.content).toBe(TR("Login_password_needed", name));
    await game.answer();
    // Checked before the password is entered. A registration at this point would already have cost
    // him his old club.
    expect(sentTo(game, "/register.aspx")).toEqual([]);
    await confirmForm(game, name, md5Hex(accountOf(zvuid).password));
    await game.reachState();
    expect(g_game.net.zvuid).toBe(zvuid);
  });
});

describe("the sign-in with the game's own accounts", () => {
  const old = accountOf("42");
  // The service holds the plain password, while the form and the stored entries in these tests
  // carry its MD5 digest in hex.
  const oldPassword = md5Hex(old.password);
  // Reads both fields at the moment of the call and returns them as name and password, in that
  // order.
  const typed = (game: TestGame) =>
    ["elb_account", "elb_password"].map((name) => game.control(`login_zv/${name}`, TextInput).text);

  it("registers a new user, leads him back to the same club after a reload, and leaves no secret in plain text", async () => {
    const game = await startGame();
    const { zvuid, zvsid } = g_game.net;
    await game.reload();
    expect(g_game.net.zvuid).toBe(zvuid);
    expect(sentTo(game, "/register.aspx")).toEqual([]);
    expect(Object.keys(game.standin.world.clubIdByUser)).toEqual([zvuid]);

    const { password, sid } = accountOf(zvuid);
    // Gathers the places where a secret could lie readable: the plain storage, the log and the
    // cookie.
    const exposed = JSON.stringify([[...game.backend.stored], game.log, game.host.page.cookie]);
    // The session may change with the reload, so both the earlier and the current one are looked
    // for. The password is checked in plain form and as its digest.
    for (const secret of [password, md5Hex(password), sid, zvsid, g_game.net.zvsid]) {
      expect(exposed).not.toContain(secret);
    }
  });

  it("founds only one club, whatever goes wrong during the first sign-ins", async () => {
    const game = await startGame({ stopAt: "page", allowErrors: [/./] });
    // Texts select requests by address or content, and the number selects a command to the game
    // server. Together the steps follow a new user from registration to the game login, and with
    // three faults each that makes 15 rounds.
    const steps = ["/register.aspx", "/userloginv2.aspx", "/getloginuid.aspx", '"function":39', 1];
    let club: string | undefined;
    for (const step of steps) {
      for (const fault of ["timeout", "cut", { code: 7 }] as const) {
        game.standin.faults.add(step, fault, Number.POSITIVE_INFINITY);
        await game.reload("Login");
        await confirmForm(game);
        // The fault has to stay active long enough to hit the running sign-in. It is lifted
        // afterwards, so that the reload shows what the broken attempt left behind.
        await game.wait(seconds(2));
        game.standin.faults.clear();
        await game.reload();
        // Set in the first round alone. Each later round has to arrive at this same club.
        club ??= g_game.mgr_role_info.role_id;
        // Step and fault stand on both sides so that a failing comparison names the round it
        // happened in.
        expect([step, fault, g_game.mgr_role_info.role_id]).toEqual([step, fault, club]);
      }
    }
    expect(Object.values(game.standin.world.clubIdByUser)).toEqual([club]);
  });

  it("accepts user ids that are numbers too large for JavaScript", async () => {
    // The id is above 2^53 - 1, the largest integer JavaScript can represent without gaps. Read as
    // a number, 12345678901234567 becomes 12345678901234568, which is a different user.
    const { userid, username, password } = accountOf("12345678901234567");
    const game = await startGame({ stopAt: "Login" });
    game.backend.server = (request) => {
      const reply = game.standin.handle(request);
      // Replies without a text body, such as simulated failures, pass through unchanged.
      if (typeof reply !== "object" || typeof reply.body !== "string") return reply;
      // Strips the quotes from the digits after keys ending in "id", so "userid":"123" becomes
      // "userid":123.
      return { ...reply, body: reply.body.replace(/(id":)"(\d+)"/g, "$1$2") };
    };
    await confirmForm(game, username, md5Hex(password));
    await game.reachState();
    expect(g_game.net.zvuid).toBe(userid);
  });

  it("signs in with a remembered account, and moves its password out of plain storage", async () => {
    const storage = {
      RarAradudER_AllAccount: `zed;${old.username}`,
      [`RarAradudER_Account_${old.username}`]: oldPassword,
    };
    const game = await startGame({ storage, stopAt: "Login" });
    await game.settle();
    // The form lists the stored names in reverse: "zed" comes first in the storage and is entry 1
    // here, while the account stored last is entry 0.
    await game.choose("login_zv/cmb_account", 1);
    expect(typed(game)).toEqual(["zed", ""]);
    await game.tap("login_zv/btn_ok");
    expect(game.box()?.content).toBe(TR("Login_password_needed", "zed"));
    await game.answer();
    await game.choose("login_zv/cmb_account", 0);
    await game.reachState();
    expect(g_game.net.zvuid).toBe("42");
    // The password was in plain storage when the game started and was needed for this login.
    // Afterwards it may no longer be there, while the list of names stays as it was.
    expect([...game.backend.stored.values()]).not.toContain(oldPassword);
    expect(game.backend.stored.get("RarAradudER_AllAccount")).toBe(storage.RarAradudER_AllAccount);
  });

  it("still remembers the right password after a wrong one was typed", async () => {
    const game = await startGame({ stopAt: "Login" });
    await confirmForm(game, old.username, oldPassword);
    await game.reachState();

    await game.reload("Login");
    await confirmForm(game, old.username, "mistyped");
    await game.answer();
    // An empty name asks for a new account, so another user has signed in before the old one is
    // chosen again.
    await confirmForm(game, "");
    await game.reachState();

    await game.reload("Login");
    await game.settle();
    await game.choose("login_zv/cmb_account", old.username);
    // The mistyped password was refused and must not have replaced the one that worked.
    expect(typed(game)).toEqual([old.username, oldPassword]);
  });

  it("stays with its own account, and spares the other's, if another tab founds a club meanwhile", async () => {
    const game = await startGame({ stopAt: "Login" });
    const { secrets } = game.host.page;
    const other = accountOf("43");
    // Runs for each command and returns undefined in both branches, so no fault is injected. It
    // serves as a hook to write another account into the shared storage at the moment of the game
    // login.
    game.standin.faults.decide = (command) => {
      if (command !== EnumCommandId.C2S_USER_LOGIN) return undefined;
      game.backend.stored.set("RarAradudER_account", other.username);
      game.backend.stored.set("RarAradudER_zvuid", other.userid);
      secrets.set(`RarAradudER_Account_${other.username}`, "generated");
      return undefined;
    };
    await confirmForm(game, old.username, oldPassword);
    await game.reachState();
    expect(secrets.get(`RarAradudER_Account_${other.username}`)).toBe("generated");

    // The other tab has stored account 43 in the meantime. A restart that simply read this back
    // would sign in as the wrong user.
    Application.Restart();
    await game.reachState();
    expect(g_game.net.zvuid).toBe("42");
  });

  it("still fills in a generated password after the user has mistyped it", async () => {
    const game = await startGame();
    const { zvuid } = g_game.net;
    await game.reload("Login");
    await game.settle();
    const [account, password] = typed(game);

    await confirmForm(game, account, `${password}x`);
    await game.answer();
    await game.until(() => game.isShown("login_zv/btn_ok"));
    expect(typed(game)).toEqual([account, password]);
    // Choosing the account from the list has to overwrite what was typed, not just fill an empty
    // field.
    await game.type("login_zv/elb_password", "x");
    await game.choose("login_zv/cmb_account", account);
    expect(typed(game)).toEqual([account, password]);

    // A failed attempt with an unknown name must not disturb the entry of the real account, which
    // the next start relies on.
    await confirmForm(game, `${account}x`, `${password}x`);
    await game.until(() => game.box());
    await game.reload("Login");
    // The field is emptied on purpose, so the login depends on the generated password the game has
    // kept.
    await confirmForm(game, account, "");
    await game.reachState();
    expect(g_game.net.zvuid).toBe(zvuid);
  });

  // Removes the page's vault, which is how this host models a page loaded without HTTPS.
  const withoutHttps = () => {
    const host = plainWeb();
    host.page.vault = undefined;
    return host;
  };
  // The store already holds an older password and answers each attempt to save with false, so a
  // new one can't be kept there.
  const withFullStore = () => {
    const older = JSON.stringify({ RarAradudER_password: "of an older account" });
    const bridge: NativeBridge = {
      GetCredentials: (answer) => later(() => answer(older)),
      SetCredential: (_key, _text, done) => later(() => done(false)),
    };
    return nativeShell({ system: "ios", bridge, appStrings: { skip_zv_login_ui: "1" } });
  };

  it.each([
    ["the page is loaded without HTTPS", withoutHttps, {}],
    ["the shell's password store is full", withFullStore, { RarAradudER_account: "nobody" }],
  ])("shows a new user his password to write down if %s", async (_, host, storage) => {
    const game = await startGame({ host: host(), storage, stopAt: "page" });
    const isNoting = () => game.box()?.content.includes("coach");
    // Answers boxes and confirms the form until the condition holds.
    const playOn = async (until: () => unknown) => {
      while (!until()) {
        await game.until(() => game.box() || game.isShown("login_zv/btn_ok"));
        // The wait may have ended with the very box that is looked for. Without this second check
        // it would be answered and gone.
        if (until()) return;
        if (game.box()) await game.answer();
        else await game.tap("login_zv/btn_ok");
      }
    };
    await playOn(isNoting);
    // Reloads while the note is still open. It has to appear again, and no club may exist before
    // the user has confirmed it.
    await game.reload("page");
    await playOn(isNoting);
    expect(game.standin.world.clubIdByUser).toEqual({});
    expect(game.overflowing()).toEqual([]);

    // This button copies the name and the password to the clipboard as two lines. The box stays
    // open and still has to be confirmed.
    await game.answer("cancel");
    const [account, password] = game.host.page.clipboard?.split("\n") ?? [];
    expect(game.box()?.content).toBe(TR("Login_note_down", account, password));
    await game.answer();
    await game.reachState();
    const { zvuid } = g_game.net;

    await game.reload("page");
    await playOn(() => game.isShown("login_zv/btn_ok"));
    expect(typed(game)[0]).toBe(account);
    // The password could not be kept, so the user types what he noted down.
    await confirmForm(game, account, password);
    await game.reachState();
    expect(Object.keys(game.standin.world.clubIdByUser)).toEqual([zvuid]);
    expect(JSON.stringify([[...game.backend.stored], game.log])).not.toContain(password);
  });

  it.each([
    ["opens his old club", undefined, true],
    ["founds a new one if he empties the name", "", false],
  ])("asks only once after the app was reinstalled, and %s", async (_, account, isOld) => {
    // The keychain object outlives the cleared storage below, as a system keychain outlives a
    // reinstalled app. The undefined entry overrides the Game Center login copied from it.
    const bridge = { ...new Keychain().inNativeShell, GameCenter_login: undefined };
    const host = nativeShell({ system: "ios", bridge, appStrings: { skip_zv_login_ui: "1" } });
    const game = await startGame({ host });
    const { zvuid } = g_game.net;
    game.backend.stored.clear();
    await game.reload("Login");
    await game.until(() => game.isShown("login_zv/btn_ok"));
    expect(typed(game)[0]).toBe(accountOf(zvuid).username);
    // For the first row the name is undefined and stays as found, which leads to the old club. The
    // second row empties it, and a new account is made.
    await confirmForm(game, account);
    await game.reachState();
    expect(g_game.net.zvuid === zvuid).toBe(isOld);

    const entered = g_game.net.zvuid;
    await game.reload("Login");
    // Nothing confirms the form here, so the game has to get in by itself. A second question would
    // leave it waiting at Login.
    await game.until(() => game.state === "Main");
    expect(g_game.net.zvuid).toBe(entered);
  });

  it("forgets an account that the service does not know, and registers a new one at the next attempt", async () => {
    const game = await startGame({
      host: nativeShell({ system: "ios", appStrings: { skip_zv_login_ui: "1" } }),
      storage: {
        RarAradudER_account: "nobody",
        RarAradudER_password: "typed",
        RarAradudER_Account_nobody: "typed",
      },
      stopAt: "Login",
    });
    await game.until(() => game.box());
    // The stored name is tried exactly once. The registration follows after the user has answered
    // the box.
    expect(sentTo(game, "/userloginv2.aspx")).toEqual([{ password: "typed", username: "nobody" }]);
    await game.answer();
    await game.reachState();
    expect(sentTo(game, "/register.aspx")).toEqual([{ cpid: 3 }]);
  });
});

describe("failures during the sign-in", () => {
  // The fault must outlast any automatic retries, so it stays until the test clears it.
  const OUTAGE = Number.POSITIVE_INFINITY;

  it.each([
    ["the registration gets no answer", "/register.aspx", "unreachable", "Reconnect_failed"],
    ["the account service doesn't answer", "/userloginv2.aspx", "timeout", "Reconnect_failed"],
    ["the platform centre's answer is truncated", "/getloginuid.aspx", "cut", "Reconnect_failed"],
    ["the platform centre refuses the login", "/getloginuid.aspx", { code: 7 }, "Reconnect_failed"],
    [
      "the list of servers can't be loaded",
      '"function":39',
      "unreachable",
      "Connect_server_failed",
    ],
  ] as const)("if %s, the user can sign in again", async (_, target, fault, reason) => {
    const game = await startGame({ stopAt: "Login" });
    game.standin.faults.add(target, fault, OUTAGE);
    await confirmForm(game);
    await game.until(() => game.box());
    // A mask left behind would block the user's input, so none may remain once the message is
    // shown.
    expect([game.box()?.content, game.masks()]).toEqual([TR(reason), []]);
    // Cleared before the box is answered, because the answer can start the next attempt at once.
    game.standin.faults.clear();
    await game.answer();
    await game.reachState();
  });

  it.each<[string, (game: TestGame) => void]>([
    [
      "the configuration can't be downloaded",
      (game) => game.backend.failDownloads("zvconfig.json"),
    ],
    [
      "the request for the country gets no answer",
      (game) => game.standin.faults.add('"function":42', "unreachable", OUTAGE),
    ],
  ])("if %s, the user can retry just that step", async (_, arrange) => {
    const game = await startGame({ stopAt: "page" });
    arrange(game);
    // After 17 seconds no message may have appeared yet. The game has to give a brief disturbance
    // time to pass before it bothers the user.
    await game.wait(seconds(17));
    expect(game.box()).toBeUndefined();
    await game.until(() => game.box());
    expect([game.box()?.content, game.masks()]).toEqual([TR("Network_disconnected_Tips1"), []]);
    game.standin.faults.clear();
    // A count of 0 ends the failing downloads. Both kinds of fault are lifted because the two rows
    // share this code.
    game.backend.failDownloads("zvconfig.json", 0);
    await game.answer();
    await game.reachState();
  });

  it("the error disappears from the loading screen while the failed step is retried", async () => {
    const step = '"function":42';
    const game = await startGame({ stopAt: "page" });
    game.standin.faults.add(step, "unreachable", OUTAGE);
    await game.until(() => game.box());
    const shown = () => game.text("gamestart/lb_tips2");
    expect(shown()).toBe(TR("Login_download_fail_retry"));
    game.standin.faults.clear();
    // The retry is made to hang, so that the loading screen can be looked at while the step is
    // still under way.
    game.standin.faults.add(step, "timeout");
    // Settling would wait past the short moment that the next lines check.
    await game.tap("messagebox_ok/btn_ok", { settle: false });
    await game.wait(seconds(0.5));
    expect(shown()).toBe(TR("Login_downloading"));
    expect(game.isShown("gamestart/pgb_loading")).toBe(true);
    await game.reachState();
  });

  it("a failed download shows no message while the game's texts aren't loaded yet", async () => {
    const game = await startGame({ stopAt: "page" });
    // The configuration fails fewer times than the texts below, so that its failures fall in the
    // time when there are no words for a message.
    game.backend.failDownloads("zvconfig.json", 20);
    game.backend.failDownloads("shell/lang/client_ui_strings2.bin", 30);
    await game.reachState();
  });

  it.each([
    ["refuses the login", { code: 104 }, "Reconnect_failed"],
    ["sends a truncated answer", "cut", "Reconnect_tips"],
  ] as const)(
    "if the game server %s, the user returns to the sign-in form without an automatic retry",
    async (_, fault, reason) => {
      const game = await startGame({
        stopAt: "Login",
        allowErrors: ["_OnGameHttpRespWrap", "The game login failed"],
      });
      game.standin.faults.add(1, fault);
      await confirmForm(game);
      await game.until(() => game.box());
      expect(game.box()?.content).toContain(TR(reason));
      // The single command shows that the game did not send the login again by itself.
      expect([game.standin.commands, game.masks()]).toEqual([[1], []]);
      await game.answer();
      await game.reachState();
      // The second attempt has to use the account from the first. Registering again would leave
      // the user with two.
      expect(sentTo(game, "/register.aspx")).toHaveLength(1);
    },
  );

  it("if a data table can't be downloaded, the user returns to the sign-in form", async () => {
    const game = await startGame({ stopAt: "page", allowErrors: [/zdb/i] });
    const table = "zdb/activity_login.bin";
    // Without a count the download fails until it is set back to 0 below.
    game.backend.failDownloads(table);
    await confirmForm(game);
    await game.until(() => game.box());
    expect([game.box()?.content, game.masks()]).toEqual([TR("problem_tables"), []]);
    game.backend.failDownloads(table, 0);
    await game.answer();
    await game.reachState();
  });

  it("if any single download fails once, the user still gets into the game", async () => {
    // This first run serves to learn which files are loaded up to the sign-in form.
    const first = await startGame({ stopAt: "Login" });
    const files = new Set(first.backend.downloads);
    // If the list were empty, the loop below would check nothing and still pass.
    expect(files.size).toBeGreaterThan(10);
    for (const file of files) {
      const game = await startGame({ stopAt: "page" });
      game.backend.failDownloads(file, 1);
      // Some failures are repaired silently and lead straight to Login, others show a box first.
      // Both are accepted.
      await game.until(() => game.box() || game.state === "Login");
      if (game.box()) await game.answer();
      await game.reachState();
    }
  });
});

it("a server that takes 20 seconds for the game login is asked only once, and lets the user in", async () => {
  const game = await startGame({ stopAt: "Login" });
  game.standin.faults.add(1, "late");
  await game.reachState("Main", () => game.answer());
  // The server is still working on the first login, so impatience must not send a second one.
  expect(game.timesSent(1)).toBe(1);
});

it("a failed game login is sent again only once the user restarts the game", async () => {
  const game = await startGame({ stopAt: "Login", allowErrors: ["_OnGameHttpRespWrap"] });
  game.standin.faults.add(1, "unreachable");
  await game.reachState("Main", async () => {
    await game.wait(seconds(20));
    // A lost answer does not tell whether the server carried out the login, so the game has to
    // wait for the user.
    expect(game.timesSent(1)).toBe(1);
    await game.answer();
    await game.reachState();
  });
  // One login that failed and one after the restart.
  expect(game.timesSent(1)).toBe(2);
});

describe("the loading screen", () => {
  it("switches to Chinese for a new user whose browser asks for it, and his club is from China", async () => {
    const game = await startGame({ club: "new", stopAt: "page" });
    // The header is set after the copied request, so it replaces any language the host has sent.
    game.backend.server = (request) =>
      game.standin.handle({ ...request, headers: { "accept-language": "zh-CN,zh;q=0.9" } });
    await game.until(() => game.isShown("login_zv/btn_ok"));
    expect(game.text("login_zv/rlb_title")).toBe("请输入账号密码, 账号为空建新号");
    // A Latin letter on the screen would reveal a text that was left untranslated.
    expect(game.texts().filter((text) => /[a-z]/i.test(text))).toEqual([]);
    await game.reachState();
    // Looked up by its code, so the test does not depend on the number the country has in the
    // table.
    const china = COUNTRIES.find(({ code }) => code === "cn")?.id;
    expect([g_game.language.CurrentLanguage(), g_game.mgr_role_info.country]).toEqual([
      "CN",
      china,
    ]);
  });

  it("finishes even if the platform centre names no country", async () => {
    const game = await startGame({ stopAt: "page" });
    // Emptied while the game still waits at the page, before the centre is asked for the country.
    centreState({ world: game.standin.world, now: game.standin.now }).country = "";
    await game.reachState();
    expect(g_game.language.CurrentLanguage()).toBe("EN");
  });

  it.each([
    ["EN", "ui/bg_loading.png", false],
    ["CN", "ui/bg_loading_cn.png", true],
  ] as const)(
    "shows the picture for %s, and changes its tip from time to time",
    async (language, picture, isRated) => {
      const game = await startGame({ language, stopAt: "Login" });
      await game.settle();
      expect(game.images("gamestart")).toContain(picture);
      expect(game.isShown("gamestart/img_cadpa")).toBe(isRated);
      // While the form is open, nothing is loading.
      expect(game.isShown("gamestart/pgb_loading")).toBe(false);
      const tips = new Set<string>();
      for (let turn = 0; turn < 20; turn++) {
        // Checked in each turn, since the tips differ in length and a long one could leave its
        // frame.
        expect(game.overflowing()).toEqual([]);
        tips.add(game.text("gamestart/lb_tips"));
        await game.skip(seconds(5));
      }
      // The order of the tips is left open. Over 20 turns of 5 seconds, 100 in all, at least two
      // different ones have to appear.
      expect(tips.size).toBeGreaterThan(1);
    },
  );
});
