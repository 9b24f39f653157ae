/*
 * Runs the frame around the lineup editor: it starts and ends the edit, draws the club and the
 * opponent, and counts down to the match. The lineup and its match are shared with other code
 * through `UIRosterConfig`, which this scene reads anew at each step. Tab changes and closing go
 * out as events. When the time left falls below the limit, the countdown saves the lineup, begins
 * a new edit and opens the window again.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { SECONDS_PER_MINUTE } from "../common/durations";
import { onTabChosen, selectQuietly } from "../common/tabs";
import { MgrChallengeRoster } from "../data/roster/MgrChallengeRoster";
import type { RosterArgs } from "../events/payloads/roster";
import { PromptGroup } from "../prompt/PromptGroup";
import { PromptBasicMedal } from "../prompt/rosterPrompts";
import { EMatchType, ERosterTab, ERosterType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { RefreshLogo } from "../tools/logos";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import {
  type MatchNotice,
  noticeOfChallenge,
  noticeOfMatch,
  noticeWithoutMatch,
} from "./matchNotice";
import { RosterScene } from "./RosterScene";
import { beginEdit, endEdit, saveAtDeadline, showEdit } from "./rosterEdit";
import { UIRosterConfig } from "./UIRosterConfig";

/**
 * An upper bound: with fewer finished matches, the quick setting gets those there are.
 */
const QUICK_SET_MATCHES = 4;
const INFO_TIP = {
  x: 34,
  y: 140,
  min_w: 455,
  max_w: 455,
  align: "center",
  valign: "middle",
} as const;

/** The frame of the roster window: the club, the tabs, and the match that the lineup is for. */
export class RosterMainHeaderScene extends RosterScene<Layout<"scene/gameteam_bg">> {
  /** Whether the lineup still has to be saved when its deadline passes. */
  private _is_time_limit = true;
  /** How many seconds before a match the lineup is locked. */
  private _set_limit_time = 0;

  OnInit(...args: RosterArgs): void {
    beginEdit(...args);
  }

  override OnInitialize(): void {
    const { btn_close, btn_help, btn_info, btn_quick, tab_fun } = this.ui;
    // In seconds, from the first row of the league table. Without that row the limit is 0, and the
    // lineup is saved only once the start time has passed.
    this._set_limit_time = g_game.zdb.league.GetRowData(0)?.EditEndTime ?? 0;
    this.SetCloseFun(btn_close, this, () => {
      // Belongs to the user's own closing. The deadline closes the window too, but through
      // `_CloseWindow` alone, as a new edit has begun by then.
      endEdit();
      this._CloseWindow();
    });
    bindHelpButton(btn_help, EFAQSection.STRATEGY);
    UIScene.EasySetNormalClick(btn_info, this, () => {
      // Chosen at the tap, since the lineup on show may have changed since the button was bound.
      // The limit is given in minutes, so 1800 seconds read as 30.
      const key = UIRosterConfig.roster?.holds_own ? "roster_own_lineup_tips" : "main_setting_tips";
      const text = TR(key, this._set_limit_time / SECONDS_PER_MINUTE);
      g_game.message.Send(EGameEvent.CommonTipsOpen, { ...INFO_TIP, text });
    });
    UIScene.EasySetNormalClick(btn_quick, this, this._OnQuickSetClick);
    new PromptGroup().AddToTabs(tab_fun, { [ERosterTab.Rank]: PromptBasicMedal });
    onTabChosen(tab_fun, (tab) => g_game.message.Send(EGameEvent.TeamRosterTabChange, tab));
  }

  override OnOpen(...args: RosterArgs): void {
    const [, , tab = ERosterTab.LineUp] = args;
    showEdit(...args);
    // Coming back from a screen above keeps the chosen match, the intensity and the tab. A fresh
    // opening takes them from the lineup and the arguments, and lets the deadline save once more.
    // `RosterScene` clears the flag on a reopening, so that counts as fresh.
    if (!this._open_from_stack) {
      UIRosterConfig.match = UIRosterConfig.roster?.match;
      UIRosterConfig.intensity = UIRosterConfig.roster?.GetRosterData().moraleLevel;
      this._is_time_limit = true;
      g_game.message.Send(EGameEvent.TeamRosterTabChange, tab);
    }
    this.ui.rlb_team_name.text = literal(g_game.mgr_role_info.roleName);
    RefreshLogo(g_game.mgr_role_info.logo, this.ui.spt_icon);
    this.RefreshMatch();
  }

  ShowTab(tab: ERosterTab): void {
    selectQuietly(this.ui.tab_fun, tab);
    this.ui.box_match_notice.visible = tab !== ERosterTab.Rank;
  }

  /** Redraws the venue's line, which also names the defensive intensity. */
  RefreshMatchDefence(): void {
    this.ui.rlb_match_tactics.text = this._Notice().venue;
  }

  RefreshMatch(): void {
    const { lb_time, btn_info } = this.ui;
    const { match, roster_type } = UIRosterConfig;
    this._DrawNotice(this._Notice());

    // Only the user's own lineup has a running countdown. With another type of lineup, the text
    // set below stays as it is.
    const countsDown = match !== undefined && roster_type === ERosterType.SelfRoster;
    btn_info.visible = countsDown;
    lb_time.visible = match !== undefined;
    lb_time.text = match ? g_game.tools.GetNextMatchTip(match) : "";
    // An earlier lineup may have left the countdown running, so the other case has to stop it.
    if (countsDown) this.StartCountdown(this._CountDown);
    else this.StopCountdown(this._CountDown);
  }

  /**
   * A challenge is tested first, as it needs no match and would otherwise end in the notice for
   * none. For a match the intensity comes from the data being edited, not from `GetRosterData`,
   * which `OnOpen` reads.
   */
  private _Notice(): MatchNotice {
    const { roster, match } = UIRosterConfig;
    if (roster instanceof MgrChallengeRoster) return noticeOfChallenge(roster);
    if (!roster || !match) return noticeWithoutMatch();
    return noticeOfMatch(match, roster.GetEditRosterData().moraleLevel);
  }

  /**
   * A logo of 0 counts as none, just like a missing one, and brings up the placeholder. The rank
   * is written in any case but shown only for league matches.
   */
  private _DrawNotice({ name, venue, type, logo, rank = 0 }: MatchNotice): void {
    const { ui } = this;
    ui.rlb_opp_name.text = name;
    ui.rlb_match_tactics.text = venue;
    ui.spt_rank.visible = type === EMatchType.LEAGUE;
    ui.lb_opp_rank.text = String(rank);
    ui.spt_opp_icon.visible = Boolean(logo);
    ui.img_no_logo.visible = !logo;
    if (logo) RefreshLogo(logo, ui.spt_opp_icon);
    ui.img_match_type.visible = Boolean(type);
    if (!type) return;
    ui.img_match_type.skin = g_game.tools.GetMatchIconByMatchType(type);
    ui.lb_match_type.text =
      type === EMatchType.CHALLENGE ? TR("roster_challenge") : g_game.tools.GetMatchTypeTitle(type);
  }

  private _CountDown(): void {
    const remaining = (UIRosterConfig.match?.start_time ?? 0) - g_game.GetServerTime();
    this.ui.lb_time.text = remaining > 0 ? g_game.tools.ConverIntervalDesc(remaining) : "";
    // The limit itself is still in time: with 600 seconds, nothing happens at 600 and the save
    // starts at 599.
    if (remaining >= this._set_limit_time || !this._is_time_limit) return;
    // Cleared before the request, as the countdown goes on ticking and would save again at each
    // step.
    this._is_time_limit = false;
    // The new edit is begun from the save's callback, and the window is opened again from the
    // callback of that. In between the user can act, so the state is read once more at the end.
    saveAtDeadline(() =>
      g_game.mgr_roster.SendBeginEdit(() => {
        const { message, mgr_roster } = g_game;
        const { roster } = UIRosterConfig;
        // The user has closed the window meanwhile, or opened another lineup above it.
        if (!roster) mgr_roster.EndEdit();
        if (roster !== mgr_roster) return;
        // The old lineup is let go before anything closes. The pickers that may be open above the
        // window are closed with it, as they were opened for that lineup.
        UIRosterConfig.Clear();
        message.Send(EGameEvent.TeamRosterPickRollClose);
        message.Send(EGameEvent.TeamRosterTacticSelectClose);
        this._CloseWindow();
        // Passes on the tab in view, so the window opens again where the user was.
        const { selectedIndex } = this.ui.tab_fun;
        message.Send(EGameEvent.TeamRosterOpen, ERosterType.SelfRoster, undefined, selectedIndex);
      }, "noMask"),
    );
  }

  /**
   * Shared by the user's closing and the deadline. It does not end the edit, which is left to the
   * caller.
   */
  private _CloseWindow(): void {
    g_game.mgr_simulate_def.SetRefreshMgr();
    g_game.message.Send(EGameEvent.TeamRosterMainClose);
  }

  private _OnQuickSetClick(): void {
    // Takes the end of the list: of ten matches, those at index 6 to 9. An empty list gives an
    // empty slice, which the next line turns into a message.
    const matches = g_game.mgr_schedule.GetMyFinishMatch().slice(-QUICK_SET_MATCHES);
    if (matches.length === 0) Application.MessageBoxOk("", TR("pre_set_tactics_no_game_history"));
    else g_game.message.Send(EGameEvent.TeamRosterQuickSetChangeState, true, matches);
  }
}
