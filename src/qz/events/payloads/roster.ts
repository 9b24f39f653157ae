import type { CTeamInfo } from "../../data/roster/CTeamInfo";
import type { EPosType } from "../../data/roster/tacticSlots";
import type { CMatch } from "../../data/season/CMatch";
import type { ERosterType } from "../../QGameEnum";
import type { EGameEvent } from "../EGameEvent";

/**
 * Which lineup to edit, and on which tab. By default, opens the first tab with the lineup that
 * `MgrRoster.SendBeginEdit` loads: the club's usual one, or the next match's if that can be preset.
 */
export type RosterArgs = [type?: ERosterType, matchOrChallengeId?: string | number, tab?: number];

export type TacticSlotArgs = [type: EPosType, index: number, opponentId: string];

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.TeamRosterMainOpen]: RosterArgs;
    [EGameEvent.TeamRosterOpen]: RosterArgs;
    [EGameEvent.TeamRosterTabChange]: [tab: number];
    [EGameEvent.TeamRosterChangeTime]: [isEditing: boolean];
    [EGameEvent.TeamRosterQuickSetChangeState]: [isShown: boolean, matches?: CMatch[]];
    [EGameEvent.TeamRosterTacticSelectOpen]: TacticSlotArgs;
    [EGameEvent.TeamRosterTacticTip2Open]: [opponent: CTeamInfo];
    [EGameEvent.TeamRosterPickRollOpen]: [opponentId: string, setId: number];
    [EGameEvent.TeamRosterPickRollSave]: [setId: number];
    [EGameEvent.RoleRosterTabChange]: [tab: number];
    [EGameEvent.TeamRoleRosterTacticSelectOpen]: TacticSlotArgs;
  }
}
