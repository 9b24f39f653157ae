/*
 * One visit, played on FRIENDLY_DAY, covers friendly matches first and then the friend window with
 * its chat, recent contacts, search, blacklist and inviter, ending with the share window. The open
 * and close lists of the entries module bracket these three windows, so one is gone before the
 * next is opened. Elsewhere follow strings together taps that need no picture between them.
 */
import { g_game } from "../../../src/game/globals";
import entries, { FRIENDLY_DAY } from "../../support/entries/friends";
import { follow } from "../../support/screenEntry";
import { stops } from "../stop";

const BOX_OK = "messagebox_ok/btn_ok";

export default stops({
  friends: {
    day: FRIENDLY_DAY,
    async play(visitor) {
      // The last step names its row by ~Bayline rather than by a # place in the list.
      await follow(visitor, [
        ...entries.UIFriendMatch.open,
        "myschedules_friendly/lst_team/~Bayline/btn_2",
      ]);
      await visitor.photograph("friendly-opponents");
      await visitor.tap("myschedules_friendly/tab_fun/item1");
      await visitor.photograph("friendly-friends");
      await visitor.tap("myschedules_friendly/tab_fun/item2");
      await visitor.photograph("friendly-invitations");
      await follow(visitor, entries.UIFriendMatch.close);

      await follow(visitor, entries.UIFriend.open);
      await visitor.photograph("friends");
      await visitor.tap("friend_tap01/lst/#0/btn");
      // The two texts bring an emoji, Chinese beside Latin letters, and the bracketed tags [b] and
      // [-] into the chat.
      for (const text of [
        "Hi! 🏀",
        "好久不见！Shall we play a friendly this week? [b]Your place or ours[-], as you like.",
      ]) {
        await visitor.type("friend_chat/txt_input", text);
        await visitor.tap("friend_chat/btn_send");
        // Moving time on by 40 seconds after each message keeps the two sends apart.
        await visitor.skip(40_000);
      }
      await visitor.photograph("friends-chat");
      await visitor.tap("friend_chat/btn_close");
      await visitor.tap("friend_tap01/box_recent");
      await visitor.photograph("friends-recent");

      await visitor.tap("friend_tap01/btn_add");
      // The code typed is the club's own, read from the running game, so it stays right when the
      // club's data changes.
      await visitor.type("friend_add/txt_input", g_game.mgr_role_info.invite_code);
      await follow(visitor, ["friend_add/btn_search", "friend_add/btn_recommand_refresh"]);
      await follow(visitor, ["friend_add/lst_recommand/#0/btn_add", BOX_OK]);
      await visitor.photograph("friends-add");
      await follow(visitor, ["friend_add/btn_close", "friend_tap01/lst/#0/btn"]);
      // Blacklisting takes a yes to a question and then an OK to a notice; the list behind them is
      // reached after both.
      await follow(visitor, [
        "friend_chat/btn_add_blacklist",
        "messagebox_ok_cancel/btn_ok",
        BOX_OK,
      ]);
      await visitor.tap("friend_tap01/btn_blacklist");
      await visitor.photograph("friends-blacklist");

      await follow(visitor, ["friend_blacklist/btn_close", "friend/tab_change/item1"]);
      await visitor.photograph("friends-invitation");
      await visitor.tap("friend_tap02/btn_modify_inviter");
      await visitor.photograph("friends-inviter");
      await follow(visitor, ["modify_inviter_input/btn_close", ...entries.UIFriend.close]);
      await follow(visitor, entries.UIFriendShare.open);
      await visitor.photograph("friends-share");
      await follow(visitor, entries.UIFriendShare.close);
    },
  },
});
