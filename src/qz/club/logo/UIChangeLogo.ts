/*
 * Runs the logo editor, with a preview and tabs for the mark, the frame and the colors. The tab
 * scenes hold the choices, which are gathered into a `LogoParam` and turned into the id that
 * serves as draft and preview. Confirming tests in turn for a change, for locked parts and for
 * enough diamonds, then asks the user, and only then sends the request. The scenes come from
 * `sceneClasses`, so a subclass can keep this flow with scenes of its own.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import type { Layout } from "../../../ui";
import { confirmThen } from "../../common/confirmThen";
import { ELogoType } from "../../data/club/MgrTeamLogo";
import { EGameEvent } from "../../QGameEvent";
import { type LogoParam, packLogo } from "../../tools/logoCodec";
import { GetLogoIdByParam, GetLogoParamById } from "../../tools/logoParts";
import { RefreshLogo } from "../../tools/logos";
import { type EditorEvents, UIDesignEditor, UIDesignEditorScene } from "./UIDesignEditor";
import { UILogoColorScene } from "./UILogoColor";
import { UILogoFramecene } from "./UILogoFrame";
import { UILogoHeadScene } from "./UILogoHead";

/**
 * Indexes `_tabs`, so a new tab needs the same position here and in `Initialize`.
 */
export enum ELogoTab {
  HeadLogo = 0,
  FrameLogo = 1,
  Color = 2,
}

export class UIChangeLogoScene extends UIDesignEditorScene<
  Layout<"scene/teamoverview_tap01_logo">
> {
  RefreshCurLogo(logoId: number): void {
    RefreshLogo(logoId, this.ui.spr_logo);
  }
}

/** The editor of the club's logo. Its first change is free, and later ones cost diamonds. */
export class UIChangeLogo extends UIDesignEditor {
  readonly name: string = "UIChangeLogo";
  readonly events: EditorEvents = {
    open: EGameEvent.ChangeLogoOpen,
    close: EGameEvent.ChangeLogoClose,
    tab: EGameEvent.ChangeLogoTabChange,
    refresh: EGameEvent.ChangeLogoRefresh,
    confirm: EGameEvent.ChangeLogoComfir,
  };

  /** The classes of the scenes. The editor of a union's logo replaces them with subclasses. */
  protected readonly sceneClasses = {
    bg: UIChangeLogoScene,
    head: UILogoHeadScene,
    frame: UILogoFramecene,
    color: UILogoColorScene,
  };

  protected _bg!: UIChangeLogoScene;
  protected _tabs!: readonly [UILogoHeadScene, UILogoFramecene, UILogoColorScene];

  Initialize(): void {
    // Read from the instance, so the classes that a subclass puts in the field are the ones built.
    const { bg, head, frame, color } = this.sceneClasses;
    this._bg = this.AddSceneEx("scene/teamoverview_tap01_logo.scene", bg);
    this._tabs = [
      this.AddSceneEx("scene/teamoverview_tap01_logo_1.scene", head),
      this.AddSceneEx("scene/teamoverview_tap01_logo_2.scene", frame),
      this.AddSceneEx("scene/teamoverview_tap01_logo_3.scene", color),
    ];
    this._Listen();
  }

  protected _GetSavedLogoId(): number {
    return g_game.mgr_role_info.logo;
  }

  /**
   * Gathers six values from three tabs: the mark's id, the frame's id, and four colors from the
   * one color tab.
   */
  protected _GetCurLogoParam(): LogoParam {
    const colors = this._tabs[ELogoTab.Color];
    return {
      head_logo_id: this._tabs[ELogoTab.HeadLogo].cur_logo_head_id,
      head_logo_color1: colors.cur_logo_head_color1_id,
      head_logo_color2: colors.cur_logo_head_color2_id,
      frame_logo_id: this._tabs[ELogoTab.FrameLogo].cur_logo_frame_id,
      frame_logo_color1: colors.cur_logo_frame_color1_id,
      frame_logo_color2: colors.cur_logo_frame_color2_id,
    };
  }

  protected _GetCurLogoId(): number {
    return GetLogoIdByParam(this._GetCurLogoParam());
  }

  /** Compares the logos' parts and not their ids, as a preset logo has two ids. */
  protected _IsNoChange(logoId: number): boolean {
    return packLogo(GetLogoParamById(logoId)) === packLogo(this._GetCurLogoParam());
  }

  /**
   * Returns whether to go on with the change. If not, it has told the user why, or has closed the
   * editor because nothing was changed.
   */
  protected _CheckChangeLogo(): boolean {
    // Confirming an unchanged logo counts as being done: the editor closes without a message, a
    // request or a cost.
    if (this._IsNoChange(this._GetSavedLogoId())) {
      g_game.message.Send(this.events.close);
      return false;
    }
    // Locked parts can reach this point, as the tabs let the user choose them. Testing them before
    // the price means that a locked logo leads to the membership offer and not to a question about
    // diamonds.
    if (!isUnlocked(this._GetCurLogoParam())) {
      offerMembership();
      return false;
    }
    // While the change is free, `||` skips the diamond check altogether. Once `change_logo_count`
    // is 1 or more, the result of that check decides.
    return isFree() || g_game.CheckRechargeDiamond(price(), TR("Diamond_Notenough_title"), true);
  }

  protected _TrySendChangeLogo(): void {
    if (!this._CheckChangeLogo()) return;
    // Taken before the question is asked, so the logo sent is the one composed at the click.
    const logoId = this._GetCurLogoId();
    // With a count of 0 the question names no price; with 1 it is the second text, filled with
    // `price()`.
    const question = isFree() ? TR("change_team_logo_tip1") : TR("change_team_logo_tip2", price());
    // Sending and closing both wait for the confirmation, so until then the editor and its draft
    // stay as they are.
    confirmThen(question, () => {
      g_game.mgr_role_info.SendChangeLogo(logoId);
      g_game.message.Send(this.events.close);
    });
  }
}

function isFree(): boolean {
  return g_game.mgr_role_info.change_logo_count === 0;
}

function price(): number {
  return g_game.GetParamVal(ZParameterIndex.TLP_CHANGE_LOGO);
}

/**
 * Both parts must be unlocked: an unlocked mark in a locked frame gives false. Colors play no
 * part.
 */
function isUnlocked({ head_logo_id, frame_logo_id }: LogoParam): boolean {
  return (
    g_game.mgr_team_logo.IsLogoUnlockByTypeAndId(head_logo_id, ELogoType.Head) &&
    g_game.mgr_team_logo.IsLogoUnlockByTypeAndId(frame_logo_id, ELogoType.Frame)
  );
}

/**
 * Does not close the editor, so its draft and tab are still there after a visit to the supporter
 * window.
 */
function offerMembership(): void {
  const okLabel = TR("Activity_supporter_button1");
  Application.MessageBoxOkCancel("", TR("Supporter_not_buy"), okLabel, undefined, () =>
    g_game.message.Send(EGameEvent.SupporterOpen),
  );
}
