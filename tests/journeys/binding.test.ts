/*
 * Plays whole sessions against simulated servers and devices to check how a club gets tied to
 * platform identities, how a user moves to the account that already owns such an identity, and how
 * a code carries a club to another device. A test usually halts the game at the page stage,
 * changes the simulated world or its faults there, and then lets the game arrive at the home
 * screen, where binding starts by itself. The checks compare the global g_game, which stands for
 * whichever game is running now, with the server's owner table and the requests sent. Account
 * switches take effect through a page reload, which the tests carry out themselves after checking
 * that the game asked for it.
 */
import { describe, expect, it } from "vitest";
import { Retrier, TextInput } from "../../src/engine";
import { Application } from "../../src/game/Application";
import type { Answer } from "../../src/shell";
import { env } from "../../src/utils/env";
import { owners } from "../../standin/services/bindings";
import { g_game, hours, seconds, startGame, type TestGame, TR } from "../harness";
import { type FakeHost, later, nativeShell, webShell, weixinMiniGame } from "../hosts";
import { googlePhone, iPhone } from "../hosts/editions";
import { answerWith, GameCenter, signIn, WeixinUser } from "../hosts/signIns";
import { expectBox } from "../support/expectBox";
import { sentTo } from "../support/sentTo";
import { enter } from "../support/shopping";

/**
 * Owner of the Game Center identity in the switching tests. It equals the signed-in user's id only
 * after a switch has succeeded.
 */
const OTHER_USER = "70000001";
const SWITCH = "messagebox_swithuser";

/**
 * Ignores the flag for a silent request, so it signs in as "friend" even when the game asks
 * without involving the user.
 */
const facebook = (_: boolean, answer: Answer) => signIn("friend", answer);

/** Plays up to the home screen, and lets the bindings that it starts run their course. */
async function arrive(game: TestGame): Promise<TestGame> {
  await game.reachState();
  await game.wait(seconds(1));
  return game;
}

/**
 * The arrangement has to happen while the game still waits at the page stage. Binding begins
 * without a tap on the way to the home screen, so a world or fault changed after arrival would
 * come too late for it.
 */
async function start(host: FakeHost, arrange?: (game: TestGame) => void): Promise<TestGame> {
  const game = await startGame({ host, stopAt: "page" });
  arrange?.(game);
  return arrive(game);
}

/**
 * Checks that the game has asked for exactly one page reload, then performs that reload and plays
 * on to the home screen. Call it only after the switch has got that far, because a request that is
 * still pending fails the first check.
 */
async function reopen(game: TestGame): Promise<void> {
  expect(game.host.page.reloads).toBe(1);
  await game.reload("page");
  await arrive(game);
}

/**
 * Gives the Game Center identity to another user who owns the fourth club, so that binding it runs
 * into a conflict. Keys of the owner table are a platform number, a space and the identity, such
 * as "1 center-player". The markup in the club name lets a test check that the question shows it
 * literally.
 */
function bindToOtherClub({ standin: { world, now } }: TestGame): void {
  world.clubIdByUser[OTHER_USER] = world.clubs[3].id;
  world.clubs[3].name = "[b]Bold[/b] Owls";
  owners({ world, now })["1 center-player"] = OTHER_USER;
}

/**
 * Searches the owner table backwards, from the current user to his identities. It reads g_game at
 * the time of the call, so after a switch it reports the other account's identities. They come in
 * the order in which they were bound, which is why a pattern can demand "2 play" before "0 fr".
 */
function boundIdentities(game: TestGame): string[] {
  const all = Object.entries(owners(game.standin.at()));
  return all.filter(([, userid]) => userid === g_game.net.zvuid).map(([identity]) => identity);
}

describe("account binding", () => {
  const review = { tishenVersion: env.reviewMarker };

  // Each row holds a function that makes the host, so that the host is created within its own
  // test. The pattern is matched against the bound identities joined by commas. The row whose
  // login call returns nothing still answers through the callback, so the game may not take an
  // undefined result for a refusal.
  it.each<[string, () => FakeHost, RegExp]>([
    ["Game Center", iPhone, /^1 center-player$/],
    ["Google Play and Facebook", () => googlePhone({ SignInFacebook: facebook }), /^2 play.*,0 fr/],
    [
      "Game Center by a call that returns nothing",
      () => iPhone({ GameCenter_login: (answer) => void signIn("center-player", answer) }),
      /^1 center-player$/,
    ],
    [
      "Game Center in the web shell",
      () => webShell({ system: "ios", packageName: "com.vorasti.apporv" }),
      /^1 center-player$/,
    ],
    [
      "Google Play and Facebook in the web shell",
      () => webShell({ packageName: "com.vorasti.orv", bridge: { Facebook_SignIn: facebook } }),
      /^2 play-player,0 friend$/,
    ],
    [
      "the WeChat app",
      () => nativeShell({ packageName: "com.vorasti.cn.orv", appStrings: review }),
      /^3 \w{32}$/,
    ],
  ])(
    "connects the club to %s without asking the user, and is remembered at the next start",
    async (_, host, bound) => {
      const game = await start(host());
      expect(boundIdentities(game).join()).toMatch(bound);
      // A second start on the same host shows whether the link lasts: it must be there again, with
      // no question on the screen.
      await game.reload("page");
      await arrive(game);
      expect(g_game.mgr.bind_account.IsLink()).toBe(true);
      expect(game.box()).toBeUndefined();
      expect(game.log.join()).not.toContain("token-of");
    },
  );

  // The button named btn_weixin stands for the device's main platform, here Google Play, as its
  // icon shows. Each tap toggles the link, and removing it must also sign the user out on the
  // phone.
  it("can be removed and restored in the settings", async () => {
    const game = await start(googlePhone());
    await game.tap("gamescene_main1/btn_setting");
    expect(game.isShown("gamesetting/btn_facebook")).toBe(false);
    expect(game.images("gamesetting/btn_weixin")).toContain("ui/platform_icon/googleplay.png");
    await game.tap("gamesetting/btn_weixin");
    expect(game.text("gamesetting/btn_weixin")).toBe(TR("Platform_unconnected"));
    expect(game.host.callsOf("SignOutGoogleGame")).toHaveLength(1);

    // While nothing is connected, the button for linking a device only explains that in a box. The
    // next tap on the platform button then connects again.
    await game.tap("gamesetting/btn_link");
    await expectBox(game, TR("Setting_link_device_tips1"));
    await game.tap("gamesetting/btn_weixin");
    expect(game.text("gamesetting/btn_weixin")).toBe(TR("Platform_connected"));
  });

  it("offers to retry a failed Game Center sign-in, but doesn't mention a failed Facebook sign-in", async () => {
    // Four outcomes, used up in order: the call is refused, it answers with an error, it answers
    // without a token, and it succeeds. The first three must all lead to the same question.
    const attempts = [
      () => false,
      (answer: Answer) => answerWith({ errcode: 1 }, answer),
      (answer: Answer) => answerWith({ errcode: 0, playerId: "p", token: "" }, answer),
      (answer: Answer) => signIn("center-player", answer),
    ];
    const facebookAsked: boolean[] = [];
    const game = await start(
      iPhone({
        // Once the list is used up, a further attempt counts as a refused call, so an unexpected
        // extra sign-in would bring the box back and fail the test.
        GameCenter_login: (answer) => attempts.shift()?.(answer) ?? false,
        SignInFacebook(silent, answer) {
          facebookAsked.push(silent);
          return answerWith({ errcode: 2, msg: "offline" }, answer);
        },
      }),
    );
    // Arriving has used the first attempt, so three are left here. Each OK takes one more: the box
    // is checked with three, two and one left, and the last OK triggers the attempt that succeeds.
    while (attempts.length > 0) {
      expect(game.box()?.title).toBe(TR("Loding_account_connect_faild_title", "GameCenter"));
      await game.answer("ok");
    }
    await game.wait(seconds(1));
    expect(game.box()).toBeUndefined();
    // One entry that is true means that Facebook was asked once, and silently. Its error therefore
    // has to stay without a box.
    expect(facebookAsked).toEqual([true]);
    expect(g_game.mgr.bind_account.IsLink()).toBe(true);
    expect(g_game.mgr.bind_facebook.IsLink()).toBe(false);
  });

  it("reports a failed Game Center sign-in only once, links the club after the user signs in there, and never undoes his unlinking", async () => {
    const gameCenter = new GameCenter();
    const game = await start(iPhone({ GameCenter_login: gameCenter.signIn }));
    // Imitates the user leaving the app and coming back, and returns the title of an open box
    // together with the state of the link, so that one comparison covers both.
    const returnToGame = async () => {
      gameCenter.returnToGame();
      await game.wait(seconds(1));
      return [game.box()?.title, g_game.mgr.bind_account.IsLink()];
    };
    // OK repeats the sign-in, which fails again because the user is not signed in yet, and Cancel
    // ends the questions. Coming back to the game after that must not ask again.
    await game.answer("ok");
    await game.answer("cancel");
    expect(await returnToGame()).toEqual([undefined, false]);
    gameCenter.isSignedIn = true;
    expect(await returnToGame()).toEqual([undefined, true]);

    await game.tap("gamescene_main1/btn_setting");
    // The club is linked at this point, so the three taps unlink, link and unlink. The user
    // remains signed in to Game Center all the time, yet coming back must not restore a link that
    // he has just removed.
    for (const isLinked of [false, true, false]) {
      await game.tap("gamesetting/btn_weixin");
      expect(await returnToGame()).toEqual([undefined, isLinked]);
    }
    // One request comes from the automatic link after the sign-in and one from the second tap in
    // the loop. Unlinking and coming back add none.
    expect(sentTo(game, "/userbindparty.aspx")).toHaveLength(2);
  });

  it("ignores a sign-in that the native shell completes only after the game has restarted", async () => {
    const answers: Answer[] = [];
    // Keeps the callback instead of answering. The new length of the list is above zero, so the
    // call returns true and the game believes that the sign-in is under way.
    const game = await start(iPhone({ GameCenter_login: (answer) => answers.push(answer) > 0 }));
    // Restarts the game without a new page, so the callback of the destroyed game still exists and
    // can be called.
    g_game.Destroy();
    Application.Run();
    await arrive(game);
    signIn("center-player", answers[0]);
    await game.wait(seconds(1));
    // Both runs asked for a sign-in, but only the first run's callback was answered, so no binding
    // may be sent on behalf of the second.
    expect([answers.length, sentTo(game, "/userbindparty.aspx")]).toEqual([2, []]);
  });

  // The rows follow the order of the steps: bind, ask who owns the identity, load that club. The
  // identity must belong to another club, since otherwise the first step would succeed and the
  // later two would not be needed.
  it.each([
    ["connect the club", "userbindparty", "Login_failed_2"],
    [
      "find out which account already uses the Game Center identity",
      "userselfinfo",
      "Login_failed_1",
    ],
    ["load the club that is already connected to Game Center", 41, "Login_failed_3"],
  ])("shows an error when the game cannot %s", async (_, request, reason) => {
    const game = await start(iPhone(), (game) => {
      bindToOtherClub(game);
      game.allowErrors("Code=7");
      game.standin.faults.add(request, { code: 7 });
    });
    expect(game.box()?.content).toContain(TR(reason));
    expect(g_game.mgr.bind_account.IsLink()).toBe(false);
  });
});

describe("a Game Center identity that belongs to another account", () => {
  it("lets the user switch to that account's club, but only once its password is stored", async () => {
    const game = await start(iPhone(), bindToOtherClub);
    expect(game.text(SWITCH)).toContain("[b]Bold[/b] Owls");
    const { vault } = game.host.page;
    // Collects the save calls instead of carrying them out, which holds the game at the point
    // where the password is on its way to the vault but not confirmed.
    const saves: (() => void)[] = [];
    const save = vault?.save;
    if (vault) vault.save = (...args) => saves.push(() => save?.(...args));
    await game.tap(`${SWITCH}/btn_ok`);
    // Reloading now could lose the only copy of the password on the device, so the game has to
    // wait for the confirmation.
    expect(game.host.page.reloads).toBe(0);

    // The real function goes back first, and then the held calls run with their original
    // arguments. Their confirmations allow the game to ask for the reload.
    if (vault && save) vault.save = save;
    for (const finish of saves) finish();
    await game.settle();
    await reopen(game);
    expect(g_game.net.zvuid).toBe(OTHER_USER);
    expect(g_game.mgr_role_info.role_id).toBe(game.standin.world.clubs[3].id);
    expect(g_game.mgr.bind_account.IsLink()).toBe(true);
  });

  it("lets the user switch to that account on a new phone during the introduction", async () => {
    const game = await startGame({ host: iPhone(), club: "new", day: 1, stopAt: "page" });
    bindToOtherClub(game);
    await arrive(game);
    // The introduction is already open at this point, so the question has to be usable on top of
    // it.
    expect(game.isShown("guide_talk")).toBe(true);
    await game.tap(`${SWITCH}/btn_ok`);
    await reopen(game);
    expect(g_game.net.zvuid).toBe(OTHER_USER);
  });

  it("causes no switch if the user declines, or if the platform centre refuses to send the password", async () => {
    const game = await start(iPhone(), bindToOtherClub);
    // A tap outside the window counts as declining. The game then explains that the identity stays
    // disconnected.
    await game.tapOutside();
    await expectBox(game, TR("Loding_account_disconnect_tip1", "GameCenter"));

    await game.tap("gamescene_main1/btn_setting");
    await game.tap("gamesetting/btn_weixin");
    // Refuses the request for the other account's password. The question must close, an error must
    // appear, and no reload may follow.
    game.standin.faults.add("userzvsdkpw", { code: 7 });
    await game.tap(`${SWITCH}/btn_ok`);
    expect(game.box()?.content).toBe(TR("problem_switch_account"));
    expect(game.openScreens()).not.toContain("UISwitchUser");
    expect(game.host.page.reloads).toBe(0);
  });

  // The first row leaves the server's reply whole, so the game learns whose identity it is. The
  // second removes the name, and the game can then only begin under a fresh account that is not
  // linked.
  it.each([
    ["", true],
    [", even when the platform centre doesn't name the account", false],
  ])("lets the user start a new club if that account has no club%s", async (_, isNamed) => {
    const game = await start(iPhone(), (game) => {
      bindToOtherClub(game);
      delete game.standin.world.clubIdByUser[OTHER_USER];
      // Passes every request on to the simulated server and cuts only the reply about the
      // identity's owner down to its state. Replies that are not objects have no body to rewrite
      // and go through unchanged.
      game.backend.server = (request) => {
        const reply = game.standin.handle(request);
        if (isNamed || typeof reply !== "object" || !request.url.endsWith("userselfinfo.aspx"))
          return reply;
        const { state } = JSON.parse(String(reply.body));
        return { ...reply, body: JSON.stringify({ state }) };
      };
    });
    const before = g_game.net.zvuid;
    await expectBox(game, TR("no_team_message"));
    await reopen(game);
    const { zvuid } = g_game.net;
    expect(zvuid === OTHER_USER).toBe(isNamed);
    expect(g_game.mgr.bind_account.IsLink()).toBe(isNamed);

    // The choice must last: another start may neither repeat the question nor change the account.
    await game.reload("page");
    await arrive(game);
    expect([game.box(), g_game.net.zvuid]).toEqual([undefined, zvuid]);
    if (!isNamed) {
      await game.tap("gamescene_main1/btn_setting");
      await game.tap("gamesetting/btn_weixin");
      // A quick OK may have been meant for what lies behind the question.
      await expectBox(game, TR("no_team_message"));
      expect(game.box()?.content).toBe(TR("no_team_message"));
    }
    // Object keys are unique, so this also proves that the new club has a different user id from
    // the old one. In the unnamed case it shows that asking again in the settings has not created
    // a third club.
    expect(Object.keys(game.standin.world.clubIdByUser).sort()).toEqual([before, zvuid].sort());
  });

  // Neither owner is named in the replies, so the game cannot switch to an existing account.
  // Without some memory of earlier offers it would ask at each start.
  it("does not make the game offer a new club at every start, even if the user's Facebook identity belongs to another account too", async () => {
    const game = await start(iPhone({ SignInFacebook: facebook }), (game) => {
      const { world, now } = game.standin;
      Object.assign(owners({ world, now }), {
        "1 center-player": "70000001",
        "0 friend": "70000002",
      });
      game.backend.server = (request) => {
        const reply = game.standin.handle(request);
        if (typeof reply !== "object" || !request.url.endsWith("userselfinfo.aspx")) return reply;
        const { state } = JSON.parse(String(reply.body));
        return { ...reply, body: JSON.stringify({ state }) };
      };
    });
    // Accepts whatever the game offers and starts again, four times over. If the offers did not
    // stop, a box would still be open afterwards or the number of clubs would exceed three.
    for (let start = 0; start < 4; start++) {
      if (game.box()) await game.answer();
      await game.reload("page");
      await arrive(game);
    }
    expect(game.box()).toBeUndefined();
    expect(Object.keys(game.standin.world.clubIdByUser)).toHaveLength(3);
  });

  it("shows that account's password to the user if the device cannot store passwords", async () => {
    const host = iPhone();
    // The vault has to be gone before the game starts, so that the whole session runs without
    // stored passwords. The user therefore signs in by hand.
    host.page.vault = undefined;
    const game = await startGame({ host, stopAt: "Login" });
    bindToOtherClub(game);
    await game.until(() => game.isShown("login_zv/btn_ok"));
    await game.tap("login_zv/btn_ok");
    await game.answer();
    await arrive(game);
    await game.tap(`${SWITCH}/btn_ok`);
    // The last two lines of the message are the account and its password. They are read before the
    // box is answered, because the reload follows the answer.
    const [account, password] = game.box()?.content.split("\n").slice(-2) ?? [];
    await game.answer();
    expect(game.host.page.reloads).toBe(1);

    await game.reload("Login");
    await game.until(() => game.isShown("login_zv/btn_ok"));
    expect(game.control("login_zv/elb_account", TextInput).text).toBe(account);
    await game.type("login_zv/elb_password", password);
    await game.reachState();
    expect(g_game.net.zvuid).toBe(OTHER_USER);
  });

  it("leaves the user in his current account if saving the other account's password fails", async () => {
    const game = await start(iPhone(), bindToOtherClub);
    const { zvuid } = g_game.net;
    const { vault } = game.host.page;
    const save = vault?.save;
    // Reports the failure a little later rather than during the call, as a device would.
    if (vault) vault.save = (_key, _text, done) => later(() => done(false));
    await game.tap(`${SWITCH}/btn_ok`);
    await game.until(() => game.box());
    expect(game.box()?.content).toBe(TR("problem_switch_account"));
    expect(game.host.page.reloads).toBe(0);
    // The next start gets a working vault again, so that it shows which account the failed switch
    // has left behind.
    if (vault && save) vault.save = save;
    await game.reload("page");
    await arrive(game);
    expect(g_game.net.zvuid).toBe(zvuid);
  });
});

it("an account switch interrupted at any step leaves the user in one of his own clubs", async () => {
  const game = await start(iPhone(), bindToOtherClub);
  game.allowErrors(/./);
  const { zvuid } = g_game.net;
  const { vault } = game.host.page;
  const save = vault?.save;
  // Some faults strike before the question appears, so the tap depends on whether it is shown. The
  // long wait gives requests time to fail and be repeated.
  const confirm = async () => {
    if (game.isShown(`${SWITCH}/btn_ok`)) await game.tap(`${SWITCH}/btn_ok`);
    await game.wait(seconds(8));
  };
  // Removes all disturbances and starts afresh. Only such a start shows which account the device
  // has really kept.
  const comeBack = async () => {
    game.standin.faults.clear();
    if (vault && save) vault.save = save;
    await game.reload("page");
    await arrive(game);
  };

  // Tries three kinds of failure at four steps, twelve interruptions in all, in the same session,
  // so that anything left behind by one would disturb the next.
  for (const fault of ["timeout", "cut", { code: 7 }] as const) {
    for (const step of ["userbindparty", "userselfinfo", 41, "userzvsdkpw"]) {
      // The fault never wears off, so repeating the request cannot get past this step.
      game.standin.faults.add(step, fault, Number.POSITIVE_INFINITY);
      await game.reload("page");
      await arrive(game);
      await confirm();
      await comeBack();
      // The step and the fault are compared with themselves only so that a failed check names the
      // combination.
      expect([step, fault, g_game.net.zvuid]).toEqual([step, fault, zvuid]);
    }
  }
  // This vault never answers, so the switch hangs until the page is reloaded.
  if (vault && save) vault.save = () => {};
  await confirm();
  await comeBack();
  expect(g_game.net.zvuid).toBe(zvuid);

  // The vault saves the password, but the game ends before it learns that.
  if (vault && save) vault.save = (key, text) => save(key, text, () => {});
  await game.tap(`${SWITCH}/btn_ok`);
  await comeBack();
  expect(g_game.net.zvuid).toBe(zvuid);

  // Without any disturbance the switch goes through, which proves that the interruptions have not
  // blocked it for good. The last check shows that none of them created an extra club.
  await game.tap(`${SWITCH}/btn_ok`);
  await game.settle();
  await comeBack();
  expect(g_game.net.zvuid).toBe(OTHER_USER);
  expect(Object.keys(game.standin.world.clubIdByUser).sort()).toEqual([OTHER_USER, zvuid].sort());
});

describe("the code that moves a club to another device", () => {
  const page = (name: string) => `contact_device/${name}`;

  // Opens the window from the home screen and taps the numbered choices in turn. The same button
  // names serve several pages: 1 leads on to handing out a code, 2 to typing one in, and a second
  // number picks the other device's platform.
  async function openLinkWindow(game: TestGame, ...choices: number[]): Promise<void> {
    await game.tap("gamescene_main1/btn_setting");
    await game.tap("gamesetting/btn_link");
    for (const choice of choices) await game.tap(page(`btn_select_${choice}`));
  }

  it("works from an iPhone to an Android phone, even if the club is also connected to Facebook", async () => {
    const old = await start(iPhone({ SignInFacebook: facebook }));
    // Must be read before the second game starts, because g_game then refers to the Android
    // phone's game.
    const clubId = g_game.mgr_role_info.role_id;
    await openLinkWindow(old, 1, 2);
    const code = old.text(page("lb_connect_code"));
    expect(code).toMatch(/^\w{4}-\w{4}-\w{4}$/);

    // The second phone shares the first one's world, since the code exists only there. It still
    // begins with a club of its own.
    const game = await start(googlePhone(), ({ standin }) => {
      standin.world = old.standin.world;
    });
    expect(g_game.mgr_role_info.role_id).not.toBe(clubId);
    await openLinkWindow(game, 2);
    // Typed without dashes, in lower case and with two characters too many. The field has to
    // restore the form it was issued in, so "abcdefghjklmzz" would become "ABCD-EFGH-JKLM".
    await game.type(page("txt_code_input"), `${code.replaceAll("-", "").toLowerCase()}zz`);
    expect(game.control(page("txt_code_input"), TextInput).text).toBe(code);
    // The delay keeps the check of the code open for a second, and the tap does not wait for it,
    // so that the retries can be hurried in between.
    game.backend.line = { delayMs: () => seconds(1), passage: () => "passes" };
    await game.tap(page("btn_input_submit"), { settle: false });
    // The phone comes back online while the code is being checked.
    Retrier.hurryAll();
    await game.until(() => game.box());
    expect(game.box()?.content).toBe(TR("Setting_link_device_tips23"));
    const requests = sentTo(game, "/verifyrelationcode.aspx");
    // A single entry proves that hurrying has not sent the code twice.
    expect(requests.map(Object.keys)).toEqual([["pid", "ptoken", "ptype", "tokentype", "relcode"]]);

    game.backend.line = undefined;
    await game.settle();
    await reopen(game);
    expect(g_game.mgr_role_info.role_id).toBe(clubId);
    // The new phone's Google Play identity joins the two that the club already had, and none is
    // lost.
    expect(boundIdentities(game).sort()).toEqual(["0 friend", "1 center-player", "2 play-player"]);
    await openLinkWindow(game, 1, 1);
    expect(game.text(page("lb_message_title"))).toBe(TR("Setting_link_device_tips16"));
  });

  it("stays the same until it expires, and is not offered for a device of the same platform", async () => {
    const game = await start(iPhone());
    await openLinkWindow(game, 1, 1);
    expect(game.text(page("lb_message_desc"))).toContain("GameCenter");
    await game.tap(page("btn_message_ok"));
    await game.tap(page("btn_select_2"));
    const code = game.text(page("lb_connect_code"));
    // Leaving the page and opening it again must not replace a code that the user may already have
    // copied.
    await game.tap(page("btn_back"));
    await game.tap(page("btn_select_2"));
    expect(game.text(page("lb_connect_code"))).toBe(code);

    // One second beyond the two hours for which a code is valid. The open page has to notice this
    // without a tap.
    await game.skip(hours(2) + seconds(1));
    expect(game.text(page("lb_message_title"))).toBe(TR("Setting_link_device_tips13"));
    await game.tap(page("btn_message_ok"));
    game.standin.faults.add("createrelationcode", { code: 7 });
    await game.tap(page("btn_select_2"));
    await expectBox(game, `${TR("Setting_link_device_tips22")},7`);
    // The fault applied to one request only, so the second attempt gets through and brings a new
    // code.
    await game.tap(page("btn_select_2"));
    expect(game.text(page("lb_connect_code"))).not.toBe(code);
  });

  it("is sent to the server only when complete, and can be typed again if it is not valid", async () => {
    const game = await start(googlePhone());
    await openLinkWindow(game, 2);
    // Eleven characters instead of twelve, so submitting must send nothing.
    await game.type(page("txt_code_input"), "abcd-efgh-jkl");
    await game.tap(page("btn_input_submit"));
    expect(sentTo(game, "/verifyrelationcode.aspx")).toEqual([]);
    expect(game.isShown(page("spt_input_ok"))).toBe(false);

    await game.type(page("txt_code_input"), "abcd-efgh-jklm");
    expect(game.isShown(page("spt_input_ok"))).toBe(true);
    // The code is complete but was never issued. The user gets the same message as for an expired
    // code and lands on the first page, which has no way back.
    await game.tap(page("btn_input_submit"));
    expect(game.text(page("lb_message_title"))).toBe(TR("Setting_link_device_tips13"));
    await game.tap(page("btn_message_ok"));
    expect(game.isShown(page("lb_select_title"))).toBe(true);
    expect(game.isShown(page("btn_back"))).toBe(false);
  });
});

describe("the WeChat mini game", () => {
  const isAskingForAccount = (game: TestGame) => game.isShown("login_zv/btn_ok");

  async function openAs(user: WeixinUser): Promise<TestGame> {
    const game = await startGame({ host: weixinMiniGame("android", user), stopAt: "Login" });
    await game.wait(seconds(1));
    return game;
  }

  it("asks again if the user declines access to his WeChat data, and goes on to the sign-in once he allows it", async () => {
    // Undefined means that the user has not decided yet, whereas false in the next test means that
    // he has already declined.
    const user = new WeixinUser(undefined);
    const game = await openAs(user);
    user.tapButton?.(false);
    await game.until(() => game.box());
    // The button must not stay on the screen behind the question.
    expect(user.tapButton).toBeUndefined();
    expect(isAskingForAccount(game)).toBe(false);
    await game.answer("ok");
    await game.until(() => isAskingForAccount(game));
    expect(user.allows).toBe(true);
  });

  it("goes on to the sign-in even if the user declines access to his WeChat data again", async () => {
    const game = await openAs(new WeixinUser(false));
    await game.answer("cancel");
    await game.until(() => isAskingForAccount(game));
  });

  it("connects the account with WeChat's user data, and shows an error above the waiting mask if that fails", async () => {
    const game = await startGame({ host: weixinMiniGame(), stopAt: "page" });
    await enter(game);
    await game.wait(seconds(1));
    // The token joins the parts of WeChat's user data with "$$$", so their order matters to
    // whoever splits it.
    expect(sentTo(game, "/userbindparty.aspx")[0]).toMatchObject({
      pid: g_game.net.weixin_mini_login?.openid,
      ptoken: "sealed$$$iv$$$signed$$$raw",
      tokentype: 3,
    });

    // From here on the permission query fails at once. The error has to be answerable although
    // binding shows a waiting mask, and no mask may remain afterwards.
    game.host.globals.wx = { ...game.host.globals.wx, getSetting: ({ fail }) => fail?.() };
    g_game.mgr.bind_account.StartBind(true);
    await game.until(() => game.box()?.content === TR("problem_wechat_permission"));
    await game.answer();
    expect(game.masks()).toEqual([]);
  });

  it("removes WeChat's authorisation button at a restart, and ignores a late tap on it", async () => {
    const user = new WeixinUser(undefined);
    const game = await openAs(user);
    // Keeps the first button's handler, because the restart removes that button and the new run
    // creates another.
    const lateTap = user.tapButton;
    Application.Restart();
    expect(user.tapButton).toBeUndefined();
    await game.until(() => user.tapButton);
    // Consent given on the old button must not carry the new run past its own question.
    lateTap?.(true);
    await game.wait(seconds(1));
    expect(isAskingForAccount(game)).toBe(false);
  });
});
