/*
 * Collects helper functions in one object, so that features can call them without importing their
 * modules. Nearly all fields are plain references to functions defined elsewhere. Player names are
 * the exception, as they depend on state: `_names` starts without tables, `InitCNNameByZDB` fills
 * it, `Reset` empties it at the start of a run, and the two name methods read from it.
 */
import { g_game } from "../game/globals";
import { copyToClipboard } from "../shell/clipboard";
import { ConvertUnit } from "../utils/numbers";
import { GetBoxScoreByType, GetBoxScoreByTypeAdvantage } from "./common/boxScore";
import { TimeFrameConverter } from "./common/durations";
import { ChineseNames } from "./tools/ChineseNames";
import { GetLogoPng, GetUnionPng } from "./tools/logoParts";
import * as matchTypes from "./tools/matchTypes";
import * as players from "./tools/playerDrawing";
import { CheckCanInjuryPlay } from "./tools/playerStates";
import * as scouting from "./tools/scouting";
import { CheckIsUnLock, PlayClickSound, RefreshLabel } from "./tools/screens";
import * as season from "./tools/season";
import * as texts from "./tools/texts";
import * as times from "./tools/timeTexts";
import { AddColorFilterToItem } from "./tools/tint";
import { GetTrainingProjectEffectDesc } from "./tools/training";

/** `g_game.tools`: functions for all features, most of them from the modules in `tools/`. */
export class QGameTools {
  // Numbers and texts
  readonly FormatNumber = ConvertUnit;
  /**
   * These references are taken once, when the object is made, and a restart does not renew them. A
   * function listed here must therefore fetch the data of the current run itself, at each call.
   */
  readonly GetOrdinalNum = texts.GetOrdinalNum;
  readonly GetErrorDecByCode = texts.GetErrorDecByCode;
  readonly GetLeagueName = texts.GetLeagueName;
  readonly GetLeagueLevelShow = texts.GetLeagueLevelShow;

  // Times
  readonly FormatTimeLength = times.FormatTimeLength;
  readonly FormatTime = times.FormatTime;
  readonly ConverIntervalDesc = times.ConverIntervalDesc;
  readonly FormatMonthTime = times.FormatMonthTime;
  readonly getStrTime = times.getStrTime;
  readonly GetStrTimeAndData = times.GetStrTimeAndData;
  readonly GetStrMonthDateAndTime = times.GetStrMonthDateAndTime;
  readonly ConvertTimeDesc = times.ConvertTimeDesc;
  readonly ConvertTimeDesc2 = times.ConvertTimeDesc2;
  /**
   * Called through `g_game.tools`, a function gets the tools object as `this`, not the class it
   * was taken from. One that relies on its own `this` would need a wrapper here.
   */
  readonly ConvertFrameToSecond = TimeFrameConverter.ConvertFrameToSecond;
  readonly GetTimeDesc = TimeFrameConverter.GetTimeDesc;

  // The season
  readonly GetDayOfSeason = season.GetDayOfSeason;
  readonly GetEndDayOfSeason = season.GetEndDayOfSeason;
  readonly GetPassSecond = season.GetPassSecond;
  readonly CheckTimeInTodayQuest = season.CheckTimeInTodayQuest;
  readonly GetSessionPlayOffStartDay = season.GetSessionPlayOffStartDay;
  readonly GetNextMatchTip = season.GetNextMatchTip;
  readonly CheckIsMatching = season.CheckIsMatching;

  // Matches
  readonly GetMatchTypeTitle = matchTypes.GetMatchTypeTitle;
  readonly GetMatchTypeTitleBg = matchTypes.GetMatchTypeTitleBg;
  readonly GetMatchIconByMatchType = matchTypes.GetMatchIconByMatchType;
  readonly GetBoxScoreByType = GetBoxScoreByType;
  readonly GetBoxScoreByTypeAdvantage = GetBoxScoreByTypeAdvantage;

  // Players
  readonly DrawPlayerStar = players.DrawPlayerStar;
  readonly DrawPlayerStarByValue = players.DrawPlayerStarByValue;
  readonly DrawPlayerCurStar = players.DrawPlayerCurStar;
  readonly DrawPlayerState = players.DrawPlayerState;
  readonly DrawPlayerAdvantage = players.DrawPlayerAdvantage;
  readonly DrawPlayerAdvantageByPos = players.DrawPlayerAdvantageByPos;
  readonly ClearListHandler = players.ClearListHandler;
  readonly CheckCanInjuryPlay = CheckCanInjuryPlay;
  readonly GetTrainingProjectEffectDesc = GetTrainingProjectEffectDesc;

  // Scouting
  readonly CheckPickPlayerOpenCondition = scouting.CheckPickPlayerOpenCondition;
  readonly GetNextScoutCost = scouting.GetNextScoutCost;
  readonly GetPotentialIDByZDBAbilityID = scouting.GetPotentialIDByZDBAbilityID;
  readonly GetRookieAttributeValueByAbilityType = scouting.GetRookieAttributeValueByAbilityType;

  // Screens
  readonly GetLogoPng = GetLogoPng;
  readonly GetUnionPng = GetUnionPng;
  readonly AddColorFilterToItem = AddColorFilterToItem;
  readonly RefreshLabel = RefreshLabel;
  /**
   * The same function under a second name, so a change to `RefreshLabel` reaches the callers of
   * both.
   */
  readonly RefreshLabel2 = RefreshLabel;
  readonly PlayClickSound = PlayClickSound;
  readonly CheckIsUnLock = CheckIsUnLock;
  readonly CopyStrToClipboard = copyToClipboard;

  /**
   * Made at once, so the name methods have an object to ask even before the tables are read.
   */
  private _names = new ChineseNames();

  /** Forgets the names read from the old tables. Call at a restart, which keeps this object. */
  Reset(): void {
    this._names = new ChineseNames();
  }

  /**
   * Call it once the tables are loaded, and again in each run, because `Reset` drops the names and
   * `Initialize` replaces `g_game.zdb`. It swaps the whole object, so calling it twice adds
   * nothing twice.
   */
  InitCNNameByZDB(): void {
    this._names = new ChineseNames(g_game.zdb.cn_firstname.rows, g_game.zdb.cn_lastname.rows);
  }

  /**
   * Takes the language from the caller but adds the edition itself, so a caller cannot forget the
   * restricted edition.
   */
  GetPlayerName(language: string, name: string, playerId: string): string {
    return this._names.displayName(language, name, playerId, g_game.is_cn_strict);
  }

  /**
   * The language is read at each call. After a change of language, a name that is already on
   * screen needs a new call.
   */
  GetPlayerDisplayName(name: string, playerId: string): string {
    return this.GetPlayerName(g_game.language.CurrentLanguage(), name, playerId);
  }
}
