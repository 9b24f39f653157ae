/*
 * Lists the diamonds paid for each range of places and tells the club what its own place would
 * earn. The ranking given on opening chooses the title and the place that is looked up, while the
 * table of rewards is the same for both rankings.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { CZdbGamingRewards } from "../../zdb/rows";
import { rankReward } from "../data/betting/stakes";
import { EBetRankTab } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

type RewardCell = Cell<"scene/activity_betreward", "lst_award">;

/** The diamonds paid for each place in the season's ranking. */
export class UIActivityBetRankAward extends UIController<[ranking: EBetRankTab]> {
  readonly name = "UIActivityBetRankAward";

  Initialize(): void {
    this.AddSceneEx("scene/activity_betreward.scene", UIActivityBetRankAwardScene);
    this.On(EGameEvent.ActivityBetRankRewardOpen, this.Open);
    this.On(EGameEvent.ActivityBetRankRewardClose, this.Close);
  }
}

class UIActivityBetRankAwardScene extends UIScene<Layout<"scene/activity_betreward">> {
  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_award, this._DrawReward);
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.ActivityBetRankRewardClose),
    );
  }

  override OnOpen(ranking: EBetRankTab): void {
    const { lb_title, lst_award, rlb_no } = this.ui;
    const { rows } = g_game.zdb.gaming_rewards;
    const { bet_data } = g_game.mgr_activity_bet;
    // No position is passed, as this is about the season and not a past period.
    const own = rankReward(rows, bet_data.GetMyRankByRankType(ranking));
    lb_title.text = TR(ranking === EBetRankTab.BounsRank ? "gaming_tip22" : "gaming_tip23");
    // The line about the own reward needs both a bet this season and a place that earns something.
    rlb_no.visible = bet_data.season_is_bet && own > 0;
    rlb_no.text = TR("gaming_tip24", own);
    // The list gets a copy, so that the table's own array is not shared with it.
    lst_award.array = [...rows];
  }

  private _DrawReward(
    cell: RewardCell,
    index: number,
    { Rank1, Rank2, Diamonds }: CZdbGamingRewards,
  ): void {
    // The last row shows a fixed text instead of its places, so the order of the rows matters.
    // Above it, a range from 4 to 10 reads "No.4-10" and a single place "No.1".
    const isLast = index === this.ui.lst_award.length - 1;
    const places = Rank1 === Rank2 ? `No.${Rank1}` : `No.${Rank1}-${Rank2}`;
    cell.lb_rank.text = isLast ? TR("gaming_tip25") : places;
    cell.lb_award.text = String(Diamonds);
  }
}
