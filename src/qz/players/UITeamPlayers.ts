/*
 * Shows one player of a list and lets the user page sideways through the others. Three sets of
 * scenes, each a header with its tabs, stand for the previous, the shown and the next player. Each
 * page asks this controller for its player by its set, so changing `index` moves all three sets
 * along the list. Opening stores the arguments before the window opens; later events change the
 * tab, the history view or the index and bring the shown set up to date. The neighbouring sets
 * stay undrawn until a press may start a slide.
 */
import type { Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { EUISceneState, type ScreenMemory, UIController } from "../../game/manager/UIManager";
import { showOnlyPage } from "../common/tabs";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { GameEventPayloads } from "../events/GameEventPayloads";
import { UITeamPlayersMedalScene } from "../medals/UITeamPlayersMedalScene";
import { EPlayerHistoryBtnType, EPlayerTab, ESportsmanType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { UITeamPlayerHistoryScene } from "./history/UITeamPlayerHistoryScene";
import { PageSlider, type Pages, type Turn } from "./PageSlider";
import { EPageSet, type PlayerPage, type TabSource } from "./PlayerPageScene";
import { UITeamPlayersContractScene } from "./UITeamPlayersContractScene";
import { UITeamPlayersPowScene } from "./UITeamPlayersPowScene";
import { UITeamPlayersScene } from "./UITeamPlayersScene";
import { UITeamPlayersTipScene } from "./UITeamPlayersTipScene";

type OpenArgs = GameEventPayloads[EGameEvent.TeamPlayersOpen];

interface PageSet {
  header: UITeamPlayersScene;
  tabs: Map<EPlayerTab, PlayerPage>;
}

/** The details of one player of a list: a header above four tabs, paged sideways. */
export class UITeamPlayers extends UIController<OpenArgs> implements TabSource {
  readonly name = "UITeamPlayers";
  playerDataList: readonly CPlayerData[] = [];
  index = 0;
  cur_tab_fun = EPlayerTab.Attributes;
  get_potential = 1;
  is_player_form = true;

  /**
   * Indexed by `EPageSet`. The shown set must be created second: the names of its scenes then end
   * in `__1`, and the guide finds them by these names.
   */
  private _sets: PageSet[] = [];
  private _tip?: UITeamPlayersTipScene;
  private readonly _slider = new PageSlider(
    (target) => this._PagesAt(target),
    (turn) => this._OnTurned(turn),
  );

  Initialize(): void {
    this._sets = [EPageSet.Previous, EPageSet.Shown, EPageSet.Next].map((set) => this._AddSet(set));
    this._tip = this.AddSceneEx("scene/basketballer_bg_tip.scene", UITeamPlayersTipScene);
    this._sets[EPageSet.Shown].header.SetTip(this._tip);
    g_game.mgr_medal_illustrations.InitZDB();

    this.On(EGameEvent.TeamPlayersOpen, this.Open);
    this.On(EGameEvent.TeamPlayerClose, this._OnClose);
    this.On(EGameEvent.TeamPlayerChangeTab, this._ChangeTab);
    this.On(EGameEvent.TeamPlayerUpgradeSuccess, this._OnPlayerChanged);
    this.On(EGameEvent.TeamRosterRefresh, this._ReloadPlayers);
    this.On(EGameEvent.TeamPlayerHistoryShowChange, this._ChangeHistoryView);
  }

  override Open(...args: OpenArgs): void {
    // Has to come before the base class opens the window, because `OnOpenUI` works with the stored
    // list and tab.
    this.SetOpenParam(args);
    super.Open(...args);
  }

  override OnOpenUI(): void {
    g_game.mgr_team_player_team_info.TakeBack(this.playerDataList);
    // `_AddSet` leaves all tab pages hidden, so this is what makes the chosen one visible.
    this._ChangeTab(this.cur_tab_fun);
    this._slider.Start();
  }

  override OnCloseUI(): void {
    this._slider.Stop();
  }

  override Renew(): void {
    this._OnPlayerChanged();
  }

  override Recall(memory: ScreenMemory): void {
    super.Recall(memory);
    this._ReloadPlayers();
  }

  override Destroy(): void {
    this._slider.Stop();
    super.Destroy();
  }

  /**
   * Sets the players and the tab to show. A return from the stack doesn't call this, so they stay
   * as they were.
   */
  SetOpenParam(args: OpenArgs): void {
    // The default for `kind` replaces only undefined. The null that `_NotePlace` stores for other
    // kinds stays null, so `is_player_form` is false again when the window comes back.
    const [players, index, tab, getPotential, kind = ESportsmanType.Player, historyView] = args;
    this.playerDataList = players;
    this.index = index ?? 0;
    this.cur_tab_fun = tab ?? EPlayerTab.Attributes;
    this.get_potential = getPotential ?? 1;
    this.is_player_form = kind === ESportsmanType.Player;
    for (const history of this._histories) history.view = historyView ?? EPlayerHistoryBtnType.Data;
  }

  GetPlayerDataByIndex(set: EPageSet): CPlayerData | undefined {
    // The distance of the set from `EPageSet.Shown` is the offset in the list: with `index` 4, the
    // previous set reads entry 3 and the next one entry 5. Beyond either end the result is
    // undefined, and the pages must cope with that.
    return this.playerDataList[this.index + set - EPageSet.Shown];
  }

  IsShowTab(): boolean {
    // A value other than 1 hides the tab bar. `SetOpenParam` turns a missing value into 1, so the
    // bar is there by default.
    return this.get_potential === 1;
  }

  GetCurTabIndex(): EPlayerTab {
    return this.cur_tab_fun;
  }

  SendTabIndexChange(tab: EPlayerTab): void {
    g_game.message.Send(EGameEvent.TeamPlayerChangeTab, tab);
  }

  SendClose(): void {
    g_game.message.Send(EGameEvent.TeamPlayerClose);
  }

  private _AddSet(set: EPageSet): PageSet {
    const header = this.AddSceneEx("scene/basketballer_bg.scene", UITeamPlayersScene);
    const { Attributes, Medals, History, Contract } = EPlayerTab;
    const tabs = new Map<EPlayerTab, PlayerPage>([
      [Attributes, this.AddSceneEx("scene/basketballer_tap01.scene", UITeamPlayersPowScene)],
      [Medals, this.AddSceneEx("scene/basketballer_tap02.scene", UITeamPlayersMedalScene)],
      [History, this.AddSceneEx("scene/basketballer_tap03.scene", UITeamPlayerHistoryScene)],
      [Contract, this.AddSceneEx("scene/basketballer_tap04.scene", UITeamPlayersContractScene)],
    ]);
    for (const scene of [header, ...tabs.values()]) {
      scene.index = set;
      scene.SetDataSrc(this);
      scene.visible = false;
    }
    // Only the headers get their final visibility here; the tab pages wait for `_ChangeTab`.
    header.visible = set === EPageSet.Shown;
    return { header, tabs };
  }

  private get _pages(): PlayerPage[] {
    return this._sets.flatMap(({ header, tabs }) => [header, ...tabs.values()]);
  }

  private get _histories(): UITeamPlayerHistoryScene[] {
    return this._pages.filter((page) => page instanceof UITeamPlayerHistoryScene);
  }

  private _OnClose(): void {
    // Clears the pages of all three sets, as a neighbour that was drawn for a slide may hold an
    // auction too. Pages without a `Clear` method are skipped.
    for (const page of this._pages) page.Clear?.();
    this.Close();
  }

  private _ChangeTab(tab: EPlayerTab): void {
    // Must be set before `ShowTab`, which reads it back through `GetCurTabIndex`. It also ends the
    // round trip: the tab bar reports the selection made by `ShowTab`, and the header ignores it
    // because it equals the current tab.
    this.cur_tab_fun = tab;
    const { header, tabs } = this._sets[EPageSet.Shown];
    showOnlyPage(tabs, tab);
    if (isOpen(header)) header.ShowTab();
    for (const history of this._histories.filter(isOpen)) history.OnSelectChange();
  }

  /**
   * Sets the view of the history tabs. They can't listen for this event themselves: the season
   * window sends it before they have reopened.
   */
  private _ChangeHistoryView(view: EPlayerHistoryBtnType): void {
    for (const history of this._histories) {
      history.view = view;
      if (isDrawn(history)) history.RefreshUI();
    }
    // Comes after the loop, because it reads the view from a history page.
    this._NotePlace();
  }

  private _ReloadPlayers(): void {
    g_game.mgr_team_player_team_info.RefreshPlayers(this.playerDataList, () =>
      this._OnPlayerChanged(),
    );
  }

  private _OnPlayerChanged(): void {
    this._Refresh(false);
  }

  /** Has the window come back with the player and the view that it shows now. */
  private _NotePlace(): void {
    const { playerDataList, index, cur_tab_fun, get_potential, is_player_form } = this;
    const kind = is_player_form ? ESportsmanType.Player : null;
    // The methods here that set the view set it on all history pages, so the first one can speak
    // for the rest.
    const [{ view }] = this._histories;
    this.ChangeArgs(playerDataList, index, cur_tab_fun, get_potential, kind, view);
  }

  private _OnTurned(turn: Turn): void {
    // The index moves first, since both calls below read it: `_NotePlace` to store the place, and
    // `_Refresh` through the pages' lookups. From index 4, a turn of 1 leads to 5. A turn of 0
    // keeps the player, so the pages are redrawn without being told that he is new.
    this.index += turn;
    this._NotePlace();
    this._Refresh(turn !== 0);
  }

  private _Refresh(isNewPlayer: boolean): void {
    for (const page of this._pages.filter(isDrawn)) page.RefreshUI(isNewPlayer);
    if (this._tip?.visible) this._tip.RefreshUI();
  }

  /**
   * The pages to slide after a press on `target`; undefined if they can't slide, or if the press
   * was on a dialog above the window.
   */
  private _PagesAt(target: Sprite): Pages | undefined {
    const all = this._pages;
    if (this.playerDataList.length < 2 || !all.every(isOpen)) return undefined;
    // A dialog above the window isn't inside the controls of any page, so a press on it ends here.
    if (!all.some((page) => page.ui.contains(target))) return undefined;
    const sets = this._sets.map(({ header, tabs }) =>
      [header, tabs.get(this.cur_tab_fun)].filter((page) => page !== undefined),
    );
    // The shown pages are redrawn on every change and are skipped here. The neighbours may still
    // show players from an earlier position, so they are drawn now, before they can slide into
    // view.
    for (const page of sets.flat()) if (!isDrawn(page)) page.RefreshUI(true);
    return {
      frame: this._sets[EPageSet.Shown].header.ui.box_bg,
      sets: sets.map((pages) => pages.map(({ ui }) => ui)),
      hasPrevious: this.index > 0,
      hasNext: this.index < this.playerDataList.length - 1,
    };
  }
}

function isOpen(page: PlayerPage): boolean {
  return page.state === EUISceneState.Opened;
}

/**
 * Whether to redraw the page on every change. The neighbours are drawn only when a slide begins.
 */
function isDrawn(page: PlayerPage): boolean {
  return isOpen(page) && page.index === EPageSet.Shown;
}
