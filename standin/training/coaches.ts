import { allRows, rowOf } from "../../content/tables/lib/allRows";
import type { PlayerDetail } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { ETrainerType } from "../../src/qz/QGameEnum";
import { SEASONS_ON_RECORD, SEASONS_PLAYED } from "../history/legends";
import { playerHistory, seasonStatistics } from "../messages/careers";
import { protoPlayer } from "../messages/players";
import { randomFor } from "../random";
import { retiredCareer } from "../world/careers";
import { createPlayer } from "../world/players";
import { type ClubMoment, clubState } from "../world/state";
import type { Player } from "../world/types";

export interface Coach {
  person: Player;
  kind: ETrainerType;
  /** A row of the `trainer` table. */
  level: number;
  /** For a famous player: when he stopped playing. */
  retiredAt?: number;
  /** What he cost at an auction. */
  fee?: number;
}

/** The other posts are left open. The first is held by a famous player. */
const FILLED_POSTS = [
  ETrainerType.OutsideScoring,
  ETrainerType.InsideDefense,
  ETrainerType.Playmaking,
  ETrainerType.Rebounding,
];

export const coachesOf = clubState("coaches", foundingStaff);

function foundingStaff(at: ClubMoment): Coach[] {
  if (!at.club.established) return [];
  const random = randomFor(at.world.seed, `coaches of ${at.club.id}`);
  return FILLED_POSTS.map((kind, index) => ({
    person: createPlayer(at, random, {
      position: random.int(0, 4),
      age: random.int(42, 60),
      overall: 50,
    }),
    kind,
    level: at.club.leagueLevel,
    retiredAt: index === 0 ? at.world.pastSeason.start : undefined,
  }));
}

/** The league level whose ceiling limits the club's training of a rating. */
export function trainingLevel(at: ClubMoment, rating: number): number {
  const kind = allRows.trainer_type.find((row) => row.Number === rating)?.Id;
  const coach = coachesOf(at).find((it) => it.kind === kind);
  return coach ? rowOf("trainer", coach.level).Leaguelevel : at.club.leagueLevel;
}

export function coachDetail(at: ClubMoment, coach: Coach): MessageInit<PlayerDetail> {
  const { club, world } = at;
  const hiring = {
    SeasonIndex: world.season.index,
    Time: Math.max(world.season.start, coach.person.joinedAt),
    ToTeamId: club.id,
    ToTeamName: club.name,
    ToTeamIcon: club.logo,
    Price: coach.fee ?? rowOf("trainer", coach.level).Price,
  };
  const career = coach.retiredAt && playingCareer(at, coach.person);
  return {
    ProtoPlayer: {
      ...protoPlayer(at, coach.person),
      // A coach costs only his price.
      Salary: 0,
      RetireTime: String(coach.retiredAt ?? 0),
      TrainerType: coach.kind,
      TrainerLevel: coach.level,
      PlayerHistory: {
        ...(career && playerHistory(career)),
        TransferArray: coach.person.isListed ? [] : [hiring],
      },
    },
    PlayerStatInSeasonArray: career ? seasonStatistics(coach.person, career) : [],
  };
}

/** A famous coach's years as a player, which he spent at a club outside the user's league. */
function playingCareer(at: ClubMoment, person: Player) {
  const { world } = at;
  const clubs = world.clubs.filter((club) => club.established && !club.inLeague);
  const club = randomFor(world.seed, `former club of ${person.id}`).pick(clubs);
  const last = world.pastSeason.index - SEASONS_ON_RECORD;
  return retiredCareer({ ...at, club }, person, last - SEASONS_PLAYED, last);
}
