// The rows of `UIMarketBidList` and `UIMarketBidTrainerList`, each with a button.

import { recent } from "../../engine";
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Cell } from "../../ui";
import { confirmThen } from "../common/confirmThen";
import { NO_CLUB } from "../data/club/noClub";
import { confirmWageCap } from "../data/finance/wageWarning";
import type { CMarketPlayerInfo } from "../data/market/CMarketPlayerInfo";
import type { CMarketTrainer } from "../data/market/CMarketTrainer";
import { EMarketError } from "../data/market/EMarketError";
import { checkBidGold, raisedPrice, ShowMarketErrorBox } from "../data/market/rules";
import { EMarketBidListOpenType as Kind } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { _SendOpenSelledBidedPlayer, CMarketCampusPlayerHelper, CMarketCoachHelper } from "./rows";

type PlayerCell = Cell<"scene/market_tap01_bidlist", "lst_player">;
type CoachCell = Cell<"scene/market_tap02_bidlist", "lst_player">;

/** The kinds of button in a row. Each value is the button's skin. */
enum EMarketBidListButton {
  Remove = "ui/basic/itembg_4_r.png",
  Bid = "ui/basic/itembg_4_g.png",
  Cancel = "ui/basic/itembg_4_b.png",
}

interface RowButton {
  kind: EMarketBidListButton;
  /** If left out, the button shows the next bid. */
  textKey?: string;
  /**
   * If left out, the number in the button is empty. A price may also be given along with a
   * textKey, which then hides it.
   */
  price?: number;
  disabled?: boolean;
  press(): void;
}

const FIRST_MARKET_WIN = { secondsEarly: 0, syncDelayMs: 1000 };

export class CMarketBidListPlayerHelper extends CMarketCampusPlayerHelper<PlayerCell> {
  /**
   * Decides both which button a row gets and what a tap on a finished row does, so it has to be
   * set before the rows are drawn.
   */
  type = Kind.MyBid;

  constructor(private readonly _take_off: (id: string) => void) {
    super();
  }

  override UpdateCellFromData(cell: PlayerCell, entry: CMarketPlayerInfo): void {
    super.UpdateCellFromData(cell, entry);
    drawButton(cell, entry, this._ButtonFor(entry));
  }

  protected override _OnEndedClick(entry: CMarketPlayerInfo): void {
    // In the list of the user's own bids, a finished auction is opened by its id alone. The other
    // kinds keep the inherited behaviour.
    if (this.type === Kind.MyBid) _SendOpenSelledBidedPlayer(entry.playerId);
    else super._OnEndedClick(entry);
  }

  /**
   * The cases are tried in order. A player on sale gets the withdrawal button whether or not his
   * auction has ended, an ended auction among the user's bids gets the removal button, and the
   * rest get a bid button, which bidButton disables if the auction is over.
   */
  private _ButtonFor(entry: CMarketPlayerInfo): RowButton {
    const id = entry.playerId;
    if (this.type === Kind.MyPlayer) {
      return {
        kind: EMarketBidListButton.Cancel,
        textKey: "Sell_myplayer_button2",
        disabled: entry.bidTeamId !== NO_CLUB || isOver(entry),
        // The row is taken off in the callback of the withdrawal, so it stays if the user declines
        // or can't pay.
        press: () => offerWithdrawal(id, () => this._take_off(id)),
      };
    }
    if (this.type === Kind.MyBid && isOver(entry)) {
      const press = () => {
        // Drops the remembered bid as well as the row. Taking off the row alone would leave the id
        // among the remembered bids.
        g_game.mgr_market.bided.RemoveBided(id);
        this._take_off(id);
      };
      return { kind: EMarketBidListButton.Remove, textKey: "transfer_remove", press };
    }
    return bidButton(entry, (price) => bidOnPlayer(entry, price));
  }
}

export class CMarketBidListTrainerHelper extends CMarketCoachHelper<CoachCell> {
  type = Kind.MyBidTrainer;

  override UpdateCellFromData(cell: CoachCell, coach: CMarketTrainer): void {
    super.UpdateCellFromData(cell, coach);
    drawButton(
      cell,
      coach,
      bidButton(coach, (price) => this._Bid(coach, price)),
    );
  }

  private _Bid(coach: CMarketTrainer, price: number): void {
    const market = g_game.mgr_trainer_market;
    const send = () => market.SendPlayerBid(coach.playerId, price, refreshList);
    // The check receives the sending function too. If it returns false, nothing is sent here, and
    // it is up to the check whether the bid is sent later.
    if (market.CheckBidTrainer(coach, send)) send();
  }
}

/** The button that bids on an auction. A tap bids exactly the price shown. */
function bidButton(entry: CMarketPlayerInfo, bid: (price: number) => void): RowButton {
  // Worked out once per drawing and captured by the tap's handler, so the number drawn and the
  // number sent can't drift apart between two drawings.
  const price = raisedPrice(entry.price);
  return {
    kind: EMarketBidListButton.Bid,
    textKey: entry.isAutoBid ? "player_details_contract_button_auto_offering" : undefined,
    price,
    disabled: entry.isAutoBid || entry.IsLedBySelf() || isOver(entry),
    // Compares with undefined rather than testing for truth, so that only a missing price blocks
    // the bid.
    press: () => price !== undefined && bid(price),
  };
}

function drawButton(
  cell: PlayerCell | CoachCell,
  entry: CMarketPlayerInfo,
  button: RowButton,
): void {
  const { kind, textKey, price, disabled = false, press } = button;
  const offer = price === undefined ? "" : g_game.tools.FormatNumber(price);
  // Must come before the label is overwritten below, because the old text is what shows whether
  // the offer has changed. A redraw with the same offer isn't noted.
  if (cell.lb_num.text !== offer) recent.note(cell.btn);
  Object.assign(cell.btn, { skin: kind, disabled, label: textKey ? TR(textKey) : "" });
  // The button shows either its own label or the box with the next bid, so the two never overlap.
  cell.box_bid.visible = !textKey;
  // Hides the price of a finished auction, as the last known one may not be the final one.
  cell.lb_gold.visible = cell.spt_gold.visible = !isOver(entry);
  cell.lb_bid.text = TR("player_details_contract_button_offer");
  cell.lb_num.text = offer;
  UIScene.EasySetNormalClick(cell.btn, cell, (tap) => {
    // Keeps the tap from also reaching the row beneath the button, which has its own click.
    tap.stopPropagation();
    press();
  });
}

/** The server checks whether the club can pay, except in the first market, which it doesn't know. */
function bidOnPlayer(entry: CMarketPlayerInfo, price: number): void {
  const market = g_game.mgr_market;
  // Nothing is bid unless this confirmation calls back, whichever market the player is in.
  confirmWageCap(entry.playerId, entry.playerSalary, () => {
    if (market.CheckOpenReallyTransferMarket())
      market.SendPlayerBid(entry.playerId, price, refreshList);
    else if (checkBidGold(price)) bidInFirstMarket(entry.playerId, price);
  });
}

function bidInFirstMarket(id: string, price: number): void {
  // Bid answers at once with an error or nothing, so no callback is needed. The list is refreshed
  // in both cases, and after a refusal it shows the auction's present state.
  const error = g_game.mgr_market.first_market.Bid(id, price, FIRST_MARKET_WIN);
  if (error) ShowMarketErrorBox(error);
  refreshList();
}

function offerWithdrawal(id: string, onWithdrawn: () => void): void {
  const cost = g_game.GetParamVal(ZParameterIndex.TLP_MARKET_REBUY_MONEY);
  const rookie = g_game.mgr_roster.GetPlayerInRookieForSignById(id);
  // Applies to rookies only: once the time for signing one has passed, the withdrawal is refused
  // before any price is mentioned.
  if (rookie && rookie.ExpiredTime < g_game.GetServerTime()) {
    Application.MessageBoxOk("", TR("transfermarket_tip"));
    return;
  }
  const withdraw = () => {
    const lack = g_game.tools.GetErrorDecByCode(EMarketError.UndoLacksDiamonds, cost);
    // The diamonds are checked after the user has agreed, so the check sees what the club has at
    // that moment.
    if (g_game.CheckRechargeDiamond(cost, lack, true))
      g_game.mgr_market.SendUndoSellPlayer(id, onWithdrawn);
  };
  const question = TR("Sell_myplayer_tips1", cost, cost);
  confirmThen(question, withdraw);
}

function isOver(entry: CMarketPlayerInfo): boolean {
  // An auction with exactly 0 left counts as over.
  return entry.GetSellLeftTime() <= 0;
}

function refreshList(): void {
  g_game.message.Send(EGameEvent.MarketRefreshBidList);
}
