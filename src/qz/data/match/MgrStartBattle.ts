import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { VideoUnit } from "../../../proto/msgprotoclass_qz";
import { EMatchVideoPlayType } from "../../QGameEnum";

/** The server's answer while it is still writing a record. */
export const RECORD_NOT_READY = 30102;

/** Each try requests the record's path and, if the record is ready, downloads it. */
const MOST_TRIES = 10;
const RETRY_MS = 1000;

/** Finds a match's record and starts the replay engine on it. */
export class MgrStartBattle {
  private _mask?: number;
  private _battle_index = 0;

  /** A live match is joined at the present moment; any other plays from its start. */
  PlayMatch(matchId: string, isLive = false, playType = EMatchVideoPlayType.NormalMatch): void {
    this.CloseWaittingMask();
    this._mask = g_game.waitting_mask.OpenMask("PlayMatch");
    this._battle_index = 0;
    this.SendGetMatchPath(matchId, isLive, playType);
    // Loads the screen's files at the same time as the record.
    g_game.ui.FindUI("UIMatch")?.Preload();
  }

  CloseWaittingMask(): void {
    g_game.waitting_mask.CloseMask(this._mask);
    this._mask = undefined;
  }

  SendGetMatchPath(matchId: string, isLive: boolean, playType: EMatchVideoPlayType): void {
    if (++this._battle_index > MOST_TRIES) {
      Application.MessageTip(TR("problem_match_timeout"));
      this.CloseWaittingMask();
      return;
    }
    g_game.net.SendHttpEx(
      EnumCommandId.H5GetBattlePath,
      { MatchId: matchId },
      (response) => this._OnMatchPath(response.VideoUnit, isLive, playType),
      (code, response) => {
        if (code === RECORD_NOT_READY) {
          this.TryAgain(matchId, isLive, playType);
          return;
        }
        g_game.net.DefaultErrorFun(response);
        this.CloseWaittingMask();
      },
    );
  }

  /** Starts over from the path request after a moment. */
  TryAgain(matchId: string, isLive: boolean, playType: EMatchVideoPlayType): void {
    g_game.timer.Once(RETRY_MS, this, this.SendGetMatchPath, [matchId, isLive, playType]);
  }

  private _OnMatchPath(unit: VideoUnit, isLive: boolean, playType: EMatchVideoPlayType): void {
    if (unit.Version !== g_game.GetParamVal(EParameter.MatchRecordVersion)) {
      this.CloseWaittingMask();
      Application.MessageBoxOk("", TR("match_need_update"));
      return;
    }
    g_game.mgr_match_replay.Load(unit.Path, unit.MatchId, isLive, playType);
  }
}
