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

/** Loads the lineup, and then has the window shown. */
export function beginEdit(...args: RosterArgs): void {
  const [type = ERosterType.SelfRoster, id] = args;
  const roster = managerOf(type, id);
  UIRosterConfig.Begin(type, roster);
  const show = () => g_game.message.Send(EGameEvent.TeamRosterOpen, ...args);
  const next =
    type === ERosterType.SelfRoster ? g_game.mgr_schedule.GetTimeLimitNextMatch() : undefined;
  // A member may have set the next match's lineup in advance, and that is the one which will play.
  if (next?.CouldSetRoster(true).res) roster.SendCopyRosterFromMatch(next.match_id, show, true);
  else roster.SendSynGetRoster(show);
}

/** Saves what has changed, and says so once the server has agreed. */
export function endEdit(): void {
  const { roster, roster_type, is_change, edit } = UIRosterConfig;
  if (!roster || !roster_type) return;
  const warn = benchWarning(roster);
  const isUnchanged = roster.SaveRoster(() => {
    UIRosterConfig.End(edit);
    tell(SAVED_KEYS[roster_type] ?? "set_tactics_success", warn);
  }, is_change);
  if (!isUnchanged || is_change) return;
  UIRosterConfig.End(edit);
  warn();
}

/** Saves because the lineup is about to be locked. After a refusal `onSaved` does not run. */
export function endEditAtDeadline(onSaved: () => void): void {
  const { roster, edit } = UIRosterConfig;
  if (!roster) return;
  const warn = benchWarning(roster);
  UIRosterConfig.is_change = false;
  roster.SaveRoster(() => {
    UIRosterConfig.End(edit);
    tell("pre_set_tactics_in_30_min", warn);
    onSaved();
  }, true);
}

function managerOf(type: ERosterType, id: string | number | undefined): MgrRoster {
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
