/*
 * Shows the club's ledger as an income and an expenses table, with the season's net result, the
 * gold in hand and an explanation of the luxury tax. Both tables share one class and differ in
 * their fixed rows and in the function that supplies their total. The amounts are read from the
 * finance manager at every redraw and not kept here, so a refresh message is enough to bring the
 * whole page up to date.
 */
import type { List, PointerEvent } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { InnerCell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { PERCENT } from "../../utils/numbers";
import { EEarningAndExpend as Entry } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { showTipAbove } from "./tips";

type LedgerBox = Layout<"scene/finances_tap01">["earn_box"];
type LedgerCell = InnerCell<LedgerBox, "list_box">;
/**
 * The key is translated into the row's title, and the type selects the amount in the finance
 * manager.
 */
type LedgerRow = readonly [key: string, type: Entry, icon: string];

const INCOME: LedgerRow[] = [
  ["Arena_TicketSales", Entry.TicketSell, "ui/finance/ticket.png"],
  ["Arena_GameBonus", Entry.TouramentBonus, "ui/finance/trophy.png"],
  ["Arena_TranferIncome", Entry.TransferEarn, "ui/finance/arrows-left-right.png"],
  ["commercial_tab", Entry.BusinessActivities, "ui/finance/handshake.png"],
  ["Luxurytax_income", Entry.LuxuryShare, "ui/finance/scales.png"],
  ["Arena_other_income", Entry.OtherEarning, "ui/finance/coins.png"],
];

const EXPENSES: LedgerRow[] = [
  ["Arena_PlayerSalaries", Entry.PlayerSalary, "ui/finance/users-three.png"],
  ["Arena_TransferCost", Entry.TransferExpend, "ui/finance/arrows-left-right.png"],
  ["Arena_ExpendCost", Entry.ArenaBuild, "ui/finance/crane.png"],
  ["Arena_ScoutCost", Entry.ScoutSalary, "ui/finance/binoculars.png"],
  ["Luxurytax_spending", Entry.LuxuryTax, "ui/finance/scales.png"],
  ["Arena_other_cost", Entry.OtherExpend, "ui/finance/coins.png"],
];

/** The income's or the expenses' table. Its total also counts the types that have no row. */
class CEarningExpendBox {
  private readonly _list: List<LedgerRow>;

  /**
   * The total comes as a function, not a number, so each redraw gets the current value. It takes
   * true for today and false for the season. The scene is passed in because the list callback and
   * the progress bars are set up through its methods.
   */
  constructor(
    private readonly _scene: UIScene,
    private readonly _box: LedgerBox,
    private readonly _rows: LedgerRow[],
    private readonly _total: (onlyToday: boolean) => number,
  ) {
    this._list = _scene.ListUpdateCallback(_box.list_box, (cell, _index, row: LedgerRow) =>
      this._DrawRow(cell, row),
    );
  }

  Refresh(): void {
    // The rows never change. They are assigned again to have their amounts redrawn.
    this._list.array = this._rows;
    this._box.number_today.text = g_game.tools.FormatNumber(this._total(true));
    this._box.number_season.text = g_game.tools.FormatNumber(this._total(false));
  }

  private _DrawRow(cell: LedgerCell, [key, type, icon]: LedgerRow): void {
    const season = g_game.mgr_finance.GetMoneyNumberByType(type, false);
    cell.img_icon.skin = icon;
    cell.title.text = TR(key);
    // Measures the row's season amount against the table's season total: 300 out of 1200 is a
    // quarter. As the total may include types without a row, the shares needn't add up to the
    // whole.
    this._scene.SetPgb(cell.pgb_share, season, this._total(false));
    cell.today.text = g_game.tools.FormatNumber(
      g_game.mgr_finance.GetMoneyNumberByType(type, true),
    );
    cell.season.text = g_game.tools.FormatNumber(season);
  }
}

export class UIFinanceOverViewScene extends UIScene<Layout<"scene/finances_tap01">> {
  private _boxes: CEarningExpendBox[] = [];

  override OnInitialize(): void {
    const { earn_box, expend_box, btn_tax } = this.ui;
    const { mgr_finance: finance } = g_game;
    this._boxes = [
      new CEarningExpendBox(this, earn_box, INCOME, (today) =>
        finance.GetAllEarningNumberByIsOnlyToday(today),
      ),
      new CEarningExpendBox(this, expend_box, EXPENSES, (today) =>
        finance.GetAllExpendNumberByIsOnlyToday(today),
      ),
    ];
    UIScene.EasySetNormalClick(btn_tax, this, this._ExplainTax);
    this.On(EGameEvent.TeamFinanceRefresh, this.Refresh);
  }

  override OnOpen(): void {
    this.Refresh();
  }

  Refresh(): void {
    const { season_net_earning, number_remaining } = this.ui;
    // Taken off `tools` and called on its own, so `FormatNumber` must work without `this`.
    const { FormatNumber } = g_game.tools;
    for (const box of this._boxes) box.Refresh();
    const net = g_game.mgr_finance.GetNetIncome();
    season_net_earning.text = FormatNumber(net);
    // A net result of exactly zero gets the plus color.
    season_net_earning.color =
      EColorType[net >= 0 ? "plus_number_color" : "minus_number_color"].hexColorStr();
    number_remaining.text = FormatNumber(g_game.mgr_currency.gold);
  }

  private _ExplainTax({ stageX, stageY }: PointerEvent): void {
    const { mgr_finance: finance, tools } = g_game;
    const { league_avg_salary: league, league_level_avg_salary: level } = finance;
    // The order matters, as these fill the first four places of the translated text, before the
    // rate and the tax itself.
    const amounts = [
      league,
      level,
      finance.GetLuxuryRateStart(),
      finance.GetMoneyNumberOfOverLuxuryTax(),
    ];
    // Rounds off floating-point errors: a rate of 0.58 would otherwise show as 57%.
    const percent = Number((finance.GetRateCurLuxuryTax() * PERCENT).toFixed(2));
    // Equal averages get the second text, since the comparison is strict. Both texts receive the
    // same six values. `map` also hands `FormatNumber` the index and the array, so a second
    // parameter added to it would receive the index here.
    const text = TR(
      league > level ? "Luxurytax_spending_tip" : "Luxurytax_spending_tip1",
      ...amounts.map(tools.FormatNumber),
      `${tools.FormatNumber(percent)}%`,
      tools.FormatNumber(finance.GetMoneyNumberOfCurLuxuryTax()),
    );
    showTipAbove(text, stageX, stageY);
  }
}
