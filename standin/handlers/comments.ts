import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { contact } from "../messages/clubs";
import { randomFor } from "../random";
import { knownMatch } from "../world/lookups";
import { type ClubMoment, type Moment, newId, worldState } from "../world/state";
import type { Club } from "../world/types";

interface Comment {
  Id: string;
  SendTime: string;
  Sender: { TeamId: string; Name: string; Country: number; Icon: number };
  Content: string;
}

interface Stands {
  comments: Comment[];
  /** The other viewers have spoken up to this time. */
  heardUntil: number;
  reportedIds: string[];
}

const SECONDS_BETWEEN_COMMENTS = 4;
/** What was said while nobody watched is made up for this long at most. */
const BACKLOG_SECONDS = 12;
const MATCHES_KEPT = 10;
const REPORT_PAUSE_SECONDS = 60;

const CHEERS = [
  "What a pass!",
  "Defence! Defence!",
  "That was never a foul",
  "He can't miss tonight",
  "Box out, somebody!",
  "Call a time-out, coach",
  "Best game of the round",
  "Nothing but net",
  "We play the winner next week",
  "Give it to the big man",
  "This one goes to the wire",
];

const standsByMatch = worldState<Record<string, Stands>>("comments", () => ({}));

/** The viewers of a match and what they have said. */
export function standsOf(at: Moment, matchId: string): Stands {
  knownMatch(at, matchId);
  const all = standsByMatch(at);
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
  const others = at.world.clubs.filter((club) => club !== at.club);
  stands.heardUntil = Math.max(stands.heardUntil, at.now - BACKLOG_SECONDS);
  while (stands.heardUntil + SECONDS_BETWEEN_COMMENTS <= at.now) {
    stands.heardUntil += SECONDS_BETWEEN_COMMENTS;
    const random = randomFor(at.world.seed, `${matchId} at ${stands.heardUntil}`);
    comment({ ...at, now: stands.heardUntil }, matchId, random.pick(others), random.pick(CHEERS));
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
