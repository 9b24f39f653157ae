/*
 * Takes the game from the login reply to the main state. The steps run one after the other: server
 * time, server-kept storage, tables, data managers, and then the screens. Each step starts the
 * next from its callback, and the loading bar moves along fixed sections. A failed login or failed
 * tables end in a message box that leads back to the login.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import type { State } from "../../game/manager/StateManager";
import { renewPageOr } from "../../game/newVersion";
import { untilRestart } from "../../game/untilRestart";
import { EStateCode } from "../../net/gameReply";
import type { S2CUserLoginResp } from "../../proto/msgprotoclass_qz";
import { shell } from "../../shell";
import { EGameState } from "../QGameEnum";
import { CStorageWithQZ } from "../settings/CStorageWithQZ";
import { loadServerStorage } from "../settings/ServerStorageSaver";
import { GAME_SCREENS, HOME_SCREENS } from "./gameScreens";
import { fillDataManagers, finishEntering } from "./loginSteps";
import { preloadScreens, registerScreens } from "./preloadScreens";
import { QGameState } from "./QGameState";

/** Places on the loading bar. */
const PROGRESS = {
  LoginGameEnd: 0.05,
  LoadZdbStart: 0.06,
  LoadZdbEnd: 0.5,
  LoadMainUiStart: 0.51,
  LoadMainUiEnd: 1,
};

/** Turns the game server's login reply into a running game. */
export class QGameStateEnter extends QGameState {
  readonly id = EGameState.Enter;

  override OnEnter(_previous: State | undefined, reply?: S2CUserLoginResp, error?: string): void {
    this.ShowProgress(PROGRESS.LoginGameEnd);
    // A missing reply also lands here. The log then shows `error`, and the code in the message
    // stays empty.
    if (reply?.State.Code !== EStateCode.Success) {
      console.error(`The game login failed:\n${reply ? reply.State.Msg : error}`);
      offerRelogin(`${TR("Reconnect_failed")}\n(code:${reply?.State.Code ?? ""})`);
      return;
    }
    g_game.SetServerTime(reply.NowTimeStamp);
    this._LoadServerKeptStorage(() => this._LoadTables(reply));
    // Does not wait for the storage or the tables, as it needs only the reply.
    offerSharing(reply);
  }

  /** Loads the server's copy of the local storage, which the data managers are about to read. */
  private _LoadServerKeptStorage(done: () => void): void {
    const store = g_game.storage_proxy.storage_proxy;
    // Any other store has no copy on the server, so the next step can start at once.
    if (!(store instanceof CStorageWithQZ)) {
      done();
      return;
    }
    loadServerStorage(store, done);
  }

  private _LoadTables(reply: S2CUserLoginResp): void {
    const { zdb } = g_game;
    // Half of the tables loaded puts the bar at 0.06 + 0.44 × 0.5 = 0.28.
    zdb.SetupProgressHandler(this.ProgressBetween(PROGRESS.LoadZdbStart, PROGRESS.LoadZdbEnd));
    zdb.InitEnterGameZDB(
      untilRestart((success) => {
        if (!success) return offerRelogin(TR("problem_tables"));
        // Runs only now because the managers need both the tables and the merged storage.
        fillDataManagers(reply);
        this._LoadScreens();
        finishEntering(reply);
      }),
    );
  }

  private _LoadScreens(): void {
    const screens = registerScreens(GAME_SCREENS);
    const home = registerScreens(HOME_SCREENS);
    this.ShowProgress(PROGRESS.LoadMainUiStart);
    // A native shell loads all the screens in advance, the others only the home screens. Both
    // groups are registered in either case.
    preloadScreens(
      shell.native ? [...screens, ...home] : home,
      () => g_game.state.Enter(EGameState.Main),
      this.ProgressBetween(PROGRESS.LoadMainUiStart, PROGRESS.LoadMainUiEnd),
    );
  }
}

function offerRelogin(reason: string): void {
  Application.MessageBoxSystemOk("", reason, TR("Reconnect_button"), () =>
    renewPageOr(() => g_game.state.Enter(EGameState.Login)),
  );
}

/** Offers the WeChat mini game's share menu. The shared link names the club. */
function offerSharing(reply: S2CUserLoginResp): void {
  shell.weixin?.showShareMenu?.({ withShareTicket: false });
  // Called at the time of sharing, so `zvuid` is read then, while the role stays that of this
  // login.
  shell.weixin?.onShareAppMessage?.(() => ({
    title: "qzh5-test",
    query: `zvuid=${g_game.net.zvuid}&roleid=${reply.PlayerInfo.RoleId}`,
  }));
}
