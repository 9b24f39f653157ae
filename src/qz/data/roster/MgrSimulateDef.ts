import { g_game } from "../../../game/globals";
import { EnumCommandId } from "../../../proto/msgCommandId";
import type { S2CGetChallengeInfoResp } from "../../../proto/msgprotoclass_qz";
import { EPlayerAttr, ERosterKeyPoint } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import type { CPlayerData } from "../players/CPlayerData";
import type { CRosterData } from "./CRosterData";
import { CTeamInfo } from "./CTeamInfo";
import { bestFirst, LINEUP_SLOTS } from "./lineup";

/** The rating by which each of the defenders' slots is filled. */
export const EPlayerDefPos = {
  OutFirst: EPlayerAttr.OutsideDefense,
  OutSecond: EPlayerAttr.OutsideDefense,
  InFirst: EPlayerAttr.InsideDefense,
  InSecond: EPlayerAttr.InsideDefense,
} as const;

/**
 * A matchup slot. It goes to the player whom the lineup names for the key point, or else to the
 * best by the rating.
 */
type Duty = readonly [ERosterKeyPoint, EPlayerAttr];

const DEFENDERS: Duty[] = [
  [ERosterKeyPoint.DefOutFirst, EPlayerDefPos.OutFirst],
  [ERosterKeyPoint.DefOutSecond, EPlayerDefPos.OutSecond],
  [ERosterKeyPoint.DefInFirst, EPlayerDefPos.InFirst],
  [ERosterKeyPoint.DefInSecond, EPlayerDefPos.InSecond],
];

const ATTACKERS: Duty[] = [
  [ERosterKeyPoint.AtkOutFirst, EPlayerAttr.OutsideScoring],
  [ERosterKeyPoint.AtkOutSecond, EPlayerAttr.OutsideScoring],
  [ERosterKeyPoint.AtkInFirst, EPlayerAttr.InsideScoring],
  [ERosterKeyPoint.AtkInSecond, EPlayerAttr.InsideScoring],
];

/** Previews who would guard whom in the next match: two pairs outside, two inside, and the rest. */
export class MgrSimulateDef {
  private readonly _team_info = new CTeamInfo();
  /** Whether to fetch the opponent again, which is done once per visit to the roster window. */
  private _refresh_flag = true;

  UpdateFromMessage({ ProtoTeamInfoArray }: S2CGetChallengeInfoResp): void {
    const team = ProtoTeamInfoArray.at(0);
    if (!team) return;
    this._team_info.UpdateFromMessage(team);
    if (!this._team_info.CheckSimDefence()) this._team_info.CreateFakeRoster();
    this._refresh_flag = false;
  }

  SendGetDefChallengeInfo(teamId: string): void {
    const isKept = () => !this._refresh_flag && teamId === this._team_info.Id;
    if (isKept()) {
      this.OpenSelectDefTips();
      return;
    }
    g_game.net.SendHttpEx(
      EnumCommandId.GetChallengeInfo,
      { Id: teamId, DefensiveChoice: 1 },
      (reply) => {
        this.UpdateFromMessage(reply);
        if (isKept()) this.OpenSelectDefTips();
      },
    );
  }

  OpenSelectDefTips(): void {
    g_game.message.Send(EGameEvent.TeamRosterTacticTip2Open, this._team_info);
  }

  /**
   * Fills the selection up with the best of the other players, and makes it the opponent's
   * starters. Does nothing if the opponent has fewer than five players.
   */
  SetDefTeamStarter(selection: Set<string>): void {
    const players = this._team_info.GetAllPlayerList();
    if (players.length < LINEUP_SLOTS) return;
    const byId = players.toSorted((a, b) => (a.playerId > b.playerId ? -1 : 1));
    for (const { playerId } of bestFirst(byId, EPlayerAttr.Overall)) {
      if (selection.size < LINEUP_SLOTS) selection.add(playerId);
    }
    this._team_info.Roster.arrStartPlayerId = [...selection].slice(0, LINEUP_SLOTS);
  }

  GetSelfDefPlayer(): CPlayerData[] {
    const roster = g_game.mgr_roster.GetEditRosterData();
    return assign(
      g_game.mgr_roster.GetPlayerDataArrByIds(roster.arrStartPlayerId),
      roster,
      DEFENDERS,
    );
  }

  GetOppAtkPlayer(): CPlayerData[] {
    const roster = this._team_info.Roster;
    return assign(this._team_info.GetArrPlayerByArrId(roster.arrStartPlayerId), roster, ATTACKERS);
  }

  SetRefreshMgr(): void {
    this._refresh_flag = true;
  }

  GetOpponentId(): string {
    return this._team_info.Id;
  }

  GetOpponent(): CTeamInfo {
    return this._team_info;
  }
}

/** Assigns the starters to the slots. If there are too few, the last slots are left out. */
function assign(starters: CPlayerData[], roster: CRosterData, duties: Duty[]): CPlayerData[] {
  const pool = new Set(starters);
  const chosen = duties.flatMap(([keyPoint, attribute]) => {
    const named = roster.GetRosterKeyPlayerIdByType(keyPoint);
    const ranked = bestFirst(pool, attribute);
    const player = ranked.find((it) => it.playerId === named) ?? ranked[0];
    return pool.delete(player) ? [player] : [];
  });
  return [...chosen, ...pool];
}
