/*
 * Draws one auction into the controls shared by the contract tab and the coach's window. The view
 * stores nothing about the auction: callers pass in the sale, the next bid and the seconds left.
 * `DrawSale` rebuilds the list of bids, while `DrawTime` leaves it alone and so suits a call every
 * second. The rows are filled in by the render handler set in the constructor, from the items that
 * `_DrawBids` adds.
 */
import type { Scene } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Cell, Layout } from "../../ui";
import { EColorType } from "../../utils/EColorType";
import { DAnHourTime, SECONDS_PER_MINUTE } from "../common/durations";
import { openClub } from "../common/links";
import type { CMarketPlayerInfo } from "../data/market/CMarketPlayerInfo";
import { depositAt, marketRules } from "../data/market/rules";
import type { CPlayerData } from "../data/players/CPlayerData";
import type { CPlayerBidHistory } from "../data/players/CPlayerSellInfo";
import { drawFlag } from "../tools/flags";
import { RefreshLogo } from "../tools/logos";
import { isLastMinute } from "./rows";

type Contract = Layout<"scene/basketballer_tap04">;
type CoachWindow = Layout<"scene/market_tap02_trainer">;
type BidCell = Cell<"scene/basketballer_tap04", "pan_bidder">;

/** The controls that the contract tab and the coach's window have in common. */
export type BidPanelControls = Omit<
  Pick<Contract, keyof Contract & keyof CoachWindow>,
  keyof Scene
>;

/**
 * The number given to `addItem` with each bid: 0 for the first in the list, 1 for the others.
 */
enum EBidTemplate {
  Highest,
  Lower,
}

/** Draws an auction into a bid panel. */
export class BidPanelView {
  constructor(private readonly _ui: BidPanelControls) {
    const panel = _ui.pan_bidder;
    // The handler gets just a cell and an index, so it looks the bid up in the panel. The cast
    // holds because `_DrawBids` adds nothing but bids.
    panel.renderHandler = (cell, index) =>
      drawBid(cell as BidCell, panel.GetItemData(index) as CPlayerBidHistory);
  }

  DrawSale({ sell_info: sale }: CPlayerData, nextBid: number, hasAutoBids: boolean): void {
    const ui = this._ui;
    const { FormatNumber } = g_game.tools;
    // Defined only while automatic bidding is on, so it doubles as the flag. A limit of 0 still
    // counts as on, because the test is against `undefined`.
    const ceiling = sale?.auto_bid_info.is_auto_bid ? sale.auto_bid_info.money_limit : undefined;
    const isAuto = ceiling !== undefined;
    this._DrawBids(sale?.arr_bid_history ?? []);
    // Before the first bid there is no top bid, and the current price is shown instead.
    ui.lb_price.text = FormatNumber(sale?.top_bid?.price ?? sale?.current_price ?? 0);
    // Manual bids are blocked while automatic bidding runs, but the automatic button stays usable
    // if the market offers it.
    ui.btn_bid.disabled = isAuto;
    ui.btn_auto_bid.disabled = !hasAutoBids;
    this._DrawDeposit(depositAt(g_game.mgr_role_info.leagueLevel));
    ui.btn_auto_bid.label = TR(
      isAuto
        ? "player_details_contract_button_auto_offering"
        : "player_details_contract_button_auto_offer",
    );
    ui.box_normal_price.visible = !isAuto;
    ui.lb_add_num.text = FormatNumber(nextBid);
    ui.box_auto_price.visible = isAuto;
    ui.lb_auto_desc.text = TR(
      "player_details_contract_bid_calculator_tips",
      marketRules()?.AutoBidBeginTime ?? 0,
    );
    ui.lb_money.text = FormatNumber(ceiling ?? 0);
  }

  DrawMark(entry: CMarketPlayerInfo, markedCount: number): void {
    const { btn_sign } = this._ui;
    const limit = g_game.GetParamVal(ZParameterIndex.TLP_MARKET_MAX_SIGN_NUM);
    btn_sign.disabled = !entry.CanBeMarked();
    btn_sign.label = TR(
      entry.GetIsMarked() ? "transfer_quxiaobj" : "transfer_biaoji",
      markedCount,
      limit,
    );
  }

  /** Draws the time left, and the balance, which changes by itself when the club is outbid. */
  DrawTime(secondsLeft: number): void {
    const { rlb_title, lb_remain_num } = this._ui;
    // The caller subtracts the server time from the finish time, so the value turns negative once
    // the auction is over.
    const left = Math.max(0, secondsLeft);
    // Hours and minutes are not rounded here: with 3600 seconds to the hour, 3725 gives about
    // 1.03, 2.08 and 5.
    const parts = [
      left / DAnHourTime,
      (left % DAnHourTime) / SECONDS_PER_MINUTE,
      left % SECONDS_PER_MINUTE,
    ];
    rlb_title.text = g_game.tools.FormatTime(
      "player_details_contract_bid_deadline",
      undefined,
      ...parts,
    );
    rlb_title.color = (isLastMinute(left) ? EColorType.Red : EColorType.White).hexColorStr();
    lb_remain_num.text = g_game.tools.FormatNumber(g_game.mgr_currency.gold);
  }

  /** If the league asks for no deposit, the button's caption also takes up the deposit's line. */
  private _DrawDeposit(deposit: number): void {
    const { lb_desc, lb_num } = this._ui;
    lb_num.text = deposit > 0 ? TR("transfer_deposit", g_game.tools.FormatNumber(deposit)) : "";
    // With `lb_desc` at 10 and `lb_num` at 40 with height 20, the caption is 30 high above a
    // deposit and 50 without one.
    lb_desc.height = lb_num.y - lb_desc.y + (deposit > 0 ? 0 : lb_num.height);
  }

  private _DrawBids(bids: readonly CPlayerBidHistory[]): void {
    const { pan_bidder, box_no_offer, lb_lead } = this._ui;
    // Without this, each redraw would add the bids to those already in the panel.
    pan_bidder.Clear();
    for (const [place, bid] of bids.entries()) {
      // Relies on the list being ordered with the highest bid first, as `standing` does too.
      pan_bidder.addItem(bid, place === 0 ? EBidTemplate.Highest : EBidTemplate.Lower);
    }
    box_no_offer.visible = bids.length === 0;
    const [key, color] = standing(bids);
    Object.assign(lb_lead, { text: TR(key), color: color.hexColorStr() });
  }
}

/**
 * Picks the caption and colour from the first place in the list held by the club. Own bids at
 * places 1 and 3 give 1, which means outbid. `findIndex` gives -1 if the club has not bid, and the
 * caption then depends on whether others have.
 */
function standing(bids: readonly CPlayerBidHistory[]) {
  const ownPlace = bids.findIndex((bid) => bid.team_id === g_game.mgr_role_info.role_id);
  if (ownPlace === 0) return ["transfer_you_lead", EColorType.occupancy_max_color] as const;
  if (ownPlace > 0) return ["transfer_outbid", EColorType.Orange] as const;
  return [bids.length > 0 ? "transfer_leading" : "transfer_starting", EColorType.Gray2] as const;
}

function drawBid(cell: BidCell, bid: CPlayerBidHistory): void {
  const { tools } = g_game;
  RefreshLogo(bid.team_icon, cell.sp_head);
  drawFlag(bid.country, cell.sp_country, cell.lb_name);
  tools.RefreshLabel(cell.lb_name, bid.team_name, bid.team_id, true);
  cell.lb_num.text = tools.FormatNumber(bid.price);
  // The handler captures this bid's team, so it has to be set each time a cell is drawn.
  UIScene.EasySetNormalClick(cell, cell, () => openClub(bid.team_id));
}
