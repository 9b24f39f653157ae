import type { CommandId, RequestOf, ResponseOf } from "../src/proto/commands";
import type { C2SUserLogin, S2CUserLoginResp } from "../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../src/proto/schema";
import type { PlayedMatch } from "./world/matches";
import type { ClubMoment, Moment } from "./world/state";

export interface HttpRequest {
  method: string;
  /** Absolute, or from the first slash on. */
  url: string;
  headers: Record<string, string>;
  body: Uint8Array;
}

export interface HttpReply {
  status: number;
  headers?: Record<string, string>;
  body: Uint8Array | string;
  /** How long the reply is on its way. */
  delayMs?: number;
}

/** Something that is going to happen by itself. */
export interface Due {
  time: number;
  /** Runs with the clock at `time`, and must leave the thing no longer due. */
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
  /** Answers requests beside the game protocol; undefined leaves the path to the other features. */
  serve?(path: string, request: HttpRequest, at: Moment): HttpReply | undefined;

  /** Fills a new world as its season opens. The days up to the scenario's then play out. */
  seedSeason?(at: Moment): void;
  /** Adds to a new world what is going on at the moment at which the scenario begins. */
  seedToday?(at: Moment): void;
  /** Fits out a club that a user has just taken over or founded. */
  seedClub?(at: ClubMoment): void;

  /** All that is pending, in any order. It is asked again after each thing that happens. */
  due?(at: Moment): Due[];
  /** At the final whistle of each scheduled match of the running season. */
  onMatchEnd?(at: Moment, match: PlayedMatch): void;
  /** As each day of the season begins. They count from 1, and run on past its end. */
  onNewDay?(at: Moment, day: number): void;
}

/** The game server's own failure, which is also the answer to what it does not understand. */
export const SERVER_FAILURE = -1;

export class Refusal extends Error {
  constructor(
    readonly code: number,
    reason = "",
    /** What a JSON service tells all the same. */
    readonly data?: object,
  ) {
    super(reason);
  }
}

/** Ends a handler with a failure code. */
export function refuse(code: number, reason?: string, data?: object): never {
  throw new Refusal(code, reason, data);
}
