import type { Label, Sprite } from "../../../engine";
import { drawCellsWith } from "../../../engine";
import { literal } from "../../../utils/literal";
import { SecToTime } from "../../../utils/numbers";
import { RefreshLogo } from "../../tools/logos";
import type { FrameState, MatchReplay } from "../MatchReplay";
import { isLong, PeriodColumns } from "../periodColumns";
import type { MatchLayout, MatchView } from "./MatchView";

/** The away club is on the left of the scoreboard, and its controls have the number 1. */
const SIDES = [
  { club: "away", info: "AwayInfo", player: 1 },
  { club: "home", info: "HomeInfo", player: 2 },
] as const;

const DIGITS = [
  { name: "lb_hundreds", unit: 100 },
  { name: "lb_tens", unit: 10 },
  { name: "lb_ones", unit: 1 },
] as const;

/** The least distance between two periods' columns, as long as there is room. */
const LEAST_STEP = 33;
const FOUL_COLORS = { bonus: "#935041", count: "#4c4c4c" };

/** Names, logos, score, clocks, time-outs, team fouls and the points of each period. */
export class Scoreboard implements MatchView {
  private readonly _periods: Record<1 | 2, PeriodColumns<number>>;

  constructor(private readonly _ui: MatchLayout) {
    this._periods = { 1: this._PeriodsOf(1), 2: this._PeriodsOf(2) };
  }

  Start(replay: MatchReplay): void {
    const ui = this._ui;
    for (const { info, player } of SIDES) {
      const { Name, Head } = replay.GetMatchHead()[info];
      ui[`rlb_player${player}_name`].text = literal(Name);
      ui[`lb_player${player}_name`].text = Name;
      RefreshLogo(Head, ui[`sp_player${player}_head`]);
      RefreshLogo(Head, ui[`sp_player${player}_mark`]);
    }
  }

  Draw({ score, time }: FrameState, replay: MatchReplay): void {
    const ui = this._ui;
    ui.lb_section.text = replay.GetCurQuarterStr();
    ui.lb_section_time.text = SecToTime(time.remainTime);
    ui.lb_ball_time.text = String(time.handleTime);
    ui.lb_ball_time.visible = time.remainTime > time.handleTime;

    const fouls = replay.GetFoul();
    for (const { club, player } of SIDES) {
      showScore(ui[`box_player${player}_score`], score[`${club}Score`]);
      showTimeOuts(ui[`box_player${player}_pause`], replay.GetTimeOut()[club].length);
      showFouls(ui[`lb_pause${player}`], fouls[club], fouls[`is_${club}_bonus`]);
      const points = replay.GetQuarterList().map((period) => period[club]);
      this._ShowPoints(player, points);
    }
  }

  private _PeriodsOf(player: 1 | 2): PeriodColumns<number> {
    const list = this._ui[`list_player${player}_score`];
    const drawn = drawCellsWith(list, (cell, _index, points: number) => {
      cell.lb_score.text = String(points);
    });
    return new PeriodColumns(drawn, LEAST_STEP);
  }

  /**
   * Draws the points of each period. Several overtimes need the space of the club's name, so its
   * logo replaces the name.
   */
  private _ShowPoints(player: 1 | 2, points: number[]): void {
    const ui = this._ui;
    const { array } = ui[`list_player${player}_score`];
    if (points.length === array.length && points.every((it, at) => it === array[at])) return;
    this._periods[player].Show(points);
    ui[`lb_player${player}_name`].visible = !isLong(points);
    ui[`sp_player${player}_mark`].visible = isLong(points);
  }
}

/** Draws the score in the middle of the box, without leading zeros or gaps between the digits. */
function showScore(box: MatchLayout["box_player1_score"], score: number): void {
  let width = 0;
  for (const { name, unit } of DIGITS) {
    const digit = box[name];
    digit.text = String(Math.floor(score / unit) % 10);
    digit.visible = score >= unit || unit === 1;
    digit.x = width;
    if (digit.visible) width += digit.textWidth;
  }
  box.pivotX = Math.round((width - box.width) / 2);
}

function showTimeOuts(box: Sprite, left: number): void {
  box.children.forEach((pip, index) => {
    pip.visible = index < left;
  });
}

function showFouls(label: Label, count: number, isBonus: boolean): void {
  label.text = isBonus ? "BONUS" : String(count);
  label.color = isBonus ? FOUL_COLORS.bonus : FOUL_COLORS.count;
  label.bold = isBonus;
}
