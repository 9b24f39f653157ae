/*
 * Shows the club's season or its stored challenges in one list, depending on the tab. `_FillRows`
 * chooses the source and sets the widgets around the list, and `_Refresh` also scrolls to the last
 * finished match. Opening and changing the tab use `_Refresh`, while reopening and schedule
 * updates just fill the rows, so that they don't scroll to that match again.
 */
import type { List } from "../../engine";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { onTabChosen, selectQuietly } from "../common/tabs";
import { whenUnlocked } from "../common/whenUnlocked";
import type { CMatch } from "../data/season/CMatch";
import { EUnlockFunction } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { CScheduleItemInitHelper } from "./CScheduleItemInitHelper";

enum EMyScheduleTab {
  Normal,
  Challenge,
}

/** The club's season, and the results of its challenges. */
export class UIMySchedule extends UIController<[clubId?: string]> {
  readonly name = "UIMySchedule";

  Initialize(): void {
    this.AddSceneEx("scene/myschedules.scene", UIMyScheduleScene);
    this.OnWaitOpen(EGameEvent.MyScheduleOpen, this, whenUnlocked(EUnlockFunction.Schedule), [
      g_game.mgr_schedule,
    ]);
    this.On(EGameEvent.MyScheduleClose, this.Close);
  }
}

class UIMyScheduleScene extends UIScene<Layout<"scene/myschedules">> {
  private readonly _helper = new CScheduleItemInitHelper();
  private _list!: List<CMatch>;
  private _tab = EMyScheduleTab.Normal;

  override OnInitialize(): void {
    const { btn_close, btn_challenge, tab_change, lst_match } = this.ui;
    // The 0 is meant for `forGood` in `OnClose`, and makes the window start with the season's tab
    // next time.
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.MyScheduleClose, 0));
    UIScene.EasySetNormalClick(btn_challenge, this, () =>
      g_game.message.Send(EGameEvent.ChapterOpen),
    );
    onTabChosen(tab_change, (tab) => this._OnTabChange(tab));
    this._list = this.ListUpdateCallback(lst_match, (cell, _index, match: CMatch) =>
      this._helper.DrawRow(cell, match),
    );
    this.On(EGameEvent.ScheduleDataUpdate, this._FillRows);
  }

  override OnOpen(): void {
    // Brings the tab bar in line with the tab kept from the last opening. The rows are filled by
    // `_Refresh` below, after the owner's id is set.
    selectQuietly(this.ui.tab_change, this._tab);
    this._helper.SetOwnerId(g_game.mgr_role_info.role_id);
    this._Refresh();
  }

  override OnReOpen(): void {
    this._FillRows();
  }

  override OnClose(forGood?: 0): void {
    this._helper.ClearTimer();
    // Compared with undefined because the value passed is 0, which a plain truth test would miss.
    // A close without it keeps the chosen tab.
    if (forGood !== undefined) this._tab = EMyScheduleTab.Normal;
  }

  private _OnTabChange(tab: EMyScheduleTab): void {
    this._tab = tab;
    this._Refresh();
  }

  private _Refresh(): void {
    this._FillRows();
    // If the last finished match is at index 7, the list scrolls to 7. If none is finished, the
    // index is -1 and the list starts at 0.
    const lastPlayed = this._list.array.findLastIndex((match) => match.is_finish);
    this._list.scrollTo(Math.max(0, lastPlayed));
  }

  private _FillRows(): void {
    const isChallenges = this._tab === EMyScheduleTab.Challenge;
    // The new list may be too short to reuse the row with the countdown, and then no redraw would
    // stop the timer.
    this._helper.ClearTimer();
    this._list.array = isChallenges
      ? g_game.mgr_local_challenge.GetLocalStorageChallenge()
      : g_game.mgr_schedule.GetSelfScheduleMatch();
    // An empty list of challenges shows a description and a button that opens the chapters. An
    // empty season shows neither.
    const invites = isChallenges && this._list.length === 0;
    this.ui.box_legend.visible = !isChallenges;
    this.ui.lb_desc.visible = invites;
    this.ui.btn_challenge.visible = invites;
  }
}
