import { createStandin, type Standin } from "../../standin";
import { playerLots } from "../../standin/market/stock";
import { AUCTIONS, OPEN_MARKET } from "../../tests/support/marketWindow";
import { HELD, OPEN_ROSTER, starter } from "../../tests/support/roster";
import { BenchPage } from "./lib/BenchPage";
import { type Figure, median, quantile, repeat } from "./lib/benchmark";

const LISTINGS = 200;
const LIST = `${AUCTIONS}/lst_player`;
/** A brisk fling: a new row comes in on every second or third frame. */
const SCROLL_PIXELS = 50;
/** The card goes twice round a circle that crosses the other cards. */
const CARRY = { frames: 240, turns: 2, pixels: 10 };

/** The script's time for one frame under a moving finger: input, clock and drawing. */
export default async function gestures(): Promise<Figure[]> {
  return [
    ...figures("Dragging a lineup card", await BenchPage.use(carryCard)),
    ...figures(
      `Scrolling ${LISTINGS} listings`,
      await BenchPage.use(scrollListings, { standin: withFullMarket() }),
    ),
  ];
}

function figures(title: string, frames: number[]): Figure[] {
  return [
    { name: `${title}: median frame`, value: median(frames), unit: "ms", target: 4 },
    { name: `${title}: 19 frames of 20`, value: quantile(frames, 0.95), unit: "ms", target: 4 },
  ];
}

async function carryCard(page: BenchPage): Promise<number[]> {
  await page.call("startGame");
  await page.call("tap", OPEN_ROSTER);
  await page.call("holdDown", starter(2), HELD.holdMs);
  await page.call("stopFrames");
  const frames = await repeat(CARRY.frames, (frame) => {
    const angle = (2 * Math.PI * CARRY.turns * frame) / CARRY.frames;
    return page.scriptMs("dragBy", CARRY.pixels * Math.cos(angle), CARRY.pixels * Math.sin(angle));
  });
  if (!(await page.call("isShown", "spt_carried"))) throw new Error("No card is being carried");
  return frames;
}

async function scrollListings(page: BenchPage): Promise<number[]> {
  await page.call("startGame");
  await page.call("tap", OPEN_MARKET);
  const { length, pixelsLeft } = await page.call("listState", LIST);
  if (length < LISTINGS) throw new Error(`The market lists only ${length} players`);
  await page.call("holdDown", `${LIST}/#3`, 0);
  await page.call("stopFrames");
  const frames = await repeat(Math.floor(pixelsLeft / SCROLL_PIXELS), () =>
    page.scriptMs("dragBy", 0, -SCROLL_PIXELS),
  );
  const end = await page.call("listState", LIST);
  if (end.pixelsLeft > 2 * SCROLL_PIXELS) throw new Error("The list did not follow the finger");
  return frames;
}

/** Takes lots off their shelves, which the stand-in then refills, until there are enough. */
function withFullMarket(): Standin {
  const standin = createStandin({});
  const at = standin.at();
  for (let ago = 1; ; ago++) {
    const lots = playerLots({ ...at, now: at.now - ago });
    if (lots.length >= LISTINGS) return standin;
    for (const lot of lots) lot.shelf = undefined;
  }
}
