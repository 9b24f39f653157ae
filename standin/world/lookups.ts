// Looks up what a request names by id. Refuses the request if there is no such thing.
import { refuse, SERVER_FAILURE } from "../feature";
import { findMatch } from "./battles";
import { type ClubMoment, findClub, type Moment } from "./state";
import type { Club, Match, Player } from "./types";

export const NOT_OWN_PLAYER = 6901;

export function ownPlayer(club: Club, id: string): Player {
  return club.players.find((player) => player.id === id) ?? refuse(NOT_OWN_PLAYER);
}

export function knownMatch(at: Moment, id: string): Match {
  return findMatch(at, id) ?? refuse(SERVER_FAILURE, "no such match");
}

/** The same moment, as another club sees it. */
export function visit(at: ClubMoment, clubId: string): ClubMoment {
  return { ...at, club: findClub(at.world, clubId) ?? refuse(SERVER_FAILURE, "no such club") };
}
