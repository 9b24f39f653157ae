/*
 * Holds the English and Chinese wording for friendlies: tabs, invitation buttons, notices and
 * empty lists. Every key maps to a pair, English first, and the table goes through texts to become
 * the default export.
 */
import { texts } from "../define";

/**
 * Both halves of a pair take the same numbered arguments. The Chinese half of
 * Scrimmages_invited_at shows their order: month, day, hour, minute, so 3, 14, 9 and 05 read
 * "(invited 3/14 9:05)". Any zero padding has to be in the arguments already.
 */
export default texts({
  Scrimmages_tab_scrimmages: ["Friendlies", "友谊赛"],
  Scrimmages_tab_search: ["Opponents", "寻找对手"],
  Friend_fright_button: ["Friends", "好友"],
  Scrimmages_tab_invitation: ["Invitations", "收到的邀请"],
  Scrimmages_tip: [
    "Tip-off in {0}. Invitations end {1}m before.",
    "距开赛还有{0}，开赛前{1}分钟停止邀请",
  ],
  Scrimmages_invited_at: ["(invited {0}/{1} {2}:{3})", "（{0}月{1}日 {2}:{3}邀请）"],
  // An invitation's time follows these two directly, hence the blanks.
  Scrimmages_search_button_home: ["Home ", "主场 "],
  Scrimmages_search_button_away: ["Away ", "客场 "],
  Scrimmages_search_button_buff: ["Invited", "已邀请"],
  Scrimmages_invitation_button_refuse: ["Decline", "拒绝"],
  Scrimmages_invitation_button_accept: ["Accept", "接受"],
  Scrimmages_tip_accept_success: [
    "The friendly is on. You'll find it in your schedule.",
    "友谊赛已安排，可在赛程中查看。",
  ],
  Scrimmages_no_opponents: ["No club is available.", "暂无可约的对手。"],
  Scrimmages_no_invitations: ["Nobody has invited you yet.", "暂未收到邀请。"],
});
