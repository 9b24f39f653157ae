/*
 * Shows the national cup as a frame with three pages, of which one is visible at a time. The
 * frame's scene owns the chosen tab and sends its index in an event. The controller receives that
 * event and shows the page at the same index, so a click on a tab and the opening of the window
 * take the same path. The schedule page fills its list from the group-stage matches and fills it
 * again after each schedule update.
 */
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { onTabChosen, showOnlyPage } from "../../common/tabs";
import type { CMatch } from "../../data/season/CMatch";
import { EMatchType, ENationalCupType, ENationalMatchTab } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { drawFlag } from "../../tools/flags";
import { CMatchCellHelper } from "../CMatchCellHelper";
import { fillByRound } from "../longLists";
import { UIEventNationalCupKnockScene } from "./UIEventNationalCupKnockScene";
import { UIEventNationalCupRankScene } from "./UIEventNationalCupRankScene";

/** The national cup: its group stage, its bracket and its ranking. */
export class UIEventNationalCupMain extends UIController<[tab: ENationalMatchTab]> {
  readonly name = "UIEventNationalCupMain";
  private _tabs: UIScene[] = [];

  Initialize(): void {
    this.AddSceneEx("scene/gamecenter_nationalcup.scene", UIEventNationalCupMainScene);
    // The order must match the tabs' order, because the chosen index picks the page from this
    // array.
    this._tabs = [
      this.AddSceneEx("scene/gamecenter_nationalcup_tap01.scene", UIEventNationalCupScheduleScene),
      this.AddSceneEx("scene/gamecenter_nationalcup_tap02.scene", UIEventNationalCupKnockScene),
      this.AddSceneEx("scene/gamecenter_nationalcup_tap03.scene", UIEventNationalCupRankScene),
    ];
    this.On(EGameEvent.MatchEventNationCupOpen, this.Open);
    this.On(EGameEvent.MatchEventNationCupClose, this.Close);
    // The frame's scene sends this event from its own `_ShowTab`, since the array of pages is held
    // here.
    this.On(EGameEvent.MatchEventNationCupSelectChange, this._ShowTab);
  }

  private _ShowTab(shown: ENationalMatchTab): void {
    showOnlyPage(this._tabs, shown);
  }
}

class UIEventNationalCupMainScene extends UIScene<Layout<"scene/gamecenter_nationalcup">> {
  override OnInitialize(): void {
    const { btn_close, btn_tips, tab_show } = this.ui;
    const { message } = g_game;
    this.SetCloseFun(btn_close, this, () => message.Send(EGameEvent.MatchEventNationCupClose));
    UIScene.EasySetNormalClick(btn_tips, this, () =>
      message.Send(EGameEvent.MatchEventNationCupTipsOpen),
    );
    onTabChosen(tab_show, () => this._ShowTab());
  }

  override OnOpen(tab: ENationalMatchTab): void {
    const { tab_show, spt_nation, box_nation, rlb_nation, btn_tips } = this.ui;
    const { country } = g_game.mgr_role_info;
    // A cup of one country names that country in its title. Any other type gets the general title
    // and, where allowed, the button for the list of flags.
    const isOneCountry = g_game.mgr_schedule.NationalCupInfo.Type === ENationalCupType.National;
    drawFlag(country, spt_nation, box_nation);
    // The button only opens a list of flags, which the China-restricted edition does not show.
    btn_tips.visible = !isOneCountry && !g_game.is_cn_strict;
    rlb_nation.text = isOneCountry
      ? TR("Nationalcup_Group1", TR(`countryname_${country}`))
      : TR("Nationalcup_Group3");
    // On a return from the stack, the tab that the user had chosen stays selected, and `tab` is
    // ignored.
    if (!this._open_from_stack) tab_show.selectedIndex = tab;
    // Needed even when the index was not set above, so that the page and `rlb_tips` still match
    // the selected tab.
    this._ShowTab();
  }

  private _ShowTab(): void {
    const tab = this.ui.tab_show.selectedIndex;
    this.ui.rlb_tips.visible = tab === ENationalMatchTab.Rank;
    g_game.message.Send(EGameEvent.MatchEventNationCupSelectChange, tab);
  }
}

class UIEventNationalCupScheduleScene extends UIScene<
  Layout<"scene/gamecenter_nationalcup_tap01">
> {
  override OnInitialize(): void {
    this.ListPanelUpdateCallback(this.ui.plst_match, this._DrawRow);
    this.On(EGameEvent.ScheduleDataUpdate, this._Fill);
  }

  override OnOpen(): void {
    this._Fill();
  }

  private _Fill(): void {
    fillByRound(
      this.ui.plst_match,
      g_game.mgr_schedule.GetMatchListByType(EMatchType.COUNTRY_CUP_GROUP),
    );
  }

  /**
   * Draws both kinds of rows. A match that opens a round arrives twice, first for the heading and
   * then for its own row, so the cell's parts tell which one to draw.
   */
  private _DrawRow(
    cell: Cell<"scene/gamecenter_nationalcup_tap01", "plst_match">,
    _index: number,
    match: CMatch,
  ): void {
    if ("box_match" in cell) {
      CMatchCellHelper.Instance.UpdateInfoFromCommomMatch(cell.box_item, match);
      return;
    }
    // A missing team or level falls back to 0, which gives an empty label instead of a league
    // name.
    const league = (level = 0) => (level > 0 ? g_game.tools.GetLeagueName(level) : "");
    cell.lb_round.text = TR("schedule_all_roundtitle", match.round);
    cell.lb_home_lv.text = league(match.home_team?.league_lv);
    cell.lb_away_lv.text = league(match.away_team?.league_lv);
  }
}
