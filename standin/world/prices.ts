import { ECurrencyType, EEarningAndExpend } from "../../src/qz/QGameEnum";
import { refuse } from "../feature";
import { bookGold } from "./ledger";
import { addMaterial, materials } from "./materials";
import type { ClubMoment } from "./state";

/**
 * A price has at most one item of each type. `detail` is a material's id, or gold's ledger type.
 */
export type Price = [type: ECurrencyType, amount: number, detail?: number][];

export const TOO_LITTLE_GOLD = 10101;
const TOO_FEW_DIAMONDS = 5501;

const BALANCES = new Map<ECurrencyType, "gold" | "diamonds" | "skillMoney">([
  [ECurrencyType.MONEY, "gold"],
  [ECurrencyType.DIAMOND, "diamonds"],
  [ECurrencyType.SKILL_MONEY, "skillMoney"],
]);

export const inGold = (amount: number, bookedAs?: EEarningAndExpend): Price => [
  [ECurrencyType.MONEY, amount, bookedAs],
];
export const inDiamonds = (amount: number): Price => [[ECurrencyType.DIAMOND, amount]];

export function canAfford(at: ClubMoment, price: Price): boolean {
  return !firstLacking(at, price);
}

/** Takes the whole price, or takes nothing and refuses. The code may depend on what is lacking. */
export function charge(
  at: ClubMoment,
  price: Price,
  failure: number | ((lacking: ECurrencyType) => number) = TOO_FEW_DIAMONDS,
): void {
  const lacking = firstLacking(at, price);
  if (lacking) refuse(typeof failure === "number" ? failure : failure(lacking[0]));
  for (const [type, amount, detail] of price) {
    const balance = BALANCES.get(type);
    if (balance === "gold") bookGold(at, detail || EEarningAndExpend.OtherExpend, -amount);
    else if (balance) at.club[balance] -= amount;
    else if (detail) addMaterial(at, detail, -amount);
  }
}

function firstLacking(at: ClubMoment, price: Price) {
  return price.find(([type, amount, material = 0]) => {
    const balance = BALANCES.get(type);
    return (balance ? at.club[balance] : (materials(at)[material] ?? 0)) < amount;
  });
}
