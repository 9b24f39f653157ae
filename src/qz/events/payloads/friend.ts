import type { CContactMsgBox } from "../../data/friend/CContactMsgBox";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.FriendChatOpen]: [box: CContactMsgBox];
    [EGameEvent.FriendSearchRefresh]: [result: CContactMsgBox];
    [EGameEvent.FriendTabChange]: [index: number];
    /** 0 is the search, 1 the friends and 2 the invitations. */
    [EGameEvent.FriendMatchOpen]: [tab?: number];
  }
}
