/*
 * Holds the wording for setting a lineup, from moving players and splitting minutes to matchups,
 * foul trouble and morale. Three kinds of lineup run through it: the usual one, one for a single
 * game, and one for challenges. The messages after saving have to say which was changed, since the
 * others stay as they were. A game that returns to the usual lineup also picks up later edits to
 * it. Lock times and morale costs are placeholders, so those rules can change without new wording,
 * while the 48 minutes of a game are written out.
 */
import { texts } from "../define";

/**
 * Placeholders are numbered for the caller, not by reading order: {0} is the intensity at home,
 * away and on neutral ground, although the home line shows {1} first. roster_morale_hint and
 * roster_morale_low take the same two figures, so one can replace the other. Where the text has a
 * percent sign, pass a bare number; Defensive_intensity_effect has none, so its values must bring
 * their own. Minutes are split by position: 30 for the starter leave 18 for the bench. A
 * substitute with 28 at one position and 22 at another reaches 50, which is what
 * player_manager_48min warns about.
 */
export default texts({
  // The window
  Tactics_roster_tabtitle: ["Lineup", "阵容"],
  Tactics_choosetactics: ["Tactics", "战术"],
  Tatic_strategy_tab: ["Strategy", "策略"],
  main_setting_tips: [
    "This lineup is used in all upcoming games that have none of their own. Members can give a later game its own lineup in the schedule. Lineups lock {0} minutes before tip-off. Challenges have their own: tap Lineup on a challenge to set it.",
    "此阵容用于未单独设置阵容的比赛，\n会员可在【我的赛程】预设单场阵容。\n阵容会在开赛前{0}分钟锁定。\n挑战赛另有阵容，\n在挑战页面点【调整阵容】设置。",
  ],
  roster_own_lineup_tips: [
    "This lineup is for this game only, and locks {0} minutes before tip-off. It changes nothing for your other games.",
    "此阵容仅用于本场比赛，会在开赛前{0}分钟锁定，不影响其他比赛。",
  ],
  player_manager_homecourt: ["Home {1} · Intensity: {0}", "主场优势 {1} · 防守强度：{0}"],
  player_manager_awaycourt: ["Away · Intensity: {0}", "客场 · 防守强度：{0}"],
  player_manager_neutralcourt: ["No home edge · Intensity: {0}", "无主场优势 · 防守强度：{0}"],
  roster_challenge: ["Challenge", "挑战赛"],
  set_tactics_success: [
    "Your lineup and tactics are saved. Challenges have a lineup of their own: tap Lineup on a challenge to set it.",
    "阵容与战术已保存。\n挑战赛另有阵容，请在挑战页面调整。",
  ],
  set_tactics_success1: ["The lineup for this game is saved.", "本场比赛的阵容已保存。"],
  roster_usual_again: [
    "This game uses your usual lineup again, with any changes you make to it.",
    "本场比赛重新使用你平时的阵容，之后对它的调整也会生效。",
  ],
  set_tactics_success2: ["Your challenge lineup is saved.", "挑战赛阵容已保存。"],
  pre_set_tactics_in_30_min: [
    "Lineups lock {0} minutes before tip-off. Changes saved later count for the games after that.",
    "每场比赛的阵容会在开赛前{0}分钟锁定，锁定后保存的调整只对之后的比赛生效。",
  ],
  player_manager_48min: [
    "One of your bench players is set for more than 48 minutes. He can't play them all.",
    "有替补球员的上场时间超过了48分钟，他无法打满这些时间。",
  ],
  roster_all_out: [
    "Your usual lineup now defends all out. That costs {0}% morale a game, and stays on until you change it under Strategy.",
    "你平时的阵容现在会全力防守，每场比赛消耗{0}%士气，直到你在【策略】中更改。",
  ],

  // Quick set
  tactics_pre_set_button: ["Reuse", "套用"],
  roster_quick_set_title: ["Reuse a lineup", "套用阵容"],
  roster_quick_set_hint: ["Play as you did in a recent game.", "套用近期某场比赛的阵容与战术。"],
  pre_set_tactics_no_game_history: [
    "No lineup to reuse yet: none of your scheduled games is over.",
    "赛程中还没有已结束的比赛，暂无阵容可套用。",
  ],
  pre_set_tactics_confirmation: [
    "Use the lineup and tactics from the game against {1} ({0})?",
    "要使用 {0} 对阵 {1} 时的阵容与战术吗？",
  ],

  // The lineup
  player_manager_starting_players: ["Starters", "首发"],
  player_manager_sub_players: ["Bench", "替补"],
  Tactics_stamina_title: ["Minutes", "上场时间"],
  player_manager_no_player: ["Reserves", "后备球员"],
  player_manager_dnp: ["Inactive", "未进名单"],
  player_manager_details_title: ["Starters", "首发总评"],
  roster_drag_hint: [
    "Hold a card\nto move it.\nTap a dial to\nset minutes.",
    "长按拖动球员\n\n点饼图调时间",
  ],
  roster_training_time: ["Training time", "训练时间"],
  roster_minutes_hint: [
    "Split the 48 minutes between starter and bench.\nTap the court when you are done.",
    "在首发与替补之间分配每个位置的48分钟。\n完成后点击球场返回。",
  ],
  roster_default_minutes: ["Set minutes by stamina", "按体能分配时间"],
  roster_injured: ["Injured", "伤病"],
  roster_listed: ["For sale", "出售中"],
  roster_out_of_position: ["Out of position", "位置不符"],
  player_manager_move_tips1: [
    "A starter can only swap places with another player.",
    "首发位置不能空缺，只能与其他球员互换。",
  ],
  player_manager_move_tips4: [
    "An injured player can't join the roster.",
    "受伤球员不能进入比赛名单。",
  ],
  player_manager_move_tips8: [
    "The roster is full. Take a player out of it first.",
    "比赛名单已满，请先移出一名球员。",
  ],
  Lineup_tips: [
    "Should this bench player cover this position as well?",
    "要让这名替补兼顾该位置吗？",
  ],
  roster_arrange_opponent: ["Set your opponent's lineup", "请安排挑战对手的阵容"],

  // Tactics
  pickroll_set: ["Pick and roll", "挡拆战术"],
  Tactics_Postup_option: ["Post-up players", "背身单打球员"],
  Tactics_Isolation_option: ["Isolation players", "持球单打球员"],
  Tactics_defend_matchup: ["Matchups", "防守对位"],
  Tactics_default: ["Default", "默认"],
  Tactics_advanced: ["Advanced", "高级"],
  Tactics_default_tips: [
    "Everybody guards the opponent at his own position.",
    "每名球员盯防对方同位置的球员。",
  ],
  Tactics_advanced_tips: [
    "Name the opponents to watch and, beside each, the player who guards him.",
    "指定需要重点盯防的对手，并在右侧选择负责防守他的球员。",
  ],
  Tactics_advanced_locked_tips: [
    "Advanced matchups open when your club reaches a higher league.",
    "球队升入更高等级的联赛后，可使用高级对位。",
  ],
  defence_focus_1: ["Opponents to watch", "重点盯防对象"],
  defence_focus_2: ["Opponents to watch", "重点盯防对象"],
  defend_player_1: ["Guarded by", "防守球员"],
  defend_player_2: ["Guarded by", "防守球员"],
  player_traning_VideoBottonBtnChange: ["Change", "更换"],
  training_cycle_selectplayer: ["Choose a player", "选择球员"],
  Lineup_button: ["Schedule", "对手赛程"],

  // The matchup
  roster_preview_matchup: ["Preview", "对位预览"],
  roster_expected_five: ["Select the five you expect to start.", "勾选你预计会首发的五名球员。"],
  roster_last_pair: ["The rest", "其余"],
  Tactics_set_opponent_lineup: ["Their starting five", "设置对手首发"],
  Tactics_advanced_matchupsim_tips: [
    "With “Advanced”, your best defenders guard their best scorers.",
    "选择【高级】时，我方最强防守者对位对方最强得分手。",
  ],
  Tactics_outside: ["Outside", "外线"],
  Tactics_inside: ["Inside", "内线"],
  pve_contrast_enemyteam: ["Opponent", "对手"],

  // Strategy
  Tactics_foul_title: ["Foul trouble", "犯规麻烦"],
  Tactics_foul_default: ["Bench him", "换下球员"],
  Tactics_foul_ignore: ["Leave him in", "继续留在场上"],
  Tactics_garbagetime_title: ["Garbage time", "垃圾时间"],
  Tactics_garbagetime_default: ["Empty the bench", "派上后备球员"],
  Tactics_garbagetime_ignore: ["Keep the usual rotation", "保持正常轮换"],
  Defensive_intensity_effect: ["Defense {0}\nMorale used {1}", "防守效果 {0}\n士气消耗 {1}"],
  Strategy_morale_title: ["Morale: ", "防守士气："],
  roster_morale_hint: [
    "High morale helps your defense. A game all out costs {0}%, a relaxed one restores {1}%. This lineup keeps your choice.",
    "士气越高，防守越强。全力防守每场消耗{0}%，放松每场恢复{1}%。此阵容会保留所选强度。",
  ],
  roster_morale_low: [
    "Low morale weakens your defense. A game all out costs {0}%, a relaxed one restores {1}%. This lineup keeps your choice.",
    "士气偏低，防守变弱。全力防守每场消耗{0}%，放松每场恢复{1}%。此阵容会保留所选强度。",
  ],
});
