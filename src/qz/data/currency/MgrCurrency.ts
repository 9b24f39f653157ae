import { g_game } from "../../../game/globals";
import { EGameEvent } from "../../QGameEvent";

/** A balance as a reply carries it: 64-bit amounts come as decimal text. */
type Amount = number | string;

/** The club's balances. Each change is announced with the old and the new amount. */
export class MgrCurrency {
  private _gold = 0;
  private _diamond = 0;
  private _skill_money = 0;

  get gold(): number {
    return this._gold;
  }

  get diamond(): number {
    return this._diamond;
  }

  get skill_money(): number {
    return this._skill_money;
  }

  set skill_money(amount: number) {
    const old = this._skill_money;
    this._skill_money = amount;
    if (amount !== old) g_game.message.Send(EGameEvent.SkillMoneyUpdate, old, amount);
  }

  InitFromMessage(gold: Amount, diamond: Amount): void {
    const { gold: oldGold, diamond: oldDiamond } = this;
    const [newGold, newDiamond] = [Number(gold), Number(diamond)];
    this._gold = newGold;
    this._diamond = newDiamond;
    if (newGold !== oldGold) g_game.message.Send(EGameEvent.GoldUpdate, oldGold, newGold);
    if (newDiamond !== oldDiamond) {
      g_game.message.Send(EGameEvent.DiamondUpdate, oldDiamond, newDiamond);
    }
  }

  /** Sets the balances that are given and keeps the others. */
  UpdateCurrency(gold?: Amount, diamond?: Amount, skillMoney?: Amount): void {
    this.InitFromMessage(gold ?? this._gold, diamond ?? this._diamond);
    this.skill_money = Number(skillMoney ?? this._skill_money);
  }

  /** Sends the next heartbeat early, as its reply brings the current gold and diamonds. */
  SendGetCurrency(): void {
    g_game.net.ReqHeartJump();
  }
}
