/*
 * Runs the editor for another club's lineup: a header, a lineup page and a tactics page, each
 * opened with the club's id. The header finds the club in `mgr_team_info`, while the two pages
 * take the lineup and its players from `mgr_pvp`. The controller shows one page at a time, as tab
 * events ask. Saving a tactic and closing the window both hand the club's id to
 * `mgr_pvp.MaintainData`.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { openPlayers } from "../common/links";
import { onTabChosen } from "../common/tabs";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { CPVPRoster } from "../data/roster/CPVPRoster";
import { EPlayerPosType, type TacticSlot } from "../data/roster/tacticSlots";
import { ERosterTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { RefreshLogo } from "../tools/logos";
import { UIRosterLineScene } from "./lineup/UIRosterLineScene";
import { RosterScene } from "./RosterScene";
import { UIRosterTacticScene } from "./tactics/UIRosterTacticScene";

/**
 * Lets the user choose the lineup and tactics that another club will use when he challenges it.
 * The device keeps them, and sends them with the challenge.
 */
export class UIRoleRosterMain extends UIController<[clubId: string]> {
  readonly name = "UIRoleRosterMain";

  Initialize(): void {
    this.AddSceneEx("scene/gameteam_bg2.scene", RoleRosterHeaderScene);
    const lineup = this.AddSceneEx("scene/gameteam_tap01_2.scene", RoleRosterLineScene);
    const tactics = this.AddSceneEx("scene/gameteam_tap02_2.scene", RoleRosterTacticScene);
    // The lineup is the first page. Both pages belong to the open window from the start, and a tab
    // event merely changes which one is visible.
    tactics.visible = false;
    this.On(EGameEvent.RoleRosterMainOpen, this.Open);
    this.On(EGameEvent.RoleRosterTabChange, (tab) => {
      lineup.visible = tab === ERosterTab.LineUp;
      tactics.visible = tab === ERosterTab.Tactic;
    });
    this.On(EGameEvent.RoleRosterMainClose, () => {
      // The header selects the lineup tab before it sends the closing event. The check covers a
      // closing event sent while the tactics are in view.
      if (lineup.visible) lineup.SetEventClose();
      this.Close();
    });
  }
}

class RoleRosterHeaderScene extends RosterScene<Layout<"scene/gameteam_bg2">> {
  private _team_id = "";

  override OnInitialize(): void {
    const { btn_close, btn_help, tab_fun } = this.ui;
    btn_help.visible = g_game.IsEnableHelpshift;
    this.SetCloseFun(btn_close, this, this._OnCloseClick);
    onTabChosen(tab_fun, (tab) => g_game.message.Send(EGameEvent.RoleRosterTabChange, tab));
  }

  override OnOpen(clubId: string): void {
    const { rlb_team_name, spt_icon } = this.ui;
    const club = g_game.mgr_team_info.GetTeamInfoById(clubId);
    // Kept even if the club is not found, as closing needs the id. In that case the name stays
    // empty and the logo is hidden.
    this._team_id = clubId;
    rlb_team_name.text = literal(club?.name ?? "");
    spt_icon.visible = club !== undefined;
    if (club) RefreshLogo(club.logoId, spt_icon);
  }

  private _OnCloseClick(): void {
    // The tab is put back first, so the next opening starts with the lineup. The data is kept
    // before the event goes out, as that closes the window.
    this.ui.tab_fun.selectedIndex = ERosterTab.LineUp;
    g_game.mgr_pvp.MaintainData(this._team_id);
    g_game.mgr_simulate_def.SetRefreshMgr();
    g_game.message.Send(EGameEvent.RoleRosterMainClose);
  }
}

/**
 * Puts the opponent's data under the inherited lineup page: the overrides below answer from
 * `_opponent` where the page asks for players, the bench or the overall value.
 */
class RoleRosterLineScene extends UIRosterLineScene<Layout<"scene/gameteam_tap01_2">> {
  protected override readonly _is_other = true;
  private _opponent?: CPVPRoster;

  override OnInitialize(): void {
    super.OnInitialize();
    // Bound once, but the opponent is read at each tap, so it also fits a club opened later. If
    // the club cannot be found, the tap does nothing.
    UIScene.EasySetNormalClick(this.ui.btn_check_match, this, () => {
      const team_id = this._opponent?.GetTeamId() ?? "";
      const club = g_game.mgr_team_info.GetTeamInfoById(team_id);
      if (club) g_game.mgr_schedule.QueryFriendSchedule({ team_id, team_name: club.name });
    });
  }

  override OnOpen(clubId: string): void {
    // May be undefined if `mgr_pvp` has no lineup for the club. The methods below then answer with
    // nothing or an empty list.
    this._opponent = g_game.mgr_pvp.GetTeamRosterInfo(clubId);
    this._Show(this._opponent?.team_info);
  }

  protected override _GetPlayerData(id: string): CPlayerData | undefined {
    return this._opponent?.GetPlayerInfo(id);
  }

  protected override GetEditRosterUnderPlayerIdArr(): string[] {
    return this._opponent?.GetDnpArray() ?? [];
  }

  protected override _GetOverall(): number {
    // Starters whose data is missing are left out: `flatMap` drops the empty array, so five ids
    // with one unknown give four players. Without a lineup the overall is asked for an empty list.
    const starters = this._roster?.arrStartPlayerId.flatMap((id) => this._GetPlayerData(id) ?? []);
    return g_game.mgr_roster.GetPlayerArrOverall(starters ?? []);
  }

  /**
   * Opens the details with the tapped player alone, not with the whole lineup to leaf through.
   */
  protected override ClickDetail(id: string): void {
    if (this._opponent) openPlayers(this._opponent.GetTeamId(), [id]);
  }
}

/**
 * Works on two clubs at once: the tactics and their players are the opponent's, but the key
 * players come from the user's club.
 */
class RoleRosterTacticScene extends UIRosterTacticScene {
  protected override readonly _is_other = true;

  /** The lineup is the opponent's, so the key players to guard are in the user's own club. */
  protected override get _key_club_id(): string {
    return g_game.mgr_role_info.role_id;
  }

  override OnOpen(clubId: string): void {
    // Both fields have to be set before `RefreshUI`, since `_GetPlayerName` looks players up by
    // `_team_id`.
    this._team_id = clubId;
    this._roster = g_game.mgr_pvp.GetTeamRosterInfo(clubId)?.team_info;
    this.RefreshUI();
  }

  override OnLook(): void {
    // A fresh opening fetches the key players in any case. On a return from another screen that
    // happens only if some are lacking.
    if (!this._open_from_stack || this._LacksKeyPlayers()) this._FetchKeyPlayers();
  }

  protected override _GetPlayerName(id: string, family: EPlayerPosType): string | undefined {
    // Ids of this family belong to the user's own club, so a search among the opponent's players
    // would be the wrong place. An unknown player gives undefined.
    if (family === EPlayerPosType.Key) return this._KeyPlayerName(id);
    return g_game.mgr_pvp.GetTeamRosterInfo(this._team_id)?.GetPlayerInfo(id)?.playerName;
  }

  protected override _OnSaveRoster(): void {
    g_game.mgr_pvp.MaintainData(this._team_id);
  }

  protected override _SendMsg({ type, index }: TacticSlot): void {
    // The club's id goes along with the slot, as the receiver could not tell from type and index
    // whose tactics are meant.
    g_game.message.Send(EGameEvent.TeamRoleRosterTacticSelectOpen, type, index, this._team_id);
  }
}
