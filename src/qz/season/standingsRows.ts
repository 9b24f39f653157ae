import type { Label } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { literal } from "../../utils/literal";
import { numbered } from "../../utils/numbered";
import { GetColorRGBStr } from "../../utils/QColorRGBA";
import { openClub } from "../common/links";
import type { CLeagueTeamData, TeamStatistic } from "../data/season/CLeagueRank";
import { EBoxScoreType as Stat } from "../QGameEnum";
import { RefreshLogo } from "../tools/logos";
import { resultPlate } from "../tools/resultPlate";

/**
 * The statistics in each column. Where there are two, they are the shots made and attempted. A
 * column is sorted by its last statistic.
 */
export const STATISTIC_COLUMNS: readonly (readonly TeamStatistic[])[] = [
  [Stat.FGM, Stat.FGA],
  [Stat.FG],
  [Stat.F3PM, Stat.F3PA],
  [Stat.F3PG],
  [Stat.FTM, Stat.FTA],
  [Stat.FT],
  [Stat.REB],
  [Stat.OREB],
  [Stat.DREB],
  [Stat.AST],
  [Stat.STL],
  [Stat.BLK],
  [Stat.TOV],
  [Stat.PF],
  [Stat.PTS],
];

/** The language keys of the statistics' headings. */
export const MAP_BOX_TYPE_TO_KEY: ReadonlyMap<Stat, string> = new Map([
  [Stat.Min, "common_statistics_minute"],
  [Stat.FGM, "common_statistics_field_goal"],
  [Stat.FGA, "common_statistics_field_goal"],
  [Stat.FG, "player_details_statistics_button_field_goal"],
  [Stat.F3PM, "common_statistics_3point_field_goal"],
  [Stat.F3PA, "common_statistics_3point_field_goal"],
  [Stat.F3PG, "player_details_statistics_button_3_pointer"],
  [Stat.FTM, "common_statistics_free_throw"],
  [Stat.FTA, "common_statistics_free_throw"],
  [Stat.FT, "player_details_statistics_button_free_throw"],
  [Stat.REB, "common_player_rebounding"],
  [Stat.OREB, "common_statistics_offensive_rebound"],
  [Stat.DREB, "common_statistics_defensive_rebound"],
  [Stat.AST, "common_statistics_assist"],
  [Stat.STL, "common_statistics_steal"],
  [Stat.BLK, "common_statistics_block"],
  [Stat.TOV, "common_statistics_turnover"],
  [Stat.PF, "common_statistics_personal_foul"],
  [Stat.PTS, "common_statistics_point"],
]);

export function statisticHeading(type: Stat): string {
  const key = MAP_BOX_TYPE_TO_KEY.get(type);
  return key ? TR(key) : "";
}

export function writeRecordHeadings({
  img_win,
  img_lose,
}: Record<"img_win" | "img_lose", { lb: Label }>): void {
  img_win.lb.text = resultPlate(true).text;
  img_lose.lb.text = resultPlate(false).text;
}

type ClubCell = Cell<"scene/gamecenter_league_tap01", "lst_rank">;
type FiguresCell = Cell<"scene/gamecenter_league_tap01", "lst_detail">;
/** A row's figures in the national cup's table, which shows only the club's record. */
type RecordCell = Pick<FiguresCell, "img_back" | "lb_win" | "lb_lose" | "lb_odds">;

const GREEN = "ui/basic/bg_title_g.png";
const BLUE = "ui/basic/bg_title_b.png";
/** The background of a club's rank, by the zone of the table that the club is in. */
const ZONES = ["", GREEN, BLUE, "ui/basic/bg_title_o.png", "ui/basic/bg_title_r.png"];
const CUP_QUALIFIERS = 16;

/** Tints the row of the user's own club, and returns the color of the row's texts. */
function markOwnRow(cell: ClubCell | RecordCell, { is_self }: CLeagueTeamData): string {
  const { TeamRankMyTeamObjColor, TeamRankMyTeamLabelColor, White, Black } = EColorType;
  g_game.tools.AddColorFilterToItem(is_self ? TeamRankMyTeamObjColor : White, cell.img_back);
  return GetColorRGBStr(is_self ? TeamRankMyTeamLabelColor : Black);
}

/** Draws the club of a row in the standings: its rank, movement, logo and name. */
export class CLeagueRankHelper {
  static readonly Instance = new CLeagueRankHelper();

  InitFromCell(cell: ClubCell, row: CLeagueTeamData, isCup = false): void {
    const cupZone = row.rank > CUP_QUALIFIERS ? BLUE : GREEN;
    const zone = isCup ? cupZone : (ZONES[row.state] ?? "");
    cell.img_bg.skin = zone;
    cell.lb_num.text = String(row.rank);
    cell.lb_num.color = GetColorRGBStr(zone ? EColorType.White : EColorType.Black);
    for (const [index, mark] of [cell.img_up, cell.img_balance, cell.img_down].entries()) {
      mark.visible = row.up_down === index + 1;
    }
    cell.lb_name.text = literal(row.team_name);
    cell.lb_name.color = markOwnRow(cell, row);
    RefreshLogo(row.icon, cell.spt_icon);
    UIScene.EasySetNormalClick(cell, this, () => openClub(row.id));
  }
}

/** Draws a row's figures: its record and, in the league, its statistics. */
export class CLeagueDetailHelper {
  static readonly Instance = new CLeagueDetailHelper();

  InitFromCell(cell: FiguresCell | RecordCell, row: CLeagueTeamData, withColumns = true): void {
    const write = (label: Label, text: string | number, color: string) =>
      Object.assign(label, { text: String(text), color });
    const color = markOwnRow(cell, row);
    write(cell.lb_win, row.win, color);
    write(cell.lb_lose, row.lost, color);
    write(cell.lb_odds, row.odds, row.odds_color);
    if (!withColumns || !("lb_1" in cell)) return;
    for (const [column, label] of numbered(cell, "lb_").entries()) {
      const figures = STATISTIC_COLUMNS[column].map((type) => row.GetScoreAverage(type));
      write(label, figures.join("/"), color);
    }
  }
}
