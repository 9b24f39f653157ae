/*
 * Presents a finished season as one long list with several kinds of row. Opening the scene turns
 * the season into an ordered series of drawing functions, each added with the template it needs,
 * and the list's callback merely runs the function of the row on its cell. The rows for awards
 * share _DrawWinner for the name, club, face and link, and _DrawAverage for the per-game figures.
 * The season is kept in a field because the awards are looked up when a row is drawn.
 */
import type { Label, PointerEvent, Sprite } from "../../../engine";
import { g_game, TR, TRArray } from "../../../game/globals";
import { UIController, UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import { numbered } from "../../../utils/numbered";
import { ratio } from "../../../utils/numbers";
import { centerInRow } from "../../common/layout";
import { openClub, openFormerPlayer } from "../../common/links";
import { GetPostionShortening, MAP_POS_FONT } from "../../common/positions";
import type { CBoxChampionMatch } from "../../data/season/CBoxChampionMatch";
import type {
  CLeagueHistorySessionReward,
  CPlayerSummaryData,
} from "../../data/season/CLeagueHistorySessionReward";
import type { TeamStatistic } from "../../data/season/CLeagueRank";
import { EPlayerSummaryDataType as Award, EPostion, EBoxScoreType as Stat } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { drawFace, type FaceBox } from "../../tools/avatars";
import { RefreshLogo } from "../../tools/logos";
import { CMatchCellHelper } from "../CMatchCellHelper";
import { statisticHeading } from "../standingsRows";

/**
 * These values go to addItem as the template of a row, so they have to match the templates of
 * plst_match in the layout.
 */
enum ETemplate {
  Champion,
  Heading,
  Match,
  Player,
  Lineup,
  Leader,
}

/**
 * The cell type of one template, or of any of them if no argument is given.
 */
type RowCell<Template extends ETemplate = ETemplate> = Cell<
  "scene/gamecenter_league_tap04_awards",
  "plst_match",
  Template
>;

/**
 * The part that the cells of players and leaders and the boxes of the lineup have in common, which
 * lets _DrawWinner serve all three.
 */
type WinnerBox = Sprite & Record<"lb_name" | "lb_teamname", Label>;

/** Each row of the list is stored as the function that draws it. */
type Row<Template extends ETemplate = ETemplate> = (cell: RowCell<Template>) => void;

const PLAYER_AWARDS = [
  [Award.FinalMVP, "news_league_seasonawards_title2"],
  [Award.RegularMVP, "news_league_seasonawards_title3"],
  [Award.SixthMan, "news_league_seasonawards_title4"],
] as const;

/**
 * Follows the numbered boxes of a player's cell: the first shows points, the second rebounds and
 * the third assists.
 */
const PLAYER_STATISTICS = [Stat.PTS, Stat.REB, Stat.AST] as const;

/**
 * Follows the numbered boxes of the lineup cell, so PF comes before SF. Each entry joins the award
 * to look up with the position to print.
 */
const LINEUP = [
  [Award.BestRosterPG, EPostion.PG],
  [Award.BestRosterSG, EPostion.SG],
  [Award.BestRosterPF, EPostion.PF],
  [Award.BestRosterSF, EPostion.SF],
  [Award.BestRosterC, EPostion.C],
] as const;

/**
 * Joins each award to its title and to the statistic whose average is printed for the winner.
 */
const LEADERS = [
  [Award.TopScorer, "news_league_seasonawards_title6", Stat.PTS],
  [Award.TopRebounder, "news_league_seasonawards_title7", Stat.REB],
  [Award.TopAssists, "news_league_seasonawards_title8", Stat.AST],
  [Award.TopSteals, "news_league_seasonawards_title9", Stat.STL],
  [Award.TopBlocks, "news_league_seasonawards_title10", Stat.BLK],
] as const;

/** A finished season: its champion, the games of its final, and its awards. */
export class UIEventLeagueReward extends UIController<[season: CLeagueHistorySessionReward]> {
  readonly name = "UIEventLeagueReward";

  Initialize(): void {
    this.AddSceneEx("scene/gamecenter_league_tap04_awards.scene", UIEventLeagueRewardScene);
    this.On(EGameEvent.MatchEventLeagueHistoryRewardOpen, this.Open);
    this.On(EGameEvent.MatchEventLeagueHistoryRewardClose, this.Close);
  }
}

/**
 * Draws a game of the final. A tap shows the report without a request, as the season's data
 * includes it.
 */
class CChampionMatchCellHelper extends CMatchCellHelper {
  protected override _OnMatchClick(match: CBoxChampionMatch, tap: PointerEvent): void {
    // While the result may not be shown, the tap is ignored and goes on to the elements around the
    // cell. Otherwise it is stopped here, before the report opens.
    if (!match.CheckShowResult()) return;
    tap.stopPropagation();
    g_game.message.Send(EGameEvent.ChallengeResultOpen, match.GetVideoBoxScore(), undefined, false);
  }
}

class UIEventLeagueRewardScene extends UIScene<Layout<"scene/gamecenter_league_tap04_awards">> {
  private readonly _matches = new CChampionMatchCellHelper();
  private _season?: CLeagueHistorySessionReward;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.MatchEventLeagueHistoryRewardClose),
    );
    this.ListPanelUpdateCallback(this.ui.plst_match, (cell, _index, draw: Row) => draw(cell));
  }

  override OnOpen(season: CLeagueHistorySessionReward): void {
    const { rlb_title, plst_match } = this.ui;
    // Ties the template to the drawing function, so the compiler rejects a function written for
    // another kind of cell.
    const add = <Template extends ETemplate>(template: Template, row: Row<Template>) =>
      plst_match.addItem(row, template);
    const league = g_game.tools.GetLeagueName(season.ChampionLeagueLv);
    // Set before any row is added, as _DrawWinner reads it when the rows are drawn.
    this._season = season;
    rlb_title.text = TRArray("news_league_seasonawards_season_title", [
      league,
      season.SessionIndex,
    ]);
    // OnReOpen runs this method on a list that is already filled, so the old rows must go first.
    plst_match.Clear();
    add(ETemplate.Champion, (cell) => this._DrawChampion(cell, season));
    const games = season.arr_champion_match;
    // The heading appears only above games. A final of four games gives 1 + 1 + 4 + 3 + 1 + 5 = 15
    // rows, and a season without any gives 10.
    if (games.length > 0) add(ETemplate.Heading, (cell) => this._DrawHeading(cell));
    for (const game of games) {
      add(ETemplate.Match, (cell) => this._matches.UpdateInfoFromCommomMatch(cell.box_item, game));
    }
    for (const [award, title] of PLAYER_AWARDS)
      add(ETemplate.Player, (cell) => this._DrawPlayer(cell, award, title));
    add(ETemplate.Lineup, (cell) => this._DrawLineup(cell));
    for (const [award, title, type] of LEADERS)
      add(ETemplate.Leader, (cell) => this._DrawLeader(cell, award, title, type));
  }

  override OnReOpen(season: CLeagueHistorySessionReward): void {
    this.OnOpen(season);
  }

  private _DrawChampion(
    cell: RowCell<ETemplate.Champion>,
    season: CLeagueHistorySessionReward,
  ): void {
    RefreshLogo(season.ChampionLogo, cell.spt_logo);
    cell.lb_name.text = literal(season.ChampionName);
    cell.lb_champion.text = TR("news_league_seasonawards_title1");
    cell.lb_cup.text = g_game.tools.GetLeagueLevelShow(season.ChampionLeagueLv);
    UIScene.EasySetNormalClick(cell, this, () => openClub(season.ChampionRoleId));
  }

  private _DrawHeading(cell: RowCell<ETemplate.Heading>): void {
    cell.lb_round.text = TR("Nationalcup_championroad_final");
  }

  private _DrawPlayer(cell: RowCell<ETemplate.Player>, award: Award, title: string): void {
    // The face is passed twice, as the picture and as the link, so only a tap on the face opens
    // the player, not one on the whole cell.
    const winner = this._DrawWinner(cell, award, cell.box_head, cell.box_head);
    cell.lb_title.text = TR(title);
    for (const [index, box] of numbered(cell, "box_").entries()) {
      // The winner's scores hold his places in the three statistics, not his totals. The award for
      // the final shows no places.
      const place = award === Award.FinalMVP ? undefined : winner?.scores[index];
      const rank = box.lb_rank;
      // A place that is undefined or 0 hides the label, though its text is still written as the
      // ordinal of 0.
      rank.visible = Boolean(place);
      rank.text = g_game.tools.GetOrdinalNum(place ?? 0);
      this._DrawAverage(box, winner, PLAYER_STATISTICS[index]);
      // Comes last, once both labels have their text, since the text decides how wide they are.
      centerInRow([box.lb_type, rank]);
    }
  }

  private _DrawLineup(cell: RowCell<ETemplate.Lineup>): void {
    cell.lb_title.text = TR("news_league_seasonawards_title5");
    for (const [index, box] of numbered(cell, "box_").entries()) {
      // Each numbered box needs an entry in LINEUP, as taking apart a missing one would throw.
      const [award, position] = LINEUP[index];
      const label = box.img_pos.lb_pos;
      this._DrawWinner(box, award, box.box_first_head);
      label.text = GetPostionShortening(position);
      // A position without an entry in the map keeps the colour that the label already has.
      label.color = MAP_POS_FONT.get(position)?.color ?? label.color;
    }
  }

  private _DrawLeader(
    cell: RowCell<ETemplate.Leader>,
    award: Award,
    title: string,
    type: TeamStatistic,
  ): void {
    cell.lb_title.text = TR(title);
    // The inner call runs first: it draws the winner and hands him over for the average. With no
    // link given, a tap anywhere on the cell opens him.
    this._DrawAverage(cell, this._DrawWinner(cell, award, cell.box_first_head), type);
  }

  /** Draws an award's winner and returns him. If nobody won it, the box is left blank. */
  private _DrawWinner(
    box: WinnerBox,
    award: Award,
    head: FaceBox,
    link: Sprite = box,
  ): CPlayerSummaryData | undefined {
    const winner = this._season?.GetPlayerSummeryByType(award);
    // An undefined text becomes empty, which wipes whatever the label showed before.
    const write = (label: Label, text = "") =>
      g_game.tools.RefreshLabel(label, literal(text), winner?.team_id, true);
    write(box.lb_name, winner?.box_score_player.name);
    write(box.lb_teamname, winner?.team_name);
    drawFace(head, winner?.face);
    // The click is either replaced or removed, so a box without a winner does not lead to a player
    // drawn there earlier.
    if (winner) UIScene.EasySetNormalClick(link, this, openFormerPlayer, [winner, true]);
    else UIScene.EasyUnsetClick(link);
    return winner;
  }

  private _DrawAverage(
    box: Record<"lb_type" | "lb_value", Label>,
    winner: CPlayerSummaryData | undefined,
    type: TeamStatistic,
  ): void {
    // The statistic is taken from the season's totals and divided by the games below: 1,640 points
    // in 82 games are shown as 20.0. Without a winner the 0 is never printed, as the label gets
    // the blank text.
    const total = winner
      ? g_game.tools.GetBoxScoreByType(type, winner.box_score_player.arr_scores)
      : 0;
    box.lb_type.text = statisticHeading(type);
    box.lb_value.text = winner ? ratio(total, winner.play_times).toFixed(1) : TR("common_blank");
  }
}
