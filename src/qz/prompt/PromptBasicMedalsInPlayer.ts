import { CanPlayerOneClickUpgrade } from "../data/medals/medalChecks";
import { EGameEvent } from "../QGameEvent";
import { Prompt } from "./Prompt";

/** Marks the medal tab of a player whose medals the one-click upgrade could raise. */
export class PromptBasicMedalsInPlayer extends Prompt {
  private _player_id?: string;

  Init(): void {
    this._Reg(EGameEvent.TeamPlayerUpgradeSuccess);
    this._UpdateVisible();
  }

  InitCheckVisible(playerId: string | undefined): void {
    this._player_id = playerId;
    this._UpdateVisible();
  }

  protected _CheckVisible(): boolean {
    return CanPlayerOneClickUpgrade(this._player_id);
  }
}
