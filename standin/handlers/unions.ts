/*
 * Handles founding, joining, running and leaving unions. Requests pass through small guards that
 * either return the union or refuse with an error code, so handlers change state only after their
 * checks. Joining goes by open entry, application or invitation, and each of these ends in
 * `welcome`. Rights come from a table row for the member's position. Replies of computer-run clubs
 * are not given at once but planned as deeds, which `due` brings up later.
 */
import { findRow, parameterValue } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EUnionError } from "../../src/qz/data/unions/EUnionError";
import { EUnionPosition, type UnionRight } from "../../src/qz/data/unions/UnionMember";
import { ENewsType, EUnionLimitType } from "../../src/qz/QGameEnum";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { unionOverview, unionRecord } from "../messages/unions";
import { dueDeeds, invite, isQualified, plan, welcome } from "../unions/computerClubs";
import { handOverUnion, seedUnions } from "../unions/seed";
import { visit } from "../world/lookups";
import { charge, inDiamonds } from "../world/prices";
import type { ClubMoment } from "../world/state";
import {
  dismiss,
  forget,
  foundUnion,
  isFull,
  type Member,
  mailFrom,
  memberOf,
  post,
  type Union,
  unionOf,
  unions,
} from "../world/unions";

const NAME_TAKEN = 12603;
const FULL = 12904;
const LEVEL_TOO_LOW = 12905;
const DISSOLVED = 12907;
const NO_RIGHT = 13002;
const NOT_INVITED = 13802;
const APPLICANTS_TO_A_NEW_UNION = 2;

export const unionLife: Feature = {
  seedToday: seedUnions,
  seedClub(at) {
    // Only a scenario that asks for a union hands one over to the club.
    if (at.world.scenario.union) handOverUnion(at);
  },
  due: dueDeeds,
  login(at) {
    const union = unionOf(at, at.club.id);
    // A club without a union gets the id "0" instead of a missing record.
    return { Union: union ? unionRecord(at, union) : { UnionId: "0" } };
  },
  commands: {
    [Command.GetUnionList]: (_, at) => {
      requireNoUnion(at, EUnionError.ListWhileMember);
      const UnionOverviewArray = unions(at).map((union) => unionOverview(at, union));
      return { UnionOverviewArray, ...applications(at) };
    },

    [Command.SearchUnion]: ({ UnionName }, at) => {
      // Matches any part of the name regardless of case. An empty search text is part of every
      // name and so lists all unions.
      const found = unions(at).filter(({ name }) =>
        name.toLowerCase().includes(UnionName.toLowerCase()),
      );
      return { UnionOverviewArray: found.map((union) => unionOverview(at, union)) };
    },

    [Command.CreateUnion]: ({ Name, ShortName, Logo, LimitType, LimitParam }, at) => {
      requireNoUnion(at, EUnionError.CreateWhileMember);
      requireFreeName(at, Name);
      // Paid after both checks and before the founding, so a member or a club choosing a taken
      // name is not charged.
      charge(at, inDiamonds(parameterValue(EParameter.UnionCreateCost)));
      const charter = {
        name: Name,
        shortName: ShortName,
        logo: Logo,
        rule: LimitType,
        level: LimitParam,
      };
      const union = foundUnion(at, at.club, charter);
      // Two applications to the new union are planned here, not entered at once, so the record
      // returned below does not wait for them.
      for (let count = 0; count < APPLICANTS_TO_A_NEW_UNION; count++)
        plan(at, "apply", union, at.club.id);
      return { Union: unionRecord(at, union), Diamond: at.club.diamonds };
    },

    [Command.ApplicantJoinUnion]: ({ UnionId }, at) => {
      const { id } = at.club;
      const union = unionWithRoom(at, UnionId);
      // The qualification test applies to open unions as well, as it precedes the look at the
      // rule.
      if (!isQualified(at, union, id)) refuse(LEVEL_TOO_LOW);
      // Without an entry rule the club joins at once and gets the union back; otherwise it gets
      // its list of open applications.
      if (union.rule === EUnionLimitType.None) {
        welcome(at, union, id);
        return { Approved: 1, Union: unionRecord(at, union) };
      }
      // Applying again does not enter the club twice.
      if (!union.applicantIds.includes(id)) union.applicantIds.push(id);
      plan(at, "answerApplication", union, id);
      return applications(at);
    },

    [Command.AcceptUnionInvitation]: ({ UnionId }, at) => {
      const union = unionWithRoom(at, UnionId);
      if (!union.invitedIds.includes(at.club.id)) refuse(NOT_INVITED);
      welcome(at, union, at.club.id);
      return { Union: unionRecord(at, union) };
    },

    [Command.QuitUnion]: ({ UnionId }, at) => {
      const union = ownUnion(at, UnionId);
      // The mail goes out while the club is still a member; the dismissal follows.
      mailFrom(at, union, at.club.id, ENewsType.Union_Quit);
      dismiss(at, union, at.club.id);
      return { IsSuccess: 1, Name: at.club.name };
    },

    [Command.GetUnionDetail]: ({ UnionId }, at) => ({
      Union: unionRecord(at, ownUnion(at, UnionId)),
    }),

    [Command.ModifyUnion]: ({ UnionId, Name, Logo, LimitType, LimitParam }, at) => {
      const union = ownUnion(at, UnionId, "Setting");
      // An unchanged name is not tested, since the union would find itself and be refused its own
      // name.
      if (Name !== union.name) requireFreeName(at, Name);
      // The edit fee is due even if only the logo or the entry rule changes.
      charge(at, inDiamonds(parameterValue(EParameter.UnionEditCost)));
      Object.assign(union, { name: Name, logo: Logo, rule: LimitType, level: LimitParam });
      return { Union: unionRecord(at, union), Diamond: at.club.diamonds };
    },

    [Command.UnionApproveOrReject]: ({ UnionId, TeamId, Approve }, at) => {
      const union = ownUnion(at, UnionId, "Approve");
      // The applicant may have joined another union or withdrawn since the list was shown, and
      // each case has its own error.
      if (unionOf(at, TeamId)) refuse(EUnionError.ApplicantJoinedOther);
      if (!union.applicantIds.includes(TeamId)) refuse(EUnionError.ApplicationWithdrawn);
      // Room matters only for an approval; a full union can still reject.
      if (Approve && isFull(union)) refuse(FULL);
      // Runs for both answers, so an application is dealt with once.
      forget(union, TeamId);
      if (Approve) {
        welcome(at, union, TeamId);
        mailFrom(at, union, TeamId, ENewsType.Union_Join);
      }
      return { Union: unionRecord(at, union) };
    },

    [Command.KickOutFromUnion]: ({ UnionId, TeamId }, at) => {
      const union = ownUnion(at, UnionId, "Kick");
      // `subordinate` is evaluated before the dismissal, so an equal or higher member is refused
      // while still in place.
      dismiss(at, union, subordinate(at, union, TeamId).clubId);
      mailFrom(at, union, TeamId, ENewsType.Union_Kick_Out);
      return { Union: unionRecord(at, union) };
    },

    [Command.ModifyUnionRole]: ({ UnionId, TeamId, Role }, at) => {
      const union = ownUnion(at, UnionId, "Arrange");
      // No position besides these two can be handed out here.
      if (Role !== EUnionPosition.Deputy && Role !== EUnionPosition.Member)
        refuse(SERVER_FAILURE, "no such position");
      subordinate(at, union, TeamId).position = Role;
      mailFrom(at, union, TeamId, ENewsType.Union_Appoint, Role);
      return { Union: unionRecord(at, union) };
    },

    [Command.SendUnionInvitation]: ({ UnionId, TeamId }, at) => {
      const union = ownUnion(at, UnionId, "Invite");
      // The check uses the invited club's moment, not the user's, so it asks whether that club
      // already has a union.
      requireNoUnion(visit(at, TeamId), EUnionError.ApplicantJoinedOther);
      invite(at, union, TeamId);
      return { UnionId };
    },

    [Command.GetUnionMessageBoard]: ({ UnionId }, at) => ({
      UnionId,
      BarrageArray: ownUnion(at, UnionId).board,
    }),

    [Command.SendUnionMessage]: ({ UnionId, Barrage }, at) => ({
      UnionId,
      Barrage: post(at, ownUnion(at, UnionId), at.club, Barrage.Content),
    }),

    [Command.ModifyUnionAnnouncement]: ({ UnionId, Announcement }, at) => {
      // Reading the board and posting to it need only membership, but the announcement needs the
      // "Post" right.
      const union = ownUnion(at, UnionId, "Post");
      union.announcement = Announcement;
      return { Union: unionRecord(at, union) };
    },
  },
};

function applications(at: ClubMoment) {
  // Applications are stored with the unions, so a club's own list is found by searching them all.
  const applied = unions(at).filter(({ applicantIds }) => applicantIds.includes(at.club.id));
  return { MyUnionApplicantArray: applied.map(({ id }) => id) };
}

function requireNoUnion(at: ClubMoment, failure: EUnionError): void {
  if (unionOf(at, at.club.id)) refuse(failure);
}

function requireFreeName(at: ClubMoment, name: string): void {
  // Exact comparison, unlike the search: names that differ only in case count as different.
  if (unions(at).some((union) => union.name === name)) refuse(NAME_TAKEN);
}

function unionWithRoom(at: ClubMoment, unionId: string): Union {
  // The order decides the error: membership elsewhere first, then a union that no longer exists,
  // then a full one.
  requireNoUnion(at, EUnionError.JoinWhileMember);
  const union = unions(at).find(({ id }) => id === unionId) ?? refuse(DISSOLVED);
  return isFull(union) ? refuse(FULL) : union;
}

function ownUnion(at: ClubMoment, unionId: string, right?: UnionRight): Union {
  const union = unionOf(at, at.club.id);
  // The client's id must match the current union, so a request from an outdated screen is refused,
  // also when the club has none.
  if (union?.id !== unionId) refuse(EUnionError.NoLongerMember);
  // The right names a column in the position's row, and only the value 1 grants it. Without a
  // right, membership is enough.
  if (right && findRow("union_position", ownPosition(at, union))?.[right] !== 1) refuse(NO_RIGHT);
  return union;
}

function ownPosition({ club }: ClubMoment, union: Union): EUnionPosition {
  return memberOf(union, club.id)?.position ?? refuse(EUnionError.NoLongerMember);
}

function subordinate(at: ClubMoment, union: Union, clubId: string): Member {
  const member = memberOf(union, clubId);
  // A larger number is a lower rank: someone at position 2 may act on 3, but not on 1 or another
  // 2. Equality fails, so nobody can act on himself.
  return member && member.position > ownPosition(at, union) ? member : refuse(NO_RIGHT);
}
