/*
 * Types the arguments of the events for friends, their chats and friendly matches. Only the
 * friendly match window may be opened without an argument.
 */
import type { CContactMsgBox } from "../../data/friends/CContactMsgBox";
import type { EFriendMatchTab } from "../../data/friends/MgrFriendMatch";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.FriendChatOpen]: [box: CContactMsgBox];
    [EGameEvent.FriendSearchRefresh]: [result: CContactMsgBox];
    [EGameEvent.FriendTabChange]: [index: number];
    [EGameEvent.FriendMatchOpen]: [tab?: EFriendMatchTab];
  }
}
