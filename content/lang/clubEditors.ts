/*
 * Supplies the wording for editing a club: renaming the club or its arena, changing country, and
 * designing the logo and the jerseys. The texts are fixed pairs of English and Chinese, and prices
 * enter through {0}. The club's and the arena's names have parallel sets of messages for a free
 * change and for names that are forbidden, too short, too long or unchanged, so a new naming rule
 * needs its text in both sets.
 */
import { texts } from "../define";

/**
 * Prices are not passed in the same way throughout. Change_nation_content has no unit of its own,
 * so its value must bring one: "50 diamonds" gives "This change costs 50 diamonds."
 * change_team_logo_tip2 holds the diamond icon, and ArenaName_Change_jinbibuzu the word diamonds,
 * so these take the bare 50. Several labels match in English but not in Chinese, where
 * change_team_logo_mark_color and Custom_jersey_home_color also say that a colour is meant. Keep
 * such keys apart.
 */
export default texts({
  rename_title: ["Choose a name", "设置名称"],
  rename_input_word: ["Enter a new name, without spaces.", "请输入新名称，不能包含空格。"],
  Name_Change_mianfei: ["Renaming your club is free this time.", "本次修改球队名称免费。"],
  Name_Change_feifazifu: ["No spaces or forbidden words, please.", "名称不能包含空格或敏感词。"],
  Name_Change_mingziweikong: ["That name is too short.", "名称太短。"],
  Name_Change_guochang: ["That name is too long.", "名称太长。"],
  Name_Change_same: ["Your club already has that name.", "与当前球队名称相同。"],
  ArenaName_Change_mianfei: ["Renaming your arena is free this time.", "本次修改球馆名称免费。"],
  ArenaName_Change_jinbibuzu: [
    "Renaming the arena costs {0} diamonds.",
    "修改球馆名称需要{0}钻石。",
  ],
  ArenaName_Change_feifazifu: [
    "No spaces or forbidden words, please.",
    "名称不能包含空格或敏感词。",
  ],
  ArenaName_Change_mingziweikong: ["That name is too short.", "名称太短。"],
  ArenaName_Change_guochang: ["That name is too long.", "名称太长。"],
  ArenaName_Change_same: ["Your arena already has that name.", "与当前球馆名称相同。"],
  ArenaName_Change_chenggong: ["Your arena has its new name.", "球馆改名成功。"],

  Change_nation_title: ["Change country", "变更国家"],
  Change_nation_next_season: ["Next season you play for", "下赛季代表"],
  Change_nation_fail_same_nation: [
    "That's already your country for next season.",
    "你下赛季代表的就是这个国家。",
  ],
  Change_nation_fail_no_diamond: [
    "You don't have enough diamonds to change country.",
    "钻石不足，无法变更国家。",
  ],
  change_name_tip1: ["This change is free.", "本次变更免费。"],
  Change_nation_content: ["This change costs {0}.", "本次变更需要花费 {0}。"],
  Change_nation_content_tip1: ["It takes effect next season.", "变更将在下赛季生效。"],
  Change_nation_content_tip2: [
    "It replaces the change that you chose for next season.",
    "这将替换你之前为下赛季选择的国家。",
  ],
  Change_nation_content_tip3: [
    "It cancels the change that you chose for next season.",
    "这将撤销你之前为下赛季所做的变更。",
  ],

  change_team_logo_title: ["Club logo", "修改队徽"],
  change_team_logo_mark: ["Emblem", "图案"],
  change_team_logo_frame: ["Background", "背景"],
  change_team_logo_color: ["Colors", "颜色"],
  change_team_logo_mark_color: ["Emblem", "图案颜色"],
  change_team_logo_frame_color: ["Background", "背景颜色"],
  change_team_logo_button: ["Use this logo", "使用该队徽"],
  change_team_logo_tip1: [
    "Use this logo? Your first change is free.",
    "确定使用该队徽？首次修改免费。",
  ],
  change_team_logo_tip2: [
    "Use this logo for #pUI/main/IconDiamondp# {0}?",
    "花费 #pUI/main/IconDiamondp# {0} 使用该队徽？",
  ],
  Activity_supporter_button1: ["Become a member", "开通会员"],

  Custom_jersey_title: ["Jerseys", "定制球衣"],
  Custom_jersey_pattern: ["Pattern", "样式"],
  Custom_jersey_home: ["Home", "主场"],
  Custom_jersey_away: ["Away", "客场"],
  Custom_jersey_home_color: ["Home", "主场颜色"],
  Custom_jersey_away_color: ["Away", "客场颜色"],
  Custom_jersey_home_hint: ["Home jerseys are always white.", "主场球衣的主色只能选择白色。"],
  Custom_jersey_unchanged: ["You haven't changed anything.", "没变化。。。。。。。。"],
});
