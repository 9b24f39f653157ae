import { clock, LONGEST_STANDSTILL_MS } from "../clock";
import { recent } from "../display/recent";
import { DESIGN_HEIGHT, DESIGN_WIDTH, stage, type WindowSize } from "../display/stage";
import { resetDisplay } from "../resetDisplay";
import { Retrier } from "../services/Retrier";
import { forgetMeasurements, type MeasureText } from "../text/fonts";
import { setFont } from "./drawings";
import { InputField } from "./InputField";
import { listenToPointer } from "./listenToPointer";
import { StageRenderer } from "./StageRenderer";

/** Beyond this many device pixels across, more sharpness cannot be seen and only costs battery. */
const MAX_CANVAS_WIDTH = 1440;
/**
 * A window counts as a phone's up to this ratio of width to height. A phone's browser bars take
 * some of the height, so the ratio is larger than that of its screen.
 */
const WIDEST_PHONE = 0.6;
/** How often the clock ticks while the page is hidden and gets no animation frames. */
const HIDDEN_TICK_MS = 1000;
/** How long the browser needs after a standstill to deliver the answers that have come. */
const DELIVERY_MS = 200;

export interface Display {
  canvas: HTMLCanvasElement;
  renderer: StageRenderer;
}

/** Puts the stage on the page and starts the frame loop. */
export async function startDisplay(): Promise<Display> {
  const frame = document.createElement("div");
  const canvas = document.createElement("canvas");
  Object.assign(frame.style, { position: "absolute", top: "0" });
  Object.assign(canvas.style, {
    width: "100%",
    height: "100%",
    display: "block",
    touchAction: "none",
  });
  frame.append(canvas);
  document.body.append(frame);

  const editor = new InputField(frame);
  clock.reset(Date.now());
  resetDisplay({ measureText: canvasMeasurer(), editor, windowSize: fitFrame(frame) });
  const renderer = await StageRenderer.create(canvas);

  listenToPointer(canvas);
  listenToPage(frame, editor);
  runFrames(renderer);
  return { canvas, renderer };
}

/** A phone's window is filled; a wider one holds the stage in a centered portrait frame. */
function fitFrame(frame: HTMLElement): WindowSize {
  // A frame that is wider than a phone's new window would widen that window too.
  Object.assign(frame.style, { left: "0", width: "0", height: "0" });
  const { innerWidth, innerHeight: clientHeight, devicePixelRatio } = window;
  const isPhone = innerWidth <= clientHeight * WIDEST_PHONE;
  // An edge between two of the screen's pixels would make the browser stretch and soften the game.
  const snap = (length: number) => Math.round(length * devicePixelRatio) / devicePixelRatio;
  const clientWidth = isPhone ? innerWidth : snap((clientHeight * DESIGN_WIDTH) / DESIGN_HEIGHT);
  Object.assign(frame.style, {
    left: `${snap((innerWidth - clientWidth) / 2)}px`,
    width: `${clientWidth}px`,
    height: `${clientHeight}px`,
  });
  const ratio = Math.min(devicePixelRatio, MAX_CANVAS_WIDTH / clientWidth);
  const width = Math.max(1, Math.round(clientWidth * ratio));
  const height = Math.max(1, Math.round(clientHeight * ratio));
  return { width, height, clientWidth, clientHeight };
}

function listenToPage(frame: HTMLElement, editor: InputField): void {
  let fittedWidth = window.innerWidth;
  window.addEventListener("resize", () => {
    // A phone's keyboard shortens the window; the stage stays as it is and the page scrolls.
    const isShorter = window.innerWidth === fittedWidth && window.innerHeight <= frame.clientHeight;
    if (editor.coversScreen && editor.isOpen && isShorter) return;
    stage.setWindowSize(fitFrame(frame));
    fittedWidth = window.innerWidth;
  });
  window.addEventListener("online", Retrier.hurryAll);
  window.addEventListener("focus", () => stage.emit("focus"));
  window.addEventListener("blur", () => stage.emit("blur"));
  // Locking the phone may raise no other event.
  document.addEventListener("visibilitychange", () => document.hidden && stage.emit("blur"));
  window.addEventListener("keypress", ({ key }) => {
    if (!editor.isOpen && key.length === 1) stage.emit("keypress", { keyCode: key.charCodeAt(0) });
  });
}

function canvasMeasurer(): MeasureText {
  const context = document.createElement("canvas").getContext("2d");
  if (!context) throw new Error("This browser cannot draw text");
  return (font, text) => {
    setFont(context, font, text);
    return context.measureText(text).width;
  };
}

function runFrames(renderer: StageRenderer): void {
  const tick = () => {
    clock.tick(Date.now(), performance.now());
    if (clock.delta > LONGEST_STANDSTILL_MS) setTimeout(Retrier.hurryAll, DELIVERY_MS);
  };
  let fontCount = document.fonts.size;
  const onFrame = () => {
    requestAnimationFrame(onFrame);
    if (fontCount !== document.fonts.size) forgetMeasurements();
    fontCount = document.fonts.size;
    try {
      tick();
    } finally {
      if (clock.frame !== stage.undrawnFrame) {
        renderer.drawIfChanged();
        recent.drawn(performance.now());
      }
    }
  };
  requestAnimationFrame(onFrame);
  setInterval(() => document.hidden && tick(), HIDDEN_TICK_MS);
}
