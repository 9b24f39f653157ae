import { allRows } from "../../content/tables/lib/allRows";
import { EGrowthTaskSerial, EQuest } from "../../src/qz/QGameEnum";
import type { CZdbMission } from "../../src/zdb/rows";
import { strengthOf } from "./identity";
import { chapterProgress } from "./stages";
import { type ClubMoment, clubState, startOfToday } from "./state";

/** The progress of a mission, with the field names of its message. */
export interface MissionProgress {
  Id: number;
  FinishCount: number;
  FinishTime: number;
  GetBonusTime: number;
}

/** How often an established club has done things of which the world keeps no record. */
const PAST_COUNTS: Partial<Record<EGrowthTaskSerial, number>> = {
  [EGrowthTaskSerial.GetPlayer]: 5,
  [EGrowthTaskSerial.BidPrice]: 17,
  [EGrowthTaskSerial.CommercialActivities]: 12,
};

const progress = clubState("missions", (at) => {
  const records = allRows.mission.map((row) =>
    at.club.established ? past(at, row) : blank(row.Id),
  );
  if (at.club.established) leaveSomethingToDo(records, at);
  return records;
});

/** A daily mission of an earlier day starts afresh. */
export function missionOf(at: ClubMoment, row: Readonly<CZdbMission>): MissionProgress {
  const records = progress(at);
  const record = records.find(({ Id }) => Id === row.Id) ?? blank(row.Id);
  if (!records.includes(record)) records.push(record);
  const isStale = row.Daily === 1 && record.FinishTime < startOfToday(at);
  if (isStale) Object.assign(record, blank(row.Id));
  return record;
}

export function isDone(record: MissionProgress, row: Readonly<CZdbMission>): boolean {
  return record.FinishCount >= Math.max(1, row.Parameter);
}

/** Used for the client's reports, and for the missions that only the server counts. */
export function advanceMission(at: ClubMoment, row: Readonly<CZdbMission>, count = 1) {
  const record = missionOf(at, row);
  record.FinishCount += count;
  if (row.Daily === 1) record.FinishTime = at.now;
  else if (isDone(record, row)) record.FinishTime ||= at.now;
  return record;
}

export function isForTalents(row: Readonly<CZdbMission>): boolean {
  return row.Serial === EGrowthTaskSerial.GetPlayer;
}

/** Counts a talent when he joins, even if the client isn't connected. */
export function countTalent(at: ClubMoment, potential: number): void {
  for (const row of allRows.mission) {
    if (isForTalents(row) && row.Parameter1 <= potential) advanceMission(at, row);
  }
}

function blank(Id: number): MissionProgress {
  return { Id, FinishCount: 0, FinishTime: 0, GetBonusTime: 0 };
}

function past(at: ClubMoment, row: Readonly<CZdbMission>): MissionProgress {
  const record = { ...blank(row.Id), FinishCount: pastCount(at, row) };
  const time = at.world.season.start;
  return isDone(record, row) ? { ...record, FinishTime: time, GetBonusTime: time } : record;
}

function pastCount(at: ClubMoment, row: Readonly<CZdbMission>): number {
  if (row.Serial === EGrowthTaskSerial.Checkpoints) {
    return Number(row.Parameter1 in chapterProgress(at).stars);
  }
  if (row.Serial === EGrowthTaskSerial.Overall) {
    return Number(strengthOf(at.club) >= row.Parameter1);
  }
  return PAST_COUNTS[row.Serial as EGrowthTaskSerial] ?? Number(row.Daily === 0);
}

/** Leaves a reward to claim, and counts one of today's challenges as played. */
function leaveSomethingToDo(records: MissionProgress[], { now }: ClubMoment): void {
  for (const record of records) {
    if (record.Id === EQuest.EnterMatchLiving) record.GetBonusTime = 0;
    if (record.Id === EQuest.Challenge) Object.assign(record, { FinishCount: 1, FinishTime: now });
  }
}
