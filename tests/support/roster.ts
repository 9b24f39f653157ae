// The controls of the roster window, for journeys and the tour. Nothing here needs Node.

import { g_game } from "../../src/game/globals";
import { opponentOf } from "../../src/qz/roster/matchNotice";

export const OPEN_ROSTER = "gamescene_main2/btn_roster";
export const WINDOW = "gameteam_bg";
export const CLOSE = `${WINDOW}/btn_close`;
export const LINEUP = "gameteam_tap01";
export const TACTICS = "gameteam_tap02";
export const STRATEGY = "gameteam_tap03";
export const TABLE = "gameteam_tap04";
export const QUICK_SET = "gameteam_tap00_set";
export const CHOOSER = "gameteam_tips01";
export const THEIR_FIVE = "gameteam_tips02";
export const MATCHUP = "gameteam_tips03";
export const RIVAL = {
  window: "gameteam_bg2",
  lineup: "gameteam_tap01_2",
  tactics: "gameteam_tap02_2",
};

/** From another club's details to the editor of its lineup. */
export const ARRANGE_RIVAL = [
  "teamoverview/tab_fun/item1",
  "teamoverview_tap02/btn_predict_formation",
];

/** Long enough to pick a card up. */
export const HELD = { holdMs: 400 };

export const tab = (index: number, window = WINDOW) => `${window}/tab_fun/item${index}`;
export const starter = (position: number, page = LINEUP) => `${page}/spt_start_player${position}`;
/** The place, which is there with or without a card. */
export const bench = (position: number, page = LINEUP) => `${page}/img_default${position}`;
export const listed = (index: number, page = LINEUP) => `${page}/lst_other/#${index}`;

export function nextOpponentId(): string {
  const match = g_game.mgr_schedule.GetTimeLimitNextMatch();
  return (match && opponentOf(match)?.team_id) ?? "";
}

/** Opens the editor of the next opponent's lineup, as the club's details do. */
export function arrangeNextOpponent(): void {
  const id = nextOpponentId();
  g_game.mgr_team_info.SendGetTeamInfo([id], () => g_game.mgr_pvp.SendPVPSimDefence(id));
}
