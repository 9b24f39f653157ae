import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import type { RequestInput } from "../../../proto/commands";
import { EnumCommandId } from "../../../proto/msgCommandId";
import {
  PlayerSellInfo,
  type ProtoPlayer,
  type S2CGetPlayerDetailResp,
} from "../../../proto/msgprotoclass_qz";
import type { FailureHandler } from "../../net/QNetTransport";
import { EPlayerTab } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { EAbilityIdxBySixAttributeSlotId, EAbilityIdxBySlotId, LOCKED_SLOT } from "./attributes";
import { CPlayerData } from "./CPlayerData";

/**
 * For `OpenPlayerDetail`: also requests potentials. Use it only for the club's own players and for
 * those on sale.
 */
export const WITH_POTENTIAL = 1;

/** Keeps the details of the players last requested, and opens their window. */
export class MgrTeamPlayerInfo {
  private _players = new Map<string, CPlayerData>();
  /**
   * The request that loaded each player. Kept apart from `_players`, as windows may still show
   * players who have been removed from that map.
   */
  private readonly _requests = new WeakMap<
    CPlayerData,
    RequestInput<EnumCommandId.GetPlayerDetail>
  >();

  /**
   * Fetches the players and opens their window on the one at `index`.
   * If `onLoaded` is given, calls it instead of opening the window.
   */
  OpenPlayerDetail(
    teamId: string,
    playerIds: readonly string[],
    getPotential: number,
    index: number,
    tab = EPlayerTab.Attributes,
    onLoaded?: () => void,
    onError: FailureHandler<EnumCommandId.GetPlayerDetail> = showFailure,
  ): void {
    const request = { TeamId: teamId, ObjN64Array: playerIds, GetPotential: getPotential };
    g_game.net.SendHttpEx(
      EnumCommandId.GetPlayerDetail,
      request,
      (reply) => {
        this.UpdateFromMessage(reply);
        for (const player of this._players.values()) this._requests.set(player, request);
      },
      onError,
      onLoaded ?? (() => this._OpenWindow(playerIds, index, tab, getPotential)),
    );
  }

  UpdateFromMessage(reply: S2CGetPlayerDetailResp): void {
    this._Keep(
      reply.PlayerDetailArray.map((detail) => {
        const player = new CPlayerData();
        player.HandlePlayerDetail(detail);
        return player;
      }),
    );
  }

  /**
   * Makes these the players that `GetPlayerData` finds and `UpdateMapPlayer` updates, as others may
   * have been loaded since. Call this when a window that shows them is opened or uncovered. Does
   * nothing if this manager hasn't loaded them.
   */
  TakeBack(players: readonly CPlayerData[]): void {
    if (players.some((player) => this._requests.has(player))) this._Keep(players);
  }

  /**
   * Loads a window's players again in the background, updates their records in place, and then calls
   * `done`. If they can't be loaded, calls `refused` instead, which is `done` by default.
   */
  RefreshPlayers(players: readonly CPlayerData[], done: () => void, refused = done): void {
    const request = players[0] && this._requests.get(players[0]);
    if (!request) {
      refused();
      return;
    }
    const refill = ({ PlayerDetailArray }: S2CGetPlayerDetailResp) => {
      for (const player of players) {
        const detail = PlayerDetailArray.find((it) => it.ProtoPlayer.PlayerId === player.playerId);
        if (detail) player.HandlePlayerDetail(detail);
        // A player missing from the reply is gone. His auction may have ended without a buyer.
        else player.UpdateSellInfo(new PlayerSellInfo());
      }
    };
    g_game.net.SendHttpExNoMask(EnumCommandId.GetPlayerDetail, request, refill, refused, done);
  }

  GetPlayerData(playerId: string): CPlayerData | undefined {
    return this._players.get(playerId);
  }

  /** Refills the record in place, so that an open window shows the change at its next redraw. */
  UpdateMapPlayer(player: ProtoPlayer): void {
    this._players.get(player.PlayerId)?.InitFromMsg(player);
  }

  GetPlayerSkillSlots(playerId: string, fallback?: CPlayerData): number[] {
    const player = ownOr(playerId, fallback);
    return EAbilityIdxBySlotId.map((slot) => player?.GetSingleAttribute(slot) ?? LOCKED_SLOT);
  }

  GetPlayerBasicMedalSlots(playerId: string, fallback?: CPlayerData): number {
    return ownOr(playerId, fallback)?.GetBasicMedalSkill() ?? LOCKED_SLOT;
  }

  GetPlayerSixAttributeSkillSlots(playerId: string, fallback?: CPlayerData): number[] {
    const medals = ownOr(playerId, fallback)?.GetFundamentalSkill();
    return medals ?? EAbilityIdxBySixAttributeSlotId.map(() => LOCKED_SLOT);
  }

  private _Keep(players: readonly CPlayerData[]): void {
    this._players = new Map(players.map((player) => [player.playerId, player]));
  }

  /**
   * Opens the window with a page for each player. Players whom the server no longer knows, as in an
   * old match report, are left out.
   */
  private _OpenWindow(ids: readonly string[], index: number, tab: EPlayerTab, potential: number) {
    const players = ids.flatMap((id) => this._players.get(id) ?? []);
    const place = players.findIndex((player) => player.playerId === ids[index]);
    if (place < 0) Application.MessageTip(TR("player_details_missing"));
    else g_game.message.Send(EGameEvent.TeamPlayersOpen, players, place, tab, potential);
  }
}

function ownOr(playerId: string, fallback: CPlayerData | undefined): CPlayerData | undefined {
  return g_game.mgr_roster.FindPlayerData(playerId) ?? fallback;
}

function showFailure(code: number): void {
  Application.MessageBoxOk("Oops!", g_game.tools.GetErrorDecByCode(code));
}
