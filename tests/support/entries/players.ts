/*
 * Describes the ways to the player window and to the dialogs about a player. Places in the squad
 * such as TALENT, VETERAN and INJURED pick somebody who suits the screen.
 */
import { g_game } from "../../../src/game/globals";
import { EPlayerTab } from "../../../src/qz/QGameEnum";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import {
  HEADER,
  HISTORY,
  INJURED,
  KEYPAD,
  ownPlayer,
  RECOVERY,
  requestSquad,
  SEASONS,
  TALENT,
  TIP,
  VETERAN,
} from "../playerWindow";
import { beyond, HOME, type ScreenEntries, type ScreenEntry } from "../screenEntry";

/**
 * The medal entries use this too, with the veteran's place and the medals tab. Without a tab, the
 * attributes are shown.
 */
export function playerWindow(place: number, tab = EPlayerTab.Attributes): ScreenEntry {
  return beyond(HOME, () => requestSquad(place, tab), `${HEADER}/btn_close`);
}

/**
 * The order of taps matters for the recovery: the state box in the header comes first, then the
 * button in the tip.
 */
export default {
  UITeamPlayers: playerWindow(TALENT),
  UITeamPlayersPow: beyond(
    HOME,
    () => g_game.message.Send(EGameEvent.TeamPlayersPowOpen, ownPlayer(TALENT)),
    `${HEADER}/btn_close`,
  ),
  UITeamPlayerHistoryMore: beyond(
    playerWindow(VETERAN, EPlayerTab.History),
    `${HISTORY}/lst_score/#0`,
    `${SEASONS}/btn_close`,
  ),
  UITeamPlayerChangeNum: beyond(
    HOME,
    () => g_game.message.Send(EGameEvent.TeamPlayerChangeNumOpen, ownPlayer(TALENT)),
    `${KEYPAD}/btn_close`,
  ),
  UIPlayerInjureRecoverTip: beyond(
    playerWindow(INJURED),
    [`${HEADER}/box_state`, `${TIP}/btn_recover`],
    `${RECOVERY}/btn_cancel`,
  ),
  UIPlayerGet: beyond(
    HOME,
    () => g_game.mgr_player_tip.ShowPlayerInfo(ownPlayer(TALENT), true),
    "market_getplayer/spt_bg",
  ),
} satisfies ScreenEntries;
