import { g_game, TR } from "../../../game/globals";
import { ZParameterIndex } from "../../../parameter_def";
import { DAnHourTime } from "../../common/durations";
import { EBetDayType } from "../../QGameEnum";
import { seasonDayStart } from "../../tools/season";

export function isGuessingDay(kind: EBetDayType): boolean {
  return kind === EBetDayType.LeagueGuessing || kind === EBetDayType.CupGuessing;
}

/** The phases of betting. They follow from the season's calendar, without asking the server. */
export class BetCalendar {
  get today(): EBetDayType {
    return this.GetCountDownTypeAndEndTime()[0];
  }

  get is_in_bet_time(): boolean {
    const [kind, deadline] = this.GetCountDownTypeAndEndTime();
    return isGuessingDay(kind) && deadline > g_game.GetServerTime();
  }

  /**
   * Today's kind of day or, on a `Live` day, yesterday's. It tells whether league or cup matches
   * are listed.
   */
  get bet_match_type(): EBetDayType {
    return this.GetCountDownTypeAndEndTime(this.today === EBetDayType.Live)[0];
  }

  /** The position, from 0, of the calendar's first `Rest` day. */
  get bet_end_day(): number {
    const { rows } = g_game.zdb.league_schedule_g1;
    return Math.max(
      0,
      rows.findIndex((day) => day.Gaming === EBetDayType.Rest),
    );
  }

  get bet_end_time(): number {
    return seasonDayStart(this.bet_end_day - 1);
  }

  /** The phase in one line, for the activity hub. */
  get show_reming_text(): string {
    const [text, seconds] = this.GetShowTextAndRemaining();
    if (seconds <= 0) return text;
    if (text === TR("gaming_tip38")) return TR("gaming_tip34");
    return text + g_game.tools.ConverIntervalDesc(seconds);
  }

  /**
   * Today's kind of day, and when its phase ends. On a day without a countdown, `time` is when the
   * day began. With `previousDay` or `nextDay`, returns that day's kind: ignore `time` then.
   */
  GetCountDownTypeAndEndTime(
    previousDay = false,
    nextDay = false,
  ): [kind: EBetDayType, time: number] {
    const today = g_game.tools.GetDayOfSeason();
    const day = today - Number(previousDay) + Number(nextDay);
    if (day === 0) return [EBetDayType.ZeroDay, seasonDayStart(0)];
    const kind = g_game.zdb.league_schedule_g1.GetData(day)?.Gaming ?? EBetDayType.Rest;
    return [kind, seasonDayStart(today - 1) + phaseLength(kind)];
  }

  /**
   * The phase as a text, and the seconds of the countdown shown after it: 0 or less if there is
   * none.
   */
  GetShowTextAndRemaining(): [text: string, seconds: number] {
    const [kind, end] = this.GetCountDownTypeAndEndTime();
    const left = end - g_game.GetServerTime();
    if (isGuessingDay(kind)) return [TR(left >= 0 ? "gaming_tip4" : "gaming_tip33"), left];
    if (kind === EBetDayType.ZeroDay) return [TR("gaming_tip36"), left];
    if (kind !== EBetDayType.Live) return [TR("gaming_tip35"), left];
    if (left >= 0) return [TR("gaming_tip5"), left];
    const [tomorrow] = this.GetCountDownTypeAndEndTime(false, true);
    return isGuessingDay(tomorrow)
      ? [TR("gaming_tip38"), left + DAnHourTime]
      : [TR("gaming_tip34"), left];
  }
}

function phaseLength(kind: EBetDayType): number {
  if (isGuessingDay(kind)) return g_game.GetParamVal(ZParameterIndex.TLP_995);
  return kind === EBetDayType.Live ? g_game.GetParamVal(ZParameterIndex.TLP_996) : 0;
}
