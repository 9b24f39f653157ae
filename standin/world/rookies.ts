/*
 * Keeps a list for each club of players who await a decision, apart from its squad.
 * `awaitSignature` adds one with a deadline, and `stopWaiting` removes him.
 */
import { DAY, SIGNING_DAYS } from "../../content/facts/season";
import { type ClubMoment, clubState } from "./state";
import type { Player } from "./types";

/** Somebody whom the club may sign, sell or release until his time is up. */
export interface Unsigned {
  player: Player;
  until: number;
}

export const unsigned = clubState("unsigned", (): Unsigned[] => []);

export function awaitSignature(at: ClubMoment, player: Player): Unsigned {
  const rookie = { player, until: at.now + SIGNING_DAYS * DAY };
  player.joinedAt = at.now;
  player.draftPick ??= 0;
  unsigned(at).push(rookie);
  return rookie;
}

export function stopWaiting(at: ClubMoment, id: string): void {
  const place = unsigned(at).findIndex(({ player }) => player.id === id);
  // `leave` calls this for everybody who goes, so an id that isn't listed is normal. Without the
  // check, `splice(-1, 1)` would drop the last rookie.
  if (place >= 0) unsigned(at).splice(place, 1);
}
