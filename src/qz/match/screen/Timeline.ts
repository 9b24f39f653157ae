import { clamp, type PointerEvent, stage } from "../../../engine";
import { ratio } from "../../../utils/numbers";
import type { FrameState, MatchReplay } from "../MatchReplay";
import type { MatchLayout, MatchView } from "./MatchView";

/** The part of the scene in which the knob moves. */
const KNOB = { left: 204, range: 493 };
/**
 * Places each mark where the knob is when a period ends. `offset` centers the mark there. `drift`,
 * added once per period, makes up for a `range` that is shorter than the knob's.
 */
const MARK = { range: 490, offset: -8, drift: 0.6 };
/** A press by another finger also ends the drag: the moves that follow are that finger's. */
const LETTING_GO = ["release", "out", "press"];

/**
 * Shows the play position, and lets the user change it. The match pauses while he holds the
 * timeline.
 */
export class Timeline implements MatchView {
  private _replay?: MatchReplay;
  /** The horizontal distance from the finger to the knob. */
  private _drag_offset = 0;

  constructor(private readonly _ui: MatchLayout) {
    const { btn_bar, hslider_time, pan_point } = _ui;
    btn_bar.on("press", this, this._OnKnobPress);
    hslider_time.on("dragstart", this, this._OnTrackDrag);
    hslider_time.on("change", this, this._ShowPosition);
    hslider_time.on("changed", this, this._LetGo);
    pan_point.renderHandler = (cell, index) => cell.pos(Number(pan_point.GetItemData(index)), 0);
  }

  Start(replay: MatchReplay): void {
    const { hslider_time, pan_point } = this._ui;
    const { QuarterFrame, FrameCount } = replay.GetMatchHead();
    this._replay = replay;
    hslider_time.max = FrameCount;
    this._ShowPosition();
    pan_point.Clear();
    QuarterFrame.slice(0, -1).forEach((end, period) => {
      pan_point.addItem(
        ratio(end, FrameCount) * MARK.range + MARK.offset + MARK.drift * (period + 1),
      );
    });
  }

  Draw(_frame: FrameState, replay: MatchReplay): void {
    this._ui.hslider_time.value = replay.GetFrameIndex();
  }

  Stop(): void {
    this._StopFollowing();
    this._replay = undefined;
  }

  private _ShowPosition(): void {
    const { btn_bar, hslider_time, lb_slider_time } = this._ui;
    btn_bar.x = KNOB.left + KNOB.range * ratio(hslider_time.value, hslider_time.max);
    lb_slider_time.text = this._replay?.GetCurSliderTime(hslider_time.value) ?? "";
  }

  private _OnTrackDrag(): void {
    if (this._replay) this._replay.isSliding = this._ui.hslider_time.dragging;
  }

  private _OnKnobPress(event: PointerEvent): void {
    if (!this._replay) return;
    this._replay.isSliding = true;
    this._drag_offset = this._ui.btn_bar.x - this._ui.globalToLocal(event.point).x;
    stage.on("move", this, this._Follow);
    for (const type of LETTING_GO) stage.on(type, this, this._LetGo, [event]);
  }

  private _Follow(event: PointerEvent): void {
    const { hslider_time } = this._ui;
    const x = this._ui.globalToLocal(event.point).x + this._drag_offset;
    hslider_time.value = clamp((x - KNOB.left) / KNOB.range, 0, 1) * hslider_time.max;
  }

  private _LetGo(grip?: PointerEvent, event?: PointerEvent): void {
    // The press on the knob itself reaches the stage too.
    if (grip && event === grip) return;
    this._StopFollowing();
    if (!this._replay) return;
    this._replay.isSliding = false;
    this._replay.SetFrameIndex(this._ui.hslider_time.value);
  }

  private _StopFollowing(): void {
    for (const type of ["move", ...LETTING_GO]) stage.off(type, this);
  }
}
