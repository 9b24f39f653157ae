// A user who does only what the guide shows him. Nothing here needs Node.
import { hitTest, liesIn, type Point, type Sprite, stage } from "../../src/engine";
import { g_game } from "../../src/game/globals";
import { EGuideIndex } from "../../src/qz/data/guide/EGuideIndex";
import { findShown, isShownAt, lookUp, pointIn } from "../harness/controls";
import { frontBox } from "../harness/shown";

/**
 * Controls that ask for a tap by themselves, over whatever the guide shows; the frontmost first.
 */
const PROMINENT = [
  "guide_talk/btn_next",
  "guidance_rename/btn_ok",
  "market_getplayer/spt_bg",
  "challenge_tips2/btn_ok",
];

/** Names on the home screen that a new user sees only once the introduction has reached them. */
export const REVEALED_NAMES = [
  "rlb_market_name",
  "lb_training",
  "lst_training/item0/rlb_name",
  "lb_challenge_name",
  "btn_roster/rlb_name",
].map((name) => `gamescene_main2/${name}`);

export function litControls(): Sprite[] {
  const holders = lookUp("guide_eff_ui")?.children.filter(({ name }) =>
    name.startsWith("ui_parent_box"),
  );
  return (holders ?? []).flatMap((holder) => (holder.visible ? holder.children : []));
}

/** The middle of the one thing to tap; undefined while he has to wait. */
export function nextTap(): Point | undefined {
  const box = frontBox();
  const prominent = box ? [`${box.name}/btn_ok`] : PROMINENT.filter(isShownAt);
  const [control] = [...prominent.map(findShown), ...litControls()].filter(isWithinReach);
  if (!control || g_game.waitting_mask.openTags.length > 0) return undefined;
  return pointIn(control, 0.5, 0.5);
}

function isWithinReach(control: Sprite): boolean {
  const middle = pointIn(control, 0.5, 0.5);
  const isHit = liesIn(stage, middle) && control.contains(hitTest(middle));
  return control.name === "spt_bg" || isHit;
}

/** Such as "WelcomeTraining 3"; undefined while no guide runs. */
export function presentStep(): string | undefined {
  const guide = g_game.mgr_guide.guideExecute;
  return guide && `${EGuideIndex[guide.GetID()]} ${guide.stepIndex}`;
}

export function isIntroduced(): boolean {
  return g_game.mgr_guide.IsFinished(EGuideIndex.WelcomeLeague);
}
