import { g_game } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import type { MatchInfo } from "../../../proto/msgprotoclass_qz";
import { hasCome } from "../../common/durations";
import { EMatchState, EMatchType } from "../../QGameEnum";
import { NO_MATCH } from "../roster/lineup";
import { CMatchTeam } from "./CMatchTeam";

const CUP_TYPES = [EMatchType.CUP, EMatchType.COUNTRY_CUP_GROUP, EMatchType.COUNTRY_CUP_KNOCKOUT];

export interface MatchSpec {
  type: EMatchType;
  start_time: number;
}

/** A game of a past season's final, as the league's awards list it. */
export interface ChampionMatch {
  home_id: string;
  home_logo: string;
  home_name: string;
  home_rank: number;
  home_score: number;
  away_id: string;
  away_logo: string;
  away_name: string;
  away_rank: number;
  away_score: number;
}

/** Whether something is allowed, and if not, the language key of the reason. */
export interface Verdict {
  res: boolean;
  desc: string;
}

/** A scheduled or played match. Times are the server's seconds. */
export class CMatch {
  match_id = NO_MATCH;
  type: EMatchType | 0;
  round = 0;
  is_finish = false;
  start_time: number;
  finish_time = 0;
  is_reorganized = false;
  home_score = 0;
  away_score = 0;
  /** Whether a replay is on offer. */
  is_watch = false;
  home_team?: CMatchTeam;
  away_team?: CMatchTeam;

  constructor(spec?: MatchSpec) {
    this.type = spec?.type ?? 0;
    this.start_time = spec?.start_time ?? 0;
  }

  get match_stage(): EMatchState {
    if (this.is_finish) return EMatchState.Finish;
    const hasBegun = this.is_known_both_team && hasCome(this.start_time + 1);
    return hasBegun ? EMatchState.Matching : EMatchState.Prepare;
  }

  /** False for a match that was called off, whose start time is negative. */
  get is_known_both_team(): boolean {
    if (this.start_time < 0) return false;
    return Boolean(this.home_team?.is_known_team && this.away_team?.is_known_team);
  }

  get is_home_win(): boolean {
    return this.home_score > this.away_score;
  }

  get home_is_self(): boolean {
    return this.home_team?.is_self ?? false;
  }

  get away_is_self(): boolean {
    return this.away_team?.is_self ?? false;
  }

  get is_self_match(): boolean {
    return this.home_is_self || this.away_is_self;
  }

  /** Whether the user's club has won. Meaningless for matches between other clubs. */
  get is_self_win(): boolean {
    return this.is_home_win === this.home_is_self;
  }

  get is_cup_match(): boolean {
    return CUP_TYPES.some((type) => type === this.type);
  }

  get is_post_season(): boolean {
    return this.type === EMatchType.PLAY_OFFS || this.type === EMatchType.KNOCKOUT;
  }

  get is_neutral_area(): boolean {
    if (this.type === EMatchType.CUP) return this.round > 0;
    return this.type !== EMatchType.LEAGUE && !this.is_post_season;
  }

  get type_bg_image_url(): string {
    return g_game.tools.GetMatchIconByMatchType(this.type);
  }

  UpdateFromMessage(msg: MatchInfo): void {
    this.match_id = msg.MatchId;
    this.type = msg.Type;
    this.round = msg.Round;
    this.is_finish = msg.IsFinish === 1;
    this.start_time = msg.StartTimeStamp;
    this.finish_time = msg.FinishTime;
    this.is_reorganized = msg.IsReorganized === 1;
    this.home_score = msg.HomeScore;
    this.away_score = msg.AwayScore;
    this.is_watch = msg.IsWatch === 1;
    this.home_team = new CMatchTeam();
    this.home_team.UpdateFromMessage(msg.HomePlayerInfo, msg.HomePlayerRecord, true);
    this.away_team = new CMatchTeam();
    this.away_team.UpdateFromMessage(msg.AwayPlayerInfo, msg.AwayPlayerRecord, false);
  }

  InitFromChampionMatch(it: ChampionMatch): void {
    this.home_team = new CMatchTeam();
    this.home_team.UpdateFromBasicInfo(it.home_id, it.home_logo, it.home_name, it.home_rank);
    this.away_team = new CMatchTeam();
    this.away_team.UpdateFromBasicInfo(it.away_id, it.away_logo, it.away_name, it.away_rank);
    this.home_score = it.home_score;
    this.away_score = it.away_score;
    this.is_finish = true;
  }

  /**
   * Whether a lineup can be preset for this match. Always false for the next match unless
   * `allowNext` is set, as the club's main lineup applies to it anyway.
   */
  CouldSetRoster(allowNext = false): Verdict {
    if (!g_game.mgr_supporter.IsSupporter(this.start_time)) {
      return { res: false, desc: "pre_set_tactics_no_supporter" };
    }
    const lead = g_game.GetParamVal(ZParameterIndex.TLP_PRE_SET_ROSTER_TIME);
    const res =
      hasCome(this.start_time - lead) &&
      this.match_stage === EMatchState.Prepare &&
      (allowNext || this.match_id !== g_game.mgr_schedule.GetNextMatch()?.match_id);
    return { res, desc: res ? "" : "pre_set_tactics_no_time" };
  }
}
