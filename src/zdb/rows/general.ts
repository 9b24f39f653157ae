import { ZdbData } from "../ZdbData";

/** A country or region, with its flag, its default language and the names its players get. */
export class CZdbCountry extends ZdbData {
  Id = 0;
  Name = "";
  ShortName = "";
  TimeDifference = 0;
  Zone = 0;
  PlayerFirstName = "";
  PlayerLastName = "";
  AvatarType1 = 0;
  Value1 = 0;
  AvatarType2 = 0;
  Value2 = 0;
  AvatarType3 = 0;
  Value3 = 0;
  AvatarType4 = 0;
  Value4 = 0;
  AvatarType5 = 0;
  Value5 = 0;
  NationalFlag = "";
  DefaultLanguage = 0;
  EnglishName = "";
  Continent = 0;
  Continent_name = "";
  Real_name = 0;
  Nation_rank = 0;
  World_rank = 0;
}

/** A language on offer; `Text` is the code that the settings store. */
export class CZdbSettingLanguage extends ZdbData {
  Id = 0;
  Language = "";
  Text = "";
  Text1 = "";
  Text1_ios = "";
  Text2 = "";
  Text1_temp = "";
}

/** A tunable number. `Unit` and `Introduction` are for whoever edits the table. */
export class CZdbParameter extends ZdbData {
  Id = 0;
  Value = 0;
  Unit = "";
  Introduction = "";
}

/** A section of the language tables. */
export class CZdbLanguageId extends ZdbData {
  Id = 0;
  section_id = 0;
  section = "";
}

/** A word that the text filter refuses. */
export class CZdbFilterKeysName extends ZdbData {
  ID = 0;
  Content = "";
}

/** A word of the text filter's second list. */
export class CZdbFilterKeysNameEx extends CZdbFilterKeysName {}

/** The Chinese spelling of a first name. */
export class CZdbCnFirstname extends ZdbData {
  Id = 0;
  English = "";
  Chinese = "";
}

/** The Chinese spelling of a last name. */
export class CZdbCnLastname extends CZdbCnFirstname {}

/** What a club must have done before a feature opens. */
export class CZdbUnlockfunction extends ZdbData {
  ID = 0;
  Unlock_condition = 0;
  Para1 = 0;
  Key = "";
  Desc = "";
}
