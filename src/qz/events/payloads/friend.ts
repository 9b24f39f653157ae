/*
 * Types the arguments of friend events by declaration merging. Opening a chat and refreshing a
 * search both pass a `CContactMsgBox`, so listeners receive the same type.
 */
import type { CContactMsgBox } from "../../data/friend/CContactMsgBox";
import type { EFriendMatchTab } from "../../data/friend_match/MgrFriendMatch";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.FriendChatOpen]: [box: CContactMsgBox];
    [EGameEvent.FriendSearchRefresh]: [result: CContactMsgBox];
    [EGameEvent.FriendTabChange]: [index: number];
    [EGameEvent.FriendMatchOpen]: [tab?: EFriendMatchTab];
  }
}
