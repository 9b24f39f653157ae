/*
 * Ranks players over the seasons on record, with regular seasons and play-offs kept apart, and
 * adds the rewards of those seasons. The matches of a phase are turned into outings and summed up
 * by player once. The rows of `league_history_condition` then order those same tallies by
 * different figures, after a qualifying mark from `league_history_para` has thinned them out.
 */
import { allRows } from "../../content/tables/lib/allRows";
import type { LeagueHistoryPersonRank } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { HUNDREDTHS } from "../../src/qz/data/players/attributes";
import { type EHistoryLeagueScope, EBoxScoreType as Stat } from "../../src/qz/QGameEnum";
import type { PlayedMatch } from "../world/matches";
import type { Moment } from "../world/state";
import type { World } from "../world/types";
import { seasonRecords } from "./archive";
import { seasonReward } from "./awards";
import {
  average,
  bestFirst,
  doubles,
  FEATS,
  faceOf,
  outings,
  type Tally,
  tally,
  total,
} from "./statistics";

const PLAYERS_LISTED = 20;

/** In the order of the rows of `league_history_condition`. */
const RANKINGS = [
  ...FEATS.map(total),
  doubles(2),
  doubles(3),
  total(Stat.FG),
  total(Stat.F3PG),
  ...FEATS.map(average),
];

/** The statistic that a qualifying mark refers to, by a row's `Condition` from 1. */
const MARKS = [(it: Tally) => it.lines.length, total(Stat.FGM), total(Stat.F3PM)];

/** The world has one league, so the scopes differ only in their qualifying marks. */
export function leagueHistory(
  at: Moment,
  scope: EHistoryLeagueScope,
): MessageInit<LeagueHistoryPersonRank> {
  const records = seasonRecords(at);
  // The position becomes both the type sent and the `GameType` looked up, so the order matters:
  // regular seasons give 1, play-offs 2.
  const phases = [records.flatMap((it) => it.league), records.flatMap((it) => it.playOffs)];
  return {
    PersonRankForMatchArray: phases.map((matches, phase) => ({
      Type: phase + 1,
      PersonRanksArray: rankings(at.world, matches, scope, phase + 1),
    })),
    SeasonRewardArray: records.flatMap((record) => seasonReward(at.world, record) ?? []),
  };
}

function rankings(world: World, matches: readonly PlayedMatch[], scope: number, gameType: number) {
  const tallies = tally(outings(matches));
  return allRows.league_history_condition.map(({ Id, Condition }) => {
    // Ids count from 1: 1 to 5 are totals of `FEATS`, 6 and 7 the doubles, 8 and 9 the shooting
    // totals, 10 to 14 the averages.
    const merit = RANKINGS[Id - 1];
    const mark = allRows.league_history_para.find(
      (it) => it.ConditionId === Id && it.PlayerType === scope && it.GameType === gameType,
    );
    // Without a mark for this scope and phase, everybody qualifies.
    const qualified = tallies.filter((it) => !mark || MARKS[Condition - 1](it) >= mark.Para);
    // The best come first, so players with nothing to show are at the end, and dropping them after
    // the cut loses nobody who belongs in the list.
    const listed = bestFirst(qualified, merit)
      .slice(0, PLAYERS_LISTED)
      .filter((it) => merit(it) > 0);
    return {
      Type: Id,
      PersonDataArray: listed.map((it) => ({
        PlayerId: it.player.id,
        Name: it.player.name,
        Face: faceOf(world, it),
        TeamId: it.club.clubId,
        TeamName: it.club.name,
        PlayTimes: it.lines.length,
        Score: Math.round(merit(it) * HUNDREDTHS),
      })),
    };
  });
}
