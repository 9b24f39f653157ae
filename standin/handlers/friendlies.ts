/*
 * Arranges friendlies between clubs for the current window of the season's schedule. Invitations
 * of all clubs wait in one shared list until they are accepted, declined, replaced or overtaken by
 * another friendly of either club. A club without a user answers by its temper: at once, by a
 * timed event, or not at all. Whichever way an invitation is accepted, it ends in `arrange`, which
 * clears the list for both clubs and schedules the match.
 */
import { MINUTE } from "../../content/facts/season";
import { allRows, parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { FriendlyTeam } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { NO_FRIENDLY_NOW } from "../../src/qz/data/friends/MgrFriendMatch";
import { EMatchType, ENewsType } from "../../src/qz/QGameEnum";
import { type Feature, refuse } from "../feature";
import { matchInfos } from "../messages/matches";
import { visit } from "../world/lookups";
import { mailOf, sendMail } from "../world/mail";
import { matchesOf, scheduleMatch, sideOf } from "../world/matches";
import {
  type ClubMoment,
  clubOf,
  clubState,
  isOwned,
  type Moment,
  ownedClubs,
  worldState,
} from "../world/state";
import type { Club, Match } from "../world/types";
import { contactBook } from "./friends";

const OPPONENT_IS_BUSY = 3702;
const CANDIDATES = 12;
const INVITERS = 2;
const THINKING_TIME = 10 * MINUTE;
const APPEARANCE_FEE = 20_000;

/** How a club without a user responds to an invitation. */
export enum Temper {
  /**
   * `temperOf` uses a remainder of 0 to 2 as this type, so the values must stay 0, 1 and 2.
   */
  AcceptsAtOnce,
  AcceptsLater,
  NeverAnswers,
}

interface Invitation {
  fromId: string;
  toId: string;
  hostId: string;
  sentAt: number;
  /** The tip-off of the proposed match. */
  tipOff: number;
  /**
   * Set for clubs that accept later. Without it the invitation has no event and waits for an
   * answer.
   */
  acceptAt?: number;
}

const pending = worldState("friendlies", () => ({ invitations: [] as Invitation[] }));
/**
 * The tip-off for which the club was last invited; 0 means none so far.
 */
const lastWindow = clubState("friendlies", () => ({ tipOff: 0 }));

export const friendlies: Feature = {
  // Accepting removes the invitation from the list, so its event doesn't come up again.
  due: (at) =>
    pending(at).invitations.flatMap((invitation) =>
      invitation.acceptAt === undefined
        ? []
        : { time: invitation.acceptAt, happen: (then: Moment) => void accept(then, invitation) },
    ),

  onMatchEnd(at, match) {
    if (match.type !== EMatchType.FRIEND) return;
    for (const clubAt of ownedClubs(at).filter(
      ({ club }) => sideOf(match, club.id) !== undefined,
    )) {
      // The fee is named in the mail; no gold is booked here.
      const fee = mailOf(ENewsType.FriendlyMatch_AppearanceAward, { numbers: [APPEARANCE_FEE] });
      sendMail(clubAt, { ...fee, IsCanExecute: 1 });
    }
  },

  commands: {
    [Command.OpenFriendlyMatch]: (_, at) => {
      const tipOff = openTipOff(at);
      const free = at.world.clubs.filter((club) => club !== at.club && isFree(at, club.id, tipOff));
      // Must come before the list is read below, so that new invitations show in this same reply.
      // Inviters come from the end of the free clubs and strangers from the front, which keeps
      // them apart while enough clubs are free.
      beInvited(at, free.filter(({ id }) => !isOwned(at.world, id)).slice(-INVITERS), tipOff);
      const current = pending(at).invitations.filter((it) => it.tipOff === tipOff);
      const sentTo = ({ id }: Club) =>
        current.find((it) => it.fromId === at.club.id && it.toId === id);
      const isFriend = ({ id }: Club) => contactBook(at).friendIds.includes(id);
      // Friends are listed even when they are busy at the tip-off, strangers only when free.
      const strangers = free.filter((club) => !isFriend(club)).slice(0, CANDIDATES);
      return {
        FriendlyTeamArray: [...at.world.clubs.filter(isFriend), ...strangers].map((club) =>
          friendlyTeam(club, sentTo(club)),
        ),
        FMInvitationArray: current
          .filter(({ toId }) => toId === at.club.id)
          .map((it) => ({
            FriendlyTeam: friendlyTeam(clubOf(at.world, it.fromId), it),
            TimeStamp: it.sentAt,
            IsHome: Number(it.hostId === at.club.id),
          })),
      };
    },

    [Command.SendFMInvitation]: ({ TeamId, IsHome }, at) => {
      const { club: other } = visit(at, TeamId);
      const tipOff = openTipOff(at);
      if (other === at.club || !isFree(at, TeamId, tipOff)) refuse(OPPONENT_IS_BUSY);
      const hostId = IsHome ? at.club.id : TeamId;
      const invitation: Invitation = {
        fromId: at.club.id,
        toId: TeamId,
        hostId,
        sentAt: at.now,
        tipOff,
      };
      const temper = temperOf(at, other);
      // The match goes out with the reply, so the invitation never enters the list.
      if (temper === Temper.AcceptsAtOnce) {
        return { TeamId, IsAccept: 1, MatchInfo: matchInfos(at, [arrange(at, invitation)])[0] };
      }
      if (temper === Temper.AcceptsLater) invitation.acceptAt = at.now + THINKING_TIME;
      // Inviting the same club again replaces the earlier invitation, and its thinking time starts
      // anew.
      withdraw(at, (it) => it.fromId === at.club.id && it.toId === TeamId);
      pending(at).invitations.push(invitation);
      return { TeamId, FriendlyTeam: friendlyTeam(other, invitation) };
    },

    [Command.HandleFMInvitation]: ({ TeamId, IsAccept }, at) => {
      const tipOff = openTipOff(at);
      // The tip-off is part of the test, so an invitation left from a past window can't be
      // accepted.
      const isMeant = (it: Invitation) =>
        it.fromId === TeamId && it.toId === at.club.id && it.tipOff === tipOff;
      const invitation = pending(at).invitations.find(isMeant);
      if (IsAccept && invitation)
        return { TeamId, IsAccept, MatchInfo: matchInfos(at, [accept(at, invitation)])[0] };
      // Also reached when the user accepts but the invitation is gone; then nothing is removed and
      // the reply has no match.
      withdraw(at, isMeant);
      return { TeamId };
    },
  },
};

/** How a club reacts to an invitation. A user's club waits for the user. */
export function temperOf({ world }: Moment, club: Club): Temper {
  // The place in the world's list decides: index 3 accepts at once, 4 accepts later, 8 never
  // answers.
  return isOwned(world, club.id) ? Temper.NeverAnswers : world.clubs.indexOf(club) % 3;
}

/** The tip-off of the friendly that the club may arrange now. */
function openTipOff(at: ClubMoment): number {
  const { start } = at.world.season;
  const notice = parameterValue(ZParameterIndex.TLP_FRIEND_MATCH_ALLOW_INVITE_TIME);
  // With a scrimmage from 1000 to 5000 and a notice of 600, invitations are open from 1000 to
  // 4400, both included, for a tip-off at 5000.
  const window = allRows.league_schedule_g2.find(
    (row) => start + row.scrimmage_start <= at.now && at.now <= start + row.scrimmage_end - notice,
  );
  const tipOff = start + (window ?? refuse(NO_FRIENDLY_NOW)).scrimmage_end;
  return isFree(at, at.club.id, tipOff) ? tipOff : refuse(NO_FRIENDLY_NOW);
}

function isFree({ world }: Moment, clubId: string, tipOff: number): boolean {
  // Matches clash only if they start at the very same time; their lengths don't count.
  return matchesOf(world, clubId).every(({ start }) => start !== tipOff);
}

/** Has other clubs invite this one, but only once for each friendly that can be arranged. */
function beInvited(at: ClubMoment, inviters: Club[], tipOff: number): void {
  if (lastWindow(at).tipOff === tipOff) return;
  lastWindow(at).tipOff = tipOff;
  for (const [index, { id }] of inviters.entries()) {
    // The first inviter comes as a guest, the second plays at home.
    const hostId = index === 0 ? at.club.id : id;
    pending(at).invitations.push({ fromId: id, toId: at.club.id, hostId, sentAt: at.now, tipOff });
  }
}

function withdraw(at: Moment, isGone: (invitation: Invitation) => boolean): void {
  pending(at).invitations = pending(at).invitations.filter((it) => !isGone(it));
}

/** All other invitations from or to the two clubs lapse. */
function arrange(at: Moment, { fromId, toId, hostId, tipOff }: Invitation): Match {
  const pair = [fromId, toId];
  // This takes out the accepted invitation itself too, and ignores the tip-off.
  withdraw(at, (it) => pair.includes(it.fromId) || pair.includes(it.toId));
  const awayId = hostId === fromId ? toId : fromId;
  return scheduleMatch(at.world, {
    type: EMatchType.FRIEND,
    round: 1,
    start: tipOff,
    homeId: hostId,
    awayId,
  });
}

/** Accepts an invitation, and tells the inviting club by mail. */
function accept(at: Moment, invitation: Invitation): Match {
  const { id, name } = clubOf(at.world, invitation.toId);
  if (isOwned(at.world, invitation.fromId)) {
    const news = mailOf(ENewsType.FriendlyMatch_AcceptInvitation, { ids: [id], texts: [name] });
    sendMail({ ...at, club: clubOf(at.world, invitation.fromId) }, news);
  }
  return arrange(at, invitation);
}

function friendlyTeam(club: Club, invitation?: Invitation): MessageInit<FriendlyTeam> {
  return {
    TeamId: club.id,
    TeamName: club.name,
    Icon: club.logo,
    Country: club.country,
    LeagueLevel: club.leagueLevel,
    IsSended: Number(invitation !== undefined),
    TimeStamp: invitation?.sentAt,
  };
}
