import { ZdbData } from "../ZdbData";

/** A daily drill. Ids run from 1 without gaps. */
export class CZdbTrainingSubject extends ZdbData {
  Id = 0;
  Name = "";
  SequenceID = 0;
  TrainingLevel = 0;
  TrainingIcon = "";
  EnergyConsumption = 0;
  Skill1 = 0;
  TrainingSpeed1 = 0;
  Skill2 = 0;
  TrainingSpeed2 = 0;
  Skill3 = 0;
  TrainingSpeed3 = 0;
  Skill4 = 0;
  TrainingSpeed4 = 0;
  Skill5 = 0;
  TrainingSpeed5 = 0;
  Skill6 = 0;
  TrainingSpeed6 = 0;
  TrainingSound = "";
  TrainingDesc = "";
  TrainingAbility = 0;
  TrainingPotential = 0;
  multiplier = 0;
}

/** What a player practises during a business activity. */
export class CZdbTrainingCommercial extends CZdbTrainingSubject {}

/** A subject of cycle training. */
export class CZdbTrainingCyclesubject extends ZdbData {
  Id = 0;
  Name = "";
  SequenceID = 0;
  TrainingLevel = 0;
  TrainingIcon = "";
  Skill1 = 0;
  TrainingSpeed1 = 0;
  Skill2 = 0;
  TrainingSpeed2 = 0;
  Skill3 = 0;
  TrainingSpeed3 = 0;
  Skill4 = 0;
  TrainingSpeed4 = 0;
  Skill5 = 0;
  TrainingSpeed5 = 0;
  Skill6 = 0;
  TrainingSpeed6 = 0;
  TrainingDesc = "";
  TrainingAbility = 0;
  TrainingPotential = 0;
  TrainingSpeed7 = 0;
  multiplier = 0;
}

/** How much a cycle of a given length achieves. */
export class CZdbTrainingCycleeffect extends ZdbData {
  Id = 0;
  Time = 0;
  Effect = 0;
}

/** How well a cycle suits each position. */
export class CZdbTrainingCycleposition extends ZdbData {
  Id = 0;
  Name = "";
  Position1 = 0;
  Position1Effect = 0;
  Position2 = 0;
  Position2Effect = 0;
  Position3 = 0;
  Position3Effect = 0;
  Position4 = 0;
  Position4Effect = 0;
  Position5 = 0;
  Position5Effect = 0;
  Position6 = 0;
  Position6Effect = 0;
}

/** A group of positions as the cycle screen names it. */
export class CZdbTrainingCyclepositionshow extends ZdbData {
  Id = 0;
  ShowName = "";
  PositionPG = 0;
  PositionSG = 0;
  PositionSF = 0;
  PositionPF = 0;
  PositionC = 0;
  ShowNameKey = "";
}

/** The colours of one band of training time. */
export class CZdbTrainingCyclesubjecttime extends ZdbData {
  Id = 0;
  Lowerlimit = 0;
  Toplimit = 0;
  Color = "";
  Color2 = "";
  Color3 = "";
}

/**
 * A band of training effect. At this effect, a point takes more than `Lowerlimit` and at most
 * `Toplimit` seconds.
 */
export class CZdbTrainingEffect extends ZdbData {
  Id = 0;
  Name = "";
  Lowerlimit = 0;
  Toplimit = 0;
  Color = "";
  ColorDown = "";
  EffectIcon = "";
}

/** Training speed in percent at an age. */
export class CZdbTrainingFactorAge extends ZdbData {
  Id = 0;
  Age = 0;
  TrainingSpeed = 0;
}

/** Training speeds in percent for players whose body mass index, as a whole number, is `BMI`. */
export class CZdbTrainingFactorBmi extends ZdbData {
  Id = 0;
  BMI = 0;
  Skill1 = 0;
  TrainingSpeed1 = 0;
  Skill2 = 0;
  TrainingSpeed2 = 0;
  Skill3 = 0;
  TrainingSpeed3 = 0;
  Skill4 = 0;
  TrainingSpeed4 = 0;
  Skill5 = 0;
  TrainingSpeed5 = 0;
  Skill6 = 0;
  TrainingSpeed6 = 0;
  Skill7 = 0;
  TrainingSpeed7 = 0;
  Skill8 = 0;
  TrainingSpeed8 = 0;
  Skill9 = 0;
  TrainingSpeed9 = 0;
  Skill10 = 0;
  TrainingSpeed10 = 0;
}

/** Training speeds in percent at a height. */
export class CZdbTrainingFactorHeight extends ZdbData {
  Id = 0;
  HeightMS = 0;
  HeightIS = "";
  Skill1 = 0;
  TrainingSpeed1 = 0;
  Skill2 = 0;
  TrainingSpeed2 = 0;
  Skill3 = 0;
  TrainingSpeed3 = 0;
  Skill4 = 0;
  TrainingSpeed4 = 0;
  Skill5 = 0;
  TrainingSpeed5 = 0;
  Skill6 = 0;
  TrainingSpeed6 = 0;
  Skill7 = 0;
  TrainingSpeed7 = 0;
  Skill8 = 0;
  TrainingSpeed8 = 0;
  Skill9 = 0;
  TrainingSpeed9 = 0;
  Skill10 = 0;
  TrainingSpeed10 = 0;
}

/** Training speed in percent when an attribute stands at `Id` percent of the league's ceiling. */
export class CZdbTrainingFactorLeague extends ZdbData {
  Id = 0;
  TrainingSpeed = 0;
}

/** The base training time at the attribute level `Id`. */
export class CZdbTrainingFactorLevel extends ZdbData {
  Id = 0;
  basetime = 0;
}

/** Training speed in percent when an ability stands at `Id` percent of its potential. */
export class CZdbTrainingFactorPotential extends ZdbData {
  Id = 0;
  TrainingSpeed = 0;
}

/** A coach level. */
export class CZdbTrainer extends ZdbData {
  Id = 0;
  level = 0;
  Leaguelevel = 0;
  Percent = 0;
  Price = 0;
  Attribute = 0;
  Key = "";
}

/**
 * When coaches of a level are on sale: from the first day of the season until the first day whose
 * column, such as `Day5`, is 0. The client doesn't use the times in the other columns.
 */
export class CZdbTrainerDaily extends ZdbData {
  Id = 0;
  Level = 0;
  Day1 = 0;
  Day1time1 = 0;
  Day1time2 = 0;
  Day2 = 0;
  Day2time1 = 0;
  Day2time2 = 0;
  Day3 = 0;
  Day3time1 = 0;
  Day3time2 = 0;
  Day4 = 0;
  Day4time1 = 0;
  Day4time2 = 0;
  Day5 = 0;
  Day5time1 = 0;
  Day5time2 = 0;
  Day6 = 0;
  Day6time1 = 0;
  Day6time2 = 0;
  Day7 = 0;
  Day7time1 = 0;
  Day7time2 = 0;
  Day8 = 0;
  Day8time1 = 0;
  Day8time2 = 0;
  Day9 = 0;
  Day9time1 = 0;
  Day9time2 = 0;
  Day10 = 0;
  Day10time1 = 0;
  Day10time2 = 0;
  Day11 = 0;
  Day11time1 = 0;
  Day11time2 = 0;
  Day12 = 0;
  Day12time1 = 0;
  Day12time2 = 0;
  Day13 = 0;
  Day13time1 = 0;
  Day13time2 = 0;
  Day14 = 0;
  Day14time1 = 0;
  Day14time2 = 0;
  Day15 = 0;
  Day15time1 = 0;
  Day15time2 = 0;
  Day16 = 0;
  Day16time1 = 0;
  Day16time2 = 0;
  Day17 = 0;
  Day17time1 = 0;
  Day17time2 = 0;
  Day18 = 0;
  Day18time1 = 0;
  Day18time2 = 0;
}

/** A kind of coach. */
export class CZdbTrainerType extends ZdbData {
  Id = 0;
  Number = 0;
  Key = "";
}
