/*
 * Shows a league's records: a ranking of players by a chosen statistic, or the champions of past
 * seasons. Three drop-down lists change a single `_choice`, from which `_Draw` derives the
 * buttons, options and titles. Each option already carries the whole choice that picking it leads
 * to. The rows are filled separately by `_FillRows`, either at once if the rank manager has the
 * league's data or when its refresh event arrives. Two small helpers draw the rows, one for
 * players and one for seasons.
 */
import type { Button, List, PointerEvent, WithCells } from "../../../engine";
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import { openClub } from "../../common/links";
import type { CLeagueHistoryPersonRankData } from "../../data/season/CLeagueHistoryPersonRank";
import type { CLeagueHistorySessionReward } from "../../data/season/CLeagueHistorySessionReward";
import * as history from "../../data/season/historyChoice";
import { EHistoryProject } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { drawFace } from "../../tools/avatars";
import { RefreshLogo } from "../../tools/logos";
import { rankTemplate } from "./playerRows";

/**
 * The values are indexes into `_drops`, so they must keep the order in which `OnInitialize` fills
 * it. `None` is -1 and so matches no list.
 */
enum EHistoryDropList {
  None = -1,
  Leauge,
  Project,
  Match,
}

/** An entry of a drop-down list. Picking it sets all three lists to `choice`. */
interface Option {
  text: string;
  choice: history.HistoryChoice;
}

interface PlayerRow {
  player: CLeagueHistoryPersonRankData;
  score: string;
}

type Path = "scene/gamecenter_league_tap04";
type OptionCell = Cell<Path, "lst_league">;

/**
 * The template for rows of past seasons. The rows of players use templates 0 and 1.
 */
const SEASON_TEMPLATE = 2;
const OPTION_HEIGHT = 64;

/** The best players of all time by a statistic, and the champions of past seasons. */
export class UIEventLeagueHistoryScene extends UIScene<Layout<"scene/gamecenter_league_tap04">> {
  private readonly _players = new CLeagueHistoryPlayerHelper();
  private readonly _seasons = new CLeagueHistoryRewardHelper();
  private _choice!: history.HistoryChoice;
  private _open_drop = EHistoryDropList.None;
  /** Indexed by `EHistoryDropList`. */
  private _drops: { button: Button; list: List & WithCells<[OptionCell]> }[] = [];
  private _list_height = 0;

  override OnInitialize(): void {
    const { ui } = this;
    // Taken before `_FillRows` changes the height, which it always works out from this value.
    this._list_height = ui.plst_player.height;
    this._drops = [
      { button: ui.btn_league, list: ui.lst_league },
      { button: ui.btn_project, list: ui.lst_project },
      { button: ui.btn_match, list: ui.lst_match },
    ];
    for (const [drop, { button, list }] of this._drops.entries()) {
      // Visibility is read at the tap, so the button of an open list closes it, and the button of
      // a closed one opens it and closes the others.
      UIScene.EasySetNormalClick(button, this, () =>
        this._OpenDrop(list.visible ? EHistoryDropList.None : drop),
      );
      this.ListUpdateCallback(list, this._DrawOption);
    }
    this.ListPanelUpdateCallback(ui.plst_player, this._DrawRow);
    this.On(EGameEvent.MatchEventLeaguePersionHistoryRankRefresh, this._FillRows);
  }

  /** Hides the list until the records are loaded, as it may still show another league. */
  override OnOpen(): void {
    // A window that comes back from the stack keeps its earlier choice, and the controls are drawn
    // from it again.
    if (this._open_from_stack) {
      this._Draw();
      return;
    }
    this.ui.plst_player.visible = this.ui.lb_desc.visible = false;
    this._Choose(history.firstChoice());
  }

  override OnLook(): void {
    // Needs `_choice` to be set, as the check for loaded data asks for its league.
    this._Fill();
  }

  private _Choose(choice: history.HistoryChoice): void {
    this._choice = choice;
    this._open_drop = EHistoryDropList.None;
    // A new choice starts at the top. `_FillRows` restores whatever scroll value it finds, so
    // without this the new rows would open at the old position.
    this.ui.plst_player.ScrollToValue(0);
    this._Draw();
  }

  private _Draw(): void {
    const { _choice: choice } = this;
    const { league, project, match } = choice;
    this._OpenDrop(this._open_drop);
    this._Offer(
      EHistoryDropList.Leauge,
      league,
      history.leagueOptions(),
      history.leagueText,
      (it) => history.withLeague(choice, it),
    );
    this._Offer(
      EHistoryDropList.Project,
      project,
      history.projectOptions(choice),
      history.projectText,
      (it) => ({ ...choice, project: it }),
    );
    this._Offer(EHistoryDropList.Match, match, history.matchOptions(), history.matchText, (it) =>
      history.withMatch(choice, it),
    );

    const { btn_match, lb_title, lb_title_player, lb_condition } = this.ui;
    const isAwards = project === EHistoryProject.SeasonReward;
    // The list of champions isn't split by kind of match, so this choice has no effect there and
    // its button is hidden.
    btn_match.visible = !isAwards;
    lb_title_player.visible = !isAwards;
    lb_title.text = history.projectText(project);
    lb_condition.text = history.qualificationText(choice);
    lb_condition.visible = lb_condition.text !== "";
  }

  private _Fill(): void {
    // If the data isn't ready, nothing is filled here, and the refresh event does it later.
    if (g_game.mgr_league_rank.CheckHistoryPlayerRankData(this._choice.league)) this._FillRows();
  }

  /** The button shows the chosen value, and its list offers the others. */
  private _Offer<Value>(
    drop: EHistoryDropList,
    chosen: Value,
    values: readonly Value[],
    textOf: (value: Value) => string,
    choose: (value: Value) => history.HistoryChoice,
  ): void {
    const { button, list } = this._drops[drop];
    const others = values.filter((value) => value !== chosen);
    button.label = textOf(chosen);
    list.array = others.map((value): Option => ({ text: textOf(value), choice: choose(value) }));
    const height = others.length * OPTION_HEIGHT;
    // Moves the list up by as much as it grows, so its lower edge stays in place. At y 500 and
    // height 128, three options need 192: y becomes 436, and the edge stays at 628. This must come
    // before the height is set, as it needs the old one.
    list.y -= height - list.height;
    list.height = height;
  }

  private _OpenDrop(opened: EHistoryDropList): void {
    this._open_drop = opened;
    for (const [drop, { list }] of this._drops.entries()) list.visible = drop === opened;
  }

  private _DrawOption(cell: OptionCell, _index: number, { text, choice }: Option): void {
    cell.lb_name.text = text;
    UIScene.EasySetNormalClick(cell, this, () => {
      // Comes first, because `_Fill` checks and draws the league of the new choice.
      this._Choose(choice);
      this._Fill();
    });
  }

  private _FillRows(): void {
    const { _choice: choice } = this;
    const { plst_player, lb_desc, lb_condition } = this.ui;
    const records = g_game.mgr_league_rank.GetLeaguePlayerHistoryRank();
    const isAwards = choice.project === EHistoryProject.SeasonReward;
    // Read before the rows are cleared and restored at the end, so that a refresh doesn't send the
    // reader back to the top.
    const { value } = plst_player.scrollBar;
    plst_player.Clear();
    // For the champions, the list also takes the height of the condition label. Starting from the
    // remembered height keeps repeated fills from adding up: 800 with a label of 40 gives 840 each
    // time.
    plst_player.height = this._list_height + (isAwards ? lb_condition.height : 0);
    if (isAwards) {
      for (const season of records.GetSessionRewardData())
        plst_player.addItem(season, SEASON_TEMPLATE);
    } else {
      const players = records.GetHistoryDataBySelected(
        choice.league,
        history.phaseOf(choice.match),
        history.conditionOf(choice.project),
      );
      // Without records for this choice there are no rows, and the description below takes the
      // place of the list.
      for (const [index, player] of (players ?? []).entries()) {
        // The text is made here, where the choice is known, so the row can be drawn without it.
        const row: PlayerRow = { player, score: history.scoreText(choice, player.score) };
        plst_player.addItem(row, rankTemplate(index));
      }
    }
    plst_player.ScrollToValue(value);
    plst_player.visible = plst_player.GetItemCount() > 0;
    lb_desc.visible = !plst_player.visible;
  }

  private _DrawRow(
    cell: Cell<Path, "plst_player">,
    index: number,
    row: PlayerRow | CLeagueHistorySessionReward,
  ): void {
    // The template chosen when the row was added decides the cell, so row and cell have to match.
    // Checking both also narrows both types. Ranks start at 1, so index 0 becomes rank 1.
    if ("player" in row && "lb_point" in cell) this._players.InitFromCell(cell, index + 1, row);
    if ("SessionIndex" in row && "spt_logo" in cell) this._seasons.InitFromCell(cell, row);
  }
}

class CLeagueHistoryPlayerHelper {
  InitFromCell(
    cell: Cell<Path, "plst_player", 0 | 1>,
    rank: number,
    { player, score }: PlayerRow,
  ): void {
    cell.lb_rank.text = String(rank);
    cell.lb_name.text = literal(player.name);
    cell.lb_teamname.text = literal(player.team_name);
    cell.lb_point.text = score;
    drawFace(cell.box_head, player.face);
    UIScene.EasySetNormalClick(cell, this, () =>
      g_game.mgr_league_rank.LeagueRankOpenPlayerDetail(player.team_id, player.id),
    );
  }
}

class CLeagueHistoryRewardHelper {
  InitFromCell(
    cell: Cell<Path, "plst_player", typeof SEASON_TEMPLATE>,
    season: CLeagueHistorySessionReward,
  ): void {
    const [seasonWord, mvpWord] = g_game.is_cn_strict
      ? ["赛季", "总决赛最有价值球员 :"]
      : ["S", "FMVP :"];
    // May be undefined for a season without such a player. The name is then left empty, without
    // the word in front of it.
    const mvp = season.FinalMVPPlayer?.box_score_player.name;
    // Outside strict Chinese mode, session 3 reads `S3`.
    cell.lb_rank.text = `${seasonWord}${season.SessionIndex}`;
    cell.lb_name.text = mvp === undefined ? "" : mvpWord + literal(mvp);
    cell.lb_teamname.text = literal(season.ChampionName);
    RefreshLogo(season.ChampionLogo, cell.spt_logo);
    UIScene.EasySetNormalClick(cell, this, () => openClub(season.ChampionRoleId));
    UIScene.EasySetNormalClick(cell.spt_info, this, (tap: PointerEvent) => {
      // The icon belongs to the row's cell, so without this a tap on it could also open the
      // champion's club.
      tap.stopPropagation();
      g_game.message.Send(EGameEvent.MatchEventLeagueHistoryRewardOpen, season);
    });
  }
}
