import { EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { Random } from "../random";
import { Scorekeeper } from "./Scorekeeper";
import {
  type Action,
  type MatchResult,
  type MatchSetup,
  ON_COURT,
  otherSide,
  type Play,
  type PlayerSetup,
  periodSeconds,
  QUARTERS,
  type Side,
  type Zone,
} from "./types";

const MAKE_CHANCE: Record<Zone, number> = { paint: 0.55, mid: 0.4, three: 0.35 };
/** What one rating point over the defender adds to a shot's chance. */
const EDGE_PER_POINT = 0.0022;
const HOME_EDGE = 0.012;
const TEAM_FOULS_FOR_BONUS = 5;
const FOULS_TO_FOUL_OUT = 6;
const MAX_TIMEOUTS = 6;
/** With less time left, nobody starts another attack. */
const LAST_SHOT_SECONDS = 5;
/** The minutes of the match in which the bench plays, give or take each position's own stagger. */
const BENCH_SPELLS = [
  [8, 16],
  [32, 40],
];

/** How an attack begins. */
type Start = "inbound" | "rebound" | "break" | "putback";

/** Plays a match out, possession by possession. The same setup always gives the same match. */
export function playMatch(setup: MatchSetup): { plays: Play[]; result: MatchResult } {
  const game = new Game(setup);
  game.play();
  return { plays: game.plays, result: game.keeper.result };
}

class Game {
  readonly plays: Play[] = [];
  readonly keeper: Scorekeeper;
  private readonly random: Random;
  private period = 0;
  private clock = 0;
  private attack: Side = 0;
  private start: Start = "inbound";
  private teamFouls = [0, 0];
  private readonly timeouts = [0, 0];

  constructor(private readonly setup: MatchSetup) {
    this.keeper = new Scorekeeper(setup);
    this.random = new Random(setup.seed);
  }

  play(): void {
    const [home, away] = this.keeper.result;
    const wonTip: Side = this.random.chance(0.5) ? 0 : 1;
    for (; this.period < QUARTERS || home.score === away.score; this.period++) {
      this.clock = periodSeconds(this.period);
      this.attack = this.period % 3 === 0 ? wonTip : otherSide(wonTip);
      this.start = "inbound";
      this.teamFouls = [0, 0];
      if (this.period > 0) this.substitute();
      while (this.clock > LAST_SHOT_SECONDS) this.playAttack();
      this.clock = 0;
      this.note(this.attack, { kind: "periodEnd" });
    }
  }

  private get defence(): Side {
    return otherSide(this.attack);
  }

  private playAttack(): void {
    const { random, start } = this;
    const quick = start === "break" || start === "putback";
    const seconds = quick ? random.int(4, 7) : random.int(9, 21);
    this.clock = Math.max(1, this.clock - seconds);
    if (random.chance(0.12)) this.turnOver();
    else if (random.chance(0.17)) this.foul();
    else this.shoot();
  }

  private turnOver(): void {
    const player = this.choose(this.attack, "passing");
    const steal = this.random.chance(0.55) ? this.choose(this.defence, "defence") : undefined;
    this.note(this.attack, { kind: "turnover", player, steal });
    this.changeSides(steal === undefined ? "inbound" : "break");
    if (steal === undefined) this.deadBall();
  }

  private foul(): void {
    const victim = this.choose(this.attack, "inside");
    const { lines } = this.keeper.result[this.defence];
    const player = this.random.weighted(this.keeper.onCourt[this.defence], (it) =>
      Math.max(0, FOULS_TO_FOUL_OUT - 1 - lines[it][Stat.PF]),
    );
    this.note(this.defence, { kind: "foul", player, victim });
    const inBonus = ++this.teamFouls[this.defence] >= TEAM_FOULS_FOR_BONUS;
    if (inBonus || this.random.chance(0.45)) {
      this.shootFreeThrows(victim);
    } else {
      this.start = "inbound";
      this.deadBall();
    }
  }

  private shootFreeThrows(player: number): void {
    const chance = 0.6 + this.playerOf(this.attack, player).outside / 400;
    this.note(this.attack, {
      kind: "freeThrow",
      player,
      made: this.random.chance(chance),
      last: false,
    });
    const made = this.random.chance(chance);
    this.note(this.attack, { kind: "freeThrow", player, made, last: true });
    if (!made) {
      this.rebound();
      return;
    }
    this.changeSides("inbound");
    this.deadBall();
  }

  private shoot(): void {
    const { random, attack, defence } = this;
    const zone = this.chooseZone();
    const rating = zone === "paint" ? "inside" : "outside";
    const player = this.choose(attack, rating);
    const marker = this.keeper.onCourt[defence][this.keeper.onCourt[attack].indexOf(player)];
    const fastBreak = this.start === "break";
    const edge = this.playerOf(attack, player)[rating] - this.playerOf(defence, marker).defence;
    const bonus = (fastBreak ? 0.1 : 0) + (attack === 0 ? HOME_EDGE : 0) + this.comeback();
    const made = random.chance(MAKE_CHANCE[zone] + edge * EDGE_PER_POINT + bonus - 0.02);
    const passer = this.choose(attack, "passing");
    const assist = made && passer !== player && random.chance(0.75) ? passer : undefined;
    const block = !made && random.chance(zone === "paint" ? 0.2 : 0.04) ? marker : undefined;
    this.note(attack, { kind: "shot", player, zone, made, fastBreak, assist, block });
    if (!made) {
      this.rebound();
      return;
    }
    this.changeSides("inbound");
    if (this.wantsTimeout()) this.callTimeout();
  }

  /** A side far ahead eases off and one far behind digs in, which keeps scores believable. */
  private comeback(): number {
    const { result } = this.keeper;
    return (result[this.defence].score - result[this.attack].score) * 0.002;
  }

  private chooseZone(): Zone {
    const roll = this.random.next();
    if (this.start === "break" || this.start === "putback") return roll < 0.8 ? "paint" : "three";
    if (roll < 0.42) return "paint";
    return roll < 0.68 ? "mid" : "three";
  }

  private rebound(): void {
    const offensive = this.random.chance(0.25);
    const side = offensive ? this.attack : this.defence;
    this.note(side, { kind: "rebound", player: this.choose(side, "rebounding"), offensive });
    if (offensive) this.start = "putback";
    else this.changeSides(this.random.chance(0.12) ? "break" : "rebound");
  }

  private changeSides(start: Start): void {
    this.attack = this.defence;
    this.start = start;
  }

  private wantsTimeout(): boolean {
    const { result } = this.keeper;
    const trailing = result[this.attack].score < result[this.defence].score;
    return this.timeouts[this.attack] < MAX_TIMEOUTS && this.random.chance(trailing ? 0.12 : 0.04);
  }

  private callTimeout(): void {
    this.timeouts[this.attack]++;
    this.note(this.attack, { kind: "timeout" });
    this.substitute();
  }

  private deadBall(): void {
    if (this.clock > LAST_SHOT_SECONDS) this.substitute();
  }

  private substitute(): void {
    const minute = this.period * 12 + (periodSeconds(this.period) - this.clock) / 60;
    for (const side of [0, 1] as const) {
      this.keeper.onCourt[side].forEach((leaving, slot) => {
        const shifted = minute + ((slot + side) % 3) - 1;
        const rests = BENCH_SPELLS.some(([from, to]) => shifted >= from && shifted < to);
        const relief = slot + ON_COURT;
        const player = rests && relief < this.setup.sides[side].players.length ? relief : slot;
        if (player !== leaving) this.note(side, { kind: "substitution", slot, player, leaving });
      });
    }
  }

  /** The better a player is at something, the far likelier it falls to him. */
  private choose(side: Side, rating: Exclude<keyof PlayerSetup, "id" | "name" | "medals">): number {
    return this.random.weighted(this.keeper.onCourt[side], (player) => {
      const value = this.playerOf(side, player)[rating];
      return value * value * value;
    });
  }

  private playerOf(side: Side, player: number): PlayerSetup {
    return this.setup.sides[side].players[player];
  }

  private note(side: Side, action: Action): void {
    const play: Play = Object.assign(action, { side, period: this.period, clock: this.clock });
    this.plays.push(play);
    this.keeper.note(play);
  }
}
