import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import type { Club } from "../../standin/world/types";
import { g_game, type TestGame } from "../harness";

const BALANCES = ["gold", "diamonds", "skillMoney"] as const;
type Balance = (typeof BALANCES)[number];

/** The replies that state balances which the player has done nothing to change. */
const STATEMENTS: Partial<Record<number, readonly Balance[]>> = {
  [Command.C2S_USER_LOGIN]: BALANCES,
  [Command.HeartJump]: ["gold", "diamonds"],
};

/**
 * Holds the client's balances against the stand-in's. What a request changes, the client must know
 * at once: left to the heartbeat, any mistake would pass. Only what changes between requests, such
 * as wages, may wait for the next statement.
 */
export class Auditor {
  /** The stand-in's clubs as of the last reply, by id. */
  private told = new Map<string, Pick<Club, Balance>>();
  private readonly awaited = new Set<Balance>();

  constructor(private readonly game: TestGame) {
    const server = game.standin.game;
    const answer = server.answer.bind(server);
    server.answer = (frame, at) => {
      this.noteChanges();
      const reply = answer(frame, at);
      this.told = new Map(at.world.clubs.map((club) => [club.id, { ...club }]));
      for (const balance of STATEMENTS[frame?.command ?? 0] ?? []) this.awaited.delete(balance);
      return reply;
    };
  }

  /** The client may have asked for that statement in place of reading a reply. */
  noteFailure(command: number | undefined): void {
    for (const balance of STATEMENTS[command ?? 0] ?? []) this.awaited.add(balance);
  }

  /** None while a request is under way, or a box offers to reconnect after a lost reply. */
  differences(): string[] {
    const { game } = this;
    if (game.state !== "Main" || game.masks().length > 0 || game.box()?.system) return [];
    const told = this.told.get(g_game.mgr_role_info.role_id);
    const { gold, diamond: diamonds, skill_money: skillMoney } = g_game.mgr_currency;
    const known = { gold, diamonds, skillMoney };
    return BALANCES.filter((it) => !this.awaited.has(it) && known[it] !== told?.[it]).map(
      (it) => `${it}: the client has ${known[it]}, the stand-in ${told?.[it]}`,
    );
  }

  private noteChanges(): void {
    for (const club of this.game.standin.world.clubs.filter((it) => it.session)) {
      const told = this.told.get(club.id);
      for (const it of BALANCES) if (club[it] !== told?.[it]) this.awaited.add(it);
    }
  }
}
