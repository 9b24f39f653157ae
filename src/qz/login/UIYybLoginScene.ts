/*
 * Shows two pictures, and hands the tapped one's method to the callback that OpenLogin stored. The
 * stored callback doubles as the sign that a choice is pending.
 */
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";

type Method = "qq" | "wx";

/** The choice between QQ and WeChat. */
export class UIYybLoginScene extends UIScene<Layout<"shell/login_yyb">> {
  private _onChosen?: (method: Method) => void;

  override OnInitialize(): void {
    UIScene.EasySetNormalClick(this.ui.img_qq, this, this._Choose, ["qq"]);
    UIScene.EasySetNormalClick(this.ui.img_wx, this, this._Choose, ["wx"]);
  }

  /** True while a sign-in waits for the user's choice. */
  get isAsking(): boolean {
    return this._onChosen !== undefined;
  }

  OpenLogin(onChosen: (method: Method) => void): void {
    this._onChosen = onChosen;
    this.visible = true;
  }

  private _Choose(method: Method): void {
    // Clearing the field first makes isAsking false by the time the callback runs, and lets that
    // callback ask again.
    const onChosen = this._onChosen;
    this._onChosen = undefined;
    this.visible = false;
    onChosen?.(method);
  }
}
