import { texts } from "../define";

export default texts(
  {
    Button_confirm: ["Confirm", "确定"],
    Button_cancel: ["Cancel", "取消"],
    Login_downloading: ["Getting the arena ready…", "正在加载资源…"],
    Login_download_fail_retry: ["The download failed. Please try again.", "下载失败，请重试。"],
    Login_process10: ["Entering the game…", "正在进入游戏…"],
    Network_disconnected_Tips1: [
      "We can't reach the server. Check your connection and try again.",
      "无法连接服务器，请检查网络后重试。",
    ],
    Network_disconnected_button_retry: ["Try again", "重试"],
    Reconnect_failed: ["We couldn't sign you in. Please try again.", "登录失败，请重试。"],
    Reconnect_button: ["Reconnect", "重新连接"],
    Connect_server_failed: [
      "No server is available right now. Please try again in a moment.",
      "暂时没有可用的服务器，请稍后重试。",
    ],
  },
  "startup",
);
