import { g_game } from "../../../game/globals";
import { MatchHeadInfo } from "./MatchHeadInfo";
import { mapMatch, rejectRecord } from "./recordStore";

/** A match record: its head, and the bytes of its sections. */
export class MatchDataInfo {
  readonly head: MatchHeadInfo;
  readonly dataArray: Uint8Array[];

  /** Throws when the head is unusable. Damage to the frames shows only when they are read. */
  constructor(record: Uint8Array) {
    this.head = new MatchHeadInfo(record);
    this.dataArray = this.head.SectionList.map(({ start, size }) =>
      record.subarray(start, start + size),
    );
  }

  /** Loads a match record. If its head is unusable, reports this and calls neither handler. */
  static Load(
    path: number,
    matchId: string,
    onLoaded: (record: MatchDataInfo) => void,
    onMissing: () => void,
  ): void {
    const kept = mapMatch().get(matchId);
    if (kept) {
      onLoaded(kept);
      return;
    }
    const { zvconfig, use_https } = g_game.net;
    const base = use_https ? zvconfig.MatchUrls : zvconfig.MatchUrl;
    g_game.net.SendHttpGetBin(`${base}/${path}/${matchId}.bin`, (bytes) => {
      const record = bytes && readAndKeep(matchId, bytes);
      if (record) onLoaded(record);
      else if (!bytes) onMissing();
    });
  }

  SectionOf(frame: number): number {
    return Math.min(Math.floor(frame / this.head.FrameDiv), this.dataArray.length - 1);
  }
}

function readAndKeep(matchId: string, bytes: Uint8Array): MatchDataInfo | undefined {
  try {
    const record = new MatchDataInfo(bytes);
    mapMatch().set(matchId, record);
    console.info(`load match sucessed:${matchId}`);
    return record;
  } catch (error) {
    rejectRecord(matchId, "err match head data", error);
    return undefined;
  }
}
