import { g_game } from "../../../game/globals";
import { EGameEvent } from "../../QGameEvent";
import { CheckRosterIsUsable } from "./CheckRosterIsUsable";
import { MgrChallengeRoster } from "./MgrChallengeRoster";
import { MgrMatchRoster } from "./MgrMatchRoster";
import type { MgrRoster } from "./MgrRoster";

/** Keeps the lineups that exist beside the club's own. */
export class MgrPlayerRosters {
  private readonly _map_match_roster = new Map<string, MgrMatchRoster>();
  private _challenge_roster?: MgrChallengeRoster;

  GetOrCreateMatchRoster(matchId: string): MgrMatchRoster {
    const roster = this._map_match_roster.get(matchId) ?? new MgrMatchRoster(matchId);
    this._map_match_roster.set(matchId, roster);
    return roster;
  }

  /** The one challenge roster, turned to the stage if one is named, with its edits stored. */
  GetOrCreateChallengeRoster(stageId?: number): MgrChallengeRoster {
    this._challenge_roster ??= new MgrChallengeRoster(stageId);
    const roster = this._challenge_roster;
    if (stageId !== undefined && stageId !== roster.chapter_id) {
      roster.chapter_id = stageId;
      roster.OnChangeChapter();
    }
    roster.SaveRoster();
    return roster;
  }

  /** To be called whenever the club's players have changed. Nothing is sent to the server. */
  RefreshAllRosters(): void {
    for (const roster of this._map_match_roster.values()) bringInLine(roster);
    const challenge = this.GetOrCreateChallengeRoster();
    bringInLine(challenge);
    challenge.SaveRoster();
    g_game.message.Send(EGameEvent.TeamRosterRefresh);
  }
}

/** A lineup that has lost a player gives way to the club's own, whole. */
function bringInLine(roster: MgrRoster): void {
  const edited = roster.GetNewProtoRoster();
  const kept = CheckRosterIsUsable(edited) ? edited : undefined;
  roster.UpdateRosterData(g_game.mgr_roster.GetAssemblingRosterResp(kept), true);
}
