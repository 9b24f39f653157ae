import { expect, it } from "vitest";
import { EChannel } from "../../src/game/GameEnum";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Fault, Target } from "../../standin/Faults";
import { platformPurse } from "../../standin/services/payments";
import { minutes, type TestGame } from "../harness";
import { type FakeHost, later } from "../hosts";
import * as stores from "../hosts/stores";
import type { Outcome, Till } from "../hosts/Till";
import { awaitMail, enter, goShopping, openShop, PACK } from "../support/shopping";

const FAULTS: Fault[] = ["timeout", "cut", { code: 7 }];
const SHEET_ENDINGS: Outcome[] = ["pay", "cancel", "leave", "vanish", "garble"];
const STEPS_BEFORE_CLAIM = [Command.Recharge, "/createorder.aspx", Command.ClientOrderNotice];
const OUTAGE = Number.POSITIVE_INFINITY;

const weixinByCode = (till: Till) => {
  const host = stores.weixinWithMidas(till);
  host.globals.yolt_force_channel = EChannel.WeiXin_MiniGame;
  return host;
};

async function restart(game: TestGame): Promise<void> {
  await game.reload("page");
  await enter(game);
}

/** Long enough for what is pending to be claimed, and for its mail. */
async function playOn(game: TestGame): Promise<void> {
  for (let turn = 0; turn < 4; turn++) {
    await awaitMail(game);
    while (game.box()) await game.answer();
  }
}

it.each<[string, (till: Till) => FakeHost, claim: Target]>([
  ["the App Store", stores.appStore, "/iosRechargeOrderByDic.aspx"],
  ["the App Store on an older shell", stores.olderAppStore, "/iosRechargeOrderByDic.aspx"],
  ["Google Play", stores.googlePlay, "/ggrechargeorder.aspx"],
  ["Huawei", stores.huawei, "/huawei_client_notify.aspx"],
  ["YingYongBao", stores.yingYongBao, "/virual_coin_pay.aspx"],
  ["the WeChat mini game", weixinByCode, "/weixin_virpay.aspx"],
])("%s grants each payment once, whatever goes wrong", { timeout: minutes(3) }, async (...row) => {
  const [, store, claim] = row;
  const { game, till, granted } = await goShopping(store, { allowErrors: [/./] });
  const purse = platformPurse(game.standin.at());
  purse.coins = 0;

  /** Taps a product while something is wrong, and then plays on as if nothing had happened. */
  async function attempt(mishap: unknown, isRestarted = true): Promise<void> {
    await openShop(game);
    await game.tap(`${PACK}/img_bg`);
    await awaitMail(game);
    game.standin.faults.clear();
    till.outcome = "pay";
    if (isRestarted) await restart(game);
    else await game.wait(minutes(1));
    await playOn(game);
    const { server, client, mails } = granted();
    const outcome = { mails, owned: till.owned, coins: purse.coins, masks: game.masks() };
    const expected = { mails: till.charges, owned: [], coins: 0, masks: [] };
    expect({ mishap, ...outcome }).toEqual({ mishap, ...expected });
    expect(client).toBe(server);
  }

  for (const outcome of SHEET_ENDINGS) {
    till.outcome = outcome;
    await attempt(outcome);
  }
  // Nobody knows whether the last sheet was paid, and the service's answer cannot be read.
  game.standin.faults.add(claim, "cut", OUTAGE);
  await attempt("two doubts");
  for (const fault of FAULTS) {
    for (const step of STEPS_BEFORE_CLAIM) {
      game.standin.faults.add(step, fault, OUTAGE);
      await attempt([step, fault]);
    }
    till.deliver = (ending) => {
      game.standin.faults.add(claim, fault, OUTAGE);
      later(ending);
    };
    await attempt([claim, fault]);
    await attempt([claim, fault, "without a restart"], false);
    till.deliver = later;
  }
  expect(till.charges).toBeGreaterThanOrEqual(2 + 2 * FAULTS.length);
});
