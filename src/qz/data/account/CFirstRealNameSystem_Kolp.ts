import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { untilRestart } from "../../../game/untilRestart";
import { type Certification, shell } from "../../../shell";
import { CRealNameSystem } from "./CRealNameSystem";

const YOUNGEST_AGE = 7;
const AGE_OF_BAND = new Map([
  ["toddler", YOUNGEST_AGE],
  ["kids", 10],
  ["young", 17],
  ["adult", 20],
]);

/** The host platform's own age check, which a user must pass before he is signed in. */
export class CFirstRealNameSystem_Kolp extends CRealNameSystem {
  /** Has the user certified if necessary, and runs `proceed` only if he may play now. */
  ToRealName(proceed: () => void): void {
    this._Ask("isCertified", proceed);
  }

  private _Ask(operation: "isCertified" | "init", proceed: () => void): void {
    const service = shell.kolpCertification;
    if (!service?.[operation]) {
      this._OfferRetry(proceed);
      return;
    }
    const mask = g_game.waitting_mask.OpenMask("ToRealName");
    service[operation](
      untilRestart((answer?: Certification) => {
        g_game.waitting_mask.CloseMask(mask);
        const age = AGE_OF_BAND.get(answer?.age_group ?? "") ?? YOUNGEST_AGE;
        if (!answer?.is_succeed) this._Ask("init", proceed);
        else if (this._JudgeAge(age)) proceed();
        else this._ExitGame("fxxk_indulge");
      }),
    );
  }

  /**
   * Offers a retry, as the script that provides the service may still be loading. If it is still
   * missing then, restarts the game.
   */
  private _OfferRetry(proceed: () => void): void {
    const retry = () =>
      shell.kolpCertification ? this.ToRealName(proceed) : Application.Restart();
    const label = TR("Network_disconnected_button_retry");
    Application.MessageBoxSystemOk("", TR("auth_unavailable"), label, retry);
  }
}
