/*
 * Compares the two clubs of a match on a frame with two tab pages. The opening event brings only
 * the match: `pairingOf` looks up both clubs, and the screen opens only with a complete pairing,
 * so the scenes can rely on having both. The frame draws the match, the strengths and the chart,
 * and reports a chosen tab by event to the controller, which holds the pages and shows the one
 * asked for.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { CCompareTeamData } from "../club/CCompareTeamData";
import { CCompareTeamInfo } from "../club/CCompareTeamInfo";
import { onTabChosen, selectQuietly, showOnlyPage } from "../common/tabs";
import type { CBetMatch } from "../data/betting/betRecords";
import type { CTeam } from "../data/club/CTeam";
import { EGameEvent } from "../QGameEvent";
import type { MatchCell } from "../season/CFinalCellHelper";
import { CMatchCellHelper } from "../season/CMatchCellHelper";
import { drawStrengthCharts } from "../tools/strengthCharts";

/** A match and its clubs. Wherever they stand side by side, the away club is on the left. */
interface Pairing {
  match: CBetMatch;
  away: CTeam;
  home: CTeam;
}

/**
 * Used by the controller for the page and by the frame for the marked tab, so that the two agree
 * on a fresh opening.
 */
const FIRST_TAB = 0;

/** The two clubs of a match on offer, side by side. */
export class UIActivityBetCompare extends UIController<[pairing: Pairing]> {
  readonly name = "UIActivityBetOverview";

  private _pages: UIScene[] = [];

  Initialize(): void {
    this.AddSceneEx("scene/activity_betoverview.scene", UIActivityBetCompareScene);
    // The order must be that of the tabs, because the tab's index picks the page.
    this._pages = [
      this.AddSceneEx("scene/activity_betoverview_tap01.scene", UIActivityBetCompareOverviewScene),
      this.AddSceneEx("scene/activity_betoverview_tap02.scene", UIActivityBetCompareDataScene),
    ];
    this.On(EGameEvent.ActivityBetOverviewOpen, this._TryOpen, true);
    this.On(EGameEvent.ActivityBetOverviewClose, this.Close);
    this.On(EGameEvent.ActivityBetOverviewChangeTab, this._ShowPage);
  }

  private _TryOpen(match: CBetMatch): void {
    // Without both clubs the event has no effect. The match cell requests them first and sends the
    // event from the callback of that request.
    const pairing = pairingOf(match);
    if (!pairing) return;
    // Set before opening, so that the page chosen last time does not come up again.
    this._ShowPage(FIRST_TAB);
    this.Open(pairing);
  }

  private _ShowPage(tab: number): void {
    showOnlyPage(this._pages, tab);
  }
}

/**
 * Gives undefined if a side of the match is not set or its club is not found. A side that is not
 * set is passed through without a lookup.
 */
function pairingOf(match: CBetMatch): Pairing | undefined {
  const [home, away] = [match.home_team, match.away_team].map(
    (side) => side && g_game.mgr_team_info.GetTeamInfoById(side.team_id),
  );
  return home && away && { match, home, away };
}

class CBetCompareMatchCellHelper extends CMatchCellHelper {
  /** Draws the match, with each club's name in the color of its line on the chart. */
  UpdateInfoFromBetCompareMatch(row: MatchCell, match: CBetMatch): void {
    this._InitFromCell(row);
    this._UpdateInfoByData(match, true, false);
    // Colored after `_UpdateInfoByData`, so that these colors replace whatever it has given the
    // names. The labels are read only after `_InitFromCell` has taken over the new row.
    const names = [
      [this.lb_home_name, EColorType.home_line_color],
      [this.lb_away_name, EColorType.away_line_color],
    ] as const;
    for (const [name, color] of names) {
      if (name) Object.assign(name, { color: color.hexColorStr(), alpha: 1 });
    }
  }
}

class UIActivityBetCompareScene extends UIScene<Layout<"scene/activity_betoverview">> {
  private readonly _row_helper = new CBetCompareMatchCellHelper();

  override OnInitialize(): void {
    const { message } = g_game;
    this.SetCloseFun(this.ui.btn_close, this, () =>
      message.Send(EGameEvent.ActivityBetOverviewClose),
    );
    onTabChosen(this.ui.tab_change, (tab) =>
      message.Send(EGameEvent.ActivityBetOverviewChangeTab, tab),
    );
  }

  override OnOpen(pairing: Pairing): void {
    // A fresh opening marks the first tab, to match the page that `_TryOpen` has chosen. On a
    // return from the stack the user's tab is kept.
    if (!this._open_from_stack) selectQuietly(this.ui.tab_change, FIRST_TAB);
    this.OnReOpen(pairing);
  }

  override OnReOpen({ match, away, home }: Pairing): void {
    const { ui } = this;
    this._row_helper.UpdateInfoFromBetCompareMatch(ui.box_item, match);
    // The first label is the left one and so belongs to the away club.
    ui.lb_pow1.text = away.GetTeamPower().toFixed(2);
    ui.lb_pow2.text = home.GetTeamPower().toFixed(2);
    const charts = g_game.mgr_team_info.GetTwoTeamChartDataTbl(away, home);
    // The home club's chart goes first, although the away club is first in the lookup. Without
    // chart data the drawing still runs, with an empty list.
    drawStrengthCharts(
      ui.spt_radar,
      charts ? [charts.home_team_chart, charts.away_team_chart] : [],
    );
  }
}

class UIActivityBetCompareOverviewScene extends UIScene<
  Layout<"scene/activity_betoverview_tap01">
> {
  override OnOpen({ away, home }: Pairing): void {
    const { lb_title_area, lb_title_pow } = this.ui;
    lb_title_area.visible = !g_game.is_cn_strict;
    // The title changes together with the value: where `is_cn_strict` is set, `_DrawClub` does not
    // put the world ranking in its place.
    if (g_game.is_cn_strict) lb_title_pow.text = TR("TeamOverview_AverageQuality");
    this._DrawClub(this.ui.box_player1, away);
    this._DrawClub(this.ui.box_player2, home);
  }

  override OnReOpen(pairing: Pairing): void {
    this.OnOpen(pairing);
  }

  private _DrawClub(box: typeof this.ui.box_player1, team: CTeam): void {
    // Has to come first, since the ranking below is meant to replace the strength in `lb_pow`.
    CCompareTeamInfo.RefreshTeamInfo(box, team);
    box.lb_lv.text = TR(`LeagueName_${team.GetLeagueLevel()}`);
    // Shows the world ranking instead of the strength, except in the edition that hides rankings.
    if (!g_game.is_cn_strict) box.lb_pow.text = team.worldRank;
  }
}

class UIActivityBetCompareDataScene extends UIScene<Layout<"scene/activity_betoverview_tap02">> {
  override OnOpen({ away, home }: Pairing): void {
    // The away club goes first, as it stands on the left.
    CCompareTeamData.RefreshTeamData(away, home, this.ui.lst_data);
  }

  override OnReOpen(pairing: Pairing): void {
    this.OnOpen(pairing);
  }
}
