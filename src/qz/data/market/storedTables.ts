// The tables that the market keeps on the device, for one club and one season.
import { g_game } from "../../../game/globals";

const _local_version = "1";

interface Stored<Value> {
  version?: string;
  data?: Record<string, Value>;
}

export function _SerializeFrom<Value>(key: string): Record<string, Value> {
  const stored = g_game.mgr_version_data.GetSeasonKeyJSON<Stored<Value>>(key);
  return (stored?.version === _local_version && stored.data) || {};
}

/** Syncs come every second, and most leave a table as it was. */
export function _SerializeTo<Value>(
  key: string,
  entries: Iterable<readonly [string, Value]>,
): void {
  const store = g_game.mgr_version_data;
  const table: Stored<Value> = { version: _local_version, data: Object.fromEntries(entries) };
  if (JSON.stringify(table) === JSON.stringify(store.GetSeasonKeyJSON(key))) return;
  store.SaveSeasonKeyJSON(key, table);
}
