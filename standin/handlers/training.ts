/*
 * Runs daily training, cycle training and the view of the coaches. Gains build up in the training
 * modules and are collected when the user receives them or when a player changes subject; the
 * replies carry the reports with the updated players. Cycle seats are replaced as a whole list,
 * checked entry by entry. Timed training days are gathered from the owned clubs.
 */
import { findRow, rowOf } from "../../content/tables/lib/allRows";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { FREE_CYCLE_SEATS } from "../../src/qz/data/training/cycleRules";
import { EQuest } from "../../src/qz/QGameEnum";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { coachOnSale } from "../market/lots";
import { protoPlayer } from "../messages/players";
import { squad } from "../messages/squad";
import { coachDetail, coachesOf } from "../training/coaches";
import {
  buyTrainingTime,
  collectCycleGains,
  cycleTraining,
  cycleTrainingMessage,
  dueTrainingDays,
  trainingTime,
} from "../training/cycle";
import {
  beginDailyTraining,
  collectDailyGains,
  dailyTraining,
  dailyTrainingMessage,
  endDailyTraining,
} from "../training/daily";
import type { Report } from "../training/gains";
import { ownPlayer } from "../world/lookups";
import { advanceMission } from "../world/missions";
import { type ClubMoment, findClub, ownedClubs } from "../world/state";
import type { Player } from "../world/types";

const INJURED = 10703;
/**
 * As an id in a request for coaches, this asks for the whole staff.
 */
const ANY = "0";
/** The client does not report these. */
const TRAINING_MISSIONS = [EQuest.FinishUsualTraining, EQuest.DailyTraining];

/** Daily training, cycle training and the coaching staff. */
export const training: Feature = {
  login: (at) => ({
    CycleTraining: cycleTrainingMessage(at),
    S2CGetDailyTrainingResp: dailyState(at),
    S2CGetTrainerDetailResp: coaches(at, [ANY]),
  }),
  due: (at) => ownedClubs(at).flatMap(dueTrainingDays),
  commands: {
    [Command.GetDailyTraining]: (_, at) => ({ ...dailyState(at), ...squad(at) }),

    [Command.ChangeDailyTrainingType]: ({ PlayerId, TrainingType }, at) => {
      const player = ownPlayer(at.club, PlayerId);
      // Injury and subject are checked before the running training is ended, so a refused request
      // changes nothing.
      if (player.injury) refuse(INJURED);
      if (!findRow("training_subject", TrainingType)) refuse(SERVER_FAILURE, "no such subject");
      // The old training is ended first, and its reports go into the reply. Beginning the new
      // subject first would end the wrong training.
      const reports = endDailyTraining(at, player);
      beginDailyTraining(at, player, TrainingType);
      return gains(at, [player], reports);
    },

    [Command.ReceiveTraining]: (_, at) => {
      // Cycle gains are collected before daily ones, and both before the reply is built, so its
      // players show the new values.
      const reports = [...collectCycleGains(at), ...collectDailyGains(at, at.club.players)];
      // The missions advance once per collection, however many reports there are, and not at all
      // when nothing was gained.
      if (reports.length > 0) {
        for (const id of TRAINING_MISSIONS) advanceMission(at, rowOf("mission", id));
      }
      return gains(at, at.club.players, reports);
    },

    [Command.GetTraining]: (_, at) => ({
      ...cycleTrainingMessage(at),
      AutoBuyTrainingTime: Number(cycleTraining(at).autoBuy),
    }),

    [Command.SetCycleTraining]: ({ CycleTrainingSetArray }, at) => {
      // A club whose membership has lapsed may change and free its seats, but not add to them.
      const allowed = Math.max(FREE_CYCLE_SEATS, cycleTraining(at).seats.length);
      // A membership ending exactly now counts as lapsed.
      if (CycleTrainingSetArray.length > allowed && at.club.supporterUntil <= at.now) {
        refuse(SERVER_FAILURE, "seats for supporters only");
      }
      // The new list is assigned only when each entry has passed, so a refusal halfway leaves the
      // former seats in place.
      cycleTraining(at).seats = CycleTrainingSetArray.map(({ Id, Subject, Type, DisIndex }) => {
        if (!findRow("training_cyclesubject", Subject)) refuse(SERVER_FAILURE, "no such subject");
        return { Id: ownPlayer(at.club, Id).id, Subject, Type, DisIndex };
      });
      return { CycleTrainingSetArray };
    },

    [Command.BuyTrainingTime]: ({ PlayerId }, at) => {
      const player = ownPlayer(at.club, PlayerId);
      buyTrainingTime(at, player);
      return { Diamond: at.club.diamonds, PlayerTrainingTime: trainingTime(at, player) };
    },

    [Command.SetAutoBuyTraingTime]: ({ AutoBuyTrainingTime }, at) => {
      // Any value other than 1 switches automatic buying off.
      cycleTraining(at).autoBuy = AutoBuyTrainingTime === 1;
      return {};
    },

    // Only the club is swapped in the moment; world and time stay. An unknown TeamId falls back on
    // the user's own club.
    [Command.GetTrainerDetail]: ({ TeamId, ObjN64Array }, at) =>
      coaches({ ...at, club: findClub(at.world, TeamId) ?? at.club }, valuesOf(ObjN64Array)),
  },
};

function dailyState(at: ClubMoment) {
  return {
    DailyTraining: dailyTrainingMessage(at),
    TrainingReportArray: dailyTraining(at).reports,
  };
}

/**
 * Callers pass the players they touched: one after a change of subject, the whole squad after a
 * collection.
 */
function gains(at: ClubMoment, players: readonly Player[], TrainingReportArray: Report[]) {
  return {
    DailyTraining: dailyTrainingMessage(at),
    ProtoPlayerArray: players.map((player) => protoPlayer(at, player)),
    TrainingReportArray,
  };
}

function coaches(at: ClubMoment, ids: readonly string[]) {
  // ANY anywhere in the list brings the full staff, even beside specific ids.
  const asked = coachesOf(at).filter(({ person }) => ids.includes(ANY) || ids.includes(person.id));
  // Ids that are not on sale yield an empty array, which flatMap removes. Coaches on sale follow
  // the club's own.
  const onSale = ids.flatMap((id) => coachOnSale(at, id) ?? []);
  return { PlayerDetailArray: [...asked.map((coach) => coachDetail(at, coach)), ...onSale] };
}
