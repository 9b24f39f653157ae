import type { CommandId, RequestOf, ResponseOf } from "../src/proto/commands";
import type { C2SUserLogin, S2CUserLoginResp } from "../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../src/proto/schema";
import type { PlayedMatch } from "./world/matches";
import type { ClubMoment, Moment } from "./world/state";

export interface HttpRequest {
  method: string;
  /** An absolute URL, or one that begins at the path. */
  url: string;
  headers: Record<string, string>;
  body: Uint8Array;
}

export interface HttpReply {
  status: number;
  headers?: Record<string, string>;
  body: Uint8Array | string;
  /** How long the reply takes to arrive. */
  delayMs?: number;
}

/** Something that is going to happen by itself. */
export interface Due {
  time: number;
  /** Runs with the clock at `time`. Afterwards, `due` must no longer return this event. */
  happen(at: Moment): void;
}

/** What the stand-in does for one feature of the client. */
export interface Feature {
  /** A handler changes the world as its reply says, or calls `refuse` before changing anything. */
  commands?: {
    [C in CommandId]?: (request: RequestOf<C>, at: ClubMoment) => MessageInit<ResponseOf<C>>;
  };
  /** The feature's fields of the login response. */
  login?(at: ClubMoment, request: C2SUserLogin): MessageInit<S2CUserLoginResp>;
  /**
   * Answers requests outside the game protocol. If it returns undefined, the other features are
   * asked.
   */
  serve?(path: string, request: HttpRequest, at: Moment): HttpReply | undefined;

  /**
   * Fills a new world at the start of its season. The days until the scenario begins are then
   * played.
   */
  seedSeason?(at: Moment): void;
  /** Adds what is already under way when the scenario begins. */
  seedToday?(at: Moment): void;
  /** Prepares a club that a user has just taken over or founded. */
  seedClub?(at: ClubMoment): void;

  /** Returns everything pending, in any order. Called again after each event. */
  due?(at: Moment): Due[];
  /** Runs at the end of each scheduled match of the running season. */
  onMatchEnd?(at: Moment, match: PlayedMatch): void;
  /** Runs as each day begins. Days count from 1, and go on after the season's end. */
  onNewDay?(at: Moment, day: number): void;
}

/** The code for internal errors and for invalid requests. */
export const SERVER_FAILURE = -1;

export class Refusal extends Error {
  constructor(
    readonly code: number,
    reason = "",
    /** Data that a JSON service returns in spite of the refusal. */
    readonly data?: object,
  ) {
    super(reason);
  }
}

/** Ends a handler with a failure code. */
export function refuse(code: number, reason?: string, data?: object): never {
  throw new Refusal(code, reason, data);
}
