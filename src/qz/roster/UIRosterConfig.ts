import type { MgrRoster } from "../data/roster/MgrRoster";
import type { CMatch } from "../data/season/CMatch";
import type { ERosterType } from "../QGameEnum";

/** The lineup in the open roster window, which its tabs and dialogs share. */
export class UIRosterConfig {
  static roster?: MgrRoster;
  /** The match that the lineup is for, as it was when the window opened. */
  static match?: CMatch;
  /** The defensive intensity that was saved when the window opened. */
  static intensity?: number;
  /** Whether changes have already been saved, of which the user is told when the edit ends. */
  static is_change = false;

  static get roster_type(): ERosterType | undefined {
    return UIRosterConfig.roster?.type;
  }

  static Clear(): void {
    UIRosterConfig.roster = UIRosterConfig.match = undefined;
    UIRosterConfig.is_change = false;
  }
}
