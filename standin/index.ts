import { type Fault, Faults } from "./Faults";
import { FeatureSet } from "./FeatureSet";
import type { Feature, HttpReply, HttpRequest } from "./feature";
import * as everyFeature from "./features";
import { type Frame, readFrame } from "./frames";
import { failureFrame, GameServer } from "./GameServer";
import { type FullScenario, fullScenario, type Scenario, suits } from "./scenario";
import { clubOfUser } from "./world/clubs";
import { createWorld, seasonStart } from "./world/createWorld";
import { sendMail } from "./world/mail";
import { type ClubMoment, clubOf, dayOfSeason, type Moment } from "./world/state";
import { advance } from "./world/time";
import type { MailFields, StoredMail, World } from "./world/types";
import { WorldFile } from "./world/WorldFile";

export type { Fault, Scenario };

/** Where the game server listens. */
export const GAME_PATH = "/game";

/**
 * Shorter than the client's timeout for the game server, but longer than that for the other
 * services.
 */
const LATE_MS = 20_000;

export interface StandinOptions extends Scenario {
  seed?: number;
  /** How many seconds late the stand-in does what it does by itself. By default, it is punctual. */
  late?: number;
  /** Epoch milliseconds. */
  now?: () => number;
  /** Keeps the world from one run to the next. */
  file?: string;
  /** The world to begin with, in place of a new one. */
  world?: World;
  /** Replaces the features of `features.ts`. */
  features?: Record<string, Feature>;
  log?: (line: string) => void;
}

/**
 * Takes the place of the account service, the platform centre, the game server and the record host.
 */
export class Standin {
  world: World;
  readonly faults = new Faults();
  /** The number of every game command received, in order. */
  readonly commands: number[] = [];
  readonly game: GameServer;
  private readonly features: FeatureSet;
  private readonly log: (line: string) => void;
  private readonly file: WorldFile | undefined;

  constructor(private readonly options: StandinOptions) {
    this.log = options.log ?? console.error;
    this.features = new FeatureSet(options.features ?? everyFeature);
    this.game = new GameServer(this.features, this.log);
    this.file = options.file ? new WorldFile(options.file) : undefined;
    this.world = options.world ?? this.keptWorld() ?? this.newWorld();
  }

  /** The world's clock, in epoch seconds. */
  get now(): number {
    return this.machineTime + this.world.lead;
  }

  /**
   * The world at this moment, with the named club or else the first one that a user has entered.
   */
  at(clubId?: string): ClubMoment {
    const moment = this.catchUp();
    const { clubs } = moment.world;
    const first = clubs.find((club) => club.session) ?? clubs[0];
    return { ...moment, club: clubId ? clubOf(moment.world, clubId) : first };
  }

  /** The world at this moment with a user's club, which he is given if he has none yet. */
  enter(userId: string): ClubMoment {
    const at = this.catchUp();
    return { ...at, club: clubOfUser(at, userId, this.features.all) };
  }

  save(): void {
    this.file?.save(this.world);
  }

  sendMail(fields: MailFields, clubId?: string): StoredMail {
    return sendMail(this.at(clubId), fields);
  }

  /** Returns undefined for a request that none of the services handles. */
  handle(request: HttpRequest): HttpReply | "silence" | undefined {
    const path = request.url
      .replace(/^https?:\/\/[^/]*/, "")
      .replace(/\?.*/s, "")
      .replace(/^\/*/, "/");
    const isGame = path === GAME_PATH && request.method.toUpperCase() === "POST";
    const frame = isGame ? readFrame(request.body) : undefined;
    if (frame) this.commands.push(frame.command);

    const text = isGame ? "" : new TextDecoder().decode(request.body);
    const fault = this.faults.take(frame?.command, path, text);
    if (fault === "timeout") return "silence";
    if (fault === "unreachable") return { status: 502, body: "" };
    const isRepeated = frame !== undefined && this.game.recall(frame) !== undefined;
    if (typeof fault === "object" && !isRepeated) return refusal(fault.code, isGame);

    if (isGame && fault === "doubled") this.playCommand(frame);
    const reply = isGame ? this.playCommand(frame) : this.serve(path, request);
    if (reply) this.save();
    return reply && delivered(reply, fault);
  }

  /**
   * Throws if the features can't work with a world. Tries the login of every user and of a
   * newcomer, on a copy: only a login shows whether two features claim the same field.
   */
  rehearse(world = this.world): void {
    const at = { world: structuredClone(world), now: world.time };
    advance(at.world, this.features.all, at.now);
    for (const user of [...Object.keys(world.clubIdByUser), "newcomer"]) {
      this.features.loginFields({ ...at, club: clubOfUser(at, user, this.features.all) });
    }
  }

  private playCommand(frame: Frame | undefined): HttpReply {
    return { status: 200, body: this.game.answer(frame, this.catchUp()) };
  }

  private serve(path: string, request: HttpRequest): HttpReply | undefined {
    try {
      const at = this.catchUp();
      for (const feature of this.features.all) {
        const reply = feature.serve?.(path, request, at);
        if (reply) return reply;
      }
      return undefined;
    } catch (error) {
      this.log(`${path} failed: ${error instanceof Error ? error.stack : error}`);
      return { status: 500, body: "" };
    }
  }

  /** Nothing runs between requests, so what has fallen due since the last one happens now. */
  private catchUp(): Moment {
    if (this.file) this.replaceOldWorld();
    const { world, now } = this;
    advance(world, this.features.all, now - (this.options.late ?? 0));
    return { world, now };
  }

  /**
   * A new world begins when the season is over. Until somebody has signed in, one also begins every
   * few minutes, so that the first user finds its live match.
   */
  private replaceOldWorld(): void {
    const { season, scenario, platformSessions } = this.world;
    const isUnused = Object.keys(platformSessions).length === 0;
    if (isUnused && seasonStart(this.now, scenario) !== season.start)
      this.world = this.newWorld({ ...this.options, ...scenario });
    else if (this.now >= season.end)
      this.world = this.newWorld({ ...this.options, day: undefined });
  }

  private get machineTime(): number {
    return Math.floor((this.options.now ?? Date.now)() / 1000);
  }

  /**
   * The world of the last run, moved on to the requested day. Undefined if a new world has to begin.
   */
  private keptWorld(): World | undefined {
    const kept = this.file?.load();
    if (!kept) return undefined;
    const { world, isCurrent } = kept;
    if (!isCurrent) return this.drop("the stand-in or its data has changed");
    if (!suits(world.scenario, this.options)) return this.drop("the last one had other options");
    const now = this.machineTime + world.lead;
    if (now >= world.season.end) return this.drop("the last one's season is over");
    const today = dayOfSeason({ world, now });
    const { day = today } = this.options;
    if (day < today) return this.drop(`the last one is at day ${today}`);
    if (day > today) {
      // Moves on to the last minutes of that day's match, in which a new world begins, too.
      const scenario: FullScenario = { ...world.scenario, club: "established", day };
      world.lead += world.season.start - seasonStart(now, scenario);
    }
    // If nobody has signed in yet, the next new world begins on this day, too.
    world.scenario.day = this.options.day ?? world.scenario.day;
    return world;
  }

  /** Logs why the kept world is dropped, as the user loses his progress. */
  private drop(reason: string): undefined {
    this.log(`A new world begins, as ${reason}.`);
  }

  private newWorld(options = this.options): World {
    const { seed = 1 } = options;
    const scenario = fullScenario(options);
    const world = createWorld({ seed, now: this.machineTime, scenario }, this.features.all);
    this.rehearse(world);
    return world;
  }
}

export function createStandin(options: StandinOptions = {}): Standin {
  return new Standin(options);
}

function delivered(reply: HttpReply, fault: Fault | undefined): HttpReply | "silence" {
  if (fault === "lost") return "silence";
  if (fault === "late") return { ...reply, delayMs: LATE_MS };
  if (fault === "cut") return { ...reply, body: reply.body.slice(0, reply.body.length / 2) };
  return reply;
}

function refusal(code: number, isGame: boolean): HttpReply {
  if (isGame) return { status: 200, body: failureFrame(code) };
  return { status: 200, body: JSON.stringify({ state: { code, msg: "refused" } }) };
}
