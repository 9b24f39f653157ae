import { g_game } from "../../game/globals";
import { EPlayerTab } from "../QGameEnum";

/** Opens the player window: on own players with their potential, on another club's at their history. */
export function openPlayers(clubId: string, playerIds: readonly string[], index = 0): void {
  const isOwn = clubId === g_game.mgr_role_info.role_id;
  const tab = isOwn ? EPlayerTab.Attributes : EPlayerTab.History;
  g_game.mgr_team_player_team_info.OpenPlayerDetail(clubId, playerIds, Number(isOwn), index, tab);
}
