import { g_game, TR } from "../../../game/globals";
import type { TeamOverview } from "../../../proto/msgprotoclass_qz";
import type { CZdbCountry } from "../../../zdb/rows";
import { EContinent } from "../../QGameEnum";
import { NO_FLAG } from "../../tools/flags";

type RankedClub = Pick<TeamOverview, "Country" | "IsAI">;

const NATION_RANK_KEYS = {
  none: "Team_overview_rank_nation_0",
  within: "Team_overview_rank_nation_top",
  beyond: "Team_overview_rank_nation_top1",
};
const WORLD_RANK_KEYS = {
  none: "Team_overview_rank_world_0",
  within: "Team_overview_rank_world_top",
  beyond: "Team_overview_rank_world_top1",
};

/**
 * The countries that clubs play for. An alias id gets the data of the country that it stands for.
 * An unknown id gets `NO_FLAG` and an empty name.
 */
export class MgrCountry {
  private readonly _countries = new Map<number, CZdbCountry>();
  private readonly _real_ids = new Map<number, number>();
  private _is_init = false;

  InitCountryInfo(): void {
    if (this._is_init) return;
    this._is_init = true;
    for (const row of g_game.zdb.country.rows) {
      const isAlias = row.Continent === EContinent.Special;
      this._real_ids.set(row.Id, isAlias ? row.Real_name : row.Id);
      if (!isAlias) this._countries.set(row.Id, row);
    }
  }

  GetCountryRealId(id: number): number {
    return this._real_ids.get(id) ?? 0;
  }

  GetNationalFlag(id: number): string {
    return this._Real(id)?.NationalFlag ?? NO_FLAG;
  }

  GetContinent(id: number): EContinent {
    return this._Real(id)?.Continent ?? EContinent.Special;
  }

  /** The last national rank that is shown. Clubs below it appear as not listed. */
  GetNationRank(id: number): number {
    return this._Real(id)?.Nation_rank ?? 0;
  }

  /** The last world rank that is shown. Clubs below it appear as not listed. */
  GetWorldRank(id: number): number {
    return this._Real(id)?.World_rank ?? 0;
  }

  GetCountrySkinPath(id: number): string {
    return `ui/nation/${this.GetNationalFlag(id)}`;
  }

  GetCountryName(id: number): string {
    const country = this._Real(id);
    return country ? TR(`countryname_${country.Id}`) : "";
  }

  /** Unlike the other methods, doesn't resolve alias ids. */
  GetContinentName(countryId: number): string {
    const key = g_game.zdb.country.GetData(countryId)?.Continent_name;
    return key ? TR(key) : "";
  }

  GetArrayCountryIdByContinent(continent: EContinent): number[] {
    return [...this._countries.values()]
      .filter((country) => country.Continent === continent)
      .map((country) => country.Id)
      .sort((a, b) => a - b);
  }

  FormatNationRank(club: RankedClub & Pick<TeamOverview, "CountryRank">): string {
    return rankText(NATION_RANK_KEYS, club, club.CountryRank, this.GetNationRank(club.Country));
  }

  FormatWorldRank(club: RankedClub & Pick<TeamOverview, "WorldRank">): string {
    return rankText(WORLD_RANK_KEYS, club, club.WorldRank, this.GetWorldRank(club.Country));
  }

  private _Real(id: number): CZdbCountry | undefined {
    return this._countries.get(this.GetCountryRealId(id));
  }
}

function rankText(keys: typeof WORLD_RANK_KEYS, club: RankedClub, rank: number, limit: number) {
  if (club.IsAI === 1 || rank > limit) return TR(keys.beyond, limit);
  return rank === 0 ? TR(keys.none) : TR(keys.within, rank);
}
