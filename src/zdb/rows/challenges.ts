import { ZdbData } from "../ZdbData";

/**
 * A chapter challenge: `Serial` is its opponent, `Para1` to `Para3` are its star conditions and
 * `Para5` is the challenge before it.
 */
export class CZdbChallengeBonus extends ZdbData {
  ID = 0;
  Serial = 0;
  Chance = 0;
  BonusId1 = 0;
  BonusId2 = 0;
  BonusId3 = 0;
  Para1 = 0;
  Para2 = 0;
  Para3 = 0;
  Para4 = 0;
  Para5 = 0;
  Para6 = 0;
  Key1 = "";
  Order = 0;
}

/** The opposing team of a chapter challenge. */
export class CZdbChallengeEnemy extends ZdbData {
  Id = 0;
  Name = "";
  PlayerId = "";
  startPG = 0;
  startSG = 0;
  startSF = 0;
  startPF = 0;
  startC = 0;
  TeamIcon = "";
  OffensiveId = 0;
  DefensiveId = 0;
  Chemical = 0;
  Base = 0;
  Home = 0;
  Advantages = "";
  InsideScoring = 0;
  OutsideScoring = 0;
  Playmaking = 0;
  InsideDefense = 0;
  OutsideDefense = 0;
  Rebounding = 0;
}

/** A chapter. */
export class CZdbChallengeGroup extends ZdbData {
  Id = 0;
  Name = "";
  Explain = "";
  LogoType1 = "";
  LogoType2 = "";
}

/** The fee for the day's n-th challenge of another club. The last row also covers later ones. */
export class CZdbChallengePay extends ZdbData {
  Id = 0;
  money = 0;
}

/**
 * A star condition. `Achive` and `Achieve` are two columns; the second names the `require_type`
 * row.
 */
export class CZdbChallengeRequire extends ZdbData {
  Id = 0;
  Type = 0;
  Target = 0;
  Playertype = 0;
  Determine = 0;
  Number = 0;
  Position = 0;
  AnalysisID1 = 0;
  AnalysisData1 = 0;
  AnalysisID2 = 0;
  AnalysisData2 = 0;
  AnalysisID3 = 0;
  AnalysisData3 = 0;
  AnalysisID4 = 0;
  AnalysisData4 = 0;
  AnalysisID5 = 0;
  AnalysisData5 = 0;
  Achive = 0;
  Achieve = 0;
  AnalysisUnit1 = 0;
  AnalysisUnit2 = 0;
  AnalysisUnit3 = 0;
  AnalysisUnit4 = 0;
  AnalysisUnit5 = 0;
}

/**
 * The word for a number in a star condition, such as a position. `IDKey` is the word's text key.
 */
export class CZdbRequireKey extends ZdbData {
  Id = 0;
  AnalysisID = 0;
  Type = 0;
  Position = 0;
  AnalysisUnit = 0;
  IDKey = "";
  DEC = "";
}

/**
 * The wording of a kind of star condition: `Achieve` is the key of the text. A column from `Type`
 * to `AnalysisUnit5` is 1 if the text contains the condition's value from the same column.
 */
export class CZdbRequireType extends ZdbData {
  Id = 0;
  Name = "";
  Type = 0;
  Position = 0;
  Number = 0;
  AnalysisData1 = 0;
  AnalysisID1 = 0;
  AnalysisUnit1 = 0;
  AnalysisData2 = 0;
  AnalysisID2 = 0;
  AnalysisUnit2 = 0;
  AnalysisData3 = 0;
  AnalysisID3 = 0;
  AnalysisUnit3 = 0;
  AnalysisData4 = 0;
  AnalysisID4 = 0;
  AnalysisUnit4 = 0;
  AnalysisData5 = 0;
  AnalysisID5 = 0;
  AnalysisUnit5 = 0;
  Achieve = "";
}

/** A condition on match statistics. */
export class CZdbStatsRequire extends ZdbData {
  Id = 0;
  Type = 0;
  Target = 0;
  Playertype = 0;
  Determine = 0;
  Number = 0;
  Position = 0;
  AnalysisID1 = 0;
  AnalysisData1 = 0;
  AnalysisID2 = 0;
  AnalysisData2 = 0;
  AnalysisID3 = 0;
  AnalysisData3 = 0;
  AnalysisID4 = 0;
  AnalysisData4 = 0;
  AnalysisID5 = 0;
  AnalysisData5 = 0;
  Name = "";
}
