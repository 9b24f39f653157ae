import { EPlayerData } from "../../QGameEnum";
import { ETeam, ON_COURT } from "../record/format";
import type { MatchHeadInfo, PlayerDataInfo } from "../record/MatchHeadInfo";

export interface CurPlayer {
  /** The index by which frames name the player; 0 if the record gives him none. */
  readonly index: number;
  id: string;
  team: ETeam;
  x: number;
  y: number;
  number: number;
  name: string;
  /** Seconds of game clock spent on the court. */
  time: number;
  /** Indexed by `EPlayerData`. */
  data: number[];
}

/**
 * A record may list a player under his id plus an offset: the first for the home club, the second
 * for the away club.
 */
const ID_OFFSETS = [1_000_000n, 2_000_000n];

/** The players of a match, found by their index or their id. */
export class Lineups {
  /** By player index; entry 0 stays empty. */
  readonly playerList: CurPlayer[] = [];
  /** The player indexes of the ten slots at the tip-off. */
  readonly starters: number[] = [];
  private readonly playerMap = new Map<string, CurPlayer>();

  constructor(head?: MatchHeadInfo) {
    if (!head) return;
    head.PlayerList.forEach((id, index) => {
      if (index > 0) this._Add(index, id);
    });
    this._Enlist(head.HomeScore, ETeam.Home);
    this._Enlist(head.AwayScore, ETeam.Away);
  }

  /** Returns undefined for index 0, which is nobody. Throws for an index beyond `playerList`. */
  At(index: number): CurPlayer | undefined {
    const player = this.playerList[index];
    if (index > 0 && !player) throw new RangeError(`There is no player ${index}`);
    return player;
  }

  /**
   * Finds a player by his id, and adds him if the record doesn't list him. As a player may be in
   * both teams, `team` says which of his two entries to find.
   */
  WithId(id: string, team = ETeam.Home): CurPlayer {
    const offsets = team === ETeam.Away ? ID_OFFSETS.toReversed() : ID_OFFSETS;
    const listed = [0n, ...offsets].map((it) => this.playerMap.get(`${BigInt(id) + it}`));
    const player = listed.find(Boolean);
    if (!player) console.warn(`Error id:${id}`);
    return player ?? this._Add(0, id);
  }

  private _Add(index: number, id: string): CurPlayer {
    const data = noStatistics();
    const player = { index, id, team: ETeam.Home, x: 0, y: 0, number: 0, name: "", time: 0, data };
    if (index > 0) this.playerList[index] = player;
    if (!this.playerMap.has(id)) this.playerMap.set(id, player);
    return player;
  }

  private _Enlist(club: PlayerDataInfo, team: ETeam): void {
    const enlist = (id: string) => Object.assign(this.WithId(id, team), { id, team });
    for (const id of club.AllPlayer) enlist(id);
    for (const line of club.Player) {
      Object.assign(enlist(line.PlayerId), { name: line.Name, number: line.Number });
    }
    if (club.StartPlayer.length !== ON_COURT) throw new RangeError("A club needs five starters");
    this.starters.push(...club.StartPlayer.map((id) => enlist(id).index));
  }
}

export function noStatistics(): number[] {
  return new Array(EPlayerData.Count).fill(0);
}
