/*
 * Supplies the wording for playing challenges: refusals and errors, the goals of a stage, and the
 * names and stories of chapters and stages. The messages are written out here, while the names are
 * built from the lists in the chapter facts, keyed by number, id, stat or position.
 */
import { texts } from "../define";
import { CHAPTERS, COUNTED, STAGES, STARTERS } from "../facts/chapters";

/**
 * The slots of pve_require5 change places in English: {0} is the position, {1} the number and {2}
 * the stat, so center, 10 and rebounds give "10 rebounds from your starting center". The built
 * entries come last, and for equal keys the later one wins, so two chapters with the same number
 * would leave only the second one's name and story.
 */
export default texts({
  matching_can_not_battle: [
    "You can't start a challenge while you are watching a game.",
    "观看比赛时无法发起挑战。",
  ],
  pve_level_no: ["You don't have enough energy for this challenge.", "体力不足，无法挑战。"],
  pvp_tip: [
    "You haven't seen the result of an earlier challenge. See it now? If you cancel, any stars and rewards from it are lost.",
    "有一场挑战尚未结算，是否查看结果？\n若取消，可能获得的星星和奖励将作废。",
  ],
  challenge_failed_tip: [
    "You lost this one, which cost only {0} energy. Challenges have a lineup of their own. Tap Lineup on the challenge: are your best players on the court, and do your tactics answer the scouting report? If so, try again, or train your players first.",
    "挑战失败，本次仅消耗{0}点体力。\n挑战赛另有阵容，请在挑战页面点击\n【调整阵容】，看看最强球员是否都在场上，\n战术能否克制对手（见【对手战术】）。\n都没问题就再试一次，或先提升实力。",
  ],
  challenge_result_missing: [
    "The result of this challenge didn't arrive. Please try again later.",
    "未能获取比赛结果，请稍后再试。",
  ],
  error_code_6301: ["This stage isn't open to you yet.", "该关卡尚未开放。"],
  error_code_6302: ["You don't have enough energy.", "体力不足。"],
  error_code_6501: ["This challenge has expired.", "这场挑战已失效。"],

  pve_require1: ["Win the game", "赢得比赛"],
  pve_require2: ["Win by {0} points or more", "至少净胜{0}分"],
  pve_require3: ["Allow {0} points or fewer", "失分不超过{0}分"],
  pve_require4: ["{0} {1} as a team", "全队合计{0}{1}"],
  pve_require5: ["{1} {2} from your starting {0}", "首发{0}贡献{1}{2}"],

  ...Object.fromEntries([
    ...COUNTED.map(([stat, text]) => [`pve_require_stat${stat}`, text]),
    ...STARTERS.map(([position, text]) => [`pve_require_position${position}`, text]),
    ...CHAPTERS.map(({ number, name }) => [`chapter_name${number}`, name]),
    ...CHAPTERS.map(({ number, story }) => [`chapter_story${number}`, story]),
    ...STAGES.map(({ id, name }) => [`stage_name${id}`, name]),
  ]),
});
