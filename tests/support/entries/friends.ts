import { g_game } from "../../../src/game/globals";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import { beyond, fromFold, HOME, homeIn, type ScreenEntries } from "../screenEntry";

/** A day on which a friendly can be arranged. */
export const FRIENDLY_DAY = 10;
/**
 * The row that arranges a friendly. Only this row has a dot, so it is found without a text in any
 * language.
 */
const ARRANGING_ROW = "myschedules/lst_match/spt_corner/..";

const friends = fromFold(HOME, 4, "friend/btn_close");

export default {
  UIFriend: friends,
  UIFriendChat: beyond(friends, "friend_tap01/lst/#0/btn", "friend_chat/btn_close"),
  UIFriendAdd: beyond(friends, "friend_tap01/btn_add", "friend_add/btn_close"),
  UIFriendBlackList: beyond(friends, "friend_tap01/btn_blacklist", "friend_blacklist/btn_close"),
  UIFriendShare: beyond(
    HOME,
    () => g_game.message.Send(EGameEvent.FriendShareOpen),
    "friend_share/btn_close",
  ),
  UIFriendMatch: beyond(
    fromFold(homeIn({ day: FRIENDLY_DAY }), 0, "myschedules/btn_close"),
    ARRANGING_ROW,
    "myschedules_friendly/btn_close",
  ),
} satisfies ScreenEntries;
