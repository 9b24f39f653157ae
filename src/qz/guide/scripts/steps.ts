// The vocabulary in which the guides are written.
import { EGameBaseEvent } from "../../../game/GameBaseEvent";
import { g_game } from "../../../game/globals";
import type { GameEventId } from "../../../game/manager/EventManager";
import type { GuideCheck, GuideStep } from "../../data/guide/GuideRecord";
import type { ByVar, TalkPage } from "../GuideTools";

type Beginning = Pick<GuideStep, "msgBegin" | "beginCheck">;
type Ending = Pick<GuideStep, "msgEnd" | "endCheck" | "isOnce">;

export function step(begin: Beginning, execute: GuideStep["execute"], end: Ending): GuideStep {
  return { ...begin, execute, ...end };
}

export function on(events: GameEventId | GameEventId[], beginCheck?: GuideCheck): Beginning {
  return { msgBegin: [events].flat(), beginCheck };
}

export function until(event: GameEventId): Ending {
  return { msgEnd: [event] };
}

/**
 * Ends a step that can't be repeated, because afterwards the lit control is gone or has to be paid
 * for again.
 */
export function untilOnce(event: GameEventId): Ending {
  return { ...until(event), isOnce: true };
}

export function onScene(name: string): Beginning {
  return on(EGameBaseEvent.GuideUIOpened, carries(name));
}

export function untilScene(name: string): Ending {
  return { ...until(EGameBaseEvent.GuideUIOpened), endCheck: carries(name) };
}

/** Passes when the event's first argument is this scene name, tab or mission. */
export function carries(wanted: unknown): GuideCheck {
  return (_event, _step, _guide, first) => first === wanted;
}

export function allOf(...checks: GuideCheck[]): GuideCheck {
  return (...args) => checks.every((check) => check(...args));
}

export const isNewClub: GuideCheck = () => g_game.guide.CheckNewVersion();

/** Shows labels on the home screen that are hidden from a new user at first. */
export function reveal(...labels: ByVar[]): void {
  g_game.guide.ActiveObj(true, true, ...labels);
}

/**
 * Finishes the guide instead of beginning the step, if `isNeedless` returns true. The labels in
 * `names`, which the step would have revealed, are shown all the same.
 */
export function skipWhen(isNeedless: () => boolean, names: readonly ByVar[] = []): GuideCheck {
  return (_event, _step, guide) => {
    if (!isNeedless()) return true;
    reveal(...names);
    g_game.mgr_guide.FinishGuide(guide.id);
    return false;
  };
}

/** A page that stays until its button is pressed. `y` is where the box should stand. */
export function page(label: string, y: number, subject?: ByVar): TalkPage {
  return { ...hint(label, y, subject), btn_visible: true };
}

/** A page without a button, which stays while the user taps what is lit. */
export function hint(label: string, y: number, subject?: ByVar): TalkPage {
  return { label, pos_to: { x: 0, y }, subject };
}

export function talk(...pages: TalkPage[]): void {
  g_game.guide.OpenTalk(pages);
}

export function light(...target: ByVar): void {
  g_game.guide.ShowMaskByVar(target);
}

/** A member of the home screen's lower half. */
export function home(member: string, item?: string): ByVar {
  return ["UIMain", `gamescene_main2/${member}`, item];
}
