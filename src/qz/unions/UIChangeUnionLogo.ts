import { g_game, TR } from "../../game/globals";
import { UIChangeLogo, UIChangeLogoScene } from "../club/logo/UIChangeLogo";
import type { EditorEvents } from "../club/logo/UIDesignEditor";
import { EGameEvent } from "../QGameEvent";
import { GetUnionLogoIdByParam } from "../tools/logoCodec";
import { RefreshUnionLogo } from "../tools/logos";
import { UIUnionLogoColorScene, UIUnionLogoFramecene, UIUnionLogoHeadScene } from "./unionLogoTabs";

class UIUnionChangeLogoScene extends UIChangeLogoScene {
  /** Replaces the texts of the club's logo editor, whose layout is used here. */
  override OnOpen(): void {
    super.OnOpen();
    const { rlb_title, tab_change, btn_ok } = this.ui;
    rlb_title.text = TR("union_logo_title");
    tab_change.items[0].label = TR("union_logo_pattern");
    tab_change.items[1].label = TR("union_logo_flag");
    btn_ok.label = TR("Button_confirm");
  }

  override RefreshCurLogo(logoId: number): void {
    RefreshUnionLogo(logoId, this.ui.spr_logo);
  }
}

/**
 * The editor of a union's logo. Passes the choice to the form that founds or changes a union, not
 * to the server.
 */
export class UIUnionChangeLogo extends UIChangeLogo {
  override readonly name = "UIUnionChangeLogo";
  override readonly events: EditorEvents = {
    open: EGameEvent.UnionChangeLogoOpen,
    close: EGameEvent.UnionChangeLogoClose,
    tab: EGameEvent.UnionChangeLogoTab,
    refresh: EGameEvent.UnionChangeLogoRefresh,
    confirm: EGameEvent.UnionChangeLogoComfir,
  };

  protected override readonly sceneClasses = {
    bg: UIUnionChangeLogoScene,
    head: UIUnionLogoHeadScene,
    frame: UIUnionLogoFramecene,
    color: UIUnionLogoColorScene,
  };

  /**
   * The editor always starts from the union's saved logo, or from logo 0 if the club has no union
   * yet, even if the form holds another choice.
   */
  protected override _GetSavedLogoId(): number {
    return g_game.mgr_union.GetUnionLogo();
  }

  protected override _GetCurLogoId(): number {
    return GetUnionLogoIdByParam(this._GetCurLogoParam());
  }

  protected override _IsNoChange(logoId: number): boolean {
    return logoId === this._GetCurLogoId();
  }

  /**
   * Passes the choice to the form and closes the editor. A choice that equals the saved logo isn't
   * passed on, so the form keeps its earlier one.
   */
  protected override _TrySendChangeLogo(): void {
    if (!this._IsNoChange(this._GetSavedLogoId())) {
      g_game.message.Send(EGameEvent.UnionChangeLogoSelected, this._GetCurLogoId());
    }
    g_game.message.Send(this.events.close);
  }
}
