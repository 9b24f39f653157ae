/*
 * Copies the server's report of one match's ticket sales into read-only fields, and derives
 * occupancy, season day and match outcome from them. The match itself isn't stored: it is looked
 * up in the schedule by its id on each access. The getters for rival, score and win therefore
 * return an empty text or false while the schedule doesn't know the match.
 */
import { g_game } from "../../../game/globals";
import type { TicketsSaleReport as ProtoReport } from "../../../proto/msgprotoclass_qz";
import { EColorType } from "../../../utils/EColorType";
import { PER_MILLE } from "../../../utils/numbers";
import type { QColorRGBA } from "../../../utils/QColorRGBA";
import { DNumberOfSecondsPerDay } from "../../common/durations";
import type { EMatchType } from "../../QGameEnum";
import { seasonDayStart } from "../../tools/season";
import type { CMatch } from "../season/CMatch";

/**
 * The row of the occupancy table whose upper bound separates low from high occupancy.
 */
const LOW_OCCUPANCY_ROW = 1;

/** The ticket sales of one finished home match. */
export class TicketsSaleReport {
  readonly arenaName: string;
  readonly matchId: string;
  readonly matchType: EMatchType;
  readonly matchTime: number;
  readonly rivalId: string;
  readonly totalSellCount: number;
  readonly seatsHave: number;
  readonly seatsSell: number;
  readonly moneyOfSell: number;

  constructor(report: ProtoReport) {
    this.arenaName = report.ArenaName;
    this.matchId = report.MatchId;
    this.matchType = report.MatchType;
    this.matchTime = report.MatchTime;
    this.rivalId = report.RivalId;
    this.totalSellCount = report.TotalSellCount;
    // Seats arrive as a list of counts, of which the first is used. An empty list counts as 0.
    this.seatsHave = report.SeatsHave.CountList.ObjN32Array[0]?.Value ?? 0;
    this.seatsSell = report.SeatsSell.CountList.ObjN32Array[0]?.Value ?? 0;
    this.moneyOfSell = report.Money;
  }

  get match(): CMatch | undefined {
    return g_game.mgr_schedule.FindMatchById(this.matchId);
  }

  get is_full_seat(): boolean {
    return this.seatsSell >= this.seatsHave;
  }

  get occupancy_of_rate(): number {
    // A share from 0 to 1 as long as no more seats are sold than exist. Without the test, 0 of 0
    // seats would give NaN.
    return this.seatsHave > 0 ? this.seatsSell / this.seatsHave : 0;
  }

  get occupancy_rate_color(): QColorRGBA {
    const low = g_game.zdb.occupancy.GetData(LOW_OCCUPANCY_ROW)?.Occupancymax ?? 0;
    // The bound is in per mille: 600 means 0.6, and an occupancy of exactly 0.6 is no longer low.
    const isLow = this.occupancy_of_rate < low / PER_MILLE;
    return isLow ? EColorType.occupancy_min_color : EColorType.occupancy_max_color;
  }

  /** The day of the season, from 1. */
  get day(): number {
    // A match one and a half days after the season's start falls on day 2.
    return Math.floor((this.matchTime - seasonDayStart(0)) / DNumberOfSecondsPerDay) + 1;
  }

  get rival_name(): string {
    // The club is the host in these matches, so its rival is the away team.
    return this.match?.away_team?.name ?? "";
  }

  /** The visitors' score comes first. */
  get match_score(): string {
    const { match } = this;
    return match ? `${match.away_score}-${match.home_score}` : "";
  }

  get is_win(): boolean {
    return this.match?.is_home_win ?? false;
  }
}
