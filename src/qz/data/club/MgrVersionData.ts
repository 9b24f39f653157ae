import { g_game } from "../../../game/globals";
import { isLike } from "../../../storage/isLike";

interface SeasonEntry {
  value?: unknown;
  /** The season in which the value was written. */
  version?: unknown;
}

/** Values kept on the device for each club. Those from another season are ignored. */
export class MgrVersionData {
  private _role_id = "";
  private _season_id = "";

  /** Called at each entry into the game, with the club's identity. */
  InitVersionData({ role_id, season_id }: { role_id: string; season_id: string | number }): void {
    this._role_id = role_id;
    this._season_id = String(season_id);
  }

  /**
   * Reads a value. Deletes it if it is from another season, or isn't like the example (see
   * `isLike`).
   */
  GetSeasonKeyJSON<Value>(key: string, example: Value): Value | undefined {
    const entry = g_game.storage_proxy.GetRawJSON(this._role_id + key) as SeasonEntry | undefined;
    if (entry === undefined) return undefined;
    if (entry.version === this._season_id) {
      if (entry.value === null) return undefined;
      if (isLike(entry.value, example)) return entry.value;
      console.warn(`What is stored as ${key} does not fit, and is dropped`);
    }
    this.DeleteKey(key);
    return undefined;
  }

  GetSeasonKeyValue(key: string): string | undefined {
    return this.GetSeasonKeyJSON(key, "");
  }

  SaveSeasonKeyJSON(key: string, value: unknown): void {
    g_game.storage_proxy.SetRawJSON(this._role_id + key, { value, version: this._season_id });
  }

  SaveSeasonKeyValue(key: string, value: string | number | boolean): void {
    this.SaveSeasonKeyJSON(key, value);
  }

  /**
   * Whether this season has a value. If not, stores the default. 0, false and "" count as no value.
   */
  CheckInitJSONData(key: string, initial: unknown = {}): boolean {
    if (this.GetSeasonKeyJSON(key, initial)) return true;
    this.SaveSeasonKeyJSON(key, initial);
    return false;
  }

  DeleteKey(key: string): void {
    g_game.storage_proxy.SetRawJSON(this._role_id + key, undefined);
  }
}
