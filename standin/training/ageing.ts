/*
 * Works backwards: the players' present attributes count as those after ageing, and the earlier
 * ones are rebuilt on a copy by adding the loss back.
 */
import { deriveRatings } from "../../content/facts/ratings";
import { HUNDREDTHS } from "../../src/qz/data/players/attributes";
import { EPlayerAttr as Attr, ETrainingReportType } from "../../src/qz/QGameEnum";
import type { ClubMoment } from "../world/state";
import { changeLine, type Report } from "./gains";

const VETERANS = 2;
const FADING_SKILLS = [Attr.Layup, Attr.OutsideDef];
const LOSS = HUNDREDTHS;

/**
 * Reports what the club's oldest players lost by turning a year older at the start of the season.
 */
export function ageingReport({ world, club }: ClubMoment): Report {
  // Sorting a copy matters, as `sort` works in place and `cycleTraining` picks its first seats by
  // position in `club.players`.
  const oldest = [...club.players].sort((a, b) => b.age - a.age).slice(0, VETERANS);
  return {
    ReportType: ETrainingReportType.PLAYER_AGED,
    ReportTime: world.season.start,
    PlayerTrainingReportArray: oldest.map((player) => {
      const attributes = [...player.attributes];
      for (const skill of FADING_SKILLS) attributes[skill] += LOSS;
      deriveRatings(attributes);
      return changeLine({ ...player, attributes }, FADING_SKILLS, player.attributes);
    }),
  };
}
