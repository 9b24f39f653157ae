import { texts } from "../define";

/** Errors inside the client or a host, for which no server sends a code, and codes without a text. */
export default texts({
  problem_error_code: [
    "Something went wrong (error {0}). Please try again.",
    "出错了（错误码{0}），请稍后重试。",
  ],
  problem_unavailable: ["This isn't available here.", "这里暂不支持此功能。"],
  problem_data: ["No data", "数据错误"],
  problem_tables: ["Some data could not be loaded. Please try again.", "加载zdb失败"],
  problem_window_late: ["This will open as soon as it has loaded.", "加载完成后会自动打开。"],
  problem_match_timeout: ["The broadcast is taking too long to load. Try again later.", "加载超时"],
  problem_match_type: ["Other game", "未处理类型"],
  problem_stage_locked: ["This challenge is still locked.", "关卡未解锁"],
  problem_stage_stars: ["Win all three stars of this challenge first.", "关卡未满三星"],
  problem_event_arranged: ["Your players are at this event already.", "活动已经安排"],
  problem_switch_account: ["We couldn't switch accounts.", "切换账号失败"],

  // WeChat
  wechat_name: ["WeChat", "微信"],
  wechat_sign_in: ["WeChat sign-in", "微信登录"],
  problem_wechat_sign_in: ["We couldn't sign you in to WeChat.", "登录微信失败"],
  problem_wechat_code: ["WeChat gave no sign-in code.", "获取code失败"],
  problem_wechat_timeout: ["WeChat is taking too long. Try again later.", "请求超时, 稍后重试"],
  problem_wechat_permission: ["We couldn't read your WeChat permissions.", "查询授权失败"],
  problem_wechat_settings: ["We couldn't open WeChat's settings.", "开启设置授权失败"],
  problem_wechat_user: ["We couldn't read your WeChat profile.", "获取用户信息失败"],

  // Payments
  problem_pay_unavailable: [
    "You can't buy anything here. Purchases are only available in the app.",
    "这里无法购买。",
  ],
  problem_pay_way: ["This payment method isn't supported.", "不支持的支付方式"],
  problem_pay_no_wechat: ["WeChat isn't installed.", "未安装微信"],
  problem_pay_package: ["This version of the app can't pay with WeChat.", "这个包不支持微信支付"],
  problem_pay_unknown: ["Unknown error: {0}", "未知错误:{0}"],
  problem_pay_vivo: ["We couldn't read your Vivo order.", "Vivo订单参数错误"],
});
