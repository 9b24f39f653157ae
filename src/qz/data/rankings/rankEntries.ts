/*
 * Turns the records of the ranking replies into read-only entries. The `MgrRank` beside it builds
 * one entry per record and keeps them between requests, so a copied field stays as it was when the
 * reply came. The getters of a union's entry instead ask the game's managers and tables at each
 * read.
 */
import { g_game, TR } from "../../../game/globals";
import type { UnionRank, WorldTeamRank } from "../../../proto/msgprotoclass_qz";
import { EUnionLimitType } from "../../QGameEnum";

/** A club in a ranking. */
export class RoleRankInfo {
  readonly rank: number;
  readonly teamId: string;
  readonly teamName: string;
  /**
   * Comes from the record's `LeagueLevel`. In `LeagueRankInfo`, by contrast, the `league` fields
   * describe a union.
   */
  readonly leagueNumber: number;
  readonly countryId: number;
  /** In hundredths. */
  readonly power: number;
  /** The logo. */
  readonly head: number;
  readonly worldRank: number;

  constructor(record: WorldTeamRank) {
    this.rank = record.Rank;
    this.teamId = record.TeamId;
    this.teamName = record.TeamName;
    this.leagueNumber = record.LeagueLevel;
    this.countryId = record.Country;
    this.power = record.TeamPower;
    this.head = record.Logo;
    this.worldRank = record.WorldRank;
  }
}

/** A union in the ranking of unions. */
export class LeagueRankInfo {
  readonly rank: number;
  readonly leagueId: string;
  readonly leagueName: string;
  readonly shortName: string;
  readonly leagueLogo: number;
  readonly leagueLeader: string;
  readonly leaderLogo: number;
  /** The members' mean, in hundredths. */
  readonly power: number;
  readonly limitType: EUnionLimitType;
  readonly limitParam: number;
  readonly meberCount: number;

  /**
   * The rank stands in the outer record and all else in its overview, so a record without an
   * overview throws here.
   */
  constructor({ Rank, UnionOverview: union }: UnionRank) {
    this.rank = Rank;
    this.leagueId = union.UnionId;
    this.leagueName = union.Name;
    this.shortName = union.ShortName;
    this.leagueLogo = union.Logo;
    this.leagueLeader = union.LeaderName;
    this.leaderLogo = union.LeaderLogo;
    this.power = union.AvgTeamPower;
    this.limitType = union.LimitType;
    this.limitParam = union.LimitParam;
    this.meberCount = union.MemberCount;
  }

  get is_applied(): boolean {
    return g_game.mgr_union.UnionIsApplied(this.leagueId);
  }

  get str_apply_limit_type(): string {
    const rule = g_game.zdb.union_require.GetData(this.limitType);
    return rule ? TR(rule.Key) : "";
  }

  /** Who may join. */
  get str_apply_limit(): string {
    // Only this type uses `limitParam`, as the end of a text key: 3 gives `LeagueName_3`. Other
    // types show their general text.
    const needsLevel = this.limitType === EUnionLimitType.LeagueLevel;
    return needsLevel ? TR(`LeagueName_${this.limitParam}`) : this.str_apply_limit_type;
  }
}
