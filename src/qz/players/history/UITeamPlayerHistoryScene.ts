/*
 * Draws a player's history in one of four views, chosen from a small menu. RefreshUI shows the box
 * for the current view and fills only that one, and the list callbacks set in OnInitialize then
 * draw the cells. Picking a menu entry does not change the view here but sends an event, the same
 * one that the window with the season pages sends when it closes. Tapping a season opens that
 * window on the same season and view.
 */
import type { Label, Panel, PointerEvent } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { numbered } from "../../../utils/numbered";
import type { CPlayerData } from "../../data/players/CPlayerData";
import type { CMomentData } from "../../data/players/CPlayerHistoryData";
import type { CPlayerStatInSeason } from "../../data/players/CPlayerStatInSeason";
import {
  ELeagueEventTab,
  EPlayerDetailsMomentType as Moment,
  EPlayerHistoryBtnType as View,
} from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { RefreshLogo } from "../../tools/logos";
import { seasonLabel } from "../../tools/texts";
import { tintLeaguePlate } from "../../tools/tint";
import { PlayerPageScene } from "../PlayerPageScene";
import { CPlayerHistoryTools } from "./CPlayerHistoryTools";
import { type CareerEntry, careerEntries } from "./careerTexts";

type MenuCell = Cell<"scene/basketballer_tap03", "lst_btn">;
type MomentCell = Cell<"scene/basketballer_tap03", "plst_moment">;
type SeasonCell = Cell<"scene/basketballer_tap03", "lst_score">;
type CareerCell = Cell<"scene/basketballer_tap03", "plst_career">;

/**
 * The order of the entries is also their order in the menu.
 */
const VIEW_LABELS = new Map([
  [View.Moment, "Player_history_switch_moments"],
  [View.Career, "Player_history_switch_overview"],
  [View.Rate, "player_details_switch_per"],
  [View.Data, "player_details_switch_stats"],
]);

const MOMENT_TITLES = {
  [Moment.Born]: "Player_history_moment_join",
  [Moment.Transfers]: "Player_history_moment_transfer",
  [Moment.Honors]: "Player_history_moment_awards",
};

const MOMENT_BOXES = {
  [Moment.Born]: "box_born",
  [Moment.Transfers]: "box_transfer",
  [Moment.Honors]: "box_honor",
} as const;

/**
 * Numbers of the panel's cell templates, passed to addItem. They decide which cell shape the draw
 * callbacks receive, so both have to agree.
 */
const MOMENT_TEMPLATE = { season: 0, moment: 1 };
const CAREER_TEMPLATE = { text: 0, records: 1 };

/** A player's career: his moments, an overview in sentences, and his figures season by season. */
export class UITeamPlayerHistoryScene extends PlayerPageScene<Layout<"scene/basketballer_tap03">> {
  view = View.Data;

  override OnInitialize(): void {
    const { ui } = this;
    UIScene.EasySetNormalClick(ui.btn_now, this, this._OnMenuClick);
    // A tap on the page closes the menu.
    UIScene.UClickMethod(ui.box_player, this, this.OnSelectChange);
    UIScene.EasySetNormalClick(ui.box_tail, this, () =>
      g_game.message.Send(EGameEvent.MatchEventLeagueOpen, ELeagueEventTab.LeagueHistory),
    );
    this.ListUpdateCallback(ui.lst_btn, this._DrawMenuEntry);
    this.ListUpdateCallback(ui.lst_score, this._DrawSeason);
    this.ListPanelUpdateCallback(ui.plst_moment, this._DrawMomentCell);
    this.ListPanelUpdateCallback(ui.plst_career, this._DrawCareerCell);
  }

  RefreshUI(reset = false): void {
    const { ui, player, view } = this;
    if (!player) return;
    // A reset returns the lists to the top and closes the menu. A plain refresh leaves the scroll
    // positions and the menu as they are.
    if (reset) {
      for (const list of [ui.lst_score, ui.plst_moment, ui.plst_career]) toTop(list);
      this.OnSelectChange();
    }
    ui.btn_now.label = viewLabel(view);
    // Leaves out the current view, which the button already names, so three entries remain.
    ui.lst_btn.array = [...VIEW_LABELS.keys()].filter((other) => other !== view);

    ui.box_moment.visible = view === View.Moment;
    ui.box_career.visible = view === View.Career;
    // Both kinds of figures share one box and differ only in the columns that are filled in.
    ui.box_data.visible = view === View.Rate || view === View.Data;
    if (view === View.Moment) this._FillMoments(player);
    else if (view === View.Career) this._FillCareer(player);
    else this._FillStatistics(player);
  }

  /** Closes the view menu. */
  OnSelectChange(): void {
    this.ui.box_other.visible = false;
  }

  private _OnMenuClick(event: PointerEvent): void {
    // Keeps the tap from going on to the page's own handler, which would close the menu that this
    // tap has just opened.
    event.stopPropagation();
    this.ui.box_other.visible = !this.ui.box_other.visible;
  }

  private _DrawMenuEntry(cell: MenuCell, _index: number, view: View): void {
    cell.lb_name.text = viewLabel(view);
    UIScene.EasySetNormalClick(cell, this, () => {
      // Closes the menu first, as the refresh that may follow the event closes it only on a reset.
      this.OnSelectChange();
      g_game.message.Send(EGameEvent.TeamPlayerHistoryShowChange, view);
    });
  }

  private _FillStatistics(player: CPlayerData): void {
    const { box_title, box_tail, lst_score } = this.ui;
    const rate = this.view === View.Rate;
    // Undefined if there are no career totals yet, in which case the row shows blanks.
    const career = player.all_season_total_data?.SeasonTotalData;
    CPlayerHistoryTools.UpdateDataBoxTitle(box_title, rate);
    CPlayerHistoryTools.UpdateScoreLabel(career, rate, TR("common_statistics_career"), box_tail);
    lst_score.array = player.total_data_list_in_every_season;
  }

  private _DrawSeason(cell: SeasonCell, index: number, season: CPlayerStatInSeason): void {
    const { player, view } = this;
    const { SeasonTotalData, SessionIndexStr } = season;
    this._DrawRank(cell.box_rank, season);
    CPlayerHistoryTools.UpdateScoreLabel(
      SeasonTotalData,
      view === View.Rate,
      SessionIndexStr,
      cell,
    );
    // Set on every draw, so that the tap uses the season, index and view the cell shows now. The
    // index becomes the page to open.
    UIScene.EasySetNormalClick(cell, this, () => {
      if (player) g_game.message.Send(EGameEvent.TeamPlayerHistoryMoreOpen, player, index, view);
    });
  }

  private _DrawRank(
    badge: SeasonCell["box_rank"],
    league: { LeagueLv: number; is_gold_league: boolean },
  ): void {
    // Level 0 stands for no league here, so the badge is hidden.
    badge.visible = league.LeagueLv !== 0;
    badge.lb_rank.text = g_game.tools.GetLeagueLevelShow(league.LeagueLv);
    tintLeaguePlate(badge.img_rank_bg, league.is_gold_league);
  }

  private _FillMoments(player: CPlayerData): void {
    const { plst_moment: panel } = this.ui;
    panel.Clear();
    // Flattens the history into one list: a heading with the season's number, then that season's
    // moments. For two seasons with 1 and 2 moments, the panel gets five items.
    for (const { SeasonIndex, ArrMoment } of player.History?.GetMomentArray() ?? []) {
      panel.addItem(SeasonIndex, MOMENT_TEMPLATE.season);
      for (const moment of ArrMoment) panel.addItem(moment, MOMENT_TEMPLATE.moment);
    }
  }

  private _DrawMomentCell(cell: MomentCell, _index: number, item: number | CMomentData): void {
    if ("lb" in cell && typeof item === "number") cell.lb.text = seasonLabel(item);
    // Headings are finished at this point. The test also tells the compiler that the rest deals
    // with a moment and its larger cell.
    if ("lb" in cell || typeof item === "number") return;
    // Sets all three boxes each time, so a box left visible by an earlier draw is hidden.
    for (const name of Object.values(MOMENT_BOXES)) {
      cell[name].visible = name === MOMENT_BOXES[item.Type];
    }
    cell.lb_title.text = TR(MOMENT_TITLES[item.Type]);
    this._DrawMoment(cell, item);
  }

  private _DrawMoment(cell: Exclude<MomentCell, { lb: Label }>, moment: CMomentData): void {
    const { box_born, box_transfer, box_honor } = cell;
    if (moment.Type === Moment.Honors) {
      // Two spaces follow each award and four precede the first, as the awards share one label.
      const awards = moment.ArrKey.map((key) => `${TR(key)}  `);
      this._DrawRank(box_honor.box_rank, moment);
      box_honor.lb_award.text = `    ${awards.join("")}`;
    } else if (moment.Type === Moment.Born) {
      RefreshLogo(moment.TeamIcon, box_born.spt_logo);
      box_born.lb_teamname.text = TR(
        "Player_history_moment_join_other",
        moment.SeasonIndex,
        moment.TeamName,
      );
    } else {
      RefreshLogo(moment.TeamIcon, box_transfer.spt_logo);
      box_transfer.lb_teamname.text = moment.TeamName;
      // Only a transfer shows a price. The other kinds of moments have no label for it.
      box_transfer.lb_gold.text = g_game.tools.FormatNumber(moment.Price);
    }
  }

  private _FillCareer(player: CPlayerData): void {
    const { plst_career: panel } = this.ui;
    panel.Clear();
    // Without a history the panel is just left empty.
    for (const entry of player.History ? careerEntries(player, player.History) : []) {
      panel.addItem(entry, entry.records ? CAREER_TEMPLATE.records : CAREER_TEMPLATE.text);
    }
  }

  /** Makes the cell as tall as its texts, and lays out the panel again if the height changes. */
  private _DrawCareerCell(cell: CareerCell, _index: number, { text, records }: CareerEntry): void {
    // The text template has a single label, while the records template has one for the sentence
    // and numbered ones for the records. The labels must be in the same order as the texts.
    const labels = "rlb" in cell ? [cell.rlb] : [cell.rlb_record, ...numbered(cell, "rlb_")];
    const texts = [text, ...(records ?? [])];
    // Measures only the labels that have a text, so unused ones add no height.
    const height = stackTexts(labels.slice(0, texts.length), texts);
    // Ends the cycle: if the refresh below draws this cell again, its height already matches and
    // no further refresh follows.
    if (height === cell.height) return;
    cell.height = height;
    this.ui.plst_career.Refresh();
  }
}

function viewLabel(view: View): string {
  return TR(VIEW_LABELS.get(view) ?? "");
}

function toTop({ scrollBar }: Panel): void {
  // Stops a running scroll first, as it could otherwise move the list away from the top again.
  scrollBar.stopScroll();
  scrollBar.value = 0;
}

/** Fills the labels and places each below the last. Returns the total height with margins. */
function stackTexts(labels: readonly Label[], texts: readonly string[]): number {
  // The first label's offset is the margin, so there must be at least one label. As that label is
  // placed at the same offset again, repeated calls give the same result.
  const margin = labels[0].y;
  const gap = margin / 2;
  let y = margin;
  for (const [index, label] of labels.entries()) {
    label.height = 0;
    label.text = texts[index];
    label.y = y;
    y += label.textHeight + gap;
  }
  // The last gap is replaced by a margin. With a margin of 20 and texts 30 and 50 high, the labels
  // sit at 20 and 60, y ends at 120 and the result is 130.
  return y - gap + margin;
}
