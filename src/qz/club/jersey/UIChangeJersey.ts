/*
 * Runs the jersey editor, which has a preview window, a tab for the pattern and a tab for the
 * colors. The choices live in the tab scenes, and `_GetCurLogoId` packs them into one number. On a
 * refresh event the base class stores that number as the draft and has the preview drawn from it.
 * Confirming compares it with the saved jersey, then either sends it or tells the user why not.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import type { Layout } from "../../../ui";
import { EGameEvent } from "../../QGameEvent";
import { BuildSupporterValue, GetAnalysisJersey } from "../../tools/jerseyCodec";
import { drawJersey } from "../../tools/jerseys";
import { type EditorEvents, UIDesignEditor, UIDesignEditorScene } from "../logo/UIDesignEditor";
import { UIJerseyColorScene } from "./UIJerseyColor";
import { UIJerseyLogoFramecene } from "./UIJerseyLogo";

/**
 * Indexes `_tabs`, so the values must match the order in which `Initialize` adds the scenes.
 */
export enum EJerseyLogoTab {
  Logo = 0,
  Color = 1,
}

/**
 * The editor of the club's jerseys. Anybody can try designs, but saving them takes the supporter
 * membership.
 */
export class UIChangeJerseyLogo extends UIDesignEditor {
  readonly name = "UIChangeJerseyLogo";
  readonly events: EditorEvents = {
    open: EGameEvent.ChangeJerseyLogoOpen,
    close: EGameEvent.ChangeJerseyLogoClose,
    tab: EGameEvent.ChangeJerseyLogoTabChange,
    refresh: EGameEvent.ChangeJerseyLogoRefresh,
    confirm: EGameEvent.ChangeJerseyLogoComfir,
  };

  protected _bg!: UIChangeJerseyLogoScene;
  protected _tabs!: readonly [UIJerseyLogoFramecene, UIJerseyColorScene];

  Initialize(): void {
    this._bg = this.AddSceneEx("scene/teamoverview_tap01_jersey.scene", UIChangeJerseyLogoScene);
    this._tabs = [
      this.AddSceneEx("scene/teamoverview_tap01_jersey_1.scene", UIJerseyLogoFramecene),
      this.AddSceneEx("scene/teamoverview_tap01_jersey_2.scene", UIJerseyColorScene),
    ];
    this._Listen();
  }

  protected _GetSavedLogoId(): number {
    return g_game.mgr_role_info.jersey;
  }

  protected _GetCurLogoId(): number {
    const pattern = this._tabs[EJerseyLogoTab.Logo].cur_jersey_logo_id;
    const colors = this._tabs[EJerseyLogoTab.Color];
    // Both jerseys get the same pattern and differ only in colors: with pattern 7 chosen,
    // `home_pattern` and `away_pattern` are both 7.
    return BuildSupporterValue({
      home_pattern: pattern,
      home_pcolor: colors.cur_home_color1_id,
      home_scolor: colors.cur_home_color2_id,
      away_pattern: pattern,
      away_pcolor: colors.cur_away_color1_id,
      away_scolor: colors.cur_away_color2_id,
    });
  }

  protected _TrySendChangeLogo(): void {
    const jersey = this._GetCurLogoId();
    // The saved number is unpacked and packed again, so both sides have the form that
    // `BuildSupporterValue` gives. This test comes before the membership test, so a user without
    // membership who changed nothing is told that the jersey is unchanged.
    if (jersey === BuildSupporterValue(GetAnalysisJersey(this._GetSavedLogoId()))) {
      Application.MessageBoxOk("", TR("Custom_jersey_unchanged"));
    } else if (!g_game.mgr_supporter.IsSupporter()) {
      Application.MessageBoxOk("", TR("Supporter_not_buy"));
    } else {
      g_game.mgr_role_info.SendChangeJersey(jersey);
      g_game.message.Send(this.events.close);
    }
  }
}

class UIChangeJerseyLogoScene extends UIDesignEditorScene<
  Layout<"scene/teamoverview_tap01_jersey">
> {
  override OnOpen(): void {
    super.OnOpen();
    // Decides only the label and the look of the button. `_TrySendChangeLogo` asks for the
    // membership itself at the click.
    const isMember = g_game.mgr_supporter.IsSupporter();
    this.ui.btn_ok.label = isMember ? TR("Button_confirm") : TR("Supporter_not_buy_button");
    this.ui.btn_ok.gray = !isMember;
  }

  /**
   * One number describes both jerseys, so it is drawn four times: home and away, each with and
   * without `live`.
   */
  RefreshCurLogo(jersey: number): void {
    const { ui } = this;
    drawJersey(ui.box_home_jersey, jersey, { home: true });
    drawJersey(ui.box_away_jersey, jersey, { home: false });
    drawJersey(ui.box_home_live_jersey, jersey, { home: true, live: true });
    drawJersey(ui.box_away_live_jersey, jersey, { home: false, live: true });
  }
}
