import type { Point } from "../display/geometry";
import { stage } from "../display/stage";
import { DoubleTaps } from "../input/DoubleTaps";
import { pointer } from "../input/pointer";

/** Stage pixels per line, for wheels that count in lines. */
const WHEEL_LINE = 40;

/** Feeds the mouse, or the first finger down, to the engine's pointer. */
export function listenToPointer(canvas: HTMLCanvasElement): void {
  const onStage = (event: MouseEvent): Point => {
    const { left, top, width, height } = canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - left) / width) * stage.width,
      y: ((event.clientY - top) / height) * stage.height,
    };
  };

  const doubleTaps = new DoubleTaps();
  canvas.addEventListener("pointerdown", (event) => {
    if (!event.isPrimary || event.button !== 0) return;
    if (doubleTaps.isStray(onStage(event), event.timeStamp)) return;
    canvas.setPointerCapture(event.pointerId);
    pointer.down(onStage(event), event.timeStamp);
  });
  canvas.addEventListener("pointermove", (event) => {
    if (!event.isPrimary) return;
    pointer.move(onStage(event), event.timeStamp);
    canvas.style.cursor = pointer.overControl ? "pointer" : "";
  });
  canvas.addEventListener("pointerup", (event) => {
    if (event.isPrimary && event.button === 0) pointer.up(onStage(event), event.timeStamp);
  });
  canvas.addEventListener("pointercancel", (event) => event.isPrimary && pointer.cancel());
  canvas.addEventListener("pointerleave", (event) => event.isPrimary && pointer.leave());
  canvas.addEventListener(
    "wheel",
    (event) => {
      event.preventDefault();
      const inPixels = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL;
      const unit = inPixels ? stage.height / canvas.clientHeight : WHEEL_LINE;
      pointer.wheel(onStage(event), (event.deltaY || event.deltaX) * unit);
    },
    { passive: false },
  );
  // The mouse events that follow a tap would take the focus from a text field it has just opened.
  canvas.addEventListener("mousedown", (event) => event.preventDefault());
  canvas.addEventListener("touchend", (event) => event.cancelable && event.preventDefault());
  canvas.addEventListener("contextmenu", (event) => event.preventDefault());
}
