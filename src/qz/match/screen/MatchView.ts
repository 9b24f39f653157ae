import type { Layout } from "../../../ui";
import type { FrameState, MatchReplay } from "../MatchReplay";

export type MatchLayout = Layout<"scene/game_match">;

/**
 * One part of the match screen. Controls ignore a value that they already show, so a view need not
 * remember what it drew.
 */
export interface MatchView {
  /** Resets the view for the match that the replay engine has loaded. */
  Start(replay: MatchReplay): void;
  Draw(frame: FrameState, replay: MatchReplay): void;
}
