import type { Side } from "../match/types";
import { distance, type Point } from "./court";

/** In pixels a frame. */
export const PACE = { walk: 2.2, jog: 3.9, run: 5.4, sprint: 6.6 };

const TOP_SPEED = 12;
/** The share of a change of speed that a player makes in one frame. */
const AGILITY = 0.15;
const HURRIED_AGILITY = 0.35;
/**
 * In one frame, a player covers no more than this share of the remaining distance, so he slows down
 * as he arrives.
 */
const BRAKING = 0.11;
const HURRIED_BRAKING = 0.3;
const SETTLING_FRAMES = 5;
const WAYPOINT_REACH = 40;

interface Appointment {
  where(): Point;
  frame: number;
  pace: number;
  underWay: boolean;
}

/**
 * One of the ten markers on the floor. A substitute takes over the marker of the player he
 * replaces.
 */
export class Actor implements Point {
  x: number;
  y: number;
  readonly velocity: Point = { x: 0, y: 0 };
  /** Whether he follows the opponent he guards. He stops when he is sent somewhere. */
  guarding = false;
  private goal: Point;
  private via?: Point;
  private pace = PACE.jog;
  private appointment?: Appointment;

  constructor(
    readonly side: Side,
    readonly slot: number,
    start: Point,
  ) {
    this.x = start.x;
    this.y = start.y;
    this.goal = start;
  }

  get speed(): number {
    return Math.sqrt(this.velocity.x ** 2 + this.velocity.y ** 2);
  }

  /** Whether he is on his way to an appointment. Other players then give way to him. */
  get isHurrying(): boolean {
    return this.appointment?.underWay ?? false;
  }

  go(goal: Point, pace = PACE.jog, via?: Point): void {
    this.aim(goal, pace);
    this.via = via;
    this.guarding = false;
    this.appointment = undefined;
  }

  guard(): void {
    this.go(this.goal);
    this.guarding = true;
  }

  /** Changes the goal, but doesn't cancel an appointment. */
  aim(goal: Point, pace: number): void {
    this.goal = goal;
    this.pace = pace;
  }

  /**
   * Has the player be at a place at `frame`. He leaves once he has to move at `pace` to get there
   * in time. At a pace of 0, he leaves at once.
   */
  arrive(where: Point | (() => Point), frame: number, pace = 0): void {
    const place = typeof where === "function" ? where : () => where;
    this.appointment = { where: place, frame, pace, underWay: false };
  }

  move(frame: number): void {
    if (!this.keepAppointment(frame)) {
      if (this.via && distance(this, this.via) < WAYPOINT_REACH) this.via = undefined;
      const speed = this.via ? this.pace : Math.min(this.pace, distance(this, this.goal) * BRAKING);
      this.steer(this.via ?? this.goal, speed, AGILITY);
    }
    this.x += this.velocity.x;
    this.y += this.velocity.y;
  }

  private keepAppointment(frame: number): boolean {
    const { appointment } = this;
    if (!appointment) return false;
    const place = appointment.where();
    const frames = Math.max(1, appointment.frame - frame - SETTLING_FRAMES);
    const way = distance(this, place);
    appointment.underWay ||= frames === 1 || way >= frames * appointment.pace;
    if (!appointment.underWay) return false;
    this.steer(place, Math.min(TOP_SPEED, way / frames, way * HURRIED_BRAKING), HURRIED_AGILITY);
    if (frame >= appointment.frame) this.go(place, PACE.walk);
    return true;
  }

  private steer(to: Point, speed: number, agility: number): void {
    const share = speed / (distance(this, to) || 1);
    this.velocity.x += ((to.x - this.x) * share - this.velocity.x) * agility;
    this.velocity.y += ((to.y - this.y) * share - this.velocity.y) * agility;
  }
}
