/*
 * Wraps a stage's table row and answers what a chapter screen needs: its club, its players, its
 * rewards and whether it can be played. The opposing players are looked up once, on construction,
 * so the tables must be loaded by then. Progress is not stored here: `IsUnlocked` and `GetState`
 * ask `g_game.mgr_chapter` at each call, so their answers follow newly earned stars.
 */
import { g_game, TR } from "../../../game/globals";
import { sumOf } from "../../../utils/numbers";
import type { CZdbChallengeBonus, CZdbPlayer } from "../../../zdb/rows";

const REWARD_SLOTS = [1, 2, 3] as const;

export enum EChallengeState {
  Lock = 0,
  OnlyUnlock = 1,
  HasStar = 2,
}

export interface OpposingPlayer {
  player_id: string;
  overall: number;
}

/** One stage of a chapter. */
export class ChallengeBattle {
  readonly challenge_id: number;
  private readonly _arr_player: OpposingPlayer[];

  constructor(private readonly _row: CZdbChallengeBonus) {
    this.challenge_id = _row.ID;
    this._arr_player = opposingPlayers(_row).map(({ Id, Overall }) => ({
      player_id: String(Id),
      overall: Overall,
    }));
  }

  GetChallengeId(): number {
    return this.challenge_id;
  }

  GetGroupId(): number {
    return this._row.Para4;
  }

  GetGroupName(): string {
    const chapter = g_game.zdb.challenge_group.GetData(this.GetGroupId());
    return chapter ? TR(chapter.Name) : "";
  }

  GetTeamName(): string {
    return TR(this._row.Key1);
  }

  GetArrayPlayer(): OpposingPlayer[] {
    return this._arr_player;
  }

  /**
   * `Para5` is the ID of the stage that must be finished first, or 0 if there is none. Finishing
   * it without a star is enough.
   */
  IsUnlocked(): boolean {
    const previous = this._row.Para5;
    return previous === 0 || g_game.mgr_chapter.ChallengeIsFinish(previous);
  }

  GetState(): EChallengeState {
    // Stars are tested before the lock, so a stage that has any is never reported as locked. One
    // finished without stars still counts as `OnlyUnlock`.
    if (g_game.mgr_chapter.GetChallengeStarNum(this.challenge_id) > 0) {
      return EChallengeState.HasStar;
    }
    return this.IsUnlocked() ? EChallengeState.OnlyUnlock : EChallengeState.Lock;
  }

  /** How many of a material the three stars pay together. */
  GetAwardTidNumber(tid: number): number {
    const { BonusId1, BonusId2, BonusId3 } = this._row;
    // A bonus ID without a row adds nothing. If two bonuses list the material with 5 and 10, the
    // result is 15.
    const numbers = [BonusId1, BonusId2, BonusId3]
      .flatMap((id) => g_game.zdb.bonus_list.GetData(id) ?? [])
      .flatMap((bonus) =>
        REWARD_SLOTS.map((n) => (bonus[`Tid${n}`] === tid ? bonus[`Number${n}`] : 0)),
      );
    return sumOf(numbers);
  }
}

/** The players of the stage's club, without those that the tables lack. */
export function opposingPlayers(stage: CZdbChallengeBonus): CZdbPlayer[] {
  const { challenge_enemy, player } = g_game.zdb;
  // A stage without an enemy row gets an empty list.
  const ids = challenge_enemy.GetData(stage.Serial)?.PlayerId.split(",") ?? [];
  return ids.flatMap((id) => player.GetData(Number(id)) ?? []);
}
