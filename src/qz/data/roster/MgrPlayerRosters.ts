import { g_game } from "../../../game/globals";
import { EGameEvent } from "../../QGameEvent";
import { isPlayerUsable } from "../players/CPlayerData";
import { MgrChallengeRoster } from "./MgrChallengeRoster";
import { MgrMatchRoster } from "./MgrMatchRoster";

/** Keeps the club's lineups for single matches, and the one for chapter challenges. */
export class MgrPlayerRosters {
  private readonly _map_match_roster = new Map<string, MgrMatchRoster>();
  private _challenge_roster?: MgrChallengeRoster;

  GetOrCreateMatchRoster(matchId: string): MgrMatchRoster {
    const roster = this._map_match_roster.get(matchId) ?? new MgrMatchRoster(matchId);
    this._map_match_roster.set(matchId, roster);
    return roster;
  }

  /** Repairs, saves and returns the challenge roster. Switches to the given stage first, if any. */
  GetOrCreateChallengeRoster(stageId?: number): MgrChallengeRoster {
    this._challenge_roster ??= new MgrChallengeRoster(stageId);
    const roster = this._challenge_roster;
    if (stageId !== undefined) roster.OnChangeChapter(stageId);
    roster.Repair(isPlayerUsable);
    roster.SaveRoster();
    return roster;
  }

  /**
   * Call whenever the club's players have changed. An open roster window repairs and redraws its
   * lineup; the others are repaired at their next use.
   */
  RefreshAllRosters(): void {
    g_game.message.Send(EGameEvent.TeamRosterRefresh);
  }
}
