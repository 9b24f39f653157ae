/*
 * Sends the club's bids, sales, withdrawals and dismissals to the server, and applies each reply
 * to the money, the roster and the market's entries. Nothing is changed ahead of the reply, apart
 * from the note of which sale is being withdrawn. The handlers update the data first and then send
 * events, so that listeners read the new state. Sales and withdrawals also ask for a fresh copy of
 * the market, and refused bids and withdrawals end in `OnRefused`.
 */
import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type {
  S2CBidPlayerResp,
  S2CFirePlayerResp,
  S2CSellPlayerResp,
  S2CUndoSellResp,
} from "../../../proto/msgprotoclass_qz";
import { EGameEvent } from "../../QGameEvent";
import type { CPlayerData } from "../players/CPlayerData";
import { subjectOf } from "./AuctionMarket";
import { EMarketError } from "./EMarketError";
import { PlayerAuctions } from "./PlayerAuctions";
import { GetPlayerRecycleParam, ShowMarketErrorBox } from "./rules";

/** The transfer market: the club's bids, sales and dismissals. */
export class MgrMarket extends PlayerAuctions {
  /** The players about whose age the club has already been warned. */
  private readonly _map_cart = new Set<string>();

  /**
   * The ids are kept only in memory here, and adding one twice has no further effect.
   */
  AddPlayerToCart(id: string): void {
    this._map_cart.add(id);
  }

  UnsetCartPlayer(id: string): void {
    this._map_cart.delete(id);
  }

  CheckPlayerInCart(id: string): boolean {
    return this._map_cart.has(id);
  }

  // Buying

  SendPlayerBid(id: string, price: number, done?: () => void): void {
    g_game.net.SendHttpEx(
      EnumCommandId.BidPlayer,
      { PlayerId: id, Price: price },
      (reply) => this._HandlePlayerBidResp(reply),
      (_code, reply) => this.OnRefused(id, reply),
      done,
    );
  }

  SendAutoBid(id: string, moneyLimit: number, done?: () => void): void {
    this._SendAutoBid(EnumCommandId.AutoBidPlayer, id, moneyLimit, done);
  }

  SendModifyAutoBidPlayer(id: string, moneyLimit: number, done?: () => void): void {
    this._SendAutoBid(EnumCommandId.ModifyAutoBidPlayer, id, moneyLimit, done);
  }

  /** Reports a suspicious auction. */
  SendMarketReport(id: string, done?: () => void): void {
    // The new report time is stored before `done` runs, so the callback can already read it.
    g_game.net.SendHttpEx(EnumCommandId.MarketReport, { PlayerId: id }, (reply) => {
      g_game.mgr_role_info.next_report_time = reply.NextReportTime;
      done?.();
    });
  }

  // Parting with players

  SendSellPlayer(id: string, done?: () => void): void {
    const { mgr_roster } = g_game;
    // Writes the sale into the roster's own player objects. A sale whose player isn't found there
    // is skipped. `_SendSell` calls this before it announces the change, so listeners find the
    // sale in place.
    const onListed = (reply: S2CSellPlayerResp) => {
      for (const sale of reply.PlayerSellInfoArray) {
        mgr_roster.FindPlayerData(subjectOf(sale))?.UpdateSellInfo(sale);
      }
      g_game.mgr_player_rosters.RefreshAllRosters();
    };
    // Whether the player is a rookie is decided when the request is sent, by looking for him among
    // the unsigned rookies.
    this._SendSell([id], mgr_roster.GetRookieById(id) !== undefined, done, onListed);
  }

  /**
   * One flag covers the whole batch, so rookies and signed players must be sold in separate calls.
   */
  SendSellPlayerArr(players: readonly CPlayerData[], areRookies: boolean, done?: () => void): void {
    const ids = players.map((player) => player.playerId);
    this._SendSell(ids, areRookies, done);
  }

  SendUndoSellPlayer(id: string, done?: () => void): void {
    // Set before the request, so the id is known while the answer is pending. It is cleared if the
    // server refuses, or when a later sale gets its reply.
    this._undo_sell_player_id = id;
    g_game.net.SendHttpEx(
      EnumCommandId.UndoSell,
      { PlayerId: id },
      (reply) => this._HandleUndoSellPlayer(id, reply),
      (_code, reply) => {
        this._undo_sell_player_id = undefined;
        this.OnRefused(id, reply);
      },
      done,
    );
  }

  IsPlayerRecycleImmediately(id: string): ReturnType<typeof GetPlayerRecycleParam> {
    return GetPlayerRecycleParam(g_game.mgr_roster.FindPlayerData(id));
  }

  /** Releases a player. With `isRecycle`, the league pays for him. */
  SendDismissalPlayer(id: string, isRecycle: boolean, done?: () => void): void {
    const request = { PlayerId: id, IsSystemRecovery: Number(isRecycle) };
    g_game.net.SendHttpEx(EnumCommandId.FirePlayer, request, (reply) => {
      // Must come before the reply is handled, because that replaces the roster the player was
      // dismissed from.
      g_game.mgr_team_history.hallOfFrame.LevelHall(id);
      this._HandleDismissalPlayer(reply, done);
    });
  }

  private _HandlePlayerBidResp(reply: S2CBidPlayerResp): void {
    // A reply can arrive normally and still report a failed bid. The money then stays as it was
    // and no event is sent.
    if (reply.IsSuccess !== 1) {
      ShowMarketErrorBox(EMarketError.Ended);
      return;
    }
    g_game.mgr_currency.UpdateCurrency(reply.Money);
    // Comes first, so that the missions' reports don't wait for the market's reload.
    g_game.message.Send(EGameEvent.TaskBidPlayer);
    this.HandleBidPlayer(reply);
    g_game.message.Send(EGameEvent.BindPlayerSuccess);
    g_game.message.Send(EGameEvent.TeamPlayerBidRefresh);
  }

  private _SendAutoBid(
    command: EnumCommandId.AutoBidPlayer | EnumCommandId.ModifyAutoBidPlayer,
    PlayerId: string,
    MoneyLimit: number,
    done?: () => void,
  ): void {
    // First and changed automatic bids differ only in the command. `done` runs even if the auction
    // has ended, so a caller can't take it as proof of success.
    g_game.net.SendHttpEx(command, { PlayerId, MoneyLimit, BidTimesLimit: 0 }, (reply) => {
      if (reply.IsSuccess !== 0) {
        g_game.mgr_role_info.UpdatePropItemCount(reply.Item.ItemId, reply.Item.ItemCount);
        g_game.mgr_currency.UpdateCurrency(reply.Money, reply.Diamond);
        this.HandleAutoBidPlayer(reply);
        g_game.message.Send(EGameEvent.TaskBidPlayer);
      } else ShowMarketErrorBox(EMarketError.Ended);
      done?.();
    });
  }

  private _SendSell(
    ids: string[],
    areRookies: boolean,
    done?: () => void,
    onListed?: (reply: S2CSellPlayerResp) => void,
  ): void {
    const request = { ObjN64Array: ids, IsRookie: Number(areRookies) };
    g_game.net.SendHttpEx(EnumCommandId.SellPlayer, request, (reply) => {
      // A new sale makes the note of an earlier withdrawal obsolete, so it goes before anything
      // else reacts to the reply.
      this._undo_sell_player_id = undefined;
      onListed?.(reply);
      g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
      this.SendSynOpenMarketInfo();
      done?.();
    });
  }

  private _HandleUndoSellPlayer(id: string, { ProtoPlayer, Diamond }: S2CUndoSellResp): void {
    const { mgr_roster } = g_game;
    // The server's copy overwrites the player's data in place, so code that holds this object sees
    // him as he is after the withdrawal.
    mgr_roster.FindPlayerData(ProtoPlayer.PlayerId)?.InitFromMsg(ProtoPlayer);
    g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
    g_game.mgr_player_rosters.RefreshAllRosters();
    g_game.mgr_currency.UpdateCurrency(undefined, Diamond);
    // The entry of the withdrawn lot is removed before the reload is requested, so it can't be
    // found in the meantime.
    this._map_player_infos.delete(id);
    this.SendSynOpenMarketInfo();
  }

  private _HandleDismissalPlayer(reply: S2CFirePlayerResp, done?: () => void): void {
    // The reply carries the whole roster. It is applied first, because the event and the refresh
    // below make others read it.
    g_game.mgr_roster.UpdateFromMessage(reply.S2CGetRosterResp);
    g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
    g_game.mgr_team_history.SendSynOwnHistory();
    g_game.mgr_currency.UpdateCurrency(reply.Money);
    g_game.mgr_player_rosters.RefreshAllRosters();
    Application.MessageBoxOk("", TR("Dismissal_confirm_success"));
    // Runs right after the message box has been requested, with no wait for the user's answer.
    done?.();
  }
}
