import { Application } from "../../../game/Application";
import { g_game, type TextArgument, TR } from "../../../game/globals";
import { QGameChannel } from "../../QGameChannel";

export const ADULT_AGE = 18;

/** Friday, Saturday and Sunday, as `Date` numbers them. */
const MINORS_DAYS = [5, 6, 0];
const MINORS_HOUR = 20;

/** Limits minors to certain hours, and closes the game for those who may not play now. */
export class CRealNameSystem {
  /** The server's time, to be read in the device's time zone. */
  protected _Now(): Date {
    return new Date(g_game.GetServerTime() * 1000);
  }

  protected _JudgeAge(age: number): boolean {
    const now = this._Now();
    return (
      age >= ADULT_AGE || (MINORS_DAYS.includes(now.getDay()) && now.getHours() === MINORS_HOUR)
    );
  }

  protected _ExitGame(key: string, ...args: TextArgument[]): void {
    Application.MessageBoxSystemOk("", TR(key, ...args), undefined, QGameChannel.SmartExitApp);
  }
}
