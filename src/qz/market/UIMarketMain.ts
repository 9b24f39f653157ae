/*
 * Runs the market's window: a background scene with the tab strip, and four tab scenes of which
 * one is visible at a time. A choice on the strip goes out as MarketTabChange, and the controller
 * answers it by switching visibility and timers. Closing by the button first returns to the
 * auctions, then sends MarketClose, which clears the tabs. While the window is open, it also
 * fetches the coaches, trying again after each failure.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { onTabChosen, selectQuietly } from "../common/tabs";
import { PromptCompus, PromptDraft } from "../prompt/marketPrompts";
import { PromptGroup } from "../prompt/PromptGroup";
import { EMarketTab, EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import { UIMarketRookieCampScene } from "./camp/UIMarketRookieCampScene";
import { UIMarketDraftListScene } from "./draft/UIMarketDraftListScene";
import type { MarketTab } from "./MarketTab";
import { UIMarketAuctionScene } from "./UIMarketAuctionScene";
import { UIMarketTrainerScene } from "./UIMarketTrainerScene";

const RETRY_MS = 5000;
/**
 * Caps the doubling of the pause: failed fetches are followed by waits of 5, 10, 20 and 40
 * seconds, then of 60 each time.
 */
const LONGEST_PAUSE_MS = 60_000;

/** The transfer market's window. It opens once the market has been fetched. */
export class UIMarketMain extends UIController<[tab?: EMarketTab]> {
  readonly name = "UIMarketMain";
  private _bg?: UIMarketMainScene;
  private readonly _tabs = new Map<EMarketTab, MarketTab>();
  /**
   * Outlives a closing of the window, so OnOpenUI shows this tab again unless another has been
   * asked for.
   */
  private _cur_tab = EMarketTab.Auction;

  Initialize(): void {
    this._bg = this.AddSceneEx("scene/market.scene", UIMarketMainScene);
    const auction = this.AddSceneEx("scene/market_tap01.scene", UIMarketAuctionScene);
    this._tabs.set(EMarketTab.Auction, auction);
    this._tabs.set(
      EMarketTab.Trainer,
      this.AddSceneEx("scene/market_tap02.scene", UIMarketTrainerScene),
    );
    const camp = this.AddSceneEx("scene/market_tap03.scene", UIMarketRookieCampScene);
    this._tabs.set(EMarketTab.Campus, camp);
    this._tabs.set(
      EMarketTab.Draft,
      this.AddSceneEx("scene/market_tap04.scene", UIMarketDraftListScene),
    );

    this.OnWaitOpen(EGameEvent.MarketOpen, g_game, g_game.RequestGameData, [g_game.mgr_market]);
    this.On(EGameEvent.MarketClose, this._OnClose);
    this.On(EGameEvent.MarketTabChange, this._ChangeTab);
    // Always listens: the keypad answers after the stack has reopened the window, but before its
    // scenes listen.
    this.On(EGameEvent.MarketSetFilterAttr, (value) => auction.OnAttrValueUpdate(value), true);
    this.On(EGameEvent.MarketCampSetFilterAttr, (value) => camp.OnAttrValueUpdate(value), true);
  }

  override OnOpenUI(): void {
    // Needed even if the tab is the same as before, since OnCloseUI has stopped its timers.
    this._ChangeTab(this._cur_tab);
    this._FetchCoaches();
  }

  /**
   * Also runs when another screen covers the window, so it stops the timers but clears nothing.
   * Clearing is left to _OnClose.
   */
  override OnCloseUI(): void {
    for (const scene of this._tabs.values()) scene.SetTimer?.(false);
  }

  /** Fetches the coaches in advance, so that they are there when their tab is opened. */
  private _FetchCoaches(pause = RETRY_MS): void {
    // Ends the chain of retries once the window is closed. The next opening starts a new one with
    // the shortest pause.
    if (!this.IsOpen()) return;
    g_game.mgr_trainer_market.SendSynOpenMarketInfo(
      () => g_game.message.Send(EGameEvent.MarketRefreshTrainer),
      () => {
        const next = Math.min(2 * pause, LONGEST_PAUSE_MS);
        g_game.timer.Once(pause, this, this._FetchCoaches, [next]);
      },
    );
  }

  private _OnClose(): void {
    for (const scene of this._tabs.values()) scene.Clear?.();
    this.Close();
    g_game.message.Send(EGameEvent.MarketClosed);
  }

  private _ChangeTab(tab: EMarketTab): void {
    const isDraft = tab === EMarketTab.Draft;
    if (isDraft && !g_game.tools.CheckIsUnLock(EUnlockFunction.DraftTab, true)) {
      // The strip already shows the draft tab, so it must be set back. If the auctions were open,
      // SelectTab moves the strip there and sends MarketTabChange, which brings control back here
      // with the auction tab and merely applies it again.
      this._bg?.SelectTab(this._cur_tab);
      return;
    }
    this._cur_tab = tab;
    for (const [each, scene] of this._tabs) {
      scene.visible = each === tab;
      scene.SetTimer?.(each === tab);
    }
    if (isDraft) g_game.message.Send(EGameEvent.DraftListOpened);
  }
}

class UIMarketMainScene extends UIScene<Layout<"scene/market">> {
  override OnInitialize(): void {
    const { btn_close, btn_help, tab_show } = this.ui;
    this.SetCloseFun(btn_close, this, this._OnCloseClick);
    bindHelpButton(btn_help, EFAQSection.TRADE);
    new PromptGroup().AddToTabs(tab_show, {
      [EMarketTab.Campus]: PromptCompus,
      [EMarketTab.Draft]: PromptDraft,
    });
    onTabChosen(tab_show, (tab) => g_game.message.Send(EGameEvent.MarketTabChange, tab));
  }

  override OnOpen(tab?: EMarketTab): void {
    // On a return from the stack, the tab in the old arguments is ignored, as the user may have
    // changed tabs since.
    if (!this._open_from_stack && tab !== undefined) this.SelectTab(tab);
  }

  override OnReOpen(tab?: EMarketTab): void {
    if (tab !== undefined) this.SelectTab(tab);
  }

  /**
   * Compares the tab with the strip's index, so the values of EMarketTab must follow the order of
   * the strip. If the tab is already selected, no event is sent.
   */
  SelectTab(tab: EMarketTab): void {
    const { tab_show } = this.ui;
    if (tab === tab_show.selectedIndex) return;
    selectQuietly(tab_show, tab);
    g_game.message.Send(EGameEvent.MarketTabChange, tab);
  }

  private _OnCloseClick(): void {
    // Must come before the close, so that the next opening starts with the auctions.
    this.SelectTab(EMarketTab.Auction);
    g_game.message.Send(EGameEvent.MarketClose);
  }
}
