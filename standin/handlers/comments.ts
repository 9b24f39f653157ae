/*
 * Stores what viewers say about a match, in one record per match that the whole world shares.
 * Sending appends the user's comment; fetching first fills the time since the last fetch with
 * made-up comments by clubs without a user, then returns the whole list. Both go through the same
 * append step, so real and made-up comments have one shape. The list grows until its match is
 * dropped to make room for another.
 */
import type { Translations } from "../../content/define";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { inLanguageOf } from "../language";
import { contact } from "../messages/clubs";
import { randomFor } from "../random";
import { knownMatch } from "../world/lookups";
import { type ClubMoment, isOwned, type Moment, newId, worldState } from "../world/state";
import type { Club } from "../world/types";

interface Comment {
  Id: string;
  SendTime: string;
  Sender: { TeamId: string; Name: string; Country: number; Icon: number };
  Content: string;
}

interface Stands {
  comments: Comment[];
  /** The time up to which the other viewers' comments have been made up. */
  heardUntil: number;
  reportedIds: string[];
}

const SECONDS_BETWEEN_COMMENTS = 4;
/** At most this many past seconds get made-up comments when a user begins to watch. */
const BACKLOG_SECONDS = 12;
/** A made-up comment must differ from this many comments before it. */
const FRESH_FOR = 5;
const MATCHES_KEPT = 10;
const REPORT_PAUSE_SECONDS = 60;

const CHEERS: Translations[] = [
  ["What a pass!", "这球传得漂亮！"],
  ["Defense! Defense!", "防守！防守！"],
  ["How is that a foul?", "这也算犯规？"],
  ["He can't miss tonight", "今晚怎么投怎么有"],
  ["Box out, somebody!", "卡位啊！"],
  ["Call a timeout, coach", "教练快叫暂停"],
  ["Best game of the round", "本轮最好看的一场"],
  ["Nothing but net", "空心入网"],
  ["We play the winner next week", "下周就打这场的胜者"],
  ["Give it to the big man", "把球给内线"],
  ["This one goes to the wire", "这场要打到最后一秒"],
];

const standsByMatch = worldState<Record<string, Stands>>("comments", () => ({}));

/** The viewers of a match and what they have said. */
export function standsOf(at: Moment, matchId: string): Stands {
  knownMatch(at, matchId);
  const all = standsByMatch(at);
  // Runs before a new match gets its record. The slice leaves out the last nine keys, so the new
  // one makes ten: with ten held, slice(0, -9) yields one key to delete, with nine or fewer none.
  if (!all[matchId]) for (const old of Object.keys(all).slice(0, 1 - MATCHES_KEPT)) delete all[old];
  all[matchId] ??= { comments: [], heardUntil: 0, reportedIds: [] };
  return all[matchId];
}

export function comment(at: Moment, matchId: string, club: Club, Content: string): Comment {
  const said = { Id: newId(at.world), SendTime: String(at.now), Sender: contact(club), Content };
  standsOf(at, matchId).comments.push(said);
  return said;
}

function letOthersSpeak(at: ClubMoment, matchId: string): void {
  const stands = standsOf(at, matchId);
  const others = at.world.clubs.filter(({ id }) => !isOwned(at.world, id));
  // Skips what lies too far back, on the first visit or after a long absence. At 1000 with nothing
  // heard yet, this gives 988, and the loop then fills 992, 996 and 1000. Another fetch at 1002
  // adds nothing, as 1004 is still to come.
  stands.heardUntil = Math.max(stands.heardUntil, at.now - BACKLOG_SECONDS);
  const lastSaid = stands.comments.findLast(({ Sender }) => Sender.TeamId === at.club.id);
  while (stands.heardUntil + SECONDS_BETWEEN_COMMENTS <= at.now) {
    stands.heardUntil += SECONDS_BETWEEN_COMMENTS;
    // The generator depends on the match and the slot, not on the moment of the fetch.
    const random = randomFor(at.world.seed, `${matchId} at ${stands.heardUntil}`);
    const recent = stands.comments.slice(-FRESH_FOR).map(({ Content }) => Content);
    const cheers = CHEERS.map((cheer) => inLanguageOf(lastSaid?.Content ?? at.club.name, cheer));
    // At most five of the eleven cheers are ruled out, so at least six are left to pick from.
    const cheer = random.pick(cheers.filter((it) => !recent.includes(it)));
    comment({ ...at, now: stands.heardUntil }, matchId, random.pick(others), cheer);
  }
}

export const comments: Feature = {
  commands: {
    [Command.SendBarrage]: ({ MatchId, Barrage }, at) => ({
      Barrage: comment(at, MatchId, at.club, Barrage.Content),
    }),
    [Command.GetAllBarrage]: ({ MatchId }, at) => {
      letOthersSpeak(at, MatchId);
      return { MatchId, BarrageArray: standsOf(at, MatchId).comments };
    },
    [Command.ReportBarrage]: ({ MatchId, Barrage }, at) => {
      const { comments, reportedIds } = standsOf(at, MatchId);
      if (!comments.some(({ Id }) => Id === Barrage.Id)) refuse(SERVER_FAILURE, "no such comment");
      reportedIds.push(Barrage.Id);
      return { NextTime: String(at.now + REPORT_PAUSE_SECONDS) };
    },
  },
};
