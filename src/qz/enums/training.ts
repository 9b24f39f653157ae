/** A coach's speciality. */
export enum ETrainerType {
  /**
   * In `ETrainerMarketFilterType` a speciality's flag is 1 shifted left by its number less one:
   * `Playmaking`, 5, has flag 16. Renumbering here breaks that match.
   */
  OutsideScoring = 1,
  InsideScoring = 2,
  OutsideDefense = 3,
  InsideDefense = 4,
  Playmaking = 5,
  Rebounding = 6,
}

/** The projects of daily training. */
export enum EUsuallyTrainingProject {
  PostStep = 1,
  InsideDefense = 2,
  DefensiveRebound = 3,
  BallHanding = 4,
  PassingAccuracy = 5,
  Isolation = 6,
  MindRangeJumper = 7,
  Layup = 8,
  PermeterDefense = 9,
  ThreePointer = 10,
  ShotContest = 11,
}

export enum ETrainingReportType {
  USUALLY_TRAIN = 1,
  FREE_VIDEO_TRAIN = 2,
  PAID_VIDEO_TRAIN = 3,
  PLAYER_AGED = 4,
  BusinessActivity = 5,
}

/** Why the window with the training results opens. */
export enum ETrainingIncresedAttributeType {
  ChangeSubject = 1,
  AllIncreased = 2,
  BusinessActivity = 3,
}

/**
 * `Usually` is 0 and so falsy: an optional argument of this type has to be compared with
 * undefined.
 */
export enum ETrainingType {
  Usually = 0,
  Cycle = 1,
}

export enum ETrainingTab {
  UsuallyTraining = 0,
  PeriodizationTraining = 1,
  TrainingReport = 2,
  Trainer = 3,
}
