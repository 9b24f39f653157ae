/*
 * Holds the English and Chinese texts for confirming an action by typing a shown code.
 */
import { texts } from "../define";

export default texts({
  typed_code_title: ["Are you sure?", "请再次确认"],
  Dismiss_player_tip: ["To confirm, type this code: {0}", "请输入验证码以确认：{0}"],
  Dismiss_player_input_tip: ["Code", "输入验证码"],
  Dismiss_wrong_code_tip: ["That is not the code shown.", "验证码不正确。"],
});
