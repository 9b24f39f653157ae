import { g_game, TR } from "../../game/globals";
import { EParameter, ZParameterIndex } from "../../parameter_def";
import { DNumberOfSecondsPerDay, hasCome } from "../common/durations";
import { HUNDREDTHS } from "../data/players/attributes";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EPlayerAttr } from "../QGameEnum";
import { GetDayOfSeason, GetEndDayOfSeason } from "./season";

const STARS_TO_SCOUT = 4;

/**
 * Whether the guide to scouting may start. The club needs a player of at least four stars, and the
 * draft list must have rookies.
 */
export function CheckPickPlayerOpenCondition(): {
  tip: string;
  is_open: boolean;
} {
  const roster = g_game.mgr_roster.GetAllPlayerList();
  if (!roster.some((player) => player.playerStar >= STARS_TO_SCOUT)) {
    return { tip: TR("Guidance_scout_tip1"), is_open: false };
  }
  if (g_game.mgr_market.draft.ListDraftPlayers().length === 0) {
    return { tip: TR("Guidance_scout_tip2"), is_open: false };
  }
  return { tip: "", is_open: true };
}

/** The price climbs with each scouting, to a maximum. It is reset a day after `LastScoutTime`. */
export function GetNextScoutCost(): { costCurrencyType: number; costCurrencyNum: number } {
  const { LastScoutTime = 0, CountLastScouted = 0 } = g_game.mgr_market.draft.GetRookieInfo() ?? {};
  const pause = g_game.GetServerTime() - LastScoutTime;
  const scouted = pause < DNumberOfSecondsPerDay ? CountLastScouted : 0;
  const step = Math.min(scouted + 1, g_game.GetParamVal(EParameter.MaxScoutCostStep));
  const { leagueLevel } = g_game.mgr_role_info;
  const price = g_game.zdb.scout_diamond.rows.findLast(
    (row) => row.Leaguelvl === leagueLevel && row.ScoutNum === step,
  );
  return { costCurrencyType: price?.Type ?? 0, costCurrencyNum: price?.Diamond ?? 0 };
}

/** The id of the `scout_attribute` row that reports on an attribute. */
export function GetPotentialIDByZDBAbilityID(abilityId: EPlayerAttr): number | undefined {
  return g_game.zdb.scout_attribute.rows.find((row) => row.AbilityID === abilityId)?.Id;
}

/** An attribute out of a scout's report, whose values are in the order of `scout_attribute`. */
export function GetRookieAttributeValueByAbilityType(
  report: readonly { Value: number }[],
  abilityId: EPlayerAttr,
): number {
  const rowId = GetPotentialIDByZDBAbilityID(abilityId);
  return rowId === undefined ? 0 : (report[rowId - 1]?.Value ?? 0);
}

/**
 * Whether the daily scouting mission may be offered. Not before the season, shortly before a draft
 * day begins, or once the last one has begun.
 */
export function GetCanScoutRookie(): boolean {
  const today = GetDayOfSeason();
  if (today === 0 || today === GetEndDayOfSeason()) return false;
  const nextDraft = g_game.mgr_schedule.GetLeagueG1DayByLimitTimeAndCol(
    "DraftDay",
    g_game.GetServerTime(),
  );
  return (
    nextDraft !== undefined && !hasCome(nextDraft - g_game.GetParamVal(ZParameterIndex.TLP_757))
  );
}

/** The skill money paid for letting a player go, which depends on his potential alone. */
export function GetDepartureHonor(
  _player: CPlayerData | undefined,
  attributes: readonly number[],
): number {
  const potential = Math.floor((attributes[EPlayerAttr.Spare20] ?? 0) / HUNDREDTHS);
  const bands = g_game.zdb.departure_player.rows;
  const band = bands.find((row) => row.SpareMin <= potential && potential <= row.SpareMax);
  return (band ?? bands.at(-1))?.GetHonor ?? 0;
}
