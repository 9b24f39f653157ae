/*
 * Lets the user choose which players to send to a business offer, showing what each would bring
 * and what the chosen ones would earn together. The list of chosen players is the shared state:
 * taps change it, and every change is followed by a redraw of the marks, the counter, the expected
 * earnings and the button. Opening has to set the offer first, as all the calculations read its
 * terms. Confirming repeats the expected result in a question and sends the players once the user
 * agrees.
 */
import type { PointerEvent } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { EParameter } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { literal } from "../../utils/literal";
import { PERCENT } from "../../utils/numbers";
import { confirmThen } from "../common/confirmThen";
import { SECONDS_PER_MINUTE } from "../common/durations";
import { openOwnPlayer } from "../common/links";
import type { BusinessActivityItem } from "../data/finance/BusinessActivityItem";
import { partyYield, playerYield } from "../data/finance/businessYield";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EGameEvent } from "../QGameEvent";
import { drawFace } from "../tools/avatars";
import { offerPicture } from "./offerPicture";

type PlayerCell = Cell<"scene/finances_tap02_selectplayer", "lst_player">;

/** Chooses the players for a business offer, and tells what they would earn. */
export class UISelectBusinessActivity extends UIController<[offer: BusinessActivityItem]> {
  readonly name = "UISelectBusinessActivity";

  Initialize(): void {
    this.AddSceneEx("scene/finances_tap02_selectplayer.scene", UISelectBusinessActivityScene);
    this.On(EGameEvent.TeamFinanceSelectBusinessActivityPlayerOpen, this.Open);
    this.On(EGameEvent.TeamFinanceSelectBusinessActivityPlayerClose, this.Close);
  }
}

class UISelectBusinessActivityScene extends UIScene<Layout<"scene/finances_tap02_selectplayer">> {
  private readonly _business = g_game.mgr_finance.business_activity;
  /**
   * Set by `OnOpen`. The methods below read it without a check.
   */
  private _offer!: BusinessActivityItem;
  /** In the order in which they were chosen. */
  private _chosen: CPlayerData[] = [];

  override OnInitialize(): void {
    const { lst_player, btn_cancel, btn_ok } = this.ui;
    this.ListUpdateCallback(lst_player, this._DrawPlayer);
    UIScene.EasySetNormalClick(btn_cancel, this, () =>
      g_game.message.Send(EGameEvent.TeamFinanceSelectBusinessActivityPlayerClose),
    );
    UIScene.EasySetNormalClick(btn_ok, this, this._Confirm);
    this.On(EGameEvent.TeamFinanceRefresh, this.Refresh);
  }

  override OnOpen(offer: BusinessActivityItem): void {
    const { ui } = this;
    this._offer = offer;
    ui.img_picture.skin = offerPicture(offer);
    ui.lb_offer.text = offer.activityName;
    ui.lb_desc.text = offer.desc;
    ui.head_attribute.text = offer.key_attibute_name;
    // A kept choice is looked up here with `includes`, which compares objects and not ids. It
    // survives a return to the window only if the manager still hands out the same player objects.
    // A fresh opening picks the first players of the list: 3 out of 8 for an offer that needs 3,
    // or both if there are just 2, which leaves the choice incomplete.
    const players = this._business.GetCanBusinessActivityPlayerList(offer.key_attibute_id);
    // A chosen player may have left the club in the meantime.
    this._chosen = this._open_from_stack
      ? this._chosen.filter((player) => players.includes(player))
      : players.slice(0, offer.need_player_number);
    ui.lst_player.array = players;
    this.Refresh();
  }

  Refresh(): void {
    const { ui } = this;
    const { gold, seconds } = this._Expected();
    // Redraws the players already in the list. A new list is fetched only on opening.
    ui.lst_player.refresh();
    ui.lb_count.text = TR(
      "commercial_select_count",
      this._chosen.length,
      this._offer.need_player_number,
    );
    ui.earn_money.text = g_game.tools.FormatNumber(gold);
    ui.cost_time.text = g_game.tools.ConverIntervalDesc(seconds);
    ui.btn_ok.gray = !this._is_complete;
    ui.btn_ok.labelColor =
      EColorType[this._is_complete ? "LabelEnable" : "LabelDisable"].hexColorStr();
  }

  private get _is_complete(): boolean {
    return this._chosen.length >= this._offer.need_player_number;
  }

  private _KeyValue(player: CPlayerData): number {
    return player.GetSingleAttribute(this._offer.key_attibute_id, true);
  }

  /**
   * Used for both the window and the final question, so they are worked out alike. The business
   * time left goes into the party's result but not into the single players' figures in
   * `_DrawPlayer`.
   */
  private _Expected() {
    const values = this._chosen.map((player) => this._KeyValue(player));
    return partyYield(values, this._offer.terms, this._business.businessTime);
  }

  private _DrawPlayer(cell: PlayerCell, _index: number, player: CPlayerData): void {
    const value = this._KeyValue(player);
    const { seconds, goldPerMinute } = playerYield(value, this._offer.terms);
    const { box_head: face, lb_name: name } = cell;
    drawFace(face, player.playerFace);
    name.text = literal(player.playerName);
    cell.lb_attribute.text = String(value);
    // Shown in minutes with two decimals: 90 seconds become 1.50.
    cell.lb_time.text = (seconds / SECONDS_PER_MINUTE).toFixed(2);
    cell.lb_gold.text = g_game.tools.FormatNumber(goldPerMinute);
    for (const mark of [cell.img_select, cell.img_chosen])
      mark.visible = this._chosen.includes(player);
    UIScene.EasySetNormalClick(cell, this, this._Toggle, [player]);
    UIScene.EasySetNormalClick(name, this, this._ShowDetails, [player]);
  }

  /**
   * Once enough players are chosen, another one can get in only after one is dropped. With A and B
   * chosen for an offer that needs two, a tap on C changes nothing; a tap on A leaves B, and C can
   * then follow.
   */
  private _Toggle(player: CPlayerData): void {
    // `push` changes the array in place, which doesn't affect the list on show, because `OnOpen`
    // made the choice a separate array with `slice` or `filter`.
    if (this._chosen.includes(player)) this._chosen = this._chosen.filter((it) => it !== player);
    else if (!this._is_complete) this._chosen.push(player);
    this.Refresh();
  }

  private _ShowDetails(player: CPlayerData, tap: PointerEvent): void {
    // The name lies inside the cell, so without this the same tap would also choose or drop the
    // player.
    tap.stopPropagation();
    openOwnPlayer(player);
  }

  private _Confirm(): void {
    // Needed even though the button is gray, as that is only its look.
    if (!this._is_complete) return;
    const { FormatNumber, ConverIntervalDesc } = g_game.tools;
    const { activityId, key_attibute_name } = this._offer;
    const { gold, seconds } = this._Expected();
    // The players are away for a percentage of the expected time, rounded down to whole seconds:
    // 3601 seconds at 50 percent give 1800.
    const absence = Math.floor(
      (seconds * g_game.GetParamVal(EParameter.FullSelectionTimePercent)) / PERCENT,
    );
    const question = TR(
      "commercial_tip",
      FormatNumber(gold),
      key_attibute_name,
      ConverIntervalDesc(absence),
    );
    // Collected before the question opens, so a yes sends exactly the players it was about.
    const ids = this._chosen.map((player) => player.playerId);
    confirmThen(question, () => this._business.SendDispatchedPlayer(activityId, ids));
  }
}
