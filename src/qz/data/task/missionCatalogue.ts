/*
 * Turns a row of the mission table into an object of the class that handles it. The row's series
 * decides first, through a map from series to class. Without a known series, a row that isn't
 * marked as growth becomes a daily or a new player's mission.
 */
import type { CZdbMission } from "../../../zdb/rows";
import { EGrowthTaskSerial } from "../../QGameEnum";
import { CDailyMissionTaskData } from "./CDailyMissionTaskData";
import type { CGrowthMissionTaskData } from "./CGrowthMissionTaskData";
import type { CMissionTaskData } from "./CMissionTaskData";
import { CNewPlayerMissionTaskData } from "./CNewPlayerMissionTaskData";
import * as series from "./growthSeries";

/**
 * Growth rows of a series without an entry here are dropped by createMission.
 */
const SERIES = new Map<EGrowthTaskSerial, typeof CGrowthMissionTaskData>([
  [EGrowthTaskSerial.Checkpoints, series.CCheckpointsGrowthTaskData],
  [EGrowthTaskSerial.GetPlayer, series.CGetPlayerGrowthTaskData],
  [EGrowthTaskSerial.CommercialActivities, series.CCommercialActivitiesGrowthTaskData],
  [EGrowthTaskSerial.Overall, series.COverallGrowthTaskData],
  [EGrowthTaskSerial.BidPrice, series.CBidPriceGrowthTaskData],
]);

/** A growth mission of a series that this client does not know gets no object. */
export function createMission(row: CZdbMission): CMissionTaskData | undefined {
  // A known series wins even if the row has IsGrowth 0 or Daily 1.
  const Series = SERIES.get(row.Serial);
  if (Series) return new Series(row.Id);
  if (row.IsGrowth !== 0) return undefined;
  return row.Daily === 1
    ? new CDailyMissionTaskData(row.Id)
    : new CNewPlayerMissionTaskData(row.Id);
}
