import { g_game } from "../../../game/globals";
import type { CPlayerData } from "../players/CPlayerData";
import { CRosterData } from "./CRosterData";
import { LINEUP_SLOTS, NO_PLAYER } from "./lineup";
import { type CPVPSaveInfo, savedLineups, usualMinutes } from "./savedLineups";

type LoadedLineup = Record<"tbl_starting" | "tbl_bench" | "tbl_reserve" | "tbl_dnp", string[]>;

/** Another club's players, and the lineup that it will use when it is challenged. */
export class CPVPRoster {
  /** The other club's lineup. The user may change it before it is sent with his challenge. */
  team_info = new CRosterData();
  /** When the lineup was taken from the server. Editing does not renew it. */
  last_modify_time = 0;
  league_level = 1;

  private _map_player_data = new Map<string, CPlayerData>();
  /** The lineup as last loaded, from the server or the device. Editing doesn't change this. */
  private _loaded: LoadedLineup = { tbl_starting: [], tbl_bench: [], tbl_reserve: [], tbl_dnp: [] };

  constructor(private readonly _team_id: string) {}

  GetTeamId(): string {
    return this._team_id;
  }

  GetPlayerInfo(playerId: string): CPlayerData | undefined {
    return this._map_player_data.get(playerId);
  }

  GetPlayerArray(): CPlayerData[] {
    return [...this._map_player_data.values()];
  }

  /** The players outside the lineup as it is now edited. */
  GetDnpArray(): string[] {
    const { arrAllPlayerId } = this.team_info;
    return [...this._map_player_data.keys()].filter((id) => !arrAllPlayerId.includes(id));
  }

  InitPlayerArray(players: readonly CPlayerData[]): void {
    this._map_player_data = new Map(players.map((player) => [player.playerId, player]));
  }

  /**
   * Whether the loaded lists have no empty place, and name only players who are in the club and not
   * on sale. No list except the bench may name a player twice.
   */
  CheckLocalPlayerInfo(): boolean {
    const { tbl_starting, tbl_bench, tbl_reserve, tbl_dnp } = this._loaded;
    const isKept = (id: string) => this.GetPlayerInfo(id)?.IsInSell() === false;
    return (
      [...tbl_starting, ...tbl_bench, ...tbl_reserve, ...tbl_dnp].every(isKept) &&
      [tbl_starting, tbl_reserve, tbl_dnp].every((ids) => new Set(ids).size === ids.length)
    );
  }

  /**
   * Takes the given lineup, unless a stored one has five starters and names only players who are
   * still in the club.
   */
  SetRosterInfo(lineup: CRosterData): void {
    this.team_info = lineup;
    const saved = savedLineups().find(({ team_id }) => team_id === this._team_id);
    if (saved && this._CanPlay(saved)) this.InitRosterInfo(saved);
    else this._TakeServerLineup();
  }

  /** Applies a stored lineup. An empty place stays where it is, so that positions are kept. */
  InitRosterInfo(saved: CPVPSaveInfo): void {
    const { tbl_starting, tbl_bench, tbl_dnp = [] } = saved;
    const placed = new Set([...tbl_starting, ...tbl_bench, ...tbl_dnp]);
    const tbl_reserve = [...new Set(saved.tbl_reserve)].filter((id) => !placed.has(id));
    this._loaded = { tbl_starting, tbl_bench, tbl_reserve, tbl_dnp };
    this.league_level = saved.league_level;
    if (!g_game.tools.CheckTimeInTodayQuest(this.last_modify_time)) {
      this.last_modify_time = g_game.GetServerTime();
    }
    this.last_modify_time = saved.last_modify_time || this.last_modify_time;

    const named = [...tbl_starting, ...tbl_bench, ...tbl_reserve].filter(isPlayerId);
    this.team_info.UpdateByRosterData({
      ...this.team_info,
      arrStartPlayerId: fivePlaces(tbl_starting),
      arrBenchPlayerId: fivePlaces(tbl_bench),
      arrAllPlayerId: [...new Set(named)],
      arrStaminaPer: saved.stamina_per,
      tacOff: saved.tac_off,
      tacDef: saved.tac_def,
      pickRoll: saved.pick_roll,
      defenceType: saved.defence_type,
      arrKeyDefence: saved.tbl_key_defence,
      arrPaintAttacker: saved.tbl_paint_attacker,
      arrPerimeterAttacker: saved.tbl_perimeter_attacker,
    });
  }

  GetSaveInfo(): CPVPSaveInfo {
    const lineup = this.team_info;
    return {
      team_id: this._team_id,
      stamina_per: lineup.arrStaminaPer,
      tac_off: lineup.tacOff,
      tac_def: lineup.tacDef,
      pick_roll: lineup.pickRoll,
      defence_type: lineup.defenceType,
      tbl_key_defence: lineup.arrKeyDefence,
      tbl_paint_attacker: lineup.arrPaintAttacker,
      tbl_perimeter_attacker: lineup.arrPerimeterAttacker,
      last_modify_time: this.last_modify_time,
      league_level: this.league_level,
      tbl_starting: lineup.arrStartPlayerId,
      tbl_bench: lineup.arrBenchPlayerId,
      tbl_reserve: lineup.arrSubsPlayerId,
    };
  }

  private _CanPlay({ tbl_starting, tbl_bench, tbl_reserve }: CPVPSaveInfo): boolean {
    const others = [...tbl_bench, ...tbl_reserve].filter(isPlayerId);
    return (
      tbl_starting.length === LINEUP_SLOTS &&
      [...tbl_starting, ...others].every((id) => this._map_player_data.has(id))
    );
  }

  private _TakeServerLineup(): void {
    const lineup = this.team_info;
    lineup.arrStaminaPer = usualMinutes();
    const tbl_starting = [...lineup.arrStartPlayerId];
    const tbl_bench = [...lineup.arrBenchPlayerId];
    const tbl_reserve = lineup.arrSubsPlayerId;
    const placed = new Set([...tbl_starting, ...tbl_bench, ...tbl_reserve]);
    const tbl_dnp = this.GetPlayerArray()
      .filter((player) => !placed.has(player.playerId) && !player.IsInSell())
      .map((player) => player.playerId);
    this._loaded = { tbl_starting, tbl_bench, tbl_reserve, tbl_dnp };
    this.league_level = g_game.mgr_team_info.GetTeamInfoById(this._team_id)?.GetLeagueLevel() ?? 1;
    this.last_modify_time = g_game.GetServerTime();
  }
}

function isPlayerId(id: string): boolean {
  return id !== NO_PLAYER && id !== "";
}

function fivePlaces(ids: readonly string[]): string[] {
  return Array.from({ length: LINEUP_SLOTS }, (_, place) => ids[place] || NO_PLAYER);
}
