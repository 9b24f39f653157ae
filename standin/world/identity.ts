/*
 * Holds the per-club state for names, logo, country and arena, and derives two values from a club
 * on demand: its invite code and its strength. The state starts from whether the club is
 * established, while the derived values are computed anew on each call and stored nowhere.
 */
import { MAX_ATTR_CALC_PLAYER_NUM } from "../../src/qz/data/players/attributes";
import { EPlayerAttr } from "../../src/qz/QGameEnum";
import { sumOf } from "../../src/utils/numbers";
import { type ClubMoment, clubState } from "./state";
import type { Club, World } from "./types";

const CODE_LENGTH = 6;

interface Identity {
  renames: number;
  logoChanges: number;
  hasChangedCountry: boolean;
  nextCountry: number;
  inviterId?: string;
  lastLogin: number;
}

/** An established club has been named, and still has its free change of everything. */
export const identityOf = clubState(
  "identity",
  ({ club }): Identity => ({
    renames: club.established ? 1 : 0,
    logoChanges: 0,
    hasChangedCountry: false,
    nextCountry: club.country,
    lastLogin: club.createdAt,
  }),
);

/**
 * An established club in league level 4 starts with arena level 6; the maximum lifts level 1,
 * which would give 0, to 1.
 */
export const arenaOf = clubState("arena", ({ club }: ClubMoment) => ({
  level: club.established ? Math.max(1, 2 * club.leagueLevel - 2) : 1,
  /** 0 while no upgrade runs. */
  upgradeEnd: 0,
  renames: 0,
}));

export function inviteCodeOf(club: Club): string {
  return BigInt(club.id).toString(36).slice(-CODE_LENGTH).toUpperCase();
}

export function findClubByInviteCode(world: World, code: string): Club | undefined {
  // Codes are upper case, so the input's case doesn't matter. Should two ids share their last six
  // base-36 digits, the first club wins.
  return world.clubs.find((club) => inviteCodeOf(club) === code.toUpperCase());
}

/** The mean overall of the best eight, in hundredths. */
export function strengthOf(club: Club): number {
  const best = club.players
    .map((player) => player.attributes[EPlayerAttr.Overall])
    .sort((a, b) => b - a)
    .slice(0, MAX_ATTR_CALC_PLAYER_NUM);
  // The divisor of at least 1 avoids 0 / 0 for a club without players.
  return Math.floor(sumOf(best) / Math.max(1, best.length));
}
