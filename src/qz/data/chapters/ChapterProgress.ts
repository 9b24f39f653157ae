import { g_game } from "../../../game/globals";
import { valuesOf } from "../../../proto/message";
import type { ChapterFinishInfo } from "../../../proto/msgprotoclass_qz";
import { sumOf } from "../../../utils/numbers";
import type { CZdbChallengeBonus, CZdbPlayer } from "../../../zdb/rows";
import { ChallengeBattle, EChallengeState, opposingPlayers } from "./ChallengeBattle";
import { countStars, STARS_PER_STAGE } from "./challengeStars";

const SUGGESTED_STAGES = 3;

export interface ChapterInfo {
  map_battle_id: Set<number>;
  group_id: number;
  name: string;
  explain: string;
  logo_type1: string;
  logo_type2: string;
  count: number;
}

export interface StarCount {
  cur: number;
  max: number;
}

/** The chapters, their stages and the stars that the club has earned. `MgrChapter` plays them. */
export class ChapterProgress {
  /** Star masks by stage. A stage with an entry is finished, even without a star. */
  protected readonly _mapFinish = new Map<number, number>();
  private readonly _map_chapter_info = new Map<number, ChapterInfo>();
  private readonly _map_challenge_battle = new Map<number, ChallengeBattle>();
  private _is_init = false;

  protected _TakeStars({ ChapterList, ChapterBonusList }: ChapterFinishInfo): void {
    if (!this._is_init) this._InitZdb();
    const masks = valuesOf(ChapterBonusList.ObjN32Array);
    for (const [index, stageId] of valuesOf(ChapterList.ObjN32Array).entries()) {
      this._mapFinish.set(stageId, masks[index] ?? 0);
    }
  }

  private _InitZdb(): void {
    this._is_init = true;
    for (const stage of g_game.zdb.challenge_bonus.rows) {
      this._map_challenge_battle.set(stage.ID, new ChallengeBattle(stage));
    }
    for (const chapter of g_game.zdb.challenge_group.rows) {
      const stageIds = this.GetChallengeList(chapter.Id).map((stage) => stage.ID);
      this._map_chapter_info.set(chapter.Id, {
        map_battle_id: new Set(stageIds),
        group_id: chapter.Id,
        name: chapter.Name,
        explain: chapter.Explain,
        logo_type1: chapter.LogoType1,
        logo_type2: chapter.LogoType2,
        count: stageIds.length,
      });
    }
  }

  // Stages

  FindChallengeBattle(stageId: number): ChallengeBattle | undefined {
    return this._map_challenge_battle.get(stageId);
  }

  ChallengeIsFinish(stageId: number): boolean {
    return this._mapFinish.has(stageId);
  }

  GetChallengeStarMask(stageId: number): number {
    return this._mapFinish.get(stageId) ?? 0;
  }

  GetChallengeStarNum(stageId: number): number {
    return countStars(this.GetChallengeStarMask(stageId));
  }

  GetChapterAllPlayerList(stageId: number): CZdbPlayer[] {
    const stage = g_game.zdb.challenge_bonus.GetData(stageId);
    return stage ? opposingPlayers(stage) : [];
  }

  // Chapters

  GetChapterInfo(chapterId: number): ChapterInfo | undefined {
    return this._map_chapter_info.get(chapterId);
  }

  /** A chapter's stages in the order in which they are shown. */
  GetChallengeList(chapterId: number): CZdbChallengeBonus[] {
    return g_game.zdb.challenge_bonus.rows
      .filter((stage) => stage.Para4 === chapterId)
      .sort((a, b) => a.Order - b.Order);
  }

  ChapterIsUnlock(chapterId: number): boolean {
    const first = this.GetChallengeList(chapterId).at(0);
    return Boolean(first && this.FindChallengeBattle(first.ID)?.IsUnlocked());
  }

  GetChapterStarNum(chapterId: number): StarCount {
    return this._CountStars(this.GetChallengeList(chapterId));
  }

  GetAllChapterStarNum(): StarCount {
    return this._CountStars(g_game.zdb.challenge_bonus.rows);
  }

  private _CountStars(stages: readonly CZdbChallengeBonus[]): StarCount {
    const cur = sumOf(stages, (stage) => this.GetChallengeStarNum(stage.ID));
    return { cur, max: STARS_PER_STAGE * stages.length };
  }

  // Which stage to play

  /** The stage itself when it can be played, or else the one that is next to be won. */
  GetNearbyChallengeableCheckpoints(stageId: number): ChallengeBattle | undefined {
    const stage = this.FindChallengeBattle(stageId);
    return stage?.IsUnlocked() ? stage : this._GetNextChallenge(EChallengeState.OnlyUnlock);
  }

  /** The stage before this one in the table. For the first stage, returns that stage itself. */
  GetLastCheckpointsById(stageId: number): ChallengeBattle | undefined {
    const { rows } = g_game.zdb.challenge_bonus;
    const index = rows.findIndex((stage) => stage.ID === stageId);
    return index < 0 ? undefined : this.FindChallengeBattle(rows[Math.max(0, index - 1)].ID);
  }

  /**
   * Up to three different stages: the unlocked ones that pay the most of a material and, if these
   * are too few, the first locked ones that pay it.
   */
  GetTopThreeIncomeExpMedalChallengeByTid(tid?: number): ChallengeBattle[] {
    const picked: ChallengeBattle[] = [];
    for (let pass = 0; pass < SUGGESTED_STAGES; pass++) {
      const stage = this._GetMaxIncomeChallengeByTid(tid, picked);
      if (stage) picked.push(stage);
    }
    return picked.sort(byStageId);
  }

  /**
   * Finds the stage that pays the most of a material and isn't in `picked`. Once one is found,
   * locked stages are skipped.
   */
  private _GetMaxIncomeChallengeByTid(tid: number | undefined, picked: ChallengeBattle[]) {
    if (!tid) return undefined;
    let best: ChallengeBattle | undefined;
    for (const stages of this._StagesByChapter()) {
      for (const stage of stages) {
        if (best && stage.GetState() === EChallengeState.Lock) break;
        const paysMore = stage.GetAwardTidNumber(tid) > (best?.GetAwardTidNumber(tid) ?? 0);
        if (paysMore && !picked.includes(stage)) best = stage;
      }
    }
    return best;
  }

  private _GetNextChallenge(state: EChallengeState): ChallengeBattle | undefined {
    const stages = this._StagesByChapter().flat();
    return stages.find((stage) => stage.GetState() === state) ?? this._GetFinalChallenge();
  }

  private _GetFinalChallenge(): ChallengeBattle | undefined {
    return this._StagesOf(this._map_chapter_info.size).at(-1);
  }

  private _StagesByChapter(): ChallengeBattle[][] {
    return [...this._map_chapter_info.keys()].sort((a, b) => a - b).map((id) => this._StagesOf(id));
  }

  private _StagesOf(chapterId: number): ChallengeBattle[] {
    const ids = [...(this.GetChapterInfo(chapterId)?.map_battle_id ?? [])];
    return ids.flatMap((id) => this.FindChallengeBattle(id) ?? []).sort(byStageId);
  }
}

function byStageId(a: ChallengeBattle, b: ChallengeBattle): number {
  return a.challenge_id - b.challenge_id;
}
