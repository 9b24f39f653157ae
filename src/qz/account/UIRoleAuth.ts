import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

/**
 * Asks for the user's legal name and identity number. Only a successful check closes it, and he
 * can't avoid it by going offline while it loads.
 */
export class UIRoleAuth extends UIController {
  readonly name = "UIRoleAuth";
  override readonly must_open = true;

  Initialize(): void {
    this.AddSceneEx("scene/messagebox_id.scene", UIRoleAuthScene);
    this.On(EGameEvent.RoleAuthOpen, this.Open);
    this.On(EGameEvent.RoleAuthClose, this.Close);
  }
}

class UIRoleAuthScene extends UIScene<Layout<"scene/messagebox_id">> {
  override OnInitialize(): void {
    const { btn_ok, elb_name1, elb_name2 } = this.ui;
    UIScene.EasySetNormalClick(btn_ok, this, () =>
      g_game.mgr_role_auth.SendGetRoleAuthResult(elb_name1.text, elb_name2.text),
    );
  }

  override OnOpen(): void {
    const { ui } = this;
    ui.rlb_title.text = TR("auth_title");
    ui.rlb_content.text = TR("auth_content");
    ui.rlb_desc1.text = TR("auth_name");
    ui.rlb_desc2.text = TR("auth_code");
    ui.btn_ok.label = TR("auth_bind");
  }

  override OnClose(): void {
    this.ui.elb_name1.text = this.ui.elb_name2.text = "";
  }
}
