/*
 * Turns a season's decided awards into lists of `league_reward` rows by player, and remembers them
 * for each world. A lookup tries the remembered seasons first and works through the season's
 * record only if that fails. A season without decided awards gives an empty list and is not
 * remembered, so a later call looks again.
 */
import { EPlayerSummaryDataType as Award } from "../../src/qz/QGameEnum";
import type { Moment } from "../world/state";
import type { Season, World } from "../world/types";
import { seasonRecords } from "./archive";
import { decideAwards } from "./awards";

const TEAM_OF_THE_SEASON = 9;
/** Rows of `league_reward`. */
const HONOURS: Partial<Record<Award, number>> = {
  [Award.RegularMVP]: 1,
  [Award.FinalMVP]: 2,
  [Award.SixthMan]: 12,
  [Award.TopScorer]: 4,
  [Award.TopRebounder]: 5,
  [Award.TopAssists]: 6,
  [Award.TopSteals]: 7,
  [Award.TopBlocks]: 8,
  [Award.BestRosterPG]: TEAM_OF_THE_SEASON,
  [Award.BestRosterSG]: TEAM_OF_THE_SEASON,
  [Award.BestRosterSF]: TEAM_OF_THE_SEASON,
  [Award.BestRosterPF]: TEAM_OF_THE_SEASON,
  [Award.BestRosterC]: TEAM_OF_THE_SEASON,
};

/** By season, and then by player. */
type Honours = Map<string, Map<string, number[]>>;
/**
 * Held weakly, so that a world that is no longer used can be freed together with its honours.
 */
const decided = new WeakMap<World, Honours>();

/** What a player has won in a season on record. There is nothing to win before the final. */
export function honoursOf(at: Moment, season: Season, playerId: string): number[] {
  const known: Honours = decided.get(at.world) ?? new Map();
  decided.set(at.world, known);
  const honours = known.get(season.id) ?? decide(at, season);
  if (honours) known.set(season.id, honours);
  return honours?.get(playerId) ?? [];
}

function decide(at: Moment, season: Season) {
  const record = seasonRecords(at).find((it) => it.season.id === season.id);
  const awards = record && decideAwards(record)?.awards;
  if (!awards) return undefined;
  const honours = new Map<string, number[]>();
  for (const [award, winner] of awards) {
    const honour = HONOURS[award];
    // Passes over awards that nobody won or that have no row above.
    if (!winner || !honour) continue;
    const { id } = winner.player;
    // Appends, because one player can win several awards: a regular MVP who is also top scorer
    // gets both 1 and 4.
    honours.set(id, [...(honours.get(id) ?? []), honour]);
  }
  return honours;
}
