/*
 * Types the arguments of currency updates and of the recharge window.
 */
import type { ERechargeType } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

/**
 * With 500 and 300, a listener sees 200 spent.
 */
type AmountChange = [oldAmount: number, newAmount: number];

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.GoldUpdate]: AmountChange;
    [EGameEvent.DiamondUpdate]: AmountChange;
    [EGameEvent.SkillMoneyUpdate]: AmountChange;
    /**
     * One argument, itself an array of exactly one kind.
     */
    [EGameEvent.RechargeOpen]: [kinds: [kind: ERechargeType]];
  }
}
