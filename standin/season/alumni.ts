import { attributeCeiling } from "../../content/facts/season";
import type { PlayerSetup } from "../match/types";
import { randomFor } from "../random";
import { playerSetup } from "../world/matches";
import { createPlayer, ratingOf } from "../world/players";
import { leagueClubs, type Moment, worldState } from "../world/state";
import type { Club, Player } from "../world/types";

/** A starter of the season before last who has left the league since. */
interface Alumnus {
  clubId: string;
  position: number;
  player: PlayerSetup;
}

const RETIRED_STAR = { position: 1, age: 37 };
/** By how much the two may outclass their league, so that their records stay believable. */
const RETIRED_LEAD = 5;
const MOVED_LEAD = 10;

export const alumni = worldState("alumni", (): Alumnus[] => []);

/** Adds one player who has retired, and one who has gone to a club outside the league. */
export function seedAlumni(at: Moment): void {
  const { world } = at;
  const [first, second] = leagueClubs(world);
  const ceiling = attributeCeiling(first.leagueLevel);
  const star = { ...RETIRED_STAR, overall: ceiling + RETIRED_LEAD };
  const retired = createPlayer(at, randomFor(world.seed, "retired"), star);
  const [moved] = world.clubs
    .filter((it) => !it.inLeague)
    .flatMap((it) => it.players)
    .filter((it) => ratingOf(it) <= ceiling + MOVED_LEAD)
    .sort((a, b) => ratingOf(b) - ratingOf(a));
  moved.joinedAt = world.pastSeason.start;
  const alumnus = (club: Club, player: Player) => ({
    clubId: club.id,
    position: player.position,
    player: playerSetup(player, player.position),
  });
  alumni(at).push(alumnus(first, retired), alumnus(second, moved));
}
