/*
 * Fills three pages that compare the club `own` with the club `other`: general information,
 * strength, and a list of data. Each page only implements `_Fill`, which gets both clubs as
 * arguments. The first and last pages hand the work to helper classes, while the strength page
 * composes its texts and charts itself.
 */
import { g_game, TR } from "../../game/globals";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import type { CTeam } from "../data/club/CTeam";
import { matchUpAdvice } from "../data/club/comparison";
import { drawStrengthCharts } from "../tools/strengthCharts";
import { CCompareTeamData } from "./CCompareTeamData";
import { CCompareTeamInfo } from "./CCompareTeamInfo";
import { UIComparisonScene } from "./UIRoleCompareScene";

export class UIRoleCompareOverviewScene extends UIComparisonScene<
  Layout<"scene/teamoverview_tap02_1">
> {
  protected _Fill(own: CTeam, other: CTeam): void {
    this.ui.lb_title_area.visible = !g_game.is_cn_strict;
    CCompareTeamInfo.RefreshTeamInfo(this.ui.box_player1, own);
    CCompareTeamInfo.RefreshTeamInfo(this.ui.box_player2, other);
  }
}

export class UIRoleComparePowScene extends UIComparisonScene<Layout<"scene/teamoverview_tap02_2">> {
  protected _Fill(own: CTeam, other: CTeam): void {
    const { spt_bg, lb_pow1, lb_pow2, box_title1, box_title2, box_title3 } = this.ui;
    lb_pow1.text = own.GetTeamPower().toFixed(2);
    lb_pow2.text = other.GetTeamPower().toFixed(2);
    // The other club goes first in this call, unlike in the rest of the method. Without chart
    // data, an empty array is drawn.
    const charts = g_game.mgr_team_info.GetTwoTeamChartDataTbl(other, own);
    drawStrengthCharts(spt_bg, charts ? [charts.home_team_chart, charts.away_team_chart] : []);

    const star = other.GetStrongestPlayer();
    // A missing star leaves undefined in the first place, so `box_title1` is hidden and the advice
    // still begins in `box_title2`. With a star and one piece of advice, two boxes show and the
    // third is hidden. Advice beyond the second piece has no box.
    const lines = [
      star && TR("TeamOverview_tip1", literal(star.playerName)),
      ...matchUpAdvice(own.GetTeamPlayerAvgAttributeTbl(), other.GetTeamPlayerAvgAttributeTbl()),
    ];
    for (const [index, box] of [box_title1, box_title2, box_title3].entries()) {
      box.visible = lines[index] !== undefined;
      box.rlb_text.text = lines[index] ?? "";
    }
  }
}

export class UIRoleCompareDataScene extends UIComparisonScene<
  Layout<"scene/teamoverview_tap02_3">
> {
  protected _Fill(own: CTeam, other: CTeam): void {
    CCompareTeamData.RefreshTeamData(own, other, this.ui.lst_data);
  }
}
