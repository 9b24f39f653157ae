/*
 * The hub builds its activities once per scene, and on opening picks those to show, sorts them and
 * adds one banner for each. From then on a timer redraws the banners in place, and a refresh event
 * removes those already bought. `_listed` carries the current order between these steps, so that
 * neither of them sorts again.
 */
import { GameChannel } from "../../game/GameChannel";
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { bindScrollArrows, showScrollArrows } from "../common/scrollArrows";
import { EGameEvent } from "../QGameEvent";
import { EFAQSection } from "../vendors/helpshift/Helpshift";
import { bindHelpButton } from "../vendors/helpshift/helpButton";
import { createActivityCells } from "./activityCells";
import type { Banner, CActivityCell } from "./CActivityCell";

const REDRAW_MS = 300;

/** The hub: a banner for each running activity. */
export class UIActivityMain extends UIController {
  readonly name = "UIActivityMain";

  Initialize(): void {
    this.AddSceneEx("scene/activity.scene", UIActivityMainScene);
    this.OnWaitOpen(EGameEvent.ActivityMainOpen, g_game, g_game.RequestGameData, [
      g_game.mgr_new_team_gift_bag,
      g_game.mgr_season_early_gift_bag,
      g_game.mgr_activity,
      g_game.mgr_recharge,
    ]);
    this.On(EGameEvent.ActivityMainClose, this.Close);
  }
}

class UIActivityMainScene extends UIScene<Layout<"scene/activity">> {
  private readonly _activities = createActivityCells();
  private _listed: CActivityCell[] = [];

  override OnInitialize(): void {
    const { btn_close, btn_help, pan_list, spt_up, spt_down } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.ActivityMainClose));
    bindHelpButton(btn_help, EFAQSection.ACTIVITY, GameChannel.IsKolpWeb());
    this.ListPanelUpdateCallback(pan_list, (cell: Banner, _index, activity: CActivityCell) =>
      activity.RefreshUi(cell),
    );
    bindScrollArrows(pan_list, spt_up, spt_down);
    this.On(EGameEvent.ACTIVITY_REFRESH, this._DropBought);
  }

  override OnOpen(): void {
    // The filter returns a new array, so sorting leaves `_activities` in its creation order. A
    // badge outranks ShowID: an activity with news and ShowID 9 stands before one without news and
    // ShowID 1.
    this._List(
      this._activities
        .filter((activity) => activity.IsShow())
        .sort(
          (a, b) => Number(b.IsCompare()) - Number(a.IsCompare()) || a.GetShowId() - b.GetShowId(),
        ),
    );
    this.StartCountdown(this._Redraw, REDRAW_MS);
  }

  /** Keeps the banners and their order until the hub is opened again. */
  override Renew(): void {}

  private _List(activities: CActivityCell[]): void {
    const { pan_list } = this.ui;
    this._listed = activities;
    pan_list.Clear();
    // The activity itself is the item, and its template selects the kind of banner that
    // `RefreshUi` later fills.
    for (const activity of activities) pan_list.addItem(activity, activity.template);
  }

  private _DropBought(): void {
    // Works on the stored list, so the remaining banners keep their places. Activities that don't
    // override `IsBought` stay.
    this._List(this._listed.filter((activity) => !activity.IsBought()));
  }

  private _Redraw(): void {
    const { pan_list, spt_up, spt_down } = this.ui;
    pan_list.Refresh();
    showScrollArrows(pan_list.scrollBar, spt_up, spt_down);
  }
}
