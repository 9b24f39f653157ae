/*
 * Draws the head of the comparison of two clubs and handles its buttons: choosing a view,
 * preparing a lineup against the other club, and challenging it. The base class looks up both
 * clubs and swaps their order, so its subclasses only have to fill in what they show. A chosen
 * view travels as a message to the controller, which switches the views and reports the new number
 * back through `SetView`.
 */
import type { Scene } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { UIChooserScene } from "../common/UIChooserScene";
import type { CTeam } from "../data/club/CTeam";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import { EGameEvent } from "../QGameEvent";
import { RefreshLogo } from "../tools/logos";

/** The language keys of the titles of the comparison's views. */
const _arr_text = [
  "teamoverview_comparison2",
  "TeamOverview_Comparison",
  "teamoverview_comparison3",
];

/**
 * A scene of the comparison. The open arguments name the other club first, but the user's own is
 * drawn first.
 */
export abstract class UIComparisonScene<Ui extends Scene> extends UIScene<Ui> {
  /**
   * Called only when both clubs are found, so implementations needn't check for missing ones.
   */
  protected abstract _Fill(own: CTeam, other: CTeam): void;

  override OnOpen(clubIds: readonly string[], isOwn: boolean): void {
    const [other, own] = clubIds.map((id) => g_game.mgr_team_info.GetTeamInfoById(id));
    // When the user's own club is opened, or either club isn't known, the scene keeps what it
    // showed before.
    if (!isOwn && own && other) this._Fill(own, other);
  }

  override OnReOpen(clubIds: readonly string[], isOwn: boolean): void {
    this.OnOpen(clubIds, isOwn);
  }
}

/**
 * Shows both clubs, the choice of view, and the buttons to challenge the other club and to arrange
 * its lineup.
 */
export class UIRoleCompareScene extends UIComparisonScene<Layout<"scene/teamoverview_tap02">> {
  private _view = 0;

  override OnInitialize(): void {
    UIScene.EasySetNormalClick(this.ui.btn_tabs, this, () => {
      // Offers only the views not shown now: with view 1 open, the chooser gets 0 and 2.
      const others = [..._arr_text.keys()].filter((view) => view !== this._view);
      g_game.message.Send(EGameEvent.TeamCompareTipOpen, others);
    });
  }

  /**
   * May be called before the scene is loaded, when there is no button yet. The number is then just
   * stored, and `_Fill` calls this again to set the label.
   */
  SetView(view: number): void {
    this._view = view;
    if (this.loaded) this.ui.btn_tabs.label = TR(_arr_text[view]);
  }

  protected _Fill(own: CTeam, other: CTeam): void {
    const { box_player1, box_player2, btn_predict_formation, btn_challenge } = this.ui;
    this._DrawClub(box_player1, own);
    this._DrawClub(box_player2, other);
    this.SetView(this._view);
    // Gray is only a look here. The click still reaches `setLineup`, which explains the lock in a
    // message box.
    btn_predict_formation.gray = !maySetLineups();
    // Both handlers hold the id of the other club, so they are set again whenever another club is
    // filled in.
    UIScene.EasySetNormalClick(btn_predict_formation, this, () => setLineup(other.GetTeamId()));
    UIScene.EasySetNormalClick(btn_challenge, this, () => challenge(other.GetTeamId()));
  }

  private _DrawClub(box: typeof this.ui.box_player1, team: CTeam): void {
    RefreshLogo(team.logoId, box.spt_player);
    box.lb_name.text = literal(team.name);
    box.lb_lv.text = team.GetLeagueName();
  }
}

export class UIRoleCompareTipScene extends UIChooserScene {
  protected _TitleOf(view: number): string {
    return TR(_arr_text[view]);
  }

  protected _OnChosen(view: number): void {
    // The controller answers by showing the view, which in turn updates the label of the view
    // button.
    g_game.message.Send(EGameEvent.TeamCompareTabChange, view);
  }
}

function maySetLineups(): boolean {
  const needed = g_game.GetParamVal(ZParameterIndex.TLP_UNLOCK_PRIMARY_DEF_LV);
  // Goes by the highest league level ever reached, so a club that drops to a lower league keeps
  // the feature. Reaching exactly the needed level is enough.
  return g_game.mgr_role_info.GetHistoryMaxLeagueLevel() >= needed;
}

function setLineup(teamId: string): void {
  if (maySetLineups()) g_game.mgr_pvp.SendPVPSimDefence(teamId);
  else Application.MessageBoxOk("", TR("challenge_lock"));
}

function challenge(teamId: string): void {
  // Read once, so the question and the challenge itself use the same fee.
  const fee = g_game.mgr_pvp.GetChallengeFee();
  const start = () => g_game.mgr_pvp.ChallengePvp(teamId, fee);
  // During this step of the guide the challenge starts without the question, though the fee is
  // passed on all the same.
  if (g_game.mgr_guide.IsStarted(EGuideIndex.WelcomeLeague)) {
    start();
    return;
  }
  const question = TR("challenge_match", g_game.tools.FormatNumber(fee));
  const [title, okLabel] = [TR("challenge_title"), TR("challenge_button")];
  Application.MessageBoxOkCancel(title, question, okLabel, undefined, start);
}
