import { g_game } from "../../../game/globals";
import type { ProtoRoster } from "../../../proto/msgprotoclass_qz";
import { isPlayerUsable } from "../players/CPlayerData";
import type { ClubRoster } from "./ClubRoster";
import { NO_PLAYER } from "./lineup";

/**
 * Takes out of a roster, in place, everybody who is injured, on sale or not at the club.
 * True when it was fit to play as it stood, which an empty place among the starters is not.
 * `squad` is whichever manager holds the latest news of the club's players.
 */
export function CheckRosterIsUsable(
  roster: ProtoRoster,
  squad: ClubRoster = g_game.mgr_roster,
): boolean {
  const canPlay = (id: string) => isPlayerUsable(squad.FindPlayerData(id));
  const substitutes = roster.BenchPlayersArray.filter(({ Value }) => Value !== NO_PLAYER);
  const unfilled = [...roster.StartPlayersArray, ...substitutes].filter(
    ({ Value }) => !canPlay(Value),
  );
  for (const place of unfilled) place.Value = NO_PLAYER;

  const listed = roster.AllPlayersArray;
  roster.AllPlayersArray = listed.filter(({ Value }) => Value === NO_PLAYER || canPlay(Value));
  return unfilled.length === 0 && roster.AllPlayersArray.length === listed.length;
}
