/*
 * Fills the frame of the report: start time, club names, jerseys, totals, the score by periods and
 * the tab labels. Each opening first announces the selected tab, so that the page shown matches
 * it, then lays out the period columns, whose growth decides how much room the names keep. A
 * pending reward goes out as a message and is forgotten at once. The helpers at the end style the
 * labels, find the start time and pair the two clubs' periods.
 */
import type { Label, List } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import { valuesOf } from "../../../proto/message";
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import type { Cell, Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import { onTabChosen, selectQuietly } from "../../common/tabs";
import type { NewStarInfo } from "../../data/chapters/MgrChapter";
import { EGameEvent } from "../../QGameEvent";
import { RefreshJerseyA } from "../../tools/jerseys";
import { isLong, PeriodColumns } from "../periodColumns";
import { QUARTERS } from "../replay/teamFouls";
import { clubOf, SIDES, type Side, teamOf } from "./sides";

type PeriodCell = Cell<"scene/challenge_tips_bg", "lst_score">;

const SUMMARY_TAB = 0;
/** The least distance between two periods' columns, except in a match with very many overtimes. */
const LEAST_STEP = 37;

/**
 * One column of the score list. It carries the whole result, since a cell needs the totals and
 * club ids to style its two numbers.
 */
interface Period extends Record<Side, number> {
  result: VideoMatchResult;
}

/** The report's window, with the score by periods and the tabs. */
export class UIChallengeResultBgScene extends UIScene<Layout<"scene/challenge_tips_bg">> {
  /** What a won stage has brought, until it has been shown. */
  reward?: NewStarInfo;
  private _periods!: PeriodColumns<Period>;
  /** Where the names begin and end beside the jerseys. */
  private _name_x = 0;
  private _name_end = 0;

  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, this._OnCloseClick);
    this.ListUpdateCallback(this.ui.lst_score, this._DrawPeriod);
    this._periods = new PeriodColumns(this.ui.lst_score as List<Period>, LEAST_STEP);
    this._name_x = this.ui.rlb_away_name.x;
    this._name_end = this._name_x + this.ui.rlb_away_name.width;
    onTabChosen(this.ui.tab_page, () => this._AnnounceTab());
  }

  override OnOpen(result: VideoMatchResult): void {
    this._Fill(result);
    if (!this._open_from_stack) this.ShowReward();
  }

  override OnReOpen(result: VideoMatchResult): void {
    this._Fill(result);
    this.ShowReward();
  }

  /** Shows the reward or, if there is none, closes one that an earlier report left open. */
  ShowReward(): void {
    const { reward } = this;
    // Cleared before sending, so a later call without a new reward takes the hide branch.
    this.reward = undefined;
    if (reward) g_game.message.Send(EGameEvent.ChallengeResultShowTip, reward);
    else g_game.message.Send(EGameEvent.ChallengeResultHideTip);
  }

  private _Fill(result: VideoMatchResult): void {
    const { ui } = this;
    this._AnnounceTab();
    const start = startTimeOf(result);
    ui.lb_time.visible = start !== 0;
    ui.lb_time.text = g_game.tools.ConvertTimeDesc(start);
    ui.lb_total_title.text = g_game.is_cn_strict ? "总分" : "T";
    ui.tab_page.labels = [TR("presentation_btn_summary")];
    ui.rlb_team1.text = literal(clubOf(result, "away").name);
    ui.rlb_team2.text = literal(clubOf(result, "home").name);
    // Show has to run before the names are placed, as it returns the width that the columns take
    // from them.
    const growth = this._periods.Show(periodsOf(result));
    for (const side of SIDES) {
      this._DrawClub(result, side);
      this._PlaceName(side, growth);
    }
  }

  /** If the periods need some of the name's space, the name takes the jersey's place. */
  private _PlaceName(side: Side, growth: number): void {
    const [jersey, name] = [this.ui[`box_${side}_jersey`], this.ui[`rlb_${side}_name`]];
    jersey.visible = growth === 0;
    name.x = jersey.visible ? this._name_x : jersey.x;
    // The right edge moves left by the growth. With a name from 100 to 300, a jersey at 60 and a
    // growth of 30, the name starts at 60 and is 210 wide; with no growth it goes back to 100 and
    // a width of 200.
    name.width = this._name_end - growth - name.x;
  }

  private _DrawClub(result: VideoMatchResult, side: Side): void {
    const { ui } = this;
    const { QuarterScore, Jersey } = teamOf(result, side);
    write(ui[`rlb_${side}_name`], literal(clubOf(result, side).name), result, side);
    write(ui[`lb_${side}_total`], QuarterScore.Total, result, side);
    const { spt_uniforms_1: shirt, spt_uniforms_2: pattern } = ui[`box_${side}_jersey`];
    RefreshJerseyA(true, side === "home", Jersey, shirt, pattern);
  }

  private _DrawPeriod(cell: PeriodCell, index: number, period: Period): void {
    // Indexes count from 0: index 0 gives 1, and the first index past the quarters, equal to
    // QUARTERS, gives OT1.
    const title = index < QUARTERS ? `${index + 1}` : `OT${index + 1 - QUARTERS}`;
    cell.lb_title.text = title;
    cell.lb_title.font = isLong(this.ui.lst_score.array) ? "Barlow Condensed" : "Barlow";
    for (const side of SIDES) {
      write(cell[`lb_${side}`], period[side], period.result, side);
    }
  }

  private _AnnounceTab(): void {
    const { tab_page, rlb_team1, rlb_team2 } = this.ui;
    for (const [index, label] of [rlb_team1, rlb_team2].entries()) {
      // Tab 0 is the summary, so the away name belongs to tab 1 and the home name to tab 2. These
      // names are separate labels and have to be given the tab's color here.
      const tab = tab_page.items[index + 1];
      label.color = tab.selected ? tab.selectedLabelColor : tab.labelColor;
    }
    g_game.message.Send(EGameEvent.ChallengeResultTabFunSelect, tab_page.selectedIndex);
  }

  private _OnCloseClick(): void {
    // Resets the tab for the next opening. The quiet selection is followed by an explicit
    // announcement, so that the label colors and the page follow too.
    selectQuietly(this.ui.tab_page, SUMMARY_TAB);
    this._AnnounceTab();
    g_game.message.Send(EGameEvent.ChallengeResultClose);
  }
}

/** Writes the user's own club in blue, and fades a club that did not win. */
function write(label: Label, value: string | number, result: VideoMatchResult, side: Side): void {
  const total = (of: Side) => teamOf(result, of).QuarterScore.Total;
  // A club compared with itself is never ahead, so this is true only for a higher total; in a tie
  // neither club counts as the winner.
  const hasWon = SIDES.some((other) => total(side) > total(other));
  g_game.tools.RefreshLabel(label, value, clubOf(result, side).id, hasWon);
}

/** Returns 0 if neither the result nor the schedule has the start time. */
function startTimeOf({ BeginTime, MatchId }: VideoMatchResult): number {
  if (Number(BeginTime) !== 0 || MatchId === "0") return Number(BeginTime);
  return g_game.mgr_schedule.FindMatchById(MatchId)?.start_time ?? 0;
}

function periodsOf(result: VideoMatchResult): Period[] {
  const [away, home] = SIDES.map((side) =>
    valuesOf(teamOf(result, side).QuarterScore.EveryQuarterArray),
  );
  // Periods are paired by index, so unequal lengths give an empty list rather than a column with
  // one score missing.
  if (away.length !== home.length) return [];
  return away.map((points, index) => ({ result, away: points, home: home[index] }));
}
