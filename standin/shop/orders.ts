import { allRows, parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { EBonusType, ENewsType, ERechargeType } from "../../src/qz/QGameEnum";
import { PERCENT } from "../../src/utils/numbers";
import type { CZdbRecharge } from "../../src/zdb/rows";
import { type Due, refuse, SERVER_FAILURE } from "../feature";
import { identityOf } from "../world/identity";
import { mailOf, sendMail } from "../world/mail";
import { grant } from "../world/rewards";
import { type ClubMoment, clubOf, type Moment, newId, worldState } from "../world/state";
import { hasBought, OFFERS, offers } from "./offers";

export interface Order {
  /** The game server's id. */
  id: string;
  clubId: string;
  storeId: string;
  /** The candidate chosen from a gift bag. */
  choice: number;
  /** The platform centre's id, once it has the order too. */
  platformId?: string;
  /** The digest of the store's receipt, on the channels that have one. */
  receipt?: string;
  /** When the game server hears of the payment. Unset until the order is paid. */
  heardAt?: number;
  /** Whether the game server has heard of the payment, and has granted the goods. */
  isPaid: boolean;
  paidAt?: number;
}

const FIRST_PURCHASE_BONUS = 100;
/** How much later than the payment services the game server hears of a payment, in seconds. */
const PAYMENT_DELAY = 2;
const KINDS_ON_SALE = [ERechargeType.Gold, ERechargeType.Diamond, ERechargeType.SUPPORTER];

export const orders = worldState("orders", (): Order[] => []);

export function productOf(storeId: string): CZdbRecharge {
  const row = allRows.recharge.find(({ ProductID }) => ProductID === storeId);
  return row ?? refuse(SERVER_FAILURE, "no such product");
}

/** What a product gives this club now; the bonus is in percent. */
export function termsOf(at: ClubMoment, row: CZdbRecharge) {
  const bought = ownOrders(at).filter((it) => it.isPaid && it.storeId === row.ProductID).length;
  const isGold = row.RechargeType === ERechargeType.Gold;
  const usualBonus = isGold ? row.MoneyGiving : row.DiamondGiving;
  return {
    bought,
    basic: isGold ? row.MoneyBasic : row.DiamondBasic,
    bonus: bought < row.GiveTimes ? FIRST_PURCHASE_BONUS : usualBonus,
  };
}

function isOnSale(at: ClubMoment, kind: ERechargeType, choice: number): boolean {
  const offer = OFFERS[kind];
  if (!offer) return KINDS_ON_SALE.includes(kind);
  return !hasBought(at, kind) && (offer.accepts?.(at, choice) ?? true);
}

export function placeOrder(at: ClubMoment, storeId: string, choice: number): Order {
  if (!isOnSale(at, productOf(storeId).RechargeType, choice)) refuse(SERVER_FAILURE, "not on sale");
  const order = { id: newId(at.world), clubId: at.club.id, storeId, choice, isPaid: false };
  orders(at).push(order);
  return order;
}

export function orderAtPlatform(at: Moment, platformId: unknown): Order {
  const order = orders(at).find((it) => it.platformId && it.platformId === platformId);
  return order ?? refuse(SERVER_FAILURE, "no such order");
}

/** Takes a payment for an order. It may be reported several times: only the first counts. */
export function settle(at: Moment, order: Order): void {
  order.heardAt ??= at.now + PAYMENT_DELAY;
}

export function duePayments(at: Moment): Due[] {
  return orders(at).flatMap((order) =>
    order.isPaid || order.heardAt === undefined
      ? []
      : { time: order.heardAt, happen: (then) => complete(then, order) },
  );
}

/** Grants the goods and sends the mail. */
function complete(moment: Moment, order: Order): void {
  const at = { ...moment, club: clubOf(moment.world, order.clubId) };
  const numbers = deliver(at, productOf(order.storeId), order.choice);
  order.isPaid = true;
  order.paidAt = at.now;
  sendMail(at, mailOf(ENewsType.RechargeSucceed, { numbers, texts: [order.storeId] }));
}

/** Returns the numbers that the mail carries. */
function deliver(at: ClubMoment, row: CZdbRecharge, choice: number): number[] {
  const offer = OFFERS[row.RechargeType as ERechargeType];
  if (offer) {
    offers(at).bought.push(row.RechargeType);
    return offer.deliver(at, choice);
  }
  if (row.RechargeType === ERechargeType.SUPPORTER) {
    grant(at, EBonusType.Supporter, row.Para1);
    return [at.club.supporterUntil, row.Para1];
  }
  const { basic, bonus } = termsOf(at, row);
  const amount = basic + Math.floor((basic * bonus) / 100);
  const [gold, diamonds] = row.RechargeType === ERechargeType.Gold ? [amount, 0] : [0, amount];
  grant(at, EBonusType.Gold, gold);
  grant(at, EBonusType.Diamond, diamonds);
  shareWithInviter(at, row, diamonds);
  return [gold, diamonds];
}

function shareWithInviter(at: ClubMoment, row: CZdbRecharge, diamonds: number): void {
  const { world, club, now } = at;
  const { inviterId } = identityOf(at);
  const rate = parameterValue(ZParameterIndex.TLP_FRIEND_INVITE_BONUS_RATE);
  const share = Math.floor((diamonds * rate) / PERCENT);
  if (!inviterId || share === 0) return;
  const numbers = [row.ID, now, share, club.logo];
  const mail = mailOf(ENewsType.InvitionBonus, { numbers, texts: [club.name], ids: [club.id] });
  sendMail({ ...at, club: clubOf(world, inviterId) }, { ...mail, IsCanExecute: 1 });
}

export function ownOrders(at: ClubMoment): Order[] {
  return orders(at).filter(({ clubId }) => clubId === at.club.id);
}
