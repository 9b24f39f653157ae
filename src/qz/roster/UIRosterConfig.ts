import type { MgrRoster } from "../data/roster/MgrRoster";
import type { ERosterType } from "../QGameEnum";

/** The lineup in the open roster window, which its tabs and dialogs share. */
export class UIRosterConfig {
  static roster?: MgrRoster;

  static get roster_type(): ERosterType | undefined {
    return UIRosterConfig.roster?.type;
  }
}
