/*
 * Joins the welcome, feature and mission guides, in that order, into one table, which stays empty
 * until `Initialize` runs.
 */
import { GameManager } from "../../game/manager/GameManager";
import type { GuideRecord } from "../data/guide/GuideRecord";
import { FEATURE_GUIDES } from "./scripts/featureGuides";
import { MISSION_GUIDES } from "./scripts/missionGuides";
import { WELCOME_GUIDES } from "./scripts/welcomeGuides";

/** Holds the table of guides. */
export class MgrGuideData extends GameManager {
  guideData: readonly GuideRecord[] = [];

  Initialize(): void {
    // Builds a new array, so the three source lists stay unchanged.
    this.guideData = [...WELCOME_GUIDES, ...FEATURE_GUIDES, ...MISSION_GUIDES];
  }

  Destroy(): void {}
}
