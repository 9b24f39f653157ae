import type { MgrRoster } from "../data/roster/MgrRoster";
import type { ERosterType } from "../QGameEnum";

/** The lineup in the open roster window, which its tabs and dialogs share. */
export class UIRosterConfig {
  static roster?: MgrRoster;
  /** Whether the players tab has saved changes, of which the player is told when the edit ends. */
  static is_change = false;

  static get roster_type(): ERosterType | undefined {
    return UIRosterConfig.roster?.type;
  }

  static Clear(): void {
    UIRosterConfig.roster = undefined;
    UIRosterConfig.is_change = false;
  }
}
