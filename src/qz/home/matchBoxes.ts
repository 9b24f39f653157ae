/*
 * Draws the match boxes of the home screen's upper half from match data. showNextMatch and
 * showNoMatch take turns: each shows its own box and hides the other's. showLastMatch switches its
 * box independently, but showNoMatch reads that box's visibility, so showLastMatch has to run
 * first. Redrawing also replaces the tap handlers, which keeps them on the match or team now in
 * view.
 */
import type { Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import type { CMatch } from "../data/season/CMatch";
import type { CMatchTeam } from "../data/season/CMatchTeam";
import { courtMark } from "../tools/courtMark";
import { RefreshLogo } from "../tools/logos";
import { resultPlate } from "../tools/resultPlate";
import { resultScore } from "../tools/resultScore";
import { hasRanks, roundText } from "./matchTexts";

export type UpperBar = Layout<"scene/gamescene_main1">;

/**
 * Shows the reason in place of the next match. If there is no last match either, centres the reason
 * in the space of both.
 */
export function showNoMatch(ui: UpperBar, reason: string): void {
  const { box_next_match, box_last_match, box_no_match } = ui;
  const lowest = box_last_match.visible ? box_next_match : box_last_match;
  const end = lowest.y + lowest.height;
  // Centres the reason between the top of the next match and the bottom of the lowest box counted.
  // Say the next match has y 100 and height 200, the last match y 320 and height 150, and the
  // reason height 50. With a last match the end is 300 and y is 175; without one the end is 470
  // and y is 260.
  box_no_match.y = (box_next_match.y + end - box_no_match.height) / 2;
  box_next_match.visible = false;
  box_no_match.visible = true;
  ui.rlb_no_match.text = reason;
}

export function showNextMatch(ui: UpperBar, match: CMatch, isLive: boolean): void {
  const { tools } = g_game;
  ui.box_next_match.visible = true;
  ui.box_no_match.visible = false;
  ui.spt_next_match_vs.skin = g_game.is_cn_strict ? "ui/main/bg_vs_cn.png" : "ui/main/bg_vs.png";
  ui.rlb_next_match_title.text = tools.GetMatchTypeTitle(match.type);
  ui.img_next_match_title.skin = tools.GetMatchTypeTitleBg(match.type);
  // The away side goes on the left and the home side on the right. A side is skipped if the match
  // has no team for it.
  if (match.away_team) showSide(ui, "l", match.away_team, hasRanks(match));
  if (match.home_team) showSide(ui, "r", match.home_team, hasRanks(match));

  ui.rlb_next_match_desc1.text = `[b]${tools.getStrTime(match.start_time)}`;
  ui.rlb_next_match_desc2.text = roundText(match);
  ui.rlb_next_match_live.text = `[b]${TR("main_setting_tips2")}`;
  // The start time and round give way to the live button once the match is on, so the two are
  // never visible together.
  ui.rlb_next_match_desc1.visible = !isLive;
  ui.rlb_next_match_desc2.visible = !isLive;
  ui.btn_next_match_live.visible = isLive;
  UIScene.EasySetNormalClick(ui.btn_next_match_live, ui, () =>
    g_game.mgr_start_battle.PlayMatch(match.match_id, true),
  );
}

export function showLastMatch(ui: UpperBar, match: CMatch | undefined): void {
  // The side that isn't the club's own; undefined if there is no match or if that side has no
  // team, and either case hides the whole box.
  const opponent = match?.home_is_self ? match.away_team : match?.home_team;
  ui.box_last_match.visible = opponent !== undefined;
  if (!match || !opponent) return;

  ui.rlb_last_match_text.text = TR("main_lastgame_title");
  ui.rlb_last_match_title.text = g_game.tools.GetMatchTypeTitle(match.type);
  ui.img_last_match_title.skin = g_game.tools.GetMatchTypeTitleBg(match.type);
  ui.lb_last_match_vs.text = courtMark(match.home_is_self ? "home" : "away");
  ui.rlb_last_match_opponent_name.text = literal(opponent.name);
  leadToClub(ui.btn_last_match_team, opponent);

  const result = resultPlate(match.is_self_win);
  const { away_score, home_score, home_is_self } = match;
  ui.rlb_last_match_score.text = resultScore(away_score, home_score, home_is_self);
  ui.img_last_match_result.skin = result.skin;
  ui.rlb_last_match_result.color = result.color;
  ui.rlb_last_match_result.text = `[b]${result.text}`;
  UIScene.EasySetNormalClick(ui.btn_last_match_result, ui, () =>
    g_game.mgr_get_box_score.OpenMatchBoxScore(match.match_id, match.is_watch),
  );
}

/**
 * The side is the suffix of the control names, so each control used here must exist in the scene
 * with both endings, _l and _r.
 */
function showSide(ui: UpperBar, side: "l" | "r", team: CMatchTeam, isRanked: boolean): void {
  const logo = ui[`spt_next_match_head_${side}`];
  RefreshLogo(team.logo, logo);
  ui[`rlb_next_match_name_${side}`].text = literal(team.name);
  // A rank of 0 or less is not shown, even in a match type that has ranks.
  ui[`spt_next_match_rank_${side}`].visible = isRanked && team.rank > 0;
  ui[`lb_next_match_rank_${side}`].text = String(team.rank);
  leadToClub(logo, team);
  leadToClub(ui[`img_next_match_name_${side}`], team);
}

function leadToClub(control: Sprite, team: CMatchTeam): void {
  UIScene.EasySetNormalClick(control, team, () =>
    g_game.mgr_team_info.OpenTeamDetails(team.team_id, team.is_self),
  );
}
