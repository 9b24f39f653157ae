import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import { EGameEvent } from "../../QGameEvent";
import { LeagueRankInfo, RoleRankInfo } from "./rankEntries";

/** The rankings, in the order of their tabs. "League" stands for the unions. */
export enum ERankType {
  World = 0,
  Nation = 1,
  League = 2,
}

/** The country to request for the world ranking of clubs. */
export const WHOLE_WORLD = 0;

/** Clubs of a country or of the world. `byOrder` has the lists by rank (1) and strength (2). */
interface ClubRanking {
  country: number;
  current?: RoleRankInfo[];
  byOrder: Map<number, RoleRankInfo[]>;
}

const noRanking = (country = WHOLE_WORLD): ClubRanking => ({
  country,
  byOrder: new Map(),
});

/**
 * Caches each ranking until it is marked stale. Of the national rankings, keeps only that of the
 * country requested last.
 */
export class MgrRank {
  private _world = noRanking();
  private _nation = noRanking();
  private _unions?: LeagueRankInfo[];
  private _has_unions = false;

  GetWorldRank(): RoleRankInfo[] {
    return this._world.current ?? [];
  }

  GetNationRank(): RoleRankInfo[] {
    return this._nation.current ?? [];
  }

  GetLeagueRank(): LeagueRankInfo[] {
    return this._unions ?? [];
  }

  /** Whether the ranking has arrived, and is empty. */
  IsEmpty(type: ERankType): boolean {
    const lists = [this._world.current, this._nation.current, this._unions];
    return lists[type]?.length === 0;
  }

  SendGetTeamRank(order: number, country = WHOLE_WORLD, done?: () => void): void {
    const isWorld = country === WHOLE_WORLD;
    if (!isWorld && country !== this._nation.country) this._nation = noRanking(country);
    const ranking = isWorld ? this._world : this._nation;
    const show = (list: RoleRankInfo[]) => {
      ranking.current = list;
      announce(isWorld ? ERankType.World : ERankType.Nation);
      done?.();
    };
    const held = ranking.byOrder.get(order);
    if (held) {
      show(held);
      return;
    }
    g_game.net.SendHttpEx(EnumCommandId.GetTeamRank, { Type: order, Country: country }, (reply) => {
      const list = reply.WorldTeamRankArray.map((record) => new RoleRankInfo(record));
      ranking.byOrder.set(reply.Type, list);
      show(list);
    });
  }

  SendGetUnionRank(teamId: string): void {
    if (this._has_unions) {
      announce(ERankType.League);
      return;
    }
    g_game.net.SendHttpEx(EnumCommandId.GetUnionRank, { TeamId: teamId }, (reply) => {
      this._unions = reply.UnionRankArray.map((record) => new LeagueRankInfo(record));
      this._has_unions = true;
      announce(ERankType.League);
    });
  }

  Clear(): void {
    this._world = noRanking();
    this._nation = noRanking();
    this._unions = undefined;
    this._has_unions = false;
  }
}

/** Tells the screens that the ranking is there. The event numbers the rankings from 1. */
function announce(type: ERankType): void {
  g_game.message.Send(EGameEvent.RankRefresh, type + 1);
}
