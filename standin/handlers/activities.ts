/*
 * Reports and pays out the seven-day login and the growth fund, and describes the gift bags on
 * offer. Each club's progress is kept in `activityProgress`: the records sent to the client show
 * it, and the claim functions check it and add to it. Both the login response and `GetActivity`
 * count the present day, and a claim counts nothing itself, so one of them has to come first on a
 * new day.
 */
import { LOGIN_PLAYERS } from "../../content/facts/giftPlayers";
import { allRows, findRow, rowOf } from "../../content/tables/lib/allRows";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EActivityBonus } from "../../src/qz/data/activities/EActivityBonus";
import { viewedAttributes, viewedFace } from "../../src/qz/data/activities/playerView";
import { EBonusType, ERechargeType } from "../../src/qz/QGameEnum";
import { columnNumbers } from "../../src/zdb/ZdbData";
import { type Feature, refuse } from "../feature";
import { protoPlayer } from "../messages/players";
import { randomFor } from "../random";
import {
  FUND_PAYOUTS,
  givePlayer,
  hasBought,
  NOVICE_BAG,
  offers,
  SEASON_BAG,
  seasonBagEnd,
} from "../shop/offers";
import { createPlayer, POSITIONS } from "../world/players";
import { grant, NOTHING_TO_CLAIM } from "../world/rewards";
import { type ClubMoment, clubState, dayOfSeason } from "../world/state";
import type { Player } from "../world/types";

const LOGIN_DAYS = allRows.activity_login.length;

/**
 * An established club has had all its login days, which opens betting, and has gifts left to claim.
 */
export const activityProgress = clubState("activities", (at) => ({
  loginDays: at.club.established ? LOGIN_DAYS : 1,
  countedOn: dayOfSeason(at),
  claimedDays: at.club.established ? [1, 2] : [],
  claimedPayouts: [] as number[],
}));

/** The seven-day login, the growth fund and the gift bags. The shop handles their sale. */
export const activities: Feature = {
  login: (at, { SubPlatform }) => ({
    ...activityRecords(at),
    ...noviceBag(at, SubPlatform),
    SeasonEarlyGiftBag: {
      CouldBuy: Number(!hasBought(at, ERechargeType.SEASONAL_POTENTIAL_PLAYER)),
      DiscountArray: [SEASON_BAG.discount],
      ProtoPlayerArray: offers(at).candidates.map((player) => protoPlayer(at, player)),
      EndTime: seasonBagEnd(at),
      GiftId: SEASON_BAG.Id,
    },
  }),
  commands: {
    [Command.NewTeamGiftBag]: ({ SubPlatform }, at) => noviceBag(at, SubPlatform),
    [Command.GetActivity]: (_, at) => activityRecords(at),
    // `Param1` is a day for the login bonus and the id of a payout row for the fund. A type other
    // than `LoginDay` is taken as a fund claim.
    [Command.GetActivityBonus]: ({ Type, Param1 }, at) => ({
      Type,
      Param1,
      BonusArray: Type === EActivityBonus.LoginDay ? claimDay(at, Param1) : claimPayout(at, Param1),
    }),
  },
};

/** Counts today as a login day, unless it has been counted already. */
function activityRecords(at: ClubMoment) {
  const state = activityProgress(at);
  // Days need not be consecutive: a club last counted on day 3 with 2 login days has 3 after
  // coming back on day 6. A second request that day adds nothing.
  if (state.countedOn < dayOfSeason(at)) {
    state.countedOn = dayOfSeason(at);
    state.loginDays++;
  }
  return {
    ActivityLogin: {
      IsOpen: Number(state.claimedDays.length < LOGIN_DAYS),
      LoginDays: state.loginDays,
      ObjN32Array: state.claimedDays,
    },
    GrowthFund: {
      IsRecharge: Number(hasBought(at, ERechargeType.FUND)),
      MaxLevel: at.club.leagueLevel,
      ObjN32Array: state.claimedPayouts,
    },
  };
}

/** Channels without products of their own use those of the first store. */
function noviceBag(at: ClubMoment, channel: number) {
  // At least one such product must exist, because the first is the fallback for an unknown
  // channel.
  const products = allRows.recharge.filter((row) => row.RechargeType === ERechargeType.NoviceGift);
  return {
    NewTeamGiftBag: {
      CouldBuy: Number(!hasBought(at, ERechargeType.NoviceGift)),
      Discount: NOVICE_BAG.discount,
      Money: NOVICE_BAG.gold,
      Diamond: NOVICE_BAG.diamonds,
      ProtoPlayer: protoPlayer(at, offers(at).novice),
      ProductId: (products.find((row) => row.Platform === channel) ?? products[0]).ID,
    },
  };
}

function claimDay(at: ClubMoment, day: number) {
  const { loginDays, claimedDays } = activityProgress(at);
  const row = findRow("activity_login", day);
  // Refuses before anything changes: a day that the table lacks, one not yet reached, or one
  // already claimed. With 4 login days and days 1 and 2 claimed, only 3 and 4 pass.
  if (!row || day > loginDays || claimedDays.includes(day)) refuse(NOTHING_TO_CLAIM);
  claimedDays.push(day);
  // A day has up to three rewards; `flatMap` drops the empty slots from the reply.
  return columnNumbers(3).flatMap((slot) => {
    const Type = row[`Type${slot}`];
    if (Type === EBonusType.None) return [];
    if (Type !== EBonusType.Player) return grant(at, Type, row[`Number${slot}`]);
    // For a player, the `Path` column holds the id of a `playerview` row, and the reply carries
    // what `givePlayer` returns in place of a balance.
    const place = givePlayer(at, viewedPlayer(at, Number(row[`Path${slot}`])));
    return { Type, Number: 1, CurrentValue: String(place) };
  });
}

/** The player whom a row of `playerview` shows. */
function viewedPlayer(at: ClubMoment, viewId: number): Player {
  const row = rowOf("playerview", viewId);
  // `LOGIN_PLAYERS` needs an entry for each view id used here, since destructuring a missing one
  // throws.
  const [{ name, position, ...facts }] = LOGIN_PLAYERS.filter(({ id }) => id === viewId);
  // The seed depends on the world and the view id, not on the club or the day.
  const random = randomFor(at.world.seed, `gift player ${viewId}`);
  // The order matters: the fields after the spread replace what `createPlayer` made up, so that
  // the player matches the one shown.
  return {
    ...createPlayer(at, random, { ...facts, position: POSITIONS.indexOf(position) }),
    name: name[0],
    country: at.club.country,
    height: row.HeightMS,
    bmi: row.BMI,
    face: viewedFace(row),
    attributes: viewedAttributes(row),
  };
}

/** The first level's diamonds came with the purchase. */
function claimPayout(at: ClubMoment, id: number) {
  const { claimedPayouts } = activityProgress(at);
  // Leaving out the first row means that a claim for its id finds nothing and is refused.
  const row = FUND_PAYOUTS.slice(1).find(({ Id }) => Id === id);
  // The club must have reached the row's level and bought the fund: at league level 4, a row for
  // level 5 is not yet due.
  const isDue = row && row.LeagueLevel <= at.club.leagueLevel && hasBought(at, ERechargeType.FUND);
  if (!isDue || claimedPayouts.includes(id)) refuse(NOTHING_TO_CLAIM);
  claimedPayouts.push(id);
  return [grant(at, EBonusType.Diamond, row.Diamond)];
}
