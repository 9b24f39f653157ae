/*
 * Labels the settings for sound, language, accounts and support, together with the small form that
 * redeems a gift code.
 */
import { texts } from "../define";

/**
 * Setting_button_language and Setting_language_select_title are both "Language" in English but
 * differ in Chinese, where the second asks for a choice, so one key can't serve for both.
 */
export default texts({
  Setting_title: ["Settings", "设置"],
  Setting_button_music: ["Music", "音乐"],
  Setting_button_soundeffects: ["Sound effects", "音效"],
  Setting_button_language: ["Language", "语言"],
  Setting_button_on: ["On", "开"],
  Setting_button_off: ["Off", "关"],
  Setting_language_select_title: ["Language", "选择语言"],
  Setting_link_device: ["Link a device", "关联设备"],
  Setting_link_device_tips1: [
    "Link your Game Center or Google Play account first.",
    "请先绑定 Game Center 或 Google Play 账号。",
  ],
  Loding_account_change_title: ["Switch account", "切换账号"],
  ui_set_customer_service: ["Contact support", "联系客服"],

  setting_test_restart: ["Restart (test servers only)", "重启(正式上线自动隐藏)"],
  Config_Code_Button: ["Redeem a gift code", "兑换礼包码"],
  Code_Title: ["Gift code", "礼包码"],
  Code_Notice1: ["Enter your code to claim its gift.", "输入礼包码即可领取奖励。"],
  Code_Button1: ["Cancel", "取消"],
  Code_Button2: ["Claim", "领取"],
});
