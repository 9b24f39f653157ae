/*
 * Tells a match play by play. For each play, it picks an event and the ids that fill it in, sends
 * them to the tape, and may show a medal for a player who did well. Baskets and made free throws
 * also update the current run and the last leader, from which further remarks follow. Margins and
 * totals come from the scoreboard's keeper, so a play must be counted there before it is reported,
 * or the remarks would lag one score behind.
 */
import { Remark } from "../../content/facts/commentary";
import { EventMap, SHOT_TYPES, type ShotType } from "../../src/qz/match/MatchEventMap";
import { EPlayerData } from "../../src/qz/QGameEnum";
import {
  otherSide,
  type Play,
  type PlayOf,
  QUARTERS,
  type Side,
  type TurnoverCause,
} from "../match/types";
import type { Random } from "../random";
import type { Actor } from "./Actor";
import { type Feat, medalsFor } from "./medals";
import { indexOf, teamOf } from "./numbering";
import type { Scoreboard } from "./Scoreboard";
import type { Tape } from "./Tape";

/**
 * Steals are left out because they name two players, while these events name just the one who lost
 * the ball.
 */
const VIOLATIONS: Record<Exclude<TurnoverCause, "steal">, EventMap> = {
  badPass: EventMap.OutOfBound,
  lostBall: EventMap.OutOfBoundBySomeBody,
  charge: EventMap.FoulOnAtk,
  threeSeconds: EventMap.Atk3S,
  shotClock: EventMap.ShotTimeVio,
};
const FOULS = {
  floor: EventMap.FoulNormal,
  shot: EventMap.ShotNotInFoul,
  basket: EventMap.FoulOnShot,
};
const MEDAL_CHANCE = 0.8;
/** How many unanswered points, and how many points of one player, are worth a remark. */
const RUN = 8;
const BIG_NIGHT = 20;

/**
 * Turns plays into commentary events, with occasional remarks, and shows the medals that helped.
 */
export class Commentator {
  /**
   * The points that one side has scored since the other last scored.
   */
  private run = { side: 0, points: 0 };
  /**
   * The side that was last ahead. It stays set while the score is level, so a side that is caught
   * and then pulls ahead again doesn't count as taking the lead.
   */
  private leader?: Side;

  constructor(
    private readonly tape: Tape,
    private readonly board: Scoreboard,
    private readonly random: Random,
  ) {}

  say(id: EventMap | Remark, ...params: (string | number)[]): void {
    this.tape.tell({ ids: [id], params });
  }

  /** Now and then, says something about players on the floor. */
  remark(chance: number, id: EventMap | Remark, ...actors: Actor[]): void {
    // The chance is drawn first, even if nothing is said, so a call always uses up one random
    // number.
    if (!this.random.chance(chance)) return;
    const { onCourt } = this.board.keeper;
    // A marker knows just its slot. `onCourt` gives the place in the squad of the player who holds
    // that slot now, which changes with substitutions.
    this.say(id, ...actors.map(({ side, slot }) => this.idOf(side, onCourt[side][slot])));
  }

  /** Called once the play is in the box score. */
  report(play: Play, shotType: ShotType): void {
    const { side, period } = play;
    switch (play.kind) {
      case "jumpBall":
        this.say(period === 0 ? EventMap.StartGameJump : EventMap.JumpBallOverTime, teamOf(side));
        break;
      case "shot":
        this.reportShot(play, shotType);
        break;
      case "freeThrow": {
        const id = play.made ? EventMap.FreeThrowIn : EventMap.FreeThrowNotIn;
        this.say(id, this.idOf(side, play.player), play.attempt, play.of);
        // A miss ends here, so it earns no medal and leaves the run and the leader as they were.
        if (!play.made) break;
        this.shine(side, play.player, "freeThrow");
        this.followScore(play, 1);
        break;
      }
      case "rebound":
        this.say(
          play.offensive ? EventMap.OffRebound : EventMap.GetRebound,
          this.idOf(side, play.player),
        );
        this.shine(side, play.player, "rebound");
        break;
      case "turnover":
        this.reportTurnover(play);
        break;
      case "foul": {
        // The side of a foul is the one that committed it, so the victim is found on the other
        // side.
        const victim = this.idOf(otherSide(side), play.victim);
        this.say(FOULS[play.on], victim, this.idOf(side, play.player));
        if (play.injury) this.say(Remark.Injury, victim, play.injury);
        break;
      }
      case "substitution": {
        // The player coming in is named before the one leaving.
        const players = [play.player, play.leaving].map((place) => this.idOf(side, place));
        this.say(EventMap.Substitution, teamOf(side), ...players);
        break;
      }
      case "timeout":
        this.say(EventMap.TimeOut, teamOf(side));
        break;
      case "periodEnd":
        // Periods count from 0 in a play and from 1 in the text.
        this.say(breakAfter(play), period + 1);
        break;
    }
  }

  private reportShot(play: PlayOf<"shot">, shotType: ShotType): void {
    const { side, player, assist, block } = play;
    const shooter = this.idOf(side, player);
    // Shot types count from 1 in the commentary, in the order of `SHOT_TYPES`.
    const type = SHOT_TYPES.indexOf(shotType) + 1;
    // The first case that fits wins. A block is told before an ordinary miss, and an assisted dunk
    // is told as an assisted shot, not as a dunk.
    if (block !== undefined) {
      this.say(EventMap.Block, shooter, this.idOf(otherSide(side), block));
      this.shine(otherSide(side), block, "block");
    } else if (!play.made) this.say(EventMap.ShotNotIn, shooter, type);
    else if (assist !== undefined)
      this.say(EventMap.ShotInByAst, shooter, type, this.idOf(side, assist));
    else if (shotType === "dunk") this.say(EventMap.SlumDunkNormal, shooter);
    else this.say(EventMap.ShotIn, shooter, type);
    if (!play.made) return;
    this.shine(side, player, play.zone);
    if (assist !== undefined) this.shine(side, assist, "assist");
    this.followScore(play, play.zone === "three" ? 3 : 2);
  }

  private reportTurnover({ side, player, cause, steal = 0 }: PlayOf<"turnover">): void {
    if (cause !== "steal") {
      this.say(VIOLATIONS[cause], this.idOf(side, player));
      return;
    }
    this.say(EventMap.Steal, this.idOf(side, player), this.idOf(otherSide(side), steal));
    this.shine(otherSide(side), steal, "steal");
  }

  /**
   * Makes at most one remark after a score, trying a run first, then a change of lead, a level
   * score and a big night. The run and the leader are updated even when nothing is said.
   */
  private followScore(
    { side, player, period }: PlayOf<"shot" | "freeThrow">,
    points: number,
  ): void {
    const { result } = this.board.keeper;
    const margin = result[side].score - result[otherSide(side)].score;
    const total = result[side].lines[player][EPlayerData.PTS];
    // Must be worked out before the next line stores the new leader, or it would always be false.
    const takesLead = margin > 0 && this.leader !== side;
    if (margin > 0) this.leader = side;
    // A score by the other side starts the run again: after 6 points for one side, a three by the
    // other gives a run of 3, and another two makes it 5.
    this.run = { side, points: points + (this.run.side === side ? this.run.points : 0) };

    // Free throws add to a run but don't trigger this remark, as they bring a single point. Later
    // baskets in the same run repeat it with the new total.
    if (this.run.points >= RUN && points > 1) this.say(Remark.Run, teamOf(side), this.run.points);
    else if (takesLead && period > 0) this.say(Remark.LeadChange, teamOf(side));
    else if (margin === 0 && period >= QUARTERS - 1) this.say(Remark.Level, teamOf(side));
    else if (total >= BIG_NIGHT && total % 10 < points) {
      this.say(Remark.BigNight, this.idOf(side, player), total);
    }
  }

  private shine(side: Side, place: number, feat: Feat): void {
    const { setup } = this.board;
    const skills = medalsFor(setup.sides[side].players[place], feat);
    // Without a fitting medal, no random number is drawn.
    if (skills.length === 0 || !this.random.chance(MEDAL_CHANCE)) return;
    this.tape.showMedal(indexOf(setup, side, place), this.random.pick(skills));
  }

  private idOf(side: Side, place: number): string {
    return this.board.setup.sides[side].players[place].id;
  }
}

/**
 * The end of the match is checked first, because it too can fall in the last quarter or later. If
 * such a period isn't final, overtime follows. Period 1 is the second quarter, hence half-time.
 */
function breakAfter({ period, final }: PlayOf<"periodEnd">): Remark {
  if (final) return Remark.FinalHorn;
  if (period >= QUARTERS - 1) return Remark.Overtime;
  return period === 1 ? Remark.HalfTime : Remark.QuarterOver;
}
