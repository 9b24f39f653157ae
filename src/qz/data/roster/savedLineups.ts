import { g_game } from "../../../game/globals";
import { isLike, mapOf } from "../../../storage/isLike";
import { ETacticType } from "../../QGameEnum";
import type { KeyDefenceJSON } from "./CKeyDefence";
import { LINEUP_SLOTS, OPPONENT_MINUTES } from "./lineup";

const STORE_KEY = "pvp_team_info";
const MOST_KEPT = 10;
/** The limit if the game server keeps a copy of the local storage, as that copy must stay small. */
const MOST_KEPT_ON_HOST = 5;

/** An opponent's lineup as the device keeps it for the season. */
export interface CPVPSaveInfo {
  team_id: string;
  stamina_per: number[];
  tac_off: number;
  tac_def: number;
  pick_roll: number;
  defence_type: number;
  tbl_key_defence: KeyDefenceJSON[];
  tbl_paint_attacker: string[];
  tbl_perimeter_attacker: string[];
  last_modify_time: number;
  league_level: number;
  tbl_starting: string[];
  tbl_bench: string[];
  tbl_reserve: string[];
  /** Filled by earlier versions only. */
  tbl_dnp?: string[];
}

/** An example for `isLike`: the types that a stored lineup's fields must have. */
const LINEUP: CPVPSaveInfo = {
  team_id: "",
  stamina_per: [0],
  tac_off: 0,
  tac_def: 0,
  pick_roll: 0,
  defence_type: 0,
  tbl_key_defence: [{ arr_key_player: [""], arr_my_player: [""] }],
  tbl_paint_attacker: [""],
  tbl_perimeter_attacker: [""],
  last_modify_time: 0,
  league_level: 0,
  tbl_starting: [""],
  tbl_bench: [""],
  tbl_reserve: [""],
  tbl_dnp: [""],
};

type Store = Record<string, Partial<CPVPSaveInfo>>;

export function savedLineups(): CPVPSaveInfo[] {
  const store = g_game.mgr_version_data.GetSeasonKeyJSON<Store>(STORE_KEY, mapOf({})) ?? {};
  return Object.entries(store)
    .map(([teamId, record]) => completed(teamId, record))
    .filter((record) => isLike(record, LINEUP));
}

/** Stores the lineup. If there are too many, drops those taken from the server longest ago. */
export function saveLineup(record: CPVPSaveInfo): void {
  const kept = [record, ...savedLineups().filter(({ team_id }) => team_id !== record.team_id)]
    .sort((a, b) => b.last_modify_time - a.last_modify_time)
    .slice(0, g_game.is_kolp_fix ? MOST_KEPT_ON_HOST : MOST_KEPT);
  const store: Store = Object.fromEntries(kept.map((it) => [it.team_id, it]));
  g_game.mgr_version_data.SaveSeasonKeyJSON(STORE_KEY, store);
}

export function usualMinutes(): number[] {
  return new Array(LINEUP_SLOTS).fill(OPPONENT_MINUTES);
}

function completed(team_id: string, record: Partial<CPVPSaveInfo>): CPVPSaveInfo {
  const minutes = record.stamina_per ?? [];
  return {
    team_id,
    stamina_per: minutes.length === LINEUP_SLOTS && minutes[0] !== 0 ? minutes : usualMinutes(),
    tac_off: record.tac_off || ETacticType.Equilibria,
    tac_def: record.tac_def || ETacticType.Equilibria,
    pick_roll: typeof record.pick_roll === "number" ? record.pick_roll : 1,
    defence_type: record.defence_type ?? 0,
    tbl_key_defence: record.tbl_key_defence ?? [],
    tbl_paint_attacker: record.tbl_paint_attacker ?? [],
    tbl_perimeter_attacker: record.tbl_perimeter_attacker ?? [],
    last_modify_time: record.last_modify_time ?? 0,
    league_level: record.league_level ?? 1,
    tbl_starting: record.tbl_starting ?? [],
    tbl_bench: record.tbl_bench ?? [],
    tbl_reserve: record.tbl_reserve ?? [],
    tbl_dnp: record.tbl_dnp ?? [],
  };
}
