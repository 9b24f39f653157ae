/*
 * Keeps the unions of a world in one shared list and changes them in place: founding, admission,
 * departure, messages on the board, and mails in the leader's name. Founding goes through `admit`,
 * so a founder is tagged and entered like any later member. `admit` and `dismiss` leave the
 * members sorted by position, and `leaderOf` relies on this when it takes the first one. Once
 * founded, a union in the list has at least one member, for the last departure also deletes the
 * union.
 */
import { parameterValue } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import type { Barrage } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { nameWithoutTag, nameWithTag } from "../../src/qz/data/unions/nameTag";
import { EUnionPosition } from "../../src/qz/data/unions/UnionMember";
import { ENewsType, type EUnionLimitType } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { contact } from "../messages/clubs";
import { strengthOf } from "./identity";
import { mailOf, sendMail } from "./mail";
import { clubOf, isOwned, type Moment, newId, worldState } from "./state";
import type { Club } from "./types";

export interface Member {
  clubId: string;
  position: EUnionPosition;
  joinedAt: number;
}

export interface Union {
  id: string;
  name: string;
  shortName: string;
  logo: number;
  rule: EUnionLimitType;
  /** The league level that the rule may ask for. */
  level: number;
  createdAt: number;
  /**
   * Stays the same when another member becomes the leader.
   */
  founderId: string;
  announcement: string;
  /** The leader first. */
  members: Member[];
  applicantIds: string[];
  invitedIds: string[];
  board: MessageInit<Barrage>[];
}

export type Charter = Pick<Union, "name" | "shortName" | "logo" | "rule" | "level">;

export const unions = worldState<Union[]>("unions", () => []);

export function unionOf(at: Moment, clubId: string): Union | undefined {
  return unions(at).find((union) => memberOf(union, clubId));
}

export function memberOf(union: Union, clubId: string): Member | undefined {
  return union.members.find((member) => member.clubId === clubId);
}

export function leaderOf({ world }: Moment, union: Union): Club {
  return clubOf(world, union.members[0].clubId);
}

export function isFull(union: Union): boolean {
  return union.members.length >= parameterValue(EParameter.UnionMaxMembers);
}

/** In hundredths. */
export function meanStrength({ world }: Moment, { members }: Union): number {
  // Divides by the number of members, so the union must have one. Strengths of 7012 and 7015 give
  // 14027 / 2 = 7013.5, and so 7013.
  const sum = sumOf(members, ({ clubId }) => strengthOf(clubOf(world, clubId)));
  return Math.floor(sum / members.length);
}

export function foundUnion(at: Moment, founder: Club, charter: Charter): Union {
  const union: Union = {
    ...charter,
    id: newId(at.world),
    createdAt: at.now,
    founderId: founder.id,
    announcement: "",
    members: [],
    applicantIds: [],
    invitedIds: [],
    board: [],
  };
  unions(at).push(union);
  admit(at, union, founder.id, EUnionPosition.Leader);
  return union;
}

/**
 * Adds a club to a union. The club's name gets the union's tag. Its applications and invitations
 * lapse.
 */
export function admit(
  at: Moment,
  union: Union,
  clubId: string,
  position = EUnionPosition.Member,
): void {
  // A club may be waiting at several unions, so all of them drop it and not just the one that it
  // joins. Whether there is room is for the caller to check.
  for (const any of unions(at)) forget(any, clubId);
  const club = clubOf(at.world, clubId);
  club.name = nameWithTag(club.name, union.shortName);
  union.members.push({ clubId, position, joinedAt: at.now });
  // The sort is stable, so the newcomer ends up behind those of equal position.
  union.members.sort((a, b) => a.position - b.position);
}

/**
 * Replaces both arrays rather than editing them, so an array that was read earlier still has the
 * id.
 */
export function forget(union: Union, clubId: string): void {
  union.applicantIds = union.applicantIds.filter((id) => id !== clubId);
  union.invitedIds = union.invitedIds.filter((id) => id !== clubId);
}

/**
 * Removes a club from a union. The highest remaining member succeeds a leader, and gets the mail of
 * an appointment. A union without members is deleted.
 */
export function dismiss(at: Moment, union: Union, clubId: string): void {
  const club = clubOf(at.world, clubId);
  club.name = nameWithoutTag(club.name, union.shortName);
  union.members = union.members
    .filter((it) => it.clubId !== clubId)
    .sort((a, b) => a.position - b.position);
  // After the departure of anyone but the leader, the first is still the leader, and neither
  // branch applies.
  const [highest] = union.members;
  if (!highest) {
    unions(at).splice(unions(at).indexOf(union), 1);
  } else if (highest.position !== EUnionPosition.Leader) {
    // Set before the mail, whose number is the new position. The mail also names the successor as
    // leader, since he is already first in the list.
    highest.position = EUnionPosition.Leader;
    mailFrom(at, union, highest.clubId, ENewsType.Union_Appoint, highest.position);
  }
}

/**
 * The board's entry also holds the sender, while the caller gets the message without one.
 */
export function post(at: Moment, union: Union, club: Club, Content: string): MessageInit<Barrage> {
  const message = { Id: newId(at.world), Content, SendTime: String(at.now) };
  union.board.push({ ...message, Sender: contact(club) });
  return message;
}

/** `number` is the position for an appointment, and otherwise the union's strength. */
export function mailFrom(
  at: Moment,
  union: Union,
  clubId: string,
  kind: ENewsType,
  number = meanStrength(at, union),
): void {
  if (!isOwned(at.world, clubId)) return;
  const leader = leaderOf(at, union);
  const fields = {
    texts: [union.name, leader.name],
    ids: [union.id, leader.id],
    numbers: [number],
  };
  sendMail({ ...at, club: clubOf(at.world, clubId) }, mailOf(kind, fields));
}
