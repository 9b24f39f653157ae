/*
 * Lets a club send players to commercial activities that pay gold and raise its business level.
 * The club's state holds the offers on show, the business time left for the day, the refreshes
 * used and the progress towards the next level. Taking an offer pays and trains the players at
 * once, but they stay bound to it until its end, when the due event puts a new offer in its place.
 * The list of offers is filled by replaceOffers alone: for a new club, after a refresh, at the end
 * of an activity and at a rise in level.
 */
import { allRows, findRow, parameterValue, rowOf } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import {
  DAILY_BUSINESS_TIME,
  GUIDE_BUSINESS_LEVEL,
  partyYield,
} from "../../src/qz/data/finance/businessYield";
import { HUNDREDTHS } from "../../src/qz/data/players/attributes";
import { EEarningAndExpend, ETrainingReportType } from "../../src/qz/QGameEnum";
import { PERCENT } from "../../src/utils/numbers";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { protoPlayer } from "../messages/players";
import { randomFor } from "../random";
import { fileReport } from "../training/cycle";
import { type Report, reportLine, trained } from "../training/gains";
import { arenaOf } from "../world/identity";
import { ownPlayer } from "../world/lookups";
import { ratingOf } from "../world/players";
import { grantGold } from "../world/rewards";
import { type ClubMoment, clubState, ownedClubs } from "../world/state";
import type { Player } from "../world/types";

const OFFERS_SHOWN = 4;
const ESTABLISHED_LEVEL = 4;

interface Offer {
  /**
   * The ID of a row in commercial_bonus, through which the level, the attribute and the pay of the
   * offer are looked up.
   */
  id: number;
  /** When the activity ends; 0 until players are sent to it. */
  end: number;
  /**
   * Empty until the offer is taken. Afterwards partyOf refuses these players for other offers as
   * long as this one is in the list.
   */
  playerIds: string[];
}

export const businessOf = clubState("business", ({ club }) => ({
  level: club.established ? ESTABLISHED_LEVEL : GUIDE_BUSINESS_LEVEL,
  /** How many activities players have been sent to at this level. */
  finished: 0,
  timeLeft: DAILY_BUSINESS_TIME,
  refreshes: 0,
  offers: [] as Offer[],
  draws: 0,
}));

export const business: Feature = {
  seedClub: (at) => replaceOffers(at, []),

  onNewDay(at) {
    for (const own of ownedClubs(at)) {
      // Only the daily allowances start afresh. Offers, running activities and the progress
      // towards the next level carry over.
      Object.assign(businessOf(own), { timeLeft: DAILY_BUSINESS_TIME, refreshes: 0 });
    }
  },

  // The end of an activity replaces that one offer, which also frees its players, and leaves the
  // rest of the list alone.
  due: (at) =>
    ownedClubs(at).flatMap((own) =>
      businessOf(own)
        .offers.filter(({ end }) => end > 0)
        .map((offer) => ({ time: offer.end, happen: () => replaceOffers(own, [offer]) })),
    ),

  commands: {
    [Command.GetBusinessActivitiesInfo]: (_, at) => ({
      BusinessActivities: businessRecord(at),
      ProtoPlayerArray: at.club.players.map((player) => protoPlayer(at, player)),
    }),

    [Command.RefreshBusinessActivitiesInfo]: (_, at) => {
      const state = businessOf(at);
      // The number of refreshes allowed per day depends on the level of the club's arena.
      if (state.refreshes >= rowOf("arena", arenaOf(at).level).Commercial_Refresh) {
        refuse(SERVER_FAILURE, "no refresh left");
      }
      state.refreshes++;
      // Activities that are running stay in the list. Dropping them would set their players free
      // too early.
      replaceOffers(
        at,
        state.offers.filter(({ end }) => end === 0),
      );
      return { BusinessActivities: businessRecord(at) };
    },

    [Command.DispatchedPlayer]: ({ ActivityId, ObjN64Array }, at) => {
      const state = businessOf(at);
      // An offer with an end is already running, so the same one cannot be taken twice.
      const offer = state.offers.find(({ id, end }) => id === ActivityId && end === 0);
      if (!offer || state.timeLeft <= 0) refuse(SERVER_FAILURE, "the offer cannot be taken");
      // Para1 leads to the size of the party, and Para3 is the attribute that counts for the pay
      // and is trained afterwards.
      const { Para1: level, Para3: attribute, ShowBonusId } = rowOf("commercial_bonus", offer.id);
      const party = partyOf(at, valuesOf(ObjN64Array), rowOf("commercial_level", level).Number);

      // The ratings are read before learnOnTheJob changes the attributes, so the point gained here
      // does not raise the pay of this activity.
      const values = party.map((player) => Math.floor(ratingOf(player, attribute)));
      const payFactor = rowOf("bonus_list", ShowBonusId).Number1 / PERCENT;
      const { seconds, gold } = partyYield(
        values,
        { parameter: parameterValue, payFactor },
        state.timeLeft,
      );
      // The day's time is reduced by the full duration, while the players are away for only a
      // percentage of it. If PERCENT is 100 and the parameter 50, an activity of 3600 seconds
      // takes 3600 off timeLeft but ends after 1800.
      state.timeLeft -= seconds;
      offer.end =
        at.now +
        Math.floor((seconds * parameterValue(EParameter.FullSelectionTimePercent)) / PERCENT);
      offer.playerIds = party.map(({ id }) => id);
      // This may raise the level and add offers, so it has to run before businessRecord reads the
      // state for the reply.
      countActivity(at);
      // The order of the fields matters: learnOnTheJob must run before protoPlayer, so that the
      // reply shows the players with their new attributes.
      return {
        ActivityId,
        BusinessActivities: businessRecord(at),
        BonusArray: [grantGold(at, gold, EEarningAndExpend.BusinessActivities)],
        TrainingReportArray: learnOnTheJob(at, party, attribute),
        ProtoPlayerArray: party.map((player) => protoPlayer(at, player)),
      };
    },
  },
};

function businessRecord(at: ClubMoment) {
  const { level, finished, timeLeft, refreshes, offers } = businessOf(at);
  return {
    CurLevel: level,
    FinishNum: finished,
    ActivityTime: timeLeft,
    RefreshNum: refreshes,
    BusinessActivitiesInfoArray: offers.map(({ id, end }) => ({
      ActivityId: id,
      RefreshTime: String(end),
    })),
    SendPlayerInfoArray: offers.flatMap(({ playerIds, end }) =>
      playerIds.map((PlayerId) => ({ PlayerId, EndTime: String(end) })),
    ),
  };
}

/**
 * Drops some offers and fills the list up, preferably with other kinds, or else with other levels. A
 * beginner is offered the guide's activity alone.
 */
function replaceOffers(at: ClubMoment, dropped: readonly Offer[]): void {
  const state = businessOf(at);
  const droppedRows = dropped.map(({ id }) => rowOf("commercial_bonus", id));
  // Offers are compared as objects, so callers must pass the very ones from the state's list and
  // not copies.
  state.offers = state.offers.filter((offer) => !dropped.includes(offer));
  const isBeginner = state.level === GUIDE_BUSINESS_LEVEL;
  // A beginner gets only rows of the guide's level. Other clubs get the rows up to their own
  // level, but not those of the guide.
  const inReach = allRows.commercial_bonus.filter(
    ({ Para1 }) => Para1 <= state.level && isBeginner === (Para1 === GUIDE_BUSINESS_LEVEL),
  );
  // The counter goes up with each call, so every filling of the list has a random sequence of its
  // own.
  const random = randomFor(at.world.seed, `offers ${state.draws++} of ${at.club.name}`);
  // Offers are added one by one, because each new one rules out its Serial for those that follow.
  while (state.offers.length < (isBeginner ? 1 : OFFERS_SHOWN)) {
    const shown = state.offers.map(({ id }) => rowOf("commercial_bonus", id).Serial);
    const choices = inReach.filter(({ Serial }) => !shown.includes(Serial));
    const otherKinds = choices.filter((row) => droppedRows.every((it) => it.Serial !== row.Serial));
    const others = choices.filter((row) => !droppedRows.includes(row));
    // The first list with any rows wins. If a row of kind 7 was dropped and kinds 7 and 9 can be
    // chosen, kind 9 is drawn. If only kind 7 is left, a different row of it is preferred, and the
    // dropped row returns only when there is nothing else.
    const best = [otherKinds, others].find((rows) => rows.length > 0) ?? choices;
    const row = random.weighted(best, ({ Chance }) => Chance);
    state.offers.push({ id: row.ID, end: 0, playerIds: [] });
  }
}

function partyOf(at: ClubMoment, ids: string[], size: number): Player[] {
  const away = businessOf(at).offers.flatMap(({ playerIds }) => playerIds);
  // The set also removes duplicates. For a party of 3, the ids a, a, b have the right length, but
  // only 2 of them are distinct, so they are refused.
  const free = new Set(ids.filter((id) => !away.includes(id)));
  if (ids.length !== size || free.size !== size)
    refuse(SERVER_FAILURE, "not the players asked for");
  return ids.map((id) => ownPlayer(at.club, id));
}

function countActivity(at: ClubMoment): void {
  const state = businessOf(at);
  state.finished++;
  if (state.finished < rowOf("commercial_level", state.level).Times) return;
  // At the highest level there is no next row. The level then stays as it is and finished goes on
  // counting.
  if (!findRow("commercial_level", state.level + 1)) return;
  state.level++;
  state.finished = 0;
  // Nothing is dropped here, the list is only topped up. This matters most when a club leaves the
  // guide's level, as its limit rises from 1 offer to OFFERS_SHOWN.
  replaceOffers(at, []);
}

/** Each player gains a point of the key attribute. */
function learnOnTheJob(at: ClubMoment, party: Player[], attribute: number): Report[] {
  const subject = allRows.training_commercial.find(({ Skill1 }) => Skill1 === attribute);
  // An attribute without a training row brings neither a gain nor a report.
  if (!subject) return [];
  const PlayerTrainingReportArray = party.map((player) => {
    const after = trained(player.attributes, subject, HUNDREDTHS);
    // The line must be made before the new attributes are assigned, as reportLine gets the old
    // ones through the player.
    const line = reportLine(player, subject, after);
    player.attributes = after;
    return line;
  });
  const report = {
    ReportType: ETrainingReportType.BusinessActivity,
    ReportTime: at.now,
    PlayerTrainingReportArray,
  };
  fileReport(at, report);
  return [report];
}
