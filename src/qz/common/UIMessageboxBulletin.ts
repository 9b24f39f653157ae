import { EStageOrder } from "../../game/EStageOrder";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";

/** A box for a notice. If it is long, the user scrolls it. Title and text are markup. */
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
  /** The least room above and below the window. */
  private _clearance = 0;

  override OnInitialize(): void {
    this._clearance = this.ui.box_window.y;
    this.ui.zOrder = EStageOrder.SystemMessageBox - 1;
    this.SetCloseFun(this.ui.btn_ok, this, this._OnCloseClick);
  }

  override OnOpen(title: string, content: string): void {
    // Stretches the scene first, as the window's height depends on it.
    this.OnUISceneResize();
    const { box_window, rlb_title, pnl_content, rlb_content } = this.ui;
    rlb_title.text = title;
    rlb_content.text = content;
    rlb_content.height = rlb_content.textHeight + rlb_content.fontSize;
    const spare = pnl_content.height - rlb_content.y - rlb_content.height;
    const clearance = Math.max(this._clearance, box_window.y + Math.floor(spare / 2));
    box_window.top = clearance;
    box_window.bottom = clearance;
  }

  override OnReOpen(title: string, content: string): void {
    this.OnOpen(title, content);
  }

  private _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.MessageboxBulletinClose);
  }
}
