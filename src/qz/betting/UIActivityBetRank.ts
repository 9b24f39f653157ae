/*
 * Shows the betting rankings as a podium, a list and the club's own row, for the running season or
 * for one past period. The chosen tab and `_position` decide what is shown, and the teams, the own
 * figures and the period are worked out from them anew on each draw. A new tab or period goes
 * through `_Show`, which also closes the menu of periods, and then through `_Draw`; opening or
 * closing the menu redraws the menu alone.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { onTabChosen, selectQuietly } from "../common/tabs";
import { type CBetRankHistory, CBetRankTeam } from "../data/betting/betRecords";
import { EBetRankTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawPodium } from "../tools/podium";
import { CBetRankCellHelper } from "./CBetRankCellHelper";

type PeriodCell = Cell<"scene/activity_betrank", "lst_old">;

/**
 * The limit for the two season tabs. A past period uses the length of its own list instead.
 */
const SEASON_PLACES_SHOWN = 1000;

/** The season's bettors by winnings and by accuracy, and those of each past period. */
export class UIActivityBetRank extends UIController {
  readonly name = "UIActivityBetRank";

  Initialize(): void {
    this.AddSceneEx("scene/activity_betrank.scene", UIActivityBetRankScene);
    this.On(EGameEvent.ActivityBetRankOpen, this.Open);
    this.On(EGameEvent.ActivityBetRankClose, this.Close);
  }
}

class UIActivityBetRankScene extends UIScene<Layout<"scene/activity_betrank">> {
  private readonly _data = g_game.mgr_activity_bet.bet_data;
  private readonly _cell_helper = new CBetRankCellHelper();
  /** The index of the chosen past period. */
  private _position = 0;
  /**
   * Whether the menu of the past periods is open.
   */
  private _lists_periods = false;
  private _entry_height = 0;

  override OnInitialize(): void {
    const { ui } = this;
    // Must be read before `_DrawPeriods` first stretches the list: the height it has here is taken
    // as that of one entry.
    this._entry_height = ui.lst_old.height;
    this.ListUpdateCallback(ui.lst_rank, (cell, _index, team: CBetRankTeam) =>
      this._cell_helper.UpdateCellFromData(cell, team, this._is_history),
    );
    this.ListUpdateCallback(ui.lst_old, this._DrawPeriodEntry);
    this.SetCloseFun(ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.ActivityBetRankClose),
    );
    UIScene.EasySetNormalClick(ui.btn_show, this, this._OnShowClick);
    // A change of tab keeps the chosen period but closes the menu.
    onTabChosen(ui.tab_fun, () => this._Show(this._position));
  }

  override OnOpen(): void {
    this.StartCountdown(this._Tick);
    if (!this._open_from_stack) {
      selectQuietly(this.ui.tab_fun, EBetRankTab.BounsRank);
      // Preselects the latest period for when the user turns to the history tab: index 4 of 5
      // periods, or 0 if there are none yet.
      this._Show(Math.max(0, this._data.history_length - 1));
    } else this._Draw();
  }

  private get _tab(): EBetRankTab {
    return this.ui.tab_fun.selectedIndex;
  }

  private get _is_history(): boolean {
    return this._tab === EBetRankTab.HistoryRank;
  }

  /**
   * Undefined if there is no period at the chosen position. Those who read it then fall back on an
   * empty list and zeros.
   */
  private get _period(): CBetRankHistory | undefined {
    return this._data.GetHistoryRankDataByIndex(this._position);
  }

  private _Show(position: number): void {
    this._position = position;
    this._lists_periods = false;
    this._Draw();
  }

  private _Draw(): void {
    const { ui, _is_history: isHistory } = this;
    const teams = this._Teams();
    // Must be set before the rows are drawn. In a past period with 50 teams listed, an own place
    // of 73 shows as "50+"; with none listed, it shows as a dash.
    this._cell_helper.max_rank_count = isHistory ? teams.length : SEASON_PLACES_SHOWN;
    drawPodium(
      ui.box_podium,
      teams.map((team) => ({ name: team.team_name, logo: team.team_logo })),
    );
    ui.lst_rank.array = teams;
    ui.lst_rank.scrollTo(0);
    this._cell_helper.UpdateCellFromData(ui.box_mine, this._OwnRow(), isHistory);
    ui.lb_title_rate.text = TR(isHistory ? "gaming_changci" : "gaming_tip20");
    ui.btn_show.label = isHistory ? periodName(this._position) : TR("gaming_tip18");
    this._DrawPeriods();
    ui.box_gold.visible = isHistory;
    ui.box_gold.lb_gold.text = poolText(this._period);
  }

  private _Teams(): CBetRankTeam[] {
    if (this._is_history) return this._period?.arr_rank_team ?? [];
    return this._tab === EBetRankTab.BounsRank
      ? this._data.arr_money_rank
      : this._data.arr_right_rank;
  }

  private _OwnRow(): CBetRankTeam {
    const { _data: data, _period: period } = this;
    const figures = this._is_history
      ? {
          right_count: period?.my_right_count ?? 0,
          bet_count: period?.my_bet_count ?? 0,
          money: period?.my_bonus ?? 0,
        }
      : { right_count: data.bet_right_count, bet_count: data.bet_all_count, money: data.bet_bonus };
    const rank = data.GetMyRankByRankType(this._tab, this._position);
    // The figures and the rank are written over those of the packed team, so the own row can be
    // drawn like any other.
    return Object.assign(CBetRankTeam.PackMyTeam(), figures, { rank });
  }

  private _OnShowClick(): void {
    // The button has two jobs: on the history tab it opens and closes the menu of periods, on the
    // season tabs it opens the rewards for the ranking shown.
    if (this._is_history) {
      this._lists_periods = !this._lists_periods;
      this._DrawPeriods();
    } else g_game.message.Send(EGameEvent.ActivityBetRankRewardOpen, this._tab);
  }

  private _DrawPeriods(): void {
    const { box_show, lst_old } = this.ui;
    // The chosen period is left out, so the menu stays hidden while there is no other to choose.
    const others = [...this._data.arr_history_rank.keys()].filter((it) => it !== this._position);
    box_show.visible = this._lists_periods && others.length > 0;
    if (!box_show.visible) return;
    // Keeps the lower edge in place, so that the menu grows upward. From y 500 and height 40 the
    // edge is at 540; three entries of 40 then give height 120 and y 420. It has to be worked out
    // before the box is changed.
    const foot = box_show.y + box_show.height;
    const height = others.length * this._entry_height;
    Object.assign(box_show, { height, y: foot - height });
    this.ui.img.height = height;
    Object.assign(lst_old, { height, array: others });
  }

  /**
   * The entry's index won't do as the position, since the chosen period is missing from the list:
   * with 1 chosen out of 0, 1 and 2, the entry at index 1 is period 2.
   */
  private _DrawPeriodEntry({ btn }: PeriodCell, _index: number, position: number): void {
    btn.label = periodName(position);
    UIScene.EasySetNormalClick(btn, this, this._Show, [position]);
  }

  private _Tick(): void {
    // Measured against the server's time, not the device's. At exactly 0 the countdown still
    // shows; the closing text comes below it.
    const left = this._data.bet_end_time - g_game.GetServerTime();
    this.ui.lb_countdown.text =
      left < 0 ? TR("gaming_tip35") : TR("gaming_tip21") + g_game.tools.ConverIntervalDesc(left);
  }
}

function periodName(position: number): string {
  // Positions count from 0 and the names from 1, so position 0 is shown as number 1.
  return TR("gaming_qishu", position + 1);
}

function poolText(period: CBetRankHistory | undefined): string {
  // Called below without its object, so `FormatNumber` must not depend on `this`.
  const { FormatNumber } = g_game.tools;
  return period
    ? `${FormatNumber(period.total_money)}/(${FormatNumber(period.remaining_money)})`
    : "0(0)";
}
