import { GameManager } from "../../game/manager/GameManager";
import type { GuideRecord } from "../data/guide/GuideRecord";

// biome-ignore format: one guide per line
const GUIDES: readonly GuideRecord[] = [
];

/** Holds the table of guides. */
export class MgrGuideData extends GameManager {
  guideData: readonly GuideRecord[] = [];

  Initialize(): void {
    this.guideData = GUIDES;
  }

  Destroy(): void {}
}
