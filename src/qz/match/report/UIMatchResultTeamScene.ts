/*
 * Adapts the finished match's table to a running one: it fills again at each refresh message,
 * colors the jerseys of those who started the match rather than those now playing, and marks
 * injured players by text color.
 */
import { g_game } from "../../../game/globals";
import type { BoxScorePlayer, VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import { EColor } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { type PlayerLine, UIChallengeResultTeamScene } from "./UIChallengeResultTeamScene";

/** A team's live box score. Its "starters" are the five players on the court right now. */
export class UIMatchResultTeamScene extends UIChallengeResultTeamScene {
  private _tip_off_starters = new Set<string>();

  override OnInitialize(): void {
    super.OnInitialize();
    this.On(EGameEvent.RefreshMatchData, this._Fill);
  }

  override OnOpen(result: VideoMatchResult): void {
    const { HomeScore, AwayScore } = g_game.mgr_match_replay.GetMatchHead();
    // One set holds both teams' ids, so it serves either table. It must be ready before the
    // parent's OnOpen fills the lists.
    this._tip_off_starters = new Set([...HomeScore.StartPlayer, ...AwayScore.StartPlayer]);
    super.OnOpen(result);
  }

  protected override _StartedMatch({ player }: PlayerLine): boolean {
    return this._tip_off_starters.has(player.RoleID);
  }

  protected override _TextColor(player: BoxScorePlayer): string {
    const isInjured = g_game.mgr_match_replay.CheckPlayerIsInjury(player.RoleID);
    return isInjured ? EColor.VideoInjuryPlayerLabelColor : super._TextColor(player);
  }
}
