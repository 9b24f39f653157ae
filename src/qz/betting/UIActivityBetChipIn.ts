/*
 * Lets the user set the day's stake in units of the smallest chip, and sends back only the units
 * added to those already held. The slider, the four buttons and a change of the club's gold all
 * lead to `_Choose`, which clamps the wanted value and redraws the figures and buttons. It leaves
 * the result in the slider, from which `_Confirm` reads it.
 */
import { clamp } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { confirmThen } from "../common/confirmThen";
import { centerInRow } from "../common/layout";
import { stakeBounds } from "../data/betting/stakes";
import { EGameEvent } from "../QGameEvent";

/** Chooses the day's whole stake. The betting screen beneath sends the bet. */
export class UIActivityBetChipIn extends UIController {
  readonly name = "UIActivityBetChipIn";
  override readonly use_stack = false;

  Initialize(): void {
    this.AddSceneEx("scene/activity_bet_chipin.scene", UIActivityBetChipInScene);
    this.On(EGameEvent.ActivityBetChipInOpen, this.Open);
    this.On(EGameEvent.ActivityBetChipInClose, this.Close);
  }
}

class UIActivityBetChipInScene extends UIScene<Layout<"scene/activity_bet_chipin">> {
  private readonly _data = g_game.mgr_activity_bet.bet_data;

  override OnInitialize(): void {
    const { btn_close, btn_sub, btn_add, btn_min, btn_max, btn_ok, slid_change: slider } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.ActivityBetChipInClose));
    slider.max = Math.max(1, this._data.max_bet_count);
    slider.changeHandler = (units) => this._Choose(units);
    UIScene.EasySetNormalClick(btn_sub, this, () => this._Choose(slider.value - 1));
    UIScene.EasySetNormalClick(btn_add, this, () => this._Choose(slider.value + 1));
    // The slider's own ends are only wishes here: `_Choose` cuts them down to what is possible at
    // that moment.
    UIScene.EasySetNormalClick(btn_min, this, () => this._Choose(slider.min));
    UIScene.EasySetNormalClick(btn_max, this, () => this._Choose(slider.max));
    UIScene.EasySetNormalClick(btn_ok, this, this._Confirm);
    // Choosing the same value again brings the bounds, the gold left and the buttons in line with
    // the new gold.
    this.On(EGameEvent.GoldUpdate, () => this._Choose(slider.value));
  }

  override OnOpen(): void {
    const { lb_min, lb_max, slid_change } = this.ui;
    lb_min.text = g_game.tools.FormatNumber(this._data.min_chip_one_time);
    lb_max.text = g_game.tools.FormatNumber(this._data.cur_max_bet_money);
    this._Choose(slid_change.min);
  }

  /** Moves the slider to `wanted`, or as close as the club's gold and its present stake allow. */
  private _Choose(wanted: number): void {
    const { ui } = this;
    const { gold } = g_game.mgr_currency;
    const { min_chip_one_time: unit, my_bet_count: held, max_bet_count: dailyMost } = this._data;
    const [least, most] = stakeBounds({ gold, unit, held, dailyMost });
    const units = clamp(wanted, least, most);
    // Only the units above the held ones still cost gold. With 5000 gold, a unit of 1000 and 2
    // units held, choosing 4 shows a stake of 4000 and leaves 3000.
    const goldLeft = gold - (units - held) * unit;
    // The clamped value must go back into the slider, because `_Confirm` and the plus and minus
    // buttons start from it.
    ui.slid_change.value = units;
    ui.lb_bided_gold.text = g_game.tools.FormatNumber(units * unit);
    centerInRow([ui.img_stake, ui.lb_bided_gold]);
    ui.lb_gold.text = g_game.tools.FormatNumber(goldLeft);
    for (const button of [ui.btn_min, ui.btn_sub]) button.disabled = units === least;
    for (const button of [ui.btn_max, ui.btn_add]) button.disabled = units === most;
    // There is nothing to confirm while the stake equals the held one, and a negative rest would
    // mean more than the club can pay.
    ui.btn_ok.disabled = units === held || goldLeft < 0;
  }

  private _Confirm(): void {
    const { min_chip_one_time: unit, my_bet_count: held, cur_is_bet } = this._data;
    // With 2 units held and the slider at 5, the question names the price of 3 units and the event
    // carries 3. `_Choose` keeps the button disabled while this would be 0.
    const added = this.ui.slid_change.value - held;
    const question = TR(
      cur_is_bet ? "gaming_tip32" : "gaming_tip14",
      g_game.tools.FormatNumber(added * unit),
    );
    confirmThen(question, () => g_game.message.Send(EGameEvent.ActivityBetChipIn, added));
  }
}
