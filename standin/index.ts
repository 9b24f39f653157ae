import { type Fault, Faults } from "./Faults";
import type { HttpReply, HttpRequest } from "./feature";
import { FEATURES } from "./features";
import { type Frame, readFrame } from "./frames";
import { type ClubKind, failureFrame, GameServer } from "./GameServer";
import { createWorld } from "./world/createWorld";
import { sendMail } from "./world/mail";
import { tipOffDueMatches } from "./world/matches";
import { type ClubMoment, clubOf, type Moment } from "./world/state";
import type { MailFields, StoredMail, World } from "./world/types";
import { WorldFile } from "./world/WorldFile";

export type { ClubKind, Fault };

/** Where the game server listens. */
export const GAME_PATH = "/game";

export interface StandinOptions {
  seed?: number;
  /** Epoch milliseconds. */
  now?: () => number;
  /** Keeps the world from one run to the next. */
  file?: string;
  /** The world to begin with, in place of a new one. */
  world?: World;
  /** What new users get. */
  club?: ClubKind;
  /** Begins a new world during a round of matches, and not some hours before one. */
  matchUnderWay?: boolean;
  log?: (line: string) => void;
}

/** Takes the place of the account service, the platform centre, the game server and the record host. */
export class Standin {
  world: World;
  readonly faults = new Faults();
  /** The number of every game command received, in order. */
  readonly commands: number[] = [];
  readonly game: GameServer;
  private readonly log: (line: string) => void;
  private readonly file: WorldFile | undefined;

  constructor(private readonly options: StandinOptions) {
    this.log = options.log ?? console.error;
    this.game = new GameServer(FEATURES, this.log);
    this.game.clubKind = options.club ?? "established";
    this.file = options.file ? new WorldFile(options.file) : undefined;
    this.world = options.world ?? this.file?.load(this.now) ?? this.newWorld();
  }

  /** Epoch seconds. */
  get now(): number {
    return Math.floor((this.options.now ?? Date.now)() / 1000);
  }

  /** The world at this moment, with the first club that has been entered unless another is named. */
  at(clubId?: string): ClubMoment {
    const moment = this.catchUp();
    const { clubs } = moment.world;
    const first = clubs.find((club) => club.session) ?? clubs[0];
    return { ...moment, club: clubId ? clubOf(moment.world, clubId) : first };
  }

  sendMail(fields: MailFields, clubId?: string): StoredMail {
    return sendMail(this.at(clubId), fields);
  }

  /** Undefined means that the request is for none of the services. */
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
    if (typeof fault === "object") return refusal(fault.code, isGame);

    const reply = isGame ? this.playCommand(frame) : this.serve(path, request);
    if (reply) this.file?.save(this.world);
    return reply && fault === "cut"
      ? { ...reply, body: reply.body.slice(0, reply.body.length / 2) }
      : reply;
  }

  private playCommand(frame: Frame | undefined): HttpReply {
    return { status: 200, body: this.game.answer(frame, this.catchUp()) };
  }

  private serve(path: string, request: HttpRequest): HttpReply | undefined {
    try {
      const at = this.catchUp();
      for (const feature of FEATURES) {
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
    const { now } = this;
    if (this.file && now >= this.world.season.end) this.world = this.newWorld();
    const at = { world: this.world, now };
    tipOffDueMatches(at);
    for (const player of this.world.clubs.flatMap((club) => club.players)) {
      if (player.injury && player.injury.until <= now) player.injury = undefined;
    }
    return at;
  }

  private newWorld(): World {
    return createWorld(this.options.seed ?? 1, this.now, this.options.matchUnderWay ?? false);
  }
}

export function createStandin(options: StandinOptions = {}): Standin {
  return new Standin(options);
}

function refusal(code: number, isGame: boolean): HttpReply {
  if (isGame) return { status: 200, body: failureFrame(code) };
  return { status: 200, body: JSON.stringify({ state: { code, msg: "refused" } }) };
}
