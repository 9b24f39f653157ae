import { EGrowthTaskSerial, EQuest } from "../../src/qz/QGameEnum";
import type { Translations } from "../define";
import { STAGES } from "./chapters";

/** A task's `Type`: the number of its picture. */
export enum TaskIcon {
  Club = 1,
  Match,
  Tactics,
  Market,
  Training,
  Medal,
  Friends,
  Trophy,
  Stadium,
}

/** No skill money, as the reply to a claim doesn't carry its new balance. */
export type Reward = { gold: number } | { diamonds: number };

interface Described {
  icon: TaskIcon;
  name: Translations;
  explain: Translations;
}

export interface MissionSource extends Described {
  id: EQuest;
  reward: Reward;
  /** How often it must be done, if more than once. */
  times?: number;
  /** The mission that must be claimed before this one is listed. */
  after?: EQuest;
  /** Listed only once it is done, since its go button would lead nowhere. */
  isSurprise?: boolean;
}

function mission(
  id: EQuest,
  icon: TaskIcon,
  name: Translations,
  explain: Translations,
  reward: Reward,
  more: Pick<MissionSource, "times" | "after" | "isSurprise"> = {},
): MissionSource {
  return { id, icon, name, explain, reward, ...more };
}

const Q = EQuest;
const I = TaskIcon;

/**
 * In the order in which they are offered, two at a time. The arena unlocks last, and must not hold
 * up the others.
 */
// biome-ignore format: one mission a line
export const FIRST_STEPS = [
  mission(Q.ChangeTeamName, I.Club, ["A name to remember", "响亮的名字"], ["Give your club a name of its own", "给球队起一个自己的名字"], { diamonds: 20 }),
  mission(Q.BidTransferPlayer, I.Market, ["Opening bid", "首次出价"], ["Bid for a player", "竞拍一名球员"], { gold: 20_000 }),
  mission(Q.FinishUsualTraining, I.Training, ["First sweat", "初次训练"], ["Collect a training gain", "领取一次训练成果"], { gold: 10_000 }, { isSurprise: true }),
  mission(Q.ExchangePlayer, I.Tactics, ["Shake it up", "调兵遣将"], ["Swap two players in your lineup", "在阵容中交换两名球员"], { gold: 10_000 }),
  mission(Q.SetTactic, I.Tactics, ["Game plan", "排兵布阵"], ["Choose a tactic", "选择一套战术"], { gold: 10_000 }),
  mission(Q.EnterMatchLiving, I.Match, ["Courtside", "场边观战"], ["Watch a game", "观看一场比赛"], { diamonds: 10 }),
  mission(Q.RenameArena, I.Stadium, ["Home court", "我的主场"], ["Name your arena", "为球馆命名"], { diamonds: 10 }),
  mission(Q.ChangeLogo, I.Club, ["Fly your colors", "亮出队徽"], ["Design your logo", "设计队徽"], { diamonds: 10 }),
  mission(Q.SetPlayTime, I.Tactics, ["The rotation", "轮换阵容"], ["Set your players' minutes", "设置上场时间"], { gold: 15_000 }, { after: Q.SetTactic }),
  mission(Q.CheckBadge, I.Medal, ["Window shopping", "徽章图鉴"], ["Browse the medals", "查看徽章图鉴"], { gold: 10_000 }),
  mission(Q.LearnBadge, I.Medal, ["Decorated", "初获徽章"], ["Put a medal in a skill slot", "在技能槽学习一枚徽章"], { gold: 20_000 }, { after: Q.CheckBadge }),
  mission(Q.UpgradeBadge, I.Medal, ["Polished", "精益求精"], ["Upgrade a medal", "升级一枚徽章"], { diamonds: 15 }, { after: Q.LearnBadge }),
  mission(Q.AddFriend, I.Friends, ["Good company", "以球会友"], ["Add a friend", "添加一位好友"], { diamonds: 10 }),
  mission(Q.SendMessage, I.Friends, ["Trash talk", "打个招呼"], ["Write to a friend", "给好友发一条消息"], { diamonds: 10 }, { after: Q.AddFriend }),
  mission(Q.EnterForum, I.Friends, ["Meet the fans", "球迷社区"], ["Visit the forum", "访问论坛"], { diamonds: 10 }),
  mission(Q.ArenaUpgrade, I.Stadium, ["More seats", "扩建看台"], ["Upgrade your arena", "升级球馆"], { gold: 30_000 }),
];

// biome-ignore format: one mission a line
export const DAILY_CHORES = [
  mission(Q.DailyTraining, I.Training, ["In the gym", "每日训练"], ["Collect training gains {0} times", "领取{0}次训练成果"], { gold: 8000 }, { times: 2, isSurprise: true }),
  mission(Q.Challenge, I.Match, ["Take on all comers", "迎接挑战"], ["Play {0} challenges", "进行{0}次挑战"], { gold: 12_000 }, { times: 3 }),
  mission(Q.Tactic, I.Tactics, ["At the whiteboard", "战术板"], ["Review your tactics", "查看战术"], { gold: 5000 }),
  mission(Q.ScoutRookie, I.Market, ["An eye for talent", "慧眼识才"], ["Scout a prospect", "考察一名新秀"], { diamonds: 5 }),
  mission(Q.SkillMoney, I.Medal, ["Invest in skill", "投资技能"], ["Buy skill money", "兑换一次技能币"], { gold: 10_000 }),
  mission(Q.ArrangeFriendlyMatch, I.Friends, ["Friendly fire", "友谊第一"], ["Arrange a friendly", "安排一场友谊赛"], { gold: 8000 }),
];

/**
 * The client expects this row, but nothing leads to the share button, so the mission is never
 * listed.
 */
export const SHARING = mission(
  Q.FriendShare,
  I.Friends,
  ["Spread the word", "呼朋唤友"],
  ["Share the app", "分享游戏"],
  { diamonds: 5 },
);

/** Surprises from today's league match, which are listed only once they have happened. */
// biome-ignore format: one mission a line
export const DAILY_FEATS = [
  mission(Q.ReachThreeDouble, I.Trophy, ["Triple-double", "三双"], ["A player had a triple-double", "一名球员拿下三双"], { diamonds: 10 }),
  mission(Q.ReachPTS50, I.Trophy, ["On fire", "手感火热"], ["A player scored 50 points", "一名球员得到50分"], { diamonds: 10 }),
  mission(Q.ReachREB30, I.Trophy, ["Glass cleaner", "篮板怪兽"], ["A player grabbed 30 rebounds", "一名球员抢下30个篮板"], { diamonds: 10 }),
  mission(Q.ReachAST20, I.Trophy, ["Floor general", "球场指挥官"], ["A player had 20 assists", "一名球员送出20次助攻"], { diamonds: 10 }),
  mission(Q.ReachSTL10, I.Trophy, ["Pickpocket", "抢断大师"], ["A player had 10 steals", "一名球员完成10次抢断"], { diamonds: 10 }),
  mission(Q.ReachBLK10, I.Trophy, ["No-fly zone", "禁飞区"], ["A player had 10 blocks", "一名球员送出10次盖帽"], { diamonds: 10 }),
  mission(Q.ReachMiss30, I.Match, ["Bricklayer", "打铁匠"], ["A player missed 30 shots", "一名球员投丢30球"], { gold: 5000 }),
  mission(Q.ReachTOV10, I.Match, ["Butterfingers", "黄油手"], ["A player had 10 turnovers", "一名球员出现10次失误"], { gold: 5000 }),
];

interface Series extends Described {
  serial: EGrowthTaskSerial;
  /** The two parameters of each step. */
  steps: [times: number, goal: number][];
  /** The reward of the first step. The second step pays twice as much, and so on. */
  reward: Reward;
}

/**
 * The least potential with which a signing counts. The first signing that counts ends a new club's
 * scripted market. So the players of that market have more potential, and the reserve whom the
 * guide's sham auction sells has less.
 */
const PROMISING = 65;
export const FIRST_MARKET_PLAYER = { age: 20, overall: 52 };
const once = (goal: number): [number, number] => [1, goal];

export const GROWTH_SERIES: Series[] = [
  {
    serial: EGrowthTaskSerial.Checkpoints,
    icon: I.Match,
    name: ["The road up: {0}", "晋级之路：{0}"],
    explain: ["Beat {1}", "击败{1}"],
    steps: [1, 3, 6, 12, 15, 18, 24, 30].map((place) => once(STAGES[place - 1].id)),
    reward: { diamonds: 10 },
  },
  {
    serial: EGrowthTaskSerial.GetPlayer,
    icon: I.Market,
    name: ["New blood", "新鲜血液"],
    explain: ["Sign players with {1}+ stars: {0}", "累计签下{0}名潜力达到{1}星的球员"],
    steps: [1, 3, 8, 20].map((times) => [times, PROMISING]),
    reward: { diamonds: 15 },
  },
  {
    serial: EGrowthTaskSerial.BidPrice,
    icon: I.Market,
    name: ["Going, going, gone", "竞拍达人"],
    explain: ["Place {0} bids", "累计出价{0}次"],
    steps: [3, 10, 30, 100].map((times) => [times, 0]),
    reward: { gold: 15_000 },
  },
  {
    serial: EGrowthTaskSerial.CommercialActivities,
    icon: I.Stadium,
    name: ["Open for business", "商业巨头"],
    explain: ["Run {0} business activities", "完成{0}次商业活动"],
    steps: [2, 10, 30, 100].map((times) => [times, 0]),
    reward: { gold: 20_000 },
  },
  // Its go button leads nowhere, so this series comes last: it is then rarely listed before its
  // reward can be claimed.
  {
    serial: EGrowthTaskSerial.Overall,
    icon: I.Training,
    name: ["Overall {0}", "平均总评{0}"],
    explain: ["Raise your club's Overall to {0}", "球队平均总评达到{0}"],
    steps: [5000, 5500, 6000, 6500, 7000, 7500, 8000, 9000].map(once),
    reward: { gold: 25_000 },
  },
];

/** What a season target or an achievement counts. It is also the `Group` of its rows. */
export enum Measure {
  LeagueWins = 1,
  Points,
  Threes,
  Rebounds,
  Assists,
  PlayOffPlace,
  FirstPlace,
  ChapterStars,
}

export interface Goal extends Described {
  measure: Measure;
  tiers: number[];
}

function goal(
  measure: Measure,
  tiers: number[],
  icon: TaskIcon,
  name: Translations,
  explain: Translations,
): Goal {
  return { measure, tiers, icon, name, explain };
}

const M = Measure;

/**
 * The two goals without a number in their texts must be rows 6 and 7, as the client gives the texts
 * of those rows no count.
 */
// biome-ignore format: one goal a line
export const SEASON_GOALS = [
  goal(M.LeagueWins, [3, 9, 14], I.Match, ["{0} wins", "{0}场胜利"], ["Win {0} games in the regular season", "常规赛取得{0}场胜利"]),
  goal(M.Points, [500, 1000], I.Match, ["{0} points", "{0}分"], ["Score {0} points in the regular season", "常规赛得到{0}分"]),
  goal(M.PlayOffPlace, [1], I.Trophy, ["Top four", "跻身四强"], ["Finish the regular season in the top four", "常规赛排名前四"]),
  goal(M.FirstPlace, [1], I.Trophy, ["Top of the standings", "联赛榜首"], ["Finish the regular season first", "常规赛排名第一"]),
  goal(M.Threes, [100, 150], I.Tactics, ["{0} threes", "{0}记三分"], ["Make {0} threes in the regular season", "常规赛命中{0}记三分"]),
];

// biome-ignore format: one goal a line
export const ACHIEVEMENT_GOALS = [
  goal(M.LeagueWins, [10, 50, 200], I.Trophy, ["Winning habit", "胜利之师"], ["Win {0} regular-season games", "累计赢得{0}场常规赛"]),
  goal(M.Points, [2000, 10_000, 50_000], I.Match, ["Scoring machine", "得分机器"], ["Score {0} points", "累计得分达到{0}"]),
  goal(M.Threes, [200, 1000, 5000], I.Tactics, ["From downtown", "三分如雨"], ["Make {0} threes", "累计三分命中数达到{0}"]),
  goal(M.Rebounds, [1000, 5000, 20_000], I.Training, ["Own the boards", "统治篮板"], ["Grab {0} rebounds", "累计篮板数达到{0}"]),
  goal(M.Assists, [500, 2000, 10_000], I.Friends, ["The extra pass", "团队篮球"], ["Dish out {0} assists", "累计助攻数达到{0}"]),
  goal(M.ChapterStars, [15, 45, 90], I.Medal, ["Star collector", "摘星者"], ["Earn {0} stars in Challenge", "在关卡中获得{0}颗星"]),
];

/** The keys of a task's two texts. */
export function taskKeys(subject: string) {
  return { Name: `task_${subject}_name`, Explain: `task_${subject}_explain` };
}

export const subjectOf = {
  mission: ({ id }: MissionSource) => EQuest[id],
  series: ({ serial }: Series) => `growth${EGrowthTaskSerial[serial]}`,
  seasonGoal: ({ measure }: Goal) => `season${Measure[measure]}`,
  achievement: ({ measure }: Goal) => `achievement${Measure[measure]}`,
};
