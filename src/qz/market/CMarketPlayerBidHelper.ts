/*
 * Carries out bids and follows the auction for the contract tab, choosing between three kinds of
 * auction at each step. The guide's comes first, then the first market as long as the real one is
 * not open, then the server's. The base class runs the warnings and `_CheckBid` before `_SendBid`,
 * and calls `_CheckBidFinishTime` every second while its timer runs. Outside the guide, an auction
 * that has ended closes the window through `_CloseOn`.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { ZParameterIndex } from "../../parameter_def";
import { literal } from "../../utils/literal";
import { confirmThen } from "../common/confirmThen";
import { EGuideIndex } from "../data/guide/EGuideIndex";
import { ownBid } from "../data/market/CFirstMarket";
import { ShowMarketErrorBox } from "../data/market/rules";
import type { CPlayerData } from "../data/players/CPlayerData";
import { CPlayerBidHistory } from "../data/players/CPlayerSellInfo";
import { EGameEvent } from "../QGameEvent";
import { CMarketBaseBidHelper } from "./CMarketBaseBidHelper";

const SHAM_BID = 1001;
const SHAM_SECONDS = 3;
const FIRST_MARKET_WIN = { secondsEarly: 1, syncDelayMs: 2000 };

/**
 * The bid panel of the contract tab. It serves the real market, the scripted first market of a new
 * club, and the guide's sham auction.
 */
export class CMarketPlayerBidHelper extends CMarketBaseBidHelper<CPlayerData> {
  protected readonly mgr_market = g_game.mgr_market;
  protected readonly _refresh_evt = EGameEvent.TeamPlayerBidRefresh;
  protected readonly _close_evt = EGameEvent.TeamPlayerClose;

  /** Warns of an old player's age only once, even if the warning is declined. */
  protected _CheckPlayerTips({ playerId, playerAge }: CPlayerData, action: () => void): boolean {
    const oldest = g_game.GetParamVal(ZParameterIndex.TLP_MARKET_LIMIT_PLAYER_AGE);
    // Being in the cart marks a player as already warned about. With a limit of 30, a player aged
    // 30 passes and one aged 31 brings up the box.
    if (playerAge <= oldest || this.mgr_market.CheckPlayerInCart(playerId)) return true;
    this.mgr_market.AddPlayerToCart(playerId);
    confirmThen(TR("player_age_retire_tip1", playerAge), action);
    // The box now owns `action`; returning true would let the caller carry on without waiting for
    // OK.
    return false;
  }

  /**
   * Allows the guide's sham bid even without enough gold or time: the guide only goes on after it.
   */
  protected override _CheckBid(player: CPlayerData, amount: number): boolean {
    if (!isWelcoming()) return super._CheckBid(player, amount);
    // The one check left in the guide stops a second tap from adding another bid while the club
    // leads. With no bids yet, `undefined` differs from the club's id and the bid is allowed.
    return player.sell_info?.top_bid?.team_id !== g_game.mgr_role_info.role_id;
  }

  protected _SendBid(player: CPlayerData, amount: number): void {
    const market = this.mgr_market;
    if (isWelcoming()) this._BidInGuide(player);
    else if (!market.CheckOpenReallyTransferMarket()) this._BidInFirstMarket(player, amount);
    else {
      market.SendPlayerBid(player.playerId, amount, () => {
        // Must come before `_OnBidAnswered`, which redraws the panel from the player's sale.
        market.TakeFreshSale(player);
        this._OnBidAnswered();
      });
    }
  }

  protected _CheckBidFinishTime(player: CPlayerData, secondsLeft: number): void {
    // The guide's auction is ended by the timer in `_BidInGuide`, not by polling.
    if (isWelcoming()) return;
    const isReal = this.mgr_market.CheckOpenReallyTransferMarket();
    // The first market is not polled: the panel is redrawn every second, and closes when the time
    // is below 0, not at 0.
    if (!isReal && secondsLeft < 0) this._CloseOn(player);
    else if (!isReal) this.RefreshBidInfo();
    else if (secondsLeft < 0)
      this._Poll(secondsLeft, (answered) => this._AskIfSold(player, answered));
    else this._Poll(secondsLeft, (answered) => this._AskForSale(player, answered));
  }

  protected _OnBidReportBtnClick({ playerId, sell_info }: CPlayerData): void {
    if (!sell_info) return;
    g_game.message.Send(EGameEvent.TeamPlayerReportOpen, playerId, sell_info.top_bid !== undefined);
  }

  private _AskForSale(player: CPlayerData, answered: () => void): void {
    const onReply = () => {
      this.mgr_market.TakeFreshSale(player);
      answered();
    };
    // `answered` is also passed by itself, because `_Poll` sends nothing more until it has been
    // called.
    this.mgr_market.SendGetSingleMarketPlayerInfo(player.playerId, onReply, "noMask", answered);
  }

  /** Asks whether the auction is really over, as a late bid may have extended it. */
  private _AskIfSold(player: CPlayerData, answered: () => void): void {
    const onReply = () => {
      // If the player is still on sale, the window stays open and polling continues with the new
      // finish time.
      if (!player.IsInSell()) {
        g_game.net.ReqHeartJump();
        this._CloseOn(player);
      }
      // Harmless after a close: `RefreshBidInfo` returns at once if the panel has been cleared.
      answered();
    };
    const onRefused = () => this._CloseOn(player);
    g_game.mgr_team_player_team_info.RefreshPlayers([player], onReply, onRefused);
  }

  private _BidInGuide(player: CPlayerData): void {
    const sale = player.sell_info;
    if (!sale) return;
    // Goes to the front because the first bid is drawn as the highest.
    sale.arr_bid_history.unshift(new CPlayerBidHistory().UpdateFromMsg(ownBid(SHAM_BID)));
    sale.finish_time = g_game.GetServerTime() + SHAM_SECONDS;
    this.RefreshBidInfo();
    g_game.message.Send(EGameEvent.TaskBidPlayer);
    g_game.message.Send(EGameEvent.GuideFakeBid);
    // Registered on the player rather than on this helper, so `StopTimer` does not cancel it. The
    // timer counts in milliseconds, the finish time in seconds.
    g_game.timer.Once(SHAM_SECONDS * 1000, player, () =>
      g_game.mgr_player_tip.ShowPlayerInfo(player, true, closeWindow),
    );
  }

  private _BidInFirstMarket(player: CPlayerData, amount: number): void {
    const onOutbid = () => {
      this.RefreshBidInfo();
      Application.MessageBoxOk("", TR("market_off_tip", literal(player.playerName)));
    };
    const { first_market } = this.mgr_market;
    const onWon = () => this._CloseOn(player);
    const error = first_market.Bid(player.playerId, amount, FIRST_MARKET_WIN, onOutbid, onWon);
    if (error) ShowMarketErrorBox(error);
    // Runs for a refused bid too, so the step returns to the first one either way.
    this._OnBidAnswered();
  }
}

/**
 * Unlike `_CloseOn`, this does not check which player the panel shows or whether it is still
 * running.
 */
function closeWindow(): void {
  g_game.message.Send(EGameEvent.TeamPlayerClose);
}

/**
 * Asked afresh at each step, so the panel changes its behaviour as soon as the guide's state does.
 */
function isWelcoming(): boolean {
  return g_game.mgr_guide.IsStarted(EGuideIndex.WelcomeTransferMarket);
}
