/*
 * Types the arguments of events from a match's replay, its statistics and its viewers' comments.
 */
import type { VideoMatchResult } from "../../../proto/msgprotoclass_qz";
import type { CBullet } from "../../data/match/CBullet";
import type { MatchReplay } from "../../match/MatchReplay";
import type { CommentLine } from "../../match/replay/commentary";
import type { EGameEvent } from "../EGameEvent";

declare module "../GameEventPayloads" {
  interface GameEventPayloads {
    [EGameEvent.MatchPlay]: [live: boolean];
    [EGameEvent.MatchAddEvent]: [line: CommentLine];
    [EGameEvent.MatchDataTabFunSelect]: [tab: number];
    /**
     * Carries the statistics up to the present moment along with the replay. `RefreshMatchData`
     * has the same list, so one handler can serve both opening and redrawing.
     */
    [EGameEvent.MatchDataOpen]: [soFar: VideoMatchResult, replay: MatchReplay];
    [EGameEvent.RefreshMatchData]: [soFar: VideoMatchResult, replay: MatchReplay];
    [EGameEvent.MatchBulletAdd]: [comment: CBullet];
    [EGameEvent.MatchBulletReportOpen]: [comment: CBullet];
    /**
     * Takes the text alone, unlike the events around it that pass a `CBullet`.
     */
    [EGameEvent.MatchLiveBulletCOPY]: [text: string];
    [EGameEvent.MatchLiveBulletOnOff]: [isOn: boolean];
  }
}
