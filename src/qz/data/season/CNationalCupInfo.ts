import { valuesOf } from "../../../proto/message";
import type { CupInfo } from "../../../proto/msgprotoclass_qz";
import type { ENationalCupType } from "../../QGameEnum";
import { NO_CLUB } from "../club/noClub";
import type { CMatch } from "./CMatch";
import type { CMatchTeam } from "./CMatchTeam";
import { CNationalCupGroup } from "./CNationalCupGroup";

const Round = { QuarterFinal: 2, SemiFinal: 3, Final: 4 } as const;
const QUARTER_FINALS = 4;
const SEMI_FINALS = 2;

/** The club's national cup and its knockout bracket. */
export class CNationalCupInfo {
  InCup = false;
  Id = "";
  Type: ENationalCupType | 0 = 0;
  CountryArr: number[] = [];
  FinalMatchGroup?: CNationalCupGroup;
  private _quarters: CNationalCupGroup[] = [];

  UpdateFromMsg(msg: CupInfo): void {
    this.InCup = msg.IsInNationalCup === 1;
    this.Id = msg.NationalCupId;
    this.Type = msg.NationalCupType;
    this.CountryArr = valuesOf(msg.ObjN32Array);
  }

  /**
   * The quarter-final in a slot. Slots 1 and 2 lead to the final's away side, 3 and 4 to its home
   * side.
   */
  GetQuaterGroupData(slot: number): CNationalCupGroup | undefined {
    return this._quarters[slot - 1];
  }

  /** Updates the final, and the quarter-finals once it is known how they lead to the final. */
  UpdateKnockMatch(matches: readonly CMatch[] = []): void {
    const finals = groupsOfRound(matches, Round.Final);
    if (finals.length !== 1) return;
    [this.FinalMatchGroup] = finals;

    const semis = groupsOfRound(matches, Round.SemiFinal);
    const quarters = groupsOfRound(matches, Round.QuarterFinal);
    if (semis.length !== SEMI_FINALS || quarters.length !== QUARTER_FINALS) return;
    const slots = feedersOf(this.FinalMatchGroup, semis).flatMap((it) => feedersOf(it, quarters));
    if (slots.length === QUARTER_FINALS) this._quarters = slots;
  }
}

function groupsOfRound(matches: readonly CMatch[], round: number): CNationalCupGroup[] {
  const previous = matches.filter((match) => match.round === round - 1);
  // An undecided side holds the id of a club that may still reach it, or `NO_CLUB`.
  const feederOf = (side?: CMatchTeam) =>
    side && side.team_id !== NO_CLUB
      ? previous.findLast(({ home_team, away_team }) =>
          [home_team?.team_id, away_team?.team_id].includes(side.team_id),
        )
      : undefined;
  return matches
    .filter((match) => match.round === round)
    .map((it) => new CNationalCupGroup(it, feederOf(it.away_team), feederOf(it.home_team)));
}

/** The groups whose winners meet in this one, the away side's first. */
function feedersOf(group: CNationalCupGroup, candidates: CNationalCupGroup[]): CNationalCupGroup[] {
  return [group.prev_away, group.prev_home].flatMap(
    (feeder) => candidates.find((it) => it.now === feeder) ?? [],
  );
}
