/*
 * Checks the identity form and the limits that follow from a user's age: when a minor may play,
 * for how long and how much he may spend. Most tests place the user's club on the mainland before
 * the game signs in and set the clock to a chosen day and hour. Play time is tested by writing the
 * stored record of the day and reloading, since the game reads it again at its start. The last
 * group leaves the form aside and takes the age from the host platform's certification.
 */
import { describe, expect, it } from "vitest";
import { EnumCommandId } from "../../src/proto/msgCommandId";
import { ERechargeType } from "../../src/qz/QGameEnum";
import type { Certification } from "../../src/shell";
import { platformPurse } from "../../standin/services/payments";
import { orders } from "../../standin/shop/orders";
import { g_game, minutes, seconds, startGame, type TestGame, TR } from "../harness";
import { IDENTITY_FORM, identityNumber, stateIdentity } from "../harness/identities";
import { type FakeHost, kolpWeb, nativeShell, plainWeb } from "../hosts";
import { googlePhone, iPhone } from "../hosts/editions";
import * as stores from "../hosts/stores";
import { Till } from "../hosts/Till";
import { expectBox } from "../support/expectBox";

const MAINLAND = 170;
/**
 * Days of January 2026, the month that `january` uses.
 */
const SATURDAY = 17;
const MONDAY = 19;

/** The rules go by the device's time zone. */
const january = (day: number, hour: number, minute = 0) =>
  new Date(2026, 0, day, hour, minute).getTime();

/**
 * The game first stops at the page, because the country has to be changed before the client learns
 * about its club. The extra second gives the form time to open.
 */
async function startOnMainland(
  now: number,
  host: FakeHost = iPhone(),
  language: "CN" | "EN" = "CN",
) {
  const game = await startGame({ host, now, language, stopAt: "page" });
  game.standin.world.clubs[0].country = MAINLAND;
  await game.reachState();
  await game.wait(seconds(1));
  return game;
}

/**
 * The birth year is taken from 2026, the year of the test clock: an age of 17 gives 2009.
 */
async function startAged(age: number, now: number, host?: FakeHost): Promise<TestGame> {
  const game = await startOnMainland(now, host);
  await stateIdentity(game, identityNumber(2026 - age));
  // A system box is the end of play time and is left for the test to read. The other box only
  // confirms the identity and is closed here.
  if (!game.box()?.system) await game.answer();
  return game;
}

/**
 * Pretends that the user has already played `time` seconds on `day`. The record holds that day's
 * midnight in seconds, not milliseconds, and is kept under the role's id, so the role must be
 * known before this is called.
 */
async function comeBackHavingPlayed(game: TestGame, time: number, day = SATURDAY): Promise<void> {
  const record = { zero_time: january(day, 0) / 1000, time };
  game.backend.stored.set(`${g_game.mgr_role_info.role_id}online_time`, JSON.stringify(record));
  await game.reload();
}

describe("the identity form", () => {
  it("stays open until the identity is confirmed, and keeps the identity number out of logs and storage", async () => {
    const number = "11010519491231002X";
    const game = await startOnMainland(january(MONDAY, 9));
    // A valid number without a name, then a name with a number whose last character, a check
    // digit, is wrong.
    for (const [text, name, code] of [
      [number, "", 14703],
      ["110105194912310021", "李明", 14702],
    ] as const) {
      await stateIdentity(game, text, name);
      await expectBox(game, TR(`error_code_${code}`));
    }
    // Both mistakes must be caught on the device, without asking the server.
    expect(game.standin.commands).not.toContain(EnumCommandId.IdAuth);

    // A birth year that is still to come at the time of the test.
    await stateIdentity(game, identityNumber(2030));
    await expectBox(game, TR("error_code_14702"));
    // A tap outside must not close the form, or the next entry would have nowhere to go.
    await game.tapOutside();

    await stateIdentity(game, number);
    expect(game.box()?.content).toBe(TR("auth_success"));
    expect(game.openScreens()).not.toContain("UIRoleAuth");
    // Joins the whole log and everything stored, so the number may not turn up as part of a longer
    // text either.
    expect([...game.log, ...game.backend.stored.values()].join()).not.toContain(number);
    await game.reload();
    expect(game.isShown(IDENTITY_FORM)).toBe(false);
  });

  it("appears later if it cannot be loaded at first", async () => {
    const game = await startGame({ host: kolpWeb(), now: january(SATURDAY, 20), stopAt: "page" });
    game.backend.failDownloads("scene/messagebox_id.json");
    await game.reachState();
    await game.wait(seconds(40));
    // Zero failures left: from here on the download succeeds, and the form must appear without any
    // action by the user.
    game.backend.failDownloads("scene/messagebox_id.json", 0);
    await game.until(() => game.isShown(IDENTITY_FORM), seconds(20));
  });

  it.each<[string, () => FakeHost, "CN" | "EN"]>([
    ["on the plain web page", plainWeb, "CN"],
    ["on Google Play", googlePhone, "CN"],
    ["when the game is in English", iPhone, "EN"],
    [
      "in a build that leaves it out",
      () => nativeShell({ system: "ios", appStrings: { skip_realname: "1" } }),
      "CN",
    ],
  ])("is not shown %s", async (_, host, language) => {
    const game = await startOnMainland(january(MONDAY, 9), host(), language);
    expect(game.openScreens()).not.toContain("UIRoleAuth");
  });
});

describe("a minor's play time", () => {
  it("ends at once outside the allowed hours", async () => {
    const game = await startAged(17, january(MONDAY, 20, 30));
    expect(game.box()).toMatchObject({ system: true, content: TR("fxxk_indulge") });
    await game.answer();
    // Answering the box reloads the page instead of letting the game go on.
    expect(game.host.page.reloads).toBe(1);
  });

  it("ends when the allowed hour is over", async () => {
    // Starts a minute before nine. After 45 seconds the hour isn't over and no box may show, but
    // one must come within the next 25.
    const game = await startAged(17, january(SATURDAY, 20, 59));
    await game.wait(seconds(45));
    expect(game.box()).toBeUndefined();
    await game.until(() => game.box(), seconds(25));
    expect(game.box()?.content).toBe(TR("fxxk_indulge"));
  });

  it("leads to a warning after half an hour, and ends after 90 minutes in one day", async () => {
    const game = await startAged(17, january(SATURDAY, 20));
    // 1790 seconds and 10 more make 1800, which is half an hour. The following 10 seconds check
    // that the warning isn't repeated.
    await comeBackHavingPlayed(game, 1790);
    await game.skip(seconds(10));
    await expectBox(game, TR("auth_time_warn1", 30, 90));
    await game.skip(seconds(10));
    expect(game.box()).toBeUndefined();

    // Nearly 90 minutes, but on the day before, so they must not count today.
    await comeBackHavingPlayed(game, 5390, SATURDAY - 1);
    await game.skip(seconds(10));
    expect(game.box()).toBeUndefined();

    // The same time played today: 5390 + 10 = 5400 seconds, exactly 90 minutes.
    await comeBackHavingPlayed(game, 5390);
    await game.skip(seconds(10));
    expect(game.box()).toMatchObject({ system: true, content: TR("auth_time_warn2", 90) });
  });
});

it.each([
  ["the App Store", () => stores.appStore(new Till())],
  ["the host platform", () => kolpWeb()],
])("a minor at %s cannot exceed his spending limits, even after a restart", async (_, host) => {
  const game = await startAged(15, january(SATURDAY, 20), host());
  // Coins in plenty, so that a refusal can only come from the limits and not from an empty purse.
  platformPurse(game.standin.at()).coins = 1_000_000;
  const comeBack = async () => {
    const { club } = game.standin.at();
    // The game ends before the last purchase's mail has come.
    const mail = club.mails[club.mails.length - 1];
    // Unread and announced again after the reload, the mail arrives as if it had been on its way
    // when the game ended.
    mail.IsRead = 0;
    await game.reload();
    club.newMailIds.push(mail.Id);
    await game.skip(minutes(1));
    await game.answer();
    // The form may come up again after the restart. The year 2011 keeps the user at the age of 15.
    if (game.isShown(IDENTITY_FORM)) {
      await stateIdentity(game, identityNumber(2011));
      await game.answer();
    }
  };
  // Tries to buy the diamond pack with this price and tells whether it went through. A box with
  // two buttons is a question and is agreed to first; the next box holds the outcome.
  const buy = async (price: number) => {
    const packs = g_game.mgr_recharge.GetProductsArrayByType(ERechargeType.Diamond);
    g_game.mgr_recharge.SendBuyProduct(packs.find(({ log_usd }) => log_usd === price));
    const isAsked = () => game.box()?.buttons.length === 2;
    await game.until(() => game.box(), minutes(2));
    if (isAsked()) {
      await game.answer();
      await game.until(() => game.box(), minutes(2));
    }
    const isRefused = game.box()?.content === TR("error_code_4207");
    await game.answer();
    return !isRefused;
  };
  // This price is too high even as the first purchase. Five packs of 499 make 2495 and are
  // allowed, a sixth would make 2994 and is refused, yet 99 more, 2594 in all, still fits.
  expect(await buy(1599)).toBe(false);
  for (let count = 0; count < 5; count++) expect(await buy(499)).toBe(true);
  expect(await buy(499)).toBe(false);
  await comeBack();
  expect(await buy(499)).toBe(false);
  expect(await buy(99)).toBe(true);
  // Five packs of 499 and one of 99: refused attempts leave no order behind.
  expect(orders(game.standin.at())).toHaveLength(6);
});

describe("the host platform's certification", () => {
  const open = (certification: Certification, now: number) =>
    startGame({ host: kolpWeb({ certification }), now, stopAt: "Login" });

  // Nine o'clock itself is already too late for a minor. An unknown age group is treated like a
  // minor's, so eight o'clock on a Monday is refused.
  it.each([
    ["lets an adult play on a Monday morning", "adult", january(MONDAY, 9), true],
    ["lets a minor play on a Saturday at 8 p.m.", "young", january(SATURDAY, 20), true],
    ["keeps a minor out on a Saturday at 9 p.m.", "young", january(SATURDAY, 21), false],
    [
      "keeps a user of unknown age out on a Monday at 8 p.m.",
      "unheard of",
      january(MONDAY, 20),
      false,
    ],
  ])("%s", async (_, age_group, now, mayPlay) => {
    const game = await open({ is_succeed: true, age_group }, now);
    // Waits for whichever comes first, as a user who may play gets the form and no box.
    await game.until(() => game.box() || game.isShown(IDENTITY_FORM));
    expect(game.box()?.content).toBe(mayPlay ? undefined : TR("fxxk_indulge"));
  });

  it("opens before the sign-in if the user is not certified yet", async () => {
    // An age group without `is_succeed` does not count as certified.
    const game = await open({ age_group: "adult" }, january(MONDAY, 9));
    await game.reachState();
    expect(game.host.callsOf("certify")).toHaveLength(1);
  });

  it("offers a retry while the platform's service is missing", async () => {
    const game = await startGame({ host: kolpWeb(), stopAt: "Launch" });
    const { globals } = game.host;
    const service = globals.GameSdk;
    // Removed while the game is still launching, before it looks for the service.
    globals.GameSdk = undefined;
    await game.until(() => game.box());
    expect(game.box()?.content).toBe(TR("auth_unavailable"));
    // Has to be back before the box is answered, since the answer starts the next try.
    globals.GameSdk = service;
    await game.answer();
    await game.reachState();
  });
});
