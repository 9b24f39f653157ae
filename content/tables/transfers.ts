/*
 * Supplies the rows for the transfer market, its taxes and buy-back prices, the guided first
 * purchases, the campuses and the cost of scouting. Ranges are written as inclusive bands that
 * follow on from each other: a tax band starts one above the end of the last, so each whole number
 * falls into exactly one. Move both neighbors when shifting a limit.
 */
import { EBonusType } from "../../src/qz/QGameEnum";
import { COUNTRIES } from "../facts/countries";
import {
  DAY,
  FIRST_MARKET_PRICE,
  HIGHEST_SALES_TAX,
  HOUR,
  LEAGUE_LEVELS,
  MAX_SCOUT_STEP,
  MINUTE,
  SEASON,
} from "../facts/season";
import { numbered, range, tables } from "./lib/tables";

/**
 * The largest signed 32-bit integer, used as an open end for the last tax band and for a discount
 * that doesn't run out.
 */
const FOR_EVER = 2 ** 31 - 1;
/** The first scoutings of a day cost gold, the later ones diamonds. */
const GOLD_SCOUTINGS = 2;

/**
 * The amount goes into the `Diamond` column even when `Type` says gold. At level 3 the second
 * scouting costs 2000 * 3 * 2 = 12,000 gold, the third 10 diamonds and the fifth 30. The diamond
 * price is the same at every level.
 */
function scoutingCost(level: number, count: number) {
  return count <= GOLD_SCOUTINGS
    ? { Type: EBonusType.Gold, Diamond: 2000 * level * count }
    : { Type: EBonusType.Diamond, Diamond: 10 * (count - GOLD_SCOUTINGS) };
}

/**
 * `guidance_player` reads the countries at 1 to 8, so `COUNTRIES` must have an entry at each of
 * them, or building the tables throws. Its times are staggered by 20 from one row to the next.
 */
export default tables({
  transfers: [
    {
      Id: 1,
      Name: "Open market",
      ListNum: 40,
      OfferListNum: 10,
      RefreshTime: 5 * MINUTE,
      PlayerLimit: 8,
      InitialTime: 12 * HOUR,
      PerBidAddTime: MINUTE,
      AutoBidTimesMin: 1,
      AutoBidTimesMax: 99,
      AutoBidMoneyMin: 1000,
      AutoBidMoneyMax: 100_000_000,
      ResellCD: DAY,
      AutoBidItemType: EBonusType.Diamond,
      AutoBidItemCount: 10,
      AutoBidBeginTime: 5,
    },
  ],
  transfers_ranking_money: LEAGUE_LEVELS.map((level) => ({ Id: level, money: 5000 * (level - 1) })),
  transfers_set_add_money: numbered([2, 5, 10, 20, 50].map((SetAddMoney) => ({ SetAddMoney }))),
  transfers_systemrecovery: numbered([
    { PotentialMin: 0, PotentialMax: 29, SystemRecovery: 1, RecoveryPrice: 1000 },
    { PotentialMin: 30, PotentialMax: 39, SystemRecovery: 0, RecoveryPrice: 3000 },
    { PotentialMin: 40, PotentialMax: 49, SystemRecovery: 0, RecoveryPrice: 10_000 },
    { PotentialMin: 50, PotentialMax: 64, SystemRecovery: 0, RecoveryPrice: 20_000 },
    { PotentialMin: 65, PotentialMax: 79, SystemRecovery: 0, RecoveryPrice: 50_000 },
    { PotentialMin: 80, PotentialMax: 100, SystemRecovery: 0, RecoveryPrice: 100_000 },
  ]),
  transfers_tax: numbered([
    { TimeMin: 0, TimeMax: 7 * DAY, Tax: HIGHEST_SALES_TAX },
    { TimeMin: 7 * DAY + 1, TimeMax: SEASON, Tax: 25 },
    { TimeMin: SEASON + 1, TimeMax: 2 * SEASON, Tax: 15 },
    { TimeMin: 2 * SEASON + 1, TimeMax: FOR_EVER, Tax: 5 },
  ]),
  guidance_player: range(1, 8).map((Id) => ({
    Id,
    CountryId: COUNTRIES[Id].id,
    Price: FIRST_MARKET_PRICE,
    Time: MINUTE + 20 * Id,
    BidTime: 5,
  })),
  campus: [
    {
      Id: 1,
      RookieLevel: 100,
      LevelName: "campus_name1",
      LevelDesc: "campus_desc1",
      Price_1: 20,
      Price_10: 180,
      potential_min: 25,
      potential_max: 59,
    },
    {
      Id: 2,
      RookieLevel: 102,
      LevelName: "campus_name2",
      LevelDesc: "campus_desc2",
      Price_1: 70,
      Price_10: 700,
      discount: 560,
      discount_end: FOR_EVER,
      potential_min: 45,
      potential_max: 79,
      potential: 60,
      potential5: 70,
      potential10: 80,
      activity_key1: "campus_featured_until",
      activity_key2: "campus_featured_guards",
      icon_path: "UI/camps/Guards",
    },
  ],
  scout_diamond: numbered(
    LEAGUE_LEVELS.flatMap((level) =>
      range(1, MAX_SCOUT_STEP).map((count) => ({
        Leaguelvl: level,
        ScoutNum: count,
        ...scoutingCost(level, count),
      })),
    ),
  ),
});
