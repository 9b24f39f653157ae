/** The events that the client acts on, each with the id of its row in the `live_text` table. */
export enum EventMap {
  StartGameJump = 1,
  JumpBallOverTime,
  QuarterStart,
  QuarterEnd,
  GameOver,
  TimeOut,
  TimeOutOver,
  Substitution,

  PassBall = 20,
  Shot,
  ShotIn,
  ShotInByAst,
  ShotNotIn,
  SlumDunkNormal,
  DunkInNotAst,
  Block,

  GetRebound = 40,
  DefRebound,
  OffRebound,

  DrawFoul = 50,
  FoulNormal,
  FoulOnShot,
  FoulOnAtk,
  ShotNotInFoul,
  DunkNotInFoul,
  FoulShot,
  FreeThrowIn,
  FreeThrowNotIn,

  Steal = 70,
  StealTouchBall,
  OutOfBound,
  OutOfBoundBySomeBody,
  ThrowInVio,
  ShotTimeVio,
  ShotTimeVioText2,
  EightSecondVioText1,
  Atk3S,
  Def3S,
}

/** What an event's parameter stands for, as given by the `Location` columns of `live_text`. */
export enum EParamKind {
  None,
  Player,
  Value,
  Team,
  ShotType,
  InjuryType,
}

/** The types of shot, in the order of their numbers, which start at 1. */
export const SHOT_TYPES = [
  "layup",
  "drivingLayup",
  "reverseLayup",
  "fingerRoll",
  "floater",
  "hook",
  "putback",
  "dunk",
  "jumper",
  "elbowJumper",
  "baselineJumper",
  "pullUp",
  "fadeaway",
  "bankShot",
  "cornerThree",
  "wingThree",
  "topThree",
  "stepBackThree",
  "deepThree",
] as const;

export type ShotType = (typeof SHOT_TYPES)[number];

/** The language keys of the shot types. */
export const shotTypeText: readonly string[] = SHOT_TYPES.map((type) => `live_shot_${type}`);
