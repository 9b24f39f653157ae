/*
 * Holds an opposing club as last received: its details, its players by id and its lineup.
 * `UpdateFromMessage` must come first, as the other methods look players up in the map that it
 * fills. `CheckSimDefence` tells whether the received lineup can be matched to those players, and
 * `CreateFakeRoster` overwrites it with a guess.
 */
import type { ProtoTeamInfo } from "../../../proto/msgprotoclass_qz";
import { EPlayerAttr } from "../../QGameEnum";
import { POSITION_OF_ABILITY } from "../players/attributes";
import { type CPlayerData, readPlayer } from "../players/CPlayerData";
import { CRosterData } from "./CRosterData";
import { bestFirst, LINEUP_SLOTS, NO_PLAYER, OPPONENT_MINUTES } from "./lineup";

const RESERVES = 5;

/** An opposing club with its players and its lineup. */
export class CTeamInfo {
  Name = "";
  Id = "";
  Logo = 0;
  IsAI = false;
  LeagueLevel = 0;
  Jersey = 0;
  readonly Roster = new CRosterData();
  private _map_player = new Map<string, CPlayerData>();

  UpdateFromMessage(msg: ProtoTeamInfo): void {
    this.Name = msg.Name;
    this.Id = msg.TeamId;
    this.Logo = msg.Logo;
    this.IsAI = msg.IsAI === 1;
    this.LeagueLevel = msg.LeagueLevel;
    this.Jersey = msg.Jersey;
    // The roster is refilled in place, so references to it stay valid, whereas the player map is
    // replaced and players missing from the message are gone.
    this.Roster.InitFromMsg(msg.ProtoRoster);
    this._map_player = new Map(msg.ProtoPlayerArray.map((it) => [it.PlayerId, readPlayer(it)]));
  }

  FindPlayerData(id: string): CPlayerData | undefined {
    return this._map_player.get(id);
  }

  GetAllPlayerList(): CPlayerData[] {
    return [...this._map_player.values()];
  }

  /**
   * Ids without a player are dropped, so the result may be shorter than `ids` and its indexes need
   * not be lineup slots.
   */
  GetArrPlayerByArrId(ids: readonly string[]): CPlayerData[] {
    return ids.flatMap((id) => this.FindPlayerData(id) ?? []);
  }

  /** Whether the lineup names at least one player, and only players of the club. */
  CheckSimDefence(): boolean {
    const ids = this.Roster.arrAllPlayerId;
    return ids.length > 0 && ids.every((id) => this._map_player.has(id));
  }

  /** Guesses a lineup: the best player for each position, five reserves and balanced tactics. */
  CreateFakeRoster(): void {
    const roster = this.Roster;
    const taken: string[] = [];
    // Each pick is taken before the next ability is tried, so earlier positions choose first and
    // nobody starts twice. When the players run out, `NO_PLAYER` keeps the slot.
    roster.arrStartPlayerId = [...POSITION_OF_ABILITY.keys()].map((ability) => {
      const id = this._GetMaxAttrPlayerId(ability, taken);
      if (id) taken.push(id);
      return id ?? NO_PLAYER;
    });
    const available = this._Untaken(taken).filter((player) => !player.IsInSell());
    const reserves = bestFirst(available, EPlayerAttr.Overall).slice(0, RESERVES);
    // `taken` has no empty places, so this list names real players only. Five starters and two
    // available others make seven ids; a club without players gets an empty list.
    roster.arrAllPlayerId = [...taken, ...reserves.map((player) => player.playerId)];
    roster.arrBenchPlayerId = new Array(LINEUP_SLOTS).fill(NO_PLAYER);
    roster.arrStaminaPer = new Array(LINEUP_SLOTS).fill(OPPONENT_MINUTES);
    roster.ResetTactics();
  }

  private _GetMaxAttrPlayerId(
    attribute: EPlayerAttr,
    taken: readonly string[],
  ): string | undefined {
    return bestFirst(this._Untaken(taken), attribute).at(0)?.playerId;
  }

  private _Untaken(taken: readonly string[]): CPlayerData[] {
    return this.GetAllPlayerList().filter((player) => !taken.includes(player.playerId));
  }
}
