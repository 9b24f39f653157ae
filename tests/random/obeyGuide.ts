import { type Point, TextInput } from "../../src/engine";
import { GUIDED_HOLD_MS } from "../../src/qz/roster/lineup/lineupGuide";
import { g_game, type TestGame } from "../harness";
import { find, isShownAt, pointIn } from "../harness/controls";
import { frontBox } from "../harness/shown";
import { nextTap, presentStep } from "../support/pupil";
import { bench } from "../support/roster";
import { targetAt } from "./targets";
import type { Walker } from "./Walker";

const NAMING = "guidance_rename";
/** The store may offer another club at any moment, in front of what the guide waits for. */
const STORE_QUESTION = "messagebox_swithuser/btn_cancel";
const GUIDE_BACKDROPS = ["guide_eff_ui/spt_bg", "guide_talk/spt_bg"];
/** The one step that asks for more than a tap. */
const DRAG_STEP = "TeamRoster 1";

/** Does the one thing that the guide asks for now. False when it asks for nothing. */
export async function obeyGuide(walker: Walker): Promise<boolean> {
  const step = guideStep(walker);
  const point = (step || isShownAt("guide_talk")) && walker.game.state === "Main" && nextTap();
  if (!point || targetAt(STORE_QUESTION)) return false;
  if (step === DRAG_STEP && !frontBox()) await dragToBench(walker, point);
  else {
    if (targetAt(`${NAMING}/btn_ok`)) await fillInName(walker);
    await walker.tap(point, `what the guide shows at ${step}`);
  }
  return true;
}

/** Undefined also while there is no game to ask. */
export function guideStep({ game }: Pick<Walker, "game">): string | undefined {
  return game.state === "Main" ? presentStep() : undefined;
}

/** Whether a guide darkens the screen and lights nothing that takes a tap. */
export function isShutIn(game: TestGame): boolean {
  if (game.state !== "Main" || game.masks().length > 0) return false;
  return GUIDE_BACKDROPS.some(targetAt) && nextTap() === undefined;
}

function dragToBench(walker: Walker, from: Point): Promise<void> {
  const to = pointIn(find(bench(1)), 0.5, 0.5);
  return walker.drag(from, to, GUIDED_HOLD_MS * 1.2, "the reserve that the guide shows");
}

async function fillInName({ game, tap }: Walker): Promise<void> {
  // A mistyped account founds a second club, which cannot have the name of the first.
  const freeName = `Club${g_game.mgr_role_info.role_id.slice(-4)}`;
  game.control(`${NAMING}/elb_name`, TextInput).enterText(freeName);
  game.control(`${NAMING}/elb_code`, TextInput).enterText("");
  const agreement = game.control(`${NAMING}/btn_ok`).gray && targetAt(`${NAMING}/btn_agree`);
  if (agreement) await tap(agreement.point, agreement.path);
}
