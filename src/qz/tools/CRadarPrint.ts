import { Application } from "../../game/Application";
import { ratio, sumOf } from "../../utils/numbers";
import { MAX_ATTR_CALC_PLAYER_NUM } from "../data/players/attributes";
import type { CPlayerData } from "../data/players/CPlayerData";
import { EPlayerAttr } from "../QGameEnum";

const CENTRE = { x: 87, y: 100 };
/** How far out the highest value is drawn: 0 is the centre, and 1 the corner of its axis. */
const REACH = 0.8;

/** Clockwise from the top, in the order of `ERadarPointType`. */
const AXES = [
  { x: 87, y: 0, attribute: EPlayerAttr.Rebounding2 },
  { x: 174, y: 50, attribute: EPlayerAttr.InsideDefense },
  { x: 174, y: 150, attribute: EPlayerAttr.OutsideDefense },
  { x: 87, y: 200, attribute: EPlayerAttr.Playmaking },
  { x: 0, y: 150, attribute: EPlayerAttr.OutsideScoring },
  { x: 0, y: 50, attribute: EPlayerAttr.InsideScoring },
];

/** The chart of a club's six abilities: a hexagon in a box of 174 by 200. */
export class CRadarPrint {
  /** The columns of a challenge opponent's table row that hold the values of the axes. */
  static readonly ARR_RADAR_ZDB_OPPONENT_ATTR = [
    "Rebounding",
    "InsideDefense",
    "OutsideDefense",
    "Playmaking",
    "OutsideScoring",
    "InsideScoring",
  ] as const;

  /** The closed outline as x, y, x, y and so on. */
  static GetRadarPointArray(values: readonly number[], max: number): number[] | undefined {
    if (values.length !== AXES.length) {
      Application.MessageTip("Error arr_team_attr");
      return undefined;
    }
    const points = AXES.map(({ x, y }, axis) => {
      const share = ratio(values[axis], max) * REACH;
      return [CENTRE.x + (x - CENTRE.x) * share, CENTRE.y + (y - CENTRE.y) * share];
    });
    return [...points, points[0]].flat();
  }

  /**
   * The average attributes of a club's best players. If `players` holds more than are averaged, it
   * is sorted in place, best first.
   */
  static GetTeamRadarAttrArrByAllPlayer(players: CPlayerData[]): number[] {
    if (players.length > MAX_ATTR_CALC_PLAYER_NUM) {
      players.sort((a, b) => b.GetFloatOverall() - a.GetFloatOverall());
    }
    const best = players.slice(0, MAX_ATTR_CALC_PLAYER_NUM);
    return AXES.map(({ attribute }) => {
      const sum = sumOf(best, (it) => it.GetSingleAttribute(attribute, true));
      return ratio(sum, best.length);
    });
  }
}
