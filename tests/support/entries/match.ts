/*
 * Describes the ways to the last match's report, the match itself and what opens over it.
 * Everything builds on the report, which a button at home opens.
 */
import { g_game } from "../../../src/game/globals";
import { Barrage } from "../../../src/proto/msgprotoclass_qz";
import { CBullet } from "../../../src/qz/data/match/CBullet";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, HOME, type ScreenEntries } from "../screenEntry";

function openComment(): void {
  const { role_id: TeamId, roleName: Name } = g_game.mgr_role_info;
  // The user's own club is the sender, so the comment needs nobody else to have written one.
  const comment = new Barrage({ Id: "1", Content: "What a game!", Sender: { TeamId, Name } });
  g_game.message.Send(EGameEvent.MatchBulletReportOpen, new CBullet(comment, 0));
}

const report = beyond(HOME, "gamescene_main1/btn_last_match_result", "challenge_tips_bg/btn_close");
/**
 * Serves UIMatch and UIMatchBG alike, as the same taps open both.
 */
const match = beyond(report, "challenge_tips4/btn_view", "game_match/btn_close");

export default {
  UIChallengeResult: report,
  UIMatch: match,
  UIMatchBG: match,
  UIMatchDataOpen: beyond(match, "game_match/btn_data", "match_data_bg/btn_down"),
  UIMatchBulletReport: beyond(match, openComment, "game_match_message/btn_close"),
} satisfies ScreenEntries;
