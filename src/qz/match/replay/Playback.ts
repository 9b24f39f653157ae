import { ByteBuffer } from "../../../engine/ByteBuffer";
import { readFrame } from "../record/Frame";
import type { MatchDataInfo } from "../record/MatchDataInfo";
import { applyFrame, type ReplayListener } from "./applyFrame";
import { MatchState } from "./MatchState";
import { enterSection, type LeadIn, leadInOf, stateAt } from "./sectionStarts";

/**
 * Plays a match record. The players on the court, the clock and the statistics at a frame are the
 * same whether it was reached in steps of any size or by seeking. The methods throw on a damaged
 * record.
 */
export class Playback {
  state: MatchState;
  /** The number of the next frame to apply. */
  position = 0;
  private _section = 0;
  /**
   * The unread bytes of `_section`. Each frame is decoded only when it is applied, to save memory.
   */
  private _bytes = new ByteBuffer();
  private readonly _leadIns: LeadIn[] = [];

  /**
   * Plays the whole match once, to note the state at the start of each section, and tells
   * `firstPass` what happens. Then goes back to the start.
   */
  constructor(
    readonly record: MatchDataInfo,
    firstPass: ReplayListener = {},
  ) {
    this.state = new MatchState(record.head);
    this._Open(0);
    for (const { firstFrame, frameCount } of record.head.SectionList) {
      this._leadIns.push(leadInOf(this.state));
      this.PlayTo(firstFrame + frameCount, firstPass);
    }
    this.Seek(0);
  }

  /** Whether the match is over. A record without the closing event ends with its last frame. */
  get gameOver(): boolean {
    return this.state.gameOver || this.position >= this.record.head.FrameCount;
  }

  /** Applies the frames before `target` that are not applied yet. */
  PlayTo(target: number, listener: ReplayListener = {}): void {
    const { FrameCount, QuarterFrame, SectionList } = this.record.head;
    const { state } = this;
    state.ball.shotIn = false;
    while (this.position < Math.min(target, FrameCount)) {
      applyFrame(state, readFrame(this._bytes), this.position++, listener);
      if (this.position >= QuarterFrame[state.curQuarter]) state.curQuarter++;
      if (this.position === SectionList[this._section + 1]?.firstFrame) this._EnterNextSection();
    }
  }

  /**
   * Rebuilds the state from the start of the target's section. `listener` hears what happens from
   * there to the target.
   */
  Seek(target: number, listener?: ReplayListener): void {
    const { head } = this.record;
    const section = this.record.SectionOf(target);
    this.state =
      section === 0
        ? new MatchState(head)
        : stateAt(this.state, head.FrameListInfo[section - 1], this._leadIns[section]);
    this.position = head.SectionList[section].firstFrame;
    this._Open(section);
    this.PlayTo(target, listener);
  }

  private _EnterNextSection(): void {
    enterSection(this.state, this.record.head.FrameListInfo[this._section]);
    this._Open(this._section + 1);
  }

  private _Open(section: number): void {
    this._section = section;
    this._bytes = new ByteBuffer(this.record.dataArray[section]);
  }
}
