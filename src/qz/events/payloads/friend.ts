import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.FriendChatOpen]: [contact: unknown];
  }
}
