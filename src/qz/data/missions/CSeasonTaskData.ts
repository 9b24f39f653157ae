/*
 * Combines a season target's table row with the server's record to get its reward, count and
 * state. The reward is worked out once, in the constructor, from the club's league level at that
 * moment, so the level has to be set before the target is built. Later records don't touch the
 * reward.
 */
import { g_game, type TextArgument } from "../../../game/globals";
import type { SeasonTarget } from "../../../proto/msgprotoclass_qz";
import { CZdbMissionSeason } from "../../../zdb/rows";
import { CBonusGroup } from "../../common/QBonusGroup";
import { ETaskType } from "../../QGameEnum";
import { CTaskData } from "./CTaskData";

/** The texts of these targets are given 0 in place of their count. */
const SHOWN_AS_ZERO = [6, 7];

/** A target of the running season, which pays more in a higher league. */
export class CSeasonTaskData extends CTaskData<CZdbMissionSeason> {
  finish_league_level = 1;

  constructor(id: number) {
    super(id);
    const { MoneyBase, DiamondBase, SkillBase } = this.row;
    const rates = g_game.zdb.ranking_award.GetData(g_game.mgr_role_info.leagueLevel);
    // A MoneyBase of 3 at a rate of 1000 pays 3000. A league level without rates pays 0 of
    // everything.
    this._bonus_group = CBonusGroup.NewBonusGroup(
      MoneyBase * (rates?.RankingMoney ?? 0),
      DiamondBase * (rates?.RankingDiamond ?? 0),
      SkillBase * (rates?.RankingSkill ?? 0),
    );
  }

  protected get row(): CZdbMissionSeason {
    return g_game.zdb.mission_season.GetData(this.id) ?? new CZdbMissionSeason();
  }

  UpdateData(record: SeasonTarget, isInitialLoad = true): void {
    // The count has to be set first, because _StateByCount compares it with the goal.
    this.curr_count = record.FinishCount;
    this.finish_league_level = record.LeagueLevel;
    this._SetState(this._StateByCount(record.GetBonusTime > 0), isInitialLoad);
  }

  GetTaskType(): ETaskType {
    return ETaskType.Season;
  }

  GetGroup(): number {
    return this.row.Group;
  }

  GetGroupKey(): string {
    return String(this.GetGroup());
  }

  GetProgress(): number {
    return this.row.Progress;
  }

  protected override _TextArguments(): TextArgument[] {
    return [
      SHOWN_AS_ZERO.includes(this.id) ? "0" : g_game.tools.FormatNumber(this.GetTotalCount()),
    ];
  }
}
