import { g_game, seconds, type TestGame, TR } from "../harness";
import { FRAME_MS } from "../headless";
import { compare, type Difference, inWords, type Picture, takePicture } from "../support/picture";

/** Of the clock that a window was last drawn by, and of the second that has begun since. */
const SECONDS_BACK = 2;

/**
 * News may come at any moment, and then costs the player neither his place nor what he has chosen or
 * typed. `rest` lets time pass in which refused requests are made up for.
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
  // What changes by itself tells nothing, nor does what three refusals have kept waiting.
  const first = await look();
  await rest(seconds(18));
  const before = await look();
  g_game.ui_stack.Renew();
  // What has to be fetched may not have come before, and auctions that are over leave their list.
  const hasOldLots = [...before.values()].includes(TR("transfer_deadline_end"));
  if (hasOldLots || game.backend.pending.size > 0) return;
  const changes = compare(before, await look()).filter(
    ({ path, after }) =>
      scenes.some((scene) => path.startsWith(scene)) &&
      first.get(path) === before.get(path) &&
      // Training, auctions and clocks go on meanwhile.
      !/^\d+%$/.test(after) &&
      !/bid|pgb_time|lb_time$/.test(path),
  );
  if (changes.length === 0) return;
  const lost = stillMissing(changes, await lookBack(look));
  if (lost.length > 0) throw new Error(`News has changed\n${inWords(lost).join("\n")}`);
}

/**
 * What the window shows by an earlier time, at which a countdown that has just ended still runs. News
 * comes twice, so that nothing it turns to and fro is back where it was.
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
