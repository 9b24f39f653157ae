import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { hasCome } from "../common/durations";
import { onTabChosen, selectQuietly, showOnlyPage } from "../common/tabs";
import { PromptArena, PromptBusiness } from "../prompt/financePrompts";
import { PromptGroup } from "../prompt/PromptGroup";
import { EUnlockFunction, FinancialTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import { UIFinanceCommercialScene } from "./UIFinanceCommercialScene";
import { UIFinanceOverViewScene } from "./UIFinanceOverViewScene";
import { UIFinanceStadiumScene } from "./UIFinanceStadiumScene";

/** The ledger, the business offers and the arena, as three tabs. */
export class UIFinance extends UIController<[tab?: FinancialTab]> {
  readonly name = "UIFinance";

  /** In the order of `FinancialTab`. */
  private _pages: UIScene[] = [];

  Initialize(): void {
    this.AddSceneEx("scene/finances.scene", UIFinanceScene);
    this._pages = [
      this.AddSceneEx("scene/finances_tap01.scene", UIFinanceOverViewScene),
      this.AddSceneEx("scene/finances_tap02.scene", UIFinanceCommercialScene),
      this.AddSceneEx("scene/finances_tap03.scene", UIFinanceStadiumScene),
    ];
    this.On(EGameEvent.TeamFinanceOpen, this._RefreshAndOpen, true);
    this.On(EGameEvent.TeamFinanceClose, this.Close, true);
    this.On(EGameEvent.TeamFinanceTabChange, this._ShowPage);
    this.On(EGameEvent.GoldUpdate, renewLedger);
  }

  private _RefreshAndOpen(tab?: FinancialTab): void {
    if (!g_game.tools.CheckIsUnLock(EUnlockFunction.Finance, true)) return;
    const { mgr_finance: finance } = g_game;
    g_game.RequestGameData([finance, finance.stadium, finance.business_activity], () =>
      this.Open(tab),
    );
  }

  private _ShowPage(tab: FinancialTab): void {
    showOnlyPage(this._pages, tab);
  }
}

class UIFinanceScene extends UIScene<Layout<"scene/finances">> {
  override OnInitialize(): void {
    const { btn_close, btn_help, tab_fun } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.TeamFinanceClose));
    bindHelpButton(btn_help, EFAQSection.FINANCE);
    new PromptGroup().AddToTabs(tab_fun, {
      [FinancialTab.BusinessActivity]: PromptBusiness,
      [FinancialTab.Stadium]: PromptArena,
    });
    onTabChosen(tab_fun, (tab) => this._ChangeTab(tab));
    this.On(EGameEvent.TeamFinanceTabChange, (tab) => selectQuietly(tab_fun, tab));
  }

  override OnOpen(tab = FinancialTab.Overview): void {
    this.StartCountdown(pollEnded);
    if (this._open_from_stack) {
      renewLedger();
      return;
    }
    selectQuietly(this.ui.tab_fun, tab);
    this._ChangeTab(tab);
  }

  /**
   * Does nothing, as the pages redraw themselves. Don't remove this: the default would reload the
   * ledger after every reload, without end.
   */
  override Renew(): void {}

  override OnReOpen(tab = FinancialTab.Overview): void {
    this._ChangeTab(tab);
  }

  private _ChangeTab(tab: FinancialTab): void {
    g_game.message.Send(EGameEvent.TeamFinanceTabChange, tab);
  }
}

/** Asks for what has ended until the server has noted it, as it may be late. */
function pollEnded(): void {
  const { mgr_finance: finance, mgr_schedule } = g_game;
  if (finance.stadium.GetCompletion().some(hasCome)) mgr_schedule.moments.Poll(finance);
  const { business_activity: business } = finance;
  if (business.GetEnds().some(hasCome)) mgr_schedule.moments.Poll(business);
}

/** Marks the ledger for a reload, as the latest income or expenses may be missing from it. */
function renewLedger(): void {
  g_game.mgr_schedule.moments.MarkOld(g_game.mgr_finance);
}
