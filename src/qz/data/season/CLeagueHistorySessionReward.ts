/*
 * Unpacks one season's award message into its champion, the games of its final and the winners of
 * its awards. The constructor does this once and files the winners by award type, which is how
 * they are looked up later. The games stay plain records until `arr_champion_match` turns them
 * into matches.
 */
import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { PlayerInfo, PlayerSummaryData, SeasonReward } from "../../../proto/msgprotoclass_qz";
import { EPlayerSummaryDataType } from "../../QGameEnum";
import { CPlayerSummary } from "../players/CPlayerSummary";
import { CBoxChampionMatch, type CChampionMatch, readChampionMatch } from "./CBoxChampionMatch";

/** A champion club. */
export class CPlayerInfo {
  readonly Name: string;
  readonly LeagueLv: number;
  readonly Logo: string;
  readonly RoleId: string;
  readonly ArenaStyle: number;
  readonly Jersey: number;

  constructor(msg: PlayerInfo) {
    this.Name = msg.Name;
    this.LeagueLv = msg.LeagueLevel;
    this.Logo = String(msg.Logo);
    this.RoleId = msg.RoleId;
    this.ArenaStyle = msg.ArenaStyle;
    this.Jersey = msg.Jersey;
  }
}

/** The winner of an award, with his totals of that season. */
export class CPlayerSummaryData extends CPlayerSummary {
  face: number[] = [];
  /** His places in the league by points, rebounds and assists. */
  scores: number[] = [];
  type: EPlayerSummaryDataType | 0 = 0;

  /**
   * The inherited `InitFromMessage` reads the part shared with other summaries; the fields set
   * here belong to awards alone.
   */
  InitFromMsg(msg: PlayerSummaryData): void {
    this.InitFromMessage(msg);
    this.face = valuesOf(msg.Face.ObjN32Array);
    this.scores = valuesOf(msg.ObjN32Array);
    this.type = msg.Type;
  }
}

/** A finished season: its champion, its final and its awards. */
export class CLeagueHistorySessionReward {
  readonly SessionIndex: number;
  private readonly _champion: CPlayerInfo;
  private readonly _winners = new Map<number, CPlayerSummaryData>();
  private readonly _final: CChampionMatch[];

  constructor(readonly data: SeasonReward) {
    this.SessionIndex = data.SeasonIndex;
    this._champion = new CPlayerInfo(data.ChampionTeam);
    this._final = data.ChampionMatchArray.map(readChampionMatch);
    // A winner must be filled before it is stored, because its `type` is the map's key and stays 0
    // until then. If two entries have the same type, the later one replaces the earlier.
    for (const msg of data.PlayerSummaryDataArray) {
      const winner = new CPlayerSummaryData();
      winner.InitFromMsg(msg);
      this._winners.set(winner.type, winner);
    }
  }

  get ChampionName(): string {
    return this._champion.Name;
  }

  get ChampionLogo(): string {
    return this._champion.Logo;
  }

  get ChampionRoleId(): string {
    return this._champion.RoleId;
  }

  /** The champion's league level or, if the record has none, that of the user's league. */
  get ChampionLeagueLv(): number {
    // `||` makes a recorded level of 0 count as none: with 0 here and the user's league at level
    // 5, the result is 5.
    return this._champion.LeagueLv || g_game.mgr_role_info.leagueLevel;
  }

  get FinalMVPPlayer(): CPlayerSummaryData | undefined {
    return this.GetPlayerSummeryByType(EPlayerSummaryDataType.FinalMVP);
  }

  /**
   * Builds new matches on each access, so a change made to one is lost unless the caller keeps the
   * array.
   */
  get arr_champion_match(): CBoxChampionMatch[] {
    return this._final.map((game) => {
      const match = new CBoxChampionMatch();
      match.InitByChampionMatch(game);
      return match;
    });
  }

  GetPlayerSummeryByType(type: EPlayerSummaryDataType): CPlayerSummaryData | undefined {
    return this._winners.get(type);
  }
}
