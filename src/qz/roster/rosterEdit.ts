// The beginning and the end of one edit in the roster window.
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import type { MgrRoster } from "../data/roster/MgrRoster";
import type { RosterArgs } from "../events/payloads/roster";
import { ERosterType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { UIRosterConfig } from "./UIRosterConfig";

const SAVED_KEYS: Partial<Record<ERosterType, string>> = {
  [ERosterType.MatchRoster]: "set_tactics_success1",
  [ERosterType.ChallengeRoster]: "set_tactics_success2",
};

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

/** Saves the lineup if it has changed, and then tells the player. */
export function endEdit(): void {
  const { roster, is_change } = UIRosterConfig;
  if (!roster) return;
  UIRosterConfig.Clear();
  const warn = benchWarning(roster);
  const onSaved = () => tell(SAVED_KEYS[roster.type] ?? "set_tactics_success", warn);
  const isUnchanged = roster.SaveRoster(onSaved, is_change);
  roster.EndEdit();
  if (isUnchanged && !is_change) warn();
}

/**
 * Saves the lineup for the next match, as this one's is locked now. `onSaved` doesn't run after a
 * refusal.
 */
export function saveAtDeadline(onSaved: () => void): void {
  const { roster } = UIRosterConfig;
  if (!roster) return;
  const warn = benchWarning(roster);
  roster.SaveRoster(() => {
    tell("pre_set_tactics_in_30_min", warn);
    onSaved();
  }, true);
}

function managerOf(...[type, id]: RosterArgs): MgrRoster {
  const { mgr_player_rosters: others, mgr_roster: own } = g_game;
  if (type === ERosterType.MatchRoster) return others.GetOrCreateMatchRoster(String(id));
  if (type !== ERosterType.ChallengeRoster) return own;
  return others.GetOrCreateChallengeRoster(id === undefined ? id : Number(id));
}

function benchWarning(roster: MgrRoster): () => void {
  const isOverrun = roster.CheckBenchPlayerTime();
  return () => {
    if (isOverrun) Application.MessageBoxOk("", TR("player_manager_48min"));
  };
}

function tell(key: string, onClosed: () => void): void {
  const closesOnBackground = true;
  Application.MessageBoxOk("", TR(key), undefined, onClosed, closesOnBackground);
}
