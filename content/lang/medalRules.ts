/*
 * Words the reasons why a medal can't be learned or upgraded, and the notes on its price.
 */
import { texts } from "../define";

/**
 * Both potential tips take the attribute, its value and the price in that order, so the same three
 * arguments fit whichever case applies: reduced price or full price.
 */
export default texts({
  Diamond_Notenough_title: ["Not enough diamonds", "钻石不足"],
  Honor_tip_not_enough_item: ["You don't have enough experience medals.", "奖牌不足。"],
  Honor_failed_tip_unlock_fundamental: [
    "He must learn the basic medal first.",
    "请先学习基础徽章。",
  ],
  Honor_failed_tip_fundamental_level: [
    "His basic medal must reach level {0} first.",
    "基础徽章需达到{0}级。",
  ],
  Honor_potential_upgrade_tip1: [
    "{0} is {1}, so the price falls to {2}",
    "他的{0}为{1}，本级只需全价的{2}",
  ],
  Honor_potential_upgrade_tip2: [
    "{0} is {1}, so he pays the full price: {2}",
    "他的{0}为{1}，本级需支付全价：{2}",
  ],
  Honorskill_Main_Update_Tips1: ["Cost: {0}", "消耗：{0}"],
});
