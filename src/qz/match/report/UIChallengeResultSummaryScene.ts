/*
 * Fills the summary page from one result. The points are turned into one row per kind, with a
 * shared scale for the bars; tactic numbers become texts through a table; the ticket report
 * becomes up to three labels and an info button. Which side the user's club played on, if either,
 * decides between each club's defensive intensity and a comparison of the two, and also what the
 * ticket texts contain. Reopening runs the same path as opening.
 */
import { g_game, TR } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import { valuesOf } from "../../../proto/message";
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import type { Cell, Layout } from "../../../ui";
import { literal } from "../../../utils/literal";
import { centerInRow } from "../../common/layout";
import { EGameEvent } from "../../QGameEvent";
import { clubOf, SIDES, type Side, sideOf, teamOf } from "./sides";
import { GetFatigueStrategyCompareKey, type TicketTexts, ticketTexts } from "./summaryTexts";

type KindCell = Cell<"scene/challenge_tips4", "lst_details">;

/** In the order of a team's `AddPointTypeArray`. */
const KINDS_OF_POINTS = [
  "presentation_points_in_the_paint",
  "presentation_points_middle_range",
  "presentation_points_three",
  "presentation_points_free_throw",
  "presentation_points_fastbreak",
  "presentation_points_off_turnover",
  "presentation_points_second_chance",
  "presentation_points_bench",
];

/** `values` are the texts of the tactic values 1, 2 and 3. */
const TACTICS = [
  {
    row: "off",
    field: "TacOff",
    title: "Tactics_attack_title",
    values: ["Tactics_attack_balance", "Tactics_attack_outside", "Tactics_attack_inside"],
  },
  {
    row: "def",
    field: "TacDef",
    title: "Tactics_defend_title",
    values: ["Tactics_defend_balance", "Tactics_defend_A", "Tactics_defend_B"],
  },
  {
    row: "def_lv",
    field: "MoraleLevel",
    title: "Strategy_defensive_intensity_title",
    values: [
      "Defensive_intensity_Relaxed",
      "Defensive_intensity_Normal",
      "Defensive_intensity_Clutch",
    ],
  },
] as const;

const BARS = {
  ahead: "ui/basic/jindutiao_4progress.png",
  behind: "ui/basic/jindutiao_6progress.png",
};
const TICKET_TIP = { x: 280, y: 872, max_w: 416, leading: 6 };

interface KindOfPoints extends Record<Side, number> {
  key: string;
  /** The value of a full bar: the most points that either club made of any one kind. */
  most: number;
}

/** The report's first page: how the points were made, the tactics, the arena and the replay. */
export class UIChallengeResultSummaryScene extends UIScene<Layout<"scene/challenge_tips4">> {
  override OnInitialize(): void {
    this.ListUpdateCallback(this.ui.lst_details, this._DrawKind);
  }

  override OnOpen(result: VideoMatchResult, canView: boolean): void {
    const { ui } = this;
    const ownSide = sideOf(result, g_game.mgr_role_info.role_id);
    const report = result.TicketsSaleReportArray.at(0);
    for (const side of SIDES) ui[`rlb_${side}_name2`].text = literal(clubOf(result, side).name);
    ui.lst_details.array = pointsByKind(result);
    this._ShowTactics(result, ownSide !== undefined);
    // Without a sale report this passes undefined, and the empty default in _ShowTickets then
    // hides all three labels and the button.
    this._ShowTickets(report && ticketTexts(report, ownSide));
    ui.btn_view.visible = canView;
    centerInRow([ui.img_play, ui.lb_view]);
    // The click handler keeps the result it was made with, so it is set again at each opening to
    // play the match now shown.
    UIScene.EasySetNormalClick(ui.btn_view, this, () =>
      g_game.mgr_start_battle.PlayMatch(result.MatchId),
    );
  }

  override OnReOpen(result: VideoMatchResult, canView: boolean): void {
    this.OnOpen(result, canView);
  }

  private _ShowTactics(result: VideoMatchResult, tookPart: boolean): void {
    const { ui } = this;
    for (const { row, field, title, values } of TACTICS) {
      ui[`lb_${row}`].text = TR(title);
      for (const side of SIDES) {
        // Values start at 1 and the array at 0, so 1 picks the first text. A 0 or a 4 falls
        // outside, gives undefined and is shown as question marks.
        const key = values[teamOf(result, side).ProtoRoster[field] - 1];
        ui[`lb_${side}_${row}`].text = key ? TR(key) : "???";
      }
    }
    // The loop above writes the intensity texts in either case; here they are hidden from a user
    // whose club did not play, who gets the description in their place.
    for (const label of [ui.lb_def_lv, ui.lb_away_def_lv, ui.lb_home_def_lv]) {
      label.visible = tookPart;
    }
    ui.rlb_def_desc.visible = !tookPart;
    ui.rlb_def_desc.text = GetFatigueStrategyCompareKey(result);
  }

  private _ShowTickets({ arena, attendance, income, tip }: Partial<TicketTexts> = {}): void {
    const { rlb_arena, lb_audience, lb_ticket, btn_info } = this.ui;
    const lines = [
      [rlb_arena, arena],
      [lb_audience, attendance],
      [lb_ticket, income],
    ] as const;
    for (const [label, text] of lines) {
      label.visible = Boolean(text);
      label.text = text ?? "";
    }
    btn_info.visible = tip !== undefined;
    if (tip === undefined) return;
    UIScene.EasySetNormalClick(btn_info, this, () =>
      g_game.message.Send(EGameEvent.CommonTipsOpen, { ...TICKET_TIP, text: tip }),
    );
  }

  private _DrawKind(cell: KindCell, _index: number, kind: KindOfPoints): void {
    cell.lb_name.text = TR(kind.key);
    for (const side of SIDES) {
      const track = cell[`pgb_${side}_val`];
      // In a tie both sides equal the maximum, so both bars get the ahead skin.
      const isAhead = kind[side] === Math.max(kind.away, kind.home);
      cell[`lb_${side}_val`].text = String(kind[side]);
      if (track.bar) track.bar.skin = isAhead ? BARS.ahead : BARS.behind;
      this.SetPgb(track, kind[side], kind.most);
    }
  }
}

function pointsByKind(result: VideoMatchResult): KindOfPoints[] {
  const [away, home] = SIDES.map((side) => valuesOf(teamOf(result, side).AddPointTypeArray));
  // The 0 keeps the maximum finite when both arrays are empty. With 40 and 10 for away and 36 and
  // 22 for home, most is 40, and the home bar for the second kind stands at 22 of 40.
  const most = Math.max(0, ...away, ...home);
  return KINDS_OF_POINTS.map((key, kind) => ({
    key,
    most,
    away: away[kind] ?? 0,
    home: home[kind] ?? 0,
  }));
}
