import { PERCENT } from "../../../utils/numbers";
import type { CZdbBallMove } from "../../../zdb/rows";
import { Math2d } from "../../common/Math2d";
import type { MatchAudios } from "../MatchAudios";
import type { ExBall, FrameBall } from "../record/fields";
import { EBallTaskParam, EBallTaskType, ETeam, FRAMES_PER_SECOND } from "../record/format";
import { BallMove, type Point } from "./BallMove";
import type { CurPlayer, Lineups } from "./Lineups";

export enum EBallState {
  Hand = 1,
  Shot,
  Pass,
  Dunk,
}

/** The places of rows in the `ball_move` table, counted from 1. */
export enum EBallMoveRow {
  Pass = 1,
  Shot = 3,
  Rebound,
  OtherShot,
  Bounce,
  Blocked,
  RunningDribble,
  StandingDribble,
}

/** How a row of the `ball_move` table gives the ball's size halfway through a task. */
export enum EBallPeak {
  Fixed = 1,
  ByDuration,
}

/** What the ball needs to know for one display tick. */
export interface BallScene {
  playSpeed: number;
  frameIndex: number;
  /** The rows of the `ball_move` table. */
  curves: readonly CZdbBallMove[];
  /** The left basket, then the right. */
  baskets: readonly Readonly<Point>[];
  audios: Pick<
    MatchAudios,
    | "PlayAtAwayTeamReadyToFreeThrow"
    | "StopAwayTeamReadyToFreeThrow"
    | "PlayAtChangeTeamAttack"
    | "PlayFastRunSound"
    | "PlayBallOnGround"
  >;
}

const LAYER = { behindPlayers: 1, unset: 2, beforePlayers: 3 };
const SHOTS = [EBallTaskType.BallLayup, EBallTaskType.BallShot, EBallTaskType.BallFreeThrow];
const GROUND_SOUND_PROGRESS = 0.4;
const math2d = new Math2d();

/** The ball: where the frames put it, and how it rises, falls and bounces between them. */
export class CurBall {
  /** The holder's player index; 0 for a loose ball. */
  index = 0;
  player?: CurPlayer;
  x = 0;
  y = 0;
  team = ETeam.None;
  state = EBallState.Hand;
  /** How large the ball is drawn. The court is seen from above, so the ball grows as it rises. */
  scale = 1;
  zOrder = LAYER.unset;
  /**
   * Whether a frame of the last display tick told the score, as after a basket, and the ball has not
   * moved on since.
   */
  shotIn = false;
  hide = false;
  /** Keeps `Place` from showing the hidden ball until a player takes it. */
  specialHide = false;

  speed_level = 0;
  task_type = EBallTaskType.None;
  Param4 = 0;
  /**
   * How many display ticks the task has left (`finish_frame`) and how many it has run
   * (`process_frame`).
   */
  finish_frame = 0;
  process_frame = 0;
  scale_progress = 0;

  readonly animHandler = new BallMove();
  private last_team?: ETeam;
  /** The volume of the sound that the ball is to make on the floor. Undefined if it makes none. */
  private play_audio_eff?: number;
  /**
   * Whether the sound of the ball's landing has been played for the current task. It is played only
   * once.
   */
  private _landed = false;

  Place({ index, x, y, team }: FrameBall, lineups: Lineups): void {
    if (!this.specialHide) this.hide = false;
    if (index !== this.index) {
      this.scale = 1;
      if (index !== 0) this.specialHide = false;
    }
    this.shotIn &&= x === this.x && y === this.y;
    this.index = index;
    this.player = lineups.At(index);
    if (this.player) this.state = EBallState.Hand;
    this.x = x;
    this.y = y;
    this.team = team;
  }

  /** Starts the next task. If a player now holds the ball, the previous task's counters run on. */
  StartTask(task: ExBall): void {
    if (task.task_type === EBallTaskType.None) return;
    const { finish_frame, process_frame } = this;
    const isHeld = task.task_type === EBallTaskType.BallOnThePlayer;
    this.ResumeTask(isHeld ? { ...task, finish_frame, process_frame } : task);
    this._landed = false;
  }

  ResumeTask(task: ExBall): void {
    this.speed_level = task.speed_level;
    this.task_type = task.task_type;
    this.Param4 = task.param4;
    this.finish_frame = task.finish_frame;
    this.process_frame = task.process_frame;
  }

  /** One display tick. */
  Animate(scene: BallScene): void {
    const isShot = SHOTS.includes(this.task_type) || this.state === EBallState.Shot;
    this.zOrder = isShot ? LAYER.beforePlayers : LAYER.behindPlayers;
    this._CueCrowd(scene);
    if (this.state === EBallState.Hand) this.animHandler.HandleDribbleBall(this, scene);
    if (this.finish_frame > 0) {
      this.UpdateScale(scene);
      this.process_frame++;
      this.finish_frame--;
    } else {
      this.process_frame = 0;
      this.finish_frame = 0;
    }
  }

  /** Returns the ball's size. `progress` is how much of its task is done, from 0 to 1. */
  ScaleFunction(progress: number, curves: BallScene["curves"]): number {
    const row = this.CurveIn(curves);
    const peak = row ? this._PeakOf(row) : 0;
    if (!row || peak <= 0) return 1;
    const start = row.Start / PERCENT;
    const end = row.End / PERCENT;
    this.play_audio_eff = peak < end ? row.Volume / PERCENT : undefined;
    return math2d.Equation2Values(start, 0.5, peak, end)(progress);
  }

  CurveIn(curves: BallScene["curves"]): CZdbBallMove | undefined {
    const id = this.GetStateRowDataID();
    return id && curves[id - 1];
  }

  private GetStateRowDataID(): EBallMoveRow | undefined {
    switch (this.task_type) {
      case EBallTaskType.BallPassBall:
        return EBallMoveRow.Pass;
      case EBallTaskType.BallShot:
      case EBallTaskType.BallFreeThrow:
        return this.Param4 === EBallTaskParam.OtherArc ? EBallMoveRow.OtherShot : EBallMoveRow.Shot;
      case EBallTaskType.BallRebound:
        return EBallMoveRow.Rebound;
      case EBallTaskType.BallOnTheFloorBounce:
        return EBallMoveRow.Bounce;
      case EBallTaskType.BallBlockRebound:
        return EBallMoveRow.Blocked;
      case EBallTaskType.BallOnThePlayer:
        return this.speed_level === 0 ? EBallMoveRow.StandingDribble : EBallMoveRow.RunningDribble;
      default:
        return undefined;
    }
  }

  private _PeakOf({ Scale, Value4, Value5, Value6 }: CZdbBallMove): number {
    if (Scale === EBallPeak.Fixed) return Value4 / PERCENT;
    if (Scale !== EBallPeak.ByDuration) return -1;
    const ticks = this.process_frame + this.finish_frame;
    return Value5 / PERCENT + ticks / ((Value6 / 1000) * FRAMES_PER_SECOND);
  }

  private UpdateScale({ curves, audios }: BallScene): void {
    const isHeld = this.task_type === EBallTaskType.BallOnThePlayer;
    if (!isHeld && this.Param4 !== EBallTaskParam.KeepProgress) {
      this.scale_progress = this.process_frame / (this.process_frame + this.finish_frame);
    }
    this.scale = this.ScaleFunction(this.scale_progress, curves);
    if (this.play_audio_eff === undefined || this.scale_progress <= GROUND_SOUND_PROGRESS) return;
    if (!this._landed) audios.PlayBallOnGround(this.play_audio_eff);
    this._landed = true;
    this.play_audio_eff = undefined;
  }

  private _CueCrowd({ audios }: BallScene): void {
    if (this.team === ETeam.Away && this.process_frame <= 1) {
      const task = this.task_type;
      if (task === EBallTaskType.BallReadyToFreeThrow) audios.PlayAtAwayTeamReadyToFreeThrow();
      if (task === EBallTaskType.BallFreeThrow) audios.StopAwayTeamReadyToFreeThrow();
    }
    if (this.team === this.last_team) return;
    this.last_team = this.team;
    audios.PlayAtChangeTeamAttack(this.team === ETeam.Home);
  }
}
