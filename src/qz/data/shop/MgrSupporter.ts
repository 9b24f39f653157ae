import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CSupporterSettingsResp } from "../../../proto/msgprotoclass_qz";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import { SupporterSettingsType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";

/** The club's supporter membership, a paid status that runs until a set time. */
export class MgrSupporter {
  private _end_time = 0;

  InitFromMessage(endTime: number): void {
    this.UpdateEndTime(endTime);
  }

  UpdateEndTime(endTime: number): void {
    this._end_time = endTime;
  }

  /** Extends the membership by a gift of days. For replies that don't contain the new end. */
  AddDays(days: number): void {
    const from = Math.max(this._end_time, g_game.GetServerTime());
    this.UpdateEndTime(from + days * DNumberOfSecondsPerDay);
  }

  GetEndTime(): number {
    return this._end_time;
  }

  /** Whether the membership is active at `time`, by default now. */
  IsSupporter(time = g_game.GetServerTime()): boolean {
    return this._end_time > time;
  }

  HandleBuySupporterSucceed(endTime: number): void {
    this.UpdateEndTime(endTime);
    g_game.message.Send(EGameEvent.ACTIVITY_REFRESH);
  }

  IsSameNumber(number: number): boolean {
    return g_game.mgr_roster.GetAllPlayerList().some((player) => player.playerNumber === number);
  }

  /** `done` is called only after a success. */
  SendChangeNumber(number: number, playerId: string, done?: () => void): void {
    const request = { Type: SupporterSettingsType.JerseyNumber, Value: number, PlayerId: playerId };
    g_game.net.SendHttpEx(EnumCommandId.SupporterSettings, request, (reply) => {
      this._OnSettings(reply);
      done?.();
    });
  }

  private _OnSettings({ Type, Value, PlayerId }: S2CSupporterSettingsResp): void {
    if (Type === SupporterSettingsType.JerseyNumber) {
      g_game.mgr_roster.FindPlayerData(PlayerId)?.SetNumber(Value);
      g_game.message.Send(EGameEvent.TeamPlayerUpgradeSuccess);
    } else if (!(Type in SupporterSettingsType)) console.error("错误的类型");
  }
}
