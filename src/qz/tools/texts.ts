import { g_game, type TextArgument, TR } from "../../game/globals";
import { sumOf } from "../../utils/numbers";

const ORDINAL_ENDINGS = ["th", "st", "nd", "rd"];
const FIRST_WIDE_CODE = 127;
const WIDE_LENGTH = 3;

export function GetOrdinalNum(rank: number): string {
  const isTeen = Math.floor(rank / 10) % 10 === 1;
  return `${rank}${isTeen ? "th" : (ORDINAL_ENDINGS[rank % 10] ?? "th")}`;
}

/** The text of one of the server's result codes, or of the client's own checks. */
export function GetErrorDecByCode(code: number, ...args: TextArgument[]): string {
  const key = `error_code_${code}`;
  return g_game.language.HasText(key) ? TR(key, ...args) : TR("problem_error_code", code);
}

export function GetLeagueName(leagueId: number): string {
  return leagueName(leagueId) ?? "Error League";
}

export function leagueName(level: number): string | undefined {
  const league = g_game.zdb.league_list.GetData(level);
  return league && TR(league.Name);
}

/** The lowest level is the amateur league, so the numbered ones begin at level 2. */
export function GetLeagueLevelShow(level = 0): string {
  if (level > 1) return String(level - 1);
  return g_game.is_cn_strict ? "0" : TR("common_amateur_league");
}

/** A season's short name. */
export function seasonLabel(seasonIndex: number): string {
  return `${g_game.is_cn_strict ? "赛季" : "S"}${seasonIndex}`;
}

/**
 * A text's length as the limits for names and for a union's announcement count it: 1 for an ASCII
 * character, and 3 for any other code unit.
 */
export function GetStrCharLength(text = ""): number {
  return sumOf(text.split(""), (unit) => (unit.charCodeAt(0) < FIRST_WIDE_CODE ? 1 : WIDE_LENGTH));
}

/** The unit that is written after a number of minutes. */
export function minuteUnit(): string {
  return g_game.is_cn_strict ? "分" : "m";
}
