import type { Layout } from "../../../ui";
import type { FrameState, MatchReplay } from "../MatchReplay";

export type MatchLayout = Layout<"scene/game_match">;

/**
 * One part of the match screen. Most properties of a control ignore a value that they already have,
 * so a view need rarely remember what it drew.
 */
export interface MatchView {
  /** Resets the view for the match that the replay engine has loaded. */
  Start(replay: MatchReplay): void;
  Draw(frame: FrameState, replay: MatchReplay): void;
}
