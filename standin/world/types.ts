import type { Mail, ProtoRoster } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import type { EMatchType } from "../../src/qz/QGameEnum";
import type { MatchResult, MatchSetup } from "../match/types";
import type { FullScenario } from "../scenario";

/** All that the stand-in knows, as plain data that survives JSON. Times are epoch seconds. */
export interface World {
  seed: number;
  scenario: FullScenario;
  /** Everything that was due up to this time has happened. */
  time: number;
  daysBegun: number;
  /** How far the world's clock runs ahead of the machine's, after it was moved to a later day. */
  lead: number;
  lastId: number;
  season: Season;
  pastSeason: Season;
  /** The league's clubs and a few from outside it. */
  clubs: Club[];
  /** The matches of both seasons, in the order of their tip-offs. */
  matches: Match[];
  /** The platform's user ids, each with the session that it was last given. */
  platformSessions: Record<string, string>;
  /** The club of each user that has entered the game. */
  clubIdByUser: Record<string, string>;
  /** What features keep for themselves: see `worldState`. */
  state: Record<string, unknown>;
}

export interface Season {
  id: string;
  index: number;
  start: number;
  end: number;
}

export interface Club {
  id: string;
  name: string;
  logo: number;
  jersey: number;
  court: number;
  arenaName: string;
  country: number;
  leagueLevel: number;
  isGoldLeague?: boolean;
  /** Whether the club counts as run by the computer, and so has no rank, history or friends. */
  isComputerRun?: boolean;
  inLeague: boolean;
  /** An established club has a history, every feature unlocked and its introduction behind it. */
  established: boolean;
  createdAt: number;
  /** Changes only through `bookGold`. */
  gold: number;
  diamonds: number;
  skillMoney: number;
  /** The end of the supporter membership. */
  supporterUntil: number;
  /** In percent. Matches at high intensity use it up. */
  morale: number;
  players: Player[];
  /** Player ids from point guard to centre, "0" for an empty place. */
  starters: string[];
  bench: string[];
  mails: StoredMail[];
  /** The ids of mails that the next reply delivers as new. */
  newMailIds: string[];
  /** Empty until a user enters the game with the club. */
  session: string;
  /** What features keep for themselves: see `clubState`. */
  state: Record<string, unknown>;
}

export interface Lineup extends Pick<Club, "starters" | "bench"> {
  reserves: string[];
  /**
   * The rest of a roster, kept for the client. Only its attack, defence, intensity and minutes
   * affect a match.
   */
  tactics: MessageInit<ProtoRoster>;
}

export type MailFields = MessageInit<Mail>;
export type StoredMail = { -readonly [Field in keyof MailFields]: MailFields[Field] } & {
  Id: string;
};

export interface Player {
  id: string;
  name: string;
  /** 0 is point guard and 4 centre. */
  position: number;
  number: number;
  age: number;
  country: number;
  /** In centimetres. */
  height: number;
  /** In hundredths. */
  bmi: number;
  face: number[];
  /** In hundredths, indexed by `EPlayerAttr`. */
  attributes: number[];
  salary: number;
  /** Form from 1 to 5, where 3 is the usual. */
  form: number;
  joinedAt: number;
  injury?: { id: number; until: number };
  /** Whether he is on the transfer market. Meanwhile he neither plays nor trains. */
  isListed?: boolean;
  /** Only for one who came as a rookie: his place in the draft, or 0 if he is from a camp. */
  draftPick?: number;
}

export interface Match {
  id: string;
  seasonId: string;
  type: EMatchType;
  round: number;
  start: number;
  homeId: string;
  awayId: string;
  /**
   * By club id: lineups that were set for this match alone, or that were current when it was
   * locked.
   */
  lineups?: Record<string, Lineup>;
  /** Decided at the tip-off, and made known at `end`. */
  played?: { setup: MatchSetup; result: MatchResult; end: number };
  /** Whether the features have heard of its end. */
  isAnnounced?: boolean;
}
