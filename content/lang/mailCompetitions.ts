import { texts } from "../define";

// "#ii#" becomes the icon of the mail's prize.
export default texts({
  // The cup: the round and the prize
  news_cup_bonus_title: ["Cup win", "杯赛晋级"],
  news_cup_bonus1: [
    "You won your cup game in round {0}. Your prize: #ii#{1}",
    "恭喜你赢下杯赛第{0}轮，获得奖金#ii#{1}。",
  ],
  news_cup_champion_title: ["Cup champions", "杯赛冠军"],
  news_cup_champion: [
    "{0} rounds, {0} wins: the cup is yours! Your prize: #ii#{1}",
    "{0}轮全胜，你捧起了冠军奖杯！获得奖金#ii#{1}。",
  ],
  news_cup_lose_title: ["Out of the cup", "杯赛出局"],
  news_cup_lose: ["Your cup run ended in round {0}.", "你的杯赛之旅止步第{0}轮。"],
  news_cup_lose_details: [
    "Your cup run ended in round {0}. Your prize: #ii#{1}",
    "你的杯赛之旅止步第{0}轮，获得奖金#ii#{1}。",
  ],
  "news_cup_runner-up_title": ["Cup runner-up", "杯赛亚军"],
  "news_cup_runner-up": [
    "You reached the cup final and finished second.",
    "你闯入杯赛决赛，获得亚军。",
  ],

  // The National Cup: the prize
  Mail_Nationalcup_title: ["National Cup", "国家杯"],
  Nationalcup_advancemail1: [
    "Your club advanced to the next stage of the National Cup. The games are set.",
    "你的球队晋级国家杯下一阶段，赛程已经公布。",
  ],
  Nationalcup_bonusmail1: [
    "Your prize for a group game in the National Cup: #ii#{0}",
    "你完成了一场国家杯小组赛，获得奖金#ii#{0}。",
  ],
  Nationalcup_bonusmail2: [
    "You advanced to the next round of the National Cup. Your prize: #ii#{0}",
    "你晋级国家杯下一轮，获得奖金#ii#{0}。",
  ],
  Nationalcup_bonusmail3: [
    "You were knocked out of the National Cup. Your prize: #ii#{0}",
    "你在国家杯淘汰赛中出局，获得奖金#ii#{0}。",
  ],
  Nationalcup_advancemail5: [
    "You won the National Cup! Your prize: #ii#{0}",
    "你夺得了国家杯冠军！获得奖金#ii#{0}。",
  ],
  Nationalcup_advancemail6: [
    "You are the runner-up in the National Cup. Your prize: #ii#{0}",
    "你获得国家杯亚军，奖金#ii#{0}。",
  ],

  // The regular season: the rank and the prize
  news_league_bonus_title: ["Season {0} standings", "第{0}赛季常规赛排名"],
  news_league_bonus1: [
    "You finished first in the league! Your prize: #ii#{1}",
    "你夺得常规赛第1名！获得奖金#ii#{1}。",
  ],
  news_league_bonus2: [
    "You finished second in the league. Your prize: #ii#{1}",
    "你获得常规赛第2名，奖金#ii#{1}。",
  ],
  news_league_bonus3: [
    "You finished third in the league. Your prize: #ii#{1}",
    "你获得常规赛第3名，奖金#ii#{1}。",
  ],
  news_league_bonus4: [
    "You finished No. {0} in the league. Your prize: #ii#{1}",
    "你获得常规赛第{0}名，奖金#ii#{1}。",
  ],
  news_league_champion_title: ["League champions", "联赛总冠军"],
  news_league_champion: [
    "You won the Finals, and the title is yours! Your prize of {0} gold has been paid.",
    "你赢得总决赛，夺得总冠军！{0}金币奖金已到账。",
  ],
  news_league_playoffs_title: ["Playoffs", "季后赛"],
  news_league_finalist: [
    "You lost the Finals and finished second in the playoffs. Your prize of {0} gold has been paid.",
    "你在总决赛中落败，获得季后赛亚军。{0}金币奖金已到账。",
  ],
  news_league_semifinalist: [
    "You lost the semifinal and are out of the playoffs. Your prize of {0} gold has been paid.",
    "你在半决赛中落败，止步季后赛。{0}金币奖金已到账。",
  ],
  news_league_seasonawards_: ["Season {0} awards", "第{0}赛季颁奖"],
  news_league_seasonawards: [
    "The season {0} awards are out. See who won them.",
    "第{0}赛季各项大奖已经揭晓，快来看看吧。",
  ],
  news_jump_level_title: ["A higher league", "越级邀请"],
  news_jump_level_content: [
    "Your squad has outgrown its league. You are invited to move up for next season.",
    "你的球队实力已远超本级联赛，现邀请你下赛季越级参赛。",
  ],
  news_jump_level_confirmation: [
    "Move up to the [b]{0}[/b] next season?\nYour Overall: [b]{1}[/b]\nAverage there: [b]{2}[/b]",
    "确定下赛季升入[b]{0}[/b]吗？\n你的平均总评：[b]{1}[/b]\n该联赛平均总评：[b]{2}[/b]",
  ],
  news_jump_level_success: [
    "Next season you will play in the [b]{0}[/b].",
    "下赛季你将征战[b]{0}[/b]。",
  ],

  // The award picture: the club, and the size of the cup or the name of the league
  news_cup_bonus1_details: [
    "In a field of {1} clubs, {0} won the cup!",
    "{0}从{1}支球队中脱颖而出，夺得杯赛冠军！",
  ],
  news_cup_bonus2_details: [
    "In a field of {1} clubs, {0} finished second in the cup!",
    "{0}从{1}支球队中脱颖而出，获得杯赛亚军！",
  ],
  news_nation_cup_details1: [
    "{0} won the National Cup for their country!",
    "{0}为国出征，夺得国家杯冠军！",
  ],
  news_nation_cup_details2: [
    "{0} finished second in the National Cup!",
    "{0}为国出征，获得国家杯亚军！",
  ],
  news_league_bonus1_details: [
    "{0} finished the regular season first in the {1}!",
    "{0}夺得{1}常规赛冠军！",
  ],
  news_league_bonus2_details: [
    "{0} finished the regular season second in the {1}!",
    "{0}获得{1}常规赛亚军！",
  ],

  // A match report is made of these pieces, joined as they are.
  League_game_news_title: ["Star performance", "精彩表现"],
  Game_news_button: ["View", "查看"],
  Game_news_overtime1: [
    "{1} beat {3} {2} after {0} overtimes. ",
    "鏖战{0}个加时，{1}以{2}击败{3}。",
  ],
  Game_news_overtime2: [
    "It took {0} overtimes for {1} to beat {3} {2}.",
    "双方苦战{0}个加时，{1}以{2}险胜{3}。",
  ],
  Game_news_highlight1: ["Top player: [b]{0}[/b]", "本场之星：[b]{0}[/b]"],
  Game_news_highlight2: [
    "{1} beat {3} {2}. Top player: [b]{0}[/b]",
    "{1}以{2}击败{3}。本场之星：[b]{0}[/b]",
  ],
  Game_news_score: [", {0} pts", "，{0}分"],
  Game_news_rebound: [", {0} reb", "，{0}篮板"],
  Game_news_assist: [", {0} ast", "，{0}助攻"],
  Game_news_steal: [", {0} stl", "，{0}抢断"],
  Game_news_block: [", {0} blk", "，{0}盖帽"],
  Game_news_bb1: ["\n[b]{0}[/b] ended it at the buzzer!", "\n[b]{0}[/b]压哨终结比赛！"],
  Game_news_bb2: ["\n[b]{0}[/b] won it at the buzzer!", "\n[b]{0}[/b]压哨绝杀！"],
  Game_news_bb3: [
    "{0} beat {2} {1}, and [b]{3}[/b] won it at the buzzer!",
    "[b]{3}[/b]压哨绝杀，{0}以{1}击败{2}！",
  ],

  // Friendlies
  news_system_scrimmages_title: ["Friendly arranged", "友谊赛已约定"],
  news_system_scrimmages_main: [
    "[b]{0}[/b] accepted your invitation to a friendly.",
    "[b]{0}[/b]接受了你的友谊赛邀请。",
  ],
  MD_name6: ["Appearance fee", "友谊赛出场费"],
  news_friend_details: [
    "Your fee for playing a friendly: #ii#{0}",
    "你完成了一场友谊赛，获得出场费#ii#{0}。",
  ],
});
