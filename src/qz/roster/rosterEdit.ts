// One edit in the roster window: its beginning, its saves and its end.
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { SECONDS_PER_MINUTE } from "../common/durations";
import type { MgrRoster } from "../data/roster/MgrRoster";
import type { RosterArgs } from "../events/payloads/roster";
import { EDefensiveInstensity, ERosterType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { UIRosterConfig } from "./UIRosterConfig";

const SAVED_KEYS: Partial<Record<ERosterType, string>> = {
  [ERosterType.MatchRoster]: "set_tactics_success1",
  [ERosterType.ChallengeRoster]: "set_tactics_success2",
};

/** Long enough for a save to arrive over a slow connection. */
const LAST_SAVES_SECONDS = 10;
/** Whether `saveSoFar` has put off a save. */
let isSaveDue = false;

/** Loads the lineup, and then opens the window. */
export function beginEdit(...args: RosterArgs): void {
  const roster = managerOf(...args);
  const show = () => g_game.message.Send(EGameEvent.TeamRosterOpen, ...args);
  if (roster.type === ERosterType.SelfRoster) roster.SendBeginEdit(show);
  else roster.SendSynGetRoster(show);
}

/**
 * Makes the given lineup the one that the window edits. Also call this when the window is
 * uncovered, as another lineup may have been edited meanwhile.
 */
export function showEdit(...args: RosterArgs): void {
  UIRosterConfig.roster = managerOf(...args);
  UIRosterConfig.roster.Repair();
}

/** Saves what the window shows, if it has changed. Even a covered window is saved. */
export function saveSoFar(): void {
  // The answer awaited may take somebody from the lineup, as when the user releases him.
  isSaveDue = g_game.waitting_mask.openTags.length > 0;
  if (isSaveDue) return;
  // A covered window still names players who have left.
  UIRosterConfig.roster?.Repair();
  UIRosterConfig.roster?.SaveRoster(() => {
    UIRosterConfig.is_change = true;
  });
}

/**
 * Call every second. Makes up for a save that was put off, and saves the lineup in the last seconds in
 * which it still counts.
 */
export function saveInTime(): void {
  if (isSaveDue) saveSoFar();
  const match = UIRosterConfig.roster?.match;
  if (!match) return;
  const remaining = match.start_time - lockLead() - g_game.GetServerTime();
  if (remaining > 0 && remaining <= LAST_SAVES_SECONDS) saveSoFar();
}

/** Saves the lineup if it has changed, and then tells the user. */
export function endEdit(): void {
  const { roster, is_change } = UIRosterConfig;
  if (!roster) return;
  const warn = warningAbout(roster);
  UIRosterConfig.Clear();
  const type = roster.holds_own ? ERosterType.MatchRoster : roster.type;
  const onSaved = () => {
    const isUsual = roster.type === ERosterType.MatchRoster && !roster.holds_own;
    tell(isUsual ? "roster_usual_again" : (SAVED_KEYS[type] ?? savedKey()), warn);
  };
  const isUnchanged = roster.SaveRoster(onSaved, is_change);
  roster.EndEdit();
  if (isUnchanged && !is_change) warn();
}

/**
 * Saves the lineup for the next match, as this one's is locked now. A match's own lineup counts for no
 * other, so it isn't saved again. `onSaved` doesn't run after a refusal.
 */
export function saveAtDeadline(onSaved: () => void): void {
  const { roster } = UIRosterConfig;
  if (!roster) return;
  const warn = warningAbout(roster);
  const proceed = () => {
    tell("pre_set_tactics_in_30_min", warn);
    onSaved();
  };
  if (roster.holds_own) proceed();
  else roster.SaveRoster(proceed, true);
}

function managerOf(...[type, id]: RosterArgs): MgrRoster {
  const { mgr_player_rosters: others, mgr_roster: own } = g_game;
  if (type === ERosterType.MatchRoster) return others.GetOrCreateMatchRoster(String(id));
  if (type !== ERosterType.ChallengeRoster) return own;
  return others.GetOrCreateChallengeRoster(id === undefined ? id : Number(id));
}

/** The notice for the usual lineup. If a match is locked or running, the save comes too late for it. */
function savedKey(): string {
  const { mgr_schedule } = g_game;
  const isInTime = mgr_schedule.GetNextMatch() === mgr_schedule.GetTimeLimitNextMatch();
  return isInTime ? "set_tactics_success" : "pre_set_tactics_in_30_min";
}

/** Returns a function that warns of what the lineup, as edited now, brings about. */
function warningAbout(roster: MgrRoster): () => void {
  const texts: string[] = [];
  if (roster.CheckBenchPlayerTime()) texts.push(TR("player_manager_48min"));
  if (isNewlyAllOut(roster)) {
    const cost = g_game.zdb.defensive_intensity_level.GetData(EDefensiveInstensity.Clutch)?.Morale;
    texts.push(TR("roster_all_out", cost ?? 0));
  }
  return () => {
    if (texts.length > 0) Application.MessageBoxOk("", texts.join("\n\n"));
  };
}

/** Whether this edit makes the usual lineup defend all out, which then costs morale in every game. */
function isNewlyAllOut(roster: MgrRoster): boolean {
  if (roster.type !== ERosterType.SelfRoster || roster.holds_own) return false;
  const { moraleLevel } = roster.GetEditRosterData();
  return moraleLevel === EDefensiveInstensity.Clutch && moraleLevel !== UIRosterConfig.intensity;
}

/** How many seconds before a match its lineup locks. */
function lockLead(): number {
  return g_game.zdb.league.GetRowData(0)?.EditEndTime ?? 0;
}

/** Shows a notice, which may name the minutes between the lock and tip-off. */
function tell(key: string, onClosed: () => void): void {
  const closesOnBackground = true;
  const text = TR(key, lockLead() / SECONDS_PER_MINUTE);
  Application.MessageBoxOk("", text, undefined, onClosed, closesOnBackground);
}
