import { ZdbData } from "../ZdbData";

/** A kind of choice, with its text and colour. The game doesn't use this table. */
export class CZdbChooseType extends ZdbData {
  Id = 0;
  Type1 = 0;
  Type2 = 0;
  score = 0;
  Type3 = 0;
  TEXT = "";
  Color = "";
}

/** A defensive scheme. */
export class CZdbTacticDefensive extends ZdbData {
  Id = 0;
  Name = "";
  HelpDefenceMax = 0;
  HelpDefenceProbability = 0;
  PickRollBallDefenceChange = 0;
  PickRollPickDefenceChange = 0;
  Transition = 0;
  HelpDefence = 0;
  AreaTestP1 = 0;
  DistancePDivisor = 0;
}

/** An offensive scheme. */
export class CZdbTacticOffensive extends ZdbData {
  Id = 0;
  Name = "";
  InsideIsolation = 0;
  OutsideIsolation = 0;
  Offball = 0;
  Pace = 0;
  FastBreak = 0;
  FastBreakCount = 0;
  PickRoll = 0;
  PickRollType = 0;
  FastBreak2 = 0;
  AreaTestP1 = 0;
  DistancePDivisor = 0;
  Display = 0;
  Isolation = 0;
  H5Pace = 0;
}

/** How hard a team defends; `Effect` is in thousandths. */
export class CZdbDefensiveIntensityLevel extends ZdbData {
  Id = 0;
  Desc = 0;
  Key = "";
  Effect = 0;
  Morale = 0;
}

/** A level of team morale. */
export class CZdbDefensiveIntensityMorale extends ZdbData {
  Id = 0;
  Key = "";
  Color = "";
  Effect = 0;
  Value = 0;
}

/** A pick-and-roll option, offered when `Open` is 1. */
export class CZdbPickrollSet extends ZdbData {
  Id = 0;
  Open = 0;
  Name = "";
  Set = 0;
}

/** The ideal playing time at the stamina `Id`, and the bands around it. */
export class CZdbSubstitutionBestTime extends ZdbData {
  Id = 0;
  BestTime = 0;
  TimeLow1 = 0;
  TimeTop1 = 0;
  TimeLow2 = 0;
  TimeTop2 = 0;
  TimeLow3 = 0;
  TimeTop3 = 0;
  TimeLow4 = 0;
  TimeTop4 = 0;
}

/** A way the ball travels in a replay. `EBallMoveRow` gives the places of the rows in use. */
export class CZdbBallMove extends ZdbData {
  Id = 0;
  Name = "";
  Probability = 0;
  Distance = 0;
  Scale = 0;
  Value4 = 0;
  Value5 = 0;
  Value6 = 0;
  Start = 0;
  End = 0;
  Time = 0;
  Value7 = 0;
  Roll = 0;
  AllTime = 0;
  Max = 0;
  BackCentreSpeed = 0;
  BackCentreSpeed1 = 0;
  FastOrSlow = 0;
  MovePointValue1 = 0;
  MovePointSpeed = 0;
  MovePointSpeed1 = 0;
  Hand = 0;
  PlayerMoveRadius = 0;
  Point = 0;
  PlayerMoveSpeed = 0;
  PlayerMoveTime = 0;
  Volume = 0;
}

/** The commentary of a match event; `Text` lists alternative keys, separated by commas. */
export class CZdbLiveText extends ZdbData {
  Id = 0;
  Name = "";
  Text = "";
  Location0 = 0;
  Annotation0 = "";
  Location1 = 0;
  Annotation1 = "";
  Location2 = 0;
  Annotation2 = "";
  Location3 = 0;
  Annotation3 = "";
}
