import { g_game } from "../../../game/globals";
import { EGameEvent } from "../../QGameEvent";
import { isPlayerUsable } from "../players/CPlayerData";
import { MgrChallengeRoster } from "./MgrChallengeRoster";
import { MgrMatchRoster } from "./MgrMatchRoster";

/** Keeps the lineups that exist beside the club's own. */
export class MgrPlayerRosters {
  private readonly _map_match_roster = new Map<string, MgrMatchRoster>();
  private _challenge_roster?: MgrChallengeRoster;

  GetOrCreateMatchRoster(matchId: string): MgrMatchRoster {
    const roster = this._map_match_roster.get(matchId) ?? new MgrMatchRoster(matchId);
    this._map_match_roster.set(matchId, roster);
    return roster;
  }

  /** The one challenge roster, turned to the stage if one is named, fit to play and stored. */
  GetOrCreateChallengeRoster(stageId?: number): MgrChallengeRoster {
    this._challenge_roster ??= new MgrChallengeRoster(stageId);
    const roster = this._challenge_roster;
    if (stageId !== undefined) roster.OnChangeChapter(stageId);
    roster.Repair(isPlayerUsable);
    roster.SaveRoster();
    return roster;
  }

  /** To be called whenever the club's players have changed. A lineup is repaired when it is next used. */
  RefreshAllRosters(): void {
    g_game.message.Send(EGameEvent.TeamRosterRefresh);
  }
}
