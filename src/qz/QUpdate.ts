/*
 * Looks for an update by the one mechanism that fits the host: the Weixin update manager, the vivo
 * runtime or the HTML5 shell's own download. Where none applies, the start simply continues
 * through `done`. Host callbacks are wrapped by _Live, so they do nothing once the game has been
 * reset. Progress goes out as game messages, while a finished or failed update ends in a box whose
 * button applies it, exits or restarts.
 */
import { Application } from "../game/Application";
import { g_game, TR } from "../game/globals";
import { CHtml5Plus, CHtml5Plus_Update, isTrustedAddress } from "../game/Html5Plus";
import { type QuickGameRuntime, shell, type WeixinUpdateManager } from "../shell";
import { QGameChannel } from "./QGameChannel";
import { EGameEvent } from "./QGameEvent";

const VIVO_UPDATE_READY = 1;

/** Checks for a newer version of the client, and replaces the running one where possible. */
export class QUpdate {
  private _reset = false;

  /** `done` runs only if no update has been found. */
  CheckUpdate(done: () => void): void {
    showStep(TR("Lodding_check_resources"));
    // Registered before any check begins, so that a reset can silence callbacks that are still to
    // come.
    g_game.AddGameResert(this);
    const weixin = shell.weixin?.getUpdateManager?.();
    const vivo = QGameChannel.IsVivoQuickGame() ? shell.quickGame : undefined;
    if (weixin) this._CheckWeixin(weixin, done);
    else if (vivo?.onUpdateReady) this._CheckVivo(vivo, done);
    else if (QGameChannel.IsHtml5Plus()) this._CheckWebShell(done);
    else done();
  }

  OnGameResert(): void {
    this._reset = true;
  }

  /**
   * With an update found, `done` is not called: the step text stays until one of the two later
   * callbacks opens a box.
   */
  private _CheckWeixin(updates: WeixinUpdateManager, done: () => void): void {
    updates.onCheckForUpdate(
      this._Live(({ hasUpdate }) => (hasUpdate ? showStep(TR("Login_new_version")) : done())),
    );
    updates.onUpdateReady(this._Live(() => offerNewVersion(() => updates.applyUpdate())));
    updates.onUpdateFailed(
      this._Live(() =>
        endInBox("loading_tip2", "loading_button2", () => shell.weixin?.exitMiniProgram?.()),
      ),
    );
  }

  private _CheckVivo(runtime: QuickGameRuntime, done: () => void): void {
    runtime.onUpdateReady?.(
      this._Live((report) => {
        // Any report other than 1 lets the start go on without an update.
        if (report === VIVO_UPDATE_READY) offerNewVersion(() => runtime.applyUpdate?.());
        else done();
      }),
    );
  }

  private _CheckWebShell(done: () => void): void {
    const baseUrl = QGameChannel.GetAppStr("html5_base_urlpath");
    // An address that is missing or refused skips the update but does not block the start; only a
    // refused one is logged.
    if (!isTrustedAddress(baseUrl)) {
      if (baseUrl) console.warn(`Installs no updates from ${baseUrl}, as it is not secure`);
      done();
      return;
    }
    CHtml5Plus_Update.GetUpdateList(
      baseUrl,
      this._Live((list) => {
        // A missing list offers a restart and never reaches `done`, which here runs after
        // StartUpdate has reported success.
        if (!list) return offerRestart("Login_checking_update_fail");
        CHtml5Plus_Update.StartUpdate(
          list,
          this._Live((ok) => (ok ? done() : offerRestart("Login_download_fail_retry"))),
          this._Live(showDownloads),
        );
      }),
    );
  }

  private _Live<Args extends unknown[]>(callback: (...args: Args) => void) {
    return (...args: Args): void => {
      if (!this._reset) callback(...args);
    };
  }
}

function showStep(text: string): void {
  g_game.message.Send(EGameEvent.LoginStepDesc, text);
}

function showDownloads(downloaded: number, total: number): void {
  showStep(`[${downloaded}/${total}] ${TR("Login_downloading")}`);
  // With 3 of 12 downloaded, the progress is 0.25. A total of 0 counts as complete, since 0 / 0
  // would give NaN.
  g_game.message.Send(EGameEvent.EnterGameProgress, total === 0 ? 1 : downloaded / total);
}

function offerNewVersion(apply: () => void): void {
  endInBox("loading_tip1", "loading_button1", apply);
}

function endInBox(textKey: string, buttonKey: string, action: () => void): void {
  showStep("");
  Application.MessageBoxSystemOk("", TR(textKey), TR(buttonKey), action);
}

function offerRestart(reasonKey: string): void {
  CHtml5Plus.Alert(TR(reasonKey), Application.Restart, TR("Network_disconnected_button_retry"));
}
