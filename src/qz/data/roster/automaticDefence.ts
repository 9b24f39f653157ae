import { EPlayerAttr } from "../../QGameEnum";
import { type CPlayerData, isPlayerUsable } from "../players/CPlayerData";
import type { CRosterData } from "./CRosterData";
import { bestFirst, NO_PLAYER, OPPONENT_MINUTES } from "./lineup";

const SUBSTITUTES = 4;

/** The attribute that ranks players for each starting position, from point guard to centre. */
const arr_attribute_type = [
  EPlayerAttr.AbilityPG,
  EPlayerAttr.AbilitySG,
  EPlayerAttr.AbilitySF,
  EPlayerAttr.AbilityPF,
  EPlayerAttr.AbilityC,
];

/** Whether the lineup names anybody, and only players who can play. */
export function isLineupUsable(lineup: CRosterData, players: readonly CPlayerData[]): boolean {
  const canPlay = (id: string) => isPlayerUsable(players.find((it) => it.playerId === id));
  return lineup.arrAllPlayerId.length > 0 && lineup.arrAllPlayerId.every(canPlay);
}

/** Rewrites the lineup into the best five that can play, four reserves and balanced tactics. */
export function setAutomaticDefence(lineup: CRosterData, players: readonly CPlayerData[]): void {
  const spare = new Set(players.filter(isPlayerUsable));
  const starters = arr_attribute_type.map((ability) => {
    const [best] = bestFirst(spare, ability);
    if (!best || best.GetSingleAttribute(ability) <= 0) return NO_PLAYER;
    spare.delete(best);
    return best.playerId;
  });
  const substitutes = bestFirst(spare, EPlayerAttr.Overall).slice(0, SUBSTITUTES);
  lineup.arrStartPlayerId = starters;
  lineup.arrBenchPlayerId = starters.map(() => NO_PLAYER);
  lineup.arrAllPlayerId = [...starters, ...substitutes.map((player) => player.playerId)].filter(
    (id) => id !== NO_PLAYER,
  );
  lineup.arrStaminaPer = starters.map(() => OPPONENT_MINUTES);
  lineup.ResetTactics();
}
