/*
 * Builds the full message for one player of a club, from his person and contract to his career.
 * The career is looked up for the given moment and passed through `playerHistory`, so the message
 * depends on the time as well as on the player.
 */
import type { ProtoPlayer } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { careerOf } from "../world/careers";
import { ratingOf } from "../world/players";
import type { ClubMoment } from "../world/state";
import type { Player } from "../world/types";
import { playerHistory } from "./careers";

/** As in the client: every player has a star, and one more for each ten points. */
const POINTS_PER_STAR = 10;

/**
 * The player should belong to the club in `at`, whose id and name go out as his team. A rating of
 * 57 gives 1 + floor(5.7) = 6 stars. Without an injury, both injury fields are undefined.
 */
export function protoPlayer(at: ClubMoment, player: Player): MessageInit<ProtoPlayer> {
  const { world, club } = at;
  return {
    PlayerId: player.id,
    Name: player.name,
    TeamId: club.id,
    TeamName: club.name,
    Face: { ObjN32Array: player.face },
    Age: player.age,
    National: player.country,
    Height: player.height,
    BMI: player.bmi,
    Injure: player.injury?.id,
    InjureTime: player.injury?.until,
    Number: player.number,
    ObjN32Array: player.attributes,
    JoinTime: player.joinedAt,
    IsInSell: Number(player.isListed ?? false),
    Salary: player.salary,
    Star: 1 + Math.floor(ratingOf(player) / POINTS_PER_STAR),
    Status: player.form,
    LastAgeAddTime: world.season.start,
    IsDraft: player.draftPick ? 1 : 0,
    PlayerHistory: playerHistory(careerOf(at, player)),
  };
}
