import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import fc from "fast-check";
import { describe, expect, it, onTestFinished, vi } from "vitest";
import { DAY } from "../content/facts/season";
import { type CommandId, newRequest } from "../src/proto/commands";
import { EnumCommandId as Command } from "../src/proto/msgCommandId";
import { type C2SMessage, S2CDefault } from "../src/proto/msgprotoclass_qz";
import { EBoxScoreType as Stat } from "../src/qz/QGameEnum";
import { createStandin, GAME_PATH, type Standin } from ".";
import { readFrame, readMessage, writeFrame } from "./frames";
import { signatureOf } from "./GameServer";
import { sumLines } from "./match/Scorekeeper";
import { isFinished, matchesOf, standings } from "./world/matches";

const NOW = Date.UTC(2026, 0, 15, 12);

function post(standin: Standin, body: Uint8Array): S2CDefault {
  const reply = standin.handle({ method: "POST", url: GAME_PATH, headers: {}, body });
  const frame = typeof reply === "object" && readFrame(Buffer.from(reply.body));
  const envelope = new S2CDefault();
  expect(frame && readMessage(envelope, frame.body)).toBe(true);
  return envelope;
}

function send(standin: Standin, command: CommandId, fields: object, forged?: Partial<C2SMessage>) {
  const request = Object.assign(newRequest(command), fields, { Command: command });
  Object.assign(request, { Sign: signatureOf(command, request) }, forged);
  return post(standin, writeFrame(command, request));
}

function signIn(standin: Standin) {
  standin.world.platformSessions["7"] = "ticket";
  const login = { UserId: "7", SessionId: "ticket", InviteRole: "0" };
  const { Session } = send(standin, Command.C2S_USER_LOGIN, login);
  return { RoleId: standin.at().club.id, Session };
}

describe("the game server", () => {
  it("refuses what is forged or unknown to it", () => {
    const log = vi.fn();
    const standin = createStandin({ now: () => NOW, log });
    const session = signIn(standin);
    const beat = (forged?: Partial<C2SMessage>) =>
      send(standin, Command.HeartJump, session, forged);
    expect(beat()).toMatchObject({ State: { Code: 1 }, Session: session.Session });
    expect(beat({ Sign: "0" }).State.Code).toBe(-1);
    expect(beat({ Session: "stolen" }).State.Code).toBe(5);
    expect(beat({ RoleId: standin.world.clubs[1].id, Session: "" }).State.Code).toBe(5);
    const stranger = { UserId: "7", SessionId: "guess", InviteRole: "0" };
    expect(send(standin, Command.C2S_USER_LOGIN, stranger).State.Code).toBe(5);
    expect(log).not.toHaveBeenCalled();

    expect(send(standin, Command.RefreshMarketPlayerList, session).State.Code).toBe(-1);
    expect(log).toHaveBeenCalledOnce();
  });

  it("answers any bytes with a failure", () => {
    const standin = createStandin({ now: () => NOW });
    fc.assert(
      fc.property(fc.uint8Array(), fc.nat(1), fc.nat(310), (body, flag, command) => {
        const head = [flag, command & 255, command >> 8, body.length, 0, 0, 0];
        expect(post(standin, Uint8Array.from([...head, ...body])).State.Code).not.toBe(1);
        expect(post(standin, body).State.Code).not.toBe(1);
      }),
    );
  });
});

describe("the world", () => {
  it("is a league in mid-season whose matches look like basketball", () => {
    const standin = createStandin({ now: () => NOW, matchUnderWay: true });
    const at = standin.at(standin.world.clubs[0].id);
    const own = matchesOf(at.world, at.club.id);
    expect(own.map((it) => (isFinished(it, at.now) ? "f" : it.played ? "L" : "-")).join("")).toBe(
      "ffffffffL---------",
    );
    expect(standings(at).map((it) => it.wins + it.losses)).toEqual(new Array(10).fill(8));

    const results = at.world.matches.flatMap((match) =>
      match.played ? [match.played.result] : [],
    );
    for (const [home, away] of results) expect(home.score).not.toBe(away.score);
    const sides = results.flat();
    for (const { score, lines, periodScores } of sides) {
      const total = sumLines(lines);
      expect(2 * total[Stat.FGM] + total[Stat.F3PM] + total[Stat.FTM]).toBe(score);
      expect(total[Stat.FramePlayed] / 30 / 60 / 5).toBe(48 + 5 * (periodScores.length - 4));
    }
    const usual = sides.filter(({ score }) => score >= 80 && score <= 120);
    expect(usual.length / sides.length).toBeGreaterThan(0.85);
  });

  it("outlives a restart, and begins anew once its season is over", () => {
    const folder = mkdtempSync(join(tmpdir(), "standin-"));
    onTestFinished(() => rmSync(folder, { recursive: true }));
    const start = (days: number) =>
      createStandin({ file: join(folder, "world.json"), now: () => NOW + days * DAY * 1000 });
    const first = start(0);
    signIn(first);
    expect(start(1).world.clubIdByUser).toEqual(first.world.clubIdByUser);
    expect(start(30).world.clubIdByUser).toEqual({});
  });
});
