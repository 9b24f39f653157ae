/*
 * Keeps challenge results in two places: decoded records in a map, and a list of their ids that is
 * stored beside the encoded results. `InitLocalChallenge` must run once the role and season are
 * known, as it chooses the list, trims it and loads the records. Later saves update the map, the
 * list and the storage together. Removals go through `_Remove`, which keeps the three in step.
 */
import { g_game } from "../../../game/globals";
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import { EMatchType } from "../../QGameEnum";
import { CMatch } from "../season/CMatch";
import { CLocalChallenge } from "./CLocalChallenge";

/**
 * Followed by the role id, so each club has its own list. A result's key has only the match id.
 */
const INDEX_KEY = "challenge_result_mgr";
const RESULT_KEY = "challenge_match";
const KEPT_AT_LOGIN = 11;
/**
 * The new result comes on top, so up to 13 are kept during play.
 */
const KEPT_BEFORE_A_SAVE = 12;

/** The stored list of one club's results. */
interface CLocalChallengeIndex {
  TeamId: string;
  /** Match ids, oldest first. */
  ArrayMatch: string[];
  /** The season that they belong to. */
  Version: string;
}

/** The latest challenge results of this season, which the server's schedule leaves out. */
export class MgrLocalChallenge {
  /**
   * Holds empty values until `InitLocalChallenge` replaces it.
   */
  private _storage: CLocalChallengeIndex = { TeamId: "", ArrayMatch: [], Version: "" };
  private readonly _map_local_challenge = new Map<string, CLocalChallenge>();

  InitLocalChallenge(): void {
    const { role_id: TeamId, season_id } = g_game.mgr_role_info;
    const season = String(season_id);
    const stored = g_game.storage_proxy.GetRawJSON(INDEX_KEY + TeamId);
    this._storage = isIndex(stored) ? stored : { TeamId, ArrayMatch: [], Version: season };
    this._map_local_challenge.clear();
    if (g_game.is_kolp_fix) return;
    // Trimming comes before loading, so results that are about to be dropped are not decoded.
    this._CheckLoginStorage(season);
    this._InitStorageData();
  }

  /** `awayLogo` is the opponent's logo in decimal. An invalid result isn't saved. */
  SaveMatchToLocal(result: VideoMatchResult, awayLogo: string, canView = true): void {
    const record = new CLocalChallenge(result, awayLogo, canView);
    if (!record.CheckMsg()) return;
    // The result is written before the index that names it, so an interruption in between leaves
    // no listed id without its data.
    store(RESULT_KEY + record.MatchId, record.GetSaveData());
    // Trimming before the push leaves room for the new id, which is therefore never among those
    // removed.
    this._KeepNewest(KEPT_BEFORE_A_SAVE);
    this._storage.ArrayMatch.push(record.MatchId);
    this._map_local_challenge.set(record.MatchId, record);
    this._WriteIndex();
  }

  SaveChapterMatchToLocal(result: VideoMatchResult, stageId: number): void {
    const stage = g_game.zdb.challenge_bonus.GetData(stageId);
    const opponent = stage && g_game.zdb.challenge_enemy.GetData(stage.Serial);
    // Without a row for the stage or its opponent there is no logo, and nothing is saved.
    if (opponent) this.SaveMatchToLocal(result, opponent.TeamIcon);
  }

  GetMatchFromLocal(matchId: string): CLocalChallenge | undefined {
    return this._map_local_challenge.get(matchId);
  }

  /** Entries for the schedule, oldest first. They carry nothing but their type and id. */
  GetLocalStorageChallenge(): CMatch[] {
    // Afterwards `GetMatchFromLocal` finds a record for each id returned.
    this._ClearErrorMatch();
    return this._storage.ArrayMatch.map((id) => {
      const match = new CMatch();
      match.type = EMatchType.CHALLENGE;
      match.match_id = id;
      return match;
    });
  }

  GetTodayChallengeTimes(): number {
    const records = this._storage.ArrayMatch.flatMap((id) => this.GetMatchFromLocal(id) ?? []);
    return records.filter((it) => g_game.tools.CheckTimeInTodayQuest(it.BeginTime)).length;
  }

  private _CheckLoginStorage(season: string): void {
    if (this._storage.Version === season) {
      this._KeepNewest(KEPT_AT_LOGIN);
      return;
    }
    this._storage.Version = season;
    this._KeepNewest(0);
    // `_Remove` writes nothing for an empty list, so the new season has to be written here.
    this._WriteIndex();
  }

  private _InitStorageData(): void {
    for (const id of this._storage.ArrayMatch) {
      const record = new CLocalChallenge();
      if (record.LoadFromLocal(g_game.storage_proxy.GetRawJSON(RESULT_KEY + id))) {
        this._map_local_challenge.set(record.MatchId, record);
      }
    }
    // An id whose data could not be loaded has no record by now, and is dropped together with that
    // data.
    this._ClearErrorMatch();
  }

  private _KeepNewest(count: number): void {
    const ids = this._storage.ArrayMatch;
    // With 13 ids and a count of 11, the first two go. With 8 ids the difference is -3, which
    // `slice` would count from the end, removing five; hence the lower limit of 0.
    this._Remove(ids.slice(0, Math.max(0, ids.length - count)));
  }

  /** Drops the ids that have no result. */
  private _ClearErrorMatch(): void {
    this._Remove(this._storage.ArrayMatch.filter((id) => !this._map_local_challenge.has(id)));
  }

  private _Remove(ids: readonly string[]): void {
    if (ids.length === 0) return;
    for (const id of ids) this._ClearMatch(id);
    this._storage.ArrayMatch = this._storage.ArrayMatch.filter((id) => !ids.includes(id));
    this._WriteIndex();
  }

  private _ClearMatch(id: string): void {
    store(RESULT_KEY + id, undefined);
    this._map_local_challenge.delete(id);
  }

  private _WriteIndex(): void {
    store(INDEX_KEY + g_game.mgr_role_info.role_id, this._storage);
  }
}

/**
 * Stores nothing if the game server keeps a copy of the local storage, as results are too large for
 * that copy.
 */
function store(key: string, value: object | undefined): void {
  if (!g_game.is_kolp_fix) g_game.storage_proxy.SetRawJSON(key, value);
}

function isIndex(stored: unknown): stored is CLocalChallengeIndex {
  // Only the list is checked. An index without a `Version` passes, but then differs from the
  // season and is emptied at the login.
  return Array.isArray((stored as Partial<CLocalChallengeIndex> | undefined)?.ArrayMatch);
}
