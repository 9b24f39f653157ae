/*
 * Builds the notice from one of three sources: a scheduled match, a challenge, or the tip text
 * that serves when there is no match. Each function returns the same shape, so the window can draw
 * them alike, but only a scheduled match can bring a logo and a rank. The venue of a scheduled
 * match depends on the defensive intensity passed in, so the notice has to be built again when
 * that changes.
 */
import { g_game, TR } from "../../game/globals";
import { literal } from "../../utils/literal";
import { HUNDREDTHS } from "../data/players/attributes";
import type { MgrChallengeRoster } from "../data/roster/MgrChallengeRoster";
import type { CMatch } from "../data/season/CMatch";
import type { CMatchTeam } from "../data/season/CMatchTeam";
import { EDefensiveInstensity, EMatchType } from "../QGameEnum";

/**
 * The roster window's notice of the match that its lineup is for. `name` and `venue` are rich text.
 */
export interface MatchNotice {
  name: string;
  venue: string;
  type?: EMatchType | 0;
  logo?: number;
  rank?: number;
}

const INTENSITY_KEYS: Record<number, string> = {
  [EDefensiveInstensity.Relaxed]: "Defensive_intensity_Relaxed",
  [EDefensiveInstensity.Normal]: "Defensive_intensity_Normal",
  [EDefensiveInstensity.Clutch]: "Defensive_intensity_Clutch",
};

/** Texts may spell a line break as a backslash and an "n". */
const LINE_BREAK = /\\n|\n/;

export function opponentOf(match: CMatch): CMatchTeam | undefined {
  return match.home_is_self ? match.away_team : match.home_team;
}

export function inGreen(text: string): string {
  return `[c][000000][00A000]${text}[-]`;
}

export function noticeOfMatch(match: CMatch, intensity: number): MatchNotice {
  // Without an opponent the name becomes an empty text, while the logo and rank stay undefined.
  const { name = "", logo, rank } = opponentOf(match) ?? {};
  return {
    name: literal(name),
    venue: _GetMatchInfoDesc(match, intensity),
    type: match.type,
    logo,
    rank,
  };
}

export function noticeOfChallenge(roster: MgrChallengeRoster): MatchNotice {
  return {
    name: roster.GetChallenge()?.GetTeamName() ?? "",
    venue: TR("player_manager_neutralcourt", TR("Defensive_intensity_Normal")),
    type: EMatchType.CHALLENGE,
  };
}

export function noticeWithoutMatch(): MatchNotice {
  const lines = g_game.tools.GetNextMatchTip().split(LINE_BREAK);
  // Only a tip of exactly two lines is split up. With one line or three, both texts stay empty.
  const [name, venue] = lines.length === 2 ? lines : ["", ""];
  return { name, venue };
}

function _GetMatchInfoDesc(match: CMatch, intensity: number): string {
  // An intensity without a key in the table gives an empty text, so `TR` is never called with
  // `undefined`.
  const effort = intensity in INTENSITY_KEYS ? TR(INTENSITY_KEYS[intensity]) : "";
  // This test comes first, so a match on neutral ground shows no home advantage even if
  // `home_is_self` is true.
  if (match.is_neutral_area) return TR("player_manager_neutralcourt", effort);
  if (!match.home_is_self) return TR("player_manager_awaycourt", effort);
  // A missing advantage counts as 0 and shows as 0%.
  const advantage = (g_game.mgr_team_finance.Stadium.HomeAdvantageRadio ?? 0) / HUNDREDTHS;
  return TR("player_manager_homecourt", effort, inGreen(`${advantage}%`));
}
