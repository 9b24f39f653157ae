import type { Point, Sprite } from "../../engine";
import { g_game } from "../../game/globals";
import { EParameter, ZParameterIndex } from "../../parameter_def";
import { DNumberOfSecondsPerDay } from "../common/durations";
import { EGameEvent } from "../QGameEvent";

export interface TalkPage {
  /** Rich text, translated already. */
  label: string;
  btn_label?: string;
  btn_visible?: boolean;
  /** Whether the screen is dimmed and blocked. With a button it always is. */
  mask_visible?: boolean;
  /** Where the box is put at once. */
  pos?: Point;
  /** Where the box then glides. */
  pos_to?: Point;
  /** The control that the page explains, if it isn't lit. The box avoids covering it. */
  subject?: ByVar;
  /** A control to light when this page opens, for the user to tap. */
  lit?: ByVar;
}

export interface HandPath {
  from: Sprite;
  to: Sprite;
}

export interface RatingRequest {
  tips: string;
  url: string;
}

/** Addresses a control by its screen's name and a path such as "scene/child/child". */
export type ByName = readonly [screen: string, path: string];
/** Addresses a control by its screen's name, "scene/member" and a path below that member. */
export type ByVar = readonly [screen: string, member: string, item?: string];

const HOME_SCREEN = "UIMain";
const RATING_DELAY_SETTING = "delay_app_rate_time";
const LEAGUE_LEVEL_SETTING = "league_level";

/**
 * `g_game.guide`: actions and checks for the guides. It finds controls and has the overlays point
 * at them. A control that cannot be found is skipped.
 */
export class GuideTools {
  OpenTalk(pages: readonly TalkPage[]): void {
    g_game.message.Send(EGameEvent.GuideTalkOpen, pages);
  }

  ShowMask(...targets: ByName[]): void {
    lightNextFrame(() => targets.map(findByName));
  }

  ShowMaskByVar(...targets: ByVar[]): void {
    lightNextFrame(() => targets.map(findByVar));
  }

  ShowMaskInCurUI(...paths: string[]): void {
    lightNextFrame(() => paths.map((path) => findByName([frontScreen(), path])));
  }

  ShowMaskByVarInCurUI(...targets: (readonly [member: string, item?: string])[]): void {
    lightNextFrame(() => targets.map((target) => findByVar([frontScreen(), ...target])));
  }

  HideMask(): void {
    g_game.message.Send(EGameEvent.GuideMaskEnd);
  }

  /**
   * Shows or hides controls a frame later. The targets are `ByVar` addresses if `byVar` is set,
   * otherwise `ByName`.
   */
  ActiveObj(visible: boolean, byVar: boolean, ...targets: ByVar[]): void {
    nextFrame(() => {
      for (const target of targets) {
        const control = byVar ? findByVar(target) : findByName([target[0], target[1]]);
        if (control) control.visible = visible;
      }
    });
  }

  /** Shows a drag. The destination is on the same screen as the start, unless it names another. */
  ShowHand(
    start: ByVar,
    [screen = start[0], ...end]: readonly [screen: string | undefined, string, string?],
  ): void {
    const from = findByVar(start);
    const to = findByVar([screen, ...end]);
    if (from && to) g_game.message.Send(EGameEvent.GuideHandOpen, { from, to });
  }

  HideHand(): void {
    g_game.message.Send(EGameEvent.GuideHandEnd);
  }

  AppRate(tips: string, url: string): void {
    g_game.message.Send(EGameEvent.GuideAppRateOpen, { tips, url });
  }

  /** Whether the club is young enough to be guided. */
  CheckNewVersion(): boolean {
    return g_game.mgr_role_info.create_time > g_game.GetParamVal(ZParameterIndex.TLP_544);
  }

  /** By how many seconds the club's age exceeds `seconds`; negative if the club is younger. */
  CheckPlayTime(seconds: number): number {
    return g_game.GetServerTime() - g_game.mgr_role_info.create_time - seconds;
  }

  GetRateTimeLimit(): number {
    return g_game.GetParamVal(EParameter.RatePromptDays) * DNumberOfSecondsPerDay;
  }

  GetDelayAppRateTime(): string {
    return g_game.mgr_guide.GetSetting(RATING_DELAY_SETTING) || "0";
  }

  DelayAppRateTime(): void {
    const delay = g_game.GetParamVal(ZParameterIndex.TLP_DELAY_RATE_TIME);
    const overdue = this.CheckPlayTime(this.GetRateTimeLimit());
    g_game.mgr_guide.SetSetting(RATING_DELAY_SETTING, String(overdue + delay));
  }

  /** Whether the club has moved up a league since the last call. The first call returns true. */
  CheckLeagueLevelup(): boolean {
    const { leagueLevel } = g_game.mgr_role_info;
    const known = Number(g_game.mgr_guide.GetSetting(LEAGUE_LEVEL_SETTING) || "0");
    g_game.mgr_guide.SetSetting(LEAGUE_LEVEL_SETTING, String(leagueLevel));
    return known < leagueLevel;
  }
}

function findByName([screen, path]: ByName): Sprite | undefined {
  return g_game.ui.FindItem(g_game.ui.FindUI(screen), path);
}

export function findByVar([screen, member, item = ""]: ByVar): Sprite | undefined {
  return g_game.ui.FindItemEx(g_game.ui.FindUI(screen), member, item);
}

function frontScreen(): string {
  return g_game.ui_array.TopUI()?.name ?? HOME_SCREEN;
}

/** Runs `work` a frame later, as a screen that has just opened still has to build its controls. */
function nextFrame(work: () => void): void {
  g_game.timer.FrameOnce(1, work, work);
}

/**
 * Lights the controls a frame later. Does nothing if the guide's step has ended by then, as nothing
 * would close the mask.
 */
function lightNextFrame(find: () => (Sprite | undefined)[]): void {
  const guide = g_game.mgr_guide.guideExecute;
  const step = guide?.stepIndex;
  nextFrame(() => {
    if (g_game.mgr_guide.guideExecute !== guide || guide?.stepIndex !== step) return;
    const controls = find().filter((control) => control !== undefined);
    if (controls.length > 0) g_game.message.Send(EGameEvent.GuideMaskOpen, controls);
  });
}
