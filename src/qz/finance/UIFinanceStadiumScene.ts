/*
 * Shows the arena's level, seats, ticket price and recent ticket sales, and handles upgrading it.
 * A full redraw ends with the same step that the countdown repeats, so the remaining time is
 * written in one place. Upgrading and speeding up both ask the user first and look at the arena
 * again once the answer comes, because its state can change while the question is open. Renaming
 * and restyling are handed over to other windows by message.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { literal } from "../../utils/literal";
import { PERCENT } from "../../utils/numbers";
import { confirmThen } from "../common/confirmThen";
import { ConverTimeStr } from "../common/durations";
import { INLINE_ICON } from "../common/inlineImages";
import { LackOfResourcesBox } from "../common/LackOfResourcesBox";
import type { TicketsSaleReport } from "../data/finance/TicketsSaleReport";
import { PromptArenaUpgrade } from "../prompt/financePrompts";
import { PromptGroup } from "../prompt/PromptGroup";
import { EMatchType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { resultPlate } from "../tools/resultPlate";

type ReportCell = Cell<"scene/finances_tap03", "match_tickets_list">;

export class UIFinanceStadiumScene extends UIScene<Layout<"scene/finances_tap03">> {
  private readonly _stadium = g_game.mgr_finance.stadium;

  override OnInitialize(): void {
    const { ui } = this;
    const { message } = g_game;
    this.ListUpdateCallback(ui.match_tickets_list, this._DrawReport);
    UIScene.EasySetNormalClick(ui.btn_change_stadium_name, this, () =>
      message.Send(EGameEvent.TeamFinanceStatiumRenameOpen),
    );
    UIScene.EasySetNormalClick(ui.btn_change_stadium_style, this, () =>
      message.Send(EGameEvent.TeamFinanceChangeStadiumStyleOpen),
    );
    UIScene.EasySetNormalClick(ui.btn_up_level, this, this._OfferUpgrade);
    UIScene.EasySetNormalClick(ui.btn_up_level_at_once, this, this._OfferSpeedUp);
    new PromptGroup().AddToCorner(PromptArenaUpgrade, ui.btn_up_level);
    this.On(EGameEvent.TeamFinanceRefresh, this.Refresh);
  }

  override OnOpen(): void {
    this.Refresh();
    this.StartCountdown(this._Tick);
  }

  Refresh(): void {
    const { ui, _stadium: stadium } = this;
    const { level, is_upgrading, is_stadium_level_max } = stadium;
    ui.stadium_name.text = literal(stadium.name);
    ui.stadium_level.text = g_game.is_cn_strict ? `等级${level}` : TR("ArenaLevel", level);
    ui.total_capacity.text = TR(
      "ArenaTotalSeats1",
      stadium.cur_number_of_seat,
      stadium.home_advantage_radio.toFixed(2),
    );
    ui.btn_up_level.label = TR(is_stadium_level_max ? "ArenaHighestLevel" : "ArenaUpgrade");
    // Gray at the top level and during an upgrade, but the label changes only at the top level.
    ui.btn_up_level.gray = is_stadium_level_max || is_upgrading;
    ui.next_total_capacity.text = TR("ArenaTotalSeats", stadium.next_number_of_set);
    // The next level's seats and the running upgrade's countdown are never shown together: this
    // loop and the one below set opposite visibility.
    for (const idle of [ui.next_level_key, ui.next_total_capacity]) idle.visible = !is_upgrading;
    for (const busy of [ui.up_level_key, ui.up_time, ui.up_level_time, ui.btn_up_level_at_once])
      busy.visible = is_upgrading;
    ui.ticket_price.text = TR("ArenaTicket") + stadium.cur_tickets_price;
    ui.match_tickets_list.array = stadium.tickets_sale_report_list;
    // Fills in the countdown right away instead of leaving it blank or outdated until the next
    // tick.
    this._Tick();
  }

  private _Tick(): void {
    const { ui, _stadium: stadium } = this;
    // Uses the server's clock: a finish at 5000 with the clock at 4400 leaves 600 seconds. This
    // also runs when there is no upgrade, while the controls it fills are hidden.
    const left = stadium.upgrade_finish_time - g_game.GetServerTime();
    ui.up_level_time.text = ConverTimeStr(left);
    // Read again at each tick, so a price that changes as time passes stays current.
    ui.up_level_at_once_cost.text = String(stadium.fast_upgrade_price);
    this.SetPgb(ui.up_time, left, stadium.upgrade_finish_total_time);
  }

  private _DrawReport(cell: ReportCell, _index: number, report: TicketsSaleReport): void {
    cell.day.text = TR("Arenatickey_day", report.day);
    cell.match_type.text = matchTypeText(report.matchType);
    // The layout's name for this label contains a space, so it has to be written exactly like
    // this.
    cell["opponent _name"].text = literal(report.rival_name);
    cell.score.text = report.match_score;
    cell.number.text = `${report.seatsSell}/${report.seatsHave}`;
    cell.sales.text = g_game.tools.FormatNumber(report.moneyOfSell);

    // The rate is a fraction: 0.875 shows as 87.5%.
    cell.rate.text = `${(PERCENT * report.occupancy_of_rate).toFixed(1)}%`;
    cell.rate.color = report.occupancy_rate_color.hexColorStr();

    const { skin, text, color } = resultPlate(report.is_win);
    // The plate's picture appears only if the report has a match attached.
    Object.assign(cell.img_win, { skin, visible: report.match !== undefined });
    Object.assign(cell.lb, { text, color });
  }

  private _OfferUpgrade(): void {
    const { _stadium: stadium } = this;
    // Remembered so that the answer can be matched to the question. If the user was asked at level
    // 4 and the arena has reached 5 by the time of the answer, the price shown was for the wrong
    // level. Asking again then shows the new price, or ends silently if 5 is the top level.
    const { level } = stadium;
    if (stadium.is_stadium_level_max) return;
    const cost = TR(
      "ArenaUpgradeCostIcon",
      INLINE_ICON.gold,
      g_game.tools.FormatNumber(stadium.up_level_cost),
    );
    const time = TR("ArenaUpgradeCostDays", ConverTimeStr(stadium.up_level_time));
    confirmThen(`${cost}\n${time}`, () => {
      // Asks again if an upgrade has finished meanwhile, as the next level has another price.
      if (stadium.level !== level) {
        this._OfferUpgrade();
        return;
      }
      // Checked after the answer, so the gold counted is what the club has now. Missing gold leads
      // to the box for getting more, and any other refusal is just shown.
      const { result, error, lacksGold } = stadium.CheckStadiumLevelUp();
      if (result) stadium.SendStadiumLevelUp();
      else if (lacksGold) LackOfResourcesBox.OpenGold(error);
      else Application.MessageBoxOk("", error);
    });
  }

  private _OfferSpeedUp(): void {
    const { _stadium: stadium } = this;
    const question = TR("ArenaUpgrade_accelerate", stadium.fast_upgrade_price);
    confirmThen(question, () => {
      // The upgrade may have finished while the question was open.
      if (!stadium.is_upgrading) return;
      // Reads the price again instead of using the one in the question. Owning exactly the price
      // is enough.
      if (g_game.mgr_currency.diamond >= stadium.fast_upgrade_price)
        stadium.SendStadiumLevelUpAtOnce();
      else LackOfResourcesBox.OpenDiamond(TR("Arena_upgrade_nodiamond"));
    });
  }
}

/**
 * League matches are left unlabeled. Any type other than the first two ends at the last return and
 * gets the relegation text.
 */
function matchTypeText(type: EMatchType): string {
  if (type === EMatchType.LEAGUE) return "";
  if (type === EMatchType.PLAY_OFFS) {
    return g_game.is_cn_strict ? "季后赛" : TR("schedule_mine_item_type_playoff_abbreviations");
  }
  return g_game.is_cn_strict ? "保级赛" : TR("schedule_mine_item_type_relegation_abbreviations");
}
