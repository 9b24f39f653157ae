/*
 * Runs the window of a club's history, made of a background with a tab bar, three pages of which
 * one is shown at a time, and a dialog for removing a member of the hall of fame. The scenes don't
 * call the controller; they send events, which it turns into a change of the page, the dialog or
 * the data. It remembers the current tab itself, while the dialog remembers which player it asks
 * about.
 */
import type { Tab } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { showOnlyPage } from "../common/tabs";
import { UITabFrameScene } from "../common/UITabFrameScene";
import { UITypedCodeScene } from "../common/UITypedCodeScene";
import type { CTeam } from "../data/club/CTeam";
import type { Fame } from "../data/history/HallOfFame";
import { TeamHistoryTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { RefreshLogo } from "../tools/logos";
import { UITeamHistoryDataScene } from "./UITeamHistoryDataScene";
import { UITeamHistoryHallOfFameScene } from "./UITeamHistoryHallOfFameScene";
import { UITeamHistoryOverviewScene } from "./UITeamHistoryOverviewScene";

/** A club's trophies, records and hall of fame. Load the club's history before opening this. */
export class UIteamHistory extends UIController<[club: CTeam, tab: TeamHistoryTab]> {
  readonly name = "UIteamHistory";

  private readonly _bg = this.AddSceneEx("scene/teamoverview_history.scene", UITeamHistoryBgScene);
  /**
   * The order has to follow the values of `TeamHistoryTab`, as `_ShowTab` picks the page by them.
   */
  private readonly _tabs = [
    this.AddSceneEx("scene/teamoverview_history_tap01.scene", UITeamHistoryOverviewScene),
    this.AddSceneEx("scene/teamoverview_history_tap02.scene", UITeamHistoryDataScene),
    this.AddSceneEx("scene/teamoverview_history_tap03.scene", UITeamHistoryHallOfFameScene),
  ];
  private readonly _leave = this.AddSceneEx(
    "scene/basketballer_tap04_fire.scene",
    UILeaveHallScene,
  );

  private _tab = TeamHistoryTab.Overview;

  Initialize(): void {
    this.On(EGameEvent.TeamHistoryOpen, this.Open);
    this.On(EGameEvent.TeamHistoryClose, this.Close, true);
    this.On(EGameEvent.TeamHistoryTabSelected, (tab) => {
      // The dialog asks about a member on the hall of fame's page, so it mustn't stay over another
      // page.
      this._leave.Hide();
      this._ShowTab(tab);
    });
    this.On(EGameEvent.TeamhistoryRefresh, this._Redraw);
    this.On(EGameEvent.TeamHistoryLeaveHallShow, (member) => this._leave.Show(member));
    this.On(EGameEvent.TeamHistoryLeaveHallHide, () => this._leave.Hide());
  }

  /** Keeps the tab that the user has chosen last, unless one is given. */
  override Open(club: CTeam, tab = this._tab): void {
    this._tab = tab;
    // A dialog left from the last time would ask about a player of the club shown then.
    this._leave.Hide();
    super.Open(club, tab);
  }

  /** Restores this club's history if another club's was loaded while the window was covered. */
  override OnOpenUI(club: CTeam): void {
    // Takes the stored tab and not the one among the opening arguments, so that a window that
    // comes back shows the tab the user has chosen since.
    this._ShowTab(this._tab);
    g_game.mgr_team_history.Restore(club.GetTeamId());
  }

  private _ShowTab(tab: TeamHistoryTab): void {
    this._tab = tab;
    this._bg.SetTab(tab);
    showOnlyPage(this._tabs, tab);
  }

  private _Redraw(): void {
    // A page that isn't loaded has no controls to fill. It misses nothing, as each page refreshes
    // itself in its `OnOpen`.
    for (const scene of this._tabs) if (scene.loaded) scene.Refresh();
  }
}

class UITeamHistoryBgScene extends UITabFrameScene<Layout<"scene/teamoverview_history">> {
  protected get _bar(): Tab {
    return this.ui.switch_tab;
  }

  override OnOpen(club: CTeam): void {
    RefreshLogo(club.logoId, this.ui.spt_icon);
    this.ui.rlb_title.text = literal(club.name);
  }

  protected _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.TeamHistoryClose);
  }

  protected _OnTabChosen(tab: TeamHistoryTab): void {
    g_game.message.Send(EGameEvent.TeamHistoryTabSelected, tab);
  }
}

class UILeaveHallScene extends UITypedCodeScene {
  /**
   * Set by `Show` and read once the user has confirmed, as the confirmation doesn't say which
   * player it is about.
   */
  private _player_id = "";

  Show({ playerId, playerName }: Fame): void {
    this._player_id = playerId;
    this._Ask(TR("Hall_delete_notice", literal(playerName)), TR("Hall_delete_make_sure"));
    this.visible = true;
  }

  Hide(): void {
    this.visible = false;
  }

  protected _OnConfirmed(): void {
    // The dialog stays until the callback runs. Success and dismissal then take the same way: an
    // event on which the controller calls `Hide`.
    g_game.mgr_team_history.SendLeaveHall(this._player_id, () => this._OnDismissed());
  }

  protected _OnDismissed(): void {
    g_game.message.Send(EGameEvent.TeamHistoryLeaveHallHide);
  }
}
