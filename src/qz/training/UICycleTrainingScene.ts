/*
 * Fills one panel with the seats of cycle training and, between them, the cells about membership.
 * RefreshUI rebuilds the list of entries from the training and supporter managers when the scene
 * opens and when training data changes. The panel hands the entries to _DrawEntry, which chooses
 * the drawing by the cell's template and the entry's type. Between rebuilds, the countdown renews
 * the time texts without touching the list.
 */
import { recent } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import type { CTrainingPlayer } from "../data/training/CTrainingPlayer";
import { FREE_CYCLE_SEATS } from "../data/training/cycleRules";
import { EGameEvent } from "../QGameEvent";
import { BUTTON_SKINS } from "../tools/buttonSkins";
import { drawSeat } from "./cycleSeatCell";

/**
 * The values count from 0 and are passed to addItem as the template, so reordering them would give
 * entries the wrong cells.
 */
enum ETemplate {
  Seat,
  Offer,
  Member,
}

type EntryCell<T extends ETemplate = ETemplate> = Cell<
  "scene/playertraining_tap02",
  "pan_player",
  T
>;
/**
 * Both templates have a name and a button, so the same methods can draw them.
 */
type MemberCell = EntryCell<ETemplate.Offer | ETemplate.Member>;

interface Entry {
  type: "seat" | "offer" | "status" | "auto_buy";
  /** The player in the seat, if it is taken. */
  seat?: CTrainingPlayer;
}

/** The seats of cycle training: five for every club, and as many more as a paying member likes. */
export class UICycleTrainingScene extends UIScene<Layout<"scene/playertraining_tap02">> {
  override OnInitialize(): void {
    // Registered before RefreshUI adds entries, as the panel needs it to draw them.
    this.ListPanelUpdateCallback(this.ui.pan_player, this._DrawEntry);
    this.On(EGameEvent.TrainingRefresh, this.RefreshUI);
  }

  override OnOpen(): void {
    this.RefreshUI();
    this.StartCountdown(this._Redraw);
  }

  RefreshUI(): void {
    const { pan_player } = this.ui;
    const { mgr_training, mgr_supporter } = g_game;
    const add = (entry: Entry, template = ETemplate.Seat) => pan_player.addItem(entry, template);
    const seats = mgr_training.GetPeriodizationTrainingList();

    // The list is built anew; without clearing, its entries would pile up with each refresh.
    pan_player.Clear();
    // Runs to the fixed number and not to the list's length: an index past the end gives an
    // undefined seat, which is drawn as an empty one.
    for (let index = 0; index < FREE_CYCLE_SEATS; index++)
      add({ type: "seat", seat: seats[index] });
    // Without membership the list ends with the offer, and further seats aren't shown.
    if (!mgr_supporter.IsSupporter()) {
      add({ type: "offer" }, ETemplate.Offer);
      return;
    }
    add({ type: "status" }, ETemplate.Member);
    add({ type: "auto_buy" }, ETemplate.Member);
    // Goes on where the first loop stopped, so no seat appears twice.
    for (const seat of seats.slice(FREE_CYCLE_SEATS)) add({ type: "seat", seat });
    // One empty seat is added at the end while there are still players without training.
    if (mgr_training.GetUnTrainList().length > 0) add({ type: "seat" });
  }

  /**
   * Doesn't refresh the panel during the guide, which lifts the first seat out of it: a refresh
   * would put the seat back.
   */
  private _Redraw(): void {
    // The time text lies outside the panel, so it keeps running during the guide too.
    this.ui.lb_time.text = trainingDayText();
    if (!g_game.mgr_guide.IsStarted(EGuideIndex.TrainingPeriodization))
      this.ui.pan_player.Refresh();
  }

  private _DrawEntry(cell: EntryCell, _index: number, { type, seat }: Entry): void {
    // The seat template is told by its button, which also narrows the cell's type for the branches
    // below.
    if ("btn_operate" in cell) drawSeat(cell, seat);
    else if (type === "auto_buy") this._DrawAutoBuy(cell);
    else this._DrawMembership(cell, type === "status");
  }

  private _DrawMembership({ lb_name, btn_buy }: MemberCell, isMember: boolean): void {
    UIScene.EasySetNormalClick(btn_buy, this, () => g_game.message.Send(EGameEvent.SupporterOpen));
    // The offer needs just the click set above and keeps the look of its template.
    if (!isMember) return;
    const timeLeft = g_game.mgr_supporter.GetEndTime() - g_game.GetServerTime();
    // The short form leaves out the seconds once more than an hour remains.
    lb_name.text = TR("training_pay_cycle_label", g_game.tools.ConverIntervalDesc(timeLeft, true));
    btn_buy.label = TR("training_pay_paybutton");
    btn_buy.skin = BUTTON_SKINS.primary;
  }

  private _DrawAutoBuy({ lb_name, btn_buy }: MemberCell): void {
    const isOn = g_game.mgr_training.is_auto_buy_training_time;
    const price = g_game.GetParamVal(EParameter.InjuredTrainingFigure);
    lb_name.text = TR("auto_buy_training_time_title", price);
    btn_buy.label = TR(isOn ? "Setting_button_on" : "Setting_button_off");
    btn_buy.skin = isOn ? BUTTON_SKINS.claim : BUTTON_SKINS.danger;
    // Asks for the opposite of the state that was drawn. The panel is refreshed in the callback,
    // so that this method runs again and reads the flag anew.
    UIScene.EasySetNormalClick(btn_buy, this, () =>
      g_game.mgr_training.SendSetAutoBuyTraingTime(!isOn, () => {
        // Makes the button ignore a hasty second tap, which would undo the change.
        recent.note(btn_buy);
        this.ui.pan_player.Refresh();
      }),
    );
  }
}

/**
 * Blank if no training is scheduled. Exactly 0 seconds left still counts as a countdown; the other
 * text appears once the time has passed.
 */
function trainingDayText(): string {
  const trainingTime = g_game.mgr_schedule.GetTrainingTime();
  if (trainingTime === undefined) return "";
  const timeLeft = trainingTime - g_game.GetServerTime();
  if (timeLeft < 0) return TR("training_cycle_timer_buff2");
  return TR("training_cycle_timer_buff1", g_game.tools.ConverIntervalDesc(timeLeft, true));
}
