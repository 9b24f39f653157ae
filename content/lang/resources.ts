/*
 * Tells the player that gold, diamonds, skill money or energy has run short, and labels the
 * buttons that lead to more.
 */
import { texts } from "../define";

export default texts({
  title_not_enough_money: ["Not enough gold", "金币不足"],
  title_not_enough_diamond: ["Not enough diamonds", "钻石不足"],
  resources_get_more: ["Get more to continue.", "补充后即可继续。"],
  recharge_go_to: ["Get more", "前往充值"],
  Honor_Notenough_title: ["Not enough skill money", "技能币不足"],
  Honor_Notenough_button1: ["Exchange", "前往兑换"],
  ap_exchange_title: ["Not enough energy", "体力不足"],
  ap_exchange_button: ["Get energy", "补充体力"],
});
