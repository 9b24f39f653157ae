/*
 * Words a player's career story in English and Chinese, from the tab names to the sentences about
 * his beginnings, debut, totals, career highs and honors. Two small helpers build the texts that
 * share markup, and what they return is an ordinary pair, English first, like the ones written out
 * by hand. The pieces are made to be joined: a heading opens a section, a sentence follows, and
 * figures may run on after it. Spaces and colons at the edges of a text are therefore part of the
 * layout and should not be trimmed.
 */
import { type Translations, texts } from "../define";

/** The client closes the bold after a heading. */
function heading(english: string, chinese: string): Translations {
  // The English form adds the colon itself, so callers pass bare words: "Debut" becomes "Debut:",
  // and a colon in the argument would show twice. The color is ended here, while the bold is left
  // open.
  return [`[b][C2500F]${english}:[-]`, `[b][C2500F]${chinese}[-]`];
}

/** These follow a sentence and one another without a separator. */
function grade(english: string, chinese: string): Translations {
  // The no-break space keeps a figure and its unit on one line, so 12 and PTS can't be split by a
  // wrap. The outer spaces stand in for the separator; without them the figure would stick to the
  // text before it.
  return [` [b]{0}\u00a0${english}[/b] `, ` [b]{0}${chinese}[/b]`];
}

/**
 * Placeholder numbers belong to one sentence and don't carry over to the next.
 * Player_history_draft1 takes the season as {1}, the player as {2}, the club as {3} and the pick
 * as {4}, while Player_history_draft2 takes player, club and season as {0}, {1} and {2}. The two
 * languages may use them in a different order, but the numbers must mean the same in both.
 * Player_history_debut1 ends in a colon because figures follow; Player_history_debut2 is a full
 * sentence for a debut without any.
 */
export default texts({
  Player_history_switch_moments: ["Moments", "生涯时刻"],
  Player_history_switch_overview: ["Overview", "生涯概览"],
  player_details_switch_per: ["Shooting", "命中率"],
  player_details_switch_stats: ["Statistics", "场均数据"],
  player_history_seasons: ["Season by season", "历年表现"],
  player_history_timeline: ["Clubs and awards", "转会与荣誉"],
  player_history_story: ["His story", "球员故事"],
  player_history_season_details: ["Season details", "赛季详情"],
  player_history_by_day: ["Game by game", "每场表现"],
  player_history_days_gone: [
    "Single games are listed for the current season only.",
    "仅保留本赛季的单场数据。",
  ],
  player_details_statistics_detail_day: ["Day {0}", "第{0}天"],
  common_button_close: ["Close", "关闭"],
  common_blank: ["–", "–"],

  common_statistics_season: ["Season", "赛季"],
  common_statistics_career: ["Career", "生涯"],
  common_player_rebounding: ["REB", "篮板"],
  common_statistics_game_played: ["GP", "场次"],

  Player_history_moment_join: ["Rookie", "出道"],
  Player_history_moment_transfer: ["New club", "转会"],
  Player_history_moment_awards: ["Awards", "荣誉"],
  Player_history_moment_join_other: ["Joined {1} in season {0}", "第{0}赛季加入{1}"],

  Player_history_draft_title: heading("Beginnings", "生涯起点"),
  Player_history_draft1: [
    "{3} drafted {2} with the No. {4} pick in season {1}.",
    "在第{1}赛季的选秀中，{2}于第{4}顺位被{3}选中。",
  ],
  Player_history_draft2: [
    "{0} began his career with {1} in season {2}.",
    "{0}于第{2}赛季在{1}开启职业生涯。",
  ],
  Player_history_draft3: [
    "{0} came through the rookie camp of {2} in season {1}.",
    "{0}于第{1}赛季从{2}的训练营脱颖而出。",
  ],
  Player_history_draft4: [
    "{0} signed with {2} as a free agent in season {1}.",
    "{0}于第{1}赛季以自由球员身份加盟{2}。",
  ],
  Player_history_draft5: ["Nothing is known of how he began.", "他的出道经历已无从查考。"],
  Player_history_debut_title: heading("Debut", "生涯首秀"),
  Player_history_debut1: ["{2} made his debut in {0} vs {1}:", "{2}在{0}对阵{1}的比赛中首次登场："],
  Player_history_debut2: [
    "{2} made his debut in {0} vs {1}, and had a quiet night.",
    "{2}在{0}对阵{1}的比赛中首次登场，没有数据入账。",
  ],
  Player_history_debut3: ["He is still waiting for his first game.", "他仍在等待首次登场。"],
  Player_history_debut_score: grade("PTS", "分"),
  Player_history_debut_rebound: grade("REB", "篮板"),
  Player_history_debut_assist: grade("AST", "助攻"),
  Player_history_debut_steal: grade("STL", "抢断"),
  Player_history_debut_block: grade("BLK", "盖帽"),
  Player_history_stats_title: heading("Totals", "生涯数据"),
  Player_history_stats: ["{0} by the numbers: [b]{1}\u00a0GP[/b] ", "{0}共出场{1}次，累计"],
  Player_history_no_stats: [" None yet.", " 暂无数据"],
  Player_history_single_record_title: heading("Career highs", "单场纪录"),
  Player_history_record: ["{0}'s best nights:", "{0}的最佳表现："],
  Player_history_record_score: ["[b]Points[/b]", "[b]得分[/b]"],
  Player_history_record_rebound: ["[b]Rebounds[/b]", "[b]篮板[/b]"],
  Player_history_record_assist: ["[b]Assists[/b]", "[b]助攻[/b]"],
  Player_history_record_steal: ["[b]Steals[/b]", "[b]抢断[/b]"],
  Player_history_record_block: ["[b]Blocks[/b]", "[b]盖帽[/b]"],
  Player_history_glory_title: heading("Honors", "生涯荣誉"),
  Player_history_glory: ["{0} has won:", "{0}曾获得："],
  Player_history_no_glory: ["His trophy case is still empty.", "尚未获得任何荣誉。"],
  Player_history_outlook_title: heading("Outlook", "前景展望"),
  Player_history_hall_of_fame: [
    "Retired on {0}, and entered the hall of fame.",
    "于{0}退役，并入选名人堂。",
  ],
});
