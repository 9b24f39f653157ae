/*
 * Holds the wording for linking a club to an account, moving it to another device and verifying a
 * player's identity. Each key maps to a pair, English first and Chinese second, and the whole
 * table goes through `texts` to become the default export. Nothing is computed here: names,
 * amounts and times that vary are left as {0} and {1} for the caller to fill. A key is matched
 * letter for letter, so it keeps its spelling, "Loding" and "faild" included, even when the
 * wording changes. The numbers in the keys have gaps and carry no count.
 */
import { texts } from "../define";

/**
 * Both halves of a pair use the same placeholders, so one list of arguments serves either
 * language. Their order matters: in "Setting_link_device_tips8" {0} is the device and {1} the
 * account, and in "auth_time_warn1" {0} is the minutes played and {1} the daily limit. Units and
 * spaces belong to the text: 500 gives "500 gold" but "500金币". Line breaks are set for each
 * language on its own, so one half may have a \n that the other lacks.
 * "Setting_link_device_tips22" ends in a space in both, which trimming would lose. The hours in
 * "fxxk_indulge" are plain text, to be changed in both halves.
 */
export default texts({
  Platform_connected: ["Linked", "已绑定"],
  Platform_unconnected: ["Not linked", "未绑定"],
  loading_account_type_googleplay: ["Google Play", "Google Play"],
  loading_account_type_gamecenter: ["Game Center", "Game Center"],
  loading_account_type_Facebook: ["Facebook", "Facebook"],
  loading_account_type_Wechat: ["WeChat", "微信"],
  Loding_account_connect_faild_title: ["{0} sign-in failed", "{0}登录失败"],
  Loding_account_connect_faild_tip1: [
    "We couldn't sign you in to {0}. Link it to keep your club safe when you change phones.",
    "未能登录{0}。绑定账号后，更换手机也不会丢失球队。",
  ],
  Loding_account_connect_faild_button1: ["Try again", "重试"],
  Loding_account_disconnect_title: ["{0} not linked", "{0}未绑定"],
  Loding_account_disconnect_tip1: [
    "This club isn't linked to {0}. You can link it in the settings.",
    "当前球队未绑定{0}，\n你可以稍后在设置中绑定。",
  ],
  Login_failed_1: ["We couldn't look up that account.", "查询账号信息失败。"],
  Login_failed_2: ["We couldn't link that account.", "绑定账号失败。"],
  Login_failed_3: ["We couldn't look up that account's club.", "查询球队信息失败。"],
  no_team_message: [
    "That account has no club. Leave this club and start a new one?",
    "该账号下没有球队，是否离开当前球队并重新创建？",
  ],

  Loding_account_change_tip1: [
    "Your {0} account already has a club.",
    "你的{0}账号下已有一支球队。",
  ],
  Loding_account_change_tip2: ["{0}", "{0}"],
  Loding_account_change_tip3: ["{0}", "{0}"],
  Loding_account_change_tip4: ["{0} gold", "{0}金币"],
  Loding_account_change_tip5: ["{0} diamonds", "{0}钻石"],
  Loding_account_change_tip6: ["Switch to this club?", "要切换到这支球队吗？"],
  Loding_account_change_tip7: [
    "Your current club will be removed from this device.",
    "切换后，当前的球队将不再保留在本设备上。",
  ],

  h5_loading_wechat: [
    "Let the app read your WeChat profile, and your club follows you to any phone.",
    "授权微信用户信息后，可以在任何手机上找回你的球队。",
  ],
  h5_loading_power: ["Allow", "去授权"],
  h5_loading_vistor: ["Continue", "继续"],

  Setting_link_device_button1: ["iPhone or iPad", "iOS设备"],
  Setting_link_device_button2: ["Android phone", "安卓设备"],
  Setting_link_device_button3: ["This is the new device", "这是新设备"],
  Setting_link_device_button4: ["My club is on this device", "这是旧设备"],
  Setting_link_device_tips2: [
    "Take your club to another device.\nHave both devices handy.",
    "把你的球队带到另一台设备上。\n请同时准备好两台设备。",
  ],
  Setting_link_device_tips3: ["Which device is this?", "这是哪一台设备？"],
  Setting_link_device_tips4: ["Enter the code", "输入关联码"],
  Setting_link_device_tips5: [
    "Your club can move to either kind of device.\nWhich kind is the new one?",
    "球队可以带到iOS或安卓设备上。\n你的新设备是哪一种？",
  ],
  Setting_link_device_tips6: ["No code needed", "无需关联码"],
  Setting_link_device_tips8: [
    "On your new {0}, sign in with the same {1} account and your club will be there.",
    "在新的{0}上登录同一个{1}账号，\n即可找回你的球队。",
  ],
  Setting_link_device_tips11: ["Enter this code on the new device", "请在新设备上输入此关联码"],
  Setting_link_device_tips12: [
    "Keep it secret: whoever has it has your club.",
    "请勿把关联码告诉他人，否则可能失去球队。",
  ],
  Setting_link_device_tips13: ["This code is not valid", "关联码无效或已过期"],
  Setting_link_device_tips14: ["A code lasts for {0} hours.", "关联码的有效期为{0}小时。"],
  Setting_link_device_tips15: [
    "Get a new one on the device that has your club.",
    "请在旧设备上重新获取。",
  ],
  Setting_link_device_tips16: ["No code for this club", "无法生成关联码"],
  Setting_link_device_tips18: [
    "Your club is already linked to Game Center and Google Play.",
    "该球队已经绑定过这类设备的账号。",
  ],
  Setting_link_device_tips20: [
    "The club on this device will be replaced.",
    "本设备上现有的球队将被替换。",
  ],
  Setting_link_device_tips21: [
    "To get a code, open this window\non the device that has your club.",
    "请在旧设备上打开本界面，获取关联码。",
  ],
  Setting_link_device_tips22: ["The devices could not be linked ", "设备关联失败 "],
  Setting_link_device_tips23: ["Linked! Opening your club…", "关联成功，正在载入球队…"],

  auth_title: ["Verify your identity", "实名认证"],
  auth_content: [
    "By law, every user must give a legal name and resident ID number, used for this check only.",
    "根据国家相关规定，所有玩家须使用真实姓名和身份证号码完成实名认证。信息仅用于认证。",
  ],
  auth_name: ["Full name", "姓名"],
  auth_code: ["ID number", "身份证号码"],
  auth_bind: ["Verify", "提交认证"],
  auth_success: ["Thank you. Your identity is verified.", "实名认证成功。"],
  auth_unavailable: [
    "The identity service isn't available right now.",
    "实名认证服务暂时不可用，请重试。",
  ],
  auth_time_warn1: [
    "You have played for {0} minutes today. Users under 18 may play for {1} minutes a day.",
    "你今天已游戏{0}分钟。未成年人每日游戏时间不得超过{1}分钟。",
  ],
  auth_time_warn2: [
    "You have played your {0} minutes for today. Time for a rest!",
    "你今天的游戏时间已满{0}分钟，请下线休息。",
  ],
  fxxk_indulge: [
    "Users under 18 may play only on Fridays, Saturdays and Sundays, from 20:00 to 21:00.",
    "未成年人仅可在周五、周六和周日的20:00至21:00进行游戏。",
  ],
});
