/*
 * Puts together the club details from several scenes that are all part of one controller: a frame
 * with tabs, the overview, the comparison with its three views, a chooser for these views, and the
 * roster. The controller keeps the current tab and view and derives from them which scenes are
 * visible. Clicks come back as messages, so each change passes through `_ShowTab` or `_ShowView`.
 * The scenes get the club ids and the own-club flag as open arguments.
 */
import type { Tab } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { UITabFrameScene } from "../common/UITabFrameScene";
import { EGameEvent } from "../QGameEvent";
import { CRosterTeamPlayerListAccessor } from "../roster/UIRosterPlayerListScene";
import {
  UIRoleCompareDataScene,
  UIRoleCompareOverviewScene,
  UIRoleComparePowScene,
} from "./compareViews";
import { UIRoleCompareScene, UIRoleCompareTipScene } from "./UIRoleCompareScene";
import { UIRoleOverviewScene } from "./UIRoleOverviewScene";
import { CRoleTeamPlayerListAccessor, UIRolePlayerListScene } from "./UIRolePlayerListScene";

/**
 * The numbers are the indexes of the tabs in the frame's bar, so the order must match the bar.
 */
enum ERoleTab {
  Overview,
  Compare,
  Roster,
}

const OWN_CLUB_CHANGES = [
  EGameEvent.RoleOverviewRefresh,
  EGameEvent.RoleNameUpdate,
  EGameEvent.RoleCountryUpdate,
  EGameEvent.RoleLogoUpdate,
  EGameEvent.RoleJerseyUpdate,
] as const;

/** The details of a club. All but the user's own also have a comparison tab and a roster tab. */
export class UIRole extends UIController<[clubIds: readonly string[], isOwn: boolean]> {
  readonly name = "UIRole";

  private readonly _bg = this.AddSceneEx("scene/teamoverview.scene", UIRoleBgScene);
  private readonly _overview = this.AddSceneEx(
    "scene/teamoverview_tap01.scene",
    UIRoleOverviewScene,
  );
  private readonly _compare = this.AddSceneEx("scene/teamoverview_tap02.scene", UIRoleCompareScene);
  /**
   * The position is the view's number. It must match the order of the titles in `_arr_text`, from
   * which the chooser and the button take their labels.
   */
  private readonly _views = [
    this.AddSceneEx("scene/teamoverview_tap02_1.scene", UIRoleCompareOverviewScene),
    this.AddSceneEx("scene/teamoverview_tap02_2.scene", UIRoleComparePowScene),
    this.AddSceneEx("scene/teamoverview_tap02_3.scene", UIRoleCompareDataScene),
  ];
  private readonly _chooser = this.AddSceneEx(
    "scene/teamoverview_tap02_tip.scene",
    UIRoleCompareTipScene,
  );
  private readonly _roster = this.AddSceneEx(
    "scene/teamoverview_tap03.scene",
    UIRolePlayerListScene,
  );

  private _tab = ERoleTab.Overview;
  /**
   * Kept while another tab is shown, so that returning to the comparison finds the same view.
   */
  private _view = 0;

  Initialize(): void {
    this.On(EGameEvent.TeamDetailsOpen, this.Open);
    this.On(EGameEvent.TeamDetailsClose, this.Close);
    this.On(EGameEvent.TeamDetailsTabChange, this._ShowTab);
    this.On(EGameEvent.TeamCompareTabChange, this._ShowView);
    // `_ShowView` sends this event itself, which keeps the label of the view button in step with
    // the visible view.
    this.On(EGameEvent.TeamCompareTabContentChange, (view) => this._compare.SetView(view));
    this.On(EGameEvent.TeamCompareTipOpen, (views) => this._chooser.Toggle(views));
    for (const event of OWN_CLUB_CHANGES) this.On(event, () => this._overview.Refresh());
  }

  override Open(clubIds: readonly string[], isOwn: boolean): void {
    // Both are reset before the base class opens the scenes, because `OnOpenUI` reads the tab.
    // `OnOpenUI` resets nothing itself, so running it without this method keeps the last tab and
    // view.
    this._tab = ERoleTab.Overview;
    this._view = 0;
    super.Open(clubIds, isOwn);
  }

  override OnOpenUI(clubIds: readonly string[], isOwn: boolean): void {
    const [clubId] = clubIds;
    // The user's own club can also be shown with `isOwn` false, for instance when its id comes
    // from a list of clubs. The comparison of ids makes the roster tab use the user's own roster
    // then too.
    this._roster.SetAccessor(
      isOwn || clubId === g_game.mgr_role_info.role_id
        ? new CRosterTeamPlayerListAccessor()
        : new CRoleTeamPlayerListAccessor(clubId),
    );
    // The own club has no tab bar, so any tab other than the overview would leave the user stuck
    // there.
    this._ShowTab(isOwn ? ERoleTab.Overview : this._tab);
  }

  private _ShowTab(tab: ERoleTab): void {
    this._tab = tab;
    this._bg.SetTab(tab);
    this._overview.visible = tab === ERoleTab.Overview;
    this._compare.visible = tab === ERoleTab.Compare;
    this._roster.visible = tab === ERoleTab.Roster;
    this._chooser.Hide();
    // The views are separate scenes and not children of the comparison, so a change of tab must
    // show or hide them as well.
    this._ShowView(this._view);
  }

  private _ShowView(view: number): void {
    this._view = view;
    g_game.message.Send(EGameEvent.TeamCompareTabContentChange, view);
    for (const [index, scene] of this._views.entries()) {
      // With the comparison tab and view 1, only the second scene is visible. With any other tab,
      // none is.
      scene.visible = this._tab === ERoleTab.Compare && index === view;
    }
  }
}

class UIRoleBgScene extends UITabFrameScene<Layout<"scene/teamoverview">> {
  protected get _bar(): Tab {
    return this.ui.tab_fun;
  }

  override OnOpen(_clubIds: readonly string[], isOwn: boolean): void {
    // The hint and the tab bar exclude each other.
    this.ui.tab_fun.visible = !isOwn;
    this.ui.lb_own_hint.visible = isOwn;
  }

  override OnReOpen(clubIds: readonly string[], isOwn: boolean): void {
    this.OnOpen(clubIds, isOwn);
  }

  protected _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.TeamDetailsClose);
  }

  protected _OnTabChosen(tab: ERoleTab): void {
    g_game.message.Send(EGameEvent.TeamDetailsTabChange, tab);
  }
}
