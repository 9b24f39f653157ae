// Functions that open a club, a player or a match.
import { g_game } from "../../game/globals";
import type { CMatch } from "../data/season/CMatch";
import { EMatchState, EMatchVideoPlayType, EPlayerTab } from "../QGameEnum";

export function openClub(teamId: string): void {
  g_game.mgr_team_info.OpenTeamDetails(teamId);
}

/**
 * Opens the player window. The user's own players show their attributes and potential, others their
 * history.
 */
export function openPlayers(clubId: string, playerIds: readonly string[], index = 0): void {
  const isOwn = clubId === g_game.mgr_role_info.role_id;
  const tab = isOwn ? EPlayerTab.Attributes : EPlayerTab.History;
  g_game.mgr_team_player_team_info.OpenPlayerDetail(clubId, playerIds, Number(isOwn), index, tab);
}

export function openOwnPlayer({ playerId }: { playerId: string }): void {
  openPlayers(g_game.mgr_role_info.role_id, [playerId]);
}

export function openPlayerHistory(
  player: { id: string; team_id: string },
  potential = false,
): void {
  const details = g_game.mgr_team_player_team_info;
  details.OpenPlayerDetail(player.team_id, [player.id], Number(potential), 0, EPlayerTab.History);
}

/**
 * Like `openPlayerHistory`, for a player from an old record: he may have changed clubs or retired.
 * The user's own players show all their tabs, unless `onlyHistory` is set.
 */
export function openFormerPlayer(
  { id, team_id }: { id: string; team_id: string },
  onlyHistory = false,
): void {
  g_game.mgr_league_rank.LeagueRankOpenPlayerDetail(team_id, id, onlyHistory);
}

/**
 * Opens the report of a finished match, or shows a running one live. Returns false if the match has
 * not begun.
 */
export function openMatch(match: CMatch, playType = EMatchVideoPlayType.NormalMatch): boolean {
  const { match_stage, match_id, is_watch } = match;
  if (match_stage === EMatchState.Finish)
    g_game.mgr_get_box_score.OpenMatchBoxScore(match_id, is_watch);
  if (match_stage === EMatchState.Matching)
    g_game.mgr_start_battle.PlayMatch(match_id, true, playType);
  return match_stage !== EMatchState.Prepare;
}
