/*
 * Builds the messages about unions: a short overview with size, average strength and leader, and a
 * full record with founder, members and applicants. Both start from the same identity fields, and
 * clubs are looked up by id in the world of the given moment.
 */
import type {
  UnionMember,
  UnionOverview,
  Union as UnionRecord,
} from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { strengthOf } from "../world/identity";
import { clubOf, type Moment } from "../world/state";
import { leaderOf, type Member, meanStrength, type Union } from "../world/unions";

/**
 * Shared by the overview and the record, so a field added here reaches both.
 */
function identity({ id, name, shortName, logo, rule, level }: Union) {
  return {
    UnionId: id,
    Name: name,
    ShortName: shortName,
    Logo: logo,
    LimitType: rule,
    LimitParam: level,
  };
}

export function unionOverview(at: Moment, union: Union): MessageInit<UnionOverview> {
  const leader = leaderOf(at, union);
  return {
    ...identity(union),
    MemberCount: union.members.length,
    AvgTeamPower: meanStrength(at, union),
    LeaderId: leader.id,
    LeaderName: leader.name,
    LeaderLogo: leader.logo,
  };
}

/**
 * The founder is looked up by his own id, apart from the leader whom the overview shows, so the
 * two may be different clubs.
 */
export function unionRecord(at: Moment, union: Union): MessageInit<UnionRecord> {
  const founder = clubOf(at.world, union.founderId);
  return {
    ...identity(union),
    CreateTime: String(union.createdAt),
    CreateTeamId: founder.id,
    CreateTeamName: founder.name,
    CreateTeamLogo: founder.logo,
    Announcement: union.announcement,
    UnionMemberArray: union.members.map((member) => memberRecord(at, member.clubId, member)),
    ApplicantArray: union.applicantIds.map((id) => memberRecord(at, id)),
  };
}

/**
 * Applicants are described like members but come without `member`. Their position is then
 * undefined and their joining time "0".
 */
function memberRecord(at: Moment, clubId: string, member?: Member): MessageInit<UnionMember> {
  const club = clubOf(at.world, clubId);
  return {
    TeamId: clubId,
    TeamName: club.name,
    Logo: club.logo,
    LeagueLevel: club.leagueLevel,
    TeamPower: strengthOf(club),
    Position: member?.position,
    JoinTime: String(member?.joinedAt ?? 0),
  };
}
