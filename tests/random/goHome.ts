import { TextInput } from "../../src/engine";
import { minutes, seconds, type TestGame } from "../harness";
import { lookUp, SIGN_IN_BUTTONS } from "../harness/controls";
import { IDENTITY_FORM, identityNumber } from "../harness/identities";
import { frontBox, isShown, pathOf, shownNodes, shownScenes } from "../harness/shown";
import { listeningControls, type Target, targetOn } from "./targets";

/** A request that is never answered is given up after three times 30 seconds. */
const PATIENCE_MS = minutes(2);
const GLANCE_MS = seconds(0.5);
const MOST_TAPS = 40;
/** What a player who wants out looks for, in this order. */
const EXITS = [/close|cancel/, /back|down$/, /^btn_ok$|^spt_bg$|^box_tip$/];
const HOME_CONTROL = "gamescene_main1/btn_setting";
const ACCOUNT_FORM = "login_zv";
const NO_ACCOUNT = { elb_account: "", elb_password: "" };
const AN_ADULT = { elb_name1: "李明", elb_name2: identityNumber(1990) };
const HOME_SCENE = /^gamescene_/;

export interface Walker {
  game: TestGame;
  tap(target: Target): Promise<void>;
  /** Lets time pass, and follows the client if it has the page reloaded. */
  pause(ms: number): Promise<void>;
}

/** Leaves whatever is open by its own controls. Fails if that does not lead to the home screen. */
export async function goHome({ game, tap, pause }: Walker): Promise<void> {
  let taps = 0;
  let signIns = 0;
  let waited = 0;
  await pause(GLANCE_MS);
  for (let ms = 0; blankPictures().length > 0; ms += GLANCE_MS) {
    if (ms > PATIENCE_MS) throw new Error(`Pictures stay blank: ${blankPictures().join(", ")}`);
    await pause(GLANCE_MS);
  }
  while (!isHome(game)) {
    const exit = findExit();
    if (exit) {
      if (++taps > MOST_TAPS) throw new Error(`No tap leads home\n${game.describe()}`);
      if (exit.path.startsWith(IDENTITY_FORM)) fill(game, IDENTITY_FORM, AN_ADULT);
      // After a mistyped account, the empty form signs in with a new one.
      if (exit.path.startsWith(ACCOUNT_FORM) && ++signIns > 1) fill(game, ACCOUNT_FORM, NO_ACCOUNT);
      await tap(exit);
      waited = 0;
    } else if (waited > PATIENCE_MS) {
      const trouble = game.masks().length > 0 ? "A mask stays" : "There is no way out";
      throw new Error(`${trouble}\n${game.describe()}`);
    }
    await pause(GLANCE_MS);
    waited += GLANCE_MS;
  }
  const leftovers = [
    ...shownScenes().filter((name) => !HOME_SCENE.test(name)),
    ...shownNodes().flatMap((node) => (node.blur > 0 ? `the blur of ${pathOf(node)}` : [])),
  ];
  if (leftovers.length > 0) throw new Error(`Left on the home screen: ${leftovers.join(", ")}`);
}

export function isHome(game: TestGame): boolean {
  if (game.state !== "Main" || game.masks().length > 0 || frontBox()) return false;
  return game.openScreens().join() === "UIMain" && targetAt(HOME_CONTROL) !== undefined;
}

/** Undefined when the path names nothing that a finger can reach now. */
export function targetAt(path: string): Target | undefined {
  const node = lookUp(path);
  return node && isShown(node) ? targetOn(node) : undefined;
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
  return undefined;
}
