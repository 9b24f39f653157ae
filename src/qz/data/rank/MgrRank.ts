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

/** As the country of a ranking of clubs. */
export const WHOLE_WORLD = 0;

/** The lists received are those of one country, by order: 1 by rank, 2 by strength. */
interface ClubRanking {
  country: number;
  current: RoleRankInfo[];
  byOrder: Map<number, RoleRankInfo[]>;
}

const noRanking = (country = WHOLE_WORLD): ClubRanking => ({
  country,
  current: [],
  byOrder: new Map(),
});

/** Keeps each ranking until it is marked old, and the national one until another country's is asked for. */
export class MgrRank {
  private _world = noRanking();
  private _nation = noRanking();
  private _unions: LeagueRankInfo[] = [];
  private _has_unions = false;

  GetWorldRank(): RoleRankInfo[] {
    return this._world.current;
  }

  GetNationRank(): RoleRankInfo[] {
    return this._nation.current;
  }

  GetLeagueRank(): LeagueRankInfo[] {
    return this._unions;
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

  /** What is shown stays until it has been asked for again. */
  MarkOld(): void {
    this._world.byOrder.clear();
    this._nation.byOrder.clear();
    this._has_unions = false;
  }

  Clear(): void {
    this._world = noRanking();
    this._nation = noRanking();
    this._unions = [];
    this._has_unions = false;
  }
}

/** The event counts the rankings from 1. */
function announce(type: ERankType): void {
  g_game.message.Send(EGameEvent.RankRefresh, type + 1);
}
