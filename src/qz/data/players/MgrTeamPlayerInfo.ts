import { Application } from "../../../game/Application";
import { g_game, TR } from "../../../game/globals";
import type { RequestInput } from "../../../proto/commands";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { ProtoPlayer, S2CGetPlayerDetailResp } from "../../../proto/msgprotoclass_qz";
import type { FailureHandler } from "../../net/QNetTransport";
import { EPlayerTab } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { EAbilityIdxBySixAttributeSlotId, EAbilityIdxBySlotId, LOCKED_SLOT } from "./attributes";
import { CPlayerData } from "./CPlayerData";

/** A potential is told only of the own club's players and of those on sale. */
export const WITH_POTENTIAL = 1;

/** The full details of the players last asked for, and the way into their window. */
export class MgrTeamPlayerInfo {
  private readonly _players = new Map<string, CPlayerData>();
  private _last_request?: RequestInput<EnumCommandId.GetPlayerDetail>;

  /**
   * Fetches the players and opens their window on the one at `index`.
   * With `onLoaded` no window opens.
   */
  OpenPlayerDetail(
    teamId: string,
    playerIds: readonly string[],
    getPotential: number,
    index: number,
    tab = EPlayerTab.Attributes,
    onLoaded?: () => void,
    onError: FailureHandler<EnumCommandId.GetPlayerDetail> = showFailure,
    noMask = false,
  ): void {
    const request = { TeamId: teamId, ObjN64Array: playerIds, GetPotential: getPotential };
    this._last_request = request;
    g_game.net[noMask ? "SendHttpExNoMask" : "SendHttpEx"](
      EnumCommandId.GetPlayerDetail,
      request,
      (reply) => this.UpdateFromMessage(reply),
      onError,
      onLoaded ?? (() => this._OpenWindow(playerIds, index, tab, getPotential)),
    );
  }

  UpdateFromMessage(reply: S2CGetPlayerDetailResp): void {
    this._players.clear();
    for (const detail of reply.PlayerDetailArray) {
      const player = new CPlayerData();
      player.HandlePlayerDetail(detail);
      this._players.set(player.playerId, player);
    }
  }

  /** Asks once more for the same players, and refills the records that their windows hold. */
  RefreshPlayers(done: () => void): void {
    if (!this._last_request) return;
    g_game.net.SendHttpEx(EnumCommandId.GetPlayerDetail, this._last_request, (reply) => {
      for (const detail of reply.PlayerDetailArray) {
        this.GetPlayerData(detail.ProtoPlayer.PlayerId)?.HandlePlayerDetail(detail);
      }
      done();
    });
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

  /** Players whom the server no longer knows, as in an old match report, get no page. */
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
  Application.MessageBoxOk("Opp", g_game.tools.GetErrorDecByCode(code));
}
