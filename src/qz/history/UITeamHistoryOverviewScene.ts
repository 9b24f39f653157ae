/*
 * Shows a summary of a club's history on the first tab. The figures come ready from the manager's
 * overview object, and `Refresh` only formats them and hides what has no data, so it can be called
 * again whenever that object changes. The full transfer log isn't a part of the summary: it is
 * requested when the user taps the button, and its window opens after the reply.
 */
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import type { Cup } from "../data/history/Cup";
import type { TeamHistoryOverview } from "../data/history/TeamHistoryOverview";
import { EGameEvent } from "../QGameEvent";
import { type CupBox, UICup } from "./UICup";

/** The trophy room, the win rates, the club's records and its dearest transfers. */
export class UITeamHistoryOverviewScene extends UIScene<
  Layout<"scene/teamoverview_history_tap01">
> {
  override OnInitialize(): void {
    const { pan_sections, first_cup_list, secend_cup_list, btn_transfer } = this.ui;
    pan_sections.inporeInvisibility = true;
    pan_sections.AddAllChildren();
    this.ListUpdateCallback(first_cup_list, drawCup);
    this.ListUpdateCallback(secend_cup_list, drawCup);
    UIScene.EasySetNormalClick(btn_transfer, this, openTransferLog);
  }

  override OnOpen(): void {
    this.Refresh();
  }

  Refresh(): void {
    const { overview } = g_game.mgr_team_history;
    const { ui } = this;
    ui.first_cup_list.array = overview.five_cup;
    ui.secend_cup_list.array = overview.after_cup;
    ui.empty_cup_lb.visible = overview.cups.length === 0;
    ui.secend_cup.visible = overview.is_more_five_cup;
    // Comes after the change of `secend_cup`'s visibility, so that the sections are arranged for
    // what is shown now.
    ui.pan_sections.ReSort();

    this._DrawWinRates(overview);
    ui.box3_lb1_2.text = overview.maxRank;
    ui.box3_lb2_2.text = String(overview.maxNumberOfVictories);
    ui.box3_lb3_2.text = String(overview.maxNetScore);
    this._DrawTransfers(overview);
  }

  private _DrawWinRates(overview: TeamHistoryOverview): void {
    const { ui } = this;
    ui.box2_lb1_1.text = TR("Team_history_win_percentage_regular", overview.league_win_rate);
    ui.box2_lb1_2.text = String(overview.leagueWinNumber);
    ui.box2_lb1_3.text = String(overview.leagueLoseNumber);
    ui.box2_lb2_1.text = TR("Team_history_win_percentage_playoffs", overview.cup_win_rate);
    ui.box2_lb2_2.text = String(overview.cupWinNumber);
    ui.box2_lb2_3.text = String(overview.cupLoseNumber);
    // These letters are written out here instead of being looked up with `TR`, so another language
    // needs a change in this line.
    const [win, loss] = g_game.is_cn_strict ? ["胜", "负"] : ["W", "L"];
    for (const line of [1, 2] as const) {
      ui[`lb_box2_lb_win${line}`].text = win;
      ui[`lb_box2_lb_lose${line}`].text = loss;
    }
  }

  private _DrawTransfers(overview: TeamHistoryOverview): void {
    const { ui } = this;
    const { comeFromTeamName, comePalyerName, goToTeamName, goPlayerName } = overview;
    // `undefined` means that there is no such deal. The text, the sum and the sprite all depend on
    // it, so that nothing remains from a club shown before.
    const bought = deal("Team_history_team_transfer_in1", comeFromTeamName, comePalyerName);
    const sold = deal("Team_history_team_transfer_out1", goToTeamName, goPlayerName);
    ui.box4_lb2_1.text = bought ?? TR("Player_history_no_stats");
    ui.box4_lb2_2.text = bought ? overview.maxExpenditure : "";
    ui.box4_sprite1_1.visible = bought !== undefined;
    ui.box4_lb4_1.text = sold ?? TR("Player_history_no_stats");
    ui.box4_lb4_2.text = sold ? overview.maxIncome : "";
    ui.box4_sprite2_1.visible = sold !== undefined;
  }
}

/**
 * The list passes the index as the second argument, where `RefreshCup` expects the cup, so it
 * can't serve as the callback itself.
 */
function drawCup(cell: CupBox, _index: number, cup: Cup): void {
  UICup.RefreshCup(cell, cup);
}

/**
 * Needs both names: if either the club or the player is empty, there is no deal to show, and the
 * result is `undefined`.
 */
function deal(textKey: string, club: string, player: string): string | undefined {
  return club && player ? TR(textKey, literal(club), literal(player)) : undefined;
}

function openTransferLog(): void {
  const history = g_game.mgr_team_history;
  // The log's window reads the transfers from the manager at the moment it opens, so the event has
  // to wait for the reply. The club's id is read at the tap, which makes the log belong to the
  // club whose history is loaded then.
  history.SendGetTransferHistory(history.current_team_id, () =>
    g_game.message.Send(EGameEvent.TransferHistoryOpen),
  );
}
