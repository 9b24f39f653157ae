/*
 * Puts a wrapper around the server function of a test game's backend. The earlier function still
 * answers first, then a reply to the chosen command is decoded, edited by the callback and framed
 * again, while other answers go through as they came.
 */
import {
  type CommandId,
  newRequest,
  newResponse,
  type RequestOf,
  type ResponseOf,
} from "../../src/proto/commands";
import { readFrame, readMessage, writeFrame } from "../../standin/frames";
import type { TestGame } from "../harness";

/** Changes the stand-in's replies to a command into those that another server may send. */
export function changeReplies<C extends CommandId>(
  game: TestGame,
  command: C,
  change: (reply: ResponseOf<C>, request: RequestOf<C>) => void,
): void {
  // Read before the assignment below, so a second call wraps the first and both changes apply.
  const { server } = game.backend;
  game.backend.server = (sent) => {
    const answer = server?.(sent);
    if (typeof answer !== "object" || typeof answer.body === "string") return answer;
    const frame = readFrame(answer.body);
    if (frame?.command !== command) return answer;
    const [request, reply] = [newRequest(command), newResponse(command)];
    // A sent body without a readable frame leaves the request at its defaults.
    readMessage(request, readFrame(sent.body)?.body ?? new Uint8Array());
    readMessage(reply, frame.body);
    change(reply, request);
    return { ...answer, body: writeFrame(command, reply) };
  };
}
