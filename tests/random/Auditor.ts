import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Club } from "../../standin/world/types";
import { g_game, type TestGame } from "../harness";

const BALANCES = ["gold", "diamonds", "skillMoney"] as const;
type Fact = (typeof BALANCES)[number] | "squad";
type Facts = Record<Fact, number | string>;

/** Replies that bring these facts up to date, even if no request of the client has changed them. */
const STATEMENTS: Partial<Record<number, readonly Fact[]>> = {
  [Command.C2S_USER_LOGIN]: [...BALANCES, "squad"],
  [Command.HeartJump]: ["gold", "diamonds"],
  [Command.GetRoster]: ["squad"],
};

/**
 * Compares the client's balances and squad with the stand-in's. The client must know at once what a
 * request has changed: if it could wait for a heartbeat, any mistake would pass. Only a balance
 * that changes between requests, such as by wages, may wait for the next of the `STATEMENTS`. A
 * player who comes or goes between requests is announced by a mail.
 */
export class Auditor {
  /** The stand-in's clubs as of the last reply, by id. */
  private told = new Map<string, Facts>();
  private readonly awaited = new Set<Fact>();

  constructor(private readonly game: TestGame) {
    const server = game.standin.game;
    const answer = server.answer.bind(server);
    let last: Uint8Array | undefined;
    server.answer = (frame, at) => {
      this.noteChanges();
      const reply = answer(frame, at);
      // A repeated reply shows the state at the time when it was first sent.
      if (reply === last) return reply;
      last = reply;
      this.told = new Map(at.world.clubs.map((club) => [club.id, factsOf(club)]));
      for (const fact of STATEMENTS[frame?.command ?? 0] ?? []) this.awaited.delete(fact);
      return reply;
    };
  }

  /**
   * Notes that a request has failed. The client may have relied on its reply to learn of a change,
   * and then has to wait for the next one.
   */
  noteFailure(command: number | undefined): void {
    for (const fact of STATEMENTS[command ?? 0] ?? []) this.awaited.add(fact);
  }

  /** None while a request is under way, or a box offers to reconnect after a lost reply. */
  differences(): string[] {
    const { game } = this;
    const isUnderWay = game.masks().length > 0 || game.backend.pending.size > 0;
    if (game.state !== "Main" || isUnderWay || game.box()?.system) return [];
    const told = this.told.get(g_game.mgr_role_info.role_id);
    return Object.entries(knownFacts())
      .filter(([fact, value]) => !this.awaited.has(fact as Fact) && value !== told?.[fact as Fact])
      .map(
        ([fact, value]) => `${fact}: the client has ${value}, the stand-in ${told?.[fact as Fact]}`,
      );
  }

  private noteChanges(): void {
    for (const club of this.game.standin.world.clubs.filter((it) => it.session)) {
      const told = this.told.get(club.id);
      for (const it of BALANCES) if (club[it] !== told?.[it]) this.awaited.add(it);
    }
  }
}

function factsOf({ gold, diamonds, skillMoney, players }: Club): Facts {
  return { gold, diamonds, skillMoney, squad: listed(players.map((it) => it.id)) };
}

function knownFacts(): Facts {
  const { gold, diamond: diamonds, skill_money: skillMoney } = g_game.mgr_currency;
  return { gold, diamonds, skillMoney, squad: listed(g_game.mgr_roster.GetArrayPlayerId()) };
}

function listed(ids: readonly string[]): string {
  return [...ids].sort().join(" ");
}
