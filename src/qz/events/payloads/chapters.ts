/*
 * Types the arguments of the chapter challenge events by declaration merging. Windows are opened
 * by numeric ids, except the result window, which receives the finished match itself.
 */
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import type { NewStarInfo } from "../../data/chapters/MgrChapter";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.ChallengeOpen]: [groupId: number, challengeId?: number];
    [EGameEvent.ChallengeViewOpen]: [stageId: number];
    [EGameEvent.ChallengeOpponentOpen]: [stageId: number];
    [EGameEvent.ChallengeWaittingProgress]: [fraction: number];
    [EGameEvent.ChallengeFinish]: [chapterId: number];
    [EGameEvent.ChallengeResultOpen]: [
      result: VideoMatchResult,
      newStars: NewStarInfo | undefined,
      canReplay: boolean,
    ];
    [EGameEvent.ChallengeResultTabFunSelect]: [tab: number];
    /**
     * The stars are required here, whereas `ChallengeResultOpen` may carry undefined for them, so
     * a sender has to check before passing them on.
     */
    [EGameEvent.ChallengeResultShowTip]: [newStars: NewStarInfo];
    [EGameEvent.ChallengeResultPanScroll]: [position: number];
    [EGameEvent.ChallengeItemDetailsOpen]: [itemId: number];
  }
}
