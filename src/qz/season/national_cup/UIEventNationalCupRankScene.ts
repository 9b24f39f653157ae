/*
 * Shows the cup's ranking in one list and the user's own row in a second one. Looking at the page
 * requests the ranking, and the refresh event then fills both lists. Opening fills them at once
 * with whatever is already loaded. Both lists share one helper, which combines the two row helpers
 * of the league's standings.
 */
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { Cell, Layout } from "../../../ui";
import { BY_RANK, type CLeagueTeamData } from "../../data/season/CLeagueRank";
import { EGameEvent } from "../../QGameEvent";
import { CLeagueDetailHelper, CLeagueRankHelper, writeRecordHeadings } from "../standingsRows";

/** The ranking of the group stage, with the row of the user's own club repeated below it. */
export class UIEventNationalCupRankScene extends UIScene<
  Layout<"scene/gamecenter_nationalcup_tap03">
> {
  private readonly _helper = new CNationalCupRankCellHelper();

  override OnInitialize(): void {
    for (const list of [this.ui.lst_team, this.ui.lst_mine]) {
      this.ListUpdateCallback(list, (cell, _index, row: CLeagueTeamData) =>
        this._helper.InitFromCell(cell, row),
      );
    }
    this.On(EGameEvent.MatchEventNationCupRankRefresh, this._Fill);
  }

  override OnOpen(): void {
    writeRecordHeadings(this.ui);
    // Done here and not in `_Fill`, so a refresh does not move the list while the user reads it.
    this.ui.lst_team.scrollTo(0);
    this._Fill();
  }

  override OnLook(): void {
    g_game.mgr_league_rank.SendGetNationalCupRank(g_game.mgr_schedule.NationalCupInfo.Id);
  }

  private _Fill(): void {
    const { lst_team, lst_mine } = this.ui;
    const { NationalCupRank: ranking } = g_game.mgr_league_rank;
    const rows = ranking?.GetTeamRankArrayByType(BY_RANK, true) ?? [];
    // Hidden until loaded: an empty list would say that there is nobody.
    lst_team.visible = ranking !== undefined;
    lst_team.array = rows;
    // Stays empty if the user's club is not in the ranking.
    lst_mine.array = rows.filter((row) => row.is_self);
  }
}

class CNationalCupRankCellHelper {
  InitFromCell(
    cell: Cell<"scene/gamecenter_nationalcup_tap03", "lst_team">,
    row: CLeagueTeamData,
  ): void {
    // `true` selects the cup's zones: rank 16 still gets the green background, and rank 17 the
    // blue one. `false` below leaves out the statistics columns.
    CLeagueRankHelper.Instance.InitFromCell(cell, row, true);
    CLeagueDetailHelper.Instance.InitFromCell(cell, row, false);
  }
}
