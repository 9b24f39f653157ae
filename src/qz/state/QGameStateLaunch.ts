/*
 * Prepares everything that comes before the login. The start screens load behind the splash, and
 * then follow the update check, the first tables, the user's country and the texts of the chosen
 * language. Each step begins when the one before it has succeeded. If the tables, the country or
 * the texts fail, the player is offered a retry of just that step, so earlier results are kept.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { renewPageOr } from "../../game/newVersion";
import { Splash } from "../../game/Splash";
import { untilRestart } from "../../game/untilRestart";
import { EGameState } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { QUpdate } from "../QUpdate";
import { START_SCREENS } from "./gameScreens";
import { preloadScreens, registerScreens } from "./preloadScreens";
import { QGameState } from "./QGameState";

/** Places on the loading bar. */
const PROGRESS = {
  LoadZdbStart: 0,
  LoadZdbEnd: 0.4,
  GetLoginCountryNameStart: 0.5,
  GetLoginCountryNameEnd: 0.54,
  LoadLangStart: 0.55,
  LoadLangEnd: 1,
};
const RETRY_OFFER_DELAY_MS = 3000;

/** Gets what the login needs: the start screens, two tables, the user's country and the texts. */
export class QGameStateLaunch extends QGameState {
  readonly id = EGameState.Launch;

  override OnEnter(): void {
    // Comes before the first message of this state is sent.
    g_game.message.DefineMessageEnum(EGameEvent);
    // The splash goes only after the start screens have loaded, as the loading screen follows it
    // directly.
    preloadScreens(registerScreens(START_SCREENS), () =>
      Splash.Stop(untilRestart(() => this._OpenLoadingScreen())),
    );
  }

  private _OpenLoadingScreen(): void {
    g_game.message.Send(EGameEvent.LoadingOpen);
    new QUpdate().CheckUpdate(() => {
      this.ShowStep("Login_downloading");
      this._LoadTables();
    });
  }

  private _LoadTables(): void {
    const { zdb } = g_game;
    zdb.SetupProgressHandler(this.ProgressBetween(PROGRESS.LoadZdbStart, PROGRESS.LoadZdbEnd));
    zdb.PreInitZDB(
      untilRestart((success) =>
        success ? this._AskCountry() : this._OfferRetry(this._LoadTables),
      ),
    );
  }

  private _AskCountry(): void {
    this.ShowProgress(PROGRESS.GetLoginCountryNameStart);
    g_game.net.GetLoginCountryName(
      untilRestart((country) => {
        this.ShowProgress(PROGRESS.GetLoginCountryNameEnd);
        // The choice of language may fall back on the country, so the launch does not go on
        // without it.
        if (country === undefined) return this._OfferRetry(this._AskCountry);
        // Needs the tables and the country from the steps before, and picks the language whose
        // texts `_LoadTexts` gets next.
        g_game.language.SetupLanguage(g_game.setting.GetLanguageKey());
        g_game.message.Send(EGameEvent.SettingLanguageChange);
        this.ShowStep("Login_downloading");
        this._LoadTexts();
      }),
    );
  }

  private _LoadTexts(): void {
    this.ShowProgress(PROGRESS.LoadLangStart);
    g_game.language.LoadGameLanguage(
      (success) =>
        success ? g_game.state.Enter(EGameState.Login) : this._OfferRetry(this._LoadTexts),
      this.ProgressBetween(PROGRESS.LoadLangStart, PROGRESS.LoadLangEnd),
    );
  }

  /**
   * Takes the failed method itself, unbound. The `this` type lets only methods that fit this state
   * be passed, and `step.call` supplies the object.
   */
  private _OfferRetry(step: (this: QGameStateLaunch) => void): void {
    this.ShowStep("Login_download_fail_retry");
    // Delays the box, so that repeated failures do not bring up one box right after another. The
    // loading screen already shows the failure meanwhile.
    g_game.timer.Once(RETRY_OFFER_DELAY_MS, this, () =>
      Application.MessageBoxSystemOk(
        "",
        TR("Network_disconnected_Tips1"),
        TR("Network_disconnected_button_retry"),
        untilRestart(() =>
          renewPageOr(() => {
            this.ShowStep("Login_downloading");
            step.call(this);
          }),
        ),
      ),
    );
  }
}
