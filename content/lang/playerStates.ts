/*
 * Supplies short labels for playing positions and a player's form, the reasons why his training
 * goes faster or slower, and two notices about scouting. Most entries stand alone, but the
 * training reasons are fragments to be strung together behind other text.
 */
import { texts } from "../define";

/**
 * In English the space after a comma comes from the next fragment: " close to his potential", the
 * comma and " slowed by his age" join to " close to his potential, slowed by his age". The Chinese
 * fragments have no such space. An injury with less than a day to go has its own text, which needs
 * no {1}.
 */
export default texts({
  player_traning_VideoPG: ["PG", "控卫"],
  player_traning_VideoSG: ["SG", "分卫"],
  player_traning_VideoSF: ["SF", "小前"],
  player_traning_VideoPF: ["PF", "大前"],
  player_traning_VideoC: ["C", "中锋"],

  Game_Shape_1: ["In a slump", "状态低迷"],
  Game_Shape_2: ["Off his game", "状态欠佳"],
  Game_Shape_3: ["Steady form", "状态平稳"],
  Game_Shape_4: ["In good form", "状态良好"],
  Game_Shape_5: ["On fire", "状态火热"],
  Game_Shape_injury: ["{0}: heals within {1}d", "{0}：{1}天内康复"],
  Game_Shape_injury_0: ["{0}: heals within a day", "{0}：1天内康复"],
  Game_Shape_on_sale: ["For sale", "挂牌出售中"],

  // Several of these follow each other after a bare comma, which Chinese writes full-width.
  Training_factor_comma: [",", "，"],
  Training_factor_height_max: [" helped by his height", "身高优势明显"],
  Training_factor_height_min: [" helped by his low center of gravity", "重心低，更易掌握"],
  Training_factor_bmi_max: [" helped by his strong build", "体格强壮"],
  Training_factor_bmi_min: [" helped by his light build", "身形轻盈"],
  Training_factor_league_min: [
    " hardly slowed by the training limit of {0}",
    "几乎不受训练上限（{0}）影响",
  ],
  Training_factor_potential_min: [" plenty of potential left", "潜力充足"],
  Training_factor_age_min: [" not held back by his age", "年龄影响很小"],
  Training_factor_potential_max: [" close to his potential", "接近潜力上限"],
  Training_factor_league_max: [" slowed by the training limit of {0}", "受训练上限{0}影响而放缓"],
  Training_factor_age_max: [" slowed by his age", "年龄偏大"],

  Guidance_scout_tip1: [
    "Scouting opens once you have a four-star player.",
    "拥有一名四星球员后即可考察新秀。",
  ],
  Guidance_scout_tip2: [
    "This season's prospects haven't been announced yet.",
    "本赛季新秀名单尚未公布。",
  ],
});
