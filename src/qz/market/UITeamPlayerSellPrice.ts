/*
 * Drives one keypad window that serves two purposes, told apart by the payload's type. OnOpen sets
 * up the range, the number format, the hint and the confirm button for either purpose, and every
 * key press then works on those shared fields. A filter bound is clamped and sent back in the
 * event that the payload names. A ceiling goes further: the auction is reloaded, the objections
 * are checked, and only then is a bid request sent, whose callback closes the window and sends the
 * payload's event.
 */
import { clamp } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Layout } from "../../ui";
import { EMarketError } from "../data/market/EMarketError";
import { goldPutDown, marketRules } from "../data/market/rules";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { AttrKeypad, AutoBidKeypad } from "../events/payloads/market";
import { bindKeypad } from "../players/keypad";
import { ESellPriceOpenType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { BUTTON_SKINS } from "../tools/buttonSkins";

type Keypad = AttrKeypad | AutoBidKeypad;

const HINT_COLOR = "#4a4545";
const WARNING_COLOR = "#FF3737";

/** The number keypad, for a bound of the market's filter or the ceiling of an automatic bid. */
export class UITeamPlayerSellPrice extends UIController<[keypad: Keypad]> {
  readonly name = "UITeamPlayerSellPrice";

  Initialize(): void {
    this.AddSceneEx("scene/basketballer_tap04_sellprice.scene", UITeamPlayerSellPriceScene);
    this.On(EGameEvent.TeamPlayerSellPriceOpen, this.Open);
    this.On(EGameEvent.TeamPlayerSellPriceClose, this.Close);
  }
}

class UITeamPlayerSellPriceScene extends UIScene<Layout<"scene/basketballer_tap04_sellprice">> {
  /** The keypad's number. For a bid's ceiling, it is undefined until the first key is pressed. */
  private _value?: number;
  private _min = 0;
  private _max = 0;
  private _format: (value: number) => string = String;
  /**
   * Kept apart from the label, since a warning may overwrite the label and the next key press must
   * bring the usual hint back.
   */
  private _hint: [text: string, color: string] = ["", HINT_COLOR];

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, close);
    bindKeypad(this.ui, (edit) => {
      // Only the maximum is enforced while typing. If an edit turns 12 into 125 and the maximum is
      // 99, 99 is stored. A number below the minimum has to be let through, or nobody could type
      // 50 by starting with 5.
      this._value = Math.min(edit(this._value ?? 0), this._max);
      this._ShowValue();
      // Replaces any objection to the previous value with the usual hint.
      this._ShowHint(...this._hint);
    });
  }

  override OnOpen(keypad: Keypad): void {
    const { box_remain, rlb_tip, btn_confirm } = this.ui;
    // A window that comes back from the stack keeps the number typed so far. A fresh opening must
    // drop it, or the number from an earlier auction or filter would appear.
    if (!this._open_from_stack) this._value = undefined;
    const isCeiling = keypad.type === ESellPriceOpenType.AutoBid;
    box_remain.visible = rlb_tip.visible = isCeiling;
    btn_confirm.skin = isCeiling ? BUTTON_SKINS.cost : BUTTON_SKINS.primary;
    if (isCeiling) this._AskForCeiling(keypad);
    else this._AskForBound(keypad);
    this._ShowHint(...this._hint);
  }

  /** Leaves the keypad as it is when the game's data change. */
  override Renew(): void {}

  private _AskForBound({ event, value, min, max, is_max }: AttrKeypad): void {
    const { ui } = this;
    // A bound of 0 counts as missing here, just like undefined, and the game's parameter takes its
    // place.
    this._min = min || g_game.GetParamVal(ZParameterIndex.TLP_MARKET_ATTR_MIN_VAL);
    this._max = max || g_game.GetParamVal(ZParameterIndex.TLP_MARKET_ATTR_MAX_VAL);
    this._format = String;
    // Fills in a starting number only if none was kept from the stack. A kept 0 stays, because
    // only undefined or null is replaced.
    this._value ??= value ?? this._min;
    this._ShowValue();
    this._hint = [TR("gaming_minwage", this._min, this._max), WARNING_COLOR];
    ui.rlb_name.text = TR(is_max ? "transfer_max" : "transfer_min");
    ui.rlb_auto_bid.text = TR("Button_confirm");
    UIScene.EasySetNormalClick(ui.btn_confirm, this, () => {
      // Makes up for the missing lower limit during typing: with a range of 40 to 99, a typed 7 is
      // sent as 40.
      const bound = clamp(this._value ?? 0, this._min, this._max);
      // Closes first: the window beneath reopens with its old values, and then gets the new bound.
      close();
      g_game.message.Send(event, bound);
    });
  }

  private _AskForCeiling(keypad: AutoBidKeypad): void {
    const { ui } = this;
    const { FormatNumber } = g_game.tools;
    const rules = marketRules();
    const fee = rules?.AutoBidItemCount ?? 0;
    this._min = rules?.AutoBidMoneyMin ?? 0;
    // Without rules the maximum is 0, so no key press can raise the ceiling above 0.
    this._max = rules?.AutoBidMoneyMax ?? 0;
    this._format = FormatNumber;
    const begin = rules?.AutoBidBeginTime ?? 0;
    this._hint = [TR("player_details_contract_bid_calculator_tips", begin), HINT_COLOR];
    // Has to follow the assignments of the range and the format, which it reads. On a fresh
    // opening no number exists yet, so the range itself is shown.
    this._ShowValue();
    ui.rlb_name.text = TR("player_details_contract_bid_calculator_ceiling");
    ui.rlb_tip.text = TR("player_details_contract_button_auto_offer_tips1", fee);
    ui.rlb_auto_bid.text = TR("player_details_contract_button_auto_offer_button1", fee);
    ui.lb_num.text = FormatNumber(availableGold(keypad.player));
    UIScene.EasySetNormalClick(ui.btn_confirm, this, this._ConfirmCeiling, [keypad]);
  }

  /** Reloads the auction before the checks, as it isn't updated while the keypad covers it. */
  private _ConfirmCeiling(keypad: AutoBidKeypad): void {
    const { player } = keypad;
    const market = player.isTrainer ? g_game.mgr_trainer_market : g_game.mgr_market;
    market.SendSynSale(player, () => {
      // Runs in the callback of the reload, so the price and the finish time are read after it. An
      // untouched keypad counts as a ceiling of 0, which any price above 0 refuses.
      const objection = objectionTo(this._value ?? 0, player);
      if (objection) this._ShowHint(objection, WARNING_COLOR);
      else this._SendCeiling(keypad);
    });
  }

  private _SendCeiling({ player, event }: AutoBidKeypad): void {
    const { mgr_market, mgr_trainer_market } = g_game;
    // Handed to the request as its callback, so the window stays open with its number until the
    // request calls it.
    const finish = () => {
      close();
      g_game.message.Send(event);
    };
    const request = [player.playerId, this._value ?? 0, finish] as const;
    if (player.isTrainer) mgr_trainer_market.SendAutoBid(...request);
    else if (!player.sell_info?.auto_bid_info.is_auto_bid) mgr_market.SendAutoBid(...request);
    else mgr_market.SendModifyAutoBidPlayer(...request);
  }

  private _ShowValue(): void {
    // With plain formatting and a range of 100 to 900, an undefined value reads "100~900", and a
    // value of 250 reads "250".
    const shown = this._value === undefined ? [this._min, this._max] : [this._value];
    this.ui.rlb_num.text = shown.map((value) => this._format(value)).join("~");
  }

  private _ShowHint(text: string, color: string): void {
    Object.assign(this.ui.rlb_content, { text, color });
  }
}

/** The club's gold, including what its earlier bid or ceiling for this player already ties up. */
function availableGold(player: CPlayerData): number {
  // With 500 gold in hand and 200 already put down for this player, 700 is available. Without the
  // second part, a club that raises its own ceiling could be refused although it can pay.
  return g_game.mgr_currency.gold + goldPutDown(player);
}

/** The reason to refuse a ceiling, if any. The server alone checks the lowest ceiling allowed. */
function objectionTo(ceiling: number, player: CPlayerData): string | undefined {
  // The first objection found is the one shown, so the order of the checks decides the message. A
  // ceiling equal to the current price passes, and so does one equal to the available gold.
  const textOf = g_game.tools.GetErrorDecByCode;
  if (player.GetIsSelfPlayer()) return textOf(EMarketError.OwnPlayer);
  if (player.price > ceiling) return TR("transfer_auto_price_tips2");
  if (player.GetFinishTime() < g_game.GetServerTime()) return textOf(EMarketError.Ended);
  if (ceiling > availableGold(player)) return textOf(EMarketError.LacksGold);
  const lacksFee = (marketRules()?.AutoBidItemCount ?? 0) > g_game.mgr_currency.diamond;
  return lacksFee ? textOf(EMarketError.AutoBidLacksDiamonds) : undefined;
}

function close(): void {
  g_game.message.Send(EGameEvent.TeamPlayerSellPriceClose);
}
