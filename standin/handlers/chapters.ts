/*
 * Lets a club play the stages of the chapters against set opponents, in two steps. The start plays
 * the whole battle at once, takes the energy that even a loss costs and stores the result under
 * its seed as not yet paid. The finish finds that battle by stage and seed, pays its bonuses and
 * takes the rest of the energy. A stage with all its stars can also be swept, which pays without a
 * match. The stars, battles and daily count are kept in the club's chapter progress.
 */
import { STAGES } from "../../content/facts/chapters";
import { parameterValue, rowOf } from "../../content/tables/lib/allRows";
import { range } from "../../content/tables/lib/tables";
import { EParameter, ZParameterIndex } from "../../src/parameter_def";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { playMatch } from "../match/playMatch";
import type { MatchSetup } from "../match/types";
import { currency } from "../messages/clubs";
import { randomFor } from "../random";
import { playBattle } from "../world/battles";
import { energyOf, physicalInfo } from "../world/energy";
import { readLineup } from "../world/lineups";
import { sideSetup } from "../world/matches";
import { materialList } from "../world/materials";
import { grantBonus } from "../world/rewards";
import { chapterProgress, opponentSetup, starsEarned } from "../world/stages";
import { type ClubMoment, startOfToday } from "../world/state";

const STAGE_CLOSED = 6301;
const TOO_LITTLE_ENERGY = 6302;
const NO_SUCH_BATTLE = 6501;
const SEEDS_TRIED = 20;
/**
 * One bit for each star, with the first star in the lowest bit.
 */
const ALL_STARS = 0b111;
/** The energy that a stage costs at its start. The rest of its cost is only due after a win. */
const COST_OF_A_LOSS = parameterValue(ZParameterIndex.TLP_AP_CHALLENGE_FAILED);

export const chapters: Feature = {
  login: standing,
  commands: {
    [Command.GetChapterFinishInfo]: (_, at) => standing(at),

    [Command.H5StartChapterBattleUpdate]: ({ ChapterId, ProtoRoster }, at) => {
      const progress = chapterProgress(at);
      const stage = STAGES.find(({ id }) => id === ChapterId) ?? refuse(STAGE_CLOSED);
      const row = rowOf("challenge_bonus", ChapterId);
      // Para5 is the id of a stage that must have an entry in stars before this one opens, or 0 if
      // there is no such condition.
      if (row.Para5 !== 0 && !(row.Para5 in progress.stars)) refuse(STAGE_CLOSED);
      // The full cost must be at hand, though only COST_OF_A_LOSS is taken now, as the rest falls
      // due at the finish.
      if (energyOf(at).points < row.Para6) refuse(TOO_LITTLE_ENERGY);
      const own = sideSetup(at.club, readLineup(at.club, ProtoRoster));

      const sides: MatchSetup["sides"] = [own, opponentSetup(stage)];
      const seed = drawSeed(at, sides);
      const battle = playBattle(at, { seed, sides });
      const stars = starsEarned(row, battle.played.result);
      progress.battles.push({ stageId: ChapterId, seed, stars, isPaid: false });
      energyOf(at).points -= COST_OF_A_LOSS;
      countPlays(at, 1);
      return {
        ChapterId,
        RandomSeed: seed,
        LastPlayTime: progress.lastPlayTime,
        TodayPlayTimes: progress.plays,
        PhysicalInfo: physicalInfo(at),
        VideoUnit: { MatchId: battle.id, Version: parameterValue(EParameter.MatchRecordVersion) },
      };
    },

    [Command.FinishChapterBattle]: ({ ChapterId, RandomSeed }, at) => {
      const { stars, battles } = chapterProgress(at);
      // Only an unpaid battle is found, and it is marked as paid before the bonuses are granted. A
      // repeated request for the same battle therefore ends in a refusal and not in a second
      // payment.
      const battle =
        battles.find((it) => !it.isPaid && it.stageId === ChapterId && it.seed === RandomSeed) ??
        refuse(NO_SUCH_BATTLE);
      battle.isPaid = true;
      // Must be read before payWin merges in the new stars. It is undefined when the stage is
      // finished for the first time.
      const HistoryMaxStar = stars[ChapterId];
      const BonusArray = payWin(at, ChapterId, battle.stars);
      return { ChapterId, ChapterStar: battle.stars, HistoryMaxStar, BonusArray, ...balances(at) };
    },

    [Command.ChapterSweep]: ({ ChapterId, SweepNum }, at) => {
      const progress = chapterProgress(at);
      if (SweepNum < 1) refuse(SERVER_FAILURE, "nothing to sweep");
      if (progress.stars[ChapterId] !== ALL_STARS) refuse(STAGE_CLOSED);
      const { Para6: cost, BonusId1 } = rowOf("challenge_bonus", ChapterId);
      if (energyOf(at).points < SweepNum * cost) refuse(TOO_LITTLE_ENERGY);
      // A sweep has no second step, so it pays the full cost here: 3 sweeps of a stage that costs
      // 6 take 18 points.
      energyOf(at).points -= SweepNum * cost;
      countPlays(at, SweepNum);
      // Only the bonus of the first star is repeated. The other two were paid when their stars
      // were first earned.
      const BonusArray = grantBonus(at, BonusId1, SweepNum);
      return { ChapterId, SweepNum, TodayPlayTimes: progress.plays, BonusArray, ...balances(at) };
    },
  },
};

/** A club's very first battle is part of its introduction, so it gets a seed that wins. */
function drawSeed(at: ClubMoment, sides: MatchSetup["sides"]): number {
  const random = randomFor(at.world.seed, `battle ${at.world.lastId}`);
  const seeds = range(1, SEEDS_TRIED).map(() => random.int(0, 2 ** 31 - 1));
  // The test looks at the stages recorded in stars, not at the battles started. Until the first
  // stage is recorded there, each start searches for a winning seed again.
  if (Object.keys(chapterProgress(at).stars).length > 0) return seeds[0];
  // Plays the match in advance with the club as the first side. The search only helps because
  // playBattle then gets the same seed and the same sides.
  const wins = (seed: number) => {
    const [own, other] = playMatch({ seed, sides }).result;
    return own.score > other.score;
  };
  // If none of the seeds wins, the battle is played with the first one and may be lost.
  return seeds.find(wins) ?? seeds[0];
}

/**
 * The two lists belong together by position: the id at one index has its stars at the same index
 * of the other list.
 */
function standing(at: ClubMoment) {
  const { stars, lastPlayTime } = chapterProgress(at);
  return {
    ChapterFinishInfo: {
      LastPlayTime: lastPlayTime,
      TodayPlayTimes: playsToday(at),
      ChapterList: { ObjN32Array: Object.keys(stars).map(Number) },
      ChapterBonusList: { ObjN32Array: Object.values(stars) },
    },
    PhysicalInfo: physicalInfo(at),
  };
}

/** The first star pays every time, the others only when earned for the first time. */
function payWin(at: ClubMoment, stageId: number, earned: number) {
  const { stars } = chapterProgress(at);
  const { Para6: cost, BonusId1, BonusId2, BonusId3 } = rowOf("challenge_bonus", stageId);
  const before = stars[stageId] ?? 0;
  // With stars 0b011 from before and 0b111 earned now, the left part gives 0b001 and the right
  // part 0b100. The result 0b101 pays the first and the third bonus.
  const paying = (earned & 1) | (earned & ~before);
  // Stars add up over several battles: 0b011 followed by 0b101 makes 0b111.
  stars[stageId] = before | earned;
  const energy = energyOf(at);
  // The club may have spent energy elsewhere since the start of the battle, so the points stop at
  // 0 and do not turn negative.
  energy.points = Math.max(0, energy.points - (cost - COST_OF_A_LOSS));
  return [BonusId1, BonusId2, BonusId3]
    .filter((_, star) => paying & (1 << star))
    .flatMap((id) => grantBonus(at, id));
}

function balances(at: ClubMoment) {
  return {
    ...currency(at.club),
    SkillMoney: at.club.skillMoney,
    PhysicalInfo: physicalInfo(at),
    HaveMaterialList: materialList(at),
  };
}

function playsToday(at: ClubMoment): number {
  const { lastPlayTime, plays } = chapterProgress(at);
  // The stored count belongs to the day of the last play. Once a new day starts it reads as 0, so
  // no reset at midnight is needed.
  return lastPlayTime >= startOfToday(at) ? plays : 0;
}

function countPlays(at: ClubMoment, count: number): void {
  // The count builds on playsToday and not on the stored number: after 5 plays yesterday, the
  // first one today gives 1. It is worked out before lastPlayTime is overwritten, which the
  // comparison in playsToday depends on.
  Object.assign(chapterProgress(at), { plays: playsToday(at) + count, lastPlayTime: at.now });
}
