// The tables that the market keeps on the device, for one club and one season.
import { g_game } from "../../../game/globals";
import { mapOf } from "../../../storage/isLike";

const _local_version = "1";

function tableOf<Value>(data: Record<string, Value>) {
  return { version: _local_version, data };
}

/** The stored table. Empty if any entry isn't like the example (see `isLike`). */
export function _SerializeFrom<Value>(key: string, example: Value): Record<string, Value> {
  const stored = g_game.mgr_version_data.GetSeasonKeyJSON(key, tableOf(mapOf(example)));
  return stored?.version === _local_version ? stored.data : {};
}

/** Saves the table only if it has changed: syncs can come every second, and most change nothing. */
export function _SerializeTo<Value>(
  key: string,
  entries: Iterable<readonly [string, Value]>,
): void {
  const store = g_game.mgr_version_data;
  const table = tableOf(Object.fromEntries(entries));
  if (JSON.stringify(table) === JSON.stringify(store.GetSeasonKeyJSON(key, tableOf({})))) return;
  store.SaveSeasonKeyJSON(key, table);
}
