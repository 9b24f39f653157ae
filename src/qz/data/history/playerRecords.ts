import { g_game } from "../../../game/globals";
import type { PlayerHistoryRecord, PlayerHistoryRecords } from "../../../proto/msgprotoclass_qz";
import { GenSerialArr } from "../../common/values";

/** Record kinds below this are totals at the club. This and higher kinds are single-game bests. */
export const SINGLE_GAME_KIND = 7;

export interface RecordPlayer {
  playerId: string;
  playerName: string;
  record: number;
  times: number;
}

export interface RecordGroup {
  type: number;
  recordPlayers: RecordPlayer[];
}

/** The holders of the single-game bests are merged into one group, which comes last. */
export function readRecordGroups(groups: readonly PlayerHistoryRecords[]): RecordGroup[] {
  if (groups.length === 0) {
    return GenSerialArr(1, SINGLE_GAME_KIND).map((type) => ({ type, recordPlayers: [] }));
  }
  const totals = groups
    .filter(({ Type }) => Type < SINGLE_GAME_KIND)
    .map((group) => recordGroup(group.Type, group.PlayerHistoryRecordArray));
  const bests = groups
    .filter(({ Type }) => Type >= SINGLE_GAME_KIND)
    .flatMap((group) => group.PlayerHistoryRecordArray.slice(0, 1));
  return bests.length > 0 ? [...totals, recordGroup(SINGLE_GAME_KIND, bests)] : totals;
}

function recordGroup(type: number, records: readonly PlayerHistoryRecord[]): RecordGroup {
  const recordPlayers = records.map(({ PlayerId, PlayerName, Record, Times }) => ({
    playerId: PlayerId,
    playerName: g_game.tools.GetPlayerDisplayName(PlayerName, PlayerId),
    record: Record,
    times: Times,
  }));
  return { type, recordPlayers };
}
