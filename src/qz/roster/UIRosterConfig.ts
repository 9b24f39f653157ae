import type { MgrRoster } from "../data/roster/MgrRoster";
import type { ERosterType } from "../QGameEnum";

/** The one edit of a lineup that is under way, which the roster window's tabs and dialogs share. */
export class UIRosterConfig {
  static roster?: MgrRoster;
  static roster_type?: ERosterType;
  /** Whether the players tab has saved during this edit, which is then reported at its end. */
  static is_change = false;
  /** The match in the window's notice. */
  static match_id?: string;
  /** Tells one edit from the next, since the reply to a save may come after another has begun. */
  static edit = 0;

  static Begin(type: ERosterType, roster: MgrRoster): void {
    UIRosterConfig.Clear();
    UIRosterConfig.roster = roster;
    UIRosterConfig.roster_type = type;
  }

  /** Ends that edit, unless it is over already. */
  static End(edit: number): void {
    if (edit === UIRosterConfig.edit) UIRosterConfig.Clear();
  }

  static Clear(): void {
    UIRosterConfig.edit++;
    UIRosterConfig.roster = undefined;
    UIRosterConfig.roster_type = undefined;
    UIRosterConfig.is_change = false;
    UIRosterConfig.match_id = undefined;
  }
}
