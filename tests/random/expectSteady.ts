import { g_game, seconds, type TestGame, TR } from "../harness";
import { FRAME_MS } from "../headless";
import { compare, type Difference, inWords, type Picture, takePicture } from "../support/picture";

/**
 * How far the clock is set back: past the second that has just begun, to the one by which the
 * window was last drawn.
 */
const SECONDS_BACK = 2;

/**
 * Expects news, which may come at any moment, to cost the user neither his place nor what he has
 * chosen or typed. `rest` lets time pass in which refused requests are repeated.
 */
export async function expectSteady(
  game: TestGame,
  rest: (ms: number) => Promise<void> = (ms) => game.wait(ms),
): Promise<void> {
  if (game.state !== "Main" || game.masks().length > 0) return;
  const look = async () => {
    await game.wait(2 * FRAME_MS);
    return takePicture();
  };
  const scenes = g_game.ui_stack.TopUI()?.scenes.map(({ name }) => `${name}/`) ?? [];
  // Only what stays the same meanwhile is compared. The rest changes by itself, or had to wait for
  // requests that were refused up to three times.
  const first = await look();
  await rest(seconds(18));
  const before = await look();
  // The game redraws the window only once all stale data has been reloaded.
  const isStale = Reflect.get(g_game.mgr_schedule.moments, "_needs_redraw");
  g_game.ui_stack.Renew();
  // The comparison says nothing if data is only being fetched now, if ended auctions leave their
  // list, or if an open filter has choices that the list follows from its next redraw on.
  const hasOldLots = [...before.values()].includes(TR("transfer_deadline_end"));
  const isFiltering = [...before.keys()].some((path) => path.includes("/box_filter/"));
  if (isStale || hasOldLots || isFiltering || game.backend.pending.size > 0) return;
  const changes = compare(before, await look()).filter(
    ({ path, after }) =>
      scenes.some((scene) => path.startsWith(scene)) &&
      first.get(path) === before.get(path) &&
      // Training, auctions and clocks go on meanwhile, and a redraw notes that the user has seen
      // what a red dot points to.
      !/^\d+%$/.test(after) &&
      !/bid|pgb_time|lb_time$|spt_corner$/.test(path),
  );
  if (changes.length === 0) return;
  const lost = stillMissing(changes, await lookBack(look));
  if (lost.length > 0) throw new Error(`News has changed\n${inWords(lost).join("\n")}`);
}

/**
 * Takes a picture with the clock set back, so that a countdown that has just ended still runs. The
 * window is renewed twice here, and once before: after an even number of times, a fault that
 * switches something back and forth would not show.
 */
async function lookBack(look: () => Promise<Picture>): Promise<Picture> {
  const now = g_game.GetServerTime();
  g_game.SetServerTime(now - SECONDS_BACK);
  g_game.ui_stack.Renew();
  g_game.ui_stack.Renew();
  const earlier = await look();
  g_game.SetServerTime(now);
  return earlier;
}

function stillMissing(changes: readonly Difference[], earlier: Picture): Difference[] {
  return changes.filter(({ path, before }) => (earlier.get(path) ?? "") !== before);
}
