/*
 * Holds the numbers that tune the game, such as prices, limits, durations and thresholds, as one
 * list that becomes the `parameter` table. Each entry names its parameter through one of two enums
 * and carries a unit and a short meaning, which are written into the table beside the value.
 * Figures that other content also depends on, such as the length of a season, the days of the cup
 * or the salary rate, are derived from `facts`, so that a change there reaches both. The headings
 * group entries for the reader and have no effect on the rows.
 */
import { EParameter as P, ZParameterIndex as Z } from "../../src/parameter_def";
import { SALARY_PER_CUBED_POINT } from "../facts/ratings";
import { CUP_DAYS, DAY, HOUR, MAX_SCOUT_STEP, MINUTE, SEASON_DAYS } from "../facts/season";
import { tables } from "./lib/tables";

/**
 * Both enums share one id space, and `collectRows` throws when two entries have the same number,
 * even under different names. Values must be whole 32-bit numbers, so fractions are scaled and the
 * unit tells by how much: a salary exponent of 300 hundredths is a power of 3, a comment speed of
 * 80 twentieths is 4 pixels a frame, and 50 tenths of a per cent is 5% interest a day. Durations
 * in seconds are multiples of `MINUTE`, `HOUR` or `DAY`, while some entries count in days or
 * minutes, so check the unit before changing a value.
 */
const parameters: [id: P | Z, value: number, unit: string, meaning: string][] = [
  // The club and its name
  [Z.TLP_544, 1_700_000_000, "epoch s", "Clubs founded earlier have everything unlocked"],
  [
    P.IdentityMissionsSince,
    1_700_000_000,
    "epoch s",
    "Clubs founded since get the logo and stadium missions",
  ],
  [P.NameMaxLength, 18, "characters", "Longest club or stadium name"],
  [P.NameMinLength, 3, "characters", "Shortest club or stadium name"],
  [P.RenameClubCost, 200, "diamonds", "Renaming the club a second time"],
  [P.RenameStadiumCost, 100, "diamonds", "Renaming the stadium a second time"],
  [Z.TLP_CHANGE_LOGO, 100, "diamonds", "Changing the logo a second time"],
  [P.ChangeCountryCost, 300, "diamonds", "Changing country a second time"],
  [Z.TLP_861, 30 * DAY, "s", "How long a new club is offered its gift bag"],
  [Z.TLP_SUPPORT_GOOD, 30, "days", "Membership quoted when a lineup cannot be preset"],
  [Z.TLP_DELAY_RATE_TIME, 7 * DAY, "s", "How long a declined rating prompt stays away"],
  [P.RatePromptDays, 3, "days", "Age of a club before it is asked for a rating"],

  // Players
  [
    P.SalaryCoefficient,
    1e6 * SALARY_PER_CUBED_POINT,
    "millionths",
    "Salary is this times the overall to the power below",
  ],
  [P.SalaryExponent, 300, "hundredths", "Exponent of the salary"],
  [P.StarWidth, 10, "points", "Overall rating of one star"],
  [P.DaysPerYearOfAge, SEASON_DAYS, "days", "A player ages one year in this time"],
  [P.RetirementWarningAge, 34, "years", "Age from which retirement is announced"],
  [
    P.HallOfFameCandidateDays,
    SEASON_DAYS,
    "days",
    "How long a retired player can join the hall of fame",
  ],
  [P.BasicMedalGoldCost, 5000, "gold", "Unlocking the basic medal"],
  [P.MedalLevelsPerStage, 6, "levels", "Medal levels in one stage"],

  // Lineups and competitions
  [Z.TLP_UNLOCK_PRIMARY_DEF_LV, 3, "league level", "Opens man-to-man assignments and previews"],
  [Z.TLP_PRE_SET_ROSTER_TIME, 3 * DAY, "s", "How early a lineup can be preset"],
  [Z.TLP_MAX_SUBS_PLAYER_NUM, 9, "players", "One more than the bench and reserves may hold"],
  [Z.TLP_DEFAULT_STAMINA_TIME, 32, "minutes", "A starter's playing time when none is set"],
  [Z.TLP_CUP_TEAM_VALUE, 2 ** CUP_DAYS.length, "clubs", "Size of the cup"],
  [Z.TLP_CUP_MATCH_SHOW_ROUND, 5, "round", "Round from which the cup is listed"],
  [Z.TLP_CANCEL_CUP_HOME_ADVANTAGE, 6, "round", "Round from which the cup is on neutral ground"],
  [Z.TLP_PLAY_OFF_HOME_SHARE, 60, "%", "Home share of play-off tickets"],
  [Z.TLP_KNOCKOUT_HOME_SHARE, 50, "%", "Home share of relegation play-off tickets"],
  [
    Z.TLP_FRIEND_MATCH_ALLOW_INVITE_TIME,
    HOUR,
    "s",
    "Friendlies are arranged this long before tip-off",
  ],
  [Z.TLP_LEAGUE_HISTORY_SHOW_LV, 2, "league level", "First level that the league history offers"],
  [Z.TLP_MAX_AP, 30, "energy", "Most energy for chapter challenges"],
  [Z.TLP_AP_CHALLENGE_FAILED, 1, "energy", "Spent on a lost chapter challenge"],
  [Z.TLP_AP_RESTORE_INTERVAL, 20 * MINUTE, "s", "Time to regain one energy"],

  // Watching a match
  [P.MatchRecordVersion, 1, "version", "The record format that this client plays"],
  [P.MedalEffectFadeInMs, 300, "ms", "A medal fades in"],
  [P.MedalEffectFadeOutMs, 300, "ms", "A medal fades out"],
  [P.MedalEffectStayMs, 1500, "ms", "A medal stays"],
  [P.StaminaHigh, 60, "stamina", "Above this the ring is green"],
  [P.StaminaLow, 30, "stamina", "Above this the ring is orange"],
  [P.LiveCommentsEnabled, 1, "switch", "1 turns live comments on"],
  [P.LiveCommentSpeed, 80, "twentieths of a pixel", "How far a comment moves in a frame"],
  [P.LiveCommentInterval, 10, "s", "Pause between two comments"],
  [P.LiveCommentMaxLength, 30, "characters", "Longest comment"],

  // Training
  [P.DefaultTrainingSpeed, 100, "%", "Speed where no factor row applies"],
  [P.MaxTrainingGain, 3, "points", "Most that one daily training adds"],
  [P.MaxCycleTrainingTime, 144, "minutes", "Full time of a training cycle"],
  [P.InjuredTrainingFigure, 20, "diamonds", "Buying back a player's training time"],
  [P.TrainingBarMinGap, 15, "thousandths", "Thinnest visible gain on a report's bar"],
  [P.CoachLimitBarFill, 70, "%", "Where the club's own limit lies on a coach's bar"],
  [P.PoorPotentialFactor, 60, "%", "A potential factor below this is blamed"],
  [P.PoorLeagueFactor, 60, "%", "A league factor below this is blamed"],
  [P.PoorAgeFactor, 60, "%", "An age factor below this is blamed"],
  [P.GoodHeightFactor, 105, "%", "A height factor above this is praised"],
  [P.HeavyBuildFactor, 105, "%", "A heavy build is praised from this factor"],
  [P.LightBuildFactor, 105, "%", "A light build is praised from this factor"],
  [P.TallHeight, 200, "cm", "Taller players count as tall"],
  [P.HeavyBmi, 26, "BMI", "Above this a build is heavy"],
  [P.LightBmi, 22, "BMI", "Below this a build is light"],

  // The market
  [Z.TLP_MARKET_MAX_SIGN_NUM, 20, "players", "Most players on the watch list"],
  [Z.TLP_MARKET_ATTR_MIN_VAL, 0, "points", "Lower end of the attribute filter"],
  [Z.TLP_MARKET_ATTR_MAX_VAL, 100, "points", "Upper end of the attribute filter"],
  [P.BidHistorySize, 20, "auctions", "Most auctions kept in the bid history"],
  [P.EndedBidKeepTime, HOUR, "s", "How long an ended bid stays listed"],
  [Z.TLP_TRAINER_WARN_TIME, 12 * HOUR, "s", "Bids on a coach with more time left are confirmed"],
  [P.FirstMarketExtraPlayers, 0, "players", "Extra room in the squad during the first market"],
  [P.MaxScoutCostStep, MAX_SCOUT_STEP, "scoutings", "Scouting gets no dearer after this many"],
  [Z.TLP_757, HOUR, "s", "The draft closes this long before its day ends"],
  [P.LuxuryTaxWarningLevel, 4, "league level", "Up to here, bids warn of the luxury tax"],
  [Z.TLP_MARKET_LIMIT_PLAYER_AGE, 32, "years", "Bids on older players are confirmed"],
  [Z.TLP_MARKET_REPORT_INTERVAL, 10 * MINUTE, "s", "Pause between two reports of a sale"],
  [Z.TLP_MARKET_REBUY_MONEY, 50, "diamonds", "Taking one's own player off the market"],
  [Z.TLP_CAMPUS_CYCLE_ROUND, 6, "seasons", "Cycle of the rookie camps"],

  // Finance
  [
    Z.TLP_PER_HOUR_COST_dIAMOND_FOR_STADIUM_LEVEL_UP,
    10,
    "diamonds",
    "Skipping one hour of stadium works",
  ],
  [Z.TLP_BUSINESS_ACTIVITY_PARA1, 60, "s", "Business time per point of the key attribute"],
  [Z.TLP_BUSINESS_ACTIVITY_PARA2, 30 * MINUTE, "s", "Business time of any player"],
  [Z.TLP_BUSINESS_ACTIVITY_PARA3, 1, "exponent", "Power of the key attribute in business earnings"],
  [Z.TLP_BUSINESS_ACTIVITY_PARA4, 15, "%", "Gold a minute per point of that power"],
  [Z.TLP_BUSINESS_ACTIVITY_PARA5, 4, "gold", "Earned a minute by any player"],
  [
    Z.TLP_BUSINESS_ACTIVITY_MAX_REFRESH_NUMBER,
    3,
    "refreshes",
    "Most refreshes of the business offers",
  ],
  [P.FullSelectionTimePercent, 100, "%", "Share of the business time quoted when sending"],
  [P.BankruptcyDebt, 500_000, "gold", "Debt at which bankruptcy begins"],
  [P.BankruptcyFigure2, 7, "days", "Time to pay off that debt"],
  [P.BankruptcyFigure6, 200_000, "gold", "Given to a club that starts afresh"],
  [P.BankruptcyTenths, 50, "tenths of a %", "Daily interest on debt"],
  [P.BankruptcyWarningFigure, 3, "players", "Sold by the league when the debt stays"],

  // Friends and unions
  [Z.TLP_FRIEND_INVITE_BONUS_RATE, 10, "%", "An inviter's share of a friend's purchases"],
  [Z.TLP_FRIEND_INVITE_DIAMOND, 100, "diamonds", "For accepting an invitation"],
  [Z.TLP_MAX_FRIENT_NUM, 50, "clubs", "Size of the friends list"],
  [Z.TLP_MAX_RECENT_NUM, 20, "clubs", "Size of the recent contacts"],
  [Z.TLP_MAX_BLACK_NUM, 30, "clubs", "Size of the blacklist"],
  [Z.TLM_MAX_CHAT_WORD_NUM, 120, "characters", "Longest chat message or union post"],
  [Z.TLP_MAX_CHAT_MSG_NUM, 300, "messages", "Chat messages kept on the device"],
  [P.ChatLeagueLevel, 1, "league level", "Needed to chat"],
  [
    Z.TLP_FRIEND_RECOMMAND_REFRESH_INTERVAL,
    30,
    "s",
    "Pause between two lists of suggested friends",
  ],
  [P.UnionNicknameMaxLength, 6, "characters", "Longest short name of a union"],
  [P.UnionNameMaxLength, 18, "characters", "Longest name of a union"],
  [P.UnionCreateCost, 500, "diamonds", "Founding a union"],
  [P.UnionEditCost, 100, "diamonds", "Changing a union's details"],
  [P.UnionMaxMembers, 8, "clubs", "Size of a union"],

  // Betting
  [Z.TLP_995, 22 * HOUR, "s", "Time of day at which betting closes"],
  [Z.TLP_996, 23 * HOUR, "s", "Time of day at which the live phase ends"],
  [Z.TLP_BET_ONE_BID_MONEY, 1000, "gold", "One stake"],
  [Z.TLP_BET_DAY_MAX_BID_NUM, 50, "stakes", "Most stakes in a day"],
];

/**
 * The tuple is unpacked by position, so its order must match the names here. A numeric member
 * added to either enum needs an entry above, or the test of the sample data fails. Some entries
 * work only together. By their meanings, a player with a key attribute of 50 is away on business
 * for 50 * 60 + 1800 = 4800 seconds, and earns 15% of 50 plus 4, or 11.5 gold, a minute. The cup
 * doubles in size with each cup day: five days would make 2 ** 5 = 32 clubs.
 */
export default tables({
  parameter: parameters.map(([Id, Value, Unit, Introduction]) => ({
    Id,
    Value,
    Unit,
    Introduction,
  })),
});
