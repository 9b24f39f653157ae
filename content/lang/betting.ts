/*
 * Supplies the wording for betting on games, from the phase messages and the betting screen to the
 * stake dialogs, the rankings and the results of past rounds. The texts are English and Chinese
 * pairs, and the values they need come in through numbered slots. Two confirmations also take the
 * gold icon from a constant when the module loads, which leaves their {0} to be filled later.
 */
import { texts } from "../define";

/**
 * Puts the gold icon in front of the amount in gaming_tip14 and gaming_tip32, in both languages.
 * Those texts are template strings, where ${GOLD} is replaced at once but a plain {0} stays as a
 * slot: for 500 the first reads "Stake #pUI/main/IconMoneyp#[b]500[/b] on your picks?". Writing
 * ${0} there would put the number 0 into the text for good.
 */
const GOLD = "#pUI/main/IconMoneyp#";

/**
 * The payout rules in gaming_tip31 are plain words, so a change to them must be made here in both
 * languages. For a stake of 100 they promise 500 for a perfect set, 200 with one miss and 100 with
 * two, less if the pool is too small. Labels that read alike in English can differ in Chinese:
 * gaming_tip17 names the accuracy ranking and gaming_tip20 the rate itself, so don't merge such
 * keys. In gaming_details1, {0} is the number of correct picks and {1} the winnings.
 */
export default texts({
  // The phases. A countdown follows those that end in a blank or a colon.
  gaming_tip4: ["Bets close in ", "距离竞猜截止："],
  gaming_tip33: ["Bets are closed for this round.", "本期竞猜已经截止。"],
  gaming_tip5: ["Game day ends in ", "距离比赛日结束："],
  gaming_tip34: ["The bets are being settled.", "本期竞猜正在结算。"],
  gaming_tip38: ["Next round opens in ", "距离下期竞猜："],
  gaming_tip35: ["Betting is over for this season.", "本赛季竞猜已经结束。"],
  gaming_tip36: ["Betting opens in ", "距离竞猜开始："],
  gaming_tip37: [
    "This round has been settled. Any winnings are in your mailbox.",
    "本期竞猜已经结算，奖金请在邮箱中领取。",
  ],
  activity_gaming_tip1: [
    "You can bet from your seventh day of gifts on.",
    "从七日登录的第七天起，你就可以参与竞猜。",
  ],
  activity_gaming_tip2: ["Betting opens when the season begins.", "赛季开始后即可参与竞猜。"],

  // The betting screen
  gaming_title: ["Betting", "比赛竞猜"],
  gaming_tip1: ["Prize pool", "本期奖池"],
  gaming_tip2: ["League games", "联赛竞猜"],
  gaming_tip3: ["Cup games", "杯赛竞猜"],
  gaming_tip6: ["Place bet", "下注"],
  gaming_tip7: ["Raise", "加注"],
  gaming_tip8: ["Season winnings", "赛季奖金"],
  gaming_tip9: ["Accuracy", "猜中率"],
  gaming_tip10: ["Rankings", "排行榜"],
  gaming_tip26: ["A bet needs a pick per game.", "选出每场胜者后才能下注。"],
  gaming_tip28: ["There is nothing to bet on today.", "今天没有可以竞猜的比赛。"],
  gaming_tip31: [
    "Every other day, you can bet on the next day's games. Pick a winner in every game and stake gold on the whole set. Until the deadline you can raise your stake, but not change your picks.\nGet every game right to win five times your stake. With one miss it is twice the stake, and with two you get it back. More misses, or no correct pick at all, win nothing. If the pool is too small for that, all winnings shrink alike, but a perfect set always makes a profit. Winnings arrive by mail. What nobody wins goes back to all bettors after the season's last round.",
    "每隔一天开放一期，竞猜次日的比赛。为每场比赛选出胜者，再对整组结果下注。截止前可以加注，但不能更改选择。\n全部猜中可得注额的5倍，错一场可得2倍，错两场返还注额；错更多场或全部猜错则没有奖金。奖池不足时，所有奖金按同一比例减少，但全部猜中必有盈利。奖金通过邮件发放。剩余奖金将在赛季末返还给所有参与者。",
  ],
  gaming_pick: ["Pick", "猜胜"],
  gaming_compare: ["Compare", "实力对比"],
  gaming_stake: ["Your stake", "我的注额"],

  // The stake
  gaming_tip29: ["Gold left", "剩余金币"],
  gaming_tip14: [
    `Stake ${GOLD}[b]{0}[/b] on your picks? You can't change them afterward.`,
    `确定下注${GOLD}[b]{0}[/b]吗？下注后不能更改选择。`,
  ],
  gaming_tip32: [`Raise your stake by ${GOLD}[b]{0}[/b]?`, `确定加注${GOLD}[b]{0}[/b]吗？`],
  gaming_tip15: ["Your bet is placed. Good luck!", "下注成功，祝你好运！"],
  gaming_least: ["Min", "最少"],
  gaming_most: ["Max", "最多"],

  // The rankings
  gaming_tip16: ["Winnings", "奖金榜"],
  gaming_tip17: ["Accuracy", "猜中榜"],
  gaming_results: ["Past rounds", "往期结果"],
  gaming_tip18: ["Prizes", "排名奖励"],
  gaming_tip19: ["Winnings", "奖金"],
  gaming_tip20: ["Accuracy", "猜中率"],
  gaming_changci: ["Correct", "猜中场次"],
  gaming_qishu: ["Round {0}", "第{0}期"],
  gaming_rewards: ["Pool / (left over)", "奖池（剩余奖金）"],
  gaming_tip21: ["The rankings close in ", "距离排名结算："],
  gaming_tip22: ["Prizes for winnings", "奖金榜奖励"],
  gaming_tip23: ["Prizes for accuracy", "猜中榜奖励"],
  gaming_tip24: [
    "Your current rank earns #pUI/main/IconDiamondp#[b]{0}[/b].",
    "按当前排名可获得#pUI/main/IconDiamondp#[b]{0}[/b]。",
  ],
  gaming_tip25: ["All other bettors", "其他参与者"],
  gaming_no_ranks: ["No round has been settled yet.", "还没有已结算的竞猜。"],

  gaming_details1: [
    "Correct picks: {0}. Your share of the pool: #ii#{1}",
    "本期竞猜你猜中了{0}场，从奖池分得#ii#{1}。",
  ],
  gaming_details_lost: [
    "Correct picks: {0}. That is too few to win anything this time.",
    "本期竞猜你猜中了{0}场，未能获奖。",
  ],
});
