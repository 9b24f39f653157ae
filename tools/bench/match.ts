/*
 * Plays one match in a page and measures its opening, its draw calls, its ticks and its seeks. The
 * first three steps run while the page's own frame loop is alive. Once that loop is stopped for
 * good, the clock moves only by hand, so each tick, drawing and seek is timed on its own.
 */
import { BenchPage } from "./lib/BenchPage";
import { type Figure, median, repeat } from "./lib/benchmark";

const OPENINGS = 5;
const SEEKS = 12;
const TICKS = 300;
const WATCH_MS = 3000;

/** A full match on the match screen. Every opening downloads and reads the record anew. */
export default function match(): Promise<Figure[]> {
  return BenchPage.use(async (page) => {
    await page.call("startGame");
    const openings = await repeat(OPENINGS, async (index) => {
      // The first pass starts from the home screen, so there is nothing to close yet.
      if (index > 0) await page.call("closeScreen", "UIMatch");
      await page.call("forgetRecords");
      await page.call("approachScreen", "UIMatch");
      return page.scriptMs("openScreen", "UIMatch");
    });
    const frames = await page.call("matchFrames");

    await page.call("setMatchSpeed", 4);
    // Has to come before `stopFrames`, since it counts over frames that the page itself requests.
    const drawCalls = await page.call("mostDrawCalls", WATCH_MS);
    await page.call("stopFrames");
    const ticks = await repeat(TICKS, async () => ({
      playing: await page.scriptMs("tickMatch"),
      drawing: await page.scriptMs("drawFrame"),
    }));
    // Indexes 0 to 11 become sections 1 to 12.
    const seeks = await repeat(SEEKS, (index) => page.scriptMs("seekAndDraw", index + 1));

    const tick = median(ticks.map(({ playing }) => playing));
    // Adds each tick to its own drawing before taking the median, as two separate medians could
    // come from different ticks.
    const drawnTick = median(ticks.map(({ playing, drawing }) => playing + drawing));
    return [
      { name: "Match: length", value: frames, unit: "frames" },
      { name: "Match: first opening, with its scenes", value: openings[0], unit: "ms" },
      { name: "Match: opening, drawn", value: median(openings), unit: "ms", target: 300 },
      { name: "Match: longest seek, drawn", value: median(seeks), unit: "ms", target: 50 },
      { name: "Match: tick at x4", value: tick, unit: "ms", target: 2 },
      { name: "Match: tick at x4, drawn", value: drawnTick, unit: "ms" },
      { name: "Match: draw calls", value: drawCalls, unit: "calls", target: 40 },
    ];
  });
}
