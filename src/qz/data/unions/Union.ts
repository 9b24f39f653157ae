/*
 * Holds the data of one union, which arrives by two routes that share a private step for the
 * identity fields. The full record brings the members and applicants, while an overview brings the
 * leader, the average power and a bare member count. Board messages come by a route of their own,
 * and neither of the others touches them. The getters look up texts, limits and pending
 * applications in the game's globals on each read, so `g_game` must be ready by then.
 */
import { g_game, TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import type { Barrage, UnionOverview, Union as UnionRecord } from "../../../proto/msgprotoclass_qz";
import { GetParamVal } from "../../common/parameters";
import { EUnionLimitType } from "../../QGameEnum";
import { UnionMember } from "./UnionMember";
import { UnionMessage } from "./UnionMessage";

export const NO_UNION = "0";

/**
 * A rule without a row in the table gives an empty text, not an error.
 */
export function joinRuleName(rule: EUnionLimitType): string {
  const row = g_game.zdb.union_require.GetData(rule);
  return row ? TR(row.Key) : "";
}

/** The club's union in full, or the overview of another union from a list. */
export class Union {
  init = false;
  /** Whether it has been filled from an overview. */
  isShow = false;
  unionId = NO_UNION;
  unionName = "";
  nickName = "";
  unionLogo = 0;
  applyLimitType = EUnionLimitType.LeagueLevel;
  /** The lowest league level admitted, if `applyLimitType` is `LeagueLevel`. */
  applyLimitParam = 0;

  createTime = 0;
  createTeamId = "0";
  createTeamName = "";
  createTeamLogo = 0;
  announcement = "";
  membersList: UnionMember[] = [];
  applicantMembersList: UnionMember[] = [];

  /** In hundredths. */
  avgTeamPower = 0;
  leaderId = "0";
  leaderName = "";
  leaderLogo = 0;

  /**
   * Undefined until an overview gives a count. Until then the length of `membersList` serves as
   * the count.
   */
  private _numberOfMembers?: number;
  private _unionMessageList: UnionMessage[] = [];

  static FromOverview(record: UnionOverview): Union {
    const union = new Union();
    union.UpdateUnionOverview(record);
    return union;
  }

  get str_apply_limit_type(): string {
    return joinRuleName(this.applyLimitType);
  }

  /**
   * For `LeagueLevel` with a parameter of 3, this is the text under the key `LeagueName_3`. Any
   * other rule shows its own name and ignores the parameter.
   */
  get str_apply_limit(): string {
    if (this.applyLimitType !== EUnionLimitType.LeagueLevel) return this.str_apply_limit_type;
    return TR(`LeagueName_${this.applyLimitParam}`);
  }

  get number_of_members(): number {
    return this._numberOfMembers ?? this.membersList.length;
  }

  get is_full_starffed(): boolean {
    return this.number_of_members >= GetParamVal(EParameter.UnionMaxMembers);
  }

  get has_unprocessed_applications(): boolean {
    return this.applicantMembersList.length > 0;
  }

  get is_applied(): boolean {
    return g_game.mgr_union.UnionIsApplied(this.unionId);
  }

  /** Applies the full record. The board's messages stay, as they come separately. */
  Update(record: UnionRecord): void {
    this._UpdateIdentity(record);
    this.createTime = Number(record.CreateTime);
    this.createTeamId = record.CreateTeamId;
    this.createTeamName = record.CreateTeamName;
    this.createTeamLogo = record.CreateTeamLogo;
    this.announcement = record.Announcement;
    // Both lists are replaced by new objects, so a member fetched before this call keeps its old
    // values.
    this.membersList = record.UnionMemberArray.map((member) => new UnionMember(member));
    this.applicantMembersList = record.ApplicantArray.map((member) => new UnionMember(member));
  }

  UpdateUnionOverview(record: UnionOverview): void {
    this._UpdateIdentity(record);
    this.isShow = true;
    this.avgTeamPower = record.AvgTeamPower;
    this.leaderId = record.LeaderId;
    this.leaderName = record.LeaderName;
    this.leaderLogo = record.LeaderLogo;
    this._numberOfMembers = record.MemberCount;
  }

  /** By position, and then by seniority. */
  GetMembersList(): UnionMember[] {
    // Sorts a copy, because `sort` would reorder `membersList` itself. Positions 3, 1, 3 with join
    // times 100, 500, 200 come out as 1 (500), 3 (100), 3 (200).
    return [...this.membersList].sort((a, b) => a.position - b.position || a.joinTime - b.joinTime);
  }

  /** Oldest first. */
  GetUnionMessageList(): UnionMessage[] {
    return [...this._unionMessageList].sort((a, b) => a.time - b.time);
  }

  /**
   * Replaces the whole board, so an empty array clears it.
   */
  SetMessages(records: readonly Barrage[]): void {
    this._unionMessageList = [];
    for (const record of records) this.AddMessage(record);
  }

  /**
   * Appends without sorting, since `GetUnionMessageList` orders by time on each read.
   */
  AddMessage(record: Barrage): void {
    const message = new UnionMessage();
    message.UpdateBarrage(record);
    this._unionMessageList.push(message);
  }

  private _UpdateIdentity(record: UnionRecord | UnionOverview): void {
    this.init = true;
    this.unionId = record.UnionId;
    this.unionName = record.Name;
    this.nickName = record.ShortName;
    this.unionLogo = record.Logo;
    this.applyLimitType = record.LimitType;
    this.applyLimitParam = record.LimitParam;
  }
}
