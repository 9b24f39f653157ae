import type { Point } from "../display/geometry";
import { stage } from "../display/stage";
import { pointer } from "../input/pointer";

/** Stage pixels per line, for wheels that count in lines. */
const WHEEL_LINE = 40;
/** If an event seems older than this, in milliseconds, its time stamp is not used. */
const MOST_LAG_MS = 2000;

/** Feeds the mouse, the wheel and all fingers to the engine's pointer. */
export function listenToPointer(canvas: HTMLCanvasElement): void {
  const onStage = (event: MouseEvent): Point => {
    const { left, top, width, height } = canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - left) / width) * stage.width,
      y: ((event.clientY - top) / height) * stage.height,
    };
  };
  const press = (event: PointerEvent) => {
    canvas.setPointerCapture(event.pointerId);
    const isMouse = event.pointerType === "mouse";
    pointer.down(onStage(event), timeOf(event), event.pointerId, isMouse);
  };

  canvas.addEventListener("pointerdown", (event) => {
    if (event.button === 0) press(event);
  });
  canvas.addEventListener("pointermove", (event) => {
    // WebKit sends the first press after a text field's context menu as a move.
    const isPress = event.button === 0 && event.buttons === 1 && !pointer.isDown;
    if (isPress) press(event);
    else pointer.move(onStage(event), timeOf(event), event.pointerId);
    canvas.style.cursor = pointer.overControl ? "pointer" : "";
  });
  canvas.addEventListener("pointerup", (event) => {
    if (event.button === 0) pointer.up(onStage(event), timeOf(event), event.pointerId);
  });
  canvas.addEventListener("pointercancel", (event) => pointer.cancel(event.pointerId));
  canvas.addEventListener("pointerleave", (event) => pointer.leave(event.pointerId));
  canvas.addEventListener(
    "wheel",
    (event) => {
      // A trackpad's pinch, with which the browser enlarges the page.
      if (event.ctrlKey) return;
      event.preventDefault();
      const { deltaX, deltaY, deltaMode } = event;
      const inPixels = deltaMode === WheelEvent.DOM_DELTA_PIXEL;
      const unit = inPixels ? stage.height / canvas.clientHeight : WHEEL_LINE;
      const isSideways = Math.abs(deltaX) > Math.abs(deltaY);
      const delta = isSideways ? deltaX : deltaY;
      pointer.wheel(onStage(event), delta * unit, isSideways ? "x" : "y");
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
