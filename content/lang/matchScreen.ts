/*
 * Words the screen of a running game: the play-by-play columns, the box score and the comments
 * that spectators send, with the replies to sending, copying, reporting and blocking.
 */
import { texts } from "../define";

/**
 * The limits for comments are not fixed here: live_tip4 takes the greatest length and live_tip5
 * the waiting time in seconds as {0}. With 10 passed in, live_tip5 reads "Please wait 10 seconds
 * between comments."
 */
export default texts({
  live_pbp_time: ["Time", "时间"],
  live_pbp_pbp: ["Play", "文字直播"],
  live_pbp_score: ["Score", "比分"],
  live_box_score: ["Box score", "技术统计"],
  live_pbp_empty: ["The commentary begins with the next play.", "文字直播从现在开始更新。"],
  live_fouls: ["Fouls", "犯规"],
  live_time_outs: ["TOL", "暂停"],

  // Live comments
  live_comment_prompt: ["Say something to the crowd", "发条弹幕吧"],
  live_comment_title: ["Comment", "弹幕"],
  live_comment_word_prompt: ["A word to block", "输入屏蔽词"],
  live_tip1: ["Send", "发送"],
  live_tip2: ["On", "开"],
  live_tip3: ["Off", "关"],
  live_tip4: ["A comment can be {0} characters long at most.", "弹幕最多{0}个字。"],
  live_tip5: ["Please wait {0} seconds between comments.", "两条弹幕之间需间隔{0}秒。"],
  live_tip6: ["You just said that.", "请勿重复发送相同的弹幕。"],
  live_tip7: ["Copy", "复制"],
  live_tip8: ["Report", "举报"],
  live_tip9: ["Block club", "屏蔽球队"],
  live_tip10: ["Hide every comment that contains a word:", "屏蔽包含以下内容的弹幕："],
  live_tip11: ["Block word", "添加屏蔽"],
  live_tip13: ["Write a comment first.", "请先输入弹幕内容。"],
  live_tip14: ["Thank you. We will look into this comment.", "举报成功，我们会尽快处理。"],
  live_tip15: ["Comments with this word are now hidden.", "已屏蔽包含该词的弹幕。"],
  live_tip16: ["This club's comments are now hidden.", "已屏蔽该球队的弹幕。"],
  live_tip17: [
    "Your comment contains a word that is not allowed.",
    "弹幕包含敏感词，请修改后再发送。",
  ],
  Friends_invitation_copy_success: ["Copied to the clipboard.", "已复制到剪贴板。"],
});
