import { g_game } from "../../../game/globals";
import type { Mission } from "../../../proto/msgprotoclass_qz";
import { EMatchType, EQuest, ETaskState } from "../../QGameEnum";
import { GetCanScoutRookie } from "../../tools/scouting";
import { CMissionTaskData } from "./CMissionTaskData";

/** Daily missions that are listed only while they can be done, or once they have been. */
const IS_POSSIBLE = new Map<EQuest, () => boolean>([
  [EQuest.ScoutRookie, () => GetCanScoutRookie() && g_game.mgr_market.draft.CanUnlockDraft()],
  [
    EQuest.ArrangeFriendlyMatch,
    () => g_game.mgr_schedule.GetMatchListByType(EMatchType.FRIENDLY_MATCH_NO_SET).length > 0,
  ],
]);

/** A mission that starts afresh on each day of the season. */
export class CDailyMissionTaskData extends CMissionTaskData {
  override SpecialInspection(): boolean {
    const isPossible = IS_POSSIBLE.get(this.id);
    if (!isPossible || this.state === ETaskState.GetBonus) return true;
    return this.state === ETaskState.NotFinish && isPossible();
  }

  protected _Judge({ FinishTime, GetBonusTime }: Mission): ETaskState {
    if (!g_game.tools.CheckTimeInTodayQuest(FinishTime)) {
      this.curr_count = 0;
      return ETaskState.NotFinish;
    }
    if (GetBonusTime > 0 && g_game.tools.CheckTimeInTodayQuest(GetBonusTime))
      return ETaskState.Finish;
    return this.curr_count >= this.GetTotalCount() ? ETaskState.GetBonus : this.state;
  }
}
