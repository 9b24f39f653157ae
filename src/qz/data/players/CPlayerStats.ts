import type { PlayerStats } from "../../../proto/msgprotoclass_qz";
import { EMatchType } from "../../QGameEnum";
import { CBoxScorePlayer } from "../match/CBoxScorePlayer";

/** Statistics summed over a number of games. */
export interface StatTotal {
  readonly PlayerTimes: number;
  /** Indexed by `EBoxScoreType`; empty when there is no game. */
  readonly Scores: readonly number[];
}

/** A player's statistics of one match, or their sum over several. */
export class CPlayerStats {
  MatchId = "";
  MatchType = EMatchType.LEAGUE;
  MatchTime = 0;
  SeasonDay = 0;
  /** The number of games in these statistics. */
  PlayerTimes = 0;
  private readonly _line = new CBoxScorePlayer();

  constructor(stats: PlayerStats) {
    this.InitFromMsg(stats);
  }

  get BoxScore(): number[] {
    return this._line.scores;
  }

  get DayData(): StatTotal {
    return { PlayerTimes: this.PlayerTimes, Scores: this.BoxScore };
  }

  InitFromMsg(stats: PlayerStats): void {
    this.MatchId = stats.MatchId;
    this.MatchType = stats.MatchType;
    this.MatchTime = stats.MatchTime;
    this.SeasonDay = stats.SeasonDay;
    this.PlayerTimes = stats.PlayTimes;
    this._line.InitFromMessage(stats.BoxScorePlayer);
  }
}
