import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { valuesOf } from "../../../proto/message";
import type { Seats, TicketsSaleReport, VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import { literal } from "../../../utils/literal";
import { sumOf } from "../../../utils/numbers";
import { EMatchType } from "../../QGameEnum";
import { clubOf, SIDES, type Side, teamOf } from "./sides";

const ALWAYS_NEUTRAL: readonly number[] = [
  EMatchType.COUNTRY_CUP_GROUP,
  EMatchType.COUNTRY_CUP_KNOCKOUT,
  EMatchType.FREE_CUP,
];

/** The kinds of match whose ticket income both clubs share. */
const SHARED_INCOME = new Map([
  [
    EMatchType.PLAY_OFFS,
    { tip: "presentation_ticket_tips1", homeShare: ZParameterIndex.TLP_PLAY_OFF_HOME_SHARE },
  ],
  [
    EMatchType.KNOCKOUT,
    { tip: "presentation_ticket_tips2", homeShare: ZParameterIndex.TLP_KNOCKOUT_HOME_SHARE },
  ],
]);

const INTENSITY_GAPS = [
  "Defensive_intensity_even",
  "Defensive_intensity_1",
  "Defensive_intensity_2",
];

/**
 * Compares how hard the two clubs defended. A user whose club didn't play sees this instead of each
 * club's intensity.
 */
export function GetFatigueStrategyCompareKey(result: VideoMatchResult): string {
  const [away, home] = SIDES.map((side) => teamOf(result, side).ProtoRoster.MoraleLevel);
  const key = INTENSITY_GAPS[Math.abs(home - away)];
  return key ? TR(key, literal(clubOf(result, home > away ? "home" : "away").name)) : "";
}

/** A text is empty if the report has nothing to fill it with. */
export interface TicketTexts {
  arena: string;
  attendance: string;
  /** The ticket income. Left out if the user's club gets no share of it. */
  income?: string;
  /** How the two clubs share the income, if they do. */
  tip?: string;
}

export function ticketTexts(report: TicketsSaleReport, ownSide: Side | undefined): TicketTexts {
  const [sold, seats] = [count(report.SeatsSell), count(report.SeatsHave)];
  const texts = {
    arena: isOnNeutralGround(report.MatchId)
      ? TR("presentation_neutral_arena")
      : report.ArenaName && TR("presentation_ArenaName", literal(report.ArenaName)),
    attendance: sold || seats ? TR("presentation_Attendance", sold, seats) : "",
  };
  const income = `${TR("presentation_ticket")} ${g_game.tools.FormatNumber(report.Money)}`;
  const shared = SHARED_INCOME.get(report.MatchType);
  if (shared && ownSide) {
    const share = g_game.GetParamVal(shared.homeShare);
    return { ...texts, income, tip: TR(shared.tip, share, 100 - share) };
  }
  return report.MatchType === EMatchType.LEAGUE && ownSide === "home"
    ? { ...texts, income }
    : texts;
}

function isOnNeutralGround(matchId: string): boolean {
  const match = g_game.mgr_schedule.FindMatchById(matchId);
  if (!match) return false;
  if (match.type !== EMatchType.CUP) return ALWAYS_NEUTRAL.includes(match.type);
  return match.round >= g_game.GetParamVal(ZParameterIndex.TLP_CANCEL_CUP_HOME_ADVANTAGE);
}

function count({ CountList }: Seats): number {
  return sumOf(valuesOf(CountList.ObjN32Array));
}
