import { ECurrencyType } from "../../src/qz/QGameEnum";
import { refuse } from "../feature";
import { addMaterial, materials } from "./materials";
import type { ClubMoment } from "./state";

/** No two items of a price are of one kind. */
export type Price = [type: ECurrencyType, amount: number, material?: number][];

const TOO_FEW_DIAMONDS = 5501;

const BALANCES = new Map<ECurrencyType, "gold" | "diamonds" | "skillMoney">([
  [ECurrencyType.MONEY, "gold"],
  [ECurrencyType.DIAMOND, "diamonds"],
  [ECurrencyType.SKILL_MONEY, "skillMoney"],
]);

export const inGold = (amount: number): Price => [[ECurrencyType.MONEY, amount]];
export const inDiamonds = (amount: number): Price => [[ECurrencyType.DIAMOND, amount]];

export function canAfford(at: ClubMoment, price: Price): boolean {
  return !firstLacking(at, price);
}

/** Takes the whole price, or takes nothing and refuses with a code, which may follow the lack. */
export function charge(
  at: ClubMoment,
  price: Price,
  failure: number | ((lacking: ECurrencyType) => number) = TOO_FEW_DIAMONDS,
): void {
  const lacking = firstLacking(at, price);
  if (lacking) refuse(typeof failure === "number" ? failure : failure(lacking[0]));
  for (const [type, amount, material] of price) {
    const balance = BALANCES.get(type);
    if (balance) at.club[balance] -= amount;
    else if (material) addMaterial(at, material, -amount);
  }
}

function firstLacking(at: ClubMoment, price: Price) {
  return price.find(([type, amount, material = 0]) => {
    const balance = BALANCES.get(type);
    return (balance ? at.club[balance] : (materials(at)[material] ?? 0)) < amount;
  });
}
