/*
 * Steers the rankings window: a frame with tabs, the world and national rankings of clubs, the
 * ranking of unions, and a chooser of orders for each club ranking. The scenes report taps as
 * events, and `Initialize` ties these to the methods here. Showing a tab requests its ranking; a
 * club ranking is redrawn by the request's callback, while `RankRefresh` redraws one page or all
 * of them. The lists themselves are in `mgr_rank`, and the scenes keep just their order or
 * selection.
 */
import type { Tab } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { showOnlyPage } from "../common/tabs";
import { UITabFrameScene } from "../common/UITabFrameScene";
import { ERankType, WHOLE_WORLD } from "../data/rankings/MgrRank";
import { EGameEvent } from "../QGameEvent";
import {
  type UIClubRankScene,
  UINationRankScene,
  UIRankTipScene,
  UIWorldRankScene,
} from "./clubRankScenes";
import { UILeagueRankScene } from "./UILeagueRankScene";

const DEFAULT_COUNTRY = 1;

/** The rankings. The tab, the orders and the lists are kept while a club's details cover them. */
export class UIRank extends UIController<[tab?: ERankType, country?: number]> {
  readonly name = "UIRank";

  /**
   * The club rankings share one layout file, as do the choosers, but each has its own scene object
   * and so its own order or scope.
   */
  private readonly _bg = this.AddSceneEx("scene/rank.scene", UIRankScene);
  private readonly _world = this.AddSceneEx("scene/rank_tap01.scene", UIWorldRankScene);
  private readonly _world_tip = this.AddSceneEx("scene/rank_tip.scene", UIRankTipScene);
  private readonly _nation = this.AddSceneEx("scene/rank_tap01.scene", UINationRankScene);
  private readonly _nation_tip = this.AddSceneEx("scene/rank_tip.scene", UIRankTipScene);
  private readonly _unions = this.AddSceneEx("scene/rank_tap03.scene", UILeagueRankScene);
  /** By `ERankType`. */
  private readonly _tabs = [this._world, this._nation, this._unions];

  private _tab = ERankType.World;
  private _country = DEFAULT_COUNTRY;

  Initialize(): void {
    // A chooser starts out with the scope "world", so the second one has to be told before it is
    // first used.
    this._nation_tip.scope = "nation";
    this.On(EGameEvent.RankOpen, this.Open);
    this.On(EGameEvent.RankClose, this._CloseForGood);
    this.On(EGameEvent.RankTabChange, this._ShowTab);
    this.On(EGameEvent.RankTip1Open, (orders) => this._world_tip.Toggle(orders));
    this.On(EGameEvent.RankTip2Open, (orders) => this._nation_tip.Toggle(orders));
    this.On(EGameEvent.RankTab1Change, (order) => this._Fetch(this._world, WHOLE_WORLD, order));
    // The country is read when the event arrives, so the request follows the latest `Open`.
    this.On(EGameEvent.RankTab2Change, (order) => this._Fetch(this._nation, this._country, order));
    this.On(EGameEvent.RankRefresh, this._Redraw);
  }

  /** Drops the lists of an earlier opening, which may still lie beneath other screens. */
  override Open(tab = ERankType.World, country?: number): void {
    this._Forget();
    // Set before the base class opens the window, as `OnOpenUI` reads it to choose the page.
    this._tab = tab;
    // `||` also replaces a country of 0, not only a missing one.
    this._country = country || DEFAULT_COUNTRY;
    super.Open(tab, country);
  }

  override OnOpenUI(): void {
    this._ShowTab(this._tab);
  }

  private _CloseForGood(): void {
    this._Forget();
    this.Close();
  }

  /**
   * Resets data and fields without drawing anything. The scenes show the change at their next
   * `Refresh`.
   */
  private _Forget(): void {
    g_game.mgr_rank.Clear();
    this._world.order = 0;
    this._nation.order = 0;
    this._unions.selected = undefined;
  }

  /**
   * Serves both the opening and a tap on a tab. The choosers are hidden because each belongs to
   * the page being left, and the ranking is requested again even if it was loaded before.
   */
  private _ShowTab(tab: ERankType): void {
    this._tab = tab;
    this._bg.SetTab(tab);
    showOnlyPage(this._tabs, tab);
    this._world_tip.Hide();
    this._nation_tip.Hide();
    this._FetchShown();
  }

  private _FetchShown(): void {
    if (this._tab === ERankType.World) this._Fetch(this._world, WHOLE_WORLD);
    else if (this._tab === ERankType.Nation) this._Fetch(this._nation, this._country);
    else g_game.mgr_rank.SendGetUnionRank(g_game.mgr_role_info.role_id);
  }

  /**
   * Fetches a ranking of clubs. The order changes only once the new list has come, so that the two
   * match after a failure too.
   */
  private _Fetch(scene: UIClubRankScene, country: number, order = scene.order): void {
    // The scenes count orders from 0 and the request from 1, so order 0 is sent as 1. The callback
    // keeps the order it was sent with, whatever the scene shows by then.
    g_game.mgr_rank.SendGetTeamRank(order + 1, country, () => scene.Show(order));
  }

  private _Redraw(ranking = 0): void {
    // The event counts rankings from 1: 1 is the world, 2 the nation, 3 the unions. With 0 the
    // index is -1, which names no page, so all three are redrawn.
    const named = this._tabs[ranking - 1];
    for (const scene of named ? [named] : this._tabs) scene.Refresh();
  }
}

/**
 * Only turns taps into events. The controller then sets the tab, so a tap and an opening on a
 * given tab take the same path.
 */
class UIRankScene extends UITabFrameScene<Layout<"scene/rank">> {
  protected get _bar(): Tab {
    return this.ui.tab_fun;
  }

  protected _OnCloseClick(): void {
    g_game.message.Send(EGameEvent.RankClose);
  }

  protected _OnTabChosen(tab: ERankType): void {
    g_game.message.Send(EGameEvent.RankTabChange, tab);
  }
}
