import { g_game } from "../../src/game/globals";
import type { CPlayerData } from "../../src/qz/data/players/CPlayerData";
import { EPlayerTab } from "../../src/qz/QGameEnum";

/** Places in every sample squad. */
export const VETERAN = 3;
export const TALENT = 7;
export const INJURED = 10;

/** The window's scenes, as the first step of a path. Of the three copies, the shown one is found. */
export const HEADER = "basketballer_bg";
export const TIP = "basketballer_bg_tip";
export const ABILITY = "basketballer_tap01";
export const HISTORY = "basketballer_tap03";
export const CONTRACT = "basketballer_tap04";
export const SEASONS = "basketballer_tap03_1_more";
export const KEYPAD = "basketballer_tap04_change_number";
export const RECOVERY = "messagebox_injury";

export function ownPlayer(place: number): CPlayerData {
  return g_game.mgr_roster.GetAllPlayerList()[place];
}

/** Asks for the window on the whole squad, as the lineup does. */
export function requestSquad(place: number, tab = EPlayerTab.Attributes, potential = 1): void {
  const ids = g_game.mgr_roster.GetAllPlayerList().map((player) => player.playerId);
  const { role_id } = g_game.mgr_role_info;
  g_game.mgr_team_player_team_info.OpenPlayerDetail(role_id, ids, potential, place, tab);
}

export async function openSquad(
  game: { settle(): Promise<void> },
  ...args: Parameters<typeof requestSquad>
): Promise<void> {
  requestSquad(...args);
  await game.settle();
}
