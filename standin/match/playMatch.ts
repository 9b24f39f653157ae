import { INJURIES } from "../../content/facts/injuries";
import { MATCH_MINUTES } from "../../src/qz/data/roster/lineup";
import { ETacticType, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import { PERCENT, sumOf } from "../../src/utils/numbers";
import { Random } from "../random";
import type { Lineup } from "../world/types";
import { Scorekeeper } from "./Scorekeeper";
import {
  type Action,
  FRAMES_PER_SECOND,
  type MatchResult,
  type MatchSetup,
  ON_COURT,
  otherSide,
  type Play,
  type PlayerSetup,
  periodSeconds,
  QUARTERS,
  SHORT_SHOT_CLOCK,
  SHOT_CLOCK,
  SIDES,
  type Side,
  type SideSetup,
  type Start,
  type TurnoverCause,
  type Zone,
} from "./types";

/** How often something happens, before ratings count. Turnovers and fouls are those of set attacks. */
const CHANCES = {
  turnover: 0.135,
  foul: 0.17,
  foulIsOnShot: 0.48,
  foulOnBasketInPaint: 0.09,
  foulInjures: 0.008,
  shotFromPaintOnBreak: 0.8,
  assist: 0.8,
  blockInPaint: 0.2,
  blockElsewhere: 0.04,
  offensiveRebound: 0.25,
  putback: 0.4,
  breakAfterSteal: 0.7,
  breakAfterRebound: 0.14,
  timeout: 0.05,
  timeoutIfBehind: 0.14,
};
const MAKE_CHANCE: Record<Zone, number> = { paint: 0.55, mid: 0.4, three: 0.35 };
/** The shares of a set attack's shots by zone. The rest are threes. */
const BALANCED_SHOTS = { paint: 0.42, mid: 0.26 };
const SHOTS: Partial<Record<number, typeof BALANCED_SHOTS>> = {
  [ETacticType.OutsideLines]: { paint: 0.29, mid: 0.21 },
  [ETacticType.InsideLine]: { paint: 0.57, mid: 0.26 },
};
/**
 * The zone in which a defensive tactic is strong. In the other of these two zones, it is weaker by
 * the same amount.
 */
const GUARDED: Partial<Record<number, Zone>> = {
  [ETacticType.OutsideLines]: "three",
  [ETacticType.InsideLine]: "paint",
};
const GUARD_EDGE = 0.05;
/** What one rating point over the defender adds to a shot's chance. */
const EDGE_PER_POINT = 0.0048;
/** What one point of lead in passing or rebounding adds to the chance to keep the ball. */
const LEAD_PER_POINT = 0.001;
const FOULS_TO_FOUL_OUT = 6;
/** The most time-outs that a side may have used by the end of each quarter. */
const TIMEOUTS_BY_QUARTER = [1, 3, 4, 6];
/** An attack leaves this much of the period, so that a miss can still be rebounded. */
const SPARE_SECONDS = 2;
/**
 * How many seconds an attack takes: from `least` to `most`, or down to `hurried` at the end of a
 * period.
 */
const ATTACK_SECONDS: Record<Start, [hurried: number, least: number, most: number]> = {
  basket: [7, 11, 20],
  backCourt: [5, 9, 19],
  frontCourt: [3, 5, 13],
  tip: [9, 9, 18],
  rebound: [5, 8, 18],
  break: [5, 5, 6],
  putback: [2, 2, 2],
  secondChance: [4, 6, 12],
};
const TURNOVER_SHARES: [TurnoverCause, number][] = [
  ["steal", 55],
  ["badPass", 14],
  ["lostBall", 10],
  ["charge", 11],
  ["threeSeconds", 4],
  ["shotClock", 6],
];
const LIGHT_INJURIES = INJURIES.flatMap(({ light }, index) => (light ? [index + 1] : []));
/** The minutes around which the bench plays, shifted a little for each position. */
const BENCH_TIMES = [12, 36];
/** By how many points a tired player's ratings fall with each further minute. */
const TIRING = 2.5;
/** By how many points a typical five is better inside than outside, in total. */
const TYPICAL_LEAN = 14;
/** A five attacks inside or outside if it differs from the typical one by this much. */
const CLEAR_LEAN = 2;

type Rating = Exclude<keyof PlayerSetup, "id" | "name" | "number" | "medals" | "freshMinutes">;

export interface PlayedOut {
  plays: Play[];
  result: MatchResult;
}

/** Plays a match out, possession by possession. The same setup always gives the same match. */
export function playMatch(setup: MatchSetup): PlayedOut {
  const game = new Game(setup);
  game.play();
  return { plays: game.plays, result: game.keeper.result };
}

/** The attack of a side that has no lineup of its own. It suits the starters. */
export function naturalAttack({ players }: SideSetup): ETacticType {
  const starters = players.slice(0, ON_COURT);
  const lean = sumOf(starters, ({ inside, outside }) => inside - outside) - TYPICAL_LEAN;
  if (Math.abs(lean) < CLEAR_LEAN) return ETacticType.Equilibria;
  return lean > 0 ? ETacticType.InsideLine : ETacticType.OutsideLines;
}

class Game {
  readonly plays: Play[] = [];
  readonly keeper: Scorekeeper;
  private readonly random: Random;
  /** By side. */
  private readonly tactics: Partial<Lineup["tactics"]>[];
  private period = 0;
  private clock = 0;
  private attack: Side = 0;
  private start: Start = "tip";
  private rebounder = 0;

  constructor(private readonly setup: MatchSetup) {
    this.keeper = new Scorekeeper(setup);
    this.random = new Random(setup.seed);
    this.tactics = setup.sides.map(
      (side) => side.lineup?.tactics ?? { TacOff: naturalAttack(side) },
    );
  }

  play(): void {
    const [home, away] = this.keeper.result;
    const wonTip = this.random.pick(SIDES);
    for (let final = false; !final; this.period++) {
      this.beginPeriod(wonTip);
      while (this.playAttack());
      this.clock = 0;
      final = this.period >= QUARTERS - 1 && home.score !== away.score;
      this.note(this.attack, { kind: "periodEnd", final });
    }
  }

  private get defence(): Side {
    return otherSide(this.attack);
  }

  /** The side that lost the opening tip has the ball in the second and third quarter. */
  private beginPeriod(wonTip: Side): void {
    const { period } = this;
    this.clock = periodSeconds(period);
    this.keeper.beginPeriod();
    if (period >= QUARTERS) this.attack = this.random.pick(SIDES);
    else this.attack = period % 3 === 0 ? wonTip : otherSide(wonTip);
    this.start = period === 0 || period >= QUARTERS ? "tip" : "backCourt";
    if (period > 0) this.substitute();
  }

  /** Returns false if the period has no time left for an attack. */
  private playAttack(): boolean {
    const { random, start } = this;
    if (start === "tip") this.note(this.attack, { kind: "jumpBall" });
    if (start === "backCourt" || start === "frontCourt")
      this.note(this.attack, { kind: "throwIn" });
    const [hurried, least, most] = ATTACK_SECONDS[start];
    const available = this.clock - SPARE_SECONDS;
    if (available < hurried) return false;
    if (this.canRunOutClock) {
      // The leaders hold the ball until the buzzer. They pass up a fast break or a putback, too.
      if (start === "break" || start === "putback") this.start = "rebound";
      return false;
    }

    // Waits for the last shot of the period, or leaves the other side enough time for one. At the end
    // of the match, a side more than three points behind hurries instead.
    const latest = Math.max(least, available - ATTACK_SECONDS.basket[0]);
    let seconds = Math.min(latest, random.int(least, most));
    if (available <= most) seconds = this.isDeciding && this.deficit > 3 ? hurried : available;
    const isSetPlay = start !== "break" && start !== "putback" && seconds >= least;
    if (isSetPlay && random.chance(CHANCES.turnover - this.lead("passing"))) {
      this.turnOver(seconds);
      return true;
    }
    this.clock -= seconds;
    if (isSetPlay && random.chance(CHANCES.foul) && this.canFoul) this.foul();
    else this.shoot();
    return true;
  }

  private turnOver(seconds: number): void {
    const { random, attack } = this;
    const player = this.choose(attack, "passing");
    const rolled = random.weighted(TURNOVER_SHARES, ([, share]) => share)[0];
    const cause = this.canHappen(rolled, player) ? rolled : "badPass";
    this.clock -= cause === "shotClock" ? SHOT_CLOCK : seconds;
    const steal = cause === "steal" ? this.choose(this.defence, "stealing") : undefined;
    this.note(attack, { kind: "turnover", player, cause, steal });
    if (steal === undefined) this.deadBall(this.defence, "backCourt");
    else this.changeSides(random.chance(CHANCES.breakAfterSteal) ? "break" : "rebound");
  }

  private canHappen(cause: TurnoverCause, player: number): boolean {
    if (cause === "charge") return this.foulsToGive(this.attack, player) > 0;
    if (cause !== "shotClock") return true;
    return this.shotClock === SHOT_CLOCK && this.clock >= SHOT_CLOCK + SPARE_SECONDS;
  }

  private foul(): void {
    const victim = this.choose(this.attack, "inside");
    const { inBonus } = this.keeper.teams[this.defence];
    const on = this.random.chance(CHANCES.foulIsOnShot) ? "shot" : "floor";
    this.callFoul(victim, on);
    if (inBonus || on === "shot") this.shootFreeThrows(victim, 2);
    else this.deadBall(this.attack, "frontCourt");
  }

  /** Calls a foul, mostly on the victim's own defender. Players who would foul out are spared. */
  private callFoul(victim: number, on: "floor" | "shot" | "basket"): void {
    const { random, defence } = this;
    const marker = this.markerOf(victim);
    const player = random.weighted(
      this.keeper.onCourt[defence],
      (it) => this.foulsToGive(defence, it) * (it === marker ? 5 : 1),
    );
    const injury = random.chance(CHANCES.foulInjures) ? random.pick(LIGHT_INJURIES) : undefined;
    this.note(defence, { kind: "foul", player, victim, on, injury });
  }

  /** Whether any defender can take another foul without fouling out. */
  private get canFoul(): boolean {
    const { defence } = this;
    return this.keeper.onCourt[defence].some((player) => this.foulsToGive(defence, player) > 0);
  }

  private foulsToGive(side: Side, player: number): number {
    return Math.max(0, FOULS_TO_FOUL_OUT - 1 - this.keeper.result[side].lines[player][Stat.PF]);
  }

  private shootFreeThrows(player: number, of: number): void {
    const chance = 0.6 + this.ratingOf(this.attack, player, "outside") / 400;
    let made = false;
    for (let attempt = 1; attempt <= of; attempt++) {
      made = this.random.chance(chance);
      this.note(this.attack, { kind: "freeThrow", player, made, attempt, of });
    }
    if (made) this.deadBall(this.defence, "basket");
    else this.rebound();
  }

  private shoot(): void {
    const { random, attack, defence, start } = this;
    const zone = this.chooseZone();
    const rating = zone === "paint" ? "inside" : "outside";
    const player = start === "putback" ? this.rebounder : this.choose(attack, rating);
    const marker = this.markerOf(player);
    const edge = this.ratingOf(attack, player, rating) - this.ratingOf(defence, marker, "defence");
    const bonus = (start === "break" ? 0.1 : 0) + this.comeback() - this.guardEdge(zone);
    const { homeEdge = 0 } = this.setup.sides[attack];
    const { effort = 0 } = this.setup.sides[defence];
    const chance = MAKE_CHANCE[zone] * (1 + (homeEdge - effort) / PERCENT);
    const made = random.chance(chance + edge * EDGE_PER_POINT + bonus - 0.02);
    const passer = start === "putback" ? player : this.choose(attack, "passing");
    const assist = made && passer !== player && random.chance(CHANCES.assist) ? passer : undefined;
    const blocker = zone === "paint" ? this.choose(defence, "blocking") : marker;
    const blockChance = zone === "paint" ? CHANCES.blockInPaint : CHANCES.blockElsewhere;
    const block = !made && random.chance(blockChance) ? blocker : undefined;
    this.note(attack, { kind: "shot", player, zone, made, assist, block });
    if (!made) {
      this.rebound();
    } else if (zone === "paint" && random.chance(CHANCES.foulOnBasketInPaint) && this.canFoul) {
      this.callFoul(player, "basket");
      this.shootFreeThrows(player, 1);
    } else {
      this.changeSides("basket");
      if (this.wantsTimeout()) this.callTimeout();
    }
  }

  private markerOf(attacker: number): number {
    const { onCourt } = this.keeper;
    return onCourt[this.defence][onCourt[this.attack].indexOf(attacker)];
  }

  private get shotClock(): number {
    const isShort = ["frontCourt", "secondChance", "putback"].includes(this.start);
    return isShort ? SHORT_SHOT_CLOCK : SHOT_CLOCK;
  }

  /** Whether the match can end with this period. */
  private get isDeciding(): boolean {
    return this.period >= QUARTERS - 1;
  }

  /** Whether the side with the ball wins by holding it until the buzzer. */
  private get canRunOutClock(): boolean {
    return this.isDeciding && this.deficit < 0 && this.clock <= this.shotClock;
  }

  /** By how many points the side with the ball trails. */
  private get deficit(): number {
    const { result } = this.keeper;
    return result[this.defence].score - result[this.attack].score;
  }

  /** A side far ahead eases off and one far behind digs in, which keeps scores believable. */
  private comeback(): number {
    return this.deficit * 0.002;
  }

  private chooseZone(): Zone {
    const roll = this.random.next();
    if (this.start === "putback") return "paint";
    // Only a three-pointer can still save the match.
    if (this.isDeciding && this.deficit === 3 && this.clock <= SPARE_SECONDS) return "three";
    if (this.start === "break") return roll < CHANCES.shotFromPaintOnBreak ? "paint" : "three";
    const { paint, mid } = SHOTS[this.tactics[this.attack].TacOff ?? 0] ?? BALANCED_SHOTS;
    if (roll < paint) return "paint";
    return roll < paint + mid ? "mid" : "three";
  }

  private guardEdge(zone: Zone): number {
    const guarded = GUARDED[this.tactics[this.defence].TacDef ?? 0];
    if (!guarded || zone === "mid") return 0;
    return zone === guarded ? GUARD_EDGE : -GUARD_EDGE;
  }

  private rebound(): void {
    const { random } = this;
    const offensive = random.chance(CHANCES.offensiveRebound + this.lead("rebounding"));
    const side = offensive ? this.attack : this.defence;
    this.clock--;
    this.rebounder = this.choose(side, "rebounding");
    this.note(side, { kind: "rebound", player: this.rebounder, offensive });
    if (offensive) this.start = random.chance(CHANCES.putback) ? "putback" : "secondChance";
    else this.changeSides(random.chance(CHANCES.breakAfterRebound) ? "break" : "rebound");
  }

  private changeSides(start: Start): void {
    this.attack = this.defence;
    // A fast break so late would leave the other side too little time for a last shot.
    this.start = start === "break" && this.clock < 15 ? "rebound" : start;
  }

  private wantsTimeout(): boolean {
    const { result } = this.keeper;
    const trailing = result[this.attack].score < result[this.defence].score;
    const budget = TIMEOUTS_BY_QUARTER[Math.min(this.period, QUARTERS - 1)];
    const hasOne = this.keeper.teams[this.attack].timeouts < budget;
    const chance = trailing ? CHANCES.timeoutIfBehind : CHANCES.timeout;
    return hasOne && this.random.chance(chance) && !this.canRunOutClock;
  }

  private callTimeout(): void {
    this.note(this.attack, { kind: "timeout" });
    this.deadBall(this.attack, "frontCourt");
  }

  private deadBall(attack: Side, start: Start): void {
    this.attack = attack;
    this.start = start;
    this.substitute();
  }

  private substitute(): void {
    const minute = this.period * 12 + (periodSeconds(this.period) - this.clock) / 60;
    for (const side of SIDES) {
      const { players, minutes } = this.setup.sides[side];
      this.keeper.onCourt[side].forEach((leaving, slot) => {
        const shifted = minute + ((slot + side) % 3) - 1;
        const halfSpell = (MATCH_MINUTES - (minutes?.[slot] ?? players[slot].freshMinutes)) / 4;
        const rests = BENCH_TIMES.some(
          (middle) => shifted >= middle - halfSpell && shifted < middle + halfSpell,
        );
        const relief = slot + ON_COURT;
        const player = rests && relief < players.length ? relief : slot;
        if (player !== leaving) this.note(side, { kind: "substitution", slot, player, leaving });
      });
    }
  }

  /** Picks one of the side's players on the court. High ratings are strongly favoured. */
  private choose(side: Side, rating: Rating): number {
    return this.random.weighted(this.keeper.onCourt[side], (player) => {
      const value = this.ratingOf(side, player, rating);
      return value * value * value;
    });
  }

  /** By how much the attackers' lead in a rating over the defenders raises their chances. */
  private lead(rating: Rating): number {
    const [attackers, defenders] = [this.attack, this.defence].map((side) =>
      sumOf(this.keeper.onCourt[side], (player) => this.ratingOf(side, player, rating)),
    );
    return ((attackers - defenders) / ON_COURT) * LEAD_PER_POINT;
  }

  /** A rating at this minute of the match. It falls as the player tires. */
  private ratingOf(side: Side, player: number, rating: Rating): number {
    const fresh = this.setup.sides[side].players[player];
    const frames = this.keeper.result[side].lines[player][Stat.FramePlayed];
    const excess = frames / FRAMES_PER_SECOND / 60 - fresh.freshMinutes;
    return excess > 0 ? Math.max(1, fresh[rating] - TIRING * excess) : fresh[rating];
  }

  private note(side: Side, action: Action): void {
    const { period, clock, start } = this;
    const play: Play = Object.assign(action, { side, period, clock, start });
    this.plays.push(play);
    this.keeper.note(play);
  }
}
