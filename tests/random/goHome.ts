import { TextInput } from "../../src/engine";
import { g_game, minutes, seconds, type TestGame } from "../harness";
import { SIGN_IN_BUTTONS } from "../harness/controls";
import { IDENTITY_FORM, identityNumber } from "../harness/identities";
import { frontBox, pathOf, shownNodes, shownScenes } from "../harness/shown";
import { guideStep, obeyGuide } from "./obeyGuide";
import { listeningControls, type Target, targetAt, targetOn } from "./targets";
import type { Walker } from "./Walker";

/** Longer than it takes until every request has been answered or given up. */
const PATIENCE_MS = minutes(2);
const GLANCE_MS = seconds(0.5);
/** A guide is given this long to show something before its screen is left. */
const GUIDE_PAUSE_MS = seconds(5);
const TEXTS_TOLD = 10;
const MOST_TAPS = 40;
/** What a user who wants out looks for, in this order. */
const EXITS = [/close/, /cancel/, /back|down$/, /^btn_ok$|^spt_bg$/];
const HOME_CONTROL = "gamescene_main1/btn_setting";
const ACCOUNT_FORM = "login_zv";
const NO_ACCOUNT = { elb_account: "", elb_password: "" };
const AN_ADULT = { elb_name1: "李明", elb_name2: identityNumber(1990) };
const HOME_SCENE = /^gamescene_/;

/** Any tap closes it, so it has no control of its own. */
const FLOATING_TEXT = "challenge_tips4_tips/box_tip";

/**
 * Closes all that is open, by its own controls or as a guide shows. Fails if that doesn't lead to
 * the home screen.
 */
export async function goHome(walker: Walker): Promise<void> {
  const { game, pause } = walker;
  await pause(GLANCE_MS);
  for (let ms = 0; blankPictures().length > 0; ms += GLANCE_MS) {
    if (ms > PATIENCE_MS) throw new Error(`Pictures stay blank: ${blankPictures().join(", ")}`);
    await pause(GLANCE_MS);
  }
  await walk(walker, () => isHome(game));
  const leftovers = [
    ...shownScenes().filter((name) => !HOME_SCENE.test(name)),
    ...shownNodes().flatMap((node) => (node.blur > 0 ? `the blur of ${pathOf(node)}` : [])),
  ];
  if (leftovers.length > 0) throw new Error(`Left on the home screen: ${leftovers.join(", ")}`);
}

/** Takes the ways that lead towards the home screen until it is there. */
export async function walk(walker: Walker, isThere: () => boolean): Promise<void> {
  const { game, tap, pause } = walker;
  const stepsSeen = new Set<string | undefined>();
  let taps = 0;
  let signIns = 0;
  let waited = 0;
  let sinceNewStep = 0;
  const fail = (trouble: string) => {
    const front = game.texts().slice(-TEXTS_TOLD).join(" | ");
    const guide = guideStep(walker) ?? "none";
    throw new Error(`${trouble}\n${game.describe()}\nGuide: ${guide}\nTexts: ${front}`);
  };
  const takeExit = async () => {
    const exit = findExit();
    if (!exit) return false;
    if (exit.path.startsWith(IDENTITY_FORM)) fill(game, IDENTITY_FORM, AN_ADULT);
    // After a mistyped account, the empty form signs in with a new one.
    if (exit.path.startsWith(ACCOUNT_FORM) && ++signIns > 1) fill(game, ACCOUNT_FORM, NO_ACCOUNT);
    await tap(exit.point, exit.path);
    return true;
  };

  while (!isThere()) {
    const step = guideStep(walker);
    if (!stepsSeen.has(step)) taps = sinceNewStep = 0;
    stepsSeen.add(step);
    const mayLeave = !step || sinceNewStep > GUIDE_PAUSE_MS;
    if ((await obeyGuide(walker)) || (mayLeave && (await takeExit()))) {
      if (++taps > MOST_TAPS) fail("No tap leads home");
      waited = 0;
    } else if (waited > PATIENCE_MS) {
      fail(game.masks().length > 0 ? "A mask stays" : "There is no way out");
    }
    await pause(GLANCE_MS);
    waited += GLANCE_MS;
    sinceNewStep += GLANCE_MS;
  }
}

export function isHome(game: TestGame): boolean {
  if (game.state !== "Main" || game.masks().length > 0 || frontBox()) return false;
  // A guide whose screens the user has left keeps its overlays open but hidden until he returns.
  const isUnseenGuide = (name: string) =>
    name.startsWith("UIGuide") && !g_game.ui.FindUI(name)?.scenes[0].visible;
  const screens = game.openScreens().filter((name) => !isUnseenGuide(name));
  return screens.join() === "UIMain" && targetAt(HOME_CONTROL) !== undefined;
}

function blankPictures(): string[] {
  return shownNodes().flatMap((node) => (node.skin && !node.texture ? node.skin : []));
}

function fill(game: TestGame, form: string, texts: Record<string, string>): void {
  for (const [field, text] of Object.entries(texts)) {
    game.control(`${form}/${field}`, TextInput).enterText(text);
  }
}

function findExit(): Target | undefined {
  const wayIn = SIGN_IN_BUTTONS.map(targetAt).find(Boolean);
  if (wayIn) return wayIn;
  const controls = listeningControls().reverse();
  for (const exit of EXITS) {
    for (const control of controls) {
      const target = exit.test(control.name) && targetOn(control);
      if (target) return target;
    }
  }
  return targetAt(FLOATING_TEXT);
}
