import { ECurrencyType } from "../../src/qz/QGameEnum";
import { refuse } from "../feature";
import { addMaterial, materials } from "../world/materials";
import type { ClubMoment } from "../world/state";
import { MedalError } from "./errors";

/** No two items of a price are of one kind. */
export type Price = [type: ECurrencyType, amount: number, material?: number][];

type Balance = "gold" | "diamonds" | "skillMoney";

const PURSES = new Map<ECurrencyType, { balance: Balance; error: MedalError }>([
  [ECurrencyType.MONEY, { balance: "gold", error: MedalError.LacksGold }],
  [ECurrencyType.DIAMOND, { balance: "diamonds", error: MedalError.LacksDiamonds }],
  [ECurrencyType.SKILL_MONEY, { balance: "skillMoney", error: MedalError.LacksSkillMoney }],
]);

/** Why the club cannot pay; undefined when it can. */
export function shortage(at: ClubMoment, price: Price): MedalError | undefined {
  for (const [type, amount, material = 0] of price) {
    const purse = PURSES.get(type);
    const owned = purse ? at.club[purse.balance] : (materials(at)[material] ?? 0);
    if (owned < amount) return purse?.error ?? MedalError.LacksMaterial;
  }
  return undefined;
}

/** Takes the whole price, or refuses and takes nothing. */
export function pay(at: ClubMoment, price: Price): void {
  const error = shortage(at, price);
  if (error) refuse(error);
  for (const [type, amount, material] of price) {
    const purse = PURSES.get(type);
    if (purse) at.club[purse.balance] -= amount;
    else if (material) addMaterial(at, material, -amount);
  }
}
