/*
 * Shows the full ranking of one category as two lists side by side: ranks, names and faces on the
 * left, per-game figures on the right. The open event carries the players' summaries and the
 * category, which the scene stores so that a return from the stack can redraw without them. Both
 * lists are filled with the same rows in the same order and scroll together. The category also
 * decides which column is highlighted and scrolled to.
 */
import type { Label } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import { openFormerPlayer } from "../../common/links";
import { bindScrollArrows } from "../../common/scrollArrows";
import { scrollTogether } from "../../common/scrollTogether";
import type { CPlayerSummary } from "../../data/players/CPlayerSummary";
import type { CLeaguePlayerRankData } from "../../data/season/CLeaguePlayerRank";
import { EColor, ELeaguePlayerRankType, EBoxScoreType as Stat } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { drawFace } from "../../tools/avatars";
import { rankTemplate } from "./playerRows";

type Summaries = (CPlayerSummary | undefined)[];

/**
 * The values are part of the label names: Min is 1 and belongs to lb_val1, FG is 7 and belongs to
 * lb_val7, in the heading box and in the score cells alike. Inserting or moving a member therefore
 * shifts the figures to other labels.
 */
enum EPlayerRankMoreColumn {
  Empty,
  Min,
  PTS,
  REB,
  AST,
  STL,
  BLK,
  FG,
  FG3,
  FT,
  TO,
  PF,
}

const Column = EPlayerRankMoreColumn;

/** The columns of statistics. One with two `types` shows the shots made and attempted. */
const COLUMNS = [
  { column: Column.Min, key: "common_statistics_minute", types: [Stat.Min] },
  { column: Column.PTS, key: "common_statistics_point", types: [Stat.PTS] },
  { column: Column.REB, key: "common_statistics_total_rebound", types: [Stat.REB] },
  { column: Column.AST, key: "common_statistics_assist", types: [Stat.AST] },
  { column: Column.STL, key: "common_statistics_steal", types: [Stat.STL] },
  { column: Column.BLK, key: "common_statistics_block", types: [Stat.BLK] },
  { column: Column.FG, key: "common_statistics_field_goal", types: [Stat.FGM, Stat.FGA] },
  { column: Column.FG3, key: "common_statistics_3point_field_goal", types: [Stat.F3PM, Stat.F3PA] },
  { column: Column.FT, key: "common_statistics_free_throw", types: [Stat.FTM, Stat.FTA] },
  { column: Column.TO, key: "common_statistics_turnover", types: [Stat.TOV] },
  { column: Column.PF, key: "common_statistics_personal_foul", types: [Stat.PF] },
] as const;

type FigureColumn = (typeof COLUMNS)[number]["column"];

/**
 * Names the column to highlight for a category. Categories that are absent here fall back to Min
 * in _column.
 */
const COLUMN_BY_CATEGORY = new Map<ELeaguePlayerRankType, FigureColumn>([
  [ELeaguePlayerRankType.PTS, Column.PTS],
  [ELeaguePlayerRankType.REB, Column.REB],
  [ELeaguePlayerRankType.AST, Column.AST],
  [ELeaguePlayerRankType.STL, Column.STL],
  [ELeaguePlayerRankType.BLK, Column.BLK],
]);

/** All the leaders of one category, with their averages. */
export class UIEventLeaguePlayerRankMore extends UIController<
  [summaries: Summaries, type: ELeaguePlayerRankType]
> {
  readonly name = "UIEventLeaguePlayerRankMore";

  Initialize(): void {
    this.AddSceneEx("scene/gamecenter_league_tap03_more.scene", UIEventLeaguePlayerRankMoreScene);
    this.On(EGameEvent.MatchEventLeaguePlayerRankMoreOpen, this.Open);
    this.On(EGameEvent.MatchEventLeaguePlayerRankMoreClose, this.Close);
  }
}

class UIEventLeaguePlayerRankMoreScene extends UIScene<
  Layout<"scene/gamecenter_league_tap03_more">
> {
  private readonly _names = new CPlayerRankMoreNameHelper();
  private readonly _scores = new CPlayerRankMoreScoreHelper();
  private _summaries: Summaries = [];
  private _type = ELeaguePlayerRankType.PTS;
  /** The same players as `_summaries`, from the category's ranking, which has their faces. */
  private _leaders: CLeaguePlayerRankData[] = [];

  override OnInitialize(): void {
    const { btn_close, plst_name, plst_score, pl_score, img_l, img_r, box_head } = this.ui;
    this.SetCloseFun(btn_close, this, () =>
      g_game.message.Send(EGameEvent.MatchEventLeaguePlayerRankMoreClose),
    );
    // The index starts at 0, so the rank shown is index + 1, while the leader is looked up with
    // the index itself.
    this.ListPanelUpdateCallback(plst_name, (cell, index, summary?: CPlayerSummary) =>
      this._names.InitFromCell(cell, index + 1, summary, this._leaders[index]),
    );
    this.ListPanelUpdateCallback(plst_score, (cell, _index, summary?: CPlayerSummary) =>
      this._scores.InitFromCell(cell, summary, this._column),
    );
    scrollTogether(plst_name, plst_score);
    bindScrollArrows(pl_score, img_l, img_r, box_head);
  }

  override OnOpen(summaries: Summaries, type: ELeaguePlayerRankType): void {
    const { lb_title, pl_score, img_bg } = this.ui;
    if (!this._open_from_stack) {
      // Has to be set before _Take, which uses it to fetch the leaders of the category.
      this._type = type;
      this._Take(summaries);
    }
    lb_title.text = TR(`player_rank_type${this._type}`);
    for (const { column, key } of COLUMNS) this._Heading(column).text = TR(key);
    this._List();
    const { x, width } = this._Heading(this._column);
    // The heading's x serves both as the scroll value, to bring the ranked column into view, and
    // as the place of the highlight behind it. For REB the column is 3, so lb_val3 supplies x and
    // width.
    pl_score.scrollBar.value = x;
    img_bg.x = x;
    img_bg.width = width;
  }

  override OnClose(): void {
    this.ui.pl_score.scrollBar.stopScroll();
  }

  private get _column(): FigureColumn {
    return COLUMN_BY_CATEGORY.get(this._type) ?? Column.Min;
  }

  private _Take(summaries: Summaries): void {
    this._summaries = summaries;
    // Summaries and leaders are paired by index alone, so both must be in the same order. Where
    // one is shorter, the cell gets undefined for it and uses what the other offers.
    this._leaders = g_game.mgr_league_rank.GetLeaguePlayerRankDataByType(this._type);
  }

  private _List(): void {
    // Both lists get the same summary and the same template at each index, which keeps a player's
    // name level with his figures. Clearing first prevents the rows from doubling when the scene
    // opens again.
    for (const list of [this.ui.plst_name, this.ui.plst_score]) {
      list.Clear();
      for (const [index, summary] of this._summaries.entries())
        list.addItem(summary, rankTemplate(index));
    }
  }

  private _Heading(column: FigureColumn): Label {
    return this.ui.box_head[`lb_val${column}`];
  }
}

function isOwn(summary: CPlayerSummary | undefined): boolean {
  // A missing summary has no team_id to match, so its row takes the colours of the other clubs.
  return summary?.team_id === g_game.mgr_role_info.role_id;
}

class CPlayerRankMoreNameHelper {
  InitFromCell(
    cell: Cell<"scene/gamecenter_league_tap03_more", "plst_name">,
    rank: number,
    summary: CPlayerSummary | undefined,
    leader: CLeaguePlayerRankData | undefined,
  ): void {
    const color = isOwn(summary)
      ? EColor.LeaguePlayerRankMoreMyTeam
      : EColor.LeaguePlayerRankMoreOtherTeam;
    // The default applies when the text is undefined, that is, when neither the summary nor the
    // leader supplies it.
    const write = (label: Label, text = TR("common_blank")) =>
      Object.assign(label, { text: literal(text), color });
    write(cell.lb_rank, String(rank));
    write(cell.lb_name, summary?.box_score_player.name ?? leader?.name);
    write(cell.lb_teamname, summary?.team_name ?? leader?.team_name);
    drawFace(cell.box_head, leader?.face);
    const player = summary ?? leader;
    // The handler is set even if there is no player, and then a tap does nothing.
    UIScene.EasySetNormalClick(cell, this, () => player && openFormerPlayer(player));
  }
}

class CPlayerRankMoreScoreHelper {
  InitFromCell(
    cell: Cell<"scene/gamecenter_league_tap03_more", "plst_score">,
    summary: CPlayerSummary | undefined,
    ranked: EPlayerRankMoreColumn,
  ): void {
    const games = summary?.play_times ?? 0;
    // With no games played this divides by zero, but the results are never shown: the labels below
    // are filled from them only if games is above 0.
    const perGame = summary?.box_score_player.scores.map((total) => total / games) ?? [];
    const figure = (type: Stat) => {
      const value = g_game.tools.GetBoxScoreByType(type, perGame);
      // Text from the tool is kept as it is, and numbers get one decimal.
      return typeof value === "string" ? value : value.toFixed(1);
    };
    for (const { column, types } of COLUMNS) {
      const label = cell[`lb_val${column}`];
      // A column with two types joins them with a slash. Over 82 games, 410 shots made and 820
      // attempted are averages of 5 and 10, shown as 5.0/10.0.
      label.text = games > 0 ? types.map(figure).join("/") : TR("common_blank");
      // Weight and colour are written on each draw, so a cell used earlier for another category or
      // club keeps nothing of it.
      label.bold = column === ranked;
      label.color = isOwn(summary)
        ? EColor.LeaguePlayerRankMoreMyTeam
        : EColor.LeaguePlayerRankMoreOtherScore;
    }
  }
}
