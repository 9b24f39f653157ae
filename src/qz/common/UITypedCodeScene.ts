/*
 * Shows a question with a random code and confirms only when the user has typed that code. A
 * subclass calls `_Ask` before the user can confirm, which empties the input and draws a code, and
 * it reacts in `_OnConfirmed` or `_OnDismissed`. A tap on the background counts as a dismissal,
 * like the close button.
 */
import { Application } from "../../game/Application";
import { TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { GetRandomNumber } from "../../utils/numbers";

type CodeLayout = Layout<"scene/basketballer_tap04_fire">;

const CODE_LENGTH = 4;

/** Makes the user type a new code before he does something that cannot be undone. */
export abstract class UITypedCodeScene<L extends CodeLayout = CodeLayout> extends UIScene<L> {
  private _code = "";

  protected abstract _OnConfirmed(): void;
  protected abstract _OnDismissed(): void;

  override OnInitialize(): void {
    const { spt_bg, btn_close, btn_confirm } = this.ui;
    UIScene.EasySetNormalClick(spt_bg, this, this._OnDismissed);
    UIScene.EasySetNormalClick(btn_close, this, this._OnDismissed);
    UIScene.EasySetNormalClick(btn_confirm, this, this._Confirm);
  }

  /** Both texts are markup. */
  protected _Ask(question: string, warning: string): void {
    const { rlb_content, rlb_content1, textInput_code } = this.ui;
    textInput_code.text = "";
    rlb_content.text = question;
    rlb_content1.text = warning;
    this._DrawCode();
  }

  protected _DrawCode(): void {
    // From here on the input is checked against the new code, even if the user has already typed
    // the old one.
    this._code = GetRandomNumber(CODE_LENGTH);
    this.ui.textInput_code.isProposal = true;
    this.ui.rlb_content2.text = TR("Dismiss_player_tip", `[c][FF0000]${this._code}[-][/c]`);
  }

  private _Confirm(): void {
    // Compares texts, not numbers, so a leading zero counts. After a mistake the code and the
    // input stay, and the user can correct what he typed.
    if (this.ui.textInput_code.text === this._code) this._OnConfirmed();
    else Application.MessageBoxOk("", TR("Dismiss_wrong_code_tip"));
  }
}
