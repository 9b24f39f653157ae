/*
 * Supplies the wording a player meets while the app starts: downloads and update checks, forced
 * updates, lost connections and failed sign-ins. Each key maps to a pair, with English first and
 * Chinese second, and the table is handed to texts as the module's default export. None of the
 * texts has a slot such as {0}, so they can be shown as they stand.
 */
import { texts } from "../define";

/**
 * The tag "startup" goes to texts as a second argument, so a key moved to a table without it also
 * loses that tag. The loading texts belong together by number: loading_tip1 asks for a restart and
 * loading_button1 says Restart, while loading_tip2 asks the player to quit and loading_button2
 * says Quit. Reword a tip and its button together.
 */
export default texts(
  {
    Button_confirm: ["OK", "确定"],
    Button_cancel: ["Cancel", "取消"],
    Login_downloading: ["Getting the arena ready…", "正在加载资源…"],
    Login_download_fail_retry: ["The download failed. Please try again.", "下载失败，请重试。"],
    Login_process10: ["Entering the arena…", "正在进入游戏…"],
    Network_disconnected_Tips1: [
      "We can't reach the server. Check your connection and try again.",
      "无法连接服务器，请检查网络后重试。",
    ],
    Network_disconnected_button_retry: ["Try again", "重试"],
    Lodding_check_resources: ["Checking for updates…", "正在检查更新…"],
    Login_new_version: ["Downloading a new version…", "发现新版本，正在下载…"],
    Login_checking_update_fail: ["We couldn't check for updates.", "检查更新失败，请重试。"],
    loading_tip1: ["A new version is ready. Restart to play it.", "新版本已准备好，请重启游戏。"],
    loading_button1: ["Restart", "重启"],
    loading_tip2: [
      "The new version could not be downloaded. Quit the app and open it again.",
      "新版本下载失败，请退出后重新打开。",
    ],
    loading_button2: ["Quit", "退出"],
    Forced_update_title: ["Update needed", "版本更新"],
    Forced_update_tips: [
      "This version of the app is too old to play.\nGet the latest one: your club is waiting.",
      "当前版本过低，请下载最新版本后继续游戏。\n你的球队不会丢失。",
    ],
    Forced_update_button_download: ["Download", "前往下载"],
    Forced_update_button_cancel: ["Quit", "退出游戏"],
    Reconnect_failed: [
      "We couldn't sign you in. Please try again. If you entered an account and password, check them.",
      "登录失败，请重试。如果输入过账号和密码，请先检查是否正确。",
    ],
    Reconnect_button: ["Reconnect", "重新连接"],
    Connect_server_failed: [
      "No server is available right now. Please try again in a moment.",
      "暂时没有可用的服务器，请稍后重试。",
    ],
  },
  "startup",
);
