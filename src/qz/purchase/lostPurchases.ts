import { g_game } from "../../game/globals";
import { perPage } from "../../shell";
import { EGameEvent } from "../QGameEvent";

/** The store ids of products that have been paid for, but aren't settled yet. */
export const g_map_lost_payload = perPage(() => new Set<string>());

export function setLost(storeId: string, isLost: boolean): void {
  const lost = g_map_lost_payload();
  if (lost.has(storeId) === isLost) return;
  if (isLost) lost.add(storeId);
  else lost.delete(storeId);
  g_game.message.Send(EGameEvent.RechargeUpdate);
}
