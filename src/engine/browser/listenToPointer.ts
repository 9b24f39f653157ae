import type { Point } from "../display/geometry";
import { stage } from "../display/stage";
import { pointer } from "../input/pointer";

/** Stage pixels per line, for wheels that count in lines. */
const WHEEL_LINE = 40;
/** If an event seems older than this, in milliseconds, its time stamp is not used. */
const MOST_LAG_MS = 2000;

/**
 * Feeds the mouse, or the finger that came down last, to the engine's pointer. While something is
 * being carried, a new finger is ignored.
 */
export function listenToPointer(canvas: HTMLCanvasElement): void {
  const onStage = (event: MouseEvent): Point => {
    const { left, top, width, height } = canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - left) / width) * stage.width,
      y: ((event.clientY - top) / height) * stage.height,
    };
  };

  let finger: number | undefined;
  const isFollowed = ({ pointerId, pointerType }: PointerEvent) =>
    pointerId === finger || pointerType === "mouse";

  canvas.addEventListener("pointerdown", (event) => {
    if (event.button !== 0 || pointer.isCarrying) return;
    finger = event.pointerId;
    canvas.setPointerCapture(finger);
    pointer.down(onStage(event), timeOf(event));
  });
  canvas.addEventListener("pointermove", (event) => {
    if (!isFollowed(event)) return;
    pointer.move(onStage(event), timeOf(event));
    canvas.style.cursor = pointer.overControl ? "pointer" : "";
  });
  canvas.addEventListener("pointerup", (event) => {
    if (isFollowed(event) && event.button === 0) pointer.up(onStage(event), timeOf(event));
  });
  canvas.addEventListener("pointercancel", (event) => isFollowed(event) && pointer.cancel());
  canvas.addEventListener("pointerleave", (event) => isFollowed(event) && pointer.leave());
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
  // The mouse events after a tap would take the focus from a text field that the tap has opened.
  canvas.addEventListener("mousedown", (event) => event.preventDefault());
  canvas.addEventListener("touchend", (event) => event.cancelable && event.preventDefault());
  canvas.addEventListener("contextmenu", (event) => event.preventDefault());
}

/** When the input happened, by the page's clock. Some web views use another clock for events. */
function timeOf({ timeStamp }: Event): number {
  const now = performance.now();
  return timeStamp <= now && timeStamp > now - MOST_LAG_MS ? timeStamp : now;
}
