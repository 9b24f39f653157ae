/*
 * Keeps a club's energy without a timer: each read first adds the points that came back since the
 * stored time, then hands out the stored object, from which the protocol message is also built.
 */
import { parameterValue } from "../../content/tables/lib/allRows";
import { ZParameterIndex } from "../../src/parameter_def";
import type { PhysicalInfo } from "../../src/proto/msgprotoclass_qz";
import type { MessageInit } from "../../src/proto/schema";
import { type ClubMoment, clubState } from "./state";

const CAP = parameterValue(ZParameterIndex.TLP_MAX_AP);
const INTERVAL = parameterValue(ZParameterIndex.TLP_AP_RESTORE_INTERVAL);
const SPENT_BY_ESTABLISHED = 9;

const stored = clubState("energy", ({ club, now }) => ({
  points: club.established ? CAP - SPENT_BY_ESTABLISHED : CAP,
  restoredAt: now,
}));

/** The club's energy, with what has come back by now. Change `points` to spend or to give. */
export function energyOf(at: ClubMoment) {
  const energy = stored(at);
  const restored = Math.floor((at.now - energy.restoredAt) / INTERVAL);
  // The outer maximum keeps points that were given beyond the cap.
  energy.points = Math.max(energy.points, Math.min(CAP, energy.points + restored));
  // Moves on by whole intervals only: with 5 points missing, 2.5 intervals restore 2 and the half
  // still counts next time. At the cap the clock restarts with every read.
  energy.restoredAt = energy.points < CAP ? energy.restoredAt + restored * INTERVAL : at.now;
  return energy;
}

export function physicalInfo(at: ClubMoment): MessageInit<PhysicalInfo> {
  const { points, restoredAt } = energyOf(at);
  return { Physical: points, LastRestorePhysicalTime: String(restoredAt) };
}
