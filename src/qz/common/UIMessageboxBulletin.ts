import { EStageOrder } from "../../game/EStageOrder";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

/** A box for a long notice, which the player scrolls. Title and text are markup. */
export class UIMessageboxBulletin extends UIController<[title: string, content: string]> {
  readonly name = "UIMessageboxBulletin";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/messagebox_bulletin.scene", UIMessageboxBulletinScene);
    this.On(EGameEvent.MessageboxBulletinOpen, this.Open);
    this.On(EGameEvent.MessageboxBulletinClose, this.Close);
  }
}

class UIMessageboxBulletinScene extends UIScene<Layout<"scene/messagebox_bulletin">> {
  override OnInitialize(): void {
    this.ui.zOrder = EStageOrder.SystemMessageBox - 1;
    this.SetCloseFun(this.ui.btn_ok, this, this._OnCloseClick);
  }

  override OnOpen(title: string, content: string): void {
    const { rlb_title, rlb_content } = this.ui;
    rlb_title.text = title;
    rlb_content.text = content;
    rlb_content.height = rlb_content.textHeight + rlb_content.fontSize;
  }

  override OnReOpen(title: string, content: string): void {
    this.OnOpen(title, content);
  }

  private _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.MessageboxBulletinClose);
  }
}
