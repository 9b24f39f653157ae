/*
 * Shows one club's profile: logo, name, jerseys, league, arena, country and ranks, with edit
 * buttons if it is the user's own. The scene stores the club's id and the own-club flag on
 * opening, and `Refresh` draws everything from them. `Refresh` is also called from outside when
 * something about the user's club changes, so it must work at any time. Buttons that lead
 * elsewhere send messages, and the history and ranking buttons first do the work that those
 * screens depend on.
 */
import type { PointerEvent, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import type { CTeam } from "../data/club/CTeam";
import { ERankType } from "../data/rankings/MgrRank";
import { EGameEvent } from "../QGameEvent";
import { RefreshCountryFlag } from "../tools/flags";
import { drawJersey } from "../tools/jerseys";
import { RefreshLogo } from "../tools/logos";
import { drawContactButtons } from "./clubContacts";

const LEAGUE_COLOR = { gold: "#ffb601", usual: "#4c4c4c" };

/** The buttons that only the user's own club has, each with the event that opens its editor. */
const EDITORS = [
  ["btn_change_head", EGameEvent.ChangeLogoOpen],
  ["btn_change_name", EGameEvent.RenameOpen],
  ["btn_change_clothes", EGameEvent.ChangeJerseyLogoOpen],
  ["btn_nation_change", EGameEvent.ChangeCountryOpen],
  ["btn_team_name_change", EGameEvent.TeamFinanceStatiumRenameOpen],
] as const;

export class UIRoleOverviewScene extends UIScene<Layout<"scene/teamoverview_tap01">> {
  /**
   * The id is kept instead of the club, so that each `Refresh` looks up the current data.
   */
  private _team_id = "";
  private _is_own = false;

  override OnInitialize(): void {
    // These handlers need no club, so setting them once is enough. `Refresh` decides whether the
    // buttons are visible.
    for (const [button, event] of EDITORS) {
      UIScene.EasySetNormalClick(this.ui[button], this, () => g_game.message.Send(event));
    }
  }

  override OnOpen([clubId]: readonly string[], isOwn: boolean): void {
    this._team_id = clubId;
    this._is_own = isOwn;
    this.Refresh();
  }

  override OnReOpen(clubIds: readonly string[], isOwn: boolean): void {
    this.OnOpen(clubIds, isOwn);
  }

  Refresh(): void {
    const team = g_game.mgr_team_info.GetTeamInfoById(this._team_id);
    // The controller calls this on changes to the user's club, possibly before the scene is
    // loaded, when its parts can't be drawn yet. An unknown club leaves the earlier contents in
    // place.
    if (!team || !this.loaded) return;
    const { ui } = this;
    for (const [button] of EDITORS) ui[button].visible = this._is_own;
    this._DrawProfile(team);
    this._DrawCountry(team);
    // Hands over a redraw of the whole scene, for use after a contact button has changed
    // something.
    drawContactButtons(ui, team, () => this.Refresh());
    // Clubs run by the computer get no history button.
    ui.btn_history.visible = !team.IsAI();
    UIScene.EasySetNormalClick(ui.btn_history, this, () => openHistory(team));
  }

  private _DrawProfile(team: CTeam): void {
    const { ui } = this;
    RefreshLogo(team.logoId, ui.spt_head);
    ui.rlb_name.text = literal(team.name);
    drawJersey(ui.spt_home, team.jersey, { home: true });
    drawJersey(ui.spt_away, team.jersey, { home: false });
    ui.lb_match.text = team.GetLeagueName();
    ui.lb_match.color = team.is_gold_league ? LEAGUE_COLOR.gold : LEAGUE_COLOR.usual;
    ui.lb_time.text = team.GetCreateTime();
    ui.rlb_team_name.text = literal(team.stadium);
    ui.lb_sort_num.text = String(team.seats);
  }

  /** The China-restricted mode shows neither countries nor the national and world ranks. */
  private _DrawCountry(team: CTeam): void {
    const { ui } = this;
    const isShown = !g_game.is_cn_strict;
    this._DrawFlag(ui.spt_nation1, team.country);
    this._DrawFlag(ui.spt_nation2, team.nextCountry);
    for (const part of [ui.lb_nation_desc, ui.spt_nation1, ui.btn_nation_rank, ui.btn_world_rank]) {
      part.visible = isShown;
    }
    // The arrow and the second flag appear only while a change of country is pending. A club with
    // country 5 now and next season shows a single flag; with 8 for next season it shows both,
    // joined by the arrow.
    ui.img_arrow.visible = isShown && team.nextCountry !== team.country;
    ui.spt_nation2.visible = ui.img_arrow.visible;
    // Set again here because `Refresh` has just shown this button for every own club, whatever the
    // mode. This line must therefore run after that loop.
    ui.btn_nation_change.visible = isShown && this._is_own;

    ui.lb_nation_rank.text = team.countryRank;
    ui.lb_world_rank.text = team.worldRank;
    UIScene.EasySetNormalClick(ui.btn_nation_rank, this, () => openRanking(ERankType.Nation, team));
    UIScene.EasySetNormalClick(ui.btn_world_rank, this, () => openRanking(ERankType.World, team));
  }

  private _DrawFlag(flag: Sprite, country: number): void {
    RefreshCountryFlag(country, flag);
    // The handler keeps the country it was drawn with, so each flag names its own country.
    // Spreading the point places the tip at the click.
    UIScene.EasySetNormalClick(flag, this, ({ point }: PointerEvent) => {
      const text = g_game.mgr_country.GetCountryName(country);
      g_game.message.Send(EGameEvent.CommonTipsOpen, { text, ...point, leading: 10 });
    });
  }
}

/**
 * The history opens only from the callback of the request, so its screen doesn't start before the
 * answer is there.
 */
function openHistory(team: CTeam): void {
  g_game.mgr_team_history.SendGetTeamHistoryInfo(team.GetTeamId(), () =>
    g_game.message.Send(EGameEvent.TeamHistoryOpen, team),
  );
}

/**
 * Opens a ranking. Closes these details first, and also a ranking that they were opened from, so
 * that they don't pile up on the stack.
 */
function openRanking(kind: ERankType, team: CTeam): void {
  g_game.message.Send(EGameEvent.TeamDetailsClose);
  g_game.message.Send(EGameEvent.RankClose);
  // The club is passed in as an argument, so it is still at hand after the details have closed.
  // Its country goes along for the world ranking too.
  g_game.message.Send(EGameEvent.RankOpen, kind, team.country);
}
