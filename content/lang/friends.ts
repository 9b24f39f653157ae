/*
 * Pairs English and Chinese wording for the social side of the game: contacts, adding a club,
 * blocking, chat and invitation codes. The pairs pass through texts and leave as the default
 * export. Some strings carry numbered placeholders, and a few also carry inline markup for bold
 * text or an icon, so an edit has to keep those marks intact in both languages.
 */
import { texts } from "../define";

/**
 * The four friend_email_time texts go from newest to oldest, and the caller has to split the age
 * into units first: 125 seconds is passed as 2 and 5 and reads "2m 5s ago". In
 * Friends_invitation_content {0} is the friend's diamonds and {1} the inviter's share; the percent
 * sign is already in the text, so ten percent is passed as 10. friend_search_hint quotes the
 * Invite tab by its label, which is friend_friends_invitation in both languages, so rename the two
 * together.
 */
export default texts({
  // The contacts
  friend_bookmarks_myfriends: ["My friends", "我的好友"],
  friend_bookmarks_contacts: ["Recent contacts", "最近联系人"],
  friend_button1: ["Block list", "黑名单"],
  friend_button2: ["Add a friend", "添加好友"],
  friend_search_tips4: [
    "No friends yet. Add a club to chat and play friendlies.",
    "还没有好友。\n添加好友，一起聊天、约友谊赛吧。",
  ],
  friend_recent_empty: ["No conversations yet.", "暂无聊天记录。"],

  // Adding
  friend_search_tips1: ["Enter an invitation code", "请输入邀请码"],
  friend_search_result: ["Found", "搜索结果"],
  friend_search_hint: [
    "Every club has a code, on its Invite tab.",
    "每支球队的邀请码都在【邀请好友】页中。",
  ],
  friend_add_recommend: ["Clubs you might like", "推荐好友"],
  friend_add_refresh: ["Refresh", "换一批"],
  friend_add_short: ["Add", "添加"],
  friend_send_success: ["The club is now your friend.", "已添加为好友。"],
  friend_send_failed1: ["This club is already your friend.", "该球队已经是你的好友。"],

  // Blocking
  friend_blacklist_tips1: [
    "A blocked club leaves your contacts and can't write to you.",
    "加入黑名单的球队将从联系人中移除，且无法给你发消息。",
  ],
  friend_blacklist_tips2: ["Unblock {0}?", "确定将{0}移出黑名单吗？"],
  friend_blacklist_tips3: ["{0} is now blocked.", "已将{0}加入黑名单。"],
  friend_blacklist_tips4: ["The club is no longer blocked.", "已移出黑名单。"],
  friend_blacklist_tips5: [
    "You have blocked this club. Unblock it first.",
    "该球队在你的黑名单中，请先将其移出。",
  ],
  friend_blacklist_empty: ["You haven't blocked anyone.", "黑名单是空的。"],
  friend_block: ["Block", "拉黑"],
  friend_unblock: ["Unblock", "移出"],

  // The chat
  friend_chat_title: ["Chat", "聊天"],
  friend_chat_empty: ["Say hello!", "打个招呼吧！"],
  friend_chat_prompt: ["Write a message", "输入消息"],
  friend_email_send: ["Send", "发送"],
  friend_email_newmessage: ["New messages", "有新消息"],
  friend_email_time1: ["Just now", "刚刚"],
  friend_email_time2: ["{0}m {1}s ago", "{0}分{1}秒前"],
  friend_email_time3: ["{0}h {1}m ago", "{0}小时{1}分前"],
  friend_email_time4: ["{0}-{1}-{2}", "{0}-{1}-{2}"],

  // Invitations
  friend_friends_invitation: ["Invite", "邀请好友"],
  Friends_invitation_title: ["Your invitation code", "我的邀请码"],
  Friends_invitation_content: [
    "Friends who start with your code get #pUI/main/IconDiamondp#[b]{0}[/b].\nYou get [b]{1}%[/b] of the diamonds they buy.",
    "好友用你的邀请码创建球队，他可获得#pUI/main/IconDiamondp#[b]{0}[/b]。\n他每次充值，你都能得到[b]{1}%[/b]的钻石。",
  ],
  friend_copy_code: ["Copy", "复制"],
  friend_change_inviter: ["Enter inviter's code", "填写邀请人"],
  Friends_invitation_change_title: ["Who invited you?", "填写邀请人"],
  Friends_invitation_change_button: ["Confirm", "确定"],
  Friends_invitation_change_chick: [
    "Did the club with the code {0} invite you?",
    "是邀请码为{0}的球队邀请了你吗？",
  ],
  Friends_invitation_change_success: ["That club is now your inviter.", "邀请人已登记。"],
  share_title: ["Share", "分享"],
  share_tip1: ["With a friend", "分享给好友"],
  share_tip2: ["With everyone", "分享到动态"],
  share_tip3: ["A reward for sharing", "分享可得奖励"],
});
