export const FRAMES_PER_SECOND = 30;
export const SECTION_COUNT = 13;
/** Players on the court per club. The home club has the slots 0 to 4, and the away club 5 to 9. */
export const ON_COURT = 5;
/**
 * Added to a player's relative move before it is stored, so that its five unsigned bits can hold
 * -16 to 15.
 */
export const MOVE_BIAS = 16;

export enum ETeam {
  None,
  Home,
  Away,
}

/** What the ball is doing, which decides its size and its sounds. */
export enum EBallTaskType {
  None,
  BallLocation,
  BallStatic,
  BallPassBall,
  BallOnThePlayer,
  BallShot,
  BallLayup,
  BallRebound,
  BallHiding,
  BallBlockRebound,
  BallReadyToFreeThrow,
  BallFreeThrow,
  BallMoveTo,
  BallOnTheFloorBounce,
  BallOnTheFloorRoll,
}

/** The values of a ball task's `param4` that mean something to the client. */
export enum EBallTaskParam {
  /** The shot follows the second of its two curves. */
  OtherArc = 2,
  /**
   * In flight, the ball neither rises nor falls: `CurBall.scale_progress` stays as the previous
   * task left it.
   */
  KeepProgress = 9,
}

/** The flags of a frame's state word. */
export enum EFrameState {
  ballState = 1 << 0,
  timeState = 1 << 1,
  scoreState = 1 << 2,
}

/** The flags of a frame's state byte. */
export enum EFrameState2 {
  box_score_change_state = 1 << 0,
  extra_ball_info = 1 << 1,
  change_player_defchange = 1 << 2,
  pauseState = 1 << 4,
  defChangeState = 1 << 5,
  staminaChangeState = 1 << 6,
  medalChangeState = 1 << 7,
}
