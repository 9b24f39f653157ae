import { g_game } from "../../../game/globals";
import { EPlayerAttr, type EPostion } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import type { CPlayerData } from "./CPlayerData";

/** What the popup shows of a player. The ratings are in points. */
export interface PlayerTip {
  id: string;
  name: string;
  number: number;
  overall: number;
  potential: number;
  pos1: EPostion;
  pos2: EPostion;
  face: readonly number[];
  /** True for a new player, false for one who has gained half a star in training. */
  is_get: boolean;
  /** Runs once the tip has been closed. */
  callback?: () => void;
}

/** Queues the popups that announce players, and adds new players to the roster. */
export class MgrPlayerTip {
  private readonly _queue: PlayerTip[] = [];
  /**
   * The squad's records of players who were announced as new. A player who returns to the club gets
   * a new record, and so is announced again.
   */
  private readonly _announced = new WeakSet<CPlayerData>();

  SendPlayerInfo(player: CPlayerData, obtained = false, callback?: () => void): void {
    const known = g_game.mgr_roster.FindPlayerData(player.playerId);
    // A player won in the first market is announced by the server's reply and by a mail. Once is
    // enough.
    const isAnnounced =
      (known && this._announced.has(known)) ||
      this._queue.some((tip) => tip.is_get && tip.id === player.playerId);
    if (obtained && isAnnounced) return;
    this.ShowPlayerInfo(player, obtained, callback);
    if (!obtained) return;
    this._announced.add(known ?? player);
    if (!known) {
      g_game.mgr_roster.AddNewPlayer(player);
      g_game.message.Send(EGameEvent.GET_PLAYER_MANAGE_DATA);
    }
    g_game.mgr_player_rosters.RefreshAllRosters();
  }

  /** Announces the player, and leaves the roster alone. */
  ShowPlayerInfo(player: CPlayerData, obtained: boolean, callback?: () => void): void {
    const { first, second } = player.GetPos();
    const tip: PlayerTip = {
      id: player.playerId,
      name: player.playerName,
      number: player.playerNumber,
      overall: player.GetFloatOverall(),
      potential: player.GetSingleAttribute(EPlayerAttr.Spare20),
      pos1: first,
      pos2: second,
      face: player.playerFace,
      is_get: obtained,
      callback,
    };
    this._queue.push(tip);
    if (this._queue.length === 1) g_game.message.Send(EGameEvent.PlayerGetOpen, tip);
    if (obtained)
      g_game.message.Send(EGameEvent.TaskGetPlayer, { player_poteantail: tip.potential });
  }

  ClosePlayerTip(): void {
    const closed = this._queue.shift();
    const [next] = this._queue;
    if (next) g_game.message.Send(EGameEvent.PlayerGetRefresh, next);
    else g_game.message.Send(EGameEvent.PlayerGetClose);
    closed?.callback?.();
  }

  CloseAll(): void {
    while (this._queue.length > 0) this.ClosePlayerTip();
  }
}
