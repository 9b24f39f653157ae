/*
 * Words the mails that a club receives, from transfers, injuries and the draft to purchases,
 * finances, debt and unions, with the labels of the mail window. Amounts appear in two ways:
 * "#ii#" leaves the currency to the mail, while the GOLD and DIAMOND constants fix it in the text.
 * SIGNING_DAYS is written into the deadline sentences when the module loads, so both languages
 * state the same number of days as the season facts. Argument order differs from mail to mail: {0}
 * is the player in news_league_transfer1, the price in news_league_transfer2 and the buying club
 * in news_league_transfer4.
 */
import { texts } from "../define";
import { SIGNING_DAYS } from "../facts/season";

/**
 * Icon markup for amounts that are in gold whatever currency the mail has. It has to be inserted
 * in a template literal: `${GOLD}{1}` becomes "#pUI/main/IconMoneyp#{1}" at load time, and the {1}
 * without a dollar sign stays behind as the placeholder for the amount. Inside ordinary quotes the
 * characters ${GOLD} would be shown as they are. In news_system_bankruptcy_message2 the debt limit
 * {0} appears twice, {1} is the current day, {2} the interest in percent, {3} the days allowed and
 * {4} the number of players to be sold, so the sender must keep that order.
 */
const GOLD = "#pUI/main/IconMoneyp#";
/**
 * The diamond counterpart of GOLD. Having both lets one mail name two currencies, which the single
 * "#ii#" mark could not do: gift_ceshifu_email with 50, 2000 and 7 thanks the player with 50
 * diamonds, 2000 gold and a 7-day membership. In news_system_bankruptcy_message3 the order is debt
 * limit, day, diamonds sold, gold paid off, so swapping the last two would put each amount behind
 * the other's icon. The friends texts write the same markup out in Friends_invitation_content, so
 * a changed icon path has to be changed there as well.
 */
const DIAMOND = "#pUI/main/IconDiamondp#";

// "#ii#" becomes the icon of the mail's currency.
export default texts({
  // The window
  news_tab_league: ["League", "联赛"],
  news_tab_transfer: ["Market", "转会"],
  news_tab_system: ["Club", "系统"],
  news_league_none: ["Prizes, awards and injuries will be reported here.", "暂无联赛邮件。"],
  news_transfer_none: ["No news from the market or the draft yet.", "暂无转会邮件。"],
  news_system_none: ["No gifts, notices or bills so far.", "暂无系统邮件。"],
  news_draft_check: ["View", "查看"],
  Finances_item_sign: ["View", "查看"],
  Notice_read_more: ["Details", "详情"],

  // Transfers
  news_league_transfer1: [
    "The bidding for [b]{0}[/b] has passed your max bid, so your automatic bids have stopped.",
    "[b]{0}[/b]的价格已超过你的上限，自动竞拍已停止。",
  ],
  news_league_transfer_trainer1: [
    "The bidding for coach [b]{0}[/b] has passed your max bid, so your automatic bids have stopped.",
    "教练[b]{0}[/b]的价格已超过你的上限，自动竞拍已停止。",
  ],
  news_league_transfer2: ["You signed [b]{1}[/b] for #ii#{0}.", "你以#ii#{0}签下了[b]{1}[/b]。"],
  news_league_transfer_trainer2: [
    "You hired coach [b]{1}[/b] for #ii#{0}.",
    "你以#ii#{0}聘请了教练[b]{1}[/b]。",
  ],
  news_league_transfer3: [
    "You sold [b]{0}[/b] for #ii#{1}. After tax you receive #ii#{2}.",
    "[b]{0}[/b]以#ii#{1}售出，税后收入#ii#{2}。",
  ],
  news_league_transfer4: ["{0} signed [b]{2}[/b] for #ii#{1}.", "{0}以#ii#{1}签下了[b]{2}[/b]。"],
  news_league_transfer6: ["{0} sold [b]{2}[/b] for #ii#{1}.", "{0}以#ii#{1}出售了[b]{2}[/b]。"],
  news_league_transfer8_title: ["You have been outbid", "有人出价更高"],
  news_league_transfer8: [
    "{0} bid #ii#{1} for [b]{2}[/b].",
    "{0}为[b]{2}[/b]出价#ii#{1}，超过了你。",
  ],
  news_league_transfer_trainer8: [
    "Another club has bid #ii#{1} for coach [b]{0}[/b]. To bid again, look under Coaches in the market before his auction ends.",
    "其他球队为教练[b]{0}[/b]出价#ii#{1}，超过了你。想继续竞拍，请在结束前前往市场的教练页。",
  ],
  player_details_contract_sell_description_title: ["Sold to the league", "已出售给联盟"],
  player_details_contract_sell_description_mail: [
    "The league has bought [b]{0}[/b] from you for #ii#{1}.",
    "联盟以#ii#{1}买下了[b]{0}[/b]。",
  ],

  // The squad and the draft
  news_league_hurt_title: ["Injury report", "伤病报告"],
  news_league_hurt1: [
    "[b]{0}[/b] is hurt: {1}. Days until he is back: {2}.",
    "[b]{0}[/b]{1}，预计{2}天后康复。",
  ],
  news_league_hurt2: [
    "[b]{0}[/b] has recovered and is ready to play.",
    "[b]{0}[/b]已经康复，可以重返赛场。",
  ],
  player_retire_mail_title: ["{0} retires", "{0}宣布退役"],
  player_retire_mail: [
    "He has played his last game, and thanks everyone at {0} for the time together.",
    "他打完了职业生涯的最后一场比赛，感谢{0}的陪伴。",
  ],
  news_draft_begin_title: ["New draft prospects", "新秀名单公布"],
  news_draft_begin: [
    "The next draft's prospects are known. Scout them and choose your targets.",
    "新一届选秀名单已公布，快派出球探，选定心仪的新秀吧。",
  ],
  news_draft_scouting_title: ["Scouting report", "球探报告"],
  news_draft_scouting: [
    "Your scouts are back with their report on the prospects.",
    "球探已完成考察，带回了新秀报告。",
  ],
  news_draft_result_title: ["Draft results", "选秀结果"],
  news_draft_result: [
    `The draft is over. Sign your pick on the market's Camp tab within ${SIGNING_DAYS} days, or he leaves.`,
    `选秀已经结束，请在${SIGNING_DAYS}天内到市场的训练营签下你的新秀，逾期他将离开。`,
  ],

  // Betting and the membership
  gamingemail_title: ["Betting", "竞猜"],
  gaming_details3: [
    "You finished the season No. {0} in winnings. Your prize: #ii#{1}",
    "你在本赛季竞猜奖金榜排名第{0}，获得#ii#{1}。",
  ],
  gaming_details4: [
    "You finished the season No. {0} in accuracy. Your prize: #ii#{1}",
    "你在本赛季猜中榜排名第{0}，获得#ii#{1}。",
  ],
  gaming_details5: [
    "What nobody won this season goes back to the bettors. Your share: #ii#{0}",
    "本赛季剩余奖金已返还，你分得#ii#{0}。",
  ],
  supporter_reminded_title: ["Membership ending", "会员即将到期"],
  supporter_reminded_email: [
    "Your membership ends on {0}. Renew it to keep its benefits.",
    "你的会员将于{0}到期，续费即可保留会员权益。",
  ],

  // Purchases and gifts
  recharge_success_email_title: ["Purchase complete", "购买成功"],
  recharge_success_email_diamond_details: [
    `Thank you! You have received ${DIAMOND}{0}.`,
    `感谢购买！你获得了${DIAMOND}{0}。`,
  ],
  recharge_success_email_money_details: [
    `Thank you! You have received ${GOLD}{0}.`,
    `感谢购买！你获得了${GOLD}{0}。`,
  ],
  recharge_diamond_first_recharge_email: [
    `Thank you for your first purchase! You have received ${DIAMOND}{0} and ${GOLD}{1}.`,
    `首充成功！你获得了${DIAMOND}{0}和${GOLD}{1}。`,
  ],
  news_novice_pack_succeed: [
    "Your bundle has arrived, and its player has joined your squad.",
    "新手礼包已到账，球员已加入球队。",
  ],
  news_novice_pack_succeed1: [
    `Your bundle has arrived, but your squad is full. Sign its player on the market's Camp tab within ${SIGNING_DAYS} days, or he leaves.`,
    `新手礼包已到账，但球队人数已满。\n请在${SIGNING_DAYS}天内到市场的训练营签下球员，逾期他将离开。`,
  ],
  news_semester_pack_succeed: [
    "The player from your season offer has joined your squad.",
    "赛季礼包中的球员已加入球队。",
  ],
  news_semester_pack_succeed1: [
    `Your squad is full. Sign the player from your season offer on the market's Camp tab within ${SIGNING_DAYS} days, or he leaves.`,
    `赛季礼包已到账，但球队人数已满。\n请在${SIGNING_DAYS}天内到市场的训练营签下球员，逾期他将离开。`,
  ],
  gift_ceshifu_title: ["Thanks for testing", "测试服回馈"],
  gift_ceshifu_email: [
    `For your help on the test server: ${DIAMOND}{0}, ${GOLD}{1} and a {2}-day membership.`,
    `感谢你参与测试，请收下${DIAMOND}{0}、${GOLD}{1}和{2}天会员。`,
  ],

  // The server names these keys in its mails.
  refund_mail_title: ["Purchase refunded", "订单已退款"],
  refund_mail: [
    "Your purchase of {0} for {1} (order {2}) has been refunded, so its goods were taken back. {3}",
    "你于{0}支付{1}的订单{2}已退款，所购物品已扣回。{3}",
  ],
  season_farewell_title: ["The season ends within a day", "赛季将在一天内结束"],
  season_farewell: [
    "You will sign in to a new league then, with every club as it was at the start: gold, diamonds, membership and records.",
    "届时需要重新登录，联赛重新开始，所有球队恢复到最初的状态，包括金币、钻石、会员和各项纪录。",
  ],
  grant_mail_title: ["From the support team", "客服补偿"],
  grant_mail: [
    `We are sorry for the trouble, and have added ${DIAMOND}{0} to your account.`,
    `很抱歉给你带来不便，已为你补偿${DIAMOND}{0}。`,
  ],
  Notice_title: ["Notice", "公告"],
  notice_title1: ["Maintenance in {0}", "{0}后停机维护"],
  notice_text1: [
    "The servers will be down for maintenance from {0}, for about {1} minutes.\n\nGames and auctions go on meanwhile, so set your lineup and your bids beforehand.",
    "游戏将于{0}停机维护约{1}分钟。\n\n期间比赛与竞拍照常进行，请提前设置阵容和出价。",
  ],

  // Finances
  news_areacomplete_title: ["Arena upgraded", "球馆升级完成"],
  news_areacomplete: [
    "The builders have finished. Your arena now has room for more fans.",
    "球馆扩建完工，可以容纳更多球迷了。",
  ],
  email_tickets: [
    "You earned #ii#{0} from the game's ticket sales.",
    "本场比赛为你带来门票收入#ii#{0}。",
  ],
  email_wages_title: ["Salaries paid", "薪资发放"],
  email_wages: [
    "Your players have been paid #ii#{0} for the day. The league's TV money has come in too.",
    "当日的球员薪资#ii#{0}已支付，联盟的转播分成也已到账。",
  ],
  Luxurytax_title: ["Luxury tax", "奢侈税"],
  Luxurytax_income_content: [
    "You receive #ii#{0} from the day's luxury tax.",
    "你从当日奢侈税中分得#ii#{0}。",
  ],
  Luxurytax_income_tip: [
    "Tax collected: [b]{0}[/b]\nClubs that share it: [b]{1}[/b]\nShare of each: [b]{2}[/b]\nPaid by: {3}",
    "奢侈税总额：[b]{0}[/b]\n参与分成的球队：[b]{1}[/b]\n每队分得：[b]{2}[/b]\n纳税球队：{3}",
  ],
  Luxurytax_spending_content: [
    "Your payroll is over the threshold, so you have paid #ii#{0} in luxury tax.",
    "球队薪资超过起征点，当日缴纳奢侈税#ii#{0}。",
  ],

  // Debt
  news_system_bankruptcy_title: ["Debt", "债务通知"],
  news_system_bankruptcy_message_title1: ["Your club is in debt", "球队出现负债"],
  news_system_bankruptcy_message1: [
    `Your debt grows by {0}% a day. Sell players to pay it off, release some to save their salaries, and earn gold with business activities and missions.\nIf it passes ${GOLD}{1} and stays there, your club goes bankrupt, and the league sells your best-paid players.`,
    `球队负债每天产生{0}%的利息。你可以出售球员还债，解雇球员以节省薪资，或通过商业活动和任务赚取金币。\n如果负债持续超过${GOLD}{1}，球队将会破产，联盟会强制出售你薪资最高的球员。`,
  ],
  news_system_bankruptcy_message_title2: ["Bankruptcy warning", "破产警告"],
  news_system_bankruptcy_message2: [
    `This is day {1} with a debt above ${GOLD}{0}, at {2}% interest a day. After {3} days the league will sell your {4} best-paid players.\nTo stop this, bring your debt below ${GOLD}{0}. Sell players of your own choice, release some to save their salaries, and earn gold with business activities and missions.`,
    `负债超过${GOLD}{0}已有{1}天，日息{2}%。满{3}天后，联盟将强制出售你薪资最高的{4}名球员。\n将负债降到${GOLD}{0}以下即可避免破产：你可以自行出售球员，解雇球员以节省薪资，或通过商业活动和任务赚取金币。`,
  ],
  news_system_bankruptcy_message_title3: ["Diamonds sold", "钻石抵债"],
  news_system_bankruptcy_message3: [
    `On day {1} with a debt above ${GOLD}{0}, the league has sold ${DIAMOND}{2} of yours and paid off ${GOLD}{3}.`,
    `负债超过${GOLD}{0}已有{1}天，联盟已出售你的${DIAMOND}{2}，抵偿${GOLD}{3}。`,
  ],
  news_system_bankruptcy_message_title4: ["Out of danger", "破产警告解除"],
  news_system_bankruptcy_message4: [
    "Your finances have recovered, and the bankruptcy proceedings are closed.",
    "球队财务状况已好转，破产程序终止。",
  ],
  news_system_bankruptcy_message_title5: ["Final warning", "最后警告"],
  news_system_bankruptcy_message5: [
    `A club that owes more than ${GOLD}{0} for {1} days goes bankrupt, and you have one day left. Sell players now, or the league will sell your best-paid ones.`,
    `负债超过${GOLD}{0}达{1}天的球队将被宣告破产，你只剩最后一天。请立即出售球员还债，否则联盟将强制出售薪资最高的球员。`,
  ],
  news_system_bankruptcy_message_title6: ["Bankrupt", "球队破产"],
  news_system_bankruptcy_message6: [
    `After {1} days of debt your club is bankrupt. The league has sold the best-paid players whom you could spare, and you start over with at least ${GOLD}{0}.`,
    `连续负债{1}天，球队被宣告破产。联盟已在保留最低人数的前提下出售你薪资最高的球员，你将以至少${GOLD}{0}的资金重新起步。`,
  ],

  // Friends and unions
  Friends_invitation_mail_title: ["Invitation reward", "邀请奖励"],
  Friends_invitation_mail_inviter: [
    `A club that you invited has made a purchase. Your reward: ${DIAMOND}{0}`,
    `你邀请的好友完成了充值，你获得${DIAMOND}{0}。`,
  ],
  Friends_invitation_mail_invitee: [
    "Welcome! You have received #ii#{0} for joining with a friend's code.",
    "欢迎加入！你使用好友的邀请码获得了#ii#{0}。",
  ],
  Friends_invitation_invite_success_title: ["Invitation accepted", "邀请成功"],
  Friends_invitation_invite_success: [
    "[b]{0}[/b] joined with your code.",
    "[b]{0}[/b]使用你的邀请码加入了游戏。",
  ],
  Friend_add_message_title: ["A new friend", "新的好友"],
  Friend_add_message: ["[b]{0}[/b] added you as a friend.", "[b]{0}[/b]已将你加为好友。"],
  news_union_title: ["Union", "公会"],
  news_union_kicked: ["You have been removed from [b]{0}[/b].", "你已被移出[b]{0}[/b]。"],
  news_union_invite: ["You are invited to join [b]{0}[/b].", "[b]{0}[/b]邀请你加入。"],
  news_union_join: ["You are now a member of [b]{0}[/b].", "你已加入[b]{0}[/b]。"],
  news_union_quit: ["You have left [b]{0}[/b].", "你已退出[b]{0}[/b]。"],
  news_union_appoint: [
    "Your position in [b]{0}[/b] is now {1}.",
    "你在[b]{0}[/b]的职位已变更为{1}。",
  ],
  news_union_confirm: [
    "Join [b]{0}[/b]?\nLeader: {1}\nAverage overall rating: {2}",
    "是否加入[b]{0}[/b]？\n会长：{1}\n平均总评：{2}",
  ],
  union_invite_error_already_in: [
    "You are already in a union. Leave it first.",
    "你已加入公会，请先退出。",
  ],
});
