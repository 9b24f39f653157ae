/** Which lineup is being edited. */
export enum ERosterType {
  /** The club's standing lineup. */
  SelfRoster = 1,
  /** Preset for one scheduled match. */
  MatchRoster = 2,
  PvPRoster = 3,
  ChallengeRoster = 4,
}

/** A player's kind of slot in a lineup. */
export enum EPlayerRosterType {
  Starting = 1,
  Bench = 2,
  Reserve = 3,
  DNP = 4,
}

export enum EDefensiveInstensity {
  Relaxed = 1,
  Normal = 2,
  Clutch = 3,
}

/** A lineup's key players. Code adds a list index to a `First`, so each `Second` is 1 higher. */
export enum ERosterKeyPoint {
  AtkOutFirst = 1,
  AtkOutSecond = 2,
  AtkInFirst = 3,
  AtkInSecond = 4,
  DefOutFirst = 5,
  DefOutSecond = 6,
  DefInFirst = 7,
  DefInSecond = 8,
}

/** What a lineup's attack or defence concentrates on. */
export enum ETacticType {
  Equilibria = 1,
  OutsideLines = 2,
  InsideLine = 3,
}

export enum ERosterTab {
  LineUp = 0,
  Tactic = 1,
  Strategy = 2,
  Rank = 3,
}
