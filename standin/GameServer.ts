import { randomUUID } from "node:crypto";
import { type CommandId, isCommand, newRequest, newResponse } from "../src/proto/commands";
import { EnumCommandId as Command } from "../src/proto/msgCommandId";
import { type C2SMessage, C2SUserLogin, S2CDefault } from "../src/proto/msgprotoclass_qz";
import { env } from "../src/utils/env";
import type { FeatureSet } from "./FeatureSet";
import { Refusal, refuse, SERVER_FAILURE } from "./feature";
import { type Frame, readMessage, writeFrame } from "./frames";
import { md5 } from "./services/jsonServices";
import { clubOfUser } from "./world/clubs";
import { takeNewMail } from "./world/mail";
import { type ClubMoment, findClub, type Moment } from "./world/state";

const SUCCESS = 1;
const BAD_SESSION = 5;
const HEARTBEAT_SECONDS = 60;

/**
 * Checks the frames of the game protocol and hands them to the features' handlers. Every success
 * changes the club's session, which the next request must carry. So a request with the same bytes
 * is a repeat: it gets the same reply, and changes nothing.
 */
export class GameServer {
  /** Each club's last request that succeeded, by the club's id. */
  private readonly successes = new Map<string, { body: Uint8Array; reply: Uint8Array }>();

  constructor(
    private readonly features: FeatureSet,
    private readonly log: (line: string) => void,
  ) {}

  answer(frame: Frame | undefined, at: Moment): Uint8Array {
    try {
      if (!frame) refuse(SERVER_FAILURE, "unreadable frame");
      if (!isCommand(frame.command)) this.refuseUnknown(frame.command);
      const given = this.recall(frame);
      if (given) return given;
      const request = readRequest(frame.command, frame.body);
      const reply = this.run(frame.command, request, at);
      const isLogin = request instanceof C2SUserLogin;
      if (!isLogin) this.successes.set(request.RoleId, { body: frame.body, reply });
      return reply;
    } catch (error) {
      if (error instanceof Refusal) return failureFrame(error.code, error.message);
      this.log(`Command ${frame?.command} failed: ${error instanceof Error ? error.stack : error}`);
      return failureFrame(SERVER_FAILURE);
    }
  }

  /** The reply to a request that has been carried out already. */
  recall(frame: Frame): Uint8Array | undefined {
    const successes = [...this.successes.values()];
    return successes.find(({ body }) => Buffer.compare(body, frame.body) === 0)?.reply;
  }

  private run(command: CommandId, request: C2SMessage, moment: Moment): Uint8Array {
    const isLogin = request instanceof C2SUserLogin;
    const at = isLogin ? this.signIn(request, moment) : authenticate(request, moment);
    const fields = isLogin
      ? this.features.loginFields(at, request)
      : this.handlerOf(command)(request, at);
    at.club.session = randomUUID();
    const envelope = {
      State: { Code: SUCCESS },
      Session: at.club.session,
      HeartJump: HEARTBEAT_SECONDS,
    };
    // The replies to a login and to `RefreshMail` list the whole mailbox. The reply after them still
    // delivers new mail as new.
    const newMail =
      isLogin || command === Command.RefreshMail ? {} : { MailArray: takeNewMail(at) };
    return writeFrame(command, newResponse(command, { ...newMail, ...fields, ...envelope }));
  }

  private handlerOf(command: CommandId) {
    return this.features.handlers[command] ?? this.refuseUnknown(command);
  }

  private refuseUnknown(command: number): never {
    const name = Command[command] ?? "unlisted";
    this.log(`The stand-in has no handler for command ${command} (${name})`);
    return refuse(SERVER_FAILURE, "no handler");
  }

  private signIn({ UserId, SessionId, Country }: C2SUserLogin, at: Moment): ClubMoment {
    if (at.world.platformSessions[UserId] !== SessionId)
      refuse(BAD_SESSION, "unknown platform session");
    return { ...at, club: clubOfUser(at, UserId, this.features.all, Country) };
  }
}

/** A failure is a frame of command 0 with the bare envelope. */
export function failureFrame(Code: number, Msg = ""): Uint8Array {
  return writeFrame(0, new S2CDefault({ State: { Code, Msg } }));
}

export function signatureOf(command: number, request: C2SMessage): string {
  return md5(`${command}${request.sign()}${env.signConstant}`);
}

function readRequest(command: CommandId, body: Uint8Array): C2SMessage {
  const request = newRequest(command);
  if (!readMessage(request, body) || request.Command !== command) {
    refuse(SERVER_FAILURE, "unreadable request");
  }
  if (request.Sign !== signatureOf(command, request)) refuse(SERVER_FAILURE, "bad signature");
  return request;
}

function authenticate({ RoleId, Session }: C2SMessage, at: Moment): ClubMoment {
  const club = findClub(at.world, RoleId);
  if (!club?.session || club.session !== Session) refuse(BAD_SESSION, "bad session");
  return { ...at, club };
}
