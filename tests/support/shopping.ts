import { Scene } from "../../src/engine";
import { yuan2kolpCoin } from "../../src/qz/purchase/money";
import { ERechargeType } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { GAME_PATH } from "../../standin";
import { platformPurse } from "../../standin/services/payments";
import { orderAtPlatform, settle } from "../../standin/shop/orders";
import type { ClubMoment } from "../../standin/world/state";
import { type GameOptions, g_game, seconds, startGame, type TestGame, TR } from "../harness";
import { IDENTITY_FORM, passAsAdult } from "../harness/identities";
import { frontBox } from "../harness/shown";
import type { FakeHost } from "../hosts";
import { Till } from "../hosts/Till";

/** The first purchase of the smallest pack, which is doubled. */
export const PACK_DIAMONDS = 120;
export const PACK = "recharge/box_item1";

export interface Shopping {
  game: TestGame;
  till: Till;
  /** What has come since the start: diamonds by the server's and the client's count, and mails. */
  granted(): { server: number; client: number; mails: number };
}

export const NOTHING = { server: 0, client: 0, mails: 0 };
export const ONE_PACK = { server: PACK_DIAMONDS, client: PACK_DIAMONDS, mails: 1 };

/** Has the store report the payments of a club to the stand-in. */
export function connectTill(till: Till, at: () => ClubMoment): void {
  till.onOrderPaid = (orderId) => settle(at(), orderAtPlatform(at(), orderId));
  till.onTopUp = (yuan, delay) => {
    const coins = yuan * yuan2kolpCoin;
    platformPurse(at()).coming.push({ time: at().now + delay, coins });
  };
}

/** Signs in on a host whose store reports to the stand-in, and opens the diamond shop. */
export async function goShopping(
  host: (till: Till) => FakeHost,
  options: GameOptions = {},
): Promise<Shopping> {
  const till = new Till();
  const game = await startGame({ ...options, host: host(till), stopAt: "page" });
  await enter(game);
  const at = () => game.standin.at();
  connectTill(till, at);
  const { diamonds, mails } = at().club;
  const mailCount = mails.length;
  await openShop(game);
  const granted = () => ({
    server: at().club.diamonds - diamonds,
    client: g_game.mgr_currency.diamond - diamonds,
    mails: at().club.mails.length - mailCount,
  });
  return { game, till, granted };
}

/**
 * Enters the game. In the mini games and quick games, the sign-in always ends at the opening
 * notice. So the notice is closed there, and the game entered on the stand-in, as the login screen
 * would do.
 */
export async function enter(game: TestGame): Promise<void> {
  const { wx, qg } = game.host.globals;
  if (wx || qg) {
    await game.reachState("Login");
    await game.until(() => game.box() || game.isShown("login_zv/btn_ok"));
    if (!game.box()) await game.tap("login_zv/btn_ok");
    await game.until(() => game.box()?.content.includes(TR("Server_start_notice").split("{0}")[0]));
    const notice = frontBox();
    if (notice instanceof Scene) notice.close();
    g_game.net.server_list = [{ id: 1, name: "1", http_url: GAME_PATH }];
    g_game.EnterGame(1);
  }
  await game.reachState("Main");
  if (game.isShown(IDENTITY_FORM)) await passAsAdult(game);
}

export async function openShop(game: TestGame, kind = ERechargeType.Diamond): Promise<void> {
  g_game.message.Send(EGameEvent.RechargeOpen, [kind]);
  await game.settle();
}

/** Taps a product, and waits for as long as its mail can take. */
export async function buy(game: TestGame, box = PACK): Promise<void> {
  await game.tap(`${box}/img_bg`);
  await awaitMail(game);
}

export async function awaitMail(game: TestGame): Promise<void> {
  await game.skip(seconds(20));
  await game.wait(seconds(1));
}
