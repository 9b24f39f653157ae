import { EPlayerData } from "../../QGameEnum";
import { ETeam, ON_COURT } from "../record/format";
import type { MatchHeadInfo, PlayerDataInfo } from "../record/MatchHeadInfo";

export interface CurPlayer {
  readonly index: number;
  readonly id: string;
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

/** The index table may hold an id with one of these added: the home club's, or the away club's. */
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

  At(index: number): CurPlayer {
    const player = this.playerList[index];
    if (!player) throw new RangeError(`There is no player ${index}`);
    return player;
  }

  WithId(id: string): CurPlayer {
    const player = this.playerMap.get(id) ?? this._WithOffsetId(id);
    if (!player) throw new RangeError(`Error id:${id}`);
    return player;
  }

  private _WithOffsetId(id: string): CurPlayer | undefined {
    if (!Number(id)) throw new RangeError(`Error Id:${id}`);
    return ID_OFFSETS.map((offset) => this.playerMap.get(`${BigInt(id) + offset}`)).find(Boolean);
  }

  private _Add(index: number, id: string): void {
    const data = noStatistics();
    const player = { index, id, team: ETeam.Home, x: 0, y: 0, number: 0, name: "", time: 0, data };
    this.playerList[index] = player;
    if (!this.playerMap.has(id)) this.playerMap.set(id, player);
  }

  private _Enlist(club: PlayerDataInfo, team: ETeam): void {
    for (const id of club.AllPlayer) this.WithId(id).team = team;
    for (const line of club.Player) {
      Object.assign(this.WithId(line.PlayerId), { team, name: line.Name, number: line.Number });
    }
    if (club.StartPlayer.length !== ON_COURT) throw new RangeError("A club needs five starters");
    this.starters.push(...club.StartPlayer.map((id) => this.WithId(id).index));
  }
}

export function noStatistics(): number[] {
  return new Array(EPlayerData.Count).fill(0);
}
