// How clubs without a user react to what happens in unions, always a little later.

import { HOUR, MINUTE } from "../../content/facts/season";
import { EUnionPosition } from "../../src/qz/data/unions/UnionMember";
import { ENewsType, EUnionLimitType } from "../../src/qz/QGameEnum";
import type { Due } from "../feature";
import { clubOf, isOwned, type Moment, worldState } from "../world/state";
import {
  admit,
  dismiss,
  forget,
  isFull,
  leaderOf,
  mailFrom,
  memberOf,
  type Union,
  unionOf,
  unions,
} from "../world/unions";
import { STRICT_UNION } from "./seed";

type Act = (at: Moment, union: Union, clubId: string) => void;

/** The reactions. Each one checks that its cause still holds. */
const DEEDS = {
  /** A club applies to the union that `clubId` has founded. */
  apply: { delay: 10, act: apply },
  answerApplication: { delay: 2 * MINUTE, act: answerApplication },
  acceptInvitation: { delay: MINUTE, act: acceptInvitation },
  judgeNewcomer: { delay: HOUR, act: judgeNewcomer },
} satisfies Record<string, { delay: number; act: Act }>;

/**
 * Holds a deed's name and ids instead of a function and objects, so a plan is plain data and its
 * union is looked up afresh when it falls due.
 */
interface Plan {
  deed: keyof typeof DEEDS;
  time: number;
  unionId: string;
  clubId: string;
}

const plans = worldState<Plan[]>("unionPlans", () => []);

export function plan(at: Moment, deed: Plan["deed"], union: Union, clubId: string): void {
  plans(at).push({ deed, time: at.now + DEEDS[deed].delay, unionId: union.id, clubId });
}

/**
 * Returns every plan, including those that lie in the future; `time` tells the caller when each is
 * due.
 */
export function dueDeeds(at: Moment): Due[] {
  return plans(at).map((planned) => ({
    time: planned.time,
    happen(then) {
      // Removes the plan before acting, so it is gone even if the union no longer exists, and the
      // deed can add plans of its own. The search goes by identity, so the plan must still be in
      // the list.
      plans(then).splice(plans(then).indexOf(planned), 1);
      const union = unions(then).find(({ id }) => id === planned.unionId);
      if (union) DEEDS[planned.deed].act(then, union, planned.clubId);
    },
  }));
}

/** Admits a club. Some time later, the leader judges it. */
export function welcome(at: Moment, union: Union, clubId: string): void {
  admit(at, union, clubId);
  plan(at, "judgeNewcomer", union, clubId);
}

/**
 * A plan to accept is made for a user's club too, but `acceptInvitation` does nothing there, which
 * leaves the answer to the user.
 */
export function invite(at: Moment, union: Union, clubId: string): void {
  forget(union, clubId);
  union.invitedIds.push(clubId);
  mailFrom(at, union, clubId, ENewsType.Union_Invite);
  plan(at, "acceptInvitation", union, clubId);
}

/**
 * Where a user leads, applications and newcomers are left to him.
 */
function isLedByUser(at: Moment, union: Union): boolean {
  return isOwned(at.world, leaderOf(at, union).id);
}

function apply(at: Moment, union: Union): void {
  // Looks from the end of the list for a club without a user or a union that hasn't applied here
  // yet. Only this one is considered: if it doesn't qualify, nobody applies.
  const club = at.world.clubs.findLast(
    ({ id }) => !isOwned(at.world, id) && !unionOf(at, id) && !union.applicantIds.includes(id),
  );
  if (!club || isFull(union) || !isQualified(at, union, club.id)) return;
  if (union.rule === EUnionLimitType.None) admit(at, union, club.id);
  else union.applicantIds.push(club.id);
}

/**
 * Only the league level rule can turn a club down here: level 3 lets in clubs of levels 3 and 5,
 * but not 2. Callers have to deal with `OnlyInvite` themselves.
 */
export function isQualified({ world }: Moment, { rule, level }: Union, clubId: string): boolean {
  return rule !== EUnionLimitType.LeagueLevel || clubOf(world, clubId).leagueLevel >= level;
}

function answerApplication(at: Moment, union: Union, clubId: string): void {
  // Checked when the answer is due, as the union may have filled up or the application lapsed
  // since it was planned.
  if (isLedByUser(at, union) || isFull(union) || !union.applicantIds.includes(clubId)) return;
  // Such a union answers an application with an invitation, so the club isn't a member until it
  // accepts.
  if (union.rule === EUnionLimitType.OnlyInvite) {
    invite(at, union, clubId);
    return;
  }
  welcome(at, union, clubId);
  mailFrom(at, union, clubId, ENewsType.Union_Join);
}

function acceptInvitation(at: Moment, union: Union, clubId: string): void {
  if (isOwned(at.world, clubId) || isFull(union) || !union.invitedIds.includes(clubId)) return;
  // Calls `admit` and not `welcome`, so a club that was invited is not judged later.
  admit(at, union, clubId);
}

/** Makes a club that has written on the board a deputy. The strict union dismisses any other. */
function judgeNewcomer(at: Moment, union: Union, clubId: string): void {
  // The newcomer may have left in the meantime, and then there is nothing to judge.
  const member = memberOf(union, clubId);
  if (!member || isLedByUser(at, union)) return;
  if (union.board.some(({ Sender }) => Sender?.TeamId === clubId)) {
    // Set before the mail, which reports the new position.
    member.position = EUnionPosition.Deputy;
    mailFrom(at, union, clubId, ENewsType.Union_Appoint, member.position);
  } else if (union.name === STRICT_UNION) {
    dismiss(at, union, clubId);
    mailFrom(at, union, clubId, ENewsType.Union_Kick_Out);
  }
}
