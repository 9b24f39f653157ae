import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { EGameState } from "../QGameEnum";
import { LoginAccountStore } from "./LoginAccountStore";

/** The sign-in form for our own accounts. It does nothing on a channel that has its own sign-in. */
export class UIAccountBoxScene extends UIScene<Layout<"scene/login_zv">> {
  private readonly _store = new LoginAccountStore(g_game.storage_proxy, g_game.net.credentials);
  private _accounts = new Map<string, string>();

  override OnInitialize(): void {
    const { btn_ok, cmb_account, elb_account, elb_password } = this.ui;
    UIScene.EasySetNormalClick(btn_ok, this, this._OnConfirm);
    // A remembered password is of no use for the account that the user now types.
    UIScene.EasySetInput(elb_account, this, () => {
      if ([...this._accounts.values()].includes(elb_password.text)) elb_password.text = "";
    });
    cmb_account.on("pick", this, () => this._Fill(cmb_account.selectedLabel));
  }

  override OnOpen(): void {
    this._Refresh();
  }

  override OnReOpen(): void {
    this._Refresh();
  }

  /**
   * Remembers the account. Its password is right, as this screen closes only when the user enters
   * the game.
   */
  override OnClose(): void {
    if (g_game.net.own_account) this._store.SaveAllAccount(this._AccountsWithCurrent());
    this._accounts.clear();
  }

  Show(): void {
    this.visible = true;
    if (this.loaded) this._Refresh();
  }

  private _AccountsWithCurrent(): Map<string, string> {
    const accounts = this._store.LoadAllAccount();
    const { account, password } = g_game.net.own_account ?? {};
    return account && password ? accounts.set(account, password) : accounts;
  }

  /** Refills the form. A remembered password replaces the one that the user typed. */
  private _Refresh(): void {
    const client = g_game.net.own_account;
    if (!client) return;
    const { elb_account, elb_password, cmb_account } = this.ui;
    this._accounts = this._AccountsWithCurrent();
    const isIncomplete = !elb_account.text || !elb_password.text;
    if (client.account && isIncomplete) this._Fill(client.account);
    else if (this._accounts.get(elb_account.text)) this._Fill(elb_account.text);

    cmb_account.labels = [...this._accounts.keys()].sort();
    cmb_account.selectedIndex = cmb_account.labels.indexOf(client.account);
    this.ui.lb_no_account.visible = cmb_account.selectedIndex < 0;
    this.ui.lb_no_account.text = TR(
      this._accounts.size > 0 ? "Login_remembered" : "Login_none_yet",
    );
  }

  private _Fill(name: string): void {
    if (!name) return;
    const { elb_account, elb_password, lb_no_account } = this.ui;
    elb_account.text = name;
    elb_password.text = this._accounts.get(name) ?? "";
    elb_account.isProposal = elb_password.isProposal = true;
    lb_no_account.visible = false;
  }

  private _OnConfirm(): void {
    const client = g_game.net.own_account;
    if (!client) return;
    const account = this.ui.elb_account.text;
    // An empty field stands for the remembered password, which the user may never have seen.
    const password = this.ui.elb_password.text || this._AccountsWithCurrent().get(account) || "";
    if (account && !password) {
      Application.MessageBoxOk("", TR("Login_password_needed", literal(account)));
      return;
    }
    // Behind its dots, a refused password can't be corrected, only replaced.
    this.ui.elb_password.isProposal = true;
    client.TryNext({ account, password });
    g_game.state.Get(EGameState.Login)?.StartLogin();
    this.visible = false;
  }
}
