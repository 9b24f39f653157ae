/*
 * Supplies the wording for a club's money and its arena: the ledger of income and expenses, luxury
 * tax, seats and upgrades, ticket sales, and the style of the court. Most texts are pairs of
 * English and Chinese in place. The two long tax explanations come from one function, so they
 * differ only in the words that name the basis of the threshold.
 */
import { texts } from "../define";

/**
 * Used by ArenaTicket in both languages, where the icon ends the label and the price follows it.
 * betting.ts has a constant of its own with the same tag, so a new icon path must be set in both.
 */
const GOLD = "#pUI/main/IconMoneyp#";

/** Both tips take the two averages, the threshold, the payroll above it, the rate and the tax. */
function taxTip(english: string, chinese: string) {
  // The basis is put in at once, while {0} to {5} stay as slots: "by your league" gives "Threshold
  // (by your league): [b]{2}[/b]". With a payroll of 1300 and a threshold of 1000, {3} is 300.
  // Both languages must number the slots alike, since they share one list of values. Without as
  // const the result would be a plain array of strings, not a pair of fixed length.
  return [
    `Clubs whose payroll is far above average owe luxury tax each day.\nAverage payroll in your league: [b]{0}[/b]\nAverage at your league level: [b]{1}[/b]\nThreshold (${english}): [b]{2}[/b]\nYour payroll minus the threshold: [b]{3}[/b]\nTax rate: [b]{4}[/b]\nTax per day (a minimum applies): [b]{5}[/b]`,
    `薪资远超平均水平的球队每天需缴奢侈税。\n本联赛平均薪资：[b]{0}[/b]\n同等级联赛平均薪资：[b]{1}[/b]\n起征点（按${chinese}计算）：[b]{2}[/b]\n超出部分：[b]{3}[/b]\n税率：[b]{4}[/b]\n每日税额（设有最低额）：[b]{5}[/b]`,
  ] as const;
}

/**
 * The upgrade texts take their icons in different ways. ArenaUpgradeCostIcon expects the icon as
 * {0} and the amount as {1}, while ArenaUpgrade_accelerate already holds the diamond icon and
 * takes the amount alone. In ArenaTotalSeats1 the percent sign is part of the text, so 12000 and 5
 * give "12000 seats · home advantage +5%", and a fraction such as 0.05 would read wrongly. The
 * labels change_team_logo_primary and change_team_logo_secondary stand here with the court's
 * colours, not beside the other logo texts in clubEditors.ts.
 */
export default texts({
  finance_tab_overview: ["Overview", "概况"],
  finance_tab_stadium: ["Arena", "球馆"],

  // The ledger
  Arena_Today: ["Today", "今日"],
  Arena_Season: ["Season", "本赛季"],
  Arena_finance_Income: ["Income", "收入"],
  Arena_TicketSales: ["Tickets", "门票收入"],
  Arena_GameBonus: ["TV and prizes", "转播与奖金"],
  Arena_TranferIncome: ["Players sold", "转会收入"],
  Luxurytax_income: ["Luxury tax share", "奢侈税分成"],
  Arena_other_income: ["Other income", "其他收入"],
  Arena_TotalIncome: ["Total income", "总收入"],
  Arena_finance_Cost: ["Expenses", "支出"],
  Arena_PlayerSalaries: ["Payroll", "球员薪资"],
  Arena_TransferCost: ["Signings", "转会支出"],
  Arena_ExpendCost: ["Arena upgrades", "球馆升级"],
  Arena_ScoutCost: ["Scouting", "球探费用"],
  Luxurytax_spending: ["Luxury tax", "奢侈税"],
  Arena_other_cost: ["Other expenses", "其他支出"],
  Arena_TotalCost: ["Total expenses", "总支出"],
  Arena_NetIncome: ["Net this season", "赛季净收入"],
  Arena_Balance: ["Available", "可用余额"],
  Luxurytax_spending_tip: taxTip("by your league", "本联赛"),
  Luxurytax_spending_tip1: taxTip("by league level", "同等级联赛"),
  transfer_wage_cap: [
    "This signing may push your payroll over the luxury tax threshold, and you would then be taxed every day. Bid anyway?",
    "签下他之后，球队薪资可能超过奢侈税起征点，超过后每天都需缴税。仍要出价吗？",
  ],

  // The arena
  ArenaTotalSeats1: ["{0} seats · home advantage +{1}%", "{0}个座位 · 主场优势 +{1}%"],
  ArenaTotalSeats: ["{0} seats", "{0}个座位"],
  ArenaNextLevel: ["Next level", "下一等级"],
  ArenaUpgrade: ["Upgrade", "升级"],
  ArenaHighestLevel: ["Max level", "已满级"],
  ArenaUpgradeCostIcon: ["Upgrade the arena for {0}[b]{1}[/b]?", "花费{0}[b]{1}[/b]升级球馆吗？"],
  ArenaUpgradeCostDays: ["The upgrade takes [b]{0}[/b].", "工期为[b]{0}[/b]。"],
  ArenaUpgradeTips1: [
    "The next level can be built once you play in the {0}.",
    "升入{0}后才能继续升级球馆。",
  ],
  ArenaUpgrade_accelerate: [
    "Finish the upgrade now for #pUI/main/IconDiamondp#[b]{0}[/b]?",
    "花费#pUI/main/IconDiamondp#[b]{0}[/b]立即完工吗？",
  ],
  Arena_upgrade_nocoin: [
    "You don't have enough gold for the upgrade. Tickets, missions and business activities earn more.",
    "金币不足，无法升级球馆。比赛门票、任务和商业活动都能带来金币。",
  ],
  Arena_upgrade_nodiamond: [
    "You don't have enough diamonds to finish the upgrade.",
    "钻石不足，无法立即完工。",
  ],
  Finances_upgrading: ["Upgrading", "正在升级"],
  Finances_finish_upgrading: ["Finish now", "立即完工"],
  ArenaTicket: [`Ticket price ${GOLD}`, `票价 ${GOLD}`],
  Arena_TicketNextMatch: ["The price rises with your league.", "票价随联赛等级提高。"],
  Arenatickey_ticket_history: ["Home league games", "联赛主场售票记录"],
  Arenatickey_date: ["Day", "日期"],
  Arenatickey_VS: ["Visitors", "对手"],
  Arenatickey_occupancy: ["Crowd", "上座率"],
  Arenatickey_sales: ["Ticket sales", "门票收入"],
  Arenatickey_day: ["Day {0}", "第{0}天"],
  Arenatickey_tips: [
    "No home league game has been played this season.",
    "本赛季还没有进行过联赛主场比赛。",
  ],

  // The court's style
  Custom_arena_title: ["Court style", "球场样式"],
  Custom_arena_pattern: ["Floor", "地板"],
  Custom_arena_color: ["Colors", "颜色"],
  change_team_logo_primary: ["Primary", "主色"],
  change_team_logo_secondary: ["Secondary", "辅色"],
  Custom_arena_success: [
    "Your new court is ready for the next home game.",
    "新球场已经就绪，将在下一个主场亮相。",
  ],
});
