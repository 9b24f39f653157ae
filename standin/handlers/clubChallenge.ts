/*
 * Charges a club gold, plays a battle against another club at once and answers with the id under
 * which it can be watched. The request may contain a roster, which is applied to the other club,
 * while the own club plays with its stored lineup. The fee rises or falls along a table, by the
 * number of challenges counted in a mission.
 */
import { allRows, parameterValue, rowOf } from "../../content/tables/lib/allRows";
import { EParameter } from "../../src/parameter_def";
import { valuesOf } from "../../src/proto/message";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { EQuest } from "../../src/qz/QGameEnum";
import { type Feature, refuse, SERVER_FAILURE } from "../feature";
import { randomFor } from "../random";
import { playBattle } from "../world/battles";
import { lineupOf } from "../world/lineups";
import { visit } from "../world/lookups";
import { sideSetup } from "../world/matches";
import { missionOf } from "../world/missions";
import { charge, inGold, TOO_LITTLE_GOLD } from "../world/prices";
import type { ClubMoment } from "../world/state";

/** A match against another club for a fee. The best spare player fills any gap in its lineup. */
export const clubChallenge: Feature = {
  commands: {
    [Command.H5GetChallengeInfo]: ({ Id, ProtoRosterArray }, at) => {
      const other = visit(at, Id);
      if (other.club === at.club) refuse(SERVER_FAILURE, "a club cannot challenge itself");
      charge(at, inGold(fee(at)), TOO_LITTLE_GOLD);

      // Only the first roster is used. Without one, lineup is undefined and sideSetup is called
      // with no lineup for the other club.
      const arranged = ProtoRosterArray.at(0);
      // The roster replaces the tactics, starters and bench, and the other fields come from the
      // stored lineup. The tactics are cloned, so the lineup does not share an object with the
      // request.
      const lineup = arranged && {
        ...lineupOf(other),
        tactics: structuredClone(arranged),
        starters: valuesOf(arranged.StartPlayersArray),
        bench: valuesOf(arranged.BenchPlayersArray),
      };
      const battle = playBattle(at, {
        seed: randomFor(at.world.seed, `challenge ${at.world.lastId}`).int(0, 2 ** 31 - 1),
        sides: [sideSetup(other.club, lineup), sideSetup(at.club, lineupOf(at))],
      });
      const Version = parameterValue(EParameter.MatchRecordVersion);
      return { VideoUnit: { MatchId: battle.id, Version } };
    },
  },
};

/** The fee depends on the number of challenges that the client has reported today. */
function fee(at: ClubMoment): number {
  const played = missionOf(at, rowOf("mission", EQuest.ChallengePVP)).FinishCount;
  const fees = allRows.challenge_pay;
  // The count is the index of the row, capped at the last one. With 5 rows, the first challenge
  // takes row 0, and from the fifth on it is row 4 each time.
  return fees[Math.min(played, fees.length - 1)].money;
}
