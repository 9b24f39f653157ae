/*
 * Draws the part of the window that stays the same across tabs: portrait, facts, club, salary,
 * jersey, state marks and the tab bar. `RefreshUI` gets the listed record from the source, swaps
 * it for the roster's record if there is one, and passes it to the drawing methods. `ShowTab` also
 * works alone, for when only the tab changes. Closing and tab changes go out through the source,
 * so the header doesn't depend on which window holds it.
 */
import { GameChannel } from "../../game/GameChannel";
import { g_game } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { HUNDREDTHS } from "../data/players/attributes";
import type { CPlayerData } from "../data/players/CPlayerData";
import { RefreshSkillMedal } from "../medals/medalDrawing";
import { PromptBasicMedalsInPlayer } from "../prompt/PromptBasicMedalsInPlayer";
import { PromptGroup } from "../prompt/PromptGroup";
import type { EPlayerTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawFace } from "../tools/avatars";
import { drawFlag } from "../tools/flags";
import { RefreshJerseyA } from "../tools/jerseys";
import { EFAQSection, Helpshift } from "../vendors/helpshift/Helpshift";
import { PlayerPageScene } from "./PlayerPageScene";
import { drawStates, shownStates } from "./shownStates";
import { EPlayerTip, type UITeamPlayersTipScene } from "./UITeamPlayersTipScene";

type MedalCell = Cell<"scene/basketballer_bg", "list_medal">;

/**
 * A player with this jersey number has none to show, so the whole jersey box is hidden.
 */
const NO_NUMBER = 10000;

/** The window's frame, the player's portrait and facts, and the tab bar. */
export class UITeamPlayersScene extends PlayerPageScene<Layout<"scene/basketballer_bg">> {
  /** Explains a fact when it is tapped. Only the shown player's header has this tip. */
  private _tip?: UITeamPlayersTipScene;
  private _medal_prompt?: PromptBasicMedalsInPlayer;

  SetTip(tip: UITeamPlayersTipScene): void {
    this._tip = tip;
    // The tip stays hidden until a fact is tapped.
    tip.visible = false;
  }

  override OnInitialize(): void {
    const { ui } = this;
    UIScene.EasySetNormalClick(ui.btn_close, this, () => this.source.SendClose());
    UIScene.EasySetNormalClick(ui.btn_help, this, () =>
      Helpshift.ShowFAQs(EFAQSection.PLAYER_DETAIL),
    );
    UIScene.EasySetNormalClick(ui.spt_uniforms_1, this, this._OnJerseyClick);
    for (const [control, tip] of [
      [ui.spt_nation, EPlayerTip.Nation],
      [ui.btn_age_explain, EPlayerTip.Age],
      [ui.spt_age_lock, EPlayerTip.Age],
      [ui.lb_pay, EPlayerTip.Salary],
      [ui.box_state, EPlayerTip.States],
    ] as const) {
      // Looks up `_tip` at the time of the tap, because `SetTip` is called only after the scene
      // has been added. In a header without a tip, the tap does nothing.
      UIScene.EasySetNormalClick(control, this, () => this._tip?.ShowIndex(tip));
    }
    ui.tab_fun.selectHandler = (tab) => this._OnTabSelect(tab);
    this.ListUpdateCallback(ui.list_medal, this._DrawMedal);
    const medalDot = ui.tab_fun.item1.spt_corner;
    this._medal_prompt = new PromptGroup().Add(PromptBasicMedalsInPlayer, medalDot);
  }

  RefreshUI(): void {
    const { ui, player: listed } = this;
    // The tab bar and the help button don't depend on the player, so they are drawn even when
    // there is none, as for a neighbour beyond the end of the list.
    this.ShowTab();
    ui.btn_help.visible = GameChannel.IsKolpWeb() && g_game.IsEnableHelpshift;
    if (!listed) return;
    this._medal_prompt?.InitCheckVisible(listed.playerId);

    // Prefers the roster's record of the club's players, as `listed` may lack recent changes, such
    // as a new jersey number.
    const player = g_game.mgr_roster.FindPlayerData(listed.playerId) ?? listed;
    const { is_player_form } = this.source;
    this._tip?.SetPlayerData(player, is_player_form);
    this._DrawFacts(player);
    this._DrawClub(player, listed);

    const states = shownStates(player, is_player_form);
    drawStates(states, [ui.spt_state1, ui.spt_state2, ui.spt_state3]);
    // Hiding the box also removes the tap area of the states tip when there is no state to
    // explain.
    ui.box_state.visible = states.length > 0;
  }

  /** Marks the current tab in the tab bar. Without the bar, shows the tab's name as a title. */
  ShowTab(): void {
    const { tab_fun, lb_tab_title } = this.ui;
    tab_fun.selectedIndex = this.source.GetCurTabIndex();
    tab_fun.visible = this.source.IsShowTab();
    lb_tab_title.visible = !tab_fun.visible;
    // Read after `selectedIndex` is set, so that the title belongs to the current tab.
    lb_tab_title.text = tab_fun.selection?.label ?? "";
  }

  private _DrawFacts(player: CPlayerData): void {
    const { ui } = this;
    drawFace(ui.box_head, player.playerFace);
    drawFlag(player.playerNational, ui.spt_nation, ui.lb_name);
    ui.lb_name.text = player.playerName;
    ui.lb_pow.text = String(player.GetOverrall());
    ui.lb_age.text = String(player.playerAge);
    ui.btn_age_explain.visible = !player.isRetired;
    ui.spt_age_lock.visible = player.untradeable;
    ui.lb_height.text = String(player.playerHeight);
    // The BMI is stored in hundredths and shown as a whole number: 2315 becomes 23.
    ui.lb_bmi.text = String(Math.round(player.playerBmi / HUNDREDTHS));
    ui.list_medal.array = player.GetSkill();
    g_game.tools.DrawPlayerAdvantage(player, ui.lb_pos1, ui.lb_pos2);
    g_game.tools.DrawPlayerStar(player, ui.lst_star);
  }

  /**
   * Needs both records: the salary and the jersey number come from `player`, which may be the
   * fresher one, while the club name and the jersey design come from `listed`.
   */
  private _DrawClub(player: CPlayerData, listed: CPlayerData): void {
    const { ui } = this;
    const { is_player_form } = this.source;
    // The record of one of the club's players may have an outdated club name. The player auctioned
    // in the guide has no club.
    const club = listed.GetIsSelfPlayer() ? g_game.mgr_role_info.roleName : listed.teamName;
    ui.lb_team_desc.visible = is_player_form && club !== "";
    ui.rlb_team.visible = ui.lb_team_desc.visible;
    ui.rlb_team.text = literal(club);
    ui.lb_pay.visible = is_player_form && !player.IsFame();
    ui.lb_pay_desc.visible = ui.lb_pay.visible;
    // The salary is followed by the next salary in brackets.
    ui.lb_pay.text = `${g_game.tools.FormatNumber(player.playerSalary)}(${g_game.tools.FormatNumber(player.GetNextSalary())})`;

    ui.box_unniforms.visible = is_player_form && player.playerNumber !== NO_NUMBER;
    const { spt_uniforms_1: shirt, spt_uniforms_2: pattern, lb_num } = ui;
    const [home, jersey] = [player.GetIsSelfPlayer(), listed.playerJersey];
    RefreshJerseyA(true, home, jersey, shirt, pattern, false, lb_num, String(player.playerNumber));
  }

  private _DrawMedal(cell: MedalCell, _index: number, slotValue: number): void {
    RefreshSkillMedal(cell.spt_bg, cell.spt_icon, slotValue);
  }

  /** Opens the tapped tab. Ignores selections made by `ShowTab`, which the tab bar reports too. */
  private _OnTabSelect(tab: EPlayerTab): void {
    if (tab === this.source.GetCurTabIndex()) return;
    // Comes after the check above, so only a real change of tab makes the click sound.
    g_game.tools.PlayClickSound();
    this.source.SendTabIndexChange(tab);
  }

  private _OnJerseyClick(): void {
    const { player } = this;
    // The number can be changed only for a player who is in the roster and not on sale. The jersey
    // is drawn for other players too, so the tap has to be filtered here.
    if (!player || player.IsInSell() || !g_game.mgr_roster.FindPlayerData(player.playerId)) return;
    g_game.message.Send(EGameEvent.TeamPlayerChangeNumOpen, player);
  }
}
