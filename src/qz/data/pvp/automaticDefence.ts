import { EPlayerAttr, ETacticType } from "../../QGameEnum";
import { type CPlayerData, isPlayerUsable } from "../players/CPlayerData";
import type { CRosterData } from "../roster/CRosterData";
import { NO_PLAYER } from "../roster/lineup";

/** How long each starter of an opponent plays until the challenger says otherwise. */
export const OPPONENT_MINUTES = 30;

const SUBSTITUTES = 4;

/** What ranks players for each starting position, from point guard to centre. */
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

/** Rewrites the lineup into the best five that can play, four reserves and the plainest tactics. */
export function setAutomaticDefence(lineup: CRosterData, players: readonly CPlayerData[]): void {
  const spare = new Set(players.filter(isPlayerUsable));
  const starters = arr_attribute_type.map((ability) => {
    const [best] = bestFirst(spare, ability);
    if (!best || best.GetSingleAttribute(ability) <= 0) return NO_PLAYER;
    spare.delete(best);
    return best.playerId;
  });
  const substitutes = bestFirst(spare, EPlayerAttr.Overall).slice(0, SUBSTITUTES);
  const emptied = (ids: readonly string[]) => ids.map(() => NO_PLAYER);
  lineup.UpdateByRosterData({
    ...lineup,
    arrStartPlayerId: starters,
    arrBenchPlayerId: emptied(starters),
    arrAllPlayerId: [...starters, ...substitutes.map((player) => player.playerId)],
    arrStaminaPer: starters.map(() => OPPONENT_MINUTES),
    tacOff: ETacticType.Equilibria,
    tacDef: ETacticType.Equilibria,
    arrPaintAttacker: emptied(lineup.arrPaintAttacker),
    arrPerimeterAttacker: emptied(lineup.arrPerimeterAttacker),
    arrKeyDefence: lineup.arrKeyDefence.map((group) => ({
      arr_key_player: emptied(group.arr_key_player),
      arr_my_player: emptied(group.arr_my_player),
    })),
    defenceType: 0,
    _ignoreFoul: 1,
    _ignoreGarbageTime: 1,
  });
}

/** Equals keep their order. */
function bestFirst(players: Iterable<CPlayerData>, attribute: EPlayerAttr): CPlayerData[] {
  return [...players].sort(
    (a, b) => b.GetSingleAttribute(attribute) - a.GetSingleAttribute(attribute),
  );
}
